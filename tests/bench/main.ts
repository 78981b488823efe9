/** Every measure, one after the other: npm run bench [name …]. Each file here that measures something prints its own lines. */
import { load } from '../../tools/load.mjs';

const benches = ['start', 'screens', 'frame', 'hub', 'battle', 'kit', 'model', 'codec', 'views', 'memory', 'store', 'strangers', 'server'];

// The test library would only close its browser, and what waits for a page would wait for ever. On the way out the browser ends too.
process.on('SIGTERM', () => {
  console.error('ended from outside');
  process.exit(143);
});

const wanted = process.argv.slice(2);
for (const name of benches.filter(bench => !wanted.length || wanted.includes(bench))) await load(`tests/bench/${name}.ts`);

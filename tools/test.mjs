// npm test: sets up everything that is missing, then checks types, style and behaviour.
// npm test -- NAME runs only the test files whose path holds NAME. With BROWSER=required a missing browser is a failure.
import { buildAssets, buildClient, findChromium, install, node, setUp } from './prepare.mjs';

const filters = process.argv.slice(2);
await setUp(async () => {
  await install();
  await buildAssets(true);
});

/** @type {string[]} */
const failed = [];
/** @param {string} what @param {Promise<boolean>} result */
const check = async (what, result) => {
  if (!(await result)) failed.push(what);
};

if (!filters.length) {
  await Promise.all([
    check('types', node('node_modules/typescript/bin/tsc', ['-p', '.'])),
    check('style', node('node_modules/@biomejs/biome/bin/biome', ['check', '--diagnostic-level=error', '.'])),
  ]);
}
await check('tests', node('node_modules/vitest/vitest.mjs', ['run', '--project', 'node', '--passWithNoTests', ...filters]));

const chromium = findChromium();
if (chromium) {
  const built = buildClient();
  await check('client', built);
  if (await built)
    await check(
      'browser tests',
      node('node_modules/vitest/vitest.mjs', ['run', '--project', 'browser', '--passWithNoTests', ...filters], { CHROMIUM: chromium }),
    );
} else if (process.env.BROWSER === 'required') {
  failed.push('browser tests (no Chromium found)');
} else {
  console.log('No Chromium or Chrome found: the browser tests were skipped. CHROMIUM=/path/to/it names one.');
}

if (failed.length) console.error(`\nFailed: ${failed.join(', ')}`);
process.exit(failed.length ? 1 : 0);

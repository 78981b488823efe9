/** Every view, opened and closed a hundred times: a story that `npm test` plays in short. */
import { spawnSync } from 'node:child_process';
import { tell } from './tell';

const story = ['run', '--project', 'node', 'tests/play/views.test.ts', '-t', 'nothing is left'];
const { status } = spawnSync(process.execPath, ['node_modules/vitest/vitest.mjs', ...story], {
  env: { ...process.env, OPENINGS: '100', PICTURES: '0' },
  stdio: ['ignore', 'ignore', 'inherit'],
});
tell('every view, a hundred times', status ?? 1, 0, status === 0 ? 'nothing is left behind' : 'see above');

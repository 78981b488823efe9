// @ts-check
// npm test: sets up everything that is missing, then checks types, style and behaviour.
// npm test -- NAME runs only the test files whose path holds NAME. With BROWSER=required a missing browser is a failure.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { buildAssets, buildClient, findChromium, install, node, root, setUp } from './prepare.mjs';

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

const testInBrowser = async () => {
  const chromium = findChromium();
  if (!chromium) {
    if (process.env.BROWSER === 'required') failed.push('browser tests (no Chromium found)');
    else console.log('No Chromium or Chrome found: the browser tests were skipped. CHROMIUM=/path/to/it names one.');
    return;
  }
  const built = buildClient();
  await check('client', built);
  if (!(await built)) return;
  const tests = node('node_modules/vitest/vitest.mjs', ['run', '--project', 'browser', ...filters], { CHROMIUM: chromium });
  await check('browser tests', tests);
};
const isChosen = (/** @type {string} */ file) => !filters.length || filters.some(filter => file.includes(filter));
if (readdirSync(join(root, 'tests/browser')).some(file => file.endsWith('.test.ts') && isChosen(`tests/browser/${file}`)))
  await testInBrowser();

if (failed.length) console.error(`\nFailed: ${failed.join(', ')}`);
process.exit(failed.length ? 1 : 0);

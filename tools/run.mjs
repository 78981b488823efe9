// @ts-check
// Runs a TypeScript tool: node tools/run.mjs tools/build.ts [arguments]
import { resolve } from 'node:path';
import { load } from './load.mjs';
import './parent.mjs';

const entry = process.argv[2];
if (!entry) {
  console.error('usage: node tools/run.mjs FILE.ts [arguments]');
  process.exit(2);
}
process.setSourceMapsEnabled(true);
process.argv.splice(1, 2, resolve(entry));
await load(entry);

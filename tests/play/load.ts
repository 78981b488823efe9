import { closeSync, openSync, readdirSync, readFileSync, readSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join, resolve } from 'node:path';
import { Script } from 'node:vm';

type Bundles = { readonly client: typeof import('./client'); readonly server: typeof import('./server') };
export type Log = Pick<Console, 'log' | 'info' | 'warn' | 'error' | 'debug'>;

const bundles = new Map<string, Script>();

/** Sets up a bundle anew, with all its singletons, and a console of its own. */
export const load = <N extends keyof Bundles>(name: N, log: Log): Bundles[N] => {
  const filename = resolve(`build/play/${name}.js`);
  const bundle = bundles.get(name) ?? new Script(`(module, require, console) => {${readFileSync(filename, 'utf8')}\n}`, { filename });
  bundles.set(name, bundle);
  const module = { exports: JSON.parse('{}') };
  bundle.runInThisContext()(module, createRequire(filename), log);
  return module.exports;
};

const files = new Map<string, Uint8Array>();

/** Of a picture nobody needs more than its size here. */
const readHead = (path: string): Uint8Array => {
  const head = new Uint8Array(64);
  const file = openSync(path, 'r');
  readSync(file, head);
  closeSync(file);
  return head;
};

const folder = resolve('build/assets');

/** What lies there now: whoever has built only the layouts can play at once. */
const listFiles = (): Uint8Array => {
  const entries = readdirSync(folder, { recursive: true, withFileTypes: true }).filter(entry => entry.isFile());
  const names = entries.map(entry => join(entry.parentPath, entry.name).slice(folder.length + 1));
  return new TextEncoder().encode(JSON.stringify(names.map(name => name.replaceAll('\\', '/'))));
};

const read = (name: string): Uint8Array => {
  if (name === 'index.json') return listFiles();
  return name.endsWith('.png') ? readHead(join(folder, name)) : readFileSync(join(folder, name));
};

/** Reads a built asset at once, so that the clock alone says when something happens. */
export const readAsset = (name: string): Uint8Array => {
  const bytes = files.get(name) ?? read(name);
  files.set(name, bytes);
  return bytes;
};

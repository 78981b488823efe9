import { readdirSync, readFileSync } from 'node:fs';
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

const folder = resolve('build/assets');

/** What lies there now: whoever has built only the layouts can play at once. */
const listFiles = (): Uint8Array => {
  const entries = readdirSync(folder, { recursive: true, withFileTypes: true }).filter(entry => entry.isFile());
  const names = entries.map(entry => join(entry.parentPath, entry.name).slice(folder.length + 1));
  return new TextEncoder().encode(JSON.stringify(names.map(name => name.replaceAll('\\', '/'))));
};

const read = (name: string): Uint8Array => {
  if (name === 'index.json') return listFiles();
  // Nobody looks at pictures here.
  return name.endsWith('.webp') ? new Uint8Array() : readFileSync(join(folder, name));
};

/** Reads a built asset at once, so that the clock alone says when something happens. */
export const readAsset = (name: string): Uint8Array => {
  const bytes = files.get(name) ?? read(name);
  files.set(name, bytes);
  return bytes;
};

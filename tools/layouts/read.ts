/** Loads layouts as modules. A broken file costs itself, and those that take something from it. */
import { randomUUID } from 'node:crypto';
import { readdir, rm } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { type BuildFailure, build, type Plugin } from 'esbuild';
import type { DraftedLayout } from '../../src/kit/draft';
import { isLayout } from './spots';

export interface LayoutFile {
  readonly file: string;
  /** The default export: what the view beside the file shows. */
  readonly main: DraftedLayout | undefined;
  readonly layouts: readonly DraftedLayout[];
  /**
   * Empty exactly when the file has loaded; otherwise there are no layouts, and the text begins
   * with the file's path.
   */
  readonly error: string;
}

const root = process.cwd();

export const findLayouts = async (): Promise<readonly string[]> =>
  (await readdir(join(root, 'src'), { recursive: true }))
    .filter(file => file.endsWith('.ui.ts'))
    .map(file => join('src', file))
    .sort();

const bundle = (files: readonly string[], folder: string, broken: ReadonlyMap<string, string>) => {
  const stumble: Plugin = {
    name: 'broken-layouts',
    setup: ({ onLoad }) => {
      onLoad({ filter: /\.ts$/ }, ({ path }) => {
        const reason = broken.get(path);
        // Undefined leaves the file to esbuild's own loading. A broken one becomes a module that
        // throws its reason when it runs. A named import from it finds no export, so the importer
        // fails in the next round and is recorded too.
        return reason === undefined
          ? undefined
          : { contents: `throw new Error(${JSON.stringify(reason)}); export default 0;`, loader: 'js' };
      });
    },
  };
  // Each file is built under its index, so files[3] becomes 3.mjs and equal names cannot clash.
  // Splitting keeps shared modules in common chunks, so that two layouts importing the same piece
  // get the same object.
  return build({
    entryPoints: Object.fromEntries(files.map((file, index) => [`${index}`, resolve(root, file)])),
    absWorkingDir: root,
    outdir: folder,
    outExtension: { '.js': '.mjs' },
    bundle: true,
    splitting: true,
    format: 'esm',
    platform: 'node',
    target: 'node20',
    packages: 'external',
    logLevel: 'silent',
    plugins: broken.size ? [stumble] : [],
  });
};

/** The layouts and everything that they import. Who has a broken one gets the layouts alone: they are built anew once it is mended. */
export const sourcesOfLayouts = async (): Promise<readonly string[]> => {
  const files = await findLayouts();
  const read = { bundle: true, write: false, metafile: true, packages: 'external', platform: 'node', logLevel: 'silent' } as const;
  const result = await build({ ...read, entryPoints: [...files], absWorkingDir: root, outdir: 'build/tools' }).catch(() => undefined);
  return result ? Object.keys(result.metafile.inputs).sort() : files;
};

const isFailure = (error: unknown): error is BuildFailure => error instanceof Error && 'errors' in error;

export const readLayouts = async (files: readonly string[]): Promise<readonly LayoutFile[]> => {
  // Node.js keeps imported modules by their URL, so a fresh folder lets a second reading in the
  // same process see edited files.
  const folder = resolve(root, 'build/tools', randomUUID());
  const broken = new Map<string, string>();
  for (;;) {
    try {
      await bundle(files, folder, broken);
      break;
    } catch (error) {
      if (!isFailure(error)) throw error;
      const before = broken.size;
      for (const { text, location } of error.errors) {
        // Keys are absolute, like the paths that onLoad gets. Of several errors in one file the
        // last stays.
        if (location) broken.set(resolve(root, location.file), `${location.file}:${location.line}: ${text}`);
      }
      // Every further round needs a newly recorded file, which ends the loop: errors without a
      // location, or in files that the plugin does not replace, are thrown.
      if (broken.size === before) throw error;
    }
  }
  try {
    // Without this await the folder would be removed while the imports still read from it.
    return await Promise.all(
      files.map(async (file, index): Promise<LayoutFile> => {
        try {
          const module: Record<string, unknown> = await import(pathToFileURL(join(folder, `${index}.mjs`)).href);
          const layouts = Object.values(module).filter(isLayout);
          return { file, main: layouts.find(one => one === module.default), layouts, error: '' };
        } catch (error) {
          const reason = error instanceof Error ? error.message : String(error);
          // If src/a.ts takes the default export of a broken src/b.ts, the reason starts with
          // src/b.ts, so src/a.ts is put before it.
          return { file, main: undefined, layouts: [], error: reason.startsWith(file) ? reason : `${file}: ${reason}` };
        }
      }),
    );
  } finally {
    await rm(folder, { recursive: true, force: true });
  }
};

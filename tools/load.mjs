// @ts-check
import { randomUUID } from 'node:crypto';
import { mkdir, rm, writeFile } from 'node:fs/promises';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build } from 'esbuild';

// Every tool is started in the project's folder; this module's own place changes when it is bundled into one.
const root = process.cwd();

/**
 * Loads a TypeScript module in Node.js: it and its own modules are bundled on the fly, installed packages stay outside.
 * @param {string} entry
 * @returns {Promise<Record<string, unknown>>}
 */
export const load = async entry => {
  const result = await build({
    entryPoints: [resolve(root, entry)],
    absWorkingDir: root,
    bundle: true,
    write: false,
    platform: 'node',
    target: 'node20',
    format: 'esm',
    packages: 'external',
    sourcemap: 'inline',
    logLevel: 'error',
    plugins: [
      {
        name: 'own-subpaths',
        setup: bundle => {
          bundle.onResolve({ filter: /^#generated\// }, ({ path }) => ({ path: resolve(root, 'build/generated', `${path.slice(11)}.ts`) }));
        },
      },
    ],
  });
  // The bundle lies beside node_modules, so that the packages are found.
  const folder = resolve(root, 'build/tools');
  const file = resolve(folder, `${randomUUID()}.mjs`);
  await mkdir(folder, { recursive: true });
  await writeFile(file, result.outputFiles[0]?.text ?? '');
  try {
    return await import(pathToFileURL(file).href);
  } finally {
    await rm(file, { force: true });
  }
};

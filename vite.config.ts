import { readdir, readFile, writeFile } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import { defineConfig, type Plugin } from 'vite';
import { compress } from './tools/compress.mjs';
import { plainNames } from './tools/plainNames.mjs';

const generated = `${resolve(import.meta.dirname, 'build/generated')}/`;

/** Compresses the program once, not at each visit. */
const compressAll: Plugin = {
  name: 'compress',
  async writeBundle({ dir = 'dist' }) {
    const files = (await readdir(dir, { recursive: true })).filter(file => /\.(js|html)$/.test(file));
    await Promise.all(
      files.map(async file => {
        for (const [ending, packed] of await compress(await readFile(join(dir, file))))
          await writeFile(join(dir, `${file}.${ending}`), packed);
      }),
    );
  },
};

/** The page asks for all of the program that it begins with at once, and for the screens behind the login as soon as `main.ts` says so. */
const fetchAtOnce: Plugin = {
  name: 'fetch-at-once',
  transformIndexHtml: {
    order: 'post',
    handler: (html, { bundle = {} }) => {
      const chunks = Object.values(bundle).flatMap(file => (file.type === 'chunk' ? [file] : []));
      const named = (name: string) => chunks.flatMap(file => (file.name === name ? [file.fileName] : []));
      const first = new Set(named('play'));
      // The set grows while it is walked through.
      for (const name of first) for (const needed of chunks.find(({ fileName }) => fileName === name)?.imports ?? []) first.add(needed);
      const link = (rel: string) => (file: string) => ({
        tag: 'link',
        attrs: { rel, crossorigin: true, href: `./${file}` },
        injectTo: 'head' as const,
      });
      return [...[...first].filter(file => !html.includes(file)).map(link('modulepreload')), ...named('views').map(link('later'))];
    },
  },
};

/** The page and its program, into `dist/`. The assets are served beside it, from `build/served/`. */
export default defineConfig({
  base: './',
  plugins: [plainNames, fetchAtOnce, compressAll],
  publicDir: false,
  resolve: { alias: [{ find: /^#generated\/(.*)$/, replacement: `${generated}$1.ts` }] },
  build: {
    outDir: 'dist',
    assetsDir: 'code',
    // Phones from about 2021 on.
    target: ['chrome94', 'safari15.4', 'firefox93'],
    sourcemap: true,
    // Fields of classes are plainly set: the compiler lets none of them hide a parent's getter or setter.
    rolldownOptions: { transform: { assumptions: { setPublicClassFields: true } } },
    chunkSizeWarningLimit: 4000,
  },
});

import { readdir, readFile, writeFile } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import { defineConfig, type Plugin } from 'vite';

const generated = `${resolve(import.meta.dirname, 'build/generated')}/`;

/** Compresses the program once, not at each visit. */
const compress: Plugin = {
  name: 'compress',
  async writeBundle({ dir = 'dist' }) {
    const files = (await readdir(dir, { recursive: true })).filter(file => /\.(js|html)$/.test(file));
    await Promise.all(files.map(async file => writeFile(join(dir, `${file}.gz`), gzipSync(await readFile(join(dir, file)), { level: 9 }))));
  },
};

/** The page and its program, into `dist/`. The assets are served beside it, from `build/served/`. */
export default defineConfig({
  base: './',
  plugins: [compress],
  publicDir: false,
  resolve: { alias: [{ find: /^#generated\/(.*)$/, replacement: `${generated}$1.ts` }] },
  build: {
    outDir: 'dist',
    assetsDir: 'code',
    // Phones from about 2021 on.
    target: ['chrome94', 'safari15.4', 'firefox93'],
    sourcemap: true,
    chunkSizeWarningLimit: 4000,
  },
});

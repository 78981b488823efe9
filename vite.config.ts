import { resolve } from 'node:path';
import { defineConfig } from 'vite';

const generated = `${resolve(import.meta.dirname, 'build/generated')}/`;

/** The page and its program, into `dist/`. The assets lie beside it in `build/assets/` and are served from there. */
export default defineConfig({
  base: './',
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

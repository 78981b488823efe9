/** Writes straight RGBA pixels as a WebP file: about half of what the best PNG takes, and nobody sees the difference. */
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import encode, { init } from '@jsquash/webp/encode.js';

/** Without loss but for the last bits of a colour. */
const options = { lossless: 1, near_lossless: 40, method: 2, quality: 60 };

/** The package looks for its encoder by `fetch`, which reads no files in Node.js. */
const start = async (): Promise<void> => {
  const file = createRequire(import.meta.url).resolve('@jsquash/webp/codec/enc/webp_enc_simd.wasm');
  const program = await WebAssembly.compile(await readFile(file));
  await init({
    instantiateWasm(imports: WebAssembly.Imports, done: (encoder: WebAssembly.Instance) => void) {
      const encoder = new WebAssembly.Instance(program, imports);
      done(encoder);
      return encoder.exports;
    },
  });
};
let started: Promise<void> | undefined;

export const webp = async (pixels: Uint8Array, width: number, height: number): Promise<Uint8Array> => {
  started ??= start();
  await started;
  return new Uint8Array(await encode({ data: new Uint8ClampedArray(pixels), width, height, colorSpace: 'srgb' }, options));
};

/** Writes straight RGBA pixels as a WebP file, about half of what the best PNG takes, and reads them again. */
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import decode, { init as initDecoder } from '@jsquash/webp/decode.js';
import encode, { init } from '@jsquash/webp/encode.js';

/** Without loss but for the last bits of a colour. */
const options = { lossless: 1, near_lossless: 40, method: 2, quality: 60 };

/** The package looks for its programs by `fetch`, which reads no files in Node.js. */
const start = async (program: string, begin: typeof init | typeof initDecoder): Promise<void> => {
  const file = createRequire(import.meta.url).resolve(`@jsquash/webp/codec/${program}.wasm`);
  const module = await WebAssembly.compile(await readFile(file));
  await begin({
    instantiateWasm(imports: WebAssembly.Imports, done: (codec: WebAssembly.Instance) => void) {
      const codec = new WebAssembly.Instance(module, imports);
      done(codec);
      return codec.exports;
    },
  });
};
/** What the decoder makes its answer of. Node.js has none. */
class Pixels {
  readonly data: Uint8ClampedArray;
  readonly width: number;
  readonly height: number;
  constructor(data: Uint8ClampedArray, width: number, height: number) {
    this.data = data;
    this.width = width;
    this.height = height;
  }
}
Object.assign(globalThis, { ImageData: Pixels });

let encoder: Promise<void> | undefined;
let decoder: Promise<void> | undefined;

export const webp = async (pixels: Uint8Array, width: number, height: number): Promise<Uint8Array> => {
  encoder ??= start('enc/webp_enc_simd', init);
  await encoder;
  return new Uint8Array(await encode({ data: new Uint8ClampedArray(pixels), width, height, colorSpace: 'srgb' }, options));
};

export const unpackWebp = async (file: Uint8Array): Promise<Pixels> => {
  decoder ??= start('dec/webp_dec', initDecoder);
  await decoder;
  return decode(new Uint8Array(file).buffer);
};

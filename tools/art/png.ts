/** Writes straight RGBA pixels as a PNG file, each row filtered by whatever leaves the least to say. */
import { promisify } from 'node:util';
import { crc32, deflate } from 'node:zlib';
import upng from 'upng-js';

const squeeze = promisify<Uint8Array, { level: number; memLevel: number }, Buffer>(deflate);

const chunk = (type: string, data: Uint8Array): Buffer => {
  const bytes = Buffer.alloc(data.length + 12);
  bytes.writeUInt32BE(data.length, 0);
  bytes.write(type, 4, 'latin1');
  bytes.set(data, 8);
  bytes.writeUInt32BE(crc32(bytes.subarray(4, data.length + 8)), data.length + 8);
  return bytes;
};

/** What each filter expects a byte to be, from those to the left, above, and left of that. */
const guesses = [
  { type: 1, guess: (a: number, _b: number, _c: number) => a },
  { type: 2, guess: (_a: number, b: number, _c: number) => b },
  {
    type: 4,
    guess: (a: number, b: number, c: number) => {
      const [pa, pb, pc] = [Math.abs(b - c), Math.abs(a - c), Math.abs(a + b - 2 * c)];
      return pa <= pb && pa <= pc ? a : pb <= pc ? b : c;
    },
  },
] as const;
/** Every so many bytes are asked which filter suits a row; no multiple of a pixel. */
const stepOfTries = 13;

const filtered = (pixels: Uint8Array, width: number, height: number, channels: number): Uint8Array => {
  const stride = width * channels;
  const out = new Uint8Array((stride + 1) * height);
  const bytes = new Uint8Array(stride + channels + pixels.length);
  bytes.set(pixels, stride + channels);
  for (let y = 0; y < height; y++) {
    const row = stride + channels + y * stride;
    const left = (i: number) => (i < channels ? 0 : (bytes[row + i - channels] ?? 0));
    const corner = (i: number) => (i < channels ? 0 : (bytes[row + i - channels - stride] ?? 0));
    let best: (typeof guesses)[number] = guesses[0];
    let least = Number.POSITIVE_INFINITY;
    for (const attempt of guesses) {
      let sum = 0;
      for (let i = 0; i < stride; i += stepOfTries) {
        const value = ((bytes[row + i] ?? 0) - attempt.guess(left(i), bytes[row + i - stride] ?? 0, corner(i))) & 255;
        sum += value < 128 ? value : 256 - value;
      }
      if (sum < least) {
        least = sum;
        best = attempt;
      }
    }
    const to = y * (stride + 1);
    out[to] = best.type;
    for (let i = 0; i < stride; i++) out[to + 1 + i] = (bytes[row + i] ?? 0) - best.guess(left(i), bytes[row + i - stride] ?? 0, corner(i));
  }
  return out;
};

/** Drops the alpha of a picture that lets nothing through. */
const channelsOf = (pixels: Uint8Array): 3 | 4 => {
  for (let i = 3; i < pixels.length; i += 4) if (pixels[i] !== 255) return 4;
  return 3;
};
const withoutAlpha = (pixels: Uint8Array): Uint8Array => {
  const out = new Uint8Array((pixels.length / 4) * 3);
  for (let i = 0, o = 0; i < pixels.length; i += 4) {
    out[o++] = pixels[i] ?? 0;
    out[o++] = pixels[i + 1] ?? 0;
    out[o++] = pixels[i + 2] ?? 0;
  }
  return out;
};

export const png = async (pixels: Uint8Array, width: number, height: number): Promise<Uint8Array> => {
  const channels = channelsOf(pixels);
  const head = Buffer.alloc(13);
  head.writeUInt32BE(width, 0);
  head.writeUInt32BE(height, 4);
  head.set([8, channels === 4 ? 6 : 2], 8);
  const data = await squeeze(filtered(channels === 4 ? pixels : withoutAlpha(pixels), width, height, channels), { level: 8, memLevel: 9 });
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', head),
    chunk('IDAT', data),
    chunk('IEND', new Uint8Array()),
  ]);
};

/** Flat colours without gradients, as figures have them, look the same in 256 tones and take a third of the room. */
export const flatPng = (pixels: Uint8Array, width: number, height: number): Uint8Array =>
  new Uint8Array(upng.encode([pixels.slice().buffer], width, height, 256));

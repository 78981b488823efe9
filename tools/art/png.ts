/** Writes straight RGBA pixels as a PNG file, each row filtered by whatever leaves the least to say. */
import { promisify } from 'node:util';
import { deflate, crc32 as zlibCrc32 } from 'node:zlib';

const squeeze = promisify<Uint8Array, { level: number; memLevel: number }, Buffer>(deflate);

const table = Uint32Array.from({ length: 256 }, (_, n) => {
  let c = n;
  for (let k = 0; k < 8; k++) c = c & 1 ? 0xedb88320 ^ (c >>> 1) : c >>> 1;
  return c;
});
const crc32 =
  zlibCrc32 ??
  ((bytes: Uint8Array): number => {
    let c = 0xffffffff;
    for (const byte of bytes) c = (table[(c ^ byte) & 255] ?? 0) ^ (c >>> 8);
    return (c ^ 0xffffffff) >>> 0;
  });

const chunk = (type: string, data: Uint8Array): Buffer => {
  const bytes = Buffer.alloc(data.length + 12);
  bytes.writeUInt32BE(data.length, 0);
  bytes.write(type, 4, 'latin1');
  bytes.set(data, 8);
  bytes.writeUInt32BE(crc32(bytes.subarray(4, data.length + 8)), data.length + 8);
  return bytes;
};

const paeth = (a: number, b: number, c: number): number => {
  const [pa, pb, pc] = [Math.abs(b - c), Math.abs(a - c), Math.abs(a + b - 2 * c)];
  return pa <= pb && pa <= pc ? a : pb <= pc ? b : c;
};

const filtered = (pixels: Uint8Array, width: number, height: number, channels: number): Uint8Array => {
  const stride = width * channels;
  const out = new Uint8Array((stride + 1) * height);
  const tries = [0, 1, 2, 4].map(type => ({ type, row: new Uint8Array(stride) }));
  const blank = new Uint8Array(stride);
  for (let y = 0; y < height; y++) {
    const row = pixels.subarray(y * stride, (y + 1) * stride);
    const above = y ? pixels.subarray((y - 1) * stride, y * stride) : blank;
    let best = tries[0];
    let least = Number.POSITIVE_INFINITY;
    for (const attempt of tries) {
      const { type, row: result } = attempt;
      let sum = 0;
      for (let i = 0; i < stride && sum < least; i++) {
        const a = i >= channels ? (row[i - channels] ?? 0) : 0;
        const b = above[i] ?? 0;
        const guess = type === 0 ? 0 : type === 1 ? a : type === 2 ? b : paeth(a, b, i >= channels ? (above[i - channels] ?? 0) : 0);
        const value = ((row[i] ?? 0) - guess) & 255;
        result[i] = value;
        sum += value < 128 ? value : 256 - value;
      }
      if (sum < least) {
        least = sum;
        best = attempt;
      }
    }
    out[y * (stride + 1)] = best?.type ?? 0;
    out.set(best?.row ?? row, y * (stride + 1) + 1);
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

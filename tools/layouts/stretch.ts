/** Pieces with borders, stretched to a size as the game stretches them: the corners stay, the rest gives way. */
import { crc32, deflateSync } from 'node:zlib';
import { Resvg } from '@resvg/resvg-js';
import type { Picture } from '../../art/recipe';

/** For each pixel of the new length the two old ones that it lies between, and how near it is to the second. */
const mapping = (length: number, old: number, start: number, end: number) => {
  const first = new Int32Array(length);
  const second = new Int32Array(length);
  const share = new Float32Array(length);
  // Lengths of the middle part, before and after; only this part is resampled.
  const [from, to] = [old - start - end, length - start - end];
  for (let i = 0; i < length; i++) {
    // Maps pixel centres, hence the halves. With old 10, borders of 3 and length 20, the middle
    // goes from 4 to 14 pixels: i = 10 gives 3 + 7.5 * 4 / 14 - 0.5 = 4.64, so pixels 4 and 5 with
    // share 0.64.
    const inner = start + ((i - start + 0.5) * from) / Math.max(1, to) - 0.5;
    // Border pixels map to whole places, so their share is 0 and they stay sharp. The middle is
    // held between its own first and last pixel, here 3 and 6, so that no border colour bleeds
    // into it.
    const place = i < start ? i : i >= length - end ? i - length + old : Math.min(old - end - 1, Math.max(start, inner));
    first[i] = Math.max(0, Math.min(old - 1, Math.floor(place)));
    second[i] = Math.min(old - 1, Math.floor(place) + 1);
    share[i] = place - Math.floor(place);
  }
  return { first, second, share };
};

export const png = (pixels: Uint8Array, width: number, height: number): Buffer => {
  // Each row has one byte in front for its PNG filter; it stays 0, which means unfiltered. An
  // image of 2 × 3 takes (8 + 1) * 3 = 27 bytes.
  const rows = Buffer.alloc((width * 4 + 1) * height);
  for (let y = 0; y < height; y++) rows.set(pixels.subarray(y * width * 4, (y + 1) * width * 4), y * (width * 4 + 1) + 1);
  const chunk = (type: string, data: Uint8Array): Buffer => {
    const bytes = Buffer.alloc(data.length + 12);
    bytes.writeUInt32BE(data.length, 0);
    bytes.write(type, 4, 'latin1');
    bytes.set(data, 8);
    // The checksum covers type and data, but not the length before them.
    bytes.writeUInt32BE(crc32(bytes.subarray(4, data.length + 8)), data.length + 8);
    return bytes;
  };
  const head = Buffer.alloc(13);
  head.writeUInt32BE(width, 0);
  head.writeUInt32BE(height, 4);
  head.set([8, 6, 0, 0, 0], 8);
  const signature = Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]);
  return Buffer.concat([signature, chunk('IHDR', head), chunk('IDAT', deflateSync(rows, { level: 1 })), chunk('IEND', Buffer.alloc(0))]);
};

/** An address that holds the whole picture, for an SVG image. */
export const stretch = (picture: Picture, width: number, height: number): string => {
  const [left, top, right, bottom] = picture.slice ?? [0, 0, 0, 0];
  const drawn = new Resvg(picture.svg, { font: { loadSystemFonts: false } }).render();
  const old = drawn.pixels;
  const across = mapping(width, drawn.width, left, right);
  const down = mapping(height, drawn.height, top, bottom);
  const pixels = new Uint8Array(width * height * 4);
  for (let y = 0; y < height; y++) {
    // The row numbers become offsets in pixels here, so that below only the column has to be
    // added.
    const [upper, lower, v] = [(down.first[y] ?? 0) * drawn.width, (down.second[y] ?? 0) * drawn.width, down.share[y] ?? 0];
    for (let x = 0; x < width; x++) {
      const [a, b, u] = [across.first[x] ?? 0, across.second[x] ?? 0, across.share[x] ?? 0];
      const at = (y * width + x) * 4;
      for (let c = 0; c < 4; c++) {
        const above = (old[(upper + a) * 4 + c] ?? 0) * (1 - u) + (old[(upper + b) * 4 + c] ?? 0) * u;
        const below = (old[(lower + a) * 4 + c] ?? 0) * (1 - u) + (old[(lower + b) * 4 + c] ?? 0) * u;
        pixels[at + c] = above * (1 - v) + below * v;
      }
      const alpha = pixels[at + 3] ?? 0;
      // Colours come multiplied by their alpha, which suits blending, but PNG stores them plain:
      // 64 at alpha 128 becomes 127. Alpha 0 would divide by zero, and the cap keeps a byte from
      // wrapping.
      if (alpha > 0 && alpha < 255) for (let c = at; c < at + 3; c++) pixels[c] = Math.min(255, ((pixels[c] ?? 0) * 255) / alpha);
    }
  }
  return `data:image/png;base64,${png(pixels, width, height).toString('base64')}`;
};

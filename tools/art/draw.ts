/** Turns recipes into pixels, cut down to what is drawn. Results are kept by content, so only what changed is drawn again. */
import { createHash } from 'node:crypto';
import { readFile, rename, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { isMainThread, threadId } from 'node:worker_threads';
import { deflateRawSync, inflateRawSync } from 'node:zlib';
import { Resvg, renderAsync } from '@resvg/resvg-js';
import type { Picture } from '../../art/recipe';

/** A rectangle of straight (not premultiplied) RGBA pixels, and where it lies in the whole picture. */
export interface Drawing {
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
  readonly pixels: Uint8Array;
}
const nothing: Drawing = { left: 0, top: 0, width: 0, height: 0, pixels: new Uint8Array() };

/** Light fainter than this is not worth its place. */
const faint = 3;

/** Takes a part out of the pixels and cuts its empty border off, unless it has to stay whole. */
const trimmed = (
  pixels: Uint8Array,
  width: number,
  [x0, y0, x1, y1]: readonly [number, number, number, number],
  whole: boolean,
): Drawing => {
  const words = new Uint32Array(pixels.buffer, pixels.byteOffset, pixels.length / 4);
  const seen = (x: number, y: number) => (words[y * width + x] ?? 0) >>> 24 > faint;
  const rowSeen = (y: number, from: number, to: number) => {
    for (let x = from; x < to; x++) if (seen(x, y)) return true;
    return false;
  };
  const columnSeen = (x: number, from: number, to: number) => {
    for (let y = from; y < to; y++) if (seen(x, y)) return true;
    return false;
  };
  let [left, top, right, bottom] = [x0, y0, x1, y1];
  if (!whole) {
    while (top < bottom && !rowSeen(top, left, right)) top++;
    if (top === bottom) return nothing;
    while (!rowSeen(bottom - 1, left, right)) bottom--;
    while (!columnSeen(left, top, bottom)) left++;
    while (!columnSeen(right - 1, top, bottom)) right--;
  }
  const cut = new Uint32Array((right - left) * (bottom - top));
  for (let y = top; y < bottom; y++) cut.set(words.subarray(y * width + left, y * width + right), (y - top) * (right - left));
  return { left: left - x0, top: top - y0, width: right - left, height: bottom - top, pixels: new Uint8Array(cut.buffer) };
};

/** resvg gives colours multiplied by their alpha; files hold them plain. */
const straighten = (pixels: Uint8Array): void => {
  for (let i = 0; i < pixels.length; i += 4) {
    const alpha = pixels[i + 3] ?? 0;
    if (alpha === 0 || alpha === 255) continue;
    for (let c = i; c < i + 3; c++) pixels[c] = Math.min(255, Math.round(((pixels[c] ?? 0) * 255) / alpha));
  }
};

const render = async (picture: Picture): Promise<Drawing> => {
  const scale = picture.scale ?? 1;
  const [x, y, width] = picture.part ?? [0, 0, picture.width];
  const zoom = (picture.width / width) * scale;
  const options = { font: { loadSystemFonts: false }, fitTo: { mode: 'zoom', value: zoom } } as const;
  // In a worker the promise would never be kept; there the work is off the main thread anyway.
  const image = isMainThread ? await renderAsync(picture.svg, options) : new Resvg(picture.svg, options).render();
  const pixels = new Uint8Array(image.pixels);
  const left = Math.round(x * zoom);
  const top = Math.round(y * zoom);
  const right = Math.min(image.width, left + Math.ceil(picture.width * scale));
  const bottom = Math.min(image.height, top + Math.ceil(picture.height * scale));
  // What is stretched keeps its whole size: its borders are counted from the edge.
  const drawing = trimmed(pixels, image.width, [left, top, right, bottom], Boolean(picture.slice));
  straighten(drawing.pixels);
  return drawing;
};

const header = 16;
const unpack = (bytes: Buffer): Drawing => {
  const [left = 0, top = 0, width = 0, height = 0] = [0, 4, 8, 12].map(at => bytes.readInt32LE(at));
  return { left, top, width, height, pixels: inflateRawSync(bytes.subarray(header)) };
};
const pack = ({ left, top, width, height, pixels }: Drawing): Buffer => {
  const head = Buffer.alloc(header);
  for (const [index, value] of [left, top, width, height].entries()) head.writeInt32LE(value, index * 4);
  return Buffer.concat([head, deflateRawSync(pixels, { level: 1 })]);
};

/** Draws one picture, or takes it from the folder of what was drawn before. */
export const draw = async (picture: Picture, cache: string): Promise<Drawing> => {
  const key = createHash('sha1')
    .update(JSON.stringify([picture.svg, picture.width, picture.height, picture.scale, picture.part, Boolean(picture.slice)]))
    .digest('hex');
  const file = join(cache, key);
  const known = await readFile(file).catch(() => null);
  if (known) return unpack(known);
  const drawing = await render(picture);
  // Others may be drawing the same picture, or looking for it.
  const half = `${file}.${process.pid}.${threadId}`;
  await writeFile(half, pack(drawing));
  await rename(half, file);
  return drawing;
};

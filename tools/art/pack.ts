/** Draws the pictures of a UI package and lays them out on as few, small pages as they need. */
import { createHash } from 'node:crypto';
import { mkdir } from 'node:fs/promises';
import { resolve } from 'node:path';
import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import type { Picture } from '../../art/recipe';
import type { ImageData } from '../../src/kit/data';
import { type Drawing, draw } from './draw';
import { inWorker } from './workers';

export interface PackedPictures {
  /** `file` as the client names it, after what it shows: equal pages of several packages are one file, and one texture. */
  readonly pages: readonly { readonly file: string; readonly bytes: Uint8Array }[];
  /** By the names of the given map; `atlas` counts the pages. */
  readonly images: Readonly<Record<string, ImageData>>;
}

/** Small pages, so that a phone loads and keeps little more than it shows. */
const pageSize = 1024;
/** What is larger has a file of its own. */
const largest = 512;
/** Phones have about one and a half pixels for each unit; backgrounds do with one. */
const sharp = 1.5;
const scaleOf = (picture: Picture): number => picture.scale ?? (Math.max(picture.width, picture.height) > largest ? 1 : sharp);

interface Place {
  width: number;
  height: number;
  x: number;
  y: number;
  readonly drawing: Drawing;
}

/** Copies a drawing onto a page, its outermost pixels once more around it, so that nothing else shines in at its edges. */
export const copyDrawing = (
  { x, y, drawing: { width, height, pixels } }: Pick<Place, 'x' | 'y' | 'drawing'>,
  page: Uint32Array,
  pageWidth: number,
  edge: number,
): void => {
  const source = new Uint32Array(pixels.buffer, pixels.byteOffset, pixels.length / 4);
  for (let row = -edge; row < height + edge; row++) {
    const from = Math.min(height - 1, Math.max(0, row)) * width;
    const to = (y + edge + row) * pageWidth + x + edge;
    page.set(source.subarray(from, from + width), to);
    if (edge) {
      page[to - 1] = source[from] ?? 0;
      page[to + width] = source[from + width - 1] ?? 0;
    }
  }
};

const imageData = (
  picture: Picture,
  scale: number,
  { left, top, width, height }: Drawing,
  atlas: number,
  x: number,
  y: number,
): ImageData => {
  const whole = left === 0 && top === 0 && width >= Math.floor(picture.width * scale) && height >= Math.floor(picture.height * scale);
  return {
    atlas,
    area: [x, y, width, height],
    size: [picture.width, picture.height],
    ...(whole ? {} : { trim: [left / scale, top / scale, width / scale, height / scale] as const }),
    ...(picture.slice ? { slice: picture.slice } : {}),
  };
};

/** The same drawing under several names is kept once. */
const identity = (picture: Picture, scale: number): string => [scale, picture.width, picture.height, picture.part, picture.svg].join();

export const packPictures = async (pictures: ReadonlyMap<string, Picture>): Promise<PackedPictures> => {
  const cache = resolve('build/cache/pictures');
  await mkdir(cache, { recursive: true });
  const places = new Map<string, Place>();
  const shelves = new Map<string, Place[]>();
  const drawn = await Promise.all(
    [...new Map([...pictures.values()].map(picture => [identity(picture, scaleOf(picture)), picture]))].map(async ([key, picture]) => {
      const drawing = await draw({ ...picture, scale: scaleOf(picture) }, cache);
      return [key, picture, drawing] as const;
    }),
  );
  for (const [key, picture, drawing] of drawn) {
    const place = { width: drawing.width + 2, height: drawing.height + 2, x: 0, y: 0, drawing };
    places.set(key, place);
    if (!drawing.width) continue;
    const alone = Math.max(picture.width, picture.height) > largest;
    const shelf = alone ? key : (picture.shelf ?? '');
    shelves.set(shelf, [...(shelves.get(shelf) ?? []), place]);
  }

  const sheets: { width: number; height: number; places: readonly Place[]; edge: number }[] = [];
  for (const shelf of shelves.values()) {
    const [first] = shelf;
    if (shelf.length === 1 && first) {
      sheets.push({ width: first.drawing.width, height: first.drawing.height, places: [first], edge: 0 });
      continue;
    }
    const pack = new MaxRectsPacker<Place>(pageSize, pageSize, 0, { smart: true, pot: false, square: false, border: 0 });
    pack.addArray(shelf);
    for (const bin of pack.bins) sheets.push({ width: bin.width, height: bin.height, places: bin.rects, edge: 1 });
  }

  const found = new Map<Place, { atlas: number; edge: number }>();
  const pages = await Promise.all(
    sheets.map(async (sheet, atlas) => {
      const page = new Uint32Array(sheet.width * sheet.height);
      for (const place of sheet.places) {
        copyDrawing(place, page, sheet.width, sheet.edge);
        found.set(place, { atlas, edge: sheet.edge });
      }
      const bytes = await inWorker('webp', { pixels: new Uint8Array(page.buffer), width: sheet.width, height: sheet.height });
      return { file: `ui/${createHash('sha1').update(bytes).digest('hex').slice(0, 12)}`, bytes };
    }),
  );

  const images: Record<string, ImageData> = {};
  for (const [name, picture] of pictures) {
    const scale = scaleOf(picture);
    const place = places.get(identity(picture, scale));
    const { atlas, edge } = (place && found.get(place)) ?? { atlas: 0, edge: 0 };
    if (place) images[name] = imageData(picture, scale, place.drawing, atlas, place.x + edge, place.y + edge);
  }
  return { pages, images };
};

/*
 * Checks the arithmetic that turns pictures and clipped places into flat lists of numbers; nothing
 * is drawn. Each list is folded back into one row per rectangle, two corners and then the texture
 * part as fractions, and compared with rows worked out by hand. The order of the rectangles counts
 * too.
 */
import { expect, test } from 'vitest';
import type { Frame } from '../node';
import { cutRects, pictureRects, rectSize } from './rects';

/**
 * The source can be null because the arithmetic reads only width and height.
 */
const texture = { file: 'a.png', width: 100, height: 100, source: null };
const all = { x: 0, y: 0, width: 100, height: 100 };
const full: Frame = { texture, area: all, width: 100, height: 100, trim: all };
/** Of a picture 40 × 40, only its right lower quarter was kept in the file, at half the size. */
const quarter: Frame = {
  texture,
  area: { x: 50, y: 0, width: 10, height: 10 },
  width: 40,
  height: 40,
  trim: { x: 20, y: 20, width: 20, height: 20 },
};

/**
 * Rounds to thousandths, since scaled fractions rarely come out exact.
 */
const rows = (numbers: readonly number[]) =>
  Array.from({ length: numbers.length / rectSize }, (_, row) =>
    numbers.slice(row * rectSize, (row + 1) * rectSize).map(number => Math.round(number * 1000) / 1000),
  );

// In the last case borders of 10 and 20 share a width of 15: both shrink by half to 5 and 10,
// still show their whole texture part, and the empty middle is dropped.
test.each([
  ['stretched', { frame: full, width: 200, height: 50 }, [[0, 0, 200, 50, 0, 0, 1, 1]]],
  ['with its border cut off', { frame: quarter, width: 80, height: 40 }, [[40, 20, 80, 40, 0.5, 0, 0.6, 0.1]]],
  [
    'tiled, the last one cut',
    { frame: full, width: 150, height: 100, tile: true },
    [
      [0, 0, 100, 100, 0, 0, 1, 1],
      [100, 0, 150, 100, 0, 0, 0.5, 1],
    ],
  ],
  [
    'with borders left and right',
    { frame: full, width: 300, height: 100, slice: [10, 0, 20, 0] as const },
    [
      [0, 0, 10, 100, 0, 0, 0.1, 1],
      [10, 0, 280, 100, 0.1, 0, 0.8, 1],
      [280, 0, 300, 100, 0.8, 0, 1, 1],
    ],
  ],
  [
    'too small for its borders',
    { frame: full, width: 15, height: 100, slice: [10, 0, 20, 0] as const },
    [
      [0, 0, 5, 100, 0, 0, 0.1, 1],
      [5, 0, 15, 100, 0.8, 0, 1, 1],
    ],
  ],
])('a picture %s', (_, picture, expected) => {
  expect(rows(pictureRects({ kind: 'picture', ...picture }))).toEqual(expected);
});

test('a picture with borders on all sides and corners that do not stretch', () => {
  const nine = rows(pictureRects({ kind: 'picture', frame: full, width: 200, height: 200, slice: [10, 10, 10, 10] }));
  expect(nine).toHaveLength(9);
  // Rows run left to right, then down, so index 4 is the centre and 8 the lower right corner.
  expect(nine[4]).toEqual([10, 10, 190, 190, 0.1, 0.1, 0.9, 0.9]);
  expect(nine[8]).toEqual([190, 190, 200, 200, 0.9, 0.9, 1, 1]);
});

test('a clipped place with a hole', () => {
  const corners = (numbers: readonly number[]) => rows(numbers).map(row => row.slice(0, 4));
  const clip = { x: 10, y: 10, width: 100, height: 100 };
  expect(corners(cutRects(clip, null))).toEqual([[10, 10, 110, 110]]);
  expect(corners(cutRects(clip, { x: 30, y: 40, width: 10, height: 20 }))).toEqual([
    [10, 10, 110, 40],
    [10, 40, 30, 60],
    [40, 40, 110, 60],
    [10, 60, 110, 110],
  ]);
  // The hole reaches past the clip on three sides, so only the strip right of 60 remains.
  expect(corners(cutRects(clip, { x: 0, y: 0, width: 60, height: 200 }))).toEqual([[60, 10, 110, 110]]);
});

import { expect, test } from 'vitest';
import { Needle } from './needle';

test.each([
  [0, 370, 1080.67],
  [11, 472, 1410.88],
  // Nothing rare among ten: the cell before the first one.
  [-1, 364, 1050.15],
])('the needle comes to cell %i after %i ticks', (cell, ticks, angle) => {
  const needle = new Needle(cell);
  let count = 1;
  while (!needle.tick()) count++;
  expect(count).toBe(ticks);
  expect(needle.angle).toBeCloseTo(angle, 1);
});

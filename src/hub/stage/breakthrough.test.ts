/*
 * Checks levelAfter at its limits: too little experience, too much, and levels that cost nothing.
 */
import { expect, test } from 'vitest';
import { levelAfter } from './breakthrough';

// With 250 at a cost of 100 each, 150 and then 50 remain, which gives two levels.
test.each([
  { exp: 0, free: 0, after: 11 },
  { exp: 250, free: 0, after: 12 },
  { exp: 9999, free: 0, after: 20 },
  // Levels that ask for nothing never use the experience up.
  { exp: 0, free: 5, after: 15 },
  { exp: 0, free: 99, after: 20 },
])('experience of $exp leads from the cap 10 to $after', ({ exp, free, after }) => {
  expect(levelAfter(10, 20, exp, level => (level < 10 + free ? 0 : 100))).toBe(after);
});

test('in the last phase nothing is left to rise to', () => {
  expect(levelAfter(800, 800, 1e6, () => 0)).toBe(800);
});

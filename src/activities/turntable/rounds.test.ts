/*
 * Checks the width from `fillOf` for scores before, between and at the last of the milestones,
 * comparing the numbers exactly.
 */
import { expect, test } from 'vitest';
import { fillOf } from './rounds';

test.each([
  ['nothing yet', [100, 200, 300], 0, 0],
  ['half of the first step', [100, 200, 300], 50, 41.5],
  ['between the second and the third', [100, 200, 300, 400], 250, 83 * 2 + 41.5],
  ['the great prize', [100, 200], 200, 9999],
])('the bar of the disc: %s', (_what, milestones, score, width) => {
  expect(fillOf(milestones, score)).toBe(width);
});

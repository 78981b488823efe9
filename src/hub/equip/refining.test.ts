/*
 * Pins how raisedSlots walks the ring of twelve slots, from the starting one up to but excluding
 * the target.
 */
import { expect, test } from 'vitest';
import { raisedSlots } from './refining';

const all = Array.from({ length: 12 }, (_, slot) => slot);

// Level 5 slot 11 to level 8 slot 1 makes 36 + 1 - 11 = 26 steps.
test.each([
  { from: [5, 3], to: [5, 4], raised: [3] },
  { from: [5, 11], to: [6, 0], raised: [11] },
  { from: [5, 10], to: [6, 2], raised: [10, 11, 0, 1] },
  { from: [5, 11], to: [8, 1], raised: [11, ...all, ...all, 0] },
  { from: [5, 3], to: [5, 3], raised: [] },
] as const)('from level and slot $from to $to the slots $raised flash', ({ from, to, raised }) => {
  expect(raisedSlots({ level: from[0], slot: from[1] }, { level: to[0], slot: to[1] })).toEqual(raised);
});

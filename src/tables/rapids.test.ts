/*
 * Checks where a buff lands among the slots and which attributes can be wished for.
 */
import { expect, test } from 'vitest';
import { buffKinds, slotFor } from './rapids';

/**
 * An id of 0 marks an empty slot.
 */
const slots = (...ids: readonly number[]) => ids.map(buffId => ({ buffId, buffLevel: buffId ? 1 : 0 }));

test.each([
  ['where the same one is', slots(7, 0, 4), 4, 2],
  ['else the first empty one', slots(7, 0, 0), 4, 1],
  ['none when all hold others', slots(7, 8), 4, -1],
  ['none while all are locked', [], 4, -1],
])('a buff goes %s', (_where, held, buff, slot) => {
  expect(slotFor(held, buff)).toBe(slot);
});

test('one can wish for every attribute once, by the last name that its buffs have', () => {
  const buffs = [
    { buffId: '51', name: '利刃' },
    { buffId: '11', name: '要害' },
    { buffId: '51', name: '锋芒' },
  ];
  // The Map keeps the later name for 51, and sorting by number puts 11 first although it came
  // second.
  expect(buffKinds(buffs)).toEqual([
    ['11', '要害'],
    ['51', '锋芒'],
  ]);
});

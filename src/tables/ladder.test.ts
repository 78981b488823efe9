/*
 * Pins down who is rewarded, who fills an empty place and who yields on the ladder, using small
 * hand-made rows.
 */
import { expect, test } from 'vitest';
import { prizeOf } from './bands';
import { fillerAt, givesWay, nextArrival } from './ladder';

/**
 * The order does not matter to nextArrival and prizeOf, which sort through byPlace.
 */
const rows = [100, 1, 500, 10].map(rank => ({ rank: String(rank) }));

test('first arrivals are rewarded from the last place up, until none is left', () => {
  // With four rows, a claimed count of 4 asks for at(-5), which is undefined.
  expect([0, 1, 2, 3, 4].map(claimed => nextArrival(rows, claimed)?.rank)).toEqual(['500', '100', '10', '1', undefined]);
});

test.each([
  ['between the best place and the present one', { rank: 200, isPlayer: 0 }, 100, true],
  ['the best place itself', { rank: 100, isPlayer: 0 }, 100, false],
  ['above it', { rank: 90, isPlayer: 0 }, 100, false],
  ['a player never does', { rank: 200, isPlayer: 1 }, 100, false],
  ['for who never had a place nobody does', { rank: 4850, isPlayer: 0 }, 0, false],
])('who gives way without a fight: %s', (_where, entry, best, answer) => {
  expect(givesWay(entry, best)).toBe(answer);
});

test('a place is worth what its range is, and filled by the band that ends behind it', () => {
  expect([1, 2, 10, 11, 501].map(place => prizeOf(rows, place)?.rank)).toEqual(['1', '10', '10', '100', undefined]);
  const bands = [{ rank: '2' }, { rank: '5' }];
  // The rank must be greater than the place, so 2 already goes to band 5; place 5 finds none and
  // falls back to the last band.
  expect([1, 2, 4, 5].map(place => fillerAt(bands, place)?.rank)).toEqual(['2', '5', '5', '5']);
});

/*
 * Checks which band bandOf picks at the edges between ranks.
 */
import { expect, test } from 'vitest';
import { bandOf } from './bands';

test('a band of prizes begins after its own place and ends with the next one', () => {
  const prizeAt = (bands: readonly number[]) => (place: number) =>
    bandOf(
      bands.map(rank => ({ rank: String(rank) })),
      place,
    )?.rank;
  // Place 2 still belongs to band 1, and 11 to none, as the last rank only closes the band before
  // it.
  expect([1, 2, 3, 4, 10, 11].map(prizeAt([1, 2, 3, 10]))).toEqual(['1', '1', '2', '3', '3', undefined]);
  expect([1, 2, 3, 4, 11, 200, 202].map(prizeAt([0, 1, 2, 3, 10, 201]))).toEqual(['0', '1', '2', '3', '10', '10', undefined]);
});

import { expect, test } from 'vitest';
import { bandOf } from '../tables/bands';
import { rankLines } from './places';

test('below the last place that asks for vouchers stands how many', () => {
  const lines = rankLines([
    { rank: '50', chance2: '68' },
    { rank: 10, chance2: '328' },
  ]);
  expect([0, 9, 10, 11, 50, 51, 52, 202, 203].map(index => lines[index])).toEqual([
    ...[{ place: 1 }, { place: 10 }, { place: 10, vouchers: '328' }, { place: 11 }, { place: 50 }],
    ...[{ place: 50, vouchers: '68' }, { place: 51 }, { place: 201 }, undefined],
  ]);
});

test('a band of prizes begins after its own place and ends with the next one', () => {
  const prizeAt = (bands: readonly number[]) => (place: number) =>
    bandOf(
      bands.map(rank => ({ rank: String(rank) })),
      place,
    )?.rank;
  expect([1, 2, 3, 4, 10, 11].map(prizeAt([1, 2, 3, 10]))).toEqual(['1', '1', '2', '3', '3', undefined]);
  expect([1, 2, 3, 4, 11, 200, 202].map(prizeAt([0, 1, 2, 3, 10, 201]))).toEqual(['0', '1', '2', '3', '10', '10', undefined]);
});

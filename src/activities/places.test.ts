/*
 * Checks that `rankLines` puts each voucher sentence right below its place, whether the rank comes
 * as text or number, and ends after place 201.
 */
import { expect, test } from 'vitest';
import { rankLines } from './places';

test('below the last place that asks for vouchers stands how many', () => {
  const lines = rankLines([
    { rank: '50', chance2: '68' },
    { rank: 10, chance2: '328' },
  ]);
  // Two sentences push the later places down: place 11 is at index 11 and place 201 at 202, the
  // last of 203 lines.
  expect([0, 9, 10, 11, 50, 51, 52, 202, 203].map(index => lines[index])).toEqual([
    ...[{ place: 1 }, { place: 10 }, { place: 10, vouchers: '328' }, { place: 11 }, { place: 50 }],
    ...[{ place: 50, vouchers: '68' }, { place: 51 }, { place: 201 }, undefined],
  ]);
});

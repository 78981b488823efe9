/*
 * Checks gathering rates from a single pet up to several teams, including how the captain's bonus
 * scales the sum.
 */
import { expect, test } from 'vitest';
import { petRate, teamRate, teamsRate } from './outings';

/**
 * A captainAddCoef of 2000 is 20 percent, as captainPercent divides by 100.
 */
const rows = [
  { quality: 1, baseValue: 1.1, devourLevelAdd: 0.1, captainAddCoef: 0 },
  { quality: 4, baseValue: 4, devourLevelAdd: 0.3, captainAddCoef: 2000 },
];
const pet = (petProtoId: number, petDevourLevel = 0) => ({ petId: petProtoId, petProtoId, petDevourLevel });
/** Pets are known by their quality here. */
const rate = (...pets: readonly (readonly [number, number?])[]) =>
  teamRate(
    rows,
    pets.map(([quality, devoured]) => pet(quality, devoured)),
    quality => quality,
  );

test('a captain makes the whole team quicker; without one its members go at their own pace', () => {
  expect([petRate(rows, '1', 7), petRate(rows, 9, 3)]).toEqual([1.8, 0]);
  // The first team sums 4 + 4.6 + 1.4 = 10, times 1.2 for its captain. An empty first slot or an
  // unknown quality adds no bonus.
  expect([rate([4], [4, 2], [1, 3]), rate([0], [4], [1]), rate([1], [4]), rate([9], [4]), rate()]).toEqual([12, 5.1, 5.1, 4, 0]);
  // 1.1 + 3.7 + 2.2 is a trifle more than 7, and would be shown as 8.
  const teams = [[pet(1)], [pet(1, 26)], [pet(1), pet(1)]].map(slotsInfo => ({ slotsInfo }));
  expect(teamsRate(rows, teams, quality => quality)).toBe(7);
});

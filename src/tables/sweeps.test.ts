import { expect, test } from 'vitest';
import { priceOfSweep, sweepNumber } from './sweeps';

test('a sweep beyond the last that is listed costs and brings what that one does', () => {
  const sweeps = ['', '4,48', '4,96'].map((costID, index) => ({ id: '', groupID: '7', cnt: `${index + 1}`, bonuseID: '321007', costID }));
  expect([1, 3, 9].map(count => priceOfSweep(sweepNumber(sweeps, count)))).toEqual([0, 96, 96]);
});

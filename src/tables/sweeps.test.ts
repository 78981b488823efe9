/*
 * Checks which row a sweep's number finds, and its price.
 */
import { expect, test } from 'vitest';
import { priceOfSweep, sweepNumber } from './sweeps';

test('a sweep beyond those that are listed costs and brings what the last of all does', () => {
  const sweeps = ['7', '8'].flatMap(groupID =>
    ['', `4,${groupID}0`].map((costID, index) => ({ id: '', groupID, cnt: `${index + 1}`, bonuseID: '', costID })),
  );
  // Group 7 lists no third sweep, so the whole list's last row, from group 8, answers.
  expect([1, 2, 3].map(count => priceOfSweep(sweepNumber(sweeps, '7', count)))).toEqual([0, 70, 80]);
});

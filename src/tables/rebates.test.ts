/*
 * Checks both voucher formulas with rates that binary fractions cannot hold exactly.
 */
import { expect, test } from 'vitest';
import { accessors } from './index';
import { rebateOf, shareOfBowl } from './rebates';

const rates = (row: Readonly<Record<string, string>>) => accessors(() => ({ _root: [{ _activity: [{ id: '113', ...row }] }] }));

test('no part of a voucher is lost to the way in which computers count', () => {
  expect(['0.1', '0.29'].map(treeRate => shareOfBowl(rates({ treeRate })))).toEqual([10, 29]);
  // At 0.033, 60 * 0.033 = 1.98 tenths are cut to 1, hence 0.1.
  expect(['0.05', '0.033', '0.35'].map(rate => rebateOf(rates({ rate }), 600))).toEqual([0.3, 0.1, 2.1]);
});

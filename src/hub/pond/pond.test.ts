/*
 * Checks that a chance is a weight's share of the row's sum, 3000 of 5000 being 60.00%, and that a
 * quality absent from the row gives 0.00%.
 */
import { expect, test } from 'vitest';
import { getProbability, oddsOf } from './pond';

test('after an upgrade the plainest catch no longer comes up, and the next one takes its share', () => {
  const now = oddsOf({ quality: '1,2,3', qualityDropWeight: '6900,2000,1100' });
  const next = oddsOf({ quality: '2,3,4', qualityDropWeight: '3000,1500,500' });
  expect(now.qualities.map(quality => [getProbability(now, quality), getProbability(next, quality)])).toEqual([
    ['69.00%', '0.00%'],
    ['20.00%', '60.00%'],
    ['11.00%', '30.00%'],
  ]);
});

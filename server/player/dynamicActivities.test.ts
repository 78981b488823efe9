/*
 * Pins which activities `activitiesOf` finds on chosen days; order counts too and follows the
 * calendar's rows, as on day 18, where 1000003 and 114 precede 1000004.
 */
import { expect, test } from 'vitest';
import { startServer } from '../testing';
import { activitiesOf } from './dynamicActivities';

test.each([
  [1, [1000001, 202, 203]],
  [4, [1000001, 202, 203, 1000003, 114]],
  [7, [1000001, 202, 203]],
  [8, [1000002, 205]],
  [15, [1000004]],
  [18, [1000003, 114, 1000004]],
  [22, [1000005]],
  [29, [1000006]],
  [36, [1000002, 205]],
])('on day %i of a server runs what the calendar says', (today, activities) => {
  expect(activitiesOf(startServer().server.tables, today).map(({ activity }) => activity)).toEqual(activities);
});

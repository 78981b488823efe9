/*
 * Hands the shared festival check this activity's numbers, deed and request names.
 */
import { testTaking } from '../../player/festivals/testing';

testTaking({
  day: 29,
  activityId: 60029,
  sources: [5, 5],
  deed: 'artLevel',
  taskId: 12,
  payId: 395,
  task: 'takeTheurgyAbhisecaTaskBonuses',
  gift: 'takeTheurgyAbhisecaGiftsBonuses',
});

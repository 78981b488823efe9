import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { testTaking } from '../../player/festivals/testing';

// The gift of lots holds nothing but jade and lots.
testTaking({
  day: 8,
  activityId: 20008,
  sources: [],
  deed: MainTaskType.cutTree,
  taskId: 1,
  payId: 375,
  task: 'takeFortuneTaskBonuses',
  gift: 'takeFortuneDaysGiftsBonuses',
});

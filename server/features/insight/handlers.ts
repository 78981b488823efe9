/*
 * Answers the festival's claims by handing each to the shared taking code with the same activity
 * constant. The task claim passes on `bonusesResult` alone from what `takeTask` returns.
 */
import { ACTIVITY_CLASZ } from '../../../src/vocabulary/constants/systems';
import { handlers } from '../../core/handlers';
import { takeGift, takeMilestone, takeTask } from '../../player/festivals/taking';

const { PSYCHICINSIGHT } = ACTIVITY_CLASZ;

export const insight = handlers({
  takeTheurgyAbhisecaTaskBonuses: (context, wish) => ({ bonusesResult: takeTask(context, PSYCHICINSIGHT, wish).bonusesResult }),
  takeTheurgyAbhisecaGiftsBonuses: (context, wish) => takeGift(context, PSYCHICINSIGHT, wish),
  takeTheurgyAbhisecaPumpBonuses: (context, { activityId, count }) => takeMilestone(context, PSYCHICINSIGHT, activityId, count),
});

/*
 * Hands the two claims of the hall to the shared festival code under the hall's activity class; a
 * task claim passes on its bonusesResult alone, a gift claim the whole result.
 */
import { ACTIVITY_CLASZ } from '../../../src/vocabulary/constants/systems';
import { handlers } from '../../core/handlers';
import { takeGift, takeTask } from '../../player/festivals/taking';

const { REINCARNATIONHALL } = ACTIVITY_CLASZ;

export const reincarnation = handlers({
  takeReincarnationHallTaskBonuses: (context, wish) => ({ bonusesResult: takeTask(context, REINCARNATIONHALL, wish).bonusesResult }),
  takeReincarnationHallGiftsBonuses: (context, wish) => takeGift(context, REINCARNATIONHALL, wish),
});

/*
 * Answers the request for the daily welfare.
 */
import { ACTIVITY_ID, SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { handlers, refuse } from '../../core/handlers';
import { giveRewards } from '../../player/rewards';
import { needSystem } from '../../player/systems';
import { canTakeWelfare, endWelfare } from './welfare';

export const welfare = handlers({
  /** Once a day, for nothing. */
  takeWelfare({ server, player, tables }) {
    needSystem(player, SYSYTEM_ID.DAILY_WELFARE);
    if (!canTakeWelfare(player)) refuse('welfare_take_max');
    // The claim is recorded before the rewards are given, so another request on the same day fails
    // the check above.
    endWelfare(server, player);
    return { bonusesResult: giveRewards(server, player, tables.finders.getActivityXml(ACTIVITY_ID.DAILYWELFARE)?.bonuses ?? '') };
  },
});

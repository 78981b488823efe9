/*
 * Signs a player in for the day: the record from `signInOf` decides whether he may, `putSignIn`
 * stores the new count, and that day's row supplies the reward.
 */
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { handlers, refuse } from '../../core/handlers';
import { giveRewards } from '../../player/rewards';
import { needSystem } from '../../player/systems';
import { putSignIn, signInOf } from './signIn';

export const signIn = handlers({
  /** After the last day there is nothing to sign any more. */
  sevenDays({ server, player, tables }, { tid }) {
    needSystem(player, SYSYTEM_ID.SEVENDAYS);
    const { id, signStart, signNum } = signInOf(player);
    const days = tables.findAll('Activities.110.bonuse', 'topID', id);
    const row = days[signNum];
    if (tid !== id || !row) return refuse('param_error');
    if (signStart) refuse('signed_in');
    // Signing at `signNum` 6 of seven rows stores 7 and `start` 1, so `renewSignIn` no longer
    // clears `signStart`.
    putSignIn(server, player, { signStart: 1, signNum: signNum + 1, start: signNum + 1 < days.length ? 0 : 1 });
    return { bonusesResultArr: giveRewards(server, player, row.bonuseID) };
  },
});

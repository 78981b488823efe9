/*
 * Pays out what the bowl holds as `chance`, once the system is open to the player.
 */
import { SYSYTEM_ID } from '../../src/vocabulary/constants/systems';
import { handlers, refuse } from '../core/handlers';
import { needSystem } from '../player/systems';
import { emptyBowl } from '../player/treasureBowl';
import { changeValue } from '../player/values';

export const treasureBowl = handlers({
  takeTreeRebate({ server, player }) {
    needSystem(player, SYSYTEM_ID.TREE_REBATE);
    // 0 is falsy, so an empty bowl is refused before any value changes.
    const chance = emptyBowl(server, player) || refuse('take_bonuses_is_nill');
    changeValue(server, player, 'chance', chance);
    return { chance };
  },
});

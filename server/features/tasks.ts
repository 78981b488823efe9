/*
 * Pays out finished tasks and notes when the game is shared.
 */
import { MainTaskType } from '../../src/vocabulary/constants/tasks';
import { handlers, refuse } from '../core/handlers';
import { giveRewards } from '../player/rewards';
import { claimTask, noteDeed } from '../player/tasks';

export const tasks = handlers({
  takeTaskBonuses({ server, player }, { id }) {
    // The claim comes before the reward, so a task that cannot be claimed pays nothing.
    const row = claimTask(server, player, id) ?? refuse('task_bonuses_cannot_take');
    // An amount of zero or an empty one becomes `undefined` and so has no value in the answer.
    return {
      id,
      bonusesResult: giveRewards(server, player, row.bonusesId),
      clanContribution: Number(row.clanContribution) || undefined,
      activeScore: Number(row.activeScore) || undefined,
      clanExp: Number(row.clanExp) || undefined,
    };
  },

  /** The game was shared. Friends who come by an invitation are counted as they arrive. */
  playerShare({ server, player }) {
    noteDeed(server, player, MainTaskType.share, 1);
    return undefined;
  },
});

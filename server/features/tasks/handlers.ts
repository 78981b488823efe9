/*
 * Pays out finished tasks, with clan tasks only for members of a clan, and notes when the game is
 * shared.
 */
import { MainTaskType, taskType } from '../../../src/vocabulary/constants/tasks';
import { handlers, refuse } from '../../core/handlers';
import { clanOf } from '../../player/clans';
import { giveGains, giveRewards } from '../../player/rewards';
import { amountsOf, claimTask, noteDeed } from '../../player/tasks';

export const tasks = handlers({
  takeTaskBonuses({ server, player, tables }, { id }) {
    // This stands before the claim, so a player without a clan does not use up the task by asking.
    if (tables.find('Task.item', 'id', id)?.type === taskType.clan && !clanOf(server, player)) refuse('clan_not_have');
    const row = claimTask(server, player, id) ?? refuse('task_bonuses_cannot_take');
    const { clanContribution, activeScore, clanExp } = row;
    // Here the amounts of the row are given; the fields in the answer below only report them, with
    // zero as `undefined`.
    giveGains(server, player, amountsOf(row));
    return {
      id,
      bonusesResult: giveRewards(server, player, row.bonusesId),
      clanContribution: Number(clanContribution) || undefined,
      activeScore: Number(activeScore) || undefined,
      clanExp: Number(clanExp) || undefined,
    };
  },

  /** The game was shared. Friends who come by an invitation are counted as they arrive. */
  playerShare({ server, player }) {
    noteDeed(server, player, MainTaskType.share, 1);
    return undefined;
  },
});

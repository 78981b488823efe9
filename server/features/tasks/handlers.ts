import { bonusType } from '../../../src/vocabulary/constants/items';
import { MainTaskType, taskType } from '../../../src/vocabulary/constants/tasks';
import { handlers, refuse } from '../../core/handlers';
import { clanOf } from '../../player/clans';
import { giveGains, giveRewards } from '../../player/rewards';
import { claimTask, noteDeed } from '../../player/tasks';

export const tasks = handlers({
  takeTaskBonuses({ server, player, tables }, { id }) {
    if (tables.find('Task.item', 'id', id)?.type === taskType.clan && !clanOf(server, player)) refuse('clan_not_have');
    const row = claimTask(server, player, id) ?? refuse('task_bonuses_cannot_take');
    const { clanContribution, activeScore, clanExp, score } = row;
    giveGains(
      server,
      player,
      [
        { type: bonusType.clanPoint, protoId: 0, count: Number(clanContribution) },
        { type: bonusType.activeScore, protoId: 0, count: Number(activeScore) },
        { type: bonusType.clanExp, protoId: 0, count: Number(clanExp) },
        { type: bonusType.xianyuanScore, protoId: 0, count: Number(score) },
      ].filter(({ count }) => count),
    );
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

/*
 * Finishes guide entries and pays one-time presents. Both presents keep the same order: refuse,
 * set the flag, then give the rewards, so a repeated request meets the flag and gets nothing more.
 */
import { handlers, refuse } from '../../core/handlers';
import type { Player } from '../../core/world';
import { giveRewards } from '../../player/rewards';

const find = ({ info }: Player, guide: number) => info.activation.sys.find(({ id }) => id === guide) ?? refuse('newguide_not_exist');

export const guides = handlers({
  finishGuide({ player }, { id }) {
    const guideItem = find(player, id);
    guideItem.finish = 1;
    return { guideItem };
  },

  /** The present of a system that has opened. */
  takeGuideBonuses({ server, player, tables }, { id }) {
    const guideItem = find(player, id);
    if (guideItem.take !== 1) refuse('newguide_cannot_take');
    // Only 1 gets past the check above and 2 stands for taken, so an entry at 0 and one already at
    // 2 are refused alike.
    guideItem.take = 2;
    const bonusesId = tables.find('Activation.sys', 'id', id)?.bonuseId ?? '';
    return { guideItem, bonusesResult: giveRewards(server, player, bonusesId) };
  },

  /** The present for a new role. */
  takeCreateBonuses({ server, player, tables }) {
    const { info } = player;
    if (info.isTakeCreateBonuses) refuse('newguide_cannot_take');
    info.isTakeCreateBonuses = true;
    return { bonusesResult: giveRewards(server, player, tables.settings('Player').createBonuses) };
  },
});

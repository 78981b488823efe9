/*
 * Answers a player's claims on the score pass and offers the pass and its packs for sale. Claims
 * are of three kinds: milestones reached by score, a gift for the day, and steps earned by the
 * number of packs bought. The pack offer raises `xyBuyCount`, which the steps are measured
 * against, and the paid pass opens the second half of each milestone. Every claim is checked
 * first, then noted on `player.info`, and given last.
 */
import { prizesOf, takenOf } from '../../../src/tables/pass';
import { bonusType } from '../../../src/vocabulary/constants/items';
import { payGiftType, payOtherType } from '../../../src/vocabulary/constants/payments';
import type { Context } from '../../core/handlers';
import { handlers, refuse } from '../../core/handlers';
import { giftOf, productOf, seller, tellPurchases } from '../../player/offers';
import { packOffer } from '../../player/packs';
import { giveGains, giveRewards } from '../../player/rewards';
import { gainPassScore, hasBoughtPass, isPassOpen } from './pass';

const needPass = ({ player }: Context): void => {
  if (!isPassOpen(player)) refuse('xy_fuli_not_open');
};

/** Today's gift, which every player gets. */
const takeFreeGift = ({ server, player, tables }: Context) => {
  if (player.info.hasTakeFreeXy) refuse('xy_take_today_free_bonuses');
  player.info.hasTakeFreeXy = 1;
  tellPurchases(server, player);
  const { freeXyItem, freeXyCount } = tables.settings('Pay');
  return giveGains(server, player, [{ type: bonusType.item, protoId: Number(freeXyItem), count: Number(freeXyCount) }]);
};

/** Whoever has bought enough packs gets more, one step after the other. */
const takeStep = ({ server, player, tables }: Context, count: number) => {
  const { info } = player;
  if (count <= info.xyTakeMax) refuse('xy_has_take_fl');
  const step = tables.finders.getFairyCishuGift(info.xyTakeMax);
  // Steps cannot be skipped: the count asked for must be the id of the step that the finder names
  // for the last one taken.
  if (!step || Number(step.id) !== count) return refuse('param_error');
  if (info.xyBuyCount < count) refuse('xy_pay_count_not_enougth');
  info.xyTakeMax = count;
  tellPurchases(server, player);
  return giveRewards(server, player, step.bonusesId);
};

/** The score pass. */
export const pass = handlers({
  /** A tool for tests. */
  addxyscore({ server, player }, { score }) {
    gainPassScore(server, player, score);
    return undefined;
  },

  /** Gives whatever of a milestone the player has a right to and has not taken yet. */
  takeXianYuanScoreBonuses(context, { id }) {
    const { server, player, tables, push } = context;
    const { info } = player;
    needPass(context);
    const row = tables.find('Pay.xianyuan', 'id', id) ?? refuse('param_error');
    if (info.score < Number(row.score)) refuse('xy_score_not_enougth');
    const { free, paid } = prizesOf(row);
    const taken = takenOf(info.xyflTakes, row);
    const hasPaid = hasBoughtPass(player);
    if (taken.free && (taken.paid || !hasPaid)) refuse('xy_fuli_taked');
    // The new record replaces the former one of this milestone. Whoever claims without the paid
    // pass gets the free prizes and `half: 1`; once he has bought it he can claim again, gets only
    // the paid prizes and ends with `half: 0`.
    info.xyflTakes = [...info.xyflTakes.filter(take => take.id !== id), { id, half: hasPaid ? 0 : 1 }];
    tellPurchases(server, player);
    const { inserts: itemInserts, stone } = giveGains(server, player, [...(taken.free ? [] : free), ...(hasPaid ? paid : [])]);
    if (itemInserts.length) push('itemInserts', { itemInserts, source: 0 });
    return { stone, itemInserts };
  },

  takeXyfl(context, { count }) {
    needPass(context);
    // A count that is zero or missing asks for the gift of the day.
    return { bonusesResult: count ? takeStep(context, count) : takeFreeGift(context) };
  },
});

export const passOffer = seller((server, player, wish) => {
  // Nothing is left to buy once the right is held. `begin` clears it, so the next round offers it
  // again.
  const row = productOf(server, wish, payOtherType.xianyuan);
  // The right to it is noted with every product that is bought.
  return row && { row, left: isPassOpen(player) && !hasBoughtPass(player) ? 1 : 0, give() {} };
});

export const passPacks = seller((server, player, wish) => {
  const { info } = player;
  const row = giftOf(server, wish, payGiftType.xianyuanGift);
  // A row that was not found fails this comparison too.
  if (row?.giftGroupId !== server.tables.settings('Pay').xianyuanGiftGroup || !isPassOpen(player)) return undefined;
  return packOffer(server, player, row, info.xyGift, ({ id, count }) => {
    info.xyBuyCount++;
    tellPurchases(server, player);
    server.tell(info.base.guid, 'xyGiftChanged', { id, count });
  });
});

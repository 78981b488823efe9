/*
 * Sells the tiers of the first-purchase offer and hands out their rewards. A sale runs payTier,
 * which marks the items of a tier as paid and makes its first one due; takeFirstPayBonuses then
 * turns a due item into a claimed one. Both work on player.info.firstPay: without it no tier is
 * offered and a claim is refused.
 */
import { payGiftType } from '../../../src/vocabulary/constants/payments';
import { handlers, refuse } from '../../core/handlers';
import { needRoom } from '../../player/bag';
import { contentsOf, giftOf, seller } from '../../player/offers';
import { giveGains } from '../../player/rewards';
import { firstPayState, payTier, tellFirstPay } from './firstPay';

export const firstPay = handlers({
  /** The rewards of the first purchases, one after the other. */
  takeFirstPayBonuses({ server, player, tables, push }, { id }) {
    const record = player.info.firstPay;
    const item = record?.items.find(one => one.id === id);
    const row = tables.find('Pay.gift', 'id', id);
    if (!record || !row || item?.state !== firstPayState.due) return refuse('pay_firstgift_cannot_take');
    const gains = contentsOf(server, row.fixItems);
    // Stands before the state changes, so a refusal here leaves the reward due.
    needRoom(player, gains);
    item.state = firstPayState.claimed;
    const { inserts: itemInserts } = giveGains(server, player, gains);
    push('firstPayChanged', { item: { ...item } });
    if (record.items.every(({ state }) => state === firstPayState.claimed)) {
      record.isLast = 1;
      tellFirstPay(server, player);
    }
    return { itemInserts };
  },
});

/** Each tier is sold once, after the one before it. */
export const firstPayTiers = seller((server, player, wish) => {
  const row = giftOf(server, wish, payGiftType.first);
  const items = player.info.firstPay?.items ?? [];
  // payTier marks a whole tier at once, so the first unpaid item belongs to the next tier to sell.
  const first = items.find(({ hasPay }) => !hasPay);
  if (!row || !items.some(({ id }) => id === Number(row.id))) return undefined;
  return {
    row,
    left: first?.id === Number(row.id) ? 1 : 0,
    give: () => payTier(server, player, Number(row.money)),
  };
});

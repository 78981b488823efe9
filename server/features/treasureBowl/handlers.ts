/*
 * Joins the bowl to requests, spending and sales. Spent vouchers first wait in the bowl, a new day
 * moves them to the pool, and the request here empties that pool into `chance`.
 */
import { GIFT_OTH_GROU, payGiftType } from '../../../src/vocabulary/constants/payments';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { handlers, refuse } from '../../core/handlers';
import { counter, giftOf, seller } from '../../player/offers';
import { packOffer } from '../../player/packs';
import { isUnlocked, needSystem } from '../../player/systems';
import { changeValue } from '../../player/values';
import { emptyBowl, fillBowl } from './bowl';

export const treasureBowl = handlers({
  takeTreeRebate({ server, player }) {
    needSystem(player, SYSYTEM_ID.TREE_REBATE);
    // The pool is already 0 when the amount comes back, so a second request finds nothing and is
    // refused.
    const chance = emptyBowl(server, player) || refuse('take_bonuses_is_nill');
    changeValue(server, player, 'chance', chance);
    return { chance };
  },
});

export const bowlCoins = counter((server, player, _fen, vouchers) => fillBowl(server, player, vouchers));

/** Each is sold once to everybody. */
export const bowlGifts = seller((server, player, wish) => {
  const row = giftOf(server, wish, payGiftType.rebateGift);
  // An unknown row has no group and ends here too: undefined means that there is no offer.
  if (row?.giftGroupId !== GIFT_OTH_GROU.FANLI || !isUnlocked(player, SYSYTEM_ID.TREE_REBATE)) return undefined;
  return packOffer(server, player, row, player.info.rebateGift, ({ id, count }) =>
    server.tell(player.info.base.guid, 'rebateGiftChanged', { id, count }),
  );
});

/*
 * Sells a gift only while its id stands in the player's `xianyouGroup`, and answers undefined
 * otherwise; `packOffer` gets that same list and a callback telling which gift changed.
 */
import { payGiftType } from '../../../src/vocabulary/constants/payments';
import { giftOf, seller } from '../../player/offers';
import { packOffer } from '../../player/packs';

/** Gifts that are offered for some hours. */
export const limitedGifts = seller((server, player, wish) => {
  const row = giftOf(server, wish, payGiftType.giftgroup);
  const offered = player.info.xianyouGroup ?? [];
  if (!row || !offered.some(({ id }) => id === Number(row.id))) return undefined;
  return packOffer(server, player, row, offered, ({ id }) => server.tell(player.info.base.guid, 'expiredGiftChanged', { id }));
});

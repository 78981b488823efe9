/*
 * Sells a gift only while its id is in the player's openGift list; for others it returns
 * undefined. packOffer gets that list and a callback that reports the changed gift.
 */
import { payGiftType } from '../../../src/vocabulary/constants/payments';
import { giftOf, seller } from '../../player/offers';
import { packOffer } from '../../player/packs';

/** The gifts of the day. */
export const dayGifts = seller((server, player, wish) => {
  const row = giftOf(server, wish, payGiftType.openGift);
  const offered = player.info.openGift ?? [];
  if (!row || !offered.some(({ id }) => id === Number(row.id))) return undefined;
  return packOffer(server, player, row, offered, ({ id }) => server.tell(player.info.base.guid, 'openGiftChanged', { id }));
});

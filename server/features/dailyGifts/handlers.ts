/*
 * Offers the two kinds of gifts that are counted per day, the fixed ones and those with options.
 * Each seller turns a wish into an offer with its table row, the number left and a give function,
 * or into undefined if the player may not have it. The counts live in info.dailyGift and
 * info.opGift, which giftOptions also writes to and renewDailyGifts empties.
 */
import type { GiftRecord } from '#generated/messages';
import { payGiftType } from '../../../src/vocabulary/constants/payments';
import { handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { newDay } from '../../player/hooks';
import { contentsOf, giftOf, handOver, optionsOf, seller } from '../../player/offers';
import { isUnlocked } from '../../player/systems';

/** What belongs to a system is only for who has it. */
const isOffered = (player: Player, { sysId }: { readonly sysId: string }): boolean => !sysId || isUnlocked(player, Number(sysId));

/** The day's record of a gift, in the list if there is one, or a new one beside it. */
const recordOf = (gifts: readonly GiftRecord[] = [], id: string): GiftRecord =>
  gifts.find(gift => gift.id === Number(id)) ?? { id: Number(id), count: 0 };

/**
 * Builds a new array in which the record replaces an earlier one with its id and stands last; the
 * given array stays as it is.
 */
const keep = (gifts: readonly GiftRecord[] = [], record: GiftRecord): GiftRecord[] => [
  ...gifts.filter(({ id }) => id !== record.id),
  record,
];

export const dailyGifts = seller((server, player, wish) => {
  const row = giftOf(server, wish, payGiftType.daily);
  const offered = server.tables.find('Pay.dailyGift', 'id', row?.id);
  if (!row || !offered || !isOffered(player, offered)) return undefined;
  const { info } = player;
  const record = recordOf(info.dailyGift, row.id);
  // A gift with a buyCount of 1 has 1 left at first and 0 once give has raised the count.
  return {
    row,
    left: Number(row.buyCount) - record.count,
    give() {
      // The record may be the one already in the list or a fresh one beside it, so keep is needed
      // to make sure that it is stored.
      record.count++;
      info.dailyGift = keep(info.dailyGift, record);
      handOver(server, player, contentsOf(server, row.fixItems));
      server.tell(info.base.guid, 'dailyGiftChanged', record);
    },
  };
});

/** Whether there is one option for each slot, from its own group. */
const areOptions = ({ tables }: Server, player: Player, optionItems: string, ids: readonly number[]): boolean => {
  // Each entry is one slot. Empty entries fall away, so a gift without groups accepts an empty
  // choice and no other.
  const groups = optionItems.split(',').filter(Boolean);
  const isFrom = (group: string, id: number | undefined) => {
    const option = tables.find('Pay.item', 'id', id);
    return option?.groupId === group && isOffered(player, option);
  };
  // The lengths are compared because every walks the groups alone and would let surplus ids
  // through.
  return groups.length === ids.length && groups.every((group, slot) => isFrom(group, ids[slot]));
};

/** Gifts that the player fills himself. */
export const chosenGifts = seller((server, player, wish) => {
  const row = giftOf(server, wish, payGiftType.dailychoose);
  const { ext: opItems = [] } = wish;
  // The options are checked again here, since a wish carries its own and need not match what
  // setOptGiftItems stored.
  if (!row || !server.tables.find('Pay.optionGift', 'id', row.id) || !areOptions(server, player, row.optionItems, opItems))
    return undefined;
  const { info } = player;
  const { count } = recordOf(info.opGift, row.id);
  return {
    row,
    left: Number(row.buyCount) - count,
    give() {
      const record = { id: Number(row.id), count: count + 1, opItems: [...opItems] };
      info.opGift = keep(info.opGift, record);
      handOver(server, player, [...contentsOf(server, row.fixItems), ...optionsOf(server, opItems)]);
      server.tell(info.base.guid, 'opGiftChanged', record);
    },
  };
});

export const giftOptions = handlers({
  setOptGiftItems({ server, player, tables }, { giftId, opts }) {
    const { info } = player;
    // Both tables must know the id; the result is the row of Pay.gift, which has the option
    // groups.
    const row = tables.find('Pay.optionGift', 'id', giftId) && tables.find('Pay.gift', 'id', giftId);
    if (!row) return refuse('pay_gift_id_error');
    if (!areOptions(server, player, row.optionItems, opts)) refuse('pay_gift_not_option');
    // The copy keeps the count, so choosing other options after two purchases still leaves two on
    // record.
    const record = { ...recordOf(info.opGift, row.id), opItems: [...opts] };
    info.opGift = keep(info.opGift, record);
    server.tell(info.base.guid, 'opGiftChanged', record);
    return undefined;
  },
});

export const renewDailyGifts = newDay((server, { info }) => {
  // A gift without a record counts as bought zero times, so empty lists are enough to make all of
  // them available again.
  Object.assign(info, { dailyGift: [], opGift: [] });
  server.tell(info.base.guid, 'dailyGiftReset', {});
  server.tell(info.base.guid, 'opGiftReset', {});
});

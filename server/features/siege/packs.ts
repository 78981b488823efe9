/*
 * Keeps the daily packs of the siege: how many a player has taken today, how many he may still
 * have, and what opening one gives him. The log lies in his pouch, one entry for each pack, and a
 * new day empties it.
 */
import type { BonusesResult, GiftLog } from '#generated/messages';
import type { Sections } from '#generated/tables';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { newDay } from '../../player/hooks';
import { giveRewards } from '../../player/rewards';
import { activityItem, addTokens, pouchOf, tellPouch } from './pouch';

type Pack = Sections['Activities.707.gift'];

export const packKind = { free: '1', money: '2', jade: '3', advert: '4' } as const;

const takenToday = (player: Player, id: string): number => pouchOf(player).gifts.find(entry => entry.id === Number(id))?.num ?? 0;

/** How many more of a pack somebody can have today; some wait until another was taken. */
export const packsLeft = (player: Player, { id, lock, maxBuyCount }: Pack): number =>
  lock !== '0' && !takenToday(player, lock) ? 0 : Math.max(0, Number(maxBuyCount) - takenToday(player, id));

interface Opened {
  readonly bonusesResult: BonusesResult;
  readonly activityItem: number[];
  readonly giftLog: GiftLog[];
}
/**
 * Checks neither limit nor payment; the caller has to do both first. The old entry of the pack is
 * replaced by one with a count higher by one.
 */
export const openPack = (server: Server, player: Player, pack: Pack): Opened => {
  const pouch = pouchOf(player);
  const entry = { id: Number(pack.id), num: takenToday(player, pack.id) + 1 };
  pouch.gifts = [...pouch.gifts.filter(({ id }) => id !== entry.id), entry];
  addTokens(player, pack.activityItem);
  return { bonusesResult: giveRewards(server, player, pack.bonusesId), activityItem: activityItem(player), giftLog: pouch.gifts };
};

/** A new day: all of them can be had again. */
export const renewPacks = newDay((server, player) => {
  // Whoever took nothing needs no message.
  if (!pouchOf(player).gifts.length) return;
  pouchOf(player).gifts = [];
  tellPouch(server, player);
});

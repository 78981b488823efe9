/** The five supreme treasures: marvels here, to tell them from the treasures of the vault. */
import type { ItemInsert } from '#generated/messages';
import { bonusesEventSourceType, GOLDFINGER_TYPE } from '../../src/vocabulary/constants/items';
import { GUIDE_TYPE } from '../../src/vocabulary/constants/systems';
import type { Server } from '../core/server';
import { type Player, shelf } from '../core/world';
import { give } from './bag';
import { abilityOf } from './marvelAbilities';
import { offerGuide } from './systems';

/** The one that catches lead to; the others are drawn. */
export const firstMarvel = 1;

/** Casts that an ability waits for, where its row does not say it. */
const castsFor = { exp: 10, rice: 200 } as const;

/** Counts uses of an ability. Answers how many there are now. */
export const countUse = ({ info }: Player, type: string, count = 1): number => {
  const { param } = info.goldFinger;
  const place = Number(type) - 1;
  while (param.length <= place) param.push(0);
  param[place] = (param[place] ?? 0) + count;
  return param[place];
};

/** Counts them anew each time they fill up to `every`, and answers how often they did. */
const countUp = (player: Player, type: string, count: number, every: number): number => {
  const times = Math.floor(countUse(player, type, count) / every);
  countUse(player, type, -times * every);
  return times;
};

const countTowardsFirst = (server: Server, player: Player, count: number): void => {
  const { goldFinger } = player.info;
  const needed = Number(server.tables.settings('GoldFinger').forgeCountAddFinger);
  goldFinger.forge = Math.min(needed, goldFinger.forge + count);
  if (goldFinger.forge < needed || goldFinger.ids.some(({ id }) => id === firstMarvel)) return;
  goldFinger.ids.push({ id: firstMarvel, level: 0 });
  offerGuide(server, player, Number(GUIDE_TYPE.TASK_GOLDFINGER));
};

export const tellGoldFinger = (server: Server, { info }: Player): void =>
  server.tell(info.base.guid, 'goldFingerChanged', { goldFinger: info.goldFinger });

/** Each is owned once, and told of at once: it has a ceremony of its own. False for one that the player owns already. */
export const earnMarvel = (server: Server, player: Player, id: number): boolean => {
  const { ids } = player.info.goldFinger;
  if (ids.some(owned => owned.id === id)) return false;
  ids.push({ id, level: 0 });
  tellGoldFinger(server, player);
  return true;
};

/** Spent vouchers bring the next marvel closer, like draws. */
export const noteVouchers = (server: Server, player: Player, count: number): void => {
  player.info.goldFinger.score += Math.floor(count);
  tellGoldFinger(server, player);
};

/** What the next break-down will be worth. */
const promised = shelf('goldFinger', () => ({ expFactor: 1 }));

/** By how much more experience this break-down gives; the next one is a plain one again. */
export const takeExpFactor = (player: Player): number => {
  const { expFactor } = promised(player);
  promised(player).expFactor = 1;
  return expFactor;
};

/** One gives something for each duel. */
export const noteDuel = (server: Server, player: Player): ItemInsert[] => {
  const [amount = 0, bait = 0] = abilityOf(server.tables, player.info, GOLDFINGER_TYPE.JIANGHU) ?? [];
  return give(server, player, bait, amount);
};

/** And for every so many fights on the ladder. */
export const noteLadderFights = (server: Server, player: Player, count: number): ItemInsert[] => {
  const [every = 0, bait = 0] = abilityOf(server.tables, player.info, GOLDFINGER_TYPE.HUASHAN) ?? [];
  if (!every) return [];
  const inserts = give(server, player, bait, countUp(player, GOLDFINGER_TYPE.HUASHAN, count, every));
  tellGoldFinger(server, player);
  return inserts;
};

/** And for each pack of gifts that was bought. */
export const notePack = (server: Server, player: Player): void => {
  const [amount = 0, rice = 0] = abilityOf(server.tables, player.info, GOLDFINGER_TYPE.GIFT) ?? [];
  const itemInserts = give(server, player, rice, amount);
  const source = bonusesEventSourceType.goldFinger;
  if (itemInserts.length) server.tell(player.info.base.guid, 'itemInserts', { itemInserts, source });
};

/** Bait was used: counts towards the first marvel, and gives what marvels give back. */
export const noteCasts = (server: Server, player: Player, count: number): ItemInsert[] => {
  const inserts: ItemInsert[] = [];
  const [every = 0, bait = 0] = abilityOf(server.tables, player.info, GOLDFINGER_TYPE.GOUQI) ?? [];
  if (every) inserts.push(...give(server, player, bait, countUp(player, GOLDFINGER_TYPE.GOUQI, count, every)));
  const [portion = 0, rice = 0] = abilityOf(server.tables, player.info, GOLDFINGER_TYPE.GOUQIJIUMI) ?? [];
  if (portion) inserts.push(...give(server, player, rice, portion * countUp(player, GOLDFINGER_TYPE.GOUQIJIUMI, count, castsFor.rice)));
  const more = abilityOf(server.tables, player.info, GOLDFINGER_TYPE.ADDEXP);
  if (more && countUp(player, GOLDFINGER_TYPE.ADDEXP, count, castsFor.exp) > 0) promised(player).expFactor = more[0] ?? 1;
  countTowardsFirst(server, player, count);
  tellGoldFinger(server, player);
  return inserts;
};

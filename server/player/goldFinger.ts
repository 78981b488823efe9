import type { ItemInsert } from '#generated/messages';
import { GOLDFINGER_TYPE } from '../../src/vocabulary/constants/items';
import { GUIDE_TYPE } from '../../src/vocabulary/constants/systems';
import type { Server } from '../core/server';
import { type Player, shelf } from '../core/world';
import { give } from './bag';
import { offerGuide } from './systems';

/** The supreme treasure that catches lead to; the others are drawn. */
const firstTreasure = 1;

/** Casts that an ability waits for, where its row does not say it. */
const castsFor = { exp: 10, rice: 200 } as const;

/** The numbers of an ability, by the highest level of its treasure that has it; none while nobody owns it. */
const abilityOf = ({ tables }: Server, { info }: Player, type: string): readonly number[] | undefined => {
  const rows = info.goldFinger.ids.flatMap(({ id, level }) =>
    tables.findAll('GoldFinger.ability', 'type', id).filter(row => row.functionType === type && Number(row.level) <= level),
  );
  return rows.at(-1)?.data.split(',').map(Number);
};

/** Counts uses of an ability, and how often they filled up to `every`. */
const countUp = ({ info }: Player, type: string, count: number, every: number): number => {
  const { param } = info.goldFinger;
  const place = Number(type) - 1;
  while (param.length <= place) param.push(0);
  const total = (param[place] ?? 0) + count;
  param[place] = total % every;
  return Math.floor(total / every);
};

const countTowardsFirst = (server: Server, player: Player, count: number): void => {
  const { goldFinger } = player.info;
  const needed = Number(server.tables.settings('GoldFinger').forgeCountAddFinger);
  goldFinger.forge = Math.min(needed, goldFinger.forge + count);
  if (goldFinger.forge < needed || goldFinger.ids.some(({ id }) => id === firstTreasure)) return;
  goldFinger.ids.push({ id: firstTreasure, level: 0 });
  offerGuide(server, player, Number(GUIDE_TYPE.TASK_GOLDFINGER));
};

export const tellGoldFinger = (server: Server, { info }: Player): void =>
  server.tell(info.base.guid, 'goldFingerChanged', { goldFinger: info.goldFinger });

/** What the next break-down will be worth. */
const promised = shelf('goldFinger', () => ({ expFactor: 1 }));

/** By how much more experience this break-down gives; the next one is a plain one again. */
export const takeExpFactor = (player: Player): number => {
  const { expFactor } = promised(player);
  promised(player).expFactor = 1;
  return expFactor;
};

/** Bait was used: counts towards the first treasure, and gives what treasures give back. */
export const noteCasts = (server: Server, player: Player, count: number): ItemInsert[] => {
  const inserts: ItemInsert[] = [];
  const [every = 0, bait = 0] = abilityOf(server, player, GOLDFINGER_TYPE.GOUQI) ?? [];
  if (every) inserts.push(...give(server, player, bait, countUp(player, GOLDFINGER_TYPE.GOUQI, count, every)));
  const [portion = 0, rice = 0] = abilityOf(server, player, GOLDFINGER_TYPE.GOUQIJIUMI) ?? [];
  if (portion) inserts.push(...give(server, player, rice, portion * countUp(player, GOLDFINGER_TYPE.GOUQIJIUMI, count, castsFor.rice)));
  const more = abilityOf(server, player, GOLDFINGER_TYPE.ADDEXP);
  if (more && countUp(player, GOLDFINGER_TYPE.ADDEXP, count, castsFor.exp) > 0) promised(player).expFactor = more[0] ?? 1;
  countTowardsFirst(server, player, count);
  tellGoldFinger(server, player);
  return inserts;
};

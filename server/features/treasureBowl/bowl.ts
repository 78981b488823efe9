import type { ActivityRebateItem } from '#generated/messages';
import { ACTIVITY_ID, SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import type { Server } from '../../core/server';
import { type Player, shelf } from '../../core/world';
import { activityOf, putActivity } from '../../player/activities';
import { newDay } from '../../player/hooks';
import { isUnlocked } from '../../player/systems';

/** Vouchers that are in the bowl until midnight, parts of one included: the client only hears of whole ones. */
const notes = shelf('treasureBowl', () => ({ waiting: 0 }));

/** Sums of parts must not smear. */
const hundredths = (amount: number): number => Math.round(100 * amount) / 100;

const bowlOf = (player: Player): ActivityRebateItem =>
  activityOf(player, ACTIVITY_ID.TREE_REBATE)?.activityRebateItem ?? { total: 0, pool: 0, today: 0 };

const put = (server: Server, player: Player, change: Partial<ActivityRebateItem>): void =>
  putActivity(server, player, ACTIVITY_ID.TREE_REBATE, { activityRebateItem: { ...bowlOf(player), ...change } });

/** A part of the vouchers that are spent falls into the bowl. */
export const fillBowl = (server: Server, player: Player, vouchers: number): void => {
  if (!vouchers || !isUnlocked(player, SYSYTEM_ID.TREE_REBATE)) return;
  const own = notes(player);
  own.waiting = hundredths(own.waiting + vouchers * Number(server.tables.finders.getActivityXml(ACTIVITY_ID.TREE_REBATE)?.treeRate));
  put(server, player, { today: Math.floor(own.waiting) });
};

/** A new day: what has waited can be taken out. */
export const turnBowl = newDay((server, player) => {
  const own = notes(player);
  const { pool, total } = bowlOf(player);
  if (!own.waiting) return;
  put(server, player, { pool: hundredths(pool + own.waiting), total: hundredths(total + own.waiting), today: 0 });
  own.waiting = 0;
});

/** Takes everything out, and answers how much that was. */
export const emptyBowl = (server: Server, player: Player): number => {
  const { pool } = bowlOf(player);
  if (pool) put(server, player, { pool: 0 });
  return pool;
};

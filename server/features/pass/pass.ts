import { prizesOf, takenOf } from '../../../src/tables/pass';
import { payOtherType } from '../../../src/vocabulary/constants/payments';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { taskType } from '../../../src/vocabulary/constants/tasks';
import { Appointments, day } from '../../core/clock';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, shelf } from '../../core/world';
import { keeper, newDay, opener } from '../../player/hooks';
import { sendLeftovers } from '../../player/leftovers';
import { tellPurchases } from '../../player/offers';
import { drawRewards, type Gain } from '../../player/rewards';
import { isUnlocked } from '../../player/systems';
import { beginPassTasks, claimDone, endPassTasks, renewPassTasks } from '../../player/tasks';

/** When the next round begins, in seconds. */
const notes = shelf('pass', () => ({ reopensAt: 0 }));
const turns = new Appointments();
const passName = '风云录';

/** Rights that were bought are told by the place in a list that their kind stands for. */
const place = Number(payOtherType.xianyuan) - 1;

export const isPassOpen = ({ info }: Player): boolean => info.xyTime > 0;
export const hasBoughtPass = ({ info }: Player): boolean => (info.module[place] ?? 0) > 0;

/** What waits at the milestones that a player has reached, and for the packs that he has bought. */
const untaken = (server: Server, player: Player): Gain[] => {
  const { tables } = server;
  const { info } = player;
  const milestones = tables
    .rows('Pay.xianyuan')
    .filter(({ score }) => Number(score) <= info.score)
    .flatMap(row => {
      const { free, paid } = prizesOf(row);
      const taken = takenOf(info.xyflTakes, row);
      return [...(taken.free ? [] : free), ...(taken.paid || !hasBoughtPass(player) ? [] : paid)];
    });
  const steps = tables.rows('Pay.xyfl').filter(({ id }) => Number(id) > info.xyTakeMax && Number(id) <= info.xyBuyCount);
  return [...milestones, ...steps.flatMap(({ bonusesId }) => drawRewards(server, bonusesId))];
};

/** Tasks that are done and not claimed: their points count at once, the rest is answered. */
const endTasks = (server: Server, player: Player): Gain[] => {
  const done = claimDone(server, player, taskType.xianyuan);
  player.info.score += done.reduce((sum, { score }) => sum + Number(score), 0);
  return done.flatMap(({ bonusesId }) => drawRewards(server, bonusesId));
};

const refillPacks = (server: Server, { info }: Player): void => {
  for (const gift of info.xyGift) gift.count = 0;
  server.tell(info.base.guid, 'xyGiftReset', {});
};

const begin = (server: Server, player: Player): void => {
  const fresh = { xyTime: server.now(), score: 0, xyflTakes: [], hasTakeFreeXy: 0, xyBuyCount: 0, xyTakeMax: -1 };
  Object.assign(player.info, fresh);
  if (hasBoughtPass(player)) player.info.module[place] = 0;
  refillPacks(server, player);
  tellPurchases(server, player);
  beginPassTasks(server, player);
};

/** Nothing that was earned is lost. */
const end = (server: Server, player: Player): void => {
  const gains = [...endTasks(server, player), ...untaken(server, player)];
  sendLeftovers(server, player, passName, gains, 'pass');
  player.info.xyTime = 0;
  tellPurchases(server, player);
  endPassTasks(server, player);
};

/** Begins and ends the rounds of the score pass, now and whenever it is time. */
export const watchPass = opener((server, player) => {
  if (isNeighbour(player)) return;
  const { info } = player;
  const { xianyuanDays, xianyuanInteval, xianyuanGiftGroup } = server.tables.settings('Pay');
  // The packs are there from the start: the client hears of no others while he plays.
  const packs = server.tables.findAll('Pay.gift', 'giftGroupId', xianyuanGiftGroup).map(({ id }) => Number(id));
  info.xyGift = packs.map(id => info.xyGift.find(gift => gift.id === id) ?? { id, count: 0 });
  if (!isUnlocked(player, SYSYTEM_ID.xianyuan)) return;
  const own = notes(player);
  const now = server.now();
  const endsAt = info.xyTime + day * Number(xianyuanDays);
  if (isPassOpen(player) && now >= endsAt) {
    end(server, player);
    own.reopensAt = endsAt + day * Number(xianyuanInteval);
  }
  if (!isPassOpen(player) && now >= own.reopensAt) begin(server, player);
  const next = isPassOpen(player) ? info.xyTime + day * Number(xianyuanDays) : own.reopensAt;
  turns.make(server.clockOf(player), player, () => watchPass(server, player), 1000 * (next - now));
});

/** Each day has its own tasks, packs and gift. */
export const renewPass = newDay((server, player) => {
  const { info } = player;
  if (!isPassOpen(player)) return;
  info.hasTakeFreeXy = 0;
  sendLeftovers(server, player, passName, endTasks(server, player));
  refillPacks(server, player);
  tellPurchases(server, player);
  renewPassTasks(server, player);
});

export const gainPassScore = (server: Server, player: Player, amount: number): void => {
  player.info.score += amount;
  tellPurchases(server, player);
};

export const passScore = keeper({ xianyuanScore: gainPassScore });

/*
 * Lets players claim the tasks, gifts and milestones of a festival. A claim finds the visit and
 * the row, refuses what cannot be had, marks it as taken in the records that the visit's lists
 * point to, pays, and then settles. The mark comes after the last refusal and before the payment,
 * so a refused claim marks nothing. Gifts sold for money go another way: an offer is made first,
 * and its `give` counts and delivers later. The daily renewal empties the same records that claims
 * fill.
 */
import type { BonusesResult, GiftTook } from '#generated/messages';
import { FortuneGiftType as giftType, ReincarnationHallGiftRefreshType as refreshType } from '../../../src/vocabulary/constants/payments';
import { festiveTaskState as progress } from '../../../src/vocabulary/constants/tasks';
import type { ActivityGift } from '../../../src/vocabulary/dynamicActivities';
import { type Context, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { activityOf, tellActivity } from '../activities';
import { needRoom } from '../bag';
import { runsOf } from '../dynamicActivities';
import { handOver, type Offer } from '../offers';
import { giveGains, parseGains } from '../rewards';
import { changeValue } from '../values';
import { type GiftList, isTaken, seasonOf } from './festival';
import { endTasks } from './leftovers';
import { measure, measureFestivals, needVisit, tellVisit, type Visit, visitOf, visits } from './progress';

/** Something was taken; the player hears of everything that it has changed at once. */
const settle = (server: Server, player: Player, visit: Visit): void => {
  const { festival, run, data } = visit;
  // The festival's own settling goes first, so that the task lists of the whole run are measured
  // on its result. The client is told last, when the states are final.
  festival.settle?.(server.tables, run, data);
  for (const list of visitOf(server, player, run).flatMap(({ lists }) => lists.tasks)) measure(player, list);
  tellVisit(server, player, visit);
};

// ---- tasks

interface Taken {
  readonly bonusesResult: BonusesResult;
}
interface TakenTask extends Taken {
  /** What it paid in the festival's own coin. */
  readonly earned: number;
}

/** Pays a reward text, and an amount that the festival keeps itself. The caller tells the record. */
const pay = (server: Server, player: Player, { festival, data }: Visit, bonuses: string, score = 0, currency = ''): Taken => {
  // A missing score counts as 0 and skips the festival's own coin; the reward text is paid either
  // way.
  if (score) festival.earn?.(data, currency, score);
  return { bonusesResult: giveGains(server, player, parseGains(bonuses)) };
};

/** Claims a task that is done. `list` is its place among the festival's lists of tasks. */
export const takeTask = (
  { server, player }: Context,
  clasz: number,
  { activityId, taskId }: { readonly activityId: number; readonly taskId: number },
  list = 0,
): TakenTask => {
  const visit = needVisit(server, player, clasz, activityId);
  const tasks = visit.lists.tasks[list] ?? refuse('param_error');
  const row = tasks.rows.find(({ id }) => id === taskId) ?? refuse(tasks.refusals.unknown);
  const state = tasks.states.find(({ id }) => id === taskId);
  // A claimed task answers differently from one that is not done yet. A task without any state
  // falls through to the next check and counts as too early.
  if (state?.state === progress.claimed) refuse(tasks.refusals.gone);
  if (state?.state !== progress.claimable) return refuse(tasks.refusals.early);
  // Room is checked while the state is still claimable, so a player with a full bag can make room
  // and claim again.
  needRoom(player, parseGains(row.bonuses ?? ''));
  state.state = progress.claimed;
  const taken = pay(server, player, visit, row.bonuses ?? '', row.score, tasks.currency);
  settle(server, player, visit);
  return { ...taken, earned: row.score ?? 0 };
};

// ---- gifts

const tookOf = ({ records, key }: GiftList, id: number): GiftTook | undefined => records.find(record => record[key] === id);

const countTaken = (gifts: GiftList, { id }: ActivityGift): void => {
  const known = tookOf(gifts, id);
  // A gift has one record at most: later takings raise its count, and only the first adds a
  // record, under the key that this festival uses.
  if (known) known.tookCount++;
  else gifts.records.push({ [gifts.key]: id, tookCount: 1 });
};

/**
 * A lock is the id of another gift that must have been taken at least once: with lock 3, the gift
 * opens when the record of gift 3 has a count of 1 or more. No lock, or 0, means open.
 */
const isOpen = (gifts: GiftList, { lock }: ActivityGift): boolean => !Number(lock) || Boolean(tookOf(gifts, Number(lock))?.tookCount);
const leftOf = (gifts: GiftList, { id, maxBuyCount }: ActivityGift): number => maxBuyCount - (tookOf(gifts, id)?.tookCount ?? 0);

/** Takes a gift that is free or costs jade. */
export const takeGift = (
  { server, player }: Context,
  clasz: number,
  { activityId, id: giftId }: { readonly activityId: number; readonly id: number },
): Taken => {
  const visit = needVisit(server, player, clasz, activityId);
  const { gifts } = visit.lists;
  const gift = gifts.rows.find(({ id }) => id === giftId);
  // A locked gift gets the same answer as one that does not exist.
  if (!gift || !isOpen(gifts, gift)) return refuse(gifts.refusals.unknown);
  // Gifts sold for money cannot be claimed here; `festivalOffer` sells them.
  if (gift.type === giftType.recharge) refuse(gifts.refusals.early);
  if (leftOf(gifts, gift) < 1) refuse(gifts.refusals.gone);
  needRoom(player, parseGains(gift.bonuses));
  // The price is taken before the gift is counted, so a charge that throws leaves neither a count
  // nor a reward.
  if (gift.type === giftType.stone) changeValue(server, player, 'stone', -Number(gift.param));
  countTaken(gifts, gift);
  const taken = pay(server, player, visit, gift.bonuses, gift.score, gifts.currency);
  settle(server, player, visit);
  return taken;
};

/** A gift of a running festival, sold by its row of the Pay table. */
export const festivalOffer = (server: Server, player: Player, payId: number | undefined): Offer | undefined => {
  const row = server.tables.find('Pay.pay', 'id', payId);
  // Without a row in the Pay table no festival is searched at all. Otherwise the first visit with
  // a matching gift makes the offer.
  for (const visit of row ? visits(server, player) : []) {
    const { festival, data, lists } = visit;
    const { gifts } = lists;
    const gift = gifts.rows.find(({ type, param }) => type === giftType.recharge && Number(param) === payId);
    if (!row || !gift) continue;
    return {
      row,
      left: isOpen(gifts, gift) ? leftOf(gifts, gift) : 0,
      // This does not look at `left` again; whoever calls it must have done so.
      give() {
        countTaken(gifts, gift);
        if (gift.score) festival.earn?.(data, gifts.currency ?? '', gift.score);
        // By the record the client knows which gift has come.
        settle(server, player, visit);
        handOver(server, player, parseGains(gift.bonuses), gifts.source);
      },
    };
  }
  return undefined;
};

// ---- milestones

/** Takes what waits at a milestone that was reached. */
export const takeMilestone = ({ server, player }: Context, clasz: number, activityId: number, at: number): Taken => {
  const visit = needVisit(server, player, clasz, activityId);
  const list = visit.lists.milestones ?? refuse('param_error');
  const { records, key, reached, refusals } = list;
  const milestone = list.rows.find(row => row.at === at) ?? refuse(refusals.unknown);
  // Asked before the check for what was reached, so a milestone already taken is always answered
  // as gone.
  if (isTaken(list, at)) refuse(refusals.gone);
  // The lock is the `at` of another milestone, which must be taken first. With 500 reached, a
  // milestone at 300 is still refused while the one it is locked behind waits.
  if (reached < at || (milestone.lock && !isTaken(list, milestone.lock))) refuse(refusals.early);
  needRoom(player, parseGains(milestone.bonuses));
  // A record may be there without being marked as taken; it is used again rather than doubled.
  const record = records.find(one => one[key] === at);
  if (record) record.isTook = true;
  else records.push({ [key]: at, isTook: true });
  const taken = pay(server, player, visit, milestone.bonuses);
  settle(server, player, visit);
  return taken;
};

/** Counts what a player has paid, for rankings and tiers that ask for it. */
export const spendInActivities = (server: Server, player: Player, fen: number, vouchers: number): void => {
  for (const { activity, id } of runsOf(player)) {
    const data = activityOf(player, String(id));
    const season = seasonOf(server, activity);
    // Runs without data for this player, or whose season does not count spending, are passed over
    // and not told.
    if (!data || !season?.spend) continue;
    season.spend(data, fen, vouchers);
    tellActivity(server, player, String(id));
  }
};

/** Daily tasks and gifts are there again. */
const refill = (server: Server, player: Player, visit: Visit): void => {
  const { festival, lists } = visit;
  const { gifts } = lists;
  // Only festivals marked as daily lose their task states, and lists marked as lasting keep theirs
  // even there.
  const daily = festival.about(server.tables).daily === '1' ? lists.tasks.filter(({ isLasting }) => !isLasting) : [];
  // The ending tasks are handed over while their states are still filled; the next step empties
  // them.
  endTasks(server, player, visit, daily);
  for (const { states } of daily) states.length = 0;
  const lasting = gifts.records.filter(record => gifts.rows.find(({ id }) => id === record[gifts.key])?.refreshType === refreshType.never);
  // Changed in place, because the list shares this array with the player's data. Only gifts that
  // never refresh keep their counts; records whose gift has left the table go too.
  gifts.records.splice(0, gifts.records.length, ...lasting);
};

/** A new day for everything that runs. */
export const renewActivities = (server: Server, player: Player): void => {
  for (const run of runsOf(player)) {
    const data = activityOf(player, String(run.id));
    for (const visit of visitOf(server, player, run)) refill(server, player, visit);
    if (data) seasonOf(server, run.activity)?.renew?.(data, server, player);
    tellActivity(server, player, String(run.id));
  }
  // Measured once at the end, when the lists of all runs have been refilled.
  measureFestivals(server, player);
};

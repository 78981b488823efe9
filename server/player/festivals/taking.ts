import type { ActivityData, BonusesResult, GiftTook, TaskState } from '#generated/messages';
import { FortuneGiftType as giftType, ReincarnationHallGiftRefreshType as refreshType } from '../../../src/vocabulary/constants/payments';
import { festiveTaskState as progress } from '../../../src/vocabulary/constants/tasks';
import type { ActivityGift } from '../../../src/vocabulary/dynamicActivities';
import { type Context, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { activityOf, tellActivity } from '../activities';
import { needRoom } from '../bag';
import { needRun, type Run, runsOf } from '../dynamicActivities';
import { handOver, type Offer } from '../offers';
import { giveGains, parseGains } from '../rewards';
import type { Deed } from '../tasks';
import { changeValue } from '../values';
import { type Festival, festivalOf, type GiftList, isTaken, type Lists, seasonOf, type TaskList } from './festival';

/** A festival that the player takes part in. */
interface Visit {
  readonly run: Run;
  readonly festival: Festival;
  readonly data: ActivityData;
  readonly lists: Lists;
}

const visitOf = (server: Server, player: Player, run: Run): Visit[] => {
  const festival = festivalOf(server, run.activity);
  const data = activityOf(player, String(run.id));
  const lists = festival && data && festival.lists(server.tables, run, data);
  return lists ? [{ run, festival, data, lists }] : [];
};
const visits = (server: Server, player: Player): Visit[] => runsOf(player).flatMap(run => visitOf(server, player, run));

const needVisit = (server: Server, player: Player, clasz: number, activityId: number): Visit =>
  visitOf(server, player, needRun(player, clasz, activityId))[0] ?? refuse('activity_not_exist');

const tell = (server: Server, player: Player, { run }: Visit): void => tellActivity(server, player, String(run.id));

/** Something was taken; the player hears of everything that it has changed at once. */
const settle = (server: Server, player: Player, visit: Visit): void => {
  const { festival, run, data } = visit;
  festival.settle?.(server.tables, run, data);
  for (const list of visitOf(server, player, run).flatMap(({ lists }) => lists.tasks)) measure(player, list);
  tell(server, player, visit);
};

// ---- tasks

const numbersOf = ({ params }: TaskList['rows'][number]): number[] => params.split(',').map(Number);

/** Brings tasks further; `next` answers how far one of them has come now. True when one has moved. */
const advance = (list: TaskList, next: (row: TaskList['rows'][number], value: number) => number | undefined): boolean => {
  let hasMoved = false;
  for (const row of list.rows) {
    const known = list.states.find(({ id }) => id === row.id);
    const state: TaskState = known ?? { id: row.id, state: progress.running, value: 0 };
    const [target = 0] = numbersOf(row);
    const value = Math.min(target, next(row, state.value) ?? state.value);
    if (state.state !== progress.running || value === state.value) continue;
    Object.assign(state, { value, state: value >= target ? progress.claimable : progress.running });
    if (!known) list.states.push(state);
    hasMoved = true;
  }
  return hasMoved;
};

/** Reads what tasks ask of the player himself. */
const measure = (player: Player, list: TaskList): boolean => advance(list, row => list.asks[row.type]?.reads?.(player, numbersOf(row)));

/** Something was done so many times: the festivals count it. */
export const noteForFestivals = (server: Server, player: Player, deed: Deed, times: number): void => {
  for (const visit of visits(server, player)) {
    const { festival, data, lists } = visit;
    const moved = lists.tasks.map(list =>
      advance(list, (row, value) => {
        const ask = list.asks[row.type];
        if (ask?.deed !== deed) return undefined;
        return ask.reads ? ask.reads(player, numbersOf(row)) : value + times;
      }),
    );
    const isCounted = festival.note?.(data, deed, times) ?? false;
    if (isCounted || moved.includes(true)) tell(server, player, visit);
  }
};

interface Taken {
  readonly bonusesResult: BonusesResult;
}
interface TakenTask extends Taken {
  /** What it paid in the festival's own coin. */
  readonly earned: number;
}

/** Pays a reward text, and an amount that the festival keeps itself. The caller tells the record. */
const pay = (server: Server, player: Player, { festival, data }: Visit, bonuses: string, score = 0, currency = ''): Taken => {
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
  if (state?.state === progress.claimed) refuse(tasks.refusals.gone);
  if (state?.state !== progress.claimable) return refuse(tasks.refusals.early);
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
  if (known) known.tookCount++;
  else gifts.records.push({ [gifts.key]: id, tookCount: 1 });
};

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
  if (!gift || !isOpen(gifts, gift)) return refuse(gifts.refusals.unknown);
  if (gift.type === giftType.recharge) refuse(gifts.refusals.early);
  if (leftOf(gifts, gift) < 1) refuse(gifts.refusals.gone);
  needRoom(player, parseGains(gift.bonuses));
  if (gift.type === giftType.stone) changeValue(server, player, 'stone', -Number(gift.param));
  countTaken(gifts, gift);
  const taken = pay(server, player, visit, gift.bonuses, gift.score, gifts.currency);
  settle(server, player, visit);
  return taken;
};

/** A gift of a running festival, sold by its row of the Pay table. */
export const festivalOffer = (server: Server, player: Player, payId: number | undefined): Offer | undefined => {
  const row = server.tables.find('Pay.pay', 'id', payId);
  for (const visit of row ? visits(server, player) : []) {
    const { festival, data, lists } = visit;
    const { gifts } = lists;
    const gift = gifts.rows.find(({ type, param }) => type === giftType.recharge && Number(param) === payId);
    if (!row || !gift) continue;
    return {
      row,
      left: isOpen(gifts, gift) ? leftOf(gifts, gift) : 0,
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
  if (isTaken(list, at)) refuse(refusals.gone);
  if (reached < at || (milestone.lock && !isTaken(list, milestone.lock))) refuse(refusals.early);
  needRoom(player, parseGains(milestone.bonuses));
  const record = records.find(one => one[key] === at);
  if (record) record.isTook = true;
  else records.push({ [key]: at, isTook: true });
  const taken = pay(server, player, visit, milestone.bonuses);
  settle(server, player, visit);
  return taken;
};

// ---- what the festivals keep

/** Adds to a score or to tickets, in the festival that keeps them while it runs. False when none does. */
export const earn = (server: Server, player: Player, currency: string, amount: number): boolean => {
  const keepers = visits(server, player).filter(({ festival, data }) => festival.earn?.(data, currency, amount));
  for (const visit of keepers) tell(server, player, visit);
  return keepers.length > 0;
};

/** A festival has just begun: who has come far already is done with some tasks. */
export const measureFestivals = (server: Server, player: Player): void => {
  for (const visit of visits(server, player))
    if (visit.lists.tasks.map(list => measure(player, list)).includes(true)) tell(server, player, visit);
};

/** Counts what a player has paid, for rankings and tiers that ask for it. */
export const spendInActivities = (server: Server, player: Player, fen: number, vouchers: number): void => {
  for (const { activity, id } of runsOf(player)) {
    const data = activityOf(player, String(id));
    const season = seasonOf(server, activity);
    if (!data || !season?.spend) continue;
    season.spend(data, fen, vouchers);
    tellActivity(server, player, String(id));
  }
};

/** Daily tasks and gifts are there again. */
const refill = (server: Server, { festival, lists: { tasks, gifts } }: Visit): void => {
  const isDaily = festival.about(server.tables).daily === '1';
  for (const { states, isLasting } of tasks) if (isDaily && !isLasting) states.length = 0;
  const lasting = gifts.records.filter(record => gifts.rows.find(({ id }) => id === record[gifts.key])?.refreshType === refreshType.never);
  gifts.records.splice(0, gifts.records.length, ...lasting);
};

/** A new day for everything that runs. */
export const renewActivities = (server: Server, player: Player): void => {
  for (const run of runsOf(player)) {
    const data = activityOf(player, String(run.id));
    for (const visit of visitOf(server, player, run)) refill(server, visit);
    if (data) seasonOf(server, run.activity)?.renew?.(data, server, player);
    tellActivity(server, player, String(run.id));
  }
  measureFestivals(server, player);
};

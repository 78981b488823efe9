import type { ActivityData, GiftTook, TaskState } from '#generated/messages';
import { soldOutLast } from '../shared/ui/lists';
import { inClaimOrder } from '../shared/ui/tasks';
import { GameServerData } from '../state/GameServerData';
import { FortuneGiftType } from '../vocabulary/constants/payments';
import { festiveTaskState } from '../vocabulary/constants/tasks';
import type { ActivityGift, ActivityTask, DynamicData } from '../vocabulary/dynamicActivities';

// The rules of activities that the server makes up. Three screens turn their pages by tabs, three are one long page: rows stand in
// another order there.

/** What the player has of an activity; undefined as long as the server has told nothing. */
export const recordOf = <K extends keyof ActivityData>(id: number | string, key: K): ActivityData[K] =>
  GameServerData.getInstance().getActivityState(id)?.data?.[key];

/** What it offers, for as long as it runs. */
export const offerOf = <C extends keyof DynamicData>(clasz: C, id: number | string): DynamicData[C] | undefined =>
  GameServerData.getInstance()
    .getDynamicActivityParamsByClasZ(clasz)
    .find(activity => activity.id === Number(id))?.data || undefined;

// ---- tasks

/** A task that nobody has touched has no record. */
export const taskOf = (states: readonly TaskState[] | undefined, id: number): TaskState =>
  states?.find(state => state.id === id) ?? { id, state: festiveTaskState.running, value: 0 };

export const hasClaimable = (states: readonly TaskState[] | undefined): boolean =>
  states?.some(({ state }) => state === festiveTaskState.claimable) ?? false;

export const tasksInTab = (tasks: readonly ActivityTask[], states: readonly TaskState[] | undefined): ActivityTask[] =>
  inClaimOrder(tasks, ({ id }) => taskOf(states, id).state, festiveTaskState);

const onPage: readonly number[] = [festiveTaskState.claimable, festiveTaskState.running, festiveTaskState.claimed];

/** Sorts the activity's own list, so that tasks keep to the order in which they were seen last. */
export const sortTasksOnPage = (tasks: ActivityTask[], states: readonly TaskState[] | undefined): ActivityTask[] => {
  const rank = ({ id }: ActivityTask) => onPage.indexOf(taskOf(states, id).state);
  return tasks.sort((one, other) => rank(one) - rank(other));
};

// ---- gifts

type TookOf = (gift: number) => number;

/** How often each gift was taken. */
export const countGifts =
  (records: readonly GiftTook[] | undefined, key: 'id' | 'payId' = 'id'): TookOf =>
  gift =>
    records?.find(record => record[key] === gift)?.tookCount ?? 0;

export const hasFreeGift = (gifts: readonly ActivityGift[], tookOf: TookOf): boolean =>
  gifts.some(({ id, type, maxBuyCount }) => type === FortuneGiftType.free && tookOf(id) < maxBuyCount);

/** Some gifts are offered only to who has taken another one. */
const openGifts = (gifts: readonly ActivityGift[], tookOf: TookOf): ActivityGift[] =>
  gifts.filter(({ lock }) => !Number(lock) || tookOf(Number(lock)) > 0);

export const giftsInTab = (gifts: readonly ActivityGift[], tookOf: TookOf): ActivityGift[] =>
  soldOutLast(
    openGifts(gifts, tookOf),
    ({ id }) => id,
    ({ id, maxBuyCount }) => maxBuyCount - tookOf(id),
  );

export const giftsOnPage = (gifts: readonly ActivityGift[], tookOf: TookOf): ActivityGift[] => {
  const isGone = ({ id, maxBuyCount }: ActivityGift) => Number(tookOf(id) >= maxBuyCount);
  return openGifts(gifts, tookOf).sort((one, other) => isGone(one) - isGone(other) || one.id - other.id);
};

/**
 * Gifts that the player has asked for on a screen. Paid ones come later, and not always in their order; and a new day begins their
 * counts anew. So only those whose count has risen have come.
 */
export class AwaitedGifts<Gift> {
  readonly #tookOf: (gift: Gift) => number;
  readonly #counts = new Map<Gift, number>();
  /** Asked for last, and not delivered yet. */
  #last: Gift | undefined;

  constructor(tookOf: (gift: Gift) => number) {
    this.#tookOf = tookOf;
  }

  wait(gift: Gift): void {
    this.#last = gift;
    this.#counts.set(gift, this.#tookOf(gift));
  }

  /** What has come since this was asked last. */
  arrived(): readonly Gift[] {
    const come = [...this.#counts].flatMap(([gift, before]) => (this.#tookOf(gift) > before ? [gift] : []));
    for (const gift of this.#counts.keys()) this.#counts.set(gift, this.#tookOf(gift));
    if (come.some(gift => gift === this.#last)) this.#last = undefined;
    return come;
  }

  /** What a delivery holds: gifts whose count has risen, or, when no count has told yet, the one that was asked for last. */
  delivered(): readonly Gift[] {
    const counted = this.arrived();
    const last = this.#last;
    if (counted.length || last === undefined) return counted;
    this.#last = undefined;
    // Its count may still rise. It is not shown twice.
    this.#counts.delete(last);
    return [last];
  }
}

// ---- milestones

/** How many steps of a way are behind the player, of those that the screen has marks for. */
export const stepsReached = (thresholds: readonly number[], reached: number, marks: number): number =>
  thresholds.slice(0, marks).findLastIndex(threshold => threshold <= reached) + 1;

/*
 * Pins down the rules for festival rows, awaited gifts and milestones with plain data, without a
 * server or a screen. Gift counts come from small records or from a map that a test changes
 * between calls, which plays the part of news from the server.
 */
import { expect, test } from 'vitest';
import type { ActivityGift, ActivityTask } from '../vocabulary/dynamicActivities';
import { AwaitedGifts, countGifts, giftsInTab, giftsOnPage, hasFreeGift, sortTasksOnPage, stepsReached, tasksInTab } from './festivals';

const ids = (rows: readonly { readonly id: number }[]) => rows.map(({ id }) => id);
const tasks = (...order: readonly number[]): ActivityTask[] => order.map(id => ({ id, name: '', type: 1, params: '9' }));
/**
 * Tasks 2 and 4 can be claimed, 1 is running, 3 and 5 are claimed. Task 6, used below, has no
 * record and counts as running.
 */
const states = [1, 2, 3, 4, 5].map((id, place) => ({ id, state: [0, 1, 2, 1, 2][place] ?? 0, value: 0 }));

test('what can be claimed comes first, and what was claimed last; a long page keeps to the order of the last look', () => {
  expect(ids(tasksInTab(tasks(5, 4, 3, 2, 1), states))).toEqual([2, 4, 1, 5, 3]);
  expect(ids(tasksInTab(tasks(2, 1), undefined))).toEqual([1, 2]);
  const own = tasks(5, 4, 3, 2, 1, 6);
  expect(ids(sortTasksOnPage(own, states))).toEqual([4, 2, 1, 6, 5, 3]);
  // Without states all tasks rank alike, and the order of the call before remains because `own`
  // itself was sorted.
  expect(ids(sortTasksOnPage(own, []))).toEqual([4, 2, 1, 6, 5, 3]);
});

const gift = (id: number, rest: Partial<ActivityGift> = {}): ActivityGift => ({
  id,
  name: '',
  type: 2,
  param: 0,
  bonuses: '',
  maxBuyCount: 1,
  ...rest,
});

// In the second case gift 4 is missing although it was taken, because its lock, gift 3, was not.
test.each([
  { taken: [], inTab: [1, 2, 3, 5], onPage: [1, 2, 3, 5] },
  { taken: [2, 4], inTab: [1, 3, 5, 2], onPage: [1, 3, 5, 2] },
  { taken: [3, 2], inTab: [1, 4, 5, 3, 2], onPage: [1, 4, 5, 2, 3] },
  { taken: [1, 2, 3, 4, 5], inTab: [5, 4, 3, 2, 1], onPage: [1, 2, 3, 4, 5] },
])('with $taken taken, gifts stand as $inTab behind a tab and as $onPage on a page', ({ taken, inTab, onPage }) => {
  // The fourth is offered to who has taken the third.
  const gifts = [gift(5), gift(4, { lock: '3' }), gift(3, { lock: 0 }), gift(2), gift(1, { type: 1 })];
  const tookOf = countGifts(taken.map(id => ({ id, tookCount: 1 })));
  expect([ids(giftsInTab(gifts, tookOf)), ids(giftsOnPage(gifts, tookOf))]).toEqual([inTab, onPage]);
  expect(hasFreeGift(gifts, tookOf)).toBe(!taken.some(id => id === 1));
});

test('a gift is shown when its count rises, whichever was asked for last, and not when a day begins', () => {
  const counts = new Map([['one', 1]]);
  const gifts = new AwaitedGifts<string>(name => counts.get(name) ?? 0);
  gifts.wait('one');
  gifts.wait('other');
  expect(gifts.arrived()).toEqual([]);
  counts.set('one', 2);
  expect(gifts.arrived()).toEqual(['one']);
  counts.set('other', 1);
  expect(gifts.arrived()).toEqual(['other']);
  // The counts fall to 0, and the next call takes that as the new start. So a rise to 1 counts
  // again.
  counts.clear();
  expect(gifts.arrived()).toEqual([]);
  counts.set('one', 1);
  expect(gifts.arrived()).toEqual(['one']);
});

test('a delivery that comes before its count shows what was asked for last, once; another payment is still waited for', () => {
  const counts = new Map<string, number>();
  const gifts = new AwaitedGifts<string>(name => counts.get(name) ?? 0);
  gifts.wait('one');
  expect(gifts.delivered()).toEqual(['one']);
  counts.set('one', 1);
  // Its count rises after it was already shown, so nothing is left to show.
  expect(gifts.delivered()).toEqual([]);
  gifts.wait('one');
  gifts.wait('other');
  counts.set('one', 2);
  expect(gifts.delivered()).toEqual(['one']);
  expect(gifts.delivered()).toEqual(['other']);
});

test.each([
  [0, 0],
  [350, 2],
  [600, 3],
  [9999, 5],
])('with a score of %i, %i of the marks are behind the player', (reached, steps) => {
  // 600 reaches its mark exactly and counts; 9999 passes all seven thresholds but stops at the 5
  // marks.
  expect(stepsReached([100, 300, 600, 900, 1200, 1500, 1800], reached, 5)).toBe(steps);
});

/*
 * Checks the page arithmetic of the milestones with small hand-made rows and logs.
 */
import { expect, test } from 'vitest';
import { dueStages, lastPage, openingPage } from './remains';

/**
 * The ids run 1, 2, 3 like the pages, which `openingPage` relies on when it takes an id for a page
 * number.
 */
const rows = [10, 30, 60].map((towerId, place) => ({ id: `${place + 1}`, towerId: `${towerId}`, people: '2' }));
/** So many players at each of the stages. */
const log = (...players: readonly number[]) =>
  players.map((count, place) => ({ sId: Number(rows[place]?.towerId), playerList: Array.from({ length: count }, () => ({})) }));

// Each case gives log, claimed stages, expected page and expected due stages. Two players are
// needed, so `log(3, 2, 1)` reaches 10 and 30 but not 60.
test.each([
  ['nobody has come that far', log(), [], 1, []],
  ['too few have', log(1), [], 1, []],
  ['two milestones wait', log(3, 2, 1), [], 2, [10, 30]],
  ['the first one is claimed', log(3, 2, 1), [10], 2, [30]],
  ['both are claimed: the next one shows what is missing', log(3, 2, 1), [10, 30], 3, []],
  ['the last one is claimed, and there is no page behind it', log(3, 2, 2), [10, 30, 60], 3, []],
])('the pages of the milestones open where it matters: %s', (_what, towerLog, claimed, page, due) => {
  expect(openingPage(rows, towerLog, claimed)).toBe(page);
  expect(dueStages(rows, towerLog, claimed)).toEqual(due);
});

test('some milestones ahead can be looked at, but none that does not exist', () => {
  // Ten rows allow 3 + 4 = 7 pages; three rows stop at 3.
  const ten = Array.from({ length: 10 }, (_, place) => ({ id: `${place + 1}`, towerId: `${place}`, people: '2' }));
  expect([lastPage(ten, log(1, 1, 1)), lastPage(rows, log(1, 1, 1))]).toEqual([7, 3]);
});

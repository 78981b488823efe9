/*
 * Runs the shared claiming checks for the trial, then follows one player through a run to its end.
 * Score and vouchers are set on his live record, and his rank is asked for after each change.
 * Moving the clock past the end then brings the prize letter.
 */
import { expect, test } from 'vitest';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { activityOf } from '../../player/activities';
import { testTaking } from '../../player/festivals/testing';
import { enter } from '../../player/testing';
import { changeValue } from '../../player/values';

const day = 24 * 3_600_000;
testTaking({
  day: 15,
  activityId: 40015,
  sources: [6, 6],
  deed: MainTaskType.cutTree,
  taskId: 1,
  payId: 385,
  task: 'takeGremlinExperienceTaskBonuses',
  gift: 'takeGremlinExperienceGiftsBonuses',
});

test('places near the top of a ranking ask for vouchers too; its prizes come once, when it is over', () => {
  const { server, clock, player, role } = enter();
  player.ask('settime', { day: 14, hour: 0, min: 0, sec: 0 });
  const activityId = 40015;
  const own = () => activityOf(role, String(activityId))?.activityGremlinExperience ?? expect.fail();
  const rank = () => player.ask('getGremlinExperienceRanks', { activityId })?.playerRank;
  clock.turn(6 * day);
  expect(rank()).toBe(0);
  own().score = 1_000_000;
  expect(rank()).toBe(201);
  changeValue(server, role, 'chance', 100);
  for (const id of [385, 386]) player.ask('buyGiftWithChance', { id });
  // The two gifts cost 36 vouchers together, which spend adds to the record. The same million
  // points stood at 201 without them.
  expect([own().chance, rank()]).toEqual([36, 51]);
  own().chance = 648;
  expect(rank()).toBe(1);
  const letters = () => role.info.mails.filter(({ content }) => content.includes('门客历练第1名')).map(({ attaches }) => attaches);
  expect(letters()).toEqual([]);
  // Six days in, the run was still open. After two more it is over: the letter has come, the
  // ranking is refused and the ticket state is gone.
  clock.turn(2 * day);
  expect(letters()).toEqual(['4,3000;1,120007,15;1,123004,1']);
  expect(player.ask('getGremlinExperienceRanks', { activityId })?.errorcode).toBe(PErrCode.activity_not_exist);
  expect(role.info.activityGlobalStates.some(state => state.activityId === activityId)).toBe(false);
});

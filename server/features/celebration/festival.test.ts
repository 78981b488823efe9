/*
 * Plays one newcomer through the celebration on a clock that is turned by hand: tasks, score
 * prizes and the free gift first, then the end on the eighth day. The steps share one role and
 * build on each other, so their order matters: the score from the first task counts towards the
 * prizes, and the mails at the end depend on what was left unclaimed.
 */
import { expect, test } from 'vitest';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { activityOf } from '../../player/activities';
import { giveGains } from '../../player/rewards';
import { unlockSystems } from '../../player/systems';
import { noteDeed } from '../../player/tasks';
import { BarePlayer, startServer } from '../../testing';

/**
 * The clock is turned in milliseconds: 24 times 3,600,000 makes 86,400,000.
 */
const day = 24 * 3_600_000;
test('a newcomer finds the celebration; on the eighth day it is over, its ranking has paid, and the next festival has begun', () => {
  const world = startServer();
  const { server, clock } = world;
  const player = new BarePlayer(world);
  const { info } = player.enter();
  // The default is evaluated only if there is no such role, so the test then stops here and not at
  // some later line.
  const [role = expect.fail()] = server.world.rolesOf('angler');
  unlockSystems(server, role, true);
  const activityId = 10001;
  expect(info.dynamicActivityParams.map(({ id, name }) => [id, name])).toEqual([[activityId, '开服庆典']]);
  // The state is looked up anew at each call, so every check sees it as it is at that moment.
  const own = () => activityOf(role, String(activityId))?.activityOpenCelebration ?? expect.fail();
  const claim = (taskId: number) => player.ask('takeOpenCelebrationTaskBonuses', { activityId, taskId })?.errorcode;

  noteDeed(server, role, MainTaskType.cutTree, 250);
  clock.turn(100);
  const told = player.told('activityStateChanged').at(-1)?.activityState.data?.activityOpenCelebration;
  // Of the 250 deeds task 1 shows only 200 and is done; tasks 2 to 4 show all 250 and are still
  // open.
  expect(told?.tasksStates.filter(({ id }) => id <= 4)).toEqual([
    { id: 1, state: 1, value: 200 },
    { id: 2, state: 0, value: 250 },
    { id: 3, state: 0, value: 250 },
    { id: 4, state: 0, value: 250 },
  ]);
  expect([claim(1), claim(1), claim(2), claim(99)]).toEqual([
    ...[0, PErrCode.openCelebration_task_bonuses_took, PErrCode.openCelebration_task_not_done, PErrCode.openCelebration_task_not_exist],
  ]);
  // One claim of task 1 brought 20 to both counters; the three refused claims added nothing.
  expect([own().score, own().totalScore]).toEqual([20, 20]);

  // 20 and 100 make 120: the prize for 100 can be had once, the one for 300 is out of reach.
  giveGains(server, role, [{ type: '101', protoId: 0, count: 100 }]);
  const reach = (score: number) => player.ask('takeOpenCelebrationScoreBonuses', { activityId, score })?.errorcode;
  expect([reach(300), reach(100), reach(100)]).toEqual([
    ...[PErrCode.openCelebration_score_not_enough, 0, PErrCode.openCelebration_score_bonuses_took],
  ]);

  const take = (payId: number) => player.ask('takeOpenCelebrationDaysGiftsBonuses', { activityId, payId })?.errorcode;
  expect([take(0), take(0), take(370)]).toEqual([
    ...[0, PErrCode.openCelebration_pay_bonuses_take_not_enough, PErrCode.openCelebration_pay_bonuses_not_exist],
  ]);
  // The free gift can be taken once a day, so it is there again now.
  clock.turn(day);
  expect(take(0)).toBe(0);
  // Tasks of the celebration go on.
  expect(own().tasksStates.find(({ id }) => id === 2)?.value).toBe(250);

  role.info.base.curStageLevel = 100;
  // 120 and 200 make 320, enough for the prize at 300.
  giveGains(server, role, [{ type: '101', protoId: 0, count: 200 }]);
  // With the day turned above, seven full days have passed, which leads into the eighth.
  clock.turn(6 * day);
  // 30004 came and went within these six days, so it is in both lists.
  expect(player.told('dynamicActivityRemove')).toEqual([{ id: 30004 }, { id: activityId }]);
  expect(player.told('dynamicActivityInsert').map(({ dynamicActivityParam: { id } }) => id)).toEqual([30004, 20008]);
  expect(role.info.activityStates.some(({ activityId: id }) => id === activityId)).toBe(false);
  expect(role.info.mails.filter(({ content }) => content.includes('开服冲榜第1名'))).toHaveLength(1);
  expect(role.info.activityGlobalStates).toContainEqual({ activityId: 202, state: 2 });
  // Nobody has claimed the prize for a score of 300.
  expect(role.info.mails.filter(({ content }) => content.includes('“开服庆典”')).map(({ attaches }) => attaches)).toEqual(['1,120001,50']);
});

/*
 * Plays festivals through from the client's side: a bare player enters a started server, the clock
 * or the opening day is moved, and requests, pushed messages and mails are compared with what is
 * expected. Progress is made directly on the server with deeds and gains, while claims go through
 * real requests. The steps within a test build on each other, since scores, claims and days carry
 * over from one check to the next.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { activityOf } from '../../player/activities';
import { activitiesOf } from '../../player/dynamicActivities';
import { giveGains } from '../../player/rewards';
import { noteDeed } from '../../player/tasks';
import { changeValue } from '../../player/values';
import { BarePlayer, startServer } from '../../testing';

const day = 24 * 3_600_000;
/**
 * The deed that the celebration and several weekly tasks count.
 */
const cast = 1;

/**
 * `role` is the server's own object and shows later changes, whereas `info` is what the client was
 * answered on entering.
 */
const enter = () => {
  const world = startServer();
  const player = new BarePlayer(world);
  const { info } = player.enter();
  const [role = expect.fail()] = world.server.world.rolesOf('angler');
  return { ...world, player, role, info };
};

// Days at the edges matter most: on day 4 two more activities join the celebration, by day 7 they
// are gone again, and on day 18 the same two run beside another festival.
test.each([
  [1, [1000001, 202, 203]],
  [4, [1000001, 202, 203, 1000003, 114]],
  [7, [1000001, 202, 203]],
  [8, [1000002, 205]],
  [15, [1000004]],
  [18, [1000003, 114, 1000004]],
  [22, [1000005]],
  [29, [1000006]],
  [36, [1000002, 205]],
])('on day %i of a server runs what the calendar says', (today, activities) => {
  expect(activitiesOf(startServer().server.tables, today).map(({ activity }) => activity)).toEqual(activities);
});

test('a newcomer finds the celebration; on the eighth day it is over, its ranking has paid, and the next festival has begun', () => {
  const { server, clock, player, role, info } = enter();
  const activityId = 10001;
  expect(info.dynamicActivityParams.map(({ id, name }) => [id, name])).toEqual([[activityId, '开服庆典']]);
  // Looks the state up anew at each call, and fails the test if the activity is gone.
  const own = () => activityOf(role, String(activityId))?.activityOpenCelebration ?? expect.fail();
  const claim = (taskId: number) => player.ask('takeOpenCelebrationTaskBonuses', { activityId, taskId })?.errorcode;

  noteDeed(server, role, cast, 250);
  // The changed state is looked for among the pushed messages only after the clock has moved on a
  // little.
  clock.turn(100);
  const told = player.told('activityStateChanged').at(-1)?.activityState.data?.activityOpenCelebration;
  // The first task is done and its value stops at 200, although 250 were noted. The others show
  // the full 250 and are still open.
  expect(told?.tasksStates.filter(({ id }) => id <= 4)).toEqual([
    { id: 1, state: 1, value: 200 },
    { id: 2, state: 0, value: 250 },
    { id: 3, state: 0, value: 250 },
    { id: 4, state: 0, value: 250 },
  ]);
  // The calls run in order: the first claim pays, the second finds it taken, the third task is not
  // done, and task 99 does not exist.
  expect([claim(1), claim(1), claim(2), claim(99)]).toEqual([
    ...[0, PErrCode.openCelebration_task_bonuses_took, PErrCode.openCelebration_task_not_done, PErrCode.openCelebration_task_not_exist],
  ]);
  expect([own().score, own().totalScore]).toEqual([20, 20]);

  // Adds 100 to the 20 from the task. With 120 the step at 100 can be taken once, and the one at
  // 300 is still out of reach.
  giveGains(server, role, [{ type: '101', protoId: 0, count: 100 }]);
  const reach = (score: number) => player.ask('takeOpenCelebrationScoreBonuses', { activityId, score })?.errorcode;
  expect([reach(300), reach(100), reach(100)]).toEqual([
    ...[PErrCode.openCelebration_score_not_enough, 0, PErrCode.openCelebration_score_bonuses_took],
  ]);

  // The gift with pay id 0 is free, once a day; the next day it can be taken again.
  const take = (payId: number) => player.ask('takeOpenCelebrationDaysGiftsBonuses', { activityId, payId })?.errorcode;
  expect([take(0), take(0), take(370)]).toEqual([
    ...[0, PErrCode.openCelebration_pay_bonuses_take_not_enough, PErrCode.openCelebration_pay_bonuses_not_exist],
  ]);
  clock.turn(day);
  expect(take(0)).toBe(0);
  // Tasks of the celebration go on.
  expect(own().tasksStates.find(({ id }) => id === 2)?.value).toBe(250);

  role.info.base.curStageLevel = 100;
  // Brings the score to 320, past the step at 300. That prize is left unclaimed on purpose, to see
  // it arrive by mail at the end.
  giveGains(server, role, [{ type: '101', protoId: 0, count: 200 }]);
  // With the day turned above, seven days have passed since entering, which makes this the eighth
  // day.
  clock.turn(6 * day);
  // The order counts: the activity that began on day 4 goes before the celebration does.
  expect(player.told('dynamicActivityRemove')).toEqual([{ id: 30004 }, { id: activityId }]);
  expect(player.told('dynamicActivityInsert').map(({ dynamicActivityParam: { id } }) => id)).toEqual([30004, 20008]);
  expect(role.info.activityStates.some(({ activityId: id }) => id === activityId)).toBe(false);
  // Exactly one letter, so the ranking has not paid twice.
  expect(role.info.mails.filter(({ content }) => content.includes('开服冲榜第1名'))).toHaveLength(1);
  expect(role.info.activityGlobalStates).toEqual([{ activityId: 202, state: 2 }]);
  // Nobody has claimed the prize for a score of 300.
  expect(role.info.mails.filter(({ content }) => content.includes('“开服庆典”')).map(({ attaches }) => attaches)).toEqual(['1,120001,50']);
});

// Each row holds the day, the activity, the expected sources of bought items, the deed its task
// counts, the task, the paid gift, and the names of the two requests.
test.each([
  // Bought things are marked with where they come from; the gift of lots holds nothing but jade and lots.
  [4, 30004, [3, 3], 'petStone', 1, 380, 'takeReincarnationHallTaskBonuses', 'takeReincarnationHallGiftsBonuses'],
  [8, 20008, [], cast, 1, 375, 'takeFortuneTaskBonuses', 'takeFortuneDaysGiftsBonuses'],
  [15, 40015, [6, 6], cast, 1, 385, 'takeGremlinExperienceTaskBonuses', 'takeGremlinExperienceGiftsBonuses'],
  [22, 50022, [4, 4], cast, 1, 390, 'takeAnimalFairylandTaskBonuses', 'takeAnimalFairylandGiftsBonuses'],
  [29, 60029, [5, 5], 'artLevel', 12, 395, 'takeTheurgyAbhisecaTaskBonuses', 'takeTheurgyAbhisecaGiftsBonuses'],
] as const)(
  'on day %i tasks pay once, free gifts once a day, and bought ones as often as they are sold',
  (today, activityId, sources, deed, taskId, payId, task, gift) => {
    const { server, clock, player, role } = enter();
    player.ask('setopenday', { day: today });
    const claim = () => player.ask(task, { activityId, taskId })?.errorcode === 0;
    const take = () => player.ask(gift, { activityId, id: 1 })?.errorcode === 0;
    // Nothing has been done yet, so the task refuses, while the free gift can be taken once.
    expect([claim(), take(), take()]).toEqual([false, true, false]);
    noteDeed(server, role, deed, 50);
    expect([claim(), claim()]).toEqual([true, false]);

    changeValue(server, role, 'chance', 100);
    const buy = () => player.ask('buyGiftWithChance', { id: payId })?.errorcode;
    // Two purchases go through and the third is over the limit.
    expect([buy(), buy(), buy()]).toEqual([0, 0, PErrCode.pay_buy_gift_max]);
    expect(player.told('itemInserts').map(told => told.source)).toEqual(sources);
    // A new day opens both the free gift and the paid one again.
    clock.turn(day);
    expect([take(), buy()]).toEqual([true, 0]);
  },
);

test('what the disc of the library has earned is not lost when it goes', () => {
  const { clock, player, role } = enter();
  player.ask('setopenday', { day: 4 });
  // Sets the state of the disc directly instead of playing for it. On day 7 the calendar no longer
  // holds this activity, and what was earned must come as a letter.
  Object.assign(activityOf(role, '114')?.activityTurntable ?? expect.fail(), { score: 65, label: 1 });
  player.ask('setopenday', { day: 7 });
  clock.turn(100);
  expect(role.info.mails.filter(({ content }) => content.includes('藏经飞盘')).map(({ attaches }) => attaches)).toEqual([
    '1,120007,5;1,120020,100',
  ]);
});

test('the hall begins its next round at nothing once everything is claimed', () => {
  const { server, player, role } = enter();
  player.ask('setopenday', { day: 4 });
  const own = () => activityOf(role, '30004')?.activityReincarnationHall;
  // Notes enough of the deed for all eight tasks, then claims each of them, which closes the
  // round.
  const round = () => {
    noteDeed(server, role, 'petStone', 5000);
    for (let taskId = 1; taskId <= 8; taskId++) player.ask('takeReincarnationHallTaskBonuses', { activityId: 30004, taskId });
  };
  round();
  // Claiming the last task moves the hall to round 2 and clears the list of tasks.
  expect([own()?.currentReincarnation, own()?.tasksStates]).toEqual([2, []]);
  round();
  round();
  // The third round is the last: once everything is claimed, the number stays at 3 and the eight
  // finished tasks remain.
  expect([own()?.currentReincarnation, own()?.tasksStates.length]).toEqual([3, 8]);

  // Next week it counts something else.
  player.ask('setopenday', { day: 11 });
  // Both deeds are noted, so last week's one is seen not to disturb the new tasks, which start at
  // id 9. Ten are enough for the first two, not for the third.
  for (const deed of ['petStone', 'artDraw'] as const) noteDeed(server, role, deed, 10);
  const next = activityOf(role, '30011')?.activityReincarnationHall;
  expect(next?.tasksStates.map(({ id, state }) => [id, state]).slice(0, 3)).toEqual([
    [9, 1],
    [10, 1],
    [11, 0],
  ]);
});

test('places near the top of a ranking ask for vouchers too; its prizes come once, when it is over', () => {
  const { server, clock, player, role } = enter();
  // Midnight of day 14; six days later the festival that starts on day 15 is running.
  player.ask('settime', { day: 14, hour: 0, min: 0, sec: 0 });
  const activityId = 40015;
  const own = () => activityOf(role, String(activityId))?.activityGremlinExperience ?? expect.fail();
  const rank = () => player.ask('getGremlinExperienceRanks', { activityId })?.playerRank;
  clock.turn(6 * day);
  // Without a score the player has no rank, which is told as 0.
  expect(rank()).toBe(0);
  own().score = 1_000_000;
  // Even a huge score without vouchers gets no higher than 201. The 36 from two purchases lift it
  // to 51, and 648 to the top.
  expect(rank()).toBe(201);
  changeValue(server, role, 'chance', 100);
  for (const id of [385, 386]) player.ask('buyGiftWithChance', { id });
  expect([own().chance, rank()]).toEqual([36, 51]);
  own().chance = 648;
  expect(rank()).toBe(1);
  const letters = () => role.info.mails.filter(({ content }) => content.includes('门客历练第1名')).map(({ attaches }) => attaches);
  // No letter while the ranking still runs; two days later it is over and exactly one has come.
  expect(letters()).toEqual([]);
  clock.turn(2 * day);
  expect(letters()).toEqual(['4,3000;1,120007,15;1,123004,1']);
  expect(player.ask('getGremlinExperienceRanks', { activityId })?.errorcode).toBe(PErrCode.activity_not_exist);
  expect(role.info.activityGlobalStates.some(state => state.activityId === activityId)).toBe(false);
});

/*
 * Turns the clock forwards and backwards and checks what a new day does to a player: counters,
 * pushes, systems, shops and festivals. Both `clock.turn` and the `settime` request move time. The
 * same `info` object is changed in place, so values are read again after a turn, and pushes add up
 * over a test, which shows how often a day was renewed.
 */
import { expect, test, vi } from 'vitest';
import { SYSYTEM_ID } from '../../src/vocabulary/constants/systems';
import { CHAT_CHANNELTYPE } from '../../src/vocabulary/enums';
import { enter } from '../player/testing';
import { HandClock, startServer } from '../testing';
import { standingOf } from './clans';
import { changeValue } from './values';

const day = 24 * 3600 * 1000;

test('midnight gives back what is counted by the day, and opens what waited for it', () => {
  const { player, info, clock } = enter();
  const { goldFinger, base } = info;
  const first = structuredClone(info);
  player.ask('directLevel', { targetLevel: 60 });
  player.ask('finishMainTask', { taskId: 1030 });
  base.renameNum = 0;
  info.petModuleInfo.petADSCount = 0;
  info.ad = [{ adId: 3, count: 2 }];
  goldFinger.param = [7, 0, 0, 0, 1];
  clock.turn(day);
  expect(info).toMatchObject({ petModuleInfo: first.petModuleInfo, ad: [] });
  expect([base.renameNum, goldFinger.param]).toStrictEqual([2, [7, 0, 0, 0, 0]]);
  expect(player.told('petADSCountChange')).toStrictEqual([{ petADSCount: 3 }]);
  const opened = () => player.told('activationNotify').map(({ sys }) => sys.id);
  expect(opened()).not.toContain(SYSYTEM_ID.qunyin);
  player.ask('settime', { day: 6, hour: 0, min: 0, sec: 0 });
  expect(opened()).toContain(SYSYTEM_ID.qunyin);
  // Six days in one step are renewed once, hence 2 and not 7.
  expect(player.told('petADSCountChange')).toHaveLength(2);
  // After the step back, `begunAt` is capped at tomorrow, which is the very day already given, so
  // returning to it renews nothing.
  for (const step of [-1, 1]) player.ask('settime', { day: step, hour: 0, min: 0, sec: 0 });
  expect(player.told('petADSCountChange')).toHaveLength(2);
  player.ask('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  expect(player.told('petADSCountChange')).toHaveLength(3);
});

test('a clock that was a year ahead and is set right keeps nobody waiting for that year', () => {
  const { player, server, role, info, clock } = enter();
  player.ask('directLevel', { targetLevel: 60 });
  player.ask('setActivationSkip', {});
  changeValue(server, role, 'stone', 10_000);
  changeValue(server, role, 'money', 1e9);
  player.ask('createClan', { name: '钓鱼帮', flag: 1, needApply: 0, notice: '', declaration: '' });
  const turn = (days: number) => player.ask('settime', { day: days, hour: 0, min: 0, sec: 0 });
  turn(400);
  player.ask('evolve', {});
  player.ask('shopBuy', { id: 12, num: 1 });
  standingOf(role).dailyDuelAvailableCount = 0;
  const speak = () => player.ask('sendMsgChat', { content: '有鱼吗', channelType: CHAT_CHANNELTYPE.WORLD, activityId: 0 })?.errorcode;
  const search = () => player.ask('refreshHavenRandomPlayers', {})?.errorcode;
  expect([speak(), search()]).toEqual([0, 0]);
  const bought = () => info.activityStates.flatMap(({ data }) => data?.activityShop?.shopList ?? []).find(({ id }) => id === 12)?.buyCount;
  expect(bought()).toBe(1);
  turn(-400);
  expect(speak()).toBe(0);
  player.ask('enterHaven', {});
  // Going back has capped `begunAt` at the next midnight, so that one passes without a renewal and
  // only the second renews: a single day would be too short here.
  clock.turn(2 * day);
  expect(search()).toBe(0);
  expect(bought()).toBe(0);
  expect(standingOf(role).dailyDuelAvailableCount).toBeGreaterThan(0);
  expect(info.base.evolveFinishTime).toBe(0);
});

// The last Sunday has 25 hours in October and 23 in March. Seven times 24 hours from Monday's
// midnight would end at 23:00 in autumn, too early for the first check, and at 01:00 in spring,
// too late for the second one at 00:30.
test.each([
  ['ended', '2025-10-20T09:00', '2025-10-26T23:30'],
  ['begun', '2025-03-24T09:00', '2025-03-30T23:30'],
])('when summer time has %s, a festival still lasts until midnight', (_change, opened, lastEvening) => {
  vi.stubEnv('TZ', 'Europe/Berlin');
  try {
    // A time without a zone is read as local, so the zone has to be set before this.
    const clock = new HandClock(new Date(opened).getTime());
    const { player, info } = enter({ ...startServer({ clock }), clock });
    const celebration = () => info.activityStates.some(({ activityId }) => activityId === 10001);
    clock.turn(new Date(lastEvening).getTime() - clock.now());
    player.enter();
    expect(celebration()).toBe(true);
    clock.turn(day / 24);
    expect(celebration()).toBe(false);
  } finally {
    vi.unstubAllEnvs();
  }
});

/*
 * Plays the invasion through requests to a started server, and checks the daily fights and the
 * board. Both tests begin with `enter`, which joins a player and returns ways to move the clock
 * and read the board. Time and state carry on within a test, so the order of waits and fights
 * matters.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { setLevel } from '../../player/level';
import { BarePlayer, startServer } from '../../testing';

const enter = () => {
  const joined = startServer();
  const player = new BarePlayer(joined);
  const { guid } = player.enter('defender').info.base;
  const own = joined.server.world.players.get(guid) ?? expect.fail('the role is gone');
  // The hour is a step forward and not a time of day: from four o'clock, 8 leads to noon.
  const wait = (hour: number) => player.ask('settime', { day: 0, hour, min: 0, sec: 0 });
  const board = () => player.ask('getInvasionRank', { from: 1, to: 200 }) ?? expect.fail('there is no answer');
  return { ...joined, player, own, info: own.info, wait, board };
};

test('invaders are fought three times a day, once they have come', () => {
  const { player, info, wait } = enter();
  const fight = () => player.ask('challengeInvasion', {});
  expect(fight()?.errorcode).toBe(PErrCode.activation_sys_insufficient);
  player.ask('setActivationSkip', {});
  const fights = [fight(), fight(), fight()];
  for (const outcome of fights)
    expect(outcome).toMatchObject({ errorcode: 0, battleResult: { isWin: false }, bonusesResultArr: [{ money: 800 }] });
  expect(fight()?.errorcode).toBe(PErrCode.activity_invasion_not_num);
  // A whole day passes midnight, so the fights are back at three, and the next one leaves 2.
  wait(24);
  expect(fight()?.errorcode).toBe(0);
  expect(info.activityStates.find(({ activityId }) => activityId === 108)?.data?.activityInvasion).toEqual({
    challengeCount: 2,
    curPhase: 1,
  });
});

test('the board fills from morning to night, is paid at midnight, and begins anew', () => {
  // It is four o'clock.
  const { server, player, own, info, wait, board } = enter();
  setLevel(server, own, 40);
  player.ask('setActivationSkip', {});
  expect(board()).toMatchObject({ rankOf: -1, ranks: [] });
  // The board counts the hardest fight and not the sum, hence the maximum.
  const best = Math.max(...[1, 2, 3].map(() => player.ask('challengeInvasion', {})?.damage ?? 0));
  expect(board()).toMatchObject({ rankOf: 1, score: best });
  wait(8);
  const noon = board().ranks.length;
  wait(11);
  const night = board();
  expect(noon).toBeGreaterThan(20);
  expect(night.ranks.length).toBeGreaterThan(noon);
  // From eleven at night the first step reaches midnight and the second goes past it, which must
  // not bring another letter.
  for (const hours of [1, 1]) wait(hours);
  const letters = info.mails.filter(({ title }) => title === '魔教来袭每日奖励');
  expect(letters).toHaveLength(1);
  expect(letters[0]?.content).toContain(`名列第${night.rankOf}，`);
  expect(board().ranks).toEqual([]);
});

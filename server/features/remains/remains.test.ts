/*
 * Checks that prizes in the ruins are paid once and that the server's milestone waits for enough
 * people. The setup opens the ruins for one player and hands out his live record, so that the test
 * can set his tier without fighting. The shared log is read from the last message he was sent.
 */
import { expect, test } from 'vitest';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { activityOf } from '../../player/activities';
import { setLevel } from '../../player/level';
import { BarePlayer, startServer } from '../../testing';

const enter = () => {
  const joined = startServer();
  const player = new BarePlayer(joined);
  const { guid } = player.enter('explorer').info.base;
  const own = joined.server.world.players.get(guid) ?? expect.fail('the role is gone');
  setLevel(joined.server, own, 70);
  player.ask('setActivationSkip', {});
  const ruins = activityOf(own, ACTIVITY_ID.REMAINS)?.activityRemains ?? expect.fail('the ruins are locked');
  const log = () => player.told('activityGlobalStateChanged').at(-1)?.activityGlobalState.data?.activityGlobalRemains?.towerLog;
  return { player, guid, ruins, log };
};

test('milestones are paid once: the own ones together, those of the server when enough have come, in their order', () => {
  const { player, guid, ruins, log } = enter();
  expect(player.ask('remainsAward', {})?.errorcode).toBe(PErrCode.task_bonuses_cannot_take);
  // Setting the tier by hand skips noteClearance, so he stands on the board but not in the shared
  // log, which is still empty below.
  ruins.curTier = 10;
  expect(player.ask('remainsAward', {})?.bonuseResults).toHaveLength(2);
  expect(player.ask('remainsAward', {})?.errorcode).toBe(PErrCode.task_bonuses_cannot_take);

  expect(player.ask('remainsRank', {})?.rankList.some(entry => entry.guid === guid)).toBe(true);
  const claim = () => player.ask('remainsServerAward', { towerId: 10 })?.errorcode;
  expect([log(), claim()]).toEqual([[], PErrCode.task_bonuses_cannot_take]);
  // On the thirteenth day ten neighbours have been there.
  player.ask('settime', { day: 11, hour: 0, min: 0, sec: 0 });
  expect(claim()).toBe(PErrCode.task_bonuses_cannot_take);
  // The days add up: 11 and then 1 more bring the first day to the thirteenth.
  player.ask('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  const [milestone] = log() ?? [];
  expect(milestone).toMatchObject({ sId: 10 });
  const levels = milestone?.playerList.map(({ level = 0 }) => level) ?? [];
  // Neighbours are written down with the furthest climbers first, and their levels are expected to
  // fall in the same order.
  expect(levels).toEqual(levels.toSorted((one, other) => other - one));
  expect([claim(), claim()]).toEqual([0, PErrCode.task_bonuses_cannot_take]);
});

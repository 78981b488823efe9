/*
 * Tests the hall through players' requests: likes and blessings, the limited roll of a palace,
 * repeated titles, and greetings between two players. Requests go through the connected player,
 * while own is the same player's role on the server, used to set up stays and read results.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { day } from '../../core/clock';
import { blessings, guestOf, hallOf, listInPalace, useBlessing } from '../../player/palaces';
import { BarePlayer, startServer } from '../../testing';

/**
 * Passing the world of an earlier call puts a second player on the same server; by default a new
 * one is started.
 */
const enter = (joined = startServer(), name = 'guest') => {
  const player = new BarePlayer(joined);
  const { guid } = player.enter(name).info.base;
  player.ask('setActivationSkip', {});
  const own = joined.server.world.players.get(guid) ?? expect.fail('the role is gone');
  return { ...joined, player, own, guid };
};

test('likes pay once a day; the blessing helps so many times, and tomorrow there is another', () => {
  const { server, player, own } = enter();
  const { palaceInfo = [] } = player.ask('palaceGetInfo', {}) ?? {};
  // The first palace listed has a resident from the start, while 15 has none and so must be
  // refused.
  const [lived, empty] = [palaceInfo[0]?.palaceId, 15].map(String);
  const likes = [
    { likeType: 1 },
    { likeType: 1 },
    { likeType: 2, param: lived },
    { likeType: 2, param: lived },
    { likeType: 2, param: empty },
  ];
  const { palace_like_today_already, palace_like_already, palace_no_player } = PErrCode;
  const codes = likes.map(like => player.ask('palaceLike', like)?.errorcode);
  expect(codes).toEqual([0, palace_like_today_already, 0, palace_like_already, palace_no_player]);
  // One use is already counted, so the blessing helps twice more and then gives 0.
  Object.assign(guestOf(own), { buffId: 1, buffCount: 1 });
  expect([1, 2, 3].map(() => useBlessing(server, own, blessings.demonBait))).toEqual([10, 10, 0]);
  expect(useBlessing(server, own, blessings.breakdownExp)).toBe(0);
  // Moves the clock to the start of another day, which clears the marks of today's likes.
  player.ask('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  expect(player.ask('palaceLike', { likeType: 1 })?.errorcode).toBe(0);
});

test('a palace remembers the last thirty who have held it', () => {
  const { server, player, own } = enter();
  // From 160 days ago down to 0 in steps of four makes 41 stays, oldest first, of which thirty
  // remain.
  for (let daysAgo = 160; daysAgo >= 0; daysAgo -= 4) listInPalace(server, own, 15, server.now() - daysAgo * day);
  expect(player.ask('palaceGetHistoryInfo', { palaceId: 15 })?.palaceHistoryInfo).toHaveLength(30);
  expect(hallOf(server.world).stays.filter(({ palaceId }) => palaceId === 15)).toHaveLength(30);
});

test('whoever wins the same title twice within days stands in its palace once, and is named twice on its roll', () => {
  const { server, player, own, guid } = enter();
  for (const daysAgo of [2, 0]) listInPalace(server, own, 15, server.now() - daysAgo * day);
  const { palaceInfo = [] } = player.ask('palaceGetInfo', {}) ?? {};
  // The hall shows the later stay alone, with its start time, while the roll below names both.
  expect(palaceInfo.filter(({ playerId }) => playerId === guid).map(({ startTime }) => startTime)).toEqual([server.now()]);
  expect(player.ask('palaceGetHistoryInfo', { palaceId: 15 })?.palaceHistoryInfo).toHaveLength(2);
});

test('a greeting reaches everybody, is answered once, and brings its sender what his titles are worth', () => {
  const { player, own, guid, ...joined } = enter();
  // Joins the same server, since the greeting must reach somebody other than its sender.
  const friend = enter(joined, 'friend');
  expect(player.ask('palaceGrant', { grantCfgId: 1 })?.errorcode).toBe(PErrCode.palace_not_in_palace);
  for (const palaceId of [1, 15]) player.ask('palaceListed', { palaceId });
  expect(player.ask('palaceGrant', { grantCfgId: 1 })?.errorcode).toBe(0);
  // The palaces 1 and 15 are worth 10 and 25 items, paid together for one greeting.
  expect(own.info.items.find(({ protoId }) => protoId === 120032)?.count).toBe(10 + 25);
  expect(player.ask('palaceGrant', { grantCfgId: 1 })?.errorcode).toBe(PErrCode.palace_grant_today_already);
  const answer = () => friend.player.ask('palaceLike', { likeType: 3, param: guid });
  // The first answer pays a random sum, so just its lower end is compared; the second is refused.
  expect(answer()?.stone).toBeGreaterThanOrEqual(10);
  expect(answer()?.errorcode).toBe(PErrCode.palace_like_already);
  expect(player.ask('palaceLike', { likeType: 3, param: guid })?.errorcode).toBe(PErrCode.palace_grant_not_myself);
});

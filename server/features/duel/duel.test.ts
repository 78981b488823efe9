/*
 * Tests the duels and the heart demons on a server of their own, mostly through the requests that
 * a client sends. The helper enter brings in a player with the systems unlocked and level 60.
 * Where a test needs a certain standing, it writes the duel shelf directly, and it moves time with
 * the settime tool, so the order of the steps within a test matters.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { setLevel } from '../../player/level';
import { BarePlayer, startServer } from '../../testing';
import { challenge, duelBoard, pointsFor } from './duels';

const ticket = 120003;

/**
 * Starts a new server by default. The result contains what it was given, so it can be passed in
 * again to put a second player on the same server.
 */
const enter = (joined = startServer(), name = 'duellist') => {
  const player = new BarePlayer(joined);
  const { guid } = player.enter(name).info.base;
  const own = joined.server.world.players.get(guid);
  if (!own) throw new Error('the role is gone');
  player.ask('setActivationSkip', {});
  // The level is set on the player in the world itself, since setLevel needs him and not his
  // client.
  setLevel(joined.server, own, 60);
  return { ...joined, player, own, info: own.info, guid };
};

// Own points, those of the other, the outcome and the change. A lead of 49 still counts as equal
// and brings 20, one of 50 brings 25. With only 5 points a defeat takes 5, so that nothing is left
// but zero.
test.each([
  ['an equal is beaten', 1000, 1049, true, 20],
  ['a better one is beaten', 1000, 1050, true, 25],
  ['a much weaker one wins', 1000, 800, false, -25],
  ['nobody falls below nothing', 5, 5, false, -5],
])('points: %s', (_what, own, other, hasWon, points) => {
  expect(pointsFor(startServer().server.tables, own, other, hasWon)).toBe(points);
});

test('only who is offered can be challenged, for a ticket; both sides of the board follow', () => {
  const { player, info, guid } = enter();
  player.ask('addItem', { protoId: ticket, count: 2 });
  const duelList = player.ask('refreshDuelList', {});
  // Tickets do not pay for a new list; this player has too little money for it.
  expect(duelList?.errorcode).toBe(PErrCode.money_not_enough);
  player.ask('getDuelInfo', {});
  const pushed = player.pushes.findLast(({ name }) => name === 'onDuelListChange')?.body.duelList;
  const offered: { guid: string; duelScore: number }[] = Array.isArray(pushed) ? pushed : [];
  expect(new Set(offered.map(one => one.guid)).size).toBe(5);
  expect(player.ask('duel', { opponentId: guid })?.errorcode).toBe(PErrCode.duel_not_duel_myself);
  expect(player.ask('duel', { opponentId: '8000020' })?.errorcode).toBe(PErrCode.duel_opponent_no_in_list);
  // The two refused challenges have cost no ticket.
  expect(info.items.find(({ protoId }) => protoId === ticket)?.count).toBe(2);

  // The weakest of the five is picked because the test counts on a victory.
  const weakest = offered.toSorted((one, other) => one.duelScore - other.duelScore)[0];
  // The first supreme treasure brings bait for it.
  info.goldFinger.ids = [{ id: 1, level: 2 }];
  const reply = player.ask('duel', { opponentId: weakest?.guid ?? '' });
  expect(reply).toMatchObject({
    errorcode: 0,
    battleResult: { isWin: true },
    victoryReward: { money: 500 },
    itemInserts: [{ addCount: 1 }],
  });
  const board = player.ask('getDuelRank', { from: 1, to: 200 });
  const scoreOf = (wanted: string | undefined) => board?.ranks.find(one => one.guid === wanted)?.duelScore;
  // Both new scores in the reply must agree with the board, that of the player and that of the
  // beaten.
  expect([scoreOf(guid), scoreOf(weakest?.guid)]).toEqual([reply?.duelScore, reply?.oppScore]);
  // rankOf counts from 1, the list from 0.
  expect(board?.ranks[board.rankOf - 1]?.guid).toBe(guid);
});

test('whoever leads by far and pays for other opponents finds others', () => {
  const { player, own } = enter();
  // A lead of 5000 puts him far above the others, and watchedAt in the far future keeps attacks
  // from changing the shelf meanwhile.
  own.shelves.duel = { change: 5000, offers: [], log: [], watchedAt: Number.MAX_SAFE_INTEGER };
  player.ask('addattr', { type: 2, value: 1000 });
  const lists = [1, 2, 3].map(() => player.ask('refreshDuelList', {})?.duelList.map(({ guid }) => guid) ?? []);
  expect(lists.map(({ length }) => length)).toEqual([5, 5, 5]);
  // Three lists of five with more than five different opponents among them cannot all be the same.
  expect(new Set(lists.flat()).size).toBeGreaterThan(5);
});

test('whoever is attacked while he is away is saved together with who attacked him', () => {
  const attacker = enter();
  const { server } = attacker;
  const { guid } = enter(attacker, 'sleeper');
  // Emptied after both have entered, so that the sleeper can only be found there because of the
  // challenge.
  server.world.players.touched.clear();
  challenge(server, attacker.own, duelBoard(server).find(entry => entry.guid === guid) ?? expect.fail());
  expect(server.world.players.touched).toContain(guid);
});

test('prizes come once after midnight, on Monday those of the week too, and then half of the points are gone', () => {
  // The clock begins on a Saturday.
  const { player, info, own } = enter();
  const titles = () => info.mails.map(({ title }) => title).filter(title => title.startsWith('江湖擂台'));
  expect(titles()).toEqual([]);
  // From Saturday to Sunday. The hour added next stays within the same day and must not bring a
  // second prize.
  player.ask('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  player.ask('settime', { day: 0, hour: 1, min: 0, sec: 0 });
  expect(titles()).toEqual(['江湖擂台每日奖励']);
  // Two hundred points up, and nobody attacks.
  own.shelves.duel = { change: 200, offers: [], log: [], watchedAt: Number.MAX_SAFE_INTEGER };
  // Now it is Monday, so one more daily prize arrives and the weekly one after it.
  player.ask('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  expect(titles()).toEqual(['江湖擂台每日奖励', '江湖擂台每日奖励', '江湖擂台每周奖励']);
  expect(info.mails.at(-1)?.content).toMatch(/名列第\d+，/);
  // The halving applies to the change and not to the whole score: 200 becomes 100, and with the
  // 1000 of the start that makes 1100.
  expect(player.ask('getDuelRank', { from: 1, to: 1 })?.duelScore).toBe(1100);
});

test('heart demons come one by one, are swept as often as cards allow, and cost more each time', () => {
  const { player, info } = enter();
  // Looked up anew on each call, because the list of demons is replaced whenever it is brought up
  // to date.
  const states = () => info.activityStates.find(({ activityId }) => activityId === 105)?.data?.activityKingMonster?.data;
  const ask = (id: number, isQuick: number) => player.ask('monsterKingChallenge', { id, isQuick });
  // The second demon still waits behind the first, and the first cannot be swept before he has
  // been beaten.
  expect(ask(1002, 0)?.errorcode).toBe(PErrCode.challenge_not_pass);
  expect(ask(1001, 1)?.errorcode).toBe(PErrCode.challenge_not_passdone);
  expect(ask(1001, 0)).toMatchObject({ errorcode: 0, battleResult: { isWin: true } });
  // Beaten, open and waiting: the victory has opened exactly one more demon.
  expect(
    states()
      ?.slice(0, 3)
      .map(({ state }) => state),
  ).toEqual([2, 1, 0]);
  // A beaten demon can be swept but not fought again.
  expect(ask(1001, 0)?.errorcode).toBe(PErrCode.challenge_not_pass);

  info.lifeCard = 1;
  info.base.stone = 10_000;
  // With the card seven sweeps go through, and the eighth is refused.
  for (let sweep = 1; sweep <= 7; sweep++) expect(ask(1001, 1)?.errorcode).toBe(0);
  expect(ask(1001, 1)?.errorcode).toBe(PErrCode.challenge_not_quickcnt);
  // Seven sweeps but six prices, so one of them is free. Together they cost 960 and leave 9040;
  // the refused one takes nothing.
  expect(info.base.stone).toBe(10_000 - 48 - 96 - 144 - 192 - 240 - 240);
});

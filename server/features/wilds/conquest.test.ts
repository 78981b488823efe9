/*
 * Plays whole events of the wilds against a server whose clock the tests move by hand. Most tests
 * enter on a Monday morning, enrol, turn the time to a later phase and look at what the client is
 * then told or refused. Fights are not waited for: the helper books defeats straight into the
 * standings. Enrolment has to come before the clock reaches the lock, and prizes of the places
 * only after the battle.
 */
import { expect, test } from 'vitest';
import { ConquestState } from '../../../src/vocabulary/enums';
import { clanOf, clans, dissolve, join, leave } from '../../player/clans';
import { holders, rollFor } from '../../player/palaces';
import { enterClanAt, momentOf } from '../../player/testing';
import { bookDefeat, noteMonster, putInBasket, wildsBoard } from './conquest';

/** On a Monday morning the lists are open. */
const enter = (time = '2024-06-03T09:00:00') => {
  const entered = enterClanAt(time);
  // Asked afresh at each call, since the answer changes with the clock; a missing answer fails the
  // test at once.
  return { ...entered, info: () => entered.own.ask('getConquestInfo', {}) ?? expect.fail() };
};

test('the eight wilds open by the calendar, and everybody online is told when the next phase comes', () => {
  const { own, turnTo, info } = enter();
  expect(info().activityInfo).toMatchObject({ phase: ConquestState.READY, startTime: momentOf('2024-06-03T00:00:00') });
  // Each row holds the moment turned to, the phase told then and the start of the one after.
  // Wednesday's midnight shows READY, not CLOSE, because the second event begins just as the first
  // closes. Nothing begins on Friday, so CLOSE lasts until Monday.
  const changes = [
    ['2024-06-04T19:50:00', ConquestState.LOCK, '2024-06-04T20:00:00'],
    ['2024-06-04T20:00:00', ConquestState.BATTLE, '2024-06-04T20:15:00'],
    ['2024-06-04T20:15:00', ConquestState.OVER, '2024-06-05T00:00:00'],
    ['2024-06-05T00:00:00', ConquestState.READY, '2024-06-06T19:50:00'],
    ['2024-06-07T00:00:00', ConquestState.CLOSE, '2024-06-10T00:00:00'],
  ] as const;
  for (const [time] of changes) turnTo(time);
  expect(own.told('onConquestPhaseChange').map(({ phase, nextPhaseTime }) => [phase, nextPhaseTime])).toEqual(
    changes.map(([, phase, next]) => [phase, momentOf(next)]),
  );
});

test('the debug tools bring the next phase at once, and the times that clients hear fit', () => {
  const { server, own, info } = enter();
  own.ask('conquestEnroll', {});
  // Two steps lead from READY through LOCK to BATTLE.
  own.ask('conquestNextPhase', {});
  own.ask('conquestNextPhase', {});
  const { phase, nextPhaseTime } = info().activityInfo;
  // Both times are in seconds, so dividing by 60 gives the 15 minutes from 20:00 to 20:15;
  // rounding absorbs what little time has passed.
  expect([phase, Math.round((nextPhaseTime - server.now()) / 60)]).toEqual([ConquestState.BATTLE, 15]);
  own.ask('conquestNextPhase', {});
  // The neighbours have fought all of it all the same.
  expect(wildsBoard.list(server)).toHaveLength(39);
});

test('one enrols once, while the lists are open, and the next event names the winners of this one', () => {
  const { own, turnTo, info } = enter();
  expect(own.ask('conquestEnroll', {})).toMatchObject({ errorcode: 0, combatRankOf: expect.any(Number) });
  expect(own.ask('conquestEnroll', {})?.errorcode).toBe(13003);
  turnTo('2024-06-04T20:00:00');
  expect(own.ask('conquestEnroll', {})?.errorcode).toBe(13002);
  expect(own.ask('conquestLiking', {})?.errorcode).not.toBe(0);
  turnTo('2024-06-05T00:00:00');
  // Monday's event closes as Wednesday's opens: the old enrolment no longer counts, while the
  // winners are now named.
  expect(info()).toMatchObject({ myInfo: { isEnroll: false }, lastTopPlayer: { serverId: 2 }, lastTopClan: { serverId: 2 } });
  expect(own.ask('conquestLiking', {})).toMatchObject({ errorcode: 0, stone: 30 });
  expect(own.ask('conquestLiking', {})?.errorcode).toBe(13015);
});

test('a clock that is put right takes nobody off the new lists', () => {
  const { own, turnTo, info } = enter();
  turnTo('2024-06-05T00:00:05');
  own.ask('conquestEnroll', {});
  // Back before midnight and over it again: the second crossing must not start the lists afresh,
  // or the enrolment made at 00:00:05 would be lost.
  turnTo('2024-06-04T23:59:00');
  turnTo('2024-06-05T00:00:00');
  expect(info().myInfo.isEnroll).toBe(true);
});

test('once the lists are closed nobody changes sides, whichever clan he joins', () => {
  const { server, own, player, turnTo, info } = enter();
  const clan = clanOf(server, player) ?? expect.fail();
  const clanId = clan.info.guid;
  expect(info().myClanInfo).toMatchObject({ clanId });
  // He leaves before enrolling and so enters the event without a clan. Joining again during the
  // battle changes nothing until the next event begins.
  leave(server, clan, player);
  own.ask('conquestEnroll', {});
  turnTo('2024-06-04T20:10:00');
  join(server, clan, player);
  expect(info().myClanInfo).toMatchObject({ clanId: '', score: 0, rankOf: -1 });
  expect(own.ask('getConquestClanScoreRank', { from: 1, to: 9 })).toMatchObject({ myClanRankOf: -1, clanRanks: expect.anything() });
  turnTo('2024-06-05T00:00:00');
  expect(info().myClanInfo).toMatchObject({ clanId });
});

/** Has beaten ten monsters, and won something with the last. */
const fight = ({ server, own, player, turnTo }: ReturnType<typeof enter>, time: string) => {
  // The lists must still be open here, so the caller's clock has to stand before the lock, and the
  // time passed in should lie within the battle.
  own.ask('conquestEnroll', {});
  turnTo(time);
  for (let fallen = 0; fallen < 10; fallen++) {
    // Ten defeats at 2 points each make 20.
    bookDefeat(server, player, 2);
    noteMonster(server, player, 1, true);
  }
  putInBasket(server, player, '420001');
};

test('what a task brings is paid once, into the basket or to the player; so are the prizes of the places', () => {
  const played = enter();
  const { own, turnTo, info } = played;
  fight(played, '2024-06-04T20:01:00');
  expect(own.ask('conquestFinishTask', { taskId: 2 })?.errorcode).toBe(13010);
  // Without a claim flag the reward joins what the fight has already put into the basket. The task
  // then counts as paid, so asking for it directly is refused as well.
  expect(own.ask('conquestFinishTask', { taskId: 1 })?.unclaimedReward).toHaveLength(2);
  expect(own.ask('conquestFinishTask', { taskId: 1, claim: 1 })?.errorcode).toBe(13011);
  // Places are still open while the battle lasts; the same request succeeds once it is over.
  expect(own.ask('conquestClaimRankReward', { type: 2 })?.errorcode).toBe(13012);
  turnTo('2024-06-04T20:15:00');
  expect(info().myInfo).toMatchObject({ playerKillRankOf: expect.any(Number), clanScoreRankOf: expect.any(Number) });
  for (const type of [1, 2]) {
    expect(own.ask('conquestClaimRankReward', { type })).toMatchObject({ errorcode: 0, bonusesResult: expect.anything() });
    expect(own.ask('conquestClaimRankReward', { type })?.errorcode).toBe(13011);
  }
});

test('whatever was not taken by midnight comes by mail, once', () => {
  const played = enter('2024-06-05T09:00:00');
  const { player, turnTo, info } = played;
  fight(played, '2024-06-06T20:01:00');
  turnTo('2024-06-07T00:00:00');
  // A further ten minutes would bring any second delivery to light.
  turnTo('2024-06-07T00:10:00');
  const letters = player.info.mails.filter(({ senderName }) => senderName === '八荒探秘');
  // One letter each for the basket, the clan's place and his own place; the comparison also fixes
  // their order.
  expect(letters.map(({ title }) => title)).toEqual(['八荒探秘奖励', '八荒探秘帮派奖励', '八荒探秘名次奖励']);
  expect(letters.every(({ attaches }) => attaches.length > 1)).toBe(true);
  expect(info().unclaimedReward).toEqual([]);
});

test('a clan that ends when the battle is over keeps its place: its members have their prize, and nobody moves up', () => {
  const played = enter();
  const { server, own, player, turnTo } = played;
  fight(played, '2024-06-04T20:01:00');
  turnTo('2024-06-04T20:15:00');
  const places = () => own.ask('getConquestClanScoreRank', { from: 1, to: 9 })?.clanRanks?.map(({ clanId, rankOf }) => [clanId, rankOf]);
  const before = places();
  // The battle is over, so the places stand. A list drawn up again from the clans that still exist
  // would lose this one and move the others up.
  dissolve(server, clanOf(server, player) ?? expect.fail());
  expect(places()).toEqual(before);
  turnTo('2024-06-05T00:00:00');
  expect(player.info.mails.map(({ title }) => title)).toContain('八荒探秘帮派奖励');
});

test('whoever is first gets a palace; the first clan flies the flag of the wilds for a week', () => {
  const { server, own, turnTo } = enter();
  const flown = () => new Map(clans(server).map(({ info }) => [info.guid, info.flag]));
  // Read before anybody has won, to compare with once the week has passed.
  const before = flown();
  turnTo('2024-06-04T20:15:00');
  const [best] = wildsBoard.list(server);
  expect(holders(server).find(({ palaceId }) => palaceId === 2)?.playerId).toBe(best?.player.info.base.guid);
  expect([...flown().values()].filter(flag => flag === 6)).toHaveLength(1);
  // Counted from the battle on the 4th, more than seven days have gone by.
  turnTo('2024-06-12T09:00:00');
  own.ask('settime', { day: 0, hour: 0, min: 0, sec: 1 });
  expect(flown()).toEqual(before);
});

test('who has won one event has won nothing of the next, though nobody came until that was over as well', () => {
  const { server, own, player, turnTo } = enter();
  own.ask('conquestEnroll', {});
  turnTo('2024-06-04T20:10:00');
  // 5000 defeats at 2 points make 10000, meant to put him ahead of every neighbour.
  for (let fallen = 0; fallen < 5000; fallen++) bookDefeat(server, player, 2);
  // This jump passes the end of the first battle and of the second, on the 6th at 20:15, so both
  // have to be settled in one go, each from its own standings.
  turnTo('2024-06-06T20:30:00');
  // Two rolls, one for each event: he won the first and never enrolled for the second.
  expect(rollFor(server, 2).map(({ playerId }) => playerId === player.info.base.guid)).toEqual([true, false]);
});

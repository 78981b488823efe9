/*
 * Plays the contest on a test server through the requests that a client would send, and checks
 * replies, mails, rankings and records. A test begins while the lists are open or jumps to a
 * chosen moment, then turns the clock through the phases. The order matters: matches are refused
 * before the fight phase, and fights before a buff is bought. Some tests reach into the server's
 * state to set up a case that would otherwise take long play.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { phaseOf } from '../../player/calendar';
import { clanOf, clans, join, makeClan } from '../../player/clans';
import { setLevel } from '../../player/level';
import { neighbours } from '../../player/neighbours';
import { enterClanAt, enterWithThings, momentOf } from '../../player/testing';
import { changeValue } from '../../player/values';
import { BarePlayer, startServer } from '../../testing';
import { soloDays, soloState } from './calendar';
import { fighterOf, soloPlayers, teamOf } from './solo';

// Each row gives a moment, the state expected then and the end of that state. The rows for
// 20:59:59 and 21:00:00 show that the end already belongs to the next state.
test.each([
  ['2024-06-02T00:00:00', soloState.signUp, '2024-06-03T09:00:00'],
  ['2024-06-03T09:30:00', soloState.locked, '2024-06-03T10:00:00'],
  ['2024-06-04T20:59:59', soloState.fight, '2024-06-04T21:00:00'],
  ['2024-06-04T21:00:00', soloState.results, '2024-06-05T00:00:00'],
  // The second round of the week lasts until the first of the next one.
  ['2024-06-08T12:00:00', soloState.results, '2024-06-09T00:00:00'],
])('at %s the contest is in state %i until %s', (now, state, until) => {
  const { server } = startServer();
  // Adding the difference to the offset makes server.now() land on the wanted moment, whatever the
  // clock said before.
  server.world.clockOffset += momentOf(now) - server.now();
  expect(phaseOf(server, soloDays)).toMatchObject({ state, until: momentOf(until) });
});

/** While the lists are open. */
const enter = () => enterClanAt('2024-06-02T12:00:00');

/** Fights the weakest each time, until the run is over. */
const fightOut = (own: BarePlayer) => {
  for (;;) {
    // The cards come from strong to weak, so the last is the weakest. They are asked for again
    // each time because a win changes who stands ready.
    const opponentId = own.ask('clanSoloGetInfo', {})?.opponentPlayers.at(-1)?.playerId ?? '';
    const reply = own.ask('clanSoloFight', { opponentId });
    // An error or a missing reply also stops the loop, which would otherwise repeat the same
    // refused request.
    if (!reply || reply.errorcode || reply.isEnd) return reply;
  }
};

test('a run asks for a draught, leads from one opponent to the next, and ends with the first defeat', () => {
  const { server, own, player, turnTo } = enter();
  // The lists are still open at this point, so there is nobody to be matched with yet.
  expect(own.ask('clanSoloFightMatch', {})?.errorcode).not.toBe(0);
  turnTo('2024-06-03T09:00:00');
  turnTo('2024-06-03T10:00:00');
  const { opponentPlayers = [] } = own.ask('clanSoloFightMatch', {}) ?? {};
  const isStronger = opponentPlayers.map(({ combatPower }) => Number(combatPower) > Number(player.info.base.combatPower));
  // One stronger opponent and two weaker ones, from strong to weak: the choice that opponentsOf
  // makes when there are enough on both sides.
  expect(isStronger).toEqual([true, false, false]);
  const first = { opponentId: opponentPlayers[0]?.playerId ?? '' };
  // Refused, since the run has no buff yet.
  expect(own.ask('clanSoloFight', first)?.errorcode).not.toBe(0);
  own.ask('clanSoloBuyBuff', { buffId: 1 });
  expect(own.ask('clanSoloFight', { opponentId: opponentPlayers[2]?.playerId ?? '' })).toMatchObject({
    onceWinCount: 1,
    isEnd: false,
    energy: 490,
  });
  const reply = fightOut(own);
  // The 100 is the pay for a run that came from a match; a challenge would have brought 200.
  expect(reply).toMatchObject({ isFighting: false, prestige: 100 });
  // This was the player's one run, so his score in the ranking has to equal that of the run.
  expect(soloPlayers(server).find(({ one }) => one === player)?.score).toBe(reply?.winScoreChange);
});

test('whoever is still fighting when the time is up has done what he could, and is paid for it', () => {
  const { own, clock, turnTo } = enter();
  turnTo('2024-06-03T10:00:00');
  turnTo('2024-06-04T20:59:00');
  own.ask('clanSoloFightMatch', {});
  // From 20:59:00 this leads to 21:00:01, just past the end of the fight phase.
  clock.turn(61_000);
  // No buff was bought and no fight fought, yet the open run is closed and paid like any other
  // match.
  expect(own.ask('clanSoloGetInfo', {})?.clanSoloMyselfInfo).toMatchObject({ prestige: 100 });
});

// The second row passes midnight, turns back to 23:59 and reaches midnight again, so a prize tied
// merely to that moment would be sent twice.
test.each([
  ['while the server slept', ['2024-06-06T12:00:00', '2024-06-06T13:00:00']],
  ['before a clock was put right', ['2024-06-04T21:00:00', '2024-06-05T00:00:05', '2024-06-04T23:59:00', '2024-06-05T00:00:00']],
])('what was won %s is sent once', (_when, times) => {
  const { server, own, player, turnTo } = enter();
  turnTo('2024-06-03T10:00:00');
  own.ask('clanSoloFightMatch', {});
  own.ask('clanSoloBuyBuff', { buffId: 1 });
  fightOut(own);
  for (const time of times) turnTo(time);
  const titles = player.info.mails.map(({ title }) => title);
  // The personal prize and that of the clan are separate letters, told apart by their titles, and
  // each is counted by itself.
  expect(titles.filter(title => title === '单刀赴会个人奖励')).toHaveLength(1);
  expect(titles.filter(title => title === '单刀赴会帮派奖励')).toHaveLength(1);
  // The strongest clan wins, and rises.
  expect(clans(server).map(({ info }) => info.phase)).toEqual([2, 1, 1]);
});

test.each([
  ['on the day that somebody first had its level', []],
  ['while the lists were open', ['2024-06-02T13:00:00']],
])('members have their part in the prize of the clan when the server fell asleep %s', (_when, times) => {
  const { player, turnTo } = enter();
  // The first row has no stop in between: the clock leaps from noon on the 2nd over the whole
  // fight phase. The second row adds a stop while the lists are open.
  for (const time of [...times, '2024-06-05T12:00:00']) turnTo(time);
  expect(player.info.mails.filter(({ title }) => title === '单刀赴会帮派奖励')).toHaveLength(1);
});

test('neighbours fight on when there is a player in each clan', () => {
  const entered = enter();
  const { server, turnTo } = entered;
  for (const { clan } of clans(server).slice(1)) {
    const { guid } = new BarePlayer(entered).enter(clan.info.guid).info.base;
    join(server, clan, server.world.players.get(guid) ?? expect.fail());
  }
  turnTo('2024-06-03T10:00:00');
  turnTo('2024-06-04T20:59:00');
  // The test itself asks for no fight and lets in just one player for each further clan, so a
  // ranking this long has to include neighbours.
  expect(soloPlayers(server).length).toBeGreaterThan(20);
});

test("clans of two don't keep anybody from a clan with people, however many there are", () => {
  const { server, own, player, turnTo } = enter();
  const strays = neighbours(server).filter(one => !clanOf(server, one));
  // Each round takes two strays off the list, so an odd one is left without a clan. The clans are
  // founded before the lists close, in time to take part.
  for (let number = 0; strays.length > 1; number++) {
    const [leader = expect.fail(), member = expect.fail()] = strays.splice(0, 2);
    const clan = makeClan(server, leader, { name: `空帮${number}`, flag: 1, needApply: 0, notice: '', declaration: '' });
    join(server, clan, member);
  }
  turnTo('2024-06-03T10:00:00');
  const sizes = Array.from({ length: 40 }, () => {
    const { opponentClanInfo } = own.ask('clanSoloFightMatch', {}) ?? {};
    // An open run would have the next match refused, and without stamina it would cost an item.
    // Clearing the one and refilling the other lets 40 matches follow each other.
    Object.assign(fighterOf(server, player), { run: undefined, physical: 1 });
    return Number(opponentClanInfo?.number);
  });
  // Clans of two do turn up, but more than half of the 40 draws must find more than 10 members.
  // With equal chances the many small clans could crowd out the large ones.
  expect(sizes).toContain(2);
  expect(sizes.filter(size => size > 10).length).toBeGreaterThan(20);
});

test('gifts, goods and thanks are for whoever may come to the contest', () => {
  const { server, player } = enterWithThings();
  const ask = () => [
    player.ask('clanSoloGiftBuy', { giftId: 1 })?.errorcode,
    player.ask('clanSoloGoodsBuy', { goodsId: 1, count: 1 })?.errorcode,
    player.ask('clanSoloLike', {})?.errorcode,
  ];
  // The results are shown.
  server.world.clockOffset += momentOf('2024-06-08T12:00:00') - server.now();
  expect(ask()).toEqual([PErrCode.clan_solo_no_join, PErrCode.clan_solo_no_join, PErrCode.clan_solo_no_join]);
  player.ask('directLevel', { targetLevel: 60 });
  // The same three requests now pass, which also shows that the refusals before used up neither a
  // limit nor the one thanks.
  expect(ask()).toEqual([0, 0, 0]);
});

test('members below its level neither fight for the clan nor have a part in what it has done', () => {
  const { server, own, player, turnTo } = enter();
  turnTo('2024-06-03T10:00:00');
  setLevel(server, player, 20);
  // Taken away by hand, so that the player is a member of a listed team without being admitted
  // himself.
  delete player.info.clanSoloOpen;
  const team = teamOf(server, player) ?? expect.fail();
  // Enough runs for a task of the clan, so that the refused claim is due to the missing admission
  // and not to a lack of tasks.
  team.fightCount = 100;
  const claim = () => own.ask('clanSoloFinishTask', { type: 2 })?.errorcode;
  const fight = () => own.ask('clanSoloFightMatch', {})?.errorcode;
  expect([claim(), fight()]).toEqual([PErrCode.clan_solo_no_join, PErrCode.clan_solo_no_join]);
  // Reaching the level opens the contest again, and both requests pass without any change to the
  // team.
  setLevel(server, player, 36);
  expect([claim(), fight()]).toEqual([0, 0]);
});

test('packs for fighters cost vouchers, so many a day; the dear ones wait for another', () => {
  const { server, own, player } = enter();
  changeValue(server, player, 'chance', 1000);
  const buy = (id: number) => own.ask('buyGiftWithChance', { id })?.errorcode;
  // Bought from left to right: 317 is locked at first, 314 passes once and then meets its daily
  // limit, and 316 opens 317. Here 12205 is the answer to both kinds of refusal.
  expect([buy(317), buy(314), buy(314), buy(316), buy(317)]).toEqual([12205, 0, 12205, 0, 0]);
  // The last message lists all that was bought so far. The two refused attempts have left no trace
  // in it.
  expect(own.told('onClanSoloPayGift').at(-1)?.clanSoloBuyGift).toEqual([
    { cfgId: 7, count: 1 },
    { cfgId: 9, count: 1 },
    { cfgId: 10, count: 1 },
  ]);
});

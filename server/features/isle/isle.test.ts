/*
 * Drives the isle's feature through a started test server: players send requests as a client
 * would, the clock is turned by hand, and answers or kept state are compared. The tests begin with
 * arrive, which puts a clan member at eleven on a chosen day of the isle's week. From there they
 * move through opening hours, the nightly booking, the Sunday of claims and the Monday of mails,
 * so the order of clock turns and requests matters. Where playing would take too long or depend on
 * luck, they write straight into the kept isle.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { changeValue } from '../../player/values';
import { BarePlayer, startServer } from '../../testing';
import { isleOf } from './isle';

/**
 * Milliseconds, as clock.turn and Date count; server.now() counts in seconds.
 */
const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;

/** A member of the neighbours' strongest clan, on a day of the isle's week (from 0 for Monday) at eleven. */
const arrive = (weekday: number) => {
  const world = startServer();
  const { server, clock } = world;
  const player = new BarePlayer(world);
  player.enter();
  player.ask('setActivationSkip', {});
  // The default is evaluated only when the list is empty, so a missing role fails here and the
  // rest can take it as present.
  const [role = expect.fail()] = server.world.rolesOf('angler');
  player.ask('joinClan', {});
  const date = new Date(clock.now());
  // Goes forward to Monday, then on by weekday: from a Tuesday (2) it is (8 - 2) % 7 = 6 days,
  // from a Sunday (0) it is 1, from a Monday 0.
  date.setDate(date.getDate() + ((8 - date.getDay()) % 7) + weekday);
  clock.turn(date.setHours(11, 0, 0, 0) - clock.now());
  // isleOf creates the isle on first use, so a test can write to it before the player has landed.
  const isle = () => isleOf(server, role);
  return { ...world, player, role, isle };
};

test('the isle is open by day from Monday to Saturday, and for members of a clan; pills keep off its mist', () => {
  const { player, clock, isle } = arrive(0);
  const land = () => player.ask('enterDomainActivity', {})?.errorcode;
  expect(land()).toBe(0);
  // From eleven to 23:00, when the isle is closed; the same turn again leads to eleven on Tuesday.
  clock.turn(12 * hour);
  expect(land()).toBe(PErrCode.domain_monster_not_openTime);
  clock.turn(12 * hour);
  expect(land()).toBe(0);
  const [pills = expect.fail()] = player.ask('addItem', { protoId: 120033, count: 2 })?.itemInserts ?? [];
  const instId = pills.itemInst?.item?.id ?? 0;
  expect(player.ask('useitem', { instId, count: 2 })?.effectResult?.bonusesResultArr).toEqual([{ inserts: [], brumeIslePower: 20 }]);
  // The two pills bring 20 on top of 30: changeBreath adds without a ceiling, and only natural
  // growth stops at energyMax.
  expect(isle().energy).toBe(50);
  player.ask('leaveClan', {});
  expect(land()).toBe(PErrCode.domain_monster_is_not_clan);
  // The jetty offers its gifts to everybody.
  expect(player.ask('buyFreeGift', { id: 120, giftId: 1 })?.errorcode).toBe(0);
});

test('what is held in the heart of the isle is booked at night, and forty finds there begin the next day there', () => {
  const { player, clock, isle } = arrive(1);
  player.ask('testsetzoneLevel', { level: 3, searchCnt: 9 });
  isle().tempZoneInfo.pRandNum = 1000;
  expect(player.ask('enterDomainActivity', {})?.errorcode).toBe(0);
  for (let count = 0; count < 40; count++) {
    // Refilled each round, so that forty explorations do not run out of stamina; clearing the
    // events removes the camp that every tenth step brings.
    isle().energy = 30;
    isle().eventList = [];
    expect(player.ask('toSearch', {})?.errorcode).toBe(0);
    expect(player.ask('zoneEventDone', { toSkip: 1 })?.errorcode).toBe(0);
  }
  // Counted from 9, forty steps end at 49, which is no multiple of ten, so no camp is left to be
  // dealt with.
  expect(player.ask('zoneEventDone', { toSkip: 1 })?.errorcode).toBe(PErrCode.domain_monster_is_not_event);
  // Safe for half an hour; fifty minutes later he would be beaten.
  clock.turn(70 * minute);
  // Thirty minutes of safety, then an attack every ten: those at 40, 50, 60 and 70 minutes each
  // take a fifth of 100, which leaves 20.
  expect(isle()).toMatchObject({ zoneLevel: 3, finalhp: 20 });
  // Enough vigour to last until closing; beaten earlier, he would not be there for the nightly
  // booking.
  isle().finalhp = 10_000;
  clock.turn(10 * hour);
  // The 1000 points held are booked at one and a half times their worth. factorOf gives that for
  // 49 steps with a markup of 0.1: 1 + floor(50 / 10) * 0.1.
  expect(isle()).toMatchObject({ zoneLevel: 2, pRankNum: 1500 });
  clock.turn(13 * hour);
  expect(isle()).toMatchObject({ zoneLevel: 3, safeTime: 0, openDay: expect.any(Number) });
  // Whoever goes about without having landed is found there all the same.
  expect(player.ask('toSearch', {})?.errorcode).toBe(0);
  // Again four attacks, so the safe time ran from this first search and not from the morning.
  clock.turn(70 * minute);
  expect(isle()).toMatchObject({ zoneLevel: 3, finalhp: 20 });
});

test('a marked monster is fought by the neighbours, and its reward waits for who has marked it', () => {
  const { player, clock, isle } = arrive(2);
  player.ask('enterDomainActivity', {});
  // Far more than one fight can take off, so the monster survives and can be marked.
  const health = 1_000_000;
  Object.assign(isle(), { eventList: [{ type: 1, id: 1 }], curMonsterHP: health, curMonsterMaxHP: health });
  expect(player.ask('markMonsterHelp', {})?.errorcode).toBe(PErrCode.domain_monster_is_not_battle_not_mark);
  // Even a lost fight pays one soul, and it starts the wait that refuses the next blow.
  expect(player.ask('zoneEventDone', {})).toMatchObject({
    errorcode: 0,
    propertyItem: { id: 208, count: 1 },
    battleResult: { isWin: false },
  });
  expect(player.ask('zoneEventDone', {})?.errorcode).toBe(PErrCode.domain_monster_is_not_cd);
  expect(player.ask('markMonsterHelp', {})?.errorcode).toBe(0);
  expect(player.ask('getMarkMonsterDieBonuses', {})?.errorcode).toBe(PErrCode.domain_monster_is_help_not_monster_die);
  clock.turn(5 * hour);
  // The fallen monster no longer stands in the way and counts as one exploration, while its mark
  // stays until the reward is fetched.
  expect(isle()).toMatchObject({ eventList: [], searchCnt: 1, moarkMonsterList: [{ monsterCURHP: 0 }] });
  expect(player.ask('getMarkMonsterDieBonuses', {})?.errorcode).toBe(0);
  expect(player.ask('getMarkMonsterDieBonuses', {})?.errorcode).toBe(PErrCode.domain_monster_is_not_monstermark);
});

test('a monster that somebody has marked who does not come any more is gone with its week', () => {
  const { player, role, isle, ...world } = arrive(2);
  const { server, clock } = world;
  const mate = new BarePlayer(world);
  mate.enter('mate');
  mate.ask('setActivationSkip', {});
  changeValue(server, role, 'stone', 1000);
  player.ask('leaveClan', {});
  // No neighbour comes in who would fell it.
  const clanId = player.ask('createClan', { name: '空山', flag: 1, notice: '', declaration: '', needApply: 0 })?.clanInfo?.guid;
  mate.ask('joinClan', { clanId });
  // Only after the mate is in, since from now on joining needs consent.
  player.ask('clanEditInfo', { needApply: 1 });
  isle().moarkMonsterList = [{ monsterConfigID: 1, monsterCURHP: 9, monsterMAXHP: 9 }];
  player.close();
  const marks = () => mate.ask('getClanMarkMonsterList', {})?.markMonsterHelp;
  expect(marks()).toHaveLength(1);
  clock.turn(7 * day);
  expect(marks()).toEqual([]);
});

test('prizes are claimed on Sunday, once, or come by mail', () => {
  const { player, clock, role, isle } = arrive(5);
  isle().pRankNum = 100_000;
  expect(player.ask('getDomainPRank', { from: 0, to: 1 })?.bonusesState).toBe(0);
  clock.turn(day);
  expect(player.ask('getDomainPRank', { from: 0, to: 1 })).toMatchObject({ rankOf: 1, bonusesState: 1 });
  expect(player.ask('getDomainPRank', { isTake: 0 })?.bonusesResult?.inserts.length).toBeGreaterThan(0);
  expect(player.ask('getDomainPRank', { isTake: 0 })?.errorcode).toBe(PErrCode.domain_monster_is_take_rank);
  clock.turn(day);
  // His own prize was claimed on Sunday, so only the clan's is left to be mailed.
  expect(role.info.mails.map(({ title }) => title).filter(title => title.startsWith('雾影岛'))).toEqual(['雾影岛帮派奖励']);
  expect(isle()).toMatchObject({ pRankNum: 0, rankOf: 0 });
});

test('nobody claims his prize in the second in which the isle closes before those in its heart are home', () => {
  const { player, clock, isle, ...world } = arrive(5);
  const mate = new BarePlayer({ clock, ...world });
  mate.enter('mate');
  isle().pRankNum = 200_000;
  player.ask('testsetzoneLevel', { level: 3, searchCnt: 0 });
  isle().tempZoneInfo.pRandNum = 100_000;
  isle().finalhp = 10_000;
  const [other = expect.fail()] = world.server.world.rolesOf('mate');
  isleOf(world.server, other).pRankNum = 250_000;
  // Turns exactly to closing time. The 100,000 held in the core must be booked first: 200,000 +
  // 100,000 beats the mate's 250,000, and he comes second. Booked too late, he would be first.
  clock.turn(new Date(clock.now()).setHours(22, 0, 0, 0) - clock.now());
  expect(mate.ask('getDomainPRank', { isTake: 0 }, 10)).toMatchObject({ errorcode: 0, rankOf: 2 });
});

test('who goes over to the best clan when the isle has closed has his share of what his own has won, and no other', () => {
  const { player, clock, isle } = arrive(5);
  isle().pRankNum = 100_000;
  clock.turn(day);
  const prize = () => player.ask('getDomainGRank', { from: 0, to: 1 });
  const earned = prize();
  expect(earned).toMatchObject({ rankOf: expect.toSatisfy(place => place > 1), bonusesState: 1 });
  const best = player.ask('getDomainGRank', { from: 0, to: 200 })?.ranks?.[0];
  player.ask('leaveClan', {});
  player.ask('joinClan', { clanId: best?.clanId });
  clock.turn(2 * minute);
  expect(player.ask('getMyClanInfo', {})?.clanInfo?.guid).toBe(best?.clanId);
  // The standing frozen at closing lists each clan's members, and his place is looked up there,
  // not by the clan he is in now.
  expect(prize()).toEqual(earned);
  expect(player.ask('getDomainGRank', { isTake: 0 })?.errorcode).toBe(0);
  // Whoever is refused is told nothing else.
  const news = () => player.told('activityStateChanged').length;
  const before = news();
  expect(player.ask('getDomainGRank', { isTake: 0 })?.errorcode).toBe(PErrCode.domain_monster_is_take_rank);
  expect(news()).toBe(before);
});

test('no place changes when the isle has closed, whoever is sent away, grows, comes to a clan or ends his own', () => {
  const { server, player, clock, role, isle } = arrive(0);
  const found = (name: string) => player.ask('createClan', { name, flag: 1, notice: '', declaration: '', needApply: 0 });
  player.ask('leaveClan', {});
  changeValue(server, role, 'stone', 2000);
  found('空山');
  clock.turn(5 * day);
  isle().pRankNum = 24_100;
  clock.turn(12 * hour);
  // Reduced to ids and scores, so that order and points are compared and nothing else in the rows.
  const places = () => [
    player.ask('getDomainPRank', { from: 1, to: 200 })?.ranks?.map(({ guid, score }) => [guid, score]),
    player.ask('getDomainGRank', { from: 0, to: 200 })?.ranks?.map(({ clanId, score }) => [clanId, score]),
  ];
  const before = places();
  for (const { playerId } of player.ask('getMyClanInfo', {})?.clanMember ?? []) player.ask('clanKickMember', { playerId });
  player.ask('dissolveClan', {});
  found('听雨楼');
  clock.turn(11 * hour);
  expect(player.ask('getMyClanInfo', {})?.clanInfo?.number).toBeGreaterThan(10);
  expect(places()).toEqual(before);
  clock.turn(15 * hour);
  // The clan he won with is dissolved, yet the frozen standing still names him as a member.
  expect(role.info.mails.map(({ title }) => title)).toContain('雾影岛帮派奖励');
});

test('a fallen monster whose reward is claimed when the isle has closed moves no clan up', () => {
  const { player, clock, isle } = arrive(5);
  player.ask('enterDomainActivity', {});
  const mark = { playerId: 'angler', monsterConfigID: 9, monsterCURHP: 0, monsterMAXHP: 1, name: '', time: 0 };
  Object.assign(isle(), { moarkMonsterList: [mark] });
  clock.turn(day);
  const tokens = () => player.ask('getDomainGRank', { from: 0, to: 200 })?.ranks;
  const before = tokens();
  // The claim succeeds, but once the standing is frozen tokensOf reads from it, so new tokens no
  // longer show.
  expect(player.ask('getMarkMonsterDieBonuses', {})).toMatchObject({ errorcode: 0, gRankNum: 0 });
  expect(tokens()).toEqual(before);
});

test('packs cost vouchers: some wait for another one, and merchants take theirs along when they leave', () => {
  const { server, player, role, clock, isle } = arrive(0);
  changeValue(server, role, 'chance', 500);
  const buy = (id: number, index?: number) => player.ask('buyGiftWithChance', { id, index })?.errorcode;
  // The calls run from left to right: 337 waits for 336, 340 needs a merchant, and 330 can be
  // bought only once.
  expect([buy(337), buy(340), buy(330), buy(330)]).toEqual([12205, 12205, 0, 12205]);
  expect([buy(336), buy(337)]).toEqual([0, 0]);
  const visit = (minutes: number) => ({ time: server.now() + 60 * minutes, giftArr: [{ id: 1001, buycnt: 0 }] });
  isle().specialBusines = [visit(10), visit(20)];
  // The first has left, and the second stands in its place.
  clock.turn(11 * minute);
  expect([buy(340, 1), buy(340, 1)]).toEqual([0, 12205]);
  // One message for each purchase that succeeded: 330, 336, 337 and 340.
  expect(player.told('onDomainGiftBonuses')).toHaveLength(4);
});

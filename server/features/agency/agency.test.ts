/*
 * Follows guards who are sent out for goods, at home and at the neighbours'. `open` gives a player
 * with an unlocked agency, and requests then move guards between `restMouse` and the slots of
 * `resource`. The goods come closer as the clock is turned, and the tests look at what was pushed
 * to the client, what a visit returns and what the record holds. Several depend on who is looking:
 * results are pushed to somebody inside the haven and otherwise wait for his next visit.
 */
import { expect, test } from 'vitest';
import type { ActivityHaven, HavenSlot } from '#generated/messages';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import type { Player } from '../../core/world';
import { refreshRole } from '../../player/refresh';
import { unlockSystems } from '../../player/systems';
import { changeValue } from '../../player/values';
import { BarePlayer, startServer } from '../../testing';
import { findAgency } from './agency';

/**
 * In milliseconds, for `clock.turn`.
 */
const hour = 3600_000;
/**
 * What the first slot brings: 16 of these for one trip.
 */
const flags = 120016;

/** Somebody whose agency has just opened, with so many guards more. */
const open = (guards = 0, options: Parameters<typeof startServer>[0] = {}) => {
  const joined = startServer(options);
  const client = new BarePlayer(joined);
  const { guid } = client.enter().info.base;
  const player = joined.server.world.players.get(guid) ?? expect.fail();
  unlockSystems(joined.server, player, true);
  // Looked up anew at each call, so a test reads the present record even after days have passed.
  const agency = () => findAgency(player) ?? expect.fail();
  // One guard is there from the start, so `open(1)` gives two. Those hired and those at home must
  // grow together, or a guard would be missing who was never sent out.
  agency().totalMouse += guards;
  agency().restMouse += guards;
  return { ...joined, client, player, guid, agency };
};
/**
 * The slots are numbered from 1 and the list from 0.
 */
const slotOf = ({ resource }: ActivityHaven, id: number): HavenSlot => resource[id - 1] ?? expect.fail();
const countOf = ({ info }: Player, protoId: number) => info.items.find(item => item.protoId === protoId)?.count ?? 0;

test('a guard brings the first flags home in a minute: whoever looks has them at once, everybody else with the next visit', () => {
  const { client, clock, player, agency } = open(1);
  client.ask('enterHaven', {});
  // Three are asked for and two are there.
  expect(client.ask('gatheringHavenResources', { id: 1, mouseCount: 3 })?.errorcode).toBe(1252);
  client.ask('gatheringHavenResources', { id: 1, mouseCount: 1 });
  // One guard needs 60 seconds: after 59 nothing has come, and the next second brings the goods.
  clock.turn(59_000);
  expect(countOf(player, flags)).toBe(0);
  clock.turn(1000);
  expect(countOf(player, flags)).toBe(16);
  expect(client.told('activityGetItems')).toHaveLength(1);
  // The guard is home again, and one trip by one guard has cost 1 of stamina.
  expect(agency()).toMatchObject({ restMouse: 2, staminaConsumed: 1, historyRecords: [{ itemId: 302 }] });
  expect(slotOf(agency(), 1).itemId).toBe(0);

  // Two walk twice as fast.
  client.ask('gatheringHavenResources', { id: 2, mouseCount: 2 });
  client.ask('exitHaven', {});
  // Half the minute is enough for two guards. The player has left, so nothing is pushed, and the
  // count of messages stays at 1.
  clock.turn(31_000);
  expect(client.told('activityGetItems')).toHaveLength(1);
  const reply = client.ask('enterHaven', {});
  // What lies in the second slot may be an item or money, so both lists are taken together.
  expect([...(reply?.itemInserts ?? []), ...(reply?.moneyBounse ?? [])]).toHaveLength(1);
  expect(client.ask('enterHaven', {})).toMatchObject({ itemInserts: [], moneyBounse: [] });
  // Each guard is charged for himself: 1 for the first trip and 2 for the second.
  expect(agency().staminaConsumed).toBe(3);
  clock.turn(24 * hour);
  expect(agency().staminaConsumed).toBe(0);
});

test('goods stay where they are when the clock is set back, and come on from there', () => {
  const { client, clock, player, server, agency } = open();
  client.ask('enterHaven', {});
  client.ask('gatheringHavenResources', { id: 1, mouseCount: 1 });
  clock.turn(30_000);
  // A visit brings `route` up to date before it is read.
  client.ask('enterHaven', {});
  const { route } = slotOf(agency(), 1);
  // An hour back, in seconds. The way already gone must neither grow nor be undone by the
  // difference.
  server.world.clockOffset -= 3600;
  client.ask('enterHaven', {});
  expect(slotOf(agency(), 1).route).toBeCloseTo(route, 0);
  // 30 seconds were done before the change, and 31 more complete the minute.
  clock.turn(31_000);
  expect(countOf(player, flags)).toBe(16);
});

test('what a newcomer hires his second guard for is taken by nobody else', () => {
  const { client, agency, ...joined } = open();
  const guest = new BarePlayer(joined);
  const { guid } = guest.enter('guest').info.base;
  const visitor = joined.server.world.players.get(guid) ?? expect.fail();
  unlockSystems(joined.server, visitor, true);
  // `joined.guid` is the owner's; the `guid` declared above it is the guest's.
  const take = (id: number) => guest.ask('plunderingHavenResources', { targetPlayerId: joined.guid, id, mouseCount: 1 })?.errorcode;
  // The first slot is kept for the owner while he has a single guard, and the second is open to
  // guests.
  expect([take(1), take(2)]).toEqual([PErrCode.haven_special_resource_cannot_collected, 0]);
  agency().totalMouse++;
  agency().restMouse++;
  expect(client.ask('gatheringHavenResources', { id: 1, mouseCount: 1 })?.errorcode).toBe(0);
});

test('guards under way slow down when they get tired; at midnight they are rested, and adverts bring goods again', () => {
  const { client, clock, agency } = open(1);
  // One short of 40, the point at which guards get tired. The first of the two trips completes it.
  Object.assign(agency(), { staminaConsumed: 39, watchedAdCount: 3 });
  // So long a way that the guard is still out a day later: even at full pace a day covers 86400 of
  // it.
  slotOf(agency(), 2).route = 1e6;
  const pace = () => {
    // Reads the last state pushed for the second slot and not the present one, so it tells when
    // the server last reported a change.
    const { velocity, route } = client.told('activityStateChanged').at(-1)?.activityState.data?.activityHaven?.resource[1] ?? expect.fail();
    return [Number(velocity), 1e6 - Math.round(route)];
  };
  for (const id of [1, 2]) client.ask('gatheringHavenResources', { id, mouseCount: 1 });
  expect(pace()).toEqual([1, 0]);
  clock.turn(61_000);
  // The first guard comes home after 60 seconds and brings the stamina to 40. The report is made
  // at that moment, so it shows 60 steps done although 61 seconds have passed.
  expect(pace()).toEqual([0.85, 60]);
  clock.turn(24 * hour);
  expect(pace()[0]).toBe(1);
  // Searched from the end for a state with a haven in it, as later messages can be about other
  // activities.
  expect(client.told('activityStateChanged').findLast(({ activityState }) => activityState.data?.activityHaven)).toMatchObject({
    activityState: { data: { activityHaven: { watchedAdCount: 0 } } },
  });
});

test('whose goods a guard is sent to is saved together with who sends him: else a server that was killed kept the guard', () => {
  const { server, client, ...joined } = open();
  const { guid } = new BarePlayer({ server, ...joined }).enter('host').info.base;
  const host = server.world.players.get(guid) ?? expect.fail();
  unlockSystems(server, host, true);
  // Cleared, so that what is found in it below comes from this one request.
  server.world.players.touched.clear();
  expect(client.ask('plunderingHavenResources', { targetPlayerId: guid, id: 2, mouseCount: 1 })?.errorcode).toBe(0);
  expect(server.world.players.touched).toContain(guid);
});

test('goods are taken from others, also while the server rests, and please the spirits', () => {
  const { server, client, clock, agency, guid } = open(1);
  client.ask('enterHaven', {});
  // Two lists of players, separated by semicolons: three at random and four special ones.
  const [host = expect.fail(), ...others] = agency().randomPlayers.split(';');
  expect([others.length, agency().specialPlayers.split(';').length]).toEqual([2, 4]);
  expect(client.ask('getHavenResourceByPlayerId', { targetPlayerIdArr: new Array(8).fill(host) })?.errorcode).toBe(PErrCode.param_error);
  const goods = client.ask('enterRoomHaven', { roomPlayerId: host })?.resource.find(({ route }) => route === 450) ?? expect.fail();
  client.ask('plunderingHavenResources', { targetPlayerId: host, id: goods.id, mouseCount: 2 });
  expect(client.told('updateRoomHavenInfo').at(-1)).toMatchObject({ roomPlayerId: host });
  expect(client.ask('getHavencollectingInProgress', {})?.collectingInProgress).toMatchObject([{ targetPlayerId: host, winner: 2 }]);

  // The guards are under way when the world is saved. The new server takes over the same clock, so
  // the time that passes counts for the trip.
  const after = startServer({ saved: server.world.save(), clock });
  // A way of 450 takes two guards 225 seconds, so they are back within these 230.
  clock.turn(230_000);
  const player = after.server.world.players.get(guid) ?? expect.fail();
  // Brings the role up to date without a login.
  refreshRole(player, after.server);
  const own = findAgency(player);
  expect(own).toMatchObject({ restMouse: 2, treasureData: [{ progress: 10 }, { progress: 5 }, { progress: 5 }] });
  expect(findAgency(after.server.world.players.get(host) ?? expect.fail())?.historyRecords).toMatchObject([{ playerId: guid }]);
});

test('whoever comes to a neighbour after others have sent for everything finds new goods there', () => {
  const { client, clock, agency } = open(9);
  client.ask('enterHaven', {});
  const [host = expect.fail()] = agency().randomPlayers.split(';');
  // Slots that hold goods and to which no guard has been sent.
  const left = () =>
    client.ask('enterRoomHaven', { roomPlayerId: host })?.resource.filter(({ itemId, attacker }) => itemId && !attacker.mouseAmount) ?? [];
  for (const { id } of left()) client.ask('plunderingHavenResources', { targetPlayerId: host, id, mouseCount: 1 });
  expect(left()).toEqual([]);
  clock.turn(0.5 * hour);
  expect(left()).not.toEqual([]);
});

test('from the second day on neighbours come for what lies about; two guards win against one', () => {
  const { client, clock, agency } = open(1);
  const raided = () => agency().resource.filter(({ attacker }) => attacker.mouseAmount);
  // Still the first day, on which nobody comes.
  clock.turn(4 * hour);
  expect(raided()).toEqual([]);
  clock.turn(20 * hour);
  client.ask('enterHaven', {});
  const [slot = expect.fail()] = raided();
  // 2 stands for the side of the visitor, who came with one guard.
  expect(slot).toMatchObject({ winner: 2, velocity: '1' });
  client.ask('gatheringHavenResources', { id: slot.id, mouseCount: 2 });
  // The owner now wins, but against resistance: 1/3 instead of the pace of 2 that two guards have
  // alone.
  expect(slot).toMatchObject({ winner: 1, velocity: String(1 / 3) });
  expect(client.ask('gatheringRecall', { id: slot.id, mouseCount: 2 })?.errorcode).toBe(0);
  // Once the two are called back the visitor leads again, and both are home at once.
  expect([slot.winner, agency().restMouse]).toEqual([2, 2]);
});

test('the steward fetches all night what he was told to, until his day is over', () => {
  const { server, client, clock, player, agency } = open();
  clock.turn(73 * hour);
  expect(client.ask('activityAutoCollectionTrial', {})?.errorcode).toBe(0);
  // The trial is given once.
  expect(client.ask('activityAutoCollectionTrial', {})?.errorcode).toBe(1269);
  const everything = [2, 120008, flags, 120009, 120012, 120013, 120023, 120024, 120027, 120028];
  const start = (itemLevel: number, wanted = everything) =>
    client.ask('autoCollectionActivated', { isOpen: 1, setResource: wanted.map(itemId => ({ itemId, itemLevel })) })?.errorcode;
  // A level of 6 is refused, and so is a list that names the same goods twice. The three calls run
  // in this order, and the last one starts the work.
  expect([start(6), start(5, [flags, flags]), start(5)]).toEqual([1271, PErrCode.param_error, 0]);
  expect(agency().restMouse).toBe(0);
  clock.turn(10 * hour);
  const reply = client.ask('enterHaven', {});
  expect((reply?.itemInserts ?? []).length).toBeGreaterThan(3);
  // 25 hours in all, one more than his day. He stops by himself, and the guard who is still out
  // comes home afterwards.
  clock.turn(15 * hour);
  expect(agency()).toMatchObject({ autoCollectionTime: 0, isAutoCollectionActivated: 0 });
  clock.turn(4 * hour);
  expect(agency().restMouse).toBe(1);

  // Hired for money he stays longer, and whoever hires him again adds to that.
  changeValue(server, player, 'chance', 100);
  for (const id of [115, 116]) expect(client.ask('buyGiftWithChance', { id })?.errorcode).toBe(0);
  // The two purchases add up to 37 days, in hours here.
  expect((agency().autoCollectionTime - server.now()) / 3600).toBeCloseTo(37 * 24, 1);
  expect(start(5)).toBe(0);
  client.close();
  clock.turn(5 * 24 * hour);
  client.enter();
  // Each night the guards have slept, though nobody has looked.
  expect(agency().staminaConsumed).toBeLessThan(36);
});

test('jade brings new goods for every place where nobody works; a full statue pays once', () => {
  const { client, player, agency } = open();
  const { base } = player.info;
  // Exactly the price of one refresh, as the 0 below shows.
  base.stone = 50;
  client.ask('gatheringHavenResources', { id: 2, mouseCount: 1 });
  expect(client.ask('refreshHavenResource', {})?.errorcode).toBe(0);
  expect(base.stone).toBe(0);
  // A guard works here, so the goods are not exchanged and the way is still the short one.
  expect(slotOf(agency(), 2).route).toBeLessThan(61);
  // What the second guard costs is kept for the newcomer.
  expect(slotOf(agency(), 1)).toMatchObject({ itemId: 302, route: 600 });
  const claim = () => client.ask('takeHavenTreasureDataBonuse', { level: 1 })?.errorcode;
  agency().treasureData[0] = { progress: 100, state: 0 };
  // The calls run from left to right: before the statue is opened there is nothing to claim, then
  // it pays, and the second claim is refused.
  expect([claim(), client.ask('openTreasureHaven', {})?.errorcode, claim(), claim()]).toEqual([1265, 0, 0, 1263]);
  expect(base.stone).toBe(200);
});

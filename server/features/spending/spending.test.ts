/*
 * Plays purchases and claims through a client and checks what they leave in the spending tracks.
 * Each test buys first, reads the `start` of the tiers through `tracks()`, then claims and looks
 * again: 0 is not reached, 1 waits to be claimed, 2 is claimed. Where prices alone would not lead
 * to a case, the tiers are written by hand into the player's live data.
 */
import { expect, test } from 'vitest';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { activityOf } from '../../player/activities';
import { enterWithVouchers } from '../../player/testing';

const enter = (vouchers: number) => {
  const joined = enterWithVouchers(vouchers);
  const buy = (id: number) => joined.client.ask('buyGiftWithChance', { id })?.errorcode;
  return { ...joined, buy, tracks: () => activityOf(joined.player, ACTIVITY_ID.PAYACC)?.totalCharge ?? expect.fail() };
};

test('spent vouchers reach prizes that are claimed together, once', () => {
  const { client, player, buy, tracks } = enter(100);
  const claim = () => client.ask('totalCharge', { id: 2, type: 1 });
  // Nothing is spent yet, so no tier waits and the claim is refused.
  expect(claim()?.errorcode).toBe(PErrCode.totalRecharge_recharge_not_enough);
  for (const pack of [1, 3]) buy(pack);
  // Each voucher counts as 100, so the two packs together cost 36 vouchers.
  expect(tracks().perpetual.money).toBe(3600);
  expect(
    tracks()
      .perpetual.perpetual.slice(0, 3)
      .map(({ start }) => start),
  ).toEqual([1, 1, 0]);
  const { stone } = player.info.base;
  // Both tiers are paid by one claim, and their prizes are added up in a single result.
  expect(claim()?.bonusesResultArr).toMatchObject([{ stone: 60 + 150 }]);
  expect(player.info.base.stone).toBe(stone + 60 + 150);
  expect(claim()?.errorcode).toBe(PErrCode.totalRecharge_recharge_not_enough);
});

test('a tier whose supreme treasure is owned already brings draws instead', () => {
  const { client, player, buy, tracks } = enter(100);
  buy(1);
  const draws = () => player.info.items.find(({ protoId }) => protoId === 120039)?.count;
  const claim = () => {
    // Only the tier of 32800 is left waiting, so nothing else can pay. This runs before each
    // claim, which lets the same tier be claimed twice.
    for (const tier of tracks().perpetual.perpetual) tier.start = tier.money === 32800 ? 1 : 2;
    return client.ask('totalCharge', { id: 2, type: 1 })?.errorcode;
  };
  expect([claim(), player.info.goldFinger.ids, draws()]).toEqual([0, [{ id: 2, level: 0 }], undefined]);
  // The second time the treasure is owned, so one known treasure brings 1 * 20 draws.
  expect([claim(), player.info.goldFinger.ids.length, draws()]).toEqual([0, 1, 20]);
});

test('the tracks of an event count while it lasts, days once each; their first prizes are claimed apart', () => {
  const { server, clock, client, buy, tracks } = enter(100);
  buy(1);
  // Fresh tracks have an `endTime` of 0, which has passed, so the purchase counts in neither.
  expect(tracks()).toMatchObject({ charge: { totalCharge: 0 }, days: { chargeDays: 0 } });
  const endTime = server.now() + 2 * 24 * 3600;
  const tier = { bonuseID: '393001', start: 0 };
  Object.assign(tracks().charge, {
    endTime,
    charge: [
      { ...tier, money: 600 },
      { ...tier, money: 1200 },
    ],
  });
  // The order is turned round on purpose: after one day the tier at place 1 is reached, while the
  // first one is not.
  Object.assign(tracks().days, {
    endTime,
    days: [
      { ...tier, days: 2 },
      { ...tier, days: 1 },
    ],
  });
  for (const _ of ['one', 'two']) buy(1);
  // Both purchases fall on the same day, so the second adds no day.
  expect(tracks().days).toMatchObject({ chargeDays: 1, days: [{ start: 0 }, { start: 1 }] });
  const claim = (id: number, type: number) => client.ask('totalCharge', { id, type })?.errorcode;
  // Type 0 takes only the tier at place 0, which still needs a second day; type 1 takes those
  // behind it.
  expect([claim(1, 0), claim(1, 1), claim(0, 0)]).toEqual([PErrCode.totalRecharge_recharge_not_enough, 0, 0]);
  expect(tracks().charge.charge).toMatchObject([{ start: 2 }, { start: 1 }]);
  // The clock turns in milliseconds, while `endTime` is in seconds. Three days lead past the two
  // that the event lasts.
  clock.turn(3 * 24 * 3600_000);
  buy(1);
  expect(tracks()).toMatchObject({ charge: { totalCharge: 1200 }, days: { chargeDays: 1 } });
});

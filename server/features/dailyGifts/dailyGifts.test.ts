/*
 * Plays the daily and the chosen gifts through a client, from the purchase to the pushes that
 * follow it. The first test buys until the gifts are sold out, offers wrong options and then turns
 * the clock to see the counts start again. The second checks which purchases bring the extra rice.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { enterWithVouchers } from '../../player/testing';

const daily = 2;
const chosen = 3;

test('gifts of the day come back at midnight; those for a system wait until the player has it; options must be among what is offered', () => {
  const { client, clock, player } = enterWithVouchers(100);
  // The ext key is left out altogether when no options are passed, as for a plain gift.
  const buy = (giftType: number, giftId: number, ext?: readonly number[]) =>
    client.ask('buyGiftWithChance', { giftType, giftId, ...(ext && { ext: [...ext] }) })?.errorcode;
  const { pay_buy_gift_max: soldOut, pay_id_not_exist: unknown } = PErrCode;

  // 10006 belongs to a system, 20001 is no plain gift.
  expect([buy(daily, 10001), buy(daily, 10001), buy(daily, 10006), buy(daily, 20001)]).toEqual([0, soldOut, unknown, unknown]);
  expect(player.info.base.money).toBe(1000);
  const names = client.pushes.map(({ name }) => name);
  // The contents must reach the client before the new count does, which is the order inside give.
  expect(names.lastIndexOf('itemInserts')).toBeLessThan(names.lastIndexOf('dailyGiftChanged'));

  const choose = (...opts: number[]) => client.ask('setOptGiftItems', { giftId: 20003, opts })?.errorcode;
  // The first choice fills one slot of two, the second fills both but not with options accepted
  // there.
  expect([choose(200030201), choose(200030203, 200030901), choose(200030201, 200030902)]).toEqual([
    ...[PErrCode.pay_gift_not_option, PErrCode.pay_gift_not_option],
    0,
  ]);
  // The stored choice does not help a purchase: options are read from the request itself, and in
  // the order of the slots.
  expect([buy(chosen, 20003), buy(chosen, 20003, [200030901, 200030201])]).toEqual([unknown, unknown]);
  for (const result of [0, 0, soldOut]) expect(buy(chosen, 20003, [200030201, 200030902])).toBe(result);
  expect(player.info.base.stone).toBe(360);
  clock.turn(24 * 3600_000);
  expect([buy(daily, 10001), buy(chosen, 20003, [200030201, 200030902])]).toEqual([0, 0]);
});

test('a supreme treasure adds rice to every pack that is paid for', () => {
  const { client, player } = enterWithVouchers(100);
  player.info.goldFinger.ids.push({ id: 4, level: 2 });
  client.ask('buyGiftWithChance', { giftType: daily, giftId: 10001 });
  client.ask('buyGiftWithChance', { id: 1 });
  const added = () => client.told('itemInserts').filter(({ source }) => source === 8);
  expect(added()).toEqual([]);
  client.ask('buyGiftWithChance', { giftType: daily, giftId: 10004 });
  expect(added()).toMatchObject([{ itemInserts: [{ itemInst: { item: { protoId: 120002, count: 3 } } }] }]);
});

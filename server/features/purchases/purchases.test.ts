/*
 * Plays purchases from order to delivery against a test server: payment notices, vouchers,
 * refunds, rebates, adverts, and how long orders are kept. Most tests start with `enter`, which
 * joins a player without vouchers and adds `order` to begin an order and `pay` to post a notice. A
 * notice has to be built from the fields that `order` returned, because they carry the number the
 * server gave.
 */
import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { Discount_Type, payGiftType } from '../../../src/vocabulary/constants/payments';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { makeClan } from '../../player/clans';
import { unlockSystems } from '../../player/systems';
import { enterWithVouchers } from '../../player/testing';
import { changeValue } from '../../player/values';
import { tablesWith } from '../../testing';
import { findAgency } from '../agency/agency';
import { offersOf } from '../market/market';

const noticeKey = '0123456789abcdef';
/**
 * Signs the fields in the order they are given, with the key appended to the text before hashing.
 * Passing another `key` makes a notice the server must turn down.
 */
const notice = (fields: Readonly<Record<string, string | number>>, key = noticeKey) => {
  const text = Object.entries(fields)
    .map(([name, value]) => `${name}=${value}`)
    .join('&');
  return `${text}&sign=${createHash('md5')
    .update(text + key)
    .digest('hex')}`;
};

/**
 * The options are spread last, so a test can replace the key or the tables.
 */
const enter = (options: Parameters<typeof enterWithVouchers>[1] = {}) => {
  const joined = enterWithVouchers(0, { noticeKey, ...options });
  const { client } = joined;
  // Begins an order at the server and returns the fields of its notice. `money` is given by hand
  // in fen and has to match the price of the product, or the notice is turned down.
  const order = (id: number, money: number) => {
    const { order = '' } = client.ask('applyServerOrder', { id }) ?? {};
    return { account: 'orvin5512', custominfo: `some-one-5Yid5YWl_==-1-10010-${id}-${order}`, money, success: 1 };
  };
  const pay = (body: string) => client.call('POST', '/payServer/channel/pravel/pay', body).text;
  return { ...joined, order, pay };
};

test('money buys vouchers once the payment service says so, and vouchers buy jade: at first with more of it', () => {
  const { client, player, order, pay } = enter();
  expect(client.ask('buyGiftWithChance', { id: 1 })?.errorcode).toBe(PErrCode.chance_not_enough);
  expect(client.ask('buyGiftWithChance', { id: 11 })?.errorcode).toBe(PErrCode.pay_cannot_pay_chance);

  const fields = order(12, 1800);
  expect(pay(notice(fields, 'another key'))).not.toBe('success');
  expect(pay(notice({ ...fields, money: 1 }))).not.toBe('success');
  expect(player.info.base).toMatchObject({ chance: '0', stone: 0 });
  for (const _ of ['paid', 'said again']) expect(pay(notice(fields))).toBe('success');
  // 1800 fen bring 18 vouchers, and 90 jade on top as this is the first purchase of the pack.
  // `totalCharge` stays 0, because bought vouchers count when they are spent.
  expect(player.info.base).toMatchObject({ chance: '18', stone: 90, totalCharge: 0 });

  const { length } = client.pushes;
  for (const _ of ['first', 'again']) expect(client.ask('buyGiftWithChance', { id: 1 })?.errorcode).toBe(0);
  // Two packs at 6 vouchers leave 18 - 12 = 6. The first gives 60 jade and 60 more, the second the
  // plain 60, and 2 * 600 fen now count as charged.
  expect(player.info.base).toMatchObject({ chance: '6', stone: 90 + 60 + 60 + 60, totalCharge: 1200 });
  const names = client.pushes.slice(length).map(({ name }) => name);
  // The push skipped here is the one for the spent vouchers. The purchase must be told before the
  // goods, and `payCountChanged` right before the currency it marks as bought.
  expect(names.slice(1, 4)).toEqual(['payXyEventChanged', 'payCountChanged', 'playerAttrChanged']);
  expect(client.told('payXyEventChanged').at(-1)?.payIds).toStrictEqual([12, 1]);
});

test('a server whose key was left empty believes no payment', () => {
  const { order, pay } = enter({ noticeKey: '' });
  expect(pay(notice(order(12, 1800), ''))).not.toBe('success');
});

test('orders are forgotten after a month, and those that were paid after two', () => {
  const { server, clock, order, pay } = enter();
  pay(notice(order(12, 1800)));
  for (const _ of ['begun', 'begun again']) order(12, 1800);
  // Stale orders are dropped when a new one is begun, hence the order after each turn of the
  // clock. After 31 days the two unpaid ones go, leaving the paid one and the new one. After 62
  // days the paid one is past its 60 days and the unpaid one past its 30, so the newest remains.
  for (const kept of [[true, false], [false]]) {
    clock.turn(31 * 24 * 3_600_000);
    order(12, 1800);
    expect([...server.world.orders.values()].map(({ isPaid }) => isPaid)).toEqual(kept);
  }
});

test('whoever has paid today finds goods cheaper at noon, until the next day', () => {
  const { player, clock, order, pay } = enter();
  const isCheaper = () => offersOf(player).some(({ type }) => type === Discount_Type.discount);
  expect(isCheaper()).toBe(false);
  pay(notice(order(12, 1800)));
  clock.turn(12 * 3_600_000);
  expect(isCheaper()).toBe(true);
  // A full day later it is the same hour again, so it is the change of day that ends the discount.
  clock.turn(24 * 3_600_000);
  expect(isCheaper()).toBe(false);
});

test('nobody fills the server with orders', () => {
  const { server, client } = enter();
  // Chosen extras are accepted with one type of gift alone, since an order is stored with all that
  // was sent.
  expect(client.ask('applyServerOrder', { id: 12, ext: [1, 2, 3] })?.errorcode).toBe(PErrCode.param_error);
  const orders = Array.from({ length: 60 }, () => client.ask('applyServerOrder', { id: 12 })?.order ?? '');
  // Before an order is added, the player's open ones are cut to the newest 49, so 50 remain and
  // the first 10 of these 60 are gone.
  expect([...server.world.orders.keys()]).toEqual(orders.slice(-50));
});

test('an order does not look through those of all others', () => {
  const { server, client } = enterWithVouchers(0);
  let looks = 0;
  for (let number = 1; number <= 1000; number++) {
    const order = { id: `${number}`, guid: 'other', payItemId: 12, money: 100, openedAt: server.now(), wish: {} };
    // Counts how often an order of somebody else is read. The walk from the oldest order stops at
    // the first that is recent enough, so the count stays small among 1000 of them.
    const isPaid = () => {
      looks++;
      return false;
    };
    server.world.orders.set(order.id, Object.defineProperty({ ...order, isPaid: false }, 'isPaid', { get: isPaid }));
  }
  expect(client.ask('applyServerOrder', { id: 12 })?.errorcode).toBe(0);
  expect(looks).toBeLessThan(10);
});

test('nobody gets the right to a card with a free gift', () => {
  const { client, player } = enter();
  const gift = { giftType: Number(payGiftType.daily), giftId: 10001 };
  // A product and a gift named together are refused, as the free gift would be given and the
  // product noted as bought.
  expect(client.ask('buyGiftWithChance', { id: 104, ...gift })?.errorcode).toBe(PErrCode.param_error);
  expect(client.ask('buyGiftWithChance', gift)?.errorcode).toBe(0);
  // A gift alone matches no product, so neither list is touched.
  expect([player.info.payIds, player.info.module]).toEqual([undefined, []]);
});

test('what was paid for and is sold out comes back by mail, as vouchers that count for nothing', () => {
  const { server, client, player, order, pay } = enter();
  unlockSystems(server, player, true);
  // Both orders are begun while the offer is still to be had. The first payment uses it up, and
  // the second finds nothing left.
  const orders = [order(113, 1800), order(113, 1800)];
  for (const fields of orders) expect(pay(notice(fields))).toBe('success');
  expect(findAgency(player)?.treasureData).toMatchObject([{ state: 0 }, { state: 1 }, { state: 0 }]);
  // Rights are kept at the place before their number, so right 13 is found at index 12.
  expect(player.info.module[12]).toBe(1);
  expect(player.info.base.totalCharge).toBe(1800);
  // The refund for 1800 fen is 18 vouchers, attached to a letter. It adds nothing to
  // `totalCharge`, which holds the delivered order alone.
  expect(player.info.mails.at(-1)).toMatchObject({ attaches: '6,18', content: expect.stringContaining('三足金蟾') });
  changeValue(server, player, 'chance', 100);
  // The vouchers would cover the price of 18, so this refusal is about the offer being sold out.
  expect(client.ask('buyGiftWithChance', { id: 113 })?.errorcode).toBe(PErrCode.pay_buy_gift_max);
});

test('whoever pays helps his clan once while it asks for that, and gets part of the price back', () => {
  const { server, client, player } = enter();
  const clan = makeClan(server, player, { name: '钓鱼帮', flag: 1, needApply: 0, notice: '', declaration: '' });
  changeValue(server, player, 'chance', 30);
  client.ask('buyGiftWithChance', { id: 1 });
  expect(client.told('onClanRechargeAdd')).toEqual([]);
  // The clan asks for help until this time. The purchase before it therefore told the clan
  // nothing, and of the two after it the first counts.
  clan.info.rechargeTime = server.now() + 1000;
  unlockSystems(server, player, true);
  for (const _ of ['helps', 'has helped']) client.ask('buyGiftWithChance', { id: 1 });
  expect(client.told('onClanRechargeAdd')).toMatchObject([{ clanRecharge: { playerId: player.info.base.guid } }]);
  // Three packs cost 18 vouchers. The rebate of 0.3 came with the two bought after the systems
  // were unlocked.
  expect(player.info.base.chance).toBe(String(30 - 3 * 6 + 2 * 0.3));
});

test('what an advertisement pays for is given once for each that was watched', () => {
  const row = { id: '3', type: '1', value: '10', name: '', desc: '', money: '-100', data1: '', data2: '' };
  const { client } = enter({ tables: tablesWith({ Pay: { _root: [{ _pay: [{ _item: [row] }] }] } }) });
  client.ask('watchad', { type: 1 });
  expect(client.ask('buyGiftWithChance', { id: 3 })?.errorcode).toBe(0);
  expect(client.ask('buyGiftWithChance', { id: 3 })?.errorcode).toBe(PErrCode.ad_count_not_enough);
});

test('what is paid while its buyer is away counts from that day on', () => {
  const { client, player, clock, order, pay } = enter();
  const fields = order(101, 3000);
  client.close();
  clock.turn(3 * 24 * 3_600_000);
  expect(pay(notice(fields))).toBe('success');
  client.enter();
  // Delivery first brings the player up to the current day and then gives the card. All 30 days
  // are still ahead, and no reward letters exist for the 3 days he was away.
  expect(player.info.monthCardDays).toBe(30);
  expect(player.info.mails.filter(({ title }) => title === '月卡奖励')).toEqual([]);
});

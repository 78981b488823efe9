/*
 * Plays purchases through a test server with a small price table: an order paid by a signed
 * notice, goods bought with vouchers, and goods bought by watching adverts. The first test needs
 * its order of steps, since the vouchers that the notice brings pay for the stones after it.
 */
import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { PErrCode } from '../../src/vocabulary/PErrCode';
import { BarePlayer, startServer, tablesWith } from '../testing';

const product = (id: string, type: string, value: string, money: string) => ({ id, type, value, name: '', desc: '', money });
/**
 * Money is in fen, and 100 fen make one voucher. Product 1 gives 60 stones for 6 vouchers, product
 * 2 gives 6 vouchers for 600 fen, and product 3 has a negative price, which stands for an advert.
 */
const tables = tablesWith({
  Pay: { _root: [{ _pay: [{ _item: [product('1', '1', '60', '600'), product('2', '2', '6', '600'), product('3', '1', '10', '-100')] }] }] },
});

const noticeKey = '0123456789abcdef';
/**
 * The signature covers the fields as they are written, in their order, followed by the key.
 * Another key or a changed field gives another signature.
 */
const notice = (fields: Readonly<Record<string, string | number>>, key = noticeKey) => {
  const text = Object.entries(fields)
    .map(([name, value]) => `${name}=${value}`)
    .join('&');
  return `${text}&sign=${createHash('md5')
    .update(text + key)
    .digest('hex')}`;
};

test('money buys vouchers once the payment service says so, and vouchers buy stones', () => {
  const joined = startServer({ tables, noticeKey });
  const player = new BarePlayer(joined);
  player.enter();
  const pay = (body: string) => player.call('POST', '/payServer/channel/pravel/pay', body).text;
  expect(player.ask('buyGiftWithChance', { id: 1 })?.errorcode).toBe(PErrCode.chance_not_enough);
  expect(player.ask('buyGiftWithChance', { id: 2 })?.errorcode).toBe(PErrCode.pay_cannot_pay_chance);

  const order = player.ask('applyServerOrder', { id: '2' });
  const fields = { account: 'orvin5512', custominfo: `some-one-5Yid5YWl_==-1-10010-2-${order?.order}`, money: 600, success: 1 };
  expect(pay(notice(fields, 'another key'))).not.toBe('success');
  // This notice is signed correctly, but its amount is not that of the order.
  expect(pay(notice({ ...fields, money: 1 }))).not.toBe('success');
  expect(player.told('playerAttrChanged')).toStrictEqual([]);
  expect(pay(notice(fields))).toBe('success');
  // A repeated notice is answered with success as well, yet the list below shows the 6 vouchers
  // arriving once.
  expect(pay(notice(fields))).toBe('success');
  expect(player.told('playerAttrChanged')).toStrictEqual([{ key: 'chance', value: '6' }]);

  expect(player.ask('buyGiftWithChance', { id: 1 })?.errorcode).toBe(0);
  expect(player.told('playerAttrChanged').slice(1)).toContainEqual({ key: 'stone', value: '60' });
  expect(player.told('playerAttrChanged').slice(1)).toContainEqual({ key: 'chance', value: '0' });
  // Products are listed in the order they were bought: the vouchers, then the stones.
  expect(player.told('payXyEventChanged').at(-1)?.payIds).toStrictEqual([2, 1]);
});

test('what an advertisement pays for is given once for each that was watched', () => {
  const joined = startServer({ tables });
  const player = new BarePlayer(joined);
  player.enter();
  player.ask('watchad', { type: 1 });
  // One watched advert covers one purchase, so the second is refused.
  expect(player.ask('buyGiftWithChance', { id: 3 })?.errorcode).toBe(0);
  expect(player.ask('buyGiftWithChance', { id: 3 })?.errorcode).toBe(PErrCode.ad_count_not_enough);
});

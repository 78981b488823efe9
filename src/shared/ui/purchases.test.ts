/*
 * Drives `payRechargeItem` through several ways of paying and compares the requests that leave for
 * the server. The server's `send` and the message box are replaced by recorders: a test reads
 * requests from `sent` and answers a question by calling the callbacks held in `box`. `start` must
 * run before `buy`, since it installs these recorders, and `forgetPurchases` clears what the
 * module remembers from the test before.
 */
import { beforeEach, expect, test } from 'vitest';
import { tablesWith } from '../../../server/testing';
import { frame } from '../../engine/frame';
import type { HeadlessHost } from '../../engine/headless';
import type { MsgBoxParams } from '../../foundation/flow';
import { setUpdateData } from '../../foundation/platform/updateDocument';
import { startStage } from '../../foundation/testing';
import { ViewDispatcher } from '../../foundation/ViewDispatcher';
import { getRebateBonuseItems } from '../../state/bought';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { tables } from '../../state/tables';
import { payType } from '../../vocabulary/constants/payments';
import { LyMsgBox } from '../frames/LyMsgBox';
import { GameServer } from '../GameServer';
import { forgetPurchases, payRechargeItem } from './purchases';
import { restartGame } from './restart';

const sent: unknown[] = [];
let box: MsgBoxParams | undefined;
class Box extends LyMsgBox {
  override onViewCreate(params: MsgBoxParams): void {
    box = params;
  }
}

const offer = (money: string) => ({ id: '7', money, name: '礼包', desc: '' });
/**
 * Returns only what was sent at once: `splice` empties `sent`, so whatever an answer in the box
 * sends later stands there alone. `money` is in hundredths of the price, `chance` is the number of
 * vouchers held.
 */
const buy = (money: string, type: string, chance: number) => {
  sent.length = 0;
  box = undefined;
  Object.assign(GameServerData.getInstance(), {
    getPlayerFullInfo: () => ({ base: { chance: String(chance) } }),
    isActivationSys: () => true,
  });
  payRechargeItem(() => {}, offer(money), type, '2');
  return sent.splice(0);
};

const start = () => {
  const { host } = startStage();
  LocaleData.attach(tablesWith({}));
  ViewDispatcher.setClasses({ LyMsgBox: Box });
  setUpdateData({ buyQuantity: [6, 30] });
  GameServer.getInstance().send = (name, args) => void sent.push([name, args]);
  return host;
};
let host: HeadlessHost;
beforeEach(() => {
  forgetPurchases();
  host = start();
});

const gift = { giftType: 2, giftId: 7, ext: undefined, index: undefined };
const plain = { id: 7, index: undefined };

test.each([
  ['free', '0', payType.gift, 0, [['buyGiftWithChance', gift]]],
  ['vouchers for money, however many there are', '600', payType.chance, 1000, [['applyServerOrder', plain]]],
  ['something whose price is no number', 'x', payType.others, 1000, []],
])('%s', (_what, money, type, held, expected) => {
  expect(buy(money, type, held)).toEqual(expected);
});

test('vouchers are spent after a question, until the player wants no more questions; a restart, which comes but once, forgets that', () => {
  // 600 is a price of 6, which 6 vouchers just cover, so the question comes up and nothing is sent
  // yet.
  expect(buy('600', payType.others, 6)).toEqual([]);
  box?.callConfirm?.(true);
  expect(sent).toEqual([['buyGiftWithChance', plain]]);
  expect(buy('600', payType.others, 6)).toEqual([['buyGiftWithChance', plain]]);
  restartGame();
  restartGame();
  frame.run(200);
  expect(host.restarts).toBe(1);
  start();
  expect(buy('600', payType.others, 6)).toEqual([]);
});

test('with too few vouchers money is offered, where it can be taken', () => {
  buy('600', payType.others, 5);
  expect(box?.oth?.grayCancel).toBe(true);
  box?.callCancel?.(false);
  expect(sent).toEqual([['applyServerOrder', plain]]);
  // A price of 7 is not among the quantities 6 and 30 set in `start`, so the voucher question
  // comes although 5 are too few.
  buy('700', payType.others, 5);
  expect(box?.oth?.needCountText).toBeDefined();
});

test('the rebate of a purchase is shown once, and loses no tenth', () => {
  tables.getActivityXml = () => ({ rate: '0.35' });
  buy('1800', payType.chance, 0);
  // 1800 is a price of 18, and 18 times 0.35 gives 6.3. The first read uses it up.
  expect(getRebateBonuseItems()?.[0]?.count).toBe('6.3');
  expect(getRebateBonuseItems()).toBeUndefined();
});

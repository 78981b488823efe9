import { afterEach, expect, test, vi } from 'vitest';
// The game that stands above: a logout starts it afresh.
import '../../shared/GameServer';
import { clock } from '../../engine/clock';
import { frame } from '../../engine/frame';
import type { Http } from '../../engine/host';
import { PlatformAPI } from '../PlatformAPI';
import { useSettings } from '../settings';
import { startStage } from '../testing';
import type { PayInfo } from './bridge';
import { type NativeApp, type Tumo, type TumoAnswer, useMachine } from './machine';

const bodies: unknown[] = [];
const http: Http = {
  send({ body }, done) {
    bodies.push(body);
    // Answered later through the clock, so the code under test sees the reply only after `send`
    // has returned.
    clock.callLater(() => done(200, '{"errorcode":0,"data":"{\\"total\\":0}"}'));
    return { cancel() {} };
  },
};

afterEach(() => useMachine({}));

test('a native app logs its players in, and its own logout starts the game afresh', async () => {
  const { host } = startStage({ http });
  const sent: string[] = [];
  const files: NativeApp['files'] = Object.create(null);
  const bridge: NativeApp['bridge'] = { send: (_event, text) => sent.push(text), onReply() {} };
  useMachine({ app: { bridge, files, downloader: { start() {} } } });
  useSettings({ password: '908172', loginSign: 'S' });
  PlatformAPI.registerCallJs();
  const heard: unknown[] = [];
  // Still unanswered when the second login is sent, so that one takes its place in the queue and
  // 'replaced' must not be heard.
  PlatformAPI.doSdkLogin(() => heard.push('replaced'), true);
  PlatformAPI.doSdkLogin((errmsg, user) => heard.push(errmsg, user?.userPass), true);
  expect(sent).toEqual(['{"cmd":"doSdkLogin"}', '{"cmd":"doSdkLogin"}']);
  // The empty `userPass` gives way to the default password, which comes from the settings above.
  bridge.onReply('callJS', JSON.stringify({ cmd: 'doSdkLogin', args: '{"userId":"u","userPass":""}' }));
  // The password comes from a promise and the server list after it, so frames are run until the
  // callback has been heard.
  await vi.waitUntil(() => {
    frame.run(20);
    return heard.length;
  });
  expect(heard).toEqual(['', '908172']);
  expect(bodies.at(-1)).toContain('userId=u&password=908172');
  bridge.onReply('callJS', '{"cmd":"envSdkLogout"}');
  frame.run(200);
  expect(host.restarts).toBe(1);
});

/** A host of mini games that answers everything with `code`. */
const hostAnswering = (code: number, told: unknown[]): Tumo => {
  const answer =
    (name: string) =>
    (...args: readonly unknown[]) => {
      // The callback is the last argument of each call, so reversing puts it first and leaves the
      // rest to be recorded.
      const [done, ...given] = [...args].reverse();
      told.push([name, ...given]);
      const reply: TumoAnswer = { code, msg: `${name} ${code}`, data: { account: { accountid: 'wx' } } };
      if (typeof done === 'function') done(reply);
    };
  return Object.assign(Object.create(null), {
    tumoAutoUpdate() {},
    tumoCfg: () => ({ t_pub: 'p' }),
    tumoSystemInfoSync: () => ({ system: 'iOS 17', version: '8', model: 'phone' }),
    tumoLogin: answer('login'),
    tumoPay: answer('pay'),
    tumoVideoShow: answer('video'),
  });
};

test('on a host of mini games it logs in, pays and shows videos', () => {
  startStage({ http });
  useSettings({ trackUrl: 'track', payUrl: 'pay', miniGame: { updateUrl: 'update', gameId: '100000' } });
  PlatformAPI.setUpdateData({ selectBins: [{}], adunits: ['unit'] });
  const told: unknown[] = [];
  const heard: unknown[] = [];
  // These 600 fen reach the host as 600 / 100 = 6.
  const order: PayInfo = Object.assign(Object.create(null), { option: 'PAY_INSDK', orderId: 'o', payItemMoney: '600' });
  const use = (code: number) => {
    useMachine({ tumo: hostAnswering(code, told) });
    PlatformAPI.doSdkPay(errmsg => heard.push(errmsg), order);
    PlatformAPI.doSdkRewardVideoAD(errmsg => heard.push(errmsg));
  };
  // Code 1 covers both outcomes: payment takes only 0 as success and so fails, while a video takes
  // 1 as success.
  use(1);
  expect(heard).toEqual(['购买失败，请联系官方客服。', undefined]);
  expect(told).toEqual([
    ['pay', expect.objectContaining({ callbackurl: 'pay', paymoney: 6, customorderid: 'o' })],
    ['video', 'unit'],
  ]);
  PlatformAPI.callNative(reply => PlatformAPI.storeParams(reply), 'doSdkParams');
  expect([PlatformAPI.getSdkId(), PlatformAPI.isMiniGameOniOS()]).toEqual(['20010', true]);
});

/*
 * Drives the platform API on a stage with a made-up network and a clock that the tests move.
 * Requests are recorded, and each takes the next entry from a queue of answers, which is delivered
 * only once frame.run lets time pass. So a test first fills the queue, then calls the API, runs
 * frames, and only then looks at what was heard. Message boxes are caught as well, and their
 * buttons pressed by hand.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock } from '../../engine/clock';
import { frame } from '../../engine/frame';
import type { HttpRequest } from '../../engine/host';
import { LyMsgBox } from '../../shared/frames/LyMsgBox';
import { GAME_POINT, ServerStatus } from '../../vocabulary/enums';
import type { MsgBoxParams } from '../flow';
import { PlatformAPI } from '../PlatformAPI';
import { useSettings } from '../settings';
import { startStage } from '../testing';
import { ViewDispatcher } from '../ViewDispatcher';

let requests: HttpRequest[];
/**
 * Status and text for each request in turn. An undefined entry, or an empty queue, leaves the
 * request without an answer.
 */
let answers: (readonly [status: number, text: string] | undefined)[];
let box: MsgBoxParams | undefined;

/** Remembers what it was asked with, so that the test can press its buttons. */
class Box extends LyMsgBox {
  override onViewCreate(params: MsgBoxParams): void {
    box = params;
  }
}

beforeEach(() => {
  requests = [];
  answers = [];
  box = undefined;
  startStage({
    // The host tells the time of the same clock that frame.run moves, so waiting times can pass
    // within a test.
    now: () => clock.now,
    http: {
      send(request, done) {
        requests.push(request);
        const answer = answers.shift();
        // Answers come after send has returned, as from a real network; a caller may not count on
        // a result within its own call.
        if (answer) clock.callLater(() => done(...answer));
        return { cancel() {} };
      },
    },
  });
  ViewDispatcher.setClasses({ LyMsgBox: Box });
  // Pages of two make three servers take two requests. The entry names no build, so it is chosen
  // for being the last one.
  PlatformAPI.setUpdateData({ selectBins: [{ loginUrl: 'login/', payUrl: 'pay', isAdTest: true, isPayTest: true, loginPageS: 2 }] });
  // The & in the user id shows whether form values are encoded.
  PlatformAPI.setUserInfo({ userId: 'a&b', userPass: 'p' });
  useSettings({ payKey: 'k', loginSign: 'S' });
});

test('the first build entry that fits holds, else the last', () => {
  PlatformAPI.storeParams({ SDK_BIG: '200', SDK_SMALL: '10', BVER: '1009' });
  const pick = (...bins: object[]) => {
    PlatformAPI.setUpdateData({ selectBins: bins });
    return PlatformAPI.getUpdateSelInfo().loginUrl;
  };
  // Numbers and texts are mixed on purpose: the build's own values are texts, and 200 has to fit
  // '200'.
  const exact = { sdkb: 200, sdks: '10', bver: 1009, loginUrl: 'exact' };
  const any = { sdkb: '*', sdks: '*', bver: '*', loginUrl: 'any' };
  // Order decides, not precision: the entry of stars wins when it stands first. In the third pick
  // bver 1 is not 1009, and an entry without ids fits no build, so the last one is taken.
  expect([pick(any, exact), pick(exact, any), pick({ ...exact, bver: 1 }, { loginUrl: 'last' })]).toEqual(['any', 'exact', 'last']);
  expect(PlatformAPI.getFullVersion()).toBe('20010-1009-13092-3.47.9');
});

test('the platform table gets the id of this device when it brings none; a broken one stops nobody', () => {
  const idOf = (table: string) => {
    PlatformAPI.storeParams({ sdkPlatInfo: table });
    return JSON.parse(PlatformAPI.getSdkPlatInfo()).gid;
  };
  // Without a gid the device id is made and stored, which is why the same one comes back further
  // down.
  const own = idOf('{"flat":"iOS"}');
  expect(own).toMatch(/000\d{6}$/);
  // The broken text fails in parsing before anything is assigned, so the table of the call before
  // it, with the device's own id, still stands.
  expect([idOf('{"flat":"iOS","gid":"7"}'), idOf('{"flat":"iOS"}'), idOf('{"fl')]).toEqual(['7', own, own]);
  expect(PlatformAPI.isMiniGameOniOS()).toBe(true);
});

test('a watched ad is rewarded, whatever else is reported meanwhile; the next one has to wait', () => {
  const heard: (string | undefined)[] = [];
  PlatformAPI.doSdkRewardVideoAD(errmsg => heard.push(errmsg));
  // A report sent while the ad runs must not take the place of the callback that waits for the ad.
  PlatformAPI.tumoMd(GAME_POINT.PAGE_STAR5S);
  box?.callConfirm?.(false);
  frame.run(800);
  // No frame runs after this call, so the refusal has to come at once.
  PlatformAPI.doSdkRewardVideoAD(errmsg => heard.push(errmsg));
  expect(heard).toEqual([undefined, '冷却中，还需等待10秒']);
});

test('the server list comes page by page, and the newest servers stand first', () => {
  // The content is JSON text inside a JSON answer, as the login service sends it, and is parsed
  // twice.
  const page = (...ids: number[]) =>
    [
      200,
      JSON.stringify({
        errorcode: 0,
        data: JSON.stringify({ total: 3, token: 'T', servers: ids.map(serverId => ({ serverId, name: `${serverId}` })) }),
      }),
    ] as const;
  // After the first page 2 of 3 servers are there, so page 2 is asked; with 3 of 3 the reading
  // ends and the list is turned round.
  answers = [page(1, 2), page(3)];
  let ids: readonly number[] | undefined;
  PlatformAPI.getGameServerList((_errmsg, _user, list) => {
    ids = list?.servers.map(({ serverId }) => serverId);
  });
  frame.run(100);
  expect(ids).toEqual([3, 2, 1]);
  // The platform is '200' and '10' joined, the user id arrives as a%26b, and the sign comes last.
  expect(requests.map(({ body }) => body)).toEqual(
    [1, 2].map(no => `platform=20010&userId=a%26b&password=p&pageNo=${no}&pageSize=2&sign=S`),
  );
});

// Only a refusal shows the service's own words. The broken content is a readable answer whose
// inner text "{" is not.
test.each([
  ['a refusal', [200, '{"errorcode":3,"msg":"密码错误"}'], '密码错误'],
  ['a refusal without words', [200, '{"errorcode":3}'], 'unknow'],
  ['success without content', [200, '{"errorcode":0}'], '获取服务器列表失败，请检查网络后重试。'],
  ['broken content', [200, '{"errorcode":0,"data":"{"}'], '获取服务器列表失败，请检查网络后重试。'],
  ['an empty text', [200, ''], '获取服务器列表失败，请检查网络后重试。'],
  ['an error of the service', [500, 'x'], '获取服务器列表失败，请检查网络后重试。'],
  ['silence', undefined, '获取服务器列表失败，请检查网络后重试。'],
] as const)('%s of the login service leaves the player with a clear text', (_what, answer, text) => {
  answers = [answer];
  const heard: string[] = [];
  PlatformAPI.getGameServerList(errmsg => heard.push(errmsg));
  // Long enough for the request that nobody answers to be given up. Comparing the whole list also
  // shows that the callback is called just once.
  frame.run(10_100);
  expect(heard).toEqual([text]);
});

test('a merged server answers where its root does; a ring of merges ends', () => {
  const server = (serverId: number, mergeId: number) => ({
    serverId,
    mergeId,
    name: '',
    url: `ws${serverId}`,
    status: ServerStatus.NORMAL,
    desc: '',
    openTime: '',
  });
  PlatformAPI.setServerInfo({
    servers: [server(1, 2), server(2, 3), server(3, 0), server(4, 5), server(5, 4)],
    total: 5,
    players: [],
    token: '',
    recommendId: 0,
  });
  // Server 1 leads over 2 to 3, which has mergeId 0 and is the root. Servers 4 and 5 name each
  // other, so this call returns only if the walk stops at a server it has already seen.
  PlatformAPI.fillGameServerMergeStates();
  expect([1, 2, 3].map(id => PlatformAPI.getGameServerItem(id)?.url)).toEqual(['ws3', 'ws3', 'ws3']);
  expect(PlatformAPI.getMaxIdGameServerItem()?.serverId).toBe(5);
});

test('a payment for show needs the key of a test build, and is signed', () => {
  const order = {
    option: 'PAY_INSDK',
    payURL: '',
    orderId: 'o',
    payItemId: '1',
    payItemName: '礼包',
    payItemMoney: '600',
    payItemDesc: '',
    serverId: 1,
    serverName: '',
    roleId: '',
    roleName: '',
    roleLevel: '',
    transParams: 'a-b',
  };
  const heard: (string | undefined)[] = [];
  answers = [
    [200, 'success'],
    [200, 'no'],
  ];
  // The first round is answered 'success' and reports no error; the second gets 'no', which counts
  // as a failed payment.
  for (let i = 0; i < 2; i++) {
    PlatformAPI.doSdkPay(errmsg => heard.push(errmsg), order);
    box?.callConfirm?.(false);
    frame.run(100);
  }
  // Without the key the payment fails before a box is shown or a request is sent.
  useSettings({});
  PlatformAPI.doSdkPay(errmsg => heard.push(errmsg), order);
  expect(heard).toEqual([undefined, '购买失败，请联系官方客服。', '购买失败，请联系官方客服。']);
  expect(String(requests[0]?.body)).toMatch(/^account=orvin5512&.*&money=600&.*&success=1&sign=[0-9a-f]{32}$/);
});

test('an error is reported once, whatever its report comes to', () => {
  PlatformAPI.setUpdateData({ exceptionUrl: 'report' });
  // No answer is queued, so the repeated 'a' has to be dropped without knowing how its first
  // report ended: three errors, two requests.
  for (const text of ['a', 'a', 'b']) PlatformAPI.onJsException(text);
  expect(requests.map(({ url }) => url)).toEqual(['report', 'report']);
});

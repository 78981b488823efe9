/*
 * Plays whole sessions of `GameServer` against a server in memory that reads and writes real
 * packages by the same compiled schema. Replies, socket events and timers run on the engine's
 * clock, so they come when a test calls `frame.run`; `push`, `drop` and `answer` act at once. The
 * set-up logs in and loads the server list, and `enter` then opens the session. From there a test
 * changes `answers`, `isDown` or `servers` and looks at the codes heard, the sockets opened and
 * the shared `log`.
 */
import { readFileSync } from 'node:fs';
import { beforeEach, expect, test } from 'vitest';
import { clock } from '../engine/clock';
import { frame } from '../engine/frame';
import type { Http, SocketEvents } from '../engine/host';
import * as platform from '../foundation/platform';
import { startStage } from '../foundation/testing';
import { open } from '../foundation/views';
import { loadSchema } from '../sproto';
import { GameServerData } from '../state/GameServerData';
import { PointRedData } from '../state/PointRedData';
import { PErrCode } from '../vocabulary/PErrCode';
import { GameServer } from './GameServer';
import { loggingViews } from './testing';

const compiled = new Uint8Array(readFileSync('build/assets/proto/sp.bin'));

/** A game server that answers what the test says. */
class FakeServer {
  readonly codec = loadSchema(compiled).host('package');
  readonly received: { readonly name: string; readonly session: number; readonly content: object }[] = [];
  /**
   * Replies by request name. A request with no entry, or one whose entry returns undefined, stays
   * unanswered, which is how the tests bring about timeouts.
   */
  readonly answers = new Map<string, (content: object) => object | undefined>();
  sockets = 0;
  isDown = false;
  #events: SocketEvents | undefined;

  open = (_url: string, events: SocketEvents) => {
    this.sockets++;
    // The events come later because the caller must first get its socket back. `isDown` is read at
    // that later moment, not when the socket is asked for.
    clock.callLater(() => {
      if (this.isDown) events.onError();
      else {
        this.#events = events;
        events.onOpen();
      }
    });
    return { send: (bytes: Uint8Array) => this.#hear(bytes), close: () => {} };
  };

  push(name: string, content: object): void {
    this.#events?.onMessage(framed(this.codec.request(name, content)));
  }
  sendRaw(bytes: Uint8Array): void {
    this.#events?.onMessage(framed(bytes));
  }
  drop(): void {
    this.#events?.onClose();
  }
  /**
   * Answers the newest request of that name under its own session number, by which `GameServer`
   * finds who waits. Tests also call it by hand for a reply they held back.
   */
  answer(name: string, content: object): void {
    const request = this.received.findLast(one => one.name === name);
    if (request) this.#events?.onMessage(framed(this.codec.respond(name, request.session, content)));
  }

  /**
   * Skips the two length bytes that `#encode` puts in front. A message without a session would be
   * a push, which could not be answered, so it fails the test.
   */
  #hear(bytes: Uint8Array): void {
    const message = this.codec.dispatch(bytes.subarray(2));
    if (message.kind !== 'request' || message.session === null) throw new Error('not a request');
    this.received.push({ name: message.name, session: message.session, content: message.content });
    const reply = this.answers.get(message.name)?.(message.content);
    if (reply) clock.callLater(() => this.answer(message.name, reply));
  }
}

/**
 * The length stays zero because `GameServer` cuts the first two bytes off without reading them.
 */
const framed = (content: Uint8Array): Uint8Array => Uint8Array.from([0, 0, ...content]);

const home = { serverId: 7, name: '青川', url: 'ws://game', status: 5 };
let servers = [home];
/**
 * One answer serves every request. `servers` is read at each send, so a test can change the list
 * between two tries; `data` is JSON text inside the outer JSON.
 */
const http: Http = {
  send(_request, done) {
    const data = JSON.stringify({ servers, total: 1, players: [], token: 'T' });
    clock.callLater(() => done(200, JSON.stringify({ errorcode: 0, data })));
    return { cancel() {} };
  },
};

const log: string[] = [];
let server: FakeServer;

/**
 * Returns every code the callback got, so `[0]` proves both success and that it was answered just
 * once. The 200 ms leave time for the socket to open and for the replies.
 */
const enter = (): (number | string)[] => {
  const answers: (number | string)[] = [];
  const serverItem = platform.getGameServerItem(7);
  if (!serverItem || !platform.userInfo) throw new Error('not logged in');
  GameServer.getInstance().connect(code => answers.push(code), { userInfo: platform.userInfo, serverItem });
  frame.run(200);
  return answers;
};
const boxes = () => log.filter(line => line.startsWith('FmMsgBox create')).length;

// The old session and model go first: a session takes hold of the model when it is built, so the
// next one must find the new model. The login and the list come last, since `enter` throws without
// them.
beforeEach(() => {
  GameServer.destroyInstance();
  GameServerData.destroyInstance();
  server = new FakeServer();
  servers = [home];
  startStage({ http, openSocket: server.open });
  log.length = 0;
  loggingViews(log, ['LyMainPage', 'FmWait', 'FmMsgBox', 'FmMsgTip', 'LyMail', 'LySetting'], {
    LyMail: {
      // Throws so that the test of the dropped line can show that one broken view doesn't keep
      // `LySetting` from its own reconnect.
      onViewReconnect() {
        throw new Error('of the view');
      },
    },
    LySetting: { onViewReconnect: () => Boolean(log.push('LySetting reconnect')) },
  });
  GameServer.loadSproto(compiled);
  const model = GameServerData.getInstance();
  // Only what the session does is tried here; what the model makes of it has tests of its own.
  Object.assign(model, { on_entergame: () => log.push('on_entergame'), isActivationSys: () => false, getPlayerFullInfo: () => ({}) });
  PointRedData.getInstance().initPointTree = () => {};
  platform.setUserInfo({ userId: 'u', userPass: 'p' });
  platform.getGameServerList(() => {});
  frame.run(50);
  server.answers.set('entergame', () => ({ errorcode: 0 }));
});

test('entering opens the hub; a reply reaches the model, then the screen', () => {
  expect(enter()).toEqual([0]);
  // `send` counts up from zero, so the first request of a session carries 1.
  expect(server.received[0]).toMatchObject({ name: 'entergame', session: 1, content: { userid: 'u', token: 'T', version: '3.47.9' } });
  expect(log).toContain('LyMainPage create');
  // Can be put in after entering, because `#callHook` looks up `on_` plus the message name when
  // the reply arrives.
  Object.assign(GameServerData.getInstance(), { on_playerShare: () => log.push('model') });
  server.answers.set('playerShare', () => ({ errorcode: 0 }));
  GameServer.getInstance().send('playerShare', {}, () => log.push('screen'));
  frame.run(50);
  expect(log.slice(-2)).toEqual(['model', 'screen']);
});

test('a refusal or a broken hook still answers the screen, once', () => {
  enter();
  const session = GameServer.getInstance();
  server.answers.set('playerShare', () => ({ errorcode: 5 }));
  session.send('playerShare', {}, undefined, code => log.push(`refused ${code}`));
  frame.run(50);
  server.answers.set('watchad', () => ({ errorcode: 0 }));
  Object.assign(GameServerData.getInstance(), {
    on_watchad: () => {
      throw new Error('hook');
    },
  });
  session.send('watchad', { type: 1 }, () => log.push('watched'));
  frame.run(50);
  // Not a number, and more than one package can hold: nothing is sent.
  session.send('watchad', { type: 'many' }, undefined, code => log.push(`unsent ${code}`));
  // 70,000 characters are more than the 65,535 bytes a package may have, so `#encode` gives up.
  // Such refusals come from within `send`, hence no frame is run before the check.
  session.send('queryPlayerInfo', { guid: 'x'.repeat(70_000) }, undefined, code => log.push(`unsent ${code}`));
  expect(log.slice(-4)).toEqual(['refused 5', 'watched', 'unsent 901204', 'unsent 901204']);
});

test('when the line drops everybody hears it, and the player comes back without doing anything', () => {
  enter();
  const heard: (number | string)[] = [];
  for (let i = 0; i < 3; i++)
    GameServer.getInstance().send('playerShare', {}, undefined, code => {
      heard.push(code);
      // Each `failed` runs in a `guard` of its own; without it the first throw would leave the
      // other two waiting callers untold.
      throw new Error('of the caller');
    });
  open('LyMail');
  open('LySetting');
  log.length = 0;
  server.isDown = true;
  server.drop();
  expect(heard).toEqual([PErrCode.ERROR_REMOTE_CLOSED, PErrCode.ERROR_REMOTE_CLOSED, PErrCode.ERROR_REMOTE_CLOSED]);
  expect(log).toContain('FmWait show');
  // Tries start about 3000 ms apart, the first at once. After 26,000 ms nine have failed, and the
  // tenth, near 27,000, finds the server up again.
  frame.run(9 * 3000 - 1000);
  server.isDown = false;
  frame.run(3000);
  expect(GameServer.isGameEnter()).toBe(true);
  // Session 1 again, since `close` sets the count back. The log below shows no second hub, because
  // the player is known to be returning.
  expect(server.received.at(-1)).toMatchObject({ name: 'entergame', session: 1 });
  expect(log.filter(line => /LyMainPage create|FmMsgBox|reconnect/.test(line))).toEqual(['LySetting reconnect']);
});

// A server that is down costs one socket for entering and one for each of ten tries, 11 in all.
// One missing from the list gives no address to connect to, so the count stays at 1.
test.each([
  ['is down', true, [home], 11],
  ['is no longer in the list', false, [{ ...home, serverId: 8 }], 1],
])('when the server %s, the player is asked after ten tries', (_what, isDown, listed, sockets) => {
  enter();
  log.length = 0;
  server.isDown = isDown;
  servers = listed;
  server.drop();
  // Nine tries have failed by now and the tenth is still to come, so no box may stand yet.
  frame.run(26_000);
  expect(boxes()).toBe(0);
  frame.run(5000);
  expect([server.sockets, boxes()]).toEqual([sockets, 1]);
});

test('what is asked before the game is entered again fails at once, and a new version ends the tries', () => {
  enter();
  log.length = 0;
  const heard: (number | string)[] = [];
  // Leaves the second entry hanging: the line is open, but the game is not entered.
  server.answers.set('entergame', () => undefined);
  server.drop();
  frame.run(200);
  server.answers.set('playerShare', () => ({ errorcode: 0 }));
  GameServer.getInstance().send('playerShare', {}, undefined, code => heard.push(code));
  frame.run(200);
  expect(heard).toEqual([PErrCode.ERROR_REMOTE_CLOSED]);
  // `#refuseVersion` doesn't call back while returning, so no further try is planned: the sockets
  // stay at 2, though 35,000 ms would have room for all ten.
  server.answer('entergame', { errorcode: PErrCode.please_upgrade_version });
  frame.run(35_000);
  expect([server.sockets, boxes()]).toEqual([2, 1]);
  expect(log.at(-1)).toBe('FmWait update {"count":-1}');
});

test('a late answer ends the session for all who wait, and it is entered anew', () => {
  enter();
  const heard: (number | string)[] = [];
  const session = GameServer.getInstance();
  session.send('playerShare', {}, undefined, code => heard.push(code));
  // The first request reaches its limit of 10,000 ms at 10,100, when the second has waited only
  // 200. Both hear the timeout, as `close` gives one code to everybody.
  frame.run(9900);
  session.send('watchad', { type: 1 }, undefined, code => heard.push(code));
  frame.run(200);
  expect(heard).toEqual([PErrCode.ERROR_SEND_TIMEOUT, PErrCode.ERROR_SEND_TIMEOUT]);
  frame.run(500);
  expect(session.isGameEnter()).toBe(true);
});

test('after a sleep a line that still answers stays, and a dead one is replaced before anybody asks by it', () => {
  enter();
  // `#checkLine` reads `base.guid`, which would throw on the empty object from the set-up.
  Object.assign(GameServerData.getInstance(), { getPlayerFullInfo: () => ({ base: { guid: 'g' } }) });
  const linesAfterSleep = () => {
    GameServer.checkLine();
    // Longer than the 3000 ms a line has to answer, with enough left over to enter again on a new
    // socket.
    frame.run(4000);
    return [server.sockets, GameServer.isGameEnter()];
  };
  server.answers.set('queryPlayerInfo', () => ({ errorcode: 0 }));
  expect(linesAfterSleep()).toEqual([1, true]);
  server.answers.delete('queryPlayerInfo');
  expect(linesAfterSleep()).toEqual([2, true]);
  expect(log.filter(line => line.startsWith('FmMsgTip'))).toEqual([]);
});

test('an account without a role gets one, without a name', () => {
  // This refusal leads `#enter` to `createRole`. The reply to `createcharcter` counts as an entry
  // too, so it is let through although the game is not entered yet.
  server.answers.set('entergame', () => ({ errorcode: PErrCode.user_login_nochar }));
  server.answers.set('createcharcter', () => ({ errorcode: 0 }));
  Object.assign(GameServerData.getInstance(), { on_createcharcter: () => {}, submitSdkInfo: (kind: string) => log.push(kind) });
  expect(enter()).toEqual([0]);
  expect(server.received[1]).toMatchObject({ name: 'createcharcter', content: { sex: 1, character: 1, userid: 'u', serverid: 7 } });
  expect(log).toContain('CREATE_ROLE');
});

test('a second login elsewhere ends the game with a question, and nobody reconnects', () => {
  enter();
  server.push('replaceuser', {});
  // `kickClose` closes without passing through `#lose`, so no try starts in these five seconds.
  frame.run(5000);
  expect([server.sockets, boxes(), GameServer.isGameEnter()]).toEqual([1, 1, false]);
});

test('a message in pieces is put together; garbage costs only itself', () => {
  enter();
  const model = GameServerData.getInstance();
  const pushes: unknown[] = [];
  model.registerRequest(body => pushes.push(body), 'conquestTP');
  const whole = server.codec.request('conquestTP', { x: 3, y: 4 });
  // A piece without a header before it must be dropped, even though it holds the whole message.
  server.push('bigdataContent', { index: 1, data: whole });
  server.push('bigdataHeader', { index: 1, len: whole.length });
  server.push('bigdataContent', { index: 1, data: whole.subarray(0, 2) });
  // Unreadable bytes between two pieces must not disturb the message being gathered.
  server.sendRaw(Uint8Array.from([255, 255, 255]));
  expect(pushes).toEqual([]);
  server.push('bigdataContent', { index: 1, data: whole.subarray(2) });
  expect(pushes).toEqual([{ x: 3, y: 4 }]);
});

/*
 * Tests tweens, the socket client and background music without a real screen, network or
 * loudspeaker. Each test gets a new stage, and moves time on with `frame.run`. Where the moment of
 * an answer matters, the test puts its own function in place of `openSocket` or
 * `getResourceAsync`, keeps the callbacks it is given and calls them when it likes.
 */
import { beforeEach, expect, test } from 'vitest';
import { frame } from '../engine/frame';
import type { SocketEvents } from '../engine/host';
import { GObject } from '../kit/GObject';
import { PErrCode } from '../vocabulary/PErrCode';
import { AudioManager } from './AudioManager';
import { FguiGTween } from './FguiGTween';
import { ResourceManager } from './ResourceManager';
import { SocketClient } from './SocketClient';
import { startStage } from './testing';

beforeEach(() => {
  startStage();
});

test('steps run one after the other, all properties of one together, and end with their object', () => {
  const object = new GObject();
  const log: string[] = [];
  const note = (name: string) => () => log.push(`${name} ${Math.round(object.x)} ${Math.round(object.y)}`);
  const tween = FguiGTween.new(object).to(1, { x: 100, y: 50 }).call(note('a')).by(1, { x: -40 }).delay(1).call(note('b')).start();
  // The first 1100 ms complete the move to 100, 50 and log `a`. About two seconds of steps remain,
  // which at double speed take one, so the second 1100 ms reach `b` at 100 - 40 = 60.
  frame.run(1100);
  tween.setTimeScale(2);
  frame.run(1100);
  expect(log).toEqual(['a 100 50', 'b 60 50']);
  let rounds = 0;
  FguiGTween.new(object)
    .delay(0.1)
    .call(() => rounds++)
    .repeat()
    .start();
  // 350 ms hold three rounds of 0.1 s. The further second after `dispose` must add none.
  frame.run(350);
  object.dispose();
  frame.run(1000);
  expect(rounds).toBe(3);
});

test('a socket answers each opening once, and tells of a lost line once', () => {
  // Holds the handlers of the latest socket, so that the test can play the other side of the line.
  let events: SocketEvents | undefined;
  startStage({
    openSocket: (_url, given) => {
      events = given;
      return { send() {}, close() {} };
    },
  });
  const heard: unknown[] = [];
  const note = (code: number) => heard.push(code);
  const client = new SocketClient();
  client.setCallback(
    () => {},
    () => heard.push('lost'),
  );
  client.connect(note, '');
  client.connect(note, 'ws://game');
  client.connect(note, 'ws://game');
  // The first call was refused at once and the third while the second was still connecting. This
  // error answers the second; the close that follows it must add nothing.
  events?.onError();
  events?.onClose();
  expect(heard.splice(0)).toEqual([PErrCode.ERROR_CONNECT, PErrCode.ERROR_CONNECTING, PErrCode.ERROR_CONNECT]);
  client.connect(note, 'ws://game');
  // Once open, a close is told to the callback for lost lines and no longer to `note`. The error
  // after it stays unheard, and sending fails.
  events?.onOpen();
  events?.onClose();
  events?.onError();
  client.send(note, new Uint8Array());
  expect(heard).toEqual([0, 'lost', PErrCode.ERROR_NOCONNECT]);
});

test('a socket that can not even be made is a failure like any other', () => {
  const heard: number[] = [];
  const client = new SocketClient();
  client.connect(code => heard.push(code), 'nonsense');
  // A second `ERROR_CONNECT`, and not `ERROR_CONNECTING`, shows that the failed attempt has not
  // left the client busy.
  client.connect(code => heard.push(code), 'nonsense');
  expect(heard).toEqual([PErrCode.ERROR_CONNECT, PErrCode.ERROR_CONNECT]);
});

/**
 * Runs 400 ms of game time, with a real pause after each frame so that pending promises can
 * finish.
 */
const settle = async () => {
  for (let i = 0; i < 20; i++) {
    frame.run(20);
    await new Promise(resolve => setTimeout(resolve, 1));
  }
};

test('music returns to what was played before, and only that is kept; what comes late does not play', async () => {
  const { host } = startStage();
  // Paths with a reference taken and not given back; the mock's `addRef` and `decRef` keep it up
  // to date.
  const held = new Set<string>();
  const loaded = new Map<string, Parameters<Parameters<typeof ResourceManager.getResourceAsync>[0]>[0]>();
  ResourceManager.getResourceAsync = (callback, path) => {
    const hold = { addRef: () => held.add(path), decRef: () => held.delete(path) };
    const asset = loaded.get(path) ?? Object.assign(Object.create(null), { clip: { file: path, duration: 60, source: null } }, hold);
    loaded.set(path, asset);
    callback(asset);
  };
  const played = () => host.heard.splice(0).map(({ file, loop }) => `${file}${loop ? ' loop' : ''}`);
  AudioManager.playBGM('hub');
  AudioManager.playBGM('battle');
  AudioManager.playBGM('battle');
  AudioManager.playBGMBack();
  // Four calls, three starts: asking for the music that already plays does not begin it again.
  expect(played()).toEqual(['hub loop', 'battle loop', 'hub loop']);
  AudioManager.setBGMEnabled(false);
  // With music off the track is remembered but not heard, while the effect still sounds. Switching
  // music on starts it.
  AudioManager.playBGM('login');
  AudioManager.playEFT('tip');
  AudioManager.setBGMEnabled(true);
  await settle();
  expect(played()).toEqual(['tip', 'login loop']);
  // `battle` has been released; `hub` is kept as the music to return to.
  expect([...held]).toEqual(['hub', 'login']);
});

test('music that arrives while a result is shown waits for its end', () => {
  const { host } = startStage();
  let arrive = () => {};
  ResourceManager.getResourceAsync = (callback, path) => {
    arrive = () =>
      callback(Object.assign(Object.create(null), { clip: { file: path, duration: 60, source: null }, addRef() {}, decRef() {} }));
  };
  const played = () => host.heard.splice(0).map(({ file }) => file);
  AudioManager.playBGM('lake');
  arrive();
  AudioManager.playBGM('fight');
  AudioManager.setBGMPause(true);
  // `fight` arrives during the pause, so only `lake` has been heard until the pause ends.
  arrive();
  expect(played()).toEqual(['lake']);
  AudioManager.setBGMPause(false);
  expect(played()).toEqual(['fight']);
});

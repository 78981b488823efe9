/*
 * Plays the start of the game from loading to login without a screen, against a server in the same
 * process. `start` joins the two and sets the game going without waiting for it; `until` then
 * turns the clock until a view or a state appears, and the tests click the buttons as a player
 * would. Game, server data, resources and views outlive a test, so they are reset before the next
 * one.
 */
import { beforeEach, expect, test } from 'vitest';
import { clockFrom } from '../../../server/core/clock';
import { joinInMemory } from '../../../server/memory';
import { startServer } from '../../../server/testing';
import { assets } from '../../engine/assets';
import { clock } from '../../engine/clock';
import { frame } from '../../engine/frame';
import { HeadlessScreen } from '../../engine/HeadlessScreen';
import { createHeadlessHost, type HeadlessHost } from '../../engine/headless';
import { openStage } from '../../engine/stage';
import { GameServerData } from '../../state/GameServerData';
import { LocaleUser } from '../../state/LocaleUser';
import { views } from '../../views';
import { GameServer } from '../GameServer';
import { ResourceManager } from '../ResourceManager';
import { startGame } from '../startGame';
import { ViewDispatcher } from '../ViewDispatcher';
import { opened } from '../views';

/**
 * Collects what the host reports and a failed `startGame`, which would otherwise go unnoticed
 * since nobody awaits it.
 */
const errors: unknown[] = [];
let host: HeadlessHost;

/** Turns the clock, and lets files be read, until it is so. */
const until = async (what: string, isSo: () => unknown): Promise<void> => {
  // Gives up after 3000 turns of 20 ms, which is a minute of game time. The condition is tested
  // before each turn, so what already holds costs none.
  for (let turn = 0; turn < 3000; turn++) {
    if (isSo()) return;
    frame.run(20);
    await new Promise(resolve => setTimeout(resolve, turn % 5 ? 0 : 1));
  }
  throw new Error(`${what}: never. Open are ${ViewDispatcher.getViews().map(view => view.getViewCtor())}`);
};

const start = () => {
  // The server's clock is made from the game's own, so `frame.run` moves both.
  const { server } = startServer({ clock: clockFrom(clock, Date.now()) });
  host = createHeadlessHost({ ...joinInMemory(server), onError: error => errors.push(error) });
  openStage(host, new HeadlessScreen());
  // Views and stored users of an earlier test go before the game starts, so that each test begins
  // as a newcomer.
  ViewDispatcher.clear();
  LocaleUser.deleteAll();
  // Not awaited: the start only gets on while `until` turns the clock.
  startGame(views).catch(error => errors.push(error));
  return server;
};

beforeEach(async () => {
  errors.length = 0;
  GameServer.destroyInstance();
  GameServerData.destroyInstance();
  ResourceManager.clear();
  await assets.releaseAll();
});

test('a newcomer gets an account without doing anything, reads the news, agrees, and is in', async () => {
  const server = start();
  const begun = clock.now;
  await until('the announcement', () => opened('LyLoginNotice'));
  // The announcement must not come within the first 1300 ms of game time.
  expect(clock.now - begun).toBeGreaterThan(1300);
  opened('LyLoginNotice')?.parts.btn_close.fireClick();
  const login = opened('LyLogin');
  if (!login) throw new Error('no login screen');
  expect(login.parts.btn_server.title).toBe('烟波渡');

  // Without consent the first click only brings up a question. Confirming it ticks the box but
  // opens no session; the second click logs in.
  login.parts.btn_login.fireClick();
  opened('LyMsgBox')?.parts.group_main.parts.btn_confirm.fireClick();
  expect(login.parts.check_agree.selected).toBe(true);
  expect(server.sessions).toHaveLength(0);
  login.parts.btn_login.fireClick();
  await until('the game', () => GameServer.isGameEnter());
  expect(server.world.rolesOf(LocaleUser.getGlobal('TAG_USER_ID') ?? '')).toHaveLength(1);
  expect(opened('LyLogin')).toBeUndefined();
  expect(errors).toEqual([]);
});

test('after a mistyped password the form waits for the right one', async () => {
  start();
  await until('the announcement', () => opened('LyLoginNotice'));
  opened('LyLoginNotice')?.parts.btn_close.fireClick();
  // Both helpers look their view up at each call, because the form may have been closed and opened
  // again in between.
  const sign = () => opened('LyLogin')?.parts.btn_sign.fireClick();
  const form = () => opened('LyLoginAccount')?.parts.group_main.parts;
  // The first click asks for consent here too, and the one after it opens the form.
  sign();
  opened('LyMsgBox')?.parts.group_main.parts.btn_confirm.fireClick();
  sign();
  await until('a form that waits', () => form()?.input_password.text);
  // The form comes with a password already filled in, which is kept as the right one for the
  // second round.
  const right = form()?.input_password.text ?? '';
  for (const password of ['wrong', right]) {
    await until('a form that waits', () => form()?.input_password.text);
    const fields = form();
    if (fields) fields.input_password.text = password;
    fields?.btn_confirm.fireClick();
    frame.run(500);
    // After the wrong password the button is clicked again, and the next round waits for a filled
    // form before it types.
    if (password === 'wrong') sign();
  }
  expect(opened('LyLogin')?.parts.btn_sign.title).toBe('切换账号');
});

test('what can not be loaded is named, and can be tried again', async () => {
  let isBroken = true;
  start();
  const readAsset = host.readAsset;
  // Put in place right after `start`, with no `await` between. Only the one file fails, and only
  // while `isBroken` is set, so the retry below reads it normally.
  host.readAsset = file => (isBroken && file === 'data/Items.json' ? Promise.reject(new Error('broken')) : readAsset(file));
  await until('the offer', () => opened('LyLogo')?.parts.btn_retry.visible);
  expect(opened('LyLogo')?.parts.label_text.text).toContain('data/Items');
  isBroken = false;
  opened('LyLogo')?.parts.btn_retry.fireClick();
  await until('the login', () => opened('LyLogin'));
});

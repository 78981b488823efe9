/*
 * Covers the ways into the game from a cold start, a reload and a restart, along with what can
 * hold them up: a wrong password, a closed server or a file that fails to load. The tests work on
 * the screen by taps and then look at the server's accounts, sessions and requests, to show that
 * nothing happened there too early or twice.
 */
import { expect, test } from 'vitest';
import { enterGame, enterHub, openGame, type Player } from '../game';

/**
 * The news comes up anew after each start and has to be put away before the login can be used, so
 * this is called again after a reload.
 */
const readTheNews = async (player: Player) => {
  await player.until('LyLoginNotice');
  player.tap('btn_ok');
};
test('a newcomer sees the logo, gets an account without doing anything, reads the news, agrees, and is in', async () => {
  const player = openGame();
  await player.until('LyLogo');
  const begun = player.client.clock.now;
  await player.until('LyLogin');
  // Measured on the client's own clock, which player.run moves on: the logo stays for at least
  // 1300 ms.
  expect(player.client.clock.now - begun).toBeGreaterThanOrEqual(1300);
  await player.until('LyLoginNotice');
  expect(player.text('label_name')).toBe('江湖告示');
  await player.run(500);
  await player.picture('notice');
  player.tap('btn_ok');

  player.tap('btn_login');
  expect(player.text('label_text_rich')).toContain('服务协议');
  player.tap('btn_confirm');
  // Accepting the agreement does not log in by itself; that takes the second tap on the login
  // button.
  expect(player.server.sessions).toHaveLength(0);
  player.tap('btn_login');
  await player.until('LyMainPage');
  expect(player.sent()).toEqual(['entergame', 'createcharcter']);
  expect(player.views()).not.toContain('LyLogin');
});

test('whoever has opened the events of many servers hears of them on entering', async () => {
  const player = await enterGame({ allSystems: true });
  expect(player.sent()).toEqual(['entergame', 'palaceGetInfo', 'queryChallengeList', 'siegeGetDatail']);
});

test('a second start logs the same account in; after switching it off, the form waits', async () => {
  const player = openGame();
  await readTheNews(player);
  player.reload();
  await readTheNews(player);
  const [account, ...others] = player.server.world.accounts.keys();
  // The reload must find the account of the first start again; a second key would mean that
  // another one had been made.
  expect(others).toEqual([]);

  expect(player.text('btn_sign')).toBe('切换账号');
  // The button does two things in turn: the first tap, once confirmed, switches the account off,
  // and the next one opens the form.
  player.tap('btn_sign');
  player.tap('btn_confirm');
  player.tap('btn_sign');
  await player.run(3000);
  await player.picture('account');
  expect(player.text('input_account')).toBe(account);

  // One slip, and the form opens again for the right one.
  const right = player.text('input_password');
  player.type('input_password', 'slip');
  player.tap('LyLoginAccount.btn_confirm');
  await player.until('FmMsgTip');
  expect(player.text('label_tip')).toBe('账号或密码错误。');
  player.tap('btn_sign');
  await player.run(3000);
  player.type('input_password', right);
  player.tap('btn_confirm');
  await player.until(() => player.text('btn_sign') === '切换账号');
});

test('a server that is closed or not open yet says so, and is not called', async () => {
  const player = openGame();
  await readTheNews(player);
  player.tap('check_agree');
  // Picks a server by name, tries to log in and returns the tip that comes up. The name has to be
  // among the first four rows of the list that is shown.
  const choose = async (name: string) => {
    player.tap('btn_server');
    await player.until('LyLoginServerList');
    await player.run(500);
    const row = [0, 1, 2, 3].find(index => player.text(`list_server[${index}]`) === name);
    player.tap(`list_server[${row}]`);
    player.tap('btn_login');
    await player.until('FmMsgTip');
    const text = player.text('label_tip');
    // The tip has to be gone before the next call, or its wait for FmMsgTip would be met by the
    // old one.
    await player.run(3000);
    return text;
  };
  expect(await choose('芦花荡')).toBe('本区正在维护中，敬请稍后');
  expect(await choose('明月湾')).toBe('本区将于2030年1月1日开放');
  await player.picture('login');
  player.tap('btn_server');
  await player.until('LyLoginServerList');
  await player.run(1000);
  await player.picture('servers');
  player.tap('list_item[0]');
  await player.run(100);
  await player.picture('servers-own');
  player.tap('btn_back');
  // The note sits in JSON inside JSON, so its quotes carry backslashes, which String.raw keeps as
  // they are. With a note of its own, the closed server is to show that instead of the usual
  // sentence.
  player.tamper = (_url, { status, text }) => ({
    status,
    text: text.replaceAll(String.raw`\"desc\":\"\"`, String.raw`\"desc\":\"水浅，歇业三天\"`),
  });
  expect(await choose('芦花荡')).toBe('水浅，歇业三天');
  expect(player.server.sessions).toHaveLength(0);
});

test('a file that can not be read is named, and can be tried again', async () => {
  const broken = new Set(['data/Items.json']);
  const player = openGame({ broken });
  await player.until(() => player.sees('btn_retry'));
  expect(player.text('label_text')).toBe('资源加载失败：data/Items');
  // The game was handed this very set, so emptying it mends the file for the next try.
  broken.clear();
  player.tap('btn_retry');
  await player.until('LyLogin');
});

test('a restart leads back to the logo, and wakes nothing on its way that is due today', async () => {
  const player = await enterHub();
  // It is due from now on, and would come as soon as the hub is in front.
  const firstPay = { isLast: 0, items: [{ id: 50001, money: 600, needDay: 1, hasPay: 0, state: 0 }] };
  // An open window keeps the hub from being in front, so the gift can't appear before the restart
  // begins.
  player.client.open('LyGuideDetail', { title: '设置' });
  // Both the role and the client's own data are set, as no message passes between them here.
  player.role.info.firstPay = player.client.GameServerData.getInstance().getPlayerFullInfo().firstPay = firstPay;
  player.client.UtilsUI.restartGame();
  await player.until('LyLogo');
  await readTheNews(player);
  // The tick below the agreement is remembered.
  player.tap('btn_login');
  await player.until('LyPayFirstGift');
});

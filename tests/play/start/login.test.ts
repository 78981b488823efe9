/*
 * Goes through the login when something stands in its way: a vanished server, an agreement not yet
 * accepted, an expired build, an overlong link, or bad input. Where the answers themselves must
 * differ, a test sets player.tamper, which gets the url and the answer and returns what the client
 * is to read instead.
 */
import { expect, test } from 'vitest';
import { openGame } from '../game';

test('when the chosen server is gone, the next best takes its place', async () => {
  const player = openGame();
  await player.until('LyLoginNotice');
  player.tap('btn_ok');
  player.tap('check_agree');
  expect(player.text('btn_server')).toBe('烟波渡');
  // Set only after the first server has been chosen, so that the choice is no longer in the list
  // when the login goes ahead.
  player.tamper = (url, answer) => {
    if (!url.includes('getLoginGameServer')) return answer;
    // The page is JSON inside the text of another JSON, so it is parsed twice here and packed
    // twice below. The total has to shrink along with the list.
    const page = JSON.parse(JSON.parse(answer.text).data);
    const servers = page.servers.filter(({ name }: { readonly name: string }) => name === '听雨轩');
    return { status: 200, text: JSON.stringify({ errorcode: 0, data: JSON.stringify({ ...page, servers, total: 1 }) }) };
  };
  player.tap('btn_login');
  await player.until(() => player.client.GameServer.isGameEnter());
  expect(player.text('btn_server')).toBe('听雨轩');
});

test('the agreement can be read where it is asked for', async () => {
  const player = openGame();
  await player.until('LyLoginNotice');
  player.tap('btn_ok');
  player.tap('btn_login');
  await player.until('LyMsgBox');
  expect(player.text('LyMsgBox.label_text_rich')).toMatch(/param='http:\/\/memory\/agreement'.*param='http:\/\/memory\/policy'/);
});

test('a build that is too old stays outside until the document says otherwise', async () => {
  const player = openGame();
  let isExpire = true;
  // isExpire is read anew for each answer, so changing the variable below is enough to let the
  // build in on the next try.
  player.tamper = (_url, { status, text }) => ({ status, text: text.replace('"isExpire":false', `"isExpire":${isExpire}`) });
  await player.until('LyMsgBox');
  expect(player.text('label_text')).toBe('当前程序已过期，请前往app商城下载。');
  player.tap('btn_ok');
  await player.until('LyMsgBox');
  isExpire = false;
  player.tap('btn_ok');
  await player.until('LyLogin');
});

test('whoever comes by a link that somebody has stretched gets in, invited by nobody', async () => {
  const player = openGame();
  player.address = `http://game.test/?guid=${'1'.repeat(5000)}`;
  // The link is to be met by a fresh start, hence the reload after the address has changed.
  player.reload();
  await player.until('LyLoginNotice');
  for (const part of ['btn_ok', 'check_agree', 'btn_login']) player.tap(part);
  await player.until(() => player.client.GameServer.isGameEnter());
  // One element says two things: the request went out once, and it carried no fromguid.
  expect(player.sent('entergame').map(({ fromguid }) => fromguid)).toEqual([undefined]);
});

test('the account form says what is wrong with what was typed, and stays', async () => {
  const player = openGame();
  await player.until('LyLoginNotice');
  player.tap('btn_ok');
  player.tap('btn_sign');
  player.tap('btn_confirm');
  player.tap('btn_sign');
  await player.run(1000);
  // The long password has 17 characters, one above the limit. In the last two rounds the password
  // is still 'a b', so they also show that the account is judged first.
  for (const [field, text, tip] of [
    ['input_password', '', '请输入密码'],
    ['input_password', 'seventeen_letters', '请输入16个字以内'],
    ['input_password', 'a b', '密码不能包含特殊字符'],
    ['input_account', 'a-b', '账号不能包含特殊字符'],
    ['input_account', '', '请输入账号'],
  ] as const) {
    player.type(field, text);
    player.tap('LyLoginAccount.btn_confirm');
    expect(player.text('label_tip')).toBe(tip);
    // Gives the tip time to go, so that the next round does not read an old one.
    await player.run(3000);
  }
  expect(player.views()).toContain('LyLoginAccount');
});

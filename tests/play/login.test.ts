/*
 * Starts from the login screen, before there is a session, and checks what the player is shown
 * ahead of entering: the server chosen and the agreement to accept.
 */
import { expect, test } from 'vitest';
import { openGame } from './game';

test('when the chosen server is gone, the player sees what takes its place, and enters it with the next press', async () => {
  const player = openGame();
  await player.until('LyLoginNotice');
  player.tap('btn_ok');
  player.tap('check_agree');
  expect(player.text('btn_server')).toBe('烟波渡');
  // The answer carries JSON as text within JSON, so it is parsed twice and packed twice. `total`
  // has to match the one server left.
  player.tamper = (url, answer) => {
    if (!url.includes('getLoginGameServer')) return answer;
    const page = JSON.parse(JSON.parse(answer.text).data);
    const servers = page.servers.filter(({ name }: { readonly name: string }) => name === '听雨轩');
    return { status: 200, text: JSON.stringify({ errorcode: 0, data: JSON.stringify({ ...page, servers, total: 1 }) }) };
  };
  player.tap('btn_login');
  await player.run(1000);
  // The first press changes the choice but opens no session.
  expect([player.text('btn_server'), player.server.sessions.length]).toEqual(['听雨轩', 0]);
  player.tap('btn_login');
  await player.until(() => player.client.GameServer.isGameEnter());
});

test('the agreement can be read where it is asked for', async () => {
  const player = openGame();
  await player.until('LyLoginNotice');
  player.tap('btn_ok');
  // Pressed without ticking `check_agree`, which brings up the question.
  player.tap('btn_login');
  await player.until('LyMsgBox');
  expect(player.text('LyMsgBox.label_text_rich')).toMatch(/param='http:\/\/memory\/agreement'.*param='http:\/\/memory\/policy'/);
});

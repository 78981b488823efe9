/*
 * Takes a new player the shortest way from the logo into the game, and checks the first requests
 * and the level of the new role.
 */
import { expect, test } from 'vitest';
import { openGame } from './game';

test('a newcomer gets an account without doing anything, reads the news, agrees, and is in', async () => {
  const player = openGame();
  await player.until('LyLogo');
  await player.until('LyLoginNotice');
  expect(player.sees('group_loginNotice.label_name')).toBe(true);
  player.tap('btn_close');
  player.tap('check_agree');
  player.tap('btn_login');
  await player.until(() => player.client.GameServer.isGameEnter());
  // Only the beginning is compared, so later requests do not matter.
  expect(player.sent().slice(0, 2)).toEqual(['entergame', 'createcharcter']);
  expect(player.role.info.base.level).toBe(1);
});

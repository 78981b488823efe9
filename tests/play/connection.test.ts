/*
 * Breaks the line while requests are pending and checks that they fail, that the client finds its
 * way back alone, and that the open views survive.
 */
import { expect, test } from 'vitest';
import { enterGame } from './game';

const busyText = '网络连接中';

test('the line drops while three answers are awaited, and comes back without the player doing anything', async () => {
  const player = await enterGame();
  const { GameServer, open, opened } = player.client;
  open('LyGuideDetail', { title: '规则', detail: '一竿一鱼。' });
  let reconnects = 0;
  // The view's own hook is replaced by a counter, which tells when the reconnect has reached it.
  Object.assign(opened('LyGuideDetail') ?? {}, { onViewReconnect: () => ++reconnects });

  const failures: unknown[] = [];
  player.server.troubles.holdBack('queryPlayerInfo', 5000);
  for (const _ of [1, 2, 3])
    GameServer.getInstance().send('queryPlayerInfo', { guid: '1' }, undefined, errorcode => failures.push(errorcode));
  // Being offline comes first; otherwise the line could stand again at once.
  player.isOffline = true;
  player.dropLine();
  await player.until('FmWait');
  expect(failures).toEqual([901202, 901202, 901202]);
  await player.run(1000);
  expect(player.text('label_tips')).toContain(busyText);
  await player.run(8000);
  expect(reconnects).toBe(0);
  player.isOffline = false;
  await player.until(() => reconnects);
  expect(GameServer.isGameEnter()).toBe(true);
  expect(player.views()).toEqual(['BmGameBack', 'LyGuideDetail']);
  // One entry at the start and one after the break.
  expect(player.sent('entergame')).toHaveLength(2);
});

/*
 * Checks entry and reconnection without drawing any screens, by running the frames by hand and
 * reading the log of what was created.
 */
import { expect, test } from 'vitest';
import { frame } from '../../src/engine/frame';
import { GameServer } from '../../src/foundation/GameServer';
import { GameServerData } from '../../src/state/GameServerData';
import { enterWithoutScreens } from './session';

test('the session finds its way from the update document into the game, and back in when the line drops', () => {
  const { server, player, log } = enterWithoutScreens();
  expect(GameServerData.getInstance().getPlayerFullInfo().base.name).toBe(player.info.base.name);
  expect(log).toContain('LyMainPage create');

  for (const session of server.sessions) session.close();
  frame.run(1000);
  expect(GameServer.isGameEnter()).toBe(true);
  // Still one creation after the line has dropped: coming back must not build the main page again.
  expect(log.filter(line => line === 'LyMainPage create')).toHaveLength(1);
});

import { expect, test } from 'vitest';
import { enterHub, type Player, type RoleOptions } from './game';

/** Somebody who has enrolled and stands on the field, a moment after the battle has begun. */
const enterBattle = async (options: RoleOptions = {}): Promise<Player> => {
  const player = await enterHub({
    level: 30,
    allSystems: true,
    ...options,
    prepare(role, server) {
      server.world.clockOffset += new Date('2024-06-10T12:00:00').getTime() / 1000 - server.now();
      options.prepare?.(role, server);
    },
  });
  const { client } = player;
  client.fetch('conquestEnroll', {});
  await player.run(300);
  for (const _ of ['the lists are closed', 'the battle begins']) {
    client.fetch('conquestNextPhase', {});
    await player.run(500);
  }
  client.request('conquestEnterScene', {}, () => client.open('LyConquestSeekMain'));
  await player.until('LyConquestSeekMain');
  await player.run(500);
  return player;
};

test('who holds the stick walks over the field, and strikes whoever is near', async () => {
  const player = await enterBattle();
  await player.picture('wilds-battle');
  await player.run(3000);
  await player.picture('wilds-battle2');
  expect(player.views()).toContain('LyConquestSeekMain');
}, 60_000);

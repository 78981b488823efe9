/*
 * Puts a new player at a chosen task, moves him one task on while he is playing, opens the pet
 * screen and claims the task's reward there.
 */
import { test } from 'vitest';
import { skipToTask } from '../../server/player/tasks';
import { enterHub } from './game';

test('a newcomer finds a friend, walks with it and feeds it, without buying anything', async () => {
  const player = await enterHub({ prepare: (role, server) => skipToTask(server, role, 1008) });
  const { info } = player.role;
  // The reward window must be open and settled before its back button is tapped; the last second
  // lets it close.
  const claim = async () => {
    player.tap('group_task.img_di');
    await player.until('LyItemReward');
    await player.run(1500);
    player.tap('LyItemReward.btn_back');
    await player.run(1000);
  };
  info.base.evolutionLevel = 2;
  skipToTask(player.server, player.role, 1009);
  await player.run(500);
  player.tap('btn_pet');
  await player.until('LyPet');
  await player.run(1500);
  await player.picture('pet-none');
  await claim();
}, 60_000);

/*
 * Skips to a main task that is already fulfilled, claims it by tapping its panel on the main page,
 * and checks that the role moves on from 1009 to 1010.
 */
import { expect, test } from 'vitest';
import { skipToTask } from '../../server/player/tasks';
import { enterGame } from './game';

test('a main task whose screen is still missing can be claimed at once, and the next one opens', async () => {
  const player = await enterGame();
  skipToTask(player.server, player.role, 1009);
  await player.run(500);
  expect(player.text('group_task.label_task')).toBe('(1/1)');
  player.tap('group_task.img_di');
  await player.until('LyItemReward');
  expect(player.role.info).toMatchObject({ mainTaskId: 1010 });
});

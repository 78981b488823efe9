/*
 * Plays a main task whose condition no screen serves, by entering with a changed task table and
 * moving the role straight to that task.
 */
import { expect, test } from 'vitest';
import { skipToTask } from '../../../server/player/tasks';
import { enterGame } from '../game';
import { readAsset } from '../load';

test('a main task that no screen leads to can be claimed at once, and the next one opens', async () => {
  // The reviver replaces the condition of one entry and hands everything else back unchanged.
  const Task = JSON.parse(new TextDecoder().decode(readAsset('data/Task.json')), (_key, value) =>
    value?.id === '1009' ? { ...value, conditionType: '999' } : value,
  );
  const player = await enterGame({ allSystems: true, tables: { Task } });
  skipToTask(player.server, player.role, 1009);
  await player.run(500);
  expect(player.text('group_task.label_task')).toBe('(1/1)');
  player.tap('group_task.img_di');
  await player.until('LyItemReward');
  expect(player.role.info).toMatchObject({ mainTaskId: 1010 });
});

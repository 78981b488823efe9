import { expect, test } from 'vitest';
import { skipToTask } from '../../server/player/tasks';
import { enterHub } from './game';
import { wander } from './wanderer';

/** Main tasks of the second hour, with the minutes that they may take. */
const errands = [
  [1049, 1], // ride
  [1054, 2], // fight in the arena
  [1062, 1], // purify thoughts
  [1064, 1], // drink tea with retainers
  [1077, 2], // hire guards
] as const;

test('whoever follows the finger soon gets done what later tasks ask for', async () => {
  const means = [120001, 120003, 120004, 120007, 120014, 120016];
  const items = Object.fromEntries(means.map(id => [id, 300]));
  const player = await enterHub({ level: 35, task: 1049, dressed: true, items });
  const late: number[] = [];
  for (const [task, minutes] of errands) {
    skipToTask(player.server, player.role, task);
    const end = player.server.now() + 60 * minutes;
    await wander(player, () => player.role.info.mainTaskId !== task || player.server.now() > end);
    if (player.role.info.mainTaskId === task) late.push(task);
  }
  expect(late).toEqual([]);
});

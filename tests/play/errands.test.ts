/*
 * Lets a simulated player follow the guidance of main tasks of four kinds and notes those he
 * cannot finish in time.
 */
import { expect, test } from 'vitest';
import { skipToTask } from '../../server/player/tasks';
import { MainTaskType, taskType } from '../../src/vocabulary/constants/tasks';
import { enterHub } from './game';
import { wander } from './wanderer';

const { vehicleUpgrade, fight, mountainTrigger, gremlinCall } = MainTaskType;
const errands: readonly number[] = [vehicleUpgrade, fight, mountainTrigger, gremlinCall];
/**
 * In seconds, like `server.now()`: two minutes of the server's time for one task.
 */
const longest = 2 * 60;

test('whoever follows the finger soon gets done what later tasks ask for', async () => {
  const means = [120001, 120003, 120004, 120007, 120014];
  const items = Object.fromEntries(means.map(id => [id, 300]));
  const player = await enterHub({ level: 35, allSystems: true, dressed: true, items });
  const late: string[] = [];
  for (const { id, desc, conditionType } of player.server.tables.findAll('Task.item', 'type', taskType.main)) {
    if (!errands.includes(Number(conditionType))) continue;
    skipToTask(player.server, player.role, Number(id));
    const end = player.server.now() + longest;
    // Stops when the task has changed or the time is up. If the same task is still there
    // afterwards, it counts as late; collecting these shows them all in one failure.
    await wander(player, () => player.role.info.mainTaskId !== Number(id) || player.server.now() > end);
    if (player.role.info.mainTaskId === Number(id)) late.push(desc);
  }
  expect(late).toEqual([]);
});

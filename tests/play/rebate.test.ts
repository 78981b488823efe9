/*
 * Spends vouchers on the server late in the evening and follows the returned share through the
 * treasure bowl view. It is counted under today first, cannot be taken yet, and moves to the pool
 * once the day has changed.
 */
import { expect, test } from 'vitest';
import { fillBowl } from '../../server/player/treasureBowl';
import { enterHub } from './game';
import { closeReward, lateEvening, tapEntry } from './taps';

test('of a hundred vouchers spent, ten lie in the treasure bowl the next day', async () => {
  const player = await enterHub({
    allSystems: true,
    prepare(role, server) {
      lateEvening(role, server);
      // Two fractional amounts that make 49.5 + 50.5 = 100 together, from which the view must show
      // a whole 10.
      fillBowl(server, role, 49.5);
      fillBowl(server, role, 50.5);
      Object.assign(role.info, { rebateState: 2, rebateCount: 30 });
    },
  });
  await tapEntry(player, '聚宝盆');
  await player.picture('bowl-today');
  expect([player.text('label_pool'), player.text('label_today'), player.sees('group_drawitem7')]).toEqual(['已存储：0元', '10', true]);
  player.tap('btn_take');
  await player.run(200);
  expect(player.tip()).toBe('没有可领取的奖励');
  player.tap('group_task.btn_task');
  await closeReward(player);
  expect(player.text('group_task.label_task')).toBe('(0/50)');

  // This minute crosses midnight: the 10 leaves label_today for label_pool and can now be taken.
  await player.run(60_000);
  await player.picture('bowl-tomorrow');
  expect([player.text('label_pool'), player.text('label_today')]).toEqual(['已存储：10元', '0']);
  player.tap('btn_take');
  await closeReward(player);
  expect([player.text('label_pool'), player.text('label_chance')]).toEqual(['已存储：0元', '10']);
});

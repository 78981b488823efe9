/*
 * Covers the treasure bowl, which keeps a share of the vouchers spent today and hands it out from
 * the next day on. The first story spends, crosses midnight and collects; the second hands the
 * bowl's state to the server beforehand and watches how the opening animation treats it. The label
 * for today and the label for the pool are the two ends of the path: an amount moves from one to
 * the other at midnight, and only the pool can be taken.
 */
import { expect, test } from 'vitest';
import { putActivity } from '../../../server/player/activities';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import { enterHub } from '../game';
import { closeReward, lateEvening, payWithVouchers, tapEntry } from '../steps';

test('of a hundred vouchers spent, ten lie in the treasure bowl the next day; its gifts are sold once', async () => {
  const player = await enterHub({ allSystems: true, values: { chance: 100 }, prepare: lateEvening });
  Object.assign(player.role.info, { rebateState: 2, rebateCount: 30 });
  // The role was changed behind the client's back, so the line is dropped and three seconds are
  // given for the new state to arrive.
  player.dropLine();
  await player.run(3000);
  await tapEntry(player, '聚宝盆');
  player.tap('btn_gifts');
  await player.until('LyTreeRebateGift');
  await player.run(1000);
  await player.picture('bowl-gifts');
  // Thirty, twenty-four, nineteen, fifteen and twelve yuan.
  for (const price of [30, 24, 19, 15, 12]) {
    // A bought gift gives up the first row to the next cheaper one, so the same row is used five
    // times.
    expect(player.text('list_gift[0].label_name')).toBe(`聚宝盆${price}元礼包`);
    await payWithVouchers(player, 'list_gift[0].btn_buy');
    await closeReward(player);
  }
  await player.picture('bowl-gifts-bought');
  player.tap('LyTreeRebateGift.btn_close');
  await player.run(500);
  // The five prices add up to 100, and a tenth of that is the 10 shown for today. The pool stays
  // empty, so the take button has nothing to give yet.
  expect([player.text('label_pool'), player.text('label_today'), player.sees('group_drawitem7')]).toEqual(['已存储：0元', '10', true]);
  player.tap('btn_take');
  await player.run(200);
  expect(player.tip()).toBe('没有可领取的奖励');
  await player.picture('bowl-today');
  player.tap('group_task.btn_task');
  await closeReward(player);
  expect(player.text('group_task.label_task')).toBe('(0/50)');

  await player.run(60_000);
  await player.picture('bowl-tomorrow');
  expect([player.text('label_pool'), player.text('label_today')]).toEqual(['已存储：10元', '0']);
  player.tap('btn_take');
  await closeReward(player);
  // What came back at once is there too.
  expect([player.text('label_pool'), player.text('label_chance')]).toEqual(['已存储：0元', '14.9']);
});

test('what came together drops into the bowl, once; afterwards the vouchers of the day float above it', async () => {
  const activityRebateItem = { total: 3, pool: 3, today: 5 };
  const player = await enterHub({
    allSystems: true,
    prepare: (role, server) => putActivity(server, role, ACTIVITY_ID.TREE_REBATE, { activityRebateItem }),
  });
  // Counts which of the seven places above the bowl are showing.
  const floating = () => [1, 2, 3, 4, 5, 6, 7].filter(place => player.sees(`group_drawitem${place}`)).length;
  player.client.open('LyTreeRebate');
  await player.run(800);
  await player.picture('bowl-drop');
  // Caught in mid-animation: three vouchers are out, as many as the pool holds, and FmMask lies
  // over the screen.
  expect([floating(), player.views()]).toEqual([3, expect.arrayContaining(['FmMask'])]);
  await player.run(1500);
  expect([floating(), player.views()]).toEqual([5, expect.not.arrayContaining(['FmMask'])]);
  player.tap('btn_close');
  await player.run(300);
  player.client.open('LyTreeRebate');
  await player.run(800);
  // After the same 800 milliseconds all five float already, so the drop was not played again.
  expect(floating()).toBe(5);
});

/*
 * Follows a pass from its tasks to its end, in two stories that share one pattern: the server's
 * role is prepared before the client enters, the player taps, and both the screen and the role are
 * checked. The first turns tasks into points, points into free rewards and a purchase into the
 * locked ones. The second starts just before midnight, so that running a minute renews the daily
 * packs, and then shifts the clock by weeks. After such a shift watchPass has to be called for the
 * role to catch up.
 */
import { expect, test } from 'vitest';
import { watchPass } from '../../../server/features/pass/pass';
import { taskState } from '../../../src/vocabulary/constants/tasks';
import { enterHub, type Player } from '../game';
import { closeReward, entries, lateEvening, payWithVouchers, tapEntry } from '../steps';

/**
 * Gives the ticks of one milestone in the order free, first locked, second locked, so [true,
 * false, false] means that only the free reward has been taken.
 */
const ticks = (player: Player, row: number) =>
  ['group_free', 'group_lock1', 'group_lock2'].map(slot => player.sees(`list_fitem[${row}].${slot}.group_isget`));

test('tasks bring points, points the free half of a milestone, and the pass the other half', async () => {
  const player = await enterHub({
    allSystems: true,
    values: { chance: 100 },
    prepare(role, server) {
      watchPass(server, role);
      // Changes the tasks at indexes 2, 3 and 4 in place. These are the three that the story
      // claims for ten points each.
      for (const task of role.info.xianyuanTask.slice(2, 5)) Object.assign(task, { state: taskState.claimable, count: 3 });
    },
  });
  await tapEntry(player, '风云录');
  await player.picture('pass');
  player.tap('btn_task');
  await player.run(300);
  await player.picture('pass-tasks');
  for (const points of [10, 20, 30]) {
    // The first row is tapped each time, because a claimed task makes room there for the next
    // claimable one. The score goes 10, 20, 30.
    player.tap('list_task[0].btn_get');
    await closeReward(player);
    expect(player.text('label_nowScore')).toBe(`当前积分: ${points}`);
  }
  await player.picture('pass-tasks-done');
  player.tap('btn_fyl');
  await player.run(300);
  player.tap('list_fitem[0].group_free');
  await closeReward(player);
  expect([ticks(player, 0), player.role.info.base.stone]).toEqual([[true, false, false], 100]);
  // A tap on what is locked only explains it.
  player.tap('list_fitem[0].group_lock1');
  await player.run(300);
  // The one request is that of the free reward; the locked tap sent none.
  expect(player.sent('takeXianYuanScoreBonuses')).toHaveLength(1);
  player.tap('LyItemTips.btn_back');
  await player.run(300);

  await payWithVouchers(player, 'btn_cz1');
  await closeReward(player);
  // One tap on the second locked cell takes both: all three ticks are set afterwards, and jade
  // rises from 100 to 500.
  player.tap('list_fitem[0].group_lock2');
  await closeReward(player);
  await player.picture('pass-bought');
  expect([ticks(player, 0), player.role.info.base.stone]).toEqual([[true, true, true], 500]);
  expect(player.text('btn_cz1')).toBe('已购买');
});

test('packs are sold anew each day; whoever buys some gets more, and what nobody took comes by mail at the end', async () => {
  const player = await enterHub({
    allSystems: true,
    values: { chance: 1000 },
    prepare(role, server) {
      lateEvening(role, server);
      watchPass(server, role);
      // With 14 packs bought, two more make 16, which is the step claimed below and the reason why
      // the label asks for 2.
      role.info.xyBuyCount = 14;
      role.info.xyTakeMax = 10;
      role.info.score = 45;
    },
  });
  const { client, role } = player;
  const hasDot = () => client.statics('LyFairyGift')?.LyFairyGift3();
  const isListed = () => entries(player).includes('风云录');
  await tapEntry(player, '风云录');
  player.tap('btn_gift');
  await player.run(300);
  await player.picture('pass-packs');
  player.tap('main.group_free');
  await closeReward(player);
  expect([hasDot(), player.text('label_need')]).toEqual([false, '还需要购买2次礼包可以领取福利奖励']);
  for (const pack of [0, 1]) {
    await payWithVouchers(player, `list_01[${pack}].btn_db`);
    await closeReward(player);
  }
  expect([hasDot(), player.sees('list_01[0].btn_db'), player.sees('list_01[0].get68')]).toEqual([true, false, true]);
  player.tap('group_pro.group_item');
  await closeReward(player);
  await player.picture('pass-packs-bought');
  // That was the last step: it stays, ticked off.
  expect([hasDot(), player.sees('group_pro.group_isget')]).toEqual([false, true]);
  player.tap('group_pro.group_item');
  // Count 0 stands for the free pack and 16 for the step just reached. The second tap on the
  // ticked step adds no request.
  expect(player.sent('takeXyfl')).toEqual([{ count: 0 }, { count: 16 }]);

  await player.run(60_000);
  expect([hasDot(), player.sees('list_01[0].btn_db')]).toEqual([true, true]);
  // A week on, the pass is over: what was earned but not taken goes out by mail, xyTime falls to 0
  // and the entry leaves the list.
  player.server.world.clockOffset += 7 * 86_400;
  watchPass(player.server, role);
  await player.run(100);
  expect(role.info.mails.at(-1)).toMatchObject({ title: '风云录，余下的几页', attaches: '4,100;1,120001,50' });
  expect([role.info.xyTime, isListed()]).toEqual([0, false]);
  // After another week a new pass starts with the score at zero and nothing taken, which xyTakeMax
  // shows as -1.
  player.server.world.clockOffset += 7 * 86_400;
  watchPass(player.server, role);
  await player.run(100);
  expect(role.info).toMatchObject({ xyTime: player.server.now(), score: 0, xyTakeMax: -1 });
  expect(isListed()).toBe(true);
});

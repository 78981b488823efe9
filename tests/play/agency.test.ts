/*
 * Plays a newcomer's first errand in the yard, from sending the guard to hiring a second one. The
 * main task moves along with it on the server: 1029 is done once the errand is paid, and hiring
 * completes 1030.
 */
import { expect, test } from 'vitest';
import { enterHub, type Player } from './game';

/**
 * The short runs after the waits let a view finish opening before the next button is touched.
 */
const openYard = async (player: Player): Promise<void> => {
  player.tap('btn_home');
  await player.until('LyHomeList');
  await player.run(300);
  player.tap('list_item[0].btn_challenge');
  await player.until('LyHaven');
  await player.run(800);
};

test('a newcomer sends the guard after the flags, is paid a minute later, and hires the second one', async () => {
  const player = await enterHub({ task: 1029 });
  await openYard(player);
  await player.picture('agency-yard');
  player.tap('item1.grip');
  await player.until('LyHavenResInfo');
  await player.run(700);
  await player.picture('agency-goods');
  expect([player.text('label_name'), player.text('label_time')]).toEqual(['镖旗', '1分钟']);
  player.tap('btn_go');
  await player.run(30_000);
  await player.picture('agency-way');
  // Half of the minute is left. One second either way is allowed, as the label changes with whole
  // seconds.
  expect(player.text('item1.grip.label_uptiem')).toMatch(/^00:(29|30|31)$/);
  await player.until('LyItemReward', 40_000);
  await player.run(800);
  await player.picture('agency-paid');
  player.tap('LyItemReward.btn_back');
  await player.run(300);
  // State 2 means done but not yet taken, and 1 means under way. The prize has to be taken before
  // the next task counts the hiring.
  expect(player.role.info.mainState).toBe(2);
  player.client.request('takeTaskBonuses', { id: 1029 });
  await player.run(300);
  expect(player.role.info).toMatchObject({ mainTaskId: 1030, mainState: 1 });

  player.tap('LyHaven.btn_manage');
  await player.until('LyHavenManage');
  await player.run(700);
  await player.picture('agency-hire');
  expect(player.text('label_number')).toBe('16/10');
  player.tap('btn_gy');
  await player.run(300);
  expect(player.tip()).toBe('成功雇佣镖师');
  // Hiring has used up 10 of the 16, leaving 6, and the next guard costs 20.
  expect([player.text('label_all'), player.text('label_number')]).toEqual(['【2】 总 ', '6/20']);
  expect(player.role.info.mainState).toBe(2);
});

/*
 * Visits a festival from the main page and takes what it offers on its three tabs: tasks, the vein
 * and gifts. `visit` prepares the server's day and finds the entry, and `takeReward` clears the
 * reward screen after each prize so that the next tap gets through. Red points are compared before
 * and after, since they have to go out exactly when nothing is left to take.
 */
import { expect, test } from 'vitest';
import { noteDeed } from '../../server/player/tasks';
import { enterHub, type Player, type RoleOptions } from './game';

/** Goes to a festival on a day of the server. */
const visit = async (icon: string, openDay: number, options: RoleOptions = {}): Promise<Player> => {
  const player = await enterHub({
    ...{ level: 60, allSystems: true },
    ...options,
    // Sets the day first and then runs the caller's own `prepare`, so that one may still change
    // it.
    prepare(role, server) {
      role.info.openDay = openDay;
      options.prepare?.(role, server);
    },
  });
  const rows = player.client.opened('LyMainPage')?.parts.list_activity.rows ?? [];
  // Looked up by its icon, because the place in the list depends on which other events are open.
  const place = rows.findIndex(({ parts }) => parts.icon.url === `ui://LyMainPage/${icon}`);
  player.tap(`list_activity[${place}]`);
  return player;
};

/** Closes what was won, and says what it was. */
const takeReward = async (player: Player): Promise<void> => {
  await player.until('LyItemReward');
  await player.run(1500);
  player.tap('LyItemReward.btn_back');
  await player.run(500);
};

/** The world's clock goes on by so many hours. */
const pass = async (player: Player, hour: number): Promise<void> => {
  player.client.fetch('settime', { day: 0, hour, min: 0, sec: 0 });
  await player.run(500);
};

const cast = 1;

test('who draws secret arts finds the vein alight, takes its prizes, and goes on to the next draw', async () => {
  const player = await visit('system_insight', 29);
  await player.until('LyPsychicInsight');
  noteDeed(player.server, player.role, 'artDraw', 25);
  noteDeed(player.server, player.role, cast, 150);
  await player.run(1500);
  await player.picture('insight-tasks');
  // Read anew at every call, in the order of the tabs: tasks, vein, gifts.
  const dots = () => ['btn_rank', 'btn_task1', 'btn_gift'].map(tab => player.sees(`${tab}.img_red_point`));
  expect(dots()).toEqual([true, true, true]);
  player.tap('page0.list_all[0].btn_get');
  await takeReward(player);
  // The same row is tapped twice on purpose: a finished task that has been taken leaves the top,
  // and the next one to take moves up. After two, an unfinished task stands there and the first
  // point is out.
  player.tap('page0.list_all[0].btn_get');
  await takeReward(player);
  expect([player.text('page0.list_all[0].label_des'), dots()]).toEqual(['自家镖局采集2次', [false, true, true]]);

  player.tap('btn_task1');
  await player.run(1500);
  await player.picture('insight-vein');
  player.tap('page1.list_all[0].item2.group_item.btn_frame');
  await takeReward(player);
  player.tap('page1.list_all[1]');
  await takeReward(player);
  await player.picture('insight-vein-taken');
  // What is still locked only tells what it is.
  player.tap('page1.list_all[2]');
  await player.until('LyItemTips');
  await player.run(500);
  player.tap('LyItemTips.btn_back');
  await player.run(500);
  // The 25 draws noted above reach the prizes at 10 and 20 but not the third, so only two requests
  // may have been sent; the tap on the locked one adds none.
  expect([player.sent('takeTheurgyAbhisecaPumpBonuses').map(({ count }) => count), dots()]).toEqual([
    [10, 20],
    [false, false, true],
  ]);
  player.tap('page1.btn_go');
  await player.until('LyGuideStart');
  await player.run(1000);
  expect(player.views()).not.toContain('LyPsychicInsight');
});

test('a festival gives its free gift once a day, sells others for jade, and shows what was paid for once it has come', async () => {
  const player = await visit('system_insight', 29, { values: { chance: 100, stone: 500 } });
  await player.until('LyPsychicInsight');
  player.tap('btn_gift');
  await player.run(1500);
  await player.picture('insight-gifts');
  const first = () => player.text('page2.list_all[0].label_des');
  player.tap('page2.list_all[0].btn_go');
  await takeReward(player);
  expect([first(), player.sees('btn_gift.img_red_point')]).toEqual(['一盏油灯', false]);
  // The row that held the free gift now holds one for jade. It costs 200, which leaves 300 of the
  // 500.
  player.tap('page2.list_all[0].btn_go');
  await takeReward(player);
  expect(player.role.info.base.stone).toBe(300);

  player.tap('page2.list_all[1].btn_go');
  await player.until('LyMsgBox');
  player.tap('LyMsgBox.btn_confirm');
  await player.until('LyItemReward');
  await player.run(1500);
  await player.picture('insight-bought');
  await takeReward(player);
  // The reward may appear only once for one payment, so none is left after closing it.
  expect([player.views().includes('LyItemReward'), player.text('page2.list_all[1].label_day')]).toEqual([false, '每日限购：1']);
  await player.drag('page2.list_all', 0, -400);
  await player.run(1500);
  await player.picture('insight-gifts-end');
  // A new day brings the free gift and its red point back, but must not show the paid reward
  // again.
  await pass(player, 20);
  expect([player.sees('btn_gift.img_red_point'), player.views().includes('LyItemReward')]).toEqual([true, false]);
});

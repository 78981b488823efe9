/*
 * Plays two kinds of offers through the game's screens, with the server's state in reach of the
 * script. The first story loses a battle to bring up a pack, pays with vouchers, then shifts the
 * server's clock to see further packs come and old ones lapse. The second walks through a week of
 * daily gifts. Screens need game time to settle, so each action is followed by a wait in
 * milliseconds before the next tap or check, whereas the server's clock is shifted in seconds.
 */
import { expect, test } from 'vitest';
import { watchDay } from '../../../server/player/day';
import { refreshRole } from '../../../server/player/refresh';
import { enterHub, type Player } from '../game';
import { closeReward, lateEvening, payWithVouchers, tapEntry } from '../steps';

const hour = 3600;

/**
 * Needs the main page in front, since it starts from btn_adventure, and leaves LyStage open behind
 * whatever the loss brings up. The caller must therefore tap LyStage.btn_back before calling it
 * again.
 */
const loseStage = async (player: Player): Promise<void> => {
  player.tap('btn_adventure');
  await player.until('LyStage');
  await player.run(1000);
  player.tap('group_main.btn_battle');
  await player.until('LyBattleResult', 120_000);
  await player.run(1500);
  player.tap('LyBattleResult.btn_back');
  await player.run(1500);
};

test('a lost stage brings a pack that makes stronger, once a day; later others come for what is missing', async () => {
  const player = await enterHub({
    allSystems: true,
    values: { chance: 100 },
    prepare({ info }) {
      info.base.curStageLevel = 60;
    },
  });
  // The role is refreshed after the shift, so that the server works with the new time before the
  // client's line is dropped. Callers then run three seconds before they use the screen.
  const jumpBy = (seconds: number) => {
    player.server.world.clockOffset += seconds;
    refreshRole(player.role, player.server);
    player.dropLine();
  };
  await loseStage(player);
  expect([player.views().at(-1), player.text('label_title')]).toEqual(['LyPayGiftGroup', '破阵礼包30']);
  await player.picture('pack');
  await payWithVouchers(player, 'btn_pay');
  await closeReward(player);
  expect(player.text('list_group[0]')).toBe('已购买');
  await player.picture('pack-bought');
  player.tap('btn_close');
  await player.run(500);
  player.tap('LyStage.btn_back');
  await player.run(500);
  await loseStage(player);
  // The clock has not been shifted since the first loss, so this second one falls on the same day
  // and brings no offer.
  expect(player.views()).not.toContain('LyPayGiftGroup');
  player.tap('LyStage.btn_back');

  jumpBy(2 * hour);
  await player.run(3000);
  player.client.open('LyTheurgyDraw');
  await player.until('LyTheurgyDraw');
  await player.run(1000);
  player.tap('btn_one');
  await player.until('LyPayGiftGroup');
  await player.run(1000);
  await player.picture('packs');
  expect(player.text('label_title')).toBe('藏经礼包30');
  // The pack bought two hours earlier is still in the group, one step to the left of the new one.
  player.tap('btn_arrowbigL');
  await player.run(100);
  expect(player.text('label_title')).toBe('破阵礼包30');

  const offers = player.client.statics('LyPayGiftGroup') ?? expect.fail();
  // Set by hand, as if an offer were still waiting for the end of a battle. After 3.5 more hours,
  // 5.5 in all, it must be back at 0.
  offers.waitBattleGiftId = 40021;
  jumpBy(3.5 * hour);
  await player.run(3000);
  // What has run out is not offered after the next battle either.
  expect([player.views().includes('LyPayGiftGroup'), offers.waitBattleGiftId]).toEqual([false, 0]);
});

test('in the first days each day has gifts of its own, which say what the screen looks like', async () => {
  const player = await enterHub({ allSystems: true, values: { chance: 200 }, prepare: lateEvening });
  await tapEntry(player, '七日礼包');
  await player.picture('day-1');
  expect(player.text('label_count')).toBe('每日限购：3/3');
  for (const _ of [3, 2, 1]) {
    await payWithVouchers(player, 'btn_pay');
    await closeReward(player);
  }
  expect([player.text('list_group[0]'), player.text('label_count')]).toEqual(['已售罄', '每日限购：0/3']);
  await player.picture('day-1-sold-out');
  for (const day of [2, 3, 4, 5, 6]) {
    // Day 2 comes by itself, as lateEvening starts shortly before midnight and a minute runs past
    // it. Later days take a shift of 86,400 seconds and a call of watchDay.
    await player.run(day === 2 ? 60_000 : 0);
    if (day > 2) {
      player.server.world.clockOffset += 86_400;
      watchDay(player.server, player.role);
    }
    await player.run(2500);
    await player.picture(`day-${day}`);
    expect([player.text('list_group[0]'), player.text('label_count')]).toEqual(['30元', '每日限购：3/3']);
  }
  player.tap('btn_detail');
  player.server.world.clockOffset += 86_400;
  watchDay(player.server, player.role);
  await player.run(500);
  await player.picture('day-7');
  expect(player.text('list_group[0]')).toBe('已售罄');
});

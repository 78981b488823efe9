/*
 * Plays the ladder on the mountain: climbing, losing, buying tokens, spending coins, the boards
 * near the top, and being passed by somebody else. The stories start from one strong player and
 * change what they need, either his armour or the place he holds, which is written straight into
 * the server's shelves before he enters. Ranks are read from the label in the view, so a story
 * passes only if the news has reached the client. The clock stands a week ahead in all of them.
 */
import { expect, test } from 'vitest';
import { takePlace } from '../../../server/features/ladder/ladder';
import { neighbours } from '../../../server/player/neighbours';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { enterHub, type Player, piece, type RoleOptions } from '../game';
import { hearOut } from '../guided';
import { closeReward, watchFight } from '../steps';

const week = 7 * 24 * 3600;

/** Nobody on the lower half of the mountain is a match for him, as long as he wears this. */
const armour = piece({ attrs: { 0: 400_000, 1: 60_000, 2: 20_000, 3: 20_000 } });
/**
 * The player the stories share. A story that brings its own `prepare` replaces this one, since the
 * later key wins in a spread; it has to call this one itself if it wants the armour and the clock.
 */
const hero: RoleOptions = {
  allSystems: true,
  level: 60,
  values: { stone: 5000 },
  prepare({ info }, { world }) {
    world.clockOffset = week;
    info.battleEquips = [armour];
  },
};

const enterLadder = async (player: Player): Promise<void> => {
  player.tap('btn_challenge');
  await player.until('LyChallengeList');
  player.tap('list_item[4].btn_challenge');
  await player.until('LyCrossQunYin');
  await player.run(2500);
};

const leaveResult = async (player: Player): Promise<void> => {
  player.tap('LyBattleResult.btn_back');
  await player.run(800);
};
test('a newcomer climbs by three fights, loses one, fills up his tokens and spends what he has won', async () => {
  const player = await enterHub(hero);
  await enterLadder(player);
  await player.picture('ladder');
  expect(player.text('label_rank2')).toBe('（当前排名：无）');
  expect(player.text('label_time')).toBe('已满');
  for (const _fight of [1, 2, 3]) {
    // The rank before the fight, kept to show that the view gives nothing away while the battle is
    // still running.
    const before = player.text('label_rank2');
    player.tap('list_rank[4].btn_battle');
    // Who wins is not told before the battle.
    await player.until('LyBattleMain');
    await player.run(200);
    expect(player.text('LyCrossQunYin.label_rank2')).toBe(before);
    await watchFight(player);
    await player.picture('ladder-won');
    expect(player.text('label_rankDec')).toContain('华山之巅排名上升至');
    await leaveResult(player);
  }
  await player.picture('ladder-climbed');
  // He had no rank at all, and three victories over the fifth in the list have brought him here.
  expect(player.text('label_rank2')).toBe('（当前排名：4562）');

  // Without the armour he loses to the same row he has beaten three times. It is taken off in the
  // role itself, so the next fight already goes without it.
  player.role.info.battleEquips = [];
  player.tap('list_rank[4].btn_battle');
  await watchFight(player);
  await player.picture('ladder-lost');
  expect(player.text('label_rankDec')).toBe('');
  // A defeat brings no reward: the first slot of the result is empty, and the rank below stays at
  // 4562.
  expect(player.sees('LyBattleResult.group_result_qunyin.list_item[0]')).toBe(false);
  await leaveResult(player);
  expect(player.text('label_rank2')).toBe('（当前排名：4562）');

  player.tap('group_rank');
  await closeReward(player);
  // Three victories and a defeat have each cost a token: 10 - 4 = 6.
  expect(player.text('label_coin')).toBe('6/10');
  player.tap('btn_qunyinBuy');
  await player.until('LyActivityShopBuy');
  await player.run(600);
  // The amount starts at one, so three more taps make four, just what is missing from 6 to 10.
  for (const _more of [2, 3, 4]) player.tap('LyActivityShopBuy.btn_add');
  await player.picture('ladder-tokens');
  player.tap('LyActivityShopBuy.btn_buy');
  await closeReward(player);
  expect([player.text('label_coin'), player.text('label_time')]).toEqual(['10/10', '已满']);

  player.tap('btn_shop');
  await player.until('LyCrossQunYinShop');
  await player.run(600);
  expect(player.text('LyCrossQunYinShop.label_number')).toBe('130');
  player.tap('list_shop[1].btn_buy');
  await player.until('LyActivityShopBuy');
  await player.run(600);
  // One more than the single piece offered. Two of them take the coins from 130 to 10, which is 60
  // apiece.
  player.tap('LyActivityShopBuy.btn_add');
  await player.picture('ladder-buy');
  player.tap('LyActivityShopBuy.btn_buy');
  await closeReward(player);
  await player.picture('ladder-shop');
  expect(player.text('LyCrossQunYinShop.label_number')).toBe('10');
  expect(player.text('list_shop[1].label_limit')).toBe('每日限购：3');
});

test('who stands near the top may challenge the best, and comes back to find who wanted his place', async () => {
  const player = await enterHub({
    ...hero,
    prepare(role, server) {
      // Called by hand because this `prepare` has taken its place; without it he would come
      // without armour and with the clock at its start.
      hero.prepare?.(role, server);
      // Holders are kept by place: he stands eighth before he has fought at all.
      server.world.shelves.ladder = { holders: { 8: role.info.base.guid }, paidAt: 0 };
    },
  });
  // Opens one of the boards, waits for it and draws it under the name of its button. The button is
  // looked for in the ladder's own view by name, and the caller closes the board again if another
  // is to follow.
  const visit = async (
    button: string,
    view: 'LyCrossQunYinLog' | 'LyCrossQunYinRank' | 'LyCrossQunYinAward' | 'LyCrossQunYinAchievement',
  ) => {
    player.tap(`LyCrossQunYin.${button}`);
    await player.until(view);
    await player.run(1000);
    await player.picture(`ladder-${button}`);
  };
  await enterLadder(player);
  // The list opens where he stands. Pulling it down by 600 brings the top of the mountain into
  // sight.
  await player.drag('list_rank[3].btn_playerInfo', 0, 600);
  await player.run(1500);
  await player.picture('ladder-top');
  expect(player.sees('group_rank1.btn_battle')).toBe(true);

  player.meet('friend').ask('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  await player.run(500);
  await visit('btn_log', 'LyCrossQunYinLog');
  expect(player.text('list_log[0].label_rank')).toBe('排名：8');
  expect([player.sees('list_log[0].label_str28_1'), player.sees('list_log[0].label_str28_2')]).toEqual([false, true]);
  player.tap('LyCrossQunYinLog.btn_close1');
  await visit('btn_rank', 'LyCrossQunYinRank');
  player.tap('LyCrossQunYinRank.list_rank[0]');
  await player.run(200);
  expect(player.tip()).toBe('此少侠的武功乃不传之秘');
  player.tap('LyCrossQunYinRank.btn_close');
  await visit('btn_award', 'LyCrossQunYinAward');
  expect(player.text('list_award[3].label_top')).toBe('4~10');
  player.tap('btn_month');
  await player.run(300);
  expect(player.text('LyCrossQunYinAward.label_title')).toContain('周奖励预览');
  await player.picture('ladder-week');
  player.tap('LyCrossQunYinAward.btn_close1');
  await visit('btn_box', 'LyCrossQunYinAchievement');
  expect([3, 4].map(row => player.text(`list_award[${row}].label_stage`))).toEqual(['未完成', '已完成']);
});

test('whoever hears of the ladder is led there', async () => {
  const player = await enterHub({
    ...hero,
    prepare({ info }, { world }) {
      world.clockOffset = week;
      // Takes the ladder out of the systems he already knows, so that it is announced to him as
      // new. This `prepare` does not call the shared one: he has no armour here, and needs none,
      // for he does not fight.
      info.activation.sys = info.activation.sys.filter(({ id }) => id !== SYSYTEM_ID.qunyin);
    },
  });
  await player.until('LyActivationOpen');
  await player.run(800);
  await player.picture('ladder-news');
  player.tap('btn_close');
  await hearOut(player);
  player.tap('btn_challenge');
  await player.until('LyChallengeList');
  await player.run(500);
  await player.picture('ladder-guide');
  player.tap('list_item[4].btn_challenge');
  await player.until('LyCrossQunYin');
  await player.run(2500);
  expect(player.views()).not.toContain('LyGuideStart');
  // Arriving is what ends the guide, and the role remembers it, so he is not led there a second
  // time.
  expect(player.role.info.activation.sys.find(({ id }) => id === SYSYTEM_ID.qunyin)?.finish).toBe(1);
});

test('who is passed while he looks stands one place lower, and never against himself', async () => {
  const player = await enterHub({
    ...hero,
    prepare(role, server) {
      hero.prepare?.(role, server);
      server.world.shelves.ladder = { holders: { 4000: role.info.base.guid }, paidAt: 0 };
    },
  });
  await enterLadder(player);
  expect(player.text('label_rank2')).toBe('（当前排名：4000）');
  // Somebody else takes place 4000 directly on the server, without a tap or a request from the
  // player. He slips to 4001, and the open view has to hear of it by itself.
  takePlace(player.server, neighbours(player.server)[3] ?? expect.fail(), 4000);
  await player.run(600);
  expect(player.text('label_rank2')).toBe('（当前排名：4001）');
  // Row 5 is now his own, and it has no button to fight with.
  expect([player.text('list_rank[5].label_rank'), player.sees('list_rank[5].btn_battle')]).toEqual(['4001', false]);
});

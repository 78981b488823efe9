/*
 * Climbs the ladder with one player: two fights in strong armour, the reward, a fight without
 * armour, a quick fight, then the side views and the purchase. The steps share one role and build
 * on each other, so their order matters. Pictures record the stations, and the one expectation, at
 * the end, is that no errors have gathered.
 */
import { expect, test } from 'vitest';
import { enterHub, type Player, piece, type RoleOptions } from './game';

/** Nobody on the lower half of the mountain is a match for him, as long as he wears this. */
const armour = piece({ attrs: { 0: 400_000, 1: 60_000, 2: 20_000, 3: 20_000 } });
const hero: RoleOptions = {
  ...{ allSystems: true, level: 60, values: { stone: 5000 } },
  prepare(role, server) {
    server.world.clockOffset = 8 * 24 * 3600;
    role.info.battleEquips = [armour];
  },
};

const enterLadder = async (player: Player): Promise<void> => {
  player.tap('btn_challenge');
  await player.until('LyChallengeList');
  player.tap('list_item[4].btn_challenge');
  await player.until('LyCrossQunYin');
  await player.run(2500);
};

/** Past a fight's playback; its result stays open. */
const watchFight = async (player: Player): Promise<void> => {
  // The playback is awaited first, so that the result belongs to the fight just started.
  await player.until('LyBattleMain');
  await player.until('LyBattleResult', 120_000);
  await player.run(1500);
};
const leaveResult = async (player: Player): Promise<void> => {
  player.tap('LyBattleResult.btn_back');
  await player.run(800);
};

test('a newcomer climbs the mountain', async () => {
  const player = await enterHub(hero);
  await enterLadder(player);
  await player.picture('ladder');
  player.tap('list_rank[4].btn_battle');
  await watchFight(player);
  await leaveResult(player);
  player.tap('list_rank[4].btn_battle');
  await watchFight(player);
  await leaveResult(player);
  await player.picture('ladder-2');
  player.tap('group_rank');
  await player.until('LyItemReward');
  await player.run(1500);
  player.tap('LyItemReward.btn_back');
  await player.run(300);
  // Taken from the server's role without telling the client, so that the next fight is lost.
  player.role.info.battleEquips = [];
  player.tap('list_rank[4].btn_battle');
  await watchFight(player);
  await player.picture('ladder-lost');
  await leaveResult(player);
  player.tap('list_rank[6].btn_speedNumBattle');
  // `watchFight` would wait for `LyBattleMain` first; here the result is awaited directly.
  await player.until('LyBattleResult');
  await player.run(1500);
  await player.picture('ladder-quick');
  await leaveResult(player);
  for (const [button, view] of [['btn_shop', 'LyCrossQunYinShop'], ['btn_rank', 'LyCrossQunYinRank'], ['btn_award', 'LyCrossQunYinAward'], ['btn_log', 'LyCrossQunYinLog'], ['btn_box', 'LyCrossQunYinAchievement']] as const) {
    player.tap(`LyCrossQunYin.${button}`);
    await player.until(view);
    await player.run(1500);
    await player.picture(`ladder-${button}`);
    // The ranking names its close button differently from the other four views.
    player.tap(`${view}.${view === 'LyCrossQunYinRank' ? 'btn_close' : 'btn_close1'}`);
    await player.run(300);
  }
  player.tap('btn_qunyinBuy');
  await player.until('LyActivityShopBuy');
  await player.run(800);
  await player.picture('ladder-buy');
  expect(player.errors()).toEqual([]);
}, 60_000);

/*
 * Plays a day with the first heart demon: beat it once, sweep it for free, pay jade for the other
 * sweeps until none is left, and see the free one return after midnight. All of it happens in one
 * story because each step needs the one before: there is no sweep without a victory, and no price
 * before the free sweep is used. The counter goes from 5 to 0 on the way, and the jade is checked
 * against what he had right after the battle.
 */
import { expect, test } from 'vitest';
import { enterHub, type Player, type RoleOptions } from '../game';
import { closeReward } from '../steps';

/** Strong enough for the first heart demons. */
const hero: RoleOptions = {
  allSystems: true,
  level: 40,
  values: { stone: 1000 },
  prepare({ info }) {
    // A single companion is all this player has to fight with; it replaces whatever list the role
    // came with.
    const digger = { companionId: 1, phase: 2, level: 1, liking: 0, duelPhase: 0, skinId: 0 };
    info.companionData.companions = [digger];
  },
};

const meetDemons = async (player: Player): Promise<void> => {
  player.tap('btn_challenge');
  await player.until('LyChallengeList');
  player.tap('list_item[1].btn_challenge');
  await player.until('LyActivityKingMonster');
  await player.run(800);
};

test('a heart demon is beaten once, and swept for nothing, for jade, and then no more today', async () => {
  const player = await enterHub(hero);
  await meetDemons(player);
  await player.picture('demons');
  expect(player.text('list_king[1].label_open')).toBe('挑战前一关后解锁');
  player.tap('list_king[0].btn_challenge');
  await player.until('LyBattleMain');
  // Nobody is told how it ends before it begins.
  expect(player.sees('list_king[0].btn_speed')).toBe(false);
  await player.until('LyBattleResult', 120_000);
  await player.run(1000);
  player.tap('LyBattleResult.btn_back');
  await player.run(500);
  expect(player.role.info.companionData.companionCounter.find(({ id }) => id === 1)?.nowValue).toBe(1);

  // Read after the battle, so that anything the victory may have paid does not blur the price of
  // the sweeps.
  const jade = player.role.info.base.stone;
  player.tap('list_king[0].btn_speed');
  await player.until('LyItemReward');
  expect(player.text('LyActivityKingMonster.list_king[0].label_count')).toBe('今日次数：4/5');
  await player.run(1500);
  await player.picture('demons-reward');
  await closeReward(player);
  expect(player.role.info.base.stone).toBe(jade);
  await player.picture('demons-sweep');
  player.tap('list_king[0].btn_stone');
  await player.until('LyMsgBox');
  await player.run(500);
  await player.picture('demons-price');
  // The box is ticked before the price is confirmed, and the sweeps further down then go through
  // without being asked about again.
  player.tap('LyMsgBox.btn_checkbox');
  player.tap('LyMsgBox.btn_confirm');
  await closeReward(player);
  expect(player.role.info.base.stone).toBe(jade - 48);
  // The third to the fifth sweep. One was free and one is paid for above, so these three bring the
  // count from 3 to 0.
  for (const _third of [3, 4, 5]) {
    player.tap('list_king[0].btn_stone');
    await closeReward(player);
  }
  expect(player.text('list_king[0].btn_speed')).toBe('速战');
  expect(player.text('list_king[0].label_count')).toBe('今日次数：0/5');
  player.meet('friend').ask('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  await player.run(500);
  // Midnight gives the free sweep back, and the button says so while the view stays open.
  expect(player.text('list_king[0].btn_speed')).toBe('免费速战');
});

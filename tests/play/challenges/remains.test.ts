/*
 * Plays the ruins as a player would, from the challenge list through battles, tasks and ranks to
 * the milestones. explorer writes tier, equipment and clock into the server before the hub opens,
 * enterRuins walks to the screen, and fight runs one battle and comes back, so a test can compare
 * the stage label before and after. The tier counts stages won, ten to a layer, and the label
 * names the next one.
 */
import { expect, test } from 'vitest';
import { enterHub, type Player, piece, type RoleOptions } from '../game';
import { closeReward, loseAnswer } from '../steps';

const remains = 204;

/** Somebody who has come so far, and whom nobody stops. */
const explorer = (curTier: number, day = 0): RoleOptions => ({
  allSystems: true,
  level: 70,
  prepare({ info }, { world }) {
    const state = info.activityStates.find(({ activityId }) => activityId === remains);
    // expect.fail throws, so a missing state ends the test here; otherwise the tier is written
    // into the existing object and its other fields stay.
    Object.assign(state?.data?.activityRemains ?? expect.fail('the ruins are locked'), { curTier });
    // This one piece replaces whatever was equipped, strong enough to win at tier 499 as well as
    // at tier 0.
    info.battleEquips = [piece({ attrs: { 0: 1e9, 1: 1e9, 2: 1e8, 3: 1e8 } })];
    // The offset is in seconds: 15 days make 1,296,000.
    world.clockOffset = day * 24 * 3600;
  },
});

const enterRuins = async (player: Player): Promise<void> => {
  player.tap('btn_challenge');
  await player.until('LyChallengeList');
  player.tap('list_item[5].btn_challenge');
  await player.until('LyRemains');
  await player.run(1500);
};

const fight = async (player: Player): Promise<void> => {
  player.tap('LyRemains.btn_battle');
  await player.until('LyBattleResult', 180_000);
  await player.run(1500);
  player.tap('LyBattleResult.btn_back');
  await player.run(800);
};

test('the ruins are climbed stage by stage, and what is hidden there is claimed at once', async () => {
  const player = await enterHub(explorer(10, 15));
  await enterRuins(player);
  await player.picture('remains');
  // Ten stages won fill the first layer, so the eleventh is layer 2, stage 1.
  expect(player.text('label_stage')).toBe('第2层1关');
  await fight(player);
  expect(player.text('label_stage')).toBe('第2层2关');
  player.tap('btn_task');
  await player.until('LyRemainsTask');
  await player.run(1500);
  await player.picture('remains-task');
  player.tap('LyRemainsTask.list_task[0].btn_get');
  await closeReward(player);
  expect([0, 1, 2].map(row => player.sees(`LyRemainsTask.list_task[${row}].btn_get`))).toEqual([false, false, true]);
  player.tap('LyRemainsTask.btn_close1');
  await player.run(500);
  player.tap('btn_rank');
  await player.until('LyRemainsRank');
  await player.run(1500);
  await player.picture('remains-rank');
  player.tap('LyRemainsRank.btn_close1');
  await player.run(500);
  player.tap('btn_rankAward');
  await player.until('LyRemainsRankAward');
  await player.run(1500);
  await player.picture('remains-server');
});

test('with the last stage won and the last milestone claimed, the pages open on that one', async () => {
  // 50 layers of ten make 500 stages, so 499 leaves exactly one to fight.
  const player = await enterHub(explorer(499));
  await enterRuins(player);
  await fight(player);
  await player.picture('remains-end');
  expect(player.text('label_stage')).toBe('已通关');
  player.tap('btn_rankAward');
  await player.until('LyRemainsRankAward');
  await player.run(800);
  await player.picture('remains-server-end');
  player.tap('LyRemainsRankAward.btn_get');
  await closeReward(player);
  player.tap('LyRemainsRankAward.btn_close1');
  await player.run(500);
  // The page picks its milestone on opening, so it has to be opened again after the claim.
  player.tap('btn_rankAward');
  await player.until('LyRemainsRankAward');
  await player.run(800);
  expect(player.text('LyRemainsRankAward.label_stage')).toBe('第50层10关');
  expect(player.text('LyRemainsRankAward.btn_get')).toBe('已领取');
});

test('a stage whose answer is lost has been cleared all the same', async () => {
  const player = await enterHub(explorer(0));
  await enterRuins(player);
  await loseAnswer(player, 'remainsBattle', 'btn_battle');
  await player.until(() => player.text('LyRemains.label_stage') === '第1层2关');
  expect(player.views()).not.toContain('LyBattleMain');
});

/*
 * Plays the fights against the invaders, of which there are three a day, and what follows from
 * them: damage, the rank, the prize in the mail. One helper leads from the hub to the view,
 * another fights a whole battle and comes back, so that stories can string fights together. Both
 * leave the player in the invasion view with the count brought up to date, and the next step
 * relies on that. The label counts the fights left, not those fought.
 */
import { expect, test } from 'vitest';
import { taskState } from '../../../src/vocabulary/constants/tasks';
import { enterHub, type Player } from '../game';
import { hearOut, openByTask } from '../guided';
import { loseAnswer } from '../steps';

const enterInvasion = async (player: Player): Promise<void> => {
  player.tap('btn_challenge');
  await player.until('LyChallengeList');
  player.tap('list_item[2].btn_challenge');
  await player.until('LyActivityInvasion');
  await player.run(1500);
};

/**
 * Starts in the invasion view and ends there. The battle runs for a while before it is skipped, so
 * there is something to see in the picture. Pictures are taken only when a name is given:
 * 'invasion-first' makes invasion-first-fight and invasion-first-result.
 */
const fight = async (player: Player, name = ''): Promise<void> => {
  player.tap('LyActivityInvasion.btn_battle');
  await player.until('LyBattleMain');
  await player.run(9000);
  if (name) await player.picture(`${name}-fight`);
  player.tap('LyBattleMain.btn_skip');
  await player.until('LyBattleResult');
  await player.run(1500);
  if (name) await player.picture(`${name}-result`);
  player.tap('LyBattleResult.btn_back');
  await player.run(800);
};

test('whoever hears of the invaders is led to them, and his damage counts though the first one still stands', async () => {
  const player = await openByTask(1042, { level: 22, dressed: true });
  player.tap('btn_close');
  await hearOut(player);
  player.tap('btn_challenge');
  await player.until('LyChallengeList');
  await player.run(300);
  player.tap('list_item[2].btn_challenge');
  await player.until('LyActivityInvasion');
  await player.run(600);
  await player.picture('invasion-guide');
  await fight(player, 'invasion-first');
  expect(player.role.info.mainState).toBe(taskState.claimable);
  // The first invader is still the one shown: he was hurt but did not fall, and the task counts as
  // done all the same.
  expect(player.text('label_monster')).toBe('叩门小卒');
  // One of three fights is used, so two are left.
  expect(player.text('label_count')).toContain('2/3');
  player.tap('btn_rank');
  await player.until('LyActivityInvasionRank');
  expect(player.text('label_selfrank')).toBe('1');
});

test('three fights a day: who falls is followed by a stronger one, the board names the player, and a mail brings the prize', async () => {
  const player = await enterHub({
    task: 1044,
    level: 50,
    dressed: true,
    prepare(_role, { world }) {
      world.clockOffset = 14 * 3600;
    },
  });
  await enterInvasion(player);
  await player.picture('invasion');
  player.tap('LyActivityInvasion.btn_battle');
  await player.until('LyBattleMain');
  // This battle is watched instead of skipped, since the picture is wanted at the moment when the
  // counter beside the boss's bar reaches 1.
  await player.until(() => player.text('LyBattleMain.group_progressboss.label_count') === '1', 60_000);
  await player.run(1200);
  await player.picture('invasion-fight');
  await player.until('LyBattleResult', 120_000);
  await player.run(1500);
  await player.picture('invasion-result');
  player.tap('LyBattleResult.btn_back');
  await player.run(800);
  await player.picture('invasion-next');
  // Another name than that of the first invader shows that he has fallen and somebody else has
  // taken his place.
  expect(player.text('label_monster')).not.toBe('叩门小卒');
  await fight(player);
  // With the one watched above these two make three, so the next tap must be refused with a tip.
  await fight(player);
  player.tap('btn_battle');
  await player.run(200);
  expect(player.tip()).toBe('今日挑战次数已用完。');
  await player.run(2000);
  await player.picture('invasion-done');

  player.tap('btn_rank');
  await player.until('LyActivityInvasionRank');
  await player.run(1500);
  await player.picture('invasion-rank');
  // Kept before the clock is moved, because midnight begins a new day for the board as well as for
  // the count.
  const rank = player.text('label_selfrank');
  player.tap('LyActivityInvasionRank.btn_close');
  await player.run(500);
  player.tap('btn_reward');
  await player.until('LyActivityInvasionReward');
  await player.run(1500);
  await player.picture('invasion-reward');
  player.tap('LyActivityInvasionReward.btn_close');
  player.meet('friend').ask('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  await player.run(500);
  expect(rank).toMatch(/^\d+$/);
  // The new day gives all three fights back, in the view that has been open the whole time.
  expect(player.text('label_count')).toContain('3/3');
  expect(player.role.info.mails.map(({ title }) => title)).toContain('魔教来袭每日奖励');
});

test('a fight whose answer is lost has counted all the same', async () => {
  const player = await enterHub({ task: 1044 });
  await enterInvasion(player);
  await loseAnswer(player, 'challengeInvasion', 'btn_battle');
  // Two of three are left, so the fight has counted. Its battle is not shown afterwards, as the
  // check below says.
  await player.until(() => player.text('LyActivityInvasion.label_count').includes('2/3'));
  expect(player.views()).not.toContain('LyBattleMain');
});

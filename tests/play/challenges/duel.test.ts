/*
 * Plays the arena through the client's views: the list of challenges, the board, the opponents,
 * the log and the prizes. Each story makes a player with a task that suits it, taps his way in,
 * and reads the labels, the role or both. The score of 1000 he starts with is the fixed point:
 * stories ask whether it has moved, not where to, so they hold whether a duel is won or lost. A
 * view has to have arrived before something in it can be tapped, hence the waiting between the
 * taps.
 */
import { expect, test } from 'vitest';
import { taskState } from '../../../src/vocabulary/constants/tasks';
import { enterHub, type Player } from '../game';
import { hearOut, openByTask } from '../guided';
import { loseAnswer, watchFight } from '../steps';

const ticket = 120003;
const bait = 120001;

/**
 * Leads from the hub to the board. The pause at the end lets the board settle, so that callers can
 * tap or read it at once.
 */
const enterArena = async (player: Player): Promise<void> => {
  player.tap('btn_challenge');
  await player.until('LyChallengeList');
  player.tap('list_item[0].btn_challenge');
  await player.until('LyChallengeDuel');
  await player.run(1500);
};

test('the list of challenges tells what is left, and what is still locked', async () => {
  const player = await enterHub({ task: 1036, level: 20, items: { [ticket]: 2 } });
  player.tap('btn_challenge');
  await player.until('LyChallengeList');
  await player.run(600);
  await player.picture('challenges');
  // The first row counts the tickets in the bag, here the 2 given above, the second the sweeps
  // left today. The third is still locked and has no count to show.
  expect([0, 1, 2].map(row => player.text(`list_item[${row}].label_desc`))).toEqual(['江湖令：2', '速战次数：5', '']);
  player.tap('list_item[2].btn_challenge');
  await player.run(200);
  // A locked row answers with a tip that speaks of the task, and opens nothing.
  expect(player.tip()).toContain('任务');
  player.tap('list_item[0].btn_challenge');
  await player.until('LyChallengeDuel');
  expect(player.views()).not.toContain('LyChallengeList');
});

test('whoever hears of the arena is led to his first opponent', async () => {
  const player = await openByTask(1025, { level: 15, items: { [ticket]: 1 } });
  player.tap('btn_close');
  await hearOut(player);
  player.tap('btn_challenge');
  await player.until('LyChallengeList');
  await player.run(300);
  await player.picture('duel-guide');
  player.tap('list_item[0].btn_challenge');
  await player.until('LyChallengeDuel');
  await player.run(300);
  player.tap('btn_duel');
  await player.until('LyChallengeDuelMatch');
  await player.run(800);
  player.tap('list_match[4].btn_challenge');
  await watchFight(player);
  // One duel is enough for the task, and the test does not ask who won it.
  expect(player.role.info.mainState).toBe(taskState.claimable);
});

test('one ticket is one duel: the board moves, and without another there is no fight', async () => {
  const player = await enterHub({ task: 1026, level: 30, items: { [ticket]: 1 }, values: { money: 5000 } });
  await enterArena(player);
  await player.picture('duel');
  expect(player.text('LyChallengeDuel.label_selfscore')).toBe('当前积分：1000');
  player.tap('btn_duel');
  await player.until('LyChallengeDuelMatch');
  await player.run(1000);
  await player.picture('duel-match');
  player.tap('btn_refresh');
  await player.run(300);
  // New opponents cost 200: of the 5000 he came with, 4800 are left.
  expect(player.role.info.base.money).toBe(4800);
  player.tap('list_match[4].btn_frame');
  await player.until('LyPlayerInfo');
  player.tap('LyPlayerInfo.btn_close');
  await player.run(500);
  player.tap('list_match[4].btn_challenge');
  await watchFight(player);
  await player.picture('duel-result');
  player.tap('LyBattleResult.btn_back');
  await player.run(600);
  // The first number is the tickets left. The only one was spent on the duel, so it reads 0.
  expect(player.text('LyChallengeDuelMatch.label_count')).toBe('0/3');
  expect(player.text('LyChallengeDuel.label_selfscore')).not.toBe('当前积分：1000');

  // The same kind of tap as before, now with no ticket: the view that tells where to get one comes
  // up in place of the battle.
  player.tap('list_match[0].btn_challenge');
  await player.until('LyGuideGetItem');
  expect(player.views()).not.toContain('LyBattleMain');
  await player.run(600);
  await player.picture('duel-ticket');
});

test('whoever comes back finds two attacks in the log, answers a defeat once, and has a prize in the mail', async () => {
  const player = await enterHub({ task: 1026, items: { [ticket]: 3, [bait]: 1 } });
  await enterArena(player);
  await player.run(300);
  const friend = player.meet('friend');
  // A second player sets the clock to the next midnight. The change of day reaches the first
  // player by itself, and with it the mail with the daily prize.
  friend.ask('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  await player.run(500);
  expect(player.role.info.mails.map(({ title }) => title)).toContain('江湖擂台每日奖励');
  player.tap('btn_record');
  await player.until('LyChallengeDuelRecord');
  await player.run(1000);
  await player.picture('duel-log');
  // Rows count from 0: row 1 is there and row 2 is not, which makes exactly two attacks.
  expect(player.sees('LyChallengeDuelRecord.list_record[1].label_name')).toBe(true);
  expect(player.sees('LyChallengeDuelRecord.list_record[2].label_name')).toBe(false);
  player.tap('LyChallengeDuelRecord.list_record[0].btn_challenge');
  await watchFight(player);
  player.tap('LyBattleResult.btn_back');
  await player.run(1000);
  expect(player.sees('LyChallengeDuelRecord.list_record[1].btn_challenge')).toBe(false);
  player.tap('LyChallengeDuelRecord.btn_close');
  await player.run(300);
  player.tap('btn_reward');
  await player.until('LyChallengeDuelReward');
  await player.run(1000);
  await player.picture('duel-reward');
  player.tap('btn_week');
  await player.run(1000);
  expect(player.text('LyChallengeDuelReward.label_title')).toBe('每周奖励');
});

test('a duel whose answer is lost has counted all the same', async () => {
  const player = await enterHub({ task: 1026, level: 30, items: { [ticket]: 2 } });
  await enterArena(player);
  player.tap('btn_duel');
  await player.until('LyChallengeDuelMatch');
  await player.run(1000);
  // The helper is given the button as well as the request, so nothing is tapped beforehand.
  await loseAnswer(player, 'duel', 'list_match[4].btn_challenge');
  // Of two tickets one is left although no answer came: the server has counted the duel, and the
  // board catches up once the client hears of it.
  await player.until(() => player.text('LyChallengeDuelMatch.label_count') === '1/3');
  await player.run(500);
  expect(player.text('LyChallengeDuel.label_selfscore')).not.toBe('当前积分：1000');
  expect(player.views()).not.toContain('LyBattleMain');
});

test('the arena tells what an attack at home has cost, as soon as it is heard of', async () => {
  const player = await enterHub({ task: 1026, level: 30 });
  await enterArena(player);
  // Twenty hours pass in one step, time enough for somebody to attack him at home.
  player.server.world.clockOffset += 20 * 3600;
  player.tap('btn_record');
  await player.until('LyChallengeDuelRecord');
  await player.run(900);
  const { duelScore } = player.client.GameServerData.getInstance().getDuelInfo();
  expect(duelScore).not.toBe(1000);
  // The label behind the log is compared with the client's own data, because the exact loss is not
  // fixed. It must have changed along with the data, without the board being opened anew.
  expect(player.text('LyChallengeDuel.label_selfscore')).toBe(`当前积分：${duelScore}`);
});

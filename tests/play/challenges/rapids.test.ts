/*
 * Plays the tower: ten stages to a floor, a buff to choose after each floor, and a sweep that
 * leads back up on a new day. Most stories put a tower in the middle of its climb into the role,
 * then compare the labels with what the role holds afterwards. `curTier` counts the stages already
 * won, so the next one to fight is one higher: 7 shows as floor 1, stage 8. Victories lead on by
 * themselves as long as the result is left alone, which is why the stories count the fights sent.
 */
import { expect, test } from 'vitest';
import { newTower } from '../../../src/tables/rapids';
import { taskState } from '../../../src/vocabulary/constants/tasks';
import { enterHub, type Player, type RoleOptions } from '../game';
import { hearOut, openByTask } from '../guided';
import { loseAnswer } from '../steps';

/**
 * The tower as the role stores it, taken from the type of the role so that the two cannot drift
 * apart.
 */
type Tower = NonNullable<NonNullable<Player['role']['info']['activityStates'][number]['data']>['activityTower']>;

/** Somebody who has been in the tower before. */
const climber = (tower: Partial<Tower>, options: RoleOptions = {}): RoleOptions => ({
  allSystems: true,
  level: 45,
  ...options,
  prepare({ info }) {
    info.activityStates.push({ activityId: 109, data: { activityTower: { ...newTower(), ...tower } } });
  },
});

/**
 * Gives the tower held by the role, not a copy: what a story writes into it is written into the
 * role. It fails the test if the activity is not there.
 */
const towerOf = (player: Player): Tower =>
  player.role.info.activityStates.find(({ activityId }) => activityId === 109)?.data?.activityTower ?? expect.fail('no tower');

const enterTower = async (player: Player): Promise<void> => {
  player.tap('btn_challenge');
  await player.until('LyChallengeList');
  player.tap('list_item[3].btn_challenge');
  await player.until('LyActivityMonsterTower');
  await player.run(1500);
};

/**
 * Waits for a battle to begin and to end, without starting it or leaving the result. That lets it
 * follow the battles that begin by themselves as well.
 */
const watchFight = async (player: Player): Promise<void> => {
  await player.until('LyBattleMain');
  await player.until('LyBattleResult', 120_000);
  await player.run(500);
};

test('whoever hears of the tower is led to its first guard, and has done what the task asks', async () => {
  const player = await openByTask(1045, { level: 28 });
  player.tap('btn_close');
  await hearOut(player);
  player.tap('btn_challenge');
  await player.until('LyChallengeList');
  await player.run(300);
  player.tap('list_item[3].btn_challenge');
  await player.until('LyActivityMonsterTower');
  await player.run(300);
  await player.picture('rapids-guide');
  player.tap('btn_battle');
  await watchFight(player);
  expect(player.role.info.mainState).toBe(taskState.claimable);
});

test('victories lead on by themselves up to the next floor, where a buff waits; whoever taps the result away can rest', async () => {
  const player = await enterHub(climber({ curTier: 7, highTier: 8 }));
  await enterTower(player);
  await player.picture('rapids');
  expect(player.text('LyActivityMonsterTower.label_stage')).toBe('第1层第8关');
  player.tap('LyActivityMonsterTower.btn_battle');
  await watchFight(player);
  await player.picture('rapids-result');
  player.tap('LyBattleResult.btn_back');
  await player.run(6000);
  // The result was tapped away, so six seconds later there is still just the one fight.
  expect(player.sent('towerFight')).toHaveLength(1);
  expect(player.text('LyActivityMonsterTower.label_stage')).toBe('第1层第9关');

  player.tap('LyActivityMonsterTower.btn_battle');
  await watchFight(player);
  expect(player.text('LyBattleResult.label_tower_level')).toBe('下一关：1-10');
  await player.run(4000);
  // This time the result is left standing. The fight for stage 9 was the second, and the one for
  // stage 10 follows without a tap as the third.
  expect(player.sent('towerFight')).toHaveLength(3);
  await watchFight(player);
  // Stage 10 ends the floor, and here the chain stops until a buff is chosen.
  await player.until('LyActivityMonsterTowerAddVal');
  await player.run(1000);
  await player.picture('rapids-buff');
  player.tap('LyActivityMonsterTowerAddVal.btn_comfirm');
  await player.run(500);
  expect(player.views()).not.toContain('LyActivityMonsterTowerAddVal');
  await player.picture('rapids-floor');
  expect(towerOf(player).buff).toHaveLength(1);
});

test('after midnight one tap leads back up; the buffs of all floors are chosen there, one for another when the slots are full', async () => {
  const player = await enterHub(climber({ curTier: 43, highTier: 43 }));
  await enterTower(player);
  player.meet('friend').ask('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  await player.run(500);
  // The new day puts him back at the foot of the tower; the button now offers the quick way up.
  expect(player.text('LyActivityMonsterTower.label_stage')).toBe('第1层第1关');
  expect(player.text('LyActivityMonsterTower.btn_battle')).toBe('快速挑战');
  player.tap('btn_reward');
  await player.until('LyActivityMonsterTowerReward');
  await player.run(1000);
  await player.picture('rapids-sweeps');
  player.tap('LyActivityMonsterTowerReward.btn_close');
  player.tap('LyActivityMonsterTower.btn_battle');
  await player.until('LyBattleResult');
  await player.run(1500);
  await player.picture('rapids-sweep');
  player.tap('LyBattleResult.btn_back');
  await player.run(500);
  // One sweep takes him back to 43 stages won: four full floors and three stages, so the next is
  // floor 5, stage 4.
  expect(player.text('LyActivityMonsterTower.label_stage')).toBe('第5层第4关');

  player.tap('LyActivityMonsterTower.btn_battle');
  await player.until('LyActivityMonsterTowerAddVal');
  await player.run(600);
  // One choice for each of the four floors he was swept through.
  expect(player.text('LyActivityMonsterTowerAddVal.label_desc')).toBe('剩余可选次数：4');
  player.tap('LyActivityMonsterTowerAddVal.btn_cancel');
  await player.until('LyMsgBox');
  await player.run(600);
  await player.picture('rapids-refuse');
  player.tap('LyMsgBox.btn_confirm');
  await player.run(500);
  // Refusing uses up a choice too, which is why it has to be confirmed first.
  expect(player.text('LyActivityMonsterTowerAddVal.label_desc')).toBe('剩余可选次数：3');
  // Two more choices, leaving one, and they fill the two slots he has.
  for (const _slot of [1, 2]) {
    player.tap('LyActivityMonsterTowerAddVal.btn_comfirm');
    await player.run(500);
  }
  // Changed directly in the role, of which the client is not told. The line is dropped next, and
  // given time to come back, before the last choice is made.
  towerOf(player).buff.forEach(held => {
    held.buffId = 30;
  });
  player.dropLine();
  await player.run(3000);
  player.tap('LyActivityMonsterTowerAddVal.btn_comfirm');
  // With both slots full the last buff has to take the place of another, so a further view asks
  // which.
  await player.until('LyActivityMonsterTowerAddValMin');
  await player.run(600);
  player.tap('LyActivityMonsterTowerAddValMin.list_attr[1].btn_frame');
  player.tap('LyActivityMonsterTowerAddValMin.list_attr[4].btn_frame');
  await player.run(300);
  await player.picture('rapids-replace');
  player.tap('LyActivityMonsterTowerAddValMin.btn_comfirm');
  await player.run(600);
  // The choices made before have sent the same request, so the last one is the one to look at.
  expect(player.sent('towerBuff').at(-1)).toEqual({ buff: 1, trench: 2 });
  expect(player.text('LyActivityMonsterTower.btn_battle')).toBe('继续挑战');
});

test('wishes choose the buffs, and nobody has to stop for them', async () => {
  // He has won 19 stages, has an empty slot, and still has to choose between 5, 6 and 12.
  const player = await enterHub(
    climber({ curTier: 19, highTier: 19, buff: [{ buffId: 0, buffLevel: 0 }], buffList: [5, 6, 12] }, { level: 80 }),
  );
  await enterTower(player);
  // Picks an option for one place. Places count from 1 as in the names of the boxes, options from
  // 0.
  const wish = async (place: number, option: number): Promise<void> => {
    player.tap(`LyActivityMonsterTowerOneKey.combo_prop${place}`);
    await player.run(300);
    if (place === 2) await player.picture('rapids-options');
    // The list opens below the box, a row as high as it.
    const { x, y, height } = player.box(`LyActivityMonsterTowerOneKey.combo_prop${place}`);
    // Row 0 lies between one and two heights below the top of the box, so option + 1.6 lands
    // inside the wanted row: option 2 is touched at 3.6 heights. Beginning and ending at the same
    // point makes it a tap.
    for (const phase of ['begin', 'end'] as const) player.screen.touch(phase, x + 100, y + height * (option + 1.6));
    await player.run(300);
  };
  player.tap('btn_auto');
  await player.until('LyActivityMonsterTowerOneKey');
  await player.run(600);
  await wish(1, 2);
  await wish(2, 1);
  // Place 1 comes first in the stored list, and places without a wish stay 0.
  expect(towerOf(player).preinstall).toEqual([12, 11, 0, 0, 0]);
  await player.picture('rapids-wishes');
  player.tap('LyActivityMonsterTowerOneKey.btn_comfirm');
  await player.run(500);

  expect(player.text('LyActivityMonsterTower.btn_battle')).toBe('一键选择');
  // With wishes set, one tap makes the waiting choice: 12 is wished for and also among the three
  // offered. No fight begins yet; that takes the next tap.
  player.tap('LyActivityMonsterTower.btn_battle');
  await player.run(300);
  expect(player.text('LyActivityMonsterTower.group_attr0.label_attr')).toBe('闷棍');

  player.tap('LyActivityMonsterTower.btn_battle');
  await watchFight(player);
  // The second fight follows by itself though stage 20 ends a floor: the buff due there is chosen
  // by the wishes, and no view stops the climb.
  await player.until(() => player.sent('towerFight').length === 2);
  await watchFight(player);
  // 19 and two victories make 21, with no choice left open.
  expect(towerOf(player)).toMatchObject({ curTier: 21, buffList: [], buffNum: 0 });
  player.tap('LyBattleResult.btn_back');
  await player.run(500);
  await player.picture('rapids-wished');
  player.tap('LyActivityMonsterTower.btn_rank');
  await player.until('LyActivityMonsterTowerRank');
  await player.run(1500);
  await player.picture('rapids-rank');
  // The board names the last stage won, not the next one: the 21st is the first of floor 3.
  expect(player.text('LyActivityMonsterTowerRank.label_selfdamage')).toBe('3-1层');
});

test('a fight whose answer is lost has counted all the same', async () => {
  const player = await enterHub(climber({ curTier: 3, highTier: 3 }));
  await enterTower(player);
  await loseAnswer(player, 'towerFight', 'LyActivityMonsterTower.btn_battle');
  // Three stages won means stage 4 was fought. The label moves on to 5 although the answer to that
  // fight never came.
  await player.until(() => player.text('LyActivityMonsterTower.label_stage') === '第1层第5关');
  expect(player.views()).not.toContain('LyBattleMain');
});

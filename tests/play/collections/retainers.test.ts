/*
 * Plays the retainers' screens as a player would: tap a control by its path, wait for a view, let
 * time run, then compare texts, tips, sent requests and the role's own record. Apart from the look
 * at an elite opponent, the tests come in through enterAcademy, which ends with LyEliteMonster
 * open. What a role owns is settled by its items and the prepare hook, before the first tap.
 * Within a test the steps lean on each other, since a team, a level or a number of cups is carried
 * on to the next check.
 */
import { expect, test } from 'vitest';
import { enterHub, type RoleOptions } from '../game';
import { closeReward } from '../steps';

test('the retainers of an opponent tell what they can do before the battle', async () => {
  const player = await enterHub({
    level: 60,
    allSystems: true,
    prepare({ info }) {
      // The stage is set in prepare because the test goes straight to the first row of list_elite
      // and needs an opponent standing there.
      info.base.curStageLevel = 99;
    },
  });
  player.tap('btn_adventure');
  await player.until('LyStage');
  // Waiting for a view is followed by some running time before anything in it is tapped; the same
  // pair comes back throughout these tests.
  await player.run(1500);
  player.tap('list_elite[0].group_head.btn_frame');
  await player.until('LyEliteTips');
  await player.run(300);
  await player.picture('retainer-tip');
  expect(player.text('LyEliteTips.label_level')).toBe('1级');
  player.tap('LyEliteTips.btn_back');
  await player.run(300);
  // The last name in views() is the view opened last, so the tip has to be gone and the stage in
  // front again.
  expect(player.views().at(-1)).toBe('LyStage');
});

/** Somebody with retainers, among them. */
const enterAcademy = async (options: RoleOptions) => {
  // The options are spread last, so a caller can take the default back: the test with the tea
  // passes allSystems: false.
  const player = await enterHub({ allSystems: true, ...options });
  player.tap('loader_elite');
  await player.until('LyEliteMonster');
  await player.run(1500);
  return player;
};

test('a team is put together within the places that are open, and another one takes its turn', async () => {
  // The four entries with a count of 1 are the retainers that the header counts as 4 of 45. The 25
  // pieces of 25039 add nobody to that number.
  const player = await enterAcademy({ level: 45, items: { 20001: 1, 20018: 1, 20028: 1, 20039: 1, 25039: 25 } });
  const { info } = player.role;
  await player.picture('retainer-roster-empty');
  expect(player.text('label_number')).toBe('门客 (4/45)');
  // The third place needs level 55 and the role has 45, so this tap brings a tip and no change.
  player.tap('btn_stand2');
  await player.run(100);
  expect(player.tip()).toBe('55级解锁');
  player.tap('btn_editTeam');
  await player.run(500);
  // At level 45 two places are open. Rows 0 and 2 fill them, and row 3 is turned away with the tip
  // checked below. The rows do not follow the order of the items: the saved team begins with 20039
  // and goes on with 20018.
  player.tap('list_choose[0]');
  player.tap('list_choose[2]');
  player.tap('list_choose[3]');
  await player.run(100);
  expect(player.tip()).toBe('已达最大上阵数量');
  await player.picture('retainer-lineup');
  player.tap('btn_sure');
  await player.run(2500);
  await player.picture('retainer-roster');
  // A team is kept as one string with three ids between semicolons, 0 for a free place. These are
  // the ids of owned retainers and not their protoId, so each one is looked up in the record. For
  // "7;5;0" the last part matches nobody, which gives the undefined at the end of the expected
  // list.
  const team = info.base.eliteMonsterTeam[0]?.eliteMonsterId.split(';') ?? [];
  expect(team.map(id => info.elitemonsterInfo.elitemonster.find(own => String(own.id) === id)?.protoId)).toEqual([20039, 20018, undefined]);

  player.tap('btn_changeTeam');
  await player.run(500);
  await player.picture('retainer-teams');
  // Rows count from 0 and teams from 1: the button in row 1 sends team 2 into battle, and row 0
  // then has a button to call its own team back.
  player.tap('label_xuhao1.btn_up');
  await player.run(1500);
  expect(info.base.eliteMonsterBattleTeamId).toBe(2);
  expect(player.sees('label_xuhao0.btn_up')).toBe(true);
});

test('the fifth level teaches a retainer more; whoever is browsed to can be looked at, but only the owned ones fight', async () => {
  const player = await enterAcademy({
    level: 30,
    items: { 20001: 1, 20018: 1, 25001: 25, 25002: 30 },
    prepare({ info }) {
      // Level 4 makes the next rise the one to level 5, where something is learnt. Without a first
      // retainer the level would land in the empty object and be lost, and the texts below would
      // not fit.
      Object.assign(info.elitemonsterInfo.elitemonster[0] ?? {}, { level: 4 });
    },
  });
  const { elitemonsterInfo, base } = player.role.info;
  // Whoever can rise stands first, then who can be composed.
  player.tap('list_allEditMo[0]');
  await player.until('LyEliteInfo');
  await player.run(1000);
  await player.picture('retainer-detail');
  // Both labels speak of what is still to come: the skill reaches its level 2 when the retainer
  // reaches his level 5.
  expect([player.text('label_next'), player.text('LyEliteInfo.label_nextGrade')]).toEqual(['赶鸭上阵2级', '门客5级: ']);
  player.tap('LyEliteInfo.btn_up');
  await player.until('LyEliteGet');
  await player.run(1500);
  await player.picture('retainer-learnt');
  expect([player.text('label_nowLaevel'), player.text('label_nextevel')]).toEqual(['4级', '5级']);
  player.tap('LyEliteGet.btn_close');
  await player.run(500);
  player.tap('LyEliteInfo.btn_info');
  await player.run(500);
  await player.picture('retainer-skills');
  player.tap('group_skillInfoitem.btn_close');
  await player.run(300);

  player.tap('btn_deploy');
  await player.run(500);
  expect(player.tip()).toBe('上阵成功');
  // These two are the owned retainers in the order of the record. The browsing order is another
  // one, because somebody who can be composed stands between them.
  const [first, second] = elitemonsterInfo.elitemonster;
  expect(base.eliteMonsterTeam[0]?.eliteMonsterId).toBe(`${first?.id};0;0`);
  player.tap('btn_next');
  await player.run(500);
  await player.picture('retainer-newcomer');
  // The newcomer can be looked at, but as he is not owned there is no button to put him in the
  // team.
  expect([player.text('LyEliteInfo.label_grade'), player.sees('btn_deploy')]).toEqual(['未获得', false]);
  player.tap('btn_next');
  await player.run(500);
  // The second place opens at level 45: the server refuses, and nothing is left of the attempt.
  player.tap('btn_deploy');
  await player.run(500);
  expect(base.eliteMonsterTeam[0]?.eliteMonsterId).toBe(`${first?.id};0;0`);
  // Two steps back lead past the newcomer to the first retainer, the only one in the team. Taking
  // him out leaves three free places.
  player.tap('btn_last');
  player.tap('btn_last');
  await player.run(300);
  player.tap('btn_down');
  await player.run(500);
  // The requests are compared as well as the record, because the refused attempt leaves a trace
  // only here. A sent team ends with a semicolon, while the stored one does not: "7;0;0;" is sent
  // and "7;0;0" is kept.
  expect(player.sent('editteamcomposition').map(({ eliteMonsterIdStr }) => eliteMonsterIdStr)).toEqual([
    `${first?.id};0;0;`,
    `${first?.id};${second?.id};0;`,
    '0;0;0;',
  ]);
});

test('two cups of tea bring a newcomer the first retainer, a level for him, and a place in the team', async () => {
  // The role starts at task 1022 without all systems opened for it, so that the steps below can
  // complete the tasks that follow. Two pieces of 120007 are enough for exactly the two single
  // draws.
  const player = await enterAcademy({ task: 1022, allSystems: false, items: { 120007: 2 } });
  const { info } = player.role;
  player.tap('btn_darwCard');
  await player.until('LyEliteDraw');
  await player.run(2500);
  await player.picture('retainer-inn');
  player.tap('btn_one');
  await player.until('LyEliteDrawReward');
  await player.run(3000);
  await player.picture('retainer-card');
  // The second cup is ordered from the view with the first result. Both views have a btn_one, so
  // the path names the view.
  player.tap('LyEliteDrawReward.btn_one');
  await player.run(3000);
  // toMatchObject also compares the length of a list, so both cups together must have left one
  // kind of pieces, 60 of them.
  expect(info.elitemonsterInfo.elitemonsterDebris).toMatchObject([{ count: 60 }]);
  player.tap('LyEliteDrawReward.btn_back');
  await player.run(500);
  player.tap('LyEliteDraw.btn_close');
  await player.run(500);

  player.tap('list_allEditMo[0]');
  await player.until('LyEliteInfo');
  await player.run(500);
  // The same button does two things in turn. The first tap composes the retainer and opens
  // LyEliteGet; the second, after that view is closed, raises him from level 1 to 2 and only gives
  // a tip.
  player.tap('LyEliteInfo.btn_up');
  await player.until('LyEliteGet');
  await player.run(1500);
  await player.picture('retainer-welcome');
  player.tap('LyEliteGet.btn_close');
  await player.run(500);
  player.tap('LyEliteInfo.btn_up');
  await player.run(500);
  expect(player.tip()).toBe('升级成功');
  player.tap('btn_deploy');
  await player.run(500);
  player.tap('LyEliteInfo.btn_close');
  await player.run(1500);
  expect(player.sees('loader_img0')).toBe(false);
  player.tap('LyEliteMonster.btn_close');
  await player.run(500);
  // Back in the hub the entry itself shows the level of the retainer, so the rise has to have
  // reached the view underneath.
  expect(player.text('loader_elite')).toBe('2级');

  // Drinking, composing and raising were the next three tasks.
  for (const next of [1023, 1024, 1025]) {
    // Whoever explains something is heard first, and leads to the tea.
    while (player.sees('LyGuideStart.group_detail')) {
      player.tap('graph_back');
      await player.run(200);
    }
    // Once the explanations are through, a guide may still be open that waits for the way to the
    // tea to be walked. Without a guide the task can be closed at once.
    if (player.views().includes('LyGuideStart')) {
      player.tap('loader_elite');
      await player.until('LyEliteMonster');
      await player.run(1500);
      // Nobody else can be raised yet: that takes more tea.
      player.tap('btn_darwCard');
      await player.until('LyEliteDraw');
      await player.run(1500);
      player.tap('LyEliteDraw.btn_close');
      await player.run(500);
      player.tap('LyEliteMonster.btn_close');
      await player.run(500);
    }
    // Each round hands in one finished task and expects the next number, so the three rounds lead
    // from 1022 to 1025.
    player.tap('group_task.img_di');
    await closeReward(player);
    expect(info.mainTaskId).toBe(next);
  }
});

test('five cups at once: the cards are skipped, five others come, and the hundred and fiftieth cup earns a chest', async () => {
  const player = await enterAcademy({
    level: 30,
    items: { 120007: 12 },
    prepare({ info }) {
      // The count starts at 144. The first five cups make it 149, still one short, and the second
      // five bring it to 154 and past the hundred and fiftieth. That adds the 1 behind the 8 that
      // is already waiting.
      Object.assign(info.base, { elityMonsterPitySystemCount: 94, elityMonsterDrawCardRewardCount: 144, elityMonsterDrawCardReward: [8] });
    },
  });
  const { base, elitemonsterInfo } = player.role.info;
  player.tap('btn_darwCard');
  await player.until('LyEliteDraw');
  await player.run(2500);
  player.tap('btn_gl');
  await player.run(300);
  await player.picture('retainer-odds');
  player.tap('group_mainGL.btn_back');
  // Skipping is chosen before the first five cups are ordered, so that their cards need no time to
  // fall.
  player.tap('btn_skip');
  player.tap('btn_five');
  await player.until('LyEliteDrawReward');
  await player.run(300);
  player.tap('btn_page');
  await player.run(500);
  player.tap('LyEliteDrawReward.btn_five');
  // One second shows the cards on their way, and three more show them lying.
  await player.run(1000);
  await player.picture('retainer-cards-fall');
  await player.run(3000);
  await player.picture('retainer-cards');
  expect(base.elityMonsterDrawCardReward).toEqual([8, 1]);
  // With two cups left nobody comes; it is said where there is more.
  player.tap('LyEliteDrawReward.btn_five');
  await player.until('LyGuideGetItem');
  await player.run(500);
  player.tap('LyGuideGetItem.btn_back');
  await player.run(500);
  expect(player.sees('LyEliteDrawReward.btn_page')).toBe(false);
  player.tap('LyEliteDrawReward.btn_back');
  // For who has run out of tea there is a pack of it.
  await player.until('LyPayGiftGroup');
  await player.run(1000);
  player.tap('LyPayGiftGroup.btn_close');
  await player.run(500);
  await player.picture('retainer-inn-chest');

  player.tap('btn_bx');
  await player.until('LyEliteDrawGift');
  await player.run(2000);
  await player.picture('retainer-chests');
  // The chest in row 1 gives its reward at once. The one in row 0 first opens a choice, and btn_up
  // there confirms the retainer picked.
  player.tap('list_n[1].btn_com');
  await closeReward(player);
  player.tap('list_n[0].btn_com');
  await player.until('LyEliteGiftChoose');
  await player.run(1000);
  player.tap('LyEliteGiftChoose.list_allEditMo[3]');
  await player.run(1000);
  await player.picture('retainer-choice');
  player.tap('LyEliteGiftChoose.btn_up');
  await closeReward(player);
  await player.picture('retainer-no-chests');
  expect(elitemonsterInfo.elitemonster).toHaveLength(2);
  player.tap('LyEliteDrawGift.btn_close');
  await player.run(300);
  player.tap('LyEliteDraw.btn_close');
  await player.run(500);
  // The header of the roster must agree with the record checked above, though the roster stayed
  // open underneath all the while.
  expect(player.text('label_number')).toBe('门客 (2/45)');
});

test('old neighbours who are all here make stronger together, and again when all have learnt enough', async () => {
  const player = await enterAcademy({
    level: 30,
    items: { 20001: 1, 20002: 1, 20003: 1, 20004: 1 },
    prepare({ info }) {
      // Level 5 for all four lets the set be raised twice in a row: once because everybody is
      // here, once because of what they have learnt.
      for (const retainer of info.elitemonsterInfo.elitemonster) retainer.level = 5;
    },
  });
  const { info } = player.role;
  // The number is taken before the set is active. Both sides go through Number, so they are
  // compared as amounts whatever form the record keeps them in.
  const before = Number(info.base.combatPower);
  expect(player.sees('btn_resonance.img_red_point')).toBe(true);
  player.tap('btn_resonance');
  await player.until('LyEliteGroup');
  await player.run(1500);
  await player.picture('retainer-sets');
  player.tap('list_jiban[0].btn_up');
  await player.run(500);
  await player.picture('retainer-set-active');
  player.tap('list_jiban[0].btn_up');
  await player.run(500);
  // The second tap raises the entry made by the first and adds no other: one set, at level 2.
  expect(info.elitemonsterInfo.activityEliteMonsterEncyclopedia).toEqual([{ resonanceId: 1, resonanceLevel: 2 }]);
  expect(Number(info.base.combatPower)).toBeGreaterThan(before);
  player.tap('list_jiban[0].btn_info');
  await player.run(500);
  await player.picture('retainer-set-levels');
  player.tap('group_jbInfo.group_main.btn_close');
  await player.run(300);
  player.tap('LyEliteGroup.btn_close');
  await player.run(500);
  expect(player.text('LyEliteMonster.list_mainArr[0]')).toBe('生命+6.10%');
  // With both steps taken nothing is left to activate, so the red point seen at the beginning has
  // to be gone.
  expect(player.sees('btn_resonance.img_red_point')).toBe(false);
});

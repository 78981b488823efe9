/*
 * Follows the supreme treasures from the first one won, through the draws that bring the next, to
 * what they can do from their places in the case. `prepare` writes `info.goldFinger` to start at
 * the wanted point: `forge` holds the catches, `score` the meter, `ids` the owned treasures with
 * their levels, and `param` what was used up today. `owning` builds those lists, and `use` walks
 * from the hub to the screen of one treasure. Some tests keep a reference to `goldFinger` and read
 * it after the play, so they rely on that object being changed in place.
 */
import { expect, test } from 'vitest';
import { GUIDE_TYPE } from '../../../src/vocabulary/constants/systems';
import { enterHub, piece } from '../game';

test('the twentieth catch brings the first supreme treasure; laid into its case, it is found there again', async () => {
  const player = await enterHub({
    prepare({ info }) {
      // Nineteen catches are done, so the tap on btn_attach1 makes the twentieth.
      info.goldFinger.forge = 19;
    },
  });
  player.tap('btn_operate');
  await player.until('LyAttachEquip');
  player.tap('btn_attach1');
  await player.until('LyGoldFingerSucc');
  await player.run(2600);
  expect([player.text('LyGoldFingerSucc.label_desc'), player.sees('img_hand')]).toEqual(['拖动至宝到剑匣中', true]);
  await player.picture('supreme-won');
  // Let go on the way, it goes back.
  const start = player.box('LyGoldFingerSucc.loader_spine_main');
  // This drop misses the case, so the box must be exactly where it was. The later one, straight
  // down by 460, lands in it.
  await player.drag('LyGoldFingerSucc.loader_spine_main', 60, 400);
  expect(player.box('LyGoldFingerSucc.loader_spine_main')).toEqual(start);
  await player.run(1900);
  expect(player.sees('img_hand')).toBe(false);
  await player.drag('LyGoldFingerSucc.loader_spine_main', 0, 460);
  await player.run(300);
  await player.picture('supreme-laid');
  // The next guide starts only after the treasure is laid down, so waiting for it also waits for
  // the ceremony to close.
  await player.until('LyGuideStart');
  expect(player.views()).not.toContain('LyGoldFingerSucc');
  await player.run(800);
  player.tap('btn_finger');
  await player.until('LyGoldFinger');
  await player.run(800);
  player.tap('btn_zhibao');
  await player.run(800);
  await player.picture('supreme-case');
  expect(player.views().at(-1)).toBe('LyGoldFinger');
  // A list of exactly one also rules out that the guide is reported twice. The constant is turned
  // into a number because the request carries one.
  expect(player.sent('finishGuide')).toEqual([{ id: Number(GUIDE_TYPE.TASK_GOLDFINGER) }]);
});

const compass = 120039;
const dust = 120040;
/**
 * Turns pairs into records: `owning([1, 0], [2, 1])` means treasure 1 without a star and treasure
 * 2 with one. It serves for setting up and for comparing, and there the order counts too.
 */
const owning = (...ids: readonly (readonly [id: number, level: number])[]) => ids.map(([id, level]) => ({ id, level }));

test('a full meter brings the next treasure; a star makes it better, and its place in the case invites to the next one', async () => {
  const player = await enterHub({
    items: { [compass]: 6, [dust]: 11 },
    prepare({ info }) {
      // Each draw adds 10 to the meter. From 13273 five draws reach 13323, ten short of the mark
      // at 13333, and the sixth and last compass fills it.
      Object.assign(info.goldFinger, { forge: 20, score: 13_323 - 50, ids: owning([1, 0]) });
    },
  });
  const { goldFinger } = player.role.info;
  player.tap('btn_finger');
  await player.until('LyGoldFinger');
  await player.run(500);
  player.tap('btn_reward');
  await player.until('LyGoldFingerRate');
  await player.run(1000);
  await player.picture('supreme-rate');
  expect([player.text('LyGoldFingerRate.label_rate'), player.text('list_item[7].label_rate')]).toEqual([
    '获得概率 [color=#28B711]0.25%[/color]',
    '14.75%',
  ]);
  player.tap('LyGoldFingerRate.btn_close');
  await player.run(200);
  player.tap('btn_pump5');
  await player.until('LyItemReward');
  await player.run(1500);
  await player.picture('supreme-prizes');
  // Still ten short, so five draws bring prizes but no second treasure.
  expect([goldFinger.score, goldFinger.ids.length]).toEqual([13_323, 1]);
  player.tap('LyItemReward.btn_back');
  await player.run(500);
  player.tap('btn_pump1');
  await player.until('LyGoldFingerSucc');
  await player.run(1000);
  // The draw that fills the meter shows the ceremony alone, without a window of prizes.
  expect(player.views()).not.toContain('LyItemReward');
  await player.drag('LyGoldFingerSucc.loader_spine_main', 0, 900);
  await player.until(() => !player.views().includes('LyGoldFingerSucc'));
  await player.run(500);
  await player.picture('supreme-next');
  // The meter is not emptied by the win: it stands at 13333 and counts on towards 33333.
  expect([player.text('label_right'), player.text('bar_progress.label_title')]).toEqual(['门客纷至沓来', '保底值：13333/33333']);
  // All six compasses are used, so the tap shows where to get more.
  player.tap('btn_pump5');
  await player.until('LyGuideGetItem');
  await player.run(500);
  await player.picture('supreme-missing');
  player.tap('LyGuideGetItem.btn_back');
  await player.run(500);
  player.tap('btn_zhibao');
  await player.run(500);
  player.tap('list_golds[0].group_item2');
  await player.until('LyGoldFingerLevel');
  await player.run(800);
  await player.picture('supreme-level');
  player.tap('LyGoldFingerLevel.btn_upgrade');
  await player.until('LyGoldFingerUpgrade');
  await player.run(800);
  await player.picture('supreme-upgrade');
  player.tap('btn_pump');
  await player.run(300);
  await player.picture('supreme-upgraded');
  // The star went to the second treasure alone; the first keeps level 0.
  expect(goldFinger.ids).toEqual(owning([1, 0], [2, 1]));
});

test('whoever has passed two marks wins two treasures at once, each with its ceremony', async () => {
  const player = await enterHub({
    items: { [compass]: 5 },
    prepare({ info }) {
      // 34000 lies beyond both 13333 and 33333 while only the first treasure is owned, so two are
      // owed and one draw of five hands out both.
      Object.assign(info.goldFinger, { forge: 20, score: 34_000, ids: owning([1, 0]) });
    },
  });
  player.tap('btn_finger');
  await player.until('LyGoldFinger');
  player.tap('btn_pump5');
  await player.until('LyGoldFingerSucc');
  await player.run(1000);
  // The views are listed from the bottom up: the prizes lie beneath, with both ceremonies on top.
  expect(player.views().slice(-3)).toEqual(['LyItemReward', 'LyGoldFingerSucc', 'LyGoldFingerSucc']);
  for (const left of [1, 0]) {
    await player.drag('LyGoldFingerSucc.loader_spine_main', 0, 900);
    // Both ceremonies bear the same name, so their number is awaited, first 1 and then 0. Without
    // this wait the second drag could still take hold of the ceremony that is closing.
    await player.until(() => player.views().filter(name => name === 'LyGoldFingerSucc').length === left);
    await player.run(100);
  }
  expect(player.text('LyGoldFinger.label_right')).toBe('装备随心所欲');
});

/** Opens what a treasure can do, from its place in the case. */
const use = async (player: Awaited<ReturnType<typeof enterHub>>, place: string, screen: Parameters<typeof player.until>[0]) => {
  player.tap('btn_finger');
  await player.until('LyGoldFinger');
  player.tap('btn_zhibao');
  await player.run(500);
  // The case has two places to a row, in the order of the ids: treasure 2 is
  // `list_golds[0].group_item2`, treasure 3 `list_golds[1].group_item1` and treasure 5
  // `list_golds[2].group_item1`.
  player.tap(place);
  await player.until('LyGoldFingerLevel');
  await player.run(600);
  player.tap('LyGoldFingerLevel.btn_use');
  await player.until(screen);
  await player.run(1000);
};

test('a pet that nobody raised makes room for the one that the player wishes for; one a day', async () => {
  const player = await enterHub({
    allSystems: true,
    items: { 14001: 1, 14002: 1, 14003: 1 },
    prepare({ info }) {
      Object.assign(info.goldFinger, { forge: 20, ids: owning([1, 0], [2, 1]) });
    },
  });
  const { goldFinger, petModuleInfo } = player.role.info;
  const petsOf = () => petModuleInfo.pet.map(({ protoId }) => protoId);
  await use(player, 'list_golds[0].group_item2', 'LyGoldFingerPetSel');
  await player.picture('supreme-pets');
  player.tap('list_item[1].graph_frame');
  await player.run(500);
  // Confirming too early gives only a tip, as no wish has been chosen yet. The list of wishes
  // opens from group_model2.
  player.tap('group_main2.btn_comfirm');
  expect(player.tip()).toBe('请选择需要替换的侠侣');
  player.tap('group_model2');
  await player.run(1000);
  await player.picture('supreme-pets-wish');
  player.tap('group_main3.list_item[2].btn_frame');
  player.tap('group_main3.btn_comfirm');
  await player.run(1000);
  await player.picture('supreme-pets-swap');
  expect(player.text('label_recruitingAttr1')).toBe('生命+12%');
  player.tap('group_main2.btn_comfirm');
  await player.until('LyPetTisp');
  await player.run(800);
  await player.picture('supreme-pets-new');
  // The second pet, 14002, has left, and the new one stands at the end instead of taking its
  // place.
  expect(petsOf()).toEqual([14001, 14003, 14004]);
  expect(player.views()).not.toContain('LyGoldFingerPetSel');
  // This entry of `param` counts the pet swap of the day. With it used up, the button no longer
  // invites.
  expect(goldFinger.param[4]).toBe(1);
  expect(player.sees('LyGoldFingerLevel.btn_use.img_red_point')).toBe(false);
});

test('fragments of a retainer become those of another, as many as the day allows', async () => {
  const player = await enterHub({
    allSystems: true,
    items: { 25030: 3, 25031: 25 },
    prepare({ info }) {
      // Two fragments have already been changed today, which the seventh entry of `param` holds.
      Object.assign(info.goldFinger, { forge: 20, ids: owning([1, 0], [2, 0], [3, 1]), param: [0, 0, 0, 0, 0, 0, 2] });
    },
  });
  const { goldFinger, elitemonsterInfo } = player.role.info;
  await use(player, 'list_golds[1].group_item1', 'LyGoldFingerEliteSel');
  await player.picture('supreme-elite');
  player.tap('list_item[1].btn_frame');
  // Nine taps ask for more than the day leaves: of ten, two are used, so the number stops at 8
  // although 25 fragments are there.
  for (let i = 0; i < 9; i++) player.tap('btn_add');
  await player.run(100);
  await player.picture('supreme-elite-chosen');
  expect(player.text('label_num')).toBe('8');
  player.tap('group_main.btn_comfirm');
  await player.run(100);
  await player.picture('supreme-elite-swap');
  player.tap('group_item2.btn_frame');
  await player.run(100);
  await player.picture('supreme-elite-wish');
  player.tap('group_main3.list_item[0].group_item.btn_frame');
  await player.run(100);
  await player.picture('supreme-elite-ready');
  player.tap('group_main2.btn_comfirm');
  await player.until('LyItemReward');
  await player.run(1000);
  await player.picture('supreme-elite-new');
  // The day's count is full at 2 + 8 = 10. The chosen pile falls from 25 to 17, the other keeps
  // its 3, and the new retainer starts with 8.
  expect([goldFinger.param[6], elitemonsterInfo.elitemonsterDebris.map(({ count }) => count)]).toEqual([10, [3, 17, 8]]);
});

test.each([
  { stars: 0, how: 'which the treasure chooses', random: true },
  { stars: 1, how: 'which the player chooses', random: false },
])('pages of a secret art become those of another, $how', async ({ stars, random }) => {
  const player = await enterHub({
    allSystems: true,
    items: { 30007: 30, 30009: 4 },
    prepare({ info }) {
      Object.assign(info.goldFinger, { forge: 20, ids: owning([1, 0], [2, 0], [3, 0], [4, 4], [5, stars]) });
    },
  });
  await use(player, 'list_golds[2].group_item1', 'LyGoldFingerTheurgySel');
  player.tap('group_main.btn_comfirm');
  await player.run(100);
  await player.picture(`supreme-arts-${stars}`);
  if (!random) {
    player.tap('group_right');
    await player.run(100);
    await player.picture('supreme-arts-wish');
    player.tap('group_main3.list_item[0]');
    await player.run(100);
    await player.picture('supreme-arts-ready');
  }
  player.tap('group_main2.btn_comfirm');
  await player.run(1000);
  await player.picture(`supreme-arts-new-${stars}`);
  const { theurgyFrag } = player.role.info.theurgyInfo;
  // One page moves: 30 becomes 29, the 4 stay, and a third pile starts with 1.
  expect(theurgyFrag.map(({ count }) => count)).toEqual([29, 4, 1]);
  // `toMatchObject` compares only the fields that are named, so the random case fixes the count
  // alone, while the other also fixes the wished art.
  expect(player.sent('replaceTheurgyFrag')).toMatchObject([{ count: 1, ...(random ? {} : { bProtoId: '30008' }) }]);
});

test('the heavy sword brings a piece for a slot that no cast could bring', async () => {
  const player = await enterHub({
    allSystems: true,
    items: { [dust]: 120 },
    prepare({ info }) {
      // The fourth treasure starts with four stars, so that a single upgrade at the end reaches
      // the fifth.
      Object.assign(info.goldFinger, { forge: 20, ids: owning([1, 0], [2, 0], [3, 0], [4, 4], [5, 0]) });
      info.battleEquips = [piece({ slot: 2 })];
    },
  });
  await use(player, 'list_golds[1].group_item2', 'LyGoldFingerEquipSel');
  // Rows count from 0 and slots from 1, so row 2 is slot 3, while the only piece worn is in slot
  // 2.
  player.tap('list_equip[2].btn_frame');
  await player.run(100);
  await player.picture('supreme-equip');
  player.tap('LyGoldFingerEquipSel.btn_comfirm');
  await player.run(100);
  await player.picture('supreme-equip-done');
  expect(player.role.info.forgeEquips).toMatchObject([{ slot: 3 }]);

  // Nothing is left to be drawn for; the case follows all the same.
  const place = player.client.opened('LyGoldFinger')?.parts.group_golds.parts.list_golds.rows[1]?.parts.group_item2.parts;
  expect(place?.img_star5.grayed).toBe(true);
  player.tap('LyGoldFingerLevel.btn_upgrade');
  await player.until('LyGoldFingerUpgrade');
  player.tap('btn_pump');
  await player.run(500);
  await player.picture('supreme-five');
  expect(place?.img_star5.grayed).toBe(false);
});

test('whoever owns all five is promised no other', async () => {
  const player = await enterHub({
    items: { [compass]: 1 },
    prepare({ info }) {
      Object.assign(info.goldFinger, { forge: 20, ids: owning([1, 0], [2, 0], [3, 0], [4, 0], [5, 0]) });
    },
  });
  player.tap('btn_finger');
  await player.until('LyGoldFinger');
  player.tap('btn_jiangchi');
  await player.run(800);
  await player.picture('supreme-all');
  // With all five owned, the text that promises another treasure gives way to a different one.
  expect([player.sees('label_desc1'), player.sees('label_desc2')]).toEqual([true, false]);
  player.tap('btn_reward');
  await player.until('LyGoldFingerRate');
  await player.run(1000);
  // The table of odds opens as usual, but without the line for a treasure.
  expect(player.sees('LyGoldFingerRate.group_main.label_rate')).toBe(false);
});

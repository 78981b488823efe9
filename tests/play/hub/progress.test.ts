/*
 * Plays the ways of growing stronger that start from the hub: swapping catches, winning stages,
 * breaking through, raising the pond and refining. A test enters with a role arranged on the
 * server, taps parts by name, lets time run, then compares the screen with the requests sent and
 * with what the server holds. The client keeps a model of its own beside the server's role, so a
 * change made midway has to reach both, unless their difference is the point. A view is awaited
 * before its parts are tapped.
 */
import { expect, test } from 'vitest';
import { enterHub, piece } from '../game';
import { closeReward } from '../steps';

/** A hat. The first value of its attributes makes all the difference. */
const hat = (health: number) => piece({ attrs: { 0: health } });

test('what comes off is offered again; a better catch is only broken down on purpose, and the question can be silenced', async () => {
  const [worn, caught] = [hat(100), hat(300)];
  const player = await enterHub({
    prepare({ info }) {
      info.battleEquips = [worn];
      info.forgeEquips = [{ ...caught, diffCombatPower: 40 }];
      info.equipRefineInfo.phase = 3;
    },
  });
  // Slots count from 1, places in `equipRefines` from 0. The 18 expected below is 6% of the new
  // hat's 300; the old hat's 100 would give 6.
  const refined = () => player.client.GameServerData.getInstance().getPlayerFullInfo().equipRefines[worn.slot - 1]?.phaseAttr[0];
  const breakdowns = () => player.sent('breakdown').map(({ equipIds }) => equipIds);
  player.tap('btn_operate');
  await player.until('LyAttachEquip');
  expect(player.text('list_attrNew[0].label_num')).toBe('300');
  player.tap('btn_attach');
  await player.run(500);
  // Attaching asks for no breakdown, which is why the old hat still exists and can be offered in
  // its turn.
  expect(player.sent('attachEquip')).toEqual([{ breakdown: 0, equipId: caught.eid }]);
  expect([player.text('list_attr[0].label_num'), player.text('list_attrNew[0].label_num')]).toEqual(['300', '100']);
  // The phase of refining adds its share of the new hat, not of the old one.
  expect(refined()).toBe('18');
  // Nobody celebrates the old one.
  expect([player.text('label_title'), player.sees('loader_spine_catch')]).toEqual(['旧物去留', false]);
  await player.picture('taken-off');
  player.tap('btn_breakdown');
  await player.until(() => !player.views().includes('LyAttachEquip'));
  expect(breakdowns()).toEqual([[worn.eid]]);

  // Brings in a hat of 500 and taps for its breakdown. It returns without waiting for the view to
  // close, because the first time a question stands in the way. The id it hands back tells the
  // requests apart.
  const catchAgain = async (): Promise<number> => {
    // The name hides the imported `piece` in here, but `hat` still calls the imported one and so
    // gets a fresh id.
    const piece = { ...hat(500), diffCombatPower: 80 };
    // Server and client keep separate lists: the push lets the server find the piece when the
    // request comes, the message lets the client show it.
    player.role.info.forgeEquips.push(piece);
    player.server.tell(player.role.info.base.guid, 'onForgeEquipAdd', { forgeEquip: piece });
    await player.run(500);
    player.tap('btn_operate');
    await player.until('LyAttachEquip');
    player.tap('btn_breakdown');
    await player.run(500);
    return piece.eid;
  };
  const asked = await catchAgain();
  expect(breakdowns()).toHaveLength(1);
  // Ticked before confirming, since confirming ends the question. The next hat then goes without
  // one.
  player.tap('LyMsgBox.btn_checkbox');
  player.tap('LyMsgBox.btn_confirm');
  await player.until(() => !player.views().includes('LyAttachEquip'));
  const unasked = await catchAgain();
  await player.until(() => !player.views().includes('LyAttachEquip'));
  expect(breakdowns()).toEqual([[worn.eid], [asked], [unasked]]);
});

test('a finger finds the buttons in the same place, however much there is to read of a catch', async () => {
  // One, two and three values that are not 0, so the view has more to list from catch to catch.
  const catches = [hat(100), piece({ attrs: { 0: 100, 4: 3 } }), piece({ attrs: { 0: 100, 4: 3, 9: 3 } })];
  const player = await enterHub({
    prepare({ info }) {
      info.battleEquips = [hat(100)];
      info.forgeEquips = catches;
    },
  });
  const places: unknown[] = [];
  for (const index of catches.keys()) {
    player.tap(`img_equip${index}`);
    await player.until('LyAttachEquip');
    await player.run(500);
    const { btn_attach, btn_breakdown } = player.client.opened('LyAttachEquip')?.parts ?? expect.fail();
    places.push([btn_attach, btn_breakdown].map(button => button.localToGlobal(0, 0)));
    player.tap('btn_close');
    await player.run(500);
  }
  expect(places).toEqual(catches.map(() => places[0]));
});

test('when what came off is nowhere to be found, the comparison ends', async () => {
  const player = await enterHub({ prepare: ({ info }) => info.forgeEquips.push({ ...hat(300), diffCombatPower: 40 }) });
  // The client still knows of a hat that the server has forgotten.
  player.client.GameServerData.getInstance().getPlayerFullInfo().battleEquips = [hat(100)];
  player.tap('btn_operate');
  await player.until('LyAttachEquip');
  player.tap('btn_attach');
  await player.until(() => !player.views().includes('LyAttachEquip'));
  // The one piece is the hat just attached. The server had nothing to take off for it, so there is
  // no old hat to offer and the view closes instead of swapping sides.
  expect(player.role.info.battleEquips).toHaveLength(1);
});

test('the last stage of a chapter falls, the next chapter waits, and one claim takes what all chapters brought', async () => {
  const player = await enterHub({
    level: 60,
    allSystems: true,
    prepare({ info }) {
      // Counts the stages already won, ten to a chapter: after 19 comes the 20th, stage 10 of
      // chapter 2, and winning it leads to stage 1 of chapter 3.
      info.base.curStageLevel = 19;
    },
  });
  player.tap('btn_adventure');
  await player.until('LyStage');
  await player.run(1000);
  expect(player.text('label_chapter')).toBe('第2章10关');
  const { readAsset } = player.host;
  let sendClouds = () => {};
  // The executor runs at once, so `sendClouds` is the real resolver before the battle asks for a
  // file.
  const clouds = new Promise<void>(resolve => {
    sendClouds = resolve;
  });
  // Holds back the files of one animation and lets the rest through. It calls the reader taken out
  // above, as asking `player.host` again would lead back into this function.
  player.host.readAsset = async file => {
    if (file.startsWith('spine/jm_kaishizhandou')) await clouds;
    return readAsset(file);
  };
  player.tap('group_main.btn_battle');
  await player.until('LyBattleMain');
  await player.run(2000);
  // However long the clouds of the first battle take to come, nobody reads before it who will win.
  expect(player.text('LyStage.label_chapter')).toBe('第2章10关');
  sendClouds();
  await player.run(1000);
  expect(player.text('LyStage.label_chapter')).toBe('第3章1关');
  await player.until('LyBattleResult', 300_000);
  await player.run(1500);
  player.tap('LyBattleResult.btn_back');
  await player.run(1500);
  expect(player.views().at(-1)).toBe('LyStage');
  expect(player.sees('LyStage.btn_reward.img_red_point')).toBe(true);

  player.tap('LyStage.btn_reward');
  await player.run(1500);
  await player.picture('chapters');
  expect(player.text('list_reward[0].label_tips')).toBe('通关青石村·渡口 1-10');
  expect(player.text('list_reward[2].btn_take')).toBe('未完成');
  // The tap is on the second row, yet the single request settles the first as well: both move to
  // the end of the list.
  player.tap('list_reward[1].btn_take');
  await closeReward(player);
  expect(player.sent('claimchapterreward')).toHaveLength(1);
  const order =
    player.client
      .opened('LyStageReward')
      ?.getListData()
      .map(({ chapter_id }) => Number(chapter_id)) ?? [];
  // Comparing just the two ends leaves the number of chapters open. What is still to be won comes
  // first, from 3 upwards; what is claimed comes last, the later chapter before the earlier.
  expect([order.slice(0, 2), order.slice(-2)]).toEqual([
    [3, 4],
    [2, 1],
  ]);
  expect(player.sees('LyStage.btn_reward.img_red_point')).toBe(false);
});

test('the dot that invites to a battle goes out when the next opponent is stronger', async () => {
  const player = await enterHub({
    level: 78,
    allSystems: true,
    prepare({ info }) {
      // With 28 stages won the 29th is next, chapter 3 stage 9. The dot shows for that one and not
      // for the 30th.
      info.base.curStageLevel = 28;
    },
  });
  player.tap('btn_adventure');
  await player.until('LyStage');
  await player.run(1000);
  const invites = () => player.sees('LyStage.btn_battle.img_red_point');
  expect(invites()).toBe(true);
  player.tap('group_main.btn_battle');
  await player.until('LyBattleMain');
  // It would tell who has won.
  expect(invites()).toBe(true);
  await player.until('LyBattleResult', 300_000);
  await player.run(1500);
  player.tap('LyBattleResult.btn_back');
  await player.run(1500);
  expect(player.text('label_chapter')).toBe('第3章10关');
  expect(invites()).toBe(false);
});

test('who has lost is led to where one grows, and the lake is heard again', async () => {
  const player = await enterHub({
    allSystems: true,
    values: { money: 60 },
    prepare({ info }) {
      info.base.curStageLevel = 15;
    },
  });
  player.tap('btn_adventure');
  await player.until('LyStage');
  await player.run(1000);
  player.tap('group_main.btn_battle');
  await player.until('LyBattleResult', 300_000);
  await player.run(1500);
  // A defeat leaves the count at 15, so the 16th stage is still the next one.
  expect(player.text('LyStage.label_chapter')).toBe('第2章6关');
  player.tap('btn_lostGo1');
  await player.run(500);
  expect(player.views().slice(-2)).toEqual(['LyMainPage', 'LyGuideStart']);
  player.tap('btn_evolution');
  await player.until('LyEvolution');
  await player.run(100);
  player.tap('btn_up');
  expect(player.sent('evolve')).toEqual([{}]);
  // Looking for the last looped sound passes over the single ones, such as clicks, that may have
  // come after the music.
  expect(player.host.heard.findLast(({ loop }) => loop)?.file).toContain('bgm_main');
});

// Both rounds take the same steps and expect the same end: broken animation files must not cost
// the player the breakthrough.
test.each([
  { trouble: 'nothing is wrong', broken: [] },
  { trouble: 'files are broken', broken: ['spine/dujie_1/dujie_1.json', 'spine/dujie_2/dujie_2.json'] },
])('with level, tasks and courage the player breaks through, while $trouble', async ({ broken }) => {
  const player = await enterHub({
    level: 5,
    broken: new Set(broken),
    prepare({ info }) {
      Object.assign(info.base, { phase: 1, exp: 0 });
      info.breakTask = [{ id: 4011, state: 2, count: 10 }];
    },
  });
  const { info } = player.role;
  player.tap('btn_stage');
  await player.until('LyBreakStage');
  await player.run(800);
  player.tap('btn_up');
  // Experience is checked before the tasks: with 0 this is the answer, though a task reward is
  // waiting too. Once 500 are there, the tip names the reward.
  expect(player.tip()).toBe('条件不足');

  info.base.exp = 500;
  player.server.tell(info.base.guid, 'playerAttrChanged', { key: 'exp', value: '500' });
  await player.run(3000);
  player.tap('btn_up');
  expect(player.tip()).toBe('请先领取任务奖励');
  player.tap('group_task1');
  await closeReward(player);
  expect(player.text('group_task1.label_state')).toBe('已完成');

  player.tap('btn_up');
  await player.until('LyThunder');
  expect(player.views()).not.toContain('LyBreakStage');
  // `tap` throws for what cannot be pressed, so the view cannot be closed before the breakthrough
  // has been asked for.
  expect(() => player.tap('LyThunder.btn_close')).toThrow();
  await player.until(() => player.sent('breakthrough').length > 0, 20_000);
  await player.run(4000);
  expect(info.base.phase).toBe(2);
  expect(player.text('LyThunder.label_stage2')).toBe('观水小成');
  player.tap('LyThunder.btn_close');
  await player.run(300);
  expect(player.views()).not.toContain('LyThunder');
});

test('the pond is raised, hurried to the end, and the hub shows its new level', async () => {
  const player = await enterHub({ values: { money: 500 }, items: { 120002: 9 } });
  player.tap('btn_evolution');
  await player.until('LyEvolution');
  await player.run(500);
  expect(player.text('list_show[0].label_now')).toBe('69.00%');
  player.tap('btn_up');
  await player.run(500);
  // Half a second has passed since the tap, so the clock may or may not have left the full five
  // minutes.
  expect(player.text('label_time')).toMatch(/^(5分钟|4分59秒)$/);
  player.tap('btn_addSpeed');
  await player.run(300);
  player.tap('btn_sure');
  await player.run(300);
  // One of the nine items is enough for all that is left of the five minutes.
  expect(player.sent('speedUpEvolve')).toEqual([{ count: 1 }]);
  expect(player.tip()).toBe('鱼塘已升至2级');
  player.tap('LyEvolution.btn_close');
  await player.run(300);
  expect(player.text('LyMainPage.btn_evolution')).toBe('lv.2');
});

test('nothing is spent on an upgrade whose time is over', async () => {
  const player = await enterHub({ items: { 120002: 9 } });
  const model = player.client.GameServerData.getInstance();
  // Changed in the client's model alone and measured by its own idea of the server's time: the
  // upgrade ended 5 seconds ago, but no message has said so.
  model.getPlayerFullInfo().base.evolveFinishTime = model.getServerTime() - 5;
  player.tap('btn_evolution');
  await player.until('LyEvolution');
  await player.run(500);
  player.tap('btn_addSpeed');
  await player.run(300);
  expect(player.sees('btn_sure')).toBe(false);
  expect(player.sent('speedUpEvolve')).toEqual([]);
});

test('the smith goes from slot to slot until the phase is full, then the breakthrough is offered', async () => {
  const player = await enterHub({
    level: 45,
    allSystems: true,
    values: { money: 1e6 },
    items: { 120025: 50, 120038: 5 },
    prepare({ info }) {
      info.battleEquips = [hat(100)];
      // Large values let a small percentage show in the gain: 2% of 30000 is 600, of 100 just 2.
      info.forgeEquips = [hat(30_000)];
      info.veinInfo.pendingGems = [{ gid: 1, slot: 'qian', quality: 2, level: 1, setId: 0, attrs: `30000${',0'.repeat(15)}` }];
      // Two strokes short of a full phase, so the loop below runs twice: once to reach the next
      // slot, once to fill the phase.
      info.equipRefineInfo = { phase: 1, level: 9, slot: 10, addId: 0 };
    },
  });
  /** What the catch and the gem that wait would add, as the client and as the server know it. */
  const gains = () =>
    [player.client.GameServerData.getInstance().getPlayerFullInfo(), player.role.info].map(({ forgeEquips, veinInfo }) =>
      [...forgeEquips, ...veinInfo.pendingGems].map(({ diffCombatPower }) => diffCombatPower),
    );
  const [before] = gains();
  player.client.open('LyEquipRefine');
  await player.run(500);
  expect(player.text('label_from')).toBe('披风锤炼9级');
  for (const next of ['折扇锤炼9级', '锤炼1段']) {
    player.tap('btn_hammer');
    await player.until(() => player.text('label_from') === next);
  }
  expect(player.sees('btn_hammer')).toBe(false);
  player.tap('btn_break');
  await player.run(500);
  expect(player.text('label_nowPhase')).toBe('锤炼2段');
  player.tap('btn_pojing');
  await player.until('LyEquipRefineBrokenLens');
  await player.run(1000);
  player.tap('list_all[0].btn_act');
  await player.run(500);
  expect(player.text('label_js')).toBe('+2%');
  const [known, reckoned] = gains();
  expect(known).toEqual(reckoned);
  // A missing gain becomes NaN, which compares as false, so it fails here instead of passing
  // unnoticed.
  expect(known?.map((gain, place) => Number(gain) > Number(before?.[place]))).toEqual([true, true]);
});

/*
 * Draws treasures, activates and raises them, and reads the vault that lists them. The first test
 * comes in through a task and its tutorial, which is heard out before the treasures are opened;
 * the others start with all systems open. `list_page` is the way between the parts: entry 3 leads
 * to the draws and entry 2 to the sets. What a draw or an upgrade changes in the role is then
 * looked for in the titles of the vault and in combat power.
 */
import { expect, test } from 'vitest';
import { enterHub } from '../game';
import { hearOut, openByTask } from '../guided';
import { closeReward } from '../steps';

const ticket = 120050;
const oil = 120051;

test('the tutorial leads to a first treasure; it is activated and raised, and the vault and combat power follow', async () => {
  const player = await openByTask(1047, { items: { [oil]: 30 } });
  player.tap('btn_close');
  await hearOut(player);
  player.tap('btn_treasure');
  await player.until('LyMagicWeapon');
  await player.run(300);
  await player.picture('treasures-guide');
  player.tap('list_page[3]');
  await player.until('LyMagicWeaponPump');
  await player.run(300);
  // The role was given oil but no tickets; this draw is possible because the first one is free.
  expect([player.text('label_need'), player.text('label_index'), player.text('label_count')]).toEqual([
    '本次免费',
    '第1期',
    '再试剑  20  次',
  ]);
  player.tap('btn_pump');
  await player.run(500);
  await player.picture('treasures-chest');
  await player.until('LyMagicWeaponPumpCard');
  await player.run(1000);
  await player.picture('treasures-first');
  player.tap('LyMagicWeaponPumpCard.btn_close');
  await player.run(300);
  player.tap('LyMagicWeaponPump.btn_close');
  await player.run(500);

  const power = () => Number(player.role.info.base.combatPower);
  // Holds the power from before and then one value for each step, three in all.
  const powers = [power()];
  // The title counts activated treasures, so the one just drawn makes 1/92 above but still 0/1
  // here. Activation turns it into 1/1.
  expect([player.text('LyMagicWeapon.label_count'), player.text('list_have[0].label_title')]).toEqual(['1/92', '传说(0/1)']);
  player.tap('list_have[0].list_iner[0]');
  await player.until('LyMagicWeaponLevel');
  await player.run(600);
  // The same button first activates and then upgrades, so its text is checked before each tap.
  for (const step of ['激活', '升级']) {
    expect(player.text('btn_up')).toBe(step);
    player.tap('btn_up');
    await player.run(500);
    powers.push(power());
  }
  await player.picture('treasures-raised');
  // Holds only if every step raised the power: the set drops equal values and the sort puts the
  // rest in order, so 100, 100, 120 would be compared with 100, 120 and fail.
  expect(powers).toEqual([...new Set(powers)].sort((a, b) => a - b));
  player.tap('LyMagicWeaponLevel.btn_close');
  await player.run(500);
  expect([player.text('list_have[0].label_title'), player.text('list_have[0].list_iner[0].label_level')]).toEqual(['传说(1/1)', '2级']);
});

test('ten are drawn at once; nothing else is drawn while the chest opens; without tickets one learns where there are more', async () => {
  const player = await enterHub({
    allSystems: true,
    items: { [ticket]: 12 },
    prepare({ info }) {
      // Without a free draw left, the tickets have to pay.
      info.magicWeaponModuleInfo.magicWeaponFreeRecruit = 0;
    },
  });
  player.tap('btn_treasure');
  await player.until('LyMagicWeapon');
  player.tap('list_page[3]');
  await player.until('LyMagicWeaponPump');
  await player.run(600);
  player.tap('btn_check_10');
  expect(player.text('label_need')).toBe('12/10');
  player.tap('btn_pump');
  await player.run(200);
  // Both taps fall while the chest is still opening and must send nothing; the list of requests
  // below therefore holds the first one alone.
  for (const button of ['btn_pump', 'btn_adrefresh']) player.tap(button);
  await player.run(200);
  expect(player.sent('recruitMagicWeapon')).toEqual([{ consumptionCount: 10, isAds: false }]);
  await player.until('LyMagicWeaponPumpCard');
  await player.run(300);
  await player.picture('treasures-falling');
  await player.run(700);
  await player.picture('treasures-ten');
  player.tap('LyMagicWeaponPumpCard.btn_close');
  await player.run(300);
  expect(player.views().at(-1)).toBe('LyMagicWeaponPump');

  player.tap('btn_check_skip');
  // Two of the 12 tickets are left and ten are needed, so the window with the sources opens,
  // without a tip.
  player.tap('btn_pump');
  await player.until('LyGuideGetItem');
  expect(player.tip()).toBe(false);
  await player.run(600);
  player.tap('LyGuideGetItem.btn_back');
  await player.run(300);
  // A pack of them is offered too.
  player.tap('LyPayGiftGroup.btn_close');
  await player.run(300);
  // This way of drawing is paid for with an advert instead of tickets. One of the day's two is
  // used, which leaves 1/2.
  player.tap('btn_adrefresh');
  await player.until('LyMsgBox');
  await player.run(500);
  await player.picture('treasures-advert');
  player.tap('LyMsgBox.btn_confirm');
  await player.until('LyMagicWeaponPumpCard');
  expect(player.text('LyMagicWeaponPump.label_free')).toBe('免费\n抽奖\n1/2');
  // Whoever stays up for it sees what the new day brings.
  player.client.request('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  await player.run(500);
  // The screen stayed open over midnight, so both labels have to renew themselves: the free draw
  // is back, and so are both adverts.
  expect([player.text('LyMagicWeaponPump.label_need'), player.text('LyMagicWeaponPump.label_free')]).toEqual([
    '本次免费',
    '免费\n抽奖\n2/2',
  ]);
});

test('the vault sorts by quality or by effect, tells of sets, and turns spare fragments into sand', async () => {
  const player = await enterHub({
    allSystems: true,
    items: { 75002: 12, 75003: 50, 75012: 9 },
    prepare({ info }) {
      const owning = (protoId: number, tier: number) => ({ id: protoId, protoId, level: 3, tier, taskCount: 0 });
      info.magicWeaponModuleInfo.magicWeapon = [owning(70001, 3), owning(70002, 4), owning(70012, 5), owning(70089, 1)];
    },
  });
  player.tap('btn_treasure');
  await player.until('LyMagicWeapon');
  await player.run(1000);
  const titles = () => [0, 1, 2].map(group => player.text(`list_have[${group}].label_title`));
  // Both orders sort the same five treasures, four of them owned: by quality 2 + 0 + 2, and by
  // effect 1 + 2 + 1.
  expect(titles()).toEqual(['传说(2/2)', '卓越(0/1)', '普通(2/2)']);
  player.tap('btn_sort');
  await player.run(300);
  await player.picture('treasures-effects');
  expect(titles()).toEqual(['经济属性(1/1)', '累加属性(2/3)', '直接增益(1/1)']);
  player.tap('list_page[2]');
  await player.run(1000);
  expect([player.text('list_group[0].label_title'), player.text('list_group[0].label_addAtr')]).toEqual(['渡口旧物(2/4)', '生命+1.6%']);
  player.tap('list_group[0].btn_point');
  await player.until('LyMagicWeaponAttr');
  await player.run(600);
  await player.picture('treasures-set');
  // Both names are read before the next tap, because the window then shows the member in place of
  // the set and label_name changes with it.
  const [set, member] = ['LyMagicWeaponAttr.label_name', 'LyMagicWeaponAttr.list_group[1].label_name'].map(path => player.text(path));
  expect(set).toBe('渡口旧物');
  player.tap('LyMagicWeaponAttr.list_group[1].group_item.btn_frame');
  await player.run(600);
  await player.picture('treasures-member');
  expect(player.text('LyMagicWeaponAttr.label_name')).toBe(member);
  player.tap('LyMagicWeaponAttr.btn_back');
  await player.run(300);
  player.tap('loader_zh');
  await player.run(600);
  player.tap('LyMsgBox.btn_confirm');
  await closeReward(player);
  // The first exchange used up all that was spare, so a second tap asks nothing and gives only a
  // tip.
  player.tap('loader_zh');
  await player.run(100);
  expect(player.tip()).toBe('无多余可转换碎片。');
});

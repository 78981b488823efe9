/*
 * Feeds, raises, changes and dresses the mount from its screen, then compares labels, role info
 * and the requests that were sent. The items and values given to `enterHub` must cover everything
 * that is paid for on the way. The sent requests show how much a single tap used, which the labels
 * alone do not tell.
 */
import { expect, test } from 'vitest';
import { enterHub } from '../game';

const coral = 120014;
const sand = 120015;
const scale = 161001;

test('the mount is fed to its tenth level before a task asks for it, grows a stage, and another kind is ridden', async () => {
  const player = await enterHub({ allSystems: true, items: { [coral]: 40, [sand]: 10 }, values: { stone: 500 } });
  player.tap('btn_mount');
  await player.until('LyMount');
  await player.run(1000);
  await player.picture('mount');
  player.tap('btn_uplevel');
  await player.run(300);
  expect(player.text('label_need')).toBe('39/1');
  // From here one tap gives all the meals that the level still lacks, instead of one.
  player.tap('btn_check');
  for (let level = 1; level < 10; level++) {
    player.tap('btn_uplevel');
    await player.run(300);
  }
  // A level takes three meals. The first tap gave one, so the next gives two, and eight more
  // levels take three each: 1 + 2 + 24 = 27 meals for nine levels.
  expect(player.sent('mountUpgrades').map(({ count }) => count)).toEqual([1, 2, ...Array.from({ length: 8 }, () => 3)]);
  expect([player.text('label_stagelevel'), player.sees('btn_uplevel')]).toEqual(['1阶10级', false]);
  player.tap('btn_upstage');
  await player.until('LyMountAttr');
  await player.run(600);
  await player.picture('mount-stage');
  player.tap('LyMountAttr.btn_upstage');
  await player.run(500);
  expect([player.text('label_stagelevel'), player.text('label_attr1')]).toEqual(['2阶10级', '抗击晕+12%']);

  player.tap('btn_arrow_l');
  expect(player.text('label_name')).toBe('白鹤');
  player.tap('btn_active');
  await player.run(300);
  player.tap('LyMsgBox.btn_confirm');
  await player.run(500);
  player.tap('btn_used');
  await player.run(500);
  await player.picture('mount-crane');
  // Of the 500 stone 480 are gone after the confirmed activation.
  expect([player.role.info.base.mountType, player.role.info.base.stone]).toEqual([7, 20]);
  player.tap('LyMount.btn_close');
  await player.run(500);
  expect([player.text('btn_mount'), player.sees('btn_mount.img_red_point')]).toEqual([expect.stringContaining('2阶10级'), true]);

  // A task that asks for meals counts those that the mount has had.
  const { info } = player.role;
  Object.assign(info, { mainTaskId: 1049, mainState: 2 });
  // The request is sent without a screen. Task 1050 follows in state 2 at once, because the 27
  // meals from before count for it.
  player.client.request('takeTaskBonuses', { id: 1049 });
  await player.run(500);
  expect([info.mainTaskId, info.mainState]).toEqual([1050, 2]);
});

test('a look is activated, worn over whatever is ridden, and taken off', async () => {
  const player = await enterHub({ allSystems: true, items: { [scale]: 2 } });
  player.tap('btn_mount');
  await player.until('LyMount');
  await player.run(1000);
  player.tap('btn_clothes');
  await player.until('LyMountSkin');
  await player.run(600);
  // The label tells of the next step: before activation what that would give, afterwards what an
  // upgrade would give.
  expect(player.text('label_attr')).toContain('激活效果：强化战斗抗性[color=#4F9D1A]+1%');
  const power = player.role.info.base.combatPower;
  player.tap('btn_active');
  await player.run(300);
  expect(player.text('label_attr')).toContain('升级效果：强化战斗抗性[color=#4F9D1A]+2%');
  // Both are turned into numbers, since as text '999' would rank above '1000'.
  expect(Number(player.role.info.base.combatPower)).toBeGreaterThan(Number(power));
  player.tap('LyMountSkin.btn_used');
  await player.run(600);
  await player.picture('mount-skin');
  player.tap('LyMountSkin.btn_unused');
  await player.run(300);
  // Putting a look on sends its id as text, taking it off sends the number 0; `toEqual` tells the
  // two apart.
  expect(player.sent('mountCatClothes')).toEqual([{ cid: '1' }, { cid: 0 }]);
  expect(player.role.info.base.mountSkin).toBe(0);
});

/*
 * Draws arts through the client's own screens and compares what they show with what the role holds
 * afterwards. Each test starts in `enterLibrary`, which opens LyTheurgyDraw directly, and states
 * its counters in `prepare` so that a draw lands on a known mark. The taps then change
 * `theurgyInfo`, which `arts` reads from the role. The waits between taps matter, because a tap on
 * the reward screen means one thing while cards still fall and another once they lie.
 */
import { expect, test } from 'vitest';
import { enterHub, type Player, type RoleOptions } from '../game';

const scroll = 120020;
const ticket = 120041;

const enterLibrary = async (options: RoleOptions): Promise<Player> => {
  // The given options are spread last, so a test may override `allSystems`.
  const player = await enterHub({ allSystems: true, ...options });
  player.client.open('LyTheurgyDraw');
  await player.until('LyTheurgyDraw');
  await player.run(1500);
  return player;
};
const arts = ({ role }: Player) => role.info.theurgyInfo;

test('ten arts are drawn, the last of which had to be of the best; the first tap shows them all, the second goes back', async () => {
  const player = await enterLibrary({
    items: { [scroll]: 410 },
    prepare: ({ info }) => {
      // Ten draws from 190 reach the 200 at which the best quality is due, so the tenth draw
      // brings it and the counter ends at 0. The other counter has a mark at every 150: at 145
      // five draws are missing, and after ten it stands at 155 with 145 missing to 300.
      info.theurgyInfo.guaranteedCount = 190;
      info.base.theurgyDeriveSpecialCount = 145;
    },
  });
  await player.picture('draw');
  // 410 scrolls are held and ten draws cost 200, so one draw costs 20.
  expect([player.text('btn_addten.label_number'), player.text('label_hxDesc')]).toEqual(['410/200', '距离下次奖励还需参悟5次']);
  player.tap('btn_gl');
  await player.run(300);
  await player.picture('draw-odds');
  player.tap('group_mainGL.btn_back');
  await player.run(100);
  player.tap('btn_ten');
  await player.run(600);
  await player.picture('draw-pages');
  await player.until('LyTheurgyRewardTen');
  await player.run(700);
  await player.picture('draw-falling');
  player.tap('LyTheurgyRewardTen.btn_back');
  await player.run(200);
  await player.picture('draw-ten');
  // Cards count from 0, so card9 is the tenth; it shows although the first tap cut the falling
  // short.
  expect(player.sees('card9.main.img_new')).toBe(true);
  player.tap('LyTheurgyRewardTen.btn_back');
  await player.run(300);

  // The mix of arts and pages is not fixed, only its sum: seven arts and 150 pages give 7 + 150 /
  // 50 = 10.
  const { theurgies, theurgyFrag, guaranteedCount } = arts(player);
  const best = player.client.LocaleData.getTheurgyById(theurgies.at(-1)?.cfgId);
  expect([best?.quality, guaranteedCount]).toEqual(['4', 0]);
  // Every draw is an art or fifty pages of one.
  expect(theurgies.length + theurgyFrag.reduce((sum, { count }) => sum + count, 0) / 50).toBe(10);
  expect(player.views()).not.toContain('LyTheurgyRewardTen');
  expect(player.text('label_baodi')).toContain('200');
  expect(player.text('label_hxDesc')).toBe('距离下次奖励还需参悟145次');
});

test('the first scrolls bring one art; without more the way to them is shown', async () => {
  const player = await enterLibrary({ items: { [scroll]: 20 } });
  player.tap('btn_one');
  await player.until('LyTheurgyReward');
  await player.run(1000);
  await player.picture('draw-one');
  expect([player.sees('list_item[0].main.img_new'), arts(player).theurgies.length]).toEqual([true, 1]);
  player.tap('LyTheurgyReward.btn_back');
  await player.run(300);
  // The 20 scrolls paid for the first draw, so this tap finds none left.
  player.tap('btn_one');
  await player.until('LyGuideGetItem');
  expect(player.tip()).toBe('需要的物品数量不够');
});

test('quick turns of the wheel are rewarded together, and what many draws have earned is taken', async () => {
  const player = await enterLibrary({
    items: { [ticket]: 12 },
    prepare: ({ info }) => Object.assign(info.base, { theurgyDeriveSpecialCount: 1500, theurgyDeriveSpecialBonusesList: '391009-391010' }),
  });
  expect(player.text('label_hxDesc')).toBe('');
  player.tap('loader_bx3');
  await player.until('LyTheurgyDrawGift');
  await player.run(800);
  await player.picture('draw-wheel');
  // The turns come faster than their rewards are shown. They use one ticket each, 12 - 10 = 2, and
  // what btn_get brings later adds seven, which makes 9.
  for (let turn = 0; turn < 10; turn++) {
    player.tap('btn_dw');
    await player.run(150);
  }
  await player.run(700);
  await player.picture('draw-wheel-won');
  // Counting the views by name would reveal reward windows stacked on each other, which
  // `toContain` would not.
  expect(player.views().filter(view => view === 'LyItemReward')).toHaveLength(1);
  player.tap('LyItemReward.btn_back');
  await player.run(600);
  expect(player.text('label_have')).toBe('2');
  player.tap('btn_get');
  await player.until('LyItemReward');
  player.tap('LyItemReward.btn_back');
  await player.run(500);
  expect([player.sees('btn_get'), player.text('label_have')]).toEqual([false, '9']);
});

test('after fragments were exchanged, the cards of a new draw tell of that draw', async () => {
  const player = await enterLibrary({ items: { [scroll]: 200 } });
  // Opening the screen with ready arguments takes the place of a real exchange: 30 pages and no
  // new art. btn_draw then draws from within the same screen, so its card must drop these
  // arguments and show the new mark instead of x 30.
  player.client.open('LyTheurgyReward', { type: 1, args: { deriveTheurgyId: [30003], newTheurgies: [] }, count: 30 });
  await player.run(1000);
  expect(player.text('LyTheurgyReward.list_item[0].main.label_grade')).toBe('x 30');
  player.tap('LyTheurgyReward.btn_draw');
  await player.run(1000);
  await player.picture('draw-list');
  expect(player.sees('LyTheurgyReward.list_item[0].main.img_new')).toBe(true);
});

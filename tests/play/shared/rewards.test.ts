/*
 * Checks how things won or wanted are shown: as icons that fly, in the window of rewards, and in
 * the one that tells how to get an item. Most tests call UtilsUI or open a view directly, without
 * any request that would earn the reward. A bonus string holds entries parted by semicolons, each
 * with a type, an id and a count.
 */
import { expect, test } from 'vitest';
import { enterGame, enterHub } from '../game';

test('a heap of coins flies as twenty icons, and lands', async () => {
  const player = await enterGame();
  const { UtilsUI, ViewDispatcher } = player.client;
  UtilsUI.showDropItems({ protoId: '2', dropCount: 50_000, dropEndPos: { x: 100, y: 100 } });
  const frame = ViewDispatcher.getViews().find(view => view.getViewCtor() === 'FmDropItemTo');
  // Twenty icons and one more child make 21, so the number of icons does not follow the 50,000
  // coins.
  expect(frame?.getUiPanel().children.length).toBe(21);
  await player.run(5000);
  expect(player.views()).not.toContain('FmDropItemTo');
});

test('whatever it is, it flies as itself to the case of the supreme treasure, which looks as it does on the hub', async () => {
  const player = await enterHub();
  const { UtilsUI, ViewDispatcher } = player.client;
  UtilsUI.showJumpItems({ bonuseString: '1,20001,1;1,25001,1;1,30001,1;1,75001,1;301,10101,1;1,120001,1' });
  const frames = ViewDispatcher.getViews().filter(view => view.getViewCtor() === 'FmDropItemTo');
  // Each frame is reduced to the last part of its children's urls, in the order of the children; a
  // child without a url would show up as false.
  const shown = frames.map(view => view.getUiPanel().children.map(child => 'url' in child && String(child.url).split('/').at(-1)));
  const icons = ['head_ren_girl_1', 'head_ren_girl_1', 'books_sword_1', 'treasures_boat_1', 'equipment_headwear_1', 'goods_berries_1'];
  expect(shown).toEqual(icons.map(icon => ['hub_case', icon]));
});

test('whoever asks how to get an item keeps the count that was asked for', async () => {
  const player = await enterGame();
  const bonuseItem = player.client.UtilsUI.getBonuseItem('1', 0, '120001', 7);
  player.client.open('LyGuideGetItem', { bonuseItem });
  // The view got this very object, so a count it wrote into it would be seen here. The number 7 is
  // kept as text.
  expect(bonuseItem.count).toBe('7');
});

test('of a treasure the player is told how many fragments there are', async () => {
  const player = await enterGame({
    prepare: ({ info }) => {
      info.magicWeaponModuleInfo = { ...info.magicWeaponModuleInfo, magicWeaponDebris: [{ id: 1, protoId: 75001, count: 5 }] };
    },
  });
  player.client.open('LyGuideGetItem', { bonuseItem: player.client.UtilsUI.getBonuseItem('1', 0, '75001', 1) });
  expect(player.text('label_have')).toBe('拥有：5');
});

test('rewards can be put away even if what should follow them fails', async () => {
  const player = await enterGame();
  player.client.UtilsUI.showItemReward({
    bonuseString: '1,120001,1',
    doneCall() {
      throw new Error('of the caller');
    },
  });
  await player.run(1000);
  player.tap('LyItemReward.btn_back');
  // The window has to be gone although doneCall threw, and the error must still be recorded,
  // exactly once.
  expect([player.views().includes('LyItemReward'), player.errors().length]).toEqual([false, 1]);
});

test.each([
  ['the moving ribbon', []],
  ['the plain one in its place', ['spine/jm_jieshuan/jm_jieshuan.json']],
])('a reward has one title: %s', async (_, broken) => {
  const player = await enterGame({ broken: new Set(broken) });
  player.client.UtilsUI.showItemReward({ bonuseString: '1,120001,1' });
  await player.run(300);
  // The plain title may show only when the ribbon's file can't be loaded; seeing it in the first
  // case would mean two titles at once.
  expect(player.sees('title_win')).toBe(broken.length > 0);
});

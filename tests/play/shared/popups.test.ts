/*
 * Opens windows over a running game and checks where they stand, what they say and what a purchase
 * in them does. Each test enters a game of its own, opens views through the client or by taps, and
 * lets time run before it measures, because a box is read as the layout stands at that moment.
 * Paths lead from a view or one of its parts down to the element meant. What is bought is checked
 * on the role, and not only on the screen.
 */
import { expect, test } from 'vitest';
import { activityOf, tellActivity } from '../../../server/player/activities';
import { enterGame, type Player } from '../game';
import { beginAt, closeReward } from '../steps';

/**
 * The whole box has to fit, and touching the rim still counts: on a screen 640 wide, x 540 with
 * width 100 passes, while x 541 or x -1 fails.
 */
const isOnScreen = (player: Player, path: string) => {
  const { x, y, width, height } = player.box(path);
  return x >= 0 && y >= 0 && x + width <= player.screen.width && y + height <= player.screen.height;
};

test('a tap on a chest among rewards explains it beside its cell, and a tap on what is in it explains that', async () => {
  const player = await enterGame();
  player.client.UtilsUI.showItemReward({ bonuseString: '1,130001,1;1,120001,5' });
  await player.run(2000);
  await player.picture('reward');
  player.tap('list_item[0].group_item.btn_frame');
  await player.until('LyItemBoxTips');
  await player.run(1000);
  expect(player.text('label_name')).toBe('竹鱼篓');
  expect(isOnScreen(player, 'LyItemBoxTips.group_main')).toBe(true);
  const tip = player.box('LyItemBoxTips.group_main');
  const cell = player.box('LyItemReward.list_item[0].group_item.btn_frame');
  // The tip touches its cell without a gap, either above or below it. For a cell at y 400 that is
  // 100 high, a tip 200 high may stand at y 200 (200 + 200 = 400) or at y 500 (500 - 100 = 400).
  expect([tip.y + tip.height, tip.y - cell.height]).toContain(cell.y);

  player.tap('list_item[1].item.btn_frame');
  await player.until('LyItemTips');
  expect(isOnScreen(player, 'LyItemTips.group_main')).toBe(true);
  // The three windows lie over one another and are put away from the top down. Each has a
  // btn_back, so the path names the view that is meant.
  player.tap('LyItemTips.btn_back');
  player.tap('LyItemBoxTips.btn_back');
  player.tap('LyItemReward.btn_back');
  await player.run(500);
  expect(player.views()).not.toContain('LyItemReward');
});

test('what floats by covers neither the title nor who stands on the screen, nor the rod once that screen has gone', async () => {
  const player = await enterGame({ allSystems: true });
  const { client } = player;
  client.open('LyMount');
  await player.run(1000);
  client.openAbove('FmMsgTip', '出战成功');
  client.openAbove('FmGuideFifgtPower', { power: 12_000, powernew: 12_800 });
  await player.run(600);
  await player.picture('floating');
  // The lower edge of a box. Since y grows downwards, a y that is at least the foot of another box
  // means standing below it without overlap.
  const footOf = ({ y, height }: { readonly y: number; readonly height: number }) => y + height;
  expect(player.box('FmMsgTip.group').y).toBeGreaterThanOrEqual(footOf(player.box('LyMount.label_title')));
  expect(player.box('FmGuideFifgtPower.group_main').y).toBeGreaterThanOrEqual(footOf(player.box('LyMount.group_spine_ram')));

  client.close('LyMount');
  client.open('LySetting');
  await player.run(500);
  client.openAbove('FmMsgTip', '已复制');
  client.openAbove('FmGuideFifgtPower', { power: 12_800, powernew: 13_000 });
  await player.run(300);
  await player.picture('floating-popup');
  // Over this popup the message has to end above the title, whereas over LyMount it had to begin
  // below it.
  expect(footOf(player.box('FmMsgTip.group'))).toBeLessThanOrEqual(player.box('LySetting.label_sz').y);
  client.close('LySetting');
  // A short wait on purpose: the message and the power change were opened only 400 ms earlier and
  // are to be measured while they float, now against the parts of the main page.
  await player.run(100);
  expect(footOf(player.box('FmGuideFifgtPower.group_main'))).toBeLessThanOrEqual(player.box('LyMainPage.btn_operate').y);
  expect(player.box('FmMsgTip.group').y).toBeGreaterThanOrEqual(footOf(player.box('LyMainPage.label_combatPower')));
});

test('what is missing is bought in the market, and there is more of it afterwards', async () => {
  const player = await enterGame({ allSystems: true, items: { 120003: 2 }, values: { stone: 500 } });
  const { client } = player;
  client.open('LyGuideGetItem', { bonuseItem: client.UtilsUI.getBonuseItem('1', 0, '120003', 1) });
  await player.run(500);
  expect(player.text('label_have')).toBe('拥有：2');
  player.tap('list_item[0].btn_goto');
  await player.until('LyActivityShop');
  await player.run(1500);
  await player.picture('market');
  // Row 9 is further down the list, so the list is pulled up before the row can be tapped.
  await player.drag('LyActivityShop.list_item', 0, -500);
  await player.run(1500);
  player.tap('LyActivityShop.list_item[9].btn_buy');
  await player.until('LyActivityShopBuy');
  await player.run(500);
  player.tap('LyActivityShopBuy.btn_add');
  await player.run(300);
  await player.picture('market-buy');
  player.tap('LyActivityShopBuy.btn_buy');
  // Waiting for the reward window also makes sure that the purchase has been answered before the
  // role is read.
  await closeReward(player);
  // Two are bought for 200 stone: 2 + 2 = 4 pieces, and 500 - 200 = 300 stone. The window that led
  // to the market has to be gone by then too.
  expect(player.role.info.items.find(({ protoId }) => protoId === 120003)?.count).toBe(4);
  expect([player.role.info.base.stone, player.views().includes('LyGuideGetItem')]).toEqual([300, false]);
});

test('what was free in the morning shows its price when it is still on the counter at noon', async () => {
  const player = await enterGame({ allSystems: true, values: { stone: 500 }, prepare: beginAt(11, 59) });
  const offers = activityOf(player.role, '102')?.activityShop?.shopList ?? [];
  // The offers are changed in place on the role, so tellActivity has to follow, and both have to
  // come before the shop is opened.
  for (const offer of offers) Object.assign(offer, { type: 1, freeCount: 1 });
  tellActivity(player.server, player.role, '102');
  player.client.open('LyActivityShop');
  await player.run(1500);
  player.tap('LyActivityShop.list_item[1].btn_buy');
  await player.until('LyActivityShopBuy');
  // What the player has stands before the slash, the price after it.
  expect(player.text('LyActivityShopBuy.label_cost')).toBe('500/0');
  // The game began at 11:59:00, and at least 1.5 + 62 seconds have passed after this, so noon is
  // behind while the window has stayed open.
  await player.run(62_000);
  // The price is read from the screen instead of being fixed here: '500/120' gives 120, and then
  // 380 stone must be left. The check for more than 0 keeps a purchase that is still free from
  // passing.
  const price = Number(player.text('LyActivityShopBuy.label_cost').split('/')[1]);
  player.tap('LyActivityShopBuy.btn_buy');
  await player.until('LyItemReward');
  expect([price > 0, player.role.info.base.stone]).toEqual([true, 500 - price]);
});

test('however fast a long list is drawn, no plain item glows', async () => {
  const player = await enterGame();
  const { UtilsUI, opened } = player.client;
  const [rare, plain] = ['110002', '120001'].map(id => UtilsUI.getBonuseItem('1', 0, id, 1));
  UtilsUI.showItemReward({ bonuseString: Array.from({ length: 12 }, () => '1,120001,1').join(';') });
  await player.run(2000);
  const list = opened('LyItemReward')?.parts.group_main.parts.group_outani.parts.list_item10 ?? expect.fail();
  // A virtual list has rows only for what is in view and uses them again for other items while it
  // moves. A row that showed a rare item can so come to hold a plain one, and must lose its glow.
  list.virtual = true;
  // Every third item is rare, beginning with the first: 0, 3, 6 and so on.
  list.itemRenderer = (index, row) => UtilsUI.setUIGroupItem(index % 3 ? plain : rare, row.parts.group_item);
  list.numItems = 4000;
  for (let pull = 0; pull < 4; pull++) await player.drag('list_item10', 0, -450);
  // Leaves time for effects that are still loading, since one that arrives late could end up in a
  // row that has changed its item meanwhile.
  await player.run(3000);
  // Makes sure the list has really travelled; without that the rows would still hold their first
  // items and prove nothing.
  expect(list.firstVisible).toBeGreaterThan(40);
  const glows = list.rows.map(row => Boolean(row.parts.group_item.parts.loader_spine_item.content));
  // indexOf gives the item a row holds now, not the row's place on the screen, so the same rule of
  // three applies as in the renderer.
  expect(glows).toEqual(list.rows.map(row => list.indexOf(row) % 3 === 0));
});

test('a tip with little to say is small, and one with much keeps its parts apart', async () => {
  const player = await enterGame({ items: { 25001: 3 } });
  const { UtilsUI, open } = player.client;
  open('LyGuideGetItem', { bonuseItem: UtilsUI.getBonuseItem('1', 0, '25001', 1) });
  await player.run(600);
  expect(player.text('label_have')).toBe('拥有：3');
  const bottomOf = (path: string) => player.box(path).y + player.box(path).height;
  expect(player.box('list_item').y).toBeGreaterThan(bottomOf('label_desc'));
  // The window has to shrink to its content: with a list that ends at 500, it must end before 560.
  expect(bottomOf('LyGuideGetItem.group_main')).toBeLessThan(bottomOf('list_item') + 60);
});

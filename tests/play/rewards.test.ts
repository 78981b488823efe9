/*
 * Drives the client's reward helpers directly, without a server action behind them. Covered are
 * the flying coins, the count kept by an item, closing the reward view when its callback throws,
 * and the title it falls back to.
 */
import { expect, test } from 'vitest';
import { enterGame } from './game';

test('a heap of coins flies as twenty icons, and lands', async () => {
  const player = await enterGame();
  const { UtilsUI, ViewDispatcher } = player.client;
  UtilsUI.showDropItems({ protoId: '2', dropCount: 50_000, dropEndPos: { x: 100, y: 100 } });
  const frame = ViewDispatcher.getViews().find(view => view.getViewCtor() === 'FmDropItemTo');
  // Twenty icons and one further child, although 50,000 coins were dropped: the number of icons
  // does not follow the amount.
  expect(frame?.getUiPanel().children.length).toBe(21);
  await player.run(5000);
  expect(player.views()).not.toContain('FmDropItemTo');
});

test('whoever asks how to get an item keeps the count that was asked for', async () => {
  const player = await enterGame();
  const bonuseItem = player.client.UtilsUI.getBonuseItem('1', 0, '120001', 7);
  player.client.open('LyGuideGetItem', { bonuseItem });
  // The 7 goes in as a number and is held as a string.
  expect(bonuseItem.count).toBe('7');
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
  // The view is gone although doneCall threw, and the error was recorded once.
  expect([player.views().includes('LyItemReward'), player.errors().length]).toEqual([false, 1]);
});

test.each([
  ['the moving ribbon', []],
  ['the plain one in its place', ['spine/jm_jieshuan/jm_jieshuan.json']],
])('a reward has one title: %s', async (_, broken) => {
  const player = await enterGame({ broken: new Set(broken) });
  player.client.UtilsUI.showItemReward({ bonuseString: '1,120001,1' });
  await player.run(300);
  // With nothing broken, 0 > 0 is false and title_win must stay hidden; with the one spine file
  // broken it must show.
  expect(player.sees('title_win')).toBe(broken.length > 0);
});

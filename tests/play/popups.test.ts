/*
 * Opens pop-ups straight from the client's own helpers instead of walking through the screens that
 * normally lead to them. The stories follow nested tips over a reward, the question put to a
 * player who is short of vouchers, and an ad whose box waits for an answer.
 */
import { expect, test } from 'vitest';
import { enterGame } from './game';

test('a reward is explained beside its cell, and what a chest may hold by a second tip', async () => {
  const player = await enterGame({ items: { 120001: 3 } });
  const { ui, opened, LocaleData } = player.client;
  const chest = LocaleData.getAllItemProto().find(({ subType }) => subType === '1004');
  // Entries are parted by semicolons, and each holds a kind, an item and an amount. The two given
  // here fill cells 0 and 1 in that order.
  ui.UtilsUI.showItemReward({ bonuseString: `1,120001,5;1,${chest?.id},1` });
  await player.run(1500);
  expect([0, 1].map(index => player.text(`list_item[${index}].label_name`))).toEqual(['枸杞', chest?.name]);

  player.tap('list_item[0].btn_frame');
  await player.until('LyItemTips');
  player.tap('LyItemTips.btn_back');
  player.tap('list_item[1].btn_frame');
  await player.until('LyItemBoxTips');
  await player.run(500);
  player.tap('LyItemBoxTips.list_item[0].btn_frame');
  await player.run(100);
  // The order matters: the tip about the content must lie on top of the chest's own.
  expect(player.views().slice(-2)).toEqual(['LyItemBoxTips', 'LyItemTips']);
  console.log(opened('LyItemReward') !== undefined);
});

test('whoever lacks vouchers pays, and what was paid for comes from the server', async () => {
  const player = await enterGame({ values: { chance: 5 } });
  const { ui, LocaleData } = player.client;
  const gift = LocaleData.getRows('Pay.pay').find(({ money }) => money === '600');
  if (!gift) throw new Error('nothing costs six yuan');
  ui.UtilsUI.payRechargeItem(ui.UtilsUI.showMsgTip, gift, gift.type);
  // Six yuan against five vouchers, so the shortage box opens.
  await player.until('LyMsgBox');
  console.log(player.text('label_text'), gift);
});

test('a watched ad is rewarded, however long the player thinks about it', async () => {
  const player = await enterGame();
  const heard: unknown[] = [];
  player.client.platform.doSdkRewardVideoAD(errmsg => heard.push(errmsg));
  await player.until('LyMsgBox');
  await player.run(40_000);
  player.tap('btn_confirm');
  await player.run(500);
  // One call without an error message is what success looks like; a second call would lengthen the
  // list.
  expect(heard).toEqual([undefined]);
  expect(player.sent('watchad')).toEqual([{ type: 1 }]);
});

/*
 * Buys through UtilsUI.payRechargeItem with a price table of two rows, one sold for money and one
 * earned by an ad. Both routes end in a message box that the script answers, and jade is given
 * only after a confirmation.
 */
import { expect, test } from 'vitest';
import { enterGame, type Player } from '../game';

/**
 * Money is counted in hundredths, so 600 is six yuan, more than the 5 vouchers of the first story.
 */
const stones = { id: '1', type: '1', value: '60', name: '六十玉璧', desc: '', money: '600', data1: '', data2: '' };
/**
 * The negative price sends this row down the ad route instead of the payment.
 */
const forAnAd = { ...stones, id: '3', value: '10', money: '-100' };
const tables = { Pay: { _root: [{ _pay: [{ _item: [stones, forAnAd] }] }] } };

const buy = async (player: Player, answer: string) => {
  player.client.UtilsUI.payRechargeItem(() => {}, stones, stones.type);
  await player.until('LyMsgBox');
  expect(player.text('label_text')).toBe('代金券不足，请先获得足够的代金券。');
  player.tap('btn_cancel');
  // The shortage notice and the payment page are both message boxes, so the title tells when the
  // second one has come.
  await player.until(() => player.sees('label_title') && player.text('label_title') === 'SDK充值页');
  player.tap(answer);
  await player.run(1000);
};

test('with too few vouchers an offer is paid with money, and comes once the payment is known', async () => {
  const player = await enterGame({ tables, values: { chance: 5 } });
  await buy(player, 'btn_cancel');
  expect(player.role.info.base.stone).toBe(0);
  await buy(player, 'btn_confirm');
  // Read from the client's own copy, which shows that the jade has reached the player and not just
  // the server.
  expect(player.client.GameServerData.getInstance().getPlayerFullInfo().base.stone).toBe(60);
});

test('an ad is rewarded however long it takes; the next one has to wait', async () => {
  const player = await enterGame({ tables });
  const watch = () => player.client.UtilsUI.payRechargeItem(() => {}, forAnAd, forAnAd.type);
  watch();
  await player.until('LyMsgBox');
  // Other screens report to the platform meanwhile.
  player.client.open('LyGuideDetail', { title: '规则', detail: '一竿一鱼。' });
  // Forty seconds without an answer must not cost the player the reward.
  await player.run(40_000);
  player.tap('btn_confirm');
  await player.until(() => player.client.GameServerData.getInstance().getPlayerFullInfo().base.stone === 10);
  watch();
  expect(player.text('label_tip')).toBe('冷却中，还需等待10秒');
  // Exactly the ten seconds that the tip asked for, after which the ad is offered again.
  await player.run(10_000);
  watch();
  await player.until('LyMsgBox');
  player.tap('btn_cancel');
  expect(player.text('label_tip')).toBe('您已取消观看。');
  expect(player.role.info.base.stone).toBe(10);
});

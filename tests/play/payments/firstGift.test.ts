/*
 * Walks through the offer for a first purchase over two days. The role starts late in the evening
 * without any earlier purchase, pays with vouchers, takes the first gift at once and the second
 * after midnight. Then the next tier is bought, so the checks rely on everything before them
 * having been done in this order.
 */
import { expect, test } from 'vitest';
import { enterHub } from '../game';
import { closeReward, lateEvening, payWithVouchers, tapEntry } from '../steps';

test('the first purchase brings something at once and something tomorrow, and opens the next offer', async () => {
  const player = await enterHub({
    level: 10,
    values: { chance: 150 },
    prepare(role, server) {
      lateEvening(role, server);
      // Clears any record of an earlier purchase, so the offer starts from its very first state.
      role.info.firstPay = undefined;
    },
  });
  // It opens by itself, once a day.
  await player.until('LyPayFirstGift');
  await player.run(1000);
  await player.picture('first-gift');
  expect([player.text('list_item[0].label_lock'), player.sees('list_group')]).toEqual(['未激活', false]);
  await payWithVouchers(player, 'btn_pay');
  await player.run(1000);
  await player.picture('first-gift-bought');
  expect([player.sees('list_item[0].btn_take'), player.text('list_item[1].label_lock')]).toEqual([true, '待签到']);
  player.tap('list_item[0].btn_take');
  await closeReward(player);
  // Both are compared with fixed totals, so the role must not have gained stones or forged
  // equipment elsewhere before.
  expect([player.role.info.base.stone, player.role.info.forgeEquips.length]).toEqual([60, 1]);

  player.tap('list_group[1]');
  await player.run(200);
  await player.picture('first-gift-next');
  expect(player.text('group_draw.label_drop')).toBe('连击+5%');
  player.tap('btn_close');
  // As play began late in the evening, this minute carries it into the next day, which the second
  // gift was waiting for. The view must not come up by itself again.
  await player.run(60_000);
  expect(player.views()).toEqual(expect.not.arrayContaining(['LyPayFirstGift']));
  await tapEntry(player, '首充礼');
  player.tap('list_item[1].btn_take');
  await closeReward(player);
  // The first tier is done with: only the second is left.
  expect([player.sees('list_group'), player.text('list_item[0].label_lock')]).toEqual([false, '未激活']);
  await payWithVouchers(player, 'btn_pay');
  // Positions 0 and 1 were taken and stand at 2. Paying for the second tier has set position 2 to
  // 1, ready to take, while the remaining three are still at 0.
  expect(player.role.info.firstPay?.items.map(({ state }) => state)).toEqual([2, 2, 1, 0, 0, 0]);
});

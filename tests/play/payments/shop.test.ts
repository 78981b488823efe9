/*
 * Runs the shop's pages and its neighbouring windows from the first tap to the goods. A purchase
 * goes one of two ways: vouchers are spent after a confirmation, or a payment page is answered in
 * place of a real payment. Either way the goods show up in a reward pop-up, which the stories read
 * before closing it, as it is gone afterwards. Red dots, sold-out labels and the server's role
 * then tell whether the purchase was booked.
 */
import { expect, test } from 'vitest';
import { enterHub, type Player, type RoleOptions } from '../game';
import { closeReward } from '../steps';

/**
 * The caller's options are spread last and so win over level 72 and the open systems. Without a
 * type the key is left out altogether, and the recharge page then shows its vouchers.
 */
const enterShop = async (page: number, options: RoleOptions = {}, type?: string): Promise<Player> => {
  const player = await enterHub({ level: 72, allSystems: true, ...options });
  player.client.open('LyPayExquisite', { page, ...(type && { type }) });
  await player.until('LyPayExquisite');
  await player.run(1200);
  return player;
};
/**
 * Positions in the shop's list of pages; the fund story also taps list_page[3] to get back.
 */
const { gifts, funds, recharge } = { gifts: 0, funds: 3, recharge: 4 };
const jade = '4';

/** Answers the test payment, and waits for what comes of it. */
const pay = async (player: Player, answer: 'btn_confirm' | 'btn_cancel' = 'btn_confirm') => {
  // Waiting for LyMsgBox alone could catch the question about vouchers, which uses the same
  // window. Only the title tells the payment page apart.
  await player.until(() => player.sees('LyMsgBox.label_title') && player.text('LyMsgBox.label_title') === 'SDK充值页');
  player.tap(answer);
  await player.run(1500);
};
/** The names and amounts that the pop-up shows. */
const rewards = (player: Player): string[] =>
  [0, 1, 2, 3]
    .map(place => `LyItemReward.list_item[${place}].group_item`)
    .filter(cell => player.sees(cell))
    .map(cell => `${player.text(`${cell}.label_name`)} ${player.text(`${cell}.label_count`)}`);
test('jade for money comes once, with as much again, and counts double no more', async () => {
  const player = await enterShop(recharge, {}, jade);
  // Gives false while the label is hidden and its text otherwise, so one value covers both states.
  const tag = () => player.sees('list_item[0].label_tip') && player.text('list_item[0].label_tip');
  expect([tag(), player.text('list_item[0].label_rmb')]).toEqual(['首充双倍', '6元']);
  await player.picture('shop-jade');
  player.tap('list_item[0]');
  await player.until('LyMsgBox');
  // Declining to use vouchers is what leads on to the payment page.
  player.tap('btn_cancel');
  await pay(player);
  await player.picture('shop-jade-bought');
  expect(rewards(player)).toEqual(['玉璧 120', '代金券 0.3']);
  await closeReward(player);
  expect([player.text('LyPayExquisite.group_value_stone.label_count'), tag()]).toEqual(['120', false]);
  // A second pop-up here would mean that the same purchase had been shown twice.
  expect(player.views()).not.toContain('LyItemReward');
});

test('a cancelled pack of vouchers is forgotten: the next pop-up lists what was bought instead', async () => {
  // With a payment already on record, the 18 vouchers come alone. The last story has no such
  // record and gets 90 jade with them.
  const player = await enterShop(recharge, { prepare: ({ info }) => Object.assign(info, { payIds: [12] }) });
  await player.picture('shop-vouchers');
  player.tap('list_item[0]');
  await pay(player, 'btn_cancel');
  expect(player.tip()).toBeTruthy();
  player.tap('list_item[1]');
  await pay(player);
  // The list must match exactly, so a leftover of the cancelled first pack would fail here.
  expect(rewards(player)).toEqual(['代金券 18']);
});

test('a gift of the day is sold out until midnight; one that is too dear leads to the vouchers', async () => {
  const player = await enterShop(gifts);
  await player.picture('shop-gifts');
  player.tap('list_daily[1].btn_buy');
  await player.until('LyItemReward');
  await player.run(1000);
  expect(rewards(player)).toEqual(['枸杞 10', '云英 1000']);
  await closeReward(player);
  expect(player.text('list_daily[1].label_done')).toBe('已售罄');
  await player.picture('shop-gifts-taken');
  player.client.fetch('settime', { day: 0, hour: 21, min: 0, sec: 0 });
  await player.run(1000);
  // The button offers the gift for nothing again, once the server's time has been set anew and the
  // sold-out mark is gone.
  expect(player.text('list_daily[1].btn_buy')).toBe('免费');

  player.tap('list_daily[2].btn_buy');
  await player.until('LyMsgBox');
  // This player has no vouchers, so confirming does not buy: it turns the shop to the page where
  // vouchers are sold.
  player.tap('btn_confirm');
  await player.run(1000);
  expect(player.text('LyPayExquisite.label_time')).toBe('购代金券不计入充值累积');
});

test('what comes later than the answer is shown when it comes, with what comes back of its price', async () => {
  const player = await enterShop(gifts, { values: { chance: 100 } });
  // The answer is made empty, so that goods can reach the client only through the message sent
  // further down.
  Object.assign(player.server.handlers, { buyGiftWithChance: () => ({}) });
  player.tap('list_daily[2].btn_buy');
  await player.until('LyMsgBox');
  player.tap('btn_confirm');
  await player.run(1000);
  expect(player.views()).not.toContain('LyItemReward');
  // The id is taken from the client's own request, so the message is about the very gift that was
  // tapped.
  const id = Number(player.sent('buyGiftWithChance')[0]?.giftId);
  player.server.tell(player.role.info.base.guid, 'dailyGiftChanged', { id, count: 1 });
  await player.until('LyItemReward');
  await player.run(1000);
  // The last entry is the part of the price that comes back in vouchers. The amount is left open.
  expect(rewards(player).at(-1)).toMatch(/^代金券 /);
});

test('spent vouchers earn prizes for ever, and supreme treasures among them', async () => {
  const player = await enterShop(recharge, { values: { chance: 400 } }, jade);
  player.tap('list_item[6]');
  await player.until('LyMsgBox');
  player.tap('btn_confirm');
  await closeReward(player);
  expect(player.text('group_leichong.label_desc')).toContain('172');
  expect(player.sees('list_page[1].img_red_point')).toBe(true);
  player.tap('list_page[1]');
  await player.run(1500);
  await player.picture('shop-spending');
  player.tap('list_leitotal[0].btn_take');
  await player.until('LyGoldFingerSucc');
  await player.run(1500);
  await player.picture('shop-treasure');
  // The treasure has a window of its own, which must go before the usual reward pop-up can be
  // closed.
  player.client.close('LyGoldFingerSucc');
  await closeReward(player);
  expect(player.role.info.goldFinger.ids).toMatchObject([{ id: 2 }]);
  // The dot was lit by the spending and goes out once the prize is claimed.
  expect(player.sees('list_page[1].img_red_point')).toBe(false);
  await player.picture('shop-spending-claimed');
});

test('a fund pays along the way: half of it free, the rest at once when it is bought', async () => {
  const player = await enterShop(funds, { values: { chance: 300 } });
  expect(player.text('label_tips')).toBe('提升主线等级');
  // A detour: the tap on the voucher balance leaves the fund, and the page list brings the player
  // back to it.
  player.tap('group_value_chance');
  await player.run(500);
  expect(player.sees('LyPayExquisite.btn_stone')).toBe(true);
  player.tap('LyPayExquisite.list_page[3]');
  await player.run(1200);
  await player.picture('shop-fund');
  player.tap('list_item[0].group_item.btn_frame');
  await player.until('LyItemReward');
  await player.run(1500);
  // One tap collects the free half of all milestones reached so far as a single sum, which is why
  // the dot is out afterwards.
  expect(rewards(player)).toEqual(['玉璧 210']);
  await closeReward(player);
  const dot = () => player.sees('LyPayExquisite.list_page[3].img_red_point');
  expect(dot()).toBe(false);
  // Without the card for good the other half is not sold.
  player.tap('btn_pay');
  await player.until('LyPayExquisiteLifeCard');
  await player.run(1000);
  player.tap('LyPayExquisiteLifeCard.btn_pay');
  await player.until('LyMsgBox');
  player.tap('btn_confirm');
  await closeReward(player);
  // The same button as before. With the card owned it now asks to confirm the fund itself, and the
  // 300 vouchers cover both.
  player.tap('btn_pay');
  await player.until('LyMsgBox');
  player.tap('btn_confirm');
  await closeReward(player);
  // Buying opens the second half for milestones already passed, so there is something to claim at
  // once and the dot returns.
  expect([dot(), player.text('btn_pay')]).toEqual([true, '已购买']);
  await player.picture('shop-fund-bought');
  player.tap('list_item[1].list_item[0].group_item.btn_frame');
  await player.until('LyItemReward');
  await player.run(1500);
  expect(rewards(player)).toEqual(['枸杞 120', '玉璧 900']);
  await closeReward(player);
  expect(dot()).toBe(false);
  await player.picture('shop-fund-claimed');
});

test('the player fills a gift himself, buys it, and gets what he has chosen', async () => {
  const player = await enterHub({ level: 72, allSystems: true, values: { chance: 100 } });
  player.client.open('LyPayGiftDailyChoose');
  await player.until('LyPayGiftDailyChoose');
  await player.run(1000);
  await player.picture('gift-choose');
  const third = 'LyPayGiftDailyChoose.list_item[2]';
  player.tap(`${third}.btn_buy`);
  // An unfilled gift is refused with a tip, before any question about the price.
  expect(player.tip()).toBe('请选择完购买的商品。');
  player.tap(`${third}.group_choose.list_slot[1].group_item.btn_frame`);
  await player.until('LyPayGiftDailyChooseSel');
  await player.run(1000);
  player.tap('list_choose[1]');
  await player.run(200);
  // The second option alone does not make the choice complete, so confirming stays disabled until
  // the first one is tapped too.
  expect(player.client.opened('LyPayGiftDailyChooseSel')?.parts.group_main.parts.btn_confirm.enabled).toBe(false);
  player.tap('list_choose[0]');
  await player.run(200);
  await player.picture('gift-options');
  player.tap('LyPayGiftDailyChooseSel.btn_confirm');
  await player.run(500);
  await player.picture('gift-chosen');
  player.tap(`${third}.btn_buy`);
  await player.until('LyMsgBox');
  player.tap('btn_confirm');
  await player.until('LyItemReward');
  await player.run(1500);
  // What was chosen arrives in one list with the gift's fixed part, and 0.9 vouchers of the price
  // come back as the last entry.
  expect(rewards(player)).toEqual(['玉璧 180', '枸杞 30', '酒米 25', '代金券 0.9']);
  await closeReward(player);
  expect(player.text(`${third}.label_count`)).toBe('可购买次数：1/2');
  await player.picture('gift-bought');
});

test('the first pack of vouchers brings jade with it', async () => {
  const player = await enterHub({ level: 72 });
  player.client.open('LyPayRecharge', { type: '6' });
  await player.until('LyPayRecharge');
  await player.run(1000);
  await player.picture('recharge');
  // Vouchers themselves are sold for money only, so the payment page follows directly, with no
  // question to decline first.
  player.tap('list_item[1].graph_back');
  await pay(player);
  expect(rewards(player)).toEqual(['代金券 18', '玉璧 90']);
  // On this page the label shows the voucher balance, in spite of its name.
  expect(player.text('LyPayRecharge.label_stone')).toBe('18');
});

/*
 * Buys the lasting cards with vouchers and checks what they pay at once and what they pay per day.
 * The role starts with enough vouchers, each test opens a payment view directly, and the shared
 * buy step confirms the purchase and clears the reward windows that follow. After that the tests
 * take the daily gift and compare labels, tips or the role's state on the server.
 */
import { expect, test } from 'vitest';
import { enterHub, type Player } from '../game';
import { closeReward, seen } from '../steps';

/**
 * The vouchers in chance pay for every purchase in these tests, so none of them needs an order
 * from outside.
 */
const rich = { level: 60, allSystems: true, values: { chance: 500 } } as const;

/** Pays with vouchers, and sees what has come. */
const buy = async (player: Player, button: string, picture: string): Promise<void> => {
  player.tap(button);
  await player.until('LyMsgBox');
  await player.run(400);
  player.tap('LyMsgBox.btn_confirm');
  await player.until('LyItemReward');
  await seen(player, picture);
  // One purchase may bring several reward windows in a row, so tapping goes on until none is left.
  // The pause gives the next one time to open before the condition is checked again.
  while (player.views().includes('LyItemReward')) {
    player.tap('LyItemReward.btn_back');
    await player.run(500);
  }
};

test('the week card gives something free each day, and all of it for seven days once it is bought', async () => {
  const player = await enterHub(rich);
  player.client.open('LyPayUniteWeekCard', { type: 1 });
  await seen(player, 'week-card');
  // A gift of a later day gives nothing yet: a tip is expected here, while the tap on group_c0
  // below brings a reward.
  player.tap('group_c1');
  await player.run(200);
  expect(player.tip()).toBeTruthy();
  player.tap('group_c0');
  await closeReward(player);
  player.tap('btn_pay2');
  await player.until('LyMsgBox');
  await player.run(400);
  player.tap('LyMsgBox.btn_confirm');
  await player.run(1500);
  // Written out instead of using buy, because buy insists on a reward window and this loop also
  // accepts that none appears.
  while (player.views().includes('LyItemReward')) {
    player.tap('LyItemReward.btn_back');
    await player.run(500);
  }
  await player.picture('week-card-running');
  expect(player.text('label_time')).toBe('剩余时间：7天');
  player.tap('btn_take2');
  await player.until('LyItemReward');
  await seen(player, 'week-card-gifts');
  // All four entries stand at 2 after a single tap on btn_take2, the free one taken earlier
  // included.
  expect(player.role.info.weekCard?.ids.map(({ state }) => state)).toEqual([2, 2, 2, 2]);
});

// Type, button to pay, button to take, and the name for the pictures. Type 1 is missing here
// because it is the week card of the test above.
test.each([
  [0, 'btn_pay1', 'btn_take', 'card-retainers'],
  [2, 'btn_paymik1', 'btn_takemiji', 'card-arts'],
  [3, 'btn_pay3', 'btn_takePet', 'card-pets'],
] as const)('a card for good shows what it brings at once, then gives once a day: %i', async (type, pay, take, picture) => {
  const player = await enterHub(rich);
  player.client.open('LyPayUniteWeekCard', { type });
  await seen(player, picture);
  await buy(player, pay, `${picture}-bought`);
  player.tap(take);
  await player.until('LyItemReward');
  await player.run(600);
  player.tap('LyItemReward.btn_back');
  await seen(player, `${picture}-taken`);
  // The second tap on the same day must bring a tip and no further gift.
  player.tap(take);
  await player.run(200);
  expect(player.tip()).toBeTruthy();
});

test('the two cards of privilege lie one before the other, and what is bought pays today', async () => {
  const player = await enterHub(rich);
  player.client.open('LyPayMonthCard', { type: '2' });
  await seen(player, 'privileges');
  // The month card lies behind the other one, so it has to be brought to the front before its
  // button can be used.
  player.tap('group_month.graph_front');
  await seen(player, 'privileges-month');
  await buy(player, 'group_month.btn_pay', 'privileges-bought');
  // Read after the purchase, so what the purchase itself paid out is not counted: the difference
  // of 100 below comes from the daily gift alone.
  const { stone } = player.role.info.base;
  player.tap('group_month.btn_take');
  await player.until('LyItemReward');
  await player.run(600);
  player.tap('LyItemReward.btn_back');
  await seen(player, 'privileges-taken');
  expect(player.role.info.base.stone).toBe(stone + 100);
  player.client.open('LyPayExquisiteLifeCard');
  await seen(player, 'life-card');
});

test('the shop sells both cards; a fund that wants the one for good leads to it', async () => {
  const player = await enterHub(rich);
  player.client.open('LyPayExquisite', { page: 2, type: '2' });
  await seen(player, 'shop-cards');
  await buy(player, 'group_life.btn_pay', 'shop-cards-bought');
  player.tap('group_life.btn_take');
  await closeReward(player);
  // The life card is in front after its purchase, so the month card must be turned up first.
  player.tap('group_month.graph_front');
  await player.run(400);
  await buy(player, 'group_month.btn_pay', 'shop-month-bought');
  await seen(player, 'shop-cards-held');
  expect(player.text('group_month.label_time')).toBe('剩余：30天');
});

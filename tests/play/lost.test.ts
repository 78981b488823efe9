/*
 * Plays against the test server and checks that gains reach the player when the connection fails
 * at the worst moment. One table-driven test loses the answer to a draw request in several views;
 * the other tests order something for real money and let the delivery happen while the player is
 * offline or the ordering screen is closed. The orders stay in the server's world until a test
 * hands them to deliverOrder, so each test picks the exact moment of payment. What counts in the
 * end is what LyItemReward shows, or, after a full return to the game, the mail.
 */
import { expect, test } from 'vitest';
import type { RequestName } from '#generated/messages';
import { deliverOrder } from '../../server/features/purchases/handlers';
import { giveGains } from '../../server/player/rewards';
import type { ViewName } from '../../src/vocabulary/views';
import { enterHub, type Player, type RoleOptions } from './game';
import { closeReward, comeBack, loseAnswer, tapEntry, whileOffline } from './steps';

/**
 * One row of the table: the view, the request whose answer gets lost, and the button that sends
 * it. The options must give the role whatever the draw costs or needs, since the test itself adds
 * nothing but level and open systems.
 */
interface Draw {
  readonly view: ViewName;
  readonly request: RequestName;
  readonly button: string;
  readonly options: RoleOptions;
  open(player: Player): Promise<void> | void;
}

const show =
  (view: 'LyTheurgyDraw' | 'LyMagicWeaponPump' | 'LyEliteDraw' | 'LyGoldFinger' | 'LyActivityTurntable') =>
  ({ client }: Player) =>
    client.open(view);
/**
 * Goes straight to the server's rewards, past any screen, so a test can grant a gain without
 * playing for it.
 */
const win = (player: Player, type: string) => giveGains(player.server, player.role, [{ type, protoId: 0, count: 10 }]);

const draws: readonly Draw[] = [
  { view: 'LyTheurgyDraw', request: 'theurgyDerive', button: 'btn_ten', options: { items: { 120020: 200 } }, open: show('LyTheurgyDraw') },
  {
    view: 'LyMagicWeaponPump',
    request: 'recruitMagicWeapon',
    button: 'btn_pump',
    options: { items: { 120050: 10 } },
    open: show('LyMagicWeaponPump'),
  },
  {
    view: 'LyEliteDraw',
    request: 'recruitmultipleelitemonsters',
    button: 'btn_five',
    options: { items: { 120007: 10 } },
    open: show('LyEliteDraw'),
  },
  {
    view: 'LyGoldFinger',
    request: 'pumpGoldFinger',
    button: 'btn_pump5',
    options: { items: { 120039: 5 }, prepare: ({ info }) => Object.assign(info.goldFinger, { forge: 20, ids: [{ id: 1, level: 0 }] }) },
    open: show('LyGoldFinger'),
  },
  {
    view: 'LyActivityFortune',
    request: 'fortuneDraw',
    button: 'btn_draw10',
    options: { prepare: ({ info }) => Object.assign(info, { openDay: 8 }) },
    async open(player) {
      // The gain comes before the tap, so the view opens with something already won.
      win(player, '104');
      await tapEntry(player, '问签');
    },
  },
  {
    view: 'LyActivityTurntable',
    request: 'turntableDraw',
    button: 'btn_draw',
    options: { prepare: ({ info }) => Object.assign(info, { openDay: 4 }) },
    open: show('LyActivityTurntable'),
  },
];

test.each(draws)(
  '$view: what was drawn when the line dropped is shown once it is back',
  async ({ request, view, button, options, open }) => {
    // The row's options are spread last, so a row could override the level or allSystems given
    // here.
    const player = await enterHub({ level: 60, allSystems: true, ...options });
    await open(player);
    await player.until(view);
    await player.run(1500);
    await loseAnswer(player, request, `${view}.${button}`);
    await player.until('LyItemReward');
    await player.run(1000);
    await player.picture(`lost-${view}`);
    // A length of 1 shows that the draw was not sent a second time after the reconnect, which
    // would have cost the player twice; the visible first cell shows that the lost result still
    // arrived.
    expect([player.sent(request).length, player.sees('LyItemReward.list_item[0].group_item')]).toEqual([1, true]);
    await closeReward(player);
    expect(player.views()).not.toContain('LyItemReward');
  },
);

/** Orders the cheapest pack of vouchers, and leaves the game to pay for it. */
const goAndPay = async (player: Player) => {
  // Opening, tapping and waiting for LyMsgBox must come first, because the order exists on the
  // server only after the tap.
  player.client.open('LyPayRecharge', { type: '6' });
  await player.until('LyPayRecharge');
  await player.run(1000);
  player.tap('LyPayRecharge.list_item[0].graph_back');
  await player.until('LyMsgBox');
  // Takes the first order in the map. With an empty map the default runs and fails the test with a
  // clear message instead of handing undefined on.
  const [order = expect.fail('nothing was ordered')] = player.server.world.orders.values();
  // Nothing is delivered yet: the caller gets a function and decides when the payment arrives.
  return () => deliverOrder(player.server, order);
};

test('a payment that is known while the line is down is shown when it is back', async () => {
  const player = await enterHub({ level: 60, allSystems: true });
  const arrive = await goAndPay(player);
  await whileOffline(player, arrive);
  // A longer wait than elsewhere, as the line has to be restored before anything can be shown.
  await player.until('LyItemReward', 20_000);
  await player.run(1000);
  await player.picture('lost-payment');
  expect(player.text('LyItemReward.list_item[0].group_item.label_name')).toBe('代金券');
});

test('who pays while the page is gone finds a note from the counter, and is told of it once', async () => {
  const player = await enterHub({ level: 60, allSystems: true });
  const arrive = await goAndPay(player);
  await whileOffline(player, arrive);
  await comeBack(player);
  const { mails } = player.client.GameServerData.getInstance().getPlayerFullInfo();
  expect(mails.map(({ title }) => title)).toContain('货已送到');
  // The mail has already told of the delivery, so a reward window as well would tell of it twice.
  expect(player.views()).not.toContain('LyItemReward');
});

test('a payment that arrives after its screen was closed is shown, and a gift that was taken meanwhile has no part in it', async () => {
  const player = await enterHub({ level: 60, allSystems: true });
  // Reads the names in the first three cells and skips those that are not visible, so two gifts
  // give a list of two and a stray third would break the comparison.
  const rewards = () =>
    [0, 1, 2].flatMap(place => {
      const cell = `LyItemReward.list_item[${place}].group_item`;
      return player.sees(cell) ? [player.text(`${cell}.label_name`)] : [];
    });
  player.client.open('LyPayExquisite', { page: 4, type: '4' });
  await player.until('LyPayExquisite');
  await player.run(1000);
  player.tap('list_item[0]');
  await player.until('LyMsgBox');
  // This button leads on to the order: the next line waits until the server holds one.
  player.tap('btn_cancel');
  // The size serves as the condition, 0 meaning keep waiting.
  await player.until(() => player.server.world.orders.size);
  await player.run(500);
  player.tap('LyMsgBox.btn_cancel');
  const [order = expect.fail('nothing was ordered')] = player.server.world.orders.values();
  await player.run(500);
  player.tap('LyPayExquisite.list_page[0]');
  await player.run(1000);
  player.tap('list_daily[1].btn_buy');
  await player.until('LyItemReward');
  await player.run(1000);
  // The gift taken in between shows its own two items while the order is still unpaid.
  expect(rewards()).toEqual(['枸杞', '云英']);
  await closeReward(player);
  // The screen that placed the order has to be gone before the delivery, or the test would prove
  // nothing about late payments.
  player.tap('LyPayExquisite.btn_close');
  await player.run(500);
  deliverOrder(player.server, order);
  await player.until('LyItemReward');
  await player.run(1000);
  // An exact comparison: if the earlier gift were still being collected, its two names would turn
  // up here too.
  expect(rewards()).toEqual(['代金券', '玉璧']);
});

test('tickets that were paid for while the line was down are shown too', async () => {
  const player = await enterHub({ level: 60, allSystems: true, prepare: ({ info }) => Object.assign(info, { openDay: 8 }) });
  await tapEntry(player, '问签');
  player.tap('btn_tab3');
  await player.run(1500);
  player.tap('list_tab3[3].btn_buy');
  await player.until('LyMsgBox');
  player.tap('btn_cancel');
  await player.until(() => player.server.world.orders.size);
  const [order = expect.fail('nothing was ordered')] = player.server.world.orders.values();
  // Delivery runs inside the offline span, so no message about it can reach the client directly.
  await whileOffline(player, () => deliverOrder(player.server, order));
  await player.until('LyItemReward', 20_000);
  await player.run(1000);
  // The tickets are looked for in the third cell, behind two other items of the same delivery.
  expect(player.text('LyItemReward.list_item[2].group_item.label_name')).toBe('如意签');
});

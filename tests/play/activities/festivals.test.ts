/*
 * Follows the festivals of a server's first weeks, from the hub's bar into their screens and back.
 * Deeds noted on the server and gains given there stand in for hours of play, and the clock is
 * moved on to let festivals begin, end or start a new day. Red dots, the first row of a list and
 * the entries in the bar show whether the client has followed. Rows change places once something
 * is taken, so the same path often means another prize on the next tap.
 */
import { expect, test } from 'vitest';
import { giveGains } from '../../../server/player/rewards';
import { noteDeed } from '../../../server/player/tasks';
import { enterHub, type Player } from '../game';
import { beginAt, closeReward, entries, entry, tapEntry } from '../steps';

const cast = 1;
/**
 * The dot sits on the hub's entry with this name, so it can be seen only while the hub shows that
 * entry.
 */
const hasDot = (player: Player, name: string) => player.sees(`${entry(player, name)}.img_red_point`);

/**
 * Reads what the client knows of the celebration and not the server's record, so the checks below
 * also prove that the answers have arrived. It is undefined while the client has no such state.
 */
const celebration = (player: Player) => player.client.GameServerData.getInstance().getActivityState('10001')?.data?.activityOpenCelebration;

test('a newcomer celebrates: tasks give a score, the score buys goods, and what was earned still leads to prizes', async () => {
  const player = await enterHub({ level: 20 });
  // A count of 4000 finishes all four steps of the task at once, while each prize still has to be
  // taken by itself.
  noteDeed(player.server, player.role, cast, 4000);
  await player.run(300);
  await player.picture('hub-first-day');
  expect(hasDot(player, '开服庆典')).toBe(true);
  await tapEntry(player, '开服庆典');
  await player.picture('celebration-tasks');
  // The numbers only name the four steps; the loop needs no more than their count. After each
  // prize the next finished step moves into the first row.
  for (const _ of [200, 800, 2000, 4000]) {
    player.tap('list_tab2[0].btn_get');
    await closeReward(player);
  }
  expect([celebration(player)?.score, player.sees('btn_tab2.img_red_point')]).toEqual([180, false]);
  player.tap('group_line1.group_item.group_item.btn_frame');
  await closeReward(player);

  player.tap('btn_tab1');
  await player.run(1500);
  player.tap('list_tab1[3].btn_exchange');
  await player.until('LyActivityShopBuy');
  await player.run(500);
  await player.picture('celebration-exchange');
  player.tap('LyActivityShopBuy.btn_buy');
  await closeReward(player);
  expect(player.views()).not.toContain('LyActivityShopBuy');
  // The next goods lie further down, so the list is drawn up before its fifth row is tapped.
  await player.drag('list_tab1', 0, -300);
  await player.run(1000);
  player.tap('list_tab1[4].btn_exchange');
  await player.until('LyActivityShopBuy');
  await player.run(500);
  // One press raises the amount from 1 to 2, which shows up as count 2 in the records.
  player.tap('LyActivityShopBuy.btn_add');
  player.tap('LyActivityShopBuy.btn_buy');
  await closeReward(player);
  await player.picture('celebration-goods');
  // The goods use up the whole score of 180, but totalScore keeps it. The prizes along the line
  // hang on what was earned, so spending must not take them away.
  expect(celebration(player)).toMatchObject({
    score: 0,
    totalScore: 180,
    exchangeGoodsRecords: [
      { id: 4, count: 1 },
      { id: 5, count: 2 },
    ],
  });
});

test('a free gift is shown once and comes back at midnight without a word; a bought one lies in the bag', async () => {
  // Two minutes before midnight, so that the three minutes run further down cross into the next
  // day.
  const player = await enterHub({ level: 20, values: { chance: 50 }, prepare: beginAt(23, 58) });
  await tapEntry(player, '开服庆典');
  player.tap('btn_tab3');
  await player.run(1500);
  await player.picture('celebration-gifts');
  player.tap('list_tab3[0].btn_buy');
  await closeReward(player);
  // With the free gift taken, the first row holds the first one that costs something.
  expect([player.views().includes('LyItemReward'), player.text('list_tab3[0].label_name')]).toEqual([false, '庆典鞭炮礼包']);

  // Looks into the bag on the server, with 0 for a player who has none yet, so that the difference
  // also holds for a first purchase.
  const pills = () => player.role.info.items.find(({ protoId }) => protoId === 120001)?.count ?? 0;
  const before = pills();
  player.tap('list_tab3[0].btn_buy');
  await player.until('LyMsgBox');
  await player.run(500);
  player.tap('LyMsgBox.btn_confirm');
  await closeReward(player);
  // The gift costs 6 of the 50 vouchers and puts 20 pills into the bag. After one reward is closed
  // no second may follow.
  expect([pills() - before, player.role.info.base.chance, player.views().includes('LyItemReward')]).toEqual([20, '44', false]);

  // Behind another tab the list would not have noticed.
  player.tap('btn_tab2');
  // 180,000 milliseconds are three minutes, one past midnight. Time runs here by itself and is not
  // set, as it would for someone who stays in the game.
  await player.run(180_000);
  player.tap('btn_tab3');
  await player.run(1500);
  expect([player.text('list_tab3[0].label_name'), player.views().includes('LyItemReward')]).toEqual(['庆典开门红', false]);
});

test('on the eighth day the celebration makes way for the temple, where lots are drawn; a week later the trial has come', async () => {
  const player = await enterHub({ level: 60, allSystems: true });
  // Keeps the order of these three names, whatever the order in the bar, and leaves out other
  // entries that would disturb the comparison.
  const inBar = () => ['开服庆典', '问签', '门客历练'].filter(name => entries(player).includes(name));
  // Moves on by whole days to midnight: from the first day seven lead to the eighth, and another
  // seven to the fifteenth.
  const turn = async (day: number) => {
    player.client.request('settime', { day, hour: 0, min: 0, sec: 0 });
    await player.run(500);
  };
  expect(inBar()).toEqual(['开服庆典']);
  await turn(7);
  expect(inBar()).toEqual(['问签']);
  await player.picture('hub-eighth-day');
  expect(hasDot(player, '问签')).toBe(true);

  const giveTickets = (count: number) => giveGains(player.server, player.role, [{ type: '104', protoId: 0, count }]);
  // One ticket short of ten. The client must refuse by itself, which is why no fortuneDraw may
  // have been sent.
  giveTickets(9);
  await tapEntry(player, '问签');
  await player.picture('fortune');
  player.tap('btn_draw10');
  await player.run(500);
  expect([player.tip(), player.sent('fortuneDraw')]).toEqual(['如意签不足', []]);
  giveTickets(1);
  await player.run(300);
  player.tap('btn_draw10');
  await player.until('LyItemReward');
  await player.run(2500);
  await player.picture('fortune-drawn');
  // Ten prizes take the places 0 to 9, so place 9 is filled and place 10 is not there.
  expect([9, 10].map(place => player.sees(`LyItemReward.list_item[${place}]`))).toEqual([true, false]);
  player.tap('LyItemReward.btn_back');
  await player.run(500);
  player.tap('group_line1.group_item.group_item.btn_frame');
  await closeReward(player);
  // All ten tickets are spent, and the label counts none against the one that a single draw needs.
  expect([player.text('label_need1'), player.sees('group_line1.group_item.img_check')]).toEqual(['0/1', true]);

  player.tap('btn_tab2');
  await player.run(1500);
  await player.picture('fortune-tasks');
  player.tap('btn_tab3');
  await player.run(1500);
  // This gift costs jade, and the player was given none. The box still asks, and the refusal comes
  // after it is confirmed.
  player.tap('list_tab3[1].btn_buy');
  await player.until('LyMsgBox');
  await player.run(500);
  await player.picture('fortune-jade');
  player.tap('LyMsgBox.btn_confirm');
  await player.run(500);
  expect(player.tip()).toBe('玉璧不足');
  player.tap('list_tab3[0].btn_buy');
  await closeReward(player);
  await player.picture('fortune-gifts');
  // The temple is closed first, since the bar to be read next belongs to the hub.
  player.tap('btn_back');
  await player.run(500);
  await turn(7);
  expect(inBar()).toEqual(['门客历练']);
});

test('the hall gives its prizes to who touches them, and shows where they are earned', async () => {
  const player = await enterHub({
    level: 60,
    allSystems: true,
    prepare: ({ info }) => {
      info.openDay = 4;
    },
  });
  // More than the 100 needed for the first prize, though not enough for the one tapped in the
  // third row.
  noteDeed(player.server, player.role, 'petStone', 250);
  await player.run(300);
  await tapEntry(player, '轮回殿');
  await player.picture('hall');
  player.tap('list_tab1[0].list_item[0].group_prize.group_item.btn_frame');
  await closeReward(player);
  expect([player.text('list_tab1[0].label_name'), player.text('label_lunci')]).toEqual(['消耗同心玉100枚', '奖励轮次：1/3']);
  // What is still to be earned is only explained.
  player.tap('list_tab1[2].list_item[0].group_prize.group_item.btn_frame');
  await player.until('LyItemTips');
  player.tap('LyItemTips.btn_back');
  await player.run(300);
  player.tap('btn_tab2');
  await player.run(1500);
  await player.picture('hall-gifts');
  // The button that leads away and the count of rounds belong to the first tab and have to vanish
  // with it.
  expect([player.sees('btn_goto'), player.sees('label_lunci')]).toEqual([false, false]);
  player.tap('btn_tab1');
  await player.run(300);
  // The hall must close when it leads to the place where the stones are used, or it would cover
  // it.
  player.tap('btn_goto');
  await player.run(1500);
  expect(player.views()).not.toContain('LyActivityReincarnationHall');
});

/*
 * Plays two festivals through their screens, against a server whose state the tests can reach
 * directly. A test enters the hub on a chosen day of the server, opens a festival by its entry,
 * and then taps buttons by their paths while the game's time is run on. What would take long to
 * earn is noted as deeds or written into the role on the server. Results are read from three
 * sides: labels and red dots on the screen, requests the client has sent, and the server's own
 * record. Gains open a reward view, which has to be closed before the play goes on.
 */
import { expect, test } from 'vitest';
import { deliverOrder } from '../../../server/features/purchases/handlers';
import { activityOf, tellActivity } from '../../../server/player/activities';
import { noteDeed } from '../../../server/player/tasks';
import { enterHub, type Player, type RoleOptions } from '../game';
import { closeReward, tapEntry, whileOffline } from '../steps';

/** Goes to a festival on a day of the server. */
const visit = async (name: string, openDay: number, options: RoleOptions = {}): Promise<Player> => {
  // The caller's options are spread after the defaults and can replace level and allSystems. Its
  // prepare is not lost to the one below, which calls it after setting the day, so a caller may
  // still change openDay.
  const player = await enterHub({
    level: 60,
    allSystems: true,
    ...options,
    prepare(role, server) {
      role.info.openDay = openDay;
      options.prepare?.(role, server);
    },
  });
  await tapEntry(player, name);
  return player;
};

/** The world's clock goes on by so many hours. */
const pass = async (player: Player, hour: number): Promise<void> => {
  // The request is not awaited. The half second run after it gives the answer, and whatever the
  // new hour sets off, time to reach the screen.
  player.client.fetch('settime', { day: 0, hour, min: 0, sec: 0 });
  await player.run(500);
};

/**
 * Handed to noteDeed as the kind of deed, where other kinds go by a name such as 'artDraw'.
 */
const cast = 1;

test('who draws secret arts finds the vein alight, takes its prizes, and goes on to the next draw', async () => {
  const player = await visit('灵光一现', 29);
  await player.until('LyPsychicInsight');
  // The 25 draws are what the vein counts, enough for its prizes at 10 and 20 but not for the
  // third one tapped below.
  noteDeed(player.server, player.role, 'artDraw', 25);
  noteDeed(player.server, player.role, cast, 150);
  await player.run(1500);
  await player.picture('insight-tasks');
  // Read anew at each call, in the order tasks, vein, gifts, so that one comparison shows which
  // page still has something to take.
  const dots = () => ['btn_rank', 'btn_task1', 'btn_gift'].map(tab => player.sees(`${tab}.img_red_point`));
  expect(dots()).toEqual([true, true, true]);
  player.tap('page0.list_all[0].btn_get');
  await closeReward(player);
  // The same path is tapped twice on purpose: once a prize is taken, the next finished task stands
  // in the first row.
  player.tap('page0.list_all[0].btn_get');
  await closeReward(player);
  // The first row is now a task not yet done, so the dot of the task page is out while the other
  // two stay lit.
  expect([player.text('page0.list_all[0].label_des'), dots()]).toEqual(['自家镖局采集2次', [false, true, true]]);

  player.tap('btn_task1');
  await player.run(1500);
  await player.picture('insight-vein');
  // One prize is taken by its item and the next by the row itself; both ways must send the
  // request.
  player.tap('page1.list_all[0].item2.group_item.btn_frame');
  await closeReward(player);
  player.tap('page1.list_all[1]');
  await closeReward(player);
  await player.picture('insight-vein-taken');
  // What is still locked only tells what it is.
  player.tap('page1.list_all[2]');
  await player.until('LyItemTips');
  await player.run(500);
  player.tap('LyItemTips.btn_back');
  await player.run(500);
  // Two requests for three prizes tapped: the locked one opened its tips and sent nothing. The
  // gift page was not touched, so its dot is the one left.
  expect([player.sent('takeTheurgyAbhisecaPumpBonuses').map(({ count }) => count), dots()]).toEqual([
    [10, 20],
    [false, false, true],
  ]);
  // Leads to the place of the next draw. The festival has to close itself, or it would lie over
  // the guide that starts there.
  player.tap('page1.btn_go');
  await player.until('LyGuideStart');
  await player.run(1000);
  expect(player.views()).not.toContain('LyPsychicInsight');
});

test('a festival gives its free gift once a day, sells others for jade, and shows what was paid for once it has come', async () => {
  const player = await visit('灵光一现', 29, { values: { chance: 100, stone: 500 } });
  await player.until('LyPsychicInsight');
  player.tap('btn_gift');
  await player.run(1500);
  await player.picture('insight-gifts');
  // Asked again after each gift, because a gift that is taken gives up the first row to the next
  // one.
  const first = () => player.text('page2.list_all[0].label_des');
  player.tap('page2.list_all[0].btn_go');
  await closeReward(player);
  expect([first(), player.sees('btn_gift.img_red_point')]).toEqual(['一盏油灯', false]);
  player.tap('page2.list_all[0].btn_go');
  await closeReward(player);
  // The second tap on the same button has bought the next gift: 500 - 200 = 300 jade.
  expect(player.role.info.base.stone).toBe(300);

  // This gift asks before it is paid for, unlike the one for jade, so the box must be open before
  // its button can be tapped.
  player.tap('page2.list_all[1].btn_go');
  await player.until('LyMsgBox');
  player.tap('LyMsgBox.btn_confirm');
  await player.until('LyItemReward');
  await player.run(1500);
  await player.picture('insight-bought');
  await closeReward(player);
  // Closing the reward once must be enough. A purchase that was shown both by the answer and by
  // the changed record would open a second view here.
  expect([player.views().includes('LyItemReward'), player.text('page2.list_all[1].label_day')]).toEqual([false, '每日限购：1']);
  await player.drag('page2.list_all', 0, -400);
  await player.run(1500);
  await player.picture('insight-gifts-end');
  // Twenty hours on, the free gift is there again. The records that changed with the new day must
  // not be taken for a purchase, so no reward view may open.
  await pass(player, 20);
  expect([player.sees('btn_gift.img_red_point'), player.views().includes('LyItemReward')]).toEqual([true, false]);
});

// The same course for two festivals that keep their gifts under different tabs and paths. The last
// column is the count shown for the free gift, by which its reward is told from the paid ones.
test.each([
  ['开服庆典', 1, 'btn_tab3', 'list_tab3[0].btn_buy', 'list_tab3[1].btn_buy', '20'],
  ['灵光一现', 29, 'btn_gift', 'page2.list_all[0].btn_go', 'page2.list_all[2].btn_go', '10'],
] as const)(
  '%s shows what was paid for while the line was down once, and then only what is bought next',
  async (name, day, tab, free, buy, gift) => {
    const player = await visit(name, day);
    player.tap(tab);
    await player.run(1500);
    // Cancelling the first box does not end the purchase: a box is open again afterwards, and the
    // caller confirms that one. The caller decides whether this happens with the line up or down.
    const order = async () => {
      player.tap(buy);
      await player.until('LyMsgBox');
      await player.run(500);
      player.tap('LyMsgBox.btn_cancel');
      await player.run(1000);
    };
    // The count in the reward view tells which purchase is being shown: 60 in the second place for
    // the first order, 300 in the first place for the second.
    const count = (place: number) => player.text(`LyItemReward.list_item[${place}].group_item.label_count`);
    await order();
    // All orders are delivered while the client cannot hear of it, so it has to find the purchase
    // by itself once it is connected again.
    await whileOffline(player, () => {
      player.tap('LyMsgBox.btn_confirm');
      for (const paid of player.server.world.orders.values()) deliverOrder(player.server, paid);
    });
    // The longer limit leaves time for the line to come back before the reward can be shown.
    await player.until('LyItemReward', 20_000);
    expect(count(1)).toBe('60');
    await closeReward(player);
    // The free gift comes between the two orders to show that the first purchase is forgotten: its
    // view must hold the gift's own count and not the 60 from before.
    player.tap(free);
    await player.until('LyItemReward');
    await player.run(1000);
    expect(count(0)).toBe(gift);
    await closeReward(player);
    await order();
    player.tap('LyMsgBox.btn_confirm');
    await player.until('LyItemReward');
    await player.run(1000);
    expect(count(0)).toBe('300');
    await closeReward(player);
    expect(player.views()).not.toContain('LyItemReward');
  },
);

/**
 * This is the server's own record and not a copy on the client, so a test may write to it. The
 * client does not learn of such a write until something tells it.
 */
const outing = (player: Player) => activityOf(player.role, '50022')?.activityAnimalFairyland ?? expect.fail('no festival');

test('pets go out in teams, an hour fills the pool, and what is taken counts for the ranking and for tasks', async () => {
  const player = await visit('侠侣踏青', 22, {
    items: { 15001: 1, 14002: 2, 13003: 1, 11002: 1, 12004: 1 },
    prepare({ info }) {
      // Raises one pet before the client enters, as its growth counts for the points it brings.
      for (const pet of info.petModuleInfo.pet) if (pet.protoId === 13003) pet.devourLevel = 7;
    },
  });
  await player.until('LyBuddyMass');
  await player.run(1500);
  await player.picture('buddies-start');
  player.tap('btn_rank');
  await player.run(1500);
  expect(player.text('pageRank.label_rank')).toBe('未上榜');
  player.tap('btn_attack');
  // Puts one pet into a slot: the slot opens the chooser, place is the row tapped there, and the
  // choice closes it. The slice cuts off the 12 letters of 'list_allTeam', so a picture is named
  // after '[0].group_dz'.
  const send = async (slot: string, place: number) => {
    player.tap(`pageSend.${slot}`);
    await player.until('LyBuddyChoose');
    await player.run(1000);
    await player.picture(`buddies-choose-${slot.slice(12)}`);
    player.tap(`LyBuddyChoose.group_main.list_item[${place}]`);
    await player.run(1000);
    expect(player.views()).not.toContain('LyBuddyChoose');
  };
  await send('list_allTeam[0].group_dz', 0);
  await send('list_allTeam[0].group_dy1', 1);
  // The bonus applies to the sum of a team and the label drops the fraction: (7 + 4) * 1.35 =
  // 14.85 shows as 14, and 4 * 1.2 = 4.8 as 4.
  await send('list_allTeam[1].group_dz', 1);
  // 7 and 4 points a minute with 35% for the captain, and 4 with 20%.
  expect([0, 1].map(team => player.text(`list_allTeam[${team}].label_addTime`))).toEqual(['+14/分钟', '+4/分钟']);
  // At no less than 14 + 4 points a minute, 60 minutes bring at least 1080, hence the bound of
  // 1000 below.
  await pass(player, 1);
  await player.picture('buddies-hour');
  player.tap('pageSend.btn_get');
  await closeReward(player);
  expect(outing(player).score).toBeGreaterThan(1000);
  const isFull = () => ['btn_attack', 'pageSend.btn_get'].map(button => player.sees(`${button}.img_red_point`));
  expect(isFull()).toEqual([false, false]);
  // One hour is far from filling the pool, as the dots have just shown. From 19,990 the next hour
  // is enough, which spares the test many hours of waiting.
  outing(player).poolScore = 19_990;
  await pass(player, 1);
  expect(isFull()).toEqual([true, true]);

  player.tap('btn_task');
  await player.run(1500);
  await player.picture('buddies-tasks');
  player.tap('pageTask.btn_1');
  await player.run(500);
  await player.picture('buddies-explore');
  player.tap('pageTask.list_all[0].btn_get');
  await closeReward(player);
  expect(outing(player).pumpCount).toBe(1);
  player.tap('pageTask.list_all[2].btn_go');
  await player.run(500);
  expect(player.sees('pageSend.btn_ks')).toBe(true);

  player.tap('btn_rank');
  await player.run(1500);
  await player.picture('buddies-last');
  // Without a voucher spent nobody comes further.
  expect([player.text('pageRank.label_rank'), player.text('pageRank.label_myScore')]).toEqual(['201', `${outing(player).score}`]);
  // Written straight into the server's record: a high score and enough vouchers spent to be let
  // past place 201. tellActivity then has to pass it on, since nothing else would make the client
  // look.
  outing(player).score = 123_456;
  outing(player).chance = 700;
  tellActivity(player.server, player.role, '50022');
  await player.run(1500);
  await player.picture('buddies-first');
  // Large scores are shortened: 123,456 / 10,000 = 12.3456, shown with two decimals as 12.35.
  expect([player.text('pageRank.label_rank'), player.text('list_rank[0].label_score')]).toEqual(['1', '12.35万']);
  await player.drag('pageRank.list_rank', 0, -300);
  await player.run(2000);
  await player.picture('buddies-ranks');
});

test('crystals buy an hour or another blessing', async () => {
  const player = await visit('侠侣踏青', 22, { items: { 15001: 1 } });
  await player.until('LyBuddyMass');
  // Without crystals the button gives a tip and no box. The tip is read after a tenth of a second,
  // while it is still there.
  player.tap('pageSend.btn_ks');
  await player.run(100);
  expect(player.tip()).toBe('聚澜晶不足');
  const [pet] = player.role.info.petModuleInfo.pet;
  // Sends the pet out by a request of its own, since the way through the chooser is played in the
  // test before.
  player.client.fetch('animalFairylandTeamBattle', { activityId: 50022, teamId: 1, slotId: 1, petId: pet?.id ?? 0 });
  outing(player).crystal = 100;
  await player.run(3000);
  player.tap('pageSend.btn_point');
  await player.run(300);
  await player.picture('buddies-gains');
  player.tap('pageSend.group_gailv.btn_back');
  player.tap('pageSend.btn_ks');
  await player.run(300);
  await player.picture('buddies-hurry');
  // Ticks the box that spares the question next time, and then confirms. The next tap on btn_ks
  // therefore leads straight to the reward.
  player.tap('pageSend.group_shuax.btn_gou');
  player.tap('pageSend.group_shuax.btn');
  await closeReward(player);
  // Whoever is sure is not asked again.
  player.tap('pageSend.btn_ks');
  await closeReward(player);
  // One pet with 7 points a minute and the captain's 35% makes 7 * 1.35 * 60 = 567 an hour, and
  // two hours were bought. They cost 60 of the 100 crystals.
  expect([outing(player).score, outing(player).crystal]).toEqual([2 * 567, 40]);
  player.tap('pageSend.btn_refresh');
  await player.run(500);
  player.tap('pageSend.label_buff');
  await player.until('LyBuddyWish');
  await player.run(600);
  await player.picture('buddies-blessing');
  // The blessing is drawn at random, so the two screens are compared with each other and not with
  // a fixed name.
  expect(player.text('LyBuddyWish.group_main.label_title')).toBe(player.text('pageSend.label_buff'));
  player.tap('LyBuddyWish.btn_back');
});

test('the needle stops where the prize was, and can be skipped', async () => {
  const player = await visit('侠侣踏青', 22);
  await player.until('LyBuddyMass');
  player.tap('btn_total');
  await player.run(500);
  player.tap('pageDarw.btn_draw');
  await player.run(100);
  expect(player.tip()).toBe('抽取次数不足');
  // Enough for one single draw and one of ten, with ten left over: 21 - 1 - 10 = 10, which the
  // label shows at the end as 10/10.
  outing(player).pumpCount = 21;
  tellActivity(player.server, player.role, '50022');
  await player.run(3000);
  await player.picture('buddies-wheel');
  player.tap('pageDarw.btn_draw');
  // The needle is still turning after a second and a half, so the prize must not be given away
  // yet.
  await player.run(1500);
  expect(player.views()).not.toContain('LyItemReward');
  await player.until('LyItemReward');
  const [won] = outing(player).drawRecords;
  const needle = player.client.opened('LyBuddyMass')?.parts.pageDarw.parts.img_point.rotation ?? 0;
  // The wheel has 360 / 30 = 12 fields, counted from 1. Full turns are taken off first: at 1875
  // degrees 75 remain, 75 / 30 is cut to 2, and the field is 3.
  expect(Math.floor((needle % 360) / 30) + 1).toBe(won?.id);
  await closeReward(player);
  await player.picture('buddies-won');

  player.tap('pageDarw.btn_ten');
  player.tap('pageDarw.btn_skipAnim');
  expect(player.text('pageDarw.btn_draw')).toBe('抽十次');
  player.tap('pageDarw.btn_draw');
  // With the animation skipped, the reward has to be there within 300 milliseconds, where the
  // turning needle took longer than 1500.
  await player.run(300);
  expect(player.views()).toContain('LyItemReward');
  await closeReward(player);
  expect(player.text('pageDarw.label_number')).toContain('10/10');
  player.tap('pageDarw.btn_gift');
  await player.until('LyBuddyMassGL');
  await player.run(1000);
  await player.picture('buddies-odds');
  expect([0, 1, 2].map(group => player.text(`LyBuddyMassGL.group_main.list_all[${group}].label_gv`))).toEqual([
    '2.00%',
    '12.00%',
    '86.00%',
  ]);
});

// The festival ends in two ways: by a request on an open line, and by a change on the server that
// the client can find out about only after it is back.
test.each<[string, (player: Player) => void | Promise<void>]>([
  ['in sight', player => player.client.fetch('setopenday', { day: 40 })],
  ['while the line is down', player => whileOffline(player, () => Object.assign(player.role.info, { openDay: 40 }))],
])('whoever still looks at a festival that ends %s is told so', async (_when, end) => {
  const player = await visit('灵光一现', 29);
  await player.until('LyPsychicInsight');
  await end(player);
  // Waits for the tip itself, because the second way needs an unknown time to connect again. The
  // view stays open; the player is told and not thrown out.
  await player.until(() => player.tip() === '活动已经结束');
  expect(player.views()).toContain('LyPsychicInsight');
});

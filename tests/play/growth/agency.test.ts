/*
 * Plays the agency's yard as a player would: sending guards for goods, hiring, raiding a
 * neighbour, handing the work to a steward and taking the rewards. The stories come in by
 * `enterHub` or `openByTask`, open the yard, and compare what the screen shows with the requests
 * sent and with the server's own role. Two of them add bare connections on the same server to
 * count the messages that reach somebody else. Time passes just where a call turns the clock, so
 * the waits between taps belong to the steps: one that is too short can leave a part covered or
 * not yet there.
 */
import { expect, test } from 'vitest';
import { unlockSystems } from '../../../server/player/systems';
import { bonusType } from '../../../src/vocabulary/constants/items';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import { taskState } from '../../../src/vocabulary/constants/tasks';
import { enterHub, type Player } from '../game';
import { hearOut, openByTask } from '../guided';
import { closeReward, seen } from '../steps';
import { followFinger } from '../wanderer';

/**
 * Needs the hub on the screen, with `btn_home` free to tap. `until` returns as soon as a view is
 * open, so the extra milliseconds let it settle before the next tap.
 */
const openYard = async (player: Player): Promise<void> => {
  player.tap('btn_home');
  await player.until('LyHomeList');
  await player.run(300);
  player.tap('list_item[0].btn_challenge');
  await player.until('LyHaven');
  await player.run(800);
};

test('a newcomer is led to the flags, is paid a minute later, and hires the second guard', async () => {
  const player = await openByTask(1028);
  // A reference into the server's role and not a copy, so the expectations further down read what
  // the server has changed since.
  const { info } = player.role;
  player.tap('btn_close');
  await hearOut(player);
  player.tap('btn_home');
  await player.until('LyHomeList');
  await player.run(200);
  player.tap('list_item[0].btn_challenge');
  await player.until('LyHaven');
  await player.run(200);
  await player.picture('agency-yard');
  player.tap('item1.grip');
  await player.until('LyHavenResInfo');
  await player.run(200);
  await player.picture('agency-goods');
  expect([player.text('LyHavenResInfo.label_name'), player.text('label_time')]).toEqual(['镖旗', '1分钟']);
  player.tap('btn_go');
  // Half of the one-minute trip. About 30 seconds are left then, and the pattern below allows one
  // more or less for the steps of the clock and for rounding.
  await player.run(30_000);
  await player.picture('agency-way');
  expect(player.text('item1.grip.label_uptiem')).toMatch(/^00:(29|30|31)$/);
  // Who still looks at the goods when they arrive is not asked to send anybody there.
  player.tap('item1.grip');
  await player.until('LyHavenResInfo');
  // Together with the 30 seconds before, 61 of the 60 needed have passed, so the goods are home
  // and their view must have closed by itself.
  await player.run(31_000);
  expect(player.views()).not.toContain('LyHavenResInfo');
  await player.picture('agency-paid');
  player.tap('LyItemReward.btn_back');
  await player.run(300);
  expect(info.mainState).toBe(taskState.claimable);
  // Claims the reward by a direct request instead of through the task's own view; the server must
  // then move on to task 1030.
  player.client.request('takeTaskBonuses', { id: 1029 });
  await player.run(300);
  expect(info).toMatchObject({ mainTaskId: 1030, mainState: taskState.running });

  player.tap('LyHaven.btn_manage');
  await player.until('LyHavenManage');
  await player.run(700);
  await player.picture('agency-hire');
  // The price is 10 and the player has 16. Hiring leaves 6, and the next guard costs 20, hence
  // `6/20` below.
  expect(player.text('label_number')).toBe('16/10');
  player.tap('btn_gy');
  await player.run(300);
  expect(player.tip()).toBe('成功雇佣镖师');
  expect([player.text('label_all'), player.text('label_number')]).toEqual(['【2】 总 ', '6/20']);
  expect(info.mainState).toBe(taskState.claimable);
});

// The first goods get their guard by hand, so that the guide has something to pass over.
test('the finger leads to goods that no guard draws home yet', async () => {
  const player = await enterHub({ task: 1029 });
  await openYard(player);
  player.tap('item1.grip');
  await player.until('LyHavenResInfo');
  await player.run(700);
  player.tap('btn_go');
  await player.run(300);
  player.tap('LyHaven.btn_close');
  await player.run(300);
  player.tap('group_task.img_di');
  // The order is the way itself: list, yard, goods. A finger must appear anew for every step, and
  // following it must open the view named here before the next round starts.
  for (const view of ['LyHomeList', 'LyHaven', 'LyHavenResInfo'] as const) {
    await player.until('LyGuideStart');
    await player.run(300);
    followFinger(player);
    await player.until(view);
  }
  player.tap('btn_go');
  await player.run(300);
  // The 1 comes from the tap at the start of the story, the 2 from where the finger led. A second
  // 1 would mean that it pointed at goods already being fetched.
  expect(player.sent('gatheringHavenResources').map(({ id }) => id)).toEqual([1, 2]);
});

test('goods are taken from a neighbour; the line drops, and one still finds the way home', async () => {
  const player = await enterHub({ task: 1031 });
  await openYard(player);
  // A gate that does not open leaves one at home.
  player.client.update('LyHaven', { otherHaven: { playerInfo: { guid: '1', name: '无名氏' }, havenResource: [] } });
  await player.run(300);
  player.tap('item2.grip');
  await player.until('LyHavenResInfo');
  await player.run(700);
  player.tap('btn_go');
  await player.run(300);
  // The request for goods at home names no other player, which shows that the failed visit has not
  // turned the client to the neighbour's yard.
  expect(player.sent('gatheringHavenResources')).toEqual([{ id: 2, mouseCount: 1 }]);
  // Called home from the list of guards, he can be sent out again.
  player.tap('item2.grip');
  await player.until('LyHavenResInfo');
  await player.run(700);
  expect(player.sees('btn_goBack')).toBe(true);
  player.tap('LyHavenResInfo.btn_manage');
  await player.until('LyHavenManage');
  await player.run(700);
  player.tap('list_all[0].btn_summon');
  await player.run(300);
  player.tap('LyMsgBox.btn_confirm');
  await player.run(500);
  player.tap('LyHavenManage.btn_close');
  await player.run(300);
  // The view of the goods stayed open beneath the list of guards, so it has to follow the recall
  // without being opened again.
  expect([player.sees('btn_goBack'), player.text('LyHavenResInfo.label_desc2')]).toEqual([false, '当前无人采集']);
  player.tap('btn_go');
  await player.run(300);
  player.tap('item2.grip');
  await player.until('LyHavenResInfo');
  await player.run(700);
  // The second recall uses the button on the goods themselves, and frees the guard for the raid
  // further down.
  player.tap('btn_goBack');
  await player.run(300);

  player.tap('btn_find');
  await player.until('LyHavenFind');
  await player.run(700);
  await player.picture('agency-others');
  // Read before leaving, because the title of the yard is compared with this name both on arrival
  // and after the line has dropped.
  const host = player.text('list_allItem[0].label_name');
  player.tap('list_allItem[0].btn_go');
  await player.run(500);
  expect(player.text('LyHaven.label_name')).toBe(`${host}的镖局`);
  player.tap('item1.grip');
  await player.until('LyHavenResInfo');
  await player.run(700);
  player.tap('btn_go');
  await player.run(3000);
  await player.picture('agency-raid');
  expect([player.sees('item1.grip.group_up'), player.text('LyHaven.btn_manage.label_free')]).toEqual([true, '闲 【0】']);

  player.dropLine();
  // The second `enterRoomHaven` is the sign that the client has connected again and asked for the
  // same yard. Connecting takes its time, hence the longer limit of 20 seconds.
  await player.until(() => player.sent('enterRoomHaven').length === 2, 20_000);
  await player.run(500);
  expect(player.text('LyHaven.label_name')).toBe(`${host}的镖局`);
  player.tap('LyHaven.btn_manage');
  await player.until('LyHavenManage');
  await player.run(700);
  await player.picture('agency-work');
  expect(player.text('list_all[0].label_time')).toMatch(/^正在采集 /);
  player.tap('LyHavenManage.btn_close');
  await player.run(300);
  player.tap('LyHaven.btn_close');
  await player.run(500);
  // The first close leads from the neighbour's yard to one's own: the view stays on top, but the
  // host's name is gone. The next close leaves the agency.
  expect([player.views().at(-1), player.sees('LyHaven.label_name')]).toEqual(['LyHaven', false]);
  player.tap('LyHaven.btn_close');
  await player.run(500);
  expect(player.views()).not.toContain('LyHaven');
});

test('whoever sends his guards to and fro does not fill the line of the owner, nor have his client ask without end', async () => {
  const player = await enterHub({ allSystems: true, level: 60 });
  const raider = player.meet('raider');
  // The world holds both players, so the raider is found by account. His systems are unlocked by
  // hand, since `allSystems` was given for the player's own game.
  const role = [...player.server.world.players.values()].find(({ account }) => account === 'raider') ?? expect.fail();
  unlockSystems(player.server, role, true);
  player.client.open('LyHavenManage');
  await player.run(1500);
  const asked = () => player.sent('getHavencollectingInProgress').length;
  // Opening the list may already have asked, so what counts is the difference to this number.
  const before = asked();
  const goods = { id: 2, mouseCount: 1, targetPlayerId: player.role.info.base.guid };
  for (let times = 0; times < 30; times++) {
    expect(raider.ask('plunderingHavenResources', goods, 34)?.errorcode).toBe(0);
    raider.ask('plunderingRecall', goods, 34);
  }
  await player.run(1500);
  // Sixty changes, 30 departures and 30 recalls, may lead to two to five requests. The lower bound
  // proves that the owner still hears of them, the upper one that they are gathered.
  expect(asked() - before).toBeGreaterThan(1);
  expect(asked() - before).toBeLessThan(6);
});

test('whoever looks at an agency hears once a second how guards are sent to and fro there, and who sends them at once', async () => {
  const player = await enterHub({ allSystems: true, level: 60 });
  const [guest, raider] = ['guest', 'raider'].map(name => player.meet(name));
  for (const role of player.server.world.players.values()) if (role.account) unlockSystems(player.server, role, true);
  const roomPlayerId = player.role.info.base.guid;
  for (const visitor of [guest, raider]) visitor?.ask('enterRoomHaven', { roomPlayerId });
  const goods = { id: 2, mouseCount: 1, targetPlayerId: roomPlayerId };
  for (let times = 0; times < 30; times++) {
    expect(raider?.ask('plunderingHavenResources', goods, 34)?.errorcode).toBe(0);
    // Checked inside the loop, before the recall: the raider must see his own guard at once, while
    // the guest may wait. Goods 2 stand at index 1.
    expect(raider?.told('updateRoomHavenInfo').at(-1)?.resource[1]?.attacker.mouseAmount).toBe(1);
    raider?.ask('plunderingRecall', goods, 34);
  }
  await player.run(1500);
  const told = guest?.told('updateRoomHavenInfo') ?? [];
  // Two to five messages for 60 changes. The last must show 0 guards, the state after the final
  // recall, so gathering messages may not lose the end.
  expect(told.length).toBeGreaterThan(1);
  expect(told.length).toBeLessThan(6);
  expect(told.at(-1)?.resource[1]?.attacker.mouseAmount).toBe(0);
});

test('the steward brings in a night what he was told to, and a full statue pays', async () => {
  const player = await enterHub({
    allSystems: true,
    level: 60,
    values: { stone: 200, chance: 100 },
    // `openedAt` counts in seconds; taking off 4 × 24 × 3600 = 345,600 makes the world four days
    // older.
    prepare(_role, { world }) {
      world.openedAt -= 4 * 24 * 3600;
    },
  });
  await openYard(player);
  // Asked once, and not again.
  player.tap('btn_refresh');
  await player.run(300);
  await player.picture('agency-refresh');
  player.tap('group_refreshHaven.main.btn_gou');
  player.tap('group_refreshHaven.main.btn');
  await player.run(300);
  player.tap('btn_refresh');
  await player.run(300);
  // The tick keeps the question from coming up at the second refresh, which is paid without it: of
  // 200 stones 80 are left.
  expect([player.sees('group_refreshHaven'), player.role.info.base.stone]).toEqual([false, 80]);
  player.tap('btn_trusteeship');
  await player.until('LyHavenAuto');
  await player.run(700);
  await player.picture('agency-steward');
  player.tap('btn_free');
  await player.run(300);
  player.tap('btn_start');
  expect(player.tip()).toBe('未勾选将要自动采集资源');
  for (const index of [0, 1, 2]) player.tap(`list_choose[${index}].btn_zuhe`);
  const { list_choose } = player.client.opened('LyHavenAuto')?.parts.main.parts ?? expect.fail();
  for (const { parts } of list_choose.rows) parts.cbox_buff.value = '2';
  player.tap('btn_xf');
  await player.run(300);
  await player.picture('agency-renew');
  player.tap('btn_six');
  await player.until('LyMsgBox');
  player.tap('btn_confirm');
  await closeReward(player);
  await player.picture('agency-renewed');
  player.tap('btn_backMask');
  player.tap('btn_start');
  await player.run(800);
  // One wish for each of the three ticked rows; level 2 comes from the value `'2'` written into
  // their boxes. A single request also proves that the refused start sent nothing.
  const wishes = [2, 120008, 120016].map(itemId => ({ itemId, itemLevel: 2 }));
  expect(player.sent('autoCollectionActivated')).toEqual([{ isOpen: 1, setResource: wishes }]);
  // A guide that begins calls back to the lake: what arrives then waits for the next visit all the same.
  player.client.close('LyHaven');
  player.client.request('settime', { day: 0, hour: 9, min: 0, sec: 0 });
  await player.run(500);
  await openYard(player);
  await player.until('LyItemReward');
  await player.run(800);
  await player.picture('agency-night');
  player.tap('LyItemReward.btn_back');
  await player.run(300);

  player.tap('btn_record');
  await player.until('LyHavenRecord');
  await player.run(700);
  await player.picture('agency-history');
  player.tap('LyHavenRecord.btn_close');
  player.tap('LyHaven.btn_pot');
  await player.until('LyHavenPot');
  await player.run(700);
  player.tap('btn_dmPay');
  await player.run(300);
  await player.picture('agency-statue');
  expect(player.text('btn_dmPay')).toBe('已激活');
});

test('while no goods are on the road, the guide to the agency ends at its door', async () => {
  const player = await openByTask(1028);
  const agency = player.client.GameServerData.getInstance().getActivityState(ACTIVITY_ID.HAVEN)?.data?.activityHaven;
  // Empties the slots in the client's own data, not on the server, since it is the client that
  // decides where its guide points.
  for (const slot of agency?.resource ?? expect.fail()) slot.itemId = 0;
  player.tap('btn_close');
  await hearOut(player);
  player.tap('btn_home');
  await player.until('LyHomeList');
  await player.run(300);
  expect(player.sent('finishGuide')).toHaveLength(1);
});

test('whatever guards bring while the last gain is looked at comes after it in one sum', async () => {
  const player = await enterHub({ task: 1031 });
  await openYard(player);
  const { guid } = player.role.info.base;
  const arrive = (...amounts: readonly number[]) => {
    // Tells the client of a gain without changing what the server has stored, one message for each
    // amount.
    for (const bonusCount of amounts)
      player.server.tell(guid, 'activityGetItems', { itemInserts: [], bonusType: bonusType.money, bonusCount, sourcePlayerId: '' });
  };
  const shown = () => player.client.opened('LyItemReward')?.parts.group_main.parts.group_outani.parts.list_item.numItems;
  const rewards = () => player.views().filter(view => view === 'LyItemReward').length;
  const sum = () => player.text('LyItemReward.list_item[0].group_item.label_count');
  arrive(100, 200, 300, 400, 500, 600);
  await seen(player, 'agency-home', 'LyItemReward');
  // The first message opens the view with 100 while five more wait. After it is closed they come
  // as one entry: 200 + 300 + 400 + 500 + 600 = 2000.
  expect([rewards(), shown(), sum()]).toEqual([1, 1, '100']);
  player.tap('LyItemReward.btn_back');
  await player.run(1200);
  expect([rewards(), shown(), sum()]).toEqual([1, 1, '2000']);
  player.tap('LyItemReward.btn_back');
  await player.run(600);
  expect(rewards()).toBe(0);
});

/*
 * Plays the hub as a player does: a test prepares the role, taps parts by name, lets time pass
 * with run or until, and compares what was sent, what the client holds and what is on the screen.
 * `player.role.info` is the server's record and `model(player)` the client's state. Changing the
 * record alone leaves the client behind until a notice or a new connection brings the change, and
 * several tests rest on that gap. The waits in milliseconds are part of what is tested, as they
 * place a tap before or after a step of the hub.
 */
import { expect, test } from 'vitest';
import { give } from '../../../server/player/bag';
import { ACTIVITY_ID, SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { enterHub, openGame, type Player, piece } from '../game';
import { comeBack, entries, entry } from '../steps';

const model = (player: Player) => player.client.GameServerData.getInstance();
/**
 * Catches stay in this list until they are worn or broken down, so its first entry is the one that
 * waits longest.
 */
const caught = (player: Player) => model(player).getPlayerFullInfo().forgeEquips;
/**
 * Looked up at each call, so that a hub opened after a restart is found, and a closed one fails
 * with a clear message.
 */
const parts = (player: Player) => player.client.opened('LyMainPage')?.parts ?? expect.fail('the hub is not open');

test('a newcomer sees who they are, and nothing celebrates', async () => {
  const player = await enterHub();
  expect(player.text('label_name')).toBe(player.role.info.base.name);
  expect(player.text('label_level')).toBe('1级·观水初成');
  expect(player.text('label_physical')).toBe('30');
  expect(parts(player).list_equip.numItems).toBe(12);
  await player.picture('hub');
  // Entering fills in level and experience for the first time, which must not be taken for a rise:
  // both effect loaders stay empty.
  expect([parts(player).loader_spine_upLevel.content, parts(player).loader_spine_exp.content]).toEqual([null, null]);
});

test('a tap throws the line, the catch drops, is compared and worn, and the power rises', async () => {
  const player = await enterHub();
  const power = Number(player.text('label_combatPower'));
  player.tap('btn_operate');
  // No time has passed since the tap, so the request has to leave within the tap itself and not at
  // the end of the throw.
  expect(player.sent('forge')).toEqual([{ count: 1 }]);
  await player.until(() => player.sees('img_equip0'));
  await player.until('LyAttachEquip');
  const [equip = expect.fail('nothing was caught')] = caught(player);
  player.tap('btn_attach1');
  await player.run(1500);
  expect(player.sent('attachEquip')).toEqual([{ equipId: equip.eid, breakdown: 0 }]);
  // Slots count from 1 and rows from 0: a piece for slot 4 shows in list_equip[3].
  expect(player.sees(`list_equip[${equip.slot - 1}].group_equip`)).toBe(true);
  expect(player.sees('img_equip0')).toBe(false);
  expect(Number(player.text('label_combatPower'))).toBeGreaterThan(power);
});

test('whoever turns to another screen while the line is out looks at the catch there', async () => {
  const player = await enterHub();
  player.tap('btn_operate');
  // Long enough for the line to be out, too short for the catch to have landed.
  await player.run(100);
  player.tap('btn_evolution');
  await player.until('LyAttachEquip');
  await player.run(500);
  player.tap('btn_attach1');
  await player.run(1500);
  player.tap('LyEvolution.btn_close');
  await player.run(500);
  // The piece was put on while another screen covered the hub, so its row has to be right on the
  // way back.
  expect(player.sees(`list_equip[${(player.role.info.battleEquips[0]?.slot ?? 0) - 1}].group_equip`)).toBe(true);
});

test('what waits is decided on first; without berries nobody fishes, by hand or by itself', async () => {
  // A piece that already waits turns the first tap on the rod into a look at it instead of a cast.
  // That is why the last check can demand that no cast was sent in the whole test.
  const player = await enterHub({ allSystems: true, prepare: ({ info }) => info.forgeEquips.push(piece()) });
  player.tap('btn_operate');
  await player.until('LyAttachEquip');
  player.tap('btn_breakdown');
  await player.run(3000);
  expect(player.sees('img_equip0')).toBe(false);

  // Emptied on the server alone; the dropped line makes the client take over the state anew, and
  // only then does it know that the berries are gone.
  player.role.info.items = [];
  player.dropLine();
  await player.run(3000);
  player.tap('btn_operate');
  await player.run(100);
  expect(player.tip()).toBe('枸杞不足，无法钓鱼');
  // Both refusals use the same words, so some time has to lie between them for the second to mean
  // anything.
  await player.run(3000);
  player.tap('btn_automation');
  await player.until('LyAutomation');
  player.tap('btn_start');
  await player.run(100);
  expect(player.tip()).toBe('枸杞不足，无法钓鱼');
  expect(player.sent('forge')).toEqual([]);
});

test('a new look in the middle of a cast brings the catch all the same, and no second line', async () => {
  const player = await enterHub();
  player.tap('btn_operate');
  // The throw is under way at this point, so the change of look below falls between the request
  // and the landing of its catch.
  await player.run(700);
  model(player).getPlayerFullInfo().base.phase = 7;
  player.client.update('LyMainPage', { UpDataSkin: true });
  await player.until('LyAttachEquip');
  player.tap('btn_attach1');
  await player.run(500);
  player.tap('btn_operate');
  await player.until('LyAttachEquip');
  // Two taps, two casts: the change of look neither swallowed the first catch nor threw a line of
  // its own.
  expect(player.sent('forge')).toHaveLength(2);
});

test('a new look while an answer is awaited does not throw the line twice', async () => {
  const player = await enterHub({ allSystems: true });
  // The answer is held for 500 ms and the casts are counted after 300, so the change of look
  // surely falls into the wait for the first answer.
  player.server.troubles.holdBack('forge', 500);
  player.tap('btn_automation');
  await player.until('LyAutomation');
  player.tap('btn_start');
  player.client.update('LyMainPage', { UpDataSkin: true });
  await player.run(300);
  expect(player.sent('forge')).toHaveLength(1);
});

test('of two catches of one kind each keeps its own icon, and opens itself', async () => {
  // The twins differ in slot and eid but not in kind, so an icon looked up by kind would open or
  // remove the wrong one.
  const twins = [piece({ slot: 2 }), piece({ slot: 3 })];
  const player = await enterHub({ prepare: ({ info }) => info.forgeEquips.push(...twins) });
  player.tap('img_equip1');
  await player.until('LyAttachEquip');
  player.tap('btn_attach1');
  await player.run(2500);
  expect(player.sent('attachEquip')).toEqual([{ equipId: twins[1]?.eid, breakdown: 0 }]);
  // The first icon keeps its place when the second goes; nothing moves up.
  expect([player.sees('img_equip0'), player.sees('img_equip1')]).toEqual([true, false]);
});

test('auto-fishing breaks down what is not worth a look, stops at a critical catch, and goes on after the decision', async () => {
  const player = await enterHub({
    level: 20,
    allSystems: true,
    items: { 120001: 900 },
    prepare: ({ info }) => {
      // Set before the hub opens, so that the casts can bring pieces of the quality asked for
      // below.
      info.base.evolutionLevel = 12;
      // The first supreme treasure would be handed over in between.
      info.goldFinger.ids.push({ id: 1, level: 0 });
    },
  });
  player.tap('btn_automation');
  await player.until('LyAutomation');
  // Serves twice: as the value chosen in the settings and as the index into a catch's
  // comma-separated attributes. With 6, the list 0,0,0,0,0,0,12 counts as critical because its
  // seventh entry is not 0.
  const critical = 6;
  const { parts: settings } = player.client.opened('LyAutomation')?.parts.group_main ?? expect.fail('no settings');
  player.tap('btn_attr1');
  settings.cbox_battleAttr1.value = String(critical);
  settings.cbox_quality.value = '6';
  player.tap('btn_start');
  const isCritical = (index: number) => caught(player)[index]?.attrs.split(',')[critical] !== '0';
  // Many casts may go by before one meets both conditions, hence a limit of fifteen minutes
  // instead of the usual one.
  await player.until('LyAttachEquip', 900_000);
  expect(caught(player)[0]?.quality).toBeGreaterThanOrEqual(6);
  expect(isCritical(0)).toBe(true);
  const compared = player.client.opened('LyAttachEquip');
  player.client.update('LyMainPage', { UpDataSkin: true });
  // Compared by identity: a view that was closed and opened again would look the same, but would
  // have lost what the player was doing in it.
  expect(player.client.opened('LyAttachEquip')).toBe(compared);
  const casts = player.sent('forge').length;
  expect(player.sent('forge').at(-1)).toEqual({ count: 1, attr1: critical });
  // Each cast but the last was broken down: after nine casts there are eight breakdowns, and the
  // ninth catch is the one on show.
  expect(player.sent('breakdown')).toHaveLength(casts - 1);
  player.tap('btn_attach1');
  // Wearing the piece is the decision, and one more cast than before shows that fishing has gone
  // on without a tap.
  await player.until(() => player.sent('forge').length > casts);
  // A tap ends it, and the catch is for the player to decide on.
  await player.run(200);
  player.tap('btn_operate');
  await player.until('LyAttachEquip');
  expect(player.sees('loader_spine_automatic')).toBe(false);
});

test('auto-fishing stops at a piece that was paid for, however weak it is', async () => {
  // High level and full dress make the bought weapon weaker than the one worn, so its strength
  // gives no reason to stop.
  const player = await enterHub({ level: 60, allSystems: true, dressed: true, items: { 120001: 900 } });
  player.tap('btn_automation');
  await player.until('LyAutomation');
  const settings = player.client.opened('LyAutomation')?.parts.group_main.parts ?? expect.fail('no settings');
  settings.cbox_quality.value = '3';
  player.tap('btn_combatPower');
  player.tap('btn_start');
  await player.run(1000);
  const weapon = 100100021;
  give(player.server, player.role, weapon, 1);
  // Other catches may come first, so both must hold at once: the weapon heads the list and the
  // comparison is open.
  await player.until(() => caught(player)[0]?.cid === weapon && player.views().includes('LyAttachEquip'), 60_000);
  await player.run(600);
  await player.picture('auto-bought');
  // Below zero means weaker than what is worn; without this the stop could be put down to strength
  // and would prove nothing about the purchase.
  expect(caught(player)[0]?.diffCombatPower).toBeLessThan(0);
  expect(player.text('LyAttachEquip.label_nameNew')).toContain('当头一棒');
});

test('a catch that is gone before it lands does not end auto-fishing', async () => {
  const player = await enterHub({ allSystems: true });
  player.tap('btn_automation');
  await player.until('LyAutomation');
  player.tap('btn_start');
  await player.until(() => caught(player).length > 0);
  // Emptied on both sides while the catch is still on its way, so that neither the server nor the
  // client knows it when it lands.
  player.role.info.forgeEquips = model(player).getPlayerFullInfo().forgeEquips = [];
  await player.until(() => player.sent('forge').length === 2);
});

/**
 * The sort index falls as the id rises: 51 gets 49 and 52 gets 48. The test sends 52 first and
 * still expects 51 before it, so the order cannot come from arrival.
 */
const activity = (id: number) => ({
  id,
  clasz: 1000002,
  name: `运势${id}`,
  icon: 'system_fortune',
  data: '{}',
  state: 1,
  sortIndex: 100 - id,
  startTime: 0,
  endTime: 0,
  desc: '',
  detail: '',
});

test('an activity of the server comes and goes in the bar, which folds and unfolds in its order', async () => {
  const player = await enterHub({ allSystems: true });
  const names = () => entries(player);
  // Keyed by name and not by index, because new entries shift the indexes while the old ones must
  // keep their places on the screen.
  const places = () => Object.fromEntries(parts(player).list_activity.rows.map(({ x, y }, index) => [names()[index], { x, y }]));
  const [before, stood] = [names(), places()];
  for (const id of [52, 51]) player.server.tellAll('dynamicActivityInsert', { dynamicActivityParam: activity(id) });
  await player.run(200);
  const among = names();
  expect(among.filter(name => !before.includes(name))).toEqual(['运势51', '运势52']);
  // Nobody moves for them.
  expect(places()).toMatchObject(stood);
  // The same entry folds and unfolds and changes its title on the way. Folding shortens the bar,
  // so the index is worked out anew for the second tap.
  player.tap(`list_activity[${among.indexOf('收起')}]`);
  expect(names().at(-1)).toBe('展开');
  expect(names()).not.toContain('运势51');
  player.tap(`list_activity[${names().length - 1}]`);
  expect(names()).toEqual(among);
  for (const id of [52, 51]) player.server.tellAll('dynamicActivityRemove', { id });
  await player.run(200);
  expect(names()).toEqual(before);
});

test('an entry goes with its time, though nobody says so, and comes with its event', async () => {
  const player = await enterHub({
    allSystems: true,
    prepare({ info }, server) {
      // The disc ends eight seconds from now and no notice will say so; the client has to drop the
      // entry by its own clock. The isle, by contrast, goes through the event sent below.
      const disc = { score: 0, free: 0, label: 0, lock: 0, daysGiftsRecords: [], endTime: server.now() + 8 };
      info.activityStates.push({ activityId: Number(ACTIVITY_ID.TURNTABLE), data: { activityTurntable: disc } });
    },
  });
  const names = () => entries(player);
  const { id, startTime } = player.role.info.activityOpenStates.find(open => open.id === Number(ACTIVITY_ID.BRUMEISLE)) ?? expect.fail();
  const { guid } = player.role.info.base;
  expect(names()).toEqual(expect.arrayContaining(['藏经飞盘', '雾影岛']));
  player.server.tell(guid, 'activityOpenState', { id, startTime, state: 3 });
  await player.run(8000);
  expect(names().filter(name => ['藏经飞盘', '雾影岛'].includes(name))).toEqual([]);
  /** Somebody full of strength is called to the isle as long as he can land. */
  const isCalled = async (state: number) => {
    player.server.tell(guid, 'activityOpenState', { id, startTime, state });
    await player.run(200);
    return player.sees(`${entry(player, '雾影岛')}.img_red_point`);
  };
  // The elements are awaited from left to right, so the states 0, 1 and 2 are sent in that order,
  // and the red point has to come with 1 and go again with 2.
  expect([await isCalled(0), await isCalled(1), await isCalled(2)]).toEqual([false, true, false]);
});

test('the gift entry counts down to the pack that runs out next', async () => {
  // Seconds from now: the first pack has run out already, the second is next, the third comes long
  // after.
  const ends = [-5, 4, 90];
  const packs = ends.map((_end, index) => ({ id: `${index + 1}`, giftGroupId: `${index + 1}`, buyCount: '1' }));
  const player = await enterHub({
    tables: { Pay: { _root: [{ _gift: [{ _item: packs }] }] } },
    prepare({ info }, server) {
      info.xianyouGroup = ends.map((end, index) => ({ id: index + 1, count: 0, expiredTime: server.now() + end }));
    },
  });
  const label = () => parts(player).list_activity.rows.find(row => row.parts.title.text === '限时礼包')?.parts.label_name.text;
  // The pack at -5 must be passed over, so the count starts from 4; the range leaves room for the
  // time that entering takes.
  expect(label()).toMatch(/^00:0[1-4]$/);
  await player.run(6000);
  // Six seconds later the second pack is over too and the third has at most 84 seconds left, which
  // reads 01:24 or a little less.
  expect(label()).toMatch(/^01:2\d$/);
});

test('what has changed while the line was down shows when it is back', async () => {
  const player = await enterHub({ allSystems: true });
  const { info } = player.role;
  // These changes go straight into the server's record without a notice, as if they had happened
  // while nobody was listening.
  Object.assign(info.base, { money: 777, name: '阿青' });
  info.forgeEquips.push(piece());
  info.battleEquips.push(piece({ slot: 4 }));
  info.breakTask = [{ id: 4011, state: 2, count: 10 }];
  // The hall opens on this day of the server.
  info.openDay = 4;
  // Checked before the line drops, to show that the client knows nothing yet and that the new
  // connection is what brings the news.
  expect([player.sees('btn_stage.img_red_point'), entries(player).includes('轮回殿')]).toEqual([false, false]);
  player.dropLine();
  await player.run(3000);
  expect([player.text('label_money'), player.text('label_name')]).toEqual(['777', '阿青']);
  expect([player.sees('img_equip0'), player.sees('list_equip[3].group_equip')]).toEqual([true, true]);
  expect([player.sees('btn_stage.img_red_point'), entries(player).includes('轮回殿')]).toEqual([true, true]);
});

test('what the player has chosen is there after a restart', async () => {
  const player = await enterHub({
    allSystems: true,
    level: 10,
    prepare({ info }) {
      info.battleEquips = [piece()];
      // The catch is closed without a decision and so still waits after the restart; both calls of
      // `compare` open it without a cast.
      info.forgeEquips = [piece()];
    },
  });
  const compare = async () => {
    player.tap('btn_operate');
    await player.until('LyAttachEquip');
  };
  const fight = async () => {
    player.tap('btn_adventure');
    await player.until('LyStage');
    await player.run(1000);
    player.tap('group_main.btn_battle');
    // The battle view may open before its label is filled, so both are awaited before the speed is
    // touched.
    await player.until(() => player.views().includes('LyBattleMain') && player.text('label_break'));
  };
  await compare();
  player.tap('btn_automatic');
  player.tap('btn_close');
  player.tap('btn_automation');
  await player.until('LyAutomation');
  for (const tick of ['btn_combatPower', 'btn_attr2', 'btn_h', 'btn_ticket']) player.tap(tick);
  player.tap('LyAutomation.btn_close');
  await fight();
  player.tap('btn_speed');
  await comeBack(player);
  player.tap('btn_automation');
  await player.until('LyAutomation');
  // Fetched after the restart, since the parts of the earlier window belong to a client that is
  // gone. The btn_speed here is a tick in these settings, not the button of the battle, and was
  // never tapped.
  const { btn_combatPower, btn_attr1, btn_attr2, btn_ts, btn_h, btn_ticket, btn_speed } =
    player.client.opened('LyAutomation')?.parts.group_main.parts ?? expect.fail('no settings');
  // The four that were tapped are on and the three others off, so a restart that lost everything
  // or ticked everything would both be noticed.
  expect([btn_combatPower, btn_attr1, btn_attr2, btn_ts, btn_h, btn_ticket, btn_speed].map(tick => tick.selected)).toEqual([
    true,
    false,
    true,
    false,
    true,
    true,
    false,
  ]);
  player.tap('LyAutomation.btn_close');
  await compare();
  expect(player.client.opened('LyAttachEquip')?.parts.btn_automatic.selected).toBe(true);
  player.tap('btn_close');
  await fight();
  expect(player.text('btn_speed')).toBe('2 倍速');
});

test('a level ends although it rises behind another screen while the line is down', async () => {
  const player = await enterHub({ allSystems: true });
  player.server.tellAll('playerLevelChanged', { newLevel: 2 });
  await player.run(50);
  // Tapped 50 ms into the rise, so the rod only remembers it; the line drops before it is due.
  player.tap('btn_operate');
  player.dropLine();
  player.tap('btn_mail');
  await player.run(3000);
  // The remembered tap must not turn into a cast behind another screen once the line is back.
  expect(player.sent('forge')).toEqual([]);
  player.tap('LyMail.btn_close');
  await player.run(200);
  expect(player.sees('label_risen')).toBe(false);
  // A rise that never ended would keep the rod at rest, so only this cast proves that the level is
  // really over.
  player.tap('btn_operate');
  await player.until('LyAttachEquip');
});

test('a level rises and says so; the rod rests for half a second, and remembers one tap', async () => {
  const player = await enterHub();
  player.server.tellAll('playerLevelChanged', { newLevel: 2 });
  await player.run(100);
  // All three taps fall into the rest, and together they count as one.
  for (let taps = 0; taps < 3; taps++) player.tap('btn_operate');
  await player.run(200);
  expect([player.text('label_risen'), player.sees('label_risen'), player.sent('forge').length]).toEqual(['2级', true, 0]);
  await player.picture('level');
  // At 300 ms nothing has been sent, at 700 ms exactly one cast: the half second ends in between
  // and releases the remembered tap.
  await player.run(400);
  expect(player.sent('forge')).toHaveLength(1);
  await player.until('LyAttachEquip');
  expect([player.sees('LyMainPage.label_risen'), player.sent('forge').length]).toEqual([false, 1]);
});

test('a level rises although its light cannot be loaded, and everybody fishes on', async () => {
  const effects = ['jm_zjm_shengji_1', 'ui_zhujiemian_jueseshengji'];
  // Makes the two effect files unreadable. The end of a rise must not hang on an animation that
  // never plays, or the rod would rest for good.
  const player = await enterHub({ broken: new Set(effects.map(name => `spine/${name}/${name}.json`)) });
  player.server.tellAll('playerLevelChanged', { newLevel: 2 });
  await player.run(200);
  expect(player.text('label_level')).toBe('2级·观水初成');
  await player.run(1500);
  player.tap('btn_operate');
  expect(player.sent('forge')).toHaveLength(1);
  player.errors();

  const { playerEntityAttr } = player.role.info;
  // The attributes travel as strings in a fixed order, so the list is sent whole with just the
  // value 200 exchanged for 240.
  player.server.tellAll('playerAllEntityAttrChanged', { attrs: playerEntityAttr.map(value => (value === '200' ? '240' : value)) });
  player.server.tellAll('playerCombatPowerChanged', { combatPower: '64' });
  await player.run(200);
  expect(player.text('list_basicAttr[0].title')).toBe('生命 240');
});

test('what the tables do not know takes nothing else from the player', async () => {
  const unknown = 999;
  const player = await enterHub({
    allSystems: true,
    prepare: ({ info }) => {
      info.mainTaskId = unknown;
      // Each of these values points beyond the tables in a different part of the hub, so one run
      // shows whether a part that fails takes others with it.
      Object.assign(info.base, { level: 9999, exp: 5, summonPet: 1, eliteMonsterTeam: [{ eliteMonsterId: '1;2;3' }] });
      info.theurgyInfo.theurgies = [{ status: 1, type: 1, cfgId: unknown, level: 1, phase: 1, seal: [], frag: 0 }];
      info.xianyouGroup = [{ id: unknown, count: 0, expiredTime: 9 }];
      info.forgeEquips.push({ ...piece(), cid: unknown });
    },
  });
  // Even the catch of an unknown kind keeps an icon, as it still waits for a decision and would
  // otherwise be out of reach.
  expect(player.sees('img_equip0')).toBe(true);
  expect(player.sees('btn_operate')).toBe(true);
});

test('a notice passes at a hundred pixels a second, and the next one follows half a second later', async () => {
  const player = await enterHub();
  const { group_notice_b } = parts(player);
  const { label_notice } = group_notice_b.parts.group_notice_s.parts;
  for (const playerName of ['陆小鱼', '苏小满']) player.server.tellAll('tickerInfoChanged', { tickerInfo: { tickerId: 1, playerName } });
  await player.run(50);
  const first = label_notice.text;
  // The text enters at one edge and leaves at the other, so it travels its own width plus that of
  // the frame: 300 and 500 pixels take 8 seconds.
  const seconds = (label_notice.width + group_notice_b.parts.group_notice_s.width) / 100;
  // With the 50 ms already passed, this stops 50 ms before the end. The next two checks lie 350
  // and 650 ms after it, on either side of the half second of rest.
  await player.run(1000 * seconds - 100);
  expect([group_notice_b.visible, label_notice.text]).toEqual([true, first]);
  await player.run(400);
  expect(group_notice_b.visible).toBe(false);
  await player.run(300);
  expect(group_notice_b.visible).toBe(true);
  expect(label_notice.text).not.toBe(first);
});

test('the story says what it wants, and pays when it is done', async () => {
  const player = await enterHub();
  expect([player.text('label_dec'), player.text('label_task')]).toEqual(['初来乍到<br/>钓鱼3次', '(0/3)']);
  const { mainTaskId } = player.role.info;
  // The record is changed as well as announced: the notice makes the client offer the reward, but
  // the server pays by its own record.
  player.role.info.mainState = 2;
  player.server.tellAll('taskChanged', { type: 1, task: { id: mainTaskId, state: 2, count: 3 }, finishCount: 0 });
  await player.run(500);
  player.tap('img_di');
  await player.until('LyItemReward');
  expect(player.sent('takeTaskBonuses')).toEqual([{ id: mainTaskId }]);
  expect(player.text('LyMainPage.label_dec')).not.toBe('初来乍到<br/>钓鱼3次');
});

test('whoever comes back to the hub is offered one thing at a time', async () => {
  const player = await enterHub({ allSystems: true });
  const { client } = player;
  /** Stands in for a pop-up: only that it opens matters. */
  class Popup extends client.ViewLayer {
    /**
     * Borrows the layout of a component that exists, since a view needs something to build itself
     * from.
     */
    override onConstructor() {
      this.viewResI = { resName: 'LyMainPage', pkgName: 'LyMainPage', comName: 'LyAutomation' };
    }
    onViewCreate() {}
  }
  const names = ['LyCreateGift', 'LyActivationOpen', 'LyGoldFingerSucc'] as const;
  const views = { ...client.views, LyCreateGift: class extends Popup {}, LyGoldFingerSucc: class extends Popup {} };
  client.useViews(views);
  const info = model(player).getPlayerFullInfo();
  // Opening and closing a harmless window makes the hub come to the front again, which is the
  // moment when it offers something. Pop-ups of the round before are closed first, so that the
  // result holds only what this return has brought.
  const offered = async () => {
    for (const name of names) client.close(name);
    client.open('LyGuideDetail', { title: '规则', detail: '一竿一鱼。' });
    await player.run(100);
    client.close('LyGuideDetail');
    await player.run(100);
    return player.views().filter(name => names.some(popup => popup === name));
  };
  info.isTakeCreateBonuses = false;
  model(player).setVirGuidesFinish(SYSYTEM_ID.adventure, false);
  // Both the gift and the announcement are due here, and only the gift may open; the announcement
  // gets its turn once the gift is taken.
  expect(await offered()).toEqual(['LyCreateGift']);
  info.isTakeCreateBonuses = true;
  expect(await offered()).toEqual(['LyActivationOpen']);
  model(player).setVirGuidesFinish(SYSYTEM_ID.adventure, true);
  expect(await offered()).toEqual([]);
});

test.each([
  ['as soon as its fisher has come', 1000, true],
  ['without them when they take too long', 4900, false],
])('the login stays until the hub can be seen whole, and goes %s', async (_, wait, comes) => {
  const player = openGame();
  await player.until('LyLoginNotice');
  player.tap('btn_close');
  player.tap('check_agree');
  const { host } = player;
  const { readAsset } = host;
  let deliver = () => {};
  const held = new Promise<void>(resolve => {
    // A promise runs this function at once, so `deliver` is the real one before any file is asked
    // for.
    deliver = resolve;
  });
  host.readAsset = async file => {
    // Only the files under this prefix are held back; the rest loads as usual, so the login can be
    // waiting for nothing else.
    if (file.startsWith('spine/dy_')) await held;
    return readAsset(file);
  };
  player.tap('btn_login');
  await player.until(() => player.client.GameServer.isGameEnter());
  await player.run(wait);
  expect(player.views()).toContain('LyLogin');
  if (comes) deliver();
  await player.run(200);
  expect(player.views()).not.toContain('LyLogin');
  // In the second case nothing was delivered, so the hub stands open with an empty loader instead
  // of keeping the player out.
  expect(parts(player).group_spine_ram.parts.loader_spine_role.content !== null).toBe(comes);
});

/*
 * Plays the weekly isle from the jetty through searches, fights and camps up to its heart, and
 * back when the player is beaten, the isle closes or his clan sends him away. enterJetty sets
 * clock and membership on the server before the client starts, and land goes ashore. isleOf hands
 * out the server's own record, which tests read for results and also write into, to bring about at
 * once what would take long play. Such writes come before landing or before the next request, so
 * that the client learns of them from the server.
 */
import { expect, test } from 'vitest';
import { clanOf, leave } from '../../../server/player/clans';
import type { ViewName } from '../../../src/vocabulary/views';
import { enterHub, type Player, type RoleOptions } from '../game';
import { loseAnswer, whileOffline } from '../steps';

const day = 24 * 3600;

/** A member of a clan who comes to the jetty on the Wednesday of the isle's week, an hour after it has opened. */
const enterJetty = async (options: RoleOptions = {}): Promise<Player> => {
  const player = await enterHub({
    allSystems: true,
    level: 80,
    ...options,
    prepare: (role, server) => {
      const { tables, chance, world } = server;
      const date = new Date(server.now() * 1000);
      // Goes on to the next Wednesday, or stays on one: Sunday (0) adds 10 % 7 = 3 days, Thursday
      // (4) adds 6, Wednesday (3) adds 7 % 7 = 0.
      date.setDate(date.getDate() + ((10 - date.getDay()) % 7));
      // setHours returns milliseconds, so it is divided before the present is taken off; on a
      // Wednesday afternoon the difference is negative and the clock goes back to 11:00 local
      // time.
      world.clockOffset += date.setHours(11, 0, 0, 0) / 1000 - server.now();
      // Counted from the clock just moved, so this has to come after the shift.
      world.openedAt = server.now() - 5 * day;
      // No client is connected yet, so the handler gets a push and a secure that do nothing; the
      // empty request names no clan.
      server.handlers.joinClan?.({ player: role, server, tables, chance, now: server.now(), push: () => {}, secure: () => {} }, {});
      options.prepare?.(role, server);
    },
  });
  player.client.open('LyBrumeIsle');
  await player.until('LyBrumeIsle');
  await player.run(600);
  return player;
};
/**
 * Looked up anew at each call and returned uncopied, so that writing to it changes what the server
 * knows.
 */
const isleOf = (player: Player) => {
  const isle = player.role.info.activityStates.find(({ activityId }) => activityId === 120)?.data?.activityDomainMonster;
  return isle ?? expect.fail('the server knows nothing of the isle');
};

const land = async (player: Player): Promise<void> => {
  // Enough to be shown only how fights end.
  isleOf(player).pRankNum = 1000;
  player.tap('btn_join');
  await player.until('LyBrumeIsleLand');
  await player.run(3000);
  player.tap('btn_skipAnim');
};

/** Searches, passing by what is of another kind, until something of this one stands there. */
const find = async (player: Player, type: number): Promise<void> => {
  // Asks the server's record, not the screen. Nothing is tapped if the wanted kind stands there
  // already; otherwise whatever stands in the way is passed by first, and then the search goes on.
  while (isleOf(player).eventList?.[0]?.type !== type) {
    if (isleOf(player).eventList?.length) player.tap('btn_raoguo');
    await player.run(300);
    // Refilled every round, or a long search would end for want of energy.
    isleOf(player).energy = 30;
    player.tap('btn_search');
    await player.run(1500);
  }
};

const closeResult = async (player: Player): Promise<void> => {
  await player.until('LyBattleResult');
  await player.run(1500);
  player.tap('LyBattleResult.btn_back');
  await player.run(600);
};

test('who explores strikes monsters and marks one, makes camp after ten finds, and goes up to the heart of the isle', async () => {
  const player = await enterJetty();
  await land(player);
  await find(player, 1);
  const health = isleOf(player).curMonsterHP;
  player.tap('btn_attack');
  await player.until('LyBattleResult');
  await player.run(1500);
  await player.picture('isle-result');
  player.tap('LyBattleResult.btn_back');
  await player.run(600);
  expect(isleOf(player).curMonsterHP).toBeLessThan(health);
  player.tap('btn_mark');
  await player.run(600);
  await player.picture('isle-marked');
  // Half an hour later a neighbour has struck it too, and there is help to give.
  const marked = isleOf(player).curMonsterHP;
  await player.run(30 * 60_000);
  // More than a twentieth must be gone: of 1000 points fewer than 950 may be left, though the
  // player has not struck again.
  expect(isleOf(player).curMonsterHP).toBeLessThan(0.95 * marked);
  player.tap('btn_rz');
  await player.run(1500);
  await player.picture('isle-marks');
  player.tap('LyBrumeIsleLog.btn_close');
  await player.run(300);
  player.tap('btn_raoguo');
  await player.run(500);
  await find(player, 1);
  player.tap('btn_attack');
  await closeResult(player);
  // One monster is marked already, so this tap asks first, and btn_get puts the new one in its
  // place. toMatchObject compares arrays at full length, so a second entry would fail the check
  // below.
  player.tap('btn_mark');
  await player.until('LyBrumeIsleMark');
  await player.run(1200);
  await player.picture('isle-new-mark');
  player.tap('btn_get');
  await player.run(500);
  expect(isleOf(player)).toMatchObject({ isMarkMonster: 1, moarkMonsterList: [{ monsterCURHP: isleOf(player).curMonsterHP }] });

  // With nine finds on record, the one passed by next is the tenth and brings the camp.
  isleOf(player).searchCnt = 9;
  player.tap('btn_raoguo');
  await player.run(600);
  await player.picture('isle-camp');
  player.tap('btn_choose');
  await player.run(1200);
  await player.picture('isle-choose');
  player.tap('btn_zhenfeng');
  await player.run(700);
  await player.run(1500);
  expect(isleOf(player).zoneLevel).toBe(2);

  // Something must stand there to be passed by as the tenth find; the second choice then leads
  // from zone 2 to the heart, zone 3.
  await find(player, 1);
  isleOf(player).searchCnt = 9;
  player.tap('btn_raoguo');
  await player.run(600);
  player.tap('btn_choose');
  await player.run(1200);
  player.tap('btn_zhenfeng');
  await player.until('LyBrumeIsleJoinReward');
  await player.run(1200);
  await player.picture('isle-arrival');
  player.tap('LyBrumeIsleJoinReward.btn_back');
  await player.run(600);
  await player.picture('isle-core');
  await find(player, 3);
  await player.picture('isle-rival');
  player.tap('btn_attack');
  await closeResult(player);
});

test('who is beaten in the heart of the isle while he makes his choice is shown the way back', async () => {
  const player = await enterJetty();
  const tempZoneInfo = { searchCnt: 20, gRankNum: 7, pRandNum: 3200 };
  // Puts him before a camp (type 4) in zone 3 without the way there, and before landing, so that
  // he finds it when he comes ashore.
  Object.assign(isleOf(player), { zoneLevel: 3, tempZoneInfo, eventList: [{ type: 4, id: 0 }] });
  await land(player);
  player.tap('btn_choose');
  await player.run(1500);
  await player.picture('isle-choose-core');
  await player.run(75 * 60_000);
  await player.until('LyBrumeIsleDown', 10 * 60_000);
  await player.run(800);
  await player.picture('isle-beaten');
  player.tap('LyBrumeIsleDown.btn_back');
  await player.run(600);
  await player.picture('isle-way-back');
  await player.run(2500);
  expect(player.views().at(-1)).toBe('LyBrumeIsleLand');
  // land set 1000 points, and the 3200 of tempZoneInfo are added as he falls back to zone 2, which
  // makes 4200.
  expect(isleOf(player)).toMatchObject({ zoneLevel: 2, pRankNum: 1000 + 3200 });
});

test('who has chosen at the camp when the line drops is not asked again', async () => {
  const player = await enterJetty();
  isleOf(player).eventList = [{ type: 4, id: 0 }];
  await land(player);
  player.tap('btn_choose');
  await player.run(1500);
  await loseAnswer(player, 'zoneEventDone', 'btn_shengxing');
  await player.run(6000);
  expect(player.views().at(-1)).toBe('LyBrumeIsleLand');
  expect(player.sees('btn_search')).toBe(true);
});

test('whose line was down when the isle closed for the week is back at the jetty, where its prizes wait', async () => {
  const player = await enterJetty();
  await land(player);
  await whileOffline(player, () => {
    // Wednesday 11:00 and 84 hours make Saturday 23:00, when the isle is closed and its prizes
    // wait.
    player.server.world.clockOffset += 3.5 * day;
  });
  await player.until(() => !player.views().includes('LyBrumeIsleLand'));
  expect([player.sees('LyBrumeIsle.btn_join'), player.sees('btn_Overreward')]).toEqual([false, true]);
});

test('whom his clan sends away is back at the jetty, and reads why', async () => {
  const player = await enterJetty();
  await land(player);
  const { server, role } = player;
  leave(server, clanOf(server, role) ?? expect.fail(), role);
  player.tap('btn_search');
  await player.until(() => player.tip() === '加入帮派后方可登岛');
  expect(player.views()).not.toContain('LyBrumeIsleLand');
});

/** Opens a screen from the island, looks at it and does something there. */
const visit = async (player: Player, door: string, view: ViewName, deed: () => Promise<void> | void = () => {}): Promise<void> => {
  player.tap(`LyBrumeIsleLand.${door}`);
  await player.until(view);
  await player.run(1500);
  await player.picture(view);
  await deed();
  await player.run(800);
  // A deed may leave a reward or a battle's result on top, so these go before the view itself.
  player.client.close('LyItemReward');
  player.client.close('LyBattleResult');
  player.client.close(view);
  await player.run(300);
};

test('pills keep off the mist, gifts are taken, souls laid to rest, clan mates helped; ranks, prizes and the book of the isle are read', async () => {
  const player = await enterJetty({ items: { 120033: 3, 120034: 5 } });
  isleOf(player).allProperty = [{ id: 219, count: 3 }];
  await land(player);
  player.tap('group_add.btn_add');
  await player.until('LyCompanionUse');
  await player.run(600);
  player.tap('LyCompanionUse.btn_buy');
  await player.run(600);
  expect(player.text('LyBrumeIsleLand.group_add.label_number')).toContain('40/30');
  const bells = () => player.role.info.items.find(({ protoId }) => protoId === 120034)?.count;
  await visit(player, 'btn_gift', 'LyBrumeIsleGift', () => player.tap('list_all[0].btn_go'));
  expect([bells(), isleOf(player).giftsRecords]).toEqual([6, [{ id: 1, buycnt: 1 }]]);
  await visit(player, 'btn_chests', 'LyBrumeIsleFire', () => player.tap('btn_get1'));
  // Three souls are laid to rest at one bell each: 6 - 3 = 3.
  expect([bells(), isleOf(player).allProperty[0]?.count]).toEqual([3, 0]);
  await visit(player, 'btn_rz', 'LyBrumeIsleLog', async () => {
    player.tap('list_all[0].btn_attack');
    await player.until('LyBattleResult');
    expect(player.text('LyBrumeIsleLog.label_xzNumber')).toBe('协助次数: 19');
  });
  await visit(player, 'btn_rank', 'LyBrumeIsleRank', () => player.tap('btn_bp'));
  await visit(player, 'btn_reward', 'LyBrumeIsleAward', () => player.tap('btn_gr'));
  await visit(player, 'btn_note', 'LyBrumeNote', () => player.tap('btn_3'));
});

test('souls that were laid to rest when the line drops do not lie there again', async () => {
  const player = await enterJetty({ items: { 120034: 5 } });
  isleOf(player).allProperty = [{ id: 219, count: 3 }];
  await land(player);
  await visit(player, 'btn_chests', 'LyBrumeIsleFire', async () => {
    await loseAnswer(player, 'takePropertyBonses', 'btn_get1');
    await player.run(6000);
    expect(player.text('LyBrumeIsleFire.label_have1')).toBe('已拥有：0');
  });
});

test('of two merchants the one who leaves first is met first; what was bought is shown as it came', async () => {
  const player = await enterJetty({ values: { chance: 400 } });
  const offer = (id: number, buycnt: number) => ({ id, buycnt, background: '7025' });
  const now = player.server.now();
  // The merchant who leaves in two hours is listed first, so the shop has to sort by time: the one
  // with an hour left has the offer already bought.
  isleOf(player).specialBusines = [
    { time: now + 7200, giftArr: [offer(1001, 0), offer(1002, 0), offer(1003, 0)] },
    { time: now + 3600, giftArr: [offer(1001, 1)] },
  ];
  await land(player);
  await visit(player, 'btn_shop', 'LyBrumeIsleShop', async () => {
    expect(player.text('LyBrumeIsleShop.list_group[0].title')).toBe('已购买');
    player.tap('btn_arrowbigR');
    await player.run(300);
    await player.picture('isle-merchant');
    // Past the arrow stands the other merchant, whose third offer is still for sale and so shows a
    // price.
    expect(player.text('LyBrumeIsleShop.list_group[2].title')).toBe('328元');
    player.tap('btn_pay');
    await player.until('LyMsgBox');
    player.tap('btn_confirm');
    await player.until('LyItemReward');
    await player.run(1500);
    await player.picture('isle-bought');
    expect(player.text('LyItemReward.list_item[3].group_item.label_count')).toBe('680');
  });
});

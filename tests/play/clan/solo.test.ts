/*
 * Plays the clan contest in a running game, from the sign-up on Sunday evening through the fights
 * to the results. Most stories start in enterContest, which sets the world's clock, puts the role
 * into a clan and opens the contest; pass then moves that clock on, and with it the phase of the
 * contest. The hours add up within a story, so the order of the steps matters. One test does
 * without a client and compares the health read from a fight's report with what the server's fight
 * left over.
 */
import { expect, test } from 'vitest';
import { fightOn } from '../../../server/battle/battle';
import { clanOf, clans, join, leave } from '../../../server/player/clans';
import { playerFighter } from '../../../server/player/fighter';
import { neighbours } from '../../../server/player/neighbours';
import { startServer } from '../../../server/testing';
import { healthLeft } from '../../../src/clan/solo/healthLeft';
import { enterHub, type Player, type RoleOptions } from '../game';
import { closeReward, loseAnswer, seen } from '../steps';

/** The contest's place among what goes on around the lake. */
const door = (player: Player): string => {
  const rows = player.client.opened('LyMainPage')?.parts.list_activity.rows ?? [];
  // Without such a row, or with the page closed, findIndex gives -1 and the path becomes
  // list_activity[-1], which names no row.
  return `list_activity[${rows.findIndex(({ parts }) => parts.title.text === '帮派单挑')}]`;
};

/** A member of a clan who has opened the contest on a Sunday, with the lists still open. */
const enterContest = async (options: RoleOptions = {}): Promise<Player> => {
  // The spread stands before prepare, so a story's own prepare doesn't replace this one but is
  // called at its end. Level and values are replaced as a whole: passing values drops the 3000
  // stone.
  const player = await enterHub({
    level: 60,
    allSystems: true,
    values: { stone: 3000 },
    ...options,
    prepare(role, server) {
      // getTime counts milliseconds and the server seconds, hence the division. Adding the gap
      // between the wished time and now() makes now() land on Sunday 23:00, from which the hours
      // in pass are counted.
      server.world.clockOffset += new Date('2024-06-09T23:00:00').getTime() / 1000 - server.now();
      const [strongest = expect.fail()] = clans(server);
      join(server, strongest.clan, role);
      // Runs last, when the role is already a member, so that a story can still undo the
      // membership.
      options.prepare?.(role, server);
    },
  });
  player.tap(door(player));
  await player.until('LyClanSolo');
  await player.run(600);
  return player;
};

/** The world's clock goes on by so many hours. */
const pass = async (player: Player, hours: number): Promise<void> => {
  // The hours are added to the current time: from Sunday 23:00, 10 lead to Monday 9:00 and 1 more
  // to 10:00.
  player.client.fetch('settime', { day: 0, hour: hours, min: 0, sec: 0 });
  await player.run(500);
};

test('who keeps the screen open from the sign-up on is matched, drinks, and fights until the end', async () => {
  const player = await enterContest();
  await player.picture('solo-signup');
  expect(player.text('label_str27')).toContain('(符合条件)');
  await pass(player, 10);
  expect(player.text('label_str27')).toBe('已获得活动资格');
  await player.picture('solo-locked');
  await pass(player, 1);
  await player.picture('solo-fight');
  player.tap('group_state4.btn_battle');
  await player.run(700);
  await player.picture('solo-meeting');
  await seen(player, 'solo-buff', 'LyClanSoloBuff');
  player.tap('btn_buy1');
  await player.run(900);
  await player.picture('solo-run');
  player.tap('btn_attr');
  await seen(player, 'solo-attributes', 'LyClanSoloAttr');
  player.tap('LyClanSoloAttr.btn_close1');
  await player.run(300);

  player.tap('btn_skip');
  expect(player.tip()).toBe('战胜3名对手后解锁');
  const fight = async (opponent: string, picture: string) => {
    player.tap(`${opponent}.btn_battle`);
    await player.until('LyBattleMain');
    await player.until(() => player.sees('LyBattleMain.btn_skip'));
    player.tap('LyBattleMain.btn_skip');
    await player.until('LyBattleResult', 300_000);
    await player.run(2500);
    await player.picture(picture);
    player.tap('LyBattleResult.btn_back');
    await player.run(1000);
  };
  // The weakest of the three falls; the strongest is worth most, and too strong.
  await fight('group_top3', 'solo-won');
  expect(player.text('label_number')).toBe('15/16');
  // How many fights are lost is left to the game: the loop goes on until the summary opens. The
  // run at the end of fight gives it time to do so before the next check.
  while (!player.views().includes('LyClanSoloBattleResult')) await fight('group_top1', 'solo-lost');
  await player.picture('solo-summary');
  player.tap('label_ok');
  await player.run(500);
  expect(player.views().filter(name => name.startsWith('LyClanSolo'))).toEqual(['LyClanSolo']);
});

test('whoever has no clan is led to one while the lists are open', async () => {
  const player = await enterContest({ prepare: (role, server) => leave(server, clanOf(server, role) ?? expect.fail(), role) });
  await player.picture('solo-without-clan');
  player.tap('label_join');
  await player.until('LyClanJoin');
  await player.run(900);
  await player.picture('solo-join');
  expect(player.views()).not.toContain('LyClanSolo');
});

test('the fighting ends while the player still chooses his draught: he is back in the hub', async () => {
  const player = await enterContest();
  await pass(player, 11);
  player.tap('group_state4.btn_battle');
  await player.until('LyClanSoloBuff');
  await player.run(500);
  // From Monday 10:00, 35 hours lead to Tuesday 21:00, with the choice of draught still open.
  await pass(player, 35);
  await player.until(() => !player.views().some(name => name.startsWith('LyClanSolo')));

  player.tap(door(player));
  await player.until('LyClanSolo');
  await player.run(1000);
  await player.picture('solo-results');
  player.tap('btn_like');
  await player.until('LyPalaceLike');
  await player.run(1500);
  await player.picture('solo-thanks');
  player.tap('LyPalaceLike.btn_back');
  await player.until('LyItemReward');
  await player.run(1500);
  await player.picture('solo-liked');
  // The role came with 3000 stone, so the thanks have brought 50.
  expect(player.role.info.base.stone).toBe(3050);
});

test('who has drunk when the line drops goes on to his first fight', async () => {
  const player = await enterContest();
  await pass(player, 11);
  player.tap('group_state4.btn_battle');
  await player.until('LyClanSoloBuff');
  await player.run(500);
  // loseAnswer gets the button along with the call, so btn_buy1 isn't tapped here.
  await loseAnswer(player, 'clanSoloBuyBuff', 'btn_buy1');
  await player.run(6000);
  expect(player.views().at(-1)).toBe('LyClanSoloMain');
});

test('who has beaten the own clan is answered by letter; ranks, rewards, tasks, packs and the shop stand beside', async () => {
  const player = await enterContest({ items: { 120037: 1 } });
  await pass(player, 18);
  // Within this test, door is the name of a button and leave closes a view; both hide what these
  // names mean outside.
  const visit = async (door: string, view: Parameters<Player['until']>[0]) => {
    player.tap(`LyClanSolo.${door}`);
    await seen(player, `${view}`, view);
  };
  const leave = async (view: string) => {
    player.tap(`${view}.btn_close1`);
    await player.run(300);
  };

  await visit('btn_log', 'LyClanSoloLog');
  player.tap('btn_hjb');
  await player.run(300);
  await player.picture('LyClanSoloLog-best');
  player.tap('btn_bp');
  await player.run(300);
  player.tap('list_clanLog[0].btn_battle');
  await player.until('LyMsgBox');
  await player.run(600);
  await player.picture('solo-counter');
  player.tap('btn_confirm');
  await player.until('LyClanSoloBuff');
  // The list must match in full, so exactly one challenge has been sent, and that before a draught
  // was chosen.
  expect(player.sent('clanSoloChallenge')).toMatchObject([{ from: 2 }]);
  await player.run(600);
  player.tap('btn_buy3');
  await player.until(() => !player.views().includes('LyClanSoloBuff'));
  player.tap('LyClanSoloMain.btn_close');
  await player.run(300);

  await visit('btn_task', 'LyClanSoloTask');
  player.tap('list_task[0].btn_takeTaskBonuses');
  await closeReward(player);
  expect(player.sees('list_task[0].btn_go')).toBe(true);
  await leave('LyClanSoloTask');

  for (const [door, view] of [
    ['btn_rank', 'LyClanSoloRank'],
    ['btn_award', 'LyClanSoloAward'],
  ] as const) {
    await visit(door, view);
    player.tap(`${view}.btn_gr`);
    await player.run(800);
    await player.picture(`${view}-players`);
    await leave(view);
  }

  await visit('btn_gift', 'LyClanSoloGift');
  player.tap('list_gift[0].btn_go');
  await closeReward(player);
  expect(player.sees('list_gift[0].btn_go')).toBe(false);
  await leave('LyClanSoloGift');

  // The pass has no way in yet.
  player.client.open('LyClanSoloPassport');
  await seen(player, 'LyClanSoloPassport', 'LyClanSoloPassport');
  player.tap('btn_highItem');
  await seen(player, 'LyClanSoloPassportGift', 'LyClanSoloPassportGift');
  player.tap('LyClanSoloPassportGift.btn_close');
  await player.run(300);
  await leave('LyClanSoloPassport');

  // The first task has brought a little prestige, and one thing is free.
  await visit('btn_shop', 'LyClanSoloShop');
  expect(player.text('LyClanSoloShop.label_number')).toBe('20');
  player.tap('list_shop[0].btn_buy');
  await player.until('LyItemReward');
});

test('the report of a fight tells what its defender has left', () => {
  const { server } = startServer();
  // Takes the neighbours at places 0, 6, 12 and so on. The first of them attacks each of the
  // others in turn.
  const [first, ...others] = neighbours(server)
    .filter((_, place) => place % 6 === 0)
    .map(one => playerFighter(server.tables, one));
  if (!first) expect.fail();
  for (const other of others) {
    const { battleResult, left } = fightOn(server.tables, server.chance, first, other);
    // healthLeft works on the report alone, while left comes straight from the fight; the two must
    // agree for each pair.
    expect(healthLeft(battleResult)).toBe(left.defender);
  }
});

test.each([
  [59, false],
  [60, true],
])('where the fights begin on day %i of the server, the best player is promised a title at any hour: %s', async (day, hasTitle) => {
  const player = await enterContest({
    prepare(_role, { world }) {
      // Month 5 is June, and a day below 1 rolls back into earlier months: for 59, June -48 is 13
      // April. Counting that date as day 1, Monday 10 June is day 59. For 60 the opening falls on
      // 12 April.
      world.openedAt = new Date(2024, 5, 11 - day, 12).getTime() / 1000;
    },
  });
  const promised: boolean[] = [];
  // On Sunday evening, on Monday at noon, in the night after, and on Tuesday at noon.
  for (const hours of [0, 13, 15, 9]) {
    // The steps add up to 0, 13, 28 and 37 hours after Sunday 23:00. The view is opened anew after
    // each of them.
    await pass(player, hours);
    player.tap('btn_award');
    await player.until('LyClanSoloAward');
    player.tap('LyClanSoloAward.btn_gr');
    await player.run(800);
    promised.push(player.sees('LyClanSoloAward.list_my[0].img_title'));
    player.tap('LyClanSoloAward.btn_close1');
    await player.run(500);
  }
  // The expected list is as long as the collected one, so four answers are compared at once: four
  // times false for day 59, four times true for day 60.
  expect(promised).toEqual(promised.map(() => hasTitle));
});

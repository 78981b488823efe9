/*
 * Plays the disc and the rankings of a new server, from taking part to taking the prize. The
 * screens are opened by name and not through the hub. Purchases and changes of the day go to the
 * server as requests, while throws and prizes are tapped on the screen. Places depend on the other
 * players, so a rank is checked to be a number above zero and not a certain one.
 */
import { expect, test } from 'vitest';
import { enterHub } from '../game';
import { closeReward, lateEvening, seen } from '../steps';

/**
 * The item that pays for throws of the disc.
 */
const ticket = 120041;

test('the disc of the library is thrown for nothing first, then ten times at once, up to the great prize', async () => {
  const player = await enterHub({
    level: 60,
    allSystems: true,
    items: { [ticket]: 210 },
    values: { stone: 1000, chance: 100 },
    prepare({ info }) {
      info.openDay = 4;
    },
  });
  player.client.open('LyActivityTurntable');
  await seen(player, 'disc');
  // The first throw is free and goes out with count 0, as the list of requests below shows.
  player.tap('btn_draw');
  await player.run(300);
  await player.picture('disc-hit');
  await closeReward(player);
  player.tap('btn_ten');
  // Pressed again after 200 milliseconds, without waiting for the rewards. All three presses must
  // be sent, and the view then shows what they brought.
  for (let press = 0; press < 3; press++) {
    player.tap('btn_draw');
    await player.run(200);
  }
  await player.run(1200);
  await player.picture('disc-rewards');
  player.tap('LyItemReward.btn_back');
  await seen(player, 'disc-milestones');
  expect(player.sent('turntableDraw')).toEqual([{ count: 0 }, { count: 10 }, { count: 10 }, { count: 10 }]);
  player.tap('list_item[2].group_item.group_item.btn_frame');
  await closeReward(player);
  player.tap('list_gift[0].btn_go');
  await closeReward(player);
  expect(player.text('list_gift[0].label_day')).toBe('每日限购：0');
  // With the three before, these make up to twenty throws of ten. That is 200 of the 210 tickets,
  // so the refusal that follows is not for want of tickets.
  for (let press = 0; press < 17; press++) {
    player.tap('btn_draw');
    await player.run(150);
    // A reward opens after some of the presses and not at a fixed moment. Closing it unasked would
    // fail, and leaving it open would block the next press.
    if (player.views().includes('LyItemReward')) await closeReward(player);
  }
  await closeReward(player);
  // At the great prize the disc takes no more throws until the prizes are taken.
  player.tap('btn_draw');
  await player.run(100);
  expect(player.tip()).toBe('已抵达累计大奖，领取全部奖励，开启新一轮！');
  player.tap('group_itemMax.btn_frame');
  await closeReward(player);
  await seen(player, 'disc-anew');
  // Taking the great prize starts a new round, so the line of prizes is back at its low scores.
  expect(player.text('list_item[1].label_score')).toBe('10');
});

test("vouchers spent today win a place, and tomorrow its prize, from the days' record", async () => {
  const player = await enterHub({ level: 60, allSystems: true, values: { chance: 2000 } });
  for (const id of [6, 6, 6]) player.client.fetch('buyGiftWithChance', { id });
  await player.run(1500);
  // Three purchases may open several rewards one after another; this goes on until none is left.
  while (player.views().includes('LyItemReward')) await closeReward(player);
  player.client.open('LyActivityOpenRank');
  await seen(player, 'spending');
  // A text that is no number, as for someone without a place, becomes NaN and fails here too.
  expect(Number(player.text('group_self.label_rank'))).toBeGreaterThan(0);
  // Prizes are given for a day that is over, so the clock goes to the next midnight before the
  // record is opened.
  player.client.fetch('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  await player.run(600);
  player.tap('btn_openrecord');
  await player.until('LyActivityOpenRankRecord');
  await seen(player, 'spending-days');
  player.tap('list_item[0].label_desc');
  await seen(player, 'spending-yesterday');
  expect(player.text('LyActivityOpenRank.label_time')).toBe('已结束');
  player.tap('group_self');
  await closeReward(player);
  await seen(player, 'spending-claimed');
  // The view stayed open after the prize was taken, but the claim must have been sent once and no
  // more.
  expect(player.sent('takeOpenRankBonuses')).toHaveLength(1);
});

test('whoever looks at the days of the ranking at midnight sees the next one begin', async () => {
  const player = await enterHub({ level: 60, allSystems: true, prepare: lateEvening });
  player.client.open('LyActivityOpenRank');
  await player.run(800);
  player.tap('btn_openrecord');
  await player.until('LyActivityOpenRankRecord');
  const isLocked = () => [0, 1, 2].map(day => player.sees(`list_item[${day}].img_lock`));
  expect(isLocked()).toEqual([false, true, true]);
  // Long enough to pass midnight from the late evening in which the player entered. The view stays
  // open meanwhile and has to unlock the second day by itself.
  await player.run(62_000);
  expect(isLocked()).toEqual([false, false, true]);
  player.tap('list_item[1].label_desc');
  await player.run(800);
  // Choosing a day leads back to the ranking, which asks the server for that day. The days in the
  // request count from 1, the rows from 0.
  expect([player.views().at(-1), player.sent('viewOpenRanks').at(-1)]).toEqual(['LyActivityOpenRank', { page: 1, day: 2 }]);
});

test('who comes furthest on a new server, and who pays most', async () => {
  const player = await enterHub({
    level: 60,
    allSystems: true,
    values: { chance: 2000 },
    prepare({ info }) {
      info.openDay = 3;
      // A stage this high gives the player something to show in the race.
      info.base.curStageLevel = 44;
    },
  });
  player.client.open('LyActivityRisingStar');
  await seen(player, 'race');
  player.tap('btn_award');
  await seen(player, 'race-prizes');
  player.tap('btn_close');
  // The ranking of those who pay belongs to a later day than the race, so the same player is moved
  // on to day 9.
  player.client.fetch('setopenday', { day: 9 });
  await player.run(800);
  player.client.fetch('buyGiftWithChance', { id: 6 });
  await player.run(1000);
  while (player.views().includes('LyItemReward')) await closeReward(player);
  player.client.open('LyActivityPayRank');
  await seen(player, 'payers');
  expect(Number(player.text('label_selfRank'))).toBeGreaterThan(0);
});

/*
 * Takes the daily gift behind an entry on the main page and checks that the entry disappears with
 * it and returns the next day.
 */
import { expect, test } from 'vitest';
import { enterHub } from '../game';
import { closeReward, lateEvening } from '../steps';

test('the carp in the lake brings something once a day', async () => {
  const player = await enterHub({ allSystems: true, prepare: lateEvening });
  player.tap('graph_dailywelfare');
  await player.until('LyPayDailyWelfare');
  await player.run(1000);
  await player.picture('welfare');
  player.tap('btn_pay');
  await closeReward(player);
  expect([player.views().at(-1), player.role.info.base.stone, player.sees('graph_dailywelfare')]).toEqual(['LyMainPage', 20, false]);
  // Starting late in the evening, one minute is enough to cross midnight.
  await player.run(60_000);
  expect(player.sees('graph_dailywelfare')).toBe(true);
});

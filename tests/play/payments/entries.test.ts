/*
 * Checks the list of all offers and its two pages of prizes, one for the amount paid and one for
 * the number of days. The activity is written to the server with totals and tiers chosen in
 * advance, so no payment is made. The test then claims prizes page by page and compares the order
 * of the rows and the requests that were sent.
 */
import { expect, test } from 'vitest';
import { putActivity } from '../../../server/player/activities';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import { enterHub } from '../game';
import { closeReward } from '../steps';

/**
 * All tiers share one reward, so they differ just in their start and in the threshold added at the
 * place of use.
 */
const tier = (start: number) => ({ start, bonuseID: '393001' });

test('all offers are found in one list; beside it are prizes for having paid so much, and on so many days', async () => {
  const endTime = 2_000_000_000;
  const player = await enterHub({
    allSystems: true,
    level: 30,
    prepare(role, server) {
      const charge = [
        { ...tier(1), money: 10_000 },
        { ...tier(0), money: 30_000 },
        { ...tier(1), money: 60_000 },
        { ...tier(0), money: 100_000 },
      ];
      const days = [
        { ...tier(1), days: 3 },
        { ...tier(2), days: 1 },
        { ...tier(0), days: 5 },
      ];
      // With 62,000 paid, the tiers of 10,000, 30,000 and 60,000 are reached and 100,000 is not.
      const totalCharge = {
        charge: { totalCharge: 62_000, endTime, charge },
        days: { chargeDays: 3, endTime, days },
        perpetual: { money: 0, perpetual: [] },
      };
      putActivity(server, role, ACTIVITY_ID.PAYACC, { totalCharge });
    },
  });
  player.client.open('LyPayAllEntry');
  await player.until('LyPayAllEntry');
  await player.run(1000);
  await player.picture('entries');
  player.tap('btn_page1');
  await player.run(300);
  await player.picture('entries-amount');
  // What can be claimed comes first; the first prize stands apart.
  expect([0, 1, 2].map(row => player.text(`list_all[${row}].label_des`))).toEqual([600, 300, 1000].map(yuan => `累积充值达到${yuan}元`));
  player.tap('group_oneGet1');
  await closeReward(player);
  player.tap('list_all[0].btn_go');
  await closeReward(player);
  // Once the row for 600 has been claimed, the one for 300 moves to the top.
  expect([player.sees('group_oneGet1.group_isget'), player.text('list_all[0].label_des')]).toEqual([true, '累积充值达到300元']);
  player.tap('btn_page2');
  await player.run(300);
  await player.picture('entries-days');
  expect(player.text('list_all2[0].label_des')).toBe('累计充值5天');
  // The exact list would also fail if a tap had sent a request twice.
  expect(player.sent('totalCharge')).toEqual([
    { id: 0, type: 0 },
    { id: 0, type: 1 },
  ]);
  // Five days are not reached with three, so this button doesn't claim anything but leaves the
  // list.
  player.tap('list_all2[0].btn_go');
  await player.run(300);
  expect(player.views()).not.toContain('LyPayAllEntry');
});

/*
 * Checks that a new round of the pass refills its packs, by buying one shortly before the turn and
 * looking again after it.
 */
import { expect, test } from 'vitest';
import { payGiftType } from '../../../src/vocabulary/constants/payments';
import { unlockSystems } from '../../player/systems';
import { enterWithVouchers } from '../../player/testing';
import { watchPass } from './pass';

const day = 24 * 3_600_000;

test('packs that were bought on the last day of a round are there again when the next one begins', () => {
  const { server, clock, client, player } = enterWithVouchers(100);
  // `watchPass` begins no round while the system is locked, so unlocking comes first.
  unlockSystems(server, player, true);
  watchPass(server, player);
  clock.turn(7 * day - 3_600_000);
  const [pack = expect.fail()] = player.info.xyGift;
  client.ask('buyGiftWithChance', { giftType: Number(payGiftType.xianyuanGift), giftId: pack.id });
  expect(pack.count).toBe(1);
  clock.turn(7 * day + 2 * 3_600_000);
  expect([player.info.xyTime > 0, player.info.xyGift.find(({ id }) => id === pack.id)?.count]).toEqual([true, 0]);
});

/*
 * Plays the market against a clock moved by hand: prices that climb with purchases, their return
 * the next day, free goods, and the timer that waits for the next draw. Purchases go through the
 * player's requests, while stones and offers are read from the role on the server.
 */
import { expect, test, vi } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { changeValue } from '../../player/values';
import { BarePlayer, HandClock, startServer } from '../../testing';
import { offersOf, watchMarket } from './market';

const hour = 3_600_000;

test('goods get dearer as they are bought, and cheap again at midnight', () => {
  const world = startServer();
  const { server, clock } = world;
  const player = new BarePlayer(world);
  player.enter();
  player.ask('setActivationSkip', {});
  const [role = expect.fail()] = server.world.rolesOf('angler');
  changeValue(server, role, 'stone', 10_000);
  // The stones a purchase costs: five for 350 are 70 apiece, and the next steps come to 80, 90 and
  // 100.
  const spent = (id: number, num: number): number => {
    const before = role.info.base.stone;
    expect(player.ask('shopBuy', { id, num })?.errorcode).toBe(0);
    return before - role.info.base.stone;
  };
  // Food for pets, which is never free.
  expect([spent(4, 5), spent(4, 20), spent(4, 50), spent(4, 1)]).toEqual([350, 1600, 4500, 100]);
  expect(player.ask('shopBuy', { id: 12, num: 3 })?.errorcode).toBe(PErrCode.shop_insufficient_remaining_quantity);
  clock.turn(24 * hour);
  expect(spent(4, 1)).toBe(70);

  // Sooner or later bait is free for half a day.
  const freeBait = () => offersOf(role).find(({ id }) => id === 1)?.freeCount ?? 0;
  // Sixty half days at most, so a draw that never comes up free fails below instead of looping
  // forever.
  for (let half = 0; half < 60 && !freeBait(); half++) clock.turn(12 * hour);
  expect(spent(1, 1)).toBe(0);
  expect(spent(1, 1)).toBe(30);
});

test('when summer time ends, the market waits for midnight and not for the end of twice twelve hours', () => {
  vi.stubEnv('TZ', 'Europe/Berlin');
  try {
    const clock = new HandClock(new Date('2024-10-27T22:30:00').getTime());
    const { server, network } = startServer({ clock });
    new BarePlayer({ server, clock, network }).enter();
    const [role = expect.fail()] = server.world.rolesOf('angler');
    // The offset is in seconds. It moves the server from 22:30 to 23:30, so half an hour is left
    // until midnight.
    server.world.clockOffset += hour / 1000;
    const later = vi.spyOn(clock, 'later');
    watchMarket(server, role);
    const [, wait = 0] = later.mock.lastCall ?? [];
    expect(Math.round(wait / 60_000)).toBe(30);
  } finally {
    vi.unstubAllEnvs();
  }
});

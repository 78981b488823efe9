/*
 * Checks that a place in the daily ranking outlasts a restart and its owner's absence, and that
 * the prize reaches him by mail. Two players get their scores on a first server, whose saved world
 * is then loaded into a second one a day later.
 */
import { expect, test } from 'vitest';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import { activityOf } from '../../player/activities';
import { BarePlayer, HandClock, startServer } from '../../testing';
import { openRanking } from './openRank';

const day = 24 * 3_600_000;

test('who stays away keeps his place on the day he has paid on, and finds its prize in the mail', () => {
  const first = startServer();
  for (const [name, chance] of Object.entries({ away: 5000, back: 4000 })) {
    new BarePlayer(first).enter(name);
    const [role = expect.fail()] = first.server.world.rolesOf(name);
    Object.assign(activityOf(role, ACTIVITY_ID.OPEN_RANK)?.activityOpenRank ?? expect.fail(), { chance });
  }

  const clock = new HandClock(first.clock.now() + day);
  const joined = { ...startServer({ saved: first.server.world.save(), clock }), clock };
  const { server } = joined;
  const [away = expect.fail(), back = expect.fail()] = ['away', 'back'].flatMap(name => server.world.rolesOf(name));
  // Ranks of both players for one counted day, seen from day 2. Scores from day 1 place them first
  // and second there and nowhere on day 2.
  const ranksOn = (counted: number) =>
    [away, back].map(player => openRanking(server, counted, 2, player).find(entry => entry.player === player)?.rank);
  new BarePlayer(joined).enter('back');
  expect([ranksOn(1), ranksOn(2)]).toEqual([
    [1, 2],
    [undefined, undefined],
  ]);

  // The offset is in seconds, so the milliseconds of 8 days are divided by 1000.
  server.world.clockOffset += (8 * day) / 1000;
  new BarePlayer(joined).enter('away');
  expect(away.info.mails.map(({ content }) => content)).toContainEqual(expect.stringContaining('福榜同行'));
});

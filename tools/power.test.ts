/*
 * Plays rivals on a seeded server, then checks for each mode that equal power gives nearly even
 * chances, on average and at each level.
 */
import { expect, test } from 'vitest';
import { startServer } from '../server/testing';
import { chanceIn, modesOf } from './power/modes';
import { Rivals } from './power/rivals';

const { server } = startServer({ seed: 4 });
/** A day leads to level 40. */
const players = Rivals.play(server, [1, 2, 3, 4], 1);

test.each(modesOf(server))('$name: whoever has the power that an opponent shows wins about half', mode => {
  // Levels without an answer drop out; if none answers, the mean is NaN and the test fails.
  const chances = [10, 20, 30, 38].flatMap(level => chanceIn(server, mode, players.ofLevel(level), 500) ?? []);
  const mean = chances.reduce((sum, share) => sum + share, 0) / chances.length;
  expect(Math.abs(mean - 0.5)).toBeLessThan(0.12);
  for (const share of chances) expect(Math.abs(share - 0.5)).toBeLessThan(0.25);
});

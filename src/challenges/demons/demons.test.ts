/*
 * Pins which demons ladderOf picks to sweep, to show as open and to fight, for a few states and
 * phases.
 */
import { expect, test } from 'vitest';
import { ladderOf } from './demons';

const none = undefined;

test.each([
  ['a newcomer fights the first', [none, none, none], 1, [-1, 0, 0]],
  ['after a victory the next waits', [2, 1, 0], 3, [0, 2, 1]],
  ['all that show themselves are beaten', [2, 2, none], 2, [1, 1, 1]],
])('%s', (_what, states, phase, [speedIdx, openIdx, chalIdx]) => {
  // Phases count from 1: index 0 opens in phase 1.
  const demons = states.map((state, index) => ({ phase: index + 1, state }));
  expect(ladderOf(demons, phase)).toEqual({ speedIdx, openIdx, chalIdx });
});

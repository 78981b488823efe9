/*
 * Checks the score ranges of one retainer and of teams.
 */
import { expect, test } from 'vitest';
import { scoreRange, teamRange } from './trials';

const quality = {
  quality: 3,
  levelAddScore: 10,
  scoreMinQuality1: 20,
  scoreMinQuality2: 50,
  scoreMinQuality3: 90,
  scoreMaxQuality1: 40,
  scoreMaxQuality2: 80,
  scoreMaxQuality3: 140,
};
const one = { minScore: 100, maxScore: 200 };
const other = { minScore: 150, maxScore: 250 };

test('a retainer wins by quality and level, a team by how many go together', () => {
  // Level 3 adds 10 * 3 - 1 = 29 to the 50 and 80 of quality 2.
  expect(scoreRange(quality, 3, 2)).toEqual({ minScore: 79, maxScore: 109 });
  expect(teamRange([one], '10000,9000')).toEqual(one);
  // Two members take the second coefficient, 0.9, so the sums 250 and 450 shrink.
  expect(teamRange([one, other], '10000,9000')).toEqual({ minScore: 225, maxScore: 405 });
  expect(teamRange([], '10000,9000')).toEqual({ minScore: 0, maxScore: 0 });
});

import type { Sections } from '#generated/tables';

type Band = Sections['Vein.learn'];

/**
 * How likely each quality of a gem is, in billionths, for who has learnt so much: the first row holds the odds of a beginner,
 * every later one what each level between its two changes. Beyond the last one nothing can be learnt, and nothing is changed.
 */
export const oddsAt = ([first, ...bands]: readonly Band[], learnt: number): number[] => {
  const reached = bands.findIndex(({ levelLower, levelUpper }) => Number(levelLower) <= learnt && learnt <= Number(levelUpper));
  return bands.slice(0, reached + 1).reduce((odds, { levelLower, levelUpper, change }) => {
    const levels = Math.min(learnt, Number(levelUpper) + 1) - Number(levelLower);
    const changes = change.split(',').map(Number);
    return odds.map((value, place) => value + levels * (changes[place] ?? 0));
  }, first?.change.split(',').map(Number) ?? []);
};

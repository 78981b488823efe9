import { prizeOf } from './bands';
import type { Rows } from './reader';

/** These days of a new server have a ranking of their own. */
const sections = ['day1', 'day2', 'day3', 'day4', 'day5', 'day6'] as const;
export const rankedDays = sections.length;

/** What a place wins on a day, as the id of a reward; nothing below the last row. */
export const openRankPrize = (rows: Rows, day: number, place: number): string => {
  const section = sections[day - 1];
  return (section && prizeOf(rows(`Activities.203.${section}`), place)?.bonuses) ?? '';
};

import { atHour, hour, midnightOf } from '../../core/clock';

/** From which day and hour of the week on something is so; days from 0 for Monday. */
const week = [
  { state: 0, day: 0, hour: 0 },
  { state: 1, day: 0, hour: 10 },
  { state: 2, day: 5, hour: 22 },
] as const;
/** One can land from this hour up to that. */
export const landing = { from: 10, until: 22 } as const;

/** Where in its week the isle is. */
export const seasonAt = (now: number) => {
  const monday = -((new Date(now * 1000).getDay() + 6) % 7);
  const begins = week.map(({ day, hour }) => atHour(now, 24 * (monday + day) + hour));
  const [season = 0, opens = 0, closes = 0] = begins;
  const state = week.findLast((_, place) => (begins[place] ?? 0) <= now)?.state ?? 0;
  return { season, opens, closes, state, next: begins.find(begin => begin > now) ?? midnightOf(now, monday + 7) };
};

/** Whether one can explore right now. */
export const isOpen = (now: number): boolean => {
  const hours = new Date(now * 1000).getHours();
  return seasonAt(now).state === 1 && hours >= landing.from && hours < landing.until;
};

/** When doors open, close, or a new day begins. */
export const nextHourOf = (now: number): number =>
  [atHour(now, landing.from), atHour(now, landing.until), midnightOf(now, 1)].find(moment => moment > now) ?? now + hour;

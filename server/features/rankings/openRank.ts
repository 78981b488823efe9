import { openRankPrize, rankedDays } from '../../../src/tables/openRank';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, shelf } from '../../core/world';
import { activityOf } from '../../player/activities';
import { boardBy, firstPlaceFor, type Placed } from '../../player/festivals/boards';
import { luckOf } from '../../player/neighbours';
import { drawRewards, type Gain, merge } from '../../player/rewards';
import { serverDay } from '../../player/systems';

const notes = shelf('openRank', () => ({
  /** The day that is being counted. */
  day: 0,
  /** By the day: what was spent, and the place that it won; 0 for none. */
  spent: [] as number[],
  places: [] as number[],
}));

/** What somebody has spent on a day. Few neighbours spend much, and they do it from morning to night. */
const spentOn = (server: Server, player: Player, day: number, today: number): number => {
  if (!isNeighbour(player)) {
    // Whoever has not come back since then still counts that day.
    const { day: counted, spent } = notes(player);
    return (day === counted ? activityOf(player, ACTIVITY_ID.OPEN_RANK)?.activityOpenRank?.chance : spent[day - 1]) ?? 0;
  }
  const luck = luckOf(player, day);
  if (!luck.happens(70)) return 0;
  const total = Math.round(6 * 120 ** luck.next());
  // Most of it goes in the morning, so that newcomers find somebody on the board.
  return day === today ? Math.floor(total * Math.sqrt((1 + new Date(server.now() * 1000).getHours()) / 24)) : total;
};

/** The ranking of a day, as a player sees it who lives in `today`. */
export const openRanking = (server: Server, day: number, today: number, viewer: Player): readonly Placed[] => {
  const rules = {
    scoreOf: (player: Player) => spentOn(server, player, day, today) || undefined,
    firstOpenTo: (player: Player) => firstPlaceFor(server, spentOn(server, player, day, today), day === 1 ? 'chance' : 'chance2'),
  };
  return boardBy(server, `openRank/${day}/${today}`, rules, viewer);
};

const prizeOf = (server: Server, day: number, place: number): Gain[] =>
  place > 0 ? drawRewards(server, openRankPrize(server.tables.finders.getRows, day, place)) : [];

export const takeState = { none: 0, open: 1, taken: 2 } as const;

/** The day that was counted is over: who stands on its board can claim a prize. Answers the state of each day. */
export const closeDay = (server: Server, player: Player, take: readonly number[], spent: number): number[] => {
  const own = notes(player);
  const { day } = own;
  const today = serverDay(player, server);
  own.day = today;
  if (!day || day > rankedDays || day === today) return [...take];
  own.spent[day - 1] = spent;
  const place = openRanking(server, day, today, player).find(entry => entry.player === player)?.rank ?? 0;
  own.places[day - 1] = place;
  return Array.from({ length: rankedDays }, (_, index) => (index === day - 1 && place ? takeState.open : (take[index] ?? takeState.none)));
};

export const beginCounting = (server: Server, player: Player): void => {
  notes(player).day = serverDay(player, server);
};

/** Everything that waits to be claimed. */
export const openPrizes = (server: Server, player: Player, take: readonly number[]): Gain[] =>
  merge(take.flatMap((state, index) => (state === takeState.open ? prizeOf(server, index + 1, notes(player).places[index] ?? 0) : [])));

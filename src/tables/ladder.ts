/** The ladder, as client and server both read it. */

import { byPlace } from './bands';

interface Place {
  readonly rank: string;
}

/** So many places are shown to everybody, and challenged only by who stands near them. */
export const podium = 3;
const nearTop = 10;
export const isInReach = (own: number, place: number): boolean => place > podium || own <= nearTop;

/** Who fills a place that nobody holds: the bands end before their `rank`. */
export const fillerAt = <P extends Place>(bands: readonly P[], place: number): P | undefined =>
  bands.find(({ rank }) => Number(rank) > place) ?? bands.at(-1);

/** First arrivals are rewarded from the last place up, one after the other. None is left once all are claimed. */
export const nextArrival = <P extends Place>(rows: readonly P[], claimed: number): P | undefined => byPlace(rows).at(-1 - claimed);

interface Standing {
  readonly rank: number;
  readonly isPlayer: number;
}

/** A filler below the best place that was ever reached has been left behind once: he gives way without a fight. `best` is 0 before the first. */
export const givesWay = ({ rank, isPlayer }: Standing, best: number): boolean => !isPlayer && best > 0 && rank > best;

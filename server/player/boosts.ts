import type { PlayerFullInfo } from '#generated/messages';
import { valueAt } from '../../src/tables/companions';
import type { Tables } from '../core/tables';

/** Rows of `Boost.item` that companions bring. */
export const boosts = { demonBait: 1, petRelease: 2, arenaMoney: 3, petDevour: 4 } as const;

/** What a boost is worth to a player, 0 without it. Companions who are friends bring more with each phase of their liking. */
export const boostOf = (tables: Tables, { companionData }: PlayerFullInfo, boost: number): number =>
  companionData.companions.reduce((sum, { companionId, phase }) => {
    const row = tables.find('Companion.companion', 'id', companionId);
    return row && Number(row.boostId) === boost ? sum + valueAt(row.boostValue, phase) : sum;
  }, 0);

/** What a boost adds to an amount that it raises by percent. */
export const boostedBy = (tables: Tables, info: PlayerFullInfo, boost: number, amount: number): number =>
  Math.round((amount * boostOf(tables, info, boost)) / 100);

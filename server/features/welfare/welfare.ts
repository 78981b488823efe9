/*
 * Keeps the daily welfare as one state in the player's activity record, which a new day makes
 * claimable and a claim closes.
 */
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { activityOf, putActivity } from '../../player/activities';
import { newDay } from '../../player/hooks';

const state = { claimable: 1, claimed: 2 } as const;

/**
 * Without a record the state is undefined, which does not equal claimable, so the answer is no.
 */
export const canTakeWelfare = (player: Player): boolean =>
  activityOf(player, ACTIVITY_ID.DAILYWELFARE)?.dailyWelfare?.state === state.claimable;

/** Each day brings a new one. */
export const renewWelfare = newDay((server, player) =>
  putActivity(server, player, ACTIVITY_ID.DAILYWELFARE, { dailyWelfare: { state: state.claimable } }),
);

export const endWelfare = (server: Server, player: Player): void =>
  putActivity(server, player, ACTIVITY_ID.DAILYWELFARE, { dailyWelfare: { state: state.claimed } });

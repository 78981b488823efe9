import type { TotalCharge } from '#generated/messages';
import { GameServerData } from '../../state/GameServerData';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { tierState } from '../shop/spending';

/** How far one has to come, in yuan or days, and what that brings. */
export interface Tier {
  readonly goal: number;
  readonly bonuseID: string;
  readonly start: number;
}

/** A track of payments, as both pages show it. */
export interface Track {
  readonly done: number;
  /** In seconds; 0 while it is closed. */
  readonly endTime: number;
  readonly tiers: readonly Tier[];
}

const closed: Track = { done: 0, endTime: 0, tiers: [] };
const recordNow = (): TotalCharge | undefined => GameServerData.getInstance().getActivityState(ACTIVITY_ID.PAYACC)?.data?.totalCharge;

/** How much was paid, the cheapest tier first. */
export const amountTrack = (): Track => {
  const track = recordNow()?.charge;
  if (!track) return closed;
  const tiers = track.charge.map(({ money, ...tier }) => ({ ...tier, goal: money / 100 })).sort((one, other) => one.goal - other.goal);
  return { done: track.totalCharge / 100, endTime: track.endTime, tiers };
};

/** On how many days something was paid, in the server's order. */
export const daysTrack = (): Track => {
  const track = recordNow()?.days;
  return track
    ? { done: track.chargeDays, endTime: track.endTime, tiers: track.days.map(({ days, ...tier }) => ({ ...tier, goal: days })) }
    : closed;
};

export const isOpen = ({ endTime, tiers }: Track): boolean => endTime > 0 && tiers.length > 0;
export const isDue = ({ tiers }: Track): boolean => tiers.some(({ start }) => start === tierState.claimable);

const order: readonly number[] = [tierState.claimable, tierState.ahead, tierState.claimed];

/** All tiers but the first, which stands apart: what can be claimed comes first, what was claimed last. */
export const otherTiers = ({ tiers }: Track): Tier[] =>
  tiers.slice(1).sort((one, other) => order.indexOf(one.start) - order.indexOf(other.start) || one.goal - other.goal);

/** What the arenas have in common: neighbours who attack while the player is away, and the days on which prizes are due. */
import { type Chance, luckAt } from '../core/chance';
import { day, midnightOf, unlessFar } from '../core/clock';
import type { Server } from '../core/server';
import type { Player } from '../core/world';

/** Attacks that a player who was away for long still hears of. */
const mostAttacks = 14;

interface Attack {
  /** In seconds. */
  readonly time: number;
  /** Decides who comes, and how it ends. */
  readonly chance: Chance;
}

/** When neighbours have attacked since this was last asked: once in every `pause` seconds, at hours of the player's own. */
export const attacksSince = (server: Server, { info }: Player, notes: { watchedAt: number }, pause: number): readonly Attack[] => {
  const now = server.now();
  const since = notes.watchedAt || now;
  notes.watchedAt = now;
  const offset = luckAt(info.base.guid, 0).between(0, pause - 1);
  const turnAt = (time: number) => Math.floor((time - offset) / pause);
  const first = Math.max(turnAt(since) + 1, turnAt(now) - mostAttacks + 1);
  return Array.from({ length: Math.max(0, turnAt(now) - first + 1) }, (_, place) => ({
    time: offset + (first + place) * pause,
    chance: luckAt(info.base.guid, first + place),
  }));
};

const second = 1000;
const monday = 1;

/** How many prizes have become due since this was last asked: those of the day at midnight, those of the week at the one before Monday. */
export const prizesDue = (server: Server, notes: { paidAt: number }): { readonly days: number; readonly weeks: number } => {
  const midnight = midnightOf(server.now());
  const paidAt = unlessFar(notes.paidAt / second, server.now()) || midnight;
  notes.paidAt = second * Math.max(paidAt, midnight);
  const days = Math.max(0, Math.round((midnight - paidAt) / day));
  const sinceMonday = (new Date(second * midnight).getDay() + 7 - monday) % 7;
  return { days, weeks: Math.ceil(Math.max(0, days - sinceMonday) / 7) };
};

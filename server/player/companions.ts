import type { Companion } from '#generated/messages';
import { countedThing, sumsOfCompanions } from '../../src/tables/companions';
import { Appointments, grownSince, midnightOf, minute, unlessFar } from '../core/clock';
import type { Server } from '../core/server';
import type { Tables } from '../core/tables';
import { type Player, shelf } from '../core/world';

// ---- stamina

const staminaBand = (tables: Tables, level: number) =>
  tables.rows('Companion.stamina').findLast(({ playerLevel }) => Number(playerLevel) <= level);

export const mostStamina = ({ tables }: Server, { info }: Player): number => Number(staminaBand(tables, info.base.level)?.maxStamina);

const recoveries = new Appointments();

/** Gives stamina back, point by point, now and later. To be called whenever stamina, its maximum or the clock has changed. */
export const watchStamina = (server: Server, player: Player): void => {
  const { base, companionData: data } = player.info;
  const now = server.now();
  const most = mostStamina(server, player);
  const interval = minute * Number(staminaBand(server.tables, base.level)?.staminaRecoverInterval);
  const before = `${data.stamina},${data.nextStaminaRecoverTime}`;
  const { count, since } = grownSince(data.staminaRecoverTime || now, now, interval, most - data.stamina);
  data.stamina += count;
  const isFull = data.stamina >= most;
  data.staminaRecoverTime = isFull ? 0 : since;
  data.nextStaminaRecoverTime = isFull ? 0 : since + interval;
  recoveries.cancel(player);
  if (!isFull) recoveries.make(server.clockOf(player), player, () => watchStamina(server, player), (since + interval - now) * 1000);
  if (before === `${data.stamina},${data.nextStaminaRecoverTime}`) return;
  const { stamina, staminaRecoverTime, nextStaminaRecoverTime } = data;
  server.tell(base.guid, 'onExploreStaminaChange', { stamina, staminaRecoverTime, nextStaminaRecoverTime });
};

// ---- what those wait for who are not friends yet

/** Tells how far the player has come with something that a companion waits for: a key of `Counter.item`. */
export const countForCompanions = (server: Server, { info }: Player, counterKey: string, nowValue: number): void => {
  for (const counter of info.companionData.companionCounter) {
    if (counter.counterKey !== counterKey || counter.nowValue === nowValue) continue;
    counter.nowValue = nowValue;
    server.tell(info.base.guid, 'companionUnlockValueChanged', { companionCounter: counter });
  }
};

/** The thing by which a companion is befriended, if it takes one. */
export const keepsakeOf = (tables: Tables, counterKey: string): number | undefined =>
  Number(countedThing(tables.find('Counter.item', 'key', counterKey))) || undefined;

/** Something has come into the bag that somebody may have lost. */
export const countKeepsake = (server: Server, player: Player, protoId: number, count: number): void => {
  const counter = server.tables.find('Counter.item', 'ext', protoId);
  if (counter && countedThing(counter)) countForCompanions(server, player, counter.key, count);
};

const loginDays = 'loginDays';
const visits = shelf('visits', () => ({ lastDay: 0 }));

/** Whether the player was here on the day that a midnight began, or later. */
export const wasHereSince = (player: Player, midnight: number): boolean => visits(player).lastDay >= 1000 * midnight;

/** Counts the days on which the player was here. */
export const noteVisit = (server: Server, player: Player): void => {
  const today = midnightOf(server.now());
  const own = visits(player);
  if (unlessFar(own.lastDay / 1000, today) >= today) return;
  own.lastDay = 1000 * today;
  const waiting = player.info.companionData.companionCounter.find(({ counterKey }) => counterKey === loginDays);
  if (waiting) countForCompanions(server, player, loginDays, waiting.nowValue + 1);
};

// ---- friends

export const sumCompanions = (server: Server, { info: { companionData } }: Player): void => {
  Object.assign(
    companionData,
    sumsOfCompanions(section => server.tables.rows(section), companionData),
  );
};

const nextLiking = (tables: Tables, { level }: Companion): number =>
  Number(tables.find('Companion.likingLevel', 'level', level + 1)?.liking ?? 0);

/** Nobody could be dearer. */
export const isDearest = (tables: Tables, companion: Companion): boolean => !nextLiking(tables, companion);

/** A companion likes the player better, which may lead to the next level, and to the next phase. */
export const raiseLiking = (tables: Tables, companion: Companion, points: number): void => {
  companion.liking += points;
  for (let needed = nextLiking(tables, companion); needed && companion.liking >= needed; needed = nextLiking(tables, companion)) {
    companion.liking -= needed;
    companion.level++;
  }
  // At the top the bar stays full.
  if (isDearest(tables, companion)) companion.liking = Number(tables.find('Companion.likingLevel', 'level', companion.level)?.liking);
  const reached = tables.rows('Companion.likingPhase').findLast(({ likingLevel }) => Number(likingLevel) <= companion.level);
  companion.phase = Number(reached?.phase ?? 0);
};

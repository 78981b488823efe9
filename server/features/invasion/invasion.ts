import type { ActivityInvasion } from '#generated/messages';
import { isWithin } from '../../../src/tables/ranges';
import { ACTIVITY_ID, SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { hour, midnightOf, unlessFar } from '../../core/clock';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, shelf } from '../../core/world';
import { activityOf, keepActivity, tellActivity } from '../../player/activities';
import { midnights } from '../../player/calendar';
import { handout, playersId } from '../../player/handouts';
import { newDay, newPhase } from '../../player/hooks';
import { sendMail } from '../../player/mails';
import { board, luckOf } from '../../player/neighbours';
import { drawGains, writeGains } from '../../player/rewards';
import { isUnlocked } from '../../player/systems';

const rules = ({ tables }: Server) => tables.finders.getActivityXml(ACTIVITY_ID.INVASION);
const fightsADay = (server: Server): number => Number(rules(server)?.challengeCount);

/** The player's part in the defence: what is left of today's fights, and who stands before him. */
export const invasionOf = (server: Server, player: Player): ActivityInvasion => {
  const known = activityOf(player, ACTIVITY_ID.INVASION)?.activityInvasion;
  const invasion = known ?? { challengeCount: fightsADay(server), curPhase: 1 };
  if (!known) keepActivity(player, ACTIVITY_ID.INVASION, { activityInvasion: invasion });
  return invasion;
};

/** A new day: the invaders come again. */
export const restDefenders = newDay((server, player) => {
  if (!isUnlocked(player, SYSYTEM_ID.invasion)) return;
  invasionOf(server, player).challengeCount = fightsADay(server);
  tellActivity(server, player, ACTIVITY_ID.INVASION);
});

// ---- the day's board

interface Strike {
  /** In seconds. */
  readonly at: number;
  readonly damage: number;
}

/** What somebody has dealt on a day; for a neighbour also what he is still going to. */
const notes = shelf('invasion', () => ({ day: 0, strikes: [] as Strike[] }));
const worldNotes = shelf('invasion', () => ({ day: 0 }));

/** The day of the board: the midnight that began it, in seconds. */
const boardOf = (server: Server): { day: number } => {
  const board = worldNotes(server.world);
  board.day = unlessFar(board.day, server.now()) || midnightOf(server.now());
  return board;
};

/** What a whole fight deals, for each point of combat power. */
const damageByPower = 6;

/** Neighbours fight as often as players, at any hour between breakfast and midnight. */
const planOf = (server: Server, neighbour: Player, day: number): Strike[] => {
  const luck = luckOf(neighbour, day);
  const usual = damageByPower * Number(neighbour.info.base.combatPower);
  return Array.from({ length: fightsADay(server) }, () => ({
    at: day + luck.between(7 * hour, 24 * hour - 1),
    damage: Math.round(usual * (0.8 + 0.4 * luck.next())),
  }));
};

const strikesOf = (server: Server, player: Player): Strike[] => {
  const own = notes(player);
  const { day } = boardOf(server);
  if (own.day !== day && isNeighbour(player)) Object.assign(own, { day, strikes: planOf(server, player, day) });
  return own.day === day ? own.strikes : [];
};

export const noteStrike = (server: Server, player: Player, damage: number): void => {
  const strikes = [...strikesOf(server, player), { at: server.now(), damage }];
  Object.assign(notes(player), { day: boardOf(server).day, strikes });
};

/** Everybody who has hurt somebody today, by his hardest fight. */
export const invasionBoard = board(server => player => {
  const done = strikesOf(server, player).filter(({ at }) => at <= server.now());
  return Math.max(0, ...done.map(({ damage }) => damage)) || undefined;
});

export const invasionPrizes = handout('invasionPrizes', (server, player, rank) => {
  const { name = '', mailTitle = '', mailContent = '' } = rules(server) ?? {};
  const prize = server.tables.rows('Activities.108.Ranking').find(row => isWithin(row.rank, rank));
  if (!prize) return;
  const attaches = writeGains(drawGains(server, prize.bonusesId));
  sendMail(server, player, { title: mailTitle, content: mailContent.replace('{0}', String(rank)), senderName: name, attaches });
});

/** Pays the board once after its midnight, then begins a new one. */
export const payDefenders = newPhase(midnights, server => {
  const board = boardOf(server);
  const today = midnightOf(server.now());
  if (today <= board.day) return;
  const places = invasionBoard.list(server).map(({ player }) => playersId(player));
  invasionPrizes.begin(server, places, {});
  board.day = today;
  invasionBoard.forget(server);
});

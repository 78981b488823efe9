import type { CfgCount } from '#generated/messages';
import { fullStamina } from '../../../src/tables/clanSolo';
import { upsert } from '../../../src/tables/find';
import { isWithin } from '../../../src/tables/ranges';
import { Appointments, grownSince, minute } from '../../core/clock';
import { OfMoment } from '../../core/moments';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, shelf } from '../../core/world';
import { phaseOf } from '../../player/calendar';
import { keeper, newDay, opener, watcher } from '../../player/hooks';
import { soloDays, soloState } from './calendar';

/** A clan as it was when the lists were closed: who leaves it later still fights for it. */
export interface Team {
  readonly clanId: string;
  readonly name: string;
  readonly flag: number;
  readonly serverId: number;
  readonly members: readonly string[];
  score: number;
  /** Runs of all members. */
  fightCount: number;
}

/** One after the other of a clan's members is challenged, without a rest. */
export interface Run {
  readonly clanId: string;
  /** 0 a match, 1 a challenge, 2 a counter. */
  readonly from: number;
  buffId: number;
  energy: number;
  health: number;
  readonly beaten: string[];
  /** Points won, and lost by each of the others. */
  score: number;
  loss: number;
  isOver: boolean;
}

interface Fighter {
  score: number;
  winCount: number;
  fightCount: number;
  physical: number;
  /** When the next point of stamina comes; 0 while none is missing. */
  recoversAt: number;
  /** Earned in this round. */
  oncePrestige: number;
  playerTasks: number;
  clanTasks: number;
  /** Levels of the pass that were paid out: to everybody, and by each tier that costs money. */
  passClaims: { low: number; mid: number; high: number };
  isLiking: boolean;
  hasClaimed: boolean;
  run?: Run;
}

/** Somebody's finished run, for those who want to answer it. */
export interface Raid {
  readonly id: number;
  readonly playerId: string;
  readonly clanId: string;
  readonly targetId: string;
  readonly winCount: number;
  readonly loss: number;
  readonly at: number;
}

interface Contest {
  /** The midnight that began it; 0 before the first. */
  round: number;
  /** What the players know that it is at. */
  state: number;
  /** Of the clans that take part. Empty until the lists are closed. */
  teams: Team[];
  fighters: Record<string, Fighter>;
  raids: Raid[];
  /** Up to when the neighbours have fought. */
  livedUntil: number;
}

export const freshContest = (): Contest => ({ round: 0, state: 0, teams: [], fighters: {}, raids: [], livedUntil: 0 });
const book = shelf('clanSolo', freshContest);
export const contestOf = ({ world }: Server): Contest => book(world);

/** What stays from one round to the next, and what was bought today. */
export const purse = shelf('prestige', (): { prestige: number; goods: CfgCount[]; gifts: CfgCount[] } => ({
  prestige: 0,
  goods: [],
  gifts: [],
}));

export const soloPrestige = keeper({
  clansolo(_server, player, amount) {
    purse(player).prestige += amount;
  },
});

/** The contest is no system of its own: it only asks for a level. */
export const openSolo = opener((server, { info }) => {
  if (info.clanSoloOpen?.isOpen || info.base.level < Number(server.tables.settings('ClanSolo').needLevel)) return;
  info.clanSoloOpen = { isOpen: true };
  // The first one: his contest is held, though the server may stop before its next phase.
  const { round, state } = phaseOf(server, soloDays);
  if (state !== soloState.results) contestOf(server).round ||= round;
  server.tell(info.base.guid, 'onClanSoloOpen', { clanSoloOpen: info.clanSoloOpen });
});

/** A new day for the shop. */
export const renewSoloShop = newDay((server, player) => {
  Object.assign(purse(player), { goods: [], gifts: [] });
  if (player.info.clanSoloOpen) server.tell(player.info.base.guid, 'onClanSoloShopRefresh', { clanSoloBuyGoods: [], clanSoloBuyGift: [] });
});

const freshFighter = (): Fighter => ({
  score: 0,
  winCount: 0,
  fightCount: 0,
  physical: fullStamina,
  recoversAt: 0,
  oncePrestige: 0,
  playerTasks: 0,
  clanTasks: 0,
  passClaims: { low: 0, mid: 0, high: 0 },
  isLiking: false,
  hasClaimed: false,
});

const fighterBy = (contest: Contest, guid: string): Fighter => {
  const fighter = contest.fighters[guid] ?? freshFighter();
  contest.fighters[guid] = fighter;
  return fighter;
};
export const fighterOf = (server: Server, { info }: Player): Fighter => fighterBy(contestOf(server), info.base.guid);

/** Who fights for which team, for each of the lists that were closed. */
const sides = new WeakMap<readonly Team[], ReadonlyMap<string, Team>>();
const sidesOf = (teams: readonly Team[]) => new Map(teams.flatMap(team => team.members.map(id => [id, team])));

export const teamOf = (server: Server, { info }: Player): Team | undefined => {
  const { teams } = contestOf(server);
  return upsert(sides, teams, () => sidesOf(teams)).get(info.base.guid);
};
export const findTeam = (server: Server, clanId: string): Team | undefined => contestOf(server).teams.find(team => team.clanId === clanId);

// Places

export interface Placed<T> {
  readonly one: T;
  readonly score: number;
  /** 1 for the best. */
  readonly rank: number;
}
const byScore = <T>(list: readonly T[], scoreOf: (one: T) => number): readonly Placed<T>[] =>
  list
    .map(one => ({ one, score: scoreOf(one) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score)
    .map((entry, place) => ({ ...entry, rank: place + 1 }));

/** The players' places in a contest, in some second and until the next win. */
const places = new OfMoment<Contest['fighters'], readonly Placed<Player>[]>();

const placePlayers = (server: Server): readonly Placed<Player>[] => {
  const { teams, fighters } = contestOf(server);
  const scorers = teams.flatMap(({ members }) => members.filter(id => fighters[id]?.score));
  const players = scorers.flatMap(id => server.world.players.get(id) ?? []);
  return byScore(players, ({ info }) => fighters[info.base.guid]?.score ?? 0);
};
/** Whoever has points, the best first. */
export const soloPlayers = (server: Server): readonly Placed<Player>[] =>
  places.get(contestOf(server).fighters, server.now(), () => placePlayers(server));
export const soloTeams = (server: Server): readonly Placed<Team>[] => byScore(contestOf(server).teams, ({ score }) => score);

/** -1 for who has none. */
export const placeIn = <T>(places: readonly Placed<T>[], own: T | undefined): number => places.find(({ one }) => one === own)?.rank ?? -1;

// Points

/** What beating somebody is worth: his level, and more with every win in a row. */
export const worthOf = (server: Server, level: number, wins: number): { readonly scale: number; readonly points: number } => {
  const scale = Number(bandOf(server.tables.rows('ClanSolo.score'), wins)?.scale ?? 0);
  return { scale, points: Math.round(level * (1 + scale / 100)) };
};

/** The row for so many wins in a row. */
export const bandOf = <R extends { readonly winCountRange: string }>(rows: readonly R[], wins: number): R | undefined =>
  rows.find(({ winCountRange }) => isWithin(winCountRange, wins));

/** Every level of the pass asks for so many wins. */
export const passLevelOf = ({ tables }: Server, winCount: number): number => {
  let left = winCount;
  return tables.rows('ClanSolo.passport').filter(({ killCount }) => {
    left -= Number(killCount);
    return left >= 0;
  }).length;
};

const lossOf = (points: number): number => Math.round(points / 10);

/** Books a win: for who has won and his clan, against the other clan and each of its members, or its neighbours alone. Answers what these lose. */
export const bookWin = (server: Server, winner: Player, target: Team, points: number, sparesPlayers = false): number => {
  const contest = contestOf(server);
  const loss = lossOf(points);
  places.forget(contest.fighters);
  fighterOf(server, winner).score += points;
  const own = teamOf(server, winner);
  if (own) own.score += points;
  if (!sparesPlayers) target.score = Math.max(0, target.score - loss);
  for (const id of target.members) {
    const member = server.world.players.get(id);
    if (sparesPlayers && member && !isNeighbour(member)) continue;
    const fighter = fighterBy(contest, id);
    fighter.score = Math.max(0, fighter.score - loss);
  }
  return loss;
};

export const logRaid = (server: Server, player: Player, target: Team, winCount: number, loss: number, at: number): void => {
  const own = teamOf(server, player);
  if (!own || !winCount) return;
  const ids = { playerId: player.info.base.guid, clanId: own.clanId, targetId: target.clanId };
  contestOf(server).raids.push({ id: server.world.nextNumber(), ...ids, winCount, loss, at });
};

// Stamina

const recoveries = new Appointments();

/** Brings back what has recovered, now and by itself from then on. */
export const watchSoloStamina = watcher((server, player) => {
  const fighter = contestOf(server).fighters[player.info.base.guid];
  if (!fighter || fighter.physical >= fullStamina) return;
  const pause = minute * Number(server.tables.settings('ClanSolo').physicalRecoverInterval);
  const now = server.now();
  const { count, since } = grownSince(fighter.recoversAt ? fighter.recoversAt - pause : now, now, pause, fullStamina - fighter.physical);
  fighter.physical += count;
  fighter.recoversAt = fighter.physical < fullStamina ? since + pause : 0;
  if (fighter.recoversAt)
    recoveries.make(server.clockOf(player), player, () => watchSoloStamina(server, player), 1000 * (fighter.recoversAt - now));
  if (!count) return;
  const { physical, recoversAt: nextPhysicalRecoverTime } = fighter;
  server.tell(player.info.base.guid, 'onClanSoloPhysicalChange', { physical, nextPhysicalRecoverTime });
});

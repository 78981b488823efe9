import type { BattleResult, DuelRecordInfo, PlayerCard } from '#generated/messages';
import { isWithin } from '../../../src/tables/ranges';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { fight } from '../../battle/battle';
import { type Fighter, monsterFighter } from '../../battle/fighter';
import type { Chance } from '../../core/chance';
import { hour } from '../../core/clock';
import type { Server } from '../../core/server';
import { fromTables, type Tables } from '../../core/tables';
import { isNeighbour, type Player, shelf } from '../../core/world';
import { attacksSince, prizesDue } from '../../player/arenas';
import { midnights } from '../../player/calendar';
import { boardCard, cardOf, summonedPet } from '../../player/card';
import { fighterIn } from '../../player/fighter';
import { handout, playersId } from '../../player/handouts';
import { newPhase } from '../../player/hooks';
import { sendMail } from '../../player/mails';
import { board, type Ranked } from '../../player/neighbours';
import { drawTimes, writeGains } from '../../player/rewards';
import { isUnlocked } from '../../player/systems';

const offered = 5;
const logLength = 20;

const notes = shelf('duel', () => ({
  /** Points won and lost since the start; every Monday half of them are gone. */
  change: 0,
  /** Who can be challenged now. */
  offers: [] as string[],
  log: [] as DuelRecordInfo[],
  /** Until when neighbours have had their chance to attack, in seconds. */
  watchedAt: 0,
}));

const worldNotes = shelf('duels', () => ({
  /** The midnight of the last prizes, in milliseconds. */
  paidAt: 0,
  /** Points that computer opponents have won and lost, by their monster. */
  changes: {} as Record<string, number>,
}));

// ---- the board

/** Somebody on the board; without a player it is a computer opponent. */
interface Duellist {
  /** Of a computer opponent the monster. */
  readonly guid: string;
  readonly player?: Player;
  readonly score: number;
  /** 1 for the best. */
  readonly rank: number;
}

const takesPart = (player: Player): boolean => isNeighbour(player) || isUnlocked(player, SYSYTEM_ID.duel);

const scoreOf = ({ tables }: Server, player: Player): number => {
  const start = isNeighbour(player) ? 900 + 4 * player.info.base.level : Number(tables.settings('Duel').initScore);
  return start + notes(player).change;
};

const people = board(server => player => (takesPart(player) ? scoreOf(server, player) : undefined));
/** With the computer opponents among them. Whoever changes their points changes his own. */
const boards = new WeakMap<readonly Ranked[], readonly Duellist[]>();

/** Everybody, the best first. Whoever is named stands there as he does now. */
export const duelBoard = (server: Server, ...current: readonly Player[]): readonly Duellist[] => {
  const players = people.list(server, ...current);
  const known = boards.get(players) ?? withRobots(server, players);
  boards.set(players, known);
  return known;
};

const withRobots = (server: Server, players: readonly Ranked[]): readonly Duellist[] => {
  const { changes } = worldNotes(server.world);
  const robots = server.tables
    .rows('Duel.robot')
    .map(({ monsterId, score }) => ({ guid: monsterId, score: Number(score) + (changes[monsterId] ?? 0), rank: 0 }));
  const all = [...players.map(({ player, score }) => ({ guid: player.info.base.guid, player, score, rank: 0 })), ...robots];
  all.sort((one, other) => other.score - one.score);
  for (const [place, entry] of all.entries()) entry.rank = place + 1;
  return all;
};

const find = (board: readonly Duellist[], guid: string): Duellist | undefined => board.find(entry => entry.guid === guid);

export const placeOf = (server: Server, player: Player): { readonly rankOf: number; readonly duelScore: number } => {
  const own = find(duelBoard(server, player), player.info.base.guid);
  return { rankOf: own?.rank ?? -1, duelScore: own?.score ?? 0 };
};

const duelCard = (tables: Tables, { guid, player, score, rank }: Duellist): PlayerCard => {
  if (player) return { rankOf: rank, duelScore: score, summonPet: summonedPet(player)?.protoId ?? 0, robot: 0, ...cardOf(player) };
  const { monster_name: name, monster_power: combatPower } = tables.find('Monster.items', 'monster_id', guid) ?? {};
  // The twenty of them stand for twenty phases.
  const phase = Number(tables.find('Duel.robot', 'monsterId', guid)?.id);
  return { guid, name, combatPower, phase, rankOf: rank, duelScore: score, robot: 1 };
};

export const listedCard = fromTables(tables => boardCard((entry: Duellist) => duelCard(tables, entry)));

// ---- who meets whom

const around = ({ tables }: Server, board: readonly Duellist[], own: Duellist): readonly Duellist[] => {
  const range = Number(tables.settings('Duel').matchScoreRange);
  return board.filter(({ guid, score }) => guid !== own.guid && Math.abs(score - own.score) <= range);
};

/** Who stands next to somebody comes first. */
const byDistance = (entries: readonly Duellist[], { score }: Duellist): readonly Duellist[] =>
  [...entries].sort((one, other) => Math.abs(one.score - score) - Math.abs(other.score - score));

/**
 * Draws new opponents: from the strongest to the weakest around, so that there is always one to beat. Where few people are, as near the top,
 * computer opponents are among them: whoever pays for others finds others.
 */
export const drawOpponents = (server: Server, player: Player): void => {
  const all = duelBoard(server, player);
  const own = find(all, player.info.base.guid);
  if (!own) return;
  const people = around(server, all, own).filter(entry => entry.player);
  const robots = byDistance(
    all.filter(entry => !entry.player),
    own,
  );
  const near = [...people, ...robots.slice(0, Math.max(0, 2 * offered - people.length))].sort((one, other) => one.rank - other.rank);
  const startOf = (part: number) => Math.floor((part * near.length) / offered);
  const drawn = Array.from({ length: offered }, (_, part) => server.chance.pick(near.slice(startOf(part), startOf(part + 1))));
  notes(player).offers = drawn.flatMap(entry => entry?.guid ?? []);
};

export const opponentsOf = (server: Server, player: Player): PlayerCard[] => {
  if (!notes(player).offers.length) drawOpponents(server, player);
  const all = duelBoard(server, player);
  return notes(player).offers.flatMap(guid => {
    const entry = find(all, guid);
    return entry ? [duelCard(server.tables, entry)] : [];
  });
};

/** Whom the player may challenge: somebody who is offered, or who has beaten him at home. */
export const opponentOf = (server: Server, player: Player, guid: string): Duellist | undefined => {
  const { offers, log } = notes(player);
  const isOpen = offers.includes(guid) || log.some(({ opponent, canCounter }) => canCounter && opponent.guid === guid);
  return isOpen ? find(duelBoard(server, player), guid) : undefined;
};

// ---- fighting

/** What a fight is worth to one side: the stronger the other stands, the more there is to win and the less to lose. */
export const pointsFor = (tables: Tables, own: number, other: number, hasWon: boolean): number => {
  const rules = tables.rows('Duel.scoreRule');
  const rule = rules.find(({ scoreDiff }) => other - own <= Number(scoreDiff.split(',')[1])) ?? rules.at(-1);
  return Math.max(-own, Number(hasWon ? rule?.winScore : rule?.lostScore));
};

const addPoints = (server: Server, { guid, player }: Duellist, points: number): void => {
  const { changes } = worldNotes(server.world);
  if (player) {
    notes(player).change += points;
    server.world.players.touched.add(guid);
  } else changes[guid] = (changes[guid] ?? 0) + points;
};

const fighterOf = ({ tables }: Server, { guid, player }: Duellist): Fighter => {
  const fighter = player ? fighterIn(tables, player, 'duel') : monsterFighter(tables, guid);
  if (!fighter) throw new Error(`the duellist ${guid} is no monster`);
  return fighter;
};

interface Duel {
  readonly battleResult: BattleResult;
  /** What it changed for who attacked, and for the other. */
  readonly points: number;
  readonly otherPoints: number;
}

const meet = (server: Server, attacker: Duellist, defender: Duellist, chance: Chance): Duel => {
  const battleResult = fight(server.tables, chance, fighterOf(server, attacker), fighterOf(server, defender));
  const points = pointsFor(server.tables, attacker.score, defender.score, battleResult.isWin);
  const otherPoints = pointsFor(server.tables, defender.score, attacker.score, !battleResult.isWin);
  addPoints(server, attacker, points);
  addPoints(server, defender, otherPoints);
  duelBoard(server, ...[attacker, defender].flatMap(({ player }) => player ?? []));
  return { battleResult, points, otherPoints };
};

const record = (player: Player, entry: DuelRecordInfo): void => {
  const own = notes(player);
  own.log = [entry, ...own.log].slice(0, logLength);
};

/** Fights somebody on the board. Whoever was beaten by him at home has answered now. */
export const challenge = (server: Server, player: Player, opponent: Duellist): Duel | undefined => {
  const own = find(duelBoard(server, player), player.info.base.guid);
  if (!own) return undefined;
  const duel = meet(server, own, opponent, server.chance);
  for (const entry of notes(player).log) if (entry.opponent.guid === opponent.guid) entry.canCounter = 0;
  const won = duel.battleResult.isWin ? 1 : 0;
  const about = { timestamp: server.now(), won, side: 0, scoreChange: duel.points, canCounter: 0 };
  record(player, { opponent: duelCard(server.tables, opponent), ...about });
  // Other players read of it in their own log, and can answer.
  if (opponent.player && !isNeighbour(opponent.player)) {
    const attacked = { timestamp: server.now(), won: 1 - won, side: 1, scoreChange: duel.otherPoints, canCounter: won };
    record(opponent.player, { opponent: duelCard(server.tables, own), ...attacked });
  }
  drawOpponents(server, player);
  return duel;
};

/** Neighbours attack twice a day. Each player has his own hours, so that any day has two. */
const shift = 12 * hour;
/** One of so many who stand closest comes. */
const rivals = 8;

const sufferAttack = (server: Server, player: Player, timestamp: number, chance: Chance): void => {
  const all = duelBoard(server, player);
  const own = find(all, player.info.base.guid);
  if (!own) return;
  const neighbours = around(server, all, own).filter(({ player: other }) => other && isNeighbour(other));
  const attacker = chance.pick(byDistance(neighbours, own).slice(0, rivals));
  if (!attacker) return;
  const { battleResult, otherPoints } = meet(server, attacker, own, chance);
  const lost = battleResult.isWin ? 1 : 0;
  record(player, {
    opponent: duelCard(server.tables, attacker),
    timestamp,
    won: 1 - lost,
    side: 1,
    scoreChange: otherPoints,
    canCounter: lost,
  });
};

export const duelLog = (server: Server, player: Player): DuelRecordInfo[] => {
  for (const { time, chance } of attacksSince(server, player, notes(player), shift)) sufferAttack(server, player, time, chance);
  return notes(player).log;
};

// ---- prizes

/** The first row that holds a rank: the ranges of the table touch each other. */
const prizeFor = (tables: Tables, rank: number) => tables.rows('Duel.rankReward').find(({ ranking }) => isWithin(ranking, rank));

interface Due {
  readonly isWeekly: boolean;
  /** For so many days or weeks at once: the server may have slept over some. */
  readonly times: number;
}

export const duelPrizes = handout('duelPrizes', (server, player, rank, { isWeekly, times }: Due) => {
  const prize = prizeFor(server.tables, rank);
  if (!prize) return;
  const { dailyMailTitle, dailyMailContent, weeklyMailTitle, weeklyMailContent } = server.tables.settings('Duel');
  const gains = drawTimes(server, isWeekly ? prize.weeklyBonusesId : prize.dailyBonusesId, times);
  sendMail(server, player, {
    title: isWeekly ? weeklyMailTitle : dailyMailTitle,
    content: (isWeekly ? weeklyMailContent : dailyMailContent).replace('{0}', String(rank)),
    senderName: '江湖擂台',
    attaches: writeGains(gains),
  });
});

/** Points fade: everybody comes half way back to where he began. */
const fade = (server: Server): void => {
  const { changes } = worldNotes(server.world);
  for (const player of server.world.players.values()) notes(player).change = Math.trunc(notes(player).change / 2);
  server.world.players.touchAll();
  for (const [monster, change] of Object.entries(changes)) changes[monster] = Math.trunc(change / 2);
  people.forget(server);
};

/** Pays everybody once after a midnight, and after the one before Monday for the week too. */
export const payDuels = newPhase(midnights, server => {
  const due = prizesDue(server, worldNotes(server.world));
  if (!due.days) return;
  const places = duelBoard(server).map(({ player }) => playersId(player));
  duelPrizes.begin(server, places, { isWeekly: false, times: due.days });
  if (!due.weeks) return;
  duelPrizes.begin(server, places, { isWeekly: true, times: due.weeks });
  fade(server);
});

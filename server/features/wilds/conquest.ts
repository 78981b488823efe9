import type { BonusesResult, ClanCard, ConquestClan, ConquestTask, PlayerCard } from '#generated/messages';
import type { Sections } from '#generated/tables';
import { CLAN_ROLE } from '../../../src/vocabulary/constants/systems';
import { ConquestState } from '../../../src/vocabulary/enums';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, shelf } from '../../core/world';
import { clanOf } from '../../player/clans';
import { board } from '../../player/neighbours';

/** What somebody does in the eight wilds, from one Monday or Wednesday to the next. */
export interface Entrant {
  /** His place by power among all when he enrolled; -1 for who did not. It decides what he can do to monsters. */
  rank: number;
  /** The clan that he fights for, and his post in it: both as they were when the lists were closed. */
  clanId: string;
  role: number;
  streakKill: number;
  totalKill: number;
  /** What was won and not yet taken, each by the id of its reward. */
  basket: string[];
  /** How far each task is, by its id. */
  readonly progress: Record<string, number>;
  readonly finished: number[];
  hasClaimed: { clan: boolean; player: boolean };
  isLiking: boolean;
}

interface Wilds {
  /** The midnight that began it; 0 before the first. */
  round: number;
  state: number;
  readonly entrants: Record<string, Entrant>;
  /** Points of the clans, by their ids. */
  readonly clans: Record<string, number>;
  /** Seconds of the battle in which somebody was there and saw the neighbours fight, and the minutes that they have fought without. */
  watchedSeconds: number;
  livedMinutes: number;
}

export interface Winners {
  readonly clan?: ClanCard;
  readonly player?: PlayerCard;
}

export const freshWilds = (): Wilds => ({ round: 0, state: 0, entrants: {}, clans: {}, watchedSeconds: 0, livedMinutes: 0 });
const book = shelf('wilds', freshWilds);
export const wildsOf = ({ world }: Server): Wilds => book(world);

const entrantBy = ({ entrants }: Wilds, guid: string): Entrant => {
  entrants[guid] ??= {
    rank: -1,
    clanId: '',
    role: CLAN_ROLE.not_member,
    streakKill: 0,
    totalKill: 0,
    basket: [],
    progress: {},
    finished: [],
    hasClaimed: { clan: false, player: false },
    isLiking: false,
  };
  return entrants[guid];
};
export const entrantOf = (server: Server, { info }: Player): Entrant => entrantBy(wildsOf(server), info.base.guid);
export const isEnrolled = ({ rank }: Entrant): boolean => rank > 0;

// Places

/** How many somebody has beaten. */
export const killsIn = (server: Server) => {
  const { entrants } = wildsOf(server);
  return ({ info }: Player): number | undefined => entrants[info.base.guid]?.totalKill || undefined;
};
/** Everybody who has beaten somebody, the best first. */
export const wildsBoard = board(killsIn);
/** The clans that have points, the best first. Whoever's clan has ended since still has its place, and moves nobody up. */
export const wildsClans = (server: Server) =>
  Object.entries(wildsOf(server).clans)
    .map(([clanId, score]) => ({ clanId, score }))
    .filter(({ score }) => score > 0)
    .sort((one, other) => other.score - one.score)
    .map((entry, place) => ({ ...entry, rank: place + 1 }));

/** From 1 on; -1 for who has none. */
export const wildsPlaceOf = (server: Server, player: Player): number => wildsBoard.placeOf(server, player)?.rank ?? -1;
const clanPlaceOf = (server: Server, clanId: string, ranked = wildsClans(server)): number =>
  ranked.find(entry => entry.clanId === clanId)?.rank ?? -1;

/** The clan that somebody fights for. While the lists are open it is his own. */
const sideOf = (server: Server, player: Player): string =>
  wildsOf(server).state === ConquestState.READY ? (clanOf(server, player)?.info.guid ?? '') : entrantOf(server, player).clanId;

/** How it stands. */
export const clanStandingOf = (server: Server, player: Player, ranked = wildsClans(server)): ConquestClan => {
  const clanId = sideOf(server, player);
  return { clanId, score: wildsOf(server).clans[clanId] ?? 0, rankOf: clanPlaceOf(server, clanId, ranked) };
};
/** -1 for who does not take part, however his clan stands. */
export const ownClanPlace = (server: Server, player: Player, ranked?: ReturnType<typeof wildsClans>): number =>
  clanPlaceOf(server, entrantOf(server, player).clanId, ranked);

// What is won on the way

/** Somebody has beaten a monster or another player: one more for him, and points for his clan. */
export const bookDefeat = (server: Server, victor: Player, points: number): void => {
  const { clans } = wildsOf(server);
  const entrant = entrantOf(server, victor);
  entrant.streakKill++;
  entrant.totalKill++;
  if (entrant.clanId) clans[entrant.clanId] = (clans[entrant.clanId] ?? 0) + points;
};

/** The client counts what lies in the basket. */
export const basketOf = ({ basket }: Entrant): BonusesResult[] => basket.map(() => ({ inserts: [] }));

export const putInBasket = (server: Server, player: Player, ...bonusesIds: readonly string[]): void => {
  if (isNeighbour(player)) return;
  const entrant = entrantOf(server, player);
  entrant.basket.push(...bonusesIds);
  server.tell(player.info.base.guid, 'onConquestPlayerRewardChange', { unclaimedReward: basketOf(entrant) });
};

type Task = Sections['Conquest.task'];

export const taskStatus = { running: 1, done: 2, claimed: 3 } as const;

const taskOf = ({ progress, finished }: Entrant, { id, target }: Task): ConquestTask => {
  const value = progress[id] ?? 0;
  const status = finished.includes(Number(id)) ? taskStatus.claimed : value < Number(target) ? taskStatus.running : taskStatus.done;
  return { taskId: Number(id), status, value };
};
export const wildsTasks = ({ tables }: Server, entrant: Entrant): ConquestTask[] =>
  tables.rows('Conquest.task').map(task => taskOf(entrant, task));

/** The player has hit a monster of a quality, or beaten it: the tasks that ask for it go on. */
export const noteMonster = (server: Server, player: Player, quality: number | string, hasFallen: boolean): void => {
  if (isNeighbour(player)) return;
  const entrant = entrantOf(server, player);
  for (const task of server.tables.rows('Conquest.task')) {
    const isAsked = (task.defeat === '1') === hasFallen && ['0', String(quality)].includes(task.monsterQuality);
    const { status, value } = taskOf(entrant, task);
    if (!isAsked || status !== taskStatus.running) continue;
    entrant.progress[task.id] = value + 1;
    server.tell(player.info.base.guid, 'onConquestTaskChange', taskOf(entrant, task));
  }
};

import type { ActivityData, PlayerCard } from '#generated/messages';
import { bandOf } from '../../../src/tables/bands';
import { hour } from '../../core/clock';
import { OfMoment } from '../../core/moments';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, shelf, type World } from '../../core/world';
import { activityOf } from '../activities';
import { cardOf } from '../card';
import { hasRun, type Run } from '../dynamicActivities';
import { sendLetter } from '../mails';
import { luckOf, mostListed, type Ranked, ranking } from '../neighbours';

/** Somebody on the board of an activity. */
export interface Placed extends Ranked {
  /** The first place that was open to him. */
  readonly first: number;
}

interface Rules {
  readonly scoreOf: (player: Player) => number | undefined;
  /** Some places have to be earned otherwise too: whoever has not stands on the first one that is open to him. */
  readonly firstOpenTo?: (player: Player) => number;
  /** Decides among equals. */
  readonly reachedAt?: (player: Player) => number;
}

const firstFor = ({ firstOpenTo }: Rules, player: Player): number => firstOpenTo?.(player) ?? 1;

const makeBoard = (server: Server, rules: Rules): readonly Placed[] => {
  const taken = new Set<number>();
  /** Where to look on for whoever may stand from some place on: most of them may from the same one. */
  const next = new Map<number, number>();
  return ranking(server, rules.scoreOf, rules.reachedAt)
    .map(({ player, score }) => {
      const first = firstFor(rules, player);
      let rank = next.get(first) ?? first;
      while (taken.has(rank)) rank++;
      taken.add(rank);
      next.set(first, rank + 1);
      return { player, score, rank, first };
    })
    .sort((one, other) => one.rank - other.rank);
};

/** The boards that were made in the present second, by their names. */
const looks = new OfMoment<World, Map<string, readonly Placed[]>>();

/**
 * Players and neighbours by their scores; without one somebody takes no part. Since many look at it, a `viewer` gets the board that was
 * made in the same second, unless he has come further meanwhile.
 */
export const boardBy = (server: Server, name: string, rules: Rules, viewer?: Player): readonly Placed[] => {
  const boards = looks.get(server.world, server.now(), () => new Map());
  const known = boards.get(name);
  if (viewer && known) {
    const own = known.find(({ player }) => player === viewer);
    const isSame = own?.score === rules.scoreOf(viewer) && (!own || own.first === firstFor(rules, viewer));
    if (isSame) return known;
  }
  const board = makeBoard(server, rules);
  boards.set(name, board);
  return board;
};

/** What a neighbour has gathered during a run, up to a total between these two. It grows by the hour. */
export const rivalScore = (server: Server, { id, from, startTime, endTime }: Run, rival: Player, least: number, most: number): number => {
  const total = least * (most / least) ** luckOf(rival, id + from).next();
  const hours = Math.floor((Math.min(server.now(), endTime) - startTime) / hour);
  return Math.floor((total * hours * hour) / (endTime - startTime));
};

/** Some places ask for vouchers that were spent; on a server's first day for fewer. */
export const firstPlaceFor = ({ tables }: Server, vouchers: number, need: 'chance' | 'chance2' = 'chance2'): number =>
  1 + Math.max(0, ...tables.rows('Activities.203.chance').flatMap(row => (vouchers < Number(row[need]) ? [Number(row.rank)] : [])));

interface Standing {
  readonly score: number;
  /** Vouchers that were spent. */
  readonly chance: number;
}

/** The ranking of a festival, whose places near the top ask for vouchers too. The range is what neighbours reach in the end. */
export const festivalBoard = (
  server: Server,
  run: Run,
  range: readonly [least: number, most: number],
  read: (data: ActivityData) => Standing | undefined,
  viewer?: Player,
): readonly Placed[] => {
  const own = (player: Player) => read(activityOf(player, String(run.id)) ?? {});
  const rules: Rules = {
    scoreOf: player => (isNeighbour(player) ? rivalScore(server, run, player, ...range) : own(player)?.score) || undefined,
    firstOpenTo: player => (isNeighbour(player) ? 1 : firstPlaceFor(server, own(player)?.chance ?? 0)),
  };
  return boardBy(server, `${run.id}/${run.from}`, rules, viewer);
};

/** The screens of festivals list one place more than others. */
const lastListed = mostListed + 1;

/** As these screens show them: the places listed, and that of the player, 0 when he is not among them. */
export const boardReply = (board: readonly Placed[], player: Player): { readonly ranks: PlayerCard[]; readonly playerRank: number } => {
  const listed = board.filter(({ rank }) => rank <= lastListed);
  return {
    ranks: listed.map(entry => ({ rank: entry.rank, score: entry.score, ...cardOf(entry.player) })),
    playerRank: listed.find(entry => entry.player === player)?.rank ?? 0,
  };
};

/** Places at the end of activities whose prizes are still to be paid, by the run; 0 for none. */
const finals = shelf('finalPlaces', (): Record<string, number> => ({}));

/** Where a player stands in the end. Whoever's activity ends first settles it for all who have it, since records go one after the other. */
const finalPlace = (server: Server, run: Run, player: Player, board: () => readonly Placed[]): number => {
  const { players } = server.world;
  const key = `${run.id}/${run.from}`;
  if (finals(player)[key] === undefined) {
    const ranks = new Map(board().map(({ player: other, rank }) => [other, rank]));
    for (const [guid, other] of players) {
      if (!hasRun(other, run)) continue;
      finals(other)[key] ??= ranks.get(other) ?? 0;
      // Saved together with the first prize: nobody wins that place again.
      players.touched.add(guid);
    }
  }
  const place = finals(player)[key] ?? 0;
  delete finals(player)[key];
  return place;
};

interface Prizes {
  /** As the letter calls the ranking. */
  readonly name: string;
  board(): readonly Placed[];
  /** What a place wins, as a reward text. */
  prizeAt(place: number): string | undefined;
}

/** Pays the prize of a ranking by mail. */
export const payPrize = (server: Server, run: Run, player: Player, { name, board, prizeAt }: Prizes): void => {
  const place = finalPlace(server, run, player, board);
  const attaches = place && prizeAt(place);
  if (attaches) sendLetter(server, player, 'ranking', { word: `${name}第${place}名`, attaches });
};

/** What the places of a ranking win, by its bands. */
export const prizeAfter =
  (bands: readonly { readonly rank: string; readonly bonuses: string }[]) =>
  (place: number): string | undefined =>
    bandOf(bands, place)?.bonuses;

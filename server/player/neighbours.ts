import { looksOf } from '../../src/tables/writing';
import { ServerStatus } from '../../src/vocabulary/enums';
import { Chance, luckAt } from '../core/chance';
import { gameServers } from '../core/gameServers';
import { OfMoment } from '../core/moments';
import type { Server } from '../core/server';
import { isNeighbour, type Player, shelf, type World } from '../core/world';
import { equipSlots, makePiece } from './equipment';
import { setLevel } from './level';
import { firstMount } from './mounts';
import { takenNames } from './names';
import { makePet, weighPet } from './pets';
import { makeRole } from './role';
import { serverDay, worldDay } from './systems';
import { drawGem, withGems } from './veins';

/**
 * Somebody who plays alone still has others beside him: ordinary roles that nobody can log in with. They lie among the world's
 * players, are saved with them, and do nothing by themselves: whoever looks at one finds what has happened since the last look.
 */
const count = 60;
const highestLevel = 100;
/** The server that newcomers are sent to. */
const home = gameServers.find(({ status }) => status === ServerStatus.RECOMMEND)?.serverId ?? 1;

/** From 1 on. */
const notes = shelf('neighbour', () => ({ number: 0 }));
/** Beginners stay at home: strangers have begun at so many different levels, the highest. */
const strangerLevels = 45;
/** The level at which somebody has begun. */
const startOf = (neighbour: Player): number => {
  const { number } = notes(neighbour);
  return number <= count ? number : count - (number % strangerLevels);
};

/** A neighbour's luck at some moment, like an hour. */
export const luckOf = (neighbour: Player, moment: number): Chance => luckAt(notes(neighbour).number, moment);

/** From these levels on players have the next better pet and mount. */
const steps = [1, 24, 40, 70];

/** Neighbours take their time, and have what players had at this share of the level. */
const pace = 0.65;

/** The set of gems that most players wear: it raises combat power more than any other. */
const favouriteSet = 5;

/** What players have who fight others: gems, a pet and a mount beside the equipment. */
const equip = (server: Server, neighbour: Player, reached: number): void => {
  const { tables, world } = server;
  const { info } = neighbour;
  const level = Math.ceil(pace * reached);
  const maker = { tables, world, chance: luckOf(neighbour, level) };
  const quality = 1 + Math.floor(level / 5);
  info.battleEquips = Array.from({ length: equipSlots }, (_, place) => makePiece(maker, { slot: place + 1, quality, level }));
  info.veinInfo.veinLevel = 1 + Math.floor(level / 10);
  const gems = tables.rows('Vein.slot').map(slot => {
    const gem = drawGem(maker, neighbour, slot);
    return gem.setId && maker.chance.happens(25 + 2 * level) ? { ...gem, setId: favouriteSet } : gem;
  });
  info.veinInfo = withGems(info.veinInfo, gems);

  const step = steps.filter(from => from <= level).length;
  const most = Number(tables.find('Mount.mountlevel', 'mount_stage', step)?.mount_level_max);
  info.mount = { ...firstMount(tables), stage: step, level: Math.min(most, level) };
  info.base.mountType = info.mount.tid;
  const kind = luckOf(neighbour, step).pick(tables.findAll('Pet.items', 'quality', step));
  const pet = { ...makePet(maker, Number(kind?.id)), level: Math.ceil(level / 3) };
  weighPet(tables, pet);
  Object.assign(info.petModuleInfo, { pet: [pet], ownerPetRecord: [pet.protoId] });
  info.base.summonPet = pet.id;
};

/** He grows by a level a day. */
export const levelOn = (neighbour: Player, day: number): number => Math.min(highestLevel, startOf(neighbour) + day);

/** Brings a neighbour up to the present, before anybody looks. Players bring themselves. */
export const catchUp = (server: Server, player: Player): Player => {
  if (!isNeighbour(player)) return player;
  const level = levelOn(player, serverDay(player, server));
  if (level > player.info.base.level) {
    equip(server, player, level);
    setLevel(server, player, level);
    player.lastLogin = server.now();
  }
  return player;
};

/** Without a name left for him, he gets one like players do. */
const makeNeighbour = (server: Server, number: number, name: string | undefined, serverId = home): Player => {
  const { tables, world } = server;
  const characters = tables.rows('Character.character');
  const character = Number(characters[number % characters.length]?.id);
  const info = makeRole({ tables, world, chance: new Chance(number) }, character, name);
  const neighbour: Player = { account: '', serverId, info, lastLogin: 0, shelves: {} };
  notes(neighbour).number = number;
  world.players.set(info.base.guid, neighbour);
  return neighbour;
};

const freeNames = (server: Server): string[] => {
  const taken = takenNames(server);
  return server.tables.findAll('Server.name', 'kind', 'player').flatMap(({ name }) => (taken.has(looksOf(name)) ? [] : [name]));
};
const makeAll = (server: Server): void => {
  const names = freeNames(server);
  for (let number = 1; number <= count; number++) makeNeighbour(server, number, names[number - 1]);
};

const lists = new WeakMap<World, { readonly cause: string; readonly list: readonly Player[] }>();

/** The neighbours that there are, as they are now. They only change with the day, and when somebody new comes to the world. */
export const knownNeighbours = (server: Server): readonly Player[] => {
  const { world } = server;
  const cause = `${world.players.size}/${worldDay(server)}`;
  const known = lists.get(world);
  if (known?.cause === cause) return known.list;
  const list = [...world.players.values()].filter(player => isNeighbour(player) && !isStranger(player));
  lists.set(world, { cause, list });
  for (const neighbour of list) catchUp(server, neighbour);
  return list;
};

/** All neighbours, made when first asked for. */
export const neighbours = (server: Server): readonly Player[] => {
  if (!knownNeighbours(server).length) makeAll(server);
  return knownNeighbours(server);
};

/** Where strangers live: a server that nobody can choose. */
const abroad = gameServers.find(({ status }) => status === ServerStatus.CLOSE)?.serverId ?? 0;

/** Somebody of another server. Only what several servers play together knows him. */
export const isStranger = (player: Player): boolean => isNeighbour(player) && player.serverId === abroad;

/** New strangers, the strongest first. */
export const makeStrangers = (server: Server, wanted: number): readonly Player[] => {
  const known = neighbours(server).length + [...server.world.players.values()].filter(isStranger).length;
  const names = freeNames(server);
  const come = (place: number) => catchUp(server, makeNeighbour(server, known + place + 1, names[place], abroad));
  return Array.from({ length: wanted }, (_, place) => come(place)).sort((one, other) => startOf(other) - startOf(one));
};

/** How many stages of a tower a neighbour has cleared: so many for each level above the one at which he began. */
export const climbedBy = ({ info }: Player, firstLevel: number, stagesALevel: number): number =>
  Math.max(0, Math.floor(stagesALevel * (info.base.level - firstLevel)));

export interface Ranked {
  readonly player: Player;
  readonly score: number;
  /** 1 for the best. */
  readonly rank: number;
}

type ScoreOf = (player: Player) => number | undefined;

/** Later ones have higher numbers. */
const cameAt = ({ info }: Player): number => Number(info.base.guid);

/** Players and neighbours together by a score, the highest first; among equals who reached it or came first. Without a score one takes no part. */
export const ranking = (server: Server, scoreOf: ScoreOf, reachedAt: (player: Player) => number = () => 0): readonly Ranked[] => {
  neighbours(server);
  const entries: { readonly player: Player; readonly score: number; rank: number }[] = [];
  for (const player of server.world.players.values()) {
    const score = isStranger(player) ? undefined : scoreOf(player);
    if (score !== undefined) entries.push({ player, score, rank: 0 });
  }
  // Among equals they stay in the order in which they came.
  entries.sort((one, other) => other.score - one.score || reachedAt(one.player) - reachedAt(other.player));
  for (const [place, entry] of entries.entries()) entry.rank = place + 1;
  return entries;
};

interface Board {
  list: readonly Ranked[];
  readonly places: Map<Player, Ranked>;
}

/** Puts somebody where he stands by now; among equals who came first. */
const placeAgain = (known: Board, player: Player, score: number | undefined): void => {
  const list = known.list.filter(entry => entry.player !== player);
  const isBehind = (other: Ranked) => other.score < Number(score) || (other.score === score && cameAt(other.player) > cameAt(player));
  const behind = list.findIndex(isBehind);
  known.places.delete(player);
  if (score !== undefined) list.splice(behind < 0 ? list.length : behind, 0, { player, score, rank: 0 });
  known.list = list.map((entry, place) => (entry.rank === place + 1 ? entry : { ...entry, rank: place + 1 }));
  for (const entry of known.list) known.places.set(entry.player, entry);
};

/** A ranking that many look at. It is made once in a second; whoever is named stands there as he does now, after a deed of his own. */
export const board = (scoring: (server: Server) => ScoreOf) => {
  const boards = new OfMoment<World, Board>();
  const read = (server: Server, current: readonly Player[]): Board => {
    const scoreOf = scoring(server);
    const known = boards.get(server.world, server.now(), () => {
      const list = ranking(server, scoreOf);
      return { list, places: new Map(list.map(entry => [entry.player, entry])) };
    });
    for (const player of current) {
      const score = scoreOf(player);
      if (known.places.get(player)?.score !== score) placeAgain(known, player, score);
    }
    return known;
  };
  return {
    list: (server: Server, ...current: readonly Player[]): readonly Ranked[] => read(server, current).list,
    placeOf: (server: Server, player: Player): Ranked | undefined => read(server, [player]).places.get(player),
    /** Many scores have changed at once: the next look finds them. */
    forget: ({ world }: Server): void => boards.forget(world),
  };
};

/** Everybody by combat power. */
export const strongest = board(
  () =>
    ({ info }) =>
      Number(info.base.combatPower),
);

/** As many places as screens list. With everybody's cards in it, an answer would keep all others waiting. */
export const mostListed = 200;
/** From the first to the last place that is asked for. */
export const between = <T>(list: readonly T[], { from, to }: { readonly from: number; readonly to: number }): readonly T[] => {
  const first = Math.max(0, from - 1);
  return list.slice(first, Math.min(to, first + mostListed));
};

/** The battlefield of the eight wilds: who stands where, and how much life is left in him. It lives only while somebody is inside. */
import type { ConquestFighter, ConquestMonster, ConquestScene } from '#generated/messages';
import type { Sections } from '#generated/tables';
import { Chance } from '../../core/chance';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, type World } from '../../core/world';
import { entrantOf, isEnrolled, wildsOf } from './conquest';
import type { Watcher } from './sight';

export interface Place {
  readonly x: number;
  readonly y: number;
}

export interface Hero {
  readonly player: Player;
  readonly id: string;
  place: Place;
  /** Where he walks to, until he stands there. */
  goal: Place;
  /** Up to when his way is walked, in milliseconds. */
  walkedUntil: number;
  /** Of 100. */
  life: number;
  /** When he may rise again, in seconds. */
  risesAt: number;
  /** When he can strike again, in milliseconds. */
  readyAt: number;
  /** When each clan last took the price on his head, in seconds, by its id; a foe without a clan stands for himself. */
  readonly paidAt: Map<string, number>;
}

export interface Monster {
  /** Stays with its place among the monsters, whoever takes it next. */
  readonly number: number;
  /** Its own, which the next one does not have. */
  id: string;
  readonly kind: Sections['Conquest.monster'];
  place: Place;
  life: number;
  /** When it enters the field, in seconds. */
  comesAt: number;
  /** How many have fallen here before it. */
  fallen: number;
}

export interface Field {
  readonly round: number;
  readonly width: number;
  readonly height: number;
  readonly chance: Chance;
  readonly heroes: Map<string, Hero>;
  readonly monsters: Monster[];
  /** Players who have left find themselves as they were. */
  readonly gone: Map<string, Hero>;
  /** The players inside, each with what he knows. */
  readonly watchers: Map<string, Watcher>;
  /** Up to when somebody was inside, in milliseconds. */
  watchedUntil: number;
}

export const fullLife = 100;
/** Nobody comes so near to the edge, and nobody appears so near to it. */
const margin = 150;
const shore = 500;
/** Among so many places the one is taken that is furthest from everybody else. */
const tries = 6;

export const distance = (one: Place, other: Place): number => Math.sqrt((one.x - other.x) ** 2 + (one.y - other.y) ** 2);

export const isStanding = ({ life }: { readonly life: number }): boolean => life > 0;
export const hasCome = (server: Server, { comesAt }: Monster): boolean => comesAt <= server.now();

/** Places are whole: clients count their steps from them. */
export const within = ({ width, height }: Field, { x, y }: Place): Place => ({
  x: Math.round(100 * Math.max(margin, Math.min(x, width - margin))) / 100,
  y: Math.round(100 * Math.max(margin, Math.min(y, height - margin))) / 100,
});

/** Somewhere with room around it. */
const freePlace = ({ chance, width, height }: Field, others: readonly { readonly place: Place }[]): Place => {
  const room = (place: Place) => Math.min(...others.map(other => distance(other.place, place)));
  const places = Array.from({ length: tries }, () => ({
    x: chance.between(shore, width - shore),
    y: chance.between(shore, height - shore),
  }));
  return places.reduce((best, place) => (room(place) > room(best) ? place : best));
};
/** As far as can be from whoever might strike. */
const quietPlace = (field: Field): Place => freePlace(field, [...field.heroes.values()].filter(isStanding));
const lair = (field: Field): Place => freePlace(field, [...field.monsters, ...field.heroes.values()]);

// Monsters

/** Players' ids have no dot. */
const idOf = (number: number, fallen: number): string => `${number}.${fallen}`;

const makeMonsters = (server: Server, field: Field): void => {
  for (const kind of server.tables.rows('Conquest.monster')) {
    const wanted = Math.max(1, Math.round(Number(kind.num) * field.heroes.size));
    for (let has = field.monsters.filter(monster => monster.kind === kind).length; has < wanted; has++) {
      const number = field.monsters.length + 1;
      field.monsters.push({ number, id: idOf(number, 0), kind, place: lair(field), life: fullLife, comesAt: 0, fallen: 0 });
    }
  }
};

/** Another one of its kind comes, somewhere else. */
export const replace = (server: Server, field: Field, monster: Monster): void => {
  const wait = Number(monster.kind.cd);
  const fallen = monster.fallen + 1;
  const id = idOf(monster.number, fallen);
  Object.assign(monster, { id, place: lair(field), life: fullLife, comesAt: wait && server.now() + wait, fallen });
};

// Heroes

export const placeHero = (server: Server, field: Field, player: Player): Hero => {
  const id = player.info.base.guid;
  const known = field.heroes.get(id) ?? field.gone.get(id);
  if (known) {
    field.heroes.set(id, known);
    return known;
  }
  const now = server.clock.now();
  const place = quietPlace(field);
  const readyAt = now + field.chance.between(0, 1000);
  const hero: Hero = { player, id, place, goal: place, walkedUntil: now, life: fullLife, risesAt: 0, readyAt, paidAt: new Map() };
  field.heroes.set(id, hero);
  makeMonsters(server, field);
  return hero;
};

/** Whole and well again, at some quiet place. */
export const raise = (field: Field, hero: Hero): void => {
  const place = quietPlace(field);
  Object.assign(hero, { place, goal: place, life: fullLife });
};

/** He walks on to his goal, as far as he has come by now. */
export const walk = (server: Server, hero: Hero): void => {
  const now = server.clock.now();
  const way = (Number(server.tables.settings('Conquest').playerMoveSpeed) * (now - hero.walkedUntil)) / 1000;
  hero.walkedUntil = now;
  const { place, goal } = hero;
  const left = distance(place, goal);
  if (left <= way) hero.place = goal;
  else hero.place = { x: place.x + ((goal.x - place.x) * way) / left, y: place.y + ((goal.y - place.y) * way) / left };
};

const fields = new WeakMap<World, Field>();

/** The field of this round, if anybody has been there. */
export const knownField = (server: Server): Field | undefined => {
  const field = fields.get(server.world);
  return field?.round === wildsOf(server).round ? field : undefined;
};

/** The same, with all who have enrolled and live here; made when the first player comes. */
export const fieldOf = (server: Server): Field => {
  const known = knownField(server);
  if (known) return known;
  const { round, entrants } = wildsOf(server);
  const [scene] = server.tables.rows('Conquest.scene');
  const [width, height] = [Number(scene?.width), Number(scene?.height)];
  const people = { heroes: new Map(), monsters: [], gone: new Map(), watchers: new Map() };
  const field: Field = { round, width, height, chance: new Chance(round), watchedUntil: 0, ...people };
  fields.set(server.world, field);
  for (const id of Object.keys(entrants)) {
    const player = server.world.players.get(id);
    if (player && isNeighbour(player) && isEnrolled(entrantOf(server, player))) placeHero(server, field, player);
  }
  return field;
};

// As clients know them

const rounded = ({ x, y }: Place): Place => ({ x: Math.round(100 * x) / 100, y: Math.round(100 * y) / 100 });

export const fighterOf = (server: Server, { player, id, place, life, risesAt }: Hero): ConquestFighter => {
  const { streakKill, totalKill } = entrantOf(server, player);
  const size = Number(server.tables.settings('Conquest').playerSize);
  return { id, ...rounded(place), hp: life, hpMax: fullLife, size, streakKill, totalKill, reviveTime: risesAt };
};

export const monsterOf = ({ number, kind, place, life, comesAt }: Monster): ConquestMonster => ({
  monsterForkId: number,
  id: Number(kind.id),
  ...place,
  hp: life,
  hpMax: fullLife,
  showTime: comesAt,
});

const common = '1';
/** For so many seconds everybody reads who has felled a boss, before its next coming is told. */
const timeToRead = 10;
const hasJustFallen = (server: Server, { kind, comesAt }: Monster): boolean => comesAt - server.now() > Number(kind.cd) - timeToRead;

/** The whole field as its map shows it: common monsters are too many. */
export const sceneOf = (server: Server, { monsters, heroes }: Field): ConquestScene => ({
  monsters: monsters.filter(monster => monster.kind.quality !== common && !hasJustFallen(server, monster)).map(monsterOf),
  players: [...heroes.values()].filter(isStanding).map(hero => fighterOf(server, hero)),
});

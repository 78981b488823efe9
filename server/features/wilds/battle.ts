/** The battle goes on twice a second for as long as somebody is inside. */
import { ConquestState } from '../../../src/vocabulary/enums';
import { Appointments } from '../../core/clock';
import { refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import { isNeighbour, type Player } from '../../core/world';
import { phaseOf } from '../../player/calendar';
import { ranking } from '../../player/neighbours';
import { type Defeat, nearest, strike } from './blows';
import { wildsDays } from './calendar';
import { clanStandingOf, entrantOf, isEnrolled, killsIn, wildsClans, wildsOf } from './conquest';
import { enrolNeighbours, turnWilds } from './course';
import {
  distance,
  type Field,
  fieldOf,
  type Hero,
  hasCome,
  isStanding,
  knownField,
  type Place,
  placeHero,
  raise,
  replace,
  walk,
  within,
} from './field';
import { introduce, type Notices, tellBlow, tellRange, tellScene, tellSelf, type Watcher, watcherOf, writeScene } from './sight';

const pace = 500;
/** The whole map and the places are told every so many beats. */
const rarely = 4;
/** Every so many defeats of anybody are talked about. */
const renown = 50;
/** Neighbours strike from here, each from a side of his own. */
const stance = { least: 130, most: 210, turn: 0.9 } as const;
/** The stick asks for steps of this length along each axis. */
const step = 30;
const hair = 0.02;

const beats = new Appointments();

const isBattle = (server: Server): boolean => phaseOf(server, wildsDays).state === ConquestState.BATTLE;

/** The field and the player on it, while the battle lasts. */
const insideOf = (server: Server, player: Player) => {
  if (!isBattle(server)) refuse('conquest_no_fight_time');
  const field = knownField(server);
  const watcher = field?.watchers.get(player.info.base.guid);
  return field && watcher ? { field, watcher } : refuse('conquest_no_in_scene');
};

// Neighbours

const heedNeighbour = (server: Server, field: Field, hero: Hero): void => {
  if (!isStanding(hero)) {
    if (hero.risesAt <= server.now()) raise(field, hero);
    return;
  }
  const prey = nearest(field.monsters, hero, monster => hasCome(server, monster));
  if (!prey || distance(prey.place, hero.place) <= stance.most) {
    hero.goal = hero.place;
    return;
  }
  const luck = Number(hero.id) % 7;
  const angle = Math.atan2(hero.place.y - prey.place.y, hero.place.x - prey.place.x) + (luck / 3 - 1) * stance.turn;
  const far = stance.least + ((stance.most - stance.least) * luck) / 7;
  hero.goal = within(field, { x: prey.place.x + far * Math.cos(angle), y: prey.place.y + far * Math.sin(angle) });
};

// What everybody hears

const tellDefeat = (server: Server, watcher: Watcher, { victor, fallen, points }: Defeat): void => {
  const { streakKill, totalKill } = entrantOf(server, victor.player);
  const { hero } = watcher;
  if (victor === hero || totalKill % renown === 0) {
    introduce(server, watcher, [victor]);
    server.tell(hero.id, 'onConquestKillChange', { attacker: victor.id, streakKill, totalKill });
  }
  if ('kind' in fallen && fallen.kind.quality === '3') {
    introduce(server, watcher, [victor]);
    server.tell(hero.id, 'onConquestBossDefeated', { attacker: victor.id, monsterId: Number(fallen.kind.id), score: points });
  }
};

const tellPlaces = (server: Server, { watchers }: Field): void => {
  const places = new Map(ranking(server, killsIn(server)).map(({ player, rank }) => [player, rank]));
  const clans = wildsClans(server);
  for (const watcher of watchers.values()) {
    const { player, id } = watcher.hero;
    const own = { rankOf: places.get(player) ?? -1, totalKill: entrantOf(server, player).totalKill };
    const { rankOf, score } = clanStandingOf(server, player, clans);
    const clan = { rankOf, score };
    const now = JSON.stringify([own, clan]);
    if (watcher.places === now) continue;
    watcher.places = now;
    server.tell(id, 'onConquestPlayerKillRankChange', own);
    server.tell(id, 'onConquestClanScoreRankChange', clan);
  }
};

// The course

const isInside = ({ watchers }: Field, watcher: Watcher): boolean => watchers.get(watcher.hero.id) === watcher;

/** What a beat has changed for somebody, and now and then the whole map. */
const tellBeat = (server: Server, field: Field, watcher: Watcher, notices: Notices, scene?: Uint8Array): void => {
  if (!isInside(field, watcher)) return;
  tellSelf(server, watcher);
  tellRange(server, field, watcher, notices);
  if (scene) tellScene(server, field, watcher, scene);
};

const nothing = { blow: undefined, defeats: [] };

/** Their minutes on the field are counted to the second: whoever only looked in at the turn of each one would keep the neighbours from fighting. */
const noteWatched = (server: Server, field: Field): void => {
  const now = server.clock.now();
  wildsOf(server).watchedSeconds += Math.max(0, now - field.watchedUntil) / 1000;
  field.watchedUntil = now;
};

const beat = (server: Server, field: Field, count: number): void => {
  const { watchers, heroes } = field;
  for (const { hero } of watchers.values()) if (!server.isOnline(hero.id)) takeOut(field, hero);
  if (!isBattle(server)) watchers.clear();
  if (!watchers.size) return;
  noteWatched(server, field);
  for (const hero of heroes.values()) {
    walk(server, hero);
    if (isNeighbour(hero.player)) heedNeighbour(server, field, hero);
  }
  for (const hero of heroes.values()) {
    const { blow, defeats } = strike(server, field, hero) ?? nothing;
    if (blow) tellBlow(server, field, blow);
    for (const defeat of defeats) for (const watcher of watchers.values()) tellDefeat(server, watcher, defeat);
    for (const { fallen } of defeats) if ('kind' in fallen) replace(server, field, fallen);
  }
  const notices: Notices = new Map();
  const scene = count % rarely ? undefined : writeScene(server, field);
  if (scene) tellPlaces(server, field);
  // One after the other, so that players are heard in between.
  for (const watcher of watchers.values()) server.clock.later(() => tellBeat(server, field, watcher, notices, scene), 0);
  beats.make(server.clock, field, () => beat(server, field, count + 1), pace);
};

/** Everything that there is to see, at once. */
const lookAround = (server: Server, field: Field, watcher: Watcher): void => {
  watcher.seen.clear();
  tellSelf(server, watcher);
  tellRange(server, field, watcher);
};

/** Somebody comes, or comes back. */
export const enterField = (server: Server, player: Player): void => {
  turnWilds(server);
  if (!isBattle(server)) refuse('conquest_no_fight_time');
  if (!isEnrolled(entrantOf(server, player))) refuse('conquest_no_enroll_time');
  const field = fieldOf(server);
  const { watchers } = field;
  if (!watchers.size) {
    field.watchedUntil = server.clock.now();
    beats.make(server.clock, field, () => beat(server, field, 1), pace);
  }
  const watcher = watcherOf(placeHero(server, field, player));
  watchers.set(watcher.hero.id, watcher);
  // Only the answer opens the scene that can hear it.
  server.clock.later(() => {
    if (!isInside(field, watcher)) return;
    lookAround(server, field, watcher);
    tellScene(server, field, watcher, writeScene(server, field));
  }, 0);
};

const takeOut = ({ heroes, gone, watchers }: Field, hero: Hero): void => {
  heroes.delete(hero.id);
  gone.set(hero.id, hero);
  watchers.delete(hero.id);
};

export const leaveField = (server: Server, player: Player): void => {
  const { field, watcher } = insideOf(server, player);
  takeOut(field, watcher.hero);
};

const isStep = (way: number): boolean => Math.abs(way) < hair || Math.abs(Math.abs(way) - step) < hair;

/**
 * Walks towards a point. The stick names points a step away from where the player was last told that he stands, which on a slow line
 * was some way back: the step counts from where he is by now, or he would stop at every one.
 */
export const steer = (server: Server, player: Player, point: Place): void => {
  const { field, watcher } = insideOf(server, player);
  const { hero, told } = watcher;
  if (!isStanding(hero)) return;
  walk(server, hero);
  const { place } = hero;
  const from = told.find(({ x, y }) => isStep(point.x - x) && isStep(point.y - y) && distance(point, { x, y }) > hair) ?? place;
  hero.goal = within(field, { x: place.x + point.x - from.x, y: place.y + point.y - from.y });
  tellSelf(server, watcher);
};

const needStanding = ({ hero }: Watcher): void => {
  if (!isStanding(hero)) refuse('conquest_not_revive');
};

export const teleport = (server: Server, player: Player, point: Place): void => {
  const { field, watcher } = insideOf(server, player);
  needStanding(watcher);
  const { hero } = watcher;
  hero.place = hero.goal = within(field, point);
  watcher.told = [];
  server.tell(hero.id, 'conquestTP', hero.place);
  lookAround(server, field, watcher);
};

export const rise = (server: Server, player: Player): void => {
  const { field, watcher } = insideOf(server, player);
  const { hero } = watcher;
  if (isStanding(hero)) return;
  if (hero.risesAt > server.now()) refuse('conquest_not_revive');
  raise(field, hero);
  lookAround(server, field, watcher);
};

/** More neighbours come to the field. */
export const callNeighbours = (server: Server, count: number): void => {
  const field = fieldOf(server);
  for (const neighbour of enrolNeighbours(server, count)) placeHero(server, field, neighbour);
};

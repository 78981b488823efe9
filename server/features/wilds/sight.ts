/** What a player is told of the field: himself, and whatever stands near him. */
import type { ConquestPlayer } from '#generated/messages';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { cardOf } from '../../player/card';
import type { Blow } from './blows';
import { entrantOf } from './conquest';
import { distance, type Field, fighterOf, type Hero, isStanding, knownField, type Monster, monsterOf, type Place, sceneOf } from './field';

/** Somebody inside, and what he knows. */
export interface Watcher {
  readonly hero: Hero;
  /** What stands around him, each as he was last told of it. */
  readonly seen: Map<string, string>;
  /** Whose name and looks he knows. */
  readonly met: Set<string>;
  /** Where he was last told that he stands, the latest first. */
  told: readonly Place[];
  /** What he was last told of himself, and of the places. */
  self: string;
  places: string;
}

/** Just beyond the corners of the tallest screen: whoever comes or goes does it unseen. */
const range = 900;
/** So many heroes and monsters are told of, the nearest first: more are a crowd, in which nobody finds anybody. */
const crowd = 60;
/** Whoever is seen already goes on being seen, unless others come nearer by this. */
const loyalty = 100;
/** So many places are remembered: a slow line answers to one that was told a while ago. */
const memory = 8;

export const watcherOf = (hero: Hero): Watcher => ({ hero, seen: new Map(), met: new Set(), told: [], self: '', places: '' });

const entering = 1;
const leaving = 2;

const introductionOf = (server: Server, player: Player) => {
  const { clanId, rank } = entrantOf(server, player);
  return { playerId: player.info.base.guid, clanId, combatRankOf: rank, ...cardOf(player) };
};

/** Tells who they are, before anything is told of them. */
export const introduce = (server: Server, watcher: Watcher, heroes: readonly Hero[]): void => {
  const strangers = heroes.filter(({ id }) => id !== watcher.hero.id && !watcher.met.has(id));
  if (!strangers.length) return;
  for (const { id } of strangers) watcher.met.add(id);
  const features = strangers.map(({ player }) => introductionOf(server, player));
  server.tell(watcher.hero.id, 'onConquestPlayerFeatureChange', { features });
};

/** Tells a player of himself when something has changed. */
export const tellSelf = (server: Server, watcher: Watcher): void => {
  const myself = fighterOf(server, watcher.hero);
  const now = JSON.stringify(myself);
  if (now === watcher.self) return;
  watcher.self = now;
  watcher.told = [{ x: myself.x, y: myself.y }, ...watcher.told].slice(0, memory);
  server.tell(myself.id, 'onConquestMyselfChange', { myself });
};

/** What clients are told of somebody near. */
const noticeOf = (server: Server, one: Hero | Monster, change: number): Uint8Array =>
  'player' in one
    ? server.write('onConquestRangePlayerChange', { change, player: fighterOf(server, one) })
    : server.write('onConquestRangeMonsterChange', { change, monster: monsterOf(one) });

/** All that can change of somebody while he is seen. */
const stateOf = (server: Server, one: Hero | Monster): string =>
  'player' in one ? JSON.stringify(fighterOf(server, one)) : `${one.life}/${one.comesAt}`;

/** How everybody is in this beat, and what is told of it: written once for all who see him. */
export type Notices = Map<Hero | Monster, { readonly state: string; message?: Uint8Array }>;

/** So many of those who stand around a watcher, the nearest. */
const nearestOf = <T extends Hero | Monster>({ hero, seen }: Watcher, all: Iterable<T>, most: number, reach = Infinity): readonly T[] => {
  const near: { readonly one: T; readonly far: number }[] = [];
  for (const one of all) {
    if (Math.abs(one.place.x - hero.place.x) > reach || !isStanding(one) || one === hero) continue;
    const far = distance(one.place, hero.place);
    if (far <= reach) near.push({ one, far: seen.has(one.id) ? far - loyalty : far });
  }
  if (near.length > most) near.sort((one, other) => one.far - other.far).length = most;
  return near.map(({ one }) => one);
};

/** Tells of everybody who came near, moved there or left. Whoever lies on the ground sees nothing. */
export const tellRange = (server: Server, { heroes, monsters }: Field, watcher: Watcher, notices: Notices = new Map()): void => {
  const { hero, seen } = watcher;
  if (!isStanding(hero)) {
    seen.clear();
    return;
  }
  const nearHeroes = nearestOf(watcher, heroes.values(), crowd, range);
  const near = new Map([...nearHeroes, ...nearestOf(watcher, monsters, crowd, range)].map(one => [one.id, one]));
  for (const key of seen.keys()) {
    if (near.has(key)) continue;
    seen.delete(key);
    const left = heroes.get(key) ?? monsters[Number.parseInt(key, 10) - 1];
    if (left) server.pass(hero.id, noticeOf(server, left, leaving));
  }
  introduce(server, watcher, nearHeroes);
  for (const [key, one] of near) {
    const notice = notices.get(one) ?? { state: stateOf(server, one) };
    notices.set(one, notice);
    if (seen.get(key) === notice.state) continue;
    seen.set(key, notice.state);
    notice.message ??= noticeOf(server, one, entering);
    server.pass(hero.id, notice.message);
  }
};

/** A blow, for everybody who sees both of them. */
export const tellBlow = (server: Server, { watchers }: Field, blow: Blow): void => {
  const struck = 'other' in blow ? blow.other : blow.monster;
  const witnesses = [...watchers.values()].filter(
    ({ hero, seen }) => (hero === blow.hero || seen.has(blow.hero.id)) && (hero === struck || seen.has(struck.id)),
  );
  const players = witnesses.map(({ hero }) => hero.player);
  if ('other' in blow) server.tellEach(players, 'onConquestAttackPlayerChange', blow.push);
  else server.tellEach(players, 'onConquestAttackMonsterChange', blow.push);
};

/** The whole map, written for all. */
export const writeScene = (server: Server, field: Field): Uint8Array => server.write('onConquestSceneChange', sceneOf(server, field));

/** The map shows whoever the client knows. */
export const tellScene = (server: Server, field: Field, watcher: Watcher, scene: Uint8Array): void => {
  introduce(server, watcher, nearestOf(watcher, field.heroes.values(), crowd));
  server.pass(watcher.hero.id, scene);
};

/** The same for whoever asks for all that he knows of the event; nothing for who is not inside. */
export const fieldRecordOf = (server: Server, player: Player): Partial<ConquestPlayer> => {
  const field = knownField(server);
  const watcher = field?.watchers.get(player.info.base.guid);
  if (!field || !watcher) return {};
  const known = [...field.heroes.values()].filter(({ id }) => watcher.met.has(id));
  const features = known.map(hero => introductionOf(server, hero.player));
  return { myself: fighterOf(server, watcher.hero), features, scene: sceneOf(server, field) };
};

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
/** So many places are remembered: a slow line answers to one that was told a while ago. */
const memory = 8;

export const watcherOf = (hero: Hero): Watcher => ({ hero, seen: new Map(), met: new Set(), told: [], self: '', places: '' });

const entering = 1;
const leaving = 2;

const keyOf = (one: Hero | Monster): string => ('id' in one ? one.id : `${one.number}.${one.fallen}`);

const introductionOf = (server: Server, player: Player) => {
  const { clanId, rank } = entrantOf(server, player);
  return { ...cardOf(player), playerId: player.info.base.guid, clanId, combatRankOf: rank };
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

/** What the client is told of somebody near. */
const newsOf = (server: Server, one: Hero | Monster, change: number) =>
  'id' in one ? { change, player: fighterOf(server, one) } : { change, monster: monsterOf(one) };
const tellNews = (server: Server, { hero }: Watcher, news: ReturnType<typeof newsOf>): void => {
  if (news.player) server.tell(hero.id, 'onConquestRangePlayerChange', news);
  else server.tell(hero.id, 'onConquestRangeMonsterChange', news);
};

/** Tells of everybody who came near, moved there or left. Whoever lies on the ground sees nothing. */
export const tellRange = (server: Server, { heroes, monsters }: Field, watcher: Watcher): void => {
  const { hero, seen } = watcher;
  if (!isStanding(hero)) {
    seen.clear();
    return;
  }
  const isNear = (one: Hero | Monster) => one !== hero && isStanding(one) && distance(one.place, hero.place) <= range;
  const nearHeroes = [...heroes.values()].filter(isNear);
  const near = new Map([...nearHeroes, ...monsters.filter(isNear)].map(one => [keyOf(one), one]));
  for (const key of seen.keys()) {
    if (near.has(key)) continue;
    seen.delete(key);
    const left = heroes.get(key) ?? monsters[Number.parseInt(key, 10) - 1];
    if (left) tellNews(server, watcher, newsOf(server, left, leaving));
  }
  introduce(server, watcher, nearHeroes);
  for (const [key, one] of near) {
    const news = newsOf(server, one, entering);
    const now = JSON.stringify(news);
    if (seen.get(key) === now) continue;
    seen.set(key, now);
    tellNews(server, watcher, news);
  }
};

/** A blow, if he sees both of them. */
export const tellBlow = (server: Server, { hero, seen }: Watcher, blow: Blow): void => {
  const sees = (one: Hero | Monster) => one === hero || seen.has(keyOf(one));
  if (!sees(blow.hero) || !sees('other' in blow ? blow.other : blow.monster)) return;
  if ('other' in blow) server.tell(hero.id, 'onConquestAttackPlayerChange', blow.push);
  else server.tell(hero.id, 'onConquestAttackMonsterChange', blow.push);
};

/** The whole map. It shows whoever the client knows. */
export const tellScene = (server: Server, field: Field, watcher: Watcher): void => {
  introduce(server, watcher, [...field.heroes.values()]);
  server.tell(watcher.hero.id, 'onConquestSceneChange', sceneOf(server, field));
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

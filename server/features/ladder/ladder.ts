/** The ladder: five thousand places, and who stands there. */

import type { BattleResult, LadderEntry, LadderLog } from '#generated/messages';
import { prizeOf } from '../../../src/tables/bands';
import { fillerAt, givesWay, isInReach, podium } from '../../../src/tables/ladder';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { fight } from '../../battle/battle';
import { type Fighter, monsterFighter } from '../../battle/fighter';
import type { Chance } from '../../core/chance';
import { day } from '../../core/clock';
import { refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Tables } from '../../core/tables';
import { isNeighbour, type Player, shelf } from '../../core/world';
import { attacksSince, prizesDue } from '../../player/arenas';
import { midnights } from '../../player/calendar';
import { cardOf, summonedPet } from '../../player/card';
import { fighterIn } from '../../player/fighter';
import { handout, playersId } from '../../player/handouts';
import { newDay, newPhase } from '../../player/hooks';
import { sendLetter } from '../../player/mails';
import { neighbours } from '../../player/neighbours';
import { drawTimes, writeGains } from '../../player/rewards';
import { isUnlocked } from '../../player/systems';
import { ladderOf, tellLadder } from './purse';

const lastPlace = 5000;

const worldNotes = shelf('ladder', () => ({
  /** By the place the `guid` of who holds it. All others are held by fillers. */
  holders: {} as Record<string, string>,
  /** The midnight of the last prizes, in milliseconds. */
  paidAt: 0,
}));

const notes = shelf('ladder', () => ({
  /** The places above that are offered, and from which own place they were seen. */
  above: [] as number[],
  from: -1,
  /** Who stood on the places that the player was shown. */
  seen: {} as Record<string, string>,
  log: [] as { readonly time: number; readonly fight: LadderLog }[],
  /** Until when neighbours have had their chance to attack, in seconds. */
  watchedAt: 0,
  /** Of a neighbour: at which level he last looked for a better place. */
  level: 0,
}));

// ---- who stands where

/** 0 without one. */
const placeOf = ({ world }: Server, { info }: Player): number =>
  Number(Object.entries(worldNotes(world).holders).find(([, guid]) => guid === info.base.guid)?.[0] ?? 0);

const holderOf = ({ world }: Server, place: number): Player | undefined => world.players.get(worldNotes(world).holders[place] ?? '');

/** How many of the computer opponents of the duels lie between the first place and the last. */
const steepness = 16;

/** Fillers are as strong as the computer opponents of the duels: the last places suit a newcomer, the top is a long way. */
const monsterOf = (tables: Tables, place: number) => {
  const robots = tables.rows('Duel.robot');
  const number = Math.round(robots.length - (steepness * Math.log(place)) / Math.log(lastPlace));
  return tables.find('Monster.items', 'monster_id', robots[number - 1]?.monsterId ?? '') ?? refuse('unknown_error');
};

/** The highest place whose filler is no stronger than somebody of that power. */
const placeFor = (tables: Tables, power: number): number => {
  const robots = tables.rows('Duel.robot');
  const weaker = robots.filter(({ monsterId }) => Number(tables.find('Monster.items', 'monster_id', monsterId)?.monster_power) <= power);
  return Math.min(lastPlace, Math.ceil(lastPlace ** ((robots.length - 0.5 - weaker.length) / steepness)));
};

/** Neighbours keep so far apart. */
const stride = 20;

/** Neighbours who have become strong enough come to the ladder, and climb as they grow, the strongest first. */
const moveNeighbours = (server: Server): void => {
  const { holders } = worldNotes(server.world);
  const needed = Number(server.tables.find('Activation.sys', 'id', SYSYTEM_ID.qunyin)?.level);
  const grown = neighbours(server)
    .filter(neighbour => neighbour.info.base.level >= needed && neighbour.info.base.level > notes(neighbour).level)
    .sort((one, other) => Number(other.info.base.combatPower) - Number(one.info.base.combatPower));
  for (const neighbour of grown) {
    const { guid, level, combatPower } = neighbour.info.base;
    notes(neighbour).level = level;
    const from = placeOf(server, neighbour);
    let place = stride * Math.ceil(placeFor(server.tables, Number(combatPower)) / stride);
    while (holders[place]) place += stride;
    if (place > lastPlace || (from && from < place)) continue;
    delete holders[from];
    holders[place] = guid;
  }
};

const nobody = { character: 0, jingjie: 0, model: 0, avatar: 0, mountType: 0, mountSkin: 0, title: 0 };

/** Of a filler the client knows name and look by the place. */
const entryAt = (server: Server, place: number): LadderEntry => {
  const player = holderOf(server, place);
  if (!player) {
    const { monster_power: power, pet_id: pet } = monsterOf(server.tables, place);
    return { id: '', isPlayer: 0, rank: place, name: '', serverId: 0, power, ...nobody, summonPet: Number(pet) };
  }
  const { guid: id, phase: jingjie, appearance: model, combatPower, ...card } = cardOf(player);
  const { name, serverId, character, avatar, mountType, mountSkin, title } = card;
  const look = { character, jingjie, model, avatar, mountType, mountSkin, title, summonPet: summonedPet(player)?.protoId ?? 0 };
  return { id, isPlayer: 1, rank: place, name, serverId, power: String(combatPower), ...look };
};

const perPage = 100;

/** Whole pages from the top, beginning with 1. */
export const ladderPage = (server: Server, page: number): LadderEntry[] => {
  moveNeighbours(server);
  const first = (page - 1) * perPage + 1;
  if (page < 1 || first > lastPlace) refuse('param_error');
  return Array.from({ length: perPage }, (_, place) => entryAt(server, first + place));
};

// ---- whom one can fight

/** How far up five opponents stand, as shares of the own place; the nearest first. */
const reaches = [0.97, 0.9, 0.8, 0.7, 0.6];
const farthest = 0.5;

/** Five places above one's own, as far as there are any. By `luck`, from 0 to 1, each lies higher in its own stretch of the way. */
export const placesAbove = (own: number, luck: () => number = () => 0): number[] => {
  let last = own;
  return reaches.flatMap((reach, index) => {
    const next = reaches[index + 1] ?? farthest;
    last = Math.min(last - 1, Math.floor(own * (reach - luck() * (reach - next))));
    return last > 0 ? [last] : [];
  });
};

/** Who has no place yet is matched as if he stood below the last one. */
const standsAt = (place: number): number => place || lastPlace + 1;

/** Other opponents, at the player's own wish. */
export const drawOpponents = (server: Server, player: Player): void => {
  const own = notes(player);
  own.from = placeOf(server, player);
  own.above = placesAbove(standsAt(own.from), () => server.chance.next());
};

const topPlaces = Array.from({ length: podium }, (_, place) => place + 1);

/** The best three, those above, the player himself and who stands right below him. */
export const opponentsOf = (server: Server, player: Player): LadderEntry[] => {
  catchUpAttacks(server, player);
  const own = notes(player);
  const place = placeOf(server, player);
  if (own.from !== place) Object.assign(own, { from: place, above: placesAbove(standsAt(place)) });
  const places = new Set([...topPlaces, ...own.above, ...(place ? [place, place + 1] : [])]);
  const entries = [...places]
    .filter(one => one <= lastPlace)
    .sort((one, other) => one - other)
    .map(one => entryAt(server, one));
  own.seen = Object.fromEntries(entries.map(({ rank, id }) => [rank, id]));
  return entries;
};

/** What comes of a challenge: a fight, a filler who gives way, or a quick round against who stands below. */
export type Way = 'fight' | 'crush' | 'quick';

/** Refuses whom the player was not offered, and who has changed since he looked. */
export const wayTo = (server: Server, player: Player, place: number): Way => {
  const own = placeOf(server, player);
  if (place === own) refuse('qunyin_cannot_challenge_self');
  const seen = notes(player).seen[place];
  if (seen === undefined || !isInReach(standsAt(own), place)) refuse('qunyin_opp_is_not_in_list');
  if (own !== notes(player).from || seen !== (holderOf(server, place)?.info.base.guid ?? '')) refuse('qunyin_refresh_opp_first');
  if (own && place > own) return 'quick';
  return givesWay({ rank: place, isPlayer: seen ? 1 : 0 }, ladderOf(player).highRank) ? 'crush' : 'fight';
};

// ---- fights

const fighterAt = ({ tables }: Server, place: number, player: Player | undefined): Fighter => {
  if (player) return fighterIn(tables, player, 'arena');
  const fighter = monsterFighter(tables, monsterOf(tables, place).monster_id) ?? refuse('unknown_error');
  const { name, model } = fillerAt(tables.rows('Activities.704.random'), place) ?? refuse('unknown_error');
  const phase = Number(tables.find('Character.suit', 'id', model)?.phase);
  return { ...fighter, name, look: { protoID: 0, character: 1, phase, appearance: Number(model), mountType: 0, mountSkin: 0 } };
};

/** Writes into the player's record what place he has now, and tells him. */
export const tellPlace = (server: Server, player: Player): void => {
  if (isNeighbour(player)) return;
  const own = ladderOf(player);
  own.rank = placeOf(server, player);
  if (own.rank) own.highRank = Math.min(own.highRank || lastPlace, own.rank);
  tellLadder(server, player);
};

/** Both change places. Who is beaten by somebody without a place goes to the nearest one below that nobody holds. */
export const takePlace = (server: Server, winner: Player, place: number): void => {
  const { holders } = worldNotes(server.world);
  const from = placeOf(server, winner);
  const loser = holderOf(server, place);
  if (from) delete holders[from];
  holders[place] = winner.info.base.guid;
  if (loser) {
    let free = from || place + 1;
    while (holders[free]) free++;
    if (free <= lastPlace) holders[free] = loser.info.base.guid;
    tellPlace(server, loser);
  }
  tellPlace(server, winner);
};

/** The log shows everybody as the first character: who wears nothing special is told by the suit of his own phase. */
const lookInLog = ({ tables }: Server, { character, phase, appearance, avatar }: Player['info']['base']) => {
  const portrait = tables.find('Character.avatar', 'id', avatar);
  const isOwnFace = portrait?.type === '1';
  const reached = isOwnFace ? Number(portrait.typeId) : phase;
  const suit = tables.findAll('Character.suit', 'group', character).findLast(row => Number(row.phase) <= reached);
  return { model: (!isOwnFace && appearance) || Number(suit?.id), avatar: isOwnFace ? 0 : avatar };
};

const sideAt = (server: Server, place: number, player: Player | undefined) => {
  if (player) {
    const { guid: id, name, level } = player.info.base;
    return { id, name, level, rank: place, ...lookInLog(server, player.info.base) };
  }
  const needed = Number(server.tables.find('Activation.sys', 'id', SYSYTEM_ID.qunyin)?.level);
  const level = needed + Math.round(30 * (1 - Math.log(place) / Math.log(lastPlace)));
  return { id: '', name: '', level, rank: place, model: 0, avatar: 0 };
};

const logLength = 20;
const logDays = 7;

const record = (server: Server, player: Player | undefined, time: number, entry: LadderLog): void => {
  if (!player || isNeighbour(player)) return;
  const own = notes(player);
  own.log = [{ time, fight: entry }, ...own.log].slice(0, logLength);
  server.world.players.touched.add(player.info.base.guid);
};

/** Somebody fights for a higher place. Both read of it. */
export const fightFor = (server: Server, attacker: Player, place: number, chance: Chance, time = server.now()): BattleResult => {
  const defender = holderOf(server, place);
  const own = placeOf(server, attacker);
  const battleResult = fight(server.tables, chance, fighterAt(server, own, attacker), fighterAt(server, place, defender));
  const [att, def] = [sideAt(server, own, attacker), sideAt(server, place, defender)];
  const entry: LadderLog = {
    attId: att.id,
    attName: att.name,
    attLevel: att.level,
    attRank: att.rank,
    attModel: att.model,
    attAvatar: att.avatar,
    defId: def.id,
    defName: def.name,
    defLevel: def.level,
    defRank: def.rank,
    defModel: def.model,
    defAvatar: def.avatar,
    isWin: battleResult.isWin ? 1 : 0,
  };
  record(server, attacker, time, entry);
  record(server, defender, time, entry);
  if (battleResult.isWin) takePlace(server, attacker, place);
  return battleResult;
};

/** From here on up neighbours want the place. */
const envied = 1000;
/** One of so many who stand closest comes. */
const rivals = 5;

/** The closest first. */
const neighboursBelow = ({ world }: Server, place: number): Player[] =>
  Object.entries(worldNotes(world).holders).flatMap(([from, guid]) => {
    const holder = Number(from) > place ? world.players.get(guid) : undefined;
    return holder && isNeighbour(holder) ? [holder] : [];
  });

/** Fights out who has attacked the player since he last looked. */
export const catchUpAttacks = (server: Server, player: Player): void => {
  moveNeighbours(server);
  for (const { time, chance } of attacksSince(server, player, notes(player), day)) {
    const place = placeOf(server, player);
    if (!place || place > envied) continue;
    const attacker = chance.pick(neighboursBelow(server, place).slice(0, rivals));
    if (attacker) fightFor(server, attacker, place, chance, time);
  }
};

/** They also come to whoever plays on without a look at the mountain: he would keep his place for ever. */
export const defendPlace = newDay((server, player) => {
  if (isUnlocked(player, SYSYTEM_ID.qunyin)) catchUpAttacks(server, player);
});

/** The newest first. */
export const ladderLog = (server: Server, player: Player): LadderLog[] => {
  catchUpAttacks(server, player);
  const oldest = server.now() - logDays * day;
  return notes(player).log.flatMap(({ time, fight: entry }) => (time < oldest ? [] : [entry]));
};

// ---- prizes

export const ladderPrizes = handout('ladderPrizes', (server, player, place, { days, weeks }: ReturnType<typeof prizesDue>) => {
  const pay = (letter: string, prizes: readonly { readonly rank: string; readonly bonusesId: string }[], times: number) => {
    const gains = drawTimes(server, prizeOf(prizes, place)?.bonusesId ?? '', times);
    sendLetter(server, player, letter, { word: String(place), attaches: writeGains(gains) });
  };
  pay('ladderDay', server.tables.rows('Activities.704.dailyBonuses'), days);
  if (weeks) pay('ladderWeek', server.tables.rows('Activities.704.weekBonuses'), weeks);
});

/** Pays everybody once after a midnight, and after the one before Monday for the week too. */
export const payLadder = newPhase(midnights, server => {
  const due = prizesDue(server, worldNotes(server.world));
  if (!due.days) return;
  const places = Array.from({ length: lastPlace }, (_, above) => playersId(holderOf(server, above + 1)));
  ladderPrizes.begin(server, places, due);
});

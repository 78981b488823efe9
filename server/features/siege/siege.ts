import type { ClanCard, SiegeClan, SiegeMember } from '#generated/messages';
import { endurance } from '../../../src/tables/siege';
import { GrabCityState } from '../../../src/vocabulary/enums';
import { minute } from '../../core/clock';
import { refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Tables } from '../../core/tables';
import { type Player, shelf } from '../../core/world';
import { cardOf, summonedPet } from '../../player/card';
import { catchUp, isStranger } from '../../player/neighbours';

/** What the tables say of the siege as a whole. */
export const siegeRules = ({ finders }: Tables) => finders.getGrabCityRoot() ?? refuse('param_error');

/** One of those who hold a city, and what he does in one siege. */
export interface Defender {
  readonly guid: string;
  /** His post in the clan when the lists were closed. */
  readonly role: number;
  /** What he can still bear, from the start of a battle on until the city is rebuilt. */
  life?: { left: number; readonly most: number };
  /** When he can attack again. */
  restedAt: number;
  /** Of both battles together. */
  harm: number;
  /** How often he has given money, and the experience that all his gifts have brought the city. */
  donations: number;
  donated: number;
  hasPaid: boolean;
  /** For so many members who paid he has been rewarded; absent before the first time. */
  payAward?: number;
  /** Which clans he expects to come first, second and third. */
  guess: string[];
  hasClaimed: { place: boolean; clan: boolean; guess: boolean };
  /** He knows how the first battle has ended. */
  hasSeenResult: boolean;
}

/** The city of a clan, from the end of the sign-up on. Who leaves the clan later still fights for it. */
export interface City {
  readonly guid: string;
  readonly name: string;
  readonly flag: number;
  readonly serverId: number;
  readonly leaderName: string;
  readonly defenders: readonly Defender[];
  level: number;
  /** As it was when the battle began: what is given since then counts for the next one. */
  battleLevel: number;
  /** On the way to the next level. */
  exp: number;
  /** 1 for all, 2 for those who have come further; and the number of its group there. */
  stage: number;
  packet: number;
  /** Of this battle, or the last one: in all, from whom and to whom. */
  harm: number;
  defend: Record<string, number>;
  attack: Record<string, number>;
  burnsUntil: number;
  /** Its place in the first battle, and the points of all battles. */
  firstRank: number;
  score: number;
}

interface Siege {
  /** The midnight that began it; 0 before the first. */
  round: number;
  state: number;
  /** How many of its hours or minutes the neighbours have lived through, since the state has come. */
  lived: number;
  cities: City[];
}

export const freshSiege = (): Siege => ({ round: 0, state: GrabCityState.signUp, lived: 0, cities: [] });
const book = shelf('siege', freshSiege);
export const siegeOf = ({ world }: Server): Siege => book(world);

export const findCity = (server: Server, guid: string): City | undefined => siegeOf(server).cities.find(city => city.guid === guid);

/** Whoever fights for a city: nobody else has anything to do in the siege. */
export interface Fighter {
  readonly player: Player;
  readonly city: City;
  readonly defender: Defender;
}
export const fighterOf = (server: Server, player: Player): Fighter | undefined => {
  for (const city of siegeOf(server).cities) {
    const defender = city.defenders.find(({ guid }) => guid === player.info.base.guid);
    if (defender) return { player, city, defender };
  }
  return undefined;
};

/** Guests stay as they were when the lists were closed. */
const fightersIn = (server: Server, city: City): readonly Fighter[] =>
  city.defenders.flatMap(defender => {
    const player = server.world.players.get(defender.guid);
    return player ? [{ player: isStranger(player) ? player : catchUp(server, player), city, defender }] : [];
  });
export const allFighters = (server: Server): readonly Fighter[] => siegeOf(server).cities.flatMap(city => fightersIn(server, city));

export const powerOf = ({ info }: Player): number => Number(info.base.combatPower);
const powerIn = (server: Server, city: City): number => fightersIn(server, city).reduce((sum, { player }) => sum + powerOf(player), 0);

// Places

/** The clans of one group, those who have done the most harm first. */
export const groupOf = (server: Server, stage: number, packet: number): readonly City[] =>
  siegeOf(server)
    .cities.filter(city => city.stage === stage && city.packet === packet)
    .sort((one, other) => other.harm - one.harm || powerIn(server, other) - powerIn(server, one));
/** How many groups a stage has. */
export const groupsIn = (server: Server, stage: number): number =>
  new Set(siegeOf(server).cities.flatMap(city => (city.stage === stage ? city.packet : []))).size;

/** All clans by their points. */
export const citiesByScore = (server: Server): readonly City[] =>
  [...siegeOf(server).cities].sort((one, other) => other.score - one.score || other.harm - one.harm);

export const fightersByHarm = (server: Server): readonly Fighter[] =>
  allFighters(server)
    .filter(({ defender }) => defender.harm > 0)
    .sort((one, other) => other.defender.harm - one.defender.harm);

/** From 1 on; -1 for who is not among them. */
export const placeIn = <T>(list: readonly T[], isOwn: (entry: T) => boolean): number => list.findIndex(isOwn) + 1 || -1;

/** While it goes on, the place in the group counts; in the end that among all. */
const placeOf = (server: Server, city: City): number => {
  if (siegeOf(server).state === GrabCityState.over) return placeIn(citiesByScore(server), one => one === city);
  return city.harm ? placeIn(groupOf(server, city.stage, city.packet), one => one === city) : -1;
};

// The city

const levelRow = ({ tables }: Server, { level }: City) => tables.find('Activities.707.prepare', 'level', level);

const lifeOf = (server: Server, { player, city, defender }: Fighter): { readonly left: number; readonly most: number } => {
  if (defender.life) return defender.life;
  const most = Math.round(endurance * powerOf(player) * (1 + Number(levelRow(server, city)?.buff) / 100));
  return { left: most, most };
};

/** Everybody takes his post: from now on life is what is left of it. */
export const manWalls = (server: Server, city: City): void => {
  for (const fighter of fightersIn(server, city)) fighter.defender.life = { ...lifeOf(server, fighter) };
  Object.assign(city, { battleLevel: city.level, harm: 0, defend: {}, attack: {}, burnsUntil: 0 });
};
export const rebuild = (city: City): void => {
  for (const defender of city.defenders) delete defender.life;
  city.burnsUntil = 0;
};

/** Who defends a city now, counted from 1; 0 when nobody is left. */
export const presentIn = ({ defenders }: City): number => defenders.findIndex(({ life }) => !life || life.left > 0) + 1;

/** What is given to a city makes it grow, up to the highest level. */
export const strengthen = (server: Server, { city, defender }: Fighter, exp: number): void => {
  defender.donated += exp;
  city.exp += exp;
  const highest = server.tables.rows('Activities.707.prepare').length;
  for (let needed = 0; ; ) {
    needed = Number(levelRow(server, city)?.exp);
    if (city.exp < needed) return;
    if (city.level >= highest) {
      city.exp = needed;
      return;
    }
    city.exp -= needed;
    city.level++;
  }
};

/** One defender after the other bears it. Answers the harm that was done. */
export const strike = ({ city, defender }: Fighter, target: City, power: number, at: number): number => {
  let left = Math.round(power);
  for (const { life } of target.defenders) {
    if (!life) continue;
    const borne = Math.min(left, life.left);
    life.left -= borne;
    left -= borne;
  }
  const harm = Math.round(power) - left;
  defender.harm += harm;
  city.harm += harm;
  city.attack[target.guid] = (city.attack[target.guid] ?? 0) + harm;
  target.defend[city.guid] = (target.defend[city.guid] ?? 0) + harm;
  target.burnsUntil = at + minute;
  return harm;
};

// What clients are told

const harmList = (harms: Readonly<Record<string, number>>) => Object.entries(harms).map(([guid, harm]) => ({ guid, harm }));

/** Somebody can attack once a minute. */
const isRested = (server: Server, { restedAt }: Defender): boolean => restedAt <= server.now();

const memberRecord = (server: Server, fighter: Fighter, rankOf: number): SiegeMember => {
  const { player, defender } = fighter;
  const { left, most } = lifeOf(server, fighter);
  const { guid, name, combatPower, character, phase, appearance, avatar, mountType, mountSkin, title } = cardOf(player);
  return {
    guid,
    name,
    combatPower,
    character,
    phase,
    appearance,
    avatar,
    mountType,
    mountSkin,
    title,
    titleId: title,
    summonPet: summonedPet(player)?.protoId ?? 0,
    HP: left,
    maxHP: most,
    stamina: isRested(server, defender) ? 1 : 0,
    staminaRecover: defender.restedAt,
    donateCount: Number(siegeRules(server.tables).prepareCount) - defender.donations,
    donate: defender.donated,
    harm: defender.harm,
    rankOf,
    // Whoever has no place has nothing to claim.
    rankAward: defender.hasClaimed.place || rankOf < 1 ? 1 : 0,
    onPay: defender.hasPaid ? 1 : 0,
    payAward: defender.payAward,
    guessing: defender.guess,
    guessingId: guessedRow(server, defender),
    guessingAward: defender.hasClaimed.guess ? 1 : 0,
  };
};

/** A city as everybody sees it; `viewer` is told whether he has taken what his clan has won. */
export const cityRecord = (server: Server, city: City, viewer?: Player): SiegeClan => {
  const best = fightersByHarm(server);
  const playerInfo = fightersIn(server, city).map(fighter =>
    memberRecord(
      server,
      fighter,
      placeIn(best, ({ defender }) => defender === fighter.defender),
    ),
  );
  const { guid, name, leaderName, level, battleLevel, flag, serverId, stage, packet, firstRank, score, harm, burnsUntil } = city;
  const own = viewer && city.defenders.find(defender => defender.guid === viewer.info.base.guid);
  return {
    guid,
    name,
    leaderName,
    level,
    battleLevel,
    flag,
    serverId,
    stage,
    packet,
    score,
    harm,
    playerInfo,
    combatPower: String(powerIn(server, city)),
    EXP: city.exp,
    HP: playerInfo.reduce((sum, { HP }) => sum + HP, 0),
    maxHP: playerInfo.reduce((sum, { maxHP }) => sum + maxHP, 0),
    rankOf: placeOf(server, city),
    rankAward: own?.hasClaimed.clan ? 1 : 0,
    frastRank: firstRank,
    scoreRank: placeIn(citiesByScore(server), one => one === city),
    present: presentIn(city),
    fireTime: burnsUntil || undefined,
    defend: harmList(city.defend),
    attack: harmList(city.attack),
  };
};

/** How many of all who fight are so. */
export const countDefenders = (server: Server, isMeant: (defender: Defender) => boolean): number =>
  siegeOf(server).cities.reduce((sum, { defenders }) => sum + defenders.filter(isMeant).length, 0);

/** A clan in a list. */
export const cityCard = (server: Server, { guid, name, flag, serverId, leaderName, level, stage, score }: City): ClanCard => ({
  guid,
  clanId: guid,
  name,
  flag,
  serverId,
  leaderName,
  level,
  stage,
  score,
  guessingCount: countDefenders(server, ({ guess }) => guess.includes(guid)),
});

/** Tells somebody how the city that he fights for stands now. */
export const tellOwnCity = (server: Server, player: Player): void => {
  const city = fighterOf(server, player)?.city;
  if (city) server.tell(player.info.base.guid, 'siegeClanStateChage', { siegeClanState: cityRecord(server, city, player) });
};

/** Tells the members who are online what has become of their city, but for who has done it himself. */
export const tellCity = (server: Server, city: City, by?: Player): void => {
  const isHearing = ({ guid }: Defender) => server.isOnline(guid) && guid !== by?.info.base.guid;
  const hearing = city.defenders.filter(isHearing);
  if (!hearing.length) return;
  const record = cityRecord(server, city);
  for (const rankAward of [0, 1]) {
    const message = server.write('siegeClanStateChage', { siegeClanState: { ...record, rankAward } });
    for (const { guid, hasClaimed } of hearing) if (Number(hasClaimed.clan) === rankAward) server.pass(guid, message);
  }
};

// Guesses

const bestClans = 3;
/** The three best clans as it stands now. */
export const leadingCities = (server: Server): readonly City[] => citiesByScore(server).slice(0, bestClans);
/** The same, told once it is over. */
export const topCities = (server: Server): readonly City[] => (siegeOf(server).state === GrabCityState.over ? leadingCities(server) : []);

/** Their ids. */
export const guessingResult = (server: Server): string[] => topCities(server).map(({ guid }) => guid);

/** What a guess was worth: 1 and 2 for so many clans, 3 for all of them, 4 when their places are right too; 0 for nothing. */
export const guessedRow = (server: Server, { guess }: Defender, result = guessingResult(server)): number => {
  const hits = guess.filter(guid => result.includes(guid)).length;
  return hits === bestClans && result.every((guid, place) => guid === guess[place]) ? bestClans + 1 : hits;
};

import type { Sections } from '#generated/tables';
import { CLAN_ROLE, SYSYTEM_ID } from '../../src/vocabulary/constants/systems';
import { GrabCityState } from '../../src/vocabulary/enums';
import { Chance } from '../core/chance';
import { day, hour, minute } from '../core/clock';
import { type ErrorName, refuse } from '../core/handlers';
import type { Server } from '../core/server';
import { isNeighbour, type Player, shelf } from '../core/world';
import { phaseOf, timeOf } from './calendar';
import { clanOf, clans, leaderOf, membersOf, serverOf, standingOf } from './clans';
import { sendLetter } from './mails';
import { catchUp, luckOf, makeStrangers } from './neighbours';
import { listInPalace } from './palaces';
import { drawRewards, merge, writeGains } from './rewards';
import {
  allFighters,
  type City,
  citiesByScore,
  type Defender,
  type Fighter,
  fighterOf,
  fightersByHarm,
  freshSiege,
  groupOf,
  groupsIn,
  guessedRow,
  manWalls,
  placeIn,
  pouchOf,
  powerOf,
  presentIn,
  rebuild,
  siegeOf,
  siegeRules,
  strengthen,
  strike,
  tellCity,
  tokenGains,
} from './siege';
import { isUnlocked, needSystem, serverDay } from './systems';

// Who takes part

/** Clans of the other server: few people, but strong ones. Nothing but the siege knows them. */
interface Guest {
  readonly guid: string;
  readonly name: string;
  readonly flag: number;
  readonly members: readonly string[];
}
const guestBook = shelf('siegeGuests', (): { list: readonly Guest[] } => ({ list: [] }));

/** At least so many clans fight; more only when there are more of the players' own. */
const usualClans = 12;
export const clansEachServer = 12;
const guestSize = 5;
const groupSize = 6;

/** So many of them; whoever is missing comes now. */
const inviteGuests = (server: Server, count: number): readonly Guest[] => {
  const guests = guestBook(server.world);
  const missing = count - guests.list.length;
  if (missing > 0) {
    const taken = new Set([...clans(server).map(({ info }) => info.name), ...guests.list.map(({ name }) => name)]);
    const names = server.tables.findAll('Server.name', 'kind', 'clan').filter(({ name }) => !taken.has(name));
    const flags = server.tables.findAll('Clan.flag', 'type', '1');
    const strangers = makeStrangers(server, missing * guestSize);
    const invited = names.slice(-missing).map(({ name }, place) => ({
      name,
      guid: String(server.world.nextNumber()),
      flag: Number(flags[place % flags.length]?.id),
      members: strangers.filter((_, rank) => rank % missing === place).map(({ info }) => info.base.guid),
    }));
    guests.list = [...guests.list, ...invited];
  }
  return guests.list.slice(0, Math.max(0, count));
};

type Contender = Pick<City, 'guid' | 'name' | 'flag' | 'serverId' | 'leaderName'> & {
  readonly members: readonly { readonly guid: string; readonly role: number }[];
  readonly power: number;
};

/** The clans that take part, or would if the lists were closed now: the strongest first. */
export const contenders = (server: Server): readonly Contender[] => {
  const own = clans(server).map(({ clan, info: { guid, name, flag, combatPower } }): Contender => {
    const members = membersOf(server, clan).map(member => ({ guid: member.info.base.guid, role: standingOf(member).role }));
    const leaderName = leaderOf(server, clan)?.info.base.name ?? '';
    return { guid, name, flag, members, leaderName, serverId: serverOf(server, clan), power: Number(combatPower) };
  });
  const guests = inviteGuests(server, usualClans - own.length).map(({ guid, name, flag, members }): Contender => {
    const players = members.flatMap(id => server.world.players.get(id) ?? []).map(player => catchUp(server, player));
    const [leader] = players;
    return {
      ...{ guid, name, flag },
      members: members.map((id, place) => ({ guid: id, role: place ? CLAN_ROLE.member : CLAN_ROLE.leader })),
      leaderName: leader?.info.base.name ?? '',
      serverId: leader?.serverId ?? 0,
      power: players.reduce((sum, player) => sum + powerOf(player), 0),
    };
  });
  const all = [...own, ...guests].sort((one, other) => other.power - one.power);
  return all.slice(0, clansEachServer * new Set(all.map(({ serverId }) => serverId)).size);
};

/** Whoever has paid since the siege began helps his clan, also when that was before it had a city. */
const hasPaid = (server: Server, guid: string): boolean => {
  const player = server.world.players.get(guid);
  return player !== undefined && !isNeighbour(player) && pouchOf(player).paidRound === siegeOf(server).round;
};

const makeDefender = (server: Server, { guid, role }: Contender['members'][number]): Defender => ({
  ...{ guid, role, restedAt: 0, harm: 0, donations: 0, donated: 0, hasPaid: hasPaid(server, guid), guess: [] },
  ...{ hasClaimed: { place: false, clan: false, guess: false }, hasSeenResult: false },
});

/** Every clan gets a city, and they go in turn into their groups. */
const closeLists = (server: Server): void => {
  const list = contenders(server);
  const groups = Math.ceil(list.length / groupSize);
  siegeOf(server).cities = list.map(({ guid, name, flag, serverId, leaderName, members }, place) => ({
    ...{ guid, name, flag, serverId, leaderName, defenders: members.map(member => makeDefender(server, member)) },
    ...{ level: 1, battleLevel: 1, exp: 0, stage: 1, packet: 1 + (place % groups) },
    ...{ harm: 0, defend: {}, attack: {}, burnsUntil: 0, firstRank: 0, score: 0 },
  }));
};

// What the neighbours do unwatched

const neighboursIn = (server: Server): readonly Fighter[] => allFighters(server).filter(({ player }) => isNeighbour(player));

/** What somebody deals at a blow: his own power, give or take a tenth. */
export const blowOf = (player: Player, luck: { next(): number }): number => powerOf(player) * (0.9 + 0.2 * luck.next());

/** Not every clan is at its best in every battle: so many of a hundred blows are struck. */
const zealOf = ({ guid }: City, battle: number): number => new Chance(Number(guid) ^ battle).between(65, 100);

const fightMinute = (server: Server, at: number): void => {
  const { round, state } = siegeOf(server);
  for (const fighter of neighboursIn(server)) {
    const luck = luckOf(fighter.player, at);
    const target = luck.happens(zealOf(fighter.city, round + state)) && luck.pick(enemiesOf(server, fighter.city));
    if (target) strike(fighter, target, blowOf(fighter.player, luck), at);
  }
};
/** Cities of the same group that still stand. */
export const enemiesOf = (server: Server, city: City): readonly City[] =>
  siegeOf(server).cities.filter(
    other => other !== city && other.stage === city.stage && other.packet === city.packet && presentIn(other) > 0,
  );

const guess = (server: Server, { defender }: Fighter, luck: ReturnType<typeof luckOf>): void => {
  const open = siegeOf(server).cities.filter(({ stage }) => stage === 2);
  defender.guess = [1, 2, 3].flatMap(() => {
    const favourite = luck.weighted(open, ({ score, harm }) => score * harm + 1);
    return favourite ? open.splice(open.indexOf(favourite), 1).map(({ guid }) => guid) : [];
  });
};

const prepareHour = (server: Server, at: number): void => {
  const { prepareCount, prepareExp, highPrepareExp } = siegeRules(server.tables);
  for (const fighter of neighboursIn(server)) {
    const { defender, player } = fighter;
    const luck = luckOf(player, at);
    if (luck.happens(40) && defender.donations < Number(prepareCount)) {
      defender.donations++;
      strengthen(server, fighter, Number(prepareExp));
    }
    if (luck.happens(10)) strengthen(server, fighter, Number(highPrepareExp));
    if (luck.happens(1)) defender.hasPaid = true;
    if (siegeOf(server).state === GrabCityState.ready2 && luck.happens(10) && !defender.guess.length) guess(server, fighter, luck);
  }
};

const preparing = { pace: hour, live: prepareHour };
const fighting = { pace: minute, live: fightMinute };
const ways: Readonly<Record<number, typeof preparing>> = {
  [GrabCityState.ready1]: preparing,
  [GrabCityState.battle1]: fighting,
  [GrabCityState.ready2]: preparing,
  [GrabCityState.battle2]: fighting,
};

/** Brings the neighbours up to a moment of the present state. */
const liveOn = (server: Server, until: number): void => {
  const siege = siegeOf(server);
  const way = ways[siege.state];
  if (!way) return;
  const since = timeOf(server, 'siege', siege.round, siege.state);
  for (const due = Math.floor((until - since) / way.pace); siege.lived < due; siege.lived++)
    way.live(server, since + siege.lived * way.pace);
};

// What comes with each state

const beginBattle = (server: Server): void => {
  for (const city of siegeOf(server).cities) manWalls(server, city);
};

/** Every place in a group brings points. */
const countPoints = (server: Server): void => {
  for (const stage of [1, 2])
    for (let packet = 1; packet <= groupsIn(server, stage); packet++)
      for (const [place, city] of groupOf(server, stage, packet).entries())
        city.score += Number(server.tables.finders.getGrabCityCombatScore(stage, place + 1));
};

/** The better half of each group goes on to the second battlefield, two groups together. The cities are rebuilt. */
const endFirstBattle = (server: Server): void => {
  countPoints(server);
  const groups = Array.from({ length: groupsIn(server, 1) }, (_, place) => groupOf(server, 1, place + 1));
  for (const group of groups)
    for (const [place, city] of group.entries()) {
      city.firstRank = place + 1;
      if (place >= Math.ceil(group.length / 2)) continue;
      city.stage = 2;
      city.packet = Math.ceil(city.packet / 2);
    }
  for (const city of siegeOf(server).cities) rebuild(city);
};

/** Which of several values a column has for the age of the server. From 1 on. */
export const rewardLevel = (server: Server, player: Player): number => Math.min(3, 1 + Math.floor(serverDay(player, server) / 30));
export const atLevel = (server: Server, player: Player, values: string): string => {
  const all = values.split(';');
  return all[rewardLevel(server, player) - 1] ?? all.at(-1) ?? '0';
};

const bandOf = <R extends { readonly minRank: string; readonly maxRank: string }>(rows: readonly R[], place: number): R | undefined =>
  rows.find(({ minRank, maxRank }) => Number(minRank) <= place && place <= Number(maxRank));

/** Of a clan's place its leader has the most, then its elite and above. */
const sharesOf = (row: Sections['Activities.707.clanRank'], role: number): { readonly palace: string; readonly bonuses: string } => {
  if (role === CLAN_ROLE.leader) return { palace: row.leaderPalaceId, bonuses: row.leaderBonuseId };
  if (role >= CLAN_ROLE.elite) return { palace: row.viceLeaderPalaceId, bonuses: row.viceLeaderBonuseId };
  return { palace: row.PalaceId, bonuses: row.BonuseId };
};

interface Prize {
  readonly place: number;
  /** "0" for none. */
  readonly palace: string;
  readonly bonuses: string;
}

/** What somebody's own place has won; undefined without one. */
export const prizeOf = (server: Server, { player, defender }: Fighter): Prize | undefined => {
  const place = placeIn(fightersByHarm(server), one => one.defender === defender);
  const row = bandOf(server.tables.rows('Activities.707.rank'), place);
  return row && { place, palace: atLevel(server, player, row.palaceId), bonuses: atLevel(server, player, row.bonuseId) };
};
/** And that of his clan. */
export const clanPrizeOf = (server: Server, { player, city, defender }: Fighter): Prize | undefined => {
  const place = placeIn(citiesByScore(server), one => one === city);
  const row = bandOf(server.tables.rows('Activities.707.clanRank'), place);
  if (!row) return undefined;
  const { palace, bonuses } = sharesOf(row, defender.role);
  return { place, palace: atLevel(server, player, palace), bonuses: atLevel(server, player, bonuses) };
};

const house = (server: Server, { player }: Fighter, prize: Prize | undefined): void => {
  if (Number(prize?.palace)) listInPalace(server, player, Number(prize?.palace));
};

/** The places stand, and the titles go with them. */
const endSiege = (server: Server): void => {
  countPoints(server);
  for (const best of fightersByHarm(server).slice(0, 1)) house(server, best, prizeOf(server, best));
  for (const fighter of allFighters(server)) house(server, fighter, clanPrizeOf(server, fighter));
};

// What can be claimed

/** How many members of the clan have paid for something. */
export const payersIn = ({ defenders }: City): number => defenders.filter(({ hasPaid }) => hasPaid).length;
/** The rows of the clan's help that are reached and not claimed. */
export const helpFor = (server: Server, { city, defender }: Fighter): readonly Sections['Activities.707.task'][] =>
  server.tables
    .rows('Activities.707.task')
    .filter(({ number }) => Number(number) <= payersIn(city) && Number(number) > (defender.payAward ?? 0));

/** Whatever was not claimed comes by mail. */
const payOut = (server: Server): void => {
  for (const fighter of allFighters(server).filter(({ player }) => !isNeighbour(player))) {
    const { player, defender } = fighter;
    const { hasClaimed } = defender;
    const letters = [
      ['siegePlayer', hasClaimed.place ? undefined : prizeOf(server, fighter)],
      ['siegeClan', hasClaimed.clan ? undefined : clanPrizeOf(server, fighter)],
    ] as const;
    for (const [id, prize] of letters)
      if (prize) sendLetter(server, player, id, { word: String(prize.place), attaches: writeGains(drawRewards(server, prize.bonuses)) });
    const help = helpFor(server, fighter);
    const guessed = hasClaimed.guess ? undefined : server.tables.find('Activities.707.guess', 'id', guessedRow(server, defender));
    const gains = [...help, ...(guessed ? [guessed] : [])].flatMap(({ bonusesId }) => drawRewards(server, bonusesId));
    gains.push(...help.flatMap(({ activityItem }) => tokenGains(activityItem)));
    if (gains.length) sendLetter(server, player, 'siegeRest', { attaches: writeGains(merge(gains)) });
  }
};

const course = [
  { state: GrabCityState.signUp },
  { state: GrabCityState.ready1, begin: closeLists },
  { state: GrabCityState.battle1, begin: beginBattle },
  { state: GrabCityState.ready2, begin: endFirstBattle },
  { state: GrabCityState.battle2, begin: beginBattle },
  { state: GrabCityState.over, begin: endSiege },
  { state: GrabCityState.close, begin: payOut },
] as const;

const stepOf = (state: number): number => course.findIndex(step => step.state === state);

/** One state after the other comes, however late. None comes twice when the clock is set back. */
const advance = (server: Server, to: number): void => {
  const siege = siegeOf(server);
  while (stepOf(siege.state) < stepOf(to)) {
    const next = course[stepOf(siege.state) + 1];
    if (!next) return;
    liveOn(server, timeOf(server, 'siege', siege.round, next.state));
    // Places in the end count differently, so the state has to stand before anything is won by them.
    if (next.state !== GrabCityState.close) Object.assign(siege, { state: next.state, lived: 0 });
    if ('begin' in next) next.begin(server);
    siege.state = next.state;
  }
  liveOn(server, server.now());
};

const isOpenFor = (player: Player): boolean => !isNeighbour(player) && isUnlocked(player, SYSYTEM_ID.GrabCity);

/** Takes the siege up where it was left, and brings it to the present. */
export const turnSiege = (server: Server): void => {
  const players = [...server.world.players.values()].filter(isOpenFor);
  if (!players.length) return;
  const { state, round } = phaseOf(server, 'siege');
  const siege = siegeOf(server);
  // On a clock that was put right by a little, the last siege does not come back.
  const early = timeOf(server, 'siege', siege.round, GrabCityState.signUp) - server.now();
  if (early > 0 && early < day) return;
  const isFirst = !siege.round;
  const before = siege.state;
  if (siege.round !== round) {
    if (!isFirst) advance(server, GrabCityState.close);
    // Nobody has come to one that was over before the first player was ready for it.
    Object.assign(siege, freshSiege(), { round, ...(isFirst && state === GrabCityState.close && { state }) });
  }
  advance(server, state);
  if (isFirst || before === siege.state) return;
  for (const { info } of players) server.tell(info.base.guid, 'siegeStateChage', { state: siege.state });
  for (const city of siege.cities) tellCity(server, city);
};

// Who may do what now

/** What is refused outside of its states, and why. */
const reasons: Readonly<Record<number, ErrorName>> = {
  [GrabCityState.signUp]: 'siege_apply',
  [GrabCityState.ready1]: 'siege_prepare',
  [GrabCityState.battle1]: 'siege_fight',
  [GrabCityState.ready2]: 'siege_prepare',
  [GrabCityState.battle2]: 'siege_fight',
};

/** Brings the siege to the present, and refuses what is not done in it now. */
export const needState = (server: Server, player: Player, ...states: readonly number[]): void => {
  needSystem(player, SYSYTEM_ID.GrabCity);
  turnSiege(server);
  const { state } = siegeOf(server);
  if (!states.includes(state)) refuse(reasons[state] ?? 'siege_not_state');
};
export const running = [
  GrabCityState.signUp,
  GrabCityState.ready1,
  GrabCityState.battle1,
  GrabCityState.ready2,
  GrabCityState.battle2,
  GrabCityState.over,
];
export const afterSignUp = running.slice(1);

export const needFighter = (server: Server, player: Player, ...states: readonly number[]): Fighter => {
  needState(server, player, ...states);
  return fighterOf(server, player) ?? refuse(clanOf(server, player) ? 'not_eligibility' : 'siege_player_not_clan');
};

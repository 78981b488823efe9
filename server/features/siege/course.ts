/*
 * Drives the siege through its states and makes up for what the neighbours did in the time that
 * passed. needState calls turnSiege, which takes from here what begins with each state and, in
 * liveOn, how hours of preparation and minutes of battle are lived. All of it works on the record
 * from siegeOf, where lived counts the steps already taken in the present state. needFighter
 * builds on needState, so a fighter is looked up only once the siege is up to date.
 */
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { GrabCityState } from '../../../src/vocabulary/enums';
import { Chance } from '../../core/chance';
import { hour, minute } from '../../core/clock';
import { type ErrorName, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import { isNeighbour, type Player } from '../../core/world';
import { timeOf } from '../../player/calendar';
import { clanOf } from '../../player/clans';
import { course } from '../../player/course';
import { luckOf } from '../../player/neighbours';
import { isUnlocked, needSystem } from '../../player/systems';
import { siegeDays } from './calendar';
import { closeLists } from './clans';
import { giveTitles, payOut } from './prizes';
import {
  allFighters,
  type City,
  type Fighter,
  fighterOf,
  freshSiege,
  groupOf,
  groupsIn,
  manWalls,
  powerOf,
  presentIn,
  rebuild,
  siegeOf,
  siegeRules,
  strengthen,
  strike,
  tellCity,
} from './siege';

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
    // The zeal is seeded by clan and battle, so it stays the same for all minutes of one battle
    // and differs between clans. Without a standing enemy there is no target and no blow.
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
  // The filter makes a new array, so taking favourites out of it below leaves the siege's own
  // cities alone.
  const open = siegeOf(server).cities.filter(({ stage }) => stage === 2);
  defender.guess = [1, 2, 3].flatMap(() => {
    // The added 1 gives a city without points or harm a chance too. Each favourite is removed once
    // picked, so the guesses differ, and there are fewer than three if fewer cities are left.
    const favourite = luck.weighted(open, ({ score, harm }) => score * harm + 1);
    return favourite ? open.splice(open.indexOf(favourite), 1).map(({ guid }) => guid) : [];
  });
};

const prepareHour = (server: Server, at: number): void => {
  const { prepareCount, prepareExp, highPrepareExp } = siegeRules(server.tables);
  for (const fighter of neighboursIn(server)) {
    const { defender, player } = fighter;
    const luck = luckOf(player, at);
    // Only this ordinary step counts against prepareCount; the higher one below has no such limit.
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

const liveOn = (server: Server, until: number): void => {
  const siege = siegeOf(server);
  const way = ways[siege.state];
  if (!way) return;
  const since = timeOf(server, siegeDays, siege.round, siege.state);
  // Only whole steps are lived, and the rest waits for the next call. At 150 minutes into a
  // preparation two steps are due, at 0 and 60 minutes; a second call at that moment does nothing.
  for (const due = Math.floor((until - since) / way.pace); siege.lived < due; siege.lived++)
    way.live(server, since + siege.lived * way.pace);
};

// What comes with each state

const beginBattle = (server: Server): void => {
  // Hours were counted until now and minutes follow. Eight hours left over from the first
  // preparation would swallow the first eight minutes of battle.
  siegeOf(server).lived = 0;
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
  // Points come first, while the cities still stand in the groups in which they fought.
  countPoints(server);
  // All groups are gathered before any city moves, because the loop changes the stage and packet
  // by which they are found.
  const groups = Array.from({ length: groupsIn(server, 1) }, (_, place) => groupOf(server, 1, place + 1));
  for (const group of groups)
    for (const [place, city] of group.entries()) {
      city.firstRank = place + 1;
      // The half is rounded up: of five cities three go on. The others keep stage 1 but have their
      // firstRank already.
      if (place >= Math.ceil(group.length / 2)) continue;
      city.stage = 2;
      // Groups 1 and 2 become 1, groups 3 and 4 become 2.
      city.packet = Math.ceil(city.packet / 2);
    }
  // The battle lasts 30 minutes and the next preparation has 23 whole hours, so a count left at 30
  // would let no hour be lived.
  siegeOf(server).lived = 0;
  for (const city of siegeOf(server).cities) rebuild(city);
};

/** The places stand, and the titles go with them. */
const endSiege = (server: Server): void => {
  countPoints(server);
  giveTitles(server);
};

const isOpenFor = (player: Player): boolean => !isNeighbour(player) && isUnlocked(player, SYSYTEM_ID.GrabCity);

export const turnSiege = course(siegeDays, {
  notesOf: siegeOf,
  mayCome: isOpenFor,
  paysAbsent: true,
  fresh: freshSiege,
  begin: {
    [GrabCityState.ready1]: closeLists,
    [GrabCityState.battle1]: beginBattle,
    [GrabCityState.ready2]: endFirstBattle,
    [GrabCityState.battle2]: beginBattle,
    [GrabCityState.over]: endSiege,
    [GrabCityState.close]: payOut,
  },
  liveOn,
  tell(server, players, hasMissedEnd) {
    const { state, cities } = siegeOf(server);
    // Whoever missed the end hears of the close first, then of the present state.
    for (const own of hasMissedEnd ? [GrabCityState.close, state] : [state]) server.tellEach(players, 'siegeStateChage', { state: own });
    for (const city of cities) tellCity(server, city);
  },
});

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
  // Read only after turnSiege, which may have moved the siege on.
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
  // Defenders are fixed when the lists close, so somebody who joined his clan later has a clan but
  // no place in the siege, and gets a different refusal from a player without a clan.
  return fighterOf(server, player) ?? refuse(clanOf(server, player) ? 'not_eligibility' : 'siege_player_not_clan');
};

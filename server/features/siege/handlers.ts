/*
 * Answers a client's questions and moves during a siege: the picture he opens with, the rank
 * lists, gifts for his city, attacks and weapons. Handlers that act for a clan member begin with
 * needFighter, hand it the states in which they may run, and work on the city and defender it
 * returns. An attack goes from the choice of a target through payment and strike to the messages
 * about the cities hit, and the city records are read last so that the reply shows how things
 * stand afterwards. Players who rest are held in one appointment book, filled by the opening
 * picture and by an attack.
 */
import type { GrabCityPlayer } from '#generated/messages';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { GrabCityState } from '../../../src/vocabulary/enums';
import { Appointments, minute } from '../../core/clock';
import { handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import { hurry, phaseOf, timeOf } from '../../player/calendar';
import { rankedCard } from '../../player/card';
import { clanOf } from '../../player/clans';
import { watchWorld } from '../../player/day';
import { mostListed } from '../../player/neighbours';
import { giveRewards } from '../../player/rewards';
import { isUnlocked } from '../../player/systems';
import { changeValue } from '../../player/values';
import { siegeDays } from './calendar';
import { contenders } from './clans';
import { afterSignUp, blowOf, enemiesOf, needFighter, needState, running, turnSiege } from './course';
import { activityItem, addTokens, pouchOf, spendToken, tokenPlace } from './pouch';
import { atLevel, rewardLevel } from './prizes';
import {
  type City,
  citiesByScore,
  cityCard,
  cityRecord,
  countDefenders,
  type Fighter,
  fighterOf,
  fightersByHarm,
  findCity,
  groupOf,
  groupsIn,
  guessedRow,
  guessingResult,
  placeIn,
  powerOf,
  presentIn,
  siegeOf,
  siegeRules,
  strengthen,
  strike,
  tellCity,
  tellOwnCity,
  topCities,
} from './siege';
import { towerRecord } from './tower';

/**
 * Listed in the order in which a siege runs through them. The numbers behind them run from 1 to 6
 * and then fall to 0 for close, so comparing them as numbers does not tell which comes later.
 */
const { signUp, ready1, battle1, ready2, battle2, over, close } = GrabCityState;

/** Each a start and an end. */
const timesOf = (server: Server): GrabCityPlayer['timeList'] => {
  const { round } = phaseOf(server, siegeDays);
  const span = (from: number, to: number) => [from, to].map(state => timeOf(server, siegeDays, round, state));
  // The whole siege ends one step before close begins, so that its last moment does not overlap
  // with the closed state.
  const [start = 0, end = 0] = span(signUp, close);
  return {
    activityTime: [start, end - 1],
    applyTime: span(signUp, ready1),
    firstPrepareTime: span(ready1, battle1),
    firstFightTime: span(battle1, ready2),
    secondPrepareTime: span(ready2, battle2),
    secondFightTime: span(battle2, over),
  };
};

/** Every attack finds a charm; whoever beats a defender finds more, and now and then something better. */
const spoils = { each: '4,1', fallen: '4,3', lucky: '1,1;3,1', weapon: '4,3' } as const;
/**
 * Asked after a defender has fallen, so about one fall in four adds a tally and a brick to the
 * three charms.
 */
const luckyPercent = 25;

/**
 * These appointments are not part of the saved world. After a restart they are booked again from
 * restedAt, as soon as the player opens the siege.
 */
const rests = new Appointments();
/** Whoever still rests hears when he can go on. */
const awaitRest = (server: Server, { player, defender }: Fighter): void => {
  // The server's clock counts seconds and the appointment wants milliseconds: with 45 seconds left
  // it is made for 45,000 from now. Nothing is booked once the rest is over.
  const left = defender.restedAt - server.now();
  if (left > 0) rests.make(server.clock, player, () => tellOwnCity(server, player), 1000 * left);
};

/**
 * The checks go from the general to the particular: no such city, his own city, a city of another
 * group, and last a city of his group that is no longer among his enemies. The first that fails
 * gives the reason he is told.
 */
const openTarget = (server: Server, own: City, guid: string | undefined): City => {
  const target = findCity(server, guid ?? '') ?? refuse('siege_not_clan');
  if (target === own) refuse('param_error');
  // Both have to match, because group numbers start again on each stage: there is a group 1 on
  // stage 1 and another on stage 2.
  if (target.stage !== own.stage || target.packet !== own.packet) refuse('siege_not_group');
  if (!enemiesOf(server, own).includes(target)) refuse('siege_clan_is_destroy');
  return target;
};

/** The bolt hits whom the player names, the fire as many cities at random. */
const fireTargets = 3;
const targetsOf = (server: Server, own: City, skill: number, guid: string | undefined): readonly City[] => {
  if (skill === 1) return [openTarget(server, own, guid)];
  // A copy, since the loop below takes cities out of it.
  const enemies = [...enemiesOf(server, own)];
  if (!enemies.length) refuse('siege_clan_is_destroy');
  // Drops one city at random until three are left: of five enemies two go, while three or fewer
  // are all hit.
  while (enemies.length > fireTargets) enemies.splice(server.chance.between(0, enemies.length - 1), 1);
  return enemies;
};

export const siege = handlers({
  siegeGetDatail({ server, player }) {
    turnSiege(server);
    const { state, round, cities } = siegeOf(server);
    // Once the siege is closed nobody counts as a fighter, so the reply carries no city and a rank
    // of 0.
    const own = state === close ? undefined : fighterOf(server, player);
    if (own) awaitRest(server, own);
    const { tokens, gifts, likedRound } = pouchOf(player);
    // There is a champion to show only when both battles are over; if nobody fought, the list is
    // empty and he stays undefined.
    const [champion] = state === over ? fightersByHarm(server) : [];
    // Hundreds have guessed: the result is not looked up for each of them.
    const result = guessingResult(server);
    // During sign-up there are no cities yet, so the servers come from the clans that would take
    // part. The set below puts the player's own server first and drops repeats.
    const servers = (cities.length ? cities : contenders(server)).map(({ serverId }) => serverId);
    return {
      state: isUnlocked(player, SYSYTEM_ID.GrabCity) ? state : close,
      timeList: timesOf(server),
      serverList: [...new Set([player.serverId, ...servers])],
      clanState: own && cityRecord(server, own.city, player),
      selfRank: own ? own.city.defenders.indexOf(own.defender) + 1 : 0,
      playerInfo: {
        activityItem: [...tokens],
        giftLog: gifts,
        praiseAward: likedRound && likedRound === round ? 1 : 0,
        ...towerRecord(player),
      },
      bonusesLevel: rewardLevel(server, player),
      initial: groupsIn(server, 1),
      advanced: groupsIn(server, 2),
      playerChampion: champion && { guid: champion.defender.guid },
      clanTopThree: topCities(server).map(city => cityCard(server, city)),
      guessingResult: result,
      guessingCount: server.tables
        .rows('Activities.707.guess')
        .map(({ id }) => countDefenders(server, defender => guessedRow(server, defender, result) === Number(id))),
    };
  },
  /** 1 once, for who has not seen yet how the first battle has ended for his clan. */
  siegeState({ server, player }) {
    const { defender } = needFighter(server, player, ready2);
    const state = defender.hasSeenResult ? 0 : 1;
    defender.hasSeenResult = true;
    return { state };
  },

  siegeClanCombatPowerRank({ server, player }) {
    needState(server, player, ...running);
    // Nothing is sorted here: the rank is the position in contenders, counted from one.
    const rankList = contenders(server).map(({ guid, name, flag, leaderName, serverId, power }, place) => ({
      guid,
      name,
      flag,
      leaderName,
      serverId,
      combatPower: String(power),
      rankOf: place + 1,
    }));
    const own = clanOf(server, player)?.info;
    // A clan that is not among the contenders is still shown by name and flag, but without a rank.
    // A player without a clan gets blanks.
    const selfClan = rankList.find(({ guid }) => guid === own?.guid) ?? { name: own?.name ?? '', flag: own?.flag ?? 0 };
    return { rankList, selfClan };
  },
  siegeGroupScoreClanRank({ server, player }) {
    const { city } = needFighter(server, player, ...afterSignUp);
    const rankList = citiesByScore(server).map((one, place) => ({ ...cityCard(server, one), rankOf: place + 1 }));
    return { rankList, selfClan: rankList.find(({ guid }) => guid === city.guid) ?? cityCard(server, city) };
  },
  siegegroupPlayerRank({ server, player }) {
    needState(server, player, ...running);
    const best = fightersByHarm(server);
    // Looked up in the full list before it is cut to the first few, so that somebody far down
    // still learns his place.
    const rankOf = placeIn(best, one => one.player === player);
    return {
      rankList: best.slice(0, mostListed).map(({ player: one, defender: { harm } }, place) => ({
        harm,
        ...rankedCard({ player: one, score: harm, rank: place + 1 }),
      })),
      selfPlayerInfo: { rankOf, harm: fighterOf(server, player)?.defender.harm ?? 0 },
    };
  },
  siegeGroupPacketClanRank({ server, player }, { stage, packet }) {
    needState(server, player, ...afterSignUp);
    // The others have gone on fighting: his own city is told anew with those of its group.
    tellOwnCity(server, player);
    return { rankList: groupOf(server, stage, packet).map(city => cityRecord(server, city, player)) };
  },

  /** 0 gives money once, anything else so many bricks. */
  siegeDonate({ server, player, tables }, { amount }) {
    const fighter = needFighter(server, player, ready1, battle1, ready2, battle2);
    const { city, defender } = fighter;
    const { prepareCount, prepareExp, prepareBonuseId, highPrepareExp, highPrepareBonuseId } = siegeRules(tables);
    // Zero passes and means money. A negative number must not get through, as spendToken would
    // then add bricks instead of taking them.
    if (!Number.isInteger(amount) || amount < 0) refuse('param_error');
    if (amount) spendToken(player, tokenPlace.brick, amount, 'item_num_no_enough');
    else {
      // Counts gifts of money alone; bricks are limited by how many he owns.
      if (defender.donations >= Number(prepareCount)) refuse('siege_not_donateCount');
      // The price belongs to the gift about to be made, so the first one looks up 1. The count
      // goes up after paying, otherwise the price of the following gift would be asked.
      changeValue(server, player, 'money', -tables.finders.getGrabCityPreCost(defender.donations + 1));
      defender.donations++;
    }
    strengthen(server, fighter, amount ? amount * Number(highPrepareExp) : Number(prepareExp));
    // The reward is repeated for each brick: three bricks give the same id three times, joined by
    // dashes.
    const ids = amount ? Array.from({ length: amount }, () => highPrepareBonuseId) : [prepareBonuseId];
    const bonusesResult = giveRewards(server, player, ids.join('-'));
    tellCity(server, city, player);
    return { clanState: cityRecord(server, city, player), activityItem: activityItem(player), bonusesResult };
  },

  /** Costs stamina, or a tally as long as it has not come back. */
  siegeBattle({ server, player, tables, chance }, { battleClanId }) {
    const fighter = needFighter(server, player, battle1, battle2);
    // The target is settled before anything is paid, so a refused attack costs neither stamina nor
    // a tally.
    const target = openTarget(server, fighter.city, battleClanId);
    // An attack paid with a tally leaves restedAt alone, so it does not make the running rest any
    // longer.
    if (fighter.defender.restedAt > server.now()) spendToken(player, tokenPlace.tally, 1, 'siege_not_stamina');
    else {
      // Has to be set before awaitRest, which reads it to find out how long to wait.
      fighter.defender.restedAt = server.now() + minute;
      awaitRest(server, fighter);
    }
    // Which defender stands in front, taken before the blow. If it differs afterwards, that
    // defender has fallen and the next has stepped up, or the city is lost.
    const before = presentIn(target);
    const harm = strike(fighter, target, blowOf(player, chance), server.now());
    const hasFallen = presentIn(target) !== before;
    // The spoils for a fall replace the usual ones: three charms, not four.
    addTokens(player, hasFallen ? spoils.fallen : spoils.each);
    if (hasFallen && chance.happens(luckyPercent)) addTokens(player, spoils.lucky);
    const { killBonusesId } = siegeRules(tables);
    const bonusesResult = giveRewards(server, player, hasFallen ? atLevel(server, player, killBonusesId) : '0');
    tellCity(server, target);
    return {
      battleClanState: cityRecord(server, target, player),
      harm,
      bonusesResult,
      activityItem: activityItem(player),
      clanState: cityRecord(server, fighter.city, player),
    };
  },
  /** A weapon does twice the harm of its master, to one city or to several together. */
  siegeSkill({ server, player, tables }, { skill, battleClanId }) {
    const fighter = needFighter(server, player, battle1, battle2);
    const { bonusId } = tables.find('Activities.707.skill', 'id', skill) ?? refuse('param_error');
    // Chosen before the command is spent, so a weapon without a target costs nothing. The list is
    // never empty here, which the division below relies on.
    const targets = targetsOf(server, fighter.city, skill, battleClanId);
    spendToken(player, tokenPlace.command, 1, 'item_num_no_enough');
    // With a power of 600 one city takes 1200, and three cities take 400 each.
    const share = (2 * powerOf(player)) / targets.length;
    const harms = targets.map(target => strike(fighter, target, share, server.now()));
    for (const target of targets) tellCity(server, target);
    addTokens(player, spoils.weapon);
    return {
      // The same number flies over all of them.
      harm: Math.max(...harms),
      battleList: targets.map(target => cityRecord(server, target, player)),
      bonusesResult: giveRewards(server, player, bonusId),
      activityItem: activityItem(player),
      clanState: cityRecord(server, fighter.city, player),
    };
  },

  /** For tests. */
  siegeNextState({ server }) {
    hurry(server, siegeDays);
    watchWorld(server);
    return undefined;
  },
});

/*
 * Gives players what a siege offers besides fighting: packs, help for clans whose members pay,
 * prizes for places and guesses, and the tower. Claims follow one pattern: check the state, find
 * what is due, refuse if there is nothing or it was taken already, mark it, then give it. The
 * marks lie on the defender for whatever belongs to one siege, and in the pouch for what outlasts
 * it. Purchases with money do not come through the handlers but through the seller and the
 * counter, which tell the client by message.
 */
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { GrabCityState } from '../../../src/vocabulary/enums';
import { handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { spendAdvert } from '../../player/adverts';
import { counter, seller } from '../../player/offers';
import { giveGains, giveRewards } from '../../player/rewards';
import { isUnlocked } from '../../player/systems';
import { changeValue } from '../../player/values';
import { afterSignUp, needFighter, needState, running } from './course';
import { openPack, packKind, packsLeft } from './packs';
import { activityItem, addTokens, pouchOf } from './pouch';
import { clanPrizeOf, helpFor, prizeOf } from './prizes';
import { fighterOf, fightersByHarm, findCity, guessedRow, siegeOf, siegeRules, tellCity } from './siege';
import { climb, openChest, searchTower, towerOf, towerRecord } from './tower';

/** The packs that cost money. */
export const siegeOffers = seller((server, player, { id }) => {
  // For a pack that costs money, param is the id of the offer in the pay table; for one that costs
  // jade it is the price.
  const pack = server.tables.findAll('Activities.707.gift', 'type', packKind.money).find(({ param }) => param === String(id));
  const row = pack && server.tables.find('Pay.pay', 'id', id);
  if (!row || !isUnlocked(player, SYSYTEM_ID.GrabCity)) return undefined;
  return {
    row,
    left: siegeOf(server).state === GrabCityState.close ? 0 : packsLeft(player, pack),
    // There is no siege request to reply to when a purchase goes through, so the opened pack is
    // sent as a message.
    give: () => server.tell(player.info.base.guid, 'siegeOnPayMoney', openPack(server, player, pack)),
  };
});

/** Whoever pays for anything helps his clan. */
export const siegePayers = counter((server, player, fen) => {
  const { round, state } = siegeOf(server);
  if (fen <= 0 || state === GrabCityState.close) return;
  // Noted before the fighter is looked up, because during sign-up there are no cities yet. The
  // payment then still counts once the lists are closed.
  pouchOf(player).paidRound = round;
  const fighter = fighterOf(server, player);
  // A member counts once for his clan, however often he pays.
  if (!fighter || fighter.defender.hasPaid) return;
  fighter.defender.hasPaid = true;
  tellCity(server, fighter.city);
});

/**
 * The keys are also those of hasClaimed, so one kind finds both the prize and its mark.
 */
const prizes = { place: prizeOf, clan: clanPrizeOf } as const;
const claimPrize = (server: Server, player: Player, kind: keyof typeof prizes) => {
  const fighter = needFighter(server, player, GrabCityState.over);
  const { hasClaimed } = fighter.defender;
  const prize = prizes[kind](server, fighter);
  if (!prize || hasClaimed[kind]) refuse('clan_no_reward_claim');
  hasClaimed[kind] = true;
  return { bonusesResult: giveRewards(server, player, prize.bonuses) };
};

export const siegeRewards = handlers({
  siegeGift({ server, player, tables }, { id }) {
    needState(server, player, ...running);
    const pack = tables.find('Activities.707.gift', 'id', id) ?? refuse('param_error');
    // Nothing left can mean that the limit is reached or that the pack which unlocks this one was
    // not taken today.
    if (!packsLeft(player, pack)) refuse('turntable_gift_max_count');
    // Payment comes before the pack is opened, so a refusal leaves log and tokens as they were.
    // Packs for money end in the last branch and are refused here.
    if (pack.type === packKind.jade) changeValue(server, player, 'stone', -Number(pack.param));
    else if (pack.type === packKind.advert) spendAdvert(player);
    else if (pack.type !== packKind.free) refuse('param_error');
    return openPack(server, player, pack);
  },
  /** All that the clan has earned since the last time. */
  siegePayAward({ server, player }) {
    const fighter = needFighter(server, player, ...afterSignUp);
    const rows = helpFor(server, fighter);
    if (!rows.length) refuse('clan_no_reward_claim');
    // Remembers the highest step paid out. With steps at 1, 3 and 5 and three payers, the first
    // two are paid and 3 is kept; later only the step at 5 is still due. The rows have to be read
    // before this changes.
    fighter.defender.payAward = Math.max(...rows.map(({ number }) => Number(number)));
    for (const row of rows) addTokens(player, row.activityItem);
    const bonusesResult = giveRewards(server, player, rows.map(({ bonusesId }) => bonusesId).join('-'));
    return { bonusesResult, activityItem: activityItem(player), payAward: fighter.defender.payAward };
  },

  /** Three clans of the second battlefield; empty where he has no idea. */
  siegeGuessing({ server, player }, { guessing }) {
    const { defender } = needFighter(server, player, GrabCityState.ready2);
    const named = guessing.filter(Boolean);
    const isOpen = (guid: string) => findCity(server, guid)?.stage === 2;
    // There must be three entries, but blanks are allowed. Naming one clan twice leaves two names
    // and a set of one, so it is refused, as is any clan that is not on the second stage.
    if (guessing.length !== 3 || new Set(named).size < named.length || !named.every(isOpen)) refuse('param_error');
    // A later guess replaces the earlier one as long as this state lasts.
    defender.guess = [...guessing];
    return undefined;
  },
  siegeGuessingAward({ server, player, tables }) {
    const { defender } = needFighter(server, player, GrabCityState.over);
    const row = tables.find('Activities.707.guess', 'id', guessedRow(server, defender));
    if (!row || defender.hasClaimed.guess) refuse('clan_no_reward_claim');
    defender.hasClaimed.guess = true;
    return { bonusesResult: giveRewards(server, player, row.bonusesId), activityItem: activityItem(player) };
  },

  siegeRankAward: ({ server, player }) => claimPrize(server, player, 'place'),
  siegeClanRankAward: ({ server, player }) => claimPrize(server, player, 'clan'),

  /** Once a siege, for whoever has done the most harm. */
  siegePraiseAward({ server, player, tables }) {
    // Asks for the state and not for a fighter, so players without a city can do this too.
    needState(server, player, GrabCityState.over);
    const { round } = siegeOf(server);
    const pouch = pouchOf(player);
    // The round is remembered instead of a plain yes, so the next siege opens this again without
    // any reset.
    if (pouch.likedRound === round || !fightersByHarm(server).length) refuse('clan_no_reward_claim');
    pouch.likedRound = round;
    const { likeReward, likeBonuseId } = siegeRules(tables);
    const stone = Number(likeReward);
    changeValue(server, player, 'stone', stone);
    return { bonusesResult: giveRewards(server, player, likeBonuseId), stone, praiseAward: 1 };
  },

  siegeTowerOpen({ server, player }, { site }) {
    needFighter(server, player, ...afterSignUp);
    // Sites count from 1. A closed chest is false and passes, while site 10 has no entry at all
    // and is refused.
    const isOpen = towerOf(player).opened[site - 1] ?? refuse('param_error');
    if (isOpen) refuse('siege_tower_is_open');
    const bonusesResult = [giveGains(server, player, openChest(server, player, site))];
    return { ...towerRecord(player), bonusesResult, activityItem: activityItem(player) };
  },
  /** Whoever has climbed once can let others search. */
  siegeTowerAllOpen({ server, player }) {
    needFighter(server, player, ...afterSignUp);
    // On the first tier the chests have to be opened one by one.
    if (towerOf(player).tier < 2) refuse('siege_tower_not_next');
    const bonusesResult = [giveGains(server, player, searchTower(server, player))];
    return { ...towerRecord(player), bonusesResult, activityItem: activityItem(player) };
  },
  siegeTowerNext({ server, player }) {
    needFighter(server, player, ...afterSignUp);
    if (!towerOf(player).isWayOpen) refuse('siege_tower_not_next');
    climb(player);
    return towerRecord(player);
  },
});

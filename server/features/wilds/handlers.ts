/*
 * Answers what players ask of the wilds event: its state, enrolling, rewards for tasks and ranks,
 * both rankings and the like. The handlers share the record that entrantOf gives and change it in
 * place. Checks come before any mark or reward, since refuse ends the call. Where an event may
 * have to be turned over, turnWilds goes ahead of the phase check and of reading records.
 */
import { ConquestState } from '../../../src/vocabulary/enums';
import { handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import { hurry, phaseOf } from '../../player/calendar';
import { contenderCard } from '../../player/card';
import { cardOfClan, clanCards, findClan, serverOf } from '../../player/clans';
import { watchWorld } from '../../player/day';
import { between } from '../../player/neighbours';
import { giveRewards } from '../../player/rewards';
import { changeValue } from '../../player/values';
import { wildsDays } from './calendar';
import {
  basketOf,
  clanStandingOf,
  entrantOf,
  isEnrolled,
  ownClanPlace,
  putInBasket,
  taskStatus,
  wildsBoard,
  wildsClans,
  wildsPlaceOf,
  wildsTasks,
} from './conquest';
import { enrol, lastWinners, prizeOf, turnWilds, wildsTimes } from './course';
import { fieldRecordOf } from './sight';

/** The battlefield: the first of the scenes has room for everybody. */
const sceneId = 1;

/**
 * Asks the calendar anew at each call, so a check made after turnWilds goes by the phase of that
 * moment.
 */
const isAt = (server: Server, state: ConquestState): boolean => phaseOf(server, wildsDays).state === state;

export const conquest = handlers({
  getConquestInfo({ server, player }) {
    turnWilds(server);
    const entrant = entrantOf(server, player);
    const { rank, streakKill, totalKill, hasClaimed, isLiking } = entrant;
    const { clan: lastTopClan, player: lastTopPlayer } = lastWinners(server);
    // The field record is spread last on purpose: for a player inside, its features replace the
    // empty list above it. For anybody else it is an empty object, and the empty list stays.
    return {
      activityInfo: { ...wildsTimes(server), sceneId },
      myInfo: {
        isEnroll: isEnrolled(entrant),
        claimClanScoreReward: hasClaimed.clan,
        claimPlayerKillReward: hasClaimed.player,
        isLiking,
        combatRankOf: rank,
        streakKill,
        totalKill,
        playerKillRankOf: wildsPlaceOf(server, player),
        clanScoreRankOf: ownClanPlace(server, player),
      },
      myClanInfo: clanStandingOf(server, player),
      tasks: wildsTasks(server, entrant),
      unclaimedReward: basketOf(entrant),
      features: [],
      lastTopClan,
      lastTopPlayer,
      ...fieldRecordOf(server, player),
    };
  },

  conquestEnroll({ server, player }) {
    if (!player.info.conquestOpen) refuse('conquest_closed');
    turnWilds(server);
    if (!isAt(server, ConquestState.READY)) refuse('conquest_no_enroll_time');
    if (isEnrolled(entrantOf(server, player))) refuse('conquest_can_not_repeat_enroll');
    return { combatRankOf: enrol(server, player) };
  },

  /** Its reward goes into the basket, or straight to the player with `claim`. */
  conquestFinishTask({ server, player, tables }, { taskId, claim }) {
    if (!isAt(server, ConquestState.BATTLE)) refuse('conquest_no_fight_time');
    const task = tables.find('Conquest.task', 'id', taskId) ?? refuse('param_error');
    const entrant = entrantOf(server, player);
    // An id that wildsTasks does not list gives undefined here, and is then refused like a task
    // that is not finished.
    const status = wildsTasks(server, entrant).find(record => record.taskId === taskId)?.status;
    if (status === taskStatus.claimed) refuse('conquest_no_reward_claim');
    if (status !== taskStatus.done) refuse('conquest_task_not_finish');
    // Noted before wildsTasks runs again for the answer, so that the list sent back is worked out
    // with this task among the finished.
    entrant.finished.push(taskId);
    if (!claim) putInBasket(server, player, task.bonusesId);
    // Called in both cases, so the answer has a bonusesResult even when the reward went into the
    // basket; giveRewards then gets '0' in place of the task's bonusesId.
    const bonusesResult = giveRewards(server, player, claim ? task.bonusesId : '0');
    return { tasks: wildsTasks(server, entrant), unclaimedReward: basketOf(entrant), bonusesResult };
  },

  getConquestClanScoreRank({ server, player }, range) {
    turnWilds(server);
    const cards = clanCards(server, player);
    const { score, rankOf } = clanStandingOf(server, player);
    return {
      clanRanks: between(wildsClans(server), range).map(({ clanId, score: points, rank }) => {
        const clan = findClan(server, clanId);
        // Score and rank follow the card, so they win over fields of the same name in it. A clan
        // that findClan does not find is listed with serverId 0.
        return { ...cardOfClan(cards, clanId), serverId: clan ? serverOf(server, clan) : 0, score: points, rankOf: rank };
      }),
      myClanRankOf: rankOf,
      myClanRankScore: score,
    };
  },
  getConquestPlayerKillRank({ server, player }, range) {
    turnWilds(server);
    // The player's own place and kills are looked up apart from the list, so he is told them even
    // when the range leaves him out.
    return {
      playerRanks: between(wildsBoard.list(server, player), range).map(contenderCard),
      myRankOf: wildsPlaceOf(server, player),
      myRankScore: entrantOf(server, player).totalKill,
    };
  },
  /** 1 for the place of the clan, 2 for the player's own. */
  conquestClaimRankReward({ server, player }, { type }) {
    if (type !== 1 && type !== 2) refuse('param_error');
    turnWilds(server);
    if (!isAt(server, ConquestState.OVER)) refuse('conquest_no_finish_time');
    // Only 1 and 2 get this far, so whatever is not 1 means the player. Type 1 gives 'clan', which
    // picks the prize and then marks hasClaimed.clan.
    const kind = type === 1 ? 'clan' : 'player';
    const { bonusesId } = prizeOf(server, player, kind) ?? refuse('conquest_no_reward_claim');
    entrantOf(server, player).hasClaimed[kind] = true;
    return { bonusesResult: giveRewards(server, player, bonusesId) };
  },

  /** Once an event, for those who have won the last one. */
  conquestLiking({ server, player, tables }) {
    turnWilds(server);
    if (!player.info.conquestOpen || isAt(server, ConquestState.CLOSE)) refuse('conquest_closed');
    const entrant = entrantOf(server, player);
    if (!lastWinners(server).player) refuse('conquest_no_reward_claim');
    if (entrant.isLiking) refuse('conquest_liked');
    // This mark makes a second call end with conquest_liked, before any stone is added.
    entrant.isLiking = true;
    const stone = Number(tables.settings('Conquest').likeReward);
    changeValue(server, player, 'stone', stone);
    return { stone };
  },

  /** For tests. */
  conquestNextPhase({ server }) {
    // The phase is hurried on first, so watchWorld already meets the calendar as changed.
    hurry(server, wildsDays);
    watchWorld(server);
    return undefined;
  },
});

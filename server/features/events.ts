/*
 * Answers the queries about events with fixed, idle states, so that the client gets each structure
 * it asks for with nothing in it to join or claim. Nothing is stored or changed here; the only
 * live values are the player's server and combat power.
 */
import { handlers } from '../core/handlers';

/**
 * One object shared by every siege answer, so it must not be changed by whoever receives it.
 */
const noTimes = {
  activityTime: [0, 0],
  applyTime: [0, 0],
  firstPrepareTime: [0, 0],
  firstFightTime: [0, 0],
  secondPrepareTime: [0, 0],
  secondFightTime: [0, 0],
};

/** What the client asks of the events right after entering, while none of them is held: nothing goes on. */
export const events = handlers({
  // Empty lists and zero counts: no palace, no grants, no likes given today.
  palaceGetInfo() {
    return { palaceInfo: [], grantInfo: [], likeInfo: { daily: 0, palace: [], grant: [] }, grantState: 0, buffId: 0, buffCount: 0 };
  },

  queryChallengeList() {
    return { activityState: { rank: 0, highRank: 0, score: 0, shop: [] }, opps: [] };
  },

  // Ranks are -1 here, as `placeOf` also answers for somebody who is not on the duel board, while
  // counts are 0.
  getConquestInfo() {
    return {
      activityInfo: { phase: 1, nextPhaseTime: 0, startTime: 0, endTime: 0, sceneId: 1 },
      myInfo: {
        isEnroll: false,
        claimClanScoreReward: false,
        claimPlayerKillReward: false,
        isLiking: false,
        combatRankOf: -1,
        streakKill: 0,
        totalKill: 0,
        playerKillRankOf: -1,
        clanScoreRankOf: -1,
      },
      tasks: [],
      unclaimedReward: [],
      features: [],
    };
  },

  // The player's own server is the only one listed, and the combat power is his present one.
  // Everything else stands at nothing.
  clanSoloGetInfo({ player }) {
    return {
      clanSoloInfo: { state: 0, nextStateTime: 0, startTime: 0, endTime: 0, servers: [player.serverId] },
      clanSoloMyselfInfo: {
        hasJoin: false,
        isFighting: false,
        isLiking: false,
        combatPower: player.info.base.combatPower,
        fightAttrs: [],
        score: 0,
        rankOf: -1,
        physical: 0,
        nextPhysicalRecoverTime: 0,
        buffId: 0,
        winCount: 0,
        onceWinCount: 0,
        winScoreChange: 0,
        fightHP: 0,
        fightHPMax: 0,
        energy: 0,
        fightCount: 0,
        prestige: 0,
        oncePrestige: 0,
        passport: 0,
        passportLevel: 0,
        lowPassportClaimedLevel: 0,
        midPassportClaimedLevel: 0,
        highPassportClaimedLevel: 0,
        playerTaskCount: 0,
        clanTaskCount: 0,
        claimRankReward1: 0,
      },
      opponentPlayers: [],
      clanSoloBuyGoods: [],
      clanSoloBuyGift: [],
    };
  },

  // The tower tier and the bonus level start at 1, not 0; the four activity items are all at 0.
  siegeGetDatail({ player }) {
    return {
      state: 0,
      timeList: noTimes,
      serverList: [player.serverId],
      selfRank: 0,
      playerInfo: { activityItem: [0, 0, 0, 0], giftLog: [], tower: [], towerOpen: 0, towerTier: 1, towerLog: [] },
      bonusesLevel: 1,
      initial: 0,
      advanced: 0,
      clanTopThree: [],
    };
  },
});

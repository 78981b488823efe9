import { handlers } from '../core/handlers';

/** What the client asks of the eight wilds right after entering: nothing goes on. */
export const wilds = handlers({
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
});

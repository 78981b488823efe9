import { handlers } from '../core/handlers';

const noTimes = {
  activityTime: [0, 0],
  applyTime: [0, 0],
  firstPrepareTime: [0, 0],
  firstFightTime: [0, 0],
  secondPrepareTime: [0, 0],
  secondFightTime: [0, 0],
};

/** What the client asks of the siege right after entering: nothing goes on. */
export const siege = handlers({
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

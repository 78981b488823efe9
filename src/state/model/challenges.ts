/*
 * Stores the results of arena duels and keeps the red dots of the other contests current. Duel
 * replies and pushes write different parts of one shared duelInfo record, and getDuelInfo fills
 * its gaps when it is read.
 */
import { update } from '../../foundation/views';
import { refreshDots } from './effects';
import type { Group } from './group';
import type { PlayerInfo } from './records';

type DuelInfo = PlayerInfo['duelInfo'];

export const challenges = {
  /** The arena record; what a player who never fought lacks is filled in. */
  getDuelInfo(): { [Name in keyof DuelInfo]-?: NonNullable<DuelInfo[Name]> } {
    const info = this.fullInfo.duelInfo;
    const { rankOf, duelScore, duelRecord, duelList, ranks } = info;
    // The defaults are written into the held record, and that same record is returned, so a
    // caller's changes reach the state. Only missing values are replaced: a score of 0 stays.
    return Object.assign(info, {
      rankOf: rankOf ?? -1,
      duelScore: duelScore ?? 0,
      duelRecord: duelRecord ?? [],
      duelList: duelList ?? [],
      ranks: ranks ?? [],
    });
  },

  on_duel(reply) {
    const { rankOf, duelScore, duelRecord, duelList } = reply;
    // Fields are picked by name, so ranks keeps its value. One that the reply lacks is stored as
    // undefined until getDuelInfo fills it in.
    Object.assign(this.fullInfo.duelInfo, { rankOf, duelScore, duelRecord, duelList });
  },
  on_refreshDuelList({ duelList }) {
    this.fullInfo.duelInfo.duelList = duelList ?? [];
  },
  env_onDuelListChange({ duelList }) {
    this.fullInfo.duelInfo.duelList = duelList ?? [];
  },
  on_getDuelRank({ rankOf, duelScore, ranks }) {
    Object.assign(this.fullInfo.duelInfo, { rankOf, duelScore, ranks });
  },
  env_onDuelInfoChange({ rankOf, duelScore, duelRecord }) {
    Object.assign(this.fullInfo.duelInfo, { rankOf, duelScore, duelRecord });
  },

  on_queryChallengeList({ activityState, opps }) {
    refreshDots('LyCrossQunYin');
    update('LyCrossQunYin', { activityState, opps });
  },
  on_refreshQunYinList({ qunyinRefreshCount }) {
    this.fullInfo.base.qunyinRefreshCount = qunyinRefreshCount;
  },
  env_qunyinChaBuyCountChanged({ count, chaBuyTime, chaRecoverTime }) {
    Object.assign(this.fullInfo, { chaBuyCount: count, chaBuyTime });
    // A missing or zero time keeps the earlier one, while the two fields above are overwritten
    // regardless.
    if (chaRecoverTime) this.fullInfo.chaRecoverTime = chaRecoverTime;
    refreshDots('LyCrossQunYin');
  },

  on_remainsBattle() {
    refreshDots('LyRemains');
  },
  on_remainsAward() {
    refreshDots('LyRemains');
  },
  on_remainsServerAward() {
    refreshDots('LyRemains');
  },
} satisfies Group;

import { handlers } from '../core/handlers';

/** What the client asks of the ladder arena right after entering: nothing goes on. */
export const ladder = handlers({
  queryChallengeList() {
    return { activityState: { rank: 0, highRank: 0, score: 0, shop: [] }, opps: [] };
  },
});

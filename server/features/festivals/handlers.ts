/*
 * Maps the client's requests for festival rewards onto three shared actions: a finished task, a
 * gift, and a milestone of a score or count. Each festival has its own request names and answer
 * fields, so the entries here choose the activity class, line up the field names and pick the part
 * of the result that the client expects. The rules on what may be taken lie in the functions
 * called. The gifts that cost something and the counting of what is spent are joined to the shop
 * side at the end.
 */
import { ACTIVITY_CLASZ } from '../../../src/vocabulary/constants/systems';
import { type Context, handlers } from '../../core/handlers';
import { festivalOffer, spendInActivities, takeGift, takeMilestone, takeTask } from '../../player/festivals/taking';
import { counter, seller } from '../../player/offers';

const { OPENCELEBRATION, FORTUNE, REINCARNATIONHALL, ELITEMONSTOR_LL, BUDDYMASS, PSYCHICINSIGHT } = ACTIVITY_CLASZ;

/** Buddies have a second list of tasks, which tells of teams that are sent out. */
const exploring = 1;

/**
 * The request names the activity and the task; the class comes from the entry that was called, not
 * from the client.
 */
interface Task {
  readonly activityId: number;
  readonly taskId: number;
}
/**
 * Without `list` the choice is left to `takeTask`; only the exploring tasks name one.
 */
const task = ({ server, player }: Context, clasz: number, { activityId, taskId }: Task, list?: number) =>
  takeTask(server, player, clasz, activityId, taskId, list);

interface Gift {
  readonly activityId: number;
  readonly id: number;
}
/**
 * Passes on the bonuses alone and drops whatever else `takeGift` returns.
 */
const gift = ({ server, player }: Context, clasz: number, { activityId, id }: Gift) => {
  const { bonusesResult } = takeGift(server, player, clasz, activityId, id);
  return { bonusesResult };
};

/**
 * `at` is the step that is claimed. Depending on the festival it comes from a score, a count or an
 * amount of money.
 */
const milestone = ({ server, player }: Context, clasz: number, activityId: number, at: number) => {
  const { bonusesResult } = takeMilestone(server, player, clasz, activityId, at);
  return { bonusesResult };
};

/** What can be taken in activities of the server's own making. What each has besides stands in a folder of its own. */
export const festivals = handlers({
  // The task is still taken, but its result is not sent back: this request has no answer of its
  // own.
  takeOpenCelebrationTaskBonuses(context, wish) {
    task(context, OPENCELEBRATION, wish);
    return undefined;
  },
  // This request calls the gift `payId`, so it is renamed to the `id` that `gift` reads.
  takeOpenCelebrationDaysGiftsBonuses: (context, { activityId, payId }) => gift(context, OPENCELEBRATION, { activityId, id: payId }),
  takeOpenCelebrationScoreBonuses: (context, { activityId, score }) => milestone(context, OPENCELEBRATION, activityId, score),

  takeFortuneTaskBonuses: (context, wish) => ({ bonusesResult: task(context, FORTUNE, wish).bonusesResult }),
  takeFortuneDaysGiftsBonuses: (context, wish) => gift(context, FORTUNE, wish),
  takeFortuneTotalDrawBonuses: (context, { activityId, count }) => milestone(context, FORTUNE, activityId, count),

  takeReincarnationHallTaskBonuses: (context, wish) => ({ bonusesResult: task(context, REINCARNATIONHALL, wish).bonusesResult }),
  takeReincarnationHallGiftsBonuses: (context, wish) => gift(context, REINCARNATIONHALL, wish),

  takeGremlinExperienceTaskBonuses(context, wish) {
    task(context, ELITEMONSTOR_LL, wish);
    return undefined;
  },
  takeGremlinExperienceGiftsBonuses: (context, wish) => gift(context, ELITEMONSTOR_LL, wish),
  takeGremlinExperienceTotalRechargeBonuses: (context, { activityId, money }) => milestone(context, ELITEMONSTOR_LL, activityId, money),

  // Answers with the amount earned instead of a list of bonuses, under a field that differs
  // between the two kinds of task.
  takeAnimalFairylandTaskBonuses: (context, wish) => ({ addCrystal: task(context, BUDDYMASS, wish).earned }),
  takeAnimalFairylandExploreTaskBonuses: (context, wish) => ({ addPumpCount: task(context, BUDDYMASS, wish, exploring).earned }),
  takeAnimalFairylandGiftsBonuses: (context, wish) => gift(context, BUDDYMASS, wish),

  takeTheurgyAbhisecaTaskBonuses: (context, wish) => ({ bonusesResult: task(context, PSYCHICINSIGHT, wish).bonusesResult }),
  takeTheurgyAbhisecaGiftsBonuses: (context, wish) => gift(context, PSYCHICINSIGHT, wish),
  takeTheurgyAbhisecaPumpBonuses: (context, { activityId, count }) => milestone(context, PSYCHICINSIGHT, activityId, count),
});

/** Gifts that are paid for. */
export const activityGifts = seller((server, player, { id }) => festivalOffer(server, player, id));

/**
 * Hands `spendInActivities` to the shop side, so that the running festivals can count what is
 * spent.
 */
export const activitySpending = counter(spendInActivities);

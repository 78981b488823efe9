/*
 * Describes the celebration to the shared festival code. The tables are read into an offer, begin
 * creates a player's empty state, and lists pairs the rows of the offer with the arrays of that
 * state and the refusals for each kind of claim. Score comes in through earn, which feeds both the
 * sum to spend and the sum that opens the prizes.
 */
import { bonusesEventSourceType, bonusType } from '../../../src/vocabulary/constants/items';
import { FortuneGiftType as giftType } from '../../../src/vocabulary/constants/payments';
import { ACTIVITY_CLASZ } from '../../../src/vocabulary/constants/systems';
import { openCelebrationTaskType } from '../../../src/vocabulary/constants/tasks';
import type { ActivityGift, OpenCelebrationData } from '../../../src/vocabulary/dynamicActivities';
import { fromTables } from '../../core/tables';
import { asksOf, counted, taskRefusals } from '../../player/festivals/festival';
import { festival } from '../../player/hooks';

const asks = asksOf(openCelebrationTaskType);

/**
 * The names after each set of rows are columns that are compared or reckoned with as numbers, such
 * as costScore, which is multiplied by a count. Columns left out, such as bonuses, stay as the
 * table has them.
 */
export const celebrationOffer = fromTables(
  (tables): OpenCelebrationData => ({
    exchangeGoodsGroup: counted(tables.rows('Server.1000001.exchangeGoodsGroup'), 'id', 'costScore', 'maxCount'),
    taskGroup: counted(tables.rows('Server.1000001.taskGroup'), 'id', 'type', 'score'),
    daysGiftsGroup: counted(tables.rows('Server.1000001.daysGiftsGroup'), 'payId', 'maxBuyCount'),
    scoreBonusesGroup: counted(tables.rows('Server.1000001.scoreBonusesGroup'), 'score'),
  }),
);

/** Its gifts are known by what is paid for them. */
const giftsOf = ({ daysGiftsGroup }: OpenCelebrationData): ActivityGift[] =>
  daysGiftsGroup.map(gift => ({ ...gift, id: gift.payId, type: gift.payId > 0 ? giftType.recharge : giftType.free, param: gift.payId }));

export const celebrationFestival = festival({
  activity: ACTIVITY_CLASZ.OPENCELEBRATION,
  about: tables => tables.settingsOf('Server.1000001'),
  offer: celebrationOffer,
  // As a function it makes new arrays for each state. Claims are noted in these arrays in place,
  // so players must not share them.
  begin: () => ({
    activityOpenCelebration: {
      score: 0,
      totalScore: 0,
      tasksStates: [],
      exchangeGoodsRecords: [],
      daysGiftsRecords: [],
      tookScoreBonusesRecords: [],
    },
  }),
  lists(tables, _run, { activityOpenCelebration: own }) {
    const offer = celebrationOffer(tables);
    // Without a state of the celebration there are no lists. The arrays are handed over
    // themselves, not as copies, so what is noted in them stays in the state. The milestones go by
    // totalScore: whoever earned 120 and spent 50 can still claim the prize at 100.
    return (
      own && {
        tasks: [
          {
            rows: offer.taskGroup,
            states: own.tasksStates,
            asks,
            currency: bonusType.opencelescore,
            refusals: taskRefusals('openCelebration'),
          },
        ],
        gifts: {
          rows: giftsOf(offer),
          records: own.daysGiftsRecords,
          key: 'payId',
          source: bonusesEventSourceType.openCelebrationRecharge,
          refusals: {
            unknown: 'openCelebration_pay_bonuses_not_exist',
            early: 'openCelebration_pay_bonuses_not_exist',
            gone: 'openCelebration_pay_bonuses_take_not_enough',
          },
        },
        milestones: {
          rows: offer.scoreBonusesGroup.map(({ score, bonuses }) => ({ at: score, bonuses })),
          records: own.tookScoreBonusesRecords,
          key: 'score',
          reached: own.totalScore,
          refusals: {
            unknown: 'openCelebration_score_bonuses_not_exist',
            early: 'openCelebration_score_not_enough',
            gone: 'openCelebration_score_bonuses_took',
          },
        },
      }
    );
  },
  // False tells the caller that nothing was booked, because the state is missing or the currency
  // is another one.
  earn({ activityOpenCelebration: own }, currency, amount) {
    if (!own || currency !== bonusType.opencelescore) return false;
    // Both sums grow alike here; an exchange later lowers score alone. After 20 and 100 both stand
    // at 120, and spending 50 leaves 70 and 120.
    own.score += amount;
    own.totalScore += amount;
    return true;
  },
});

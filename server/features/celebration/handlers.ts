/*
 * Answers what a player claims or exchanges in the celebration. Tasks, gifts and score prizes go
 * on to the shared taking functions, while the exchange of goods is worked out here against the
 * offer and the player's records. It checks everything before it changes anything, so a refusal
 * leaves score and counts as they were.
 */
import { ACTIVITY_CLASZ } from '../../../src/vocabulary/constants/systems';
import { handlers, refuse } from '../../core/handlers';
import { tellActivity } from '../../player/activities';
import { needRoom } from '../../player/bag';
import { needVisit } from '../../player/festivals/progress';
import { takeGift, takeMilestone, takeTask } from '../../player/festivals/taking';
import { giveGains, parseGains } from '../../player/rewards';
import { celebrationOffer } from './festival';

const { OPENCELEBRATION } = ACTIVITY_CLASZ;

export const celebration = handlers({
  takeOpenCelebrationTaskBonuses(context, wish) {
    takeTask(context, OPENCELEBRATION, wish);
    return undefined;
  },
  // The payId goes in as id, because the festival lists its gifts under that number.
  takeOpenCelebrationDaysGiftsBonuses: (context, { activityId, payId }) => takeGift(context, OPENCELEBRATION, { activityId, id: payId }),
  takeOpenCelebrationScoreBonuses: (context, { activityId, score }) => takeMilestone(context, OPENCELEBRATION, activityId, score),

  /** Spends score that was earned; all that ever was still counts for the prizes. */
  openCelebrationExchangeGoods({ server, player, tables }, { activityId, goodsId, count }) {
    const own = needVisit(server, player, OPENCELEBRATION, activityId).data.activityOpenCelebration ?? refuse('activity_not_exist');
    const goods =
      celebrationOffer(tables).exchangeGoodsGroup.find(({ id }) => id === goodsId) ?? refuse('openCelebration_goods_exchange_not_exist');
    // For a first exchange this record is not in the list yet; it is added only after the checks,
    // so a refusal leaves no empty record behind.
    const record = own.exchangeGoodsRecords.find(({ id }) => id === goodsId) ?? { id: goodsId, count: 0 };
    // A negative count would pass both limits below and raise the score.
    if (count < 1) refuse('param_error');
    // With a limit of 5 and 3 already taken, 2 more are allowed and 3 are refused.
    if (record.count + count > goods.maxCount) refuse('openCelebration_goods_exchange_count_not_enough');
    if (own.score < goods.costScore * count) refuse('openCelebration_goods_exchange_score_not_enough');
    const gains = parseGains(goods.bonuses).map(gain => ({ ...gain, count: gain.count * count }));
    // Room is checked for the multiplied gains, and before any score is spent.
    needRoom(player, gains);
    own.score -= goods.costScore * count;
    record.count += count;
    if (!own.exchangeGoodsRecords.includes(record)) own.exchangeGoodsRecords.push(record);
    tellActivity(server, player, String(activityId));
    return { bonusesResult: giveGains(server, player, gains) };
  },
});

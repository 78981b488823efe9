/*
 * Lets a player spend score on lots, and passes the claims for tasks, gifts and milestones on to
 * the shared festival code. A draw picks from the goods of fortuneOffer and keeps its counts in
 * activityFortune, so later draws depend on earlier ones.
 */
import type { ActivityFortune } from '#generated/messages';
import { ACTIVITY_CLASZ } from '../../../src/vocabulary/constants/systems';
import type { FortuneGood } from '../../../src/vocabulary/dynamicActivities';
import type { Chance } from '../../core/chance';
import { handlers, refuse } from '../../core/handlers';
import { tellActivity } from '../../player/activities';
import { needVisit } from '../../player/festivals/progress';
import { takeGift, takeMilestone, takeTask } from '../../player/festivals/taking';
import { giveGains } from '../../player/rewards';
import { fortuneOffer } from './festival';

const { FORTUNE } = ACTIVITY_CLASZ;
const drawCounts = [1, 10];

const drawnOf = ({ drawRecords }: ActivityFortune, good: FortuneGood): number => drawRecords.find(({ id }) => id === good.id)?.count ?? 0;

/** One lot. Some goods are there only so many times; one of them is sure to come when its bar is full. */
const draw = (chance: Chance, own: ActivityFortune, goods: readonly FortuneGood[]): FortuneGood => {
  // A maxCount of 0 means no limit; goods drawn often enough leave the pool.
  const pool = goods.filter(good => !good.maxCount || drawnOf(own, good) < good.maxCount);
  const promised = pool.find(({ guarantee }) => guarantee > 0);
  own.guarantee = promised ? own.guarantee + 1 : 0;
  // With a guarantee of 3, two misses bring the counter to 2, and the third lot raises it to 3 and
  // gives the promised good.
  const isDue = promised && own.guarantee >= promised.guarantee;
  const drawn = (isDue ? promised : chance.weighted(pool, ({ rate }) => rate)) ?? refuse('unknown_error');
  // Luck resets the bar as well, not only a full bar.
  if (drawn === promised) own.guarantee = 0;
  const record = own.drawRecords.find(({ id }) => id === drawn.id);
  // Counted right away, so that within a draw of ten the next lot already sees a good as used up.
  if (record) record.count++;
  else own.drawRecords.push({ id: drawn.id, count: 1 });
  return drawn;
};

export const fortune = handlers({
  takeFortuneTaskBonuses: (context, wish) => ({ bonusesResult: takeTask(context, FORTUNE, wish).bonusesResult }),
  takeFortuneDaysGiftsBonuses: (context, wish) => takeGift(context, FORTUNE, wish),
  takeFortuneTotalDrawBonuses: (context, { activityId, count }) => takeMilestone(context, FORTUNE, activityId, count),

  fortuneDraw({ server, player, tables, chance }, { activityId, count }) {
    const own = needVisit(server, player, FORTUNE, activityId).data.activityFortune ?? refuse('activity_not_exist');
    // Checked before count serves as the price: a negative number would add score instead of
    // taking it.
    if (!drawCounts.includes(count)) refuse('param_error');
    if (own.score < count) refuse('fortune_score_not_enough');
    const { fortuneGoodsGroup } = fortuneOffer(tables);
    own.score -= count;
    own.drawCount += count;
    const drawn = Array.from({ length: count }, () => draw(chance, own, fortuneGoodsGroup));
    tellActivity(server, player, String(activityId));
    const gains = drawn.map(good => ({ type: good.type, protoId: Number(good.protoId), count: good.count }));
    return { ids: drawn.map(({ id }) => id), bonusesResult: giveGains(server, player, gains) };
  },
});

/*
 * Answers the requests of the turntable: draws bring rewards and points, points reach steps, and
 * reached steps are claimed all together. Each request needs the player's record and is refused
 * without it. The record is changed and told to the client before the rewards are given. Gifts
 * that cost money are refused here and go through the seller instead.
 */
import type { Sections } from '#generated/tables';
import { FortuneGiftType as giftType } from '../../../src/vocabulary/constants/payments';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import { type Context, handlers, refuse } from '../../core/handlers';
import { tellActivity } from '../../player/activities';
import { take } from '../../player/bag';
import { seller } from '../../player/offers';
import { drawRewards, giveGains, giveRewards } from '../../player/rewards';
import { changeValue } from '../../player/values';
import { countGift, giftsLeft, stepsDue, turntableOf, turntableOffer } from './festival';

const recordOf = ({ player }: Context) => turntableOf(player) ?? refuse('activity_not_exist');
const drawsAtOnce = [0, 1, 10];

/** From the first on; the last one is the great prize. */
const milestones = ({ tables }: Context): readonly Sections['Activities.114.total'][] => tables.rows('Activities.114.total');

/** The disc of the library. */
export const turntable = handlers({
  /** 0 is a free draw. Once the great prize is reached, it has to be claimed first. */
  turntableDraw(context, { count }) {
    const { server, player, tables, chance } = context;
    const record = recordOf(context);
    if (!drawsAtOnce.includes(count)) refuse('param_error');
    // Tested before the draw, so ten at once may go beyond the end: if the last step stood at 100,
    // a score of 99 could become 109. What is beyond is kept when the prize is claimed.
    if (record.score >= Number(milestones(context).at(-1)?.count)) refuse('turntable_not_draw');
    if (!count && !record.free) refuse('turntable_not_draw');
    const itemRemoves = count ? take(player, Number(tables.settingsOf('Activities.114').expend), count) : [];
    if (!count) record.free--;
    const cells = tables.rows('Activities.114.turntable');
    // A free draw has count 0 but still turns once. Should a pick bring no cell, it is dropped and
    // earns neither point nor reward.
    const hits = Array.from({ length: count || 1 }, () => chance.pick(cells)).flatMap(cell => cell ?? []);
    record.score += hits.length;
    tellActivity(server, player, ACTIVITY_ID.TURNTABLE);
    const gains = hits.flatMap(({ bonusesId }) => drawRewards(server, bonusesId));
    return { drawList: hits.map(({ id }) => Number(id)), bonusesResultArr: giveGains(server, player, gains), costResult: { itemRemoves } };
  },

  /** All that was reached. After the great prize the way begins anew, with what went beyond it. */
  turntableTotal(context) {
    const { server, player } = context;
    const record = recordOf(context);
    const steps = milestones(context);
    // Worked out before `label` moves, since the same steps would no longer be due afterwards.
    const due = stepsDue(server, player);
    // Nothing to claim is no error: the answer is simply empty.
    if (!due.length) return {};
    record.label += due.length;
    if (record.label === steps.length) {
      // If the last step stood at 100, a score of 109 would leave 9, and with label 0 all steps
      // lie ahead again.
      record.score -= Number(steps.at(-1)?.count);
      record.label = 0;
    }
    tellActivity(server, player, ACTIVITY_ID.TURNTABLE);
    // The rewards of all due steps are joined into one list, so they are given and answered
    // together.
    return { bonusesResultArr: giveRewards(server, player, due.map(({ bonuseId }) => bonuseId).join('-')) };
  },

  turntableGift(context, { id }) {
    const { server, player, tables } = context;
    // Wanted only for its refusal when the player has no such activity.
    recordOf(context);
    const gift = tables.find('Activities.114.gift', 'id', id) ?? refuse('param_error');
    // Must be refused here, or a gift meant to be bought would be given without payment.
    if (gift.type === String(giftType.recharge)) refuse('param_error');
    if (giftsLeft(player, gift) < 1) refuse('turntable_gift_max_count');
    // For this type `param` is the price, taken off before the gift is counted and given.
    if (gift.type === String(giftType.stone)) changeValue(server, player, 'stone', -Number(gift.param));
    countGift(server, player, gift);
    return { bonusesResultArr: giveRewards(server, player, gift.bonusesId) };
  },
});

/** Gifts that are paid for. */
export const turntableGifts = seller((server, player, { id }) => turntableOffer(server, player, id));

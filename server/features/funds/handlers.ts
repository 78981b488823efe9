/*
 * Sells the right to the paid half of a fund and gives out the rewards of both halves. The funds
 * table names, for each kind, the key of its record and how progress is measured. Each record
 * holds just the last milestone id taken per half, so this relies on ids that rise along with the
 * milestones.
 */
import { payOtherType } from '../../../src/vocabulary/constants/payments';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import { handlers, refuse } from '../../core/handlers';
import type { Player } from '../../core/world';
import { activityOf } from '../../player/activities';
import { productOf, seller } from '../../player/offers';
import { giveRewards } from '../../player/rewards';

const { fundxiuwei, fundstage, fundxianshu, fundtower } = payOtherType;

/** What each fund pays for, and where the player stands in it. */
const funds = {
  [fundxiuwei]: { key: 'level', reached: ({ info }: Player) => info.base.level },
  [fundstage]: { key: 'stage', reached: ({ info }: Player) => info.base.curStageLevel },
  [fundxianshu]: { key: 'evolution', reached: ({ info }: Player) => info.base.evolutionLevel },
  [fundtower]: {
    key: 'tower',
    reached: (player: Player) => activityOf(player, ACTIVITY_ID.MONSTOR_TOWER)?.activityTower?.highTier ?? 0,
  },
} as const;
/**
 * Asks for own keys only, so an inherited name such as toString doesn't pass as a fund.
 */
const isFund = (kind: string): kind is keyof typeof funds => Object.hasOwn(funds, kind);

const owns = ({ info }: Player, id: string | undefined): boolean => info.payIds?.includes(Number(id)) ?? false;

/** The right to the paid half, once for all. */
export const fundOffers = seller((server, player, wish) => {
  const row = productOf(server, wish, ...Object.keys(funds));
  // Nothing is given on purchase, because the right is read from payIds whenever rewards are
  // taken.
  return row && { row, left: owns(player, row.id) ? 0 : 1, give() {} };
});

export const fundRewards = handlers({
  /** All that is due, in both halves. */
  takeFundsBonuses({ server, player, tables }, { id, payOtherType: kind }) {
    if (!isFund(kind) || Number(tables.finders.getFundRootByType(kind)?.id) !== id) return refuse('param_error');
    const { key, reached } = funds[kind];
    const { awardId, awardExtraId } = player.info.funds[key] ?? { awardId: 0, awardExtraId: 0 };
    const milestones = tables.finders.getFundItemsByType(kind).filter(({ condition }) => Number(condition) <= reached(player));
    const isPaid = owns(player, tables.finders.getPayItemByOtherType(kind)?.id);
    const free = milestones.filter(milestone => Number(milestone.id) > awardId);
    // The halves have separate marks. Whoever took the free rewards up to id 5 and buys afterwards
    // gets the paid ones up to 5 at once, as awardExtraId is still 0.
    const paid = isPaid ? milestones.filter(milestone => Number(milestone.id) > awardExtraId) : [];
    const due = [...free.map(({ bonuseID }) => bonuseID), ...paid.map(({ extraBonuseID }) => extraBonuseID)];
    if (!due.length) refuse('funds_not_done');
    // A half with nothing due keeps its old mark.
    const taken = { awardId: Number(free.at(-1)?.id ?? awardId), awardExtraId: Number(paid.at(-1)?.id ?? awardExtraId) };
    player.info.funds[key] = taken;
    return { ...taken, bonusesResultArr: [giveRewards(server, player, due.join('-'))] };
  },
});

import type { ShopOffer } from '#generated/messages';
import type { Activities102Shop } from '#generated/tables';

/** Which count of an offer goes down when it is used. */
export type Tier = Exclude<keyof ShopOffer, 'id' | 'type'>;

export interface BuyData {
  readonly show_type: number;
  /** 0 shows no limit. */
  readonly buy_max: number;
  readonly buy_remain: number;
  readonly src_price: number;
  /** Of the price; 0 is free. */
  readonly off_per: number;
  readonly dst_price: number;
  /** Missing while the server has told nothing of the goods. */
  readonly tier?: Tier;
}

/** More than anybody buys at once. */
const unlimited = 10_000;
/** Kinds of offers, as `Discount_Type` has them. */
const [free, discount, normal] = [1, 2, 3] as const;

/** What some goods of the market cost right now, and how many are left at that price. */
export const buyDataOf = (row: Activities102Shop, offer: ShopOffer | undefined): BuyData => {
  const src_price = Number(row.stone);
  const at = (tier: Tier, show_type: number, buy_max: string | number, buy_remain: number, factor: string | number): BuyData => {
    const off_per = Number(factor);
    const dst_price = off_per > 0 ? Math.max(1, Math.floor(src_price * off_per + 1e-9)) : 0;
    return { show_type, buy_max: Number(buy_max), buy_remain, src_price, off_per, dst_price, tier };
  };
  if (!offer) return { show_type: normal, buy_max: 0, buy_remain: 0, src_price, off_per: 0, dst_price: 0 };
  if (offer.type === free && offer.freeCount > 0) return at('freeCount', free, offer.freeCount, offer.freeCount, 0);
  const paid = row.paid_discounts_times;
  const tiers = [
    ['paidDiscounts1Count', discount, paid, row.Paid_discount1],
    ['paidDiscounts2Count', discount, paid, row.Paid_discount2],
    ['paidDiscounts3Count', discount, paid, row.Paid_discount3],
    ['discount1Count', normal, row.discount1_times, row.discount1],
    ['discount2Count', normal, row.discount2_times, row.discount2],
    ['discount3Count', normal, row.discount3_times, row.discount3],
  ] as const;
  for (const [tier, type, most, factor] of tiers) {
    if (offer[tier] > 0 && (type === normal || offer.type === discount)) return at(tier, type, most, offer[tier], factor);
  }
  const limit = Number(row.purchase_limit);
  return at('buyCount', normal, limit, limit ? limit - offer.buyCount : unlimited, 1);
};

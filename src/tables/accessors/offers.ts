import type { Sections, Settings } from '#generated/tables';
import { findAll, type Key, scan } from '../find';
import type { Reader } from '../reader';

/** The funds by the code of the paid item that opens them. */
const FUNDS = { 7: 'Funds.level', 8: 'Funds.stage', 9: 'Funds.evolution', 10: 'Funds.tower', 11: 'Funds.dhama' } as const;
type Fund = (typeof FUNDS)[keyof typeof FUNDS];

/** Paid items that are neither currency nor gifts: cards and funds. */
const OTHERS = '4';

export const offers = ({ all, first, every, root, element }: Reader) => {
  const products = all('Pay.pay');
  const cards = all('Pay.payCard');
  const countRewards = all('Pay.xyfl');
  const fundRoots = new Map<string, () => Settings[Fund] | undefined>(Object.entries(FUNDS).map(([code, fund]) => [code, element(fund)]));
  const fundItems = new Map<string, () => readonly Sections[Fund][]>(Object.entries(FUNDS).map(([code, fund]) => [code, all(fund)]));

  return {
    getPayRoot: root('Pay'),
    getPayItem: first('Pay.pay', 'id'),
    /** Cheapest first. */
    getPayItemsByType: (type: Key) => findAll(products(), 'type', type).sort((a, b) => Number(a.money) - Number(b.money)),
    getPayItemByOtherType: (code: Key) => scan(findAll(products(), 'type', OTHERS), 'value', code),
    /** The privileges of one kind of card, or of both. */
    getPayOtherCardItems: (type?: Key): readonly Sections['Pay.payCard'][] => (type ? findAll(cards(), 'type', type) : cards()),
    getPayWeekCard: first('Pay.weekCard', 'id'),
    getPayGiftItem: first('Pay.gift', 'id'),
    getPayGiftItemsByGroup: every('Pay.gift', 'giftGroupId'),
    getFairyItem: all('Pay.xianyuan'),
    /** The reward after the highest one that was claimed; the last one stays the next. */
    getFairyCishuGift: (claimedId: Key) => {
      const rewards = countRewards();
      const claimed = rewards.findLastIndex(reward => reward.id === String(claimedId));
      return rewards[Math.min(claimed + 1, rewards.length - 1)];
    },
    getLeiTotalItems: all('Activities.111.perpetual'),
    getFundRootByType: (type: Key) => fundRoots.get(String(type))?.(),
    getFundItemsByType: (type: Key) => fundItems.get(String(type))?.() ?? [],
  };
};

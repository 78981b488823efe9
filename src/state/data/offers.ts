/*
 * Selects from the pay tables what this player can be offered at the moment of the call. Gift
 * packs start from the id lists in the player's full info and are joined with their table rows,
 * while the other offers start from the table and are filtered by activated system. Purchase
 * records decide which packs are bought out.
 */
import type { Sections } from '#generated/tables';
import { byId, findAll, type Key } from '../../tables/find';
import { GameServerData } from '../GameServerData';
import { tables } from '../tables';

type Gift = Sections['Pay.gift'];
type Content = Sections['Pay.item'];

export interface GiftGroup {
  readonly giftGroupId: string;
  readonly giftItems: Gift[];
}

const isOffered = ({ sysId }: { readonly sysId: string }) => sysId === '' || GameServerData.getInstance().isActivationSys(sysId);

const getPayChooseItemsByGroup = (groupId: Key): Content[] => findAll(tables.getRows('Pay.item'), 'groupId', groupId).filter(isOffered);

/** The player's gift packs by group, without unknown ones and, when asked, without those bought out. */
const getActiveGiftGroups = (onlyUnfinished?: boolean, seven?: 0 | 1): GiftGroup[] => {
  const model = GameServerData.getInstance();
  const { openGift, xianyouGroup } = model.getPlayerFullInfo();
  const isBoughtOut = ({ id, buyCount }: Gift) => {
    // A gift without a record does not count as bought out. With a buyCount of 3, a record of 3
    // hides the gift and a record of 2 does not.
    const record = seven ? model.getPaySevenGiftGroupRecord(id) : model.getPayGiftGroupRecord(id);
    return record !== undefined && record.count >= Number(buyCount);
  };
  const groups = new Map<string, Gift[]>();
  for (const { id } of seven ? openGift : xianyouGroup) {
    const gift = tables.getPayGiftItem(id);
    if (!gift || (onlyUnfinished && isBoughtOut(gift))) continue;
    groups.set(gift.giftGroupId, [...(groups.get(gift.giftGroupId) ?? []), gift]);
  }
  // The map keeps the order of the player's list, so groups are sorted here. Their ids are text
  // and are compared as numbers, which puts "9" before "10".
  return [...groups]
    .sort(([a], [b]) => Number(a) - Number(b))
    .map(([giftGroupId, giftItems]) => ({ giftGroupId, giftItems: giftItems.sort(byId) }));
};

/** What is on offer to this player. */
export const offers = {
  getActiveGiftGroups,
  getActiveSevenGiftGroups: (onlyUnfinished?: boolean): GiftGroup[] => getActiveGiftGroups(onlyUnfinished, 1),
  getPayChooseItemsByGroup,
  getPayGiftDailyItems: (): Sections['Pay.dailyGift'][] => tables.getRows('Pay.dailyGift').filter(isOffered),
  /** Daily gifts to choose, as long as each of their choices has something to offer. */
  getPayGiftDailyChooseItems: (): Sections['Pay.optionGift'][] =>
    tables.getRows('Pay.optionGift').filter(({ id }) => {
      const gift = tables.getPayGiftItem(id);
      // The choices are group ids joined by commas: "12,15" needs an offered row in group 12 and
      // in group 15. One empty group withholds the whole gift, and an id without a gift row is
      // dropped as well.
      return gift && (gift.optionItems === '' || gift.optionItems.split(',').every(group => getPayChooseItemsByGroup(group).length > 0));
    }),
};

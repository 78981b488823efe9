/*
 * Turns the benefits of a month card into text for display, by filling templates with counts,
 * colours and icon addresses. Each exported function reads the card's benefits afresh and returns
 * a finished string, so nothing is kept between calls. Two of them number their lines, and the
 * other two tell of gifts through icons.
 */
import { stringFormat } from '../../foundation/helpers/text';
import { benefitsOf, getMonthCardGiveDailyItem, giftsOf } from '../../state/cards';
import { bonusType } from '../../vocabulary/constants/items';
import { MonthCardItemType, MonthCardType } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';
import { getItemIconUrl } from './cells';
import { getEnoughColorToHEX } from './colours';

/** "0" names nothing. */
const isNamed = (id: string): boolean => id.length > 1;

/** One line for each benefit of a card. */
export const getMonthCardDesc = (card: MonthCardType): string => {
  const color = getEnoughColorToHEX(false);
  return benefitsOf(card)
    .map(({ ptype, count, itemId, itemCount, stone }, index) => {
      const isGift = ptype === MonthCardItemType.give_now || ptype === MonthCardItemType.give_daily;
      // Both branches fill three places, and jade below fills two, so a missing item or missing
      // jade never shifts the later arguments of the template.
      const item = isNamed(itemId) ? [getItemIconUrl(itemId), color, itemCount] : ['', color, ''];
      const jade = isNamed(stone) ? [getItemIconUrl(bonusType.stone), stone] : ['', ''];
      // Types count from 1 and templates from 0: type 1 takes entry 0. A gift passes six
      // arguments, any other benefit three.
      return stringFormat(StrVal.LYPAY_RECHARGE.STR205[Number(ptype) - 1] ?? '', [
        index + 1,
        ...(isGift ? [...item, ...jade] : [color, count]),
      ]);
    })
    .join('\n');
};

/** The lasting benefits of a card in the words of the table. */
export const getMonthCardDescNew = (card: MonthCardType): string =>
  [...benefitsOf(card)]
    .sort((a, b) => Number(a.sort) - Number(b.sort))
    .filter(({ ptype }) => ptype !== MonthCardItemType.give_now && ptype !== MonthCardItemType.give_daily)
    .map(({ desc, count }, index) => stringFormat(desc, [index + 1, count]))
    .join('\n');

export const getMonthCardDesc0 = (card: MonthCardType): string => {
  const item = getMonthCardGiveDailyItem(card, MonthCardItemType.give_daily)?.itemId ?? '';
  const icons = [getItemIconUrl(item), getItemIconUrl(bonusType.stone)];
  // Every card other than `Month` gets the second template.
  return stringFormat(card === MonthCardType.Month ? StrVal.LYPAY_RECHARGE.STR206 : StrVal.LYPAY_RECHARGE.STR207, icons);
};

/** What a card gives at once and each day. */
export const getMonthCardDesc0New = (card: MonthCardType): string =>
  benefitsOf(card)
    .flatMap(benefit => {
      if (benefit.ptype === MonthCardItemType.give_now && isNamed(benefit.stone))
        return [stringFormat(StrVal.LYPAY_RECHARGE.STR232, [getItemIconUrl(bonusType.stone), benefit.stone])];
      // An immediate gift without jade ends here too; its empty array vanishes in `flatMap` and
      // leaves no blank line.
      if (benefit.ptype !== MonthCardItemType.give_daily) return [];
      return giftsOf(benefit).map(({ type, proto, count }) =>
        stringFormat(StrVal.LYPAY_RECHARGE.STR233, [getItemIconUrl(type === bonusType.item ? proto : type), count]),
      );
    })
    .map(line => `${line}\n`)
    .join('');

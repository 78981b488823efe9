import { stringFormat } from '../../foundation/helpers';
import { LocaleData } from '../../state/LocaleData';
import { type Treasure, treasureGain } from '../../tables/treasures';
import { StrVal } from '../../vocabulary/StrVal';
import { starOf } from './treasures';

const texts = StrVal.LyMagicWeaponAttr;

/** The value of what a treasure does, with one decimal. */
export const effectValue = (treasure: Treasure, level: number, star: number): string =>
  LocaleData.getMagicWeaponAttrAdd(treasure, level, star);

/** Where it helps and with what, for those that help in one place only. */
export const placeText = (treasure: Treasure, star: number, value = ''): string => {
  const row = starOf(treasure, star);
  const name = StrVal.ENTITI_NAMES[Number(row?.activity_bonus_type)] ?? '';
  return stringFormat(texts[4][row?.activity_type ?? ''] ?? '', [name + value]);
};

/** What a treasure does, in words. */
export const effectText = (treasure: Treasure, value: string | number, star: number): string => {
  switch (treasure.gainType) {
    case treasureGain.cumulative:
      return stringFormat(texts[2][treasure.cumulativeAttribute] ?? '', [value]);
    case treasureGain.economic:
      return texts[3][treasure.economic_bonus_type] ?? '';
    case treasureGain.activity:
      return placeText(treasure, star, `+${value}%`);
    case '5':
    case '6':
    case '7':
    case '8':
      return stringFormat(texts[treasure.gainType], [value]);
    default:
      return '';
  }
};

/** The two attributes that the star itself gives: one in percent, one as an amount. */
export const starTexts = (treasure: Treasure, star: number): readonly [string, string] => {
  const row = starOf(treasure, star);
  const nameOf = (type: string | undefined) => StrVal.ENTITI_NAMES[Number(type)] ?? '';
  return [
    `${nameOf(row?.basic_attribute_type_1)}  +${row?.basic_attribute_value_1}%`,
    `${nameOf(row?.basic_attribute_type_2)}  +${row?.basic_attribute_value_2}`,
  ];
};

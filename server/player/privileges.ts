import type { PlayerFullInfo } from '#generated/messages';
import { MonthCardType } from '../../src/vocabulary/enums';
import type { Tables } from '../core/tables';

/** What a benefit (`MonthCardItemType`) counts on each card that the player holds. */
export const cardBenefits = (tables: Tables, { monthCard, lifeCard }: PlayerFullInfo, benefit: string): readonly number[] =>
  tables
    .findAll('Pay.payCard', 'ptype', benefit)
    .filter(({ type }) => (type === MonthCardType.Month ? monthCard : lifeCard) === 1)
    .map(({ count }) => Number(count));

// Stand-ins for helpers of the interface that the offers ask, until they are there.
import type { MonthCardItemType } from '../../vocabulary/enums';

export interface BonuseItem {
  readonly type: string;
  readonly count: string;
}

export const UtilsUI = {
  getBonuseItem: (type: string, _rate: undefined, _id: string | undefined, count: string): BonuseItem => ({ type, count }),
  getMonthLifeCardActiveItem: (_ptype: MonthCardItemType): { readonly count: string } | undefined => undefined,
};

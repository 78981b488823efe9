import { stringFormat } from '../foundation/helpers';
import type { GComponent } from '../kit/GComponent';
import { setUIGroupItem } from '../shared/ui/cells';
import type { BonuseItem } from '../state/rewards';
import { StrVal } from '../vocabulary/StrVal';
import type { goods } from './cells.ui';

/** What lies on a shelf, and how often it can still be bought today. */
export const showGoods = ({ parts }: GComponent<ReturnType<typeof goods>['parts']>, good: BonuseItem, left: number): void => {
  parts.label_name.text = good.name;
  setUIGroupItem(good, parts.group_item);
  parts.label_limit.text = stringFormat(StrVal.LYQUNYIN.STR12, [left]);
  parts.group_over.visible = left <= 0;
  parts.group_buy.visible = left > 0;
};

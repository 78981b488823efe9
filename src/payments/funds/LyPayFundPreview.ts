/*
 * Lists everything the paid side of one fund brings, with equal prizes added up. When created, it
 * gathers the extra prizes of all milestones, sums them by type and id, and draws one cell for
 * each sum.
 */
import { stringFormat } from '../../foundation/helpers';
import { setUIGroupItem } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { type BonuseItem, getBonuseItemsByBonusesId } from '../../state/rewards';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPayFundPreview.ui';

const texts = StrVal.LYPAY_FUNDS;

/** Equal prizes of all milestones together, in the order in which they first come. */
const sum = (prizes: readonly BonuseItem[]): BonuseItem[] => {
  const sums = new Map<string, BonuseItem>();
  for (const prize of prizes) {
    const key = `${prize.type},${prize.proto.id}`;
    // Counts are stored as text and must become numbers first: "300" and "500" make 800, not
    // "300500".
    const count = Number(prize.count) + Number(sums.get(key)?.count ?? 0);
    // Setting a known key again keeps its place in the map, which preserves the order of first
    // appearance.
    sums.set(key, { ...prize, count: String(count) });
  }
  return [...sums.values()];
};

/** All that whoever buys a fund gets beside the free prizes. */
export class LyPayFundPreview extends ViewLayer<typeof ui> {
  onViewCreate({ payOtherType }: { readonly payOtherType: string }): void {
    const { btn_back, group_main } = this.parts;
    const { btn_close, list_item } = group_main.parts;
    const milestones = LocaleData.getFundItemsByType(payOtherType);
    const prizes = sum(milestones.flatMap(({ extraBonuseID }) => getBonuseItemsByBonusesId(extraBonuseID)));
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    list_item.itemRenderer = (index, { parts }) => {
      const prize = prizes[index];
      if (!prize) return;
      // The count is blanked in a copy, because the label beneath states it together with the
      // name.
      setUIGroupItem({ ...prize, count: '' }, parts.group_item);
      parts.label_count.text = stringFormat(texts.STR4, [prize.name, prize.count]);
    };
    list_item.numItems = prizes.length;
  }
}

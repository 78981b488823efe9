/*
 * Fills a tip from the item it is opened with. showHead writes the shared head, the description is
 * stacked below it, and the rest of the params serves as the anchor for the place.
 */
import { placeBeside, stack } from '../ui/places';
import { ViewLayer } from '../ViewLayer';
import type ui from './LyItemPetTips.ui';
import { type ItemTip, showHead } from './tip';

/** Explains a pet beside the cell that was tapped. */
export class LyItemPetTips extends ViewLayer<typeof ui> {
  onViewCreate({ bonuseItem, ...anchor }: ItemTip): void {
    const { btn_back, group_main } = this.parts;
    const { label_count, label_dec1 } = group_main.parts;
    showHead(group_main, bonuseItem);
    // Cleared after showHead, which has just written an owned count here.
    label_count.text = '';
    label_dec1.text = bonuseItem.desc;
    stack(group_main, label_dec1.y, [[label_dec1]], { gap: 0, bottom: 36 });
    placeBeside(group_main, anchor);
    btn_back.onClick(() => this.close());
  }
}

/*
 * Shows one list made of two runs, first the things brought home and then the companions met. The
 * renderer tells from the index which half of a row to show. Once the list has its size, the
 * blocks are stacked and the band unrolls behind it; a tap on btn_back closes the view.
 */
import { LocaleData } from '../../state/LocaleData';
import { type BonuseItem, getBonuseItemsByString } from '../../state/rewards';
import { setUIGroupItem } from '../ui/cells';
import { stack } from '../ui/places';
import { ViewLayer } from '../ViewLayer';
import { celebrate, unrollBehind } from './celebrate';
import type ui from './LyItemRewardExplore.ui';

interface Params {
  readonly bonuseItems?: readonly BonuseItem[];
  readonly bonuseString?: string;
  /**
   * May be empty, but has to be given, since its length is read. Each entry becomes a row after
   * the items.
   */
  readonly encounterCompanion: readonly { readonly companionId: number; readonly liking: number }[];
  /** Where it was. */
  readonly tip: string;
}

/** More than this can be scrolled. */
const mostShown = 12;

/** What a companion brought home, and whom they met. */
export class LyItemRewardExplore extends ViewLayer<typeof ui> {
  onViewCreate({ bonuseItems, bonuseString, encounterCompanion, tip }: Params): void {
    const { btn_back, group_main } = this.parts;
    const { back_win, label_dec, list_item, label_next, loader_spine2 } = group_main.parts;
    const items = bonuseItems ?? getBonuseItemsByString(bonuseString);
    celebrate(group_main, loader_spine2);
    label_dec.text = tip;
    list_item.itemRenderer = (index, row) => {
      const { group_bonuse, group_explore } = row.parts;
      const item = items[index];
      // With three items, index 4 gives companion 1. For indices 0 to 2 the difference is negative
      // and finds nothing, so a row never shows both halves.
      const met = encounterCompanion[index - items.length];
      group_bonuse.visible = item !== undefined;
      group_explore.visible = met !== undefined;
      if (item) {
        group_bonuse.parts.group_item.parts.label_name.text = item.name;
        setUIGroupItem(item, group_bonuse.parts.group_item);
      }
      if (!met) return;
      const avatar = LocaleData.getModelItem(LocaleData.getCompanionById(met.companionId)?.modelId)?.avatar2;
      group_explore.parts.label_liking.text = `+${met.liking}`;
      // A model without avatar2 empties the picture.
      group_explore.parts.img_icon.url = avatar ? `ui://CCommon/${avatar}` : '';
    };
    list_item.numItems = items.length + encounterCompanion.length;
    list_item.resizeToFit(mostShown);
    stack(group_main, label_dec.y, [[label_dec], [list_item], [label_next]], { gap: 40, bottom: 0 });
    // Takes its measure from the list, so it has to come after resizeToFit and stack.
    unrollBehind(back_win, list_item);
    btn_back.onClick(() => this.close());
  }
}

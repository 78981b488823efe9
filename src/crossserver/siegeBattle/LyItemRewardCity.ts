import { celebrate } from '../../shared/popups/celebrate';
import { setUIGroupItem } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { type BonuseItem, getBonuseItemsByString } from '../../state/rewards';
import type ui from './LyItemRewardCity.ui';

interface Spoils {
  readonly tip: string;
  readonly bonuseItems?: readonly BonuseItem[] | undefined;
  /** Read when there are no `bonuseItems`. */
  readonly bonuseString?: string | undefined;
}

/** So many rewards stand beside each other, in so many lines at the most. */
const inLine = 4;
const fullLines = 2;

/** What an attack on a city has done to it, and what was won there. */
export class LyItemRewardCity extends ViewLayer<typeof ui> {
  onViewCreate({ tip, bonuseItems, bonuseString }: Spoils): void {
    const { btn_back, group_main } = this.parts;
    const { label_dec, label_next, list_item, loader_spine2 } = group_main.parts;
    const items = bonuseItems ?? getBonuseItemsByString(bonuseString);
    celebrate(group_main, loader_spine2);
    btn_back.onClick(() => this.close());
    label_dec.text = tip;
    list_item.itemRenderer = (index, { parts: { group_item } }) => {
      group_item.parts.label_name.text = items[index]?.proto.name ?? '';
      setUIGroupItem(items[index], group_item);
    };
    setFguiGlistDelayNumItems(list_item, items.length);
    const lines = Math.ceil(items.length / inLine);
    label_next.y -= list_item.height * (1 - lines / fullLines);
  }
}

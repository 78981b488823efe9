/*
 * Explains a chest and lists what may be in it, marking what the player already owns. The contents
 * are worked out once from the chest's kind and data, then drawn cell by cell. The sheet is
 * stacked to its final height before it is placed beside the component that was tapped.
 */
import { GameServerData } from '../../state/GameServerData';
import { type BonuseItem, type BonuseProto, getBonuseItemsByBonusesId } from '../../state/rewards';
import { itemtype } from '../../vocabulary/constants/items';
import { setUIGroupItem } from '../ui/cells';
import { setFguiGlistDelayNumItems } from '../ui/lists';
import { placeBeside, stack } from '../ui/places';
import { ViewLayer } from '../ViewLayer';
import type ui from './LyItemBoxTips.ui';
import { type ItemTip, showHead } from './tip';

/** More than this can be scrolled. */
const mostShown = 9;

/** Explains a chest and shows what may be in it. */
export class LyItemBoxTips extends ViewLayer<typeof ui> {
  onViewCreate({ bonuseItem, ...anchor }: ItemTip): void {
    const { btn_back, group_main } = this.parts;
    const { label_dec1, list_item } = group_main.parts;
    const content = contentOf(bonuseItem.proto);
    showHead(group_main, bonuseItem);
    label_dec1.text = bonuseItem.desc;
    list_item.itemRenderer = (index, row) => {
      const inside = content[index];
      setUIGroupItem(inside, row.parts.item);
      // The mark needs at least one owned; an unknown count is taken as none.
      row.parts.group_have.visible = (GameServerData.getInstance().getItemCount(inside?.proto.id ?? 0) ?? 0) >= 1;
    };
    setFguiGlistDelayNumItems(list_item, content.length);
    list_item.resizeToFit(mostShown);
    stack(group_main, label_dec1.y, [[label_dec1], [list_item]], { gap: 18, bottom: 36 });
    placeBeside(group_main, anchor);
    btn_back.onClick(() => this.close());
  }
}

/** Chance chests may give anything of their lists, others one thing that the player chooses. */
const contentOf = ({ subType, data = '' }: BonuseProto): readonly BonuseItem[] => {
  if (subType === itemtype.randomChest) return getBonuseItemsByBonusesId(data);
  // The data lists several ids, and each gives its first item only: "7,8,9" makes up to three
  // choices, and an id without items adds none.
  if (subType === itemtype.chooseChest) return data.split(',').flatMap(id => getBonuseItemsByBonusesId(id).slice(0, 1));
  return [];
};

/*
 * Lists the extras of a catch and counts down to its own end. Tap and countdown share one way out:
 * tick fires a click on btn_back, and the handler there closes the view by its name. Whatever is
 * added to that handler therefore also runs when the time is up.
 */
import { stringFormat } from '../../foundation/helpers/text';
import { close } from '../../foundation/views';
import { type BonuseItem, getBonuseItemsByString } from '../../state/rewards';
import { StrVal } from '../../vocabulary/StrVal';
import { playCommonResultAni } from '../ui/animations';
import { setUIGroupItem } from '../ui/cells';
import { stack } from '../ui/places';
import { ViewLayer } from '../ViewLayer';
import { celebrate } from './celebrate';
import type ui from './LyItemRewardForge.ui';

/** Four in a line; more lines than three can be scrolled. */
const mostShown = 12;

/** What a catch has brought beside; goes by itself after three seconds. */
export class LyItemRewardForge extends ViewLayer<typeof ui> {
  onViewCreate({ bonuseItems, bonuseString }: { readonly bonuseItems?: readonly BonuseItem[]; readonly bonuseString?: string }): void {
    const { btn_back, group_main } = this.parts;
    const { back_win, list_item, label_str14, label_time, loader_spine2 } = group_main.parts;
    const items = bonuseItems ?? getBonuseItemsByString(bonuseString);
    celebrate(group_main, loader_spine2);
    list_item.itemRenderer = (index, row) => {
      const item = items[index];
      row.parts.group_item.parts.label_name.text = item?.name ?? '';
      setUIGroupItem(item, row.parts.group_item);
    };
    list_item.numItems = items.length;
    list_item.resizeToFit(mostShown);
    stack(group_main, label_str14.y, [[label_str14], [list_item], [label_time]], { gap: 20, bottom: 34 });
    // Takes the present height of back_win as the one to unroll to, so it follows stack.
    playCommonResultAni(back_win);
    btn_back.onClick(() => close('LyItemRewardForge'));
    // One more than is shown first: the tick below makes it 3 at once, and those after one, two
    // and three seconds make it 2, 1 and 0, which fires the click.
    let seconds = 4;
    const tick = () => {
      seconds--;
      label_time.text = stringFormat(StrVal.LYMAINPAGE.STR13, [seconds]);
      if (seconds <= 0) btn_back.fireClick();
    };
    tick();
    this.setInterval(tick, 1000);
  }
}

/*
 * Fills the item tip in layers: showHead writes the shared head, then this view replaces parts of
 * it for some items and adds a note on expiry that is renewed every second. Stacking and placing
 * come last, when the texts are set.
 */
import { stringFormat } from '../../foundation/helpers/text';
import { ymdToAgo } from '../../foundation/helpers/time';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import { placeBeside, stack } from '../ui/places';
import { ViewLayer } from '../ViewLayer';
import type ui from './LyItemTips.ui';
import { type ItemTip, showHead } from './tip';

/** Explains an item beside the cell that was tapped. */
export class LyItemTips extends ViewLayer<typeof ui> {
  onViewCreate({ bonuseItem, ...anchor }: ItemTip): void {
    const { btn_back, group_main } = this.parts;
    const { loader_item, label_count, label_dec1, label_paseTime } = group_main.parts;
    const { proto, desc } = bonuseItem;
    showHead(group_main, bonuseItem);
    // Has to follow showHead, which writes the same picture and count.
    if (LocaleData.isTheurgy(proto.id)) {
      loader_item.url = `ui://CCommon/zjm_${proto.icon2}`;
      label_count.text = '';
    }
    label_dec1.text = proto.desc ?? desc;
    const { expires } = proto;
    // A missing value and the text '0' both hide the note.
    label_paseTime.visible = Boolean(expires) && expires !== '0';
    if (expires && label_paseTime.visible) {
      const tick = () => {
        label_paseTime.text = stringFormat(StrVal.LYBACKPACK.STR8, [ymdToAgo(expires)]);
      };
      // Run at once, so that stack below finds the text in place and not a second later.
      tick();
      this.setInterval(tick, 1000);
    }
    stack(group_main, label_dec1.y, [[label_dec1], [label_paseTime]], { gap: 14, bottom: 36 });
    placeBeside(group_main, anchor);
    btn_back.onClick(() => this.close());
  }
}

import { statics } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { isleNow, valueItem } from './isle';
import type ui from './LyBrumeIsleAddArr.ui';

/** One soul for each kind of monster. */
const souls = { first: 208, count: 9 } as const;

/** What the player has gathered on the isle, and how much stronger it makes him there. */
export class LyBrumeIsleAddArr extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { main } = this.parts;
    const { label_atk, label_hp, label_def, label_mj, list_item } = main.parts;
    bringUp(this, main);
    const { ack = 0, hp = 0, def = 0, spd = 0 } = isleNow() ?? {};
    label_atk.text = `+${ack}`;
    label_hp.text = `+${hp}`;
    label_def.text = `+${def}`;
    label_mj.text = `+${spd}`;
    list_item.itemRenderer = (index, { parts: { group_item } }) => {
      const id = souls.first + index;
      const count = statics('LyBrumeIsle')?.getValueNumber(id) ?? '0';
      setUIGroupItem(valueItem(`${id}`, count), group_item);
      // Here it matters that there is none yet.
      const { label_count, img_count } = group_item.parts;
      label_count.text = count;
      label_count.visible = true;
      if (img_count) img_count.visible = true;
    };
    list_item.numItems = souls.count;
  }
}

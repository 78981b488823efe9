/*
 * Finds the blessing that the buff state names among those the outing offers, and shows its name
 * and description.
 */
import type { Blessing } from '#generated/messages';
import { stack } from '../../shared/ui/places';
import { ViewLayer } from '../../shared/ViewLayer';
import type ui from './LyBuddyWish.ui';
import { type Outing, offerIn } from './outing';

interface Params {
  readonly dynamicParam: Outing;
  readonly buffState?: Blessing | undefined;
}

/** What the present blessing does. */
export class LyBuddyWish extends ViewLayer<typeof ui> {
  onViewCreate({ dynamicParam, buffState }: Params): void {
    const { btn_back, group_main } = this.parts;
    const { label_title, label_desc } = group_main.parts;
    // Without a buff state there is no id to match, so both labels stay empty.
    const blessing = offerIn(dynamicParam).blessingBuffs.find(({ id }) => id === buffState?.id);
    btn_back.onClick(() => this.close());
    label_title.text = blessing?.name ?? '';
    label_desc.text = blessing?.desc ?? '';
    // Comes after the texts are set, so that the description is laid out with its final words.
    stack(group_main, label_desc.y, [[label_desc]], { gap: 0, bottom: 48 });
  }
}

/*
 * Shows the name of a palace blessing on a ribbon for one second, takes no touches meanwhile, and
 * then closes itself.
 */
import { atOnce } from '../../foundation/views';
import { LocaleData } from '../../state/LocaleData';
import { playCommonGroupAni } from '../ui/animations';
import { ViewLayer } from '../ViewLayer';
import type ui from './FmPalaceBuffHit.ui';

/** Names the blessing that has just helped. */
export class FmPalaceBuffHit extends ViewLayer<typeof ui> {
  onViewCreate({ buffId }: { readonly buffId: number | string }): void {
    this.touchable = false;
    const { group_main } = this.parts;
    // A blessing without a row in the tables leaves the ribbon blank.
    group_main.parts.label_name.text = LocaleData.getPalaceBuffItem(buffId)?.name ?? '';
    playCommonGroupAni(group_main);
    this.setTimeout(() => atOnce.close(this.getViewUuid()), 1000);
  }
}

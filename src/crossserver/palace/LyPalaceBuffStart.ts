/*
 * Shows one blessing, looked up by the buff id it is opened with: its picture, its description and
 * how often it works. Everything is filled in once on creation, and a tap on the background closes
 * it after half a second.
 */
import { stringFormat } from '../../foundation/helpers';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { showSpine } from '../../shared/ui/effects';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import type ui from './LyPalaceBuffStart.ui';
import { texts } from './palaces';

/** The blessing that today's like has drawn. */
export class LyPalaceBuffStart extends ViewLayer<typeof ui> {
  onViewCreate({ buffId }: { readonly buffId: number }): void {
    const { btn_back, group_main } = this.parts;
    const { img_back, loader_spine, loader_name, label_title, label_desc } = group_main.parts;
    playCommonGroupAni(group_main);
    showSpine(loader_spine, 'cj_cuiweibang_dianzan', { animation: 'Stand' }, () => {
      img_back.visible = false;
    });
    // An id without a row leaves the texts empty instead of failing.
    const { icon = '', desc = '', limit } = LocaleData.getPalaceBuffItem(buffId) ?? {};
    loader_name.url = `ui://LyPalace/${icon}`;
    label_title.text = desc;
    // The limit fills both numbers, so 10 reads as 10/10.
    label_desc.text = stringFormat(texts.STR3, [limit, limit]);
    // The tap that closed what was here before is not meant for it.
    this.setTimeout(() => btn_back.onClick(() => this.close()), 0.5);
  }
}

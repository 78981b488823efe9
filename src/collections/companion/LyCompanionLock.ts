/*
 * Presents a new friend with the gains of the first phase and the liking level that phase asks
 * for.
 */
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { type Entry, idOf, introduce, thresholdLine } from './companions';
import type ui from './LyCompanionLock.ui';

const firstPhase = 1;

/** Somebody has become a friend. */
export class LyCompanionLock extends ViewLayer<typeof ui> {
  onViewCreate({ companionInfo }: { readonly companionInfo: Entry }): void {
    const { btn_close, img_quality, label_likingDec } = this.parts;
    btn_close.onClick(() => this.close());
    label_likingDec.text = thresholdLine(firstPhase);
    const row = LocaleData.getCompanionById(idOf(companionInfo));
    // The threshold line needs no table row and is set before this; plate, figure and gains do and
    // are skipped without one.
    if (!row) return;
    img_quality.url = `ui://CCommon/frame_name${row.quality}`;
    introduce(this.getUiPanel(), row, firstPhase);
  }
}

/*
 * Fills the view with the phase just reached, the one before it and, through introduce, the
 * companion and its gains.
 */
import type { Companion } from '#generated/messages';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import { introduce } from './companions';
import type ui from './LyCompanionLevel.ui';

const texts = StrVal.LYCOMPANION;

/** A friendship has become closer. */
export class LyCompanionLevel extends ViewLayer<typeof ui> {
  onViewCreate({ companionInfo: { companionId, phase } }: { readonly companionInfo: Companion }): void {
    const { btn_close, img_quality, label_stage1, label_stage2 } = this.parts;
    btn_close.onClick(() => this.close());
    label_stage1.text = LocaleData.getCompanionLikingByPhase(phase)?.name ?? '';
    // label_stage2 is the earlier phase: for phase 3 it names phase 2. Where no earlier row is
    // found, STR48 is shown instead.
    label_stage2.text = LocaleData.getCompanionLikingByPhase(phase - 1)?.name ?? texts.STR48;
    const row = LocaleData.getCompanionById(companionId);
    // Without a table row the phase names still stand, but plate and figure stay unfilled.
    if (!row) return;
    img_quality.url = `ui://LyPet/frame_quality${row.quality}`;
    introduce(this.getUiPanel(), row, phase);
  }
}

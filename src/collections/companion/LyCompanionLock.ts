import { stringFormat } from '../../foundation/helpers';
import { SpinePlayer } from '../../foundation/SpinePlayer';
import { ViewLayer } from '../../foundation/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { valueAt } from '../../tables/companions';
import { StrVal } from '../../vocabulary/StrVal';
import { attrName, colouredName, type Entry, idOf, sideLine, thresholdLine } from './companions';
import type ui from './LyCompanionLock.ui';

const texts = StrVal.LYCOMPANION;
const firstPhase = 1;

/** Somebody has become a friend. */
export class LyCompanionLock extends ViewLayer<typeof ui> {
  onViewCreate({ companionInfo }: { readonly companionInfo: Entry }): void {
    const { btn_close, img_quality, label_name, loader_spine, label_str43, label_str44 } = this.parts;
    const { label_mainDec, label_mainAttr, label_sideAttr, label_likingDec } = this.parts;
    btn_close.onClick(() => this.close());
    label_str43.text = texts.STR43;
    label_str44.text = texts.STR44;
    label_likingDec.text = thresholdLine(firstPhase);
    const row = LocaleData.getCompanionById(idOf(companionInfo));
    if (!row) return;
    img_quality.url = `ui://CCommon/frame_name${row.quality}`;
    label_name.text = colouredName(row);
    new SpinePlayer().loadSpineByModelId(null, loader_spine, row.modelId);
    label_mainDec.text = attrName(row.mainAttr);
    label_mainAttr.text = stringFormat(texts.STR34, [valueAt(row.mainAttrValue, firstPhase)]);
    label_sideAttr.text = sideLine(row, firstPhase);
  }
}

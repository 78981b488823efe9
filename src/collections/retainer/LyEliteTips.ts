import { placeBeside } from '../../shared/ui/places';
import { ViewLayer } from '../../shared/ViewLayer';
import type ui from './LyEliteTips.ui';
import { skillTipOf, type TipParams, writeTip } from './tips';

/** Explains what a retainer can do, to the left of its picture. */
export class LyEliteTips extends ViewLayer<typeof ui> {
  onViewCreate(params: TipParams): void {
    const { btn_back, group_main } = this.parts;
    writeTip(group_main, 'descTip' in params ? params.descTip : skillTipOf(params.eliteProto.id, params.eliteInfo?.eliteLevel || 1));
    placeBeside(group_main, params, 'left');
    btn_back.onClick(() => this.close());
  }
}

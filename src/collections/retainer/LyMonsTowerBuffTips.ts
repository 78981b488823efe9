/*
 * Fills a tip from a ready description or from the retainer's skill, places it above the tapped
 * cell and closes it on a touch of btn_back.
 */
import { placeBeside } from '../../shared/ui/places';
import { ViewLayer } from '../../shared/ViewLayer';
import type ui from './LyMonsTowerBuffTips.ui';
import { levelText } from './retainers';
import { skillTipOf, type TipParams, writeTip } from './tips';

/** Explains a buff above the cell that was tapped. */
export class LyMonsTowerBuffTips extends ViewLayer<typeof ui> {
  onViewCreate(params: TipParams): void {
    const { btn_back, group_main } = this.parts;
    // Without a ready description, the skill and its label both use level 1.
    writeTip(group_main, 'descTip' in params ? params.descTip : { ...skillTipOf(params.eliteProto.id, 1), level: levelText(1) });
    placeBeside(group_main, params, 'above');
    btn_back.onClick(() => this.close());
  }
}

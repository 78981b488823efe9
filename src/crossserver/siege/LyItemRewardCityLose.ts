/*
 * Shows the two texts handed over on opening, tip as the clan's fate and tip1 as its standing,
 * with the celebration on group_main, until btn_back is clicked.
 */
import { celebrate } from '../../shared/popups/celebrate';
import { ViewLayer } from '../../shared/ViewLayer';
import type ui from './LyItemRewardCityLose.ui';

/** The clan stays on the field where it was. */
export class LyItemRewardCityLose extends ViewLayer<typeof ui> {
  onViewCreate({ tip, tip1 }: { readonly tip: string; readonly tip1: string }): void {
    const { btn_back, group_main } = this.parts;
    const { label_desc1, label_desc2, loader_spine2 } = group_main.parts;
    celebrate(group_main, loader_spine2);
    btn_back.onClick(() => this.close());
    label_desc1.text = tip;
    label_desc2.text = tip1;
  }
}

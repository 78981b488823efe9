/*
 * Shows tip and tip1 with the celebration until btn_back is clicked; its labels have other names
 * than those of the lost round, so the two layouts cannot be swapped.
 */
import { celebrate } from '../../shared/popups/celebrate';
import { ViewLayer } from '../../shared/ViewLayer';
import type ui from './LyItemRewardCityWin.ui';

/** The clan has come further in the siege. */
export class LyItemRewardCityWin extends ViewLayer<typeof ui> {
  onViewCreate({ tip, tip1 }: { readonly tip: string; readonly tip1: string }): void {
    const { btn_back, group_main } = this.parts;
    const { label_dec, label_dec2, loader_spine2 } = group_main.parts;
    celebrate(group_main, loader_spine2);
    btn_back.onClick(() => this.close());
    label_dec.text = tip;
    label_dec2.text = tip1;
  }
}

/*
 * Lets the player pick which held buff gives way, and hands the slot to the callback it was opened
 * with. It sends no request itself; the opener does that once the callback runs. Leaving by the
 * backdrop or the cancel button never calls back, so the offer stays unanswered.
 */
import { playCommonGroupAni } from '../../shared/ui/animations';
import { ViewLayer } from '../../shared/ViewLayer';
import type ui from './LyActivityMonsterTowerAddValMin.ui';
import { chosenOf, fillAttr8Comp } from './slots';
import { towerNow } from './tower';

/** All slots are taken: which buff goes for the new one? */
export class LyActivityMonsterTowerAddValMin extends ViewLayer<typeof ui> {
  /** `callback` hears the slot, counted from 1. */
  onViewCreate({ callback }: { callback(slot: number): void }): void {
    const { btn_back, group_main } = this.parts;
    const { group_attr8, btn_cancel, btn_comfirm } = group_main.parts;
    playCommonGroupAni(group_main);
    for (const button of [btn_back, btn_cancel]) button.onClick(() => this.close());
    fillAttr8Comp(group_attr8, towerNow().buff, true, true);
    btn_comfirm.onClick(() => {
      // List rows count from 0 and the callback from 1, so the first row is reported as 1.
      callback(chosenOf(group_attr8.parts.list_attr.rows) + 1);
      this.close();
    });
  }
}

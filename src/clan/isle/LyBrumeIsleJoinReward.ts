/*
 * Shows what reaching the heart has brought. All is filled once at creation from the two
 * parameters and the current isle; no later update is handled. LyBrumeIsleLand opens it in place
 * of the usual reward view.
 */
import { stringFormat } from '../../foundation/helpers';
import { playCommonGroupAni, playCommonResultAni } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import type { BonuseItem } from '../../state/rewards';
import { isleNow, texts } from './isle';
import type ui from './LyBrumeIsleJoinReward.ui';

interface Params {
  readonly bounArr: readonly BonuseItem[];
  /**
   * What this arrival brought; the amount held is read apart from it, from tempZoneInfo.
   */
  readonly gRankNum: number;
}

/** The heart of the isle is reached. */
export class LyBrumeIsleJoinReward extends ViewLayer<typeof ui> {
  onViewCreate({ bounArr, gRankNum }: Params): void {
    const { btn_back, main } = this.parts;
    const { back_win, group_outani } = main.parts;
    const { list_item, label_have, label_number } = group_outani.parts;
    // The renderer has to be in place before the count is set, since the count makes the list ask
    // for rows.
    list_item.itemRenderer = (index, { parts }) => setUIGroupItem(bounArr[index], parts.group_item);
    setFguiGlistDelayNumItems(list_item, bounArr.length);
    playCommonResultAni(back_win, () => {
      group_outani.visible = true;
    });
    label_number.text = `${gRankNum}`;
    label_have.text = stringFormat(texts.STR24, [isleNow()?.tempZoneInfo?.gRankNum ?? 0]);
    playCommonGroupAni(main);
    btn_back.onClick(() => this.close());
  }
}

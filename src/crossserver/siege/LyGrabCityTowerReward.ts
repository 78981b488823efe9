/*
 * Fills the preview of the tower's rewards from the tables alone, with the grand prize above and a
 * row for each tier below. Nothing depends on how far the player has come, so it is all set once
 * on opening.
 */
import { stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import { texts } from './event';
import type ui from './LyGrabCityTowerReward.ui';

/** What the way up through each tier of the treasure tower brings, and what waits at the top. */
export class LyGrabCityTowerReward extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { group_main } = this.parts;
    const { group_final, list_reward } = group_main.parts;
    bringUp(this, group_main);
    listItems(group_final.parts.list_item, getBonuseItemsByBonusesId(LocaleData.getGrabCityRoot()?.prizeId ?? ''));
    const tiers = LocaleData.getRows('Activities.707.tower');
    // A virtual list uses its rows again while scrolling, so the renderer has to write every
    // changing part from the index, or a row would keep another tier's rewards.
    list_reward.virtual = true;
    list_reward.itemRenderer = (index, { parts }) => {
      parts.label_tips.text = stringFormat(texts.STR90, [tiers[index]?.id]);
      listItems(parts.list_item, getBonuseItemsByBonusesId(tiers[index]?.passBonuseId ?? ''));
    };
    setFguiGlistDelayNumItems(list_reward, tiers.length);
  }
}

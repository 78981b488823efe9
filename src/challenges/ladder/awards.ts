/*
 * Fills the award row that the reward preview and the first-arrival list share: a medal or a text
 * for the place, then the items of the bonus.
 */
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { listItems } from '../../shared/ui/cells';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import type ui from './LyCrossQunYinAward.ui';

type Award = GComponent<PartsOf<typeof ui>['main']['parts']['list_award']['cell']['parts']>;

/** What a place brings. The first three have their medals, the others are named by `places`. */
export const showAward = ({ parts }: Award, rank: number, places: string, bonusesId: string): void => {
  const { group_top1, group_top2, group_top3, label_top, list_rankItem } = parts;
  // Sets all three each time: rank 2 shows only the second medal, rank 7 none, and the label takes
  // over.
  for (const [index, medal] of [group_top1, group_top2, group_top3].entries()) medal.visible = rank === index + 1;
  label_top.text = rank > 3 ? places : '';
  const items = getBonuseItemsByBonusesId(bonusesId);
  listItems(list_rankItem, items);
};

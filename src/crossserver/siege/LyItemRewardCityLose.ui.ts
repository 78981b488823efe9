/*
 * Fills the shared ending with a jade ribbon and the two labels the view writes to.
 */
import { layout } from '../../kit/pieces';
import { ending, fate, standing, verdict } from './cells.ui';

export default layout(
  'LyItemReward',
  'LyItemRewardCityLose',
  ending(
    'city_2',
    '再接再厉',
    'jade',
    verdict({ label_desc1: fate('帮派晋级失败，保持【逐鹿战场】') }, { label_desc2: standing(5, 50, 9) }),
  ),
);

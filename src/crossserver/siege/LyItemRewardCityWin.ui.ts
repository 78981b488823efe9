/*
 * Fills the shared ending with a gold ribbon, naming its labels label_dec and label_dec2.
 */
import { layout } from '../../kit/pieces';
import { ending, fate, standing, verdict } from './cells.ui';

export default layout(
  'LyItemReward',
  'LyItemRewardCityWin',
  ending('city_4', '晋级成功', 'gold', verdict({ label_dec: fate('帮派成功晋级至【问鼎战场】') }, { label_dec2: standing(1, 100, 2) })),
);

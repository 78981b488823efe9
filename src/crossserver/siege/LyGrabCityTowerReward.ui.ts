/*
 * Describes the reward preview as a sheet with the grand prize on top and the list of tiers under
 * it. LyGrabCityTowerReward fills the awards of both and the line over each tier.
 */
import { close, column, cover, layout, list, name, over, paper, title } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { awards } from '../cells.ui';

const texts = StrVal.LYGRABCITY;

/**
 * Markup has to be on, or the [color] tags in the tier line would be shown as text.
 */
const words = { size: 28, markup: true } as const;
const tier = column(
  { back: 'row', pad: [14, 20], gap: 10 },
  { label_tips: name('', { ...words, sample: '通关[color=#DC462D]第3重[/color]宝塔奖励' }) },
  { list_item: awards({ size: 84, count: 5 }) },
);

/**
 * The five samples number themselves by index + 1, from tier 1 to tier 5.
 */
export default layout(
  'LyGrabCity',
  'LyGrabCityTowerReward',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title(texts.STR89), btn_close: close() },
        {
          group_final: column(
            { width: 646, back: 'row_on', pad: [18, 24, 20, 24], gap: 12 },
            { label_tips: name(texts.STR91, { ...words, align: 'center' }) },
            { list_item: awards({ size: 100, count: 5, align: 'center' }) },
          ),
        },
        {
          list_reward: list(tier, {
            back: 'well',
            pad: 14,
            height: 660,
            sample: ['一', '二', '三', '四', '五'].map((_, index) => ({
              label_tips: `通关[color=#DC462D]第${index + 1}重[/color]宝塔奖励`,
            })),
          }),
        },
      ),
    },
  ),
);

/** Two cards in one hand: the one that is touched comes to the front. */
import { caption, cover, frame, layout, over, shape, text } from '../../kit/pieces';
import { payCard, renewal } from './cells.ui';

/**
 * Later pieces lie over earlier ones, so the month card starts in front and the mask dims the life
 * card. Both cards are 560 wide and start at 20 and 170, which leaves a strip of 150 of the one
 * behind in view. The mask lets touches through, or that strip's `graph_front` would not hear
 * them.
 */
export default layout(
  'LyPayRecharge',
  'LyPayMonthCard',
  over(
    { btn_back: cover() },
    {
      group_main: frame(
        { at: 'center', width: 750, height: 1060 },
        {
          group_life: payCard('life', { x: 170, y: 50 }, {}),
          group_mask: shape({ color: 'night', opacity: 0.5, at: 'fill', margin: [-230, 0], through: true }),
          group_month: payCard(
            'month',
            { x: 20, y: 50 },
            {
              label_time: text('', { size: 26, color: 'glow', align: 'right', at: 'bottom', y: -168, width: 430, sample: '剩余：12天' }),
              btn_renew: renewal({ at: 'bottom', x: -140, y: -50 }),
            },
          ),
        },
      ),
    },
    caption('【点击空白区域继续】', { size: 24, align: 'center', at: 'bottom', y: -36, width: 500 }),
  ),
);

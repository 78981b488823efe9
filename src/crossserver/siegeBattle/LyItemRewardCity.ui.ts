/*
 * Lays out the popup for a won siege: the damage dealt, and below it the items that it brought.
 */
import { wonItemCell } from '../../kit/common/cells.ui';
import { caption, column, frame, layout, list, use } from '../../kit/pieces';
import { ending } from '../siege/cells.ui';

const reward = frame({ width: 132, height: 150 }, { group_item: use(wonItemCell) });

/**
 * Two rows of four fill the list, as 4 × 132 plus three gaps stays under 640 and 2 × 150 + 24 is
 * 324.
 */
export default layout(
  'LyItemReward',
  'LyItemRewardCity',
  ending(
    'city_3_zero',
    '攻城告捷',
    'vermilion',
    column(
      { width: 690, gap: 24, align: 'center' },
      { label_dec: caption('', { size: 36, markup: true, align: 'center', sample: '您本次造成了[color=#27FF88]12.8万[/color]伤害' }) },
      { list_item: list(reward, { arrange: 'flow', align: 'center', gap: [24, 30], width: 640, height: 324, scroll: false, sample: 4 }) },
    ),
  ),
);

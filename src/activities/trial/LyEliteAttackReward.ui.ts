/** What a day on the mountain has brought. */
import { itemCell } from '../../kit/common/cells.ui';
import {
  caption,
  column,
  cover,
  frame,
  haloed,
  heading,
  layout,
  list,
  name,
  over,
  picture,
  rays,
  ribbon,
  rich,
  row,
  skeleton,
  text,
} from '../../kit/pieces';

/**
 * The heights are only a start: LyEliteAttackReward sets the height of back_win and the y of
 * label_tips once its items are known. Its sum adds the offsets of group_outani and list_item and
 * takes off that of back_win, so back_win and group_outani must stay side by side in group_main,
 * and list_item directly in the column. The list comes last there, so a taller one pushes nothing
 * else down. The ribbon ends at 36 + 110 = 146, just above the paper at 150, and the column begins
 * 50 below the paper's upper edge.
 */
export default layout(
  'LyItemReward',
  'LyEliteAttackReward',
  over(
    { btn_back: cover() },
    {
      group_main: frame(
        { at: 'center', width: 750, height: 710, through: true },
        rays({ at: 'top', y: -260, through: true }),
        { back_win: picture('paper', { at: 'top', y: 150, width: 680, height: 470 }) },
        { loader_spine: skeleton({ at: 'top', y: 40, width: 2, height: 60, through: true }) },
        { title_win: frame({ at: 'top', y: 36, width: 548, height: 110, through: true }, ribbon('讨伐归来')) },
        {
          group_outani: column(
            { at: 'top', y: 200, width: 600, gap: 24, align: 'center', through: true },
            {
              label_score: rich('', { ...haloed, size: 36, bold: true, align: 'center', sample: '获得[color=#4F9A1C]328[/color]历练积分' }),
            },
            row(
              { back: 'well', width: 360, height: 76, pad: [0, 28], justify: 'between' },
              text('当前排名', { size: 28, color: 'note', fit: 'grow' }),
              {
                label_rank: name('', { size: 40, color: 'gold', fit: 'grow', longest: '12800', sample: '128' }),
              },
            ),
            heading('奖励获得', { width: 560 }),
            {
              list_item: list(itemCell, {
                arrange: 'flow',
                width: 600,
                height: 112,
                gap: 16,
                align: 'center',
                sample: [
                  { loader_icon: 'icon_coins', loader_back: 'quality_4', label_count: '5000' },
                  { loader_icon: 'goods_letter_5', loader_back: 'quality_5', label_count: '2' },
                ],
              }),
            },
          ),
        },
        { label_tips: caption('【点击空白区域继续】', { size: 24, align: 'center', at: 'bottom', y: -20, width: 500 }) },
      ),
    },
  ),
);

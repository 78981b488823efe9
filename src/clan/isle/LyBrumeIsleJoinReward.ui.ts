import { sampleItem } from '../../kit/common/samples.ui';
import { caption, column, cover, frame, headline, layout, name, over, picture, rays, ribbon, row, text } from '../../kit/pieces';
import { rewards, view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/** The heart of the isle is reached. */
export default layout(
  'LyItemReward',
  'LyBrumeIsleJoinReward',
  over(
    { btn_back: cover() },
    {
      main: frame(
        { at: 'center', width: 750, height: 896, through: true },
        rays({ at: 'top', y: -300, through: true }),
        { back_win: picture('paper', { at: 'bottom', y: -60, width: 690, height: 716 }) },
        ribbon('深入险境', 'gold', { at: 'top', y: 40 }),
        {
          group_outani: column(
            { at: 'bottom', y: -60, width: 690, height: 716, pad: [62, 34, 34, 34], gap: 20, align: 'center' },
            { label_desc: headline(StrVal.LyBRUMEISLE.STR23, { size: 46, width: 600, color: 'jade', spacing: 4 }) },
            frame(
              { width: 622, height: 300 },
              { group_core: view('isle_map', [381, 160], { width: 622, height: 300, zoom: 1.2, through: true }) },
            ),
            {
              list_item: rewards({
                size: 104,
                align: 'center',
                width: 580,
                gap: 16,
                sample: [sampleItem(5, 'icon_arena', '1000'), sampleItem(6, 'chests_box_5', '2'), sampleItem(4, 'goods_pill_4', '5')],
              }),
            },
            row(
              { width: 580, height: 76, back: 'well', pad: [0, 26], gap: 14 },
              picture('weapons_daggers_6', { size: 56 }),
              { label_number: name('', { size: 36, color: 'gold', grow: 1, sample: '1' }) },
              { label_have: text('', { size: 26, color: 'note', align: 'right', width: 240, sample: '持有数量：1' }) },
            ),
          ),
        },
        { label_tips: caption('【点击空白区域继续】', { size: 24, at: 'bottom' }) },
      ),
    },
  ),
);

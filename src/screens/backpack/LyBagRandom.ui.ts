import { artCell } from '../../kit/common/arts.ui';
import { itemCell } from '../../kit/common/cells.ui';
import { button, column, cover, frame, heading, layout, list, name, over, paper, round, row, slider } from '../../kit/pieces';
import { chestHead } from './cells.ui';

/** A chest of surprises: how many to open, and what may come out. */
export default layout(
  'LyBackPack',
  'LyBagRandom',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 18, pad: [28, 30, 36, 30] },
        chestHead,
        heading('可能开出'),
        frame(
          { height: 304, grow: 1, back: 'well' },
          {
            list_item: list(itemCell, {
              at: 'fill',
              columns: 5,
              gap: [16, 10],
              pad: [18, 20],
              sample: [
                { loader_back: 'quality_8', loader_icon: 'books_thunder_5', label_count: '1' },
                { loader_back: 'quality_7', loader_icon: 'gems_star_5', label_count: '2' },
                { loader_back: 'quality_6', loader_icon: 'goods_pearl_5', label_count: '5' },
                { loader_back: 'quality_5', loader_icon: 'goods_key_4', label_count: '3' },
                { loader_back: 'quality_5', loader_icon: 'seals_moon_4', label_count: '1' },
                { loader_back: 'quality_4', loader_icon: 'goods_tea_4', label_count: '20' },
                { loader_back: 'quality_3', loader_icon: 'goods_ore_3', label_count: '50' },
                { loader_back: 'quality_2', loader_icon: 'goods_bait_2', label_count: '99' },
              ],
            }),
            list_the: list(artCell, { at: 'fill', columns: 4, gap: [16, 8], pad: [18, 8], hidden: true, over: true, sample: 0 }),
          },
        ),
        column(
          { gap: 2, align: 'center' },
          { label_haveNumber: name('', { align: 'center', width: 400, sample: '使用: 3' }) },
          row(
            { gap: 36, justify: 'center' },
            { btn_jianshao: round('minus'), slider_count: slider({ width: 360, min: 1, max: 5, value: 3 }), btn_add: round('plus') },
          ),
        ),
        { btn_use: button('gold', '打开', { width: 340, height: 88 }) },
      ),
    },
  ),
);

/*
 * Lays out the sheet on which fragments are combined into an item: the shared tip head, a
 * description, the material cell, two lines about amounts, a slider between minus and plus, and
 * the craft button. Names inside the unnamed rows belong to group_main, the nearest named
 * ancestor, so a view reads btn_craft and pro_use straight from group_main.parts.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { button, cover, divider, heading, layout, name, note, over, paper, prose, round, row, slider, title, use } from '../../kit/pieces';
import { tipHead } from './tips.ui';

export default layout(
  'LyBackPack',
  'LyItemCraft',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title('合成') },
        tipHead(),
        { label_dec1: prose('', { height: 84, sample: '由残片合成的完整兵刃。' }) },
        { n20: heading('合成材料') },
        row({ justify: 'center', height: 124 }, { loader_item1: use(itemCell) }),
        { label_have: name('', { size: 28, align: 'center', sample: '可合成: 5/4' }) },
        divider(),
        { label_will: note('', { size: 26, align: 'center', sample: '数量： 2' }) },
        row(
          { gap: 36, justify: 'center' },
          { btn_reduct: round('minus') },
          { pro_use: slider({ width: 380 }) },
          { btn_add: round('plus') },
        ),
        row({ justify: 'center' }, { btn_craft: button('gold', '合成', { width: 320, height: 84 }) }),
      ),
    },
  ),
);

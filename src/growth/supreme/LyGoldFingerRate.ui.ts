/*
 * Lays out the chances of a draw: the treasure before a scene with its name picture and its rate,
 * and below it the prizes in two columns. The name label_rate occurs twice, once in group_main for
 * the treasure and once in each prize cell, and the view class fills both.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { marvelFigure } from '../../kit/common/figures.ui';
import { close, cover, frame, layout, list, name, over, paper, picture, rich, row, scene, text, title, use } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { called } from './cells.ui';

/**
 * Of the 300 width, the item takes 84, the gap 14 and the padding at most 28, which leaves at
 * least 174 for the labels of 170.
 */
const prize = row(
  { width: 300, back: 'row', pad: [12, 14], gap: 14 },
  { group_item: use(itemCell, { size: 84, sample: { loader_back: 'quality_5', loader_icon: 'goods_pill_5', label_count: '10' } }) },
  frame(
    { grow: 1, height: 84 },
    { label_name: text('', { size: 26, at: 'top left', y: 6, width: 170, sample: '九转金丹' }) },
    { label_rate: name('', { size: 30, color: 'gold', at: 'bottom left', y: -6, width: 170, sample: '5%' }) },
  ),
);
/**
 * Builds the sample values for one prize cell. The grade picks the background, so 6 gives
 * 'quality_6'.
 */
const sample = (label_name: string, icon: string, grade: number, label_rate: string) => ({
  label_name,
  label_rate,
  'group_item.loader_icon': icon,
  'group_item.loader_back': `quality_${grade}`,
});

/**
 * The eight sample prizes add up to 99.75%, and the treasure's sample of 0.25% makes that 100%.
 * Two cells of 300 with their gap and padding need at most 642 of the list's 646 width.
 */
export default layout(
  'LyGoldFinger',
  'LyGoldFingerRate',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 18 },
        { label_title: title(StrVal.LYGOLDFINGER.STR21), btn_close: close() },
        frame(
          { width: 646, height: 380 },
          scene('scene_dragonGate', { margin: 0 }),
          picture('rays', { size: 400, at: 'center', y: -10, alpha: 0.8 }),
          picture('glow', { size: 420, at: 'center', y: -10 }),
          picture('shade', { at: 'bottom', width: 646, height: 120 }),
          { loader_spine_main: marvelFigure(250, { at: 'center', y: -10, sample: 'weapons_sword_8' }) },
          { loader_name: called('finger_2', { at: 'top left', x: 20, y: 20, width: 104, height: 104 }) },
          {
            label_rate: rich('', {
              size: 30,
              bold: true,
              color: 'pale',
              align: 'center',
              at: 'bottom',
              y: -18,
              width: 420,
              sample: '获得概率 [color=#28B711]0.25%[/color]',
            }),
          },
        ),
        {
          list_item: list(prize, {
            width: 646,
            height: 500,
            back: 'well',
            pad: 14,
            columns: 2,
            gap: [12, 14],
            sample: [
              sample('九转金丹', 'goods_pill_6', 6, '5%'),
              sample('养精丸', 'goods_pill_4', 4, '15%'),
              sample('云雾茶', 'goods_tea_4', 4, '20%'),
              sample('锦绣木匣', 'chests_box_5', 5, '5%'),
              sample('陨星砂', 'goods_ore_3', 3, '20%'),
              sample('玉珠', 'goods_pearl_4', 4, '10%'),
              sample('墨锭', 'goods_ink_3', 3, '10%'),
              sample('枸杞', 'goods_berries_3', 3, '14.75%'),
            ],
          }),
        },
      ),
    },
  ),
);

/*
 * Lays out the screen for changing character: a figure on a stage, a sheet with two sideways lists
 * below it, and a foot with the back button, the cost and the change button. The keys in braces
 * are the names by which the screen's class reaches its parts, so renaming one means changing the
 * class as well. The cells for both lists are defined first, each with the icon and title that the
 * renderers fill.
 */
import { costCell } from '../../kit/common/cells.ui';
import {
  back,
  button,
  caption,
  column,
  controller,
  foot,
  frame,
  heading,
  layout,
  list,
  loader,
  picture,
  pressable,
  row,
  scene,
  shade,
  skeleton,
  title,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYCHARACTER;

/** Somebody else to become. */
const other = pressable(
  frame(
    { width: 148, height: 186 },
    { button: controller('up', 'down') },
    picture('row', { at: 'fill', on: { button: 'up' } }),
    picture('row_on', { at: 'fill', on: { button: 'down' } }),
    { icon: loader({ size: 132, at: 'top', y: 8, sample: 'thumb_js_heroine_1_1' }) },
    { title: caption('', { size: 26, align: 'center', at: 'bottom', y: -8, width: 136, sample: '洛青衣' }) },
  ),
  { mode: 'radio' },
);
/** What they will look like, step by step. */
const suit = pressable(
  frame(
    { width: 126, height: 154 },
    picture('quality_3', { at: 'top', size: 116 }),
    { icon: loader({ size: 104, at: 'top', y: 6, sample: 'head_js_heroine_1_1' }) },
    { title: caption('', { size: 24, align: 'center', at: 'bottom', width: 126, sample: '观水' }) },
  ),
);

/**
 * The figure's pivot is the middle of its lower edge, so the scale of 1.3 enlarges it upwards and
 * sideways while the feet stay put. They stand at -746, which is 46 above the lower edge of the
 * stage picture. Inside the sheet's padding 638 of 706 remain: four characters take 634 with their
 * gaps, while five suits take 678 and have to scroll.
 */
export default layout(
  'LyCharacter',
  'LyChangeCharacter',
  frame(
    { width: 750, height: 1334, opaque: true },
    scene('scene_moonLake'),
    shade(240),
    { label_str26: title(texts.STR26, { y: 24 }) },
    picture('stage', { at: 'bottom', y: -700, width: 460, height: 142 }),
    {
      loader_spine: skeleton({
        at: 'bottom',
        y: -746,
        width: 325,
        height: 325,
        scale: 1.3,
        pivot: [0.5, 1],
        through: true,
        sample: 'thumb_js_heroine_5_2',
      }),
    },
    column(
      { at: 'bottom', y: -126, width: 706, back: 'paper', pad: [28, 34, 34, 34], gap: 16 },
      {
        list_player: list(other, {
          arrange: 'row',
          height: 186,
          gap: 14,
          scroll: 'horizontal',
          sample: [
            { icon: 'thumb_js_heroine_5_2', title: '洛青衣' },
            { icon: 'thumb_js_hero_4_1', title: '燕北归' },
            { icon: 'thumb_js_heroine_3_1', title: '苏小满' },
          ],
        }),
      },
      heading('境界形象'),
      {
        list_stage: list(suit, {
          arrange: 'row',
          height: 154,
          gap: 12,
          scroll: 'horizontal',
          sample: ['观水', '识波', '听潮', '踏浪', '分江'].map((title, index) => ({ title, icon: `head_js_heroine_${index + 1}_1` })),
        }),
      },
    ),
    foot(
      { btn_close: back() },
      row(
        { back: 'strip', width: 200, height: 56, pad: [0, 14], justify: 'center' },
        { group_needItem: use(costCell, { sample: { loader_item: 'goods_silk_5', label_number: '1/1' } }) },
      ),
      { btn_changeCharacter: button('gold', texts.STR27, { width: 300, height: 84 }) },
    ),
  ),
);

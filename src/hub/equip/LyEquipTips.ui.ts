/*
 * Lays out the equipment tip over a full-screen cover: heading, four basic attributes, special
 * ones, the refining block and a button. The block shows while c1 is at refined, its second state,
 * which LyEquipTips selects by index. Heights given here are a start, since the code stacks the
 * lower parts again once the list has its rows.
 */
import { equipCell } from '../../kit/common/cells.ui';
import {
  button,
  caption,
  column,
  controller,
  cover,
  divider,
  frame,
  group,
  layout,
  list,
  loader,
  type Named,
  name,
  note,
  numbered,
  row,
  text,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/** A special attribute and what it does. */
export const specialLine = layout(
  'CCommon',
  'group_special',
  column(
    { width: 428, gap: 2 },
    row(
      { height: 36 },
      {
        label_name: name('', { size: 26, color: 'gold', grow: 1, sample: '连击' }),
        label_num: name('', { size: 26, align: 'right', width: 120, sample: '2.5%' }),
      },
    ),
    { label_dec: note('', { size: 22, fit: 'wrap', leading: 4, width: 428, sample: '出手后有几率立刻再出一击，可以接连发动' }) },
  ),
);

/** What refining adds, in the order of the column heads. */
const gains = <V extends Named>(head: string, values: V) => row({ height: 36, gap: 6 }, note(head, { width: 70 }), values);
/**
 * A fresh part for each number, three to a row. With the 70 wide head and three gaps of 6 they
 * take 418 of the 428 available.
 */
const gain = () => text('', { size: 24, bold: true, color: 'better', align: 'right', width: 110, sample: '12860' });
/**
 * As wide as a gain and aligned right like it, so the words end above their numbers. The heading
 * row opens with an empty note of 70 to skip the column of row heads.
 */
const columnHead = (words: string) => note(words, { size: 22, align: 'right', width: 110 });

/**
 * One description serves four labels; their texts come from EQUIPATTR_NAMES by index.
 */
const called = note('', { size: 25, width: 76 });
/**
 * With the 76 for the name a pair takes 188, and two pairs with 28 between them 404.
 */
const amount = (sample: string) => name('', { size: 26, align: 'right', width: 112, sample });

/**
 * Inner parts are 428 wide, the 480 of the box less 26 on either side. The attributes run down the
 * columns: 1 and 2 stand left, 3 and 4 right, so the second value appears below the first and not
 * beside it. The x and y of group_main hold until placeBeside moves it to the tapped cell.
 */
export default layout(
  'CCommon',
  'LyEquipTips',
  frame(
    { width: 750, height: 1334 },
    { btn_back: cover() },
    {
      group_main: column(
        { x: 135, y: 200, width: 480, back: 'paper', pad: [26, 26, 30, 26], gap: 14, opaque: true },
        { c1: controller('plain', 'refined') },
        row(
          { gap: 16 },
          { group_eq: use(equipCell) },
          frame(
            { width: 300, height: 76 },
            { loader_qua: loader({ at: 'fill', fit: 'stretch', sample: 'tag_azure' }) },
            {
              label_name: caption('', {
                size: 26,
                align: 'center',
                at: 'fill',
                margin: [0, 10],
                color: 'pale',
                sample: '【卓绝】【听雨璎珞】',
              }),
            },
          ),
        ),
        row(
          { gap: 28 },
          column(
            { gap: 4 },
            row({ height: 38 }, { label_name1: called, label_num1: amount('4860') }),
            row({ height: 38 }, { label_name2: called, label_num2: amount('286') }),
          ),
          column(
            { gap: 4 },
            row({ height: 38 }, { label_name3: called, label_num3: amount('258') }),
            row({ height: 38 }, { label_name4: called, label_num4: amount('118') }),
          ),
        ),
        { list_special: list(specialLine, { width: 428, gap: 10, scroll: false, sample: 2 }) },
        group(
          'group_refine',
          column(
            { gap: 6 },
            divider(),
            row(
              { height: 38 },
              {
                label_phase: name('', { size: 26, grow: 1, sample: '锤炼3段' }),
                label_dec: note('', { size: 22, align: 'right', width: 260, sample: '装备基础属性+6%' }),
              },
            ),
            row({ height: 32, gap: 6 }, note('', { width: 70 }), columnHead('攻击'), columnHead('生命'), columnHead('防御')),
            gains('锤炼', numbered('label_jcnum', 1, 3, gain)),
            gains('突破', numbered('label_tpnum', 1, 3, gain)),
          ),
          { on: { c1: 'refined' } },
        ),
        { btn_go: button('jade', StrVal.LYEQUIPREFINE.STR9, { width: 428 }) },
      ),
    },
  ),
);

/*
 * Lays out the view for filling a gift's slots: the slots with an arrow below them, a strip
 * describing the current choice, the things to pick from, and the two buttons. Both lists are
 * built from the same `option` piece in different sizes, and its radio mode marks one picked cell
 * with the golden frame. Its pivot lies in the middle, so a slot enlarged by the view grows evenly
 * and the arrow still points at its centre.
 */
import { itemCell } from '../../kit/common/cells.ui';
import {
  button,
  close,
  column,
  controller,
  cover,
  frame,
  layout,
  list,
  name,
  note,
  over,
  paper,
  picture,
  pressable,
  prose,
  row,
  title,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { things } from '../offers.ui';

/**
 * Only the words of the two buttons come from here; the title belongs to the recharge texts.
 */
const texts = StrVal.COMMON;

/** A thing that can be picked; the picked one has a golden frame. */
const option = (size: number) =>
  pressable(
    frame(
      { width: size, height: size, pivot: [0.5, 0.5] },
      { button: controller('up', 'down') },
      { group_item: use(itemCell, { size, through: true }) },
      picture('cell_on', { at: 'fill', margin: -7, on: { button: 'down' } }),
    ),
    { mode: 'radio', press: 1 },
  );

/**
 * `label_hint` shares its strip with the name and the description, which is no conflict because
 * the view shows the hint only when the slot is empty and the other two are blank. The arrow is
 * anchored at its middle, so the view can give it the centre of a cell as x. In the lower list two
 * rows of 112 with a gap of 16 take 240 of the 254 inside the padding; more rows need scrolling.
 */
export default layout(
  'LyPayRecharge',
  'LyPayGiftDailyChooseSel',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title(StrVal.LYPAY_RECHARGE.STR307), btn_close: close() },
        frame(
          { width: 646, height: 176, back: 'well' },
          {
            list_item: list(option(104), {
              arrange: 'row',
              align: 'center',
              at: 'center',
              y: -6,
              width: 600,
              height: 128,
              pad: [12, 16],
              gap: 30,
              scroll: 'horizontal',
              sample: [
                things[1] ?? {},
                { 'group_item.loader_icon': 'plus', 'group_item.loader_back': 'cell_add', 'group_item.label_count': '' },
                { 'group_item.loader_icon': 'plus', 'group_item.loader_back': 'cell_add', 'group_item.label_count': '' },
              ],
            }),
          },
          { img_arrow: picture('up', { size: 34, x: 165, y: 138, pivot: [0.5, 0.5], anchor: true }) },
        ),
        row(
          { width: 646, height: 148, back: 'row', pad: [12, 24] },
          { label_hint: note('从下面挑一件放进礼包', { size: 26, align: 'center', at: 'center', width: 600 }) },
          column(
            { grow: 1, gap: 8 },
            { label_name: name('', { size: 28, sample: '养精丸 * 10' }) },
            {
              label_desc: prose('', {
                size: 24,
                color: 'note',
                fit: 'box',
                height: 72,
                width: 590,
                valign: 'top',
                sample: '老郎中的方子，兽友吃了长精神。',
              }),
            },
          ),
        ),
        {
          list_choose: list(option(112), {
            back: 'well',
            columns: 5,
            pad: [18, 16],
            gap: [16, 12],
            align: 'center',
            stretch: false,
            height: 290,
            sample: [...things, ...things.slice(0, 4)],
          }),
        },
        row(
          { gap: 24 },
          {
            btn_cancel: button('paper', texts.STR32, { width: 250, height: 84 }),
            btn_confirm: button('gold', texts.STR33, { width: 340, height: 84 }),
          },
        ),
      ),
    },
  ),
);

/*
 * Builds the dialog for ranking buff kinds: an explanation with a help button, five ranked rows
 * and one confirming button. Three columns lie over each other in a single frame: the row backs
 * with their medals, the place labels, and the combo boxes. They aren't nested, so only their
 * shared height and spacing keep a label and its box on the right row.
 */
import {
  button,
  choosing,
  close,
  column,
  controller,
  cover,
  frame,
  help,
  layout,
  list,
  name,
  numbered,
  over,
  paper,
  picture,
  pressable,
  rich,
  row,
  text,
  title,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYACTIVITY_MONSTERTOWER;

/** An attribute to choose; the mark says that it has a place already. */
const option = pressable(
  frame(
    { width: 288, height: 72 },
    { button: controller('up', 'down') },
    picture('combo_pick', { at: 'fill', margin: [4, 0], on: { button: 'down' } }),
    {
      title: text('', { size: 26, at: 'fill', margin: [0, 60, 0, 18] }),
      img_check: picture('check_on', { at: 'right', x: -12, size: 36, hidden: true }),
    },
  ),
  { mode: 'radio', press: 1 },
);
/**
 * Sample wishes in order of rank; the last two stand for places left without one.
 */
const wishes = ['利刃', '壮血', '饮血', '无', '无'];
/**
 * Places count from 1 and the array from 0, so place 1 shows wishes[0]. The drop-down is 300 wide
 * with 6 of padding on either side, which leaves exactly the 288 of an option. Its list height of
 * 432 shows six options of 72 with no gap; more have to be scrolled.
 */
const wish = (place: number) =>
  choosing(
    frame({ width: 300, height: 72 }, picture('combo', { at: 'fill', margin: [6, 0] }), {
      title: text(wishes[place - 1], { size: 26, at: 'fill', margin: [0, 64, 0, 22] }),
    }),
    column({ back: 'combo_list', width: 300, pad: [8, 6, 12, 6] }, { list: list(option, { gap: 0, height: 432 }) }),
  );

/**
 * The length of this array decides how many rows are drawn. A plain medal has no rank on it, so
 * the number is written over it: index 3 gets 4 and index 4 gets 5.
 */
const medals = ['medal_1', 'medal_2', 'medal_3', 'medal_plain', 'medal_plain'];
/**
 * Shared by the frame and the two columns laid over the rows, so all spread over the same height.
 * Five rows of 92 and four gaps of 12 take 460 + 48 = 508, just within 510. Changing the row
 * height or the gap calls for a new value here, or labels and boxes drift off their rows.
 */
const tall = { height: 510 } as const;

/**
 * Labels and boxes are both numbered 1 to 5, matching the five medals; a sixth place needs all
 * three extended together.
 */
export default layout(
  'LyActivityMonsterTower',
  'LyActivityMonsterTowerOneKey',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title(texts.STR401), btn_close: close() },
        row(
          { width: 646, justify: 'center', gap: 6 },
          { label_desc: rich(texts.STR404, { fit: 'grow', color: 'note' }) },
          { btn_detail: help() },
        ),
        frame(
          { width: 646, ...tall },
          column(
            { at: 'fill', gap: 12 },
            ...medals.map((medal, index) =>
              row(
                { back: 'row', height: 92, pad: [0, 22] },
                frame(
                  { width: 58, height: 62 },
                  picture(medal, { at: 'center', height: 62 }),
                  ...(medal === 'medal_plain'
                    ? [text(`${index + 1}`, { size: 26, bold: true, align: 'center', at: 'fill', margin: [0, 0, 6, 0] })]
                    : []),
                ),
              ),
            ),
          ),
          column(
            { at: 'left', x: 112, width: 180, gap: 0, justify: 'around', ...tall },
            numbered('label_prop', 1, 5, place => name(`优先级${place}`)),
          ),
          column({ at: 'right', x: -18, width: 300, gap: 0, justify: 'around', ...tall }, numbered('combo_prop', 1, 5, wish)),
        ),
        { btn_comfirm: button('gold', '启用偏好', { width: 360, height: 84 }) },
      ),
    },
  ),
);

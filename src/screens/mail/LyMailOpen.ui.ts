/*
 * Describes the sheet for a single letter: title, scrolling text, sender and date, gifts, and one
 * place for the button that takes or deletes. The pages of `c1` must stay in the order gifts,
 * plain, because the view selects them by number; the gifts and the button for taking them are
 * tied to the first page. The text box fills a frame 384 high, which is the upper limit when the
 * view shrinks it to its content. Sender and gifts are named groups so that the view can restack
 * them below the text.
 */
import { itemCell } from '../../kit/common/cells.ui';
import {
  button,
  close,
  column,
  controller,
  cover,
  frame,
  group,
  heading,
  layout,
  list,
  note,
  over,
  paper,
  picture,
  prose,
  text,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYMAIL;

/**
 * Builds one sample entry for the list of gifts, keyed by the names of the parts in a cell.
 * `thing(4, 'goods_tea_4', '20')` gives the background 'quality_4', the icon 'goods_tea_4' and the
 * count '20'. The grade matters only for the background.
 */
const thing = (grade: number, icon: string, count: string) => ({
  loader_back: `quality_${grade}`,
  loader_icon: icon,
  label_count: count,
});

/** One letter, as it was written, and what came with it. */
export default layout(
  'LyMail',
  'LyMailOpen',
  over(
    { btn_mask: cover() },
    {
      main: paper(
        { gap: 20, pad: [44, 36, 36, 36] },
        { c1: controller('gifts', 'plain') },
        { btn_close: close() },
        { label_title: text('', { size: 46, brush: true, color: 'jade', align: 'center', width: 560, sample: '初入江湖，见信如面' }) },
        picture('divider', { width: 634, height: 8 }),
        frame(
          { height: 384, margin: [4, 0, 0, 0] },
          {
            group_text: frame(
              { at: 'fill', scroll: 'vertical', opaque: true },
              {
                label_content: prose('', {
                  size: 29,
                  leading: 18,
                  x: 8,
                  y: 0,
                  width: 618,
                  sample:
                    '少侠：\n　　听说你昨夜在湖上钓起了半副铠甲，还差点钓起甲里那位。江湖路远，随信送上更名帖一张、翠竹相框一只，出门在外，名字要响，脸面要亮。\n　　另有兑换码 YIGAN2026，到设置里换点盘缠。',
                }),
              },
            ),
          },
        ),
        group(
          'group_sender',
          column(
            { gap: 6 },
            { label_name: text('', { size: 28, bold: true, align: 'right', sample: '发件人：黄女侠' }) },
            { label_time: note('', { align: 'right', sample: '发件时间：2026-12-23' }) },
          ),
        ),
        group(
          'group_gifts',
          column({ gap: 16 }, heading('随信附赠'), {
            list_prop: list(itemCell, {
              back: 'well',
              arrange: 'row',
              height: 148,
              gap: 18,
              pad: [18, 22],
              scroll: 'horizontal',
              sample: [
                thing(6, 'goods_letter_5', '1'),
                thing(5, 'gifts_flower_4', '1'),
                thing(4, 'goods_tea_4', '20'),
                thing(3, 'icon_jade', '200'),
              ],
            }),
          }),
          { on: { c1: 'gifts' } },
        ),
        // What came with it is taken first, then the letter may go.
        frame(
          { height: 84 },
          {
            btn_delect: button('paper', texts.STR1, { at: 'center', width: 260, height: 84, hidden: true }),
            btn_get: button('gold', texts.STR2, { at: 'center', width: 340, height: 84, over: true, on: { c1: 'gifts' } }),
          },
        ),
      ),
    },
  ),
);

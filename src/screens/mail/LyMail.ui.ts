/*
 * Describes the mail box screen: a sheet with a scrolling place for letters, a notice for the
 * empty box, a counter and two buttons for all mails at once. The names used as keys here become
 * the `parts` that the view class reads and writes, and its types are derived from this layout, so
 * a renamed key has to be renamed there too. Texts given as '' are filled while the game runs. The
 * pages of `con_read` must stay in the order new, read, taken, because the view selects them by
 * the number of the mail's state.
 */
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
  row,
  skeleton,
  text,
  title,
} from '../../kit/pieces';
import { empty } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYMAIL;

/** A letter in the box: sealed, opened, or emptied. */
const letter = row(
  { back: 'row', height: 122, pad: [0, 20, 0, 18], gap: 18 },
  { con_read: controller('new', 'read', 'taken') },
  frame(
    { width: 84, height: 84 },
    picture('glow', { size: 124, on: { con_read: 'new' } }),
    picture('goods_letter_6', { size: 92, on: { con_read: 'new' } }),
    picture('goods_letter_1', { size: 92, on: { con_read: ['read', 'taken'] } }),
    picture('dot', { at: 'top right', x: 4, y: -2, on: { con_read: 'new' } }),
  ),
  column(
    { grow: 1, gap: 8 },
    { title_text: name('', { size: 30, change: { con_read: { taken: { color: 'dim' } } }, sample: '初入江湖，见信如面' }) },
    row(
      { gap: 10 },
      { time_text: note('', { size: 22, width: 122, sample: '2026-12-23' }) },
      { label_deletime: note('', { size: 22, color: 'dim', grow: 1, sample: '剩余删除时间: 29天' }) },
    ),
  ),
  frame(
    { width: 84, height: 84 },
    { img_attach: picture('icon_first_gift', { size: 80 }) },
    {
      img_none1: picture('well', { at: 'fill', margin: 6, alpha: 0.6, hidden: true }),
      img_none2: note('无附件', { size: 22, width: 84, align: 'center', hidden: true }),
    },
  ),
);

/**
 * `list_mails` and `img_null` share one frame, so the notice stands where the letters would be;
 * the view makes it visible only when there are no mails. `letter` is the cell of the list, and
 * the view takes the type of a row from it. The captions of the title and the two buttons are
 * fixed here, while the counter is written at every redraw.
 */
export default layout(
  'LyMail',
  'LyMail',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 18, pad: [64, 28, 34, 28] },
        { label_title: title(texts.STR3, { size: 40, markup: true }), btn_close: close() },
        frame({ height: 840, grow: 1 }, picture('well', { at: 'fill' }), {
          list_mails: list(letter, {
            at: 'fill',
            pad: 14,
            gap: 12,
            sample: [
              {},
              { title_text: '黄女侠的兑换码', label_deletime: '剩余删除时间: 29天' },
              { title_text: '翠微榜每日俸禄', time_text: '2026-12-22', label_deletime: '剩余删除时间: 28天' },
              { title_text: '帮派夜宴请柬', time_text: '2026-12-20', label_deletime: '剩余删除时间: 26天' },
              { title_text: '华山论剑赛季奖励', time_text: '2026-12-18', label_deletime: '剩余删除时间: 24天' },
              { title_text: '湖心起雾，当心脚下', time_text: '2026-12-12', label_deletime: '剩余删除时间: 18天' },
            ],
          }),
          img_null: empty('信箱空空，江湖太平'),
        }),
        skeleton(
          {
            at: 'top',
            x: -252,
            y: -102,
            width: 210,
            height: 210,
            pivot: [0.5, 1],
            scale: 0.85,
            through: true,
            animation: 'stand_youjian',
            sample: 'mail_bird',
          },
          'jm_zhujiemian_youjian',
        ),
        { label_emailNumber: text('', { size: 26, color: 'note', align: 'center', width: 400, sample: '当前邮件 6/50' }) },
        row(
          { gap: 24 },
          {
            delet_btn: button('paper', texts.STR4, { width: 246, height: 84 }),
            allget_btn: button('gold', texts.STR5, { grow: 1, height: 84 }),
          },
        ),
      ),
    },
  ),
);

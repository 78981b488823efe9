/*
 * Lays out the comparison of a worn gem with a new one: two cards side by side, the change in
 * power below them, then the option to break down what comes off, and the buttons. The controller
 * c1 switches between a place that is taken and one that is empty. It swaps the left card, the
 * line under the power and the wearing button, while the new gem's card stays the same.
 * LyVeinChange fills the named parts; the samples only stand in for real gems in the layout.
 */
import { equipAttr } from '../../kit/common/gem.ui';
import {
  button,
  caption,
  check,
  close,
  column,
  controller,
  frame,
  group,
  layout,
  list,
  loader,
  name,
  note,
  over,
  paper,
  picture,
  row,
  text,
  title,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYVEIN;

/**
 * Two cards of 314 with the gap of 18 between them make 646, the width of the rows below. The
 * contents of a card add up to 546 with gaps and padding, so they fit into 572.
 */
const side = { width: 314, height: 572, pad: [14, 16, 14, 16], gap: 12, align: 'center' } as const;
/**
 * The width is what remains of a card: 314 less 16 on each side is 282. A long set effect has to
 * fit this box, as the card does not grow with it.
 */
const effect = { size: 24, fit: 'box', width: 282, height: 96, leading: 6, valign: 'top', color: 'note' } as const;
/**
 * Shared by both name plates, so that the worn and the new name are set alike over their quality
 * picture.
 */
const called = { size: 24, align: 'center', fit: 'box', at: 'fill', margin: [4, 8], leading: 2 } as const;

/** The gem itself, lying in light. */
const gem = (grade: number, sample: string, slot: string) =>
  frame(
    { width: 136, height: 136 },
    picture('glow', { size: 190, alpha: 0.8 }),
    { loader_back: loader({ size: 124, sample: `quality_${grade}` }) },
    { loader_icon: loader({ size: 96, sample }) },
    { label_solt: caption('', { size: 24, at: 'top left', x: 14, y: 14, width: 64, sample: slot }) },
    { label_count: caption('', { size: 24, align: 'right', at: 'bottom right', x: -14, y: -12, width: 84, sample: '12级' }) },
  );
/**
 * The list does not scroll, so its height has to hold the longest list of attributes. Four rows,
 * as in the sample of the new gem, have 46 each.
 */
const rows = { gap: 0, scroll: false, height: 184 } as const;

/**
 * LyVeinChange selects the pages of c1 by number, so 'worn' has to stay first and 'empty' second.
 * Parts for the two pages share one frame, which keeps the rest in place when the page changes.
 * The wearing button takes 402, which is 646 less the 220 of its neighbour and the gap of 24.
 */
export default layout(
  'LyVein',
  'LyVeinChange',
  over({
    main: paper(
      { gap: 18, pad: [60, 28, 36, 28] },
      { c1: controller('worn', 'empty') },
      title('意念'),
      { btn_close: close() },
      row(
        { gap: 18, justify: 'center' },
        frame(
          { width: side.width, height: side.height },
          column(
            { ...side, at: 'fill', back: 'row', on: { c1: 'worn' } },
            frame(
              { width: 286, height: 66 },
              { img_quality: loader({ at: 'fill', fit: 'stretch', sample: 'ui://CCommon/frame_4_title' }) },
              { label_name: caption('', { ...called, sample: '【当前意念】清心·坎' }) },
            ),
            { img_icon: gem(4, 'thoughts_square_4', '坎') },
            {
              list_attr: list(equipAttr, {
                ...rows,
                sample: [
                  { label_name: '生命', label_num: '4120' },
                  { label_name: '暴击', label_num: '3.2%' },
                  { label_name: '抗闪避', label_num: '2.1%' },
                ],
              }),
            },
            { label_buff: text('', { ...effect, sample: '【离火朱雀】攻击时有三成机会灼烧对手  (2/4)' }) },
          ),
          column(
            { ...side, at: 'fill', back: 'well', justify: 'center', on: { c1: 'empty' } },
            picture('cell_empty', { size: 124 }),
            note('此位尚空', { size: 26, align: 'center' }),
          ),
        ),
        group(
          'group_new',
          column(
            { ...side, back: 'row_on' },
            frame(
              { width: 286, height: 66 },
              { img_qualityNew: loader({ at: 'fill', fit: 'stretch', sample: 'ui://CCommon/frame_5_title' }) },
              { label_nameNew: caption('', { ...called, sample: '【新意念】澄明·坎' }) },
            ),
            { img_iconNew: gem(5, 'thoughts_square_5', '坎') },
            {
              list_attrNew: list(equipAttr, {
                ...rows,
                sample: [
                  { label_name: '生命', label_num: '5260', img_icon: 'up' },
                  { label_name: '暴击', label_num: '2.8%', img_icon: 'down' },
                  { label_name: '抗闪避', label_num: '4.4%', img_icon: 'up' },
                  { label_name: '吸血', label_num: '1.6%', img_icon: 'up' },
                ],
              }),
            },
            { label_newbuff: text('', { ...effect, sample: '【离火朱雀】攻击时有五成机会灼烧对手  (3/4)' }) },
          ),
        ),
      ),
      row({ back: 'well', width: 646, height: 60, justify: 'center', gap: 14 }, text('战力', { size: 28, color: 'note', fit: 'grow' }), {
        label_addNew: name('', { size: 34, color: 'better', width: 180, align: 'center', sample: '+ 13260' }),
      }),
      frame(
        { width: 420, height: 72 },
        { btn_automatic: check(texts.STR9, { width: 380, at: 'center', on: { c1: 'worn' } }) },
        note('穿戴之后，此位便有所感悟', { size: 26, align: 'center', at: 'center', width: 420, on: { c1: 'empty' } }),
      ),
      row(
        { width: 646, gap: 24 },
        { btn_breakdown: button('paper', texts.STR8, { width: 220, height: 84 }) },
        frame(
          { grow: 1, height: 84 },
          { btn_attach: button('gold', texts.STR7, { at: 'center', width: 402, height: 84, on: { c1: 'worn' } }) },
          { btn_attach1: button('gold', texts.STR6, { at: 'center', width: 402, height: 84, on: { c1: 'empty' } }) },
        ),
      ),
    ),
  }),
);

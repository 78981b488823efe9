/*
 * Lays out the learning view and, as a layout of its own, the row that shows one quality's odds.
 * From top to bottom the view describes the item, lists the odds now and after learning, lets the
 * player pick a number between minus and plus, and shows the cost beside the button that spends
 * it. LyVeinSatori fills the named parts and draws one such row per quality. In a row the up and
 * down pictures share one small frame, as at most one of them is visible, and down starts hidden.
 */
import { costCell, itemCell } from '../../kit/common/cells.ui';
import {
  button,
  caption,
  close,
  column,
  cover,
  frame,
  layout,
  list,
  loader,
  name,
  note,
  over,
  paper,
  picture,
  round,
  row,
  skeleton,
  slider,
  text,
  title,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYVEIN;

/** How likely a quality is now, and after learning. */
export const chance = layout(
  'LyVein',
  'group_chance',
  frame(
    { width: 618, height: 44 },
    { loader_bg: loader({ at: 'fill', fit: 'stretch', sample: 'ui://CCommon/frame_gailvdi3' }) },
    row(
      { at: 'fill', pad: [0, 40], gap: 14 },
      { label_name: name('', { size: 26, width: 120, sample: '明心' }) },
      { label_now: caption('', { size: 28, stroke: 5, grow: 1, align: 'right', sample: '25.96%' }) },
      { group_arrow: frame({ width: 40, height: 40 }, picture('becomes', { size: 26 })) },
      { next: name('', { size: 26, width: 130, sample: '26.31%' }) },
      frame({ width: 30, height: 30 }, { img_up: picture('up', { size: 28 }), img_down: picture('down', { size: 28, hidden: true }) }),
    ),
  ),
);
/**
 * Builds one sample row. Its keys have to be the names of parts in chance, and the percent sign is
 * already part of the text. The grade counts from 1, just as #showChance picks the background with
 * index + 1, so the first quality gets frame_gailvdi1.
 */
const odds = (grade: number, words: string, now: string, next: string) => ({
  loader_bg: `ui://CCommon/frame_gailvdi${grade}`,
  label_name: words,
  label_now: now,
  next,
});

/**
 * The odds list does not scroll, so the paper has to have room for all its rows: nine of 44 with
 * eight gaps of 4 come to 428. The rows are 618 wide, which is the 646 of the box less 14 on each
 * side; change these numbers together. The skeleton at the end measures only 2 by 2, since it
 * merely marks the centre where the effect plays after learning. It comes last in the paper, after
 * the parts that the effect plays over.
 */
export default layout(
  'LyVein',
  'LyVeinSatori',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 16 },
        { label_title: title(texts.STR12), btn_close: close() },
        row(
          { width: 646, gap: 18 },
          frame(
            { width: 104, height: 104 },
            {
              loader_item: use(itemCell, { size: 104, sample: { loader_back: 'quality_5', loader_icon: 'goods_pill_6', label_count: '' } }),
            },
          ),
          column(
            { grow: 1, gap: 8 },
            { label_itemName: name('', { sample: '九转金丹' }) },
            {
              label_itemDes: text('', {
                size: 24,
                color: 'note',
                fit: 'box',
                width: 500,
                height: 62,
                leading: 6,
                valign: 'top',
                sample: '九次转炉，九次想要放弃。服下它，明白一件早该明白的事。',
              }),
            },
          ),
        ),
        column(
          { width: 646, back: 'well', pad: [14, 14], gap: 8 },
          row(
            { height: 40, justify: 'between', pad: [0, 6] },
            { n5: name(texts.STR13, { size: 28, width: 160 }) },
            row(
              { gap: 4 },
              { n4: note(texts.STR15, { fit: 'grow' }) },
              { label_nowLearn: name('', { size: 28, color: 'gold', width: 110, sample: '128' }) },
            ),
          ),
          {
            list_gl: list(chance, {
              gap: 4,
              scroll: false,
              sample: [
                odds(1, '初心', '41.20%', '40.85%'),
                odds(2, '静心', '29.96%', '30.10%'),
                odds(3, '明心', '18.74%', '18.88%'),
                odds(4, '清心', '6.20%', '6.23%'),
                odds(5, '澄明', '2.40%', '2.43%'),
                odds(6, '观照', '1.10%', '1.11%'),
                odds(7, '通明', '0.30%', '0.30%'),
                odds(8, '空明', '0.08%', '0.08%'),
                odds(9, '忘我', '0.02%', '0.02%'),
              ],
            }),
          },
        ),
        row(
          { width: 600, gap: 42, justify: 'center' },
          { btn_jian: round('minus') },
          { pro_number: slider({ width: 340 }) },
          { btn_add: round('plus') },
        ),
        row(
          { width: 646, gap: 20 },
          column(
            { width: 230, gap: 4 },
            { label_useNumber: note('', { width: 230, align: 'center', sample: '使用数量:10' }) },
            row(
              { back: 'strip', width: 230, height: 56, pad: [0, 4, 0, 20] },
              { group_needItem: use(costCell, { sample: { loader_item: 'goods_pill_6', label_number: '12/10' } }) },
            ),
          ),
          { btn_use: button('gold', texts.STR16, { grow: 1, height: 84 }) },
        ),
        { loader_spine: skeleton({ at: 'center', width: 2, height: 2, through: true }) },
      ),
    },
  ),
);

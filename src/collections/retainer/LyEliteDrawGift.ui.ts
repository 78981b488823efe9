/*
 * Lays out the gift sheet: a strip of milestones that scrolls sideways, the last prize beside it,
 * and the list of chests to open below. One width, the step, governs the strip, so that cells, bed
 * and progress bar agree on where a milestone lies. The part names are those which the view's
 * renderers fill, and the empty notice shares a frame with the chest list because the view shows
 * it when there are no groups.
 */
import {
  button,
  close,
  column,
  cover,
  frame,
  heading,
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
import { empty } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { stride } from './LyEliteDraw.ui';

/**
 * The distance between two milestones. Each cell is this wide and its mark sits in the middle, so
 * mark number i, counted from 0, lies at 124 * i + 62. The gold line starts at -62 and is 124
 * long: it runs from the previous mark to its own, which is why the start needs none.
 */
const step = 124;
/**
 * The same two loaders occur in group_show below, since showChestIcon fills either frame. Their
 * names have to stay alike.
 */
const chest = frame(
  { at: 'top', y: 4, width: 84, height: 84, opaque: true },
  { loader_back: loader({ at: 'fill', sample: 'quality_5' }), loader_icon: loader({ size: 74, at: 'center', sample: 'chests_box_5' }) },
);

/** A chest on the way; the first mark is the start. */
const milestone = frame(
  { width: step, height: 148 },
  { item: chest },
  { line: picture('bar_gold', { x: -step / 2, y: 102, width: step, height: 10, hidden: true }) },
  // The mark, in its setting.
  { n10: picture('node_off', { at: 'top', y: 87, size: 38 }), n12: picture('node_on', { at: 'top', y: 92, size: 28 }) },
  { label_score: text('', { size: 24, bold: true, align: 'center', at: 'bottom', width: step, sample: '150' }) },
);

const earned = row(
  { back: 'row', pad: [14, 18], gap: 18 },
  {
    group_show: frame(
      { width: 92, height: 92 },
      { loader_back: loader({ at: 'fill', sample: 'quality_5' }), loader_icon: loader({ size: 82, at: 'center', sample: 'chests_box_5' }) },
    ),
  },
  column(
    { grow: 1, gap: 10 },
    { label_name: name('', { size: 28, sample: '传说门客随机礼盒' }) },
    { label_own: note('', { size: 24, sample: '剩余: 2' }) },
  ),
  { btn_com: button('jade', '打开', { width: 150 }) },
);

/**
 * Keys with a dot reach into a nested frame: grade 6 puts quality_6 into loader_back inside
 * group_show.
 */
const row3 = (icon: string, grade: number, words: string, left: string) => ({
  'group_show.loader_icon': icon,
  'group_show.loader_back': `quality_${grade}`,
  label_name: words,
  label_own: left,
});

/**
 * The bed begins at 62, the first mark, and is 19 steps or 2356 long, so it ends at 2418, the mark
 * of the twentieth cell. The list has room for those 20 cells and no gap, as any gap would shift
 * the marks against the bar. It does not scroll by itself: group_pro does, and moves bed, bar and
 * cells together.
 */
export default layout(
  'LyEliteMonster',
  'LyEliteDrawGift',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title(StrVal.LYELITEMONSTER.STR56), btn_close: close() },
        row(
          { back: 'well', height: 176, pad: [10, 14], gap: 12 },
          {
            group_pro: frame(
              { grow: 1, height: 152, scroll: 'horizontal' },
              picture('bar_bed', { x: step / 2, y: 98, width: step * 19, height: 18 }),
              { pro_score: stride(step, { x: step / 2, y: 98 }) },
              {
                list_item: list(milestone, {
                  x: 0,
                  y: 0,
                  width: step * 20,
                  height: 148,
                  arrange: 'row',
                  gap: 0,
                  scroll: false,
                  sample: [
                    { 'item.loader_back': 'cell_empty', 'item.loader_icon': 'icon_invitation', label_score: '0' },
                    { 'item.loader_icon': 'chests_bag_2', 'item.loader_back': 'quality_2' },
                    { label_score: '300', 'item.loader_icon': 'chests_chest_4', 'item.loader_back': 'quality_4' },
                    { label_score: '450' },
                    { label_score: '600', 'item.loader_icon': 'chests_bag_3', 'item.loader_back': 'quality_3' },
                  ],
                }),
              },
            ),
          },
          column(
            { width: 104, gap: 6, align: 'center' },
            { n27: loader({ size: 100 }, 'chest_open') },
            { n29: name('3000', { size: 24, align: 'center' }) },
          ),
        ),
        heading('可开启的礼盒'),
        frame(
          { height: 520, grow: 1 },
          {
            list_n: list(earned, {
              at: 'fill',
              gap: 12,
              sample: [
                row3('chests_chest_6', 6, '神话门客自选礼盒', '剩余: 1'),
                row3('chests_box_5', 5, '传说门客随机礼盒', '剩余: 2'),
                row3('chests_bag_4', 4, '卓越门客随机礼盒', '剩余: 1'),
                row3('chests_bag_2', 2, '常见门客随机礼盒', '剩余: 3'),
              ],
            }),
          },
          { group_null: empty('还没有礼盒，再喝几杯茶吧', { things: ['chests_bag_4', 'chests_box_5', 'chests_chest_6'] }) },
        ),
      ),
    },
  ),
);

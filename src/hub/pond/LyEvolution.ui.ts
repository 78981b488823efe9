/*
 * Lays out the window for an upgrade in levels: the present level beside the next one, a table of
 * chances, a row of rewards, a strip for the time and a space for the buttons. No logic runs here;
 * it states sizes, order and what is hidden at first, and gives names to the parts that code fills
 * later, many of which start as empty texts. The cells and headings of the table share their
 * measures, so the columns stay aligned when one constant changes.
 */
import { costCell, namedItemCell } from '../../kit/common/cells.ui';
import {
  button,
  caption,
  close,
  column,
  cover,
  frame,
  group,
  headline,
  layout,
  list,
  loader,
  name,
  note,
  over,
  picture,
  row,
  skeleton,
  text,
  title,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYEVOLUTION;

/** A table of three columns: the quality, and how likely it is now and after the upgrade. */
const line = { width: 317, gap: 6, pad: [0, 10] } as const;
/**
 * Used by headings and cells alike. In a line of 317, padding takes 20, two gaps 12 and two of
 * these columns 172, which leaves 113 for the name that grows.
 */
const share = { size: 23, align: 'right', width: 86 } as const;

/** A touch of the quality's colour behind its figures. */
const tint = { fit: 'stretch', alpha: 0.16, through: true, height: 40, sample: 'ui://CCommon/frame_gailvdi3' } as const;
/**
 * The tints are declared before the row of labels so that they lie behind the figures. They split
 * the cell near the edge of the last column: the first is 221 wide, the second starts at 223 and
 * ends at 317, with a gap of 2 between them.
 */
const chance = frame(
  { width: 317, height: 42 },
  picture('table_row', { at: 'fill' }),
  { loader_now: loader({ ...tint, width: 221 }), loader_next: loader({ ...tint, x: 223, width: 94 }) },
  row(
    { ...line, at: 'fill' },
    {
      label_name: caption('', { grow: 1, sample: '凌云·壹' }),
      label_now: caption('', { ...share, sample: '41.81%' }),
      label_next: text('', { ...share, bold: true, sample: '37.96%' }),
    },
  ),
);
/**
 * Placed twice above the list, once for each of its two columns: 317 + 16 + 317 = 650. The gap of
 * 16 has to match the column gap of the list, or the headings drift off their figures.
 */
const heads = row(line, note('品质', { size: 23, grow: 1 }), note('当前', share), note('升级后', share));

/**
 * Shared by both level captions. With 200 of width and 24 of inset on either side, 202 of the 650
 * stay free in the middle for the picture of 52.
 */
const level = { size: 34, brush: true, bold: false, align: 'center', width: 200 } as const;

/**
 * The content is 650 wide because the sheet's 706 lose 28 on both sides. The list doesn't scroll,
 * and its height of 234 is exactly five rows: 5 × 42 + 4 × 6, so ten cells fit in two columns. In
 * the last frame group_up, group_speed and label_top share one space; the latter two start hidden,
 * and showing one means hiding the others. The same goes for img_no and img_ing behind the time.
 */
export default layout(
  'LyMainPage',
  'LyEvolution',
  over(
    { btn_backMask: cover() },
    column(
      { at: 'center', width: 706, back: 'paper', pad: [50, 28, 32, 28], gap: 14, align: 'center' },
      { label_xxsx: title(texts.STR6, { size: 34, markup: true, spacing: 8 }), btn_close: close() },
      frame(
        { width: 650, height: 256 },
        {
          group_view: frame({ at: 'fill', clip: true }, picture('scene_lake', { at: 'top', y: -720 }), {
            loader_spine: skeleton({ at: 'bottom', x: 0, y: -20, width: 200, height: 160 }, 'jm_zhujiemian_yu'),
          }),
        },
        { label_des1: caption('', { ...level, at: 'top left', x: 24, y: 18, sample: '当前等级8' }) },
        { img_becomes: picture('page_right', { at: 'top', y: 14, size: 52 }) },
        { label_des2: caption('', { ...level, color: 'glow', at: 'top right', x: -24, y: 18, sample: '下个等级9' }) },
      ),
      column({ width: 650, gap: 6 }, row({ height: 30, gap: 16 }, heads, heads), {
        list_show: list(chance, { width: 650, height: 234, columns: 2, gap: [6, 16], scroll: false, sample: 9 }),
      }),
      { label_unlock: note(texts.STR5, { size: 23, align: 'center', width: 640 }) },
      {
        list_reward: list(namedItemCell, {
          back: 'well',
          width: 650,
          height: 184,
          arrange: 'row',
          pad: [12, 14],
          gap: 4,
          scroll: 'horizontal',
          sample: 5,
        }),
      },
      frame(
        { width: 650, height: 54 },
        { img_no: picture('strip', { at: 'fill' }), img_ing: picture('purse', { at: 'fill', hidden: true }) },
        row(
          { at: 'fill', justify: 'center', gap: 16 },
          { label_timeDes: text('', { size: 26, align: 'right', width: 250, sample: '升级所需要时间' }) },
          { label_time: name('', { size: 28, width: 250, sample: '1小时30分钟' }) },
        ),
      ),
      frame(
        { width: 650, height: 146 },
        group(
          'group_up',
          column(
            { at: 'fill', gap: 10, align: 'center' },
            { group_need1: use(costCell) },
            { btn_up: button('gold', texts.STR9, { width: 460, height: 84 }) },
          ),
        ),
        group(
          'group_speed',
          column(
            { at: 'fill', gap: 10, align: 'center' },
            { group_need2: use(costCell) },
            row(
              { width: 650, gap: 24 },
              frame(
                { width: 220, height: 84 },
                { btn_xiezu: button('paper', '', { width: 220, height: 84, over: true }) },
                {
                  label_xiezu: name('', {
                    size: 34,
                    spacing: 3,
                    align: 'center',
                    at: 'center',
                    y: -4,
                    width: 200,
                    through: true,
                    sample: '协助',
                  }),
                },
              ),
              { btn_addSpeed: button('gold', texts.STR10, { width: 406, height: 84, over: true }) },
            ),
          ),
          { hidden: true },
        ),
        { label_top: headline('鱼塘已臻化境', { size: 44, color: 'gold', width: 600, hidden: true }) },
      ),
    ),
  ),
);

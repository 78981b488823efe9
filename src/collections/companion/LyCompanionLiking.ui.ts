/*
 * Lays out the liking view on a paper sheet: a small scene with two figures, a horizontal list of
 * phase cards and a list of level blocks below. Each phase card holds a reached and an unreached
 * background in the same place, and the view code shows one of the two. Sizes of cells and lists
 * are tied to each other, so a change to one usually needs the other.
 */
import { living } from '../../kit/common/figures.ui';
import {
  caption,
  close,
  cover,
  frame,
  group,
  heading,
  layout,
  list,
  name,
  note,
  over,
  paper,
  picture,
  row,
  scene,
  text,
  title,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYCOMPANION;

/**
 * The card leaves 24 of the cell's 214 width free, which is where the ribbon shows.
 */
const card = { x: 0, y: 0, width: 190, height: 276 } as const;
/**
 * Centred on the card: 8 on the left and 190 - 8 - 174 = 8 on the right.
 */
const gain = { size: 25, bold: true, color: 'better', align: 'center', x: 8, width: 174, height: 32 } as const;
/**
 * Runs from 184 to 220, so it starts 6 inside its own card and ends 6 inside the next cell, the
 * list having no gap. It comes first in the frame, with the cards placed after it.
 */
const link = { x: 184, y: 56, width: 36, height: 14 } as const;

/** A phase of the friendship; a ribbon leads on to the next. */
const phase = frame(
  { width: 214, height: 276 },
  { img_unTiao: picture('bar_bed', link), img_tiao: picture('bar_vermilion', link) },
  group('group_unItem', frame({ ...card }, picture('row_dim', { at: 'fill' })), { hidden: true }),
  group('group_item', frame({ ...card }, picture('row', { at: 'fill' }))),
  picture('system_companion', { x: 47, y: 12, width: 96, height: 88 }),
  { label_level: caption('', { size: 32, align: 'center', x: 47, y: 52, width: 96, height: 44, sample: '1' }) },
  { label_name: name('', { size: 28, align: 'center', x: 8, y: 104, width: 174, height: 36, sample: '点头之交' }) },
  {
    label_mainAttr: text('', { ...gain, y: 142, sample: '生命+2%' }),
    label_sideAttr: text('', {
      ...gain,
      size: 22,
      y: 172,
      height: 74,
      leading: 1,
      valign: 'top',
      fit: 'box',
      sample: '归隐侠侣：额外返还结伴所用同心玉的24%',
    }),
    label_open: note(texts.STR22, { size: 22, align: 'center', x: 8, y: 246, width: 174, height: 26 }),
  },
);

/** What a level of liking gives. */
const level = row(
  { width: 287, height: 42, gap: 8 },
  {
    label_level: note('', { size: 24, width: 74, sample: '1级' }),
    label_name: text('', { size: 26, width: 92, sample: '生命' }),
    label_attr: name('', { size: 26, color: 'better', grow: 1, align: 'right', sample: '+30' }),
  },
);
/**
 * The sizes fit 20 levels exactly: two columns of 287 with 44 between make 618, and ten rows of 42
 * with nine gaps of 2 make 438. The inner list does not scroll, so a phase with more levels needs
 * a taller block.
 */
const levels = frame(
  { width: 618, height: 500 },
  { label_title: heading('', { at: 'top', width: 618, height: 40, sample: '点头之交' }) },
  {
    list_attr: list(level, {
      x: 0,
      y: 54,
      width: 618,
      height: 438,
      columns: 2,
      gap: [2, 44],
      scroll: false,
      sample: Array.from({ length: 20 }, (_, index) => ({
        label_level: `${index + 1}级`,
        label_name: index === 19 ? '暴击' : (['生命', '攻击', '防御', '敏捷'][index % 4] ?? ''),
        label_attr: index === 19 ? '+1%' : `+${(index + 1) * ([30, 3, 2, 1][index % 4] ?? 0)}`,
      })),
    }),
  },
);

/**
 * One sample phase. It sets the same four marks the view code switches, label_open, both
 * backgrounds and the ribbon, so that an open and a closed card each look consistent.
 */
const known = (index: number, label_name: string, main: string, side: string, open = false) => ({
  label_level: `${index}`,
  label_name,
  label_mainAttr: main,
  label_sideAttr: side,
  label_open: open ? '已解锁' : ' ',
  group_item: open ? 'shown' : 'hidden',
  group_unItem: open ? 'hidden' : 'shown',
  img_tiao: open ? 'shown' : 'hidden',
});

/**
 * Both lists are as high as one cell plus 14 of padding above and below: 276 + 28 = 304 for the
 * phases and 500 + 28 = 528 for the level blocks.
 */
export default layout(
  'LyCompanion',
  'LyCompanionLiking',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 16, pad: [30, 30, 34, 30] },
        frame(
          { width: 646, height: 220 },
          scene('scene_reedMarsh', { margin: 0 }),
          living('ren_girl', 0.78, { at: 'bottom', x: -92, y: -14 }),
          living('zq_deer', 0.6, { at: 'bottom', x: 92, y: -14 }, 'left'),
        ),
        { label_str21: title(texts.STR21), btn_close1: close() },
        {
          list_liking: list(phase, {
            height: 304,
            arrange: 'row',
            gap: 0,
            back: 'well',
            pad: 14,
            scroll: 'horizontal',
            sample: [
              known(1, '点头之交', '生命+2%', '暴击+1.5%', true),
              known(2, '分食之谊', '生命+3%', '暴击+2%', true),
              known(3, '同路之伴', '生命+4%', '暴击+2.5%'),
              known(4, '听话听音', '生命+5%', '暴击+3%'),
            ],
          }),
        },
        { list_arrAttr: list(levels, { height: 528, gap: 10, back: 'well', pad: 14, sample: [{}, { label_title: '分食之谊' }] }) },
      ),
    },
  ),
);

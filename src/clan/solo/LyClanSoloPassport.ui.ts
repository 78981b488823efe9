/*
 * Lays out the reward track as a paper with a scene and timer, a row for the win progress, and a
 * table whose header and list share one set of column widths. Header buttons, tints and cells all
 * take their positions from `tier` and `columns`, so a width changed there moves them together.
 * The layout sets the starting look and sample contents, while the view script fills the named
 * parts and switches the marks, locks and touch areas.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { living } from '../../kit/common/figures.ui';
import {
  bar,
  button,
  type Color,
  close,
  column,
  cover,
  frame,
  group,
  headline,
  layout,
  list,
  name,
  note,
  over,
  paper,
  picture,
  row,
  shape,
  text,
  timer,
  touch,
  transition,
  use,
} from '../../kit/pieces';
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYCLANSOLO;

/** A thing to earn: in shadow while it is far, ticked when it is taken. */
const prize = (icon: string) =>
  frame(
    { width: 88, height: 88 },
    { group_item: use(itemCell, { size: 88, sample: { loader_icon: icon, label_count: '100' } }) },
    { img_dark: picture('cell_dim', { at: 'fill', hidden: true }) },
    {
      img_lock: picture('mark_locked', { size: 34, at: 'top right', x: 4, y: -4, hidden: true }),
      img_check: picture('mark_claimed', { size: 44, hidden: true }),
    },
  );

/**
 * Common look of the two paid headings, which are laid over buttons whose own title is empty. The
 * high heading spreads this first and then overrides the size with 32.
 */
const word = { size: 28, bold: true, align: 'center', at: 'left', y: -4, through: true } as const;

/** Each tier has a column of its colour, below the button that buys it. */
const tier = { level: 100, low: 130, mid: 158, high: 258 } as const;
/**
 * Left edges of the paid columns: 100 + 130 = 230 for the middle one and 230 + 158 = 388 for the
 * high one. With the last width, 388 + 258 gives 646, the width of the whole table.
 */
const columns = { mid: tier.level + tier.low, high: tier.level + tier.low + tier.mid } as const;
/**
 * A faint strip of the tier's colour over the full height of a row. With the same `x` and width in
 * each row and no gap between rows, the strips join into one column.
 */
const tint = (of: 'mid' | 'high', height: number) =>
  shape({ x: columns[of], y: 0, width: tier[of], height, color: of === 'mid' ? '#8a5cc4' : '#e3ad3c', opacity: of === 'mid' ? 0.13 : 0.2 });
/**
 * Grows a prize by 8% in 0.45 seconds and, through `yoyo`, brings it back. The endless looping
 * comes from the script, which plays it with `times: -1`.
 */
const beats = (of: string) => transition({ of, time: [0, 0.45], scale: [1, 1.08], ease: 'SineOut', repeat: 1, yoyo: true });

/**
 * Half of the line that joins the levels: 58 is half of the row height of 116, so a top and a
 * bottom piece meet in the middle, behind the hub.
 */
const thread = (color: Color, at: 'top' | 'bottom') => shape({ at, width: 8, height: 58, color });
/**
 * One row of the list. The yellow threads sit inside `group_yellow` and have the same places as
 * the gray ones, so hiding that group turns the line gray for a level not yet reached. The paid
 * columns also carry an opaque lock frame over their full area, hidden until the script finds the
 * tier not owned.
 */
const level = frame(
  { height: 116 },
  picture('table_row', { at: 'fill' }),
  tint('mid', 116),
  tint('high', 116),
  { ani_lowItem: beats('group_lowItem'), ani_midItem: beats('group_midItem'), ani_highItem: beats('group_highItem') },
  frame(
    { at: 'left', width: tier.level, height: 116 },
    { img_gray1: thread('#c9bca0', 'top'), img_gray2: thread('#c9bca0', 'bottom') },
    group('group_yellow', frame({ at: 'fill' }, { img_yellow1: thread('#e3ad3c', 'top'), img_yellow2: thread('#e3ad3c', 'bottom') })),
    picture('hub', { size: 72 }),
    { label_target: name('', { size: 26, align: 'center', width: 70, sample: '1级' }) },
  ),
  frame(
    { at: 'left', x: tier.level, width: tier.low, height: 116 },
    { group_lowItem: prize('goods_bait_4') },
    { group_lowGet: touch({ hidden: true }) },
  ),
  frame(
    { at: 'left', x: columns.mid, width: tier.mid, height: 116 },
    { group_midItem: prize('goods_pill_4') },
    { group_midGet: touch({ hidden: true }) },
    { group_midLock: frame({ at: 'fill', opaque: true, hidden: true }) },
  ),
  frame(
    { at: 'left', x: columns.high, width: tier.high, height: 116 },
    row({ gap: 22, justify: 'center' }, { group_highItem: prize('chests_box_5'), group_highItem2: prize('gems_star_5') }),
    { group_highGet: touch({ hidden: true }) },
    { group_highLock: frame({ at: 'fill', opaque: true, hidden: true }) },
  ),
);

const cells = ['group_lowItem', 'group_midItem', 'group_highItem', 'group_highItem2'];
/**
 * Builds overrides for the sample rows, one for each pair of cell and mark. Two marks over the
 * four cells give eight keys, such as `group_lowItem.img_dark`, each set to `shown`.
 */
const all = (...marks: readonly string[]) => Object.fromEntries(cells.flatMap(cell => marks.map(one => [`${cell}.${one}`, 'shown'])));
const taken = all('img_dark', 'img_check');
/**
 * The look of a level still ahead: locked prizes, and the gray line because the yellow group is
 * hidden.
 */
const ahead = { ...all('img_dark', 'img_lock'), group_yellow: 'hidden' };

/**
 * The sample list shows the states side by side: the first row taken, two rows open, two still
 * ahead. Its first and last rows drop the outer thread as the script does, and 580 of height fits
 * exactly five rows of 116.
 */
export default layout(
  'LyClanSolo',
  'LyClanSoloPassport',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 14, pad: [30, 30, 30, 30] },
        { btn_close1: close() },
        frame(
          { width: 646, height: 290 },
          {
            group_view: view(
              'scene_swordPlain',
              [375, 690],
              { width: 646, height: 290, zoom: 0.87, through: true },
              living('ren_veiled', 0.84, { at: 'bottom', x: -224, y: -16 }),
            ),
          },
          headline('单刀战令', {
            size: 72,
            align: 'right',
            spacing: 6,
            stroke: 3,
            strokeColor: 'night',
            at: 'top right',
            x: -26,
            y: 84,
            width: 340,
          }),
          { label_time: timer('', { at: 'bottom right', x: -22, y: -22, width: 330, sample: '9:42:10后购买入口关闭' }) },
        ),
        row(
          { back: 'row', width: 646, height: 76, pad: [0, 22], gap: 14 },
          picture('system_duel', { size: 52 }),
          { str19: note(texts.STR19, { fit: 'grow' }), label_winCount: name('', { size: 34, color: 'gold', width: 62, sample: '19' }) },
          { bar_level: bar('gold', { grow: 1, max: 6, value: 1 }) },
          { label_level: name('', { size: 24, align: 'right', width: 176, sample: '下级需要:(1/6)' }) },
        ),
        column(
          { width: 646, gap: 0 },
          frame(
            { back: 'table_head', height: 92 },
            {
              str18: text(texts.STR18, {
                size: 26,
                bold: true,
                color: 'pale',
                align: 'center',
                at: 'left',
                x: tier.level - 10,
                width: tier.low + 20,
              }),
            },
            { btn_midItem: button('violet', '', { at: 'left', x: columns.mid + 4, width: tier.mid - 8, height: 72 }) },
            { btn_highItem: button('gold', '', { at: 'left', x: columns.high + 4, width: tier.high - 8, height: 72 }) },
            { str16: text(texts.STR16, { ...word, color: 'cream', x: columns.mid, width: tier.mid }) },
            { str17: text(texts.STR17, { ...word, size: 32, color: 'bronze', x: columns.high, width: tier.high }) },
          ),
          {
            list_passport: list(level, {
              height: 580,
              gap: 0,
              sample: [
                { img_gray1: 'hidden', img_yellow1: 'hidden', ...taken },
                { label_target: '2级' },
                { label_target: '3级' },
                { label_target: '4级', ...ahead },
                { label_target: '5级', img_gray2: 'hidden', ...ahead },
              ],
            }),
          },
        ),
      ),
    },
  ),
);

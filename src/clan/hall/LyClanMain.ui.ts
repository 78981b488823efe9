/*
 * Lays out the clan's hall: a painted scene with the clan's figures on top, the declaration, a
 * table of members and two buttons at the foot. The `hall` and `member` pieces are built first and
 * then placed in the sheet, and the table's headings take their widths from the same `columns` as
 * its cells. Parts inside unnamed rows and frames count as parts of the nearest named one, which
 * is why `LyClanMain` finds `img_flag` directly under `main`. The list cell is a scope of its own.
 */
import { playerHead } from '../../kit/common/cells.ui';
import {
  bar,
  button,
  caption,
  close,
  column,
  controller,
  cover,
  frame,
  headline,
  layout,
  list,
  name,
  note,
  over,
  paper,
  picture,
  power,
  row,
  text,
  use,
} from '../../kit/pieces';
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { crest, flag, heading, people, proclaimed, proclamation, quiet, role } from '../cells.ui';

const texts = StrVal.LYCLAN;

/**
 * Each entry overrides only the samples it names. The first sets just the portrait and so keeps
 * the cell's own 沈听澜 and 98.1万, and an entry without `label_lastOfflineTime` shows as 在线. A key
 * with a dot reaches into the nested head.
 */
const members = [
  { 'group_head.loader_icon': 'round_js_heroine_6_1' },
  {
    label_name: '燕北归',
    img_role: 'ui://LyClan/role9',
    label_combatPower: '88.7万',
    label_point: '95/7420',
    label_lastOfflineTime: '12分钟以前',
    'group_head.loader_icon': 'round_js_hero_5_1',
  },
  {
    label_name: '苏小满',
    img_role: 'ui://LyClan/role2',
    label_combatPower: '61.3万',
    label_point: '80/5310',
    label_lastOfflineTime: '3小时以前',
    'group_head.loader_icon': 'round_js_heroine_2_1',
  },
  {
    label_name: '江南钓客',
    img_role: 'ui://LyClan/role1',
    label_combatPower: '25.6万',
    label_point: '60/1280',
    'group_head.loader_icon': 'round_js_hero_1_1',
  },
  {
    label_name: '了尘',
    img_role: 'ui://LyClan/role1',
    label_combatPower: '19.8万',
    label_point: '0/640',
    label_lastOfflineTime: '2天以前',
    'group_head.loader_icon': 'round_ren_monk_1',
  },
];

/**
 * Shared by headings and cells, which also use the same padding of 14 and gap of 12, so that the
 * columns line up. In a width of 646 the first heading gets 646 - 28 - 24 - 160 - 150 = 284, which
 * equals the head of 92, a gap of 12 and the 180 left for the name.
 */
const columns = { contribution: 160, time: 150 } as const;

/**
 * The last column stacks the time over one button. Both buttons sit at the same bottom place, so
 * at most one may be visible in a row. On page 1 of `c1` the time moves down from y 6 to y 36,
 * into the middle of the space that the button leaves free.
 */
const member = frame(
  { height: 118 },
  // On the second page there is nothing to do with him.
  { c1: controller(2) },
  picture('table_row', { at: 'fill' }),
  row(
    { at: 'fill', pad: [0, 14], gap: 12 },
    { group_head: use(playerHead, { size: 92 }) },
    column(
      { grow: 1, gap: 10 },
      { label_name: name('', { size: 28, sample: '沈听澜' }) },
      row(
        { gap: 10 },
        { img_role: role({ width: 88, height: 38, align: 'left' }) },
        { label_combatPower: text('', { size: 26, bold: true, color: 'gold', grow: 1, sample: '98.1万' }) },
      ),
    ),
    { label_point: text('', { size: 24, align: 'center', width: columns.contribution, sample: '120/8600' }) },
    frame(
      { width: columns.time, height: 110 },
      {
        label_lastOfflineTime: text('', {
          size: 24,
          color: 'note',
          align: 'center',
          at: 'top',
          y: 6,
          width: columns.time,
          change: { c1: { 1: { y: 36 } } },
          sample: '在线',
        }),
      },
      { btn_clanTisp: quiet('paper', texts.STR129, { at: 'bottom' }) },
      { btn_leaveClan: quiet('vermilion', texts.STR128, { at: 'bottom', hidden: true, over: true }) },
    ),
  ),
);

/**
 * Centred like the figures in the two fixed columns beneath, so heading and value share an axis.
 */
const head = { size: 24, color: 'pale', align: 'center' } as const;

/**
 * The scene and the shade come first, so that crest, name and figures lie over them. With the
 * crest at x 16 and 128 wide, the name column at x 160 starts 16 after it. The level, the gap and
 * the bar take 64 + 12 + 210 = 286 of that column's 300. The bar's 6000 and 3860 hold only until
 * `LyClanMain.redraw` sets the real values.
 */
const hall = frame(
  { width: 646, height: 318 },
  { group_view: view('scene_clanHall', [375, 616], { width: 646, height: 318, zoom: 0.87, through: true }) },
  picture('shade', { at: 'bottom', width: 646, height: 170 }),
  crest({ img_flag: flag({ size: 100 }) }, 128, { at: 'bottom left', x: 16, y: -14 }),
  column(
    { at: 'bottom left', x: 160, y: -16, width: 300, gap: 8 },
    {
      label_name: headline('', { size: 46, spacing: 4, align: 'left', color: 'pale', stroke: 2, strokeColor: 'night', sample: '江南渔社' }),
    },
    row(
      { gap: 12 },
      { label_level: caption('', { color: 'glow', width: 64, sample: '12级' }) },
      { bar_point: bar('gold', { width: 210, ground: 'scenery', shows: 'both', max: 6000, value: 3860 }) },
    ),
  ),
  { label_combatPower: power('', { at: 'bottom right', y: -66, sample: '1286万' }) },
  row({ at: 'bottom right', x: -18, y: -18, height: 36, gap: 8 }, people(), { label_number: caption('', { width: 88, sample: '18/24' }) }),
);

/**
 * Two parts are called `btn_clanTisp`: the one at the foot opens `LyClanManage`, the one in a
 * member's row opens `LyClanTisp`. They don't clash, because the cell has its own parts.
 * `label_declaration` is a named row, so its text is reached one step deeper, as
 * `label_declaration.parts.label_dec`.
 */
export default layout(
  'LyClan',
  'LyClanMain',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 12, pad: [46, 30, 30, 30] },
        { label_bxl: heading(texts.STR96), btn_close1: close() },
        hall,
        {
          label_declaration: row(proclaimed, { label_dec: proclamation('携手并进，共创辉煌！') }),
          group_vx: frame({ at: 'top', y: 380, width: 400, height: 36, hidden: true }, note('帮主微信', { at: 'fill', align: 'center' })),
        },
        column(
          { width: 646, gap: 0, grow: 1 },
          row(
            { back: 'table_head', height: 46, pad: [0, 14], gap: 12 },
            { label_str93: text(texts.STR93, { ...head, grow: 1 }) },
            { label_str94: text(texts.STR94, { ...head, width: columns.contribution }) },
            { label_str95: text(texts.STR95, { ...head, width: columns.time }) },
          ),
          { list_people: list(member, { height: 590, grow: 1, gap: 0, sample: members }) },
        ),
        row(
          { width: 646, gap: 20 },
          { btn_clanLog: button('paper', '帮派动态', { grow: 1, height: 80 }) },
          { btn_clanTisp: button('gold', '帮派信息', { grow: 1, height: 80 }) },
        ),
      ),
    },
  ),
);

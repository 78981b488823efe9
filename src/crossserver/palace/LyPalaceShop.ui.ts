/*
 * Lays out the shop where looks are exchanged for jade. good is the template that list_item
 * repeats on the left of a paper panel; beside the list stand the name and two attribute lines of
 * the chosen look, and above the panel a large figure shows it on the stage. The foot holds the
 * way back and the amount owned. The code only describes the tree: the keys such as btn_buy or
 * label_attr1 are the handles by which the parts are reached.
 */
import { figure, itemCell } from '../../kit/common/cells.ui';
import {
  back,
  button,
  column,
  foot,
  frame,
  layout,
  list,
  loader,
  name,
  note,
  picture,
  pressable,
  price,
  round,
  row,
  scene,
  seal,
  shade,
  tab,
  text,
  touch,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { plaque } from '../cells.ui';

/**
 * Read while the module loads, because the layout below takes STR9 and STR10 at once; StrVal must
 * be filled by then.
 */
const texts = StrVal.LYPALACE;

/**
 * Shared by both attribute lines and spread first, so that each line can add its own colour,
 * weight and sample. A change of size or height here moves both lines together.
 */
const wrapped = { size: 26, fit: 'box', width: 240, grow: 1, height: 76, leading: 10, valign: 'top' } as const;

/** A look that can be bought; the chosen one stands on the stage. */
const good = frame(
  { width: 218, height: 330 },
  picture('row', { at: 'fill' }),
  {
    btn_frame: pressable(frame({ width: 218, height: 330 }, picture('row_on', { at: 'fill' })), { at: 'fill', through: true, cover: true }),
  },
  { btn_select: touch() },
  { label_name: name('', { size: 28, align: 'center', at: 'top', y: 18, width: 196, sample: '梅韵风流' }) },
  {
    group_item: use(itemCell, {
      at: 'top',
      y: 64,
      size: 124,
      through: true,
      sample: { loader_icon: 'equipment_robe_8', loader_back: 'quality_12', label_count: '' },
    }),
  },
  { label_limit: note('', { align: 'center', at: 'top', y: 202, width: 196, sample: '限购：1' }) },
  { btn_buy: price('gold', 'icon_piece', '10000', { at: 'bottom', y: -14, width: 194, over: true }) },
  { img_text: seal('sold_out', { at: 'bottom', y: -12, height: 76, hidden: true }) },
);

/**
 * The figure's pivot is its bottom centre and it is raised 548, against 478 for the stage, so its
 * feet land 70 above the lower edge of the 149 high stage; move both together. In the panel 702
 * less 60 of padding, the 218 wide list and a gap of 26 leaves 398 for the details, enough for the
 * 380 wide divider.
 */
export default layout(
  'LyPalace',
  'LyPalaceShop',
  frame(
    { width: 750, height: 1334, opaque: true },
    scene('scene_starTerrace'),
    shade(240),
    frame({ at: 'top', y: 24, width: 390, height: 76 }, picture('title', { at: 'fill' }), plaque('悬镜司')),
    {
      group_main: frame(
        { at: 'fill', margin: [120, 24, 132, 24] },
        picture('stage', { at: 'bottom', y: -478, width: 480, height: 149 }),
        {
          group_spine_ram: use(figure, {
            at: 'bottom',
            y: -548,
            scale: 1.6,
            pivot: [0.5, 1],
            through: true,
            sample: { loader_spine_role: 'thumb_js_heroine_5_1' },
          }),
        },
        { btn_play: button('night', texts.STR9, { at: 'top right', y: 20 }) },
        column(
          { at: 'bottom', width: 702, gap: 0 },
          { btn_acyivity: tab(texts.STR10, { selected: true, margin: [0, 0, 0, 20] }) },
          row(
            { back: 'paper', width: 702, pad: [28, 30, 28, 30], gap: 26, align: 'top' },
            { list_item: list(good, { width: 218, height: 330, gap: 12, sample: 1 }) },
            column(
              { grow: 1, gap: 18 },
              { label_name: name('', { size: 40, brush: true, bold: false, color: 'gold', margin: [14, 0, 0, 0], sample: '梅韵风流' }) },
              picture('divider', { width: 380, height: 8 }),
              row({}, { label_attr1: text('', { ...wrapped, color: 'note', sample: '翠微榜悬镜司兑换获得,永久有效' }) }),
              row({}, { label_attr2: text('', { ...wrapped, bold: true, color: 'better', sample: '解锁有永久加成：强化战斗抗性 +1%' }) }),
            ),
          ),
        ),
      ),
    },
    foot(
      { btn_close: back() },
      row(
        { grow: 1, height: 84, gap: 12 },
        { loader_icon: loader({ size: 60, sample: 'icon_piece' }) },
        column(
          { grow: 1, gap: 4 },
          { label_count: text('', { size: 32, bold: true, color: 'glow', sample: '2,680' }) },
          { label_desc: text('', { size: 22, color: 'pale', sample: '翠微玉可从翠微赐福中获得' }) },
        ),
        { btn_add: round('plus', { size: 52 }) },
      ),
    ),
  ),
);

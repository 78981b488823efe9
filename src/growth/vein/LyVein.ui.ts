/*
 * Lays out the vein screen: a ring of twelve gem places, the stocks of two items, a sheet with
 * level, attributes and the purifying button, and a foot with the other buttons. The small
 * builders above feed the default layout at the end. LyVein takes its type from that layout and
 * finds the parts by the names given here, so renaming one means changing it there as well. Texts
 * and numbers that depend on the player are set by LyVein at run time.
 */
import { costCell } from '../../kit/common/cells.ui';
import {
  back,
  bar,
  button,
  caption,
  column,
  foot,
  frame,
  group,
  help,
  layout,
  list,
  loader,
  name,
  numbered,
  picture,
  pressable,
  row,
  skeleton,
  text,
  use,
} from '../../kit/pieces';
import { banner, hall, inside } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYVEIN;

/** Twelve places around the one who sits there, clockwise from above; every third is one of the four that hold sets. */
const around = [1, 2, 4, 5, 7, 8, 10, 11, 0, 3, 6, 9] as const;
/**
 * Listed by place index, not by position on the ring: the ninth name, index 8, stands at the very
 * top because `around[8]` is 0. The last four belong to the places that hold sets.
 */
const names = ['乾', '坎', '艮', '震', '巽', '离', '坤', '兑', '归藏', '玄冥', '启明', '离火'] as const;
/**
 * Pictures by place index. A blank entry reaches further than the picture: it also hides the level
 * badge of that place and dims its name to 0.7.
 */
const gems = ['round_4', 'square_3', 'drop_5', 'hexagon_2', 'leaf_4', 'kite_3', '', 'star_5', 'shield_6', 'round_6', '', 'drop_6'] as const;

/**
 * Builds one place from its index alone. The position is a point on an ellipse around (350, 330),
 * 290 wide and 270 high to each side, in the coordinates of the 700 by 700 frame that holds the
 * ring. Taking off 56 and 62, half the place's own width and height, puts its middle on that
 * point. Index 0 has turn 30°, so x is 495 - 56 = 439 and y is 96 - 62 = 34; index 9 has 90° and
 * lands at 584, 268.
 */
const place = (index: number) => {
  // Twelve steps make a full circle, so each is π/6. Zero points up and the angle grows clockwise,
  // which is why x takes the sine and y subtracts the cosine.
  const turn = ((around[index] ?? 0) * Math.PI) / 6;
  const gem = gems[index] ? `thoughts_${gems[index]}` : '';
  // Indexes 8 to 11 are the four that hold sets; they get the glow, a larger hub and a larger gem.
  // Reordering `around` or `names` has to keep them last.
  const core = index > 7;
  return frame(
    {
      x: Math.round(350 + 290 * Math.sin(turn)) - 56,
      y: Math.round(330 - 270 * Math.cos(turn)) - 62,
      width: 112,
      height: 124,
      opaque: true,
    },
    picture('glow', { at: 'top', y: -14, size: 124, alpha: 0.7, hidden: !core }),
    picture('hub', { at: 'top', y: 2, size: core ? 96 : 88 }),
    {
      loader_gem: loader({ size: core ? 74 : 66, at: 'top', y: 11, sample: gem }),
      label_name: caption(names[index], { size: 24, align: 'center', at: 'bottom', width: 112, height: 32, alpha: gem ? 1 : 0.7 }),
      effect: skeleton({ at: 'top', y: 46, width: 2, height: 2, scale: 0.6, through: true }),
    },
    group(
      'n60',
      frame(
        { at: 'top right', x: -4, y: 60, width: 52, height: 32 },
        { label_level: caption('', { size: 24, align: 'center', at: 'fill', color: 'glow', sample: '12' }) },
      ),
      { hidden: !gem },
    ),
  );
};

/** One attribute: its name, and how much all worn gems add to it. */
export const attribute = layout(
  'LyVein',
  'label_attr',
  row(
    { height: 40, gap: 6 },
    { label_txt: text('', { size: 26, sample: '生命' }), label_number: name('', { size: 26, align: 'left', grow: 1, sample: '+4.82万' }) },
  ),
);

/**
 * One stock: icon, amount and a way to get more. The button covers the full 172 by 72 rather than
 * just the plus sign, so a press on the icon or the number counts as well. LyVein fills both
 * stocks through the same three part names, the first with the item spent on purifying, the second
 * with the one for learning.
 */
const stock = (icon: string, sample: string) =>
  frame({ width: 172, height: 72 }, picture('purse', { at: 'right', y: 0, width: 156, height: 46 }), {
    loader_icon: loader({ size: 56, at: 'left', sample: icon }),
    label_number: text('', { size: 26, bold: true, color: 'pale', align: 'center', at: 'right', x: -38, width: 74, sample }),
    btn_add: pressable(frame({ width: 172, height: 72, opaque: true }, picture('plus', { at: 'right', size: 34, x: -4 })), {
      at: 'fill',
      press: 1,
    }),
  });

/**
 * The ring, its animations and the waiting gem share one frame, so moving or resizing it shifts
 * them together, while a change to the centre in `place` leaves the others behind. Both attribute
 * lists have scrolling off and get their length from LyVein, which splits one list of values
 * between them: the basic ones first, the rest below. `btn_stimulate` is also what the guide for
 * this screen looks up.
 */
export default layout(
  'LyVein',
  'LyVein',
  hall('scene_moonLake', {
    main: inside(
      { gap: 14 },
      banner({ title: { label_title: text(texts.STR1) }, rules: { btn_what: help() } }),
      frame(
        { at: 'center', y: -171, width: 700, height: 700 },
        { loader3D_guang: skeleton({ x: 350, y: 330, width: 2, height: 2, through: true }) },
        { loader3D_zhuzi: skeleton({ x: 350, y: 520, width: 2, height: 2, through: true }) },
        picture('vein_meditation', { x: 0, y: 0 }),
        { loader3D_weirao: skeleton({ x: 350, y: 360, width: 2, height: 2, through: true }) },
        { loader3D_stimulate: skeleton({ x: 350, y: 340, width: 2, height: 2, through: true }) },
        { group_viens: frame({ x: 0, y: 0, width: 700, height: 700 }, numbered('place', 0, 11, place)) },
        { loader_dd: loader({ x: 302, y: 312, size: 96, sample: 'thoughts_leaf_6' }) },
      ),
      column(
        { at: 'top left', x: 20, y: 112, gap: 0 },
        numbered('label_zuhe', 0, 3, index =>
          caption('', { size: 24, color: 'glow', width: 170, height: 42, sample: ['离火朱雀 (2)', '玄水龟 (1)'][index] ?? '' }),
        ),
      ),
      column(
        { at: 'top right', x: -18, y: 100, gap: 0 },
        { group_add1: stock('goods_pill_4', '86'), group_add2: stock('goods_pill_6', '3') },
      ),
      column(
        { width: 702, back: 'paper', pad: [24, 30, 26, 30], gap: 10 },
        row(
          { height: 40, gap: 16 },
          { label_nowDes: name('', { size: 28, width: 236, sample: '修行境界 第12层' }) },
          { pro: bar('jade', { grow: 1, value: 64 }) },
          { label_lv: name('', { size: 28, color: 'gold', width: 72, align: 'right', sample: 'lv.12' }) },
        ),
        picture('divider', { width: 642 }),
        {
          list_mainArr: list(attribute, {
            columns: 4,
            gap: [0, 6],
            stretch: true,
            scroll: false,
            sample: [
              {},
              { label_txt: '攻击', label_number: '+9310' },
              { label_txt: '防御', label_number: '+3120' },
              { label_txt: '敏捷', label_number: '+860' },
            ],
          }),
          list_errArr: list(row({ height: 36 }, { label_txt: text('', { size: 24, grow: 1, sample: '连击 +3.2%' }) }), {
            columns: 4,
            gap: [0, 6],
            stretch: true,
            scroll: false,
            sample: ['连击', '反击', '暴击', '闪避', '吸血', '击晕', '抗连击', '抗反击', '抗暴击', '抗闪避', '抗吸血', '抗击晕'].map(
              (word, i) => ({
                label_txt: `${word} +${((i * 37) % 90) / 10}%`,
              }),
            ),
          }),
        },
        row(
          { gap: 20, margin: [6, 0, 0, 0] },
          row(
            { back: 'strip', width: 208, height: 56, pad: [0, 4, 0, 14] },
            { group_needItem: use(costCell, { sample: { loader_item: 'goods_pill_4', label_number: '86/1' } }) },
          ),
          { btn_stimulate: button('gold', texts.STR4, { grow: 1, height: 84 }) },
        ),
      ),
      foot(
        { btn_close: back() },
        row(
          { gap: 20 },
          { btn_satori: button('paper', texts.STR12, { width: 190, height: 84 }) },
          frame(
            { width: 190, height: 84 },
            { btn_auto: button('paper', '自动', { width: 190, height: 84 }) },
            { loader3D_autobtn: skeleton({ at: 'right', x: -30, width: 2, height: 2, scale: 0.3, through: true }) },
          ),
        ),
      ),
    ),
  }),
);

/*
 * Lays out the showcase of builds: seven radio buttons on top, then the author and the companion
 * side by side, a sheet with the details, and a foot with the tabs for the order. The view class
 * finds its parts by the keys written here, mainly through `main`, so a key renamed here has to be
 * renamed there. `numbered` makes `btn_attr` from 1 to 7 out of `aim`, and the class walks the
 * same row by that prefix. The larger blocks are constants of their own and are placed by their
 * distance from the lower edge.
 */
import { artSlot } from '../../kit/common/arts.ui';
import {
  back,
  button,
  caption,
  column,
  controller,
  cover,
  foot,
  frame,
  group,
  layout,
  list,
  loader,
  name,
  note,
  numbered,
  picture,
  pressable,
  price,
  round,
  row,
  scene,
  shade,
  skeleton,
  tab,
  text,
  title,
  touch,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { retainerCell } from './cells.ui';

/**
 * The view class reads the same section: it takes its message formats from it, while this layout
 * takes the heading and the two tab names.
 */
const texts = StrVal.LYPLAYERINFO;

/** What a build aims at: one attribute, or two below each other. */
const aim = (index: number) => {
  // Common to the three labels of a button. It is spread first, so the paired labels can replace
  // the size of 26 with 24 and add their margins. Those margins split the height of 94: the upper
  // label runs from 14 to 48 and the lower from 44 to 78, each 34 high. `as const` keeps words
  // such as `center` as literal types instead of plain strings.
  const words = {
    size: 26,
    bold: true,
    align: 'center',
    at: 'fill',
    color: 'glow',
    change: { button: { down: { color: 'bronze' } } },
  } as const;
  // `index` runs from 1 to 7, hence the `index - 1` in the samples. Odd places fill the single
  // label and even ones the pair: at 2, `label_name` gets an empty sample, while the pair gets 连击
  // and 暴击. The two groups fill the same square, and the class shows at most one of them. The
  // first button starts selected, in line with the class, which opens with place 1. Seven buttons
  // of 94 with six gaps of 8 take exactly the 706 of their row.
  return pressable(
    frame(
      { width: 94, height: 94 },
      { button: controller('up', 'down') },
      picture('tip', { at: 'fill', on: { button: 'up' } }),
      picture('row_on', { at: 'fill', on: { button: 'down' } }),
      group(
        'group_1',
        frame(
          { at: 'fill' },
          { label_name: text('', { ...words, sample: ['连击', '', '反击', '', '吸血', '', '绝技'][index - 1] ?? '' }) },
        ),
      ),
      group(
        'group_2',
        frame(
          { at: 'fill' },
          {
            label_name1: text('', {
              ...words,
              size: 24,
              margin: [14, 0, 46, 0],
              sample: ['', '连击', '', '暴击', '', '闪避', ''][index - 1] ?? '',
            }),
            label_name2: text('', {
              ...words,
              size: 24,
              margin: [44, 0, 16, 0],
              sample: ['', '暴击', '', '吸血', '', '反击', ''][index - 1] ?? '',
            }),
          },
        ),
      ),
    ),
    { mode: 'radio', press: 1, selected: index === 1 },
  );
};

/** Whoever thought of it. */
const author = frame(
  { at: 'bottom left', x: 20, y: -780, width: 380, height: 290 },
  picture('speech', { x: 0, y: 0, width: 372, height: 136 }),
  { label_desc: text('', { size: 27, fit: 'box', leading: 8, x: 26, y: 12, width: 322, height: 84, sample: '出手快到对面以为卡住了' }) },
  {
    group_head: frame(
      { x: 8, y: 140, width: 112, height: 112 },
      { group_icon: frame({ width: 76, height: 76 }, { loader_icon: loader({ at: 'fill', sample: 'round_js_hero_5_2' }) }) },
      picture('head_1', { size: 120 }),
    ),
    label_name: caption('', { size: 30, x: 134, y: 158, width: 240, sample: '燕北归' }),
    label_serverid: caption('', { size: 24, x: 134, y: 204, width: 240, bold: false, sample: '服务器:江南一区' }),
  },
);

/**
 * Pieces are stacked from back to front: the stage, the light, the pet, then the plate with its
 * name. The touch area is added last, so that it covers the whole block and a tap anywhere on it
 * counts for the pet. At a scale of 1.75 the 138 square becomes about 241, close to the width of
 * the light; the pivot in the middle of the lower edge keeps the pet on the stage as it grows.
 * `label_petName` takes markup because the class wraps the name in a colour tag.
 */
const companion = frame(
  { at: 'bottom right', x: -16, y: -764, width: 330, height: 340 },
  picture('stage', { at: 'bottom', y: -46, width: 300, height: 94 }),
  {
    loader_quality: skeleton({ at: 'bottom', y: -70, width: 240, height: 220, through: true }),
    loader_spine_pet: skeleton({
      at: 'bottom',
      y: -80,
      width: 138,
      height: 138,
      scale: 1.75,
      pivot: [0.5, 1],
      through: true,
      sample: 'thumb_cw_dragon_1',
    }),
  },
  frame(
    { at: 'bottom', width: 230, height: 56 },
    { img_quality: loader({ at: 'fill', fit: 'stretch', sample: 'ui://CCommon/frame_name4' }) },
    { label_petName: text('', { size: 28, bold: true, markup: true, align: 'center', at: 'fill', sample: '小青龙' }) },
  ),
  { btn_pet: touch() },
);

/**
 * Without a set height, the sheet is as tall as its rows: 84 + 166 + 108 + 164 with three gaps of
 * 14 and paddings of 28 and 30 come to 622. Raised by 126, its upper edge stands at 748, just
 * under the companion at 764 and the author at 780, so a taller row means moving those two as
 * well. `btn_vien` follows the row of gem texts to lie over it and make all of it one button. The
 * side margins of -8 widen the last row from 638 to 654, which leaves about 44 between the four
 * slots.
 */
const build = column(
  { at: 'bottom', y: -126, width: 706, back: 'paper', pad: [28, 34, 30, 34], gap: 14 },
  row(
    { height: 84, gap: 14 },
    column(
      { grow: 1, gap: 8 },
      { label_attr: name('', { size: 29, sample: '装备:连击、暴击' }) },
      row(
        { gap: 12, height: 40 },
        { label_gameOptions: text('', { size: 25, color: 'note', fit: 'grow', sample: '优势:打怪贼强' }) },
        { img_gameOptions: loader({ width: 120, height: 40, sample: 'frame_maoxian' }) },
      ),
    ),
    { btn_praise: price('gold', 'frame_thumb', '128', { width: 178, height: 80 }) },
    {
      btn_detail: button('paper', '详情', { hidden: true, at: 'top right', over: true }),
      btn_comment: button('paper', '评论', { hidden: true, at: 'top right', over: true }),
    },
  ),
  row(
    { height: 166, back: 'well', pad: [0, 14], gap: 10 },
    {
      list_elite: list(retainerCell, {
        arrange: 'row',
        grow: 1,
        height: 160,
        pad: [16, 4, 0, 4],
        gap: 10,
        scroll: 'horizontal',
        sample: [
          {},
          { label_name: '红叶', 'item_elite.loader_icon': 'head_ren_fox_1', 'item_elite.loader_back': 'quality_6' },
          { label_name: '寒江叟', 'item_elite.loader_icon': 'head_ren_ferryman_1' },
          { label_name: '白芷', 'item_elite.loader_icon': 'head_ren_healer_1', 'item_elite.loader_back': 'quality_4' },
        ],
      }),
    },
    { btn_elite: round('page_right', { size: 60 }) },
  ),
  frame(
    { height: 108, back: 'row' },
    row(
      { at: 'fill', pad: [0, 20, 0, 14], gap: 18 },
      { img_veinIcon: loader({ size: 88, sample: 'icon_xiuxingzhu6' }) },
      column(
        { grow: 1, gap: 8 },
        { label_veinName: name('', { size: 29, sample: '八卦游龙' }), label_veinDec: note('', { size: 25, sample: '连击概率大幅提升' }) },
      ),
      picture('becomes'),
    ),
    { btn_vien: touch() },
  ),
  row(
    { height: 162, justify: 'between', gap: 0, margin: [2, -8, 0, -8] },
    {
      loader_use0: use(artSlot, { size: 130 }),
      loader_use1: use(artSlot, {
        size: 130,
        sample: { label_partName: '内', loader_icon: 'scrolls_lotus_4', label_name: '莲心诀', loader_qua: 'ui://LyTheurgy/frame_mj4' },
      }),
      loader_use2: use(artSlot, {
        size: 130,
        sample: { label_partName: '灵', loader_icon: 'scrolls_swallow_3', label_name: '燕子三抄水' },
      }),
      loader_use3: use(artSlot, {
        size: 130,
        sample: { label_partName: '外', loader_icon: 'scrolls_sword_4', label_name: '听潮剑', loader_qua: 'ui://LyTheurgy/frame_mj4' },
      }),
    },
  ),
);

/** Seven builds that others swear by. */
export default layout(
  'LyPlayerInfo',
  'LyPlayerStronger',
  frame(
    { width: 750, height: 1334, opaque: true },
    scene('scene_swordPlain'),
    shade(240),
    { btn_close: cover() },
    {
      main: frame(
        { at: 'fill' },
        { label_bxl: title(texts.STR10, { y: 20, size: 40, markup: true }) },
        row({ at: 'top', y: 112, width: 706, height: 94, gap: 8 }, numbered('btn_attr', 1, 7, aim)),
        author,
        companion,
        build,
        foot(
          { btn_close1: back() },
          {
            group_bottom: row(
              { at: 'left', x: 120, width: 300, height: 84, gap: 0, hidden: true },
              {
                btn_syy: button('night', '上一页', { width: 100, size: 22 }),
                btn_tg: button('night', '投稿', { width: 100, size: 22 }),
                btn_xyy: button('night', '下一页', { width: 100, size: 22 }),
              },
            ),
          },
          row({ gap: 14 }, { btn_zrm: tab(texts.STR16, { look: 'chip', selected: true }), btn_zx: tab(texts.STR17, { look: 'chip' }) }),
        ),
      ),
    },
  ),
);

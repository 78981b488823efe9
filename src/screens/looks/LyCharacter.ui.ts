import { costCell, titleBadge } from '../../kit/common/cells.ui';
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
  headline,
  layout,
  list,
  loader,
  name,
  note,
  picture,
  pressable,
  prose,
  row,
  scene,
  section,
  shade,
  skeleton,
  tab,
  tabs,
  text,
  title,
  use,
} from '../../kit/pieces';
import { empty } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYCHARACTER;

// ---- cells to choose from

/** Not owned yet, and worn right now. */
const marks = {
  img_suo: picture('mark_locked', { at: 'bottom right', x: -4, y: -4, size: 38, hidden: true }),
  img_select: picture('mark_claimed', { at: 'top left', x: -4, y: -4, size: 40, hidden: true }),
};
const chosen = { button: controller('up', 'down') };
const ring = (size: number) => picture('cell_on', { at: 'center', size, on: { button: 'down' } });

const look = pressable(
  frame(
    { width: 112, height: 112 },
    chosen,
    picture('quality_4', { size: 112 }),
    { icon: loader({ size: 98, sample: 'head_js_heroine_5_1' }) },
    ring(126),
    marks,
  ),
  { mode: 'radio' },
);
const portrait = pressable(
  frame(
    { width: 138, height: 138 },
    chosen,
    picture('head_0', { size: 138 }),
    { icon: loader({ size: 90, sample: 'round_js_hero_3_1' }) },
    picture('head_1', { size: 146, on: { button: 'down' } }),
    marks,
  ),
  { mode: 'radio' },
);
/** A frame or a bubble to wear. */
const worn = pressable(
  frame(
    { width: 198, height: 198 },
    chosen,
    picture('row', { at: 'fill', on: { button: 'up' } }),
    picture('row_on', { at: 'fill', on: { button: 'down' } }),
    { icon: loader({ size: 160, sample: 'border_koi' }) },
    ring(204),
    marks,
  ),
  { mode: 'radio' },
);
const plate = (width: number) =>
  pressable(
    frame(
      { width, height: 96 },
      chosen,
      picture('row', { at: 'fill', on: { button: 'up' } }),
      picture('row_on', { at: 'fill', on: { button: 'down' } }),
      { group_titleIcon: use(titleBadge, { size: 180, sample: { loader_phase: '', loader_ch: 'title_201' } }) },
      marks,
    ),
    { mode: 'radio' },
  );
/** Activity and special titles, and medals. */
export const titleCell = layout('LyCharacter', 'btn_icon2', plate(206));
export const medalCell = layout('LyCharacter', 'btn_icon3', plate(206));

const portraits = column(
  { width: 634, gap: 14 },
  { title: section('境界') },
  {
    list_head: list(portrait, {
      columns: 4,
      gap: [12, 26],
      scroll: false,
      sample: ['js_hero_3_1', 'js_hero_4_1', 'js_hero_5_1', 'js_hero_6_1'].map(who => ({ icon: `round_${who}` })),
    }),
  },
);

// ---- what every page has

const using = { label_syz: text('使用中', { size: 26, bold: true, color: 'better', align: 'right', width: 110 }) };
const counted = { label_num: note('', { size: 24, align: 'right', grow: 1, sample: '已经拥有5/12' }) };
const bonuses = {
  btn_attr: pressable(
    frame(
      { width: 84, height: 96, opaque: true },
      picture('hub', { at: 'top', size: 72 }),
      picture('system_stronger', { at: 'top', y: 10, size: 50 }),
      {
        title: caption('加成', { size: 24, at: 'bottom', width: 84, align: 'center' }),
      },
    ),
    { at: 'top right', x: -24, y: 116 },
  ),
};
/** Above the sheet stands what is looked at, below it what there is to choose. */
const paper = { back: 'paper', gap: 14, pad: [28, 34, 34, 34] } as const;
const sheet = { ...paper, at: 'bottom', y: -126, width: 706, height: 606 } as const;
const called = (sample: string) => headline('', { size: 46, color: 'pale', stroke: 4, at: 'top', y: 130, width: 460, height: 64, sample });
const price = (hidden = false) => ({ group_needItem: use(costCell, { width: 170, hidden }) });

// ---- the pages

const models = frame(
  { at: 'fill' },
  bonuses,
  { label_name: called('踏月留香') },
  column(
    sheet,
    row(
      { gap: 14 },
      { btn_modelActivity: tab(texts.STR9, { look: 'chip', selected: true }), btn_modelSuit: tab(texts.STR11, { look: 'chip' }) },
      frame({ grow: 1 }),
      using,
    ),
    {
      list_activity: list(look, {
        columns: 5,
        back: 'well',
        height: 268,
        gap: [14, 8],
        pad: [15, 18],
        sample: [
          'js_heroine_5_1',
          'js_heroine_6_2',
          'js_heroine_4_1',
          'js_heroine_3_2',
          'js_heroine_2_1',
          'js_heroine_1_1',
          'js_heroine_4_2',
        ].map(who => ({ icon: `head_${who}` })),
      }),
    },
    column(
      { grow: 1, gap: 6, pad: [4, 8] },
      { label_attr1: text('', { size: 26, sample: '轻功卓绝，落地无声。,永久有效' }) },
      {
        label_attr2: prose('', {
          size: 25,
          color: 'note',
          markup: true,
          leading: 8,
          sample: '解锁有永久加成：强化治疗 +6%(下级：[color=#2b841c]+8%[/color])',
        }),
      },
    ),
    row(
      { gap: 20, height: 88 },
      price(),
      { btn_upLevel: button('jade', '升级', { width: 190, height: 84 }) },
      { btn_alter: button('gold', texts.STR12, { grow: 1, height: 84 }) },
    ),
  ),
);

const heads = frame(
  { at: 'fill' },
  bonuses,
  { label_name: called('翠竹相框') },
  picture('glow', { at: 'top', y: 110, size: 400 }),
  {
    btn_icon: pressable(
      frame(
        { width: 220, height: 220 },
        { icon: loader({ size: 144, sample: 'round_js_heroine_5_1' }) },
        { loader_frame: loader({ size: 220, sample: 'head_0' }) },
      ),
      { at: 'top', y: 200, press: 1 },
    ),
  },
  group('group_bubble', frame({ at: 'top', y: 200, width: 330, height: 220 }, { img_bubbleIcon: loader({ at: 'fill' }) }), {
    hidden: true,
  }),
  // Dozens of faces want room, and get whatever a taller screen has.
  column(
    { ...paper, at: 'fill', margin: [434, 22, 126, 22] },
    row(
      { gap: 14 },
      {
        btn_head: tab(texts.STR14, { look: 'chip', selected: true }),
        btn_headK: tab(texts.STR15, { look: 'chip' }),
        btn_bubble: tab(texts.STR16, { look: 'chip' }),
      },
      counted,
    ),
    frame(
      { grow: 1 },
      {
        list_headIcon1: list(portraits, { at: 'fill', gap: 16, sample: [{}, { title: '活动' }] }),
        list_headIcon2: list(worn, { at: 'fill', columns: 3, gap: [14, 18], hidden: true, over: true, sample: 0 }),
        list_headIcon3: list(worn, { at: 'fill', columns: 3, gap: [14, 18], hidden: true, over: true, sample: 0 }),
      },
    ),
    row(
      { height: 66, gap: 14 },
      column(
        { grow: 1, gap: 4 },
        { label_dec: text('', { size: 25, sample: '修为到观水大成，自有这般气度。' }) },
        { label_attr: note('', { size: 24, sample: '强化治疗+2' }) },
      ),
      using,
    ),
    row(
      { gap: 20, height: 84, justify: 'end' },
      price(true),
      frame(
        { width: 340, height: 84 },
        {
          btn_alter: button('gold', texts.STR12, { width: 340, height: 84 }),
          btn_unlock: button('jade', '解锁', { width: 340, height: 84, hidden: true, over: true }),
        },
      ),
    ),
  ),
);

const titles = frame(
  { at: 'fill' },
  bonuses,
  {
    group_titleIcon: use(titleBadge, {
      size: 300,
      at: 'bottom',
      y: -1064,
      through: true,
      sample: { loader_phase: '', loader_ch: 'title_201' },
    }),
  },
  column(
    sheet,
    row(
      { gap: 14 },
      {
        btn_activity: tab(texts.STR9, { look: 'chip', selected: true }),
        btn_special: tab(texts.STR18, { look: 'chip' }),
        btn_medal: tab(texts.STR19, { look: 'chip' }),
      },
      counted,
    ),
    frame(
      { grow: 1 },
      {
        list_title: list(titleCell, {
          columns: 3,
          gap: [12, 10],
          at: 'fill',
          sample: ['301', '302', '303', '201', '202', '203', '101', '102', '103'].map(id => ({
            'group_titleIcon.loader_ch': `title_${id}`,
          })),
        }),
        img_empty: empty('这样的名号，江湖上还没有人叫响', { things: ['medal_1', 'medal_2', 'medal_3'] }),
      },
    ),
    row(
      { height: 104, gap: 14 },
      column(
        { grow: 1, gap: 4 },
        { label_name: name('', { size: 28, sample: '月华宫主' }) },
        { label_dec1: text('', { size: 25, sample: '入主月华宫者得此封号,有效期7天' }) },
        { label_dec2: note('', { size: 24, sample: '最终增伤+3' }) },
      ),
      using,
    ),
    row({ height: 84, justify: 'end' }, { btn_alter: button('gold', texts.STR36, { width: 340, height: 84 }) }),
  ),
);

/** The pavilion of a hundred faces. */
export default layout(
  'LyCharacter',
  'LyCharacter',
  frame(
    { width: 750, height: 1334, opaque: true },
    scene('scene_egretAcademy'),
    shade(240),
    { btn_close: cover() },
    {
      group_character: frame(
        { at: 'fill' },
        group(
          'group_stage',
          frame(
            { at: 'bottom', y: -746, width: 460, height: 440, through: true },
            picture('stage', { at: 'bottom', width: 440, height: 136 }),
            {
              loader_spine: skeleton({
                at: 'bottom',
                y: -46,
                width: 325,
                height: 325,
                scale: 1.12,
                pivot: [0.5, 1],
                through: true,
                sample: 'thumb_js_heroine_5_1',
              }),
            },
          ),
          { on: { page: ['btn_xx', 'btn_ch', 'btn_qt'] } },
        ),
        { label_bxl: title(texts.STR10, { y: 24, size: 40, markup: true }) },
        { group_model: frame({ at: 'fill', on: { page: 'btn_xx' } }, models) },
        { group_head: frame({ at: 'fill', on: { page: 'btn_tx' } }, heads) },
        { group_title: frame({ at: 'fill', on: { page: 'btn_ch' } }, titles) },
        {
          group_other: frame(
            { at: 'fill', on: { page: 'btn_qt' } },
            column(
              sheet,
              frame(
                { grow: 1 },
                empty('新的花样还在裁缝铺里', { hidden: false, things: ['goods_silk_4', 'gifts_lantern_5', 'goods_feather_3'] }),
              ),
            ),
          ),
        },
        foot(
          { btn_close1: back() },
          tabs('page', { btn_xx: texts.STR32, btn_tx: texts.STR33, btn_ch: texts.STR34, btn_qt: texts.STR35 }, { look: 'chip', gap: 12 }),
        ),
      ),
    },
  ),
);

/*
 * Lays out the ladder: a scrolling mountain with podium and steps, between a fixed head with the
 * costs and a fixed row of buttons. The templates place and step share the part names that
 * LyCrossQunYin fills through one method; step adds the side controller and the stones for the
 * rows of the list. Fights, stones and the light behind the player start hidden, and the class
 * switches them on entry by entry. The list itself doesn't scroll, group_charts around it does, so
 * podium and steps move together.
 */
import { figure, titleBadge } from '../../kit/common/cells.ui';
import type { PictureStyle, Place } from '../../kit/draft';
import {
  back,
  button,
  caption,
  controller,
  entry,
  frame,
  group,
  help,
  layout,
  list,
  loader,
  picture,
  purse,
  round,
  row,
  scene,
  shade,
  skeleton,
  text,
  touch,
  transition,
  use,
} from '../../kit/pieces';
import { banner } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * Captions that stay the same come from here, such as those of the bottom entries and of the
 * refresh button. Tokens, stones, refreshes and the clock start empty and are written by
 * LyCrossQunYin. btn_battle and btn_speedNumBattle carry a literal caption, but #offerFight sets
 * their titles on each drawing, so a new wording for them belongs in the string table that the
 * class reads.
 */
const texts = StrVal.LYQUNYIN;

/** Light behind the player's own place. */
const ownLight = (style: PictureStyle) =>
  group('group_player', frame({ at: 'fill' }, picture('rays', { at: 'top', size: 330, alpha: 0.8, through: true, ...style })), {
    hidden: true,
  });

/** What can be done about somebody: a fight, or a victory over whoever stands right below. */
const fights = (style: Place) =>
  [
    { btn_battle: button('gold', '挑战', { at: 'top', width: 150, hidden: true, ...style }) },
    group(
      'group_speed',
      row(
        { at: 'top', width: 250, gap: 8, justify: 'center', ...style },
        {
          btn_speedBattle: button('paper', texts.STR13, { width: 110, size: 28, over: true }),
          btn_speedNumBattle: button('paper', '速战8次', { width: 132, size: 26, over: true }),
        },
      ),
      { hidden: true },
    ),
  ] as const;

/** One of the best three: on a disc in the clouds, name and strength below. */
export const place = layout(
  'LyCrossQunYin',
  'LadderPlace',
  frame(
    { width: 250, height: 480 },
    ownLight({ y: 0 }),
    picture('stage', { at: 'top', y: 236, width: 236, through: true }),
    {
      group_spine_ram: use(figure, { size: 250, at: 'top', y: -46, through: true, sample: { loader_spine_role: 'thumb_js_hero_4_1' } }),
      btn_playerInfo: touch({ at: 'top', y: 40, width: 200, height: 230 }),
    },
    picture('tip', { at: 'top', y: 306, width: 240, height: 92, through: true }),
    {
      loader_stage: use(titleBadge, { size: 104, at: 'top', y: 268, through: true }),
      loader_rank: loader({ size: 80, at: 'top left', x: 0, y: 241 }, 'medal_plain'),
      label_rank: text('', { size: 22, bold: true, align: 'center', at: 'top left', x: 0, y: 263, width: 80, sample: '4850' }),
      label_name: caption('', { at: 'top', y: 320, width: 216, align: 'center', sample: '云中君' }),
      label_server: text('', { size: 22, color: 'glow', align: 'right', at: 'top', x: -54, y: 356, width: 104, sample: '白鹭洲' }),
      label_combatPower: text('', { size: 22, bold: true, color: 'pale', at: 'top', x: 60, y: 356, width: 100, sample: '86.4万' }),
    },
    ...fights({ y: 404 }),
  ),
);

/** Left of the stairs the figure stands before its name, right of them behind it. */
const words = { change: { side: { right: { x: -572 } } } } as const;

/** A few stones lead to the one above, who stands on the other side. */
const stones = <const N extends 'img_right' | 'img_left'>(name: N, near: number, far: number) =>
  group(
    name,
    frame(
      { at: 'fill', through: true },
      picture('stage', { x: near, y: 44, width: 74, through: true }),
      picture('stage', { x: far, y: 2, width: 58, through: true }),
    ),
    { hidden: true },
  );

/** Somebody on the way up, with name and strength beside him: so nobody stands before the next one. */
export const step = layout(
  'LyCrossQunYin',
  'LadderStep',
  frame(
    { width: 550, height: 314 },
    { side: controller('left', 'right') },
    stones('img_right', 290, 380),
    stones('img_left', -114, -188),
    ownLight({ x: -150, y: -40 }),
    picture('stage', { x: 7, y: 196, width: 236, through: true }),
    {
      group_spine_ram: use(figure, {
        size: 250,
        x: 0,
        y: -86,
        through: true,
        sample: { loader_spine_role: 'thumb_js_hero_4_1' },
      }),
      btn_playerInfo: touch({ at: 'top left', x: 25, y: 0, width: 200, height: 230 }),
    },
    picture('tip', { x: 272, y: 96, width: 250, height: 92, through: true, ...words }),
    {
      loader_stage: use(titleBadge, { size: 104, x: 73, y: 228, through: true }),
      loader_rank: loader({ size: 80, x: 0, y: 201 }, 'medal_plain'),
      label_rank: text('', { size: 22, bold: true, align: 'center', x: 0, y: 223, width: 80, sample: '4850' }),
      label_name: caption('', { x: 289, y: 110, width: 216, align: 'center', sample: '云中君', ...words }),
      label_server: text('', { size: 22, color: 'glow', align: 'right', x: 286, y: 146, width: 108, sample: '白鹭洲', ...words }),
      label_combatPower: text('', { size: 22, bold: true, color: 'pale', x: 404, y: 146, width: 104, sample: '86.4万', ...words }),
    },
    ...fights({ x: 122, y: 196, ...words }),
  ),
);

/**
 * Equals the frame of the place template, so the three are used at their own size. Side by side
 * they nearly fill the width of 750: the second starts at x 4, the first at 250, the third at 496,
 * each overlapping its neighbour by 4. The third is the lowest and ends at 296 + 480 = 776,
 * already 28 below the top of the list at 748, so a change of this height or of their y values
 * also concerns where the list begins.
 */
const first = { width: 250, height: 480 } as const;
/**
 * Builds the sample for one of the best three: rank 2 gives medal_2. The dotted key reaches the
 * loader inside group_spine_ram, the same one that the template's own nested sample names.
 * label_rank gets a blank in place of the template's '4850', in keeping with the class, which
 * writes no number for places 1 to 3.
 */
const seen = (who: string, look: string, rank: number) => ({
  label_name: who,
  'group_spine_ram.loader_spine_role': look,
  loader_rank: `medal_${rank}`,
  label_rank: ' ',
});

/** What lies beyond the next rank that is reached for the first time. */
const achievement = frame(
  { at: 'bottom', y: -122, width: 702, height: 78, back: 'row_on', opaque: true },
  { img_box: picture('chest_closed', { at: 'left', x: 22, height: 60 }) },
  {
    label_rank1: text('', {
      size: 28,
      bold: true,
      markup: true,
      at: 'left',
      x: 116,
      width: 330,
      sample: '达到[color=#4d983c]500[/color]名可领取',
    }),
    label_rank2: text('', { size: 24, color: 'note', align: 'right', at: 'right', x: -24, width: 240, sample: '（当前排名：512）' }),
    ani: transition(
      { of: 'img_box', time: [0, 0.12], turn: [0, -9] },
      { of: 'img_box', time: [0.12, 0.36], turn: [-9, 9] },
      { of: 'img_box', time: [0.36, 0.48], turn: [9, 0] },
      { of: 'img_box', time: [0.48, 1.4], turn: [0, 0] },
    ),
  },
);

/** What fights and new opponents cost. */
const stores = row(
  { at: 'top', y: 106, width: 750, height: 72, pad: [0, 20], gap: 0 },
  { label_coin: purse('goods_letter_4', '', { width: 150, sample: '8/10' }) },
  { btn_qunyinBuy: round('plus', { size: 48 }) },
  frame({ grow: 1, height: 20 }),
  { label_gold: purse('icon_jade', '', { width: 166, sample: '1280/20' }) },
  { btn_refresh: button('paper', texts.STR21, { width: 112, size: 28, margin: [0, 0, 0, 10] }) },
);

/** Heroes stand in the clouds, one above the other; at the top the best three before their hall. */
export default layout(
  'LyCrossQunYin',
  'LyCrossQunYin',
  frame(
    { width: 750, height: 1334, opaque: true },
    scene('scene_challengePeak'),
    {
      group_qunyin: frame(
        { at: 'fill' },
        {
          group_charts: frame(
            { at: 'fill', margin: [0, 0, 204, 0], scroll: 'vertical' },
            {
              group_rank2: use(place, { x: 4, y: 268, ...first, sample: seen('云中君', 'thumb_js_heroine_4_1', 2) }),
              group_rank3: use(place, { x: 496, y: 296, ...first, sample: seen('燕北归', 'thumb_js_hero_5_1', 3) }),
              group_rank1: use(place, { x: 250, y: 198, ...first, sample: seen('沈听澜', 'thumb_js_heroine_6_1', 1) }),
              list_rank: list(step, { x: 0, y: 748, width: 750, height: 1570, gap: 0, scroll: false, stretch: false, sample: 5 }),
            },
          ),
        },
        shade(270),
        picture('haze', { at: 'top', y: -60, width: 750, height: 304, through: true }),
        banner({ title: { label_title: text('华山论剑') }, rules: { btn_plaint: help() } }),
        stores,
        {
          label_time: caption('', { size: 22, at: 'top left', x: 24, y: 176, width: 300, sample: '42:10恢复1点体力' }),
          label_refreshNum: caption('', { size: 22, align: 'right', at: 'top right', x: -24, y: 176, width: 160, sample: '刷新9/10' }),
        },
        { group_rank: achievement },
        row(
          { at: 'bottom', width: 750, height: 116, pad: [0, 16, 0, 124], justify: 'between', gap: 4 },
          {
            btn_shop: entry('icon_market', texts.STR16),
            btn_rank: entry('icon_rank', texts.STR17),
            btn_award: entry('chests_box_5', texts.STR18),
          },
          { btn_log: entry('scrolls_swallow_4', texts.STR19), btn_box: entry('chests_chest_5', texts.STR20) },
        ),
      ),
    },
    { btn_close: back({ at: 'bottom left', x: 24, y: -16, over: true }) },
    { loader3d_join: skeleton({ at: 'center', width: 2, height: 2, through: true }) },
  ),
);

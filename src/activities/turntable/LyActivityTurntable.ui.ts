/** The flying disc of the library: ten prizes around a seal that is pressed again and again. */
import { itemCell, rebateBadge } from '../../kit/common/cells.ui';
import { living } from '../../kit/common/figures.ui';
import { offer, prizeCell } from '../../kit/common/prizes.ui';
import type { Sample } from '../../kit/draft';
import {
  back,
  button,
  caption,
  check,
  column,
  controller,
  cover,
  foot,
  frame,
  help,
  layout,
  list,
  name,
  numbered,
  picture,
  row,
  seal,
  skeleton,
  text,
  timer,
  title,
  use,
} from '../../kit/pieces';
import { page, rewards, taskRow } from '../../kit/rows';
import { offers } from '../festive.ui';

/** The wheel, and its ten places from above, clockwise. */
const wheel = { top: 150, size: 600 } as const;
/**
 * Gives the top left corner of a place on the wheel, for numbers counted from one. Places lie 36
 * degrees apart on a circle of radius 193 whose middle is 375 across and 300 below the wheel's
 * top, half its size. Place 1 has angle 0 and gets x 327, y 209; place 6 lies opposite at x 327, y
 * 595. Another wheel size needs another 300 here.
 */
const around = (index: number) => {
  const angle = ((index - 1) * Math.PI) / 5;
  // Sine goes with x and minus cosine with y, because y grows downwards: so the count starts at
  // the top and runs clockwise. The 48 is half of a 96 wide cell and turns the middle of the place
  // into its corner.
  return { x: Math.round(375 + 193 * Math.sin(angle)) - 48, y: Math.round(wheel.top + 300 - 193 * Math.cos(angle)) - 48 };
};
/**
 * Icon and count for the gallery, in the order of the places: the first pair stands at the top,
 * the sixth at the bottom. Counts are strings because they are shown as written, such as '1万' for
 * ten thousand.
 */
const prizes = [
  ['scrolls_sword_5', '1'],
  ['goods_berries_4', '5'],
  ['icon_jade', '100'],
  ['goods_ink_4', '20'],
  ['books_taiji_5', '1'],
  ['icon_coins', '1万'],
  ['goods_letter_4', '2'],
  ['goods_brush_5', '10'],
  ['goods_key_5', '1'],
  ['goods_herb_4', '50'],
] as const;

/**
 * Both `around` and `prizes[index - 1]` count from one. An index outside the ten shows the first
 * prize, and its position still follows the circle: 11 would lie exactly on place 1. The frame is
 * 96 wide like the one of `hit`, so the light and the cell have the same bounds.
 */
const place = (index: number) => {
  const [icon, count] = prizes[index - 1] ?? prizes[0];
  return frame(
    { ...around(index), width: 96, height: 96 },
    { Group_item: use(itemCell, { size: 92, at: 'center', sample: { loader_back: 'hidden', loader_icon: icon, label_count: count } }) },
  );
};

/** The light on a cell that was hit; it plays once. */
export const hit = layout(
  'LyActivityTurntable',
  'group_effect',
  frame({ width: 96, height: 96 }, { loader_effect: skeleton({ at: 'fill', through: true, sample: 'glow' }) }),
);

/** A step on the way to the great prize; the first one is only its beginning. */
const step = frame(
  { width: 83, height: 136, opaque: true },
  { c1: controller('reached', 'far') },
  {
    group_item: use(prizeCell, { size: 72, at: 'top', y: 4 }),
    img_dark: picture('cell_dim', { at: 'top', y: 4, size: 72, hidden: true, through: true }),
    img_check: picture('check_on', { at: 'top', y: 20, size: 40, hidden: true, through: true }),
  },
  picture('node_on', { at: 'top', y: 78, size: 30, on: { c1: 0 } }),
  picture('node_off', { at: 'top', y: 78, size: 30, on: { c1: 1 } }),
  { label_score: text('', { size: 24, bold: true, align: 'center', at: 'bottom', width: 80, sample: '0' }) },
  { img_red_point: picture('dot', { at: 'top right', x: -2, y: 5, size: 26, hidden: true, through: true }) },
);
/**
 * Sample of one step. `page` is the page of `c1`: '0' shows the node as reached, '1' as still far.
 * The dotted keys lead through the step's own `group_item` into the one inside the prize cell.
 * Without `taken` the two keys are left out altogether, so shade and tick stay hidden as `step`
 * declares them.
 */
const mark = (score: string, page: string, icon: string, taken = false): Sample => ({
  label_score: score,
  c1: page,
  'group_item.group_item.loader_icon': icon,
  'group_item.group_item.loader_back': 'quality_5',
  ...(taken ? { img_dark: 'shown', img_check: 'shown' } : {}),
});

/**
 * One offer below the wheel. The button and the seal for a claimed offer share the action place.
 * The sample of `list_gift` names `btn_go` and `label_des` as strings, so renaming them here means
 * renaming them there.
 */
const gift = taskRow({
  name: { label_des: text('', { sample: '每日一签' }) },
  note: { label_day: text('', { size: 22, sample: '每日限购：2' }) },
  rewards: { list_item: rewards() },
  rebate: { group_rebeatfan: use(rebateBadge) },
  action: { btn_go: offer('jade'), get: seal('claimed') },
});

/**
 * The bar and the steps must fit each other. Six steps of 83 without a gap make 498, the width of
 * `pro_score`, which starts at 41, about the middle of the first step. The sample bar of 208
 * stands for 45 points: two steps reached and half the way from 30 to 60, 83 * 2.5. A gap, or a
 * width other than `stepWidth`, would let the bar end beside the nodes. The list does not scroll
 * itself; the frame around it does, so that bar and steps move together.
 */
export default layout(
  'LyActivityTurntable',
  'LyActivityTurntable',
  page(
    'scene_scrollStudy',
    { btn_close: cover({ hidden: true }) },
    title('藏经飞盘', { y: 24, width: 390 }),
    { btn_desc: help({ at: 'top right', x: -20, y: 22 }) },
    picture('wheel_10', { at: 'top', y: wheel.top, size: wheel.size }),
    numbered('group_item', 1, 10, place),
    { label_time: timer('', { at: 'top', y: 104, width: 240, sample: '2天4时后结束' }) },
    living('ren_novice', 0.8, { at: 'top', x: -306, y: 548 }),
    living('cw_cat', 0.9, { at: 'top', x: 306, y: 644 }, 'left'),
    column(
      { width: 702, grow: 1, margin: [582, 0, 0, 0], back: 'paper', pad: [22, 24, 26, 24], gap: 12 },
      row(
        { height: 144, gap: 8 },
        {
          draw: frame(
            { grow: 1, height: 144, scroll: 'horizontal' },
            {
              pro_score: frame({ x: 41, y: 84, width: 498, height: 24 }, picture('bar_bed', { at: 'fill' }), {
                bar: picture('bar_gold', { x: 4, y: 4, width: 208, height: 16 }),
              }),
            },
            {
              list_item: list(step, {
                arrange: 'row',
                gap: 0,
                x: 0,
                y: 0,
                width: 580,
                height: 136,
                scroll: false,
                sample: [
                  { group_item: 'hidden' },
                  mark('10', '0', 'icon_jade', true),
                  mark('30', '0', 'goods_ink_5'),
                  mark('60', '1', 'goods_letter_5'),
                  mark('100', '1', 'goods_key_5'),
                  mark('150', '1', 'books_wind_4'),
                ],
              }),
            },
          ),
        },
        frame(
          { width: 124, height: 144 },
          picture('glow', { at: 'top', y: -18, size: 150 }),
          {
            group_itemMax: use(itemCell, {
              size: 108,
              at: 'top',
              sample: { loader_back: 'hidden', loader_icon: 'scrolls_taiji_5', label_count: '1' },
            }),
          },
          { label_itemMax: name('', { size: 26, color: 'gold', align: 'center', at: 'bottom', width: 120, sample: '200' }) },
        ),
      ),
      {
        list_gift: list(gift, {
          grow: 1,
          back: 'well',
          pad: 12,
          sample: offers('btn_go', 'label_des', ['每日一签', '两枚小签', '小签礼包', '签筒礼包', '藏经阁礼包']),
        }),
      },
    ),
    foot(
      { btn_back: back() },
      { btn_ten: check('十连', { color: 'pale' }) },
      row(
        { gap: 14 },
        frame(
          { width: 146, height: 44 },
          row(
            { at: 'fill', gap: 6, justify: 'end' },
            {
              img_count: picture('goods_ticket_5', { size: 44 }),
              label_count: caption('', { size: 28, fit: 'grow', longest: '128/10', sample: '36/1' }),
            },
          ),
          { label_free: caption('', { size: 28, color: 'glow', align: 'right', at: 'fill', hidden: true, sample: '免费3' }) },
        ),
        { btn_draw: button('gold', '掷盘', { width: 280, height: 84 }) },
      ),
    ),
  ),
);

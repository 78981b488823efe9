/** A flash of insight: tasks, a vein of light that grows with every scroll read, gifts. */

import { itemCell } from '../../kit/common/cells.ui';
import { sampleItem, sampleItems } from '../../kit/common/samples.ui';
import type { Sample } from '../../kit/draft';
import {
  back,
  bar,
  button,
  caption,
  controller,
  cover,
  foot,
  frame,
  group,
  help,
  layout,
  list,
  picture,
  seal,
  text,
  transition,
  use,
} from '../../kit/pieces';
import { page, rewards, taskRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { fair, fairTitle, headroom, pages } from '../festive.ui';
import { fairGift, fairGifts } from '../ranks.ui';

/**
 * The view draws on the same group of words and writes its own titles onto the tabs when it opens,
 * so the tab words at the end of this layout last only until then.
 */
const texts = StrVal.LYPSYCHICINSIGHT;

/**
 * `btn_go`, `btn_get` and `get` share the place for the action. The samples show one at a time: go
 * while the task runs, get when it is done, the seal once claimed. A sample that turns on one of
 * the latter two must therefore hide `btn_go`.
 */
const task = taskRow({
  name: { label_des: text('', { sample: '钓鱼 200 次' }) },
  progress: { bar_count: bar('jade', { shows: 'both', max: 200, value: 120 }) },
  rewards: { list_item: rewards() },
  action: { btn_go: button('paper', '前往'), btn_get: button('jade', '领取'), get: seal('claimed') },
});

/** One of the two prizes at a point of the vein. */
const prize = (x: number) =>
  frame(
    { x, y: 32, width: 104, height: 104 },
    { group_item: use(itemCell, { at: 'fill', pivot: [0.5, 0.5] }) },
    {
      group_suo: frame(
        { at: 'fill', through: true },
        picture('cell_dim', { at: 'fill' }),
        picture('mark_locked', { at: 'top left', x: -8, y: -8 }),
      ),
      group_isget: frame(
        { at: 'fill', through: true, hidden: true },
        picture('cell_dim', { at: 'fill' }),
        picture('check_on', { at: 'center', size: 52 }),
      ),
    },
    {
      t0: transition(
        { of: 'group_item', time: [0, 0.3], scale: [1, 1.1], ease: 'SineOut' },
        { of: 'group_item', time: [0.3, 0.6], scale: [1.1, 1], ease: 'SineOut' },
        { of: 'group_item', time: 1.2, scale: [1, 1] },
      ),
    },
  );

/** The vein swings from side to side: on page 1 of `c1` its point stands at the left, on page 0 at the right. */
const swing = { change: { c1: { 1: { x: -150 } } } } as const;
/**
 * Node, glow and number share one centre: 236 + 165, 336 + 65 and 361 + 40 all give x 401, and
 * each has its middle at y 84. They need the same `swing` to stay together when the row changes
 * sides. The bars are centred at y 167, next to the row's lower edge at 168, so half of each
 * reaches into the following row; this works only while the list keeps its gap at 0. Their turns
 * of 142 and 38 add up to 180, which makes them mirror images, one for each page of `c1`.
 */
const point = frame(
  { width: 646, height: 168, opaque: true },
  { c1: controller(2) },
  {
    img_jd1: picture('bar_gold', { x: 215, y: 160, width: 220, height: 14, turn: 142, on: { c1: 0 } }),
    img_jd2: picture('bar_gold', { x: 215, y: 160, width: 220, height: 14, turn: 38, on: { c1: 1 } }),
  },
  frame(
    { x: 236, y: 0, width: 330, height: 168, ...swing },
    { item1: prize(0), item2: prize(226) },
    picture('node_off', { at: 'center', size: 96 }),
  ),
  group(
    'group_yellow',
    frame(
      { x: 336, y: 19, width: 130, height: 130, ...swing },
      picture('glow', { at: 'center', size: 150 }),
      picture('node_on', { at: 'center', size: 104 }),
    ),
  ),
  {
    label_target: text('', {
      size: 32,
      bold: true,
      color: 'bronze',
      align: 'center',
      x: 361,
      y: 66,
      width: 80,
      height: 36,
      ...swing,
      sample: '10',
    }),
  },
);

/**
 * Locks are visible in the prize as drawn, so a sample of a point that has been reached has to
 * hide them on both prizes. Samples without this show the point as still locked.
 */
const open = { 'item1.group_suo': 'hidden', 'item2.group_suo': 'hidden' } as const;
/**
 * Builds on `open` because a claimed point was reached first: the locks go and the check marks,
 * hidden by default, appear.
 */
const gone = { ...open, 'item1.group_isget': 'shown', 'item2.group_isget': 'shown' } as const;
/**
 * Turns a list of prizes into one flat sample by putting the name of the item before each key. A
 * key `k` of the first prize becomes `item1.k`, that of the second `item2.k`, so the two don't
 * overwrite each other. The row has just two items, so a third prize would address a part that
 * doesn't exist.
 */
const pair = (...things: readonly (readonly [number, string, string?])[]): Sample =>
  Object.fromEntries(
    things.flatMap((thing, index) => Object.entries(sampleItem(...thing)).map(([key, value]) => [`item${index + 1}.${key}`, value])),
  );

/**
 * The pages of the controller `page` are named after the tabs, while `tip` picks its page by
 * number: 1 is the second tab, the vein, so moving the tabs means changing that number. A point is
 * 646 wide because the frame of 702 loses 28 on either side. In the vein's list the upper margin
 * of 52 leaves room for the total and the lower one of 104 for the button, which is 84 high. The
 * samples play through a total of 25 draws: 10 is claimed, 20 can be claimed, 30 and 50 are
 * locked. Their `c1` alternates between 0 and 1, which makes the vein zigzag.
 */
export default layout(
  'LyEliteMonster',
  'LyPsychicInsight',
  page(
    'scene_starTerrace',
    { btn_close: cover({ hidden: true }) },
    fair(
      'festival_insight',
      { label_title: fairTitle('灵光一现') },
      { desc: caption(texts.STR4, { size: 24, color: 'glow', at: 'top left', x: 40, y: 150, width: 200 }) },
      { label_time: caption('', { size: 24, at: 'top left', x: 40, y: 186, width: 300, sample: '2026-12-08 - 2026-12-15' }) },
      { btn_what: help({ at: 'top right', x: -6, y: 6 }) },
    ),
    frame({ width: 702, grow: 1, margin: headroom }, picture('tip', { at: 'fill', alpha: 0.86, on: { page: 1 } }), {
      page0: frame(
        { at: 'fill', back: 'paper', on: { page: 'btn_rank' } },
        {
          list_all: list(task, {
            at: 'fill',
            margin: [28, 28],
            sample: [
              { btn_go: 'hidden', btn_get: 'shown', ...sampleItems('list_item', [5, 'goods_letter_5', '2'], [4, 'icon_jade', '20']) },
              { label_des: '镖局收获 10 次', ...sampleItems('list_item', [5, 'goods_letter_5', '1'], [4, 'goods_herb_4', '30']) },
              { label_des: '江湖擂台挑战 5 次', ...sampleItems('list_item', [5, 'goods_letter_5', '2'], [5, 'goods_ink_5', '5']) },
              { label_des: '秘籍升级 10 次', ...sampleItems('list_item', [5, 'goods_letter_5', '3'], [4, 'goods_berries_4', '10']) },
              { label_des: '打通经脉 3 次', ...sampleItems('list_item', [5, 'goods_letter_5', '3'], [4, 'goods_brush_4', '10']) },
              { btn_go: 'hidden', get: 'shown', label_des: '分享给好友', ...sampleItems('list_item', [5, 'goods_letter_5', '1']) },
            ],
          }),
        },
      ),
      page1: frame(
        { at: 'fill', margin: [28, 28], on: { page: 'btn_task1' } },
        { label_leiji: caption('', { size: 30, color: 'glow', align: 'center', at: 'top', width: 500, sample: '累计参悟:25次' }) },
        {
          list_all: list(point, {
            at: 'fill',
            margin: [52, 0, 104, 0],
            gap: 0,
            sample: [
              { c1: '0', ...gone, ...pair([4, 'icon_jade', '100'], [4, 'goods_ink_4', '20']) },
              { c1: '1', label_target: '20', ...open, ...pair([5, 'goods_letter_5', '5'], [5, 'goods_brush_5', '20']) },
              { c1: '0', label_target: '30', group_yellow: 'hidden', ...pair([6, 'icon_jade', '300'], [6, 'books_wind_4']) },
              { c1: '1', label_target: '50', group_yellow: 'hidden', ...pair([7, 'scrolls_lotus_5'], [6, 'goods_ink_6', '50']) },
            ],
          }),
        },
        { btn_go: button('gold', texts.STR6, { at: 'bottom', width: 360, height: 84 }) },
      ),
      page2: frame(
        { at: 'fill', back: 'paper', on: { page: 'btn_gift' } },
        { list_all: list(fairGift, { at: 'fill', margin: [28, 28], sample: fairGifts }) },
      ),
    }),
    foot({ btn_back: back() }, pages('page', { btn_rank: '任务', btn_task1: '神脉', btn_gift: '礼包' })),
  ),
);

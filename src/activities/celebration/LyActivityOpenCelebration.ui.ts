/** The first festival of a new server: fireworks, prizes on the way, and what the score buys. */

import { itemCell } from '../../kit/common/cells.ui';
import { sampleItem, sampleItems } from '../../kit/common/samples.ui';
import type { Sample } from '../../kit/draft';
import {
  back,
  bar,
  button,
  column,
  cover,
  foot,
  frame,
  headline,
  layout,
  list,
  picture,
  purse,
  row,
  skeleton,
  text,
  timer,
  use,
} from '../../kit/pieces';
import { page, rewards, taskRow } from '../../kit/rows';
import { giftRow, onTheWay, pages, taskAction, way } from '../festive.ui';

/**
 * Fills the three pieces of an item cell with the score's look, so that the samples below differ
 * in their number alone. In the running screen `setUIGroupItem` is given the real score for these
 * cells.
 */
const score = (count: string): Sample => ({ loader_back: 'quality_5', loader_icon: 'gifts_lantern_4', label_count: count });
/**
 * A sample for one row of goods. The dotted key reaches into a nested cell: `sampled('500', 6,
 * 'books_swallow_4')` puts 500 on the price and one item of grade 6 into the list.
 */
const sampled = (costs: string, grade: number, icon: string): Sample => ({
  'group_itemscore.label_count': costs,
  ...sampleItems('list_item', [grade, icon]),
});
/**
 * `as const` keeps 'note' as a literal instead of widening it to any string, which matters once
 * these options are spread into a text piece.
 */
const limit = { size: 22, color: 'note', markup: true } as const;

/**
 * From left to right: the price, a picture between, the goods, and the limit above its button. The
 * keys are the names that `#showGoods` takes from a row's `parts`, so a change of name has to be
 * made in both places. The text is as wide as its column, 190, and is centred in it.
 */
const exchange = row(
  { back: 'row', pad: [14, 18], gap: 14, height: 124 },
  { group_itemscore: use(itemCell, { size: 96, sample: score('500') }) },
  picture('becomes', { margin: [0, 4] }),
  { list_item: rewards({ size: 96, grow: 1, sample: [sampleItem(8, 'treasures_umbrella_1')] }) },
  column(
    { width: 190, gap: 6, align: 'center' },
    { label_count: text('', { ...limit, align: 'center', width: 190, sample: '永久限购：1' }) },
    { btn_exchange: button('jade', '兑换') },
  ),
);

/**
 * The bar's 800 and 520 are placeholders that match the sample name; `#showTask` sets both from
 * the task and the player's record. The buttons and the mark for a finished task come from
 * `taskAction`, whose pieces the samples of `list_tab2` switch on and off by name.
 */
const task = taskRow({
  item: { group_item: use(itemCell, { sample: score('30') }) },
  name: { label_name: text('', { sample: '钓鱼 800 次' }) },
  progress: { bar_count: bar('jade', { shows: 'both', max: 800, value: 520 }) },
  action: taskAction(),
});

/**
 * The text is the sample name of the row. `#showGift` hands the row's parts on to `showGift` as a
 * whole, so their names are settled between `giftRow` and that function.
 */
const gift = giftRow('庆典灯笼礼包');

/**
 * The view class takes its `parts` from the type of this layout, so the keys here are the names
 * used there. The three lists fill the same frame, and each is bound through `on` to one page of
 * `c1`, named after the button that leads to it; `btn_tab1` therefore has to read the same in the
 * list and in the foot. The milestones are numbered from `group_line1` to `group_line6`, since the
 * view gathers them by that common beginning. The skeletons are 2 by 2 in size, and the view sets
 * their scale.
 */
export default layout(
  'LyActivityOpenCelebration',
  'LyActivityOpenCelebration',
  page(
    'scene_festivalNight',
    { btn_close: cover({ hidden: true }) },
    frame(
      { at: 'top', y: 20, width: 702, height: 300 },
      picture('festival_celebration', { at: 'fill' }),
      headline('开服庆典', { size: 64, spacing: 4, color: 'glow', stroke: 3, at: 'top left', x: 36, y: 54, width: 300, align: 'left' }),
      { label_time: timer('', { at: 'top left', x: 36, y: 148, width: 292, sample: '活动结束：6天4时' }) },
      { label_score: purse('gifts_lantern_4', '', { at: 'top left', x: 42, y: 212, width: 286, sample: '庆典积分：860' }) },
    ),
    {
      loader_effect1: skeleton({ at: 'top', x: -169, y: 253, width: 2, height: 2, through: true }),
      loader_effect: skeleton({ at: 'top', x: 132, y: 92, width: 2, height: 2, through: true }),
      loader_effect3: skeleton({ at: 'top', x: 36, y: 158, width: 2, height: 2, through: true }),
    },
    column(
      { width: 702, grow: 1, margin: [152, 0, 0, 0], back: 'paper', pad: [30, 28, 28, 28], gap: 20 },
      way({
        start: { group_scoreicon: use(itemCell, { size: 84, sample: score('560') }) },
        bar: { bar_progress: bar('gold', { grow: 1, max: 6, value: 3 }) },
        marks: {
          group_line1: onTheWay('100', true, sampleItem(4, 'icon_jade', '100')),
          group_line2: onTheWay('300', true, sampleItem(4, 'goods_berries_4', '50')),
          group_line3: onTheWay('500', false, sampleItem(5, 'goods_letter_5', '5')),
          group_line4: onTheWay('800', false, sampleItem(5, 'goods_herb_5', '120')),
          group_line5: onTheWay('1100', false, sampleItem(6, 'goods_key_5', '4')),
          group_line6: onTheWay('1400', false, sampleItem(8, 'treasures_umbrella_1')),
        },
      }),
      frame(
        { grow: 1, back: 'well' },
        {
          list_tab1: list(exchange, {
            at: 'fill',
            pad: 14,
            on: { c1: 'btn_tab1' },
            sample: [
              {},
              sampled('500', 6, 'books_swallow_4'),
              sampled('480', 7, 'scrolls_flame_4'),
              sampled('100', 6, 'goods_key_5'),
              sampled('60', 5, 'goods_ginseng_5'),
              sampled('40', 4, 'goods_berries_4'),
            ],
          }),
          list_tab2: list(task, {
            at: 'fill',
            pad: 14,
            on: { c1: 'btn_tab2' },
            sample: [
              { btn_go: 'hidden', btn_get: 'shown', label_name: '钓鱼 200 次' },
              {},
              { label_name: '升到 45 级' },
              { label_name: '喂养侠侣 20 次' },
              { label_name: '琅琊塔登上 30 层' },
              { btn_go: 'hidden', img_done: 'shown', label_name: '升到 30 级' },
            ],
          }),
          list_tab3: list(gift, {
            at: 'fill',
            pad: 14,
            on: { c1: 'btn_tab3' },
            sample: [
              {
                label_name: '庆典开门红',
                btn_buy: '免费',
                group_rebeatfan: 'hidden',
                ...sampleItems('list_item', [4, 'icon_jade', '20'], [4, 'goods_berries_4', '5']),
              },
              {
                label_name: '庆典鞭炮礼包',
                btn_buy: '6元',
                ...sampleItems('list_item', [4, 'icon_jade', '60'], [4, 'goods_berries_4', '20'], [3, 'goods_bait_3', '3']),
              },
              {
                label_name: '庆典灯笼礼包',
                btn_buy: '30元',
                ...sampleItems('list_item', [5, 'icon_jade', '300'], [5, 'goods_letter_5', '5'], [4, 'goods_berries_4', '30']),
              },
              {
                label_name: '庆典花船礼包',
                btn_buy: '68元',
                ...sampleItems('list_item', [5, 'icon_jade', '680'], [5, 'goods_herb_5', '200'], [6, 'goods_key_5', '2']),
              },
              {
                label_name: '庆典满城烟火',
                btn_buy: '128元',
                ...sampleItems('list_item', [6, 'icon_jade', '1280'], [7, 'scrolls_flame_4'], [6, 'goods_key_5', '4']),
              },
            ],
          }),
        },
      ),
    ),
    foot({ btn_back: back() }, pages('c1', { btn_tab1: '兑换', btn_tab2: '任务', btn_tab3: '礼包' })),
  ),
);

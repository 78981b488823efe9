/** Drawing lots before the temple: ten wishes hang around the cup, prizes wait for who draws often. */

import { itemCell } from '../../kit/common/cells.ui';
import { living } from '../../kit/common/figures.ui';
import { sampleItem, sampleItems } from '../../kit/common/samples.ui';
import {
  always,
  back,
  bar,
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
  loader,
  numbered,
  picture,
  rich,
  row,
  shape,
  skeleton,
  text,
  use,
} from '../../kit/pieces';
import { counted, page, priced, rewards, taskRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { giftRow, onTheWay, pages, taskAction, way } from '../festive.ui';

/**
 * These words are read once, when this module loads and the layout below is built, so StrVal must
 * hold them by then. They supply the words of the check box, the clear label and the two draw
 * buttons; the tab names and the samples are written out in place.
 */
const texts = StrVal.LYACTIVITY_FORTUNE;

/**
 * Given as `on`, this ties a part to the page of `c1` where lots are drawn. The page bears the
 * name of its tab, so a tab renamed in the `pages` call at the foot must be renamed here as well.
 */
const lots = { c1: 'btn_tab1' } as const;
/**
 * The same for what the task page and the gift page share: the smaller heading picture and the
 * paper column. Inside that column `list_tab2` and `list_tab3` each name their own single page, so
 * the two lists, which fill the same frame, don't lie on top of one another.
 */
const lists = { c1: ['btn_tab2', 'btn_tab3'] } as const;

/** Where the ten wishes hang: a wreath around the cup. */
const wreath = [
  [118, 0],
  [252, -22],
  [390, -22],
  [524, 0],
  [14, 148],
  [628, 148],
  [14, 312],
  [628, 312],
  [40, 476],
  [602, 476],
] as const;
/**
 * Grade, icon and count of the sample prizes, in the same order as the places in `wreath`: entry 4
 * here hangs at entry 4 there. Both tables need ten entries, because `numbered` runs from 1 to 10
 * below; an entry moved in one of them alone lands at another place in the wreath.
 */
const wishes = [
  [8, 'treasures_lamp_1', ''],
  [7, 'scrolls_lotus_5', ''],
  [7, 'books_taiji_5', ''],
  [6, 'goods_key_6', '5'],
  [6, 'goods_letter_5', '10'],
  [5, 'goods_herb_5', '200'],
  [5, 'goods_ginseng_5', '8'],
  [4, 'goods_berries_5', '50'],
  [4, 'icon_jade', '100'],
  [3, 'goods_tea_4', '20'],
] as const;

/**
 * Builds one hanging wish from its number, which starts at 1 while both tables start at 0. The
 * parts have the same names in each wish, so code that fills them can treat all ten alike and tell
 * them apart by the number in `group_drawitem`.
 */
const wish = (index: number) => {
  // A number outside the tables finds no entry and falls back to the corner 0, 0 instead of
  // failing. Number 5 finds [14, 148], which the frame below turns into x 2 and y 176.
  const [x = 0, y = 0] = wreath[index - 1] ?? [];
  // Number 4 gives grade 6, hence the back `quality_6`, with the icon `goods_key_6` and the count
  // 5. The defaults apply just where the table has no entry for the number.
  const [grade = 4, icon = '', count = ''] = wishes[index - 1] ?? [];
  // The offsets fit the wreath into its 750 by 662 frame. The lowest wishes start at 476 + 28 =
  // 504 and end at 504 + 158 = 662, exactly the lower edge; the rightmost start at 628 - 12 = 616
  // and end at 748. A larger wish or a wider wreath needs a larger frame too. The swing takes 1.4
  // seconds plus 0.2 for each step of `index % 4`, so numbers 1 to 4 take 1.6, 1.8, 2.0 and 1.4
  // seconds and neighbours don't sway in step.
  return frame(
    { x: x - 12, y: 28 + y, width: 132, height: 158 },
    { c1: controller(2) },
    shape({ color: '#b93a2a', at: 'top', y: 0, width: 4, height: 26 }),
    {
      group_item: use(itemCell, {
        size: 96,
        at: 'top',
        y: 16,
        sample: { loader_back: `quality_${grade}`, loader_icon: icon, label_count: count },
      }),
    },
    { bar_draw: bar('gold', { at: 'top', y: 108, width: 92, height: 18, ground: 'scenery', value: 60, hidden: index > 2 }) },
    {
      label_drop: caption('', {
        size: 22,
        align: 'center',
        at: 'bottom',
        width: 132,
        on: { c1: 1 },
        longest: '剩余：10/10',
        sample: '剩余：3/3',
      }),
    },
    { sway: always(-1, { of: 'group_item', time: [0, 1.4 + (index % 4) * 0.2], turn: [-3, 3], yoyo: true, repeat: 1, ease: 'SineOut' }) },
  );
};

/** Tickets owned, and how many it takes. */
const need = { size: 28, bold: true, fit: 'grow', longest: '128/10' } as const;
/**
 * Shared by the cost rows of the single and the tenfold draw, so that ticket and number sit alike
 * above both buttons.
 */
const paid = { gap: 8, justify: 'center' } as const;

/**
 * The names given here are the ones the samples of `list_tab2` address: `label_name` for the words
 * and `list_item` for the prizes. A sample that leaves out `label_name`, as the first one does,
 * keeps the text set here.
 */
const task = taskRow({
  name: { label_name: text('', { sample: '钓鱼 200 次' }) },
  progress: counted('120/200'),
  rewards: { list_item: rewards() },
  action: taskAction(),
});

/**
 * The cell of `list_tab3`. Its samples reach into it by `btn_buy`, `group_rebeatfan` and
 * `list_item`, so these names have to agree with what `giftRow` builds. The first sample gives no
 * `label_name` of its own.
 */
const gift = giftRow('如意锦囊');

/**
 * On the page for drawing, the heights depend on one another. The progress box starts at 142 and
 * is 196 high, so it ends at 338, the upper margin of the frame that holds the wreath. The row
 * with the check box stands 280 above the bottom and is 72 high, which makes the lower margin 280
 * + 72 = 352. Whoever moves or resizes one of these must change the margin with it, or wishes and
 * prizes overlap. The two draw buttons take 310 + 30 + 310 = 650 of the 702 their row is wide.
 */
export default layout(
  'LyActivityFortune',
  'LyActivityFortune',
  page(
    'scene_battleTemple',
    { btn_close: cover({ hidden: true }) },
    picture('festival_fortune', { at: 'top', y: 20, on: lists }),
    {
      loader_title: loader({
        at: 'top',
        y: 24,
        width: 300,
        height: 84,
        sample: 'ui://LyActivityFortune/title',
        change: { c1: { btn_tab2: { x: -170, y: 40 }, btn_tab3: { x: -170, y: 40 } } },
      }),
    },
    {
      btn_detail: help({ at: 'top right', x: -38, y: 32 }),
      btn_rate: button('night', '概率', { at: 'top left', x: 20, y: 26, width: 120, on: lots }),
    },
    frame({ at: 'top', y: 101, width: 580, height: 38, on: lots }, picture('strip', { at: 'fill' })),
    {
      label_time_act: rich('', {
        size: 24,
        color: 'ink',
        at: 'top',
        y: 108,
        width: 560,
        align: 'center',
        on: lots,
        sample: '活动时间：12/08 00:00:00-12/15 00:00:00',
      }),
    },
    frame(
      { at: 'top', y: 142, width: 702, height: 196, back: 'paper', on: lots },
      way(
        {
          start: {
            group_scoreicon: use(itemCell, {
              size: 84,
              sample: { loader_back: 'quality_5', loader_icon: 'goods_ticket_5', label_count: '56' },
            }),
          },
          bar: { bar_progress: bar('gold', { grow: 1, max: 5, value: 2 }) },
          marks: {
            group_line1: onTheWay('10', true, sampleItem(4, 'icon_jade', '100')),
            group_line2: onTheWay('50', false, sampleItem(4, 'goods_berries_4', '50')),
            group_line3: onTheWay('100', false, sampleItem(5, 'goods_letter_5', '5')),
            group_line4: onTheWay('200', false, sampleItem(6, 'goods_key_5', '4')),
            group_line5: onTheWay('300', false, sampleItem(8, 'treasures_lamp_1')),
          },
        },
        { at: 'center' },
      ),
    ),
    // Between the prizes above and the buttons below, however tall the screen is.
    frame(
      { at: 'fill', margin: [338, 0, 352, 0], on: lots },
      frame(
        { at: 'center', width: 750, height: 662 },
        numbered('group_drawitem', 1, 10, wish),
        {
          loader_spine: skeleton({
            at: 'top',
            y: 302,
            width: 100,
            height: 100,
            scale: 2.7,
            pivot: [0.5, 0.5],
            through: true,
            sample: 'icon_fortune',
          }),
        },
        living('ren_girl', 0.9, { at: 'top', x: -160, y: 310 }),
        living('ren_priest', 0.82, { at: 'top', x: 168, y: 192 }, 'left'),
        living('cw_cat', 0.86, { at: 'top', x: 74, y: 462 }, 'left'),
      ),
    ),
    column(
      { grow: 1, width: 702, margin: [152, 0, 0, 0], back: 'paper', pad: [28, 28], gap: 12, on: lists },
      { label_time: rich('', { size: 24, color: 'note', align: 'center', sample: '09:42:10 后重置任务' }) },
      frame(
        { grow: 1, back: 'well' },
        {
          list_tab2: list(task, {
            at: 'fill',
            pad: 14,
            on: { c1: 'btn_tab2' },
            sample: [
              {
                btn_go: 'hidden',
                btn_get: 'shown',
                ...sampleItems('list_item', [5, 'goods_ticket_5', '2'], [4, 'icon_jade', '20']),
              },
              {
                label_name: '侠侣喂养 20 次',
                ...sampleItems('list_item', [5, 'goods_ticket_5', '1'], [4, 'goods_herb_4', '30']),
              },
              {
                label_name: '参悟秘籍 5 次',
                ...sampleItems('list_item', [5, 'goods_ticket_5', '2'], [5, 'goods_letter_5']),
              },
              {
                label_name: '品茶结交10次',
                ...sampleItems('list_item', [5, 'goods_ticket_5', '3'], [4, 'goods_berries_4', '10']),
              },
              {
                btn_go: 'hidden',
                img_done: 'shown',
                label_name: '分享给好友',
                ...sampleItems('list_item', [5, 'goods_ticket_5', '1']),
              },
            ],
          }),
          list_tab3: list(gift, {
            at: 'fill',
            pad: 14,
            on: { c1: 'btn_tab3' },
            sample: [
              {
                btn_buy: '免费',
                group_rebeatfan: 'hidden',
                ...sampleItems('list_item', [5, 'goods_ticket_5', '2'], [4, 'icon_jade', '20']),
              },
              {
                label_name: '求签小礼',
                btn_buy: '60',
                group_rebeatfan: 'hidden',
                ...sampleItems('list_item', [5, 'goods_ticket_5', '5'], [4, 'goods_berries_4', '5']),
              },
              {
                label_name: '上上签礼包',
                btn_buy: '6元',
                ...sampleItems('list_item', [5, 'goods_ticket_5', '10'], [4, 'icon_jade', '60']),
              },
              {
                label_name: '鸿运礼包',
                btn_buy: '30元',
                ...sampleItems('list_item', [5, 'goods_ticket_5', '30'], [5, 'icon_jade', '300']),
              },
              {
                label_name: '满堂彩礼包',
                btn_buy: '68元',
                ...sampleItems('list_item', [5, 'goods_ticket_5', '60'], [6, 'icon_jade', '680']),
              },
            ],
          }),
        },
      ),
    ),
    row(
      { at: 'bottom', y: -280, width: 702, height: 72, pad: [0, 50], back: 'toast', justify: 'between', on: lots },
      { btn_check: check(texts.STR15, { color: 'pale' }) },
      { label_clear: text(texts.STR8, { size: 24, color: 'glow', fit: 'grow' }) },
    ),
    row(
      { at: 'bottom', y: -132, width: 702, gap: 30, justify: 'center', on: lots },
      priced(
        {
          cost: row(paid, {
            loader_need1: loader({ size: 44, sample: 'goods_ticket_5' }),
            label_need1: text('', { ...need, sample: '56/1' }),
          }),
          action: { btn_draw1: button('paper', texts.STR12) },
        },
        { width: 310 },
      ),
      priced(
        {
          cost: row(paid, {
            loader_need10: loader({ size: 44, sample: 'goods_ticket_5' }),
            label_need10: text('', { ...need, sample: '56/10' }),
          }),
          action: { btn_draw10: button('gold', texts.STR13) },
        },
        { width: 310 },
      ),
    ),
    foot({ btn_back: back() }, pages('c1', { btn_tab1: '抽签', btn_tab2: '任务', btn_tab3: '礼包' })),
  ),
);

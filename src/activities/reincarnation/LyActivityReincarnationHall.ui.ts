/** The bridge between two lives. Its picture fills the upper half; below it one claims by touching what was earned. */
import { prizeCell } from '../../kit/common/prizes.ui';
import { sampleItems, type Thing } from '../../kit/common/samples.ui';
import type { Sample } from '../../kit/draft';
import {
  back,
  bar,
  button,
  column,
  foot,
  frame,
  headline,
  help,
  layout,
  list,
  note,
  picture,
  row,
  scene,
  shape,
  text,
  timer,
  use,
} from '../../kit/pieces';
import { page, taskRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { giftRow, offers, pages, topUp } from '../festive.ui';

/**
 * The cells of this list wrap each item in group_prize, one level deeper than sampleItems writes
 * it, so "list_item.0.group_item" becomes "list_item.0.group_prize.group_item". Without this the
 * samples would name parts that the cell doesn't have. Keys without that piece pass unchanged.
 */
const earned = (...things: readonly Thing[]): Sample =>
  Object.fromEntries(
    Object.entries(sampleItems('list_item', ...things)).map(([key, value]) => [
      key.replace('.group_item', '.group_prize.group_item'),
      value,
    ]),
  );

/**
 * Shared by everything that belongs to the first tab: the round with its tag, the task list and
 * the button that leads to a task. The value must equal the key given to pages below.
 */
const onTasks = { c1: 'btn_tab1' } as const;

/**
 * Each prize is 86 wide in the middle of a 104 frame, which leaves 9 on every side. The list is as
 * high as the frame, so change the two heights together or the margin is cut off. Prizes that
 * don't fit are reached by scrolling sideways.
 */
const task = taskRow({
  name: { label_name: text('', { sample: '消耗寻踪符 100 张' }) },
  progress: column(
    { width: 168, gap: 10, align: 'center' },
    { label_desc: note(StrVal.LYACTIVITY_REINCARNATIONHALL.STR4, { align: 'center', width: 168 }) },
    { bar_count: bar('jade', { width: 168, shows: 'both', max: 100, value: 62 }) },
  ),
  rewards: {
    // Prizes that beckon need room around them.
    list_item: list(frame({ width: 104, height: 104 }, { group_prize: use(prizeCell, { size: 86, at: 'center' }) }), {
      arrange: 'row',
      height: 104,
      scroll: 'horizontal',
      sample: 3,
    }),
  },
});

/**
 * The same kind of row that showGift fills; its parts take their samples from offers, by the names
 * btn_buy and label_name.
 */
const gift = giftRow('前缘礼包');

/**
 * Both lists fill the same area and c1 decides which is seen. They begin 64 below the top of their
 * frame, which clears the tag with the round, 48 high. The paper itself starts at 24, so the tag
 * lies half above its edge and half on it. The frame begins at 406 and takes the height that is
 * left, so extra screen height goes to the lists. The code reaches parts by the names given here,
 * and its row types are derived from them.
 */
export default layout(
  'LyActivityReincarnationHall',
  'LyActivityReincarnationHall',
  page(
    // Taller screens show more of the list: whoever stands on the bridge stays above it.
    {
      graph_ground: shape({ color: 'night', at: 'bottom', width: 750, height: 300 }),
      loader_bg: scene('', { at: 'top', y: -145, margin: 0, width: 750, height: 1624, sample: 'poster1' }),
    },
    headline('轮回殿', { size: 76, spacing: 12, stroke: 4, at: 'top', y: 96, width: 500 }),
    { btn_detail: help({ at: 'top', x: 190, y: 112 }) },
    row(
      { at: 'top', y: 14, width: 702, justify: 'between' },
      topUp('label_chance', 'btn_addchance', 'icon_voucher', '36'),
      topUp('label_stone', 'btn_add', 'icon_jade', '1280'),
    ),
    { label_time: timer('', { at: 'top', y: 196, width: 270, sample: '2天4时后结束' }) },
    frame({ width: 702, grow: 1, margin: [406, 0, 0, 0] }, picture('paper', { at: 'fill', margin: [24, 0, 0, 0] }), {
      img_lunci: picture('tag_gold', { at: 'top', width: 300, height: 48, on: onTasks }),
      label_lunci: text('', {
        size: 26,
        bold: true,
        color: 'bronze',
        align: 'center',
        at: 'top',
        y: 9,
        width: 280,
        height: 26,
        on: onTasks,
        sample: '奖励轮次：2/5',
      }),
      list_tab1: list(task, {
        at: 'fill',
        margin: [64, 28, 28, 28],
        on: onTasks,
        sample: [
          {
            ...earned([4, 'icon_jade', '100'], [4, 'goods_berries_4', '20']),
            'list_item.0.group_prize.img_dark': 'shown',
            'list_item.0.group_prize.img_check': 'shown',
          },
          { label_name: '消耗寻踪符 300 张', ...earned([5, 'icon_jade', '300'], [5, 'goods_letter_5', '5']) },
          {
            label_name: '消耗寻踪符 600 张',
            ...earned([6, 'goods_key_5', '4'], [6, 'icon_jade', '600'], [8, 'treasures_lamp_1']),
          },
          {
            label_name: '消耗寻踪符 1000 张',
            ...earned([6, 'goods_key_5', '8'], [6, 'icon_jade', '999'], [8, 'treasures_orb_1']),
          },
        ],
      }),
      list_tab2: list(gift, { at: 'fill', margin: [64, 28, 28, 28], on: { c1: 'btn_tab2' }, sample: offers('btn_buy', 'label_name') }),
    }),
    foot({ btn_close: back() }, pages('c1', { btn_tab1: '任务', btn_tab2: '礼包' }), {
      btn_goto: button('gold', '前往', { width: 230, height: 84, on: onTasks }),
    }),
  ),
);

/** Who spends most today, before the palace of fame: three on their tablets, everybody else below. */
import { playerHead } from '../../kit/common/cells.ui';
import { prizeCell } from '../../kit/common/prizes.ui';
import type { Thing } from '../../kit/common/samples.ui';
import type { ListStyle, Place, Sample } from '../../kit/draft';
import {
  back,
  button,
  caption,
  column,
  controller,
  cover,
  foot,
  frame,
  help,
  layout,
  list,
  loader,
  name,
  note,
  row,
  tab,
  text,
  timer,
  touch,
  use,
} from '../../kit/pieces';
import { page } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * Read once, while the module loads. STR7 goes on the button, STR1 to STR3 head the table and STR8
 * and STR9 name the tabs, so these words are fixed in the layout.
 */
const texts = StrVal.ACTIVITY_OPENRANK;

/** A place in the ranking: page 0 of `c1` is held, page 1 vacant, page 2 the rest of the world. */
const reward = frame({ width: 64, height: 64 }, { group_prize: use(prizeCell, { size: 64 }) });
/**
 * Each thing is a tuple of grade, icon and count: `[5, 'icon_jade', '999']` becomes `quality_5`,
 * that icon and the count 999. `style` is spread after the defaults and can override arrangement,
 * height or gap, but `sample` comes last and wins. The lists here are 206 wide, because three
 * prizes take 3 × 64 + 2 × 6 = 204; a fourth has to be scrolled to.
 */
const earned = (style: ListStyle, ...things: readonly Thing[]) =>
  list(reward, {
    arrange: 'row',
    height: 64,
    gap: 6,
    scroll: 'horizontal',
    ...style,
    sample: things.map(([grade, icon, count = '']) => ({
      'group_prize.group_item.loader_back': `quality_${grade}`,
      'group_prize.group_item.loader_icon': icon,
      'group_prize.group_item.label_count': count,
    })),
  });
/**
 * `look` is the whole picture name, with `round_` already in front, unlike the `look` that `top`
 * and `rank` take. The touch area shares the frame with the portrait, so both keep one size and
 * move together through `style`.
 */
const head = (size: number, look: string, style: Place) =>
  frame(
    { width: size, height: size, ...style },
    { group_icon: use(playerHead, { size, sample: { loader_icon: look } }) },
    { btn_frame: touch() },
  );

/**
 * Only the portrait and the vacant picture hang on `c1`; name, score and prizes stay on both
 * pages. The sample prizes are worked out from the place: the first gets grade 9 - 1 = 8 and 12 -
 * 1 = 11 keys, the third grade 6 and 9 keys. `label_rank` starts hidden, as the medal stands in
 * the same corner.
 */
const top = (place: 1 | 2 | 3, x: number, who: string, look: string, score: string) => {
  // Since `y` is 494 less the height, all three tablets end on one line, and the first, 28 taller,
  // rises above the others: it starts at 494 - 332 = 162, they at 190. Portrait, name and score
  // are also measured from the height, so they stay level: the name falls at 162 + 158 = 320 on
  // the first and at 190 + 130 = 320 on the others.
  const height = place === 1 ? 332 : 304;
  return frame(
    { x, y: 494 - height, width: 226, height },
    { c1: controller('held', 'vacant') },
    { loader_back: loader({ at: 'fill', fit: 'stretch', sample: `ui://LyActivityOpenRank/frame_rank${place}_vertical` }) },
    {
      loader_lock: loader({
        at: 'top',
        y: 78,
        width: 150,
        height: 60,
        on: { c1: 1 },
        sample: `ui://LyActivityOpenRank/pic_vacant${place}`,
      }),
    },
    { group_head: head(108, `round_${look}`, { at: 'top', y: height - 286, on: { c1: 0 } }) },
    { loader_rank: loader({ at: 'top left', x: 6, y: 8, width: 62, height: 68, sample: `medal_${place}` }) },
    { label_rank: text('', { size: 26, bold: true, at: 'top left', x: 6, y: 26, width: 62, align: 'center', hidden: true }) },
    { label_name: name('', { size: 28, align: 'center', at: 'top', y: height - 174, width: 210, sample: who }) },
    {
      loader_score: loader({
        at: 'top',
        y: height - 142,
        width: 170,
        height: 44,
        fit: 'stretch',
        sample: `ui://LyActivityOpenRank/frame_rank${place}_score`,
      }),
    },
    { label_score: caption('', { size: 26, align: 'center', at: 'top', y: height - 129, width: 160, sample: score }) },
    {
      list_item: earned(
        { at: 'bottom', y: -18, width: 206, align: 'center' },
        [9 - place, 'chests_box_6', '1'],
        [6, 'goods_key_5', `${12 - place}`],
        [5, 'icon_jade', '999'],
      ),
    },
  );
};

/**
 * Page 0 shows portrait, name and score, page 1 the vacant words in the same column; nothing hangs
 * on page 2, which leaves medal, number and prizes, the parts shown on every page. Medal and
 * number share a centre, 12 + 32 = 4 + 40 = 44, so the number sits on the medal. The name column
 * ends at 184 + 210 = 394 and the prizes begin at 646 - 16 - 206 = 424, so a wider name would soon
 * run into them. `label_top` starts hidden.
 */
const placed = frame(
  { width: 646, height: 100, back: 'table_row' },
  { c1: controller('held', 'vacant', 'rest') },
  { loader_rank: loader({ at: 'left', x: 12, width: 64, height: 68, sample: 'medal_plain' }) },
  { label_rank: name('', { size: 28, align: 'center', at: 'left', x: 4, width: 80, sample: '4' }) },
  { group_head: head(80, 'round_js_hero_3_1', { at: 'left', x: 92, on: { c1: 0 } }) },
  column(
    { at: 'left', x: 184, width: 210, gap: 8, on: { c1: 0 } },
    { label_name: name('', { size: 28, sample: '白鹿先生' }) },
    { label_score: text('', { size: 26, bold: true, color: 'gold', sample: '8620' }) },
  ),
  text('虚位以待', { size: 28, color: 'dim', at: 'left', x: 184, width: 200, on: { c1: 1 } }),
  { list_item: earned({ at: 'right', x: -16, width: 206 }, [5, 'chests_box_5', '1'], [5, 'goods_key_4', '5'], [4, 'icon_jade', '500']) },
  {
    label_top: text('', {
      size: 22,
      color: 'gold',
      align: 'center',
      at: 'bottom',
      y: -4,
      width: 600,
      hidden: true,
      sample: '上榜前10需要消费代金券≥500',
    }),
  },
);
/**
 * The keys are paths through the parts of `placed`, so renaming a part there means changing them
 * here too. `c1` is left out; a vacant row has to add it, as the sample for place 6 does by
 * spreading `c1: '1'` over the result.
 */
const rank = (place: number, who: string, look: string, score: string): Sample => ({
  label_rank: `${place}`,
  label_name: who,
  label_score: score,
  'group_head.group_icon.loader_icon': `round_${look}`,
});

/**
 * The tablets stand at 24, 262 and 500, each 226 wide with 12 between, so they end at 726 and
 * cover the same 702 as the paper below. Its padding of 28 on either side leaves 702 - 56 = 646,
 * the width `placed` is drawn for; change one and the other must follow. `group_self` lies outside
 * `list_rank`, so it stays in view while the list scrolls, and it repeats the row's 92 and 184 to
 * keep portraits and names in line. It has no `c1`, as its portrait and name do not depend on
 * holding a place.
 */
export default layout(
  'LyActivityOpenRank',
  'LyActivityOpenRank',
  page(
    'scene_palaceOfFame',
    { btn_close: cover({ hidden: true }) },
    { loader_title: loader({ at: 'top', y: 18, width: 360, height: 84, sample: 'ui://LyActivityOpenRank/word_xialv·1-1' }) },
    { btn_detail: help({ at: 'top right', x: -20, y: 22 }) },
    { label_time: timer('', { at: 'top', y: 104, width: 290, sample: '剩余时间：09:42:10' }) },
    {
      group_top2: top(2, 24, '云中君', 'js_heroine_4_1', '9240'),
      group_top1: top(1, 262, '沈听澜', 'js_heroine_6_1', '12810'),
      group_top3: top(3, 500, '燕北归', 'js_hero_5_1', '8870'),
    },
    column(
      { width: 702, grow: 1, margin: [312, 0, 0, 0], back: 'paper', pad: [20, 28, 26, 28], gap: 8 },
      row(
        { height: 72, gap: 12 },
        column(
          { grow: 1, gap: 8 },
          { label_desc: text('', { size: 26, bold: true, sample: '今日宜结侠侣：结伴越多，走得越远' }) },
          { label_top: note('', { size: 22, sample: '上榜前3需要消费代金券≥1000' }) },
        ),
        { btn_goto: button('jade', texts.STR7, { width: 150 }) },
      ),
      column(
        { grow: 1, gap: 0 },
        row(
          { back: 'table_head', height: 46, pad: [0, 22], gap: 10 },
          {
            label_sort: text(texts.STR1, { size: 24, color: 'pale', width: 130 }),
            label_score: text(texts.STR2, { size: 24, color: 'pale', grow: 1 }),
            label_reward: text(texts.STR3, { size: 24, color: 'pale', align: 'right', width: 120 }),
          },
        ),
        {
          list_rank: list(placed, {
            grow: 1,
            gap: 0,
            sample: [
              rank(4, '白鹿先生', 'js_hero_3_1', '8620'),
              rank(5, '阿古拉', 'js_heroine_2_1', '8390'),
              { ...rank(6, '', 'ren_monk_1', ''), c1: '1' },
              rank(7, '了尘', 'ren_monk_1', '7950'),
              rank(8, '苏小满', 'js_heroine_1_1', '7700'),
            ],
          }),
        },
      ),
      {
        group_self: frame(
          { height: 104, back: 'row_on', opaque: true },
          { label_rank: name('', { size: 26, align: 'center', at: 'left', x: 4, width: 84, sample: '128' }) },
          { group_head: use(playerHead, { size: 80, at: 'left', x: 92, sample: { loader_icon: 'round_js_hero_1_1' } }) },
          { label_name: name('', { size: 28, at: 'left', x: 184, y: -18, width: 210, sample: '江南钓客' }) },
          { label_score: text('', { size: 26, bold: true, color: 'gold', at: 'left', x: 184, y: 20, width: 100, sample: '260' }) },
          { list_item: earned({ at: 'right', x: -16, width: 206 }, [4, 'chests_box_3', '1'], [4, 'icon_jade', '100']) },
        ),
      },
    ),
    foot(
      { btn_back: back() },
      { label_today: caption('', { size: 26, color: 'glow', grow: 1, sample: '今日消费:260' }) },
      row(
        { gap: 14 },
        {
          btn_openrank: tab(texts.STR8, { look: 'chip', width: 170, selected: true }),
          btn_openrecord: tab(texts.STR9, { look: 'chip', width: 170 }),
        },
      ),
    ),
  ),
);

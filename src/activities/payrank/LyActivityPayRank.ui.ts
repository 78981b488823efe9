/** Who has filled the vault most: three heads on the podium before the gold. */
import { playerHead } from '../../kit/common/cells.ui';
import { sampleItem, sampleItems } from '../../kit/common/samples.ui';
import type { Sample } from '../../kit/draft';
import {
  back,
  caption,
  column,
  controller,
  cover,
  foot,
  frame,
  help,
  layout,
  list,
  name,
  picture,
  scene,
  text,
  timer,
  title,
  touch,
  use,
} from '../../kit/pieces';
import { page, rewards } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * `look` comes without `round_`, which is added here. `group_icon` and `btn_frame` lie directly in
 * the frame, the shape that `#showFace` takes from the podium; in the rows of `placed` the
 * portrait is called `group_head` instead. The size is given once and serves both frame and
 * portrait: 150 for the first place, 138 for the other two.
 */
const head = (size: number, look: string) =>
  frame(
    { width: size, height: size },
    { group_icon: use(playerHead, { size, sample: { loader_icon: `round_${look}` } }) },
    { btn_frame: touch() },
  );

/** `x` is the middle of the place, `step` how high it stands. */
const stand = (x: number, step: number, place: 1 | 2 | 3) =>
  frame(
    { x: x - 108, y: 566 - step, width: 216, height: step, through: true },
    picture('podium', { at: 'fill' }),
    picture(`medal_${place}`, { at: 'top', y: 14, height: 76 }),
  );

/**
 * The four medals share one spot, and only `img_tops` starts visible, which suits place 4 and
 * below; for the first three it has to be swapped for their own. `c1` exchanges portrait, name and
 * score for the two vacant lines, which start at 96, about where the portrait stood. Number and
 * prizes belong to both pages. The number is laid out for `200 +`, the text of the last row, so a
 * longer one needs more than these 76.
 */
const placed = frame(
  { width: 646, height: 104, back: 'table_row' },
  { c1: controller('held', 'vacant') },
  {
    img_top1: picture('medal_1', { at: 'left', x: 12, height: 70, hidden: true }),
    img_top2: picture('medal_2', { at: 'left', x: 12, height: 70, hidden: true }),
    img_top3: picture('medal_3', { at: 'left', x: 12, height: 70, hidden: true }),
    img_tops: picture('medal_plain', { at: 'left', x: 12, height: 70 }),
  },
  { label_rank: name('', { size: 26, align: 'center', at: 'left', x: 6, y: -4, width: 76, longest: '200 +', sample: '4' }) },
  {
    group_icon: frame(
      { at: 'left', x: 92, width: 80, height: 80, on: { c1: 0 } },
      { group_head: use(playerHead, { size: 80 }) },
      { btn_frame: touch() },
    ),
    label_name: name('', { size: 28, at: 'left', x: 184, y: -18, width: 210, on: { c1: 0 }, sample: '白鹿先生' }),
    label_score: text('', { size: 24, color: 'gold', at: 'left', x: 184, y: 20, width: 210, on: { c1: 0 }, sample: '累充积分:8620' }),
  },
  {
    label_vacant: name(StrVal.LYACTIVITYPAYRANK.STR1, { size: 28, color: 'dim', at: 'left', x: 96, y: -18, width: 280, on: { c1: 1 } }),
    label_score1: text('', {
      size: 22,
      color: 'note',
      at: 'left',
      x: 96,
      y: 20,
      width: 300,
      on: { c1: 1 },
      sample: '充值积分超过600可入榜',
    }),
  },
  { list_item: rewards({ size: 68, width: 226, margin: 0, at: 'right', x: -14 }) },
);
/**
 * Falls with the place: for place 1 grade 7, 8 keys and 800 jade, for place 5 grade 3, 4 keys and
 * 400 jade. It suits low places only, as the grade would reach 0 at place 8.
 */
const gifts = (index: number) =>
  sampleItems(
    'list_item',
    [8 - index, 'chests_chest_5', '1'],
    [6, 'goods_key_5', `${9 - index}`],
    [5, 'icon_jade', `${900 - index * 100}`],
  );
/**
 * The first three places blank the number and exchange the plain medal for their own, as
 * `#showPlace` does with live rows: place 2 hides `img_tops` and shows `img_top2`. From place 4 on
 * the number stands and the cell's own defaults do the rest. A vacant row is made by spreading
 * `c1: '1'` over the result.
 */
const rank = (place: number, who: string, look: string, score: string): Sample => ({
  label_rank: place > 3 ? `${place}` : '',
  label_name: who,
  label_score: `累充积分:${score}`,
  'group_icon.group_head.loader_icon': `round_${look}`,
  ...(place < 4 ? { img_tops: 'hidden', [`img_top${place}`]: 'shown' } : {}),
  ...gifts(place),
});

/**
 * Everything on the podium is placed by hand around the middles 375, 147 and 603: the first
 * portrait at 300 + 75, its name at 270 + 105. Portraits end 4 above their stand, 270 + 150 = 420
 * against 566 - 142 = 424, so a changed step means moving portrait, vacant picture, name and score
 * as well. The vacant pictures share the portraits' boxes, so nothing jumps when one replaces the
 * other. The numbers 1 to 3 in the part names are places, by which the view pairs them. The paper
 * leaves 702 - 56 = 646, the width of `placed`.
 */
export default layout(
  'LyActivityPayRank',
  'LyActivityPayRank',
  page(
    // Lifted, so that the names stand below its beams, however tall the screen is.
    { loader_bg: scene('scene_treasureVault', { margin: [-420, 0, -90, 0] }) },
    { btn_close: cover({ hidden: true }) },
    title('累充榜', { y: 24 }),
    { btn_desc: help({ at: 'top right', x: -20, y: 22 }) },
    { label_time: timer('', { at: 'top', y: 108, width: 260, sample: '02:42:10 后刷新' }) },
    frame(
      { at: 'top', y: 0, width: 750, height: 640 },
      stand(375, 142, 1),
      stand(147, 112, 2),
      stand(603, 92, 3),
      {
        img_icon1: picture('head_vacant', { x: 300, y: 270, size: 150, hidden: true }),
        img_icon2: picture('head_vacant', { x: 78, y: 312, size: 138, hidden: true }),
        img_icon3: picture('head_vacant', { x: 534, y: 332, size: 138, hidden: true }),
      },
      frame({ x: 300, y: 270, width: 150, height: 150 }, { group_icon1: head(150, 'js_heroine_6_1') }),
      frame({ x: 78, y: 312, width: 138, height: 138 }, { group_icon2: head(138, 'js_heroine_4_1') }),
      frame({ x: 534, y: 332, width: 138, height: 138 }, { group_icon3: head(138, 'js_hero_5_1') }),
      {
        label_name1: caption('', { size: 28, align: 'center', x: 270, y: 204, width: 210, sample: '沈听澜' }),
        label_score1: caption('', { size: 26, color: 'glow', align: 'center', x: 270, y: 240, width: 210, sample: '12810' }),
        label_name2: caption('', { size: 28, align: 'center', x: 42, y: 248, width: 210, sample: '云中君' }),
        label_score2: caption('', { size: 26, color: 'glow', align: 'center', x: 42, y: 284, width: 210, sample: '9240' }),
        label_name3: caption('', { size: 28, align: 'center', x: 498, y: 268, width: 210, sample: '燕北归' }),
        label_score3: caption('', { size: 26, color: 'glow', align: 'center', x: 498, y: 304, width: 210, sample: '8870' }),
      },
    ),
    column(
      { width: 702, grow: 1, margin: [368, 0, 0, 0], back: 'paper', pad: [26, 28, 26, 28], gap: 10 },
      {
        list_rank: list(placed, {
          grow: 1,
          gap: 0,
          sample: [
            rank(1, '沈听澜', 'js_heroine_6_1', '12810'),
            rank(2, '云中君', 'js_heroine_4_1', '9240'),
            rank(3, '燕北归', 'js_hero_5_1', '8870'),
            { ...rank(4, '', 'js_hero_3_1', ''), c1: '1' },
            rank(5, '阿古拉', 'js_heroine_2_1', '8390'),
          ],
        }),
      },
      frame(
        { height: 112, back: 'row_on' },
        { label_selfRank: name('', { size: 28, align: 'center', at: 'left', x: 4, width: 84, sample: '57' }) },
        { group_selfIcon: use(playerHead, { size: 84, at: 'left', x: 92, sample: { loader_icon: 'round_js_hero_1_1' } }) },
        { label_selfName: name('', { size: 28, at: 'left', x: 188, y: -18, width: 210, sample: '江南钓客' }) },
        { label_selfScore: text('', { size: 24, color: 'gold', at: 'left', x: 188, y: 20, width: 210, sample: '累充积分:600' }) },
        {
          list_item: rewards({
            size: 68,
            width: 226,
            at: 'right',
            x: -14,
            sample: [sampleItem(4, 'chests_chest_3'), sampleItem(4, 'icon_jade', '100')],
          }),
        },
      ),
    ),
    foot({ btn_back: back() }),
  ),
);

/*
 * Builds three sheets of paper in one place, of which the first is visible at the start and the
 * others are hidden until `turnTo` swaps them. The first holds the stacks and the slider, the
 * second sets the two arts side by side, and the third lists the wishes. Both sides of the second
 * come from the same builder, so one drawing function can fill either. Samples fill the places
 * whose content the code sets later.
 */
import { artCard } from '../../kit/common/arts.ui';
import {
  close,
  column,
  controller,
  cover,
  frame,
  layout,
  list,
  loader,
  note,
  over,
  paper,
  picture,
  row,
  text,
  title,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { amounts, chosen, nothingToGive, sure } from './select.ui';

/**
 * The keys reach through the cell into its part `main`, so both lists must keep the card under
 * that name. With quality 2 and sort 1 it asks for `card_3`, `frame_name2` and `frame_sort12`: the
 * card picture counts one higher than the quality.
 */
const art = (label_name: string, icon: string, quality: number, sort: number) => ({
  'main.label_name': label_name,
  'main.loader_icon': `scrolls_${icon}_${quality}`,
  'main.loader_qua': `card_${quality + 1}`,
  'main.loader_dikuang': `ui://LyTheurgy/frame_name${quality}`,
  'main.loader_sort': `ui://LyTheurgy/frame_sort${sort}${quality}`,
  'main.label_grade': 'x 25',
});
/**
 * All have quality 2, as an exchange stays within one quality. The first and the third page share
 * them as samples.
 */
const owned = [
  art('斜燕穿帘', 'swallow', 2, 1),
  art('步步莲', 'lotus', 2, 2),
  art('叠浪掌', 'wave', 2, 4),
  art('踏雪诀', 'frost', 2, 3),
  art('听风诀', 'wind', 2, 2),
];
/**
 * A cell for the list of wishes. It has no `btn_frame`, because a click on the whole cell chooses
 * the wish and leaves the page at once, so there is no selection to mark.
 */
const card = (sample = {}) => frame({ width: 164, height: 276, opaque: true }, { main: use(artCard, { sample }) });

/** An art with what it does, or the place for one. */
const big = (look: string) =>
  frame(
    { width: 302, height: 610 },
    { c1: controller('empty', 'art', 'random') },
    picture('row', { at: 'fill' }),
    { loader_bg: loader({ at: 'fill', fit: 'stretch', sample: look }) },
    { group_item: frame({ at: 'top', y: 20, width: 164, height: 276, on: { c1: 'art' } }, { main: use(artCard) }) },
    picture('plus', { size: 110, on: { c1: 'empty' } }),
    column(
      { at: 'top', y: 310, width: 278, gap: 8, align: 'center', on: { c1: 'art' } },
      row(
        { height: 40 },
        {
          label_name: text('', { size: 30, bold: true, color: '#8c441d', grow: 1, sample: '万剑归宗' }),
        },
        { label_stage: text('', { size: 26, color: 'gold', align: 'right', width: 60, sample: '1级' }) },
      ),
      { label_des1: note('', { size: 22, width: 278, sample: '1阶 (怒气达到10000释放)' }) },
      picture('divider', { width: 270 }),
      {
        label_skillDes: text('', {
          size: 24,
          fit: 'box',
          leading: 8,
          width: 278,
          height: 150,
          valign: 'top',
          sample: '怒气满时化出万道剑影，对全体对手造成320%伤害，持续两回合。',
        }),
      },
    ),
    { group_item_rand: frame({ at: 'center', width: 164, height: 276, on: { c1: 'random' } }, { main: use(artCard) }) },
  );

/**
 * The code relies on these names: `openPages` wants a `btn_close` on each of the three pages
 * besides `btn_back`, and the first page must hold the list, `group_empty`, the slider parts and
 * `btn_comfirm` together, since its parts are handed to the exchange as one. The slider stands on
 * the first page only, so the count is settled before the arts are compared. On the second page
 * the row is filled exactly: 302 + 8 + 26 + 8 + 302 = 646.
 */
export default layout(
  'LyGoldFinger',
  'LyGoldFingerTheurgySel',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 18 },
        title('选择残页'),
        { btn_close: close() },
        frame(
          { width: 666, height: 620, grow: 1 },
          {
            list_item: list(frame({ width: 190, height: 290 }, { main: use(artCard, { at: 'center' }) }, { btn_frame: chosen(2) }), {
              at: 'fill',
              back: 'well',
              columns: 3,
              align: 'center',
              gap: [8, 14],
              pad: [14, 14],
              sample: owned,
            }),
          },
          nothingToGive(StrVal.LYGOLDFINGER.STR305, 'books_sword_4', 'scrolls_palm_3', 'books_wave_5'),
        ),
        amounts(),
        { btn_comfirm: sure() },
      ),
      group_main2: paper(
        { gap: 20, hidden: true },
        title('秘籍互换'),
        { btn_close: close() },
        { label_count: note('', { size: 26, align: 'center', width: 600, sample: '今日剩余次数：10次' }) },
        row(
          { width: 646, gap: 8, justify: 'center' },
          { group_left: big('ui://LyTheurgy/frame_infoBg2') },
          picture('becomes', { size: 26 }),
          { group_right: big('ui://LyTheurgy/frame_infoBg2') },
        ),
        { btn_comfirm: sure() },
      ),
      group_main3: paper(
        { gap: 18, hidden: true },
        title('选择秘籍'),
        { btn_close: close() },
        frame(
          { width: 666, height: 920, grow: 1 },
          {
            list_item: list(card(), { at: 'fill', back: 'well', columns: 3, align: 'center', gap: [14, 30], pad: [16, 20], sample: owned }),
          },
        ),
      ),
    },
  ),
);

/** Screens of several kinds, to take as a start: a reward, a companion, the day's tasks, a ranking. */
import { itemCell, namedItemCell, playerHead } from '../../../src/kit/common/cells.ui';
import {
  back,
  bar,
  button,
  column,
  controller,
  foot,
  frame,
  head,
  headline,
  help,
  layout,
  list,
  loader,
  name,
  note,
  numbered,
  over,
  paper,
  picture,
  power,
  rays,
  ribbon,
  round,
  row,
  scenery,
  screen,
  seal,
  shade,
  skeleton,
  tabs,
  text,
  timer,
  title,
  use,
} from '../../../src/kit/pieces';

/**
 * Names in braces become the names of the pieces, while the rays stay nameless. Six sample cells
 * in three columns make two rows, and the list does not scroll.
 */
export const reward = layout(
  'LyItemReward',
  'Reward',
  over({
    group_main: column(
      { at: 'center', width: 750, gap: 60, align: 'center' },
      rays({ at: 'top', y: -320 }),
      { label_title: ribbon('恭喜获得') },
      { list_item: list(namedItemCell, { columns: 3, gap: 36, pad: [20, 100], scroll: false, sample: 6 }) },
      { btn_ok: button('gold', '收下', { width: 296, height: 84 }) },
      { label_tip: text('已放入行囊', { color: 'pale', align: 'center' }) },
    ),
  }),
);

/**
 * One line of the companion's values, old on the left and new on the right. The fixed widths of
 * 140, 176 and 140 keep the figures of successive rows in line, and the frame with the arrow takes
 * whatever width is left. Both figures are set to the right, so that their digits line up.
 */
const attribute = row(
  { height: 58 },
  { label_name: text('生命', { size: 28, color: 'note', width: 140 }), label_old: name('48,200', { align: 'right', width: 176 }) },
  frame({ grow: 1, height: 28 }, picture('becomes')),
  { label_new: name('51,400', { align: 'right', color: 'better', width: 140 }), img_up: picture('up') },
);

/**
 * The well inside the paper has negative margins of 12, which give back part of the paper's pad of
 * 40 and leave 28. Bars count in hundredths of their length: 86 of 60 is more than enough, so the
 * bar stands at 100 while the label still tells the real figures. Of the two buttons below, the
 * left one is fixed at 246 and the right one grows into the rest.
 */
export const detail = layout(
  'LyCompanion',
  'Detail',
  scenery(
    'scene_lake',
    shade(160),
    { label_title: title('侠客', { y: 24, width: 406 }), btn_help: help({ at: 'top right', x: -90, y: 24 }) },
    { label_power: power('12.8万', { at: 'top right', y: 132 }), img_phase: picture('phase_3', { at: 'top left', x: 30, y: 114 }) },
    {
      label_name: headline('洛青衣', {
        at: 'top left',
        x: 50,
        y: 250,
        width: 72,
        height: 180,
        fit: 'box',
        leading: 6,
        color: 'pale',
        stroke: 3,
      }),
    },
    picture('stage', { at: 'top', y: 532 }),
    { loader_spine: skeleton({ at: 'top', y: 150, width: 400, height: 440, sample: 'thumb_js_hero_3_1' }) },
    row(
      { at: 'top', y: 630, gap: 10 },
      numbered('img_star', 1, 5, index => picture(index < 4 ? 'star_gold' : 'star_off')),
    ),
    { btn_left: round('page_left', { at: 'left', x: 24, y: -160 }), btn_right: round('page_right', { at: 'right', x: -24, y: -160 }) },
    {
      group_main: paper(
        { at: 'bottom', y: -130, gap: 0, pad: [28, 40, 36, 40] },
        { list_attr: list(attribute, { gap: 0, scroll: false, sample: 3 }) },
        row(
          { back: 'well', pad: 14, gap: 22, margin: [26, -12, 22, -12] },
          { group_item: use(itemCell, { size: 100 }) },
          column(
            { grow: 1, gap: 18 },
            { label_item: name('青衣心法', { size: 28 }), bar_progress: bar('jade', { value: 100, width: 328 }) },
          ),
          { label_need: name('86 / 60', { color: 'better', width: 130, align: 'center' }) },
        ),
        row(
          { gap: 24 },
          { btn_all: button('paper', '一键升星', { width: 246, height: 84 }), btn_up: button('gold', '升星', { grow: 1, height: 84 }) },
        ),
      ),
    },
    row(
      { at: 'bottom', width: 750, height: 116, pad: [0, 24] },
      { btn_close: back() },
      tabs('page', { btn_level: '升级', btn_star: '升星', btn_art: '武学', btn_book: '图鉴' }, { look: 'chip', pad: [0, 16] }),
    ),
  ),
);

/**
 * The two buttons and the seal share one box of 160 by 72, and the controller at the end shows the
 * one whose page is on. As they are never shown together, their overlap is no fault to the build.
 * A page named in an "on" has to be among the controller's pages. The first page, ready, is the
 * one that a plain drawing shows.
 */
const task = row(
  { back: 'row', pad: [12, 16], gap: 22 },
  { group_item: use(itemCell, { size: 96 }) },
  column(
    { grow: 1, gap: 16 },
    row({}, { label_name: name('垂钓 20 次', { grow: 1 }), label_gain: note('活跃 +10', { color: 'gold', width: 120 }) }),
    row({ gap: 16 }, { bar_progress: bar('jade', { grow: 1, value: 100 }), label_count: text('20/20', { color: 'note', width: 84 }) }),
  ),
  frame(
    { width: 160, height: 72 },
    {
      btn_get: button('jade', '领取', { width: 160, on: { state: 'ready' } }),
      btn_go: button('paper', '前往', { width: 160, on: { state: 'open' } }),
      img_done: seal('claimed', { on: { state: 'done' } }),
    },
  ),
  { state: controller('ready', 'open', 'done') },
);

/**
 * One step on the way to the day's reward. The look picks the chest's picture by name, and every
 * look but "closed" lights the node below it: chest(60, 'open') draws chest_open over node_on with
 * the number 60. A new look therefore needs a picture chest_ of the same name.
 */
const chest = (percent: number, look: string) =>
  column(
    { gap: 6, align: 'center', width: 104 },
    picture(`chest_${look}`, { height: 76 }),
    picture(look === 'closed' ? 'node_off' : 'node_on', { size: 36 }),
    text(`${percent}`, { bold: true, align: 'center' }),
  );

/**
 * Five chests of 104 with four gaps of 14 make a row of 576, with their nodes 118 apart, while the
 * bar is 616 long. So the bar's 68 is a share of its own length and the label's 70 is the score,
 * and the two need not agree. At 70 the chests up to 60 are lit and those of 80 and 100 are
 * closed. The samples change words only, so each task stays on its first page.
 */
export const tasks = layout(
  'LyMainPage',
  'Tasks',
  screen(
    head({ label_title: headline('每日任务'), label_time: timer('9:42:10', { at: 'right', x: -20 }) }),
    frame(
      { back: 'well', height: 232 },
      row({ at: 'top left', x: 24, y: 14, gap: 8 }, text('今日活跃', { size: 28, color: 'note' }), {
        label_score: name('70', { size: 34, color: 'worse', fit: 'grow' }),
      }),
      { bar_score: bar('gold', { at: 'top left', x: 32, y: 150, width: 616, value: 68 }) },
      row(
        { at: 'top right', x: -28, y: 54, gap: 14 },
        chest(20, 'taken'),
        chest(40, 'taken'),
        chest(60, 'open'),
        chest(80, 'closed'),
        chest(100, 'closed'),
      ),
    ),
    {
      list_task: list(task, {
        gap: 14,
        grow: 1,
        sample: [
          { btn_get: '领取' },
          { label_name: '历练获胜 3 场' },
          { label_name: '喂养灵宠 2 次' },
          { label_name: '登琅琊塔 5 层' },
          { label_name: '赠礼好友 3 次' },
          { label_name: '帮派祈福 1 次' },
        ],
      }),
    },
    foot({ btn_close: back(), btn_all: button('gold', '一键领取', { width: 292, height: 80 }) }),
  ),
);

/**
 * A podium with its figure and medal, all measured from the bottom, where a negative y goes up. At
 * height 150 the figure stands at -132, which sinks its feet 18 into the podium, and the medal at
 * -94. The figure then reaches 132 + 300 = 432 of the frame's 440, so a podium higher than 158
 * would push it out. The rank is part of the loader's name, which keeps the three apart.
 */
const place = (rank: 1 | 2 | 3, height: number, look: string) =>
  frame(
    { width: 222, height: 440 },
    picture('podium', { at: 'bottom', width: 212, height }),
    { [`loader_spine${rank}`]: skeleton({ at: 'bottom', y: 18 - height, width: 222, height: 300, sample: look }) },
    picture(`medal_${rank}`, { at: 'bottom', y: 56 - height }),
  );

/**
 * The number fills the same box of 72 by 76 as the medal behind it, and its margin of 8 lifts it a
 * little. The column of names grows, which pushes the power to the right edge of the row.
 */
const ranked = row(
  { back: 'table_row', height: 96, pad: [0, 24], gap: 20 },
  frame(
    { width: 72, height: 76 },
    { loader_rank: loader({ at: 'fill' }, 'medal_plain'), label_rank: name('4', { align: 'center', at: 'fill', margin: [0, 0, 8, 0] }) },
  ),
  { group_head: use(playerHead, { size: 90 }) },
  column({ grow: 1, gap: 10 }, { label_name: name('白鹿先生', { size: 28 }), label_clan: note('青崖书院') }),
  { label_power: name('86.2万', { color: 'gold', align: 'right', width: 150 }) },
);

/**
 * The second place stands left, the first in the middle and the third right, set on a common
 * bottom line so that their heights tell the order. Three frames of 222 with two gaps of 14 take
 * 694 of the width. The scenery begins 130 above its frame, so the frame has to clip it. The head
 * of the table has the same side pad of 24 as the rows below it.
 */
export const ranking = layout(
  'LyMainPage',
  'Ranking',
  screen(
    { pad: [104, 0, 140, 0], gap: 0 },
    head({ label_title: headline('战力榜'), btn_help: help({ at: 'right', x: -14 }) }),
    {
      group_top3: frame(
        { height: 446, clip: true },
        picture('scene_lake', { at: 'top', y: -130 }),
        row(
          { at: 'bottom', gap: 14, align: 'bottom' },
          place(2, 120, 'thumb_js_heroine_4_1'),
          place(1, 150, 'thumb_js_heroine_6_1'),
          place(3, 96, 'thumb_js_hero_5_1'),
        ),
      ),
    },
    column(
      { grow: 1, pad: [20, 24, 0, 24], gap: 0 },
      row(
        { back: 'table_head', height: 50, pad: [0, 24] },
        text('名次', { color: 'pale', width: 130 }),
        text('侠客', { color: 'pale', grow: 1 }),
        text('战力', { color: 'pale' }),
      ),
      { list_rank: list(ranked, { gap: 0, grow: 1, sample: 6 }) },
    ),
    foot(
      { btn_close: back() },
      tabs('page', { btn_power: '战力', btn_level: '等级', btn_clan: '帮派', btn_fish: '钓技' }, { look: 'chip', pad: [0, 8] }),
    ),
  ),
);

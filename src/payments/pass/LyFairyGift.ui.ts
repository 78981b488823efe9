/*
 * Draws the score pass window: a banner, three tabs with a page for each, and the cells that the
 * lists repeat. The controller `c1` ties tabs to pages: a tab names the page it sets, and a page
 * or label names in `on` where it is shown. Rows and columns without a name add no level, which is
 * why code reaches `label_time` or `list_fitem` straight from `main.parts`. Giving such a row a
 * name would move its parts one level down and break those lookups.
 */
import { itemCell } from '../../kit/common/cells.ui';
import type { Named } from '../../kit/draft';
import {
  bar,
  button,
  close,
  column,
  controller,
  cover,
  frame,
  group,
  headline,
  layout,
  list,
  name,
  over,
  picture,
  row,
  seal,
  tab,
  text,
  title,
  transition,
  use,
} from '../../kit/pieces';
import { counted, rewards, taskRow } from '../../kit/rows';
import { buy, contents, rebate, road, things } from '../offers.ui';

/**
 * `img_glow` fades in until 0.6 and out again until 1.2, so it begins and ends unseen and can
 * repeat without a jump. The target goes by its name: a frame that takes this as `t0` needs an
 * `img_glow` of its own beside it.
 */
const glow = () => transition({ of: 'img_glow', time: [0, 0.6], alpha: [0, 1] }, { of: 'img_glow', time: [0.6, 1.2], alpha: [1, 0] });
const shown = (icon: string, quality: number, count: string) => ({
  loader_icon: icon,
  loader_back: `quality_${quality}`,
  label_count: count,
});

/** A reward of a milestone: it glows while it can be taken. */
const slot = (size: number, sample: ReturnType<typeof shown>) =>
  frame(
    { width: size, height: size },
    { t0: glow() },
    { group_item: use(itemCell, { size, sample }) },
    { img_glow: picture('cell_on', { at: 'fill', margin: -6, alpha: 0, through: true }) },
    group(
      'group_isget',
      frame(
        { at: 'fill' },
        picture('cell_dim', { at: 'fill', through: true }),
        picture('check_on', { size: size * 0.5, at: 'center', through: true }),
      ),
      { hidden: true },
    ),
  );
/**
 * Like `slot` at a fixed 96, with a lock added. `group_suo` starts visible, and `MilestonePage`
 * hides it once the player has the pass; the free slot has no such part and is filled without that
 * step. `group_isget` starts hidden, and its tick is half the cell, 48 of 96, as in `slot`.
 */
const locked = (sample: ReturnType<typeof shown>) =>
  frame(
    { width: 96, height: 96 },
    { t0: glow() },
    { group_item: use(itemCell, { size: 96, sample }) },
    { img_glow: picture('cell_on', { at: 'fill', margin: -6, alpha: 0, through: true }) },
    group('group_suo', frame({ at: 'fill' }, picture('mark_locked', { size: 40, at: 'top right', x: 5, y: -5, through: true }))),
    group(
      'group_isget',
      frame(
        { at: 'fill' },
        picture('cell_dim', { at: 'fill', through: true }),
        picture('check_on', { size: 48, at: 'center', through: true }),
      ),
      { hidden: true },
    ),
  );

const height = 118;
/**
 * For 118 a bar is 65 long, 6 more than half the row, and lies at 22.5 for the upper piece and
 * 81.5 for the lower. The rows need this height and a list without a gap, or the road breaks
 * between them.
 */
const { before, after } = road(height);
/** A milestone: what everybody gets, the points, what the pass adds. */
const milestone = layout(
  'LyPayRecharge',
  'PassCell',
  row(
    { height, pad: [0, 20], gap: 0 },
    picture('table_row', { at: 'fill', margin: [0, 0, 2, 0] }),
    frame({ width: 170, height }, { group_free: slot(96, shown('goods_berries_3', 3, '50')) }),
    frame(
      { width: 150, height },
      { img_before_gray: before.gray, img_before: before.light, img_after_gray: after.gray, img_after: after.light },
      {
        img_gray: picture('tag_dim', { at: 'center', width: 96, height: 46 }),
        img_reached: picture('tag_gold', { at: 'center', width: 96, height: 46 }),
      },
      { label_number: name('', { size: 28, align: 'center', at: 'center', width: 84, color: 'bronze' }) },
    ),
    row(
      { grow: 1, gap: 34, justify: 'center' },
      { group_lock1: locked(shown('goods_pill_5', 5, '100')), group_lock2: locked(shown('chests_box_5', 5, '25')) },
    ),
  ),
);

/**
 * A task with its rewards, its progress and what can be done about it. The parts of `action`
 * belong to the stages a task goes through: go and do it, collect, collected.
 */
const task = layout(
  'LyPayRecharge',
  'PassTaskCell',
  taskRow({
    name: { label_des: text('', { sample: '垂钓20次' }) },
    rewards: { list_item: rewards({ sample: things.slice(0, 3) }) },
    progress: counted(),
    action: { btn_com: button('paper', '前往'), btn_get: button('jade', '领取'), get: seal('claimed') },
  }),
);

/** A pack; two looks take turns. */
const pack = (look: 1 | 2) =>
  layout(
    'LyPayRecharge',
    `group_fairyItem${look}`,
    row(
      { height: 118, back: 'row', pad: [6, 18], gap: 18 },
      picture(look === 1 ? 'chests_bag_5' : 'chests_box_5', { size: 94 }),
      column(
        { grow: 1, gap: 4 },
        { label_name: name('', { size: 26, sample: look === 1 ? '风云礼包18' : '风云礼包68' }) },
        { list_db: contents(66, { width: 300 }) },
      ),
      frame(
        { width: 160, height: 100 },
        { btn_db: buy('jade', look === 1 ? '18元' : '68元', { width: 160, at: 'center' }) },
        { get68: seal('bought', { width: 130, at: 'center', hidden: true }) },
      ),
    ),
  );
/**
 * Both looks have the same part names, `get68` included whatever the price, so the same code can
 * fill either. Button and seal share the centre of one frame, so they are not meant to be visible
 * together; the seal starts hidden.
 */
export const evenPack = pack(1);
/**
 * Has a component name of its own, `group_fairyItem2`. `list_01` is built with `evenPack` as its
 * cell, so this look has to be asked for separately.
 */
export const oddPack = pack(2);

/** What ends or begins anew, and when. */
const until = <const T extends Named>(time: T, words: string) =>
  row({ gap: 6 }, time, text(words, { size: 24, color: 'note', fit: 'grow' }));
/**
 * Shared by the three countdowns. A fixed width with the text at the right keeps the last digit
 * next to the words that follow, however short the time gets. `as const` keeps `'right'` and
 * `'worse'` as exact values, where they would otherwise widen to plain strings.
 */
const left = { size: 26, color: 'worse', align: 'right', width: 150 } as const;

/**
 * The empty frame at the left keeps room for `label_nowScore`, which lies in the well and not in
 * this page, and `justify: 'between'` then sends the countdown to the right. The table head
 * repeats the widths 170 and 150 and the side padding of 20 from `milestone`, so that the words
 * stand above their columns; change them together. `btn_cz1` and its rebate badge share a frame,
 * which puts the badge on the button's corner.
 */
const passPage = column(
  { at: 'fill', margin: 12, gap: 8, on: { c1: 'pass' } },
  row(
    { height: 44, pad: [0, 8], justify: 'between' },
    frame({ width: 200, height: 20 }),
    until({ label_time: name('', { ...left, sample: '5天12小时' }) }, '后风云录结束'),
  ),
  row(
    { back: 'table_head', height: 50, pad: [0, 20], gap: 0 },
    text('基础福利', { size: 26, bold: true, color: 'pale', align: 'center', width: 170 }),
    frame({ width: 150, height: 20 }),
    text('超值福利', { size: 26, bold: true, color: 'glow', align: 'center', grow: 1 }),
  ),
  {
    list_fitem: list(milestone, {
      gap: 0,
      height: 420,
      grow: 1,
      sample: ['0', '40', '80', '120', '160', '200'].map(label_number => ({ label_number })),
    }),
  },
  row(
    { height: 100, pad: [10, 8, 4, 8], gap: 10 },
    row(
      { grow: 1, gap: 6 },
      text('解锁可获取价值', { size: 26, fit: 'grow' }),
      picture('icon_jade', { size: 44 }),
      text('玉璧奖励', { size: 26, fit: 'grow' }),
    ),
    frame({ width: 240, height: 84 }, { btn_cz1: buy('gold', '68元', { width: 240, height: 84 }) }, { group_rebeatfan: rebate() }),
  ),
);

/**
 * Here too an empty frame keeps the place of the score. With three things in the row, `label_wc`
 * comes to stand between the score and the countdown.
 */
const taskPage = column(
  { at: 'fill', margin: 12, gap: 8, on: { c1: 'tasks' } },
  row(
    { height: 44, pad: [0, 8], justify: 'between' },
    frame({ width: 196, height: 20 }),
    { label_wc: text('', { size: 24, color: 'note', width: 140, sample: '已完成3/10' }) },
    until({ label_timeTask: name('', { ...left, sample: '09:26:18' }) }, '后任务重置'),
  ),
  { list_task: list(task, { height: 620, grow: 1, sample: 5 }) },
);

/**
 * The score is not shown on this page, so a heading stands at the left instead of an empty frame.
 * In `group_pro` a bar of 272 and a cell of 112 share 410, which leaves 26 between them. The glow
 * is 124 wide, 6 more than the cell on each side, and is moved 6 to the right to stay centred on
 * it.
 */
const giftPage = column(
  { at: 'fill', margin: 12, gap: 12, on: { c1: 'gifts' } },
  row(
    { height: 44, pad: [0, 8], justify: 'between' },
    text('每日好礼', { size: 26, bold: true, width: 250 }),
    until({ label_cTime: name('', { ...left, sample: '09:26:18' }) }, '后礼包重置'),
  ),
  row(
    { height: 190, gap: 12 },
    frame(
      { width: 188, height: 190 },
      picture('row', { at: 'fill' }),
      picture('glow', { size: 180, at: 'top', y: -14 }),
      { group_free: slot(112, shown('goods_berries_3', 3, '10')) },
      text('每日免费', { size: 26, bold: true, align: 'center', at: 'bottom', y: -12, width: 170 }),
    ),
    frame(
      { grow: 1, height: 190 },
      picture('row', { at: 'fill' }),
      {
        group_pro: frame(
          { at: 'top', y: 18, width: 410, height: 112 },
          { t0: glow() },
          { pro_czz: bar('gold', { at: 'left', width: 272, value: 50, shows: 'both' }) },
          { group_item: use(itemCell, { size: 112, at: 'right', sample: shown('chests_chest_6', 6, '1') }) },
          { img_glow: picture('cell_on', { size: 124, at: 'right', x: 6, alpha: 0, through: true }) },
          group(
            'group_isget',
            frame(
              { at: 'right', width: 112, height: 112 },
              picture('cell_dim', { at: 'fill', through: true }),
              picture('check_on', { size: 56, at: 'center', through: true }),
            ),
            { hidden: true },
          ),
        ),
      },
      {
        label_need: text('', {
          size: 23,
          color: 'note',
          align: 'center',
          at: 'bottom',
          y: -16,
          width: 420,
          sample: '还需要购买2次礼包可以领取福利奖励',
        }),
      },
    ),
  ),
  // Two packs of old that are never shown.
  { group1: frame({ width: 2, height: 2, hidden: true, at: 'top' }), group2: frame({ width: 2, height: 2, hidden: true, at: 'top' }) },
  { list_01: list(evenPack, { height: 460, grow: 1, gap: 6, sample: 4 }) },
);

/**
 * `c1` has to list the very names that the tabs and pages use. The three pages fill the same well
 * one upon the other, and `c1` decides which of them is seen; `btn_fyl` is selected, so the window
 * opens on `pass`. `label_nowScore` lies beside the pages and not inside one, so a single label
 * serves both `pass` and `tasks`. The banner's 682 is the 706 of the paper less 12 of padding at
 * either side.
 */
export default layout(
  'LyPayRecharge',
  'LyFairyGift',
  over(
    { btn_back: cover() },
    {
      main: column(
        { at: 'center', y: 10, width: 706, height: 1140, back: 'paper', pad: [12, 12, 24, 12], gap: 14, align: 'center', opaque: true },
        { c1: controller('pass', 'tasks', 'gifts') },
        frame(
          { width: 682, height: 236 },
          {
            group_view: frame(
              { at: 'fill', clip: true },
              picture('scene_challengePeak', { at: 'top', y: -420, width: 750 }),
              picture('thumb_js_hero_4_1', { size: 250, at: 'bottom right', x: -10, y: -2 }),
            ),
          },
          headline('3000%', {
            size: 92,
            spacing: 0,
            stroke: 5,
            strokeColor: '#8f2b1b',
            at: 'top left',
            x: 34,
            y: 48,
            width: 280,
            align: 'left',
          }),
          headline('超值奖励回报', {
            size: 44,
            stroke: 4,
            strokeColor: 'night',
            spacing: 3,
            at: 'bottom left',
            x: 34,
            y: -34,
            width: 380,
            align: 'left',
          }),
        ),
        column(
          { gap: 0, width: 666, grow: 1 },
          row(
            { gap: 0, pad: [0, 8] },
            {
              btn_fyl: tab('风云录', { page: { c1: 'pass' }, selected: true }),
              btn_task: tab('任务', { page: { c1: 'tasks' } }),
              btn_gift: tab('礼包', { page: { c1: 'gifts' } }),
            },
          ),
          frame(
            { back: 'well', grow: 1, height: 600 },
            {
              label_nowScore: name('', {
                size: 26,
                at: 'top left',
                x: 20,
                y: 18,
                width: 200,
                on: { c1: ['pass', 'tasks'] },
                sample: '当前积分: 240',
              }),
            },
            passPage,
            taskPage,
            giftPage,
          ),
        ),
        { label_title: title('风云录'), btn_close: close() },
      ),
    },
  ),
);

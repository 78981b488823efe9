/*
 * Lays out the window of the clan's tasks with its two pages. The tabs are grouped as `page`, and
 * the parts tied to `btn_rw` or `btn_xz` by `on` belong to one of them. The cells for chests,
 * tasks and asking members are built first and then handed to the lists. The view draws its types
 * from this layout, so the keys here are the names it works with.
 */
import { playerHead } from '../../kit/common/cells.ui';
import { sampleItem } from '../../kit/common/samples.ui';
import {
  bar,
  button,
  close,
  column,
  cover,
  frame,
  layout,
  list,
  name,
  note,
  over,
  paper,
  row,
  seal,
  tabs,
  text,
  touch,
  use,
} from '../../kit/pieces';
import { chest, empty, milestone, milestones, rewards, taskRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { heading } from '../cells.ui';

const texts = StrVal.LYCLAN;

/**
 * These stand in as samples only; the view fills `list_item` with the gains of the real task.
 */
const gains = [sampleItem(4, 'icon_merit', '60'), sampleItem(5, 'icon_experience', '10'), sampleItem(3, 'system_clan', '30')];

/** What a chest holds, shown above it until one touches elsewhere. */
const preview = frame(
  { at: 'top', y: -70, width: 232, height: 88, back: 'tip', hidden: true },
  { list_show: rewards({ at: 'center', size: 64, gap: 8, width: 208, sample: 3 }) },
);

/**
 * The three pictures of a chest share one place, and the view makes one of them visible.
 * `group_click` takes the touch for the whole cell, so the view needs only one handler whatever
 * the state.
 */
const node = frame(
  { width: 104, height: 160 },
  milestone(
    {
      state: { group_close: chest('closed'), group_ok: chest('open'), group_open: chest('taken') },
      score: { label_score: text('', { sample: '200' }) },
    },
    { at: 'fill' },
  ),
  { group_click: touch({ over: false }) },
  { group_boxShow: preview },
);

/**
 * Two buttons and a seal share the place for the action. The view shows the one that fits the
 * state: take, go, or claimed.
 */
const work = taskRow({
  name: { label_dec: text('', { sample: '垂钓 20 次' }) },
  progress: { bar_num: bar('jade', { value: 100 }) },
  rewards: { list_item: rewards({ sample: gains }) },
  action: { btn_takeTaskBonuses: button('jade', texts.STR145), btn_go: button('paper', texts.STR141), label_state3: seal('claimed') },
});

/**
 * The name grows into the free width while the count keeps 100, so counts line up from row to row.
 */
const helped = row(
  { back: 'row', pad: [12, 18], gap: 18 },
  { group_head: use(playerHead, { size: 96 }) },
  column(
    { grow: 1, gap: 12 },
    row(
      {},
      { label_name: name('', { size: 28, grow: 1, sample: '苏小满' }) },
      { label_evolveHelpCount: text('', { size: 26, bold: true, color: 'better', align: 'right', width: 100, sample: '4/10次' }) },
    ),
    { label_dec: note('', { sample: '8级鱼塘升级中，快来帮忙！' }) },
  ),
  { btn_clanEvolveSpeedUp: button('jade', '加速', { width: 130 }) },
);

/**
 * The samples agree with each other: a score of 450 is 45 percent of the last chest's 1000, hence
 * a bar at 45. The first sample is empty and keeps the cell's own 200. The five columns match five
 * chests, and the list does not scroll, so another number of chests needs another look here.
 */
const tasks = column(
  { at: 'fill', gap: 14, on: { page: 'btn_rw' } },
  milestones(
    {
      label: { label_str110: text(texts.STR110) },
      score: { label_dailyActiveScore: text('', { sample: '450' }) },
      bar: { bar_dailyActiveNode: bar('gold', { value: 45 }) },
      marks: {
        list_dailyActiveNode: list(node, {
          columns: 5,
          gap: [0, 0],
          stretch: true,
          scroll: false,
          sample: [{}, { label_score: '400' }, { label_score: '600' }, { label_score: '800' }, { label_score: '1000' }],
        }),
      },
    },
    {},
  ),
  {
    list_task: list(work, {
      grow: 1,
      gap: 12,
      sample: [{}, { label_dec: '历练获胜 3 场' }, { label_dec: '帮派挑战 1 次' }, { label_dec: '观看一段影戏' }],
    }),
  },
);
/**
 * Sample keys with a dot reach into a nested part, here the picture inside `group_head`. The first
 * sample changes only that and keeps the cell's own texts.
 */
const help = frame(
  { at: 'fill', on: { page: 'btn_xz' } },
  {
    list_evolve: list(helped, {
      at: 'fill',
      gap: 12,
      sample: [
        { 'group_head.loader_icon': 'round_js_heroine_2_1' },
        {
          label_name: '燕北归',
          label_dec: '12级鱼塘升级中，快来帮忙！',
          label_evolveHelpCount: '7/10次',
          'group_head.loader_icon': 'round_js_hero_5_1',
        },
        {
          label_name: '了尘',
          label_dec: '5级鱼塘升级中，快来帮忙！',
          label_evolveHelpCount: '1/10次',
          'group_head.loader_icon': 'round_ren_monk_1',
        },
      ],
    }),
  },
  { img_noData: empty('还没有人求助') },
);

/**
 * Both pages fill the same well, and each heading is tied to the same tab as its page.
 * `btn_boxClose` starts hidden and has negative margins, so once a preview is open it takes
 * touches beyond the edges of the paper too.
 */
export default layout(
  'LyClan',
  'LyClanTask',
  over(
    { btn_close: cover() },
    {
      group_clanTask: paper(
        { gap: 0, pad: [48, 30, 34, 30] },
        tabs('page', { btn_rw: texts.STR150, btn_xz: texts.STR151 }, { width: 646 }),
        frame({ width: 646, height: 966, back: 'well' }, frame({ at: 'fill', margin: 12 }, tasks, help)),
        { label_bxl: heading(texts.STR109, { on: { page: 'btn_rw' } }), label_bxl1: heading(texts.STR136, { on: { page: 'btn_xz' } }) },
        { btn_close1: close() },
        { btn_boxClose: cover({ margin: [-400, -40], hidden: true }) },
      ),
    },
  ),
);

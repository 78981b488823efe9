/** Retainers against whoever troubles the mountain: three opponents before the gate, and how the campaign goes. */
import { costCell } from '../../kit/common/cells.ui';
import { sampleItems } from '../../kit/common/samples.ui';
import {
  back,
  bar,
  button,
  caption,
  column,
  cover,
  foot,
  frame,
  headline,
  help,
  layout,
  list,
  loader,
  name,
  note,
  picture,
  round,
  row,
  seal,
  shape,
  skeleton,
  text,
  timer,
  use,
} from '../../kit/pieces';
import { page, rewards, taskRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { aside, below, fair, headroom, pages } from '../festive.ui';
import { fairGift, fairGifts, fairTask, fairTasks, rankPage } from '../ranks.ui';

/**
 * Labels that stay the same come from this table. Words written out in samples, such as names and
 * times, stand in for what Foes and LyEliteAttack put there while the game runs.
 */
const texts = StrVal.LYELITEATTACK;

/**
 * The four pages that lie on paper, by their index: ranks, tasks, gifts and recharge tiers.
 * Whatever is given this as its condition, the banner of the fair and the sheet itself, is there
 * for those four and gone for the opponents. Together with the constant below it covers each of
 * the five tabs once, so a new tab has to be entered in one of the two. The title and the time
 * left list the same four indexes again for their change of place and must follow.
 */
const sheet = { page: [0, 1, 2, 3] } as const;
/**
 * The page of the opponents, called by the name of its tab and not by its number. The name is the
 * last key given to pages at the foot, so renaming that button means renaming it here too. It
 * governs the plaque behind the title as well as page4.
 */
const trial = { page: 'btn_attack' } as const;

/** An opponent on a pedestal, his name at his feet. */
const foe = (tone: 'gold' | 'jade', grade: number, who: string, words: string, beaten = false) =>
  frame(
    { width: 342, height: 376 },
    shape({ color: 'night', opacity: 0.5, radius: 14, x: 6, y: 6, width: 330, height: 328 }),
    { loader_EliteQua: loader({ at: 'top', width: 342, height: 340, fit: 'stretch', sample: `ui://LyEliteMonster/frame_${grade}` }) },
    { loader_break: loader({ at: 'top', y: 196, width: 290, height: 76, sample: 'stage' }) },
    {
      loader3D_monster: skeleton({ at: 'top', y: -38, width: 280, height: 280, pivot: [0.5, 1], through: true, sample: who }),
    },
    { label_name: caption('', { size: 28, color: 'glow', align: 'center', at: 'top', y: 262, width: 300, sample: words }) },
    { btn_attack: button(tone, texts.STR14, { at: 'bottom', width: 200, hidden: beaten }) },
    {
      group_die: frame(
        { at: 'fill', through: true, hidden: !beaten },
        shape({ color: 'night', opacity: 0.5, radius: 14, x: 6, y: 6, width: 330, height: 328 }),
        headline('已击败', { size: 60, color: '#ffe0cf', stroke: 4, strokeColor: '#8f2b1b', turn: -12, at: 'center', y: -20, width: 260 }),
      ),
    },
  );

/**
 * A step of the recharge rewards. Going, collecting and the seal share the place for the action,
 * and a row is meant to show one of them: the first sample hides btn_go and shows btn_get, the
 * last hides btn_go and shows the seal. The sample text reads 60/30 while the bar stands at 30 of
 * 30, so a sum beyond the goal appears in the words and the bar is simply full.
 */
const tier = taskRow({
  name: { label_des: text('', { sample: '累计充值 60/30' }) },
  progress: { bar_count: bar('gold', { shows: 'none', max: 30, value: 30 }) },
  rewards: { list_item: rewards() },
  action: { btn_go: button('paper', texts.STR24), btn_get: button('jade', texts.STR25), get: seal('claimed') },
});

/**
 * The first four pages lie within one sheet of paper, while page4 stands outside it, so the
 * opponents appear before the scene. Several pages have a list_all; the names do not clash because
 * each is reached through its own page. Within page4 the columns and rows have no names, and Foes
 * finds group0 to group2 and the labels directly among the parts of the page. group0 stands on top
 * because Foes fills the places from the highest quality down. The two below, 342 each with a gap
 * of 18, make 702, the width of the paper under them.
 */
export default layout(
  'LyEliteMonster',
  'LyEliteAttack',
  page(
    'scene_siegeWall',
    { btn_close: cover({ hidden: true }) },
    fair('festival_trial', { on: sheet }),
    frame({ at: 'top', y: 24, width: 390, height: 76, on: trial }, picture('title', { at: 'fill' })),
    {
      label_title: headline('', {
        size: 46,
        spacing: 6,
        align: 'center',
        at: 'top',
        y: 36,
        width: 320,
        stroke: 2,
        sample: '门客历练',
        change: { page: { 0: aside, 1: aside, 2: aside, 3: aside } },
      }),
    },
    frame(
      { at: 'top', y: 104, width: 200, height: 40, change: { page: { 0: below, 1: below, 2: below, 3: below } } },
      { label_emailNumber: timer('', { width: 200, sample: '6天4时' }) },
    ),
    { btn_what: help({ at: 'top right', x: -30, y: 26 }) },
    frame(
      { width: 702, grow: 1, margin: headroom, back: 'paper', on: sheet },
      {
        page0: frame({ at: 'fill', margin: [26, 28], on: { page: 'btn_rank' } }, rankPage('积分通过招募门客和派遣历练获得')),
        page1: frame(
          { at: 'fill', margin: [24, 28, 28, 28], on: { page: 'btn_task' } },
          column(
            { at: 'fill', gap: 10 },
            { desc: note(texts.STR23, { align: 'center' }) },
            { list_all: list(fairTask, { grow: 1, sample: fairTasks(5, 'goods_ticket_4') }) },
          ),
        ),
        page2: frame(
          { at: 'fill', margin: [28, 28], on: { page: 'btn_gift' } },
          { list_all: list(fairGift, { at: 'fill', sample: fairGifts }) },
        ),
        page3: frame(
          { at: 'fill', margin: [28, 28], on: { page: 'btn_total' } },
          {
            list_all: list(tier, {
              at: 'fill',
              sample: [
                { btn_go: 'hidden', btn_get: 'shown', ...sampleItems('list_item', [5, 'goods_ticket_4', '5'], [4, 'icon_jade', '60']) },
                { ...sampleItems('list_item', [5, 'goods_ticket_4', '10'], [6, 'goods_letter_5', '5']) },
                { ...sampleItems('list_item', [6, 'goods_letter_5', '10'], [6, 'icon_jade', '999']) },
                { ...sampleItems('list_item', [7, 'goods_letter_6', '20'], [8, 'treasures_banner_1']) },
                { btn_go: 'hidden', get: 'shown', ...sampleItems('list_item', [4, 'goods_ticket_3', '2']) },
              ],
            }),
          },
        ),
      },
    ),
    {
      page4: column(
        { at: 'fill', pad: [150, 24, 132, 24], gap: 12, on: trial },
        // The strongest stands above the others.
        column(
          { grow: 1, gap: 8, justify: 'around', align: 'center' },
          { group0: foe('gold', 3, 'thumb_ren_demon_1', '魔教先锋') },
          row(
            { gap: 18 },
            { group1: foe('jade', 2, 'thumb_yg_snake_1', '缠桥大蛇'), group2: foe('jade', 1, 'thumb_yg_boar_1', '啃瓜野猪', true) },
          ),
        ),
        column(
          { width: 702, back: 'paper', pad: [22, 28, 24, 28], gap: 8 },
          row(
            { height: 72, gap: 10 },
            { loader_icon: loader({ size: 52, sample: 'goods_ticket_4' }) },
            { label_number: name('', { size: 30, fit: 'grow', longest: '128', sample: '3' }) },
            { btn_add: round('plus', { size: 44 }) },
            { label_score: name('', { size: 28, color: 'gold', align: 'right', grow: 1, sample: '当前积分: 12680' }) },
          ),
          row(
            { height: 76, gap: 16, justify: 'end' },
            { label_time: note('', { grow: 1, sample: '3小时59分后获得一个' }) },
            { group_need: use(costCell, { sample: { loader_item: 'icon_jade', label_number: '1280/50' } }) },
            { btn_refresh: button('paper', texts.STR15, { width: 170 }) },
          ),
        ),
      ),
    },
    foot(
      { btn_back: back() },
      pages('page', { btn_rank: texts.STR1, btn_task: texts.STR2, btn_gift: texts.STR3, btn_total: texts.STR4, btn_attack: texts.STR5 }),
    ),
  ),
);

/*
 * Lays out the treasure page: a header with a count, two picture buttons, a row of tabs, a framed
 * area and a foot with the sort button. The three lists and the empty notice share the framed
 * area, and the controller c1 decides which list shows. The samples are example content; the view
 * class sets the texts and counts at run time.
 */
import { living } from '../../kit/common/figures.ui';
import {
  back,
  caption,
  column,
  controller,
  foot,
  frame,
  help,
  layout,
  list,
  loader,
  name,
  picture,
  pressable,
  row,
  scene,
  tab,
  text,
} from '../../kit/pieces';
import { banner, empty, hall, inside } from '../../kit/rows';
import { member, pieces, shelf } from './cells.ui';

/** A set, its members, and what they give together. */
const set = column(
  { width: 640, gap: 12 },
  row(
    { back: 'section', height: 72, pad: [0, 4, 0, 62], gap: 12 },
    { label_title: name('', { size: 28, width: 240, sample: '渔家四宝(3/4)' }) },
    { label_addAtr: name('', { size: 26, color: 'better', grow: 1, align: 'right', sample: '最终减伤+2%' }) },
    { btn_point: help() },
  ),
  { list_iner: list(member, { arrange: 'row', height: 204, gap: 10, scroll: 'horizontal', sample: 3 }) },
);
/**
 * Gives the three lists the same place and margins, so they lie exactly over one another and a
 * page change swaps them without moving the frame.
 */
const full = { at: 'fill', margin: [30, 32, 32, 32], gap: 18 } as const;

const legends = pieces(['pagoda', 6, '20级', 7], ['mirror', 6, '12级', 4], ['cauldron', 6]);
const rarities = pieces(['zither', 5, '16级', 5], ['lute', 5, '9级', 3], ['chess', 5]);
/**
 * Titles follow the form that #showGroup builds, a name with owned and total in brackets, as in 2
 * of 8.
 */
const all = [
  { label_title: '传说(2/8)', ...legends },
  { label_title: '卓越(6/12)', ...rarities },
  { label_title: '精良(9/16)', ...pieces(['umbrella', 4, '8级', 2], ['lamp', 4, '6级', 1], ['drum', 4]) },
];
/**
 * Covers a set without its own label_addAtr and two with one. The counts in the titles are plain
 * text and not tied to the pieces listed.
 */
const sets = [
  { label_title: '渔家四宝(3/4)', ...pieces(['rod', 3, '12级', 4], ['boat', 3, '8级', 2], ['lamp', 4, '6级', 1]) },
  { label_title: '山寺旧音(2/3)', label_addAtr: '强化治疗+3%', ...pieces(['bell', 3, '7级', 3], ['drum', 4, '5级', 1], ['beads', 4]) },
  { label_title: '知音(1/2)', label_addAtr: '最终增伤+2%', ...rarities },
];

/** Two ways in that are pictures with a word. */
const way = (words: string, x: number) =>
  [
    picture('hub', { at: 'top right', x, y: 108 }),
    caption(words, { size: 24, align: 'center', at: 'top right', x: x + 14, y: 190, width: 110 }),
  ] as const;

/**
 * The pages of c1 must keep the order all, have, suit, because the view selects them by the
 * numbers 0, 1 and 2. img_empty has no page condition; the view shows it when the current list has
 * no rows. Clicks for attributes and sand go to the two loaders laid over the pictures, not to the
 * pictures. btn_sort is a check button: up reads as sorting by quality and down as sorting by
 * effect, which has to agree with how #sort reads its selected flag.
 */
export default layout(
  'LyMagicWeapon',
  'LyMagicWeapon',
  hall(scene('scene_treasureVault', { margin: [-690, 0, -90, 0] }), {
    group_main: inside(
      { gap: 0 },
      { c1: controller('all', 'have', 'suit') },
      banner({ title: { label_title: text('珍宝') }, rules: { btn_desc: help() } }),
      living('ren_priest', 0.74, { at: 'center', x: -212, y: -424 }),
      living('cw_monkey', 1.16, { at: 'center', x: 212, y: -346 }, 'left'),
      ...way('属性', -140),
      ...way('化砂', -24),
      { loader_jc: loader({ size: 62, at: 'top right', x: -150, y: 119 }, 'system_stronger') },
      { loader_zh: loader({ size: 62, at: 'top right', x: -34, y: 119 }, 'goods_hourglass_5') },
      row(
        { at: 'top left', x: 24, y: 132, back: 'purse', width: 190, height: 50, pad: [0, 18], gap: 8 },
        picture('treasures_gourd_1', { size: 62, margin: [0, 0, 0, -22] }),
        { label_count: name('', { size: 30, color: 'pale', grow: 1, align: 'center', sample: '18/48' }) },
      ),
      {
        list_page: list(tab('珍宝库'), {
          arrange: 'row',
          width: 680,
          height: 72,
          gap: 0,
          scroll: false,
          sample: [{ title: '珍宝库', button: 'down' }, { title: '珍宝' }, { title: '套装' }, { title: '馈宝' }],
        }),
      },
      frame(
        { width: 706, height: 756 },
        picture('paper', { at: 'fill' }),
        { list_item: list(shelf, { ...full, on: { c1: 'all' }, sample: all }) },
        { list_have: list(shelf, { ...full, on: { c1: 'have' }, sample: all }) },
        {
          img_empty: empty('架上还空着，去“馈宝”碰碰运气', {
            things: ['treasures_bell_1', 'treasures_zither_1', 'treasures_pagoda_1', 'treasures_gourd_1'],
          }),
        },
        { list_group: list(set, { ...full, on: { c1: 'suit' }, sample: sets }) },
      ),
      foot(
        { btn_close: back() },
        {
          btn_sort: pressable(
            frame(
              { width: 210, height: 84 },
              { button: controller('up', 'down') },
              picture('button_paper', { at: 'fill' }),
              text('按品质', { size: 32, bold: true, align: 'center', at: 'center', y: -3, width: 180, on: { button: 'up' } }),
              text('按效果', { size: 32, bold: true, align: 'center', at: 'center', y: -3, width: 180, on: { button: 'down' } }),
            ),
            { mode: 'check' },
          ),
        },
      ),
    ),
  }),
);

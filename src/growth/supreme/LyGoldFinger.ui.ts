/*
 * Lays out the two pages of the treasure view, one over the other, with a foot below that holds
 * the way back and the two tabs. The draw page stacks the figure of the treasure, the progress bar
 * and two columns with a price above a button; the case page is a list of rows with two places
 * each. Both the draw page and each place have a controller c1 that switches parts on and off. The
 * view finds its parts by the names given here, and the samples merely fill the layout until it
 * does.
 */
import { marvelFigure } from '../../kit/common/figures.ui';
import {
  back,
  button,
  column,
  controller,
  foot,
  frame,
  help,
  layout,
  list,
  loader,
  measured,
  name,
  note,
  numbered,
  picture,
  row,
  scene,
  shade,
  skeleton,
  text,
} from '../../kit/pieces';
import { banner } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { called, five, held, price, slogan, splendour, way } from './cells.ui';

/**
 * Wording that stays the same is set here from these texts. The titles of the draw buttons and the
 * words on the bar are placeholders, which the view replaces.
 */
const texts = StrVal.LYGOLDFINGER;

/** One of the five under its name, or the place that waits for another. */
const one = (index: number) => {
  // An index outside the samples falls back to the first one, so there is something to show. The
  // view sets c1 by number, 0 for 'there' and 1 for 'empty', so the order of the two names in the
  // controller matters. The stars share the prefix img_star, by which the view gathers them to
  // light them.
  const [name, look] = five[index] ?? five[0];
  return frame(
    { width: 336, height: 340, opaque: true },
    { c1: controller('there', 'empty') },
    picture('row', { at: 'fill' }),
    picture('tip', { at: 'top', y: 12, width: 312, height: 252 }),
    picture('glow', { size: 290, at: 'top', y: -8, on: { c1: 'there' } }),
    { loader_spine_main: marvelFigure(176, { at: 'top', y: 6, sample: look }) },
    { loader_name: loader({ at: 'top left', x: 20, y: 20, size: 88, sample: name }) },
    row(
      { at: 'bottom', y: -15, gap: 6, on: { c1: 'there' } },
      numbered('img_star', 1, 5, () => loader({ size: 44 }, 'star_gold')),
    ),
    picture('hub_case', { at: 'top', y: 52, width: 208, alpha: 0.5, on: { c1: 'empty' } }),
    note('静候有缘', { size: 28, align: 'center', at: 'bottom', y: -20, width: 300, on: { c1: 'empty' } }),
  );
};
/**
 * The keys are the part names used in a place, so they have to change together with the names in
 * the frame above.
 */
const sampled = (index: number) => {
  const [name, look] = five[index] ?? five[0];
  return { loader_name: name, loader_spine_main: look };
};
/**
 * Puts the samples for both places of a row into one flat object. pair(2, 3) gives keys such as
 * 'group_item1.loader_name' from sample 2 and 'group_item2.loader_name' from sample 3. Both halves
 * have the same inner keys, so without the prefix the right one would overwrite the left.
 */
const pair = (left: number, right: number) => ({
  ...Object.fromEntries(Object.entries(sampled(left)).map(([key, value]) => [`group_item1.${key}`, value])),
  ...Object.fromEntries(Object.entries(sampled(right)).map(([key, value]) => [`group_item2.${key}`, value])),
});

/**
 * The draw page is visible from the start and the case hidden, until the view turns to a page. In
 * group_main, c1 must keep 'draw' before 'owned', as the view selects them by index; label_desc2
 * shows only for 'draw'. The two price columns differ by the endings 1 and 5 in their part names,
 * matching the one draw and the five. The list of the case doesn't scroll, and its three sample
 * rows repeat the last treasure.
 */
export default layout(
  'LyGoldFinger',
  'LyGoldFinger',
  frame(
    { width: 750, height: 1334, opaque: true },
    scene('scene_dragonGate'),
    shade(240),
    {
      group_main: frame(
        { at: 'fill' },
        { c1: controller('draw', 'owned') },
        banner({ title: { label_title: text(texts.STR1) } }),
        { btn_reward: help({ at: 'top', x: 236, y: 24 }) },
        frame(
          { at: 'center', y: -150, width: 750, height: 640 },
          picture('thumb_js_hero_5_1', { size: 220, at: 'bottom left', x: 16, y: -12 }),
          picture('thumb_cw_dragon_1', { size: 190, at: 'bottom right', x: -24, y: -12 }),
          picture('stage', { at: 'bottom', y: -8, width: 360 }),
          frame({ at: 'center', y: 20, width: 560, height: 470 }, ...splendour('weapons_sword_8'), { loader_icon: loader({ at: 'fill' }) }),
          { loader_name: called('finger_2_2', { at: 'top', y: -14 }) },
          slogan('侠侣尽在我手', { at: 'right', x: -30, y: -90 }),
          { loader_spine_exp: skeleton({ at: 'center', width: 2, height: 2, through: true }) },
        ),
        column(
          { at: 'bottom', y: -132, width: 702, back: 'paper', pad: [24, 34, 28, 34], gap: 12, align: 'center' },
          {
            bar_progress: measured(
              frame({ width: 634, height: 40 }, picture('bar_bed', { at: 'fill' }), {
                bar: picture('bar_gold', { at: 'fill', margin: 5 }),
                label_title: name('', { size: 26, align: 'center', at: 'fill', sample: '保底值：8210/13333' }),
              }),
              { value: 62 },
            ),
          },
          { label_desc1: note(texts.STR3, { align: 'center', width: 634 }) },
          {
            label_desc2: text(texts.STR5, {
              size: 26,
              bold: true,
              color: 'gold',
              align: 'center',
              width: 634,
              on: { c1: 'draw' },
            }),
          },
          row(
            { gap: 24, margin: [6, 0, 0, 0] },
            column(
              { width: 305, gap: 12, align: 'center' },
              row(held, { loader_icon1: loader({ size: 48, sample: 'goods_ticket_6' }), label_need1: price('12/1') }),
              { btn_pump1: button('paper', '抽取1次', { width: 305, height: 84 }) },
            ),
            column(
              { width: 305, gap: 12, align: 'center' },
              row(held, { loader_icon5: loader({ size: 48, sample: 'goods_ticket_6' }), label_need5: price('12/5') }),
              { btn_pump5: button('gold', '抽取5次', { width: 305, height: 84 }) },
            ),
          ),
        ),
      ),
    },
    {
      group_golds: frame(
        { at: 'fill', hidden: true },
        scene('scene_starTerrace'),
        shade(240),
        { loader_spine_bj: skeleton({ at: 'center', width: 2, height: 2, through: true }) },
        banner({ title: { label_title: text(texts.STR101) } }),
        {
          list_golds: list(row({ width: 692, gap: 20 }, { group_item1: one(0), group_item2: one(1) }), {
            at: 'top',
            y: 124,
            width: 692,
            height: 1064,
            gap: 22,
            scroll: false,
            sample: [pair(0, 1), pair(2, 3), pair(4, 4)],
          }),
        },
      ),
    },
    foot({ btn_close: back() }, row({ gap: 20 }, { btn_jiangchi: way('寻宝'), btn_zhibao: way('宝匣') })),
  ),
);

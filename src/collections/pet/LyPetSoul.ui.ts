/*
 * Lays out a full page of 750 by 1334: the ladder of steps above, the pet on its stage, a paper
 * with four counts, and a foot with the way back, the cost and the button for the next step. In
 * each step controller c1 chooses the side: 'left' puts the tags at x 20, 'right' at 478.
 * LyPetSoul sets c1 from the index, so the sides take turns. The bars begin at y -8, above the
 * step's own edge, and lean one way or the other to lead to the step above; LyPetSoul hides them
 * on the topmost.
 */
import { petFigure } from '../../kit/common/figures.ui';
import {
  back,
  button,
  caption,
  column,
  controller,
  cover,
  foot,
  frame,
  layout,
  list,
  loader,
  name,
  picture,
  pressable,
  row,
  shade,
  text,
} from '../../kit/pieces';
import { banner } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { ground } from '../cells.ui';

const texts = StrVal.LYPET;

/** What a step brings beside its attribute. */
const more = (sample: string) => ({ size: 23, align: 'center', at: 'fill', margin: [0, 10], sample }) as const;

/** A step of the ladder to the stars: every other one stands at the other side. */
const step = frame(
  { width: 714, height: 148, opaque: true },
  { c1: controller('left', 'right') },
  {
    let_top1: picture('bar_gold', { x: 292, y: -8, width: 130, height: 12, turn: -40, on: { c1: 'left' } }),
    let_top2: picture('bar_gold', { x: 292, y: -8, width: 130, height: 12, turn: 40, on: { c1: 'right' } }),
  },
  picture('glow', { x: 190, y: -6, size: 160, alpha: 0.7, change: { c1: { right: { x: 174 } } } }),
  { img_icon: loader({ x: 222, y: 24, size: 96, sample: 'ui://LyPet/btn_soul2', change: { c1: { right: { x: 174 } } } }) },
  column(
    { x: 20, y: 26, width: 196, gap: 6, change: { c1: { right: { x: 478 } } } },
    {
      group_attr: frame({ width: 196, height: 40 }, picture('tag_gold', { at: 'fill' }), {
        label_attr1: text('', { ...more('生命+2%'), bold: true, color: 'bronze' }),
      }),
    },
    {
      group_attr2: frame({ width: 196, height: 40 }, picture('tag_violet', { at: 'fill' }), {
        label_attr2: text('', { ...more('被动扩展'), color: 'cream' }),
      }),
    },
    {
      group_attr3: frame({ width: 196, height: 40, hidden: true }, picture('tag_azure', { at: 'fill' }), {
        label_attr3: text('', { ...more('技能强化'), color: 'cream' }),
      }),
    },
  ),
);

/** All steps of one kind. */
const kind = (index: 1 | 2 | 3 | 4, words: string) =>
  pressable(
    frame(
      { width: 150, height: 122 },
      picture(`passive_210${index}`, { at: 'top', size: 68 }),
      text(words, { size: 24, bold: true, align: 'center', at: 'top', y: 70, width: 150 }),
      { label_num: text('', { size: 23, color: 'note', align: 'center', at: 'bottom', width: 150, sample: '1/5' }) },
    ),
  );

/**
 * The margins leave the ladder 714 by 574: 714 is the exact width of a step, and 574 shows not
 * quite four steps of 148. The gap of 0 matters, since the slanting bars bridge no more than the
 * edge between neighbours. The four counts are found by the number in their names, and LyPetSoul
 * pairs each with the gain at the same place in soulGains, so their fixed words and pictures have
 * to keep that order. Together they take 4 × 150 + 3 × 12 = 636, within the 654 that the paper
 * leaves between its pads.
 */
export default layout(
  'LyPet',
  'LyPetSoul',
  frame(
    { width: 750, height: 1334, opaque: true },
    ground('scene_starTerrace'),
    shade(620),
    { btn_close: cover() },
    {
      group_main: frame(
        { at: 'fill' },
        {
          list_soul: list(step, {
            at: 'fill',
            margin: [120, 18, 640, 18],
            gap: 0,
            sample: [
              {
                img_icon: 'ui://LyPet/btn_soul4',
                'group_attr.label_attr1': '暴击+3%',
                'group_attr2.label_attr2': '侠侣化影',
                let_top1: 'hidden',
              },
              { c1: 'right' },
              { img_icon: 'ui://LyPet/btn_soul3', 'group_attr2.label_attr2': '技能强化' },
              { c1: 'right', label_attr1: '' },
            ],
          }),
        },
        picture('stage', { at: 'bottom', y: -330, width: 330, height: 92 }),
        { loader_spine: petFigure(290, { at: 'bottom', y: -376, sample: 'thumb_cw_fox_3' }) },
        {
          label_name: caption('', { size: 30, color: 'glow', align: 'center', at: 'bottom', y: -336, width: 360, sample: '塑形2阶·虚灵' }),
        },
        banner({ title: { label_str62: text(texts.STR33) } }),
        column(
          { at: 'bottom', y: -124, width: 714, back: 'paper', pad: [24, 30, 30, 30], gap: 14, align: 'center' },
          row(
            { gap: 12, justify: 'center' },
            { btn_skill1: kind(1, '属性加成'), btn_skill2: kind(2, '被动扩展') },
            { btn_skill3: kind(3, '技能强化'), btn_skill4: kind(4, '侠侣化影') },
          ),
        ),
        foot(
          { btn_close1: back() },
          {
            group_item: row(
              { back: 'purse', width: 210, height: 56, pad: [0, 16], gap: 8 },
              { loader_item: loader({ size: 44, sample: 'gems_star_5' }) },
              { label_number: name('', { size: 28, color: 'pale', align: 'center', grow: 1, sample: '12/10' }) },
            ),
          },
          { btn_soul: button('gold', texts.STR33, { width: 300, height: 84 }) },
        ),
      ),
    },
  ),
);

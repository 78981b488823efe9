/*
 * Lays out a prize wheel: ten item cells in a ring around a floating book, a draw button under the
 * book, and below them a score bar with ten stops that scrolls sideways. One further cell stays
 * fixed beside the scrolling part, so it can be seen wherever the bar stands. Positions are worked
 * out here, while texts and icons are samples with named slots for a window to fill. The second
 * layout is a separate 92 by 92 piece that holds nothing but an effect skeleton.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { floatingFigure } from '../../kit/common/figures.ui';
import {
  button,
  close,
  controller,
  cover,
  frame,
  group,
  help,
  layout,
  list,
  loader,
  measured,
  name,
  numbered,
  over,
  paper,
  picture,
  pressable,
  row,
  scene,
  shape,
  skeleton,
  text,
  title,
  use,
} from '../../kit/pieces';

/**
 * Sample icons in ring order, starting at the top and going clockwise. The ring has ten places, so
 * ten entries are needed: a shorter list would make the last samples read chests_undefined.
 */
const prizes = ['chest_5', 'bag_3', 'box_4', 'bag_4', 'box_3', 'chest_4', 'bag_3', 'box_5', 'bag_4', 'box_3'] as const;
/** Ten prizes around the book, the first above it. */
const prize = (index: number) => {
  // The index counts from 1, so one is taken off here and again when the icon is looked up. Each
  // place is 36 degrees further on a circle of radius 232 around (323, 300), and the 56 taken off
  // turns the centre of a 112 wide cell into its corner. Place 1 lands at (267, 12), place 2 at
  // (403, 56) and place 6, opposite the first, at (267, 476). The cosine is subtracted because y
  // grows downwards.
  const turn = ((index - 1) * Math.PI) / 5;
  return frame(
    { x: Math.round(323 + 232 * Math.sin(turn)) - 56, y: Math.round(300 - 232 * Math.cos(turn)) - 56, width: 112, height: 112 },
    picture('hub', { size: 116 }),
    {
      Group_item: use(itemCell, {
        size: 92,
        sample: { loader_back: '', loader_icon: `chests_${prizes[index - 1]}`, label_count: '' },
      }),
    },
  );
};

/** A stop on the way, 83 wide as the bar grows. */
const stop = frame(
  { width: 83, height: 150 },
  { c1: controller('reached', 'ahead') },
  { group_item: use(itemCell, { size: 70, at: 'top', y: 4, sample: { loader_icon: 'chests_bag_3', label_count: '' } }) },
  picture('node_on', { size: 32, at: 'top', y: 84, on: { c1: 'reached' } }),
  picture('node_off', { size: 32, at: 'top', y: 84, on: { c1: 'ahead' } }),
  { label_score: text('', { size: 24, bold: true, align: 'center', at: 'bottom', y: -2, width: 80, sample: '150' }) },
);

/**
 * Several sizes here depend on each other. Ten stops of 83 make the 830 of both the list and the
 * bar, seen through a 500 wide opening that scrolls. The bar starts at x 41, about the middle of
 * the first stop, so a tenth of its length reaches the middle of the next one. In the samples a
 * stop is 150 points, which makes the 1500 of the fixed cell a full bar. Changing the width or
 * number of stops means changing the bar too.
 */
export default layout(
  'LyTheurgy',
  'LyTheurgyDrawGift',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 18 },
        title('秘籍宝匣'),
        { btn_close: close() },
        frame(
          { width: 646, height: 610 },
          scene('scene_starTerrace', { margin: 0 }),
          shape({ at: 'center', y: -5, width: 590, height: 590, radius: 295, color: 'night', opacity: 0.55 }),
          shape({ at: 'center', y: -5, width: 464, height: 464, radius: 232, color: 'glow', opacity: 0.14 }),
          shape({ at: 'center', y: -5, width: 340, height: 340, radius: 170, color: 'night', opacity: 0.6 }),
          picture('rays', { size: 340, at: 'center', y: -5, alpha: 0.7 }),
          numbered('group_item', 1, 10, prize),
          { loader3D_book: floatingFigure(150, { at: 'center', y: -46, sample: 'books_taiji_5' }) },
          {
            btn_dw: pressable(
              frame(
                { width: 190, height: 76 },
                picture('button_gold', { at: 'fill' }),
                { loader_use: loader({ size: 54, at: 'left', x: 22, y: -4, sample: 'goods_ticket_5' }) },
                {
                  label_have: text('', {
                    size: 34,
                    bold: true,
                    color: 'bronze',
                    align: 'center',
                    at: 'right',
                    x: -22,
                    y: -3,
                    width: 92,
                    sample: '3',
                  }),
                },
              ),
              { at: 'center', y: 84 },
            ),
          },
          { btn_gl: help({ at: 'top right', x: -8, y: 8 }) },
        ),
        row(
          { width: 646, height: 172, back: 'well', pad: [8, 14], gap: 12 },
          {
            draw: frame(
              { width: 500, height: 154, clip: true, scroll: 'horizontal' },
              {
                pro_score: measured(
                  frame({ width: 830, height: 20 }, picture('bar_bed', { at: 'fill' }), {
                    bar: picture('bar_gold', { at: 'fill', margin: 3 }),
                  }),
                  { x: 41, y: 92, value: 34 },
                ),
              },
              {
                list_item: list(stop, {
                  x: 0,
                  y: 0,
                  width: 830,
                  height: 150,
                  arrange: 'row',
                  gap: 0,
                  scroll: false,
                  sample: ['0', '150', '300', '450', '600', '750', '900', '1050', '1200', '1350'].map(label_score => ({ label_score })),
                }),
              },
            ),
          },
          frame(
            { width: 104, height: 154 },
            picture('glow', { size: 150, at: 'top', y: -20 }),
            {
              group_itemMax: use(itemCell, {
                size: 98,
                at: 'top',
                y: 4,
                sample: { loader_back: 'quality_6', loader_icon: 'chests_chest_6', label_count: '' },
              }),
            },
            { n3: name('', { size: 28, color: 'gold', align: 'center', at: 'bottom', y: -4, width: 104, sample: '1500' }) },
          ),
        ),
        frame(
          { width: 646, height: 84 },
          group('group_get', frame({ at: 'fill' }, { btn_get: button('jade', '领取', { at: 'center', width: 320, height: 84 }) })),
        ),
      ),
    },
  ),
);

/** Flashes on the place that was hit. */
export const effect = layout(
  'LyTheurgy',
  'group_effect',
  frame({ width: 92, height: 92, through: true }, { loader_effect: skeleton({ at: 'center', width: 2, height: 2 }) }),
);

/** What all offers share: the button with the price, and the list of what is in them. */
import { itemCell, rebateBadge } from '../kit/common/cells.ui';
import { sampleItem } from '../kit/common/samples.ui';
import type { ButtonStyle, ListStyle, Place } from '../kit/draft';
import { type Color, controller, frame, list, loader, picture, pressable, type Tone, text, transition, use } from '../kit/pieces';

/** A price in its middle, with a picture before it when it is paid with vouchers or an advert. */
export const buy = (tone: Extract<Tone, 'jade' | 'gold'>, words = '', style: ButtonStyle & Place = {}) => {
  const { width = 168, height = 76 } = style;
  const color: Color = tone === 'gold' ? 'bronze' : 'cream';
  const icon = width < 200 ? 40 : 48;
  // The word moves to the middle when it stands alone.
  const edge = width < 200 ? 10 : width / 2 - 76;
  return pressable(
    frame(
      { width, height },
      picture(`button_${tone}`, { at: 'fill' }),
      { loader_icon: loader({ size: icon, at: 'left', x: edge, y: -3 }) },
      {
        title: text(words, {
          size: height > 80 ? 38 : 32,
          bold: true,
          color,
          align: 'center',
          at: 'fill',
          margin: [0, edge, 7, edge + icon],
        }),
      },
    ),
    { ...style, width, height },
    words,
  );
};

/** How much of the price comes back. The code shows it. */
export const rebate = (style: Place = {}) => use(rebateBadge, { at: 'top right', x: 6, y: -6, hidden: true, ...style });

export const things = [
  sampleItem(4, 'goods_tea_4', '20'),
  sampleItem(5, 'goods_pill_5', '10'),
  sampleItem(3, 'goods_berries_3', '200'),
  sampleItem(6, 'chests_box_6', '2'),
  sampleItem(5, 'scrolls_sword_5', '5'),
  sampleItem(4, 'gems_drop_4', '8'),
];

/** What is in an offer, side by side: each an item with its number, `group_item`. */
export const contents = (size: number, style: ListStyle = {}) =>
  list(frame({ width: size, height: size }, { group_item: use(itemCell, { size }) }), {
    arrange: 'row',
    height: size,
    gap: 8,
    scroll: 'horizontal',
    sample: things.slice(0, 3),
    ...style,
  });

/** A reward on a road of rewards: what waits glows (`t0`), what is taken grows dark and gets its tick. */
export const prize = (size: number) =>
  frame(
    { width: size, height: size },
    { t0: transition({ of: 'img_glow', time: [0, 0.6], alpha: [0, 1] }, { of: 'img_glow', time: [0.6, 1.2], alpha: [1, 0] }) },
    { group_item: use(itemCell, { size }) },
    { img_dark: picture('cell_dim', { at: 'fill', through: true, hidden: true }) },
    { img_check: picture('check_on', { at: 'center', size: size * 0.5, through: true, hidden: true }) },
    { img_glow: picture('cell_on', { at: 'fill', margin: -6, alpha: 0, through: true }) },
  );

/** A piece of the road: its upper half leads here, its lower half on. */
const stretch = (tone: 'gold' | 'dim', height: number, lower: boolean) =>
  picture(`bar_${tone}`, { at: 'top', y: (height / 4) * (lower ? 3 : 1) - 7, width: height / 2 + 6, height: 14, turn: 90 });

export const road = (height: number) => ({
  before: { gray: stretch('dim', height, false), light: stretch('gold', height, false) },
  after: { gray: stretch('dim', height, true), light: stretch('gold', height, true) },
});

/** One offer of several, by its price; the chosen one shines. */
export const priceTab = pressable(
  frame(
    { width: 200, height: 76 },
    { button: controller('up', 'down') },
    picture('row', { at: 'fill', on: { button: 'up' } }),
    picture('row_on', { at: 'fill', margin: -3, on: { button: 'down' } }),
    { loader_icon: loader({ size: 44, at: 'left', x: 24 }) },
    {
      title: text('', {
        size: 30,
        bold: true,
        align: 'center',
        at: 'fill',
        margin: [0, 24, 0, 72],
        change: { button: { down: { color: 'gold', size: 34 } } },
      }),
    },
  ),
  { mode: 'radio', press: 1 },
);

/** What every page of the shop has: its place, its title, the player's money, and what the next spending brings. */
import { itemCell } from '../../kit/common/cells.ui';
import type { Content } from '../../kit/draft';
import {
  type Box,
  bar,
  column,
  dressed,
  frame,
  type Held,
  loader,
  name,
  picture,
  row,
  scene,
  shade,
  text,
  title,
  use,
} from '../../kit/pieces';

const money = (icon: string, sample: string) =>
  frame({ width: 166, height: 60 }, picture('purse', { at: 'fill', margin: [8, 0, 8, 12] }), {
    loader_icon: loader({ size: 60, at: 'left' }, icon),
    label_count: text('', { size: 26, bold: true, color: 'pale', align: 'center', at: 'right', x: -14, width: 92, sample }),
  });

/** Vouchers and jade, at the head of a page. */
const wallet = {
  group_value_chance: money('ui://CCommon/icon_voucher', '128'),
  group_value_stone: money('ui://CCommon/icon_jade', '3,260'),
};

export function shopPage<const A extends readonly Content[]>(place: string, words: string, ...content: A): Box<Held<A> & typeof wallet>;
/** A page fills the screen; the bar with the tabs lies over its foot. What flows stands below the head. */
export function shopPage(place: string, words: string, ...content: readonly Content[]): Box {
  return column(
    { width: 750, height: 1334, pad: [176, 24, 142, 24], gap: 16, align: 'center', opaque: true },
    scene(place),
    picture('shade', { at: 'top', y: -90, width: 750, height: 330, turn: 180 }),
    shade(260),
    ...content,
    title(words, { at: 'top', y: 20, height: 76 }),
    row({ at: 'top right', x: -24, y: 108, gap: 12 }, wallet),
  );
}

/** The next reward for spending, and how far it is. */
export const nextReward = row(
  { width: 702, height: 100, back: 'row', pad: [8, 26, 8, 14], gap: 18 },
  { group_item: use(itemCell, { size: 84, sample: { loader_icon: 'goods_tea_4', loader_back: 'quality_4', label_count: '20' } }) },
  column(
    { grow: 1, gap: 10 },
    { label_desc: name('', { size: 26, markup: true, sample: '再消耗[color=#307C16]72[/color]代金券可得' }) },
    { bar_progress: bar('gold', { width: 560, value: 56, shows: 'both' }) },
  ),
);

/** A line in the head of a page, at the left of the money. */
export const line = (sample: string) =>
  dressed(text('', { size: 24, color: 'pale', align: 'center', markup: true, grow: 1, sample }), core =>
    row({ at: 'top left', x: 24, y: 118, width: 330, height: 40, back: 'purse', pad: [0, 14] }, core),
  );

/** What the screens of timed activities have in common: festival grounds, stalls, gifts and tasks. */
import { rebateBadge } from '../kit/common/cells.ui';
import { prizeCell } from '../kit/common/prizes.ui';
import { sampleItems, type Thing } from '../kit/common/samples.ui';
import type { BoxStyle, Content, Draft, Element, Named, Sample, TextStyle } from '../kit/draft';
import {
  type Box,
  button,
  controller,
  frame,
  type Held,
  headline,
  onSeal,
  picture,
  price,
  purse,
  round,
  row,
  seal,
  shape,
  tab,
  type tabs,
  text,
  use,
} from '../kit/pieces';
import { rewards, taskRow } from '../kit/rows';

/** Gifts as they stand in a gallery: a free one, one for jade, and some for money. */
export const offers = (
  action: string,
  title: string,
  names: readonly string[] = ['见面礼', '小小心意', '锦上添花', '花团锦簇', '满城烟火'],
): readonly Sample[] => {
  const costs = ['免费', '60', '6元', '30元', '68元'];
  const jade = ['20', '60', '120', '300', '680'];
  const more: readonly Thing[] = [
    [4, 'goods_berries_4', '5'],
    [4, 'goods_herb_4', '30'],
    [5, 'goods_letter_5', '5'],
    [6, 'goods_key_5', '2'],
    [7, 'scrolls_flame_4'],
  ];
  return costs.map((cost, index) => ({
    [title]: names[index] ?? '',
    [action]: cost,
    ...(index === 1 ? { [`${action}.icon`]: 'icon_jade' } : {}),
    ...(index < 2 ? { group_rebeatfan: 'hidden' } : {}),
    ...sampleItems('list_item', [4 + (index >> 1), 'icon_jade', jade[index] ?? ''], more[index] ?? [4, 'goods_tea_4'], [
      3,
      'goods_bait_4',
      `${10 * (index + 1)}`,
    ]),
  }));
};

const cloth = { red: '#c8452f', deep: '#a73526', cream: '#f7dfb0', wood: '#5a3a22', edge: '#8a5a30' } as const;

/** The striped cloth over a stall, with its beam: `stripes` scallops beside each other. */
export const awning = (width: number, style: BoxStyle = {}): Box => {
  const stripes = Math.round(width / 54);
  const step = width / stripes;
  const scallop = (index: number) =>
    shape({
      color: index % 2 ? cloth.cream : cloth.red,
      x: index * step,
      y: 6,
      width: step,
      height: 58,
      radius: step / 2 - 1,
      through: true,
    });
  const stripe = (index: number) =>
    shape({ color: index % 2 ? cloth.cream : cloth.red, x: index * step, y: 8, width: step, height: 28, through: true });
  return frame(
    { width, height: 66, through: true, ...style },
    ...Array.from({ length: stripes }, (_, index) => scallop(index)),
    ...Array.from({ length: stripes }, (_, index) => stripe(index)),
    shape({ color: cloth.wood, x: -8, y: 0, width: width + 16, height: 16, radius: 8, through: true }),
    shape({ color: cloth.edge, x: -4, y: 3, width: width + 8, height: 4, radius: 2, through: true }),
  );
};

/** A post of a stall, from its cloth down to its counter. */
export const post = (height: number, style: BoxStyle = {}): Box =>
  frame(
    { width: 18, height, through: true, ...style },
    shape({ color: cloth.wood, at: 'fill', radius: 4, through: true }),
    shape({ color: cloth.edge, x: 4, y: 0, width: 4, height, through: true }),
  );

/** The board on which goods are handed over. */
export const counter = (width: number, style: BoxStyle = {}): Box =>
  frame(
    { width, height: 34, through: true, ...style },
    shape({ color: cloth.wood, at: 'fill', radius: 8, through: true }),
    shape({ color: '#a8713c', x: 0, y: 0, width, height: 20, radius: 8, through: true }),
    shape({ color: '#d09a5c', x: 8, y: 3, width: width - 16, height: 4, radius: 2, through: true }),
  );

/** A gift to take or to buy. A count in colour says how often. */
export const giftRow = (sample: string) =>
  taskRow({
    name: { label_name: text('', { sample }) },
    note: { label_count: text('', { size: 22, width: 168, longest: '可购买次数：5/5', sample: '每日限购：2' }) },
    rewards: { list_item: rewards() },
    rebate: { group_rebeatfan: use(rebateBadge) },
    action: { btn_buy: price('jade') },
  });

/** What a task offers to do, one at a time: to go there, to claim, or nothing more. */
export const taskAction = () => ({
  btn_go: button('paper', '前往'),
  btn_get: button('jade', '领取'),
  img_done: seal('done'),
  label_done: onSeal(''),
});

/** Money with a button that leads to more of it. */
export const topUp = <const L extends string, const B extends string>(label: L, add: B, icon: string, sample: string) =>
  row(
    { gap: 0, height: 72 },
    { [label]: purse(icon, '', { width: 188, sample }) } as { readonly [K in L]: ReturnType<typeof purse> },
    { [add]: round('plus', { size: 44, margin: [0, 0, 0, -30], over: true }) } as { readonly [K in B]: ReturnType<typeof round> },
  );

/** A prize on the way: what it is, where it lies on the bar, what it asks. `isTaken` is how the gallery shows it. */
export const onTheWay = (score: string, isTaken: boolean, what: Sample, size = 76) =>
  frame(
    { width: 96, height: 152 },
    { c1: controller('reached', 'far') },
    {
      group_item: use(prizeCell, {
        size,
        at: 'top',
        y: 82 - size,
        sample: { ...what, ...(isTaken ? { img_dark: 'shown', img_check: 'shown' } : {}) },
      }),
    },
    picture('node_off', { at: 'top', y: 88, size: 32, on: { c1: 'far' } }),
    picture('node_on', { at: 'top', y: 88, size: 32, on: { c1: 'reached' } }),
    { label_score: text('', { size: 24, bold: true, align: 'center', at: 'bottom', width: 92, sample: score }) },
  );

interface Way<S extends Named, B extends Named, M extends Named> {
  readonly start: S;
  readonly bar: B;
  readonly marks: M;
}
export function way<const S extends Named, const B extends Named, const M extends Named>(
  parts: Way<S, B, M>,
  style?: BoxStyle,
): Box<Held<readonly [S, B, M]>>;
/** How far one has come: what was gathered, and a bar with prizes at equal steps, the last one at its end. */
export function way({ start, bar, marks }: Way<Named, Named, Named>, style: BoxStyle = {}): Box {
  const [left, width] = [40, 558];
  const entries = Object.entries(marks);
  const placed = (one: Element, index: number): Element => ({
    ...one,
    draft: { ...one.draft, style: { x: left + (width / entries.length) * (index + 1) - 48, y: 0, width: 96, height: 152 } } as Draft,
  });
  return frame(
    { width: 646, height: 152, ...style },
    row({ at: 'top left', x: left, y: 87, width: width + 8, height: 34 }, bar),
    frame({ at: 'top left', x: 0, y: 62, width: 84, height: 84 }, start),
    Object.fromEntries(entries.map(([key, one], index) => [key, placed(one, index)])),
  );
}

/** The pages of a screen, beside the way out at its foot. */
export const pages = <C extends string, const N extends Readonly<Record<string, string>>>(
  turns: C,
  words: N,
): ReturnType<typeof tabs<C, N>> => {
  const names = Object.keys(words);
  const gap = names.length > 4 ? 8 : 14;
  const width = Math.min(150, Math.floor((594 - gap * (names.length - 1)) / names.length));
  return row(
    { gap, justify: 'end' },
    { [turns]: controller(...names) },
    Object.fromEntries(names.map(key => [key, tab(words[key], { look: 'chip', width, page: { [turns]: key } })])),
  ) as unknown as ReturnType<typeof tabs<C, N>>;
};

export function fair<const A extends readonly Content[]>(poster: string, ...content: A): Box<Held<A>>;
/**
 * The head of a festival: its picture, at the left its name in brush letters and what else is to be said. It stands at the upper edge;
 * `headroom` is what the panel below keeps free.
 */
export function fair(poster: string, ...content: readonly Content[]): Box {
  return frame({ at: 'top', y: 20, width: 702, height: 300 }, picture(poster, { at: 'fill' }), ...content);
}
export const headroom = [152, 0, 0, 0] as const;

/** The name on it, as far as the picture has room. */
export const fairTitle = (words: string, style: TextStyle = {}) =>
  headline('', { size: 60, spacing: 4, stroke: 3, align: 'left', at: 'top left', x: 36, y: 50, width: 300, sample: words, ...style });

/** Where a festival shows its picture on some pages only: there the name stands at its left, the time below it. */
export const aside = { x: -150, y: 44, scale: 1.28 } as const;
export const below = { x: -214, y: 56 } as const;

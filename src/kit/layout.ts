/**
 * The language of layouts. A layout is written in `NAME.ui.ts` beside its view:
 *
 *     const goods = layout('LyClan', 'GoodsCell',
 *       row({ back: 'row', pad: 16 },
 *         { loader_icon: loader({ size: 104 }) },
 *         column({ grow: 1, gap: 4 }, { label_name: text('惊鸿残卷'), label_limit: note('每日限购 3/5') }),
 *         { btn_buy: button('jade', '购买') }));
 *
 *     export default layout('LyClan', 'LyClanShop', popup({ label_title: title('帮派商店') }, { list_goods: list(goods) }));
 *
 * **Boxes** place things: `row` beside each other, `column` below each other, `frame` over each other.
 * A box takes its style first (if any), then as much as you like of
 *  - `{ label_name: text('…'), … }`: children with the names that the view uses,
 *  - further boxes, whose named children belong to the same component,
 *  - elements without a name: pictures and words that the code never touches.
 *
 * **A box with a name is a component of its own**: `{ group_main: column(…) }` is `parts.group_main.parts` in the view.
 *
 * Texts and pictures stand in the game as they are written here until the code changes them; what only the gallery
 * shall show is a `sample`. Finished pieces (buttons, tabs, pop-ups, plates, item cells) are in `pieces.ts`.
 * Look at what you wrote: `npm run gallery LyClan/LyClanShop`.
 */
import type {
  BoxStyle,
  ButtonStyle,
  Cell,
  Content,
  Draft,
  DraftedLayout,
  Element,
  InputStyle,
  ListStyle,
  LoaderStyle,
  Move,
  Named,
  PictureStyle,
  Place,
  ProgressStyle,
  ShapeStyle,
  SkeletonStyle,
  TextStyle,
  UseStyle,
} from './draft';
import type { Layout, Parts } from './parts';

export type * from './draft';

type PlainKind = 'image' | 'loader' | 'skeleton' | 'text' | 'rich' | 'input' | 'group' | 'shape' | 'controller' | 'transition';

export interface Plain<K extends PlainKind> {
  readonly kind: K;
  readonly draft: Draft;
}
export interface Box<P extends Parts = Parts> {
  readonly kind: 'box';
  readonly parts: P;
  readonly draft: Draft;
}
export interface Control<K extends 'button' | 'progress' | 'slider' | 'combo', P extends Parts = Parts> {
  readonly kind: K;
  readonly parts: P;
  readonly draft: Draft;
}
export interface ListOf<P extends Parts = Parts> {
  readonly kind: 'list';
  readonly cell: Layout<P>;
  readonly draft: Draft;
}

type Inside<C> = C extends Element ? (C extends Box<infer P> ? P : unknown) : C extends Named ? C : unknown;
type Merge<A extends readonly unknown[]> = A extends readonly [infer First, ...infer Rest] ? Inside<First> & Merge<Rest> : unknown;
type Flat<P> = { readonly [K in keyof P]: P[K] };
/** The named children of everything that was put into a box. */
export type Held<A extends readonly unknown[]> = Flat<Merge<A>> extends infer P extends Parts ? P : never;
type CellParts<C> = C extends { readonly parts: infer P extends Parts } ? P : Parts;

const isElement = (content: Content): content is Element => 'draft' in content && 'kind' in content;
const isNamed = (content: Content): content is Named =>
  Object.values(content).some(value => typeof value === 'object' && value && 'draft' in value);

const isStyle = (content: Content): content is BoxStyle => !isElement(content) && !isNamed(content);

/** Of several styles the later one wins, so that a piece can have its own and still take one. */
const box = (direction: 'row' | 'column' | 'frame', content: readonly Content[]): Box => ({
  kind: 'box',
  parts: {},
  draft: {
    type: 'box',
    direction,
    style: Object.assign({}, ...content.filter(isStyle)),
    content: content.filter(one => !isStyle(one)),
  },
});

// ---- boxes

/** Children beside each other, in the middle of its height. */
export function row<const A extends readonly Content[]>(...content: A): Box<Held<A>>;
export function row(...content: readonly Content[]): Box {
  return box('row', content);
}

/** Children below each other. Texts, lists and boxes take its whole width, the rest stands where `align` says. */
export function column<const A extends readonly Content[]>(...content: A): Box<Held<A>>;
export function column(...content: readonly Content[]): Box {
  return box('column', content);
}

/** Children over each other, the last on top. Boxes fill it; the rest is held where `at` says, in the middle when it says nothing. */
export function frame<const A extends readonly Content[]>(...content: A): Box<Held<A>>;
export function frame(...content: readonly Content[]): Box {
  return box('frame', content);
}

/** A box that the code can show, hide and move as a whole, while its children still belong to the component around: `group('group_lock', row(…))`. */
export function group<N extends string, P extends Parts>(
  name: N,
  box: Box<P>,
  style?: Place,
): Box<Flat<P & { readonly [K in N]: Plain<'group'> }>>;
export function group(name: string, box: Box, style: Place = {}): Box {
  return { kind: 'box', parts: {}, draft: { type: 'group', name, style, box } };
}

/** A component that other layouts and lists can use. The default export of `NAME.ui.ts` is what the view `NAME` shows. */
export const layout = <P extends Parts>(packageName: string, name: string, root: { readonly parts: P } & Element): DraftedLayout<P> => ({
  package: packageName,
  name,
  parts: root.parts,
  root,
});

/** A shared component as a child: `{ group_item: use(itemCell, { size: 96 }) }`. */
export const use = <P extends Parts>(shared: Layout<P>, style: UseStyle = {}): Box<P> => ({
  kind: 'box',
  parts: shared.parts,
  draft: { type: 'use', layout: shared, style },
});

// ---- pictures and words

/** A picture by the name of its recipe in `art/`. With only a height (or width) it keeps its shape, unless it stretches. */
export const picture = (name: string, style: PictureStyle = {}): Plain<'image'> => ({
  kind: 'image',
  draft: { type: 'image', picture: name, style },
});

/** A place for pictures that the code chooses by address. */
export const loader = (style: LoaderStyle = {}, name = ''): Plain<'loader'> => ({
  kind: 'loader',
  draft: { type: 'loader', picture: name, style },
});

/** A place for a figure or an effect. */
export const skeleton = (style: SkeletonStyle = {}, name = ''): Plain<'skeleton'> => ({
  kind: 'skeleton',
  draft: { type: 'skeleton', skeleton: name, style },
});

/** Words on one line, made smaller when they have no room. */
export const text = (words = '', style: TextStyle = {}): Plain<'text'> => ({ kind: 'text', draft: { type: 'text', text: words, style } });

/** Words with tags: colours, pictures, links. They wrap. */
export const rich = (words = '', style: TextStyle = {}): Plain<'rich'> => ({
  kind: 'rich',
  draft: { type: 'rich', text: words, style: { fit: 'wrap', ...style } },
});

/** A line to type into, without a frame of its own: `field` in `pieces.ts` has one. */
export const input = (prompt = '', style: InputStyle = {}): Plain<'input'> => ({
  kind: 'input',
  draft: { type: 'input', text: '', style: { prompt, ...style } },
});

/** A plain coloured area; without a colour an invisible one. */
export const shape = (style: ShapeStyle = {}): Plain<'shape'> => ({ kind: 'shape', draft: { type: 'shape', style } });

// ---- lists and controls

/** Rows of one component: a shared layout, or a box written on the spot. */
export function list<C extends Cell>(cell: C, style?: ListStyle): ListOf<CellParts<C>>;
export function list(cell: Cell, style: ListStyle = {}): ListOf {
  return { kind: 'list', cell: { package: '', name: '', parts: {} }, draft: { type: 'list', cell, style } };
}

/** Makes a button of a box. A text called `title` is its title, a loader called `icon` or `loader_icon` its icon. */
export const pressable = <P extends Parts>(face: Box<P>, style: ButtonStyle & Place = {}, title = '', icon = ''): Control<'button', P> => ({
  kind: 'button',
  parts: face.parts,
  draft: { type: 'button', box: face, style, title, icon },
});

/** Makes a progress bar of a box. Its child `bar` grows with the value, a text called `title` tells it. */
export const measured = <P extends Parts>(face: Box<P>, style: ProgressStyle & Place = {}): Control<'progress', P> => ({
  kind: 'progress',
  parts: face.parts,
  draft: { type: 'progress', box: face, style },
});

/** Makes a slider of a box with the children `bar` and `grip`. */
export const sliding = <P extends Parts>(face: Box<P>, style: ProgressStyle & Place = {}): Control<'slider', P> => ({
  kind: 'slider',
  parts: face.parts,
  draft: { type: 'slider', box: face, style },
});

/** Makes a combo box of a box with a text `title`. What opens under it has a list called `list`, whose rows are buttons with a `title`. */
export const choosing = <P extends Parts>(face: Box<P>, dropdown: Box, rows = 6, style: Place = {}): Control<'combo', P> => ({
  kind: 'combo',
  parts: face.parts,
  draft: { type: 'combo', box: face, dropdown, rows, style },
});

/** Puts something around an element: the name in the layout still means the element itself. */
export const dressed = <E extends Element>(core: E, around: (core: E) => Element): E => ({
  ...core,
  draft: { type: 'dressed', core, box: around(core) },
});

// ---- what changes and moves

/** Pages of the component around it, by name or by number: `c1: controller('bag', 'merge')`, `c1: controller(3)`. */
export const controller = (...pages: readonly [number] | readonly string[]): Plain<'controller'> => ({
  kind: 'controller',
  draft: {
    type: 'controller',
    pages: typeof pages[0] === 'number' ? Array.from({ length: pages[0] }, (_, i) => `${i}`) : pages.map(String),
    selected: 0,
  },
});

/** Movements that the code plays: `trans_tips: transition({ of: 'group', time: [0, 0.2], alpha: [0, 1], y: [40, 0] }, …)`. */
export const transition = (...moves: readonly Move[]): Plain<'transition'> => ({
  kind: 'transition',
  draft: { type: 'transition', moves },
});

/** Movements that play by themselves while the component is shown: -1 times is without end. */
export const always = (times: number, ...moves: readonly Move[]): Plain<'transition'> => ({
  kind: 'transition',
  draft: { type: 'transition', moves, autoPlay: { times, delay: 0 } },
});

// ---- many of a kind

type Below<N extends number, T extends readonly number[] = []> = T['length'] extends N ? T[number] : Below<N, readonly [...T, T['length']]>;
type Span<First extends number, Last extends number> = Exclude<Below<Last>, Below<First>> | Last;

/** Numbered children: `numbered('img_star', 1, 5, () => picture('star_gold'))` gives `img_star1` to `img_star5`. */
export function numbered<N extends string, First extends number, Last extends number, E extends Element>(
  name: N,
  first: First,
  last: Last,
  make: (index: number) => E,
): { readonly [K in `${N}${Span<First, Last>}`]: E };
export function numbered(name: string, first: number, last: number, make: (index: number) => Element): Named {
  return Object.fromEntries(Array.from({ length: last - first + 1 }, (_, i) => [`${name}${first + i}`, make(first + i)]));
}

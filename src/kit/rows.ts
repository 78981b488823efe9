/**
 * Blocks that many screens share: rows of tasks, offers, ranks, members; cards, milestones, draws.
 * A block has slots. What stands in them has the names that the view uses; the block gives it place, size and colour:
 *
 *     taskRow({
 *       name: { label_dec: text('垂钓 20 次') },
 *       rewards: { list_item: rewards() },
 *       progress: { bar_num: bar() },
 *       action: { btn_get: button('jade', '领取'), btn_go: button('paper', '前往'), img_done: seal('claimed') },
 *     })
 *
 * Write plain `text`, `use`, `loader` into the slots; what they say about themselves wins. Slots that are not needed are left out.
 * In `action` one thing stands at a time: the first is shown until the code shows another.
 * All of them once, in their screens: `npm run gallery tools/layouts/examples/rows.ui.ts`.
 */
import { figure, itemCell, titleBadge } from './common/cells.ui';
import { petFigure } from './common/figures.ui';
import type { BoxStyle, Content, Draft, Element, ListStyle, Named, PictureStyle, Place, TextStyle } from './draft';
import type { Parts } from './parts';
import {
  type Box,
  bar,
  column,
  controller,
  cover,
  frame,
  group,
  type Held,
  haloed,
  headline,
  list,
  loader,
  name as named,
  type Plain,
  picture,
  pressable,
  round,
  row,
  scene,
  seal,
  shade,
  slider,
  text,
  touch,
  use,
} from './pieces';

/** Children by name, or a box of them. */
type Slot = Named | Element;
type All<U> = (U extends unknown ? (one: U) => void : never) extends (all: infer A) => void ? A : never;
type Joined<P> = P extends Parts ? { readonly [K in keyof P]: P[K] } : never;
/** Everything in the slots belongs to the component around the block. */
type Filled<S> = Box<Joined<All<{ [K in keyof S]: Held<[S[K]]> }[keyof S]>>>;

// ---- what a block does with its slots

const isElement = (slot: Slot): slot is Element => 'draft' in slot && 'kind' in slot;

const styled = (element: Element, look: object): Element =>
  'style' in element.draft ? { ...element, draft: { ...element.draft, style: { ...look, ...element.draft.style } } as Draft } : element;

/** Gives each child of a slot the look that belongs to its kind. */
const worn = (slot: Slot | undefined, look: (element: Element, index: number) => object): readonly Content[] => {
  if (!slot) return [];
  if (isElement(slot)) return [slot];
  return [Object.fromEntries(Object.entries(slot).map(([key, one], index) => [key, styled(one, look(one, index))]))];
};

const isText = ({ kind }: Element): boolean => kind === 'text' || kind === 'rich';
const words = (slot: Slot | undefined, look: TextStyle) => worn(slot, one => (isText(one) ? look : {}));
const sized = (slot: Slot | undefined, size: number) => worn(slot, one => (isText(one) ? {} : { size }));

/** Lines that break where the row ends, however narrow it is. */
const sentence = (slot: Slot | undefined, look: TextStyle): readonly Content[] =>
  slot ? [row({}, ...words(slot, { fit: 'box', width: 240, grow: 1, ...look }))] : [];

/** One place for several: each in its middle, all but the first hidden. */
const either = (slot: Slot | undefined, width: number, height: number): readonly Content[] =>
  slot
    ? [
        frame(
          { width, height },
          ...worn(slot, (one, index) => ({
            at: 'center',
            ...(isText(one) ? { width, size: 26, color: 'note', align: 'center' } : {}),
            ...(one.kind === 'button' ? { width } : {}),
            ...(index ? { hidden: true, over: true } : {}),
          })),
        ),
      ]
    : [];

// ---- frames of screens

export function banner<const S extends BannerSlots>(slots: S): Filled<S>;
/** The head of a screen on scenery: its title on a plate, the rules beside it, below them what the player owns. */
export function banner({ title, rules, purses }: BannerSlots): Box {
  return frame(
    { at: 'top', width: 750, height: 170 },
    frame(
      { at: 'top', y: 24, width: 390, height: 76 },
      picture('title', { at: 'fill' }),
      ...words(title, { size: 46, brush: true, color: 'glow', spacing: 8, align: 'center', at: 'fill', margin: [0, 42, 4, 42] }),
    ),
    ...worn(rules, () => ({ at: 'top', x: 236, y: 24 })),
    row({ at: 'top right', x: -24, y: 114, gap: 16 }, ...worn(purses, () => ({}))),
  );
}
interface BannerSlots {
  readonly title: Slot;
  readonly rules?: Slot;
  readonly purses?: Slot;
}

export function page<const P extends string | Named, const A extends readonly Content[]>(
  place: P,
  ...content: A
): Box<Held<P extends Named ? readonly [P, ...A] : A>>;
/**
 * A big screen in a place: `page('scene_petGarden', banner(…), …, foot(…))`. What flows stands on the foot, from below upwards;
 * the figures that live there are held with `at`. Where the code chooses the place: `page({ loader_bg: scene() }, …)`.
 */
export function page(place: string | Named, ...content: readonly Content[]): Box {
  return column(
    { width: 750, height: 1334, pad: [180, 24, 132, 24], gap: 18, justify: 'end', align: 'center', opaque: true },
    typeof place === 'string' ? scene(place) : place,
    shade(240),
    ...content,
  );
}

export function hall<const A extends readonly Content[]>(
  place: string | Element,
  ...content: A
): Box<Held<A> & { readonly btn_back: ReturnType<typeof cover> }>;
/**
 * A big screen whose content comes in as one panel while the place behind it stays: `hall('scene_stableYard', { main: inside(…) })`.
 * `hall(scene('scene_arena', { margin: [-420, 0, -90, 0] }), …)` lifts the ground, so that figures stand on it further up.
 */
export function hall(place: string | Element, ...content: readonly Content[]): Box {
  return frame(
    { width: 750, height: 1334, opaque: true },
    typeof place === 'string' ? scene(place) : place,
    shade(240),
    { btn_back: cover() },
    ...content,
  );
}

export function inside<const A extends readonly Content[]>(...content: A): Box<Held<A>>;
/** What a `hall` shows: like a `page`, things flow on the foot, figures are held with `at`. */
export function inside(...content: readonly Content[]): Box {
  return column({ at: 'fill', pad: [180, 24, 132, 24], gap: 18, justify: 'end', align: 'center', opaque: true }, ...content);
}

/** A picture of a place, cut so that one of its points lies in the middle: `view('clan_yard', [500, 700], { width: 646, height: 236 }, …)`. */
export const view = <const A extends readonly Content[]>(
  scenery: string,
  [x, y]: readonly [number, number],
  { zoom = 1, ...style }: BoxStyle & { readonly width: number; readonly height: number; readonly zoom?: number },
  ...content: A
) =>
  frame(
    { clip: true, ...style },
    picture(scenery, { x: style.width / 2 - x * zoom, y: style.height / 2 - y * zoom, scale: zoom, pivot: [0, 0] }),
    ...content,
  );

// ---- rows of a list

export function taskRow<const S extends TaskSlots>(slots: S, style?: BoxStyle): Filled<S>;
/**
 * Something to do. Its name, below it what it earns (`rewards`, or one `item`); at the right how far it has come, and what there is to
 * do now: `button('jade', '领取')` to claim, `button('paper', '前往')` to go there, `seal('claimed')` when it is done.
 */
export function taskRow({ item, mark, name, note, progress, rewards, rebate, action }: TaskSlots, style: BoxStyle = {}): Box {
  return row(
    { back: 'row', pad: [14, 18], gap: 18, ...style },
    column(
      { grow: 1, gap: 12 },
      row({ height: 34 }, ...words(name, { size: 28, bold: true, grow: 1 }), ...worn(rebate, () => ({}))),
      ...sized(item, 84),
      ...worn(rewards, () => ({})),
    ),
    column(
      { width: 168, gap: 12, align: 'center' },
      ...words(note, { size: 24, color: 'note', align: 'center' }),
      ...worn(progress, () => ({ width: 168, shows: 'both' })),
      ...either(action, 168, 76),
    ),
    ...worn(mark, () => ({})),
  );
}
interface TaskSlots {
  readonly item?: Slot;
  readonly mark?: Slot;
  readonly name: Slot;
  readonly note?: Slot;
  readonly progress?: Slot;
  readonly rewards?: Slot;
  readonly rebate?: Slot;
  readonly action?: Slot;
}

/** A bar whose figures are a text of their own, which the code writes: `progress: counted()`. They may turn red and green. */
export const counted = (sample = '12/20') =>
  frame(
    { width: 168, height: 34 },
    { bar_count: bar('jade', { width: 168 }) },
    { label_count: named('', { ...haloed, size: 24, align: 'center', at: 'fill', sample }) },
  );

/** What is not done yet has one sign, whether a button or a seal follows: dark words on this plate. */
export const ahead = (style: PictureStyle = {}) => picture('button_dim', { width: 168, height: 72, at: 'center', gray: true, ...style });

/** Claims what is done. The code turns `state`, and writes what stands there until then. */
export const claim = (style: Place = {}) =>
  pressable(
    frame(
      { width: 168, height: 72 },
      { state: controller('due', 'ahead') },
      picture('button_jade', { at: 'fill', on: { state: 'due' } }),
      ahead({ on: { state: 'ahead' } }),
      {
        title: text('领取', {
          size: 32,
          bold: true,
          spacing: 3,
          color: 'cream',
          align: 'center',
          at: 'fill',
          margin: [0, 14, 7, 14],
          change: { state: { ahead: { color: 'ink' } } },
        }),
      },
    ),
    style,
    '领取',
  );

/** What is paid by itself when it is done. The code turns `state`, and writes the words for both. */
export const outcome = <const N extends string>(label: N, sample: string) =>
  frame(
    { width: 168, height: 76 },
    { state: controller('ahead', 'done') },
    ahead({ on: { state: 'ahead' } }),
    group('group_stage', frame({ at: 'fill' }, seal('done', { at: 'center' })), { on: { state: 'done' } }),
    {
      [label]: text('', {
        size: 30,
        bold: true,
        align: 'center',
        at: 'center',
        width: 150,
        y: -3,
        change: { state: { done: { color: 'cream', turn: -10, y: 3 } } },
        sample,
      }),
    } as { readonly [K in N]: ReturnType<typeof text> },
  );

/** Several items beside each other, each a child `group_item`: `list_item: rewards()`. */
export const rewards = (style: ListStyle & { readonly size?: number } = {}) => {
  const { size = 84, ...rest } = style;
  return list(frame({ width: size, height: size }, { group_item: use(itemCell, { size }) }), {
    arrange: 'row',
    height: size,
    gap: 10,
    scroll: 'horizontal',
    sample: 3,
    ...rest,
  });
};

export function personRow<const S extends PersonSlots>(slots: S, style?: BoxStyle): Filled<S>;
/** Somebody: members, friends, opponents, applicants. */
export function personRow({ head, name, badge, facts, value, action }: PersonSlots, style: BoxStyle = {}): Box {
  return row(
    { back: 'row', pad: [12, 18], gap: 18, ...style },
    ...sized(head, 96),
    column(
      { grow: 1, gap: 12 },
      row({ gap: 12 }, ...words(name, { size: 28, bold: true, fit: 'grow' }), ...worn(badge, () => ({ height: 34 }))),
      row({ gap: 22 }, ...words(facts, { size: 24, color: 'note', fit: 'grow' })),
    ),
    ...words(value, { size: 28, bold: true, color: 'gold', align: 'right', width: 140 }),
    ...either(action, 150, 76),
  );
}
interface PersonSlots {
  readonly head: Slot;
  readonly name: Slot;
  readonly badge?: Slot;
  readonly facts?: Slot;
  readonly value?: Slot;
  readonly action?: Slot;
}

export function skillRow<const S extends SkillSlots>(slots: S, style?: BoxStyle): Filled<S>;
/** A skill, an effect, a bond: what it is called, how far it has come and what it does. */
export function skillRow({ icon, name, level, effect, action }: SkillSlots, style: BoxStyle = {}): Box {
  return row(
    { back: 'row', pad: [14, 18], gap: 20, ...style },
    ...sized(icon, 96),
    column(
      { grow: 1, gap: 8 },
      row({ gap: 14 }, ...words(name, { size: 28, bold: true, fit: 'grow' }), ...words(level, { size: 24, color: 'gold', fit: 'grow' })),
      ...sentence(effect, { size: 24, color: 'note', leading: 10, height: 66, valign: 'top' }),
    ),
    ...either(action, 140, 76),
  );
}
interface SkillSlots {
  readonly icon?: Slot;
  readonly name: Slot;
  readonly level?: Slot;
  readonly effect: Slot;
  readonly action?: Slot;
}

// ---- cards beside each other

export function card<const S extends CardSlots>(slots: S, style?: BoxStyle): Filled<S>;
/** Goods in a shop, a day with its gift: three or four beside each other. */
export function card({ name, item, mark, note, action }: CardSlots, style: BoxStyle = {}): Box {
  return column(
    { width: 206, back: 'row', pad: [14, 14, 12, 14], gap: 10, align: 'center', ...style },
    ...words(name, { size: 26, bold: true, align: 'center' }),
    frame({ width: 112, height: 112 }, ...sized(item, 112)),
    ...words(note, { size: 22, color: 'note', align: 'center' }),
    ...either(action, 178, 76),
    ...worn(mark, () => ({})),
  );
}
interface CardSlots {
  readonly name: Slot;
  readonly item: Slot;
  readonly mark?: Slot;
  readonly note?: Slot;
  readonly action?: Slot;
}

// ---- rankings

const steps = [144, 122, 106] as const;
/** Where the first, second and third stand. */
const stands = [216, 0, 432] as const;
const champions = [
  ['沈听澜', 'thumb_js_heroine_6_1'],
  ['云中君', 'thumb_js_heroine_4_1'],
  ['燕北归', 'thumb_js_hero_5_1'],
] as const;

/** One of the first three, with a mount and a pet. */
const champion = (index: 0 | 1 | 2) => {
  const floor = 78 + steps[index];
  const [who, look] = champions[index];
  return frame(
    { at: 'fill' },
    {
      // Behind the rider, and small enough to stay on the step.
      loader_spine_pet: petFigure(38, { at: 'bottom', x: 54, y: 20 - floor, sample: '' }, 'left'),
      group_spine_ram: use(figure, {
        size: 158,
        at: 'bottom',
        x: -12,
        y: 22 - floor,
        through: true,
        sample: { loader_spine_role: look },
      }),
      // Both on the front of the step.
      loader_rank: loader({ width: 54, height: 60, at: 'bottom', x: -66, y: -84 }, `medal_${index + 1}`),
      loader_phase: use(titleBadge, { size: 118, at: 'bottom', x: 28, y: -73, through: true }),
      label_name: named('', { size: 28, align: 'center', at: 'bottom', y: -40, width: 200, sample: who }),
    },
  );
};
/** Where nobody stands yet: a shadow on the step, and words in place of a name. */
const vacant = (step: number, under: number) =>
  frame(
    { at: 'fill' },
    picture('thumb_js_hero_1_1', { at: 'bottom', y: -36 - step - under, size: 230, color: '#14313a', alpha: 0.7 }),
    text('虚位以待', { size: 26, color: 'note', align: 'center', at: 'bottom', y: -40 - under, width: 200 }),
  );
/** What the code finds in each of the three, beside the score. */
type Stand = {
  readonly btn_graph: ReturnType<typeof touch>;
  readonly group_used: Plain<'group'>;
  readonly group_empty: Plain<'group'>;
};
type Champion<S> = Box<Joined<ReturnType<typeof champion>['parts'] & Stand & Held<[S]>>>;
type Three = 'group_player0' | 'group_player1' | 'group_player2';

export function podium<const S extends Named>(score: S, place?: string): Box<Joined<{ readonly [K in Three]: Champion<S> }>>;
/** The first three of a ranking, in a place: `podium({ label_duelScore: text('98.1万') })`. What follows the score stands below it. */
export function podium(score: Named, place = 'scene_lake'): Box {
  const lines = Object.keys(score).length - 1;
  const under = lines * 32;
  const below = { align: 'center', at: 'bottom', width: 200 } as const;
  const scores = worn(score, (one, index) => {
    if (!isText(one)) return {};
    const look = index ? { size: 24, color: 'note' } : { bold: true, color: 'gold' };
    return { ...look, ...below, ...(lines ? { y: (index - lines) * 32 } : {}) };
  });
  const stand = (index: 0 | 1 | 2): Box =>
    frame(
      { x: stands[index], y: 0, width: 210, height: 492 + under },
      picture('podium', { at: 'bottom', y: -78 - under, width: 206, height: steps[index] }),
      group('group_used', frame({ at: 'fill' }, frame({ at: 'fill', margin: [0, 0, under, 0] }, champion(index)), ...scores)),
      group('group_empty', vacant(steps[index], under), { hidden: true }),
      { btn_graph: touch({ over: false }) },
    );
  return frame(
    { width: 642, height: 492 + under },
    loader({ at: 'fill', margin: [0, 0, 78 + under, 0], fit: 'cover', through: true }, place),
    {
      group_player0: stand(0),
      group_player1: stand(1),
      group_player2: stand(2),
    },
  );
}

export function rankRow<const S extends RankSlots>(slots: S, style?: BoxStyle): Filled<S>;
/** A place in a ranking, or what it brings (`rewards`). One's own stands below the list: `rankRow(…, { back: 'row_on' })`. */
export function rankRow({ rank, head, name, note, badge, value, rewards }: RankSlots, style: BoxStyle = {}): Box {
  return row(
    { back: 'table_row', height: rewards ? 112 : 96, pad: [0, 22], gap: 18, ...style },
    frame(
      // Prizes go to many places at once: 101~200.
      { width: rewards ? 116 : 72, height: 76 },
      ...worn(rank, (one, index) =>
        isText(one) ? { size: 28, bold: true, align: 'center', at: 'fill', margin: [0, 0, index ? 8 : 0, 0] } : { at: 'fill' },
      ),
    ),
    ...sized(head, 84),
    ...(name
      ? [
          column(
            { grow: 1, gap: badge ? 0 : 8 },
            ...words(name, { size: 28, bold: true }),
            // The lower third of a title's place is empty.
            ...(badge
              ? [
                  row(
                    { gap: 14, height: 30 },
                    frame({ width: 110, height: 30 }, ...worn(badge, () => ({ size: 110, at: 'top left', through: true }))),
                    ...words(note, { size: 24, color: 'note', grow: 1 }),
                  ),
                ]
              : words(note, { size: 24, color: 'note' })),
          ),
        ]
      : []),
    ...worn(rewards, () => ({ grow: 1, margin: [14, 0], align: 'right' })),
    ...words(value, { size: 28, bold: true, color: 'gold', align: 'right', width: 170 }),
  );
}
interface RankSlots {
  readonly rank: Slot;
  readonly head?: Slot;
  readonly name?: Slot;
  readonly note?: Slot;
  readonly badge?: Slot;
  readonly value?: Slot;
  readonly rewards?: Slot;
}

export function rankHead<const S extends RankHeadSlots>(slots: S): Filled<S>;
/** What stands over the columns of a ranking. */
export function rankHead({ rank, name, value }: RankHeadSlots): Box {
  const look = { size: 24, color: 'pale' } as const;
  return row(
    { back: 'table_head', height: 48, pad: [0, 22], gap: 18 },
    ...words(rank, { ...look, width: 72, align: 'center' }),
    ...words(name, { ...look, grow: 1 }),
    ...words(value, { ...look, width: 170, align: 'right' }),
  );
}
interface RankHeadSlots {
  readonly rank: Slot;
  readonly name: Slot;
  readonly value?: Slot;
}

// ---- milestones

export function milestones<const S extends MilestonesSlots>(slots: S, style?: BoxStyle & { readonly count?: number }): Filled<S>;
/**
 * How far one has come, and the chests on the way: `marks` holds `count` milestones, 5 when absent, that share the width,
 * each over its place on the bar. A list of them: `list(milestone(…), { columns: 5, gap: [0, 0], stretch: true, scroll: false })`.
 */
export function milestones(
  { label, score, bar, marks }: MilestonesSlots,
  { count = 5, ...style }: BoxStyle & { readonly count?: number } = {},
): Box {
  const half = frame({ grow: 0.5 });
  return frame(
    { back: 'well', height: 222, ...style },
    row(
      { at: 'top left', x: 24, y: 14, gap: 10 },
      ...words(label, { size: 26, color: 'note', fit: 'grow' }),
      ...words(score, { size: 34, bold: true, color: 'worse', fit: 'grow' }),
    ),
    row({ at: 'fill', margin: [131, 12, 57, 28], gap: 0 }, ...worn(bar, () => ({ grow: count })), half),
    row(
      { at: 'fill', margin: [52, 12, 10, 28], gap: 0 },
      half,
      frame({ grow: count, height: 160 }, ...worn(marks, () => ({ at: 'fill' }))),
    ),
  );
}
interface MilestonesSlots {
  readonly label?: Slot;
  readonly score?: Slot;
  readonly bar: Slot;
  readonly marks: Slot;
}

export function milestone<const S extends MilestoneSlots>(slots: S, style?: BoxStyle): Filled<S>;
/** One chest over its place on the bar: `state: { group_close: chest('closed'), group_ok: chest('open'), group_open: chest('taken') }`. */
export function milestone({ state, score, press }: MilestoneSlots, style: BoxStyle = {}): Box {
  return frame(
    { width: 112, height: 160, ...style },
    ...either(state, 104, 120).map(one => frame({ at: 'top', width: 104, height: 120 }, one)),
    ...words(score, { size: 24, bold: true, align: 'center', at: 'bottom', width: 104 }),
    ...worn(press, () => ({})),
  );
}
interface MilestoneSlots {
  readonly state: Slot;
  readonly score: Slot;
  readonly press?: Slot;
}

/** A chest with its mark on the bar: still far, to be opened, or taken. */
export const chest = (look: 'closed' | 'open' | 'taken') =>
  frame(
    { width: 104, height: 120 },
    ...(look === 'open' ? [picture('glow', { at: 'top', y: -22, size: 124 })] : []),
    picture(`chest_${look}`, { at: 'top', height: 74 }),
    picture(look === 'closed' ? 'node_off' : 'node_on', { at: 'bottom', size: 36 }),
  );

// ---- what things cost

export function priced<const S extends PricedSlots>(slots: S, style?: BoxStyle): Filled<S>;
/** A button with its cost above it: `priced({ cost: { group_need: use(costCell) }, action: { btn_up: button('gold', '升级') } })`. */
export function priced({ cost, action }: PricedSlots, style: BoxStyle = {}): Box {
  return column(
    { width: 320, gap: 10, align: 'center', ...style },
    row({ back: 'strip', width: 208, height: 52, pad: [0, 4, 0, 14], justify: 'center' }, ...worn(cost, () => ({}))),
    ...worn(action, () => ({ width: style.width ?? 320, height: 84 })),
  );
}
interface PricedSlots {
  readonly cost: Slot;
  readonly action: Slot;
}

export function draws<const S extends DrawsSlots>(slots: S): Filled<S>;
/** The foot of everything that is drawn by lot: how near the rare thing is, one draw, ten draws. */
export function draws({ hint, one, ten }: DrawsSlots): Box {
  return column(
    { width: 702, gap: 16, align: 'center' },
    ...(hint
      ? [
          row(
            { back: 'toast', height: 48, pad: [0, 60], width: 640 },
            ...words(hint, { size: 26, color: 'pale', align: 'center', grow: 1 }),
          ),
        ]
      : []),
    row({ gap: 24, justify: 'center' }, ...worn(one, () => ({})), ...worn(ten, () => ({}))),
  );
}
interface DrawsSlots {
  readonly hint?: Slot;
  readonly one: Slot;
  readonly ten: Slot;
}

/**
 * How many of one thing: its name in the colour of its quality over the edge of the sheet, what it is, and the number.
 * It comes first on a `paper({ pad: [64, 40, 40, 40], gap: 26 }, …)`.
 */
export const howMany = ({ name, desc, icon }: { readonly name: string; readonly desc: string; readonly icon: string }) =>
  column(
    { width: 626, gap: 26, align: 'center' },
    frame(
      { at: 'top', y: -110, width: 420, height: 84 },
      { loader_title: loader({ at: 'fill', fit: 'stretch', sample: 'ui://CCommon/frame_5_title' }) },
      {
        label_name: headline('', { size: 42, spacing: 4, color: 'pale', stroke: 3, at: 'fill', margin: [0, 50, 4, 50], sample: name }),
      },
    ),
    row(
      { back: 'well', pad: [22, 24], gap: 24, width: 626 },
      { group_item: use(itemCell, { size: 124, sample: { loader_back: 'quality_5', loader_icon: icon, label_count: '3' } }) },
      column(
        { grow: 1, gap: 12 },
        { label_have: named('', { size: 26, color: 'gold', sample: '拥有：12' }) },
        { label_desc: text('', { size: 24, color: 'note', fit: 'box', leading: 10, height: 72, valign: 'top', sample: desc }) },
      ),
    ),
    column(
      { width: 626, gap: 6, align: 'center' },
      { label_num: named('', { size: 34, align: 'center', width: 400, sample: '数量：3' }) },
      row(
        { gap: 36 },
        { btn_sub: round('minus'), slider_count: slider({ width: 396, max: 10, value: 3, min: 1 }), btn_add: round('plus') },
      ),
    ),
  );

// ---- nothing there

/** People in their rows, as shadows. */
const strangers = (count: number): Box<Held<[]>> =>
  column({ gap: 10 }, ...[1, 0.65, 0.3].slice(0, count).map(alpha => picture('ghost', { alpha })));

/** What could be found there: shadows of such things, or of people. */
export const shadows = (...things: readonly string[]): Box<Held<[]>> =>
  things.length
    ? row(
        { gap: 14, justify: 'center' },
        ...things.map(thing =>
          frame(
            { width: 104, height: 104 },
            picture('row_dim', { at: 'fill', alpha: 0.7 }),
            picture(thing, { at: 'center', size: 84, color: '#7d6a4a', alpha: 0.42 }),
          ),
        ),
      )
    : strangers(3);

/**
 * Instead of an empty list: shadows, and a sentence. `img_empty_mask: empty('还没有人上榜')`, `empty('…', { things: ['chests_box_5'] })`.
 * Where the list is lower than 340, there is room for two `people`.
 */
export const empty = (sentence: string, style: Place & { readonly things?: readonly string[]; readonly people?: 2 } = {}) => {
  const { things = [], people, ...place } = style;
  return column(
    { at: 'center', width: 480, gap: 20, align: 'center', hidden: true, through: true, ...place },
    people ? strangers(people) : shadows(...things),
    text(sentence, { size: 26, color: 'note', align: 'center' }),
  );
};

/**
 * The pieces that every screen is made of. One gold button on a screen: what most players want next.
 * Sizes and colours are chosen here once; give a style only where a screen asks for something else.
 */
import type {
  BoxStyle,
  ButtonStyle,
  Color,
  Content,
  InputStyle,
  LoaderStyle,
  PictureStyle,
  Place,
  ProgressStyle,
  TextStyle,
} from './draft';
import {
  type Box,
  choosing,
  column,
  controller,
  dressed,
  frame,
  type Held,
  input,
  list,
  loader,
  measured,
  type Plain,
  picture,
  pressable,
  row,
  shape,
  sliding,
  text,
} from './layout';
import { promptOf } from './prompt';

/** gold: the main action. jade: yes, go on. paper: every other. vermilion: danger. azure: watch an ad. violet: rare. night: on scenery. dim: not now. */
export type Tone = 'jade' | 'gold' | 'vermilion' | 'azure' | 'violet' | 'paper' | 'night' | 'dim';

const onTone: Readonly<Record<Tone, Color>> = {
  jade: 'cream',
  gold: 'bronze',
  vermilion: 'cream',
  azure: 'cream',
  violet: 'cream',
  paper: 'ink',
  night: 'cream',
  dim: '#574e3f',
};

const placeKeys = ['at', 'x', 'y', 'margin', 'keep', 'on', 'hidden', 'grow', 'width', 'height'] as const;

/** What a style says about the place belongs to the plate around a word, the rest to the word. */
const split = (style: TextStyle): { readonly plate: Place; readonly words: TextStyle } => {
  const words = { ...style };
  const plate: { -readonly [K in keyof Place]: Place[K] } = {};
  const move = <K extends keyof Place>(key: K): void => {
    if (words[key] === undefined) return;
    plate[key] = words[key];
    delete words[key];
  };
  placeKeys.forEach(move);
  return { plate, words };
};

/** Screens reach this far above and below their layer, behind a phone's notch and bar. */
const beyond = 90;

// ---- words

/** Names, and numbers that matter. */
export const name = (words = '', style: TextStyle = {}) => text(words, { size: 30, bold: true, ...style });

/** Side notes: limits, times, explanations. */
export const note = (words = '', style: TextStyle = {}) => text(words, { size: 24, color: 'note', ...style });

/** Sentences that wrap. */
export const prose = (words = '', style: TextStyle = {}) => text(words, { size: 26, fit: 'wrap', leading: 14, align: 'left', ...style });

/** Words on scenery, with an edge of night. */
export const caption = (words = '', style: TextStyle = {}) =>
  text(words, { size: 26, bold: true, color: 'pale', stroke: 3, strokeColor: 'night', ...style });

/** For figures that turn red and green, on whatever lies below them. */
export const haloed = { stroke: 2, strokeColor: 'cream' } as const;

/** A word in the brush of the titles, for the heads of screens and for scenery. */
export const headline = (words = '', style: TextStyle = {}) =>
  text(words, { size: 50, brush: true, color: 'glow', spacing: 10, align: 'center', ...style });

/** The title of a pop-up: on a plaque, half over the upper edge. */
export const title = (words = '', style: TextStyle = {}) => {
  const own = split(style);
  return dressed(
    text(words, { size: 46, brush: true, color: 'glow', spacing: 8, align: 'center', at: 'fill', margin: [0, 42, 4, 42], ...own.words }),
    core => frame({ at: 'top', y: -43, width: 366, height: 76, ...own.plate }, picture('title', { at: 'fill' }), core),
  );
};

/** The title on the head of a message. */
export const subject = (words = '', style: TextStyle = {}) => headline(words, { size: 46, at: 'top', y: 18, width: 480, ...style });

/** A big word on a ribbon: winning, receiving. */
export const ribbon = (words = '', tone: 'jade' | 'gold' | 'vermilion' = 'vermilion', style: TextStyle = {}) => {
  const own = split(style);
  const color = tone === 'gold' ? 'bronze' : 'glow';
  return dressed(
    text(words, { size: 68, brush: true, color, spacing: 10, align: 'center', at: 'fill', margin: [0, 70, 20, 70], ...own.words }),
    core => frame({ width: 548, height: 110, ...own.plate }, picture(`ribbon_${tone}`, { at: 'fill' }), core),
  );
};

/** A heading inside a panel. */
export const section = (words = '', style: TextStyle = {}) => {
  const own = split(style);
  return dressed(name(words, { grow: 1, ...own.words }), core =>
    row({ back: 'section', height: 44, pad: [0, 12, 0, 44], ...own.plate }, core),
  );
};

/** A heading in the middle, between two fine lines. */
export const heading = (words = '', style: TextStyle = {}) => {
  const own = split(style);
  return dressed(name(words, { size: 28, align: 'center', grow: 1, ...own.words }), core =>
    row({ back: 'section_mid', height: 40, pad: [0, 110], ...own.plate }, core),
  );
};

/** A fine line between two parts of a panel. */
export const divider = () => picture('divider', { height: 8, keep: ['both', 'start'] });

// ---- buttons

const big = (height = 72) => height >= 80;

/** A button with a word. 72 high; the main one of a screen 84. */
export const button = (tone: Tone, words = '', style: ButtonStyle & Place & { readonly size?: number } = {}) => {
  const { size = big(style.height) ? 36 : 32, ...place } = style;
  return pressable(
    frame({ width: 168, height: 72 }, picture(`button_${tone}`, { at: 'fill' }), {
      title: text(words, { size, bold: true, spacing: 3, color: onTone[tone], align: 'center', at: 'fill', margin: [0, 14, 7, 14] }),
    }),
    place,
    words,
  );
};

/** A button with a picture before its word: a price, an ad to watch. */
export const price = (tone: Tone, icon = '', words = '', style: ButtonStyle & Place = {}) =>
  pressable(
    frame(
      { width: 168, height: 72 },
      picture(`button_${tone}`, { at: 'fill' }),
      row(
        { gap: 4, pad: [0, 18, 6, 18], justify: 'center' },
        {
          loader_icon: loader({ size: 48 }, icon),
          title: text(words, { size: 32, bold: true, color: onTone[tone], align: 'center', grow: 1 }),
        },
      ),
    ),
    style,
    words,
    icon,
  );

/** A button that is only a picture, like 'back', 'help', 'page_left'. What is touched is at least 72 wide. */
export const round = (look: string, style: ButtonStyle & Place & { readonly size?: number } = {}) => {
  const { size = 72, ...place } = style;
  return pressable(frame({ width: Math.max(72, size), height: Math.max(72, size) }, picture(look, { width: size, height: size })), place);
};

/** Closes a pop-up: at its upper right corner. */
export const close = (style: ButtonStyle & Place = {}) => round('close', { at: 'top right', x: 22, y: -38, over: true, ...style });

/** Leaves a screen: at the left of its foot. */
export const back = (style: ButtonStyle & Place = {}) => round('back', { size: 84, ...style });

export const help = (style: ButtonStyle & Place = {}) => round('help', { size: 56, ...style });

/** An invisible button over everything behind a pop-up: `btn_back: cover()`. */
export const cover = (style: ButtonStyle & Place = {}) =>
  pressable(frame({ opaque: true }), { at: 'fill', margin: [-beyond, 0], cover: true, press: 1, sound: '', ...style });

/** A button without a look of its own, over what it belongs to. */
export const touch = (style: ButtonStyle & Place = {}) =>
  pressable(frame({ opaque: true }), { at: 'fill', over: true, press: 1, ...style });

/** An entry of the hub: a picture on a round plate, its word below. */
export const entry = (icon: string, words = '', style: ButtonStyle & Place = {}) =>
  pressable(
    frame({ width: 110, height: 108 }, picture('hub', { at: 'top' }), {
      icon: loader({ size: 62, at: 'top', y: 11 }, icon),
      title: caption(words, { size: 24, align: 'center', at: 'bottom', width: 110 }),
      // On the rim of the plate, which is narrower than the button.
      img_red_point: picture('dot', { at: 'top', x: 31, y: -2, hidden: true, through: true }),
    }),
    style,
    words,
    icon,
  );

/** A box to tick, with its words. */
export const check = (words = '', style: ButtonStyle & Place & { readonly look?: 'check' | 'radio'; readonly color?: Color } = {}) => {
  const { look = 'check', color = 'ink', ...place } = style;
  return pressable(
    row(
      { gap: 12, height: 72 },
      frame({ width: 48, height: 48 }, picture(`${look}_off`, { on: { button: 'up' } }), picture(`${look}_on`, { on: { button: 'down' } })),
      { button: controller('up', 'down'), title: text(words, { size: 28, color, fit: 'grow' }) },
    ),
    { mode: look, press: 1, ...place },
    words,
  );
};

/** On or off. */
export const toggle = (style: ButtonStyle & Place = {}) =>
  pressable(
    frame(
      { width: 96, height: 72 },
      { button: controller('up', 'down') },
      picture('switch_off', { on: { button: 'up' } }),
      picture('switch_on', { on: { button: 'down' } }),
    ),
    { mode: 'check', press: 1, ...style },
  );

type Look = 'tab' | 'chip' | 'side';
const tabSize = { tab: [160, 72], chip: [136, 72], side: [76, 120] } as const;

/** One tab: `tab` above a panel, `chip` free, `side` at the right edge. */
export const tab = (words = '', style: ButtonStyle & Place & { readonly look?: Look } = {}) => {
  const { look = 'tab', ...place } = style;
  const [width, height] = tabSize[look];
  return pressable(
    frame(
      { width, height },
      { button: controller('up', 'down') },
      picture(`${look}_off`, { at: 'fill', margin: look === 'chip' ? [9, 0] : 0, on: { button: 'up' } }),
      picture(`${look}_on`, { at: 'fill', margin: look === 'chip' ? [9, 0] : 0, on: { button: 'down' } }),
      {
        title: text(words, {
          size: 28,
          bold: true,
          align: 'center',
          at: 'fill',
          margin: look === 'tab' ? [12, 10, 0, 10] : [0, look === 'side' ? 22 : 10],
          color: look === 'chip' ? 'ink' : '#e6f1e6',
          change: { button: { down: { color: look === 'chip' ? 'cream' : 'ink' } } },
          ...(look === 'side' ? { fit: 'box', leading: 6 } : {}),
        }),
      },
    ),
    { mode: 'radio', press: 1, ...place },
    words,
  );
};

type Tabs<C extends string, N extends Readonly<Record<string, string>>> = Box<
  { readonly [K in C]: Plain<'controller'> } & { readonly [K in keyof N]: ReturnType<typeof tab> }
>;

/**
 * Tabs that turn the pages of a controller, in order: `tabs('c1', { btn_bag: '背包', btn_craft: '合成' })` gives the controller and the buttons.
 * Put them into a `column({ gap: 0 }, …)` with the panel that they belong to.
 */
export function tabs<C extends string, const N extends Readonly<Record<string, string>>>(
  pages: C,
  words: N,
  style?: BoxStyle & { readonly look?: Look },
): Tabs<C, N>;
export function tabs(pages: string, words: Readonly<Record<string, string>>, style: BoxStyle & { readonly look?: Look } = {}): Box {
  const { look = 'tab', ...box } = style;
  const names = Object.keys(words);
  return (look === 'side' ? column : row)(
    { gap: look === 'tab' ? 0 : 14, pad: look === 'tab' ? [0, 8] : 0, ...box },
    { [pages]: controller(...names) },
    Object.fromEntries(names.map(key => [key, tab(words[key], { look, page: { [pages]: key } })])),
  );
}

// ---- panels

export function over<const A extends readonly Content[]>(...content: A): Box<Held<A>>;
/** The ground of every pop-up: the whole screen, dimmed. Put `btn_back: cover()` first where a touch outside closes. */
export function over(...content: readonly Content[]): Box {
  return frame(
    { width: 750, height: 1334, opaque: true },
    picture('veil', { at: 'fill', margin: [-beyond, 0] }),
    // The title of the screen below goes out, so that none looks out above that of the sheet.
    picture('shade', { at: 'top', y: -beyond, width: 750, height: 420, turn: 180 }),
    ...content,
  );
}

export function paper<const A extends readonly Content[]>(...content: A): Box<Held<A>>;
/** The sheet of a pop-up, 706 wide and as high as what stands on it: `group_main: paper(…)`. What does not fill its width stands in the middle. */
export function paper(...content: readonly Content[]): Box {
  return column({ at: 'center', width: 706, back: 'paper', pad: [56, 30, 36, 30], gap: 20, align: 'center', opaque: true }, ...content);
}

export function popup<const A extends readonly Content[]>(...content: A): Box<{ readonly group_main: Box<Held<A>> }>;
/** A pop-up: a sheet of paper called `group_main` over the dimmed screen. */
export function popup(...content: readonly Content[]): Box {
  return over({ group_main: paper(...content) });
}

export function slip<const A extends readonly Content[]>(...content: A): Box<Held<A>>;
/** A small sheet beside what it explains, where `placeBeside` puts it. */
export function slip(...content: readonly Content[]): Box {
  return column({ x: 135, y: 300, width: 480, back: 'paper', pad: [26, 28, 36, 28], gap: 12, opaque: true }, ...content);
}

export function tip<const A extends readonly Content[]>(
  ...content: A
): Box<{ readonly btn_back: ReturnType<typeof cover>; readonly group_main: Box<Held<A>> }>;
/** One such sheet. A touch anywhere else closes it. */
export function tip(...content: readonly Content[]): Box {
  return frame({ width: 750, height: 1334 }, { btn_back: cover() }, { group_main: slip(...content) });
}

export function message<const A extends readonly Content[]>(...content: A): Box<Held<A>>;
/** The small sheet that asks something: `group_main: message({ label_title: subject('提示') }, …)`. */
export function message(...content: readonly Content[]): Box {
  return column({ at: 'center', width: 632, back: 'message', pad: [118, 40, 42, 40], gap: 24, align: 'center', opaque: true }, ...content);
}

export function screen<const A extends readonly Content[]>(...content: A): Box<Held<A>>;
/** A big screen: a head, a foot and paper between. Takes `head(…)`, `foot(…)` and what stands between them, below each other. */
export function screen(...content: readonly Content[]): Box {
  return column(
    { width: 750, height: 1334, pad: [128, 24, 140, 24], gap: 24, opaque: true },
    shape({ color: '#2f5d56', at: 'top', y: -beyond, width: 750, height: beyond }),
    shape({ color: 'night', at: 'bottom', y: beyond, width: 750, height: beyond }),
    picture('screen', { at: 'fill' }),
    ...content,
  );
}

export function head<const A extends readonly Content[]>(...content: A): Box<Held<A>>;
/** The upper edge of a screen: `head({ label_title: headline('行囊') })`. */
export function head(...content: readonly Content[]): Box {
  return frame({ at: 'top', width: 750, height: 100 }, ...content);
}

export function foot<const A extends readonly Content[]>(...content: A): Box<Held<A>>;
/** The lower edge: `foot({ btn_close: back() }, …)`, the main button at the right. */
export function foot(...content: readonly Content[]): Box {
  return row({ at: 'bottom', width: 750, height: 116, pad: [0, 24], gap: 24, justify: 'between' }, ...content);
}

export function scenery<const A extends readonly Content[]>(place: string, ...content: A): Box<Held<A>>;
/** A screen on a picture of a place: `scenery('scene_lake', …)`. What stands on it is placed with `at`. */
export function scenery(place: string, ...content: readonly Content[]): Box {
  return frame({ width: 750, height: 1334, opaque: true }, scene(place), ...content);
}

/** A picture of a place that covers the whole screen, however tall it is. */
export const scene = (place = '', style: LoaderStyle = {}) =>
  loader({ at: 'fill', margin: [-beyond, 0], fit: 'cover', through: true, ...style }, place);

/** A darker ground at the foot of a scenery, so that buttons can be read. */
export const shade = (height = 200) => picture('shade', { at: 'bottom', y: beyond, width: 750, height: height + beyond });

// ---- amounts, progress, marks

/** How much the player owns: `label_coins: purse('icon_coins', '8.62万')`. */
export const purse = (icon: string, words = '', style: TextStyle = {}) => {
  const own = split(style);
  return dressed(text(words, { size: 26, bold: true, color: 'pale', align: 'center', grow: 1, ...own.words }), core =>
    row({ back: 'purse', width: 148, height: 44, pad: [0, 14, 0, 46], ...own.plate }, picture(icon, { height: 54, x: -12, y: -6 }), core),
  );
};

/** An amount with its picture, on paper: `label_merit: amount('icon_merit', '3,260')`. */
export const amount = (icon: string, words = '', style: TextStyle = {}) => {
  const own = split(style);
  return dressed(name(words, { size: 28, fit: 'grow', ...own.words }), core =>
    row({ gap: 10, ...own.plate }, picture(icon, { height: 52 }), core),
  );
};

/** Time that runs out. */
export const timer = (words = '00:00:00', style: TextStyle = {}) => {
  const own = split(style);
  return dressed(text(words, { size: 26, bold: true, color: 'pale', align: 'center', grow: 1, ...own.words }), core =>
    row({ back: 'timer', width: 162, height: 40, pad: [0, 14, 0, 40], ...own.plate }, core),
  );
};

/** Fighting power. */
export const power = (words = '', style: TextStyle = {}) => {
  const own = split(style);
  return dressed(text(words, { size: 32, bold: true, color: 'glow', fit: 'grow', ...own.words }), core =>
    row({ back: 'power', width: 226, height: 64, pad: [0, 0, 0, 88], ...own.plate }, core),
  );
};

/** A progress bar on paper or scenery. With `shows` it tells its value. */
export const bar = (
  tone: 'jade' | 'gold' | 'vermilion' | 'azure' | 'violet' | 'dim' = 'jade',
  style: ProgressStyle & Place & { readonly ground?: 'paper' | 'scenery' } = {},
) => {
  const { ground = 'paper', ...rest } = style;
  return measured(
    frame({ width: 268, height: 34 }, picture(ground === 'paper' ? 'bar_bed' : 'bar_back', { at: 'fill' }), {
      bar: picture(`bar_${tone}`, { at: 'fill', margin: 4 }),
      title: (ground === 'paper' ? name : caption)('', { size: (rest.height ?? 34) < 30 ? 22 : 24, align: 'center', at: 'fill' }),
    }),
    { value: 60, ...rest },
  );
};

/** A number chosen by drawing. */
export const slider = (style: ProgressStyle & Place = {}) =>
  sliding(
    frame({ width: 360, height: 72 }, picture('slider', { at: 'fill', margin: [26, 0] }), {
      bar: picture('slider_fill', { at: 'fill', margin: [26, 0] }),
      grip: round('slider_grip', { size: 60, press: 1 }),
    }),
    { whole: true, value: 50, ...style },
  );

/** One row of an open combo box. */
const choice = pressable(
  frame(
    { width: 256, height: 72 },
    { button: controller('up', 'down') },
    picture('combo_pick', { at: 'fill', margin: [4, 0], on: { button: 'down' } }),
    { title: text('', { size: 26, markup: true, at: 'fill', margin: [0, 18] }) },
  ),
  { mode: 'radio', press: 1 },
);

/** One of several texts, chosen from a list that opens. They may be coloured. */
export const combo = (words = '', style: Place = {}) =>
  choosing(
    frame({ width: 268, height: 72 }, picture('combo', { at: 'fill', margin: [6, 0] }), {
      title: text(words, { size: 26, markup: true, at: 'fill', margin: [0, 64, 0, 22] }),
    }),
    column({ back: 'combo_list', width: 268, pad: [8, 6, 12, 6] }, { list: list(choice, { gap: 0, height: 432 }) }),
    6,
    style,
  );

/** A framed field to type into. */
export const field = (prompt = '', style: InputStyle = {}) => {
  const { maxLength, password, multiline, ...rest } = style;
  const own = split(rest);
  const kind = {
    ...(maxLength ? { maxLength } : {}),
    ...(password ? { password } : {}),
    ...(multiline ? { multiline, fit: 'cut' as const } : {}),
  };
  return dressed(
    input(promptOf(prompt), {
      size: 28,
      grow: 1,
      height: multiline ? (style.height ?? 160) - 24 : 72,
      ...kind,
      ...own.words,
    }),
    core => row({ back: 'input', height: 72, pad: [0, 20], ...(style.width ? {} : { grow: 1 }), ...own.plate }, core),
  );
};

/** A word on a corner: 'new', 'hot', 'limited', 'claimed' … */
export const mark = (look: string, style: PictureStyle = {}) => picture(`mark_${look}`, { at: 'top left', x: -5, y: -5, ...style });

/** The red dot at an upper right corner; the code usually adds it by itself. */
export const dot = (style: PictureStyle = {}) => picture('dot', { at: 'top right', x: 8, y: -8, ...style });

/** Something has come to an end: 'sold_out' or 'claimed', across a card. On 'done' stand words of their own: `onSeal`. */
export const seal = (look: 'sold_out' | 'claimed' | 'bought' | 'done', style: PictureStyle = {}) => picture(`seal_${look}`, style);
export const onSeal = (words = '', style: TextStyle = {}) =>
  text(words, { size: 30, bold: true, color: 'cream', align: 'center', at: 'center', turn: -10, width: 104, hidden: false, ...style });

/** Light behind what was won. */
export const rays = (style: PictureStyle = {}) => picture('rays', { width: 750, height: 750, ...style });

/** The language itself, so that a layout needs one import. */
export * from './layout';

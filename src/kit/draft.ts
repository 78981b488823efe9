/**
 * What the authoring functions of `layout.ts` leave for the build: a tree of drafts.
 * The client never sees it; it loads what the build makes of it.
 */
import type { Align, Fit, Keep, VerticalAlign } from './data';
import type { Layout, Parts } from './parts';

/** Colours by what they say; any other as '#rrggbb'. */
export const palette = {
  /** Text on paper, and its side notes. */
  ink: '#2c241c',
  note: '#6b5a45',
  /** Text on jade, vermilion, azure and violet. */
  cream: '#fffaf0',
  /** Text on night and scenery, and titles there. */
  pale: '#fff7e2',
  glow: '#ffe6a8',
  /** Text on gold, on what is not to be had, and figures that count. */
  bronze: '#4a2a0c',
  dim: '#685e4e',
  gold: '#7f560c',
  better: '#1f6a3c',
  worse: '#a93721',
  jade: '#235e50',
  night: '#142a29',
  white: '#ffffff',
  black: '#000000',
} as const;

export type Color = keyof typeof palette | `#${string}`;

/** Where something is held. Two words name a corner. */
export type Edge = 'center' | 'top' | 'bottom' | 'left' | 'right' | 'top left' | 'top right' | 'bottom left' | 'bottom right' | 'fill';

/**
 * What children show in the gallery, by name: words, titles and pictures, `shown` or `hidden`, the page of a controller.
 * `'group_item.loader_icon'` means a child's child, `'list_item.0.label_name'` what is in the first row of a list.
 */
export type Sample = Readonly<Record<string, string>>;

/** Pages of controllers, by number or name: `{ c1: 'merge' }`, `{ c1: [0, 2] }`. */
export type On = Readonly<Record<string, Page | readonly Page[]>>;
export type Page = number | string;

/** What can be said of everything that has a place. */
export interface Place {
  readonly width?: number;
  readonly height?: number;
  /** Takes the room that is left in the row or column; 2 takes twice as much as 1. */
  readonly grow?: number | boolean;
  /** Space kept around it: everywhere, [above and below, beside], or [above, right, below, left]. */
  readonly margin?: number | readonly [number, number] | readonly [number, number, number, number];
  /** Leaves the row or column and is held at this edge or corner of the box around it; `x` and `y` move it from there. */
  readonly at?: Edge;
  /** Without `at`: a place from the upper left of the box around it. */
  readonly x?: number;
  readonly y?: number;
  /** What it does when the component is resized, across and down. Found out by the build; say it only where that is wrong. */
  readonly keep?: readonly [Keep, Keep];
  /** Shown only on these pages: `{ c1: 'merge' }`. */
  readonly on?: On;
  /** What other pages change: `{ c1: { merge: { color: 'dim', x: 40 } } }`. */
  readonly change?: Readonly<Record<string, Readonly<Record<Page, Change>>>>;
  /** Hidden until the code shows it. */
  readonly hidden?: boolean;
  /** Lets touches through. */
  readonly through?: boolean;
  readonly gray?: boolean;
  readonly alpha?: number;
  /** Degrees, clockwise. */
  readonly turn?: number;
  readonly scale?: number | readonly [number, number];
  /** The point around which it turns and scales, as shares of its size; the middle when absent. */
  readonly pivot?: readonly [number, number];
  /** The pivot is also the point that x and y name in the code. */
  readonly anchor?: boolean;
  /** It may be touched although it lies over something else that can be touched. */
  readonly over?: boolean;
  /** It may lie under everything else that can be touched: a blank area that closes a pop-up. */
  readonly cover?: boolean;
}

/** What a page of a controller can change. Moves take `seconds`. */
export interface Change {
  /** Moved by this much from its place in the layout. */
  readonly x?: number;
  readonly y?: number;
  readonly width?: number;
  readonly height?: number;
  readonly scale?: number;
  readonly alpha?: number;
  readonly turn?: number;
  readonly gray?: boolean;
  readonly through?: boolean;
  readonly color?: Color;
  readonly text?: string;
  readonly picture?: string;
  readonly size?: number;
  readonly seconds?: number;
}

export interface PictureStyle extends Place {
  /** Width and height in one. */
  readonly size?: number;
  /** Tint. */
  readonly color?: Color;
  readonly tile?: boolean;
}

export interface LoaderStyle extends Place {
  readonly size?: number;
  /** How a picture of another size fits in: `contain` when absent. */
  readonly fit?: Fit;
  readonly align?: Align;
  readonly valign?: VerticalAlign;
  readonly color?: Color;
  /** A picture that only the gallery shows. */
  readonly sample?: string;
}

export interface SkeletonStyle extends Place {
  readonly size?: number;
  readonly animation?: string;
  /** A skeleton that only the gallery shows. */
  readonly sample?: string;
}

export interface TextStyle extends Place {
  /** Height of the letters, 22 at least; 26 when absent. */
  readonly size?: number;
  readonly color?: Color;
  readonly bold?: boolean;
  /** The brush of the titles. */
  readonly brush?: boolean;
  readonly italic?: boolean;
  readonly underline?: boolean;
  readonly align?: Align;
  readonly valign?: VerticalAlign;
  /**
   * What happens to a text that is longer than its place: `shrink` makes the letters smaller (so it is when absent),
   * `wrap` breaks lines and grows downwards, `box` breaks lines and keeps its place, `cut` does so and ends in three dots
   * where others may write as much as they like, `grow` makes the place wider.
   */
  readonly fit?: 'shrink' | 'wrap' | 'box' | 'cut' | 'grow';
  /** With `grow`: the width at which lines break. */
  readonly maxWidth?: number;
  /** The longest text it will ever hold; keeps room for it, and the build says so when it does not fit. */
  readonly longest?: string;
  /** Shown in the gallery only, for texts that the code writes. */
  readonly sample?: string;
  /** Space between lines, and between letters. */
  readonly leading?: number;
  readonly spacing?: number;
  /** Width and colour of an edge around the letters, for text on scenery. */
  readonly stroke?: number;
  readonly strokeColor?: Color;
  /** Reads [color=…] and its like. */
  readonly markup?: boolean;
  /** The address of a bitmap font. */
  readonly font?: string;
}

export interface InputStyle extends TextStyle {
  readonly prompt?: string;
  readonly password?: boolean;
  readonly maxLength?: number;
  readonly multiline?: boolean;
}

export interface ShapeStyle extends Place {
  readonly color?: Color;
  readonly opacity?: number;
  readonly radius?: number;
}

export interface BoxStyle extends Place {
  /** Space between the children; 12 when absent. */
  readonly gap?: number;
  /** Space inside the edge: everywhere, [above and below, beside], or [above, right, below, left]. */
  readonly pad?: number | readonly [number, number] | readonly [number, number, number, number];
  /** A picture stretched behind it: 'row', 'well', 'paper'. */
  readonly back?: string;
  /** Across the direction: in a row top, middle (when absent) or bottom, in a column left (when absent), center or right; `fill` stretches. */
  readonly align?: 'left' | 'center' | 'right' | 'top' | 'middle' | 'bottom' | 'fill';
  /** Along the direction. */
  readonly justify?: 'start' | 'center' | 'end' | 'between' | 'around';
  /** What has no room goes to the next line. */
  readonly wrap?: boolean;
  /** Named boxes only: cuts what stands out. */
  readonly clip?: boolean;
  /** Named boxes only: holds every touch on its whole area. */
  readonly opaque?: boolean;
  /** Named boxes only: what is too long scrolls. */
  readonly scroll?: 'vertical' | 'horizontal' | 'both';
}

export interface ListStyle extends Place {
  /** Rows below each other when absent; `row` beside each other, `flow` breaks into lines. */
  readonly arrange?: 'column' | 'row' | 'flow';
  /** How many stand side by side. */
  readonly columns?: number;
  /** Between rows, 12 when absent; columns share the width. [between rows, between columns] says both. */
  readonly gap?: number | readonly [number, number];
  readonly pad?: number | readonly [number, number] | readonly [number, number, number, number];
  readonly back?: string;
  readonly align?: Align;
  readonly valign?: VerticalAlign;
  /** It scrolls along its direction unless told otherwise. */
  readonly scroll?: 'vertical' | 'horizontal' | 'both' | false;
  readonly paged?: boolean;
  readonly select?: 'single' | 'multiple';
  /** Rows take the whole width, or their column's. So it is when absent, except for `row` and `flow`. */
  readonly stretch?: boolean;
  /** How many rows the gallery shows, or what is in them; with `height` absent the list is as high as these. */
  readonly sample?: number | readonly Sample[];
}

export interface ButtonStyle {
  readonly mode?: 'common' | 'check' | 'radio';
  /** Pressed, it turns this controller of the component around it to this page: `{ c1: 'merge' }`. */
  readonly page?: Readonly<Record<string, Page>>;
  readonly selected?: boolean;
  /** The address of its own click sound; '' for silence. */
  readonly sound?: string;
  /** How far it shrinks under a finger; 0.95 when absent, 1 for not at all. */
  readonly press?: number;
}

export interface ProgressStyle {
  readonly min?: number;
  readonly max?: number;
  readonly value?: number;
  /** What its `title` shows. */
  readonly shows?: 'none' | 'percent' | 'value' | 'both';
  /** A slider that stops at whole numbers. */
  readonly whole?: boolean;
}

/** One movement of a transition. */
export interface Move {
  /** The child that moves; the component itself when absent. */
  readonly of?: string;
  /** Seconds from the start: when it begins and when it ends, or when it happens. */
  readonly time: number | readonly [number, number];
  /** From and to, as distances from its place in the layout. */
  readonly x?: readonly [number, number];
  readonly y?: readonly [number, number];
  readonly alpha?: readonly [number, number];
  readonly scale?: readonly [number, number];
  readonly turn?: readonly [number, number];
  /** From and to, each as [width, height]. */
  readonly size?: readonly [readonly [number, number], readonly [number, number]];
  readonly visible?: boolean;
  /** The address of a sound. */
  readonly sound?: string;
  /** Another transition, of the child or of the component itself. */
  readonly play?: string;
  /** How far it trembles. */
  readonly shake?: number;
  readonly ease?: 'Linear' | 'QuadIn' | 'QuadOut' | 'CubicIn' | 'CubicOut' | 'SineOut' | 'BackInOut';
  /** Further times; -1 without end. */
  readonly repeat?: number;
  /** There and back again. */
  readonly yoyo?: boolean;
}

export type Draft =
  | { readonly type: 'image'; readonly picture: string; readonly style: PictureStyle }
  | { readonly type: 'loader'; readonly picture: string; readonly style: LoaderStyle }
  | { readonly type: 'skeleton'; readonly skeleton: string; readonly style: SkeletonStyle }
  | { readonly type: 'text' | 'rich'; readonly text: string; readonly style: TextStyle }
  | { readonly type: 'input'; readonly text: string; readonly style: InputStyle }
  | { readonly type: 'shape'; readonly style: ShapeStyle }
  | { readonly type: 'box'; readonly direction: 'row' | 'column' | 'frame'; readonly style: BoxStyle; readonly content: readonly Content[] }
  | { readonly type: 'group'; readonly name: string; readonly style: Place; readonly box: Element }
  | { readonly type: 'dressed'; readonly core: Element; readonly box: Element }
  | { readonly type: 'list'; readonly cell: Cell; readonly style: ListStyle }
  | { readonly type: 'button'; readonly box: Element; readonly style: ButtonStyle & Place; readonly title: string; readonly icon: string }
  | { readonly type: 'progress' | 'slider'; readonly box: Element; readonly style: ProgressStyle & Place }
  | { readonly type: 'combo'; readonly box: Element; readonly dropdown: Element; readonly rows: number; readonly style: Place }
  | { readonly type: 'use'; readonly layout: Layout; readonly style: UseStyle }
  | { readonly type: 'controller'; readonly pages: readonly string[]; readonly selected: number }
  | {
      readonly type: 'transition';
      readonly moves: readonly Move[];
      readonly autoPlay?: { readonly times: number; readonly delay: number };
    };

export interface UseStyle extends Place {
  readonly size?: number;
  readonly title?: string;
  readonly icon?: string;
  /** What its children show in the gallery. */
  readonly sample?: Sample;
}

/** A shared component, or a box that becomes one. */
export type Cell = Layout | Element;

/** Anything that stands in a box. */
export interface Element {
  readonly kind:
    | 'image'
    | 'loader'
    | 'skeleton'
    | 'text'
    | 'rich'
    | 'input'
    | 'group'
    | 'shape'
    | 'controller'
    | 'transition'
    | 'box'
    | 'button'
    | 'progress'
    | 'slider'
    | 'combo'
    | 'list';
  readonly draft: Draft;
}

/** Children by name. */
export interface Named {
  readonly [name: string]: Element;
}

export type Content = Element | Named | BoxStyle;

/** A layout as `layout()` makes it, with what the build needs. */
export interface DraftedLayout<P extends Parts = Parts> extends Layout<P> {
  readonly root: Element;
}

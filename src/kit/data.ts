/**
 * A UI package as the build writes it to `ui/NAME.json`, with its atlas pages beside it.
 * Places are in units of the design from the upper left of the component around them.
 */
export interface PackageData {
  readonly name: string;
  /** Files without ending, as assets are named: `ui/0a1b2c3d4e5f`. */
  readonly atlases: readonly string[];
  readonly images: Readonly<Record<string, ImageData>>;
  readonly fonts: Readonly<Record<string, BitmapFontData>>;
  /** Item name → asset path of the sound. */
  readonly sounds: Readonly<Record<string, string>>;
  readonly components: Readonly<Record<string, ComponentData>>;
}

export interface ImageData {
  /** Index into `atlases`. */
  readonly atlas: number;
  /** In pixels of the atlas: x, y, width, height. */
  readonly area: readonly [number, number, number, number];
  /** Size of the whole picture in units. */
  readonly size: readonly [number, number];
  /** Where the area belongs in the whole picture, in units; all of it when absent. */
  readonly trim?: readonly [number, number, number, number];
  /** Borders that keep their size when it is stretched: left, top, right, bottom. */
  readonly slice?: readonly [number, number, number, number];
}

/** Digits and words as pictures. */
export interface BitmapFontData {
  readonly size: number;
  readonly lineHeight: number;
  /** Character → image of the same package and how far the next one stands. */
  readonly glyphs: Readonly<Record<string, { readonly image: string; readonly advance: number }>>;
}

export interface ComponentData {
  readonly width: number;
  readonly height: number;
  readonly kind: 'component' | 'button' | 'progress' | 'slider' | 'combo';
  /** Cuts its content at its own rectangle. */
  readonly clip?: boolean;
  /** Holds every touch on its whole rectangle, even where nothing is drawn. */
  readonly opaque?: boolean;
  readonly scroll?: ScrollData;
  readonly button?: ButtonData;
  readonly progress?: {
    readonly min: number;
    readonly max: number;
    readonly value: number;
    readonly title: 'none' | 'percent' | 'value' | 'both';
  };
  readonly slider?: { readonly min: number; readonly max: number; readonly value: number; readonly whole: boolean };
  /** Address of the component that shows the rows. */
  readonly combo?: { readonly dropdown: string; readonly rows: number };
  /** In drawing order, back to front. */
  readonly children: readonly ChildData[];
  readonly controllers?: readonly ControllerData[];
  readonly transitions?: readonly TransitionData[];
}

export interface ScrollData {
  readonly direction: 'vertical' | 'horizontal' | 'both';
  readonly bounce?: boolean;
  /** Stops at whole pages. */
  readonly paged?: boolean;
  /** Width of the border around it, which stays in front of the content. */
  readonly rim?: number;
  /** The colours of the ground at its first and its last edge: what goes on there fades into them. */
  readonly ground?: readonly [number, number];
}

export interface ButtonData {
  readonly mode: 'common' | 'check' | 'radio';
  /** Address of its own click sound; "" for silence; the common sound when absent. */
  readonly sound?: string;
  /** How far it shrinks under a finger. */
  readonly downScale?: number;
  /** Selecting it turns this controller of the parent to this page, and the other way round. */
  readonly page?: { readonly controller: string; readonly index: number };
}

/** What a child does when its parent's size changes, on each axis. `both` keeps both edges, `scale` its share. */
export type Keep = 'start' | 'center' | 'end' | 'both' | 'scale';

interface ChildBase {
  readonly name: string;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  /** Centre of scaling and turning as shares of the size; with `anchor` also the point that x and y name. */
  readonly pivot?: readonly [number, number];
  readonly anchor?: boolean;
  readonly scale?: readonly [number, number];
  readonly rotation?: number;
  readonly alpha?: number;
  readonly visible?: false;
  readonly touchable?: false;
  readonly grayed?: true;
  /** `start` on both axes when absent. */
  readonly keep?: readonly [Keep, Keep];
  /** Name of the group that it belongs to. */
  readonly group?: string;
  readonly gears?: readonly Gear[];
}

export type ChildData = ChildBase &
  (
    | { readonly kind: 'image'; readonly url: string; readonly color?: number; readonly tile?: boolean }
    | {
        readonly kind: 'loader';
        readonly url?: string;
        readonly fit: Fit;
        readonly color?: number;
        readonly align?: readonly [Align, VerticalAlign];
      }
    | { readonly kind: 'skeleton'; readonly skeleton?: string; readonly animation?: string }
    | ({ readonly kind: 'text' | 'rich' } & TextData)
    | ({
        readonly kind: 'input';
        readonly prompt?: string;
        readonly password?: boolean;
        readonly maxLength?: number;
        readonly multiline?: boolean;
      } & TextData)
    | { readonly kind: 'component'; readonly url: string; readonly title?: string; readonly icon?: string; readonly selected?: boolean }
    | ({ readonly kind: 'list' } & ListData)
    | {
        readonly kind: 'group';
        readonly arrange?: { readonly direction: 'row' | 'column'; readonly gap: number; readonly skipHidden: boolean };
      }
    | { readonly kind: 'shape'; readonly color: number; readonly opacity?: number; readonly radius?: number }
  );

/** `shrink` is `contain` that never enlarges. */
export type Fit = 'none' | 'contain' | 'cover' | 'stretch' | 'shrink';
export type Align = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'middle' | 'bottom';

export interface TextData {
  readonly text: string;
  /** A registered name, or the address of a bitmap font; the default font when absent. */
  readonly font?: string;
  readonly size: number;
  readonly color: number;
  readonly bold?: boolean;
  readonly italic?: boolean;
  readonly underline?: boolean;
  readonly align?: Align;
  readonly verticalAlign?: VerticalAlign;
  /** `both` follows the text, `height` wraps at the width, `shrink` makes the letters smaller until they fit, `cut` ends in three dots. */
  readonly autoSize: 'none' | 'both' | 'height' | 'shrink' | 'cut';
  readonly singleLine?: boolean;
  readonly maxWidth?: number;
  readonly leading?: number;
  readonly letterSpacing?: number;
  readonly stroke?: number;
  readonly strokeColor?: number;
  /** Reads [color=…] and its like. */
  readonly markup?: boolean;
}

export interface ListData {
  /** Address of the component of a row. */
  readonly row: string;
  readonly arrangement: 'column' | 'row' | 'flow' | 'columns';
  /** How many stand side by side in `columns`. */
  readonly columns?: number;
  readonly lineGap?: number;
  readonly columnGap?: number;
  /** Top, right, bottom, left. */
  readonly margin?: readonly [number, number, number, number];
  readonly align?: readonly [Align, VerticalAlign];
  readonly scroll?: ScrollData;
  readonly selection?: 'none' | 'single' | 'multiple';
  /** Stretches rows to the list's width (or height, in a row). */
  readonly stretchRows?: boolean;
  /** How many rows it shows at first, to see in the gallery. */
  readonly sample?: number;
}

export interface ControllerData {
  readonly name: string;
  readonly pages: readonly string[];
  readonly selected: number;
}

/** What a child takes from the page of a controller. A page without a value takes the child's own. */
export interface Gear {
  readonly controller: string;
  readonly property: 'visible' | 'place' | 'size' | 'look' | 'color' | 'text' | 'icon' | 'fontSize';
  /** By page index. visible: flag; place: [x, y]; size: [width, height, scaleX, scaleY]; look: [alpha, rotation, grayed 0/1, touchable 0/1]; color and fontSize: number; text and icon: text. */
  readonly pages: Readonly<Record<number, GearValue>>;
  /** Moves there in this many seconds. */
  readonly tween?: number;
}
export type GearValue = boolean | number | string | readonly number[];

export interface TransitionData {
  readonly name: string;
  /** Plays by itself when the component is on the stage; -1 times without end. */
  readonly autoPlay?: { readonly times: number; readonly delay: number };
  readonly steps: readonly TransitionStep[];
}

export interface TransitionStep {
  /** Name of the child; the component itself when absent. */
  readonly target?: string;
  readonly property: 'x' | 'y' | 'size' | 'scale' | 'alpha' | 'rotation' | 'color' | 'visible' | 'sound' | 'transition' | 'shake';
  /** Seconds from the start. */
  readonly time: number;
  /** 0 sets the end value at once. */
  readonly duration: number;
  /** The distance from the designed place for `x` and `y`; both axes for `scale`; else the value itself. The current value when absent. */
  readonly from?: readonly number[];
  readonly to?: readonly number[] | string | boolean;
  readonly ease?: string;
  /** Further times, -1 without end; `yoyo` goes back and forth. */
  readonly repeat?: number;
  readonly yoyo?: boolean;
}

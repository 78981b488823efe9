/**
 * Declares a kit that builds pictures as SVG text: small helpers return path data, a paint or a
 * fragment, and larger ones join such strings into plants, houses and skies. `paint` has to be the
 * outer call, because it sets the size, the seed and the store of definitions that helpers use
 * while its `draw` callback runs. Gradients and stamps go through `def` into that store, and the
 * fragments point at them by id. Chances come from one stream behind `rnd`, so the order of calls
 * shapes the picture; `sown`, `formed` and `alike` fence that stream off where a shape must
 * repeat.
 */
type Point = readonly [x: number, y: number];
/** One number, or one for each direction: `[-1, 1]` is a mirror. */
type Scale = number | Point;
/** Drawings are SVG fragments, outlines the `d` of a path. A colour is '#rrggbb', or a gradient from `down`, `across` and `glow`. */
type Fill = (outline: string, color: string, more?: string) => string;
/**
 * For `rect` the point is the upper left corner and the sizes are whole. For `oval` and `lump` it
 * is the centre and the sizes are radii, so 30 makes an oval 60 wide.
 */
type Form = (x: number, y: number, width: number, height: number, color: string, more?: string) => string;
type Gradient = (...colors: readonly string[]) => string;
type Tint = (color: string, share?: number) => string;
/** Stands with its foot on the point. */
type Thing = (x: number, y: number, scale: number, color?: string, form?: number) => string;

/** The size of the picture that is being drawn. */
export const W: number;
export const H: number;
/** Draws a picture: the prefix keeps its gradients apart from another's on the same page, the seed repeats its chances. */
export const paint: (prefix: string, seed: number, width: number, height: number, draw: () => string) => string;
/**
 * Rounds numbers with two or more digits after the point, above 9 to whole ones and otherwise to
 * two digits: 12.345 becomes 12, 3.14159 becomes 3.14.
 */
export const trimmed: (svg: string) => string;

export const rnd: (from?: number, to?: number) => number;
export const sown: <T>(seed: number, draw: () => T) => T;
/**
 * Seeds a stream with `form * 7919`, whatever was drawn before. Count forms from 1, since a seed
 * of 0 holds `rnd` at its lower bound.
 */
export const formed: (form: number, draw: () => string) => string;
export const alike: <V, T>(values: readonly V[], draw: (value: V) => T) => T[];
export const many: (count: number, draw: (index: number, share: number) => string) => string;
/** Puts a definition, whose id is written '@', into the picture once, and gives its id. */
export const def: (definition: string) => string;

export const dark: Tint;
export const light: Tint;
export const tones: (colors: readonly string[]) => string;
export const down: Gradient;
export const across: Gradient;
export const glow: Gradient;
export const fill: Fill;
export const line: (outline: string, color: string, width?: number, more?: string) => string;
export const rect: Form;
export const oval: Form;
export const at: (x: number, y: number, scale: Scale, drawing: string, more?: string) => string;
/**
 * Returns only a `use` that points at the drawing's definition. The drawing is scaled first, then
 * turned by degrees, then moved to the point.
 */
export const stamp: (drawing: string, x: number, y: number, scale?: Scale, turn?: number, more?: string) => string;
/**
 * Sorts the given array itself; things with equal y keep their order.
 */
export const standing: (things: (readonly [y: number, drawing: string])[]) => string;
/**
 * A ring has to repeat its first point as its last, because the seam takes its direction from the
 * second point and the last but one.
 */
export const soft: (points: readonly Point[], ring?: boolean | number) => string;
/**
 * Gives path data of two half arcs, since a single arc that ends where it began draws nothing.
 */
export const flat: (x: number, y: number, rx: number, ry: number) => string;

export const sky: Gradient;
export const sun: (x: number, y: number, radius: number, color?: string) => string;
export const mist: (y: number, height: number, color?: string, opacity?: number) => string;
export const haze: (x: number, y: number, rx: number, ry: number, color?: string, opacity?: number) => string;
export const range: (
  y: number,
  summits: readonly (readonly [x: number, height: number, halfWidth: number])[],
  color: string,
  look?: { readonly foot?: string; readonly round?: number; readonly rough?: number; readonly shade?: number },
) => string;
export const cloud: (x: number, y: number, scale: number, color?: string, opacity?: number) => string;
export const drift: (x: number, y: number, width: number, color?: string, opacity?: number) => string;
export const glints: (count: number, x: number, y: number, height: number, spread: number, color?: string, opacity?: number) => string;
export const birds: Thing;

export const lotus: (x: number, y: number, scale: number, flower?: boolean | number) => string;
export const pine: (x: number, y: number, scale: number, way?: number, color?: string) => string;
export const willow: (x: number, y: number, scale: number, way?: number, color?: string, form?: number) => string;
export const lump: Form;
export const tree: Thing;
export const bush: Thing;
export const bare: (x: number, y: number, scale: number, color?: string, form?: number, on?: (x: number, y: number) => string) => string;
export const strand: (x: number, y: number, width: number, length: number) => string;
export const grass: Thing;
export const reeds: Thing;
export const rock: (x: number, y: number, width: number, height: number, color?: string, form?: number) => string;
export const crag: (x: number, y: number, width: number, height: number, color?: string, look?: object) => string;

export const roof: (x: number, y: number, width: number, height: number, color?: string, trim?: string, ridge?: number) => string;
export const lattice: (color: string, step?: number) => string;
export const brick: (color: string, width?: number, height?: number) => string;
export const hall: (x: number, y: number, width: number, height: number, look?: object) => string;
export const pagoda: (x: number, y: number, width: number, floors: number, look?: object) => string;
/**
 * The point is the middle of the wall's foot. `lit` in its look is the colour of the window, not a
 * switch.
 */
export const cottage: (x: number, y: number, width: number, height: number, look?: object) => string;
export const portal: (x: number, y: number, width: number, height: number, look?: object) => string;
export const stairs: (x: number, y: number, width: number, top: number, topWidth: number, steps: number, color?: string) => string;
export const fence: (x: number, y: number, width: number, scale?: number, color?: string) => string;
/** A path, a river, a carpet: its width follows the depth. */
export const ribbon: (points: readonly Point[], width: (y: number) => number, color: string) => string;

/**
 * Hangs from the point instead of standing on it. The light lies outside the stamp, so lit and
 * dark lanterns share one body.
 */
export const lantern: (x: number, y: number, scale?: number, lit?: boolean | number) => string;
export const garland: (
  ...place: [
    x: number,
    y: number,
    toX: number,
    toY: number,
    sag: number,
    count: number,
    scale: number,
    lit?: boolean | number,
    cord?: string,
  ]
) => string;
/** One of the few signs that need no font. */
export const letter: (sign: string, x: number, y: number, size: number, color: string, more?: string) => string;
export const flag: (x: number, y: number, scale: number, color?: string, sign?: string, way?: number) => string;
export const flame: Thing;
export const brazier: Thing;
export const jar: Thing;
export const crate: Thing;
export const drum: Thing;
export const boat: Thing;
export const afloat: Thing;
export const burst: (x: number, y: number, radius: number, color: string) => string;

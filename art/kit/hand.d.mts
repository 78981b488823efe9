type Rgb = readonly [red: number, green: number, blue: number];
type Mix = (color: string, other: string, share: number) => string;
/** All colours are '#rrggbb'. */
export const gold: string;
export const red: string;
export const jade: string;
export const wood: string;
export const cream: string;
export const leafy: string;
export const stone: string;
export const channels: (color: string) => Rgb;
export const mix: Mix;
/** `mix` for scenes and creatures: where the result lies between two values, it may take the other one. */
export const blend: Mix;
/** The same colour in the shade, and in the light. */
export const deep: (color: string, share?: number) => string;
export const pale: (color: string, share?: number) => string;

/** Strokes are SVG fragments; `more` is further attributes, with a blank before each. */
type Fill = (color: string, outline: string, more?: string) => string;
type Line = (color: string, width: number, outline: string, more?: string) => string;
export const fill: Fill;
export const line: Line;
export const oval: (color: string, x: number, y: number, rx: number, ry?: number, more?: string) => string;
export const soft: (opacity: number) => string;
export const bare: string;
export const spark: (x: number, y: number, radius: number, color?: string) => string;
export const gem: (color: string, x: number, y: number, rx: number, ry?: number) => string;

type Point = readonly [x: number, y: number];
/** `scale` is a number, or two in one text: '-1 1'. */
type Place = readonly [x: number, y: number, scale?: number | string, turn?: number];
export const r1: (value: number) => number;
export const around: <T>(count: number, draw: (angle: number, index: number) => T) => T[];
/** The point at an angle from the top, clockwise. */
export const at: (radius: number, angle: number) => Point;
/** Outlines, as the `d` of a path. */
export const disc: (radius: number, y?: number) => string;
export const star: (outer: number, inner: number, points?: number) => string;
export const blossom: (radius: number, petals: number, bow?: number) => string;
export const mirror: (outline: string) => string;
export const twin: (half: string) => string;
export const spokes: (count: number, scale?: number, from?: number) => Place[];

type Put = (x: number, y: number, drawing: string, scale?: number | string, turn?: number) => string;
type Solid = (color: string, outline: string, marks?: string, depth?: number) => string;
type Glow = (color: string, x: number, y: number, radius: number, opacity?: number) => string;
export interface Hand {
  readonly line: Line;
  readonly put: Put;
  readonly solid: Solid;
  readonly both: Solid;
  readonly pair: (drawing: string) => string;
  readonly again: (drawing: string, places: readonly Place[]) => string;
  readonly cord: Line;
  readonly tassel: (color: string, x: number, y: number, scale?: number, turn?: number, knot?: string) => string;
  readonly glow: Glow;
  readonly halo: Glow;
  readonly picture: (draw: () => string, prefix: string, width?: number, height?: number) => string;
}
export const hand: (manner?: { readonly lean?: boolean; readonly shared?: boolean; readonly put?: Put }) => Hand;

type Motif = (x: number, y: number, scale?: number) => string;
export const motifs: (hand: Pick<Hand, 'line' | 'put' | 'solid'>) => {
  readonly cloud: (x: number, y: number, scale?: number, color?: string) => string;
  readonly flame: Motif;
  readonly coin: (x: number, y: number, scale?: number, turn?: number) => string;
  readonly ingot: (x: number, y: number, scale?: number, turn?: number) => string;
  readonly roof: (color: string, y: number, width: number, height: number, ridge: number, trim?: string) => string;
  readonly wave: (y: number, scale?: number) => string;
};

import type { Rig } from './rig.mjs';

type Box = readonly [left: number, top: number, width: number, height: number];
/** The places of the hub and the doings that have a button of their own. */
export const places: Readonly<Record<string, () => string>>;
export const doings: Readonly<Record<string, () => string>>;
/** One of them as a picture of 96 x 96. */
export const icon: (name: string, prefix?: string) => string;
export const lantern: (id?: string, color?: string) => Rig & { readonly box: Box };
export const raft: (id?: string) => Rig & { readonly box: Box };
export const boat: (id?: string) => Rig & { readonly box: Box };
/** A rig as one picture of what lies in a box around its origin. */
export const still: (rig: Rig, box?: Box, animation?: string, time?: number) => string;
/** Head and shoulders, 102 x 102: in a circle of air, or with cut corners on clear ground. */
export const portrait: (rig: Rig, round: boolean) => string;
/** The face of a card to turn over, by quality, 164 x 276. */
export const cardFace: (grade: number, id?: string) => string;
export const cardBack: (id?: string) => string;
/** Light around a card; 80 larger on each side. */
export const softLight: (color?: string, size?: readonly [number, number], id?: string) => string;
/** Where to look in a scene: the middle of the view, its width, the height of the floor. */
export const views: Readonly<Record<string, readonly [number, number, number, number]>>;
/** A framed window into a scene. */
export const view: (
  scene: string,
  place: readonly [number, number, number, number?],
  size?: readonly [number, number],
  inside?: string,
  id?: string,
) => string;
/** The lake in five layers, back to front. */
export const lakeSky: (prefix?: string) => string;
export const lakeBirds: (prefix?: string) => string;
export const lakePavilion: (prefix?: string) => string;
export const lakeWater: (prefix?: string) => string;
export const lakeLotus: (prefix?: string) => string;

export interface Flying {
  readonly font: string;
  readonly size: number;
  readonly fill: string;
  readonly edge: string;
  readonly width: number;
  readonly slant: number;
  readonly word?: string;
  readonly wordSize?: number;
  readonly wordFill?: string;
  readonly sample: string;
}
export type FlyingName = 'damage' | 'critical' | 'healing' | 'dodge' | 'block' | 'combo';
/** How words and numbers that fly up in a fight are written. */
export const flying: Readonly<Record<FlyingName, Flying>>;
export const flyingPicture: (name: FlyingName, text?: string) => string;
/** A stage on the map, 120 x 72. */
export const stageNode: (kind: 'done' | 'here' | 'open' | 'locked' | 'boss', id?: string) => string;
/** The plate on which the chosen server stands, 440 x 64. */
export const serverPlate: (state?: 'smooth' | 'busy' | 'full' | 'fresh' | 'closed' | 'dark', id?: string) => string;

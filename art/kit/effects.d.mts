/*
 * Types the builders that turn an id and a few optional settings into an Effect: a rig, the place
 * where its origin belongs and the box it roughly fills. Tones carries three colours through most
 * builders, so one drawing can be recoloured by passing another triple. A caller either runs a
 * builder with its own id, size or colours, or takes a finished Effect by name from effects.
 */
import type { Rig } from './rig.mjs';

/** Deep edge, colour, pale heart. */
export type Tones = readonly [string, string, string];
export interface Effect extends Rig {
  /** Where the origin belongs: a figure's point, or water, ground, item, bar, screen. */
  readonly mount: string;
  /**
   * Left, top, width and height measured from the origin, so the first two are mostly negative:
   * ripples of size 90 has -90, -36, 180, 72.
   */
  readonly box: readonly [number, number, number, number];
}

export const tones: Readonly<
  Record<'water' | 'gold' | 'jade' | 'fire' | 'ice' | 'bolt' | 'poison' | 'wind' | 'rose' | 'gloom' | 'blood', Tones>
>;
/**
 * A Record over plain string accepts any name at compile time, so a misspelt one shows up only
 * when the program runs.
 */
export const effects: Readonly<Record<string, Effect>>;

type Plain = (id: string, tone?: Tones) => Effect;
type Sized = (id: string, tone?: Tones, size?: number) => Effect;
/**
 * The size pair is width, then height, of the field that the things drift over; count is how many
 * there are.
 */
type Wide = (id: string, size?: readonly [number, number], count?: number) => Effect;
export const ripples: Sized;
export const splash: Plain;
export const lightRays: (id: string, color?: string, radius?: number, count?: number) => Effect;
export const catchLight: (id: string, grade: number, color?: string) => Effect;
export const frameGlow: (id: string, grade: number, size?: number) => Effect;
export const buttonGlow: (id: string, width?: number, height?: number, color?: string) => Effect;
export const sparkle: Sized;
export const burst: Sized;
export const levelUp: Sized;
export const trail: (id: string, to?: readonly [number, number], tone?: Tones, count?: number) => Effect;
export const slash: (id: string, angle?: number, tone?: Tones, length?: number) => Effect;
export const swordEnergy: Plain;
export const fire: Plain;
export const ice: Plain;
export const lightning: Plain;
export const poison: Plain;
export const wind: Plain;
export const thunder: Plain;
export const heal: Plain;
export const shield: Sized;
export const stun: Plain;
export const buff: (id: string, up?: boolean, tone?: Tones) => Effect;
export const rage: (id: string, width?: number, height?: number, tone?: Tones, high?: number) => Effect;
export const breakdown: (id: string, color?: string) => Effect;
export const replaced: Sized;
export const chest: (id: string, lacquer?: Tones, light?: string) => Effect;
export const scroll: (id: string, width?: number, height?: number) => Effect;
export const clouds: (id: string, width?: number, height?: number) => Effect;
export const lanterns: Wide;
export const petals: (id: string, size?: readonly [number, number], count?: number, tone?: Tones) => Effect;
export const fireworks: (id: string, palette?: readonly Tones[]) => Effect;
export const hand: (id: string, sleeve?: Tones) => Effect;
export const mailBird: (id: string) => Effect;
export const turtle: (id: string) => Effect;
export const bowl: (id: string, lacquer?: Tones) => Effect;
export const seal: (id: string, tone?: readonly [string, string]) => Effect;
export const battleStart: (id: string, width?: number) => Effect;
export const banner: (id: string, won?: boolean, width?: number, height?: number) => Effect;

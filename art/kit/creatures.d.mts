import type { Rig } from './rig.mjs';

/** Mounts; a rider sits on the point `seat`. */
export const mounts: Readonly<Record<string, Rig>>;
export const pets: Readonly<Record<string, Rig>>;
export const monsters: Readonly<Record<string, Rig>>;
/** Catches, SVG texts of 160 x 120. */
export const fish: Readonly<Record<string, string>>;
/** The same rig, larger or smaller. */
export const resize: (rig: Rig, factor: number) => Rig;
/** The same rig in other colours, old to new; the darker tones made from them follow. */
export const recolour: (rig: Rig, colours: Readonly<Record<string, string>>) => Rig;

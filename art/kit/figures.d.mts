import type { Rig } from './rig.mjs';

/** What makes one person differ from another: build, hair, cloth, colours, weapon. */
export type Look = Readonly<Record<string, string | boolean | readonly string[] | undefined>>;
/** A person with this look, facing right, feet on the origin. */
export const person: (look?: Look) => Rig;
export const people: Readonly<Record<string, Look>>;

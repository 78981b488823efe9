import type { Sections } from '#generated/tables';

export type Read = <S extends keyof Sections>(section: S) => readonly Sections[S][];
export type Value = string | number;

/** A file `TABLE.section.ts` exports one: it makes the rows of a section from the rows of others. */
export type Formula = (read: Read) => readonly Readonly<Record<string, Value>>[];

/** A number as the tables write it: two decimals at most. */
export const textOf = (value: Value) => (typeof value === 'string' ? value : String(Math.round((value + 1e-9) * 100) / 100));

export const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);

/** Halves are rounded up. */
export const halfUp = (value: number) => Math.floor(value + 0.5);

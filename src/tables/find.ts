/** Finders over lists of rows. They answer by index, whatever the size of a list, and give the rows themselves, never copies. */

/** What rows are asked for by. A number finds the text that it is written as; nothing finds no row. */
export type Key = string | number | null | undefined;

type Places = Map<string, number[]>;

/** Where the rows with a text in a column stand, for each list and column that was ever asked for. */
const indexes = new WeakMap<readonly unknown[], Map<PropertyKey, Places>>();

/** What stands under a key, put there when it is first asked for. */
export const upsert = <K, V>(map: { get(key: K): V | undefined; set(key: K, value: V): unknown }, key: K, make: () => V): V => {
  const known = map.get(key);
  if (known !== undefined) return known;
  const made = make();
  map.set(key, made);
  return made;
};

const indexOf = <R extends object>(rows: readonly R[], column: keyof R): Places => {
  const places: Places = new Map();
  for (const [place, row] of rows.entries()) {
    const text: unknown = row[column];
    if (typeof text === 'string') upsert(places, text, () => []).push(place);
  }
  return places;
};

const placesOf = <R extends object>(rows: readonly R[], column: keyof R, key: Key): readonly number[] => {
  if (key === null || key === undefined) return [];
  const columns = upsert(indexes, rows, () => new Map<PropertyKey, Places>());
  return upsert(columns, column, () => indexOf(rows, column)).get(String(key)) ?? [];
};

/** The first row with that key. */
export const find = <R extends object>(rows: readonly R[], column: keyof R, key: Key): R | undefined => {
  const [place] = placesOf(rows, column, key);
  return place === undefined ? undefined : rows[place];
};

/** Every row with that key, in a new list. */
export const findAll = <R extends object>(rows: readonly R[], column: keyof R, key: Key): R[] => {
  const found: R[] = [];
  for (const place of placesOf(rows, column, key)) {
    const row = rows[place];
    if (row) found.push(row);
  }
  return found;
};

/** The same for a list that was made to be read once. */
export const scan = <R extends object>(rows: readonly R[], column: keyof R, key: Key): R | undefined =>
  rows.find(row => row[column] === String(key));

/** In a list with one row a level: the row of that level, and the last one for every level from `rows.length` on. */
export const findLevel = <R extends object>(rows: readonly R[], column: keyof R, level: Key): R | undefined =>
  Number(level) >= rows.length ? rows.at(-1) : scan(rows, column, level);

const sorted = new WeakSet<readonly unknown[]>();

/** Puts a shared list in order for everybody who reads it. */
export const sortOnce = <R>(rows: R[], compare: (a: R, b: R) => number): readonly R[] => {
  if (!sorted.has(rows)) {
    rows.sort(compare);
    sorted.add(rows);
    indexes.delete(rows);
  }
  return rows;
};

export const byId = (a: { readonly id: string }, b: { readonly id: string }) => Number(a.id) - Number(b.id);

const isList = <R>(result: R | readonly R[] | undefined): result is readonly R[] => Array.isArray(result);

/** The row of an accessor that answers the whole list when it finds none. */
export const single = <R extends object>(result: R | readonly R[] | undefined): R | undefined => (isList(result) ? undefined : result);

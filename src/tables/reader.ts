import type { Sections, Settings } from '#generated/tables';
import { type Address, elementAt, isElement, parseAddress, rowsAt, type TableDocument } from './document';
import { find, findAll, type Key, upsert } from './find';
import type { Table } from './names';

/** Gives the document of a table; it has to be loaded. */
export type Source = (table: string) => TableDocument;

/** An element whose columns are known only at run time. */
export type Columns = Readonly<Partial<Record<string, string>>>;

export type SectionName = keyof Sections;
type Row<S extends SectionName> = Sections[S];

/** Gives the rows of any section: what client and server work out alike asks it. */
export type Rows = <S extends SectionName>(section: S) => readonly Row<S>[];

/** The build makes documents and types from the same headers, so a list found at a section's address holds its rows. */
const holdsRows = <S extends SectionName>(_section: S, list: readonly object[]): list is Row<S>[] => Array.isArray(list);
const holdsSettings = <O extends keyof Settings>(_owner: O, element: object): element is Settings[O] => typeof element === 'object';
const holdsColumns = (element: object): element is Columns => typeof element === 'object';

interface Place {
  readonly address: Address;
  readonly document?: TableDocument;
  readonly rows: readonly object[];
}

/** The kinds of accessors, each bound to a section: `first('Theurgy.theurgy', 'id')` is a finder by id. */
export const reader = (source: Source) => {
  /** Where each section was found, as long as its table has the same document. */
  const places = new Map<SectionName, Place>();

  /** The list itself, to be sorted by those who may. */
  const list = <S extends SectionName>(section: S) => {
    const place = upsert(places, section, () => ({ address: parseAddress(section), rows: [] }));
    return (): Row<S>[] => {
      const document = source(place.address.table);
      if (place.document !== document) Object.assign(place, { document, rows: rowsAt(document, place.address) });
      return holdsRows(section, place.rows) ? place.rows : [];
    };
  };

  const all = <S extends SectionName>(section: S): (() => readonly Row<S>[]) => list(section);

  const first = <S extends SectionName>(section: S, column: keyof Row<S>) => {
    const rows = all(section);
    return (key: Key): Row<S> | undefined => find(rows(), column, key);
  };

  const every = <S extends SectionName>(section: S, column: keyof Row<S>) => {
    const rows = all(section);
    return (key: Key): Row<S>[] => findAll(rows(), column, key);
  };

  /** Without a row of that key the whole list; '' and '-1' ask for it. */
  const firstOrAll = <S extends SectionName>(section: S, column: keyof Row<S>) => {
    const rows = all(section);
    function accessor(none: '' | '-1'): readonly Row<S>[];
    function accessor(key: Key): Row<S> | readonly Row<S>[];
    function accessor(key: Key): Row<S> | readonly Row<S>[] {
      return find(rows(), column, key) ?? rows();
    }
    return accessor;
  };

  const firstOrLast = <S extends SectionName>(section: S, column: keyof Row<S>) => {
    const rows = all(section);
    return (key: Key): Row<S> | undefined => find(rows(), column, key) ?? rows().at(-1);
  };

  /** A table's root element, for its settings. */
  const root =
    <T extends Table>(table: T) =>
    (): Settings[T] => {
      const element = source(table)._root[0] ?? [];
      if (!holdsSettings(table, element)) throw new Error(`table ${table} has no root`);
      return element;
    };

  /** The element of a section or activity, for its own columns; undefined while the table lacks it. */
  const element = <O extends Exclude<keyof Settings, Table>>(owner: O) => {
    const address = parseAddress(owner);
    return (): Settings[O] | undefined => {
      const found = elementAt(source(address.table), address);
      return isElement(found) && holdsSettings(owner, found) ? found : undefined;
    };
  };

  /** The element of an activity that is known only at run time. */
  const activity = (id: Key): Columns | undefined => {
    const found = elementAt(source('Activities'), { table: 'Activities', owner: String(id), section: undefined });
    return isElement(found) && holdsColumns(found) ? found : undefined;
  };

  return { list, all, first, every, firstOrAll, firstOrLast, root, element, activity };
};
export type Reader = ReturnType<typeof reader>;

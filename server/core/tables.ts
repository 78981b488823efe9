import type { Sections, Settings } from '#generated/tables';
import { type Accessors, accessors } from '../../src/tables';
import { type Key, upsert } from '../../src/tables/find';
import type { Table } from '../../src/tables/names';
import { reader, type Source } from '../../src/tables/reader';

type Row<S extends keyof Sections> = Sections[S];

/** The configuration tables, by section: `tables.find('Items.item', 'id', 120001)`. */
export class Tables {
  /** The client's finders, for rules that both sides share. */
  readonly finders: Accessors;
  readonly #reader;

  constructor(source: Source) {
    this.finders = accessors(source);
    this.#reader = reader(source);
  }

  rows<S extends keyof Sections>(section: S): readonly Row<S>[] {
    return this.#reader.all(section)();
  }

  find<S extends keyof Sections>(section: S, column: keyof Row<S>, key: Key): Row<S> | undefined {
    return this.#reader.first(section, column)(key);
  }

  findAll<S extends keyof Sections>(section: S, column: keyof Row<S>, key: Key): readonly Row<S>[] {
    return this.#reader.every(section, column)(key);
  }

  settings<T extends Table>(table: T): Settings[T] {
    return this.#reader.root(table)();
  }

  /** Settings that a section or an activity has itself: `tables.settingsOf('Activities.114')`. */
  settingsOf<O extends Exclude<keyof Settings, Table>>(owner: O): Settings[O] {
    const found = this.#reader.element(owner)();
    if (!found) throw new Error(`the tables have no ${owner}`);
    return found;
  }
}

/** What follows from the tables alone is the same for everybody, and made once. */
export const fromTables = <T extends object>(make: (tables: Tables) => T): ((tables: Tables) => T) => {
  const made = new WeakMap<Tables, T>();
  return tables => upsert(made, tables, () => make(tables));
};

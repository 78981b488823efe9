import { join } from 'node:path';
import type { Sections } from '#generated/tables';
import { SERVER_TABLE, TABLES } from '../../src/tables/names';
import { load } from '../load.mjs';
import { type Formula, type Read, textOf } from './formula';
import { listPlaces, type Place, type Row, readSheet, type Sheet } from './sheets';

export interface Section {
  readonly columns: readonly string[];
  readonly rows: readonly Row[];
}

export interface Fault {
  readonly table: string;
  readonly text: string;
}

export interface Data {
  /** The rows by address: "Pet.items", "Activities.109.tier". */
  readonly sections: ReadonlyMap<string, Section>;
  /** The columns that root elements, activities and sections have themselves: "Pet", "Activities.109", "Funds.level". */
  readonly settings: ReadonlyMap<string, Section>;
  /** What could not be read, and was left out. */
  readonly faults: readonly Fault[];
}

interface Part extends Place {
  readonly source: Sheet | Formula;
}

const tables = new Set<string>([...TABLES, SERVER_TABLE]);

const isFormula = (value: unknown): value is Formula => typeof value === 'function';

const open = async (folder: string, place: Place): Promise<Part> => {
  const { file, table } = place;
  if (!tables.has(table)) throw new Error(`${file}: there is no table ${table}`);
  if (file.endsWith('.tsv')) return { ...place, source: await readSheet(folder, file) };
  const { default: formula } = await load(join(folder, file));
  if (!isFormula(formula)) throw new Error(`${file}: exports no formula`);
  return { ...place, source: formula };
};

/** A section's own file comes before what formulas and features add. */
const byPlace = (a: Part, b: Part) => a.feature.localeCompare(b.feature) || Number(isFormula(a.source)) - Number(isFormula(b.source));

const toSheet = (file: string, made: ReturnType<Formula>): Sheet => ({
  file,
  columns: Object.keys(made[0] ?? {}),
  rows: made.map(row => Object.fromEntries(Object.entries(row).map(([column, value]) => [column, textOf(value)]))),
  faults: [],
});

/** Features add rows with all columns of the section, and may bring more. */
const missingColumns = (sheet: Sheet, [own]: readonly Sheet[]) => own?.columns.filter(column => !sheet.columns.includes(column)) ?? [];

/** The settings of a section or activity may be missing as long as its rows are; a table's own may not. */
const joinSettings = (address: string, sheets: readonly Sheet[]): Section => {
  const settings: Record<string, string> = {};
  for (const { file, columns, rows } of sheets) {
    if (rows.length > 1 || (rows.length === 0 && !address.includes('.')))
      throw new Error(`${file}: settings are one row, not ${rows.length}`);
    const twice = columns.find(column => column in settings);
    if (twice) throw new Error(`${file}: another file has ${twice} too`);
    Object.assign(settings, rows[0]);
  }
  return { columns: sheets.flatMap(sheet => sheet.columns), rows: Object.keys(settings).length ? [settings] : [] };
};

/** The row types are made from the same headers. */
const areRowsOf = <S extends keyof Sections>(_section: S, rows: readonly object[]): rows is readonly Sections[S][] => Array.isArray(rows);

/** Reads the whole data folder. What has a fault is named and left out, the rest stands. */
export const readData = async (folder: string): Promise<Data> => {
  const faults: Fault[] = [];
  const tell = (table: string, fault: unknown) => void faults.push({ table, text: fault instanceof Error ? fault.message : String(fault) });

  const parts: Part[] = [];
  for (const place of await listPlaces(folder)) {
    await open(folder, place).then(
      part => parts.push(part),
      (error: unknown) => tell(place.table, error),
    );
  }
  parts.sort(byPlace);

  const sheetsAt = (address: string, settings: boolean): Sheet[] => {
    const sheets: Sheet[] = [];
    for (const { table, file, source, ...place } of parts) {
      if (place.address !== address || place.settings !== settings) continue;
      try {
        const sheet = isFormula(source) ? toSheet(file, source(read)) : source;
        const missing = settings ? [] : missingColumns(sheet, sheets);
        if (missing.length) throw new Error(`${file}: lacks ${missing.join(', ')}`);
        for (const fault of sheet.faults) tell(table, fault);
        sheets.push(sheet);
      } catch (error) {
        tell(table, error);
      }
    }
    return sheets;
  };

  // Formulas read other sections, so each is put together when it is first asked for.
  const sections = new Map<string, Section | 'being made'>();
  const sectionAt = (address: string): Section => {
    const known = sections.get(address);
    if (known === 'being made') throw new Error(`${address}: its formula needs its own rows`);
    if (known) return known;
    sections.set(address, 'being made');
    const sheets = sheetsAt(address, false);
    const section = { columns: [...new Set(sheets.flatMap(sheet => sheet.columns))], rows: sheets.flatMap(sheet => sheet.rows) };
    sections.set(address, section);
    return section;
  };
  const read: Read = section => {
    const { rows } = sectionAt(section);
    return areRowsOf(section, rows) ? rows : [];
  };

  const settings = new Map<string, Section>();
  for (const { table, address, settings: isSettings } of parts) {
    if (!isSettings) sectionAt(address);
    else if (!settings.has(address)) {
      try {
        settings.set(address, joinSettings(address, sheetsAt(address, true)));
      } catch (error) {
        tell(table, error);
      }
    }
  }
  return { sections: new Map([...sections.keys()].sort().map(address => [address, sectionAt(address)])), settings, faults };
};

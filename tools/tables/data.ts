import { join } from 'node:path';
import type { Sections } from '#generated/tables';
import { load } from '../load.mjs';
import { type Formula, type Read, textOf } from './formula';
import { listFiles, type Place, placeOf, type Row, readSheet, type Sheet } from './sheets';

export interface Section {
  readonly columns: readonly string[];
  readonly rows: readonly Row[];
}

export interface Data {
  /** The rows by address: "Pet.items", "Activities.109.tier". */
  readonly sections: ReadonlyMap<string, Section>;
  /** The columns that root elements, activities and sections have themselves: "Pet", "Activities.109", "Funds.level". */
  readonly settings: ReadonlyMap<string, Section>;
  /** What could not be read, one fault a line. */
  readonly faults: readonly string[];
}

interface Part extends Place {
  readonly read: () => Sheet;
  /** By a formula. */
  readonly made: boolean;
}

/** Features add rows with all columns of the section, and may bring more. */
const joinRows = (sheets: readonly Sheet[]): Section => {
  const own = sheets[0]?.columns ?? [];
  for (const { file, columns } of sheets) {
    const missing = own.filter(column => !columns.includes(column));
    if (missing.length) throw new Error(`${file}: lacks ${missing.join(', ')}`);
  }
  return { columns: [...new Set(sheets.flatMap(sheet => sheet.columns))], rows: sheets.flatMap(sheet => sheet.rows) };
};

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

const sheetOf = (file: string, made: ReturnType<Formula>): Sheet => ({
  file,
  columns: Object.keys(made[0] ?? {}),
  rows: made.map(row => Object.fromEntries(Object.entries(row).map(([column, value]) => [column, textOf(value)]))),
});

const isFormula = (value: unknown): value is Formula => typeof value === 'function';

/** The row types are made from the same headers. */
const areRowsOf = <S extends keyof Sections>(_section: S, rows: readonly object[]): rows is readonly Sections[S][] => Array.isArray(rows);

/** A section's own file comes before what features and formulas add. */
const byPlace = (a: Part, b: Part) => a.feature.localeCompare(b.feature) || Number(a.made) - Number(b.made);

/** Reads the whole data folder. A section with a fault is named and counts as empty, the others stand. */
export const readData = async (folder: string): Promise<Data> => {
  const faults: string[] = [];
  const tell = (error: unknown) => void faults.push(error instanceof Error ? error.message : String(error));

  const open = async (file: string): Promise<() => Sheet> => {
    if (file.endsWith('.tsv')) {
      const sheet = await readSheet(folder, file);
      return () => sheet;
    }
    const { default: formula } = await load(join(folder, file));
    if (!isFormula(formula)) throw new Error(`${file}: exports no formula`);
    return () => sheetOf(file, formula(read));
  };
  const parts: Part[] = [];
  for (const file of await listFiles(folder)) {
    const place = placeOf(file);
    if (place) await open(file).then(read => parts.push({ ...place, read, made: file.endsWith('.ts') }), tell);
  }
  parts.sort(byPlace);

  // Formulas read other sections, so each is put together when it is first asked for.
  const sections = new Map<string, Section | 'being made'>();
  const sectionOf = (address: string): Section => {
    const known = sections.get(address);
    if (known === 'being made') throw new Error(`${address}: its formula needs its own rows`);
    if (known) return known;
    sections.set(address, 'being made');
    let section: Section = { columns: [], rows: [] };
    try {
      section = joinRows(parts.filter(part => !part.settings && part.address === address).map(part => part.read()));
    } catch (error) {
      tell(error);
    }
    sections.set(address, section);
    return section;
  };
  const read: Read = section => {
    const { rows } = sectionOf(section);
    return areRowsOf(section, rows) ? rows : [];
  };

  const addresses = (settings: boolean) => [...new Set(parts.filter(part => part.settings === settings).map(part => part.address))];
  const settings = new Map<string, Section>();
  for (const address of addresses(true)) {
    try {
      settings.set(
        address,
        joinSettings(
          address,
          parts.filter(part => part.settings && part.address === address).map(part => part.read()),
        ),
      );
    } catch (error) {
      tell(error);
    }
  }
  return { sections: new Map(addresses(false).map(address => [address, sectionOf(address)])), settings, faults };
};

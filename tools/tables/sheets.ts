import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';

export type Row = Readonly<Record<string, string>>;

/** One file of rows. A line that does not fit is left out and named. */
export interface Sheet {
  readonly file: string;
  readonly columns: readonly string[];
  readonly rows: readonly Row[];
  readonly faults: readonly string[];
}

const parseSheet = (file: string, text: string): Sheet => {
  const lines = text.replace(/^\uFEFF/, '').split(/\r?\n/);
  const columns = lines[0]?.split('\t') ?? [];
  const rows: Row[] = [];
  const faults = columns
    .filter((column, index) => column === '' || columns.indexOf(column) !== index)
    .map(column => `${file}: two columns are named "${column}", or one has no name`);
  for (const [index, line] of lines.entries()) {
    if (index === 0 || line === '') continue;
    const cells = line.split('\t');
    if (cells.length === columns.length) rows.push(Object.fromEntries(columns.map((column, place) => [column, cells[place] ?? ''])));
    else faults.push(`${file}: line ${index + 1} has ${cells.length} cells for ${columns.length} columns`);
  }
  return { file, columns, rows, faults };
};

export const readSheet = async (folder: string, file: string) => parseSheet(file, await readFile(join(folder, file), 'utf8'));

/** What a file of the data folder holds: rows of a section ("Pay.gift"), or the settings of a table ("Pay") or a section ("Funds.level"). */
export interface Place {
  readonly file: string;
  readonly table: string;
  readonly address: string;
  readonly settings: boolean;
  /** Who adds these rows to the section: the last part of "Pay.gift.cards.tsv"; "" for the section's own file. */
  readonly feature: string;
}

/** Files that say what has to hold in the tables. Features may have their own, like "references.cards.tsv". */
const RULES = ['references', 'keys'] as const;

export const readRules = async (folder: string, name: (typeof RULES)[number]): Promise<readonly Row[]> => {
  const files = (await readdir(folder)).filter(file => file.startsWith(`${name}.`));
  const sheets = await Promise.all(files.map(file => readSheet(folder, file)));
  return sheets.flatMap(sheet => sheet.rows);
};

const placeOf = (file: string): Place => {
  const [table = '', ...parts] = file.split('.').slice(0, -1);
  const owner = /^\d+$/.test(parts[0] ?? '') ? parts.shift() : undefined;
  const section = parts[0] === 'root' ? undefined : parts.shift();
  const settings = parts[0] === 'root';
  if (settings) parts.shift();
  return { file, table, address: [table, owner, section].filter(part => part !== undefined).join('.'), settings, feature: parts.join('.') };
};

/** The files that make up the tables, and where they belong. */
export const listPlaces = async (folder: string): Promise<Place[]> => {
  const files = (await readdir(folder)).filter(file => /\.tsv?$/.test(file) && !file.endsWith('.test.ts'));
  return files.filter(file => !RULES.some(name => file.startsWith(`${name}.`))).map(placeOf);
};

import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';

export type Row = Readonly<Record<string, string>>;

/** One file of rows: a section, a feature's part of a section, or the settings of a table or section. */
export interface Sheet {
  readonly file: string;
  readonly columns: readonly string[];
  readonly rows: readonly Row[];
}

export const parseSheet = (file: string, text: string): Sheet => {
  const lines = text
    .replace(/^\uFEFF/, '')
    .split(/\r?\n/)
    .filter(line => line !== '');
  const columns = lines[0]?.split('\t') ?? [];
  const twice = columns.find((column, index) => columns.indexOf(column) !== index);
  if (twice !== undefined) throw new Error(`${file}: two columns are named ${twice || 'nothing'}`);
  const rows = lines.slice(1).map((line, index) => {
    const cells = line.split('\t');
    if (cells.length !== columns.length)
      throw new Error(`${file}: row ${index + 1} has ${cells.length} cells for ${columns.length} columns`);
    return Object.fromEntries(columns.map((column, place) => [column, cells[place] ?? '']));
  });
  return { file, columns, rows };
};

export const readSheet = async (folder: string, file: string) => parseSheet(file, await readFile(join(folder, file), 'utf8'));

/** What a file of the data folder holds: rows of a section ("Pay.gift"), or the settings of a table ("Pay") or a section ("Funds.level"). */
export interface Place {
  readonly address: string;
  readonly settings: boolean;
  /** Who adds these rows to the section: the last part of "Pay.gift.cards.tsv"; "" for the section's own file. */
  readonly feature: string;
}

/** Undefined for files that belong to no table: their names have no second part. */
export const placeOf = (file: string): Place | undefined => {
  const [table = '', ...parts] = file.split('.').slice(0, -1);
  const owner = /^\d+$/.test(parts[0] ?? '') ? parts.shift() : undefined;
  const section = parts.shift();
  if (section === undefined) return undefined;
  const settings = section === 'root' || parts[0] === 'root';
  if (section !== 'root' && settings) parts.shift();
  const address = [table, owner, section === 'root' ? undefined : section].filter(part => part !== undefined).join('.');
  return { address, settings, feature: parts.join('.') };
};

export const listFiles = async (folder: string) =>
  (await readdir(folder)).filter(file => /\.tsv?$/.test(file) && !file.endsWith('.test.ts'));

import { SERVER_TABLE, TABLES } from '../../src/tables/names';
import { load } from '../load.mjs';
import type { Output, Step } from '../step';
import { checkKeys, checkReferences } from '../tables/check';
import { type Fault, readData } from '../tables/data';
import { readRules } from '../tables/sheets';
import { toDocument, toTypes } from '../tables/write';

const FOLDER = 'data';
const TYPES = 'generated/tables.ts';
const files = [
  ...TABLES.map(table => ({ table, path: `assets/data/${table}.json` })),
  { table: SERVER_TABLE, path: 'server/Server.json' },
] as const;

const summary = (lines: readonly string[]) =>
  [...lines.slice(0, 60), ...(lines.length > 60 ? [`… ${lines.length} faults in all`] : [])].join('\n');

const isNames = (value: unknown): value is readonly string[] => Array.isArray(value);

/** Every picture that can be drawn; while the art does not load, pictures are not checked. */
const readPictures = async (): Promise<ReadonlySet<string> | undefined> => {
  const { pictureNames } = await load('art/index.ts').catch(() => ({ pictureNames: undefined }));
  return isNames(pictureNames) ? new Set(pictureNames) : undefined;
};

/** What has a fault keeps its last good result, so that it stops nobody who works on another table. */
const isBuilt = (output: Output, path: string) =>
  output.read(path).then(
    () => true,
    () => false,
  );

/** Joins the files in data/ into the documents that client and server load, and makes the types of their rows. */
export const step: Step = {
  name: 'tables',
  reads: [FOLDER, 'tools/tables', 'src/tables/document.ts', 'src/tables/names.ts'],
  async run(output) {
    const [data, references, keys, pictures] = await Promise.all([
      readData(FOLDER),
      readRules(FOLDER, 'references'),
      readRules(FOLDER, 'keys'),
      readPictures(),
    ]);
    const faults: Fault[] = [...data.faults, ...checkReferences(data, references, pictures), ...checkKeys(data, keys)];
    const faulty = new Set(faults.map(fault => fault.table));
    if (!data.faults.length || !(await isBuilt(output, TYPES))) await output.write(TYPES, toTypes(data));
    for (const { table, path } of files) {
      if (!faulty.has(table) || !(await isBuilt(output, path))) await output.write(path, JSON.stringify(toDocument(data, table)));
    }
    if (faults.length) throw new Error(summary(faults.map(fault => fault.text)));
    return pictures ? [] : ['the art does not load, so no picture was checked'];
  },
};

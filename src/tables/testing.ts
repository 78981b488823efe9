import { readFileSync } from 'node:fs';
import type { Child, TableDocument } from './document';
import { accessors } from './index';

const known = new Map<string, TableDocument>();

/** The documents that the build has made. */
export const builtTable = (table: string): TableDocument => {
  const document = known.get(table) ?? JSON.parse(readFileSync(`build/assets/data/${table}.json`, 'utf8'));
  known.set(table, document);
  return document;
};

type Rows = Readonly<Record<string, readonly Readonly<Record<string, string>>[]>>;

/** Documents with only the given sections, each a list of rows; everything else is empty. */
export const smallDocuments =
  (sections: Rows) =>
  (table: string): TableDocument => {
    const root: Record<string, readonly Child[]> = {};
    for (const [address, rows] of Object.entries(sections)) {
      const [of, section] = address.split('.');
      if (of === table) root[`_${section}`] = [{ _item: rows }];
    }
    return { _root: [Object.keys(root).length ? root : []] };
  };

export const smallTables = (sections: Rows) => accessors(smallDocuments(sections));

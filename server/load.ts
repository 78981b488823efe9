import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { TableDocument } from '../src/tables/document';
import type { Source } from '../src/tables/reader';

/** The tables and the message schema as the build made them. */
export const loadBuild = (folder = 'build'): { readonly schema: Uint8Array; readonly tables: Source } => {
  const documents = new Map<string, TableDocument>();
  for (const part of ['assets/data', 'server']) {
    for (const file of readdirSync(join(folder, part))) {
      if (file.endsWith('.json')) documents.set(file.slice(0, -5), JSON.parse(readFileSync(join(folder, part, file), 'utf8')));
    }
  }
  return {
    schema: readFileSync(join(folder, 'assets/proto/sp.bin')),
    tables: name => {
      const document = documents.get(name);
      if (!document) throw new Error(`there is no table "${name}"`);
      return document;
    },
  };
};

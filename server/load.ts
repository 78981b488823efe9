import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { TableDocument } from '../src/tables/document';
import type { Source } from '../src/tables/reader';

interface Build {
  readonly schema: Uint8Array;
  readonly tables: Source;
  /** A client for tests signs its payment notices by this key. */
  readonly noticeKey: string | undefined;
}

const readNoticeKey = (file: string): string | undefined => {
  const settings: { readonly isTest?: boolean; readonly payKey?: string } = JSON.parse(readFileSync(file, 'utf8'));
  return settings.isTest ? settings.payKey : undefined;
};

/** The tables, the message schema and the client's settings as the build made them. */
export const loadBuild = (folder = 'build'): Build => {
  const documents = new Map<string, TableDocument>();
  for (const part of ['assets/data', 'server']) {
    for (const file of readdirSync(join(folder, part))) {
      if (file.endsWith('.json')) documents.set(file.slice(0, -5), JSON.parse(readFileSync(join(folder, part, file), 'utf8')));
    }
  }
  return {
    schema: readFileSync(join(folder, 'assets/proto/sp.bin')),
    noticeKey: readNoticeKey(join(folder, 'assets/settings.json')),
    tables: name => {
      const document = documents.get(name);
      if (!document) throw new Error(`there is no table "${name}"`);
      return document;
    },
  };
};

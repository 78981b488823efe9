import { ResourceManager } from '../foundation/ResourceManager';
import { accessors } from '../tables';
import type { TableDocument } from '../tables/document';
import type { Source } from '../tables/reader';

/** The first screen has loaded all tables; tests may read them from elsewhere. */
let source: Source = table => {
  const document: TableDocument | undefined = ResourceManager.getResource_Data(table);
  if (!document) throw new Error(`the table ${table} is read before it is loaded`);
  return document;
};

/** The configuration tables, the same for everybody. Rows are shared: nobody writes to them. Screens ask `LocaleData`, which knows the player too. */
export const tables = accessors(table => source(table));

/** Has the documents read from elsewhere. */
export const attach = (documents: Source): void => {
  source = documents;
};

import { TABLES } from '../../src/tables/names';
import type { Step } from '../step';
import { readData } from '../tables/data';
import { toDocument, toTypes } from '../tables/write';

/** Joins the files in data/ into the documents that client and server load. */
export const step: Step = {
  name: 'tables',
  reads: ['data', 'tools/tables', 'src/tables/document.ts', 'src/tables/names.ts'],
  async run(output) {
    const data = await readData('data');
    if (data.faults.length) throw new Error(data.faults.join('\n'));
    await output.write('generated/tables.ts', toTypes(data));
    for (const table of TABLES) await output.write(`assets/data/${table}.json`, JSON.stringify(toDocument(data, table)));
    await output.write('server/Server.json', JSON.stringify(toDocument(data, 'Server')));
    return [];
  },
};

/*
 * Joins the .sproto files of schema/ into one text, parses it once and writes three results: the
 * compiled binary, the message types and the request rules. The files keep one sorted order
 * throughout, because a line reported for the joined text is traced back by walking them in that
 * order. A parse error ends the run before anything is written.
 */
import { readdir, readFile } from 'node:fs/promises';
import { parseSchema, SprotoError } from '../../src/sproto/index';
import { listRequired, printTypes } from '../schema/types';
import type { Step } from '../step';

const readSchema = async () => {
  const files = (await readdir('schema')).filter(file => file.endsWith('.sproto')).sort();
  return Promise.all(files.map(async file => ({ file, text: await readFile(`schema/${file}`, 'utf8') })));
};

/** All files are one schema; an error names the file and its line. */
const parseFiles = (files: readonly { readonly file: string; readonly text: string }[]) => {
  try {
    return parseSchema(files.map(({ text }) => text).join('\n'));
  } catch (error) {
    if (!(error instanceof SprotoError)) throw error;
    // Without a line in the message this is NaN, which fails each comparison below, so the
    // original error is thrown again.
    let line = Number(/^schema line (\d+)/.exec(error.message)?.[1]);
    for (const { file, text } of files) {
      const length = text.split('\n').length;
      if (line <= length) throw new Error(error.message.replace(/^schema line \d+/, `schema/${file}:${line}`));
      line -= length;
    }
    throw error;
  }
};

/** The messages: the binary schema that client and server load, and the types of everything that travels. */
export const step: Step = {
  name: 'schema',
  reads: ['schema', 'src/sproto', 'tools/schema'],
  async run(output) {
    const files = await readSchema();
    const { model, compiled } = parseFiles(files);
    // Takes names that start a line and are followed by a number and a brace; without debug.sproto
    // the set is empty.
    const debug = new Set(files.find(({ file }) => file === 'debug.sproto')?.text.match(/^\w+(?= \d+ \{)/gm));
    const rules = model.messages
      .filter(({ response }) => response !== null)
      .map(({ name, request }) => `  ${name}: { required: ${JSON.stringify(listRequired(model, request))}, debug: ${debug.has(name)} },`);
    await output.write('assets/proto/sp.bin', compiled);
    await output.write('generated/messages.ts', printTypes(model));
    await output.write(
      'generated/requestRules.ts',
      `// Made from schema/ by the build.
import type { RequestName } from './messages';

/** What each request must hold, and whether only a server for tests answers it. */
export const requestRules: Readonly<Record<RequestName, { readonly required: readonly string[]; readonly debug: boolean }>> = {
${rules.join('\n')}
};
`,
    );
    return [];
  },
};

import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { viewPlaces } from '../../src/vocabulary/views';
import type { Step } from '../step';

/** Exports found in the sources of a folder, by name, each with the path to import it from. */
const exportsOf = async (folder: string, pattern: RegExp): Promise<readonly (readonly [name: string, path: string])[]> => {
  const files = (await readdir(folder, { recursive: true })).filter(file => /\.ts$/.test(file) && !/\.(test|ui|testing)\.ts$/.test(file));
  const found = await Promise.all(
    files.map(async file => {
      const path = join(folder, file).replaceAll('\\', '/');
      const text = await readFile(path, 'utf8');
      return [...text.matchAll(pattern)].map(([, name = '']) => [name, `../../${path.slice(0, -3)}`] as const);
    }),
  );
  return found.flat().sort(([a], [b]) => (a < b ? -1 : 1));
};

const listed = (entries: readonly (readonly [string, string])[]) => ({
  imports: entries.map(([name, path]) => `import { ${name} } from '${path}';\n`).join(''),
  names: entries.map(([name]) => `  ${name},\n`).join(''),
});

/** What a feature of the server exports, by the function that makes it: `server/player/hooks.ts` tells what each is for. */
const makers = {
  handlers: 'handlers',
  sellers: 'seller',
  counters: 'counter',
  newDays: 'newDay',
  newPhases: 'newPhase',
  handouts: 'handout',
  watchers: 'watcher',
  openers: 'opener',
  keepers: 'keeper',
  suppliers: 'supplier',
  pledges: 'pledge',
  seasons: 'season',
  festivals: 'festival',
} as const;

/** What exists says so itself: a class named like a view is that view, and what `handlers(…)` makes is a feature of the server. */
export const step: Step = {
  name: 'lists',
  reads: ['src', 'server/features'],
  async run(output) {
    const views = (await exportsOf('src', /^export class (\w+)/gm)).filter(([name]) => viewPlaces.has(name));
    const first = views.filter(([, path]) => path.includes('/src/foundation/'));
    const lists = await Promise.all(
      Object.entries(makers).map(async ([list, maker]) => {
        const { imports, names } = listed(await exportsOf('server/features', new RegExp(`^export const (\\w+) = ${maker}\\(`, 'gm')));
        // Handlers keep their names, by which the server tells who answers a request twice.
        const [open, close] = list === 'handlers' ? '{}' : '[]';
        return { imports, text: `  ${list}: ${open}\n${names}  ${close},\n` };
      }),
    );
    const imports = lists.map(list => list.imports).join('');
    for (const [list, classes] of Object.entries({ views, firstViews: first })) {
      const { imports, names } = listed(classes);
      await output.write(`generated/${list}.ts`, `${imports}\nexport const ${list} = {\n${names}};\n`);
    }
    await output.write('generated/features.ts', `${imports}\nexport const features = {\n${lists.map(({ text }) => text).join('')}};\n`);
    return [];
  },
};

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

/** What a feature of the server exports, by the function that makes it: `server/player/hooks.ts` tells what each is for. */
const makers = {
  handlers: 'handlers',
  sellers: 'seller',
  counters: 'counter',
  newDays: 'newDay',
  newPhases: '(?:newPhase|course)',
  handouts: 'handout',
  watchers: 'watcher',
  openers: 'opener',
  keepers: 'keeper',
  suppliers: 'supplier',
  seasons: 'season',
  festivals: 'festival',
} as const;

/** Two features may call something by the same name: each is taken from its own file. */
const listFeatures = async (): Promise<string> => {
  const lists = await Promise.all(
    Object.entries(makers).map(
      async ([list, maker]) => [list, await exportsOf('server/features', new RegExp(`^export const (\\w+) = ${maker}\\(`, 'gm'))] as const,
    ),
  );
  const files = [...new Set(lists.flatMap(([, found]) => found.map(([, path]) => path)))];
  const imports = files.map((path, index) => `import * as file${index} from '${path}';\n`).join('');
  const texts = lists.map(([list, found]) => {
    const entries = found.map(([name, path]) => `    file${files.indexOf(path)}.${name},\n`).join('');
    return `  ${list}: [\n${entries}  ],\n`;
  });
  return `${imports}\nexport const features = {\n${texts.join('')}};\n`;
};

/** What exists says so itself: a class named like a view is that view, and what `handlers(…)` makes is a feature of the server. */
export const step: Step = {
  name: 'lists',
  reads: ['src', 'server/features'],
  async run(output) {
    const classes = (await exportsOf('src', /^export class (\w+)/gm)).filter(([name]) => viewPlaces.has(name));
    const first = classes.filter(([, path]) => /\/src\/(start|shared)\//.test(path));
    for (const [list, views] of Object.entries({ views: classes, firstViews: first })) {
      const imports = views.map(([name, path]) => `import { ${name} } from '${path}';\n`).join('');
      const names = views.map(([name]) => `  ${name},\n`).join('');
      await output.write(`generated/${list}.ts`, `${imports}\nexport const ${list} = {\n${names}};\n`);
    }
    await output.write('generated/features.ts', await listFeatures());
    return [];
  },
};

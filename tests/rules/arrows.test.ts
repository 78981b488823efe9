import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';
import { expect, test } from 'vitest';

const root = resolve(import.meta.dirname, '../..');
const features = ['hub', 'screens', 'growth', 'collections', 'clan', 'challenges', 'crossserver', 'activities', 'payments'];
const platform = ['engine', 'kit', 'skeleton', 'sproto', 'tables', 'vocabulary'];

/** Which folders each folder may import from, apart from itself. Imports of types alone are free. */
const allowed: Record<string, readonly string[]> = {
  'src/engine': [],
  'src/sproto': [],
  'src/tables': [],
  'src/vocabulary': [],
  'src/skeleton': ['engine'],
  'src/kit': ['engine', 'skeleton'],
  'src/foundation': [...platform, 'state'],
  'src/state': [...platform, 'foundation'],
  ...Object.fromEntries(features.map(name => [`src/${name}`, [...platform, 'foundation', 'state']])),
  server: ['sproto', 'tables', 'vocabulary'],
};

const sources = (folder: string): string[] =>
  readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })
    .filter(file => file.endsWith('.ts') && !file.endsWith('.test.ts') && !file.endsWith('.ui.ts'))
    .map(file => join(folder, file));

const valueImports = (file: string): string[] =>
  [...readFileSync(join(root, file), 'utf8').matchAll(/^(?:import|export)\s+(?!type\b)(?:[^'";]*?\sfrom\s+)?'([^']+)'/gm)].map(
    match => match[1] ?? '',
  );

test.each(Object.entries(allowed))('%s knows only those below it', (folder, known) => {
  const wrong = sources(folder).flatMap(file =>
    valueImports(file)
      .filter(path => path.startsWith('.'))
      .map(path => relative(root, resolve(root, dirname(file), path)))
      .filter(target => ![folder, ...known.map(name => `src/${name}`)].some(place => `${target}/`.startsWith(`${place}/`)))
      .map(target => `${file} imports ${target}`),
  );
  expect(wrong).toEqual([]);
});

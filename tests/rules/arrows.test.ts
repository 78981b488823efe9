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

/** Where the relative imports of a file lead, as paths from the root. */
const targets = (file: string): string[] =>
  valueImports(file)
    .filter(path => path.startsWith('.'))
    .map(path => relative(root, resolve(root, dirname(file), path)));

test.each(Object.entries(allowed))('%s knows only those below it', (folder, known) => {
  const wrong = sources(folder).flatMap(file =>
    targets(file)
      .filter(target => ![folder, ...known.map(name => `src/${name}`)].some(place => `${target}/`.startsWith(`${place}/`)))
      .map(target => `${file} imports ${target}`),
  );
  expect(wrong).toEqual([]);
});

test('no screen keeps to itself how it draws itself anew', () => {
  const hidden = sources('src').filter(file => {
    const text = readFileSync(join(root, file), 'utf8');
    return /^export .*class \w+ extends \w*(?:View|ViewLayer)</m.test(text) && text.includes(' #redraw(');
  });
  expect(hidden).toEqual([]);
});

/** The server's layers, from the ground up. Whatever lies in no folder starts it, and stands above all. */
const layers = ['core', 'battle', 'player', 'features', 'services'];
const placeOf = (path: string): string => /^server\/(features\/\w+|\w+)\//.exec(path)?.[1] ?? 'start';
const heightOf = (place: string): number => (place === 'start' ? layers.length : layers.findIndex(layer => place.startsWith(layer)));
/** The list of all features, which the build makes. */
const gathered = "from '#generated/features'";

test('each layer of the server knows those below it, and no feature another one', () => {
  const wrong = sources('server')
    .filter(file => placeOf(file) !== 'start' && !file.endsWith('testing.ts'))
    .flatMap(file => {
      const own = placeOf(file);
      const above = targets(file).filter(
        target => target.startsWith('server/') && placeOf(target) !== own && heightOf(placeOf(target)) >= heightOf(own),
      );
      const all = readFileSync(join(root, file), 'utf8').includes(gathered) ? [...above, 'all features'] : above;
      return all.map(target => `${file} imports ${target}`);
    });
  expect(wrong).toEqual([]);
});

test('no file of the server needs itself to be loaded', () => {
  const files = new Set(sources('server'));
  const done = new Set<string>();
  const circleFrom = (file: string, way: readonly string[]): readonly string[] | undefined => {
    if (way.includes(file)) return [...way.slice(way.indexOf(file)), file];
    if (done.has(file)) return undefined;
    for (const target of targets(file)) {
      const circle = files.has(`${target}.ts`) ? circleFrom(`${target}.ts`, [...way, file]) : undefined;
      if (circle) return circle;
    }
    done.add(file);
    return undefined;
  };
  expect([...files].map(file => circleFrom(file, [])).find(Boolean)).toBeUndefined();
});

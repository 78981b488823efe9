import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';
import { expect, test } from 'vitest';

const root = resolve(import.meta.dirname, '../..');
const features = ['hub', 'screens', 'growth', 'collections', 'clan', 'challenges', 'crossserver', 'activities', 'payments'];
const platform = ['engine', 'kit', 'skeleton', 'sproto', 'tables', 'vocabulary'];

const ground = [...platform, 'foundation'];

/** Which folders each folder may import from, apart from itself: those below it. */
const allowed: Record<string, readonly string[]> = {
  'src/engine': [],
  'src/sproto': [],
  'src/tables': ['vocabulary'],
  'src/vocabulary': [],
  'src/skeleton': ['engine'],
  'src/kit': ['engine', 'skeleton'],
  'src/foundation': platform,
  'src/state': ground,
  'src/shared': [...ground, 'state'],
  ...Object.fromEntries(['start', ...features].map(name => [`src/${name}`, [...ground, 'state', 'shared']])),
  server: ['sproto', 'tables', 'vocabulary'],
};

/**
 * They name types of what stands above or beside them, and nothing else of it: all views, to check whoever opens or asks one;
 * the hub's buttons, which the tutorial shows; the sockets of a client that plays in the same process.
 */
const typed = ['src/foundation/views.ts', 'src/state/red/ask.ts', 'src/screens/guide/welcome.ts', 'server/memory.ts', 'server/testing.ts'];

const sources = (folder: string): string[] =>
  readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })
    .filter(file => file.endsWith('.ts') && !file.endsWith('.test.ts') && !file.endsWith('.ui.ts'))
    .map(file => join(folder, file));

const values = /^(?:import|export)\s+(?!type\b)(?:[^'";]*?\sfrom\s+)?'([^']+)'/gm;
const valuesAndTypes = /(?:^(?:import|export)\s+(?:[^'";]*?\sfrom\s+)?|\bimport\()'([^']+)'/gm;

/** Where the relative imports of a file lead, as paths from the root. */
const targets = (file: string, imports = typed.includes(file) ? values : valuesAndTypes): string[] =>
  [...readFileSync(join(root, file), 'utf8').matchAll(imports)]
    .flatMap(([, path]) => (path?.startsWith('.') ? [path] : []))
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
    for (const target of targets(file, values)) {
      const circle = files.has(`${target}.ts`) ? circleFrom(`${target}.ts`, [...way, file]) : undefined;
      if (circle) return circle;
    }
    done.add(file);
    return undefined;
  };
  expect([...files].map(file => circleFrom(file, [])).find(Boolean)).toBeUndefined();
});

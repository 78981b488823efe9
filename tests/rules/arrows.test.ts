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

/** The server's layers, from the ground up. */
const layers = ['core', 'battle', 'player', 'features', 'services'];
const placeOf = (path: string): string => /^server\/(features\/\w+|\w+)\//.exec(path)?.[1] ?? '';
const heightOf = (place: string): number => layers.findIndex(layer => place.startsWith(layer));

/** Who still knows something above him, or another feature. Whatever is turned leaves this list; nothing comes to it. */
const upwards: Record<string, readonly string[]> = {
  'server/core/server.ts': ['features/entrance', 'player', 'services'],
  'server/core/session.ts': ['features/limitedGifts'],
  'server/features/bag/handlers.ts': ['features/isle'],
  'server/features/debug/toolHandlers.ts': ['features/stages'],
  'server/features/entrance/handlers.ts': ['services'],
  'server/features/purchases/handlers.ts': ['features/market', 'features/pass'],
  'server/features/stages/handlers.ts': ['features/limitedGifts', 'features/trial'],
  'server/player/day.ts': ['features/firstPay', 'features/pass', 'features/retainerTrial'],
  'server/player/festivals/kinds.ts': [
    'features/buddies',
    'features/celebration',
    'features/fortune',
    'features/insight',
    'features/rankings',
    'features/reincarnation',
    'features/retainerTrial',
    'features/turntable',
  ],
  'server/player/level.ts': ['features/firstPay', 'features/pass'],
  'server/player/neighbours.ts': ['services'],
  'server/player/rewards.ts': [
    'features/clanSolo',
    'features/clans',
    'features/isle',
    'features/ladder',
    'features/pass',
    'features/siege',
  ],
  'server/player/systems.ts': ['features/agency', 'features/remains'],
  'server/player/tasks.ts': ['features/agency', 'features/rapids'],
};

test('each layer of the server knows those below it, and no feature another one', () => {
  const found = sources('server').flatMap(file => {
    const own = placeOf(file);
    const above = targets(file)
      .map(placeOf)
      .filter(place => own && place && place !== own && heightOf(place) >= heightOf(own));
    return above.length ? [[file, [...new Set(above)].sort()]] : [];
  });
  expect(Object.fromEntries(found)).toEqual(upwards);
});

/**
 * Draws components to PNG files: npm run gallery [PACKAGE[/COMPONENT]] …
 * Without a name it draws all; a path of a layout file draws what is in it. The files lie in build/gallery/.
 * `pictures letter` finds the pictures with that word in their name and draws them on one sheet.
 * `c1=2` or `c1=merge` turns controllers to a page, `1624` shows screens at another height.
 */
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { renderAsync } from '@resvg/resvg-js';
import type { ComponentData } from '../src/kit/data';
import type { DraftedLayout } from '../src/kit/draft';
import { type Compiled, compile } from './layouts/compile';
import { drawPage, load, type Source } from './layouts/draw';
import { fontFiles } from './layouts/fonts';
import { find } from './layouts/pictures';
import { findLayouts, type LayoutFile, readLayouts } from './layouts/read';
import { shelfOf } from './layouts/shelf';

const args = process.argv.slice(2);
const wanted = args.filter(arg => !arg.includes('=') && !/^\d+$/.test(arg));
const pages = args.filter(arg => arg.includes('=')).map(arg => arg.split('='));
const height = Number(args.find(arg => /^\d+$/.test(arg)) ?? 0);
const paths = wanted.filter(name => name.endsWith('.ts'));
const folder = join('build', 'gallery');

/** Only files that speak of a wanted name are loaded. */
const chosen = async (): Promise<readonly LayoutFile[]> => {
  const files = await findLayouts();
  if (!wanted.length) return readLayouts(files);
  if (paths.length) return readLayouts(paths);
  const names = wanted.flatMap(name => name.split('/').slice(-1));
  const texts = await Promise.all(files.map(async file => ({ file, text: await readFile(file, 'utf8') })));
  return readLayouts(
    texts.filter(({ file, text }) => names.some(name => file.includes(name) || text.includes(`'${name}'`))).map(({ file }) => file),
  );
};

const isWanted = ({ package: packageName, name }: DraftedLayout): boolean =>
  !wanted.length || paths.length > 0 || wanted.some(want => want === packageName || want === name || want === `${packageName}/${name}`);

const isShelf = wanted[0] === 'pictures';
const files = isShelf ? [] : await chosen();
for (const { error } of files) if (error) console.error(error);

const compiled = new Map<DraftedLayout, Compiled>();
const components = new Map<string, ComponentData>();
const add = (layout: DraftedLayout): void => {
  if (compiled.has(layout)) return;
  const result = compile(layout, { known: find, samples: true });
  compiled.set(layout, result);
  for (const [name, data] of Object.entries(result.components)) components.set(`ui://${result.package}/${name}`, data);
  for (const other of result.uses) add(other);
};

const layouts = isShelf ? shelfOf(wanted.slice(1)) : [...new Set(files.flatMap(file => file.layouts))].filter(isWanted);
for (const layout of layouts) {
  try {
    add(layout);
  } catch (error) {
    console.error(`${layout.package}/${layout.name}: ${error instanceof Error ? error.stack : error}`);
  }
}

const samples = new Map([...compiled.values()].flatMap(one => [...one.samples]));
const unknown = new Set<string>();
const source: Source = {
  picture: url => {
    const picture = find(url);
    if (url.startsWith('art:') && !picture) unknown.add(url.slice('art:'.length));
    return picture;
  },
  samples: child => samples.get(child),
};
load(components, [...samples.values()].flat().flatMap(Object.values), source);
await Promise.all(
  layouts.map(async layout => {
    const url = `ui://${layout.package}/${layout.name}`;
    const data = components.get(url);
    if (!data) return;
    // Small pieces lie on paper, as most of them do in the game.
    const isScreen = data.height >= 1000;
    const shown = (isScreen && height) || data.height;
    const svg = drawPage(url, components, source, {
      ground: isScreen ? '#35504b' : '#efe5cd',
      pages: Object.fromEntries(pages),
      height: shown,
    });
    await mkdir(join(folder, layout.package), { recursive: true });
    const file = join(folder, layout.package, `${layout.name}.png`);
    const font = { loadSystemFonts: false, fontFiles: Object.values(fontFiles), defaultFontFamily: 'Noto Sans SC' };
    await writeFile(file, (await renderAsync(svg, { font })).asPng());
    console.log(`${file}  ${data.width} × ${shown}`);
  }),
);
for (const { problems } of compiled.values()) for (const problem of problems) console.warn(`! ${problem}`);
if (unknown.size) console.warn(`no recipe: ${[...unknown].join(', ')}`);
if (!layouts.length) console.error(`Nothing is called ${wanted.join(', ')}.`);

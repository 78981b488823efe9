/** Puts layouts and pictures together into the packages that the client loads. */
import { createHash } from 'node:crypto';
import { access, readdir, readFile, rm, stat } from 'node:fs/promises';
import { basename, join, resolve } from 'node:path';
import { addressNames } from '../../art/index';
import { pieces } from '../../art/pieces';
import type { Picture } from '../../art/recipe';
import type { ComponentData, ImageData, PackageData } from '../../src/kit/data';
import type { DraftedLayout } from '../../src/kit/draft';
import { LOGIN_FGUIS, PACKAGE_FGUIS, PRELOAD_FGUIS } from '../../src/vocabulary/constants/resources';
import { viewPlaces } from '../../src/vocabulary/views';
import { packPictures } from '../art/pack';
import type { Output } from '../step';
import { type Compiled, compile } from './compile';
import { lettersOf } from './letters';
import { find, standIn } from './pictures';
import { findLayouts, readLayouts } from './read';

/** The first screen is shown before anything else is loaded, so it shares nothing. */
const alone = 'LyLogo';
const shared = 'CCommon';
const common = new Set(Object.keys(pieces));
const packageNames: readonly string[] = [alone, ...Object.values(PACKAGE_FGUIS)];

/** What one file gave, kept for the day when it is broken. */
interface Kept {
  readonly layouts: readonly Pick<Compiled, 'package' | 'name' | 'components'>[];
}

interface Built {
  readonly files: ReadonlyMap<string, Kept>;
  /** What a player would stumble over, and files that are broken. */
  readonly problems: readonly string[];
  /** Pictures that nobody has drawn yet; a plain plate stands for them. */
  readonly missing: readonly string[];
}

/** Everything that the layout files say now; of a broken one what it said last. */
export const compileAll = async (files: readonly string[], before: Readonly<Record<string, Kept>>): Promise<Built> => {
  const problems: string[] = [];
  const missing: string[] = [];
  const kept = new Map<string, Kept>();
  const done = new Map<string, DraftedLayout>();
  for (const { file, main, layouts, error } of await readLayouts(files)) {
    const last = before[file];
    if (error) {
      problems.push(`${error}${last ? ' (what it said before stays in use)' : ''}`);
      if (last) kept.set(file, last);
      continue;
    }
    const results: Compiled[] = [];
    const add = (layout: DraftedLayout): void => {
      const name = `${layout.package}/${layout.name}`;
      const known = done.get(name);
      if (known && known !== layout) problems.push(`${file}: ${name} is made in another file too`);
      if (known) return;
      done.set(name, layout);
      const result = compile(layout, { known: find });
      results.push(result);
      problems.push(...result.problems);
      missing.push(...result.missing);
      for (const other of result.uses) add(other);
    };
    try {
      for (const layout of layouts) add(layout);
      kept.set(file, { layouts: results.map(slim) });
      if (main) problems.push(...misplaced(file, main));
    } catch (failure) {
      problems.push(`${file}: ${failure instanceof Error ? failure.message : failure}`);
      if (last) kept.set(file, last);
    }
  }
  return { files: kept, problems, missing };
};

/** The view beside a layout opens what the list of views says, so that is what its default export has to be. */
const misplaced = (file: string, main: DraftedLayout): readonly string[] => {
  const view = basename(file, '.ui.ts');
  const place = viewPlaces.get(view);
  if (!place || (place.pkgName === main.package && place.comName === main.name)) return [];
  return [`${file}: the view ${view} shows ${place.pkgName}/${place.comName}, but the default export is ${main.package}/${main.name}`];
};

const slim = ({ package: packageName, name, components }: Compiled): Kept['layouts'][number] => ({
  package: packageName,
  name,
  components,
});

/** Which pictures of layouts each package holds: its own, and in the shared one all that several use. */
const shelve = (texts: ReadonlyMap<string, string>) => {
  const users = new Map<string, Set<string>>();
  for (const [packageName, text] of texts) {
    for (const [, name = ''] of text.matchAll(/"art:([^"]+)"/g)) users.set(name, (users.get(name) ?? new Set()).add(packageName));
  }
  const wanted = (name: string): boolean => [...(users.get(name) ?? [])].filter(one => one !== alone).length > 1;
  // What every screen is made of has its place from the start; the rest moves there when a second package wants it.
  const home = (user: string, name: string): string =>
    user !== alone && (common.has(name.split('@')[0] ?? '') || wanted(name)) ? shared : user;
  const shelves = new Map<string, Map<string, Picture>>(packageNames.map(name => [name, new Map()]));
  for (const [name, packages] of [...users].sort(([one], [other]) => (one < other ? -1 : 1))) {
    const picture = find(name) ?? standIn;
    // What the login shows lies together, and what the hub shows, or a first visit would wait for much that it does not need.
    const isFor = (screens: ReadonlySet<string>): boolean => [...packages].some(user => screens.has(user));
    const early = isFor(LOGIN_FGUIS) ? { shelf: 'login' } : isFor(PRELOAD_FGUIS) ? { shelf: 'hub' } : {};
    for (const user of packages) shelves.get(home(user, name))?.set(inPackage(name), { ...picture, ...early });
  }
  return { shelves, home };
};

/** The pictures that code asks a package for by address. */
const addressedOf = (packageName: string): ReadonlyMap<string, Picture> =>
  new Map([
    ...addressNames(packageName).map((name): [string, Picture] => [name, find(`ui://${packageName}/${name}`) ?? standIn]),
    ...lettersOf(packageName).pictures,
  ]);

/** Recipes have a corner of their own in a package, so that they never meet a name that code asks for. */
const inPackage = (recipe: string): string => `art/${recipe}`;

interface Packed {
  readonly key: string;
  readonly art?: string;
  readonly atlases: readonly string[];
  readonly images: Readonly<Record<string, ImageData>>;
}

/** What the pictures that code asks for are drawn from. While it stays the same, nobody has to ask the art. */
const artKey = async (): Promise<string> => {
  const folders = ['art', 'tools/art', 'data'];
  const files = await Promise.all(
    folders.map(async folder => {
      const entries = await readdir(folder, { recursive: true, withFileTypes: true });
      return entries.filter(entry => entry.isFile()).map(entry => join(entry.parentPath, entry.name));
    }),
  );
  const all = [...files.flat().sort(), 'tools/layouts/letters.ts'];
  const stats = await Promise.all(all.map(file => stat(file)));
  const hash = createHash('sha1');
  all.forEach((file, index) => {
    hash.update(`${file} ${stats[index]?.size} ${stats[index]?.mtimeMs}\n`);
  });
  return hash.digest('hex');
};

const keyOf = (pictures: ReadonlyMap<string, Picture>): string => {
  const hash = createHash('sha1');
  for (const [name, { svg, width, height, slice, scale, part, shelf }] of pictures)
    hash.update(JSON.stringify([name, svg, width, height, slice, scale, part, shelf]));
  return hash.digest('hex');
};

const readJson = async <T>(file: string, otherwise: T): Promise<T> => {
  const text = await readFile(file, 'utf8').catch(() => '');
  return text ? JSON.parse(text) : otherwise;
};

/** Somebody else may have cleared the folder. */
const isThere = async (packed: Packed): Promise<boolean> => {
  const files = packed.atlases.map(file =>
    access(resolve('build/assets', `${file}.webp`))
      .then(() => true)
      .catch(() => false),
  );
  return (await Promise.all(files)).every(Boolean);
};

/** Draws and packs a package's pictures, unless they are the same as last time. */
const pack = async (pictures: ReadonlyMap<string, Picture>, last: Packed | undefined, output: Output): Promise<Packed> => {
  const key = keyOf(pictures);
  if (last?.key === key && (await isThere(last))) return last;
  const { pages, images } = await packPictures(pictures);
  for (const page of pages) await output.write(`assets/${page.file}.webp`, page.bytes);
  return { key, atlases: pages.map(({ file }) => file), images };
};

export const buildPackages = async (output: Output): Promise<Pick<Built, 'problems' | 'missing'>> => {
  const cache = await output.cache();
  const before = await readJson<Record<string, Kept>>(join(cache, 'layouts.json'), {});
  const packed = await readJson<Record<string, Packed>>(join(cache, 'atlases.json'), {});
  const { files, problems, missing } = await compileAll(await findLayouts(), before);

  const components = new Map<string, Record<string, ComponentData>>(packageNames.map(name => [name, {}]));
  const wrong: string[] = [...problems];
  for (const [file, { layouts }] of files) {
    for (const layout of layouts) {
      const own = components.get(layout.package);
      if (own) Object.assign(own, layout.components);
      else wrong.push(`${file}: there is no package ${layout.package}`);
    }
  }
  const texts = new Map([...components].map(([name, own]) => [name, JSON.stringify(own)]));
  const { shelves, home } = shelve(texts);
  const atlases: Record<string, Packed> = {};
  // Two sets of pages: what code asks for changes with the art only, so a new layout does not draw it all again.
  const art = await artKey();
  for (const [name, pictures] of shelves) {
    const last = packed[name];
    const same = last?.art === art && (await isThere(last));
    atlases[name] = same ? last : { ...(await pack(addressedOf(name), last, output)), art };
    atlases[`${name}_art`] = await pack(pictures, packed[`${name}_art`], output);
  }
  await Promise.all(
    [...texts].map(async ([name, text]) => {
      const own = text.replace(/"art:([^"]+)"/g, (_, recipe: string) => JSON.stringify(`ui://${home(name, recipe)}/${inPackage(recipe)}`));
      const data: PackageData = {
        name,
        ...joined(atlases[name], atlases[`${name}_art`]),
        fonts: lettersOf(name).fonts,
        sounds: soundsOf(name),
        components: JSON.parse(own),
      };
      await output.write(`assets/ui/${name}.json`, JSON.stringify(data));
    }),
  );
  await sweep(Object.values(atlases).flatMap(({ atlases: pages }) => pages));
  await output.write('cache/layouts/layouts.json', JSON.stringify(Object.fromEntries(files)));
  await output.write('cache/layouts/atlases.json', JSON.stringify(atlases));
  return { problems: wrong, missing };
};

const joined = (first?: Packed, second?: Packed): Pick<PackageData, 'atlases' | 'images'> => {
  const { atlases = [], images = {} } = first ?? {};
  const further = Object.entries(second?.images ?? {}).map(([name, image]) => [name, { ...image, atlas: image.atlas + atlases.length }]);
  return { atlases: [...atlases, ...(second?.atlases ?? [])], images: { ...images, ...Object.fromEntries(further) } };
};

const soundsOf = (name: string): PackageData['sounds'] => (name === 'CMemory' ? { eft_common_click: 'audio/eft_common_click' } : {});

/** Removes pages that no package has any more. */
const sweep = async (pages: readonly string[]): Promise<void> => {
  const folder = resolve('build/assets/ui');
  const known = new Set(pages.map(page => `${page.slice('ui/'.length)}.webp`));
  for (const file of await readdir(folder)) if (!file.endsWith('.json') && !known.has(file)) await rm(join(folder, file));
};

/** Makes what browsers fetch out of the built assets: a few packs of files that are needed together, and every other file by itself. */
import { createHash } from 'node:crypto';
import { readdir, readFile, rm } from 'node:fs/promises';
import { join } from 'node:path';
import type { Served } from '../src/engine/browser/files';
import { UIPackage } from '../src/kit/UIPackage';
import {
  AUDIO_SOURCE_FGUICOMMOM_CLICK,
  FONT_NAME,
  LOGIN_FGUIS,
  RESOURCE_DIR,
  SPROTO_EMPTY,
  UI_EFF_NAME,
} from '../src/vocabulary/constants/resources';
import { compress } from './compress.mjs';
import type { Output } from './step';

const assets = 'build/assets';
/**
 * The same folder as `served/` in the calls of `output.write`, whose paths start below `build/`;
 * the two must change together.
 */
const target = 'build/served';

/** Pictures, sounds and fonts are as small as they get. */
const isLoose = (name: string): boolean => /\.(json|bin|txt|pack)$/.test(name);

/** `audio/bgm_main.mp3` becomes `audio/bgm_main-0a1b2c3d4e.mp3`. */
const nameFor = (file: string, bytes: Uint8Array): string => {
  // The name depends on the content, so changed bytes get a new name and equal bytes keep theirs.
  // `$&` puts the matched ending back after the digest.
  const digest = createHash('sha1').update(bytes).digest('hex').slice(0, 10);
  return file.replace(/\.\w+$/, `-${digest}$&`);
};

const withoutEnding = (file: string): string => file.replace(/\.\w+$/, '');

/** Which files are needed together, in the order in which the game needs them. What stands in two packs lies in the first. */
const packsOf = async (files: readonly string[]): Promise<ReadonlyMap<string, readonly string[]>> => {
  const packages = files.filter(file => /^ui\/\w+\.json$/.test(file));
  // Packages must be registered before `atlasesOf` is asked about them below.
  for (const file of packages) UIPackage.addPackage(JSON.parse(await readFile(join(assets, file), 'utf8')));
  const brush = `font/first/${FONT_NAME.ART_BIG}`;
  const figure = `${RESOURCE_DIR.SPINE_P}${UI_EFF_NAME.spine_login}/${UI_EFF_NAME.spine_login}`;
  const click = `${RESOURCE_DIR.AUDIO_P}${AUDIO_SOURCE_FGUICOMMOM_CLICK}`;
  // These names have no ending, which is why files go through `withoutEnding` before they are
  // looked up here.
  const login = new Set([...UIPackage.atlasesOf(LOGIN_FGUIS), SPROTO_EMPTY, brush, figure, click]);
  const logo = new Set(UIPackage.atlasesOf(['LyLogo']));
  // The brush font also lies in `font/first/`; without the exception the logo pack, being first,
  // would take it from the login pack.
  const isFirst = (file: string): boolean =>
    /^(index|settings|font\/\w+|ui\/LyLogo)\.json$|^font\/first\//.test(file) && !file.startsWith(brush);
  return new Map([
    ['logo', files.filter(file => isFirst(file) || logo.has(withoutEnding(file)))],
    ['login', files.filter(file => login.has(withoutEnding(file)))],
    ['game', files.filter(file => /^data\/|^proto\/|^ui\/\w+\.json$/.test(file))],
  ]);
};

/**
 * Before the first build there is no index, which counts as a release without files.
 */
const readServed = async (): Promise<Served> =>
  JSON.parse(await readFile(join(target, 'index.json'), 'utf8').catch(() => '{"packs":[],"names":{}}'));
const namesIn = ({ packs, names }: Served): readonly string[] => [...packs.map(({ name }) => name), ...Object.values(names)];

/** Writes the given assets as browsers get them. */
export const serve = async (files: readonly string[], output: Output): Promise<void> => {
  const before = await readServed();
  // Taken before anything is written, so the clearing at the end considers only files of earlier
  // runs. Backslashes become slashes to match the names in the index.
  const there = new Set((await readdir(target, { recursive: true }).catch(() => [])).map(name => name.replaceAll('\\', '/')));
  const writeLoose = async (name: string, bytes: string | Uint8Array): Promise<void> => {
    for (const [ending, packed] of await compress(bytes)) await output.write(`served/${name}.${ending}`, packed);
  };
  const write = async (file: string, bytes: Uint8Array): Promise<string> => {
    const name = nameFor(file, bytes);
    // The digest in the name vouches for the bytes, so a file that is there needs no writing.
    // Compressible ones must have their `.br` copy too, or all copies are made again.
    if (there.has(name) && (!isLoose(name) || there.has(`${name}.br`))) return name;
    if (isLoose(name)) await writeLoose(name, bytes);
    await output.write(`served/${name}`, bytes);
    return name;
  };

  const left = new Set(files);
  const packs: Served['packs'][number][] = [];
  for (const [name, members] of await packsOf(files)) {
    // `delete` is true only the first time, so a file claimed by an earlier pack is skipped here,
    // and what no pack claims remains in `left`.
    const parts = await Promise.all(
      members.filter(file => left.delete(file)).map(async file => [file, await readFile(join(assets, file))] as const),
    );
    // Lengths stand in the order in which the bytes are joined, and that gives each file its
    // place: after files of 100 and 50 bytes the third starts at byte 150.
    const lengths = Object.fromEntries(parts.map(([file, bytes]) => [file, bytes.length]));
    packs.push({ name: await write(`${name}.pack`, Buffer.concat(parts.map(([, bytes]) => bytes))), files: lengths });
  }
  const names = await Promise.all([...left].map(async file => [file, await write(file, await readFile(join(assets, file)))] as const));
  const served: Served = { packs, names: Object.fromEntries(names) };
  const index = JSON.stringify(served);
  // An equal index means equal names and so equal content; nothing is cleared then either, and the
  // release before stays.
  if (index === JSON.stringify(before)) return;
  // The index comes after all files that it names, so it never points to one that is still
  // unwritten.
  await writeLoose('index.json', index);
  await output.write('served/index.json', index);

  // Whoever has the release before open still finds everything that he needs.
  const kept = new Set(['index.json', ...namesIn(before), ...namesIn(served)]);
  // Names without an ending are folders and stay. A compressed copy shares the fate of its plain
  // file: `x.json.br` is judged as `x.json`. What only releases before the last one named is
  // removed.
  const isOld = (name: string): boolean => /\.\w+$/.test(name) && !kept.has(name.replace(/\.(br|gz)$/, ''));
  await Promise.all([...there].filter(isOld).map(name => rm(join(target, name), { force: true })));
};

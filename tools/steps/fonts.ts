import { createHash } from 'node:crypto';
import { readdir, readFile, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { FONT_NAME } from '../../src/vocabulary/constants/resources';
import { common, everyday, signs } from '../art/font';
import { inWorker } from '../art/workers';
import { fontFiles, readMetrics } from '../layouts/fonts';
import type { Step } from '../step';

/** The Chinese characters that the game itself writes. */
const written = async (places: readonly string[]): Promise<string> => {
  const texts = places.map(async folder => {
    if (/\.\w+$/.test(folder)) return [await readFile(folder, 'utf8')];
    const files = await readdir(folder, { recursive: true, withFileTypes: true });
    return Promise.all(files.filter(file => file.isFile()).map(file => readFile(join(file.parentPath, file.name), 'utf8')));
  });
  return [
    ...new Set(
      (await Promise.all(texts))
        .flat()
        .join('')
        .match(/\p{Script=Han}/gu),
    ),
  ]
    .sort()
    .join('');
};

const texts = (...names: readonly string[]): readonly string[] => names.map(name => `src/vocabulary/texts/${name}.ts`);

const login = [
  'src/foundation',
  'src/shared',
  'src/start',
  ...texts('COMMON', 'GAMESERVER', 'LYLOGIN', 'LYLOGINACCOUNT', 'LYLOGOUPDATE', 'PLATFORM'),
];
/** Also the server's words to newcomers, and whatever can go wrong by then. Before the hub is shown, plain letters have come whole. */
const plain = [...login, 'server/services', ...texts('ERRCODE')];
/** Other letters come whole a little later: here are those of the hub, and of what welcomes a newcomer there. */
const titles = [
  ...login,
  'src/hub',
  'src/screens/gifts/LyCreateGift.ui.ts',
  'data/Equip.slot.tsv',
  ...texts('LYATTACHEQUIP', 'LYAUTOMATION', 'LYBREAKSTAGE', 'LYMAINPAGE', 'LYSTAGE', 'MAINPAGE_ACTIVITY_NAMES'),
];
/** With the names that they show: his own, his rank's, and those of his first things. */
const names = [...titles, 'server/player/names.ts', 'data/PlayerGrow.phase.tsv', 'data/Items.item.tsv'];

/** What is read first in each font. */
const firstTexts = new Map<string, readonly string[]>([
  [FONT_NAME.COMMON, plain],
  [`${FONT_NAME.COMMON}_Bold`, names],
  [FONT_NAME.ART_BIG, titles],
]);

/** Packing a font takes long, and new words seldom bring a new character. */
const cut = async (cache: string, file: string, characters: string): Promise<Uint8Array> => {
  const kept = join(cache, createHash('sha1').update(file).update(characters).digest('hex'));
  const known = await readFile(kept).catch(() => null);
  const font = known ?? (await inWorker('font', { file, characters }));
  if (!known) await writeFile(kept, font);
  return font;
};

/** The fonts, each with the widths of its characters, the letters that are needed first, and the licences that go with them. */
export const step: Step = {
  name: 'fonts',
  reads: ['tools/layouts/fonts.ts', 'tools/art/font.ts', 'data', 'src/vocabulary', ...names, ...plain, 'package-lock.json'],
  async run(output) {
    const own = await written(['data', 'src/vocabulary']);
    const cache = await output.cache();
    await Promise.all(
      Object.entries(fontFiles).map(async ([name, file]) => {
        const characters = (name === FONT_NAME.ART_BIG ? common : everyday) + own;
        await output.write(`assets/font/${name}.woff2`, await cut(cache, file, characters));
        const first = await written(firstTexts.get(name) ?? []);
        await output.write(`assets/font/first/${name}.woff2`, await cut(cache, file, signs + first));
        await output.write(`assets/font/${name}.json`, JSON.stringify(readMetrics(file)));
        await output.write(`assets/font/${name}.txt`, await readFile(join(dirname(file), '../LICENSE_FONT')));
      }),
    );
    return [];
  },
};

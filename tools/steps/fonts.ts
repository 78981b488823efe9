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
    if (folder.endsWith('.ts')) return [await readFile(folder, 'utf8')];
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

/** What is read before the game is entered: the login's texts, the server's words to newcomers, and whatever can go wrong by then. */
const firstTexts = [
  'src/foundation',
  'server/services',
  ...['COMMON', 'ERRCODE', 'GAMESERVER', 'LYLOGIN', 'LYLOGINACCOUNT', 'LYLOGOUPDATE', 'PLATFORM'].map(
    name => `src/vocabulary/texts/${name}.ts`,
  ),
];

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
  reads: ['tools/layouts/fonts.ts', 'tools/art/font.ts', 'data', 'src/vocabulary', ...firstTexts, 'package-lock.json'],
  async run(output) {
    const [own, first] = await Promise.all([written(['data', 'src/vocabulary']), written(firstTexts)]);
    const cache = await output.cache();
    await Promise.all(
      Object.entries(fontFiles).map(async ([name, file]) => {
        const characters = (name === FONT_NAME.ART_BIG ? common : everyday) + own;
        await output.write(`assets/font/${name}.woff2`, await cut(cache, file, characters));
        await output.write(`assets/font/first/${name}.woff2`, await cut(cache, file, signs + first));
        await output.write(`assets/font/${name}.json`, JSON.stringify(readMetrics(file)));
        await output.write(`assets/font/${name}.txt`, await readFile(join(dirname(file), '../LICENSE_FONT')));
      }),
    );
    return [];
  },
};

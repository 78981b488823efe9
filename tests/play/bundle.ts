import { existsSync } from 'node:fs';
import { mkdir, rename, writeFile } from 'node:fs/promises';
import { build } from 'esbuild';

/** A story must not pass by yesterday's client. STALE=allowed plays it all the same, while somebody is writing half a file. */
const bundle = async (name: string): Promise<void> => {
  const file = `build/play/${name}.js`;
  try {
    const options = { bundle: true, write: false, platform: 'node', target: 'node20', format: 'cjs', logLevel: 'error' } as const;
    const result = await build({ ...options, entryPoints: [`tests/play/${name}.ts`] });
    await writeFile(`${file}.${process.pid}`, result.outputFiles[0]?.text ?? '');
    await rename(`${file}.${process.pid}`, file);
  } catch (error) {
    if (process.env.STALE !== 'allowed' || !existsSync(file)) throw error;
    console.error(`\nThe ${name} for the stories could not be made: THEY PLAY THE ONE BEFORE.\n`);
  }
};

/** Whoever runs a few stories wants to see them; a run of everything draws nothing, unless PICTURES=1 says so. */
const wantsPictures = (): boolean => {
  const chosen = process.argv
    .slice(2)
    .filter((word, index, all) => word !== 'run' && !word.startsWith('-') && all[index - 1] !== '--project');
  return chosen.length > 0;
};

/** Bundles client and server once a run. Loading their modules one by one for each file would take longer than the stories. */
export default async (): Promise<void> => {
  if (wantsPictures()) process.env.PICTURES ??= '1';
  await mkdir('build/play', { recursive: true });
  await Promise.all(['client', 'server'].map(bundle));
};

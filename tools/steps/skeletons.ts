/*
 * Builds a JSON file and a texture for each wanted skeleton, with the work done in workers. Each
 * worker gets the key of the last run and answers with the present key, plus the files if it built
 * any. The keys are stored with a digest of the code that makes the files, and count only while
 * that digest is the same. Folders of unwanted names are swept once all workers are done.
 */
import { createHash } from 'node:crypto';
import { readdir, readFile, rm } from 'node:fs/promises';
import { skeletonNames } from '../../art/skeletons';
import { inWorker } from '../art/workers';
import type { Step } from '../step';

/** Changes with whatever turns a recipe into files. */
const makers = async (): Promise<string> => {
  // Sorted, since the digest depends on the order in which the files are fed in.
  const files = ['src/engine/skeletonFile.ts', ...(await readdir('tools/art')).sort().map(file => `tools/art/${file}`)];
  const digest = createHash('sha1');
  for (const file of files) digest.update(await readFile(file));
  return digest.digest('hex');
};

/** Who shows effects of the battlefield: of those, only what stands there is needed. */
const tables = ['data/Character.model.tsv', 'data/Skill.buff.tsv', 'data/Skill.effect_show.tsv'];

const wanted = async (): Promise<readonly string[]> => {
  const shown = new Set((await Promise.all(tables.map(file => readFile(file, 'utf8')))).join('\n').match(/\btx_\w+/g));
  return skeletonNames.filter(name => !name.startsWith('tx_') || shown.has(name));
};

/** Removes what nobody asks for any more. */
const sweep = async (names: readonly string[]): Promise<void> => {
  const folder = 'build/assets/spine';
  for (const name of await readdir(folder)) if (!names.includes(name)) await rm(`${folder}/${name}`, { recursive: true });
};

export const step: Step = {
  name: 'skeletons',
  reads: ['art', 'tools/art', 'src/engine/skeletonFile.ts', ...tables],
  async run(output) {
    const cache = `${await output.cache()}/keys.json`;
    const by = await makers();
    const known: { by?: string; keys?: Record<string, string> } = JSON.parse(await readFile(cache, 'utf8').catch(() => '{}'));
    // Under another digest all old keys are dropped, so each worker gets `last` as undefined.
    const keys = known.by === by ? { ...known.keys } : {};
    const names = await wanted();
    await Promise.all(
      names.map(async name => {
        const { key, built } = await inWorker('skeleton', { name, last: keys[name] });
        keys[name] = key;
        // Nothing was built, so nothing is written, but the key is still kept for the next run.
        if (!built) return;
        const { file, texture } = built;
        await output.write(`assets/spine/${name}/${name}.json`, JSON.stringify(file));
        await output.write(`assets/spine/${name}/${name}.webp`, texture);
      }),
    );
    await sweep(names);
    // Written last, so a run that fails earlier leaves the old keys. Names no longer wanted lose
    // theirs along with their folder.
    await output.write(
      'cache/skeletons/keys.json',
      JSON.stringify({ by, keys: Object.fromEntries(names.map(name => [name, keys[name]])) }),
    );
    return [];
  },
};

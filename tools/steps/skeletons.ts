import { createHash } from 'node:crypto';
import { readdir, readFile } from 'node:fs/promises';
import { skeletonNames } from '../../art/skeletons';
import { inWorker } from '../art/workers';
import type { Step } from '../step';

/** Changes with whatever turns a recipe into files. */
const makers = async (): Promise<string> => {
  const files = ['src/skeleton/data.ts', ...(await readdir('tools/art')).sort().map(file => `tools/art/${file}`)];
  const digest = createHash('sha1');
  for (const file of files) digest.update(await readFile(file));
  return digest.digest('hex');
};

export const step: Step = {
  name: 'skeletons',
  reads: ['art', 'tools/art', 'src/skeleton/data.ts'],
  async run(output) {
    const cache = `${await output.cache()}/keys.json`;
    const by = await makers();
    const known: { by?: string; keys?: Record<string, string> } = JSON.parse(await readFile(cache, 'utf8').catch(() => '{}'));
    const keys = known.by === by ? { ...known.keys } : {};
    await Promise.all(
      skeletonNames.map(async name => {
        const { key, built } = await inWorker('skeleton', { name, last: keys[name] });
        keys[name] = key;
        if (!built) return;
        const { file, texture } = built;
        await output.write(`assets/spine/${name}/${name}.json`, JSON.stringify(file));
        await output.write(`assets/spine/${name}/${name}.webp`, texture);
      }),
    );
    await output.write('cache/skeletons/keys.json', JSON.stringify({ by, keys }));
    return [];
  },
};

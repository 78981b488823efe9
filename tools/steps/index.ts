import { readdir } from 'node:fs/promises';
import { resolve } from 'node:path';
import { serve } from '../served';
import type { Step } from '../step';

/** One clear pixel: what stands for pictures that are still on their way. */
const emptyPicture = Buffer.from('iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAAC0lEQVR4nGNgAAIAAAUAAXpeqz8AAAAASUVORK5CYII=', 'base64');

const folder = 'build/assets';

/** Lists every asset, so that a folder can be listed, and hands them to browsers. */
export const step: Step = {
  name: 'index',
  reads: [folder, 'tools/served.ts', 'tools/compress.mjs'],
  after: ['schema', 'settings', 'tables', 'skeletons', 'sounds', 'fonts', 'layouts'],
  async run(output) {
    await output.write('assets/proto/empty.png', emptyPicture);
    const entries = await readdir(resolve(folder), { recursive: true, withFileTypes: true });
    const files = entries
      .filter(entry => entry.isFile() && !entry.name.endsWith('.new') && entry.name !== 'index.json')
      .map(entry =>
        resolve(entry.parentPath, entry.name)
          .slice(resolve(folder).length + 1)
          .replaceAll('\\', '/'),
      )
      .sort();
    await output.write('assets/index.json', JSON.stringify(files));
    await serve(['index.json', ...files], output);
    return [];
  },
};

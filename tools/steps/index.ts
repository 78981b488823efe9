import { readdir } from 'node:fs/promises';
import { resolve } from 'node:path';
import type { Step } from '../step';

/** One clear pixel: what stands for pictures that are still on their way. */
const emptyPicture = Buffer.from('iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAAC0lEQVR4nGNgAAIAAAUAAXpeqz8AAAAASUVORK5CYII=', 'base64');

const folder = 'build/assets';

/** Lists every asset, so that a browser can find files by path and a folder can be listed. */
export const step: Step = {
  name: 'index',
  reads: [folder],
  after: ['schema', 'tables', 'pictures', 'skeletons', 'sounds', 'fonts', 'layouts'],
  async run(output) {
    await output.write('assets/proto/empty.png', emptyPicture);
    const entries = await readdir(resolve(folder), { recursive: true, withFileTypes: true });
    const files = entries
      .filter(entry => entry.isFile() && !entry.name.endsWith('.new') && entry.name !== 'index.json')
      .map(entry =>
        resolve(entry.parentPath, entry.name)
          .slice(resolve(folder).length + 1)
          .replaceAll('\\', '/'),
      );
    await output.write('assets/index.json', JSON.stringify(files.sort()));
    return [];
  },
};

import { readFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { fontFiles, readMetrics } from '../layouts/fonts';
import type { Step } from '../step';

/** The fonts, each with the widths of its characters, and the licences that go with them. */
export const step: Step = {
  name: 'fonts',
  reads: ['tools/layouts/fonts.ts', 'package-lock.json'],
  async run(output) {
    await Promise.all(
      Object.entries(fontFiles).map(async ([name, file]) => {
        await output.write(`assets/font/${name}.ttf`, await readFile(file));
        await output.write(`assets/font/${name}.json`, JSON.stringify(readMetrics(file)));
        await output.write(`assets/font/${name}.txt`, await readFile(join(dirname(file), '../LICENSE_FONT')));
      }),
    );
    return [];
  },
};

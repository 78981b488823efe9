import { readFile } from 'node:fs/promises';
import type { Step } from '../step';

/**
 * Gives the client its addresses and keys. Without SETTINGS, which names the file of a release, this is a test build.
 * A release's file is never part of the project.
 */
export const step: Step = {
  name: 'settings',
  reads: ['settings', ...(process.env.SETTINGS ? [process.env.SETTINGS] : [])],
  async run(output) {
    const text = await readFile(process.env.SETTINGS ?? 'settings/test.json', 'utf8');
    await output.write('assets/settings.json', JSON.stringify(JSON.parse(text)));
    return [];
  },
};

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
    const settings: { readonly isTest?: boolean; readonly payKey?: string } = JSON.parse(text);
    // Whoever has the client can read it, and could confirm orders that nobody paid.
    if (settings.payKey && !settings.isTest) throw new Error('a release must not carry the key that signs payment notices');
    await output.write('assets/settings.json', JSON.stringify(settings));
    return [];
  },
};

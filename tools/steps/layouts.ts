import { buildPackages } from '../layouts/packages';
import { sourcesOfLayouts } from '../layouts/read';
import type { Step } from '../step';

/** Layouts become the UI packages that the client loads, with the pictures that they show. */
export const step: Step = {
  name: 'layouts',
  reads: [...(await sourcesOfLayouts()), 'tools/layouts', 'tools/art', 'art'],
  async run(output) {
    const { problems, missing } = await buildPackages(output);
    if (problems.length && process.argv.includes('--strict')) throw new Error(problems.join('\n'));
    return [...problems, ...missing];
  },
};

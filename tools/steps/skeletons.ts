import { skeletonNames } from '../../art/skeletons';
import { inWorker } from '../art/workers';
import type { Step } from '../step';

export const step: Step = {
  name: 'skeletons',
  reads: ['art', 'tools/art', 'src/skeleton/data.ts'],
  async run(output) {
    await Promise.all(
      skeletonNames.map(async name => {
        const { file, texture } = await inWorker('skeleton', name);
        await output.write(`assets/spine/${name}/${name}.json`, JSON.stringify(file));
        await output.write(`assets/spine/${name}/${name}.webp`, texture);
      }),
    );
    return [];
  },
};

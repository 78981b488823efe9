/*
 * Makes one mp3 for each key of `names`, all at once in workers; one failure fails the step.
 */
import { names } from '../../art/sounds/names';
import { inWorker } from '../art/workers';
import type { Step } from '../step';

export const step: Step = {
  name: 'sounds',
  reads: ['art/sounds', 'tools/art/sound.ts', 'package-lock.json'],
  async run(output) {
    await Promise.all(Object.keys(names).map(async name => output.write(`assets/audio/${name}.mp3`, await inWorker('sound', name))));
    return [];
  },
};

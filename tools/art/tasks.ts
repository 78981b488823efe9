/*
 * Answers jobs inside a worker thread: a message names a task and carries its data, the matching
 * function does the work, and one message goes back with a result or an error.
 */
import { createHash } from 'node:crypto';
import { parentPort } from 'node:worker_threads';
import { skeleton } from '../../art/skeletons';
import { cutFont } from './font';
import { buildSkeleton } from './skeleton';
import { buildSound } from './sound';
import { webp } from './webp';

const tasks = {
  webp: ({ pixels, width, height }: { readonly pixels: Uint8Array; readonly width: number; readonly height: number }) =>
    webp(pixels, width, height),
  async skeleton({ name, last }: { readonly name: string; readonly last: string | undefined }) {
    const recipe = skeleton(name);
    if (!recipe) throw new Error(`Nobody drew the skeleton ${name}`);
    const key = createHash('sha1').update(JSON.stringify(recipe)).digest('hex');
    // With an unchanged recipe the hash equals `last`, so nothing is built and `built` stays
    // undefined.
    return { key, built: key === last ? undefined : await buildSkeleton(name, recipe) };
  },
  sound: buildSound,
  font: cutFont,
};
export type Tasks = typeof tasks;

parentPort?.on('message', async ({ task, data }: { readonly task: keyof Tasks; readonly data: never }) => {
  try {
    parentPort?.postMessage({ result: await tasks[task](data) });
  } catch (error) {
    // Only the text goes back; the thread lives on for another job.
    parentPort?.postMessage({ error: error instanceof Error ? error.message : String(error) });
  }
});

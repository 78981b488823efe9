/** Heavy work on all cores. `tasks.ts` says what can be asked for; each worker takes the next job when it is free. */
import { rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { resolve } from 'node:path';
import { Worker } from 'node:worker_threads';
import { build } from 'esbuild';
import type { Tasks } from './tasks';

interface Job {
  readonly task: string;
  readonly data: unknown;
  readonly done: (result: never) => void;
  readonly failed: (error: Error) => void;
}
export interface Answer {
  readonly result?: never;
  readonly error?: string;
}

const waiting: Job[] = [];
const free: Worker[] = [];
let started: Promise<void> | undefined;

const start = async (): Promise<void> => {
  const file = resolve(`build/tools/tasks-${process.pid}.mjs`);
  await build({
    entryPoints: [resolve('tools/art/tasks.ts')],
    outfile: file,
    bundle: true,
    platform: 'node',
    target: 'node20',
    format: 'esm',
    packages: 'external',
    logLevel: 'error',
  });
  process.once('exit', () => rmSync(file, { force: true }));
  for (let i = Math.max(1, availableParallelism() - 1); i > 0; i--) {
    const worker = new Worker(file);
    // A build that has nothing more to do ends without them.
    worker.unref();
    free.push(worker);
  }
};

const next = (): void => {
  while (free.length && waiting.length) {
    const worker = free.pop();
    const job = waiting.shift();
    if (!worker || !job) return;
    const end = (): void => {
      worker.removeAllListeners();
      worker.unref();
      next();
    };
    worker.ref();
    worker.once('message', ({ result, error }: Answer) => {
      free.push(worker);
      end();
      if (error === undefined) job.done(result as never);
      else job.failed(new Error(error));
    });
    worker.once('error', error => {
      end();
      job.failed(error instanceof Error ? error : new Error(String(error)));
    });
    worker.postMessage({ task: job.task, data: job.data });
  }
};

export const inWorker = async <K extends keyof Tasks>(task: K, data: Parameters<Tasks[K]>[0]): Promise<Awaited<ReturnType<Tasks[K]>>> => {
  started ??= start();
  await started;
  return new Promise((done, failed) => {
    waiting.push({ task, data, done, failed });
    next();
  });
};

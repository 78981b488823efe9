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
type Result<K extends keyof Tasks> = Awaited<ReturnType<Tasks[K]>>;
export interface Answer {
  readonly result?: never;
  readonly error?: string;
}

const waiting: Job[] = [];
const free: Worker[] = [];
let started: Promise<void> | undefined;

const file = resolve(`build/tools/tasks-${process.pid}.mjs`);
const hire = (): void => {
  const worker = new Worker(file);
  // A build that has nothing more to do ends without them.
  worker.unref();
  free.push(worker);
};
const start = async (): Promise<void> => {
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
  for (let i = Math.max(1, availableParallelism() - 1); i > 0; i--) hire();
};

const next = (): void => {
  while (free.length && waiting.length) {
    const worker = free.pop();
    const job = waiting.shift();
    if (!worker || !job) return;
    const answered = ({ result, error }: Answer): void => {
      worker.off('error', broken);
      worker.unref();
      free.push(worker);
      next();
      if (error === undefined) job.done(result as never);
      else job.failed(new Error(error));
    };
    const broken = (error: unknown): void => {
      worker.off('message', answered);
      hire();
      next();
      job.failed(error instanceof Error ? error : new Error(String(error)));
    };
    worker.ref();
    worker.once('message', answered);
    worker.once('error', broken);
    worker.postMessage({ task: job.task, data: job.data });
  }
};

export const inWorker = async <K extends keyof Tasks>(task: K, data: Parameters<Tasks[K]>[0]): Promise<Result<K>> => {
  started ??= start();
  await started;
  return new Promise<Result<K>>((done, failed) => {
    waiting.push({ task, data, done, failed });
    next();
  });
};

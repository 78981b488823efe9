/** Heavy work on all cores. `tasks.ts` says what can be asked for; each worker takes the next job when it is free. */
import { rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { resolve } from 'node:path';
import { Worker } from 'node:worker_threads';
import { build } from 'esbuild';
import type { Tasks } from './tasks';

export type Answer<T = unknown> = { readonly result: T; readonly error?: undefined } | { readonly error: string };
type Result<K extends keyof Tasks> = Awaited<ReturnType<Tasks[K]>>;

interface Job {
  readonly message: { readonly task: string; readonly data: unknown };
  /** A method, so that each job can say what its own answer holds. */
  answered(answer: Answer): void;
  failed(error: unknown): void;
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
    if (worker && job) give(worker, job);
  }
};

const give = (worker: Worker, job: Job): void => {
  const answered = (answer: Answer): void => {
    worker.off('error', broken);
    worker.unref();
    free.push(worker);
    next();
    job.answered(answer);
  };
  const broken = (error: unknown): void => {
    worker.off('message', answered);
    hire();
    next();
    job.failed(error);
  };
  worker.ref();
  worker.once('message', answered);
  worker.once('error', broken);
  worker.postMessage(job.message);
};

export const inWorker = async <K extends keyof Tasks>(task: K, data: Parameters<Tasks[K]>[0]): Promise<Result<K>> => {
  started ??= start();
  await started;
  return new Promise<Result<K>>((done, failed) => {
    waiting.push({
      message: { task, data },
      answered: (answer: Answer<Result<K>>) => (answer.error === undefined ? done(answer.result) : failed(new Error(answer.error))),
      failed,
    });
    next();
  });
};

/** Heavy work on all cores. `tasks.ts` says what can be asked for; each worker takes the next job when it is free. */
import { randomUUID } from 'node:crypto';
import { renameSync, rmSync } from 'node:fs';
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

interface Pool {
  readonly waiting: Job[];
  readonly free: Worker[];
  started: Promise<void> | undefined;
}
/** Every step of the build is a bundle of its own; the workers are one for all of them. */
const shared: { yiganWorkers?: Pool } = globalThis as never;
shared.yiganWorkers ??= { waiting: [], free: [], started: undefined };
const pool = shared.yiganWorkers;
const { waiting, free } = pool;

const file = resolve(`build/tools/tasks-${process.pid}.mjs`);
const hire = (): void => {
  const worker = new Worker(file);
  // A build that has nothing more to do ends without them.
  worker.unref();
  free.push(worker);
};
const start = async (): Promise<void> => {
  // Each step of the build writes this file: a worker of one must not read what another has half written.
  const half = `${file}.${randomUUID()}`;
  await build({
    entryPoints: [resolve('tools/art/tasks.ts')],
    outfile: half,
    bundle: true,
    platform: 'node',
    target: 'node20',
    format: 'esm',
    packages: 'external',
    logLevel: 'error',
  });
  renameSync(half, file);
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
  let reason: unknown = new Error(
    `A worker ended while it had to do "${job.message.task}": it was stopped from outside, or ran out of memory.`,
  );
  const answered = (answer: Answer): void => {
    worker.off('error', broken);
    worker.off('exit', ended);
    worker.unref();
    free.push(worker);
    next();
    job.answered(answer);
  };
  const broken = (error: unknown): void => {
    reason = error;
  };
  /** Also comes after an error. */
  const ended = (): void => {
    hire();
    next();
    job.failed(reason);
  };
  worker.ref();
  worker.once('message', answered);
  worker.once('error', broken);
  worker.once('exit', ended);
  worker.postMessage(job.message);
};

export const inWorker = async <K extends keyof Tasks>(task: K, data: Parameters<Tasks[K]>[0]): Promise<Result<K>> => {
  pool.started ??= start();
  await pool.started;
  return new Promise<Result<K>>((done, failed) => {
    waiting.push({
      message: { task, data },
      answered: (answer: Answer<Result<K>>) => (answer.error === undefined ? done(answer.result) : failed(new Error(answer.error))),
      failed,
    });
    next();
  });
};

import { resolve } from 'node:path';
import { Worker } from 'node:worker_threads';
import type { RootDatabaseOptionsWithPath } from 'lmdb';
import { takeTurn } from './turn.mjs';

/** What has a record of its own, as text; without one it is forgotten. */
export type Piece = readonly [name: string, text?: string | undefined];

/** Hands pieces to the thread that writes them. */
export class Writer {
  readonly #thread: Worker;
  readonly #answers: ((trouble: string) => void)[] = [];
  readonly #turn = new Int32Array(new SharedArrayBuffer(4));
  /** Ended in the middle of writing, the thread would wait for itself for ever, and the process for it. */
  readonly #letFinish = () => takeTurn(this.#turn);
  #trouble = '';

  constructor(options: RootDatabaseOptionsWithPath) {
    this.#thread = new Worker(resolve('server/writerThread.mjs'), { workerData: { options, turn: this.#turn } });
    this.#thread.on('message', (trouble: string) => this.#answer(trouble));
    this.#thread.on('error', error => {
      this.#trouble = error.message;
      process.off('exit', this.#letFinish);
      while (this.#answers.length) this.#answer(error.message);
    });
    this.#thread.unref();
    process.once('exit', this.#letFinish);
  }

  /** Its thread has ended, and whatever it had not written yet is gone. */
  get isLost(): boolean {
    return this.#trouble !== '';
  }

  hand(pieces: readonly Piece[]): void {
    this.#thread.postMessage(pieces);
  }

  /** Writes whatever was handed over, all or nothing. Answers what went wrong, as soon as it is on the disk or can't be. */
  write(): Promise<string> {
    if (this.isLost) return Promise.resolve(this.#trouble);
    // Nothing else may keep the process alive until then.
    this.#thread.ref();
    this.#thread.postMessage('write');
    return new Promise(done => this.#answers.push(done));
  }

  async end(): Promise<void> {
    if (this.isLost) return;
    process.off('exit', this.#letFinish);
    this.#letFinish();
    // An answer that is still on its way would let the process end before the thread has.
    this.#thread.removeAllListeners('message').ref();
    await this.#thread.terminate();
  }

  #answer(trouble: string): void {
    this.#answers.shift()?.(trouble);
    if (!this.#answers.length) this.#thread.unref();
  }
}

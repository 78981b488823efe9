/*
 * Gives the server a time that can be held still, set forward or let run. Calls planned with later
 * wait in one set, each with the moment when it is due. Between start and stop they also have a
 * real timer; while the clock stands, only turnTo makes them happen.
 */
import { type Clock, systemClock } from '../../../server/core/clock';

interface Waiting {
  readonly at: number;
  readonly call: () => void;
  cancel: () => void;
}

/** Stands still while the world is made, and runs like any other while it is measured. */
export class CrowdClock implements Clock {
  readonly #waiting = new Set<Waiting>();
  #time: number;
  #startedAt: number | undefined;

  constructor(time: string) {
    this.#time = new Date(time).getTime();
  }

  now(): number {
    return this.#time + (this.#startedAt === undefined ? 0 : performance.now() - this.#startedAt);
  }

  later(call: () => void, ms: number): () => void {
    const entry = { at: this.now() + ms, call, cancel: () => {} };
    this.#waiting.add(entry);
    if (this.#startedAt !== undefined) this.#arm(entry);
    return () => {
      this.#waiting.delete(entry);
      entry.cancel();
    };
  }

  start(): void {
    this.#startedAt = performance.now();
    for (const entry of this.#waiting) this.#arm(entry);
  }

  stop(): void {
    // The time reached has to be saved first, because now() needs #startedAt to work it out.
    this.#time = this.now();
    this.#startedAt = undefined;
    // Entries stay in the set, so the next start arms them again for the time they have left.
    for (const entry of this.#waiting) entry.cancel();
  }

  /** Whatever was due on the way happens once, as late as it is. */
  turnTo(time: string): void {
    this.#time = new Date(time).getTime();
    for (;;) {
      // A call may plan another that is already due, so the set is searched again until nothing is
      // left.
      const due = [...this.#waiting].filter(({ at }) => at <= this.#time).sort((one, other) => one.at - other.at);
      if (!due.length) return;
      // An earlier call of the same round may have cancelled this one; delete then returns false
      // and it is skipped.
      for (const entry of due) if (this.#waiting.delete(entry)) entry.call();
    }
  }

  #arm(entry: Waiting): void {
    const run = () => {
      if (this.#waiting.delete(entry)) entry.call();
    };
    entry.cancel = systemClock.later(run, entry.at - this.now());
  }
}

/** In seconds. */
export const minute = 60;
export const hour = 60 * minute;
export const day = 24 * hour;

/** The midnight that began the day of a moment, or the one so many days later, in seconds. */
export const midnightOf = (seconds: number, days = 0): number => new Date(seconds * 1000).setHours(24 * days, 0, 0, 0) / 1000;

/** Time as the server needs it. A test gives its own and turns it by hand. */
export interface Clock {
  /** Milliseconds since 1970. */
  now(): number;
  /** Calls once, after `ms`; returns what cancels it. */
  later(call: () => void, ms: number): () => void;
}

export const systemClock: Clock = {
  now: () => Date.now(),
  /** A call that fails is told of, and ends nobody's game. */
  later(call, ms) {
    const timer = setTimeout(() => {
      try {
        call();
      } catch (error) {
        console.error(error);
      }
    }, ms);
    return () => clearTimeout(timer);
  },
};

/** Calls that wait, one for each owner: a new one takes the place of the last. */
export class Appointments {
  readonly #cancels = new WeakMap<object, () => void>();

  make(clock: Clock, owner: object, call: () => void, ms: number): void {
    this.cancel(owner);
    this.#cancels.set(owner, clock.later(call, ms));
  }

  cancel(owner: object): void {
    this.#cancels.get(owner)?.();
    this.#cancels.delete(owner);
  }
}

/** The game's clock has these; a test lets client and server run on one. */
interface TurnedClock {
  readonly now: number;
  setTimeout(call: () => void, ms: number): number;
  clear(id: number): void;
}

export const clockFrom = (clock: TurnedClock, startedAt: number): Clock => ({
  now: () => startedAt + clock.now,
  later(call, ms) {
    const id = clock.setTimeout(call, ms);
    return () => clock.clear(id);
  },
});

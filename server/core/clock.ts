/** In seconds. */
export const minute = 60;
export const hour = 60 * minute;
export const day = 24 * hour;

/** So many hours after the midnight that began the day of a moment, in seconds; by the calendar, also where summer time begins or ends. */
export const atHour = (seconds: number, hours: number): number =>
  new Date(seconds * 1000).setHours(0, 0, Math.round(hours * 3600), 0) / 1000;
/** That midnight itself, or the one so many days later. */
export const midnightOf = (seconds: number, days = 0): number => atHour(seconds, 24 * days);

/** A moment that was noted, in seconds; 0 where it lies more than a day ahead: the clock has been set back since, and nobody shall wait until then. */
export const unlessFar = (at: number, now: number): number => (at > Math.max(now + day, midnightOf(now, 1)) ? 0 : at);

/** Whether something was less than so many seconds ago. What lies ahead, since the clock was set back, keeps nobody waiting. */
export const isRecent = (at: number, now: number, span: number): boolean => at <= now && now < at + span;

/**
 * How many have come of what grows by itself, like stamina: one in every so many seconds, while any are missing; and since when the next one
 * grows. A clock that was set back keeps it away no longer than that.
 */
export const grownSince = (at: number, now: number, every: number, missing = Infinity) => {
  const from = Math.min(at, now);
  const count = Math.max(0, Math.min(missing, Math.floor((now - from) / every)));
  return { count, since: from + count * every };
};

/** Time as the server needs it. A test gives its own and turns it by hand. */
export interface Clock {
  /** Milliseconds since 1970. */
  now(): number;
  /** Calls once, after `ms`; returns what cancels it. */
  later(call: () => void, ms: number): () => void;
}

/** Milliseconds for which calls may follow each other before players are heard again. */
const portion = 5;
const due = new Set<() => void>();

/** What should wait for longer would be called at once, and whoever then looks at the clock waits again: without end. */
const longestWait = 2 ** 31 - 1;

const callDue = (): void => {
  const end = performance.now() + portion;
  for (const call of due) {
    due.delete(call);
    try {
      call();
    } catch (error) {
      // It is told of, and ends nobody's game.
      console.error(error);
    }
    if (performance.now() > end) break;
  }
  if (due.size) setImmediate(callDue);
};

export const systemClock: Clock = {
  now: () => Date.now(),
  /** Thousands may wait for the same midnight: they are called in portions. */
  later(call, ms) {
    const own = () => call();
    const queue = () => {
      if (!due.size) setImmediate(callDue);
      due.add(own);
    };
    const timer = setTimeout(queue, Math.min(ms, longestWait));
    return () => {
      clearTimeout(timer);
      due.delete(own);
    };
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

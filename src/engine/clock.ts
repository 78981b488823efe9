import { guard } from './report';

interface Timer {
  readonly id: number;
  readonly call: () => void;
  readonly owner: object | undefined;
  /** 0 for a timer that runs once. */
  readonly every: number;
  due: number;
}

interface Deferred {
  readonly call: () => void;
  readonly owner: object | undefined;
  /** The frame that it was asked in. */
  readonly frame: number;
}

/** Sums of sixtieths miss round numbers by a hair; what is due then is due. In milliseconds. */
export const HAIR = 1e-6;

/**
 * The time of the game. It moves only when a frame is run, so a test can turn it by hand.
 * A timer finds the clock at the very moment it was due, also inside a long frame: what runs every 5 ms
 * runs three times in a frame of 16, in the right order with all others.
 */
export class Clock {
  /** Milliseconds since the start. */
  now = 0;
  #frame = 0;
  #lastId = 0;
  /** In the order in which they are due. */
  readonly #timers: Timer[] = [];
  readonly #byId = new Map<number, Timer>();
  readonly #byOwner = new Map<object, Set<Timer>>();
  #deferred: Deferred[] = [];

  /** Runs once after `ms`. The timer ends with its owner (see `clearOwner`). */
  setTimeout(call: () => void, ms = 0, owner?: object): number {
    return this.#add(call, ms, 0, owner);
  }

  /** Runs every `ms` until cleared, or until its owner ends. */
  setInterval(call: () => void, ms: number, owner?: object): number {
    return this.#add(call, ms, Math.max(1, ms || 0), owner);
  }

  /** Stops a timer of either kind; an id that is not running is ignored. */
  clear(id: number | undefined): void {
    const timer = id === undefined ? undefined : this.#byId.get(id);
    if (!timer) return;
    this.#forget(timer);
    this.#timers.splice(this.#timers.indexOf(timer), 1);
  }

  /** Runs once after so many seconds, or at the start of the next frame: never inside the running one. */
  callLater(call: () => void, seconds = 0, owner?: object): void {
    if (seconds > 0) this.#add(call, seconds * 1000, 0, owner);
    else this.#deferred.push({ call, owner, frame: this.#frame });
  }

  /** Ends every timer and deferred call of an object. */
  clearOwner(owner: object): void {
    for (const timer of this.#byOwner.get(owner) ?? []) this.clear(timer.id);
    if (this.#deferred.some(entry => entry.owner === owner)) this.#deferred = this.#deferred.filter(entry => entry.owner !== owner);
  }

  /** How many timers and deferred calls wait. */
  get waiting(): number {
    return this.#timers.length + this.#deferred.length;
  }

  /** Moves on, running what is due on the way. Only the frame loop calls it. */
  advance(ms: number): void {
    const end = this.now + ms;
    this.#frame++;
    for (let next = this.#deferred[0]; next && next.frame < this.#frame; next = this.#deferred[0]) {
      this.#deferred.shift();
      guard(next.call);
    }
    for (let timer = this.#timers[0]; timer && timer.due <= end + HAIR; timer = this.#timers[0]) {
      this.#timers.shift();
      this.now = timer.due;
      if (timer.every) {
        timer.due += timer.every;
        this.#insert(timer);
      } else {
        this.#forget(timer);
      }
      guard(timer.call);
    }
    this.now = end;
  }

  #add(call: () => void, ms: number, every: number, owner: object | undefined): number {
    const timer: Timer = { id: ++this.#lastId, call, owner, every, due: this.now + Math.max(1, ms || 0) };
    this.#byId.set(timer.id, timer);
    if (owner) {
      const own = this.#byOwner.get(owner);
      if (own) own.add(timer);
      else this.#byOwner.set(owner, new Set([timer]));
    }
    this.#insert(timer);
    return timer.id;
  }

  #insert(timer: Timer): void {
    const before = this.#timers.findLastIndex(other => other.due <= timer.due);
    this.#timers.splice(before + 1, 0, timer);
  }

  #forget(timer: Timer): void {
    this.#byId.delete(timer.id);
    if (!timer.owner) return;
    const own = this.#byOwner.get(timer.owner);
    own?.delete(timer);
    if (own?.size === 0) this.#byOwner.delete(timer.owner);
  }
}

/** The one clock of timers, tweens, transitions and skeletons. */
export const clock = new Clock();

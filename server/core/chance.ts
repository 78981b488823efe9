import { randomInt } from 'node:crypto';

/** Chance that repeats itself: the same seed gives the same catch. */
export class Chance {
  #state: number;

  constructor(seed: number) {
    this.#state = seed >>> 0;
  }

  /** From 0 up to, but not, 1. */
  next(): number {
    this.#state = (this.#state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(this.#state ^ (this.#state >>> 15), this.#state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 0x1_0000_0000;
  }

  /** A whole number; both ends may come. */
  between(least: number, most: number): number {
    return least + Math.floor(this.next() * (most - least + 1));
  }

  /** True in `percent` of 100 cases. */
  happens(percent: number): boolean {
    return this.next() * 100 < percent;
  }

  pick<T>(list: readonly T[]): T | undefined {
    return list[this.between(0, list.length - 1)];
  }

  /** One of the list, each as often as its weight says; nothing when all weights are 0. */
  weighted<T>(list: readonly T[], weightOf: (entry: T) => number): T | undefined {
    const total = list.reduce((sum, entry) => sum + weightOf(entry), 0);
    let rest = this.next() * total;
    return list.find(entry => {
      rest -= weightOf(entry);
      return rest < 0;
    });
  }
}

/** Somebody's luck at some moment, by his number or id: whoever asks again finds the same, and nobody else's changes by it. */
export const luckAt = (id: number | string, moment: number): Chance => new Chance(Math.imul(Number(id), 0x9e3779b1) ^ moment);

const span = 0x1_0000_0000;

/** Chance that nobody can foresee: a dozen catches tell which seed the other kind began with, and so all that it will ever bring. */
export class FreeChance extends Chance {
  constructor() {
    super(0);
  }

  override next(): number {
    return randomInt(span) / span;
  }
}

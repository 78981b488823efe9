import type { Clock } from './clock';

/** What somebody may ask for: so much a second, and so much at once after a pause. */
export class Budget {
  readonly #clock: Clock;
  readonly #perSecond: number;
  readonly #atOnce: number;
  #left: number;
  #countedAt: number;

  constructor(clock: Clock, perSecond: number, atOnce: number) {
    this.#clock = clock;
    this.#perSecond = perSecond;
    this.#atOnce = atOnce;
    this.#left = atOnce;
    this.#countedAt = clock.now();
  }

  /** Whether there is so much left. */
  take(count = 1): boolean {
    this.#recover();
    if (this.#left < count) return false;
    this.#left -= count;
    return true;
  }

  giveBack(): void {
    this.#left++;
  }

  get isFull(): boolean {
    this.#recover();
    return this.#left >= this.#atOnce;
  }

  #recover(): void {
    const now = this.#clock.now();
    const seconds = Math.max(0, now - this.#countedAt) / 1000;
    this.#left = Math.min(this.#atOnce, this.#left + seconds * this.#perSecond);
    this.#countedAt = now;
  }
}

/** Above so many, those that are full again are forgotten. The next time is when twice as many are there as were left: no call looks at all again. */
const mostKnown = 1000;

/**
 * Whoever has an IPv6 line may have 65,536 networks of it, which all begin with the same three groups. Some proxies write IPv4 addresses
 * as IPv6 ones (::ffff:…).
 */
const ownerOf = (address: string): string => /^(?:[^:]+:?){0,3}/.exec(address.replace(/^::ffff:/i, ''))?.[0] ?? '';

/** A budget for each address. */
export class Budgets {
  readonly #known = new Map<string, Budget>();
  readonly #make: () => Budget;
  #mostKnown = mostKnown;

  constructor(make: () => Budget) {
    this.#make = make;
  }

  take(address: string): boolean {
    if (this.#known.size > this.#mostKnown) {
      for (const [other, budget] of this.#known) if (budget.isFull) this.#known.delete(other);
      this.#mostKnown = Math.max(mostKnown, 2 * this.#known.size);
    }
    const owner = ownerOf(address);
    const budget = this.#known.get(owner) ?? this.#make();
    this.#known.set(owner, budget);
    return budget.take();
  }

  giveBack(address: string): void {
    this.#known.get(ownerOf(address))?.giveBack();
  }
}

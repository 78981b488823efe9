import { randomBytes } from 'node:crypto';
import type { Clock } from './clock';

const lifetime = 24 * 3600 * 1000;

/** What the login service hands out and the game server takes instead of a password. Never saved. */
export class Tokens {
  readonly #clock: Clock;
  readonly #owners = new Map<string, { readonly userId: string; readonly until: number }>();
  readonly #latest = new Map<string, string>();

  constructor(clock: Clock) {
    this.#clock = clock;
  }

  /** The server list is read every minute, so a token serves for half its life before a new one comes. */
  give(userId: string): string {
    const now = this.#clock.now();
    const known = this.#latest.get(userId);
    const owner = known === undefined ? undefined : this.#owners.get(known);
    if (known !== undefined && owner && owner.until - now > lifetime / 2) return known;
    for (const [token, { until }] of this.#owners) if (until <= now) this.#owners.delete(token);
    const token = randomBytes(24).toString('base64url');
    this.#owners.set(token, { userId, until: now + lifetime });
    this.#latest.set(userId, token);
    return token;
  }

  belongsTo(token: string, userId: string): boolean {
    const owner = this.#owners.get(token);
    return owner?.userId === userId && owner.until > this.#clock.now();
  }
}

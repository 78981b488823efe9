/** What tests let go wrong on the way to the client. */
export class Troubles {
  readonly #delays = new Map<string, number>();
  readonly #split = new Set<string>();
  readonly #refused = new Set<string>();

  /** Holds back every reply to a request by so many milliseconds; 0 ends it. */
  holdBack(request: string, ms: number): void {
    this.#delays.set(request, ms);
  }

  /** Sends the replies to a request in pieces, however short they are. */
  split(request: string): void {
    this.#split.add(request);
  }

  /** Refuses a request, whatever it asks for. */
  refuse(request: string): void {
    this.#refused.add(request);
  }

  clear(): void {
    this.#delays.clear();
    this.#split.clear();
    this.#refused.clear();
  }

  delayOf(request: string): number {
    return this.#delays.get(request) ?? 0;
  }

  splits(request: string): boolean {
    return this.#split.has(request);
  }

  refuses(request: string): boolean {
    return this.#refused.has(request);
  }
}

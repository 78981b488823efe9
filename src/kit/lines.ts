/**
 * Where each of many lines begins. Most are as high as the first guess; those that turned out otherwise are kept in a
 * binary indexed tree, so that ten thousand lines cost hardly more than a hundred.
 */
export class Lines {
  readonly count: number;
  /** The guess, with the gap behind the line. */
  readonly size: number;
  readonly #sizes = new Map<number, number>();
  #tree: Float64Array | null = null;

  constructor(count: number, size: number, before?: Lines) {
    this.count = count;
    this.size = Math.max(1, size);
    if (before?.size === this.size) for (const [line, known] of before.#sizes) if (line < count) this.set(line, known);
  }

  sizeOf(line: number): number {
    return this.#sizes.get(line) ?? this.size;
  }

  /** Says how high a line really is; answers whether that is news. */
  set(line: number, size: number): boolean {
    const change = size - this.sizeOf(line);
    if (change === 0) return false;
    this.#sizes.set(line, size);
    this.#tree ??= new Float64Array(this.count + 1);
    for (let index = line + 1; index <= this.count; index += index & -index) this.#tree[index] = (this.#tree[index] ?? 0) + change;
    return true;
  }

  startOf(line: number): number {
    let start = line * this.size;
    if (this.#tree) for (let index = line; index > 0; index -= index & -index) start += this.#tree[index] ?? 0;
    return start;
  }

  get total(): number {
    return this.startOf(this.count);
  }

  /** The line at this offset; the first or last one beyond the ends. */
  at(offset: number): number {
    const tree = this.#tree;
    if (!tree) return Math.max(0, Math.min(this.count - 1, Math.floor(offset / this.size)));
    let line = 0;
    let start = 0;
    for (let step = 2 ** Math.floor(Math.log2(Math.max(1, this.count))); step >= 1; step /= 2) {
      const next = start + step * this.size + (tree[line + step] ?? 0);
      if (line + step > this.count || next > offset) continue;
      line += step;
      start = next;
    }
    return Math.max(0, Math.min(this.count - 1, line));
  }
}

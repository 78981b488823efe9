/**
 * Adds newer array methods to `Array.prototype` as soon as it is loaded, each only where the
 * browser has none, so it has to run before any code that calls them. Those that return a list
 * work on a copy and leave the original alone.
 */
type Compare = (one: unknown, other: unknown) => number;

/** What the program uses of lists and phones learned after 2021. Many of them get no newer browser. */
const lists = {
  toSorted(this: readonly unknown[], compare?: Compare): unknown[] {
    return [...this].sort(compare);
  },
  toReversed(this: readonly unknown[]): unknown[] {
    return [...this].reverse();
  },
  with(this: readonly unknown[], index: number, value: unknown): unknown[] {
    const copy = [...this];
    copy.splice(index, 1, value);
    return copy;
  },
  findLast(this: readonly unknown[], fits: (value: unknown, index: number, all: readonly unknown[]) => unknown): unknown {
    // When nothing fits the index is -1, and reading there gives `undefined`.
    return this[this.findLastIndex(fits)];
  },
  findLastIndex(this: readonly unknown[], fits: (value: unknown, index: number, all: readonly unknown[]) => unknown): number {
    let index = this.length - 1;
    while (index >= 0 && !fits(this[index], index, this)) index--;
    return index;
  },
};

for (const [name, value] of Object.entries(lists)) {
  if (!(name in Array.prototype)) Object.defineProperty(Array.prototype, name, { value, writable: true, configurable: true });
}

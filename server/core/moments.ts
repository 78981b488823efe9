/** What takes long to work out and many ask for, by what it belongs to: made once in a second, or until it is forgotten. */
export class OfMoment<K extends object, V> {
  readonly #known = new WeakMap<K, { readonly at: number; readonly value: V }>();

  get(key: K, at: number, make: () => V): V {
    const known = this.#known.get(key);
    if (known?.at === at) return known.value;
    const value = make();
    this.#known.set(key, { at, value });
    return value;
  }

  forget(key: K): void {
    this.#known.delete(key);
  }
}

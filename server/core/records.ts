/** The world's things by their ids. Those that may have changed since the last save are noted. */
export class Records<T> extends Map<string, T> {
  readonly touched = new Set<string>();

  override set(id: string, thing: T): this {
    this.touched.add(id);
    return super.set(id, thing);
  }

  override delete(id: string): boolean {
    this.touched.add(id);
    return super.delete(id);
  }

  touchAll(): void {
    for (const id of this.keys()) this.touched.add(id);
  }
}

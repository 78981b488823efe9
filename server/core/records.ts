/** The world's things by their ids, each saved by itself. Those that may have changed since the last save are noted. */
export class Records<T> extends Map<string, T> {
  readonly touched = new Set<string>();
  /** Reads what still lies on the disk, where it may wait until somebody asks for it. */
  read: (id: string) => T | undefined = () => undefined;
  /** Brings into the present what was just read. */
  wake: (thing: T) => void = () => {};

  override get(id: string): T | undefined {
    const known = super.get(id);
    if (known !== undefined) return known;
    const thing = this.read(id);
    if (thing === undefined) return undefined;
    super.set(id, thing);
    this.wake(thing);
    return thing;
  }

  override set(id: string, thing: T): this {
    this.touched.add(id);
    return super.set(id, thing);
  }

  override delete(id: string): boolean {
    this.touched.add(id);
    return super.delete(id);
  }

  override clear(): void {
    this.touchAll();
    super.clear();
  }

  touchAll(): void {
    for (const id of this.keys()) this.touched.add(id);
  }
}

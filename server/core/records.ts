/** The world's things by their ids. */
export class Records<T> extends Map<string, T> {
  /**
   * Those that the next save looks at. Whoever asks for something, or is told of something, is among them by himself. Who changes anybody else
   * adds him: what passes between two is saved together, or a crash would give it twice or not at all.
   * Where he is forgotten, the test that comes by fails.
   */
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

interface Kept {
  readonly id: number;
  readonly protoId: number;
}

/** The owned instances of one kind: a list for those who show it, and found by id or by what they are without walking it. 5 is "5". */
export class Shelf<T extends Kept> {
  readonly list: readonly T[];
  readonly #list: T[];
  readonly #byId = new Map<number, T>();
  readonly #byProto = new Map<number, T[]>();

  constructor(list: T[] = []) {
    this.#list = list;
    this.list = list;
    for (const inst of list) this.#note(inst);
  }

  get(id: number | string): T | undefined {
    return this.#byId.get(Number(id));
  }

  /** Everything of that configuration id, in the order of the list. */
  ofProto(protoId: number | string): readonly T[] {
    return this.#byProto.get(Number(protoId)) ?? [];
  }

  add(inst: T): void {
    this.#list.push(inst);
    this.#note(inst);
  }

  remove(id: number | string): boolean {
    const inst = this.get(id);
    if (!inst) return false;
    drop(this.#list, inst);
    drop(this.#byProto.get(Number(inst.protoId)) ?? [], inst);
    this.#byId.delete(Number(id));
    return true;
  }

  /** Puts the instance where the one with its id stands; false when there is none. */
  replace(inst: T): boolean {
    const old = this.get(inst.id);
    if (!old) return false;
    this.#list[this.#list.indexOf(old)] = inst;
    this.#byId.set(Number(inst.id), inst);
    const alike = this.#byProto.get(Number(old.protoId)) ?? [];
    if (Number(old.protoId) === Number(inst.protoId)) alike[alike.indexOf(old)] = inst;
    else {
      drop(alike, old);
      this.#noteKind(inst);
    }
    return true;
  }

  #note(inst: T): void {
    if (!this.#byId.has(Number(inst.id))) this.#byId.set(Number(inst.id), inst);
    this.#noteKind(inst);
  }

  #noteKind(inst: T): void {
    const alike = this.#byProto.get(Number(inst.protoId));
    if (alike) alike.push(inst);
    else this.#byProto.set(Number(inst.protoId), [inst]);
  }
}

function drop<T>(list: T[], entry: T): void {
  const index = list.indexOf(entry);
  if (index >= 0) list.splice(index, 1);
}

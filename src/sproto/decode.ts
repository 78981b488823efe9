import { type Builder, builderOf, type Store } from './access';
import { type Field, type Model, type RecordType, SprotoError } from './model';
import { readText } from './text';

export type Decoded = Record<string, unknown>;

/** The message being read; one for all, since a message is read at one go. */
let bytes: Uint8Array = new Uint8Array();
let view: DataView = new DataView(bytes.buffer);
let depth = 0;

/** No message of the game goes deeper than a dozen records. */
const maxDepth = 100;

/** Reads the data block between two places. */
type ReadBlock<T = unknown> = (start: number, end: number) => T;

interface FieldPlan {
  readonly name: string;
  readonly store: Store;
  /** What a number in the record's head means; null where none may stand. */
  readonly fromNumber: ((value: number) => unknown) | null;
  readonly read: ReadBlock;
}

/** How records of one type are read; made when the first one comes, since of a thousand types a session meets a hundred. */
class RecordPlan {
  readonly type: RecordType;
  create: Builder['create'] = () => ({});
  /** By tag; holes are unknown fields. */
  readonly fields: (FieldPlan | undefined)[] = [];
  isReady = false;
  readonly #plans: ReadonlyMap<string, RecordPlan>;

  constructor(type: RecordType, plans: ReadonlyMap<string, RecordPlan>) {
    this.type = type;
    this.#plans = plans;
  }

  prepare(): void {
    const { create, stores } = builderOf(this.type.fields.map(({ name }) => name));
    this.create = create;
    for (const [index, field] of this.type.fields.entries()) {
      const store = stores[index];
      if (store) this.fields[field.tag] = { name: field.name, store, ...planReading(field, this.#plans) };
    }
    this.isReady = true;
  }
}

const refuse = (message: string): never => {
  throw new SprotoError(message);
};

const readInteger = (start: number, size: number): number => {
  if (size === 4) return view.getInt32(start, true);
  if (size === 8) return view.getInt32(start + 4, true) * 0x1_0000_0000 + view.getUint32(start, true);
  return refuse(`an integer of ${size} bytes`);
};

const readDouble: ReadBlock = (start, end) =>
  end - start === 8 ? view.getFloat64(start, true) : refuse(`a double of ${end - start} bytes`);

/** Where the record that was read last ended: a package's message follows its head. */
let recordEnd = 0;

const readRecord = (plan: RecordPlan, start: number, end: number): Decoded => {
  if (!plan.isReady) plan.prepare();
  const { fields } = plan;
  if (end - start < 2) refuse(`"${plan.type.name}" ends before its fields`);
  const words = view.getUint16(start, true);
  const firstBlock = start + 2 + words * 2;
  if (firstBlock > end) refuse(`"${plan.type.name}" tells of ${words} fields and ends before them`);
  if (++depth > maxDepth) refuse(`"${plan.type.name}" lies too deep`);
  const record = plan.create();
  let block = firstBlock;
  let tag = 0;
  for (let at = start + 2; at < firstBlock; at += 2) {
    const word = view.getUint16(at, true);
    if (word & 1) {
      tag += (word + 1) / 2;
      continue;
    }
    const field = fields[tag++];
    if (word) {
      if (field)
        field.store(record, field.fromNumber ? field.fromNumber(word / 2 - 1) : refuse(`"${plan.type.name}.${field.name}" is a number`));
      continue;
    }
    const size = end - block < 4 ? Number.POSITIVE_INFINITY : view.getUint32(block, true);
    block += 4;
    if (size > end - block) refuse(`"${plan.type.name}.${field?.name ?? tag - 1}" is longer than its record`);
    if (field) field.store(record, field.read(block, block + size));
    block += size;
  }
  depth--;
  recordEnd = block;
  return record;
};

/** A list of numbers: a byte that tells the size of each, then the numbers. */
const numberList =
  (read: (start: number, size: number) => number): ReadBlock<number[]> =>
  (start, end) => {
    if (start === end) return [];
    const size = bytes[start] ?? 0;
    if ((size !== 4 && size !== 8) || (end - start - 1) % size) refuse(`a list of ${end - start} bytes with numbers of ${size}`);
    const list: number[] = [];
    for (let at = start + 1; at < end; at += size) list.push(read(at, size));
    return list;
  };

/** A list of texts, bytes or records: each with its length before it. */
const blockList =
  <T>(read: ReadBlock<T>): ReadBlock<T[]> =>
  (start, end) => {
    const list: T[] = [];
    let at = start;
    while (at < end) {
      const size = end - at < 4 ? Number.POSITIVE_INFINITY : view.getUint32(at, true);
      at += 4;
      if (size > end - at) refuse(`entry ${list.length} of a list is longer than the list`);
      list.push(read(at, at + size));
      at += size;
    }
    return list;
  };

const readBooleans: ReadBlock = (start, end) => Array.from(bytes.subarray(start, end), byte => byte !== 0);

const readString: ReadBlock = (start, end) => readText(bytes, start, end);

const readBinary: ReadBlock = (start, end) => bytes.slice(start, end);

const blockReaders = { string: readString, binary: readBinary, double: readDouble } as const;

const recordReader = ({ list, key }: Field, plan: RecordPlan): ReadBlock => {
  const read = (start: number, end: number) => readRecord(plan, start, end);
  if (!list) return read;
  const readList = blockList(read);
  if (key === null) return readList;
  const keyName = plan.type.fields.find(({ tag }) => tag === key)?.name ?? '';
  return (start, end) => new Map(readList(start, end).map(entry => [entry[keyName], entry]));
};

const planReading = (field: Field, plans: ReadonlyMap<string, RecordPlan>): Pick<FieldPlan, 'fromNumber' | 'read'> => {
  const { type, list, digits } = field;
  const planned = (read: ReadBlock) => ({ fromNumber: null, read });
  if (typeof type === 'object')
    return planned(recordReader(field, plans.get(type.record) ?? refuse(`there is no record "${type.record}"`)));
  if (type === 'integer') {
    const scale = 10 ** digits;
    const readNumber = digits ? (start: number, size: number) => readInteger(start, size) / scale : readInteger;
    if (list) return planned(numberList(readNumber));
    return { fromNumber: digits ? value => value / scale : value => value, read: (start, end) => readNumber(start, end - start) };
  }
  if (type === 'boolean') {
    if (list) return planned(readBooleans);
    return { fromNumber: value => value !== 0, read: (start, end) => readInteger(start, end - start) !== 0 };
  }
  if (!list) return planned(blockReaders[type]);
  return planned(type === 'double' ? numberList(start => view.getFloat64(start, true)) : blockList(blockReaders[type]));
};

/** Reads one record; `end` is where the next one may begin, as a package's message does after its head. */
export type Decode = (source: Uint8Array, type: string, start?: number) => { readonly record: Decoded; readonly end: number };

export const makeDecoder = (model: Model): Decode => {
  const plans = new Map<string, RecordPlan>();
  for (const type of model.types.values()) plans.set(type.name, new RecordPlan(type, plans));
  return (source, type, start = 0) => {
    const plan = plans.get(type) ?? refuse(`there is no record "${type}"`);
    if (bytes !== source) {
      bytes = source;
      view = new DataView(source.buffer, source.byteOffset, source.byteLength);
    }
    depth = 0;
    return { record: readRecord(plan, start, source.length), end: recordEnd };
  };
};

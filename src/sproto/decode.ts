import { type Field, type Model, SprotoError } from './model';
import { readText } from './text';

export type Decoded = Record<string, unknown>;

/** The message being read; one for all, since a message is read at one go. */
let bytes: Uint8Array = new Uint8Array();
let view: DataView = new DataView(bytes.buffer);
let depth = 0;

/** No message of the game goes deeper than a dozen records. */
const maxDepth = 100;

type ReadBlock<T = unknown> = (start: number, end: number) => T;

interface FieldPlan {
  readonly name: string;
  readonly fromNumber: ((value: number) => unknown) | null;
  readonly read: ReadBlock;
}

interface RecordPlan {
  readonly name: string;
  /** By tag; holes are unknown fields. */
  readonly fields: (FieldPlan | undefined)[];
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
  if (end - start < 2) refuse(`"${plan.name}" ends before its fields`);
  const words = view.getUint16(start, true);
  let block = start + 2 + words * 2;
  if (block > end) refuse(`"${plan.name}" tells of ${words} fields and ends before them`);
  if (++depth > maxDepth) refuse(`"${plan.name}" lies too deep`);
  const { fields } = plan;
  const record: Decoded = {};
  let tag = 0;
  for (let word = start + 2, last = block; word < last; word += 2) {
    const value = view.getUint16(word, true);
    if (value & 1) {
      tag += (value + 1) / 2;
      continue;
    }
    const field = fields[tag++];
    if (value) {
      if (field)
        record[field.name] = field.fromNumber ? field.fromNumber(value / 2 - 1) : refuse(`"${plan.name}.${field.name}" holds a number`);
      continue;
    }
    const size = end - block < 4 ? Number.POSITIVE_INFINITY : view.getUint32(block, true);
    block += 4;
    if (size > end - block) refuse(`"${plan.name}.${field?.name ?? tag - 1}" is longer than its message`);
    if (field) record[field.name] = field.read(block, block + size);
    block += size;
  }
  depth--;
  recordEnd = block;
  return record;
};

/** A list of values of one size: a byte that tells the size, then the values. */
const numberList =
  (read: (start: number, size: number) => unknown): ReadBlock =>
  (start, end) => {
    if (start === end) return [];
    const size = bytes[start] as number;
    if ((size !== 4 && size !== 8) || (end - start - 1) % size) refuse(`a list of ${end - start} bytes with values of ${size}`);
    const list: unknown[] = [];
    for (let at = start + 1; at < end; at += size) list.push(read(at, size));
    return list;
  };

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

const recordReader = (field: Field, plan: RecordPlan): ReadBlock => {
  const read = (start: number, end: number) => readRecord(plan, start, end);
  if (!field.list) return read;
  const readList = blockList(read);
  const { key } = field;
  if (key === null) return readList;
  return (start, end) => {
    const name = plan.fields[key]?.name ?? '';
    return new Map(readList(start, end).map(entry => [entry[name], entry]));
  };
};

const planField = (field: Field, plans: ReadonlyMap<string, RecordPlan>): FieldPlan => {
  const { name, type, list, digits } = field;
  if (typeof type === 'object') {
    const plan = plans.get(type.record) ?? refuse(`there is no record "${type.record}"`);
    return { name, fromNumber: null, read: recordReader(field, plan) };
  }
  if (type === 'integer') {
    const scale = 10 ** digits;
    const scaled = digits ? (start: number, size: number) => readInteger(start, size) / scale : readInteger;
    if (list) return { name, fromNumber: null, read: numberList(scaled) };
    return { name, fromNumber: digits ? value => value / scale : value => value, read: (start, end) => scaled(start, end - start) };
  }
  if (type === 'boolean') {
    if (list) return { name, fromNumber: null, read: readBooleans };
    return { name, fromNumber: value => value !== 0, read: (start, end) => readInteger(start, end - start) !== 0 };
  }
  if (!list) return { name, fromNumber: null, read: blockReaders[type] };
  return {
    name,
    fromNumber: null,
    read: type === 'double' ? numberList(start => view.getFloat64(start, true)) : blockList(blockReaders[type]),
  };
};

/** Reads one record; `end` is where the next one may begin, as a package's message does after its head. */
export type Decode = (source: Uint8Array, type: string, start?: number) => { readonly record: Decoded; readonly end: number };

export const makeDecoder = (model: Model): Decode => {
  const plans = new Map<string, RecordPlan>([...model.types.keys()].map(name => [name, { name, fields: [] }]));
  for (const [name, plan] of plans) {
    for (const field of model.types.get(name)?.fields ?? []) plan.fields[field.tag] = planField(field, plans);
  }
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

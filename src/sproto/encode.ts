import { type Field, isRecord, type Model, SprotoError } from './model';
import { writeText } from './text';

/** The buffer that a message is written into; one for all, since a message is written at one go. */
let bytes = new Uint8Array(1 << 16);
let view = new DataView(bytes.buffer);
let end = 0;

const reserve = (count: number) => {
  if (end + count <= bytes.length) return;
  const larger = new Uint8Array(Math.max(bytes.length * 2, end + count));
  larger.set(bytes.subarray(0, end));
  bytes = larger;
  view = new DataView(bytes.buffer);
};

/** Writes a value as a data block, without the length before it. */
type WriteBlock = (value: unknown) => void;

interface FieldPlan {
  readonly name: string;
  readonly tag: number;
  /** The value as a whole number when it may travel in the record's head, else null. */
  readonly asNumber: ((value: unknown) => number) | null;
  readonly write: WriteBlock;
}

interface RecordPlan {
  readonly name: string;
  fields: readonly FieldPlan[];
}

const describe = (value: unknown): string => {
  if (typeof value === 'string') return `the text "${value.slice(0, 40)}"`;
  if (typeof value === 'number' || typeof value === 'boolean') return String(value);
  return Array.isArray(value) ? 'a list' : value instanceof Uint8Array ? 'bytes' : `a value of type ${typeof value}`;
};

const refuse = (value: unknown, wanted: string): never => {
  throw new SprotoError(`${wanted} expected, found ${describe(value)}`);
};

/** Table cells are texts, so digits serve as a number. */
const toNumber = (value: unknown): number => {
  if (typeof value === 'number') return value;
  return typeof value === 'string' && value.trim() !== '' ? Number(value) : Number.NaN;
};

const integerOf = (scale: number) => (value: unknown) => {
  const number = scale === 1 ? toNumber(value) : Math.round(toNumber(value) * scale);
  return Number.isSafeInteger(number) ? number : refuse(value, 'a whole number');
};

const booleanOf = (value: unknown): number => (typeof value === 'boolean' ? Number(value) : refuse(value, 'true or false'));

const fitsFourBytes = (value: number) => value === (value | 0);

const writeEightBytes = (value: number) => {
  view.setInt32(end, value | 0, true);
  view.setInt32(end + 4, Math.floor(value / 0x1_0000_0000), true);
  end += 8;
};

const writeInteger = (value: number) => {
  reserve(8);
  if (fitsFourBytes(value)) {
    view.setInt32(end, value, true);
    end += 4;
  } else writeEightBytes(value);
};

const writeDouble: WriteBlock = value => {
  const number = toNumber(value);
  if (Number.isNaN(number)) refuse(value, 'a number');
  reserve(8);
  view.setFloat64(end, number, true);
  end += 8;
};

const writeString: WriteBlock = value => {
  const text = typeof value === 'string' ? value : typeof value === 'number' ? String(value) : refuse(value, 'a text');
  reserve(text.length * 3);
  end = writeText(bytes, end, text);
};

const writeBinary: WriteBlock = value => {
  if (!(value instanceof Uint8Array)) return refuse(value, 'bytes');
  reserve(value.length);
  bytes.set(value, end);
  end += value.length;
};

/** Runs `write` and puts the length of what it wrote before it. */
const writeBlock = (write: WriteBlock, value: unknown) => {
  reserve(4);
  const start = end;
  end += 4;
  write(value);
  view.setUint32(start, end - start - 4, true);
};

const isAbsent = (value: unknown) => value === undefined || value === null;

const writeRecord = (plan: RecordPlan, value: unknown) => {
  if (!isRecord(value)) return refuse(value, `a record "${plan.name}"`);
  const { fields } = plan;
  let words = 0;
  let nextTag = 0;
  for (const { name, tag } of fields) {
    if (isAbsent(value[name])) continue;
    words += tag === nextTag ? 1 : 2;
    nextTag = tag + 1;
  }
  reserve(2 + words * 2);
  view.setUint16(end, words, true);
  let word = end + 2;
  end = word + words * 2;
  nextTag = 0;
  let place = '';
  try {
    for (const { name, tag, asNumber, write } of fields) {
      const content = value[name];
      if (isAbsent(content)) continue;
      place = name;
      if (tag !== nextTag) {
        view.setUint16(word, (tag - nextTag) * 2 - 1, true);
        word += 2;
      }
      nextTag = tag + 1;
      const number = asNumber ? asNumber(content) : -1;
      const isSmall = number >= 0 && number < 0x7fff;
      view.setUint16(word, isSmall ? number * 2 + 2 : 0, true);
      word += 2;
      if (!isSmall) writeBlock(write, content);
    }
  } catch (error) {
    throw located(error, place);
  }
};

/** An error tells the whole way to the wrong value: `items.3.count: …`. */
const located = (error: unknown, place: string | number): unknown => {
  if (error instanceof SprotoError) error.message = `${place}${error.message.includes(': ') ? '.' : ': '}${error.message}`;
  return error;
};

const entriesOf = (value: unknown): readonly unknown[] => {
  if (Array.isArray(value)) return value;
  return value instanceof Map ? [...value.values()] : refuse(value, 'a list');
};

const integerList =
  (asNumber: (value: unknown) => number): WriteBlock =>
  value => {
    const numbers = entriesOf(value).map(asNumber);
    if (!numbers.length) return;
    const wide = !numbers.every(fitsFourBytes);
    reserve(1 + numbers.length * 8);
    bytes[end++] = wide ? 8 : 4;
    for (const number of numbers) {
      if (wide) writeEightBytes(number);
      else {
        view.setInt32(end, number, true);
        end += 4;
      }
    }
  };

const booleanList: WriteBlock = value => {
  const entries = entriesOf(value);
  reserve(entries.length);
  for (const entry of entries) bytes[end++] = booleanOf(entry);
};

const doubleList: WriteBlock = value => {
  const entries = entriesOf(value);
  if (!entries.length) return;
  reserve(1);
  bytes[end++] = 8;
  for (const entry of entries) writeDouble(entry);
};

const blockList =
  (write: WriteBlock): WriteBlock =>
  value => {
    let index = 0;
    try {
      for (const entry of entriesOf(value)) {
        writeBlock(write, entry);
        index++;
      }
    } catch (error) {
      throw located(error, index);
    }
  };

const blockWriters = { string: writeString, binary: writeBinary, double: writeDouble } as const;

const planField = (field: Field, plans: ReadonlyMap<string, RecordPlan>): FieldPlan => {
  const { name, tag, list, type } = field;
  const planned = (write: WriteBlock): FieldPlan => ({ name, tag, asNumber: null, write });
  if (typeof type === 'object') {
    const plan = plans.get(type.record);
    if (!plan) throw new SprotoError(`there is no record "${type.record}"`);
    const write: WriteBlock = value => writeRecord(plan, value);
    return planned(list ? blockList(write) : write);
  }
  if (type === 'integer' || type === 'boolean') {
    const asNumber = type === 'integer' ? integerOf(10 ** field.digits) : booleanOf;
    if (!list) return { name, tag, asNumber, write: value => writeInteger(asNumber(value)) };
    return planned(type === 'integer' ? integerList(asNumber) : booleanList);
  }
  if (!list) return planned(blockWriters[type]);
  return planned(type === 'double' ? doubleList : blockList(blockWriters[type]));
};

/** Writes records of the given type. Several may follow one another, as a package's head and its message do. */
export type Encode = (...records: readonly (readonly [type: string, value: unknown])[]) => Uint8Array;

export const makeEncoder = (model: Model): Encode => {
  const plans = new Map<string, RecordPlan>([...model.types.keys()].map(name => [name, { name, fields: [] }]));
  for (const [name, plan] of plans) plan.fields = (model.types.get(name)?.fields ?? []).map(field => planField(field, plans));
  return (...records) => {
    end = 0;
    for (const [type, value] of records) {
      const plan = plans.get(type);
      if (!plan) throw new SprotoError(`there is no record "${type}"`);
      writeRecord(plan, value);
    }
    return bytes.slice(0, end);
  };
};

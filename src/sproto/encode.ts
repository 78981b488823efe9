import { type Walk, walkOver } from './access';
import { type Field, isRecord, type Model, SprotoError } from './model';

/**
 * The buffer that a message is written into; one for all, since a message is written at one go. It is filled from its end
 * towards its start: so every length and every head is known when its turn comes, and nothing is moved.
 */
let bytes = new Uint8Array(1 << 16);
let view = new DataView(bytes.buffer);
let start = bytes.length;

/** Makes room before what is written already, and tells where. */
const take = (count: number): number => {
  if (count > start) {
    const length = bytes.length - start;
    const larger = new Uint8Array(Math.max(bytes.length * 2, length + count));
    larger.set(bytes.subarray(start), larger.length - length);
    bytes = larger;
    view = new DataView(bytes.buffer);
    start = larger.length - length;
  }
  start -= count;
  return start;
};

const putFourBytes = (value: number) => {
  const at = take(4);
  view.setInt32(at, value, true);
};

const putEightBytes = (value: number) => {
  putFourBytes(Math.floor(value / 0x1_0000_0000));
  putFourBytes(value | 0);
};

/** The heads of the records that are being written, each field's word behind that of the field after it. */
let words = new Uint16Array(1 << 10);
let wordCount = 0;

const pushWord = (word: number) => {
  if (wordCount === words.length) {
    const more = new Uint16Array(words.length * 2);
    more.set(words);
    words = more;
  }
  words[wordCount++] = word;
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
  /** Goes through the fields in descending order of their tags. */
  walk: Walk<FieldPlan>;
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

const asInteger = (value: unknown): number => {
  const number = toNumber(value);
  return Number.isSafeInteger(number) ? number : refuse(value, 'a whole number');
};

const asFixedPoint = (scale: number) => (value: unknown) => {
  const number = Math.round(toNumber(value) * scale);
  return Number.isSafeInteger(number) ? number : refuse(value, 'a number');
};

const asBoolean = (value: unknown): number => (typeof value === 'boolean' ? Number(value) : refuse(value, 'true or false'));

const fitsFourBytes = (value: number) => value === (value | 0);

const writeInteger = (value: number) => {
  if (fitsFourBytes(value)) putFourBytes(value);
  else putEightBytes(value);
};

const writeDouble: WriteBlock = value => {
  const number = toNumber(value);
  if (Number.isNaN(number)) refuse(value, 'a number');
  const at = take(8);
  view.setFloat64(at, number, true);
};

const writeBinary: WriteBlock = value => {
  if (!(value instanceof Uint8Array)) return refuse(value, 'bytes');
  const at = take(value.length);
  bytes.set(value, at);
};

const encoder = new TextEncoder();

/** Longer texts are faster done by the platform. */
const shortText = 200;

const writeString: WriteBlock = value => {
  const text = typeof value === 'string' ? value : typeof value === 'number' ? String(value) : refuse(value, 'a text');
  if (text.length > shortText) return writeBinary(encoder.encode(text));
  let at = take(text.length * 3) + text.length * 3;
  start = at;
  const target = bytes;
  for (let index = text.length - 1; index >= 0; index--) {
    const code = text.charCodeAt(index);
    if (code < 0x80) target[--at] = code;
    else if (code < 0x800) {
      target[--at] = 0x80 | (code & 63);
      target[--at] = 0xc0 | (code >> 6);
    } else if (code >= 0xd800 && code < 0xe000) {
      return writeBinary(encoder.encode(text));
    } else {
      target[--at] = 0x80 | (code & 63);
      target[--at] = 0x80 | ((code >> 6) & 63);
      target[--at] = 0xe0 | (code >> 12);
    }
  }
  start = at;
};

/** Runs `write` and puts the length of what it wrote before it. */
const writeBlock = (write: WriteBlock, value: unknown) => {
  const before = bytes.length - start;
  write(value);
  putFourBytes(bytes.length - start - before);
};

const located = (error: unknown, place: string | number): unknown => (error instanceof SprotoError ? error.within(place) : error);

/** Tag of the field that was written last, of the record that is being written. */
let nextTag = 0;

const putField = ({ name, tag, asNumber, write }: FieldPlan, content: unknown) => {
  if (nextTag > tag + 1) pushWord((nextTag - tag - 1) * 2 - 1);
  nextTag = tag;
  try {
    const number = asNumber ? asNumber(content) : -1;
    const isSmall = number >= 0 && number < 0x7fff;
    pushWord(isSmall ? number * 2 + 2 : 0);
    if (!isSmall) writeBlock(write, content);
  } catch (error) {
    throw located(error, name);
  }
};

const writeRecord = (plan: RecordPlan, value: unknown) => {
  if (!isRecord(value)) return refuse(value, `a record "${plan.name}"`);
  const firstWord = wordCount;
  const outerTag = nextTag;
  nextTag = 0;
  plan.walk(value, putField);
  if (nextTag > 0) pushWord(nextTag * 2 - 1);
  nextTag = outerTag;
  const count = wordCount - firstWord;
  let at = take(count * 2 + 2) + count * 2;
  for (let index = firstWord; index < wordCount; index++, at -= 2) view.setUint16(at, words[index] ?? 0, true);
  view.setUint16(at, count, true);
  wordCount = firstWord;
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
    const size = numbers.every(fitsFourBytes) ? 4 : 8;
    for (const number of numbers.reverse()) {
      if (size === 4) putFourBytes(number);
      else putEightBytes(number);
    }
    bytes[take(1)] = size;
  };

const booleanList: WriteBlock = value => writeBinary(Uint8Array.from(entriesOf(value), asBoolean));

const doubleList: WriteBlock = value => {
  const entries = entriesOf(value);
  if (!entries.length) return;
  for (const entry of entries.toReversed()) writeDouble(entry);
  bytes[take(1)] = 8;
};

/** Records that many are sent, each with its bytes once it was written into a list. */
const lasting = new WeakMap<object, { write?: WriteBlock; block?: Uint8Array }>();

/** A record that will not change any more is written once, in however many lists it is sent. */
export const writeOnce = <T extends object>(record: T): T => {
  lasting.set(record, {});
  return record;
};

const writeEntry = (write: WriteBlock, value: unknown) => {
  const known = isRecord(value) ? lasting.get(value) : undefined;
  if (known?.block && known.write === write) writeBinary(known.block);
  else {
    const before = bytes.length - start;
    writeBlock(write, value);
    if (known) Object.assign(known, { write, block: bytes.slice(start, bytes.length - before) });
  }
};

const blockList =
  (write: WriteBlock): WriteBlock =>
  value => {
    const entries = entriesOf(value);
    let index = entries.length;
    try {
      while (index-- > 0) writeEntry(write, entries[index]);
    } catch (error) {
      throw located(error, index);
    }
  };

const blockWriters = { string: writeString, binary: writeBinary, double: writeDouble } as const;

const planWriting = ({ type, list, digits }: Field, plans: ReadonlyMap<string, RecordPlan>): Pick<FieldPlan, 'asNumber' | 'write'> => {
  const planned = (write: WriteBlock) => ({ asNumber: null, write });
  if (typeof type === 'object') {
    const plan = plans.get(type.record);
    if (!plan) throw new SprotoError(`there is no record "${type.record}"`);
    const write: WriteBlock = value => writeRecord(plan, value);
    return planned(list ? blockList(write) : write);
  }
  if (type === 'integer' || type === 'boolean') {
    const asNumber = type === 'boolean' ? asBoolean : digits ? asFixedPoint(10 ** digits) : asInteger;
    if (!list) return { asNumber, write: value => writeInteger(asNumber(value)) };
    return planned(type === 'integer' ? integerList(asNumber) : booleanList);
  }
  if (!list) return planned(blockWriters[type]);
  return planned(type === 'double' ? doubleList : blockList(blockWriters[type]));
};

/** Writes records of the given types, one after the other, as a package's head and its message follow each other. */
export type Encode = (...records: readonly (readonly [type: string, value: unknown])[]) => Uint8Array;

export const makeEncoder = (model: Model): Encode => {
  const plans = new Map<string, RecordPlan>();
  for (const { name, fields } of model.types.values()) {
    const plan: RecordPlan = {
      name,
      walk(record, put) {
        // Planned when it is first needed: of a thousand records a session uses a hundred.
        plan.walk = walkOver(fields.toReversed().map(field => ({ name: field.name, tag: field.tag, ...planWriting(field, plans) })));
        plan.walk(record, put);
      },
    };
    plans.set(name, plan);
  }
  return (...records) => {
    start = bytes.length;
    wordCount = 0;
    nextTag = 0;
    for (const [type, value] of records.toReversed()) {
      const plan = plans.get(type);
      if (!plan) throw new SprotoError(`there is no record "${type}"`);
      writeRecord(plan, value);
    }
    return bytes.slice(start);
  };
};

/*
 * Holds Schema to recorded vectors in both directions, then tries what it tolerates and what it
 * refuses. `toBytes`, `toHex` and `reviveRecord` carry the JSON fixtures over into values that the
 * library takes and gives, and one `schema`, parsed from the fixture's own text, is shared by
 * several tests. Special cases parse small schemas of their own.
 */
import { describe, expect, test, vi } from 'vitest';
import vectors from './fixtures/vectors.json';
import { loadSchema, parseSchema, SprotoError, writeOnce } from './index';

/**
 * The copy makes a plain Uint8Array of the Buffer: toStrictEqual compares classes too, and would
 * tell the two apart.
 */
const toBytes = (hex: string) => Uint8Array.from(Buffer.from(hex, 'hex'));
const toHex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');

/** The vectors write bytes as `{ hex }`. */
const revive = (value: unknown): unknown => {
  // Lists go first, as they are objects too and the last line would turn them into records with
  // the keys "0", "1" and so on.
  if (Array.isArray(value)) return value.map(revive);
  if (typeof value !== 'object' || value === null) return value;
  if ('hex' in value && typeof value.hex === 'string') return toBytes(value.hex);
  return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, revive(entry)]));
};
/**
 * `Object(null)` is a new empty object, so a vector whose value is null stands for a record
 * without fields.
 */
const reviveRecord = (value: object | null) => Object(revive(value));

const schema = parseSchema(vectors.schema);

describe('what the reference library wrote', () => {
  test('the schema compiles to the same bytes, and works alike when loaded from them', () => {
    expect(toHex(schema.compiled)).toBe(vectors.compiled);
    const loaded = loadSchema(toBytes(vectors.compiled));
    for (const { type, value, encoded } of vectors.messages) {
      expect(toHex(loaded.encode(type, reviveRecord(value)))).toBe(encoded);
      expect(loaded.decode(type, toBytes(encoded))).toStrictEqual(reviveRecord(value));
    }
  });

  test.each(vectors.messages.map((message, index) => ({ index, ...message })))(
    'message $index: $type',
    ({ type, value, encoded, packed }) => {
      const content = reviveRecord(value);
      const bytes = schema.encode(type, content);
      expect(toHex(bytes)).toBe(encoded);
      expect(schema.decode(type, bytes)).toStrictEqual(content);
      // The recorded packing is checked by what it unpacks to, not against the output of `pack`,
      // so a different packing passes as long as it reads back the same.
      expect(schema.decode(type, schema.unpack(toBytes(packed)))).toStrictEqual(content);
      expect(schema.decode(type, schema.unpack(schema.pack(bytes)))).toStrictEqual(content);
    },
  );

  test('packages are read and written by both ends', () => {
    const client = schema.host();
    const server = schema.host();
    for (const { kind, name, session, value, bytes } of vectors.packages) {
      const content = reviveRecord(value);
      const sent = toBytes(bytes);
      if (kind === 'response') {
        expect(client.dispatch(sent)).toStrictEqual({ kind, name, session, content });
        // The bytes are dropped. What counts is that the client has asked under this session
        // before the second answer to it is dispatched.
        client.request(name, {}, session ?? 0);
        expect(client.dispatch(server.respond(name, session ?? 0, content))).toStrictEqual({ kind, name, session, content });
      } else {
        expect(server.dispatch(sent)).toStrictEqual({ kind: 'request', name, session, content });
        // A null session in the vectors becomes an omitted argument here, while dispatch is still
        // expected to report null.
        expect(server.dispatch(client.request(name, content, session ?? undefined))).toStrictEqual({
          kind: 'request',
          name,
          session,
          content,
        });
      }
    }
  });
});

test('hosts that forbid code made at run time write and read the same', () => {
  vi.stubGlobal('Function', () => {
    throw new Error('forbidden');
  });
  // Parsed anew under the stub, because the Schema constructor makes its encoder and decoder at
  // once; the shared `schema` had its own before `Function` was replaced.
  const plain = parseSchema(vectors.schema);
  for (const { type, value, encoded } of vectors.messages) {
    expect(toHex(plain.encode(type, reviveRecord(value)))).toBe(encoded);
    expect(plain.decode(type, toBytes(encoded))).toStrictEqual(reviveRecord(value));
  }
  vi.unstubAllGlobals();
});

test('a record that many are sent is written once, and arrives the same in every list', () => {
  const board = parseSchema('.place { rank 0 : integer  name 1 : string }  .board { best 0 : *place  last 1 : *place }');
  const name = vi.fn(() => '听雨客');
  const place = writeOnce({
    rank: 40_000,
    get name() {
      return name();
    },
  });
  const other = { rank: 2, name: '寒江剑' };
  for (const best of [[place, other], [other, place], [place]]) {
    // Takes the expected name from the rank and leaves `name` unread, since reading it here would
    // call the counted getter.
    const plain = best.map(({ rank }) => ({ rank, name: rank === 2 ? '寒江剑' : '听雨客' }));
    expect(board.decode('board', board.encode('board', { best }))).toEqual({ best: plain });
  }
  // Counted after three boards that hold the place first, second and alone. The board after this
  // line shows that it also fits the other list, `last`.
  expect(name).toHaveBeenCalledTimes(1);
  expect(board.decode('board', board.encode('board', { last: [place] }))).toEqual({ last: [{ rank: 40_000, name: '听雨客' }] });
});

test('a list with a key is read as a map', () => {
  const keyed = parseSchema('.part { id 0 : integer  name 1 : string }  .whole { parts 0 : *part(id) }');
  const parts = new Map([7, 9].map(id => [id, { id, name: `${id}` }]));
  expect(keyed.decode('whole', keyed.encode('whole', { parts }))).toStrictEqual({ parts });
});

test('digits serve as numbers and numbers as text; what cannot travel is named', () => {
  // `rate` is null and `unknown` is no field of the record: both are left out without complaint,
  // and toStrictEqual would notice even a key holding undefined.
  const item = { id: '120001', price: '12.34', name: 5, attrs: ['1', 2], rate: null, unknown: true };
  expect(schema.decode('item', schema.encode('item', item))).toStrictEqual({ id: 120001, price: 12.34, name: '5', attrs: [1, 2] });
  expect(() => schema.encode('bag', { items: [{}, { count: 'many' }] })).toThrow(
    'items.1.count: a whole number expected, found the text "many"',
  );
  // 2 ** 60 is whole, but lies beyond 2 ** 53 - 1, the last integer up to which a number can tell
  // each one from its neighbours.
  expect(() => schema.encode('bag', { total: 2 ** 60 })).toThrow('total: a whole number expected');
  expect(() => schema.encode('bag', { best: [] })).toThrow('best: a record "item" expected, found a list');
});

describe('bytes that are no message', () => {
  const bag = schema.encode('bag', {
    owner: '钓叟',
    items: [{ id: 1, name: 'x', attrs: [1, 2 ** 40], flags: [true], tags: ['a'] }],
    rates: [0.5],
  });

  test('cut short or changed anywhere, they are read or refused, and never hang', () => {
    for (let length = 0; length < bag.length; length++) expect(() => schema.decode('bag', bag.slice(0, length))).toThrow(SprotoError);
    for (let at = 0; at < bag.length; at++) {
      // One byte at a time takes each of these values. The result may still be a readable message,
      // so only the class of an error is checked, not that there is one.
      for (const value of [0, 1, 0x7f, 0xff]) {
        const changed = bag.slice();
        changed[at] = value;
        try {
          schema.decode('bag', changed);
        } catch (error) {
          expect(error).toBeInstanceOf(SprotoError);
        }
      }
    }
  });

  test.each([
    ['a field longer than the message', 'bag', '010000000000ff7f', 'owner'],
    ['more fields than there are bytes', 'bag', 'ffff0000', '65535 fields'],
    ['integers of three bytes', 'item', '0200010000000300000001020300', 'an integer of 3 bytes'],
    ['a number for a text', 'bag', '01000400', '"bag.owner" is a number'],
  ])('%s', (_what, type, hex, complaint) => {
    expect(() => schema.decode(type, toBytes(hex))).toThrow(complaint);
  });

  test('a record within itself without end is refused', () => {
    const nested = parseSchema('.knot { inner 0 : knot }');
    let inner = {};
    for (let depth = 0; depth < 200; depth++) inner = { inner };
    // Writing and reading stand in the same function, so the test holds whichever of the two
    // refuses the 200 levels.
    expect(() => nested.decode('knot', nested.encode('knot', inner))).toThrow('too deep');
  });

  // In `0301` the mask 03 has two bits set and promises two bytes, of which one comes; after `ff`
  // a count and at least eight bytes would have to follow.
  test.each(['ff', 'ff0001', '0301', 'ffff00'])('packed bytes that end too early: %s', hex => {
    expect(() => schema.unpack(toBytes(hex))).toThrow(SprotoError);
  });
});

test.each([
  ['.item { id 0 : integer  name 0 : string }', 'schema line 1: "item" has the name or the tag of "name" twice'],
  ['.item {\n  id 0 : thing\n}', 'schema line 2: there is no record "thing"'],
  ['.item {', 'the text ends too early'],
  ['forge 1 {}\nforge 2 {}', 'schema line 2: the message "forge" stands there twice'],
  ['forge 1 {}\nchat 1 {}\nrename 7 {}', 'schema line 2: "chat" has the number 1, which "forge" has already; the next free one is 8'],
])('a schema with a mistake: %s', (text, complaint) => {
  expect(() => parseSchema(text)).toThrow(complaint);
});

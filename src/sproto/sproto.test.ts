import { describe, expect, test } from 'vitest';
import vectors from './fixtures/vectors.json';
import { loadSchema, parseSchema } from './index';

const toBytes = (hex: string) => Uint8Array.from(Buffer.from(hex, 'hex'));
const toHex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');

/** The vectors write bytes as `{ hex }`. */
const revive = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(revive);
  if (typeof value !== 'object' || value === null) return value;
  if ('hex' in value && typeof value.hex === 'string') return toBytes(value.hex);
  return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, revive(entry)]));
};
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
        client.request(name, {}, session ?? 0);
        expect(client.dispatch(server.respond(name, session ?? 0, content))).toStrictEqual({ kind, name, session, content });
      } else {
        expect(server.dispatch(sent)).toStrictEqual({ kind: 'request', name, session, content });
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

/*
 * Turns a schema model into bytes and back with the ordinary record encoder and decoder, driven by
 * a schema that describes schemas. In the bytes a record type is referred to by its place in the
 * type list, so compileModel swaps names for places and loadModel swaps them back. The order of
 * the type list must therefore stay as it was when the places were counted. Remarks are not
 * carried over: a loaded model has empty notes.
 */
import { makeDecoder } from './decode';
import { makeEncoder } from './encode';
import { type Field, isRecord, type Kind, type Message, type Model, type RecordType, SprotoError } from './model';
import { parseText } from './parse';

/** A schema travels as a record too, of these types. */
const schemaOfSchemas = parseText(`
  .type {
    .field { name 0 : string  buildin 1 : integer  type 2 : integer  tag 3 : integer  array 4 : boolean  key 5 : integer }
    name 0 : string
    fields 1 : *field
  }
  .protocol { name 0 : string  tag 1 : integer  request 2 : integer  response 3 : integer }
  .group { type 0 : *type  protocol 1 : *protocol }
`);

/**
 * Text and bytes share code 2; the field's `type` number tells them apart, 1 meaning bytes.
 */
const codes = { integer: 0, boolean: 1, string: 2, binary: 2, double: 3 } as const;
/**
 * Indexed by the codes above, so the order counts; 'binary' is absent because typeOf picks it
 * before looking here.
 */
const kinds: readonly Kind[] = ['integer', 'boolean', 'string', 'double'];

const encode = makeEncoder(schemaOfSchemas);
const decode = makeDecoder(schemaOfSchemas);

export const compileModel = ({ types, messages }: Model): Uint8Array => {
  // The type list below is built from the same map, so a place counted here is an index into that
  // list.
  const places = new Map([...types.keys()].map((name, place) => [name, place]));
  const placeOf = (name: string | null) => (name === null ? null : places.get(name));
  const compileField = ({ name, tag, type, list, digits, key }: Field) => {
    const common = { name, tag, array: list || null, key };
    if (typeof type === 'object') return { ...common, type: placeOf(type.record) };
    // `type` has three uses: an integer with 2 digits gives buildin 0 and type 2, bytes give
    // buildin 2 and type 1, and a record reference has no buildin and its place as type.
    return { ...common, buildin: codes[type], type: type === 'binary' ? 1 : digits || null };
  };
  const type = [...types.values()].map(({ name, fields }) => ({ name, fields: fields.length ? fields.map(compileField) : null }));
  const protocol = messages.map(({ name, tag, request, response }) => ({
    name,
    tag,
    request: placeOf(request),
    response: placeOf(response),
  }));
  return encode(['group', { type, protocol: protocol.length ? protocol : null }]);
};

/**
 * An absent list reads as an empty one, which matches compileModel giving null for a list without
 * entries.
 */
const listOf = (value: unknown): readonly Record<string, unknown>[] => (Array.isArray(value) ? value.filter(isRecord) : []);
const numberOf = (value: unknown): number | null => (typeof value === 'number' ? value : null);
const textOf = (value: unknown): string => {
  if (typeof value !== 'string' || !value) throw new SprotoError('a compiled schema with a nameless part');
  return value;
};

export const loadModel = (compiled: Uint8Array): Model => {
  const { record } = decode(compiled, 'group');
  const rawTypes = listOf(record.type);
  // All names are collected before any field is loaded, since a field may refer to a type that
  // stands later in the list.
  const names = rawTypes.map(type => textOf(type.name));
  // A null place becomes index -1, which finds nothing, as does a place past the end; textOf(null)
  // then throws.
  const nameOf = (place: number | null): string => names[place ?? -1] ?? textOf(null);

  const typeOf = (kind: number | null, detail: number | null): Field['type'] => {
    // No built-in code marks a record reference, so `detail` is a place here and not a number of
    // digits.
    if (kind === null) return { record: nameOf(detail) };
    const type = kind === 2 && detail === 1 ? 'binary' : kinds[kind];
    if (!type) throw new SprotoError(`a compiled schema with an unknown kind ${kind}`);
    return type;
  };

  const loadField = (raw: Record<string, unknown>): Field => {
    const detail = numberOf(raw.type);
    const type = typeOf(numberOf(raw.buildin), detail);
    return {
      name: textOf(raw.name),
      tag: numberOf(raw.tag) ?? 0,
      type,
      list: raw.array === true,
      digits: type === 'integer' ? (detail ?? 0) : 0,
      key: numberOf(raw.key),
      note: '',
    };
  };

  const types = new Map(
    rawTypes.map((raw, place): [string, RecordType] => {
      const name = nameOf(place);
      return [name, { name, fields: listOf(raw.fields).map(loadField), note: '' }];
    }),
  );
  const messages = listOf(record.protocol).map((raw): Message => {
    // Null means the message has no such body; a place that points nowhere still throws in nameOf.
    const body = (place: number | null) => (place === null ? null : nameOf(place));
    return {
      name: textOf(raw.name),
      tag: numberOf(raw.tag) ?? 0,
      request: body(numberOf(raw.request)),
      response: body(numberOf(raw.response)),
      note: '',
    };
  });
  return { types, messages };
};

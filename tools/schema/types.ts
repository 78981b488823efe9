/*
 * Turns a model of records and messages into the text of a TypeScript module, and lists the paths
 * that a request must fill. A record without a dot in its name becomes an interface and is
 * referred to by name; one with a dot is written out wherever it is used, so printing fields and
 * printing bodies call each other down through nested records. The direction passes along those
 * calls and loosens what the client sends. The listing follows named records too, so no record in
 * a request may contain itself.
 */
import type { Field, Model, RecordType } from '../../src/sproto/index';

/** Requests may carry digits as text, since that is what table cells are. */
type Direction = 'sent by the client' | 'sent by the server';

const pascal = (name: string) => name[0]?.toUpperCase() + name.slice(1);

const isOptional = (field: Field) => /^optional\b/.test(field.note);

const indent = (text: string) => text.replaceAll('\n', '\n  ');

export const printTypes = (model: Model): string => {
  const recordOf = (name: string): RecordType => {
    const record = model.types.get(name);
    if (!record) throw new Error(`there is no record "${name}"`);
    return record;
  };

  const printKind = ({ type }: Field, direction: Direction): string => {
    // Named records are printed once, in the server's direction, so `number | string` reaches only
    // the integers of bodies written in place.
    if (typeof type === 'object') return type.record.includes('.') ? printBody(type.record, direction) : pascal(type.record);
    if (type === 'integer') return direction === 'sent by the client' ? 'number | string' : 'number';
    return { boolean: 'boolean', string: 'string', binary: 'Uint8Array', double: 'number' }[type];
  };

  const printField = (field: Field, direction: Direction): string => {
    const kind = printKind(field, direction);
    // Unions and bodies need brackets before `[]`: a list of integers from the client becomes
    // `readonly (number | string)[]`, while `number | string[]` would mean one number or a list of
    // texts.
    const type = !field.list ? kind : `${direction === 'sent by the client' ? 'readonly ' : ''}${/[|{]/.test(kind) ? `(${kind})` : kind}[]`;
    return isOptional(field) ? `${field.name}?: ${type} | undefined;` : `${field.name}: ${type};`;
  };

  /** The fields of a record that has no name of its own. */
  const printBody = (name: string, direction: Direction): string => {
    const { fields } = recordOf(name);
    return fields.length ? `{ ${fields.map(field => printField(field, direction)).join(' ')} }` : 'Empty';
  };

  const printMessageBody = (name: string | null, direction: Direction): string => {
    if (name === null) return 'Empty';
    return name.includes('.') ? printBody(name, direction) : pascal(name);
  };

  const printRecord = ({ name, fields, note }: RecordType): string => {
    const lines = fields.map(field => `  ${indent(printField(field, 'sent by the server'))}`);
    return `${note ? `/** ${note} */\n` : ''}export interface ${pascal(name)} {\n${lines.join('\n')}\n}\n`;
  };

  const requests = model.messages.filter(message => message.response !== null);
  // A message with a response whose note says "both ways" lands in both lists.
  const pushes = model.messages.filter(message => message.response === null || message.note.includes('both ways'));
  const printReply = (name: string | null) => {
    const body = printMessageBody(name, 'sent by the server');
    // A body written in place stays as its record lists it; `errorcode` is added to the others.
    return name?.includes('.') ? body : `${body} & { errorcode: number }`;
  };

  return `// Made from schema/ by the build.

/** A message without content. */
export type Empty = Record<string, never>;

${[...model.types.values()]
  .filter(({ name }) => !name.includes('.'))
  .map(printRecord)
  .join('\n')}
/** What the client asks, and what it gets. Every reply has an \`errorcode\`; unless that is 0, it has nothing else. */
export interface Requests {
${requests.map(({ name, request, response }) => `  ${name}: { request: ${printMessageBody(request, 'sent by the client')}; response: ${printReply(response)} };`).join('\n')}
}

/** What the server sends unasked. */
export interface Pushes {
${pushes.map(({ name, request }) => `  ${name}: ${printMessageBody(request, 'sent by the server')};`).join('\n')}
}

export type RequestName = keyof Requests;
export type PushName = keyof Pushes;
export type Arguments<N extends RequestName> = Requests[N]['request'];
export type Reply<N extends RequestName> = Requests[N]['response'];
`;
};

/** What the server must find in a request, as paths: "count", "chestSelectArr.index". */
export const listRequired = (model: Model, record: string | null): string[] => {
  const fields = record === null ? [] : (model.types.get(record)?.fields ?? []);
  return fields.flatMap(field => {
    const nested = typeof field.type === 'object' ? listRequired(model, field.type.record).map(path => `${field.name}.${path}`) : [];
    // An optional field drops only its own name: an optional `item` with a required `id` still
    // gives "item.id", so a path may be listed without its parent.
    return isOptional(field) ? nested : [field.name, ...nested];
  });
};

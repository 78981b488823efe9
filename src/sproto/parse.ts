/*
 * Reads schema text into a model in stages: the text is cut into tokens, the tokens become raw
 * records and messages, and then type names are resolved and the results sorted. Names are
 * resolved only after the whole text is read, so a record may be used before it stands in the
 * text. The reading functions share one position in the token list and move it forward. The first
 * mistake ends the parse with an error that names a line.
 */
import { type Field, type Kind, type Message, type Model, type RecordType, SprotoError } from './model';

interface Token {
  readonly text: string;
  readonly line: number;
}

interface RawField {
  readonly name: string;
  readonly tag: number;
  readonly type: string;
  readonly list: boolean;
  /**
   * What stands in brackets behind the type: a number of digits for an integer, or the name of the
   * key field for a list of records.
   */
  readonly option: string | null;
  readonly note: string;
  readonly line: number;
}

interface RawMessage {
  readonly name: string;
  readonly tag: number;
  request: string | null;
  response: string | null;
  readonly note: string;
  readonly line: number;
}

const kinds: Readonly<Record<string, Kind>> = {
  integer: 'integer',
  boolean: 'boolean',
  string: 'string',
  binary: 'binary',
  double: 'double',
};

/**
 * With this limit the widest gap that the encoder writes for skipped tags, 32766 * 2 - 1 = 65531,
 * fits its 16-bit word.
 */
const maxTag = 0x7ffe;
/**
 * Dots are not allowed, since they join the names of nested records.
 */
const namePattern = /^[A-Za-z_]\w*$/;

/** Reads schema text; a type is looked for in the record that names it first, then further out. */
export const parseText = (text: string): Model => {
  const notes = new Map<number, string>();
  // Lines with code on them, so that a remark behind a field is not taken for one above the next
  // record.
  const codeLines = new Set<number>();
  const tokens: Token[] = [];
  for (const [index, content] of text.split('\n').entries()) {
    const hash = content.indexOf('#');
    if (hash >= 0) notes.set(index + 1, content.slice(hash + 1).trim());
    const code = hash >= 0 ? content.slice(0, hash) : content;
    if (code.trim()) codeLines.add(index + 1);
    // Word characters and dots stay together and any other sign stands alone: `*type.field` gives
    // `*` and `type.field`.
    for (const [token] of code.matchAll(/[\w.]+|[^\s\w]/g)) tokens.push({ text: token, line: index + 1 });
  }

  let position = 0;
  // Unless told otherwise, the error names the line of the token that is next in turn, or of the
  // last one when the text has run out.
  const fail = (message: string, line = tokens[Math.min(position, tokens.length - 1)]?.line ?? 1): never => {
    throw new SprotoError(`schema line ${line}: ${message}`);
  };
  const peek = () => tokens[position]?.text;
  const next = (): Token => tokens[position++] ?? fail('the text ends too early');
  const take = (expected: string) => {
    const token = next();
    if (token.text !== expected) fail(`"${expected}" expected, found "${token.text}"`, token.line);
  };
  /** The remarks that stand directly above a line, as one text. */
  const noteAbove = (line: number): string => {
    const note: string[] = [];
    for (let above = line - 1; notes.has(above) && !codeLines.has(above); above--) note.unshift(notes.get(above) ?? '');
    return note.join(' ');
  };
  const takeName = (): Token => {
    const token = next();
    if (!namePattern.test(token.text)) fail(`a name expected, found "${token.text}"`, token.line);
    return token;
  };
  const takeTag = (): number => {
    const token = next();
    // Anything but plain digits, such as `1.5`, becomes -1 and fails the range check.
    const tag = /^\d+$/.test(token.text) ? Number(token.text) : -1;
    if (tag < 0 || tag > maxTag) fail(`a tag from 0 to ${maxTag} expected, found "${token.text}"`, token.line);
    return tag;
  };

  const rawTypes = new Map<string, { readonly fields: RawField[]; readonly note: string }>();
  const messages: RawMessage[] = [];

  // Reads `name tag : type`, with `*` before the type for a list and an option in brackets: `items
  // 3 : *item(id)`. Whether the option suits the type is checked later, in finishField.
  const readField = (): RawField => {
    const { text: name, line } = takeName();
    const tag = takeTag();
    take(':');
    const list = peek() === '*';
    if (list) position++;
    const type = next().text;
    let option: string | null = null;
    if (peek() === '(') {
      position++;
      option = next().text;
      take(')');
    }
    return { name, tag, type, list, option, note: notes.get(line) ?? '', line };
  };

  const readRecord = (fullName: string, line: number) => {
    if (rawTypes.has(fullName)) fail(`the record "${fullName}" stands there twice`);
    const fields: RawField[] = [];
    // Entered before its body is read, so a second record of the same full name is refused even
    // within it; the fields are added to this same array afterwards.
    rawTypes.set(fullName, { fields, note: noteAbove(line) });
    take('{');
    // A missing `}` cannot loop forever: at the end of the text readField asks for a token and
    // fails.
    while (peek() !== '}') {
      if (peek()?.startsWith('.')) {
        const { text, line } = next();
        // The token keeps its leading dot, so `type` and `.field` join to `type.field`.
        readRecord(`${fullName}${text}`, line);
      } else {
        const field = readField();
        if (fields.some(other => other.tag === field.tag || other.name === field.name))
          fail(`"${fullName}" has the name or the tag of "${field.name}" twice`, field.line);
        fields.push(field);
      }
    }
    take('}');
  };

  /** A message's body is a record of its own, or names a shared one. */
  const readBody = (fullName: string): string => {
    // The name of a shared record is kept as written and checked at the end, since that record may
    // come later.
    if (peek() !== '{') return next().text;
    readRecord(fullName, 0);
    return fullName;
  };

  const readMessage = () => {
    const { text: name, line } = takeName();
    const tag = takeTag();
    if (messages.some(other => other.name === name)) fail(`the message "${name}" stands there twice`, line);
    const message: RawMessage = { name, tag, request: null, response: null, note: noteAbove(line), line };
    take('{');
    while (peek() !== '}') {
      const part = next();
      if (part.text === 'request') message.request = readBody(`${name}.request`);
      else if (part.text === 'response') message.response = readBody(`${name}.response`);
      else fail(`"request" or "response" expected, found "${part.text}"`, part.line);
    }
    take('}');
    messages.push(message);
  };

  while (position < tokens.length) {
    if (peek()?.startsWith('.')) {
      const token = next();
      // The dot is cut off before the test, so a top-level name with a further dot, like `.a.b`,
      // is refused.
      if (!namePattern.test(token.text.slice(1))) fail(`a record's name expected, found "${token.text}"`, token.line);
      readRecord(token.text.slice(1), token.line);
    } else readMessage();
  }

  const byTag = new Map<number, RawMessage>();
  // With tags 1, 2 and 5 this is 6, one above the highest and not the first gap. Without messages
  // it is -Infinity, but then the loop below does not run.
  const free = Math.max(...messages.map(({ tag }) => tag)) + 1;
  for (const message of messages) {
    const { name, tag, line } = message;
    const taken = byTag.get(tag);
    if (taken) fail(`"${name}" has the number ${tag}, which "${taken.name}" has already; the next free one is ${free}`, line);
    byTag.set(tag, message);
  }

  const resolve = (name: string, scope: string, line: number): string => {
    // Goes outwards one level at a time: `x` named in `a.b` is looked for as `a.b.x`, then `a.x`,
    // and after the loop as `x`. Without a dot left the scope becomes empty, which ends the loop.
    for (let outer = scope; outer; outer = outer.slice(0, Math.max(0, outer.lastIndexOf('.')))) {
      if (rawTypes.has(`${outer}.${name}`)) return `${outer}.${name}`;
    }
    return rawTypes.has(name) ? name : fail(`there is no record "${name}"`, line);
  };

  const finishField = (scope: string, raw: RawField): Field => {
    // Built-in kinds come first, so a record that is called `string` cannot be reached by that
    // plain name.
    const kind = kinds[raw.type];
    const common = { name: raw.name, tag: raw.tag, list: raw.list, note: raw.note };
    if (kind) {
      if (raw.option !== null && !(kind === 'integer' && /^\d+$/.test(raw.option)))
        fail(`"${raw.name}": only an integer takes a number of digits`, raw.line);
      return { ...common, type: kind, digits: Number(raw.option ?? 0), key: null };
    }
    const record = resolve(raw.type, scope, raw.line);
    // The key travels as a tag: `*item(id)` with `id 0` gives 0. Null means no option was given,
    // undefined that the record has no such field; as 0 is a valid tag, both are compared by
    // identity.
    const key = raw.option === null ? null : rawTypes.get(record)?.fields.find(field => field.name === raw.option)?.tag;
    if (key === undefined || (key !== null && !raw.list)) fail(`"${raw.name}" cannot be keyed by "${raw.option}"`, raw.line);
    return { ...common, type: { record }, digits: 0, key: key ?? null };
  };

  const types = new Map<string, RecordType>();
  // Sorting by full name makes the order independent of the text; compiled schemas refer to types
  // by their place in it.
  for (const [name, { fields, note }] of [...rawTypes].sort(([a], [b]) => (a < b ? -1 : 1))) {
    // The encoder walks the fields backwards and relies on this ascending order of tags.
    types.set(name, { name, fields: fields.map(raw => finishField(name, raw)).sort((a, b) => a.tag - b.tag), note });
  }
  const finished = messages.map(({ line, ...message }): Message => {
    // A body must be a full name. `types` has the same names as `rawTypes`, so resolve is reached
    // just for unknown ones and raises the error with the message's line.
    const body = (type: string | null) => (type === null || types.has(type) ? type : resolve(type, '', line));
    return { ...message, request: body(message.request), response: body(message.response) };
  });
  return { types, messages: finished.sort((a, b) => a.tag - b.tag) };
};

import type { Decoded } from './decode';
import { type Field, type Message, SprotoError } from './model';
import { pack, unpack } from './pack';
import type { Schema } from './schema';

export type Incoming =
  | {
      /** A request, or a push when it has no session. */
      readonly kind: 'request';
      readonly name: string;
      readonly session: number | null;
      readonly content: Decoded;
    }
  | {
      readonly kind: 'response';
      /** Null when the session was not asked, or is forgotten; the content is then unknown too. */
      readonly name: string | null;
      readonly session: number;
      readonly content: Decoded;
    };

/**
 * One end of a connection, client or server: a package is a head that tells the message's tag and the session, then the message.
 * A reply names only its session, so the host remembers what it asked.
 */
export class Host {
  readonly #schema: Schema;
  readonly #headType: string;
  readonly #asked = new Map<number, Message>();

  constructor(schema: Schema, headType: string) {
    if (!schema.model.types.has(headType)) throw new SprotoError(`there is no record "${headType}"`);
    this.#schema = schema;
    this.#headType = headType;
  }

  /** A request when it has a session, else a push. */
  request(name: string, content: object = {}, session?: number): Uint8Array {
    const message = this.#messageOf(name);
    const bytes = this.#write({ type: message.tag, session }, message.request, content);
    if (session !== undefined) this.#asked.set(session, message);
    return bytes;
  }

  /** What the reply to a request holds. */
  replyFields(name: string): readonly Field[] {
    return this.#schema.model.types.get(this.#messageOf(name).response ?? '')?.fields ?? [];
  }

  respond(name: string, session: number, content: object = {}): Uint8Array {
    return this.#write({ session }, this.#messageOf(name).response, content);
  }

  dispatch(packed: Uint8Array): Incoming {
    const bytes = unpack(packed);
    const { record: head, end } = this.#schema.decodeFrom(bytes, this.#headType);
    const read = (type: string | null) => (type === null ? {} : this.#schema.decodeFrom(bytes, type, end).record);
    const session = typeof head.session === 'number' ? head.session : null;
    if (typeof head.type === 'number') {
      const message = this.#schema.byTag.get(head.type);
      if (!message) throw new SprotoError(`there is no message with the tag ${head.type}`);
      return { kind: 'request', name: message.name, session, content: read(message.request) };
    }
    if (session === null) throw new SprotoError('a package that is neither a request nor a reply');
    const message = this.#asked.get(session);
    this.#asked.delete(session);
    return { kind: 'response', name: message?.name ?? null, session, content: read(message?.response ?? null) };
  }

  /** Forgets every open request, as when a connection ends and sessions count from 1 again. */
  forget() {
    this.#asked.clear();
  }

  #messageOf(name: string): Message {
    const message = this.#schema.byName.get(name);
    if (!message) throw new SprotoError(`there is no message "${name}"`);
    return message;
  }

  #write(head: object, type: string | null, content: object): Uint8Array {
    return pack(
      type === null ? this.#schema.encodeAll([this.#headType, head]) : this.#schema.encodeAll([this.#headType, head], [type, content]),
    );
  }
}

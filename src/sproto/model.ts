/** What a field holds when it is not a record. */
export type Kind = 'integer' | 'boolean' | 'string' | 'binary' | 'double';

export interface Field {
  readonly name: string;
  readonly tag: number;
  /** A built-in kind, or the full name of a record type. */
  readonly type: Kind | { readonly record: string };
  readonly list: boolean;
  /** Decimal places of a fixed-point number: 2 lets 12.34 travel as 1234. */
  readonly digits: number;
  /** Tag of the entry field that a list is keyed by, when it is read as a map. */
  readonly key: number | null;
  /** The remark behind the field in the schema text; the binary form does not keep it. */
  readonly note: string;
}

export interface RecordType {
  readonly name: string;
  /** The remark above the record in the schema text. */
  readonly note: string;
  /** In ascending tag order. */
  readonly fields: readonly Field[];
}

/** One message: a request with its reply, or a push. `request` and `response` are full names of record types. */
export interface Message {
  readonly name: string;
  readonly tag: number;
  readonly request: string | null;
  readonly response: string | null;
  /** The remark above the message in the schema text. */
  readonly note: string;
}

export interface Model {
  readonly types: ReadonlyMap<string, RecordType>;
  readonly messages: readonly Message[];
}

export class SprotoError extends Error {
  override name = 'SprotoError';
  #isLocated = false;

  /** Puts the place of a wrong value before the message, level by level: `items.3.count: …`. */
  within(place: string | number): this {
    this.message = `${place}${this.#isLocated ? '.' : ': '}${this.message}`;
    this.#isLocated = true;
    return this;
  }
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !(value instanceof Uint8Array);

import { compileModel, loadModel } from './compile';
import { type Decoded, makeDecoder } from './decode';
import { makeEncoder } from './encode';
import { Host } from './host';
import type { Message, Model } from './model';
import { pack, unpack } from './pack';
import { parseText } from './parse';

/** A set of records and messages, ready to write and read them. */
export class Schema {
  readonly model: Model;
  /** The binary form, which `loadSchema` reads. */
  readonly compiled: Uint8Array;
  readonly byName: ReadonlyMap<string, Message>;
  readonly byTag: ReadonlyMap<number, Message>;
  readonly pack = pack;
  readonly unpack = unpack;
  readonly encodeAll;
  readonly decodeFrom;

  constructor(model: Model, compiled: Uint8Array) {
    this.model = model;
    this.compiled = compiled;
    // For all connections together: thousands come and go.
    this.byName = new Map(model.messages.map(message => [message.name, message]));
    this.byTag = new Map(model.messages.map(message => [message.tag, message]));
    this.encodeAll = makeEncoder(model);
    this.decodeFrom = makeDecoder(model);
  }

  encode(type: string, value: object): Uint8Array {
    return this.encodeAll([type, value]);
  }

  decode(type: string, bytes: Uint8Array): Decoded {
    return this.decodeFrom(bytes, type).record;
  }

  /** One end of a connection; `headType` is the record at the head of each package. */
  host(headType = 'package'): Host {
    return new Host(this, headType);
  }
}

export const parseSchema = (text: string): Schema => {
  const model = parseText(text);
  return new Schema(model, compileModel(model));
};

export const loadSchema = (compiled: Uint8Array): Schema => new Schema(loadModel(compiled), compiled);

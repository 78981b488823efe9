export type { Decoded } from './decode';
export { writeOnce } from './encode';
export type { Host, Incoming } from './host';
export { type Field, type Message, type Model, type RecordType, SprotoError } from './model';
export { loadSchema, parseSchema, type Schema } from './schema';

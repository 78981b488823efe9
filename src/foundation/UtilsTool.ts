/** Texts, times, numbers and records, as one record for tests. The game imports the functions by name from `helpers`. */
export * as UtilsTool from './helpers';

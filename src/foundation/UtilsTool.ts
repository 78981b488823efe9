/** Texts, times, numbers and records. Each function can also be imported from the file it stands in. */
export * as UtilsTool from './helpers';

/** The helpers for texts, times, numbers and records, as one group. */
export * as UtilsTool from './helpers';

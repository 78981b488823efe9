/**
 * The client's own texts, by group: `StrVal.COMMON.STR31`.
 * A screen's group is a file of its own in texts/, named in texts/index.ts.
 */
export * as StrVal from './texts';

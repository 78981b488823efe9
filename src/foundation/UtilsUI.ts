/** What all screens do alike. Each function can also be imported from the file it stands in. */
export * as UtilsUI from './ui';

/** What all screens do alike, as one record for tests. The game imports the functions by name from where they stand. */
export * as UtilsUI from './ui';

/** The helpers that all screens share, as one group. The game imports each from where it stands. */
export * as UtilsUI from './ui';

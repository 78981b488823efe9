/** The constants that the whole client shares, as one group. The game imports each by name. */
export * as VarVal from './constants';

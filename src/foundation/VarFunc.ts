/** The order of views, as one group. */
export * as VarFunc from './priorities';

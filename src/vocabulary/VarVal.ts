/** Constants that the whole client shares, by group: `VarVal.ACTIVITY_ID.SHOP`. */
export * as VarVal from './constants';

import type { Accessors } from './index';

type Tables = Pick<Accessors, 'getActivityXml'>;

/** Rounded down. The binary error is rounded off before, or 100 * 0.29 would become 28. */
const roundDown = (amount: number): number => Math.floor(Number(amount.toFixed(6)));

/** The vouchers that the treasure bowl gives back for a price in fen, with one decimal. */
export const rebateOf = (tables: Tables, fen: number): number =>
  roundDown((fen / 10) * Number(tables.getActivityXml('113')?.rate ?? 0)) / 10;

/** The share of spent vouchers that lies in the bowl the next day, in percent. */
export const shareOfBowl = (tables: Tables): number => roundDown(100 * Number(tables.getActivityXml('113')?.treeRate ?? 1));

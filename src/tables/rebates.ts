import type { Accessors } from './index';

/** Rounded down to one decimal. The product is rounded before, or 6.3 would become 6.2. */
const tenths = (amount: number): number => Math.floor(Number((10 * amount).toFixed(6))) / 10;

/** The vouchers that the treasure bowl gives back for a price in fen. */
export const rebateOf = (tables: Pick<Accessors, 'getActivityXml'>, fen: number): number =>
  tenths((fen / 100) * Number(tables.getActivityXml('113')?.rate ?? 0));

import type { Rows } from './reader';

/** Equipment that somebody has paid for, unlike what the pond gives: nobody but he decides on it. */
export const isBought = (rows: Rows, { cid }: { readonly cid: number }): boolean =>
  rows('Pay.item').some(({ equipId }) => Number(equipId) === cid);

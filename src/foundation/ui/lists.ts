import type { GList } from '../../kit/GList';
import type { Parts } from '../../kit/parts';

/** Fills a list whose rows appear one after the other, `step` seconds apart. */
export const setFguiGlistDelayNumItems = <P extends Parts>(list: GList<P>, count: number, step = 0.05): void => {
  let added = 0;
  list.delayOnChildAdd = reveal => list.setTimeout(reveal, ++added * step * 1000);
  list.numItems = count;
  list.delayOnChildAdd = null;
};

/** Offers by a number, like their ids; what is sold out sinks to the end, the last one on top. */
export const soldOutLast = <Row>(rows: readonly Row[], orderOf: (row: Row) => number, leftOf: (row: Row) => number): Row[] => {
  const ascending = rows.toSorted((one, other) => orderOf(one) - orderOf(other));
  return [...ascending.filter(row => leftOf(row) > 0), ...ascending.filter(row => leftOf(row) <= 0).reverse()];
};

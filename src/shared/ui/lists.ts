import type { GList } from '../../kit/GList';
import type { GObject } from '../../kit/GObject';
import type { Parts } from '../../kit/parts';

/** Fills a list whose rows appear one after the other, `step` seconds apart. */
export const setFguiGlistDelayNumItems = <P extends Parts>(list: GList<P>, count: number, step = 0.05): void => {
  let added = 0;
  list.delayOnChildAdd = reveal => list.setTimeout(reveal, ++added * step * 1000);
  list.numItems = count;
  list.delayOnChildAdd = null;
};

/** Room for somebody who waits, instead of rows. */
const emptyHeight = 400;
/**
 * Makes the sheet around a list no higher than its rows need, and keeps it in its middle. What stands below the list moves up:
 * in the layout, the list and the boxes around it have `grow: 1` beside their full height.
 */
export const fitSheet = (list: GObject & Pick<GList, 'numItems' | 'fittingLength'>): void => {
  const sheet = list.parent;
  if (!sheet) return;
  const needed = list.numItems ? list.fittingLength() : emptyHeight;
  const height = sheet.initHeight - Math.max(0, list.initHeight - needed);
  sheet.y += (sheet.height - height) / 2;
  sheet.height = height;
};

/** Offers by a number, like their ids; what is sold out sinks to the end, the last one on top. */
export const soldOutLast = <Row>(rows: readonly Row[], orderOf: (row: Row) => number, leftOf: (row: Row) => number): Row[] => {
  const ascending = rows.toSorted((one, other) => orderOf(one) - orderOf(other));
  return [...ascending.filter(row => leftOf(row) > 0), ...ascending.filter(row => leftOf(row) <= 0).reverse()];
};

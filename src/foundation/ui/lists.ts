import type { GList } from '../../kit/GList';
import type { Parts } from '../../kit/parts';

/** Fills a list whose rows appear one after the other, `step` seconds apart. */
export const setFguiGlistDelayNumItems = <P extends Parts>(list: GList<P>, count: number, step = 0.05): void => {
  let added = 0;
  list.delayOnChildAdd = reveal => list.setTimeout(reveal, ++added * step * 1000);
  list.numItems = count;
  list.delayOnChildAdd = null;
};

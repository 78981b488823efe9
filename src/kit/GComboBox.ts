import { GComponent } from './GComponent';
import type { GList } from './GList';
import type { Parts } from './parts';

/** One of several texts, chosen from a list that opens beside it. Tells `Events.STATUS_CHANGED`, and `Events.OPEN` with its rows at hand. */
export class GComboBox<P extends Parts = Parts> extends GComponent<P> {
  title = '';
  items: readonly string[] = [];
  /** What each text stands for. */
  values: readonly string[] = [];
  /** Setting it by code tells nobody. */
  selectedIndex = -1;
  /** The value of the chosen text. */
  value = '';
  /** The opened rows. */
  list: GList | null = null;
}

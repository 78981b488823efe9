import { GComponent } from './GComponent';
import type { Parts } from './parts';

/** A value that the player drags by its child `grip`. Tells `Events.STATUS_CHANGED`. */
export class GSlider<P extends Parts = Parts> extends GComponent<P> {
  min = 0;
  max = 100;
  value = 0;
  /** Only whole numbers. */
  whole = true;
}

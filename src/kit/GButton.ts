import type { ButtonData } from './data';
import { GComponent } from './GComponent';
import type { Parts } from './parts';

/** A component to press. Its children `title` and `icon` show its text and picture. */
export class GButton<P extends Parts = Parts> extends GComponent<P> {
  mode: ButtonData['mode'] = 'common';
  title = '';
  icon = '';
  /** Setting it by code tells nobody; a touch tells `Events.STATUS_CHANGED`. */
  selected = false;
  /** Address of its own click sound, "" for silence; the common sound when null. */
  sound: string | null = null;
  /** The page of its parent's controller that it stands for. */
  page: ButtonData['page'] | null = null;
}

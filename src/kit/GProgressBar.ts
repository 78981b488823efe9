import type { Tweener } from '../engine/tween';
import { GTween } from '../engine/tween';
import { GComponent } from './GComponent';
import type { Parts } from './parts';

/** Its child `bar` (or `bar_v`) shows how much of the way from min to max is done, its child `title` says it. */
export class GProgressBar<P extends Parts = Parts> extends GComponent<P> {
  min = 0;
  max = 100;
  value = 0;
  /** Replaces what `title` would say. */
  text = '';
  /** Moves the value there in so many seconds. */
  tweenValue(value: number, seconds: number): Tweener {
    return GTween.to(this.value, value, seconds).setTarget(this, 'value');
  }
}

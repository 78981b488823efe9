import { GComponent } from './GComponent';
import type { GObject } from './GObject';

/** Above everything that is shown. Hears the touches and gives them to what they mean. */
export class GRoot extends GComponent {
  static #inst: GRoot | null = null;
  /** Made at its first use, as large as the screen; made anew after `dispose`. */
  static get inst(): GRoot {
    GRoot.#inst ??= new GRoot();
    return GRoot.#inst;
  }

  /** How loud the interface's own sounds are, 0 to 1. */
  volumeScale = 1;

  /** Beside the target (`up`: above it), or in the middle of the screen without one. A touch elsewhere closes it. */
  showPopup(_popup: GObject, _target: GObject | null = null, _up: boolean | 'auto' = 'auto'): void {}
  /** Closes that pop-up with all above it; all of them without one. */
  hidePopup(_popup?: GObject): void {}
  /** Plays a sound of a package by its address, as loud as `volumeScale` says. */
  playSound(_url: string): void {}
}

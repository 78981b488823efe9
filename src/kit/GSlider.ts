import type { ComponentData } from './data';
import { Events, GEvent } from './events';
import { GProgressBar } from './GProgressBar';
import type { Parts } from './parts';

/** A value that the player draws: by its child `grip`, or by a touch beside it. Tells `Events.STATUS_CHANGED`. */
export class GSlider<out P extends Parts = Parts> extends GProgressBar<P> {
  /** Only whole numbers. */
  whole = true;
  /** Only shows its value: touches change nothing, and taps reach the grip. */
  fixed = false;

  override construct(data: ComponentData): void {
    super.construct(data);
    this.opaque = true;
    this.whole = data.slider?.whole ?? true;
    this.on(Events.TOUCH_BEGIN, event => {
      if (this.fixed) return;
      event.capture();
      this.#draw(event);
    });
    this.on(Events.TOUCH_MOVE, event => {
      if (!this.fixed) this.#draw(event);
    });
  }

  protected override refresh(): void {
    super.refresh();
    const grip = this.getChild('grip');
    if (!grip) return;
    const held = grip.pivotAsAnchor ? grip.pivotX : 0;
    grip.x = (this.bar?.x ?? 0) + this.fullWidth * this.share + (held - 0.5) * grip.width;
  }

  #draw(event: GEvent): void {
    const { x } = this.globalToLocal(event.x, event.y);
    const share = Math.max(0, Math.min(1, (x - (this.bar?.x ?? 0)) / (this.fullWidth || 1)));
    const exact = this.min + (this.max - this.min) * share;
    const value = this.whole ? Math.round(exact) : exact;
    if (value === this.value) return;
    this.value = value;
    this.emit(Events.STATUS_CHANGED, new GEvent(Events.STATUS_CHANGED, this, event.x, event.y));
  }
}

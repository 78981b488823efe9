import type { Touch } from '../engine/screen';
import { canvas, screen } from '../engine/stage';
import { Events, GEvent } from './events';
import { GComponent } from './GComponent';
import type { GObject } from './GObject';
import { sounds } from './sounds';
import { Touches } from './touches';

interface Popup {
  readonly popup: GObject;
  /** What it stands beside. */
  readonly target: GObject | null;
  readonly isChoice: boolean;
}

/** Above everything that is shown. */
export class GRoot extends GComponent {
  static #inst: GRoot | null = null;
  /** Made at its first use, as large as the screen; made anew after `dispose`. */
  static get inst(): GRoot {
    GRoot.#inst ??= new GRoot();
    return GRoot.#inst;
  }

  readonly #touches = new Touches(this);
  readonly #popups: Popup[] = [];
  /** Pop-ups that the present touch has closed: the button that opened one closes it, and does not open it again. */
  #closedByTouch: readonly Popup[] = [];
  /** The finger that has turned a choice down. */
  #refusing: number | undefined;

  private constructor() {
    super();
    this.name = 'GRoot';
    this.setSize(screen.width, screen.height);
    canvas.addChild(this.node);
    screen.onTouch = touch => this.#touched(touch);
    screen.onWheel = (x, y, delta) => this.#touches.wheel(x, y, delta);
  }

  /** How loud the interface's own sounds are, 0 to 1. */
  get volumeScale(): number {
    return sounds.volume;
  }
  set volumeScale(value: number) {
    sounds.volume = value;
  }

  override get onStage(): boolean {
    return !this.isDisposed;
  }

  /**
   * Beside the target (`above` or below it; where there is room when not said), or in the middle of the screen without one.
   * A touch elsewhere closes it, and does nothing else where it turns down a choice.
   */
  showPopup(popup: GObject, target: GObject | null = null, above?: boolean, isChoice = false): void {
    if (this.#closedByTouch.some(closed => closed.popup === popup && closed.target === target)) return;
    this.hidePopup(popup);
    this.#popups.push({ popup, target, isChoice });
    this.addChild(popup);
    const place = this.getPopupPosition(popup, target, above);
    popup.setPosition(place.x, place.y);
  }

  /** Where a pop-up stands beside its target, kept on the screen. */
  getPopupPosition(popup: GObject, target: GObject | null, above?: boolean): { readonly x: number; readonly y: number } {
    const width = popup.width * popup.scaleX;
    const height = popup.height * popup.scaleY;
    if (!target) return { x: (this.width - width) / 2, y: (this.height - height) / 2 };
    const upper = target.localToGlobal();
    const lower = target.localToGlobal(target.width, target.height);
    const noRoomBelow = lower.y + height > this.height && upper.y - height >= 0;
    return {
      x: Math.max(0, Math.min(upper.x, this.width - width)),
      y: (above ?? noRoomBelow) ? Math.max(0, upper.y - height) : Math.max(0, Math.min(lower.y, this.height - height)),
    };
  }

  /** Takes this pop-up away with all that opened after it; all of them without one. It is not disposed. */
  hidePopup(popup?: GObject): void {
    const index = popup ? this.#popups.findIndex(entry => entry.popup === popup) : 0;
    if (index < 0) return;
    for (const entry of this.#popups.splice(index)) this.removeChild(entry.popup);
  }

  protected override disposed(): void {
    super.disposed();
    sounds.release();
    screen.onTouch = () => {};
    screen.onWheel = () => {};
    if (GRoot.#inst === this) GRoot.#inst = null;
  }

  #touched(touch: Touch): void {
    if (touch.phase === 'begin') this.#closePopups(touch);
    if (touch.id !== this.#refusing) this.#touches.handle(touch);
    if (touch.phase === 'end' || touch.phase === 'cancel') {
      this.#closedByTouch = [];
      this.emit(Events.TOUCH_END_LATE, new GEvent(Events.TOUCH_END_LATE, this, touch.x, touch.y, touch.id));
    }
  }

  #closePopups(touch: Touch): void {
    const before = [...this.#popups];
    this.#popups.splice(0, this.#popups.length, ...this.#popups.filter(({ popup }) => popup.parent === this));
    let hit = before.length > 0 ? this.hitTest(touch.x, touch.y) : null;
    while (hit && hit.parent !== this) hit = hit.parent;
    const touched = this.#popups.findIndex(({ popup }) => popup === hit);
    const next = this.#popups[touched + 1];
    this.#refusing = next?.isChoice ? touch.id : undefined;
    if (next) this.hidePopup(next.popup);
    this.#closedByTouch = before.filter(({ popup }) => popup.parent !== this);
  }
}

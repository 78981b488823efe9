import type { Touch } from '../engine/screen';
import { Events, GEvent } from './events';
import { GComponent } from './GComponent';
import type { GObject } from './GObject';
import type { Scroll } from './Scroll';

/** How far a finger may tremble before it draws something. */
const tremble = 10;

type TouchEvent = (typeof Events)['TOUCH_BEGIN' | 'TOUCH_MOVE' | 'TOUCH_END'];

interface Finger {
  readonly id: number;
  /** What it touched first, and everything around that up to the root. */
  readonly chain: readonly GObject[];
  readonly startX: number;
  readonly startY: number;
  x: number;
  y: number;
  /** The button that feels it. */
  felt: GObject | undefined;
  scroll: Scroll | undefined;
  dragged: GObject | undefined;
  /** It belongs to whoever captured it, or it did something else than to click. */
  spent: boolean;
  captured: boolean;
}

const chainOf = (object: GObject): GObject[] => {
  const chain: GObject[] = [];
  for (let next: GObject | null = object; next; next = next.parent) chain.push(next);
  return chain;
};

/** Gives each finger to what it means: a click, a scroll, a drag, or the bare events. */
export class Touches {
  readonly #root: GComponent;
  readonly #fingers = new Map<number, Finger>();
  #lastClicked: GObject | undefined;

  constructor(root: GComponent) {
    this.#root = root;
  }

  handle(touch: Touch): void {
    const finger = this.#fingers.get(touch.id);
    if (touch.phase === 'begin') {
      if (finger) this.#end(finger, { ...touch, phase: 'cancel' });
      this.#begin(touch);
    } else if (finger) {
      if (touch.phase === 'move') this.#move(finger, touch);
      else this.#end(finger, touch);
    }
  }

  wheel(x: number, y: number, delta: number): void {
    const panes = chainOf(this.#root.hitTest(x, y) ?? this.#root).map(paneOf);
    panes.find(pane => pane?.movable)?.wheel(delta);
  }

  #begin(touch: Touch): void {
    const chain = chainOf(this.#root.hitTest(touch.x, touch.y) ?? this.#root);
    // Whoever stops a running list with a finger does not mean the row that came to lie below it.
    const held = chain.map(paneOf).filter(pane => pane?.movable && !this.#isHeld(pane));
    // The second half of a double tap does not mean what came to light below the first.
    const isMissed = touch.again === true && this.#lastClicked !== undefined && !chain.includes(this.#lastClicked);
    const stops = isMissed || held.some(pane => pane?.running);
    for (const pane of held) pane?.press(touch.x, touch.y);
    const finger: Finger = {
      id: touch.id,
      chain,
      startX: touch.x,
      startY: touch.y,
      x: touch.x,
      y: touch.y,
      felt: undefined,
      scroll: undefined,
      dragged: undefined,
      spent: stops,
      captured: false,
    };
    this.#fingers.set(touch.id, finger);
    if (!stops) finger.felt = chain.find(object => object.pressed(true));
    finger.captured = this.#tell(finger, Events.TOUCH_BEGIN, touch).captured;
  }

  #move(finger: Finger, touch: Touch): void {
    const byX = touch.x - finger.x;
    const byY = touch.y - finger.y;
    finger.x = touch.x;
    finger.y = touch.y;
    if (finger.dragged) this.#drag(finger, finger.dragged, byX, byY, touch);
    else if (finger.scroll) pull(finger.scroll, touch, byX, byY);
    else if (!finger.captured) this.#draw(finger, touch);
    this.#tell(finger, Events.TOUCH_MOVE, touch);
  }

  /** The finger has not decided yet: beyond a tremble it drags the first object that can be dragged, or scrolls. */
  #draw(finger: Finger, touch: Touch): void {
    const x = touch.x - finger.startX;
    const y = touch.y - finger.startY;
    if (Math.hypot(x, y) <= tremble) return;
    const alive = finger.chain.filter(object => !object.isDisposed);
    const across = Math.abs(x) > Math.abs(y);
    for (const object of alive) {
      const pane = paneOf(object);
      if (object.draggable && !this.#isDragged(object)) {
        this.#spend(finger);
        finger.dragged = object;
        object.emit(Events.DRAG_START, new GEvent(Events.DRAG_START, object, touch.x, touch.y, touch.id));
        this.#drag(finger, object, x, y, touch);
        return;
      }
      if (pane?.movable && (across ? pane.horizontal : pane.vertical) && !this.#isHeld(pane)) {
        this.#spend(finger);
        finger.scroll = pane;
        // The tremble is not made up for, or the content would jump.
        const rest = 1 - tremble / Math.hypot(x, y);
        pull(pane, touch, x * rest, y * rest);
        return;
      }
    }
  }

  #drag(finger: Finger, object: GObject, byX: number, byY: number, touch: Touch): void {
    if (object.isDisposed || !object.parent) {
      finger.dragged = undefined;
      return;
    }
    const bounds = object.dragBounds;
    const from = object.localToGlobal();
    const scale = object.parent.localToGlobal(1, 1);
    const origin = object.parent.localToGlobal();
    let x = from.x + byX;
    let y = from.y + byY;
    if (bounds) {
      const to = object.localToGlobal(object.width, object.height);
      x = Math.max(bounds.x, Math.min(x, bounds.x + bounds.width - (to.x - from.x)));
      y = Math.max(bounds.y, Math.min(y, bounds.y + bounds.height - (to.y - from.y)));
    }
    object.setPosition(object.x + (x - from.x) / (scale.x - origin.x || 1), object.y + (y - from.y) / (scale.y - origin.y || 1));
    object.emit(Events.DRAG_MOVE, new GEvent(Events.DRAG_MOVE, object, touch.x, touch.y, touch.id));
  }

  #end(finger: Finger, touch: Touch): void {
    this.#fingers.delete(finger.id);
    finger.felt?.pressed(false);
    this.#tell(finger, Events.TOUCH_END, touch);
    finger.scroll?.release();
    if (!finger.scroll) for (const object of finger.chain) if (!object.isDisposed) paneOf(object)?.letGo();
    finger.dragged?.emit(Events.DRAG_END, new GEvent(Events.DRAG_END, finger.dragged, touch.x, touch.y, touch.id));
    if (touch.phase === 'end' && !finger.spent && !finger.captured) this.#click(finger, touch);
  }

  /** It clicks the innermost object that it both touched and left. */
  #click(finger: Finger, touch: Touch): void {
    const left = chainOf(this.#root.hitTest(touch.x, touch.y) ?? this.#root);
    const index = finger.chain.findIndex(object => !object.isDisposed && left.includes(object));
    const target = finger.chain[index];
    if (!target) return;
    this.#lastClicked = target;
    const event = new GEvent(Events.CLICK, target, touch.x, touch.y, touch.id);
    for (const object of finger.chain.slice(index)) {
      const { parent } = object;
      if (object.isDisposed || !object.enabled) continue;
      object.click(event);
      if (event.stopped) return;
      parent?.rowClicked(object, event);
    }
  }

  #tell(finger: Finger, type: TouchEvent, touch: Touch): GEvent {
    const event = new GEvent(type, finger.chain[0] ?? null, touch.x, touch.y, touch.id);
    for (const object of finger.chain) {
      if (object.isDisposed || !object.enabled) continue;
      event.current = object;
      object.emit(type, event);
      if (event.stopped) break;
    }
    return event;
  }

  #spend(finger: Finger): void {
    finger.spent = true;
    finger.felt?.pressed(false);
    finger.felt = undefined;
  }

  #isHeld(pane: Scroll): boolean {
    return [...this.#fingers.values()].some(finger => finger.scroll === pane);
  }
  #isDragged(object: GObject): boolean {
    return [...this.#fingers.values()].some(finger => finger.dragged === object);
  }
}

/** The content follows the finger, however its component is scaled. */
const pull = (pane: Scroll, { x, y }: Touch, byX: number, byY: number): void => {
  const from = pane.owner.globalToLocal(x - byX, y - byY);
  const to = pane.owner.globalToLocal(x, y);
  pane.drag(to.x - from.x, to.y - from.y);
};

const paneOf = (object: GObject): Scroll | undefined => (object instanceof GComponent ? object.scrollPane : undefined);

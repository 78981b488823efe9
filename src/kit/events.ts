import { guard } from '../engine/report';
import type { GComponent } from './GComponent';
import type { GObject } from './GObject';

/** What the kit tells of. Screens listen with `object.on(Events.CLICK, event => …)`. */
export const Events = {
  CLICK: 'fui_click',
  /** On the clicked object, before and after its `CLICK` handlers. */
  CLICK_BEFORE: 'fui_click_before',
  CLICK_AFTER: 'fui_click_after',
  /** On a list, after a click on one of its rows: an `ItemEvent`. */
  CLICK_ITEM: 'fui_click_item',
  TOUCH_BEGIN: 'fui_touch_begin',
  TOUCH_MOVE: 'fui_touch_move',
  TOUCH_END: 'fui_touch_end',
  /** On the root, when the end of a touch and all its clicks were handled. */
  TOUCH_END_LATE: 'fui_touch_end_late',
  DRAG_START: 'fui_drag_start',
  DRAG_MOVE: 'fui_drag_move',
  DRAG_END: 'fui_drag_end',
  /** A button, slider or combo box was changed by a touch; a controller shows another page. */
  STATUS_CHANGED: 'fui_status_changed',
  SCROLL: 'fui_scroll',
  SCROLL_END: 'fui_scroll_end',
  /** A text input: every change, and the end of editing. */
  TEXT_CHANGED: 'fui_text_changed',
  EDIT_END: 'fui_edit_end',
  /** A combo box opens its rows; they can be reached by then. */
  OPEN: 'fui_open',
  DISPOSE_BEFORE: 'fui_dispose_before',
  /** On a row, before and after it goes back to the pool of its list. */
  RETURNPOOL_BEFORE: 'fui_returnpool_before',
  RETURNPOOL_AFTER: 'fui_returnpool_after',
} as const;

export class GEvent {
  readonly type: string;
  /** What was touched first, or what the event tells of. */
  readonly target: GObject | null;
  /** Where the finger is, in coordinates of the root. */
  readonly x: number;
  readonly y: number;
  readonly touchId: number;
  /** Whose handlers run now; the event climbs from `target` to the root. */
  current: GObject | null;
  stopped = false;
  captured = false;
  /** The innermost button has made its sound and changed its state; those around it only hear of the click. */
  answered = false;

  constructor(type: string, target: GObject | null, x = 0, y = 0, touchId = -1) {
    this.type = type;
    this.target = target;
    this.current = target;
    this.x = x;
    this.y = y;
    this.touchId = touchId;
  }

  /** Objects further up hear nothing of it. */
  stopPropagation(): void {
    this.stopped = true;
  }

  /** For `TOUCH_BEGIN`: this finger belongs to the listener, nothing is scrolled or clicked by it. */
  capture(): void {
    this.captured = true;
  }
}

export class ItemEvent extends GEvent {
  /** The touched row, and which one of the data it shows. */
  readonly item: GComponent;
  readonly index: number;

  constructor(type: string, target: GObject, item: GComponent, index: number, x: number, y: number) {
    super(type, target, x, y);
    this.item = item;
    this.index = index;
  }
}

export type EventOf<T extends string> = T extends typeof Events.CLICK_ITEM ? ItemEvent : GEvent;
/** Written as a method, so that a handler may ask for more than `GEvent`: `EventOf` sees to it that it gets that. */
type Handler = { handle(event: GEvent): void }['handle'];

interface Listener {
  readonly handler: Handler;
  readonly once: boolean;
}

/** Keeps handlers by event name, and calls each of them guarded on its own. */
export class Emitter {
  #handlers: Map<string, readonly Listener[]> | undefined;

  /** The same handler is called once, however often it is given. */
  on<T extends string>(type: T, handler: (event: EventOf<T>) => void): void {
    this.#add(type, { handler, once: false });
  }

  once<T extends string>(type: T, handler: (event: EventOf<T>) => void): void {
    this.#add(type, { handler, once: true });
  }

  off<T extends string>(type: T, handler: (event: EventOf<T>) => void): void {
    const list = this.#handlers?.get(type)?.filter(other => other.handler !== handler);
    if (list?.length) this.#handlers?.set(type, list);
    else this.#handlers?.delete(type);
  }

  /** Drops the handlers of one event; of all events without a name. */
  offAll(type?: string): void {
    if (type === undefined) this.#handlers = undefined;
    else this.#handlers?.delete(type);
  }

  hears(type: string): boolean {
    return this.#handlers?.has(type) ?? false;
  }

  emit<T extends string>(type: T, event: EventOf<T>): void {
    const list = this.#handlers?.get(type);
    if (!list) return;
    // A handler that an earlier one took off is not called any more.
    for (const listener of list) {
      if (!this.#handlers?.get(type)?.includes(listener)) continue;
      if (listener.once) this.off(type, listener.handler);
      guard(listener.handler, event);
    }
  }

  #add(type: string, listener: Listener): void {
    this.#handlers ??= new Map();
    const list = this.#handlers.get(type) ?? [];
    if (!list.some(other => other.handler === listener.handler)) this.#handlers.set(type, [...list, listener]);
  }
}

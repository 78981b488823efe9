import { Node, type Rect } from '../engine/node';
import { arrived } from './arrival';
import { Controller } from './Controller';
import type { ComponentData, ScrollData } from './data';
import type { GEvent } from './events';
import { GGroup } from './GGroup';
import { GObject } from './GObject';
import { Gears } from './gears';
import { makers } from './makers';
import type { Live, Parts } from './parts';
import { Scroll } from './Scroll';
import { Transition } from './Transition';

/** An object with children. Their order is the drawing order, back to front. */
export class GComponent<out P extends Parts = Parts> extends GObject {
  /** Holds every touch on its rectangle, even where nothing is drawn. */
  opaque = false;
  readonly #children: GObject[] = [];
  readonly #controllers = new Map<string, Controller>();
  readonly #transitions = new Map<string, Transition>();
  #parts: Live<P> | undefined;
  #clip = false;
  /** How much of its edge its content never covers. */
  #rim = 0;
  #scroll: Scroll | undefined;
  /** Carries the children when they can be scrolled. */
  #carrier: Node = this.node;
  #designedWidth = 0;
  #designedHeight = 0;

  /** The children, controllers and transitions that the layout gives by name. */
  get parts(): Live<P> {
    this.#parts ??= this.#collectParts();
    return this.#parts;
  }

  get children(): readonly GObject[] {
    return this.#children;
  }

  /** For names that are known only at run time; all others stand in `parts`. */
  getChild(name: string): GObject | undefined {
    return this.#children.find(child => child.name === name);
  }
  getChildAt(index: number): GObject | undefined {
    return this.#children[index];
  }
  getChildIndex(child: GObject): number {
    return this.#children.indexOf(child);
  }

  addChild<T extends GObject>(child: T): T {
    return this.addChildAt(child, this.#children.length);
  }

  /** A child that hangs here already is moved there. */
  addChildAt<T extends GObject>(child: T, index: number): T {
    if (this.isDisposed || child.isDisposed) return child;
    if (child.parent === this) {
      this.setChildIndex(child, index);
      return child;
    }
    child.removeFromParent();
    const place = Math.max(0, Math.min(index, this.#children.length));
    this.#children.splice(place, 0, child);
    this.#carrier.addChild(child.node, place);
    child.parent = this;
    this.childChanged(child);
    if (this.onStage) arrived();
    return child;
  }

  removeChild(child: GObject, dispose = false): void {
    const index = this.#children.lastIndexOf(child);
    if (index >= 0) {
      this.#children.splice(index, 1);
      this.#carrier.removeChild(child.node);
      child.parent = null;
      this.childChanged(child);
    }
    if (dispose) child.dispose();
  }

  removeChildren(dispose = false): void {
    for (const child of this.#children.slice()) this.removeChild(child, dispose);
  }

  setChildIndex(child: GObject, index: number): void {
    const from = this.#children.indexOf(child);
    const to = Math.max(0, Math.min(index, this.#children.length - 1));
    if (from < 0 || from === to) return;
    this.#children.splice(from, 1);
    this.#children.splice(to, 0, child);
    this.#carrier.setChildIndex(child.node, to);
  }

  getController(name: string): Controller | undefined {
    return this.#controllers.get(name);
  }
  getTransition(name: string): Transition | undefined {
    return this.#transitions.get(name);
  }

  /** Cuts what hangs over its own rectangle. */
  get clip(): boolean {
    return this.#clip;
  }
  set clip(value: boolean) {
    this.#clip = value;
    const rim = this.#rim;
    this.node.clip = value ? { x: rim, y: rim, width: this.width - 2 * rim, height: this.height - 2 * rim } : null;
  }

  /** A rectangle to look and to touch through. */
  get hole(): Rect | null {
    return this.node.hole;
  }
  set hole(value: Rect | null) {
    this.node.hole = value;
  }

  /** Where its content stands; a component that does not scroll answers with one that never moves. */
  get scroll(): Scroll {
    return this.#scroll ?? new Scroll(this, this.#carrier);
  }

  /** The same for who only wants to know: nothing for a component that was not made to scroll. */
  get scrollPane(): Scroll | undefined {
    return this.#scroll;
  }

  /** How far the children are shifted against the component. */
  get contentX(): number {
    return this.#carrier === this.node ? 0 : this.#carrier.x;
  }
  get contentY(): number {
    return this.#carrier === this.node ? 0 : this.#carrier.y;
  }

  /** How far the children reach, for scrolling. */
  get contentSize(): { readonly width: number; readonly height: number } {
    let width = 0;
    let height = 0;
    for (const child of this.#children) {
      if (!child.shown || child instanceof GGroup) continue;
      const corner = child.toParent(child.width, child.height);
      width = Math.max(width, corner.x);
      height = Math.max(height, corner.y);
    }
    return { width, height };
  }

  override hitTest(x: number, y: number): GObject | null {
    if (!this.touchable || !this.shown) return null;
    const point = this.fromParent(x, y);
    const inside = this.contains(point.x, point.y);
    if (this.#clip && !inside) return null;
    const { hole } = this;
    if (hole && point.x >= hole.x && point.y >= hole.y && point.x < hole.x + hole.width && point.y < hole.y + hole.height) return null;
    const hit = this.#hitInside(point.x - this.contentX, point.y - this.contentY, inside);
    return hit && !this.enabled ? this.parent : hit;
  }

  #hitInside(x: number, y: number, inside: boolean): GObject | null {
    for (let index = this.#children.length - 1; index >= 0; index--) {
      const hit = this.#children[index]?.hitTest(x, y);
      if (hit) return hit;
    }
    if (inside && (this.opaque || this.heard || this.#scroll?.movable)) return this;
    return this.#children.some(child => child.covers(x, y)) ? this : null;
  }

  /** Builds what the layout says. */
  construct(data: ComponentData): void {
    this.#designedWidth = this.initWidth = data.width;
    this.#designedHeight = this.initHeight = data.height;
    this.setSize(data.width, data.height);
    if (data.scroll) this.enableScroll(new Node(), data.scroll);
    if (data.clip) this.clip = true;
    if (data.opaque) this.opaque = true;
    for (const controller of data.controllers ?? []) {
      this.#controllers.set(controller.name, new Controller(controller, turned => this.#turnPage(turned)));
    }
    for (const child of data.children) this.addChild(makers.child(child));
    data.children.forEach((child, index) => {
      const object = this.#children[index];
      const group = child.group === undefined ? undefined : this.getChild(child.group);
      if (object && group instanceof GGroup) object.group = group;
    });
    data.children.forEach((child, index) => {
      const object = this.#children[index];
      if (object && child.gears) object.gears = new Gears(object, child.gears, name => this.getController(name));
    });
    for (const controller of this.#controllers.values()) this.#turnPage(controller, false);
    for (const transition of data.transitions ?? []) this.#transitions.set(transition.name, new Transition(this, transition));
  }

  /** A click climbed through one of its children. */
  rowClicked(_row: GObject, _event: GEvent): void {}

  /** A child came, went or grew. */
  childChanged(_child: GObject): void {
    this.#scroll?.contentChanged();
  }

  protected override sized(right: number, down: number): void {
    const width = this.#designedWidth || 1;
    const height = this.#designedHeight || 1;
    for (const child of this.#children) child.followParent(right, down, width, height);
    if (this.#clip) this.clip = true;
    this.#scroll?.refresh();
  }

  protected override disposed(): void {
    for (const transition of this.#transitions.values()) transition.stop();
    this.#scroll?.stop();
    for (let child = this.#children.at(-1); child; child = this.#children.at(-1)) {
      child.dispose();
      // One that was in the middle of its own end already.
      if (this.#children.at(-1) === child) this.removeChild(child);
    }
  }

  /** From now on the children hang on a node of their own, which moves under the component. */
  protected enableScroll(carrier: Node, data: ScrollData): void {
    for (const child of this.#children) carrier.addChild(child.node);
    this.node.addChild(carrier);
    this.#carrier = carrier;
    this.#scroll = new Scroll(this, carrier);
    this.#scroll.setup(data);
    this.#rim = data.rim ?? 0;
    this.clip = true;
  }

  #turnPage(controller: Controller, animated = true): void {
    for (const child of this.#children) {
      child.gears?.turn(controller, animated);
      child.pageTurned(controller);
    }
  }

  #collectParts(): Live<P> {
    // The build made this component from the very layout whose type is P.
    const parts: Live<P> = Object.create(null);
    const found: [string, unknown][] = this.#children.map(child => [child.name, child]);
    Object.assign(parts, Object.fromEntries([...found, ...this.#controllers, ...this.#transitions]));
    return parts;
  }
}

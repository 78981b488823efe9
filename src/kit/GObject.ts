import { clock } from '../engine/clock';
import { Node } from '../engine/node';
import { GTween } from '../engine/tween';
import type { Controller } from './Controller';
import type { ChildData, Gear, GearValue, Keep } from './data';
import { Emitter, Events, GEvent } from './events';
import type { GComponent } from './GComponent';
import type { GGroup } from './GGroup';
import type { Gears } from './gears';

export interface Point {
  readonly x: number;
  readonly y: number;
}

export type GearProperty = Gear['property'];

const touches = [Events.CLICK, Events.CLICK_BEFORE, Events.TOUCH_BEGIN, Events.TOUCH_MOVE, Events.TOUCH_END];

/** Anything that stands on a screen. Places are in units of the component around it; y grows downwards. */
export class GObject extends Emitter {
  readonly node = new Node();
  /** Any value that a screen wants to find here again. */
  data: unknown = undefined;
  parent: GComponent | null = null;
  /** Untouchable objects let touches through to what lies below them. */
  touchable = true;
  draggable = false;
  /** Where it can be dragged to, in coordinates of the root. */
  dragBounds: { readonly x: number; readonly y: number; readonly width: number; readonly height: number } | null = null;
  /** The designed place and size. */
  initX = 0;
  initY = 0;
  initWidth = 0;
  initHeight = 0;
  /** Its place by the layout, on a screen of this size: what transitions move it around. */
  restX = 0;
  restY = 0;
  /** What it does when its parent's size changes; as its group does when it has nothing of its own. */
  keep: readonly [Keep, Keep] | null = null;

  #x = 0;
  #y = 0;
  #width = 0;
  #height = 0;
  #scaleX = 1;
  #scaleY = 1;
  #pivotX = 0;
  #pivotY = 0;
  #anchor = false;
  #alpha = 1;
  #visible = true;
  #veiled = false;
  #grayed = false;
  #enabled = true;
  #disposed = false;
  /** From the place to the point that the node turns around. */
  #offsetX = 0;
  #offsetY = 0;
  /** How far it shrinks around its middle under a finger. */
  #press = 1;
  #gears: Gears | null = null;
  #group: GGroup | null = null;
  #partner: { callLater(call: () => void, seconds?: number): void } | undefined;

  get name(): string {
    return this.node.name;
  }
  set name(value: string) {
    this.node.name = value;
  }

  get x(): number {
    return this.#x;
  }
  set x(value: number) {
    if (value === this.#x) return;
    this.#x = value;
    this.node.x = value + this.#offsetX;
    if (this.#gears || this.#group) this.#moved();
  }
  get y(): number {
    return this.#y;
  }
  set y(value: number) {
    if (value === this.#y) return;
    this.#y = value;
    this.node.y = value + this.#offsetY;
    if (this.#gears || this.#group) this.#moved();
  }
  setPosition(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  get width(): number {
    return Math.max(0, this.#width);
  }
  set width(value: number) {
    this.setSize(value, this.#height);
  }
  get height(): number {
    return Math.max(0, this.#height);
  }
  set height(value: number) {
    this.setSize(this.#width, value);
  }
  /** Below zero it counts as zero, but is remembered: who follows a parent's size finds back to its own. */
  setSize(width: number, height: number): void {
    const right = width - this.#width;
    const down = height - this.#height;
    if (right === 0 && down === 0) return;
    this.#width = width;
    this.#height = height;
    this.#pivoted();
    this.sized(right, down);
    this.#gears?.note('size');
    this.#group?.memberMoved();
    this.parent?.childChanged(this);
  }

  get scaleX(): number {
    return this.#scaleX;
  }
  set scaleX(value: number) {
    if (value === this.#scaleX) return;
    this.#scaleX = value;
    this.node.scaleX = value * this.#press;
    this.#gears?.note('size');
  }
  get scaleY(): number {
    return this.#scaleY;
  }
  set scaleY(value: number) {
    if (value === this.#scaleY) return;
    this.#scaleY = value;
    this.node.scaleY = value * this.#press;
    this.#gears?.note('size');
  }
  setScale(x: number, y = x): void {
    this.scaleX = x;
    this.scaleY = y;
  }

  /** In degrees, clockwise. */
  get rotation(): number {
    return this.node.rotation;
  }
  set rotation(value: number) {
    if (value === this.node.rotation) return;
    this.node.rotation = value;
    this.#gears?.note('look');
  }

  get pivotX(): number {
    return this.#pivotX;
  }
  set pivotX(value: number) {
    this.setPivot(value, this.#pivotY, this.#anchor);
  }
  get pivotY(): number {
    return this.#pivotY;
  }
  set pivotY(value: number) {
    this.setPivot(this.#pivotX, value, this.#anchor);
  }
  get pivotAsAnchor(): boolean {
    return this.#anchor;
  }
  set pivotAsAnchor(value: boolean) {
    this.setPivot(this.#pivotX, this.#pivotY, value);
  }
  /** The centre of scaling and turning, as shares of the size; as anchor also the point that x and y name. */
  setPivot(x: number, y: number, anchor = this.#anchor): void {
    this.#pivotX = x;
    this.#pivotY = y;
    this.#anchor = anchor;
    this.#pivoted();
  }

  get alpha(): number {
    return this.#alpha;
  }
  set alpha(value: number) {
    if (value === this.#alpha) return;
    this.#alpha = value;
    this.node.alpha = this.#group ? value * this.#group.alphaInAll : value;
    this.#gears?.note('look');
  }

  get visible(): boolean {
    return this.#visible;
  }
  set visible(value: boolean) {
    if (value === this.#visible) return;
    this.#visible = value;
    this.refreshVisible();
  }
  /** Not seen yet, although its place is taken: a row that is to appear in its turn. */
  get veiled(): boolean {
    return this.#veiled;
  }
  set veiled(value: boolean) {
    this.#veiled = value;
    this.refreshVisible();
  }
  /** Whether it is drawn, as far as it, its groups and the pages of its component say. */
  get shown(): boolean {
    return this.#visible && !this.#veiled && (this.#gears?.shown ?? true) && (this.#group?.shown ?? true);
  }

  /** Without colour, but alive. */
  get grayed(): boolean {
    return this.#grayed;
  }
  set grayed(value: boolean) {
    if (value === this.#grayed) return;
    this.#grayed = value;
    this.node.gray = value || !this.#enabled;
    this.#gears?.note('look');
  }

  /** Grey and dead when false; what lies below it stays out of reach all the same. */
  get enabled(): boolean {
    return this.#enabled;
  }
  set enabled(value: boolean) {
    if (value === this.#enabled) return;
    this.#enabled = value;
    this.node.gray = this.#grayed || !value;
  }

  get group(): GGroup | null {
    return this.#group;
  }
  set group(value: GGroup | null) {
    this.#group?.members.delete(this);
    this.#group = value;
    value?.members.add(this);
    this.refreshVisible();
    this.refreshAlpha();
  }

  /** Replaces every earlier click handler; a reused row asks for nothing else. */
  setClick(handler?: (event: GEvent) => void): void {
    this.offAll(Events.CLICK);
    if (handler) this.on(Events.CLICK, handler);
  }

  onClick(handler: (event: GEvent) => void): void {
    this.on(Events.CLICK, handler);
  }

  /** All that a tap does, from code. */
  fireClick(): void {
    if (this.#disposed || !this.#enabled) return;
    this.click(new GEvent(Events.CLICK, this));
  }

  /** Whether somebody waits for its touches. */
  get heard(): boolean {
    return this.draggable || touches.some(type => this.hears(type));
  }

  /** What a finger at this point of the parent touches: the topmost object that takes touches. */
  hitTest(x: number, y: number): GObject | null {
    if (!this.touchable || !this.shown || !this.heard) return null;
    const point = this.fromParent(x, y);
    if (!this.contains(point.x, point.y)) return null;
    return this.#enabled ? this : this.parent;
  }

  /** Whether something is drawn here that the component around it holds touches with. */
  covers(_x: number, _y: number): boolean {
    return false;
  }

  /** Whether a drawn object can be seen at this point of its parent. */
  protected drawnAt(x: number, y: number): boolean {
    if (!this.touchable || !this.shown) return false;
    const point = this.fromParent(x, y);
    return this.contains(point.x, point.y);
  }

  contains(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  /** The part of a click that is this object's own. */
  click(event: GEvent): void {
    event.current = this;
    this.clicked(event);
    this.emit(Events.CLICK_BEFORE, event);
    this.emit(Events.CLICK, event);
    this.emit(Events.CLICK_AFTER, event);
  }

  /** Runs once after so many milliseconds, hidden or not, unless the object ends before. */
  setTimeout(call: () => void, ms?: number): number {
    return this.#disposed ? 0 : clock.setTimeout(call, ms, this);
  }
  setInterval(call: () => void, ms: number): number {
    return this.#disposed ? 0 : clock.setInterval(call, ms, this);
  }
  clearTimeout(id: number | undefined): void {
    clock.clear(id);
  }
  clearInterval(id: number | undefined): void {
    clock.clear(id);
  }
  get _partner(): { callLater(call: () => void, seconds?: number): void } {
    this.#partner ??= {
      callLater: (call, seconds) => {
        if (!this.#disposed) clock.callLater(call, seconds, this);
      },
    };
    return this.#partner;
  }

  /** A point of this object, in coordinates of the root. */
  localToGlobal(x = 0, y = 0): Point {
    let point: Point = { x, y };
    for (let object: GObject | null = this; object?.parent; object = object.parent) {
      point = object.toParent(point.x, point.y);
      point = { x: point.x + object.parent.contentX, y: point.y + object.parent.contentY };
    }
    return point;
  }

  globalToLocal(x = 0, y = 0): Point {
    if (!this.parent) return { x, y };
    const point = this.parent.globalToLocal(x, y);
    return this.fromParent(point.x - this.parent.contentX, point.y - this.parent.contentY);
  }

  toParent(x: number, y: number): Point {
    const right = (x - this.#pivotX * this.width) * this.#scaleX;
    const down = (y - this.#pivotY * this.height) * this.#scaleY;
    const angle = (this.node.rotation * Math.PI) / 180;
    const cos = Math.cos(angle);
    const sin = Math.sin(angle);
    return { x: this.#x + this.#offsetX + right * cos - down * sin, y: this.#y + this.#offsetY + right * sin + down * cos };
  }

  fromParent(x: number, y: number): Point {
    const right = x - this.#x - this.#offsetX;
    const down = y - this.#y - this.#offsetY;
    const angle = (-this.node.rotation * Math.PI) / 180;
    const cos = Math.cos(angle);
    const sin = Math.sin(angle);
    return {
      x: (right * cos - down * sin) / (this.#scaleX || Number.EPSILON) + this.#pivotX * this.width,
      y: (right * sin + down * cos) / (this.#scaleY || Number.EPSILON) + this.#pivotY * this.height,
    };
  }

  /** Whether it hangs below the root. */
  get onStage(): boolean {
    return this.parent?.onStage ?? false;
  }

  removeFromParent(): void {
    this.parent?.removeChild(this);
  }

  get isDisposed(): boolean {
    return this.#disposed;
  }

  /** Ends it and everything below it. What is done to it afterwards does nothing. */
  dispose(): void {
    if (this.#disposed) return;
    this.emit(Events.DISPOSE_BEFORE, new GEvent(Events.DISPOSE_BEFORE, this));
    if (this.#disposed) return;
    this.#disposed = true;
    this.removeFromParent();
    this.disposed();
    this.#group?.members.delete(this);
    this.#group = null;
    this.#gears = null;
    clock.clearOwner(this);
    GTween.kill(this);
    this.offAll();
    this.node.destroy();
  }

  /** What a child is by its layout. */
  setup(data: ChildData): void {
    this.name = data.name;
    this.initX = this.restX = data.x;
    this.initY = this.restY = data.y;
    this.initWidth = data.width;
    this.initHeight = data.height;
    this.setSize(data.width, data.height);
    this.setPosition(data.x, data.y);
    if (data.pivot) this.setPivot(data.pivot[0], data.pivot[1], data.anchor ?? false);
    if (data.scale) this.setScale(data.scale[0], data.scale[1]);
    if (data.rotation) this.rotation = data.rotation;
    if (data.alpha !== undefined) this.alpha = data.alpha;
    if (data.visible === false) this.visible = false;
    if (data.touchable === false) this.touchable = false;
    if (data.grayed) this.grayed = true;
    if (data.keep) this.keep = data.keep;
  }

  set gears(gears: Gears | null) {
    this.#gears = gears;
    this.refreshVisible();
  }
  get gears(): Gears | null {
    return this.#gears;
  }

  /** What a page of a controller can change. Kinds with a text, a picture or a colour add theirs. */
  readGear(property: GearProperty): GearValue | undefined {
    if (property === 'place') return [this.#x, this.#y];
    if (property === 'size') return [this.#width, this.#height, this.#scaleX, this.#scaleY];
    if (property === 'look') return [this.#alpha, this.rotation, this.#grayed ? 1 : 0, this.touchable ? 1 : 0];
    return undefined;
  }
  writeGear(property: GearProperty, value: GearValue): void {
    if (typeof value !== 'object') return;
    const [first = 0, second = 0, third = 1, fourth = 1] = value;
    if (property === 'place') {
      this.setPosition(first, second);
    } else if (property === 'size') {
      this.setSize(first, second);
      this.setScale(third, fourth);
    } else if (property === 'look') {
      this.alpha = first;
      this.rotation = second;
      this.grayed = value[2] === 1;
      this.touchable = fourth === 1;
    }
  }

  /** After its pages or its groups changed. */
  refreshVisible(): void {
    const shown = this.shown;
    if (shown === this.node.visible) return;
    this.node.visible = shown;
    this.#group?.memberMoved();
  }
  refreshAlpha(): void {
    this.node.alpha = this.#alpha * (this.#group?.alphaInAll ?? 1);
  }

  /** The parent, designed at this size, has grown by so much. */
  followParent(right: number, down: number, designedWidth: number, designedHeight: number): void {
    const keep = this.keep ?? this.#group?.keep;
    if (!keep) return;
    const [x, width] = follow(keep[0], right, this.initX / designedWidth, this.initWidth / designedWidth);
    const [y, height] = follow(keep[1], down, this.initY / designedHeight, this.initHeight / designedHeight);
    if (width || height) this.setSize(this.#width + width, this.#height + height);
    if (x || y) this.setPosition(this.#x + x, this.#y + y);
    this.restX += x;
    this.restY += y;
    this.#gears?.shift(x, y, width, height);
  }

  protected set press(scale: number) {
    if (scale === this.#press) return;
    this.#press = scale;
    this.#pivoted();
    this.node.scaleX = this.#scaleX * scale;
    this.node.scaleY = this.#scaleY * scale;
  }

  /** A finger came down on it or left it. Whoever answers true is the one that feels it. */
  pressed(_down: boolean): boolean {
    return false;
  }

  /** The component turned a controller to another page. */
  pageTurned(_controller: Controller): void {}

  /** For the kinds: the size changed by so much. */
  protected sized(_right: number, _down: number): void {}
  /** For the kinds: a click, before its handlers. */
  protected clicked(_event: GEvent): void {}
  /** For the kinds: give back what is theirs. */
  protected disposed(): void {}
  /** For the kinds: a colour, text or picture was set, which the page shown now keeps. */
  protected noteGear(property: GearProperty): void {
    this.#gears?.note(property);
  }

  #moved(): void {
    this.#gears?.note('place');
    this.#group?.memberMoved();
  }

  #pivoted(): void {
    const x = this.#pivotX * this.width;
    const y = this.#pivotY * this.height;
    this.#offsetX = this.#anchor ? 0 : x;
    this.#offsetY = this.#anchor ? 0 : y;
    this.node.x = this.#x + this.#offsetX;
    this.node.y = this.#y + this.#offsetY;
    const middleX = this.width / 2;
    const middleY = this.height / 2;
    this.node.pivotX = middleX - (middleX - x) / this.#press;
    this.node.pivotY = middleY - (middleY - y) / this.#press;
  }
}

/** How far a child moves and grows on one axis when its parent grows by `grown`. */
const follow = (keep: Keep, grown: number, placeShare: number, sizeShare: number): readonly [number, number] => {
  if (keep === 'center') return [grown / 2, 0];
  if (keep === 'end') return [grown, 0];
  if (keep === 'both') return [0, grown];
  if (keep === 'scale') return [grown * placeShare, grown * sizeShare];
  return [0, 0];
};

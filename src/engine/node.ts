import { guard } from './report';

/** What a screen has to look at again, as bits of `Node.changes`. */
export const Change = { place: 1, look: 2, content: 4, children: 8, clip: 16, all: 31 } as const;

export interface Rect {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** A loaded picture file. Screens keep what they need to draw it under this object. */
export interface Texture {
  readonly file: string;
  /** In pixels of the file. */
  readonly width: number;
  readonly height: number;
  /** What the host decoded (an ImageBitmap in a browser); nothing in a headless run. */
  readonly source: unknown;
}

/** A rectangle of a texture that is one picture. All sizes in units of the design (750 wide), except `area`. */
export interface Frame {
  readonly texture: Texture;
  /** Where it lies in the file, in pixels. */
  readonly area: Rect;
  /** Size of the whole picture, with the empty border that was cut off. */
  readonly width: number;
  readonly height: number;
  /** Where the area belongs in the whole picture. */
  readonly trim: Rect;
}

/** One stretch of text in one style on one line. `x` is its left edge, `y` its baseline. */
export interface TextRun {
  readonly text: string;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly font: string;
  readonly size: number;
  readonly bold: boolean;
  readonly italic: boolean;
  readonly underline: boolean;
  readonly color: number;
  readonly letterSpacing: number;
  readonly stroke: number;
  readonly strokeColor: number;
}

/** A picture inside a text, or a glyph of a bitmap font. */
export interface TextPicture extends Rect {
  readonly frame: Frame;
  readonly color: number;
}

export type Content =
  | {
      readonly kind: 'picture';
      readonly frame: Frame;
      readonly width: number;
      readonly height: number;
      /** Borders that keep their size when the picture is stretched: left, top, right, bottom. */
      readonly slice?: readonly [number, number, number, number];
      readonly tile?: boolean;
    }
  | {
      readonly kind: 'text';
      readonly width: number;
      readonly height: number;
      readonly runs: readonly TextRun[];
      readonly pictures: readonly TextPicture[];
    }
  | {
      readonly kind: 'shape';
      readonly width: number;
      readonly height: number;
      readonly color: number;
      readonly alpha: number;
      readonly radius: number;
    };

/**
 * Something that lives on a node and is told of its life. It runs from the moment it is added until it is removed
 * or its node destroyed, also while the node is hidden or hangs nowhere.
 */
export interface NodeComponent {
  onLoad?(node: Node): void;
  /** Before the first update. */
  start?(): void;
  update?(dt: number): void;
  lateUpdate?(dt: number): void;
  onEnable?(): void;
  onDisable?(): void;
  onDestroy?(): void;
  /** A link in the node's text was touched. */
  onClick?(event: unknown, param: string): void;
}

interface Running {
  readonly component: NodeComponent;
  started: boolean;
  removed: boolean;
}

const running: Running[] = [];

/** Runs the components' part of a frame; `dt` in seconds. Only the frame loop calls it. */
export const updateComponents = (dt: number): void => {
  const count = running.length;
  for (let index = 0; index < count; index++) {
    const entry = running[index];
    if (entry && !entry.removed) guard(updateComponent, entry, dt);
  }
};

const updateComponent = (entry: Running, dt: number): void => {
  if (!entry.started) {
    entry.started = true;
    entry.component.start?.();
  }
  if (!entry.removed) entry.component.update?.(dt);
};

/** The same after the tweens have moved. */
export const lateUpdateComponents = (dt: number): void => {
  let kept = 0;
  const count = running.length;
  for (let index = 0; index < count; index++) {
    const entry = running[index];
    if (entry?.started && !entry.removed) guard(lateUpdateComponent, entry.component, dt);
  }
  for (const entry of running) if (!entry.removed) running[kept++] = entry;
  running.length = kept;
};

const lateUpdateComponent = (component: NodeComponent, dt: number): void => component.lateUpdate?.(dt);

const changed: Node[] = [];

/** The nodes changed since the last call, each once. The screen asks for them once a frame. */
export const takeChanges = (): readonly Node[] => changed.splice(0);

/**
 * What is drawn: a tree of places, each with at most one piece of content under its children.
 * Rotation in degrees, clockwise; y grows downwards. The pivot is the point, in the node's own units,
 * that `x` and `y` name and around which it turns and scales.
 */
export class Node {
  name = '';
  parent: Node | null = null;
  readonly children: Node[] = [];
  /** Bits of `Change`, cleared by the screen. A new node is wholly new. */
  changes = 0;
  /** What the screen keeps for this node. */
  drawn: unknown = null;
  destroyed = false;
  readonly #components: Running[] = [];

  #x = 0;
  #y = 0;
  #scaleX = 1;
  #scaleY = 1;
  #rotation = 0;
  #pivotX = 0;
  #pivotY = 0;
  #alpha = 1;
  #color = 0xffffff;
  #visible = true;
  #gray = false;
  #content: Content | null = null;
  #clip: Rect | null = null;
  #hole: Rect | null = null;

  touch(change: number): void {
    if (this.changes === 0) changed.push(this);
    this.changes |= change;
  }

  get x(): number {
    return this.#x;
  }
  set x(value: number) {
    if (value === this.#x) return;
    this.#x = value;
    this.touch(Change.place);
  }
  get y(): number {
    return this.#y;
  }
  set y(value: number) {
    if (value === this.#y) return;
    this.#y = value;
    this.touch(Change.place);
  }
  get scaleX(): number {
    return this.#scaleX;
  }
  set scaleX(value: number) {
    if (value === this.#scaleX) return;
    this.#scaleX = value;
    this.touch(Change.place);
  }
  get scaleY(): number {
    return this.#scaleY;
  }
  set scaleY(value: number) {
    if (value === this.#scaleY) return;
    this.#scaleY = value;
    this.touch(Change.place);
  }
  get rotation(): number {
    return this.#rotation;
  }
  set rotation(value: number) {
    if (value === this.#rotation) return;
    this.#rotation = value;
    this.touch(Change.place);
  }
  get pivotX(): number {
    return this.#pivotX;
  }
  set pivotX(value: number) {
    if (value === this.#pivotX) return;
    this.#pivotX = value;
    this.touch(Change.place);
  }
  get pivotY(): number {
    return this.#pivotY;
  }
  set pivotY(value: number) {
    if (value === this.#pivotY) return;
    this.#pivotY = value;
    this.touch(Change.place);
  }
  get alpha(): number {
    return this.#alpha;
  }
  set alpha(value: number) {
    if (value === this.#alpha) return;
    this.#alpha = value;
    this.touch(Change.look);
  }
  /** Tint of the own content, and of all below it. */
  get color(): number {
    return this.#color;
  }
  set color(value: number) {
    if (value === this.#color) return;
    this.#color = value;
    this.touch(Change.look);
  }
  get visible(): boolean {
    return this.#visible;
  }
  set visible(value: boolean) {
    if (value === this.#visible) return;
    this.#visible = value;
    this.touch(Change.look);
  }
  /** Draws the own content, and all below it, without colour. */
  get gray(): boolean {
    return this.#gray;
  }
  set gray(value: boolean) {
    if (value === this.#gray) return;
    this.#gray = value;
    this.touch(Change.look);
  }
  get content(): Content | null {
    return this.#content;
  }
  set content(value: Content | null) {
    if (value === this.#content) return;
    this.#content = value;
    this.touch(Change.content);
  }
  /** Content and children are drawn only inside this rectangle, given in the node's own units. */
  get clip(): Rect | null {
    return this.#clip;
  }
  set clip(value: Rect | null) {
    this.#clip = value;
    this.touch(Change.clip);
  }
  /** Content and children are drawn only outside this rectangle (the light that a guide casts on a button). */
  get hole(): Rect | null {
    return this.#hole;
  }
  set hole(value: Rect | null) {
    this.#hole = value;
    this.touch(Change.clip);
  }

  addChild(child: Node, index = this.children.length): void {
    if (child.parent) child.parent.removeChild(child);
    child.parent = this;
    this.children.splice(Math.min(index, this.children.length), 0, child);
    this.touch(Change.children);
  }

  removeChild(child: Node): void {
    const index = this.children.indexOf(child);
    if (index < 0) return;
    this.children.splice(index, 1);
    child.parent = null;
    this.touch(Change.children);
  }

  setChildIndex(child: Node, index: number): void {
    const from = this.children.indexOf(child);
    if (from < 0 || from === index) return;
    this.children.splice(from, 1);
    this.children.splice(index, 0, child);
    this.touch(Change.children);
  }
  getChild(name: string): Node | undefined {
    return this.children.find(child => child.name === name);
  }

  get components(): readonly NodeComponent[] {
    return this.#components.map(({ component }) => component);
  }

  addComponent<C extends NodeComponent>(component: C): C {
    if (this.destroyed) return component;
    const entry: Running = { component, started: false, removed: false };
    this.#components.push(entry);
    running.push(entry);
    guard(() => component.onLoad?.(this));
    guard(() => component.onEnable?.());
    return component;
  }

  removeComponent(component: NodeComponent): void {
    const index = this.#components.findIndex(entry => entry.component === component);
    const entry = this.#components[index];
    if (!entry) return;
    this.#components.splice(index, 1);
    entry.removed = true;
    guard(() => component.onDisable?.());
    guard(() => component.onDestroy?.());
  }

  /** Ends the node with all below it: components are told, screens free what they drew. */
  destroy(): void {
    if (this.destroyed) return;
    this.parent?.removeChild(this);
    this.#end();
  }

  #end(): void {
    this.destroyed = true;
    for (const { component } of this.#components.slice()) this.removeComponent(component);
    for (const child of this.children.splice(0)) {
      child.parent = null;
      child.#end();
    }
    this.touch(Change.children);
  }
}

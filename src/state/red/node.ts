import { report } from '../../engine/report';
import type { GObject } from '../../kit/GObject';
import { PointRedType } from '../../vocabulary/PointRedType';
import type { Ask } from './ask';
import type { Below } from './layout';

const isType = (name: string): name is keyof typeof PointRedType => name in PointRedType;

const isPartOf = (screen: GObject, object: GObject | null): boolean =>
  object !== null && (object === screen || isPartOf(screen, object.parent));

/** What shows a node's value: the dot of one button. */
export interface Follower {
  readonly gObject: GObject;
  show(isRed: boolean): void;
  /** Hides the dot and lets go of the button. */
  release(): void;
}

/** A node of the red-dot tree. With children it is red when one of them is; a leaf asks, and stays as it is when it has no question. */
export class PointNode {
  readonly type: PointRedType;
  /** Which one, where several share a type: a fund's code or an activity's id, else 1. */
  readonly upid: number;
  readonly childs: PointNode[];
  isRed = false;
  /** What a leaf asks, and of which fund or activity. */
  readonly callfunc: Ask | undefined;
  readonly params: string | undefined;
  /** Who shows the value now. */
  attach: Follower | undefined;
  /** All that have been attached and are still there. Whoever lost the dot to another screen gets it back when his own comes forward. */
  readonly #followers: Follower[] = [];
  #hasFailed = false;

  constructor(type: PointRedType, below: Below, upid = 1, params?: string) {
    this.type = type;
    this.upid = upid;
    this.callfunc = typeof below === 'function' ? below : undefined;
    this.params = params;
    this.childs = Object.entries(below ?? {}).flatMap(([name, its]) =>
      isType(name) ? [new PointNode(PointRedType[name], its, upid, params)] : [],
    );
  }

  is(type: PointRedType, upid: number): boolean {
    return this.type === type && this.upid === upid;
  }

  find(type: PointRedType, upid: number): PointNode | undefined {
    if (this.is(type, upid)) return this;
    for (const child of this.childs) {
      const found = child.find(type, upid);
      if (found) return found;
    }
    return undefined;
  }

  /** Takes the first such node out, with all that hangs on it. */
  remove(type: PointRedType, upid: number): boolean {
    const place = this.childs.findIndex(child => child.is(type, upid));
    if (place < 0) return this.childs.some(child => child.remove(type, upid));
    for (const node of this.childs.splice(place, 1)) node.releaseAll();
    return true;
  }

  /** Asks every leaf from the target down, and brings all nodes in line with their children. */
  update(target: PointNode | undefined, isInside = false): void {
    const isMeant = isInside || this === target;
    for (const child of this.childs) child.update(target, isMeant);
    if (this.childs.length) this.#turn(this.childs.some(child => child.isRed));
    else if (!this.callfunc) this.#turn(false);
    else if (isMeant) this.#turn(this.#answer(this.callfunc));
  }

  /** A node shows on one object: the newest. */
  follow(follower: Follower): void {
    this.release(follower.gObject);
    this.attach?.show(false);
    this.#followers.push(follower);
    this.attach = follower;
    follower.show(this.isRed);
  }

  /** Lets go of an object. Nobody shows the node then, until an object is attached or a screen comes forward. */
  release(object: GObject): void {
    const place = this.#followers.findIndex(({ gObject }) => gObject === object);
    for (const follower of place < 0 ? [] : this.#followers.splice(place, 1)) {
      follower.release();
      if (this.attach === follower) this.attach = undefined;
    }
  }

  releaseAll(): void {
    for (const child of this.childs) child.releaseAll();
    for (const follower of this.#followers.splice(0)) follower.release();
    this.attach = undefined;
  }

  /** A screen has come forward: what nobody shows any more is shown again on the object that had it there. */
  comeForward(screen: GObject): void {
    for (const child of this.childs) child.comeForward(screen);
    if (this.attach) return;
    this.attach = this.#followers.findLast(({ gObject }) => isPartOf(screen, gObject));
    this.attach?.show(this.isRed);
  }

  #turn(isRed: boolean): void {
    if (isRed === this.isRed) return;
    this.isRed = isRed;
    this.attach?.show(isRed);
  }

  /** Dots change in the middle of replies, so a screen's mistake costs its own dot and nothing else. */
  #answer(ask: Ask): boolean {
    try {
      return ask(this.params);
    } catch (error) {
      if (!this.#hasFailed) report(error);
      this.#hasFailed = true;
      return false;
    }
  }
}

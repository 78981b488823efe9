import { report } from '../../engine/report';
import { PointRedType } from '../../vocabulary/PointRedType';
import type { Ask } from './ask';
import type { Below } from './layout';

const isType = (name: string): name is keyof typeof PointRedType => name in PointRedType;

/** What shows a node's value: the dot of one button. */
export interface Follower {
  readonly object: object;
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
  readonly #ask: Ask | undefined;
  readonly #params: string | undefined;
  /** The last one shows the value. The others wait until it has gone: the hub's buttons, while a screen is open that has the same dot. */
  readonly #followers: Follower[] = [];
  #hasFailed = false;

  constructor(type: PointRedType, below: Below, upid = 1, params?: string) {
    this.type = type;
    this.upid = upid;
    this.#ask = typeof below === 'function' ? below : undefined;
    this.#params = params;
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
    else if (!this.#ask) this.#turn(false);
    else if (isMeant) this.#turn(this.#answer(this.#ask));
  }

  /** A node shows on one object: the newest. */
  follow(follower: Follower): void {
    this.release(follower.object);
    this.#followers.at(-1)?.show(false);
    this.#followers.push(follower);
    follower.show(this.isRed);
  }

  /** Lets go of an object, and gives the dot back to the one that had it before. */
  release(object: object): void {
    const place = this.#followers.findIndex(follower => follower.object === object);
    if (place < 0) return;
    for (const follower of this.#followers.splice(place, 1)) follower.release();
    this.#followers.at(-1)?.show(this.isRed);
  }

  releaseAll(): void {
    for (const child of this.childs) child.releaseAll();
    for (const follower of this.#followers.splice(0)) follower.release();
  }

  #turn(isRed: boolean): void {
    if (isRed === this.isRed) return;
    this.isRed = isRed;
    this.#followers.at(-1)?.show(isRed);
  }

  /** Dots change in the middle of replies, so a screen's mistake costs its own dot and nothing else. */
  #answer(ask: Ask): boolean {
    try {
      return ask(this.#params);
    } catch (error) {
      if (!this.#hasFailed) report(error);
      this.#hasFailed = true;
      return false;
    }
  }
}

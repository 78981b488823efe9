import { clock } from '../engine/clock';
import { ease } from '../engine/ease';
import type { Node } from '../engine/node';
import { GTween } from '../engine/tween';
import type { ScrollData } from './data';
import { Events, GEvent } from './events';
import { Fade, fadeDepth } from './Fade';
import type { GComponent } from './GComponent';

/** How far the finger pulls the content beyond its edge, as a share of its way. */
const pull = 0.35;
/** Seconds that a moved content takes to a place that code names. */
const travelTime = 0.3;
/** Units a second below which a released content stays where it is. */
const slowest = 60;

interface Place {
  readonly x: number;
  readonly y: number;
}

/** Moves the content of a component under its window. `x` and `y` say how much of it lies before the left and upper edge. */
export class Scroll {
  /** False holds the content still under fingers; code still moves it. */
  touchable = true;
  /** Finds the nearest place to rest at: whole rows of a carousel, whole pages. */
  snap: ((x: number, y: number) => Place) | null = null;
  /** Tells a virtual list to fill its window. */
  moved: (() => void) | null = null;
  /** A content without ends, which the list turns round. */
  endless = false;

  readonly owner: GComponent;
  readonly #carrier: Node;
  #x = 0;
  #y = 0;
  #horizontal = false;
  #vertical = false;
  #bounce = true;
  #ground: ScrollData['ground'];
  #isPanel = false;
  #unsettled = false;
  /** Over the first and the last edge, from when something follows there for the first time. */
  readonly #fades: [Fade?, Fade?] = [];
  #trail: { readonly at: number; readonly x: number; readonly y: number }[] = [];
  /** Where the finger has drawn it to, edges or not. */
  #pulledX = 0;
  #pulledY = 0;
  /** How far the content was turned under a run or a finger. */
  #shiftX = 0;
  #shiftY = 0;
  #gliding = false;
  /** A finger stopped it on its way. */
  #held = false;

  constructor(owner: GComponent, carrier: Node) {
    this.owner = owner;
    this.#carrier = carrier;
  }

  setup(data: ScrollData): void {
    this.#horizontal = data.direction !== 'vertical';
    this.#vertical = data.direction !== 'horizontal';
    this.#bounce = data.bounce ?? true;
    this.#ground = data.ground;
    this.#isPanel = data.rim !== undefined;
    if (data.paged) {
      this.snap = (x, y) => ({
        x: Math.round(x / (this.viewWidth || 1)) * this.viewWidth,
        y: Math.round(y / (this.viewHeight || 1)) * this.viewHeight,
      });
    }
  }

  get horizontal(): boolean {
    return this.#horizontal;
  }
  get vertical(): boolean {
    return this.#vertical;
  }

  get x(): number {
    return this.#x;
  }
  set x(value: number) {
    this.to(value, this.#y);
  }
  get y(): number {
    return this.#y;
  }
  set y(value: number) {
    this.to(this.#x, value);
  }

  get viewWidth(): number {
    return this.owner.width;
  }
  get viewHeight(): number {
    return this.owner.height;
  }
  get contentWidth(): number {
    return Math.max(this.owner.contentSize.width, this.viewWidth);
  }
  get contentHeight(): number {
    return Math.max(this.owner.contentSize.height, this.viewHeight);
  }
  /** The furthest that it can be scrolled. */
  get maxX(): number {
    return this.#horizontal ? this.contentWidth - this.viewWidth : 0;
  }
  get maxY(): number {
    return this.#vertical ? this.contentHeight - this.viewHeight : 0;
  }
  /** How much of each edge fades where more follows: what is looked for shall not end up there. */
  get dimEdge(): number {
    return this.#ground && !this.snap && !this.endless ? fadeDepth(this.#vertical ? this.viewHeight : this.viewWidth) : 0;
  }
  /** Whether a finger can move it at all. */
  get movable(): boolean {
    return this.touchable && (this.endless || this.maxX > 0 || this.maxY > 0);
  }

  /** Goes there, or as near as the content reaches. */
  to(x: number, y: number, animated = false): void {
    this.follow(this.#fixed(x, y), animated);
  }

  toEnd(animated = false): void {
    this.follow(() => ({ x: this.maxX, y: this.maxY }), animated);
  }

  /** Goes to a place that is asked for anew on the way, since a list learns only there how large its rows are. */
  follow(goal: () => Place, animated = false): void {
    this.stop();
    if (animated) this.#glide(goal, travelTime);
    else this.#settle(goal);
  }

  /** The content or the window changed: it stays within its ends. */
  refresh(): void {
    if (this.#gliding) return;
    const [x, y] = this.#clamp(this.#x, this.#y);
    this.#place(x, y);
    this.#fade();
  }

  /** Something in it came, went or grew: where it ends is known once all of it stands. */
  contentChanged(): void {
    if (!this.#ground || this.#unsettled) return;
    this.#unsettled = true;
    clock.callLater(() => {
      this.#unsettled = false;
      if (!this.owner.isDisposed) this.#fade();
    });
  }

  /** Turns the content by so much without anybody seeing it move (a carousel that begins anew). */
  shift(x: number, y: number): void {
    this.#shiftX += x;
    this.#shiftY += y;
    this.#set(this.#x + x, this.#y + y);
  }

  stop(): void {
    this.#gliding = false;
    GTween.kill(this);
  }

  /** Whether it still runs on by itself. */
  get running(): boolean {
    return this.#gliding;
  }

  press(x: number, y: number): void {
    this.#held = this.#gliding;
    this.stop();
    this.#trail = [{ at: clock.now, x, y }];
    this.#pulledX = this.#x;
    this.#pulledY = this.#y;
  }

  /** The finger moved on by so much. */
  drag(byX: number, byY: number): void {
    if (this.#horizontal) this.#pulledX -= byX;
    if (this.#vertical) this.#pulledY -= byY;
    const last = this.#trail.at(-1);
    this.#trail.push({ at: clock.now, x: (last?.x ?? 0) + byX, y: (last?.y ?? 0) + byY });
    this.#shiftX = 0;
    this.#shiftY = 0;
    this.#place(this.#soft(this.#pulledX, this.maxX), this.#soft(this.#pulledY, this.maxY));
    this.#pulledX += this.#shiftX;
    this.#pulledY += this.#shiftY;
  }

  /** The finger let go: the content runs out and comes to rest. */
  release(): void {
    this.#held = false;
    const [speedX, speedY] = this.#speed();
    const time = Math.min(2, Math.max(0.3, Math.hypot(speedX, speedY) / 2000));
    const outX = this.#x - (this.#horizontal ? (speedX * time) / 3 : 0);
    const outY = this.#y - (this.#vertical ? (speedY * time) / 3 : 0);
    const rest = this.snap?.(outX, outY) ?? { x: outX, y: outY };
    const [goalX, goalY] = this.#clamp(rest.x, rest.y);
    if (goalX === this.#x && goalY === this.#y) this.#rest();
    else this.#glide(this.#fixed(rest.x, rest.y), goalX === outX && goalY === outY ? time : travelTime);
  }

  /** A finger that held it still has gone without drawing: an interrupted run comes to rest. */
  letGo(): void {
    if (!this.#held) return;
    this.#held = false;
    this.release();
  }

  wheel(delta: number): void {
    this.stop();
    const [x, y] = this.#vertical ? this.#clamp(this.#x, this.#y + delta) : this.#clamp(this.#x + delta, this.#y);
    this.#place(x, y);
    this.#rest();
  }

  #speed(): readonly [number, number] {
    const last = this.#trail.at(-1);
    const first = this.#trail.find(({ at }) => at >= clock.now - 100);
    if (!last || !first || last.at <= first.at || last.at < clock.now - 50) return [0, 0];
    const seconds = (last.at - first.at) / 1000;
    const speed: readonly [number, number] = [(last.x - first.x) / seconds, (last.y - first.y) / seconds];
    return Math.hypot(...speed) < slowest ? [0, 0] : speed;
  }

  #soft(value: number, max: number): number {
    if (this.endless) return value;
    const over = value < 0 ? value : Math.max(0, value - max);
    return value - over + (this.#bounce && max > 0 ? over * pull : 0);
  }

  #clamp(x: number, y: number): readonly [number, number] {
    if (this.endless) return [x, y];
    return [Math.max(0, Math.min(x || 0, this.maxX)), Math.max(0, Math.min(y || 0, this.maxY))];
  }

  /** This place of the content, wherever the content is turned to meanwhile. */
  #fixed(x: number, y: number): () => Place {
    this.#shiftX = 0;
    this.#shiftY = 0;
    return () => ({ x: x + this.#shiftX, y: y + this.#shiftY });
  }

  #glide(goal: () => Place, seconds: number): void {
    let gone = 0;
    this.#gliding = true;
    GTween.to(0, 1, seconds)
      .setTarget(this)
      .setEase(ease.CubicOut)
      .onUpdate(({ value }) => {
        if (this.owner.isDisposed) this.stop();
        else this.#approach(goal, gone < 1 ? (value - gone) / (1 - gone) : 1);
        gone = value;
      })
      .onComplete(() => {
        this.#gliding = false;
        this.#settle(goal);
        this.#rest();
      });
  }

  /** Goes this share of the way that is left, so that a goal that moves is still reached smoothly. */
  #approach(goal: () => Place, share: number): void {
    const { x, y } = goal();
    const [goalX, goalY] = this.#clamp(x, y);
    this.#place(this.#x + (goalX - this.#x) * share, this.#y + (goalY - this.#y) * share);
  }

  /** Rows that come into view at the goal may move it once more. */
  #settle(goal: () => Place): void {
    for (let round = 0; round < 6; round++) {
      const { x, y } = goal();
      const [goalX, goalY] = this.#clamp(x, y);
      if (goalX === this.#x && goalY === this.#y) return;
      this.#place(goalX, goalY);
    }
  }

  #place(x: number, y: number): void {
    if (x === this.#x && y === this.#y) return;
    this.#set(x, y);
    this.moved?.();
    this.owner.emit(Events.SCROLL, new GEvent(Events.SCROLL, this.owner));
  }

  #set(x: number, y: number): void {
    this.#x = x;
    this.#y = y;
    this.#carrier.x = -x;
    this.#carrier.y = -y;
    this.#fade();
  }

  #fade(): void {
    if (!this.#ground || this.endless) return;
    const across = !this.#vertical;
    const [place, end] = across ? [this.#x, this.maxX] : [this.#y, this.maxY];
    for (const [edge, rest] of [place, end - place].entries()) {
      if (rest > 1 && !this.#fades[edge]) {
        this.#fades[edge] = new Fade(this.#ground[edge] ?? 0, edge === 1, this.#isPanel);
        this.owner.node.addChild(this.#fades[edge].node);
      }
      this.#fades[edge]?.show(rest, across, this.owner);
    }
  }

  #rest(): void {
    this.owner.emit(Events.SCROLL_END, new GEvent(Events.SCROLL_END, this.owner));
  }
}

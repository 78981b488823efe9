import { clock, HAIR } from './clock';
import { type Ease, ease } from './ease';
import { guard } from './report';

/** Names of the properties of T that hold numbers. */
export type NumberKey<T> = { [K in keyof T]: T[K] extends number ? K : never }[keyof T] & string;
/** Numbers for some of them. */
export type Numbers<T> = { readonly [K in NumberKey<T>]?: number };

const running: Tweener[] = [];

/**
 * One number on its way. It starts when it is made, and reads the clock itself: a tween made in the middle of a
 * long frame has moved on by the rest of that frame when the frame ends.
 */
export class Tweener {
  /** The number as it stands. */
  value: number;
  target: object | null = null;
  readonly start: number;
  readonly end: number;
  /** Seconds. */
  readonly duration: number;
  #property: string | undefined;
  #ease: Ease = ease.Linear;
  #timeScale = 1;
  #repeats = 0;
  #yoyo = false;
  #update: ((tweener: Tweener) => void) | undefined;
  #complete: (() => void) | undefined;
  /** Milliseconds of its own time; below 0 while it still waits. */
  #elapsed = 0;
  #seen = clock.now;
  #ended = false;

  constructor(start: number, end: number, duration: number) {
    this.value = start;
    this.start = start;
    this.end = end;
    this.duration = Math.max(0, duration || 0);
    running.push(this);
  }

  get ended(): boolean {
    return this.#ended;
  }

  setEase(curve: Ease): this {
    this.#ease = curve;
    return this;
  }

  /** Works on a running tween too. 0 holds it. */
  setTimeScale(scale: number): this {
    this.#follow();
    this.#timeScale = scale;
    return this;
  }

  /** Seconds to wait before it begins to move. */
  setDelay(seconds: number): this {
    this.#elapsed = -1000 * seconds;
    return this;
  }

  /** Runs so many times more, -1 without end; with `yoyo` every second time backwards. */
  setRepeat(times: number, yoyo = false): this {
    this.#repeats = times;
    this.#yoyo = yoyo;
    return this;
  }

  /** What it belongs to (`GTween.kill` asks for it), and the property that each step writes. */
  setTarget(target: object, property?: string): this {
    this.target = target;
    this.#property = property;
    return this;
  }

  onUpdate(call: (tweener: Tweener) => void): this {
    this.#update = call;
    return this;
  }

  onComplete(call: () => void): this {
    this.#complete = call;
    return this;
  }

  /** Ends it where it stands, or, with `complete`, at its end and with its completion. */
  kill(complete = false): void {
    if (this.#ended) return;
    this.#ended = true;
    if (!complete) return;
    guard(() => this.#write(this.#yoyo && this.#repeats % 2 === 1 ? 0 : 1));
    if (this.#complete) guard(this.#complete);
  }

  /** Moves it to where the clock stands. Only the frame loop calls it. */
  step(): void {
    this.#follow();
    if (this.#elapsed < 0) return;
    const length = this.duration * 1000;
    const rounds = length > 0 ? Math.floor((this.#elapsed + HAIR) / length) : this.#repeats < 0 ? 0 : this.#repeats + 1;
    if (this.#repeats >= 0 && rounds > this.#repeats) {
      this.kill(true);
      return;
    }
    const share = length > 0 ? Math.max(0, this.#elapsed / length - rounds) : 1;
    this.#write(this.#yoyo && rounds % 2 === 1 ? 1 - share : share);
  }

  #follow(): void {
    this.#elapsed += (clock.now - this.#seen) * this.#timeScale;
    this.#seen = clock.now;
  }

  #write(share: number): void {
    this.value = this.start + (this.end - this.start) * this.#ease(share);
    if (this.target && this.#property !== undefined) Reflect.set(this.target, this.#property, this.value);
    this.#update?.(this);
  }
}

/** The tweens of the interface. */
export const GTween = {
  /** Moves a number from `start` to `end` in so many seconds. */
  to: (start: number, end: number, duration: number): Tweener => new Tweener(start, end, duration),

  /** Only waits. */
  delayedCall: (seconds: number): Tweener => new Tweener(0, 0, seconds),

  /** Stops every tween of that target; with `complete` each one jumps to its end and says so. */
  kill(target: object, complete = false): void {
    for (const tweener of running.slice()) if (tweener.target === target) tweener.kill(complete);
  },

  /** Stops all of them. */
  clear(): void {
    for (const tweener of running) tweener.kill();
  },

  get running(): number {
    return running.reduce((count, tweener) => count + (tweener.ended ? 0 : 1), 0);
  },
} as const;

/** Moves every tween to where the clock stands. Only the frame loop calls it. */
export const stepTweens = (): void => {
  const count = running.length;
  for (let index = 0; index < count; index++) {
    const tweener = running[index];
    if (tweener && !tweener.ended) guard(step, tweener);
  }
  let kept = 0;
  for (const tweener of running) if (!tweener.ended) running[kept++] = tweener;
  running.length = kept;
};

const step = (tweener: Tweener): void => tweener.step();

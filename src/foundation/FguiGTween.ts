import { type Ease, ease } from '../engine/ease';
import { guard } from '../engine/report';
import { GTween, type NumberKey, type Numbers, type Tweener } from '../engine/tween';

interface Options {
  readonly easing?: Ease;
}

type Action<T> =
  | { readonly kind: 'to' | 'by'; readonly duration: number; readonly dst: Numbers<T>; readonly easing: Ease }
  | { readonly kind: 'delay'; readonly duration: number }
  | { readonly kind: 'call'; readonly func: (queue: FguiGTween<T & object>) => void }
  | { readonly kind: 'repeat'; count: number; readonly pt: number }
  | { readonly kind: 'repeatpt'; readonly pt: number };

/**
 * Steps on one object, one after the other: `FguiGTween.new(group).to(0.5, { alpha: 1 }).delay(1).call(next).start()`.
 * It ends with its object.
 */
export class FguiGTween<T extends object> {
  static new<T extends object>(target: T): FguiGTween<T> {
    return new FguiGTween(target);
  }

  readonly target: T;
  readonly #queue: Action<T>[] = [];
  #actIndex = 0;
  #tweeners: Tweener[] = [];
  #timeScale = 1;
  /** Raised by every start and stop, so that what an old run left behind falls silent. */
  #run = 0;

  private constructor(target: T) {
    this.target = target;
  }

  /** Changes numbers of the object to these values, all in the same time. */
  to(duration: number, dst: Numbers<T>, option?: Options): this {
    return this.#add({ kind: 'to', duration, dst, easing: option?.easing ?? ease.Linear });
  }

  /** Changes them by these amounts. */
  by(duration: number, dst: Numbers<T>, option?: Options): this {
    return this.#add({ kind: 'by', duration, dst, easing: option?.easing ?? ease.Linear });
  }

  delay(duration: number): this {
    return this.#add({ kind: 'delay', duration });
  }

  call(func: (queue: FguiGTween<T>) => void): this {
    return this.#add({ kind: 'call', func });
  }

  /** Goes back to the point of that number, or to the start; without a count for ever. */
  repeat(count = 0, pt = 0): this {
    return this.#add({ kind: 'repeat', count, pt });
  }

  repeatpt(pt: number): this {
    return this.#add({ kind: 'repeatpt', pt });
  }

  start(): this {
    this.#run++;
    this.#actIndex = 0;
    this.#next();
    return this;
  }

  /** Faster or slower, from this moment on. */
  setTimeScale(scale: number): this {
    this.#timeScale = scale;
    for (const tweener of this.#tweeners) tweener.setTimeScale(scale);
    return this;
  }

  /** Stops where it stands. Other tweens of the same object stop too. */
  kill(): this {
    this.#run++;
    if (this.#tweeners.length > 0) GTween.kill(this.target);
    this.#tweeners = [];
    return this;
  }

  #add(action: Action<T>): this {
    this.#queue.push(action);
    return this;
  }

  #next(): void {
    const run = this.#run;
    while (run === this.#run && !('isDisposed' in this.target && this.target.isDisposed)) {
      const action = this.#queue[this.#actIndex];
      if (!action) return;
      switch (action.kind) {
        case 'to':
        case 'by':
          this.#move(action.kind === 'by', action);
          return;
        case 'delay':
          this.#wait([GTween.delayedCall(action.duration).setTarget(this.target)]);
          return;
        case 'call':
          this.#actIndex++;
          guard(action.func, this);
          break;
        case 'repeat':
          this.#actIndex = this.#afterRepeat(action);
          break;
        case 'repeatpt':
          this.#actIndex++;
          break;
      }
    }
  }

  #afterRepeat(action: { count: number; readonly pt: number }): number {
    action.count--;
    if (action.count === 0) return this.#actIndex + 1;
    if (action.count < 0) return 0;
    const point = action.pt > 0 ? this.#queue.findIndex(other => other.kind === 'repeatpt' && other.pt === action.pt) : 0;
    return Math.max(0, point);
  }

  #move(isBy: boolean, { duration, dst, easing }: { readonly duration: number; readonly dst: Numbers<T>; readonly easing: Ease }): void {
    const keys = Object.keys(dst) as NumberKey<T>[];
    this.#wait(
      keys.map(key => {
        const now = Number(this.target[key]);
        const goal = Number(dst[key]);
        return GTween.to(now, isBy ? now + goal : goal, duration)
          .setEase(easing)
          .setTarget(this.target, key);
      }),
    );
  }

  /** Goes on when the last of them has ended. */
  #wait(tweeners: Tweener[]): void {
    const run = this.#run;
    let open = tweeners.length;
    this.#tweeners = tweeners;
    for (const tweener of tweeners)
      tweener.setTimeScale(this.#timeScale).onComplete(() => {
        if (--open > 0 || run !== this.#run) return;
        this.#tweeners = [];
        this.#actIndex++;
        this.#next();
      });
  }
}

import type { Point } from '../../kit/GObject';

/** So near is there. */
const near = 3;

/** Goes evenly to where it was last told to stand, so that it arrives when it is told anew: nothing jerks between two messages. */
export class Glide {
  place: Point;
  #goal: Point;
  #speed = 0;
  /** The fastest that it goes, in units a second, and the usual seconds from one message to the next. */
  readonly #fastest: number;
  readonly #pause: number;

  constructor(place: Point, fastest: number, pause: number) {
    this.place = place;
    this.#goal = place;
    this.#fastest = fastest;
    this.#pause = pause;
  }

  get goal(): Point {
    return this.#goal;
  }

  aim(goal: Point): void {
    this.#goal = goal;
    this.#speed = Math.min(this.#fastest, this.left / this.#pause);
  }
  jump(goal: Point): void {
    this.#goal = goal;
    this.place = goal;
  }

  get left(): number {
    return Math.hypot(this.#goal.x - this.place.x, this.#goal.y - this.place.y);
  }

  step(seconds: number): void {
    const { left, place } = this;
    const [x, y] = [this.#goal.x - place.x, this.#goal.y - place.y];
    if (Math.abs(x) < near && Math.abs(y) < near) return;
    const share = Math.min(1, (this.#speed * seconds) / left);
    this.place = { x: place.x + x * share, y: place.y + y * share };
  }
}

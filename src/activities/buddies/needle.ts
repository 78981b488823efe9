const turns = 3;
const step = 360 / 12;

/** The needle of the wheel: it gains speed, keeps it for a while and loses some, until it has come to its cell. */
export class Needle {
  /** In degrees; it does not begin anew after a turn. */
  angle = 0;
  #speed = 0;
  readonly #target: number;

  /** Cells count from 0, clockwise from above. */
  constructor(cell: number) {
    this.#target = 360 * turns + step * cell;
  }

  /** Moves it on; true once it has arrived. */
  tick(): boolean {
    this.angle += this.#speed;
    const way = this.angle / this.#target;
    if (way >= 1) return true;
    if (way >= 0.6) this.#speed -= this.#speed > 0.5 ? 0.01 : 0;
    else if (way <= 0.3) this.#speed += this.#speed < 4 ? 0.025 : 0;
    return false;
  }
}

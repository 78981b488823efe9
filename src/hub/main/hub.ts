/** What the parts of the hub share. */
import { GTween, type Tweener } from '../../engine/tween';
import type { ViewLayer } from '../../foundation/ViewLayer';
import type { GTextField } from '../../kit/GTextField';
import { GameServerData } from '../../state/GameServerData';
import type ui from './LyMainPage.ui';

export type Hub = ViewLayer<typeof ui>;

export const model = (): GameServerData => GameServerData.getInstance();
/** The live record: read anew for everything that is drawn. */
export const player = () => model().getPlayerFullInfo();

const rollTime = 0.6;

/** A number on the hub that runs to its new value. The first one just stands there. */
export class RollingNumber {
  readonly #label: GTextField;
  readonly #write: (value: number) => string;
  #shown: number | undefined;
  #goal: number | undefined;
  #move: Tweener | undefined;

  constructor(label: GTextField, write: (value: number) => string = String) {
    this.#label = label;
    this.#write = write;
  }

  show(value: number): void {
    if (value === this.#goal) return;
    this.#goal = value;
    this.#move?.kill();
    if (this.#shown === undefined) this.#draw(value);
    else this.#move = GTween.to(this.#shown, value, rollTime).onUpdate(move => this.#draw(move.value));
  }

  #draw(value: number): void {
    if (this.#label.isDisposed) {
      this.#move?.kill();
      return;
    }
    this.#shown = value;
    this.#label.text = this.#write(Math.round(value));
  }
}

/** What the parts of the hub share. */
import { GTween, type Tweener } from '../../engine/tween';
import { SpinePlayer } from '../../foundation/SpinePlayer';
import type { ViewLayer } from '../../foundation/ViewLayer';
import type { GLoader3D } from '../../kit/GLoader3D';
import type { GTextField } from '../../kit/GTextField';
import { GameServerData } from '../../state/GameServerData';
import { SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import type ui from './LyMainPage.ui';

export type Hub = ViewLayer<typeof ui>;

export const model = (): GameServerData => GameServerData.getInstance();
/** The live record: read anew for everything that is drawn. */
export const player = () => model().getPlayerFullInfo();

/** Plays something once and clears the place. `done` is not called when something else has taken the place meanwhile. */
export const playOnce = (loader: GLoader3D, spine: string, animation: string = SPINE_ANI_NAME.stand, done?: () => void): void => {
  loader.visible = true;
  new SpinePlayer().loadSpine(
    effect =>
      effect.playAnimation(animation, false, 0, null, () => {
        effect.clearPlayer();
        done?.();
      }),
    loader,
    spine,
  );
};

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

/*
 * Opens the looks screen and gives its pages to three helpers, for figures, heads and titles,
 * which fill their own parts of the shared view. Each is built once in onViewCreate, and redraw
 * asks all three to load again.
 */
import { AudioManager } from '../../foundation/AudioManager';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { ViewLayer } from '../../shared/ViewLayer';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { Figures } from './Figures';
import { Heads } from './Heads';
import type ui from './LyCharacter.ui';
import { canUnlockNext } from './looks';
import { Titles } from './Titles';

export type Pages = PartsOf<typeof ui>['group_character']['parts'];

/** The pavilion of a hundred faces: how the player looks to others. */
export class LyCharacter extends ViewLayer<typeof ui> {
  static isViewRedPoint(): boolean {
    return canUnlockNext();
  }

  /**
   * The helpers are undefined until onViewCreate has run, so calls to them are optional and a
   * redraw before that does nothing.
   */
  #figures: Figures | undefined;
  #heads: Heads | undefined;
  #titles: Titles | undefined;

  onViewCreate(): void {
    const { group_character } = this.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    bringUp(this, group_character);
    this.#figures = new Figures(this);
    this.#heads = new Heads(this);
    this.#titles = new Titles(this);
  }
  override redraw(): void {
    this.#figures?.loadModel();
    this.#heads?.loadAvatar();
    this.#titles?.loadTitle();
  }

  /** Another figure lends its face to whoever has chosen no portrait. */
  redrawHeads(): void {
    this.#heads?.loadAvatar();
  }
}

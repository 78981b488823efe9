/*
 * Lets the player draw random greetings until one pleases, then sends the id of the one on show
 * and presents the rewards that come back. The static check lights the red point under the same
 * palace state that allows granting.
 */
import { bringUp } from '../../shared/ui/animations';
import { ViewLayer } from '../../shared/ViewLayer';
import { showBonusesResult } from '../../state/rewards';
import type ui from './LyPalaceGrant.ui';
import { isPalaceOpen, model, randomGreeting } from './palaces';

const mayGrant = 1;

/** Who holds a title greets everybody, once a day. */
export class LyPalaceGrant extends ViewLayer<typeof ui> {
  static isViewRedPoint(): boolean {
    return isPalaceOpen() && model().getSelfPalaceState() === mayGrant;
  }

  /**
   * Drawn before the view is created, so the first #show already has a text.
   */
  #greeting = randomGreeting();

  onViewCreate({ doneCall }: { readonly doneCall?: () => void } = {}): void {
    const { group_main } = this.parts;
    const { btn_rand, btn_send } = group_main.parts;
    bringUp(this, group_main);
    btn_rand.onClick(() => {
      this.#greeting = randomGreeting();
      this.#show();
    });
    btn_send.onClick(() =>
      this.ask('palaceGrant', { grantCfgId: Number(this.#greeting?.id) }, ({ itemInserts }) => {
        // The opener hears of it only after the server has accepted the greeting.
        doneCall?.();
        showBonusesResult({ inserts: itemInserts });
        this.close();
      }),
    );
    this.#show();
  }

  /** The greeting may have gone out, only the answer was lost. */
  override onViewReconnect(): boolean {
    this.close();
    return true;
  }

  #show(): void {
    this.parts.group_main.parts.label_desc.text = this.#greeting?.text ?? '';
  }
}

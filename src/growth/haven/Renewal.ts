/*
 * Lays a panel with two paid extensions over its owner's screen. The owner passes in the remaining
 * time through showTime; buying leaves the panel open, and both the close button and the backdrop
 * dispose of it.
 */
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { layOver } from '../../shared/ui/places';
import { payOtherType } from '../../vocabulary/constants/payments';
import type { renewal } from './LyHavenAuto.ui';
import { buy, priceOf, yuanOf } from './offers';

/** What a month would cost at the price of single weeks. */
const withoutRebate = 1.5;

/** More days with the steward, over the screen that shows him. */
export class Renewal {
  readonly #panel: GComponent<PartsOf<typeof renewal>>;

  constructor(owner: GComponent) {
    this.#panel = layOver<typeof renewal>(owner, 'LyHaven', 'group_xufei');
    const { btn_backMask, main } = this.#panel.parts;
    const { btn_close, btn_six, btn_30 } = main.parts;
    // btn_six sells the offer of seven days, whatever its name says.
    btn_six.title = priceOf(payOtherType.havenAuto7day);
    btn_30.title = priceOf(payOtherType.havenAuto30day);
    // The old price is rounded down to whole yuan: 25 would give 37.5, shown as 37.
    btn_30.parts.label_old.text = Math.floor(yuanOf(payOtherType.havenAuto30day) * withoutRebate);
    btn_six.onClick(() => buy(payOtherType.havenAuto7day));
    btn_30.onClick(() => buy(payOtherType.havenAuto30day));
    btn_close.onClick(() => this.dispose());
    btn_backMask.onClick(() => this.dispose());
  }

  showTime(left: string): void {
    // The owner may still report the time after the player has closed the panel.
    if (!this.#panel.isDisposed) this.#panel.parts.main.parts.label_time.text = left;
  }
  dispose(): void {
    this.#panel.dispose();
  }
}

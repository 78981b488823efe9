/*
 * Shows a panel over its owner in which the player picks a number of items by slider or by the two
 * round buttons. Every change goes through one method that clamps the number and then redraws the
 * slider, label, buttons and time from it. Spending and closing are left to the callbacks that the
 * owner passes in.
 */
import { parseTimeToString, stringFormat } from '../../foundation/helpers';
import { Events } from '../../kit/events';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { setUIGroupItem } from '../../shared/ui/cells';
import { layOver } from '../../shared/ui/places';
import { getBonuseItem } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { StrVal } from '../../vocabulary/StrVal';
import { ownedSpeedUps, secondsPerItem, speedUpItem, upgradeLeft } from './pond';
import type ui from './SpeedUp.ui';

const texts = StrVal.LYEVOLUTION;

interface Calls {
  /** Spends so many items. */
  readonly sure: (count: number) => void;
  /**
   * Called by the close button and by the mask behind the panel. The panel doesn't dispose itself,
   * so this has to lead to dispose().
   */
  readonly close: () => void;
}

/** Asks over the pond how many items shall shorten the upgrade. */
export class SpeedUp {
  readonly #panel: GComponent<PartsOf<typeof ui>>;
  readonly #most: number;
  #useNumber: number;

  constructor(owner: GComponent, { sure, close }: Calls) {
    const owned = ownedSpeedUps();
    // Rounded up, since a started item counts whole: with 4.2 items' worth of time left and 9
    // owned the limit is 5, with 3 owned it is 3. The outer max keeps it at 1 when none is owned.
    this.#most = Math.max(1, Math.min(owned, Math.ceil(upgradeLeft().items)));
    this.#useNumber = this.#most;
    this.#panel = layOver<typeof ui>(owner, 'LyMainPage', 'group_addSpeed');
    const { btn_backMask, group_main } = this.#panel.parts;
    const { btn_close, group_item, pro, btn_jian, btn_add, btn_sure } = group_main.parts;
    setUIGroupItem(getBonuseItem(bonusType.item, undefined, speedUpItem(), owned), group_item);
    btn_backMask.onClick(close);
    btn_close.onClick(close);
    btn_sure.onClick(() => sure(this.#useNumber));
    pro.max = this.#most;
    pro.enabled = this.#most > 1;
    pro.on(Events.STATUS_CHANGED, () => this.#choose(pro.value));
    btn_jian.onClick(() => this.#choose(this.#useNumber - 1));
    btn_add.onClick(() => this.#choose(this.#useNumber + 1));
    this.#choose(this.#most);
  }

  #choose(count: number): void {
    // The slider's range starts at 0, so a drag to its end is pulled back to 1 here.
    this.#useNumber = Math.min(this.#most, Math.max(1, count));
    const { pro, label_number, btn_jian, btn_add } = this.#panel.parts.group_main.parts;
    pro.value = this.#useNumber;
    label_number.text = stringFormat(texts.STR21, [this.#useNumber]);
    btn_jian.enabled = this.#useNumber !== 1;
    btn_add.enabled = this.#useNumber < this.#most;
    this.showTime();
  }

  /** The time that is left, and what the chosen items take off it. */
  showTime(): void {
    const { label_time } = this.#panel.parts.group_main.parts;
    const saved = secondsPerItem() * this.#useNumber;
    label_time.text = stringFormat(texts.STR11, [parseTimeToString(upgradeLeft().seconds), parseTimeToString(saved)]);
  }

  dispose(): void {
    this.#panel.dispose();
  }
}

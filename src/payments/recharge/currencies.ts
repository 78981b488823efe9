import type { PayPay } from '#generated/tables';
import { showMsgTip } from '../../foundation/flow';
import { getItemIconUrl } from '../../shared/ui/cells';
import { payRechargeItem } from '../../shared/ui/purchases';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { bonusType } from '../../vocabulary/constants/items';
import { payType } from '../../vocabulary/constants/payments';

export const isBought = ({ id }: PayPay): boolean => GameServerData.getInstance().isHavePayRecharge(id);

/** Jade that comes on top: with jade each time, most at first; with vouchers the first time only. */
export const bonusOf = (item: PayPay): number => {
  if (item.type === payType.stone) return Number(isBought(item) ? item.data2 : item.data1);
  return isBought(item) ? 0 : Number(item.data2);
};

/** Of each currency there are so many pictures, each with more of it. */
const heaps = 8;
/** Where one currency at a time is sold: jade, or vouchers. */
export class Till {
  #isJade: boolean;

  constructor(currency: string) {
    this.#isJade = currency === bonusType.stone;
  }

  get isJade(): boolean {
    return this.#isJade;
  }
  /** The cheapest first. */
  get items(): readonly PayPay[] {
    return LocaleData.getPayItemsByType(this.#isJade ? payType.stone : payType.chance);
  }
  get icon(): string {
    return getItemIconUrl(this.#isJade ? bonusType.stone : bonusType.chance);
  }

  /** What the amount at a place of the shelf looks like: the dearer, the more. */
  heapAt(index: number): string {
    return `ui://LyPayExquisite/${this.#isJade ? 'pisces jade' : 'coupon'}${Math.min(heaps, index + 1)}`;
  }

  /** Whether the other currency has to be shown now. */
  turn(toJade: boolean): boolean {
    if (toJade === this.#isJade) return false;
    this.#isJade = toJade;
    return true;
  }

  buy(item: PayPay): void {
    payRechargeItem(showMsgTip, item, item.type);
  }
}

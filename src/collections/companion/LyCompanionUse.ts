import { bringUp } from '../../shared/ui/animations';
import { HowMany } from '../../shared/ui/howMany';
import { ViewLayer } from '../../shared/ViewLayer';
import type { BonuseItem } from '../../state/rewards';
import type ui from './LyCompanionUse.ui';

interface Params {
  readonly shopBuy: {
    /** One unit of what is used. */
    readonly bonuseItem: BonuseItem;
    readonly costBonuseItem?: BonuseItem;
    readonly set_need?: string | number;
  };
  /** 0 when none can be used. */
  readonly maxCount: number;
  /** Hears how many. It sends its own request and closes this when that has succeeded. */
  readonly doneCall: (count: number) => void;
}

/** Asks how many of an item shall be used. */
export class LyCompanionUse extends ViewLayer<typeof ui> {
  onViewCreate({ shopBuy, maxCount, doneCall }: Params): void {
    const { group_main } = this.parts;
    const choice = new HowMany(group_main.parts, shopBuy.bonuseItem);
    bringUp(this, group_main);
    choice.limit(maxCount);
    group_main.parts.btn_buy.onClick(() => doneCall(choice.count));
  }
  /** What was to be used may be gone already, only the answer was lost. The screen behind tells. */
  override onViewReconnect(): boolean {
    this.close();
    return true;
  }
}

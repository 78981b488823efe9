import type { Activities102Shop } from '#generated/tables';
import { statics } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { getItemIconUrl } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { HowMany, held } from '../../shared/ui/howMany';
import { ViewLayer } from '../../shared/ViewLayer';
import { type BonuseItem, getBonuseItem, goodOf, showBonusesResult } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import type ui from './LyActivityShopBuy.ui';

/** What is paid with, what one unit brings, and its price. */
interface Exchange {
  readonly costBonuseItem: BonuseItem;
  readonly bonuseItem: BonuseItem;
  readonly set_need: number | string;
}

type Params = {
  readonly maxCount: number;
  /** Hears how many. For goods of the market they have been bought by then; for others whoever opened the dialog asks for them and closes it. */
  readonly doneCall?: (count: number) => void;
} & ({ readonly shopBuy: Exchange } | { readonly shopItem: Activities102Shop });

const inMarket = (row: Activities102Shop): Exchange => ({
  costBonuseItem: getBonuseItem(bonusType.stone, undefined, undefined, row.stone),
  bonuseItem: goodOf(row.itemId, row.count),
  set_need: statics('LyActivityShop')?.getShopBuyData(row).dst_price ?? row.stone,
});

/** How many of one thing shall be bought. */
export class LyActivityShopBuy extends ViewLayer<typeof ui> {
  onViewCreate(params: Params): void {
    const { maxCount, doneCall } = params;
    let exchange = 'shopBuy' in params ? params.shopBuy : inMarket(params.shopItem);
    const { group_main } = this.parts;
    const { loader_icon, btn_buy } = group_main.parts;
    const { costBonuseItem: cost, bonuseItem: unit } = exchange;
    const choice = new HowMany(group_main.parts, unit, count => this.#showPrice(exchange, count));
    bringUp(this, group_main);
    loader_icon.url = getItemIconUrl(cost.type === bonusType.item ? cost.proto : cost.type);
    btn_buy.onClick(() => {
      if ('shopItem' in params) this.#buy(params.shopItem, choice.count, doneCall);
      else doneCall?.(choice.count);
    });
    choice.limit(mostOf(exchange, maxCount));
    if ('shopBuy' in params) return;
    // At noon and at midnight the market has other prices.
    this.watchActivity(ACTIVITY_ID.SHOP, () => {
      exchange = inMarket(params.shopItem);
      choice.limit(mostOf(exchange, statics('LyActivityShop')?.getShopBuyData(params.shopItem).buy_remain ?? 0));
    });
  }
  /** What was ordered may be there already, only the answer was lost. The shop behind tells. */
  override onViewReconnect(): boolean {
    this.close();
    return true;
  }

  #showPrice({ costBonuseItem: cost, set_need }: Exchange, count: number): void {
    const { label_cost } = this.parts.group_main.parts;
    const total = Number(set_need) * count;
    label_cost.text = `${held(cost)}/${total}`;
    label_cost.color = getEnoughColor(total <= 0 || held(cost) >= total);
  }

  #buy({ id }: Activities102Shop, num: number, doneCall: ((count: number) => void) | undefined): void {
    this.ask('shopBuy', { id: Number(id), num }, ({ bonusesResult }) => {
      doneCall?.(num);
      showBonusesResult(bonusesResult);
      this.close();
    });
  }
}

/** As many as are left and can be paid. One can always be asked for, and the server says what it thinks of that. */
const mostOf = ({ costBonuseItem: cost, set_need }: Exchange, left: number): number => {
  const price = Number(set_need);
  return Math.max(1, price > 0 ? Math.min(left, Math.floor(held(cost) / price)) : left);
};

import type { Activities102Shop } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../foundation/ui/animations';
import { owned } from '../../foundation/ui/bag';
import { getItemIconUrl, setUIGroupItem } from '../../foundation/ui/cells';
import { getEnoughColor, getQualityColor } from '../../foundation/ui/colours';
import { type BonuseItem, getBonuseItem, goodOf, showBonusesResult } from '../../foundation/ui/rewards';
import { ViewLayer } from '../../foundation/ViewLayer';
import { statics } from '../../foundation/views';
import { Events } from '../../kit/events';
import { GameServerData } from '../../state/GameServerData';
import { bonusType } from '../../vocabulary/constants/items';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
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

const texts = StrVal.ACTIVITY_SHOPBUY;

const held = ({ type, proto }: BonuseItem): number =>
  type === bonusType.item ? owned(proto.id) : GameServerData.getInstance().getValueTypeCount(type);

/** How many of one thing shall be bought. */
export class LyActivityShopBuy extends ViewLayer<typeof ui> {
  #exchange!: Exchange;
  #most = 1;

  onViewCreate(params: Params): void {
    const { maxCount, doneCall } = params;
    const shopBuy = 'shopBuy' in params ? params.shopBuy : inMarket(params.shopItem);
    const { group_main } = this.parts;
    const { loader_title, label_name, label_have, label_desc, loader_icon, slider_count, btn_sub, btn_add, btn_buy } = group_main.parts;
    const { costBonuseItem: cost, bonuseItem: unit } = shopBuy;
    bringUp(this, group_main);
    loader_title.url = `ui://CCommon/frame_${unit.proto.quality}_title`;
    label_name.text = unit.name;
    label_name.strokeColor = getQualityColor(unit.proto.quality);
    label_have.text = stringFormat(texts.STR2, [held(unit)]);
    label_desc.text = unit.desc;
    loader_icon.url = getItemIconUrl(cost.type === bonusType.item ? cost.proto : cost.type);
    btn_buy.title = texts.STR5;
    btn_buy.onClick(() => {
      if ('shopItem' in params) this.#buy(params.shopItem, slider_count.value, doneCall);
      else doneCall?.(slider_count.value);
    });
    slider_count.on(Events.STATUS_CHANGED, () => this.#choose(slider_count.value));
    btn_sub.onClick(() => this.#choose(slider_count.value - 1));
    btn_add.onClick(() => this.#choose(slider_count.value + 1));
    this.#offer(shopBuy, maxCount);
    this.#choose(1);
    if ('shopItem' in params) this.#followMarket(params.shopItem);
  }
  /** What was ordered may be there already, only the answer was lost. The shop behind tells. */
  override onViewReconnect(): boolean {
    this.close();
    return true;
  }

  /** At noon and at midnight the market has other prices. */
  #followMarket(row: Activities102Shop): void {
    this.watchActivity(ACTIVITY_ID.SHOP, () => {
      this.#offer(inMarket(row), statics('LyActivityShop')?.getShopBuyData(row).buy_remain ?? 0);
      this.#choose(this.parts.group_main.parts.slider_count.value);
    });
  }

  #offer(exchange: Exchange, maxCount: number): void {
    const price = Number(exchange.set_need);
    const affordable = price > 0 ? Math.max(1, Math.floor(held(exchange.costBonuseItem) / price)) : maxCount;
    this.#exchange = exchange;
    this.#most = Math.min(affordable, maxCount);
    this.parts.group_main.parts.slider_count.max = this.#most;
  }

  #choose(count: number): void {
    const { slider_count, group_item, label_num, label_cost } = this.parts.group_main.parts;
    const { costBonuseItem: cost, bonuseItem: unit, set_need } = this.#exchange;
    const chosen = Math.max(1, Math.min(this.#most, count));
    const total = Number(set_need) * chosen;
    slider_count.value = chosen;
    setUIGroupItem({ ...unit, count: String(Number(unit.count) * chosen) }, group_item);
    label_num.text = stringFormat(texts.STR4, [chosen]);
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

import type { PayPay } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { isSaleOffBranch01ShowImg } from '../../foundation/platform/updateDocument';
import { getItemIconUrl } from '../../foundation/ui/cells';
import { setFguiGlistDelayNumItems } from '../../foundation/ui/lists';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { LocaleData } from '../../state/LocaleData';
import { bonusType } from '../../vocabulary/constants/items';
import { payType, RECHARGE_RATE } from '../../vocabulary/constants/payments';
import { StrVal } from '../../vocabulary/StrVal';
import { bonusOf, isBought, Purchase } from '../recharge/currencies';
import type { LyPayExquisite } from './LyPayExquisite';
import { initHead, placePanel, type ShopPage, type ShopParams } from './pages';
import type { recharge } from './recharge.ui';
import { showNextReward } from './spending';

type Card = GComponent<PartsOf<typeof recharge>['list_item']['cell']['parts']>;

const texts = StrVal.LYPAY_RECHARGE;
const marks = StrVal.LYPAYALLENTRY;
/** Pages of the controllers. */
const tabs = { vouchers: 0, jade: 1 } as const;
const tags = { none: 0, first: 2, again: 3 } as const;
/** There are so many pictures of each currency, from a few to very many. */
const heaps = 8;

/** Vouchers and jade for money. */
export class Recharge implements ShopPage {
  readonly panel;
  readonly #purchase = new Purchase();
  #isJade: boolean;

  constructor(shop: LyPayExquisite, { type }: ShopParams) {
    this.panel = placePanel<typeof recharge>(shop, 'group_page_recharge');
    const { btn_stone, btn_chance, group_leichong, list_item } = this.panel.parts;
    this.#isJade = type === bonusType.stone;
    initHead(shop, this.panel);
    showNextReward(group_leichong);
    btn_stone.onClick(() => this.#turn(true));
    btn_chance.onClick(() => this.#turn(false));
    list_item.virtual = true;
    list_item.itemRenderer = (index, card) => {
      const item = this.#items()[index];
      if (item) this.#show(card, item, index);
    };
    this.redraw();
  }

  redraw(): void {
    const { group_tisp01, label_time, c1, btn_stone, btn_chance, list_item } = this.panel.parts;
    group_tisp01.visible = isSaleOffBranch01ShowImg();
    group_tisp01.parts.label_dec.text = stringFormat(StrVal.COMMON.STR502, [RECHARGE_RATE]);
    label_time.text = this.#isJade ? texts.STR1 : texts.STR2;
    c1.selectedIndex = this.#isJade ? tabs.jade : tabs.vouchers;
    btn_stone.selected = this.#isJade;
    btn_chance.selected = !this.#isJade;
    setFguiGlistDelayNumItems(list_item, this.#items().length);
  }
  delivered(): void {
    this.#purchase.show();
  }

  #items(): readonly PayPay[] {
    return LocaleData.getPayItemsByType(this.#isJade ? payType.stone : payType.chance);
  }

  #turn(toJade: boolean): void {
    if (toJade === this.#isJade) return;
    this.#isJade = toJade;
    this.#purchase.forget();
    this.redraw();
  }

  #show(card: Card, item: PayPay, index: number): void {
    const { c1, loader_icon, label_count, label_rmb, label_give, label_tip, group_rebeatfan } = card.parts;
    const bonus = bonusOf(item);
    const price = Number(item.money) / 100;
    const picture = this.#isJade ? 'pisces jade' : 'coupon';
    loader_icon.url = `ui://LyPayExquisite/${picture}${Math.min(heaps, index + 1)}`;
    label_count.text = stringFormat(texts.STR4, [getItemIconUrl(this.#isJade ? bonusType.stone : bonusType.chance), item.value]);
    label_rmb.text = stringFormat(texts.STR3, [this.#isJade ? price : price / RECHARGE_RATE]);
    label_give.text = stringFormat(marks.STR108, [getItemIconUrl(bonusType.stone), bonus]);
    label_tip.text = this.#isJade && bonus === Number(item.value) ? marks.STR106 : marks.STR107;
    c1.selectedIndex = !bonus ? tags.none : isBought(item) ? tags.again : tags.first;
    group_rebeatfan.visible = false;
    card.setClick(() => this.#purchase.begin(item));
  }
}

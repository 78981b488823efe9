/*
 * Sells vouchers and jade from one list of cards. The Till holds the chosen currency and its
 * items; the two buttons turn it, and redraw reads the result back. The renderer is set before the
 * first redraw, which sets the list length. The constructor fills the money and the next reward
 * once; later the shop refreshes them, not redraw.
 */
import type { PayPay } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { isSaleOffBranch01ShowImg } from '../../foundation/platform';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { getItemIconUrl } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { bonusType } from '../../vocabulary/constants/items';
import { RECHARGE_RATE } from '../../vocabulary/constants/payments';
import { StrVal } from '../../vocabulary/StrVal';
import { bonusOf, isBought, Till } from '../recharge/currencies';
import type { LyPayExquisite } from './LyPayExquisite';
import { initHead, placePanel, type ShopPage, type ShopParams } from './pages';
import type { recharge } from './recharge.ui';
import { showNextReward } from './spending';

type Card = GComponent<PartsOf<typeof recharge>['list_item']['cell']['parts']>;

const texts = StrVal.LYPAY_RECHARGE;
const marks = StrVal.LYPAYALLENTRY;
/** Pages of the controllers. */
const tabs = { vouchers: 0, jade: 1 } as const;
/**
 * Page indexes of a card's c1, which is why the numbers need not be consecutive.
 */
const tags = { none: 0, first: 2, again: 3 } as const;

/** Vouchers and jade for money. */
export class Recharge implements ShopPage {
  readonly panel;
  readonly #till: Till;

  constructor(shop: LyPayExquisite, { type = bonusType.chance }: ShopParams) {
    this.panel = placePanel<typeof recharge>(shop, 'group_page_recharge');
    const { btn_stone, btn_chance, group_leichong, list_item } = this.panel.parts;
    this.#till = new Till(type);
    // No shop is passed, so the vouchers in the head get no click: this is the page they would
    // lead to.
    initHead(this.panel);
    showNextReward(group_leichong);
    btn_stone.onClick(() => this.#turn(true));
    btn_chance.onClick(() => this.#turn(false));
    list_item.virtual = true;
    list_item.itemRenderer = (index, card) => {
      const item = this.#till.items[index];
      if (item) this.#show(card, item, index);
    };
    this.redraw();
  }

  redraw(): void {
    const { isJade } = this.#till;
    const { group_tisp01, label_time, c1, btn_stone, btn_chance, list_item } = this.panel.parts;
    group_tisp01.visible = isSaleOffBranch01ShowImg();
    group_tisp01.parts.label_dec.text = stringFormat(StrVal.COMMON.STR502, [RECHARGE_RATE]);
    label_time.text = isJade ? texts.STR1 : texts.STR2;
    c1.selectedIndex = isJade ? tabs.jade : tabs.vouchers;
    btn_stone.selected = isJade;
    btn_chance.selected = !isJade;
    setFguiGlistDelayNumItems(list_item, this.#till.items.length);
  }

  #turn(toJade: boolean): void {
    // The result of turn decides whether the page is drawn again.
    if (this.#till.turn(toJade)) this.redraw();
  }

  #show(card: Card, item: PayPay, index: number): void {
    const { c1, loader_icon, label_count, label_rmb, label_give, label_tip, group_rebeatfan } = card.parts;
    const { isJade, icon } = this.#till;
    const bonus = bonusOf(item);
    // Money is in hundredths: 600 gives a price of 6, shown as it is for jade and divided by
    // RECHARGE_RATE for vouchers.
    const price = Number(item.money) / 100;
    loader_icon.url = this.#till.heapAt(index);
    label_count.text = stringFormat(texts.STR4, [icon, item.value]);
    label_rmb.text = stringFormat(texts.STR3, [isJade ? price : price / RECHARGE_RATE]);
    label_give.text = stringFormat(marks.STR108, [getItemIconUrl(bonusType.stone), bonus]);
    // STR106 needs jade and a bonus equal to the item's value, such as 60 on 60; vouchers get
    // STR107 whatever the bonus.
    label_tip.text = isJade && bonus === Number(item.value) ? marks.STR106 : marks.STR107;
    // The missing bonus is tested first, so an item without one carries no tag even after it was
    // bought.
    c1.selectedIndex = !bonus ? tags.none : isBought(item) ? tags.again : tags.first;
    group_rebeatfan.visible = false;
    card.setClick(() => this.#till.buy(item));
  }
}

/*
 * Sells goods for prestige, with a limit per item and some goods held back until enough prestige
 * is earned. A click goes through `#choose`, which buys a free item at once and opens an amount
 * dialog for the rest; both ways end in `#buy`. Stock is worked out from the table limit less the
 * purchases recorded in the contest, so the view redraws after each reply. When the server
 * announces a shop refresh, the view closes.
 */
import type { ClanSoloGoods } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { close, open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { setButtonIcon } from '../../shared/ui/prices';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { type BonuseItem, getBonuseItem, goodOf, showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { showGoods } from '../goods';
import type ui from './LyClanSoloShop.ui';
import { contest, myself, texts } from './solo';

type Row = GComponent<PartsOf<typeof ui>['main']['parts']['list_shop']['cell']['parts']>;

/**
 * Table values are text, so the comparison is with '0' and not with the number.
 */
const isFree = ({ prestige }: ClanSoloGoods): boolean => prestige === '0';
/** How many can still be bought today. */
const leftOf = ({ id, dailyLimit }: ClanSoloGoods): number =>
  Number(dailyLimit) - (contest()?.clanSoloBuyGoods.find(({ cfgId }) => cfgId === Number(id))?.count ?? 0);
const prestigeItem = (count: number | string): BonuseItem => getBonuseItem(bonusType.clansolo, undefined, undefined, count);

/** Goods for prestige. Some are for those who have earned enough of it in this very contest. */
export class LyClanSoloShop extends ViewLayer<typeof ui> {
  /** Something free waits. */
  static isViewRedPointShop(): boolean {
    // The contest is tested first, since without one `leftOf` would report the full limit and free
    // goods would seem to wait.
    return contest() !== undefined && LocaleData.getClanSoloShop().some(goods => isFree(goods) && leftOf(goods) > 0);
  }

  /**
   * `toSorted` returns a copy, so the shared table keeps its order. Thresholds are compared as
   * numbers, because as text '1000' would come before '200'; equal ones stay in table order.
   */
  readonly #goods = LocaleData.getClanSoloShop().toSorted((one, other) => Number(one.unlock) - Number(other.unlock));

  onViewCreate(): void {
    const { main } = this.parts;
    const { group_icon, list_shop } = main.parts;
    bringUp(this, main);
    group_icon.parts.loader_icon.url = 'ui://CCommon/Props-reputation';
    group_icon.parts.btn_add.onClick(() => open('LyGuideGetItem', { bonuseItem: prestigeItem(1), buyCall: () => {} }));
    list_shop.itemRenderer = (index, row) => {
      const goods = this.#goods[index];
      if (goods) this.#show(row, goods);
    };
    this.registerRequest(() => this.close(), 'onClanSoloShopRefresh');
    this.redraw();
  }
  override onViewReconnect(): boolean {
    this.ask('clanSoloGetInfo', {}, () => this.redraw());
    return true;
  }

  override redraw(): void {
    const { group_icon, label_oncePrestige, list_shop } = this.parts.main.parts;
    // Two different amounts are in use: `prestige` is the balance shown by the icon, while
    // `oncePrestige` is what the unlock thresholds are measured against.
    group_icon.parts.label_number.text = `${myself()?.prestige ?? 0}`;
    label_oncePrestige.text = stringFormat(texts.STR44, [myself()?.oncePrestige ?? 0]);
    list_shop.numItems = this.#goods.length;
  }

  #show(row: Row, goods: ClanSoloGoods): void {
    const { btn_buy, group_lock, label_lock } = row.parts;
    const left = leftOf(goods);
    showGoods(row, goodOf(goods.itemId, goods.count), left);
    // Reaching the threshold exactly is enough: 3000 earned unlocks goods that ask for 3000.
    group_lock.visible = (myself()?.oncePrestige ?? 0) < Number(goods.unlock);
    label_lock.text = stringFormat(texts.STR58, [goods.unlock]);
    if (isFree(goods)) setButtonIcon(btn_buy, null, texts.STR40);
    else setButtonIcon(btn_buy, bonusType.clansolo, goods.prestige);
    PointRedData.getInstance().updateManualPoint(btn_buy, isFree(goods));
    btn_buy.setClick(() => this.#choose(goods, left));
  }

  #choose(goods: ClanSoloGoods, left: number): void {
    // `left` is the stock at the time the row was drawn, and a sold-out row ignores the click. The
    // dialog gets the same number as its upper limit.
    if (left <= 0) return;
    if (isFree(goods)) {
      this.#buy(goods, 1);
      return;
    }
    const shopBuy = {
      costBonuseItem: prestigeItem(goods.prestige),
      bonuseItem: goodOf(goods.itemId, goods.count),
      set_need: goods.prestige,
    };
    open('LyActivityShopBuy', { shopBuy, maxCount: left, doneCall: count => this.#buy(goods, count) });
  }

  #buy(goods: ClanSoloGoods, count: number): void {
    // Runs once the server has answered, so a purchase is shown only then. Closing the dialog here
    // serves the paid way; free goods come without having opened it.
    this.ask('clanSoloGoodsBuy', { goodsId: Number(goods.id), count }, () => {
      close('LyActivityShopBuy');
      // The amount bought is multiplied by the size of one portion: 3 portions of '10' show 30.
      showItemReward({ bonuseItems: [goodOf(goods.itemId, count * Number(goods.count))] });
      this.redraw();
    });
  }
}

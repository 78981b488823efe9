/*
 * Sells goods for the score won on the ladder, each with a daily limit. The renderer is set once,
 * and redraw fills the balance and the rows on opening, when the ladder's activity changes and
 * after a purchase. A tap on a price leads through #choose to the shared purchase window, and the
 * server is asked only when that window calls back.
 */
import type { Activities704Shop } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { close, open } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { setButtonIcon } from '../../shared/ui/prices';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { goodOf, showBonusesResult } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import type ui from './LyCrossQunYinShop.ui';
import { ownLadder, scoreItem, texts } from './ladder';

/** How often it can still be bought today. */
const leftOf = ({ id, buyCount }: Activities704Shop): number =>
  Number(buyCount) - (ownLadder()?.shop.find(bought => bought.id === Number(id))?.count ?? 0);

/** What victories on the ladder buy. */
export class LyCrossQunYinShop extends ViewLayer<typeof ui> {
  readonly #goods = LocaleData.getRows('Activities.704.shop');

  onViewCreate(): void {
    const { main } = this.parts;
    const { list_shop } = main.parts;
    bringUp(this, main);
    list_shop.itemRenderer = (index, { parts }) => {
      const goods = this.#goods[index];
      if (!goods) return;
      // Worked out on each draw: a limit of 5 with 2 bought leaves 3, and goods without an entry
      // count as not bought.
      const left = leftOf(goods);
      const good = goodOf(goods.itemId, goods.count);
      parts.label_name.text = good.name;
      setUIGroupItem(good, parts.group_item);
      parts.label_limit.text = stringFormat(texts.STR12, [left]);
      setButtonIcon(parts.btn_buy, bonusType.qunyin, goods.score);
      parts.btn_buy.grayed = left <= 0;
      // Set on each draw, with undefined too, so that goods just sold out don't keep the handler
      // of an earlier draw.
      parts.btn_buy.setClick(left > 0 ? () => this.#choose(goods, left) : undefined);
    };
    this.watchActivity(ACTIVITY_ID.QUNYIN, () => this.redraw());
    this.redraw();
  }

  /**
   * Relies on the renderer being in place, as setting numItems is what draws the rows.
   */
  override redraw(): void {
    const { group_icon, list_shop } = this.parts.main.parts;
    group_icon.parts.label_number.text = `${ownLadder()?.score ?? 0}`;
    list_shop.numItems = this.#goods.length;
  }

  /**
   * One purchase brings `units` pieces for `score`, and maxCount limits the purchases, not the
   * pieces. With 10 units and a count of 3 the server is asked for 3.
   */
  #choose({ id, itemId, count: units, score }: Activities704Shop, maxCount: number): void {
    const shopBuy = { costBonuseItem: scoreItem(score), bonuseItem: goodOf(itemId, units), set_need: score };
    const doneCall = (count: number) =>
      this.ask('scoreShopBuy', { id: Number(id), count }, ({ bonusesResult }) => {
        close('LyActivityShopBuy');
        showBonusesResult(bonusesResult);
        this.redraw();
      });
    open('LyActivityShopBuy', { shopBuy, maxCount, doneCall });
  }
}

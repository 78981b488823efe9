/*
 * Sells the gifts that belong to the treasure bowl. The table supplies the gifts and the player's
 * records tell how many of each were bought; the difference decides the order, the button, the
 * label and the red point. The sorted list is kept in a field that the renderer reads by index, so
 * it is always sorted before the row count is set. A change in the records sorts and draws it
 * again.
 */
import type { PayGift } from '#generated/tables';
import { AudioManager } from '../../foundation/AudioManager';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { setFguiGlistDelayNumItems, soldOutLast } from '../../shared/ui/lists';
import { setPayItemButtonName } from '../../shared/ui/prices';
import { payRechargeItem } from '../../shared/ui/purchases';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { GIFT_OTH_GROU, payGiftType, payType } from '../../vocabulary/constants/payments';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyTreeRebateGift.ui';

type Row = GComponent<PartsOf<typeof ui>['group_main']['parts']['list_gift']['cell']['parts']>;

const model = () => GameServerData.getInstance();
/**
 * A gift without a record has not been bought yet and counts as 0.
 */
const boughtOf = ({ id }: PayGift): number => model().getPayRebateGiftRecord(id)?.count ?? 0;
/**
 * With a buyCount of 1 this is 1 before the purchase and 0 after it. The table's number sets the
 * limit, not this code.
 */
const leftOf = (gift: PayGift): number => Number(gift.buyCount) - boughtOf(gift);

/** Gifts of the treasure bowl: each can be bought once in a lifetime. */
export class LyTreeRebateGift extends ViewLayer<typeof ui> {
  static isViewRedPoint(): boolean {
    // Only gifts that cost nothing call for attention, and only while one is left to take.
    return LocaleData.getPayGiftItemsByGroup(GIFT_OTH_GROU.FANLI).some(gift => Number(gift.money) <= 0 && leftOf(gift) > 0);
  }

  #gifts: readonly PayGift[] = [];

  onViewCreate(): void {
    const { group_main } = this.parts;
    const { list_gift } = group_main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    bringUp(this, group_main);
    list_gift.itemRenderer = (index, row) => {
      const gift = this.#gifts[index];
      if (gift) this.#show(gift, row);
    };
    this.#showVouchers();
    this.sortListData();
    // The first filling goes through the delaying helper; redraw sets the number directly, so a
    // purchase doesn't repeat the opening.
    setFguiGlistDelayNumItems(list_gift, this.#gifts.length);
    this.registerRequest(({ key }) => key === 'chance' && this.#showVouchers(), 'playerAttrChanged');
    this.registerRequest(() => this.redraw(), 'rebateGiftChanged');
  }
  override redraw(): void {
    this.#showVouchers();
    this.sortListData();
    this.parts.group_main.parts.list_gift.numItems = this.#gifts.length;
  }

  /** The dearest first; what is sold out sinks to the end, the cheapest on top. */
  sortListData(): void {
    // The order goes by id, not by money, so it matches the price only while a dearer gift has the
    // higher id.
    this.#gifts = soldOutLast(LocaleData.getPayGiftItemsByGroup(GIFT_OTH_GROU.FANLI), ({ id }) => -Number(id), leftOf);
  }

  #showVouchers(): void {
    this.parts.group_main.parts.label_chance.text = `${model().getPlayerFullInfo().base.chance}`;
  }

  #show(gift: PayGift, { parts }: Row): void {
    const { label_name, label_count, list_item, btn_buy, group_done } = parts;
    const items = LocaleData.getPayChooseBonuseItemsByGroup(gift.fixItems);
    const left = leftOf(gift);
    const isBought = boughtOf(gift) > 0;
    label_name.text = gift.name;
    // An untouched gift names only its limit. Once bought, the label gives what is left and the
    // limit: 0 and 1 after buying a gift with a buyCount of 1.
    label_count.text = isBought
      ? stringFormat(StrVal.LYPAY_RECHARGE.STR302, [left, gift.buyCount])
      : stringFormat(StrVal.LYTREEREBATE.STR5, [gift.buyCount]);
    label_count.color = getEnoughColor(isBought && left > 0);
    listItems(list_item, items);
    btn_buy.visible = left > 0;
    group_done.visible = left <= 0;
    // Updated for paid and sold-out gifts too, so that a dot doesn't stay on the button after a
    // free gift is taken.
    PointRedData.getInstance().updateManualPoint(setPayItemButtonName(btn_buy, gift), Number(gift.money) <= 0 && left > 0);
    btn_buy.setClick(() => payRechargeItem(showMsgTip, gift, payType.gift, payGiftType.rebateGift));
  }
}

/*
 * Sells the daily gifts as a list of rows, with the player's stones shown above it. Opening sets
 * up the shelf once and fills it; each redraw fills it again from the current gifts and counts.
 * For every row `show` writes the contents and the offer and ties the buy button to that row's
 * gift.
 */
import type { PayGift } from '#generated/tables';
import { showMsgTip } from '../../foundation/flow';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { listItems } from '../../shared/ui/cells';
import { payRechargeItem } from '../../shared/ui/purchases';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { payGiftType, payType } from '../../vocabulary/constants/payments';
import { dailyGifts, fillShelf, initShelf, isWaiting, leftOf, showOffer } from './gifts';
import type ui from './LyPayGiftDaily.ui';

/**
 * Taken from the layout, so renaming a part there shows up here as a type error.
 */
type Row = GComponent<PartsOf<typeof ui>['group_main']['parts']['list_item']['cell']['parts']>;

/** What is sold once a day, or a few times. */
export class LyPayGiftDaily extends ViewLayer<typeof ui> {
  /** Something free waits. */
  static isViewRedPoint(): boolean {
    return dailyGifts().some(gift => isWaiting(gift, leftOf(gift)));
  }

  onViewCreate(): void {
    initShelf(this, this.parts);
    this.sortListData();
  }
  override redraw(): void {
    this.sortListData();
  }

  sortListData(): void {
    const { list_item, label_stone } = this.parts.group_main.parts;
    label_stone.text = GameServerData.getInstance().getPlayerFullInfo().base.stone;
    // `show` is declared below the class, which works because it is read only when the list is
    // filled, after the module has loaded.
    fillShelf(list_item, dailyGifts(), leftOf, show);
  }
}

const show = ({ parts }: Row, gift: PayGift): void => {
  const contents = LocaleData.getPayChooseBonuseItemsByGroup(gift.fixItems);
  listItems(parts.list_item, contents);
  showOffer(parts, gift, leftOf(gift));
  // Set at each filling, so that the button buys the gift the row shows now.
  parts.btn_buy.setClick(() => payRechargeItem(showMsgTip, gift, payType.gift, payGiftType.daily));
};

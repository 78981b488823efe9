/*
 * Sells daily gifts whose contents the player partly chooses. Each filling of the list reads the
 * gifts, the purchase counts and the stored choices anew, so nothing is cached in the view. A
 * touch on a slot opens the choosing view with a callback; its answer is sent to the server, and
 * the list is filled again once the request succeeds. Buying is possible only when no slot is
 * empty.
 */
import type { PayGift } from '#generated/tables';
import { showMsgTip } from '../../foundation/flow';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { listItems, setUIGroupItem } from '../../shared/ui/cells';
import { payRechargeItem } from '../../shared/ui/purchases';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { payGiftType, payType } from '../../vocabulary/constants/payments';
import { StrVal } from '../../vocabulary/StrVal';
import { fillShelf, initShelf, isWaiting, showOffer, showOption } from './gifts';
import type ui from './LyPayGiftDailyChoose.ui';

type Row = GComponent<PartsOf<typeof ui>['group_main']['parts']['list_item']['cell']['parts']>;

const texts = StrVal.LYPAY_RECHARGE;

/**
 * An id without a gift in the table is dropped, since `flatMap` adds nothing for an empty array.
 */
const chosenGifts = (): PayGift[] => LocaleData.getPayGiftDailyChooseItems().flatMap(({ id }) => LocaleData.getPayGiftItem(id) ?? []);
const recordOf = ({ id }: PayGift) => GameServerData.getInstance().getPayDailyGiftChooseRecord(id);
/**
 * With a limit of 2 and one purchase recorded, 1 is left; without a record the full limit is left.
 */
const leftOf = (gift: PayGift): number => Number(gift.buyCount) - (recordOf(gift)?.count ?? 0);

/** What can be put into each slot, by groups, and what the player has put there; '' into an empty one. */
const groupsOf = ({ optionItems }: PayGift): string[] => optionItems.split(',').filter(Boolean);
/**
 * The length follows the groups and not the record: two groups and the stored choice 5 give ['5',
 * '']. The ids become strings, so they can be compared with those of the tables and with ''.
 */
const choicesOf = (gift: PayGift): string[] => groupsOf(gift).map((_, slot) => `${recordOf(gift)?.opItems?.[slot] ?? ''}`);

/** Gifts of the day into which the player puts what he likes. */
export class LyPayGiftDailyChoose extends ViewLayer<typeof ui> {
  /** Something free waits. */
  static isViewRedPoint(): boolean {
    return chosenGifts().some(gift => isWaiting(gift, leftOf(gift)));
  }

  onViewCreate(): void {
    initShelf(this, this.parts);
    this.sortListData();
  }
  override redraw(): void {
    this.sortListData();
  }

  sortListData(): void {
    fillShelf(this.parts.group_main.parts.list_item, chosenGifts(), leftOf, (row, gift) => this.#show(row, gift));
  }

  #show({ parts }: Row, gift: PayGift): void {
    const { list_item, group_choose, btn_buy } = parts;
    const contents = LocaleData.getPayChooseBonuseItemsByGroup(gift.fixItems);
    const choices = choicesOf(gift);
    // A gift without slots shows all its fixed things in a list; one with slots shows the first
    // fixed thing and the slots beside it.
    list_item.visible = !choices.length;
    group_choose.visible = choices.length > 0;
    listItems(list_item, contents);
    setUIGroupItem(contents[0], group_choose.parts.group_item);
    const { list_slot } = group_choose.parts;
    // The renderer must be in place before the number of items is set, because that is what draws
    // the cells.
    list_slot.itemRenderer = (slot, cell) => showOption(cell.parts.group_item, choices[slot], () => this.#choose(gift, slot));
    list_slot.numItems = choices.length;
    showOffer(parts, gift, leftOf(gift));
    btn_buy.setClick(() => {
      // Empty slots have to be stopped here, since `Number('')` would turn them into 0. A gift
      // without slots passes and is bought with an empty list.
      if (choices.includes('')) showMsgTip(texts.STR306);
      else payRechargeItem(showMsgTip, gift, payType.gift, payGiftType.dailychoose, choices.map(Number));
    });
  }

  #choose(gift: PayGift, startIndex: number): void {
    // When the gift is used up its contents can no longer be changed, only looked at.
    if (leftOf(gift) <= 0) {
      showMsgTip(texts.STR308);
      return;
    }
    // The choices of all slots are sent together, in slot order, even if only one has changed.
    const callback = (selectIds: readonly string[]) =>
      this.ask('setOptGiftItems', { giftId: Number(gift.id), opts: selectIds.map(Number) }, () => this.sortListData());
    open('LyPayGiftDailyChooseSel', { optionIds: groupsOf(gift), selectIds: choicesOf(gift), startIndex, callback });
  }
}

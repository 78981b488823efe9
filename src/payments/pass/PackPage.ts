/*
 * Draws the pack page of the pass: a free gift, a reward for the number of packs bought, and the
 * packs on sale. Whatever is shown is read anew from the player's state, so a claim only needs the
 * reply and then another draw. stepNow works out the counting reward for both the page and
 * isPackGiftDue, which keeps the two in agreement.
 */
import type { GiftRecord } from '#generated/messages';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import { listItems } from '../../shared/ui/cells';
import { setPayItemButtonName } from '../../shared/ui/prices';
import { payRechargeItem } from '../../shared/ui/purchases';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItem, getBonuseItemsByBonusesId, showBonusesResult, showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { payGiftType, payType } from '../../vocabulary/constants/payments';
import { StrVal } from '../../vocabulary/StrVal';
import { type PassParts, type PassView, player, showSlot } from './shared';

type Row = GComponent<PassParts['list_01']['cell']['parts']>;

/** The next reward for so many packs bought. After the last one, that stays. */
const stepNow = () => {
  // With xyTakeMax 4 and a next step of id 8, six packs bought give isDue false, and the eighth
  // makes it true. When the lookup gives back the step already taken, count equals xyTakeMax and
  // isTaken holds.
  const { xyTakeMax, xyBuyCount } = player();
  const step = LocaleData.getFairyCishuGift(xyTakeMax);
  const count = Number(step?.id ?? 0);
  const isTaken = count === xyTakeMax;
  return { step, count, isTaken, isDue: step !== undefined && !isTaken && xyBuyCount >= count };
};

/**
 * While xyTime is not above zero nothing is due, not even an untaken free gift.
 */
export const isPackGiftDue = (): boolean => player().xyTime > 0 && (player().hasTakeFreeXy === 0 || stepNow().isDue);

/** A free gift and four packs each day, and more for whoever buys many. */
export class PackPage {
  readonly #view: PassView;

  constructor(view: PassView) {
    this.#view = view;
    const { list_01 } = view.parts.main.parts;
    // The two row looks alternate: index 0 takes group_fairyItem1, index 1 group_fairyItem2, index
    // 2 group_fairyItem1 again.
    list_01.itemProvider = index => `ui://LyPayRecharge/group_fairyItem${1 + (index % 2)}`;
    list_01.itemRenderer = (index, row) => {
      const pack = player().xyGift[index];
      if (pack) this.#show(pack, row);
    };
  }

  draw(): void {
    this.#showFreeGift();
    this.#showStep();
    this.#view.parts.main.parts.list_01.numItems = player().xyGift.length;
  }

  #showFreeGift(): void {
    const { freeXyItem, freeXyCount } = LocaleData.getPayRoot();
    const gift = getBonuseItem(bonusType.item, undefined, freeXyItem, freeXyCount);
    const isTaken = player().hasTakeFreeXy !== 0;
    const claim = () =>
      this.#view.ask('takeXyfl', { count: 0 }, () => {
        this.draw();
        showItemReward({ bonuseItems: [gift] });
      });
    showSlot(this.#view.parts.main.parts.group_free, gift, isTaken, isTaken ? undefined : claim);
  }

  #showStep(): void {
    const { group_pro, label_need } = this.#view.parts.main.parts;
    const { step, count, isTaken, isDue } = stepNow();
    const { xyBuyCount } = player();
    group_pro.parts.pro_czz.max = count;
    group_pro.parts.pro_czz.value = xyBuyCount;
    // With 8 needed and 5 bought it says 3; with 9 bought it stays at 0 instead of falling to -1.
    label_need.text = stringFormat(StrVal.LYFAIRYGIFT.STR4, [Math.max(0, count - xyBuyCount)]);
    const claim = () =>
      this.#view.ask('takeXyfl', { count }, ({ bonusesResult }) => {
        this.draw();
        showBonusesResult(bonusesResult);
      });
    showSlot(group_pro, getBonuseItemsByBonusesId(step?.bonusesId ?? '')[0], isTaken, isDue ? claim : undefined);
  }

  #show({ id, count }: GiftRecord, { parts }: Row): void {
    const pack = LocaleData.getPayGiftItem(id);
    if (!pack) return;
    const items = LocaleData.getPayChooseBonuseItemsByGroup(pack.fixItems);
    parts.label_name.text = pack.name;
    listItems(parts.list_db, items);
    // The button and get68 exclude each other: with a buyCount of 2, one purchase keeps the button
    // and the second swaps it for get68.
    parts.btn_db.visible = count < Number(pack.buyCount);
    parts.get68.visible = !parts.btn_db.visible;
    setPayItemButtonName(parts.btn_db, pack).setClick(() => payRechargeItem(showMsgTip, pack, payType.gift, payGiftType.xianyuanGift));
  }
}

/*
 * Fills the milestone page of the score pass, where the player claims rewards or buys the pass.
 * `dueOf` decides what can be taken, both for `isAnyMilestoneDue`, which the red dot asks, and for
 * the rows, so the two agree. The constructor wires the list and the button once, and `draw` can
 * then be called as often as news comes. A tap on a due slot goes to `#claim`, whose answer draws
 * the page again.
 */
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { setButtonIcon, setPayItemRebateComp } from '../../shared/ui/prices';
import { payRechargeItem } from '../../shared/ui/purchases';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItem, showBonusesResult } from '../../state/rewards';
import { prizesOf, takenOf } from '../../tables/pass';
import type { Prize } from '../../tables/prizes';
import { payOtherType, payType } from '../../vocabulary/constants/payments';
import { StrVal } from '../../vocabulary/StrVal';
import { type PassParts, type PassView, player, showSlot } from './shared';

type Row = GComponent<PassParts['list_fitem']['cell']['parts']>;
type Milestone = ReturnType<typeof LocaleData.getFairyItem>[number];

const hasPass = (): boolean => GameServerData.getInstance().isHaveModule(payOtherType.xianyuan);
/**
 * A missing prize is passed on as `undefined`, so a slot without a prize gets no item.
 */
const itemOf = (prize: Prize | undefined) => prize && getBonuseItem(prize.type, undefined, prize.protoId, prize.count);

/** What of a milestone can be taken now. */
const dueOf = (milestone: Milestone) => {
  // An equal score is enough: 80 points reach the milestone of 80. The paid side needs the pass
  // besides.
  const isReached = Number(milestone.score) <= player().score;
  const taken = takenOf(player().xyflTakes, milestone);
  return { taken, free: isReached && !taken.free, paid: isReached && hasPass() && !taken.paid };
};

const isDue = (milestone: Milestone): boolean => {
  const { free, paid } = dueOf(milestone);
  return free || paid;
};

export const isAnyMilestoneDue = (): boolean => LocaleData.getFairyItem().some(isDue);

/** The road of points: on the left what everybody gets, on the right what the pass adds. */
export class MilestonePage {
  readonly #view: PassView;

  constructor(view: PassView) {
    this.#view = view;
    const { list_fitem, btn_cz1, group_rebeatfan } = view.parts.main.parts;
    const offer = LocaleData.getPayItemByOtherType(payOtherType.xianyuan);
    // The renderer is set before `draw` gives the list its number of rows, since that number is
    // what makes it ask for them.
    list_fitem.virtual = true;
    list_fitem.itemRenderer = (index, row) => this.#show(index, row);
    if (!offer) return;
    setPayItemRebateComp(group_rebeatfan, offer);
    btn_cz1.onClick(() => payRechargeItem(showMsgTip, offer, payType.others));
  }

  draw(): void {
    const { btn_cz1, list_fitem } = this.#view.parts.main.parts;
    // `money` counts in hundredths: 6800 gives a price of 68.
    const price = Number(LocaleData.getPayItemByOtherType(payOtherType.xianyuan)?.money) / 100;
    setButtonIcon(btn_cz1, null, hasPass() ? StrVal.LYFAIRYGIFT.STR2 : stringFormat(StrVal.LYPAY_RECHARGE.STR3, [price]));
    btn_cz1.enabled = !hasPass();
    const milestones = LocaleData.getFairyItem();
    // A list that is already filled just gets its number again, without the jump below, so the
    // player keeps their place after a claim.
    if (list_fitem.numItems) list_fitem.numItems = milestones.length;
    else {
      setFguiGlistDelayNumItems(list_fitem, milestones.length);
      // Where something waits, or else where one has come to.
      const due = milestones.findIndex(isDue);
      // With milestones at 0, 40 and 80, 60 points and nothing due, the list goes to index 1, the
      // one at 40.
      list_fitem.scrollToItem(due < 0 ? milestones.findLastIndex(({ score }) => Number(score) <= player().score) : due, false, true);
    }
  }

  #show(index: number, { parts }: Row): void {
    const milestones = LocaleData.getFairyItem();
    const milestone = milestones[index];
    if (!milestone) return;
    const { free, paid } = prizesOf(milestone);
    const due = dueOf(milestone);
    const claim = () => this.#claim(milestone);
    showSlot(parts.group_free, itemOf(free[0]), due.taken.free, due.free ? claim : undefined);
    for (const [place, slot] of [parts.group_lock1, parts.group_lock2].entries()) {
      // Both paid slots follow one `taken.paid`, so they are due and taken together. When nothing
      // is due, `undefined` goes in place of the claim.
      showSlot(slot, itemOf(paid[place]), due.taken.paid, due.paid ? claim : undefined);
      slot.parts.group_suo.visible = !hasPass();
    }
    this.#showRoad(index, milestones.length - 1, { parts }, Number(milestone.score));
  }

  /** The road shines as far as one has come. */
  #showRoad(index: number, last: number, { parts }: Pick<Row, 'parts'>, points: number): void {
    // With 40 points the row of 40 has a gold tag and upper half but a grey lower half, which
    // turns gold from 41 on. The first row has no upper half and the last no lower one.
    const { img_before, img_before_gray, img_after, img_after_gray, img_reached, img_gray, label_number } = parts;
    const { score } = player();
    label_number.text = `${points}`;
    img_before.visible = index > 0 && score >= points;
    img_before_gray.visible = index > 0 && score < points;
    img_after.visible = index < last && score > points;
    img_after_gray.visible = index < last && score <= points;
    img_reached.visible = score >= points;
    img_gray.visible = score < points;
  }

  #claim({ id }: Milestone): void {
    // The request names the milestone but not the side, so the free slot and the paid ones send
    // the same thing.
    this.#view.ask('takeXianYuanScoreBonuses', { id: Number(id) }, ({ stone, itemInserts }) => {
      this.draw();
      showBonusesResult({ stone, inserts: itemInserts });
    });
  }
}

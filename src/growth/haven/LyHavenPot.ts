/*
 * Shows three statues as tabs, each with its progress, its reward and a button to activate it. One
 * index ties everything together: the selected tab, the pay button, the offer, the table row and
 * the entry in treasureData all use the same level, so their orders must agree. redraw reads the
 * selected level and the agency record and decides whether the reward can be claimed. Activating
 * and claiming go through the server and redraw once it has answered, while paid statues go
 * through a purchase.
 */
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { Events } from '../../kit/events';
import { bringUp } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { setPayItemRebateComp } from '../../shared/ui/prices';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItem, showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { payOtherType } from '../../vocabulary/constants/payments';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import { agency } from './agency';
import type ui from './LyHavenPot.ui';
import { buy, priceOf, showRebates } from './offers';

const texts = StrVal.LYHAVEN;
const state = { closed: 0, active: 1, claimed: 2 } as const;
const full = 100;
/** How the second and third statue are activated. */
const offers = [undefined, payOtherType.jinchan, payOtherType.pixiu] as const;

/** Three statues that pay jade to those who take much from others. */
export class LyHavenPot extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { main } = this.parts;
    bringUp(this, main);
    const { btn, pro } = main.parts;
    pro.max = full;
    this.#payButtons.forEach((button, level) => {
      button.onClick(() => this.#activate(level));
    });
    btn.on(Events.STATUS_CHANGED, () => this.redraw());
    this.watchActivity(ACTIVITY_ID.HAVEN, () => this.redraw());
    showRebates(this);
    this.redraw();
  }

  /**
   * The position in this array is the level handed to #activate and #showButton.
   */
  get #payButtons() {
    const { btn_dmPay, btn_yfPay, btn_ggPay } = this.parts.main.parts;
    return [btn_dmPay, btn_yfPay, btn_ggPay] as const;
  }

  override redraw(): void {
    const { btn, pro, label_proDes, label_name, label_number, group_item, group_rebeatfan } = this.parts.main.parts;
    const level = btn.selectedIndex;
    const row = LocaleData.getRows('Activities.201.cornucopia')[level];
    const statue = agency()?.treasureData[level];
    // Without a table row or a record for this level, what was last drawn stays.
    if (!row || !statue) return;
    const isClaimed = statue.state === state.claimed;
    // Full but still closed counts as full without being claimable: progress 100 in state 0 sets
    // isFull and not canClaim.
    const isFull = !isClaimed && statue.progress >= full;
    const canClaim = isFull && statue.state === state.active;
    pro.value = statue.progress;
    label_proDes.text = stringFormat(texts.STR24, [row.progress]);
    label_name.text = row.name;
    label_number.text = `x${row.reward}`;
    this.#showButton(level, statue.state);
    const { t0, group_isget, GroupItem } = group_item.parts;
    // The cell is shared by the three tabs, so the animation of the tab before has to be stopped;
    // it starts again below only for a claimable reward.
    t0.stop(true);
    group_isget.visible = isClaimed;
    // Three cases: a claimable reward is fetched on tap, a full but closed one gets a handler that
    // does nothing, and otherwise no handler is passed.
    const tapped = canClaim ? () => this.#claim(level) : isFull ? () => {} : undefined;
    setUIGroupItem(getBonuseItem(bonusType.stone, undefined, undefined, ''), GroupItem, tapped);
    if (canClaim) t0.play(undefined, { times: -1 });
    const offer = LocaleData.getPayItemByOtherType(offers[level] ?? '');
    // Hidden first, so that a tab without an offer does not keep the rebate mark of the one
    // before.
    group_rebeatfan.visible = false;
    if (offer) setPayItemRebateComp(group_rebeatfan, offer);
  }

  #showButton(level: number, now: number): void {
    const button = this.#payButtons[level];
    const offer = offers[level];
    if (!button) return;
    // A closed statue shows the price of its offer. The first has no offer and keeps the title its
    // button already has.
    if (now === state.closed) button.title = offer ? priceOf(offer) : button.title;
    else button.title = now === state.claimed ? texts.STR58 : texts.STR59;
  }

  #activate(level: number): void {
    // Taps on a statue that is active, claimed or absent from the record end here, as the same
    // button also shows those states.
    if (agency()?.treasureData[level]?.state !== state.closed) return;
    const offer = offers[level];
    if (offer) buy(offer);
    else
      this.ask('openTreasureHaven', {}, () => {
        this.redraw();
        showMsgTip(texts.STR54);
      });
  }

  #claim(level: number): void {
    const { reward = 0 } = LocaleData.getRows('Activities.201.cornucopia')[level] ?? {};
    // The server counts levels from 1, so the first tab, index 0, is sent as level 1.
    this.ask('takeHavenTreasureDataBonuse', { level: level + 1 }, () => {
      // The amount shown comes from the table and not from the server's answer.
      showItemReward({ bonuseItems: [getBonuseItem(bonusType.stone, undefined, undefined, reward)] });
      this.redraw();
    });
  }
}

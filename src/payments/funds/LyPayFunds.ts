/*
 * Runs the window of one growth fund, chosen by the payOtherType it is opened with. Creation sets
 * the page and wording, then hands the list to a Road, which draws the milestones and calls back
 * for a redraw after a claim. The payXyEventChanged event leads to the same redraw. Whether the
 * fund is bought is not stored here but read again through fundOf each time.
 */
import { showMsgTip } from '../../foundation/flow';
import { open, update } from '../../foundation/views';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { setPayItemButtonName } from '../../shared/ui/prices';
import { payRechargeItem } from '../../shared/ui/purchases';
import { ViewLayer } from '../../shared/ViewLayer';
import { showBought } from '../../state/bought';
import { payOtherType, payType } from '../../vocabulary/constants/payments';
import { UI_EFF_NAME } from '../../vocabulary/constants/resources';
import { StrVal } from '../../vocabulary/StrVal';
import { fundOf, fundState, stateOfFund } from './funds';
import type ui from './LyPayFunds.ui';
import { Road } from './Road';

const texts = StrVal.LYPAY_FUNDS;

/** What is said of each fund, and its page. */
const faces: Readonly<Record<string, { readonly page: number; readonly lines: readonly [string, string, string] }>> = {
  [payOtherType.fundxiuwei]: { page: 0, lines: [texts.STR51, texts.STR52, texts.STR53] },
  [payOtherType.fundstage]: { page: 1, lines: [texts.STR61, texts.STR62, texts.STR63] },
  [payOtherType.fundxianshu]: { page: 2, lines: [texts.STR71, texts.STR72, texts.STR73] },
  [payOtherType.fundtower]: { page: 3, lines: [texts.STR81, texts.STR82, texts.STR83] },
};

/** One growth fund. */
export class LyPayFunds extends ViewLayer<typeof ui> {
  static getFundState(kind: string): number {
    return stateOfFund(kind);
  }

  #kind: string = payOtherType.fundxiuwei;
  /**
   * Set in onViewCreate before the first redraw, which uses it without a check.
   */
  #road!: Road;

  onViewCreate({ payOtherType: kind }: { readonly payOtherType: string }): void {
    const { btn_back, group_main } = this.parts;
    const { parts } = group_main;
    // A kind without an entry in faces falls back to page 0 and no lines.
    const { page = 0, lines = [] } = faces[kind] ?? {};
    this.#kind = kind;
    btn_back.onClick(() => this.close());
    parts.btn_close.onClick(() => this.close());
    parts.btn_preview.onClick(() => open('LyPayFundPreview', { payOtherType: kind }));
    parts.btn_pay.onClick(() => {
      const { item } = fundOf(kind);
      if (item) payRechargeItem(showMsgTip, item, payType.others);
    });
    parts.c1.selectedIndex = page;
    // Assigns the three lines straight to the labels in order; a missing line leaves its label
    // blank.
    [parts.label_tips.text = '', parts.label_desc1.text = '', parts.label_desc2.text = ''] = lines;
    new SpinePlayer().loadSpine(null, parts.loader_effect, UI_EFF_NAME.spine_qingdian_denglong);
    new SpinePlayer().loadSpine(null, parts.loader_effect3, UI_EFF_NAME.spine_qingdian_niao);
    new SpinePlayer().loadSpine(null, parts.loader_effect1, UI_EFF_NAME.spine_qingdian_saoguang);
    this.#road = new Road(this, parts.list_item, kind, () => this.redraw());
    this.registerRequest(() => {
      this.redraw();
      showBought();
    }, 'payXyEventChanged');
    this.redraw();
  }

  override redraw(): void {
    const { btn_pay } = this.parts.group_main.parts;
    const { item, isBought } = fundOf(this.#kind);
    if (item) setPayItemButtonName(btn_pay, item);
    // Comes after the price was put on the button, so that this caption is the one that stays.
    if (isBought) btn_pay.title = StrVal.LYPAY_ACTIVITYS.STR102;
    btn_pay.enabled = !isBought;
    this.#road.redraw();
    // A finished fund also changes what the entry view has to show, so that one is refreshed too.
    if (stateOfFund(this.#kind) === fundState.finished) update('LyPayAllEntry');
  }
}

/*
 * Shows one fund on the shop's page: its prizes along a road, the price and whether the life card
 * is there. The kind is settled in the constructor and stays for the life of the page; another tab
 * asks the shop to turn to this page again with another kind. A redraw reads the state anew and
 * remembers whether the fund is bought, which the payment handler compares to notice a purchase.
 * The handler is registered with the shop, so leave has to be called when the page goes.
 */
import { showMsgTip } from '../../foundation/flow';
import { open } from '../../foundation/views';
import { setPayItemButtonName } from '../../shared/ui/prices';
import { payRechargeItem } from '../../shared/ui/purchases';
import { showBought } from '../../state/bought';
import { GameServerData } from '../../state/GameServerData';
import { PointRedData } from '../../state/PointRedData';
import { payOtherType, payType } from '../../vocabulary/constants/payments';
import { PayExquisitePage } from '../../vocabulary/enums';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { fundOf, fundState, stateOfFund } from '../funds/funds';
import { Road } from '../funds/Road';
import type { funds } from './funds.ui';
import type { LyPayExquisite } from './LyPayExquisite';
import { initHead, placePanel, type ShopPage, type ShopParams } from './pages';

const texts = StrVal.LYPAY_FUNDS;

const { fundtower, fundxianshu, fundstage, fundxiuwei } = payOtherType;
/** In the order of the tabs, and of the pages of the sign. */
const kinds: readonly string[] = [fundtower, fundxianshu, fundstage, fundxiuwei];
/**
 * Matched with the kinds by place, although the numbers of the texts run the other way.
 */
const tips = [texts.STR104, texts.STR103, texts.STR102, texts.STR101] as const;

/** Prizes along the way up, for everybody and for who has bought more of them. */
export class Funds implements ShopPage {
  readonly panel;
  readonly #shop: LyPayExquisite;
  readonly #kind: string;
  readonly #road: Road;
  #isBought = false;
  /** Something was paid for. What comes back for anything else is shown with it. */
  readonly #bought = () => {
    // Read before the redraw, which overwrites it. The message appears just on the step from not
    // bought to bought, so a payment for something else, or a second event, stays silent.
    const wasBought = this.#isBought;
    this.redraw();
    if (this.#isBought && !wasBought) showBought();
  };

  constructor(shop: LyPayExquisite, { payOtherType: wanted }: ShopParams) {
    // The kind asked for comes first, then the first in tab order with something to claim, then
    // the tower.
    const kind = wanted ?? kinds.find(one => stateOfFund(one) === fundState.claimable) ?? fundtower;
    const place = kinds.indexOf(kind);
    this.#shop = shop;
    this.#kind = kind;
    this.panel = placePanel<typeof funds>(shop, 'group_page_funds');
    const { parts } = this.panel;
    initHead(this.panel, shop);
    parts.c1.selectedIndex = place;
    parts.label_tips.text = tips[place] ?? '';
    parts.group_rebeatfan.visible = false;
    parts.btn_preview.onClick(() => open('LyPayFundPreview', { payOtherType: kind }));
    parts.btn_pay.onClick(() => this.#buy());
    const tabs = [parts.btn_fundtab1, parts.btn_fundtab2, parts.btn_fundtab3, parts.btn_fundtab4] as const;
    kinds.forEach((other, index) => {
      const tab = tabs[index];
      if (!tab) return;
      tab.selected = other === kind;
      // The tab already chosen gets no click, so it cannot rebuild its own page.
      if (other !== kind) tab.onClick(() => shop.turnTo(PayExquisitePage.FUNDS, { payOtherType: other }));
      PointRedData.getInstance().registerPoint(tab, PointRedType.LyPayExquisiteFunds, other);
    });
    this.#road = new Road(shop, parts.list_item, kind, () => this.redraw());
    shop.registerRequest(this.#bought, 'payXyEventChanged');
    this.redraw();
  }
  leave(): void {
    // Needs the very function that was registered, which is why it is kept in a field.
    this.#shop.unregisterRequest(this.#bought, 'payXyEventChanged');
  }

  redraw(): void {
    const { btn_pay, c2, label_locknum } = this.panel.parts;
    const { item, isBought } = fundOf(this.#kind);
    const hasCard = GameServerData.getInstance().isHaveLifeCard();
    this.#isBought = isBought;
    if (item) setPayItemButtonName(btn_pay, item);
    // Comes after the price, so that the word for bought is what remains on the button.
    if (isBought) btn_pay.title = StrVal.LYPAY_ACTIVITYS.STR102;
    btn_pay.enabled = !isBought;
    c2.selectedIndex = Number(hasCard);
    label_locknum.text = `${Number(hasCard)}/1`;
    this.#road.redraw();
  }

  /** Who has no life card is offered that first. */
  #buy(): void {
    const { item } = fundOf(this.#kind);
    // Without a life card the click leads to its offer and buys nothing; the fund takes a second
    // click once the card is there.
    if (!GameServerData.getInstance().isHaveLifeCard()) open('LyPayExquisiteLifeCard');
    else if (item) payRechargeItem(showMsgTip, item, payType.others);
  }
}

/*
 * Runs the shop window: a tab bar at the foot and one page object at a time, built anew on each
 * switch. turnTo serves the first opening, tab clicks, news and buttons inside pages; it takes the
 * class from the pages table by number. onViewUpdate either switches the page or refreshes part of
 * the open one. The static spending methods answer from the spending track and need no open
 * window.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { isBinaryExamine } from '../../foundation/platform';
import { ViewLayer } from '../../shared/ViewLayer';
import { PointRedData } from '../../state/PointRedData';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { MonthCardType, PayExquisitePage } from '../../vocabulary/enums';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { describe, initLifeCard, type ShopCard, showLifeCard } from '../cards/privilegeCards';
import { Cards } from './Cards';
import { Funds } from './Funds';
import { GiftDaily } from './GiftDaily';
import { LeiTotal } from './LeiTotal';
import type ui from './LyPayExquisite.ui';
import { type ShopPage, type ShopParams, showMoney } from './pages';
import { Recharge } from './Recharge';
import { showNextReward, spendingTrack, tierState } from './spending';

interface ShopNews extends ShopParams {
  readonly switchToPage?: number;
  readonly isCommonLeiTotal?: boolean;
  readonly isCommonStoneChance?: boolean;
}

type PageClass = new (shop: LyPayExquisite, params: ShopParams) => ShopPage;

/** By their numbers: what each is, and the dot of its tab. */
const pages: readonly { readonly Page: PageClass; readonly dot?: PointRedType }[] = [
  { Page: GiftDaily, dot: PointRedType.LyPayExquisiteDaily },
  { Page: LeiTotal, dot: PointRedType.LyPayExquisiteLeiTotal },
  { Page: Cards, dot: PointRedType.LyPayExquisiteCards },
  { Page: Funds, dot: PointRedType.LyPayExquisiteFundAll },
  { Page: Recharge },
];

const texts = StrVal.LYPAYALLENTRY;

/** Everything that is sold all the year round. One page is open at a time. */
export class LyPayExquisite extends ViewLayer<typeof ui> {
  /** A reward for spent vouchers waits. */
  static isViewRedPointLeiTotal(): boolean {
    return spendingTrack().perpetual?.some(({ start }) => start === tierState.claimable) ?? false;
  }
  /** What the player has reached of the tier for that amount. */
  static getLeiTatalRecord(money: number | string) {
    // Compares as numbers, because the amount may come as text: '50000' finds the tier with money
    // 50000. The result is undefined when no tier matches or the track is absent.
    return spendingTrack().perpetual?.find(tier => tier.money === Number(money));
  }

  /** The card for good, here and where it is sold alone. `cover` hears a touch while another card lies before it. */
  static initLifeCard(card: ShopCard, cover?: () => void): void {
    describe(card, MonthCardType.Life);
    initLifeCard(card, cover);
  }
  static readonly refreshLifeCard = showLifeCard;

  #page: ShopPage | undefined;
  #pageNumber: number = PayExquisitePage.GIFT_DAILY;

  onViewCreate(params: ShopParams = {}): void {
    const { btn_close, list_page } = this.parts.group_bottom.parts;
    const isReview = isBinaryExamine();
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    btn_close.onClick(() => this.close());
    list_page.itemRenderer = (index, tab) => {
      tab.parts.title.text = texts.STR102[index] ?? '';
      const { dot } = pages[index] ?? {};
      if (dot) PointRedData.getInstance().registerPoint(tab, dot);
    };
    list_page.onClickItem(index => {
      // A tap on the open tab is ignored, because turnTo would dispose the page and build it
      // again.
      if (index !== this.#pageNumber) this.turnTo(index);
    });
    list_page.numItems = isReview ? 0 : pages.length;
    // An explicit page wins; otherwise isReview chooses between Recharge and the daily gifts.
    this.turnTo(params.page ?? (isReview ? PayExquisitePage.RECHARGE : PayExquisitePage.GIFT_DAILY), params);
  }
  override onViewUpdate(news: ShopNews = {}): void {
    const { panel } = this.#page ?? {};
    // Compared with undefined because 0 is a real page, the first in the table.
    if (news.switchToPage !== undefined) this.turnTo(news.switchToPage, news);
    else if (news.isCommonLeiTotal) {
      // The part is optional in a page's head, so a page without it is skipped.
      if (panel?.parts.group_leichong) showNextReward(panel.parts.group_leichong);
    } else if (news.isCommonStoneChance) {
      if (panel) showMoney(panel);
    } else if (news.page === this.#pageNumber) this.#page?.redraw();
  }
  override redraw(): void {
    // Two calls, because onViewUpdate takes a single branch: with both flags in one call the money
    // would stay as it was.
    this.onViewUpdate({ isCommonLeiTotal: true });
    this.onViewUpdate({ isCommonStoneChance: true });
    this.#page?.redraw();
  }
  override onViewDestroy(): void {
    this.#page?.leave?.();
  }

  /** Opens a page anew, also the one that is open. */
  turnTo(page: number, params: ShopParams = {}): void {
    // A number outside the table, say 9, opens GiftDaily.
    const { Page = GiftDaily } = pages[page] ?? {};
    // The page leaves before its panel is disposed, so it can still use the panel while it ends
    // its requests.
    this.#page?.leave?.();
    this.#page?.panel.dispose();
    this.#pageNumber = page;
    this.#page = new Page(this, params);
    this.parts.group_bottom.parts.list_page.selectedIndex = page;
  }
}

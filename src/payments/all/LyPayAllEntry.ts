/*
 * Shows the ways to the offers on one page and two reward tracks on two more, one by amount paid
 * and one by days with a payment. Track data comes through amountTrack and daysTrack into #amount
 * and #days, which refreshPage renews before it draws from them. The list of offers goes its own
 * way: onViewUpdate rebuilds #entries and the rows, then scrolls to one that wants attention. A
 * claim is sent to the server, and its answer leads back to refreshPage. Once a second the
 * countdowns are redrawn from the stored tracks, without reading the record again.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { parseTimeToString, stringFormat } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { listItems, setUIGroupItem } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { PointRedData } from '../../state/PointRedData';
import { answer } from '../../state/red/ask';
import { getBonuseItemsByBonusesId, showItemReward } from '../../state/rewards';
import { payOtherType } from '../../vocabulary/constants/payments';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { MonthCardType, PayExquisitePage } from '../../vocabulary/enums';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { untilMidnight } from '../daily/gifts';
import { fundState, stateOfFund } from '../funds/funds';
import { tierState } from '../shop/spending';
import type ui from './LyPayAllEntry.ui';
import { amountTrack, daysTrack, isDue, isOpen, otherTiers, type Tier, type Track } from './tracks';

type Parts = PartsOf<typeof ui>['group_main']['parts'];
type EntryRow = GComponent<Parts['list_item']['cell']['parts']>;
/**
 * Rows of list_all2 use this type too, since the layout builds both lists from the same tier cell.
 */
type TierRow = GComponent<Parts['list_all']['cell']['parts']>;

/** The way to an offer. */
interface Entry {
  readonly bg: string;
  readonly open: () => void;
  readonly dot?: PointRedType;
  /** The branch of its dot. */
  readonly fund?: string;
  /** It is filled anew at midnight. */
  readonly isDaily?: boolean;
  /**
   * Asked only when looking for a row to scroll to; the dot itself is drawn through `dot`.
   */
  readonly isRed?: () => boolean;
}

const texts = StrVal.LYPAYALLENTRY;
/**
 * These numbers go into selectedIndex, so they must follow the order of the names given to the
 * page controller in the layout.
 */
const pages = { offers: 0, amount: 1, days: 2 } as const;

const entries: readonly Entry[] = [
  { bg: 'frame_recharge', open: () => open('LyPayRecharge') },
  {
    bg: 'frame_self selected activities',
    open: () => open('LyPayGiftDailyChoose'),
    isDaily: true,
    dot: PointRedType.LyPayGiftDailyChoose,
    isRed: () => answer('LyPayGiftDailyChoose', 'isViewRedPoint') === true,
  },
  {
    bg: 'frame_value Pack',
    open: () => open('LyPayGiftDaily'),
    isDaily: true,
    dot: PointRedType.LyPayGiftDaily,
    isRed: () => answer('LyPayGiftDaily', 'isViewRedPoint') === true,
  },
  {
    bg: 'frame_monthly card',
    open: () => open('LyPayMonthCard', { type: MonthCardType.Life }),
    dot: PointRedType.LyPayMonthCard,
    isRed: () => answer('LyPayMonthCard', 'isViewRedPointMonth') === true || answer('LyPayMonthCard', 'isViewRedPointLife') === true,
  },
];
/**
 * All funds share one type of dot and one view; the payOtherType value tells them apart in both.
 * They have no isRed, so scrollToRedPointItem looks at their state instead.
 */
const funds: readonly Entry[] = [
  ['frame_xiuwei', payOtherType.fundxiuwei] as const,
  ['frame_fund1', payOtherType.fundstage] as const,
  ['frame_zhutang', payOtherType.fundxianshu] as const,
  ['frame_jiliuta', payOtherType.fundtower] as const,
].map(([bg, fund]) => ({ bg, fund, dot: PointRedType.LyPayFunds, open: () => open('LyPayFunds', { payOtherType: fund }) }));

/** The ways to all offers, and prizes for having paid so much, or on so many days. */
export class LyPayAllEntry extends ViewLayer<typeof ui> {
  /**
   * The four static questions read the record anew, so they can be answered while no view is open.
   */
  static isTotalChargeOpen(): boolean {
    return isOpen(amountTrack());
  }
  static isTotalDayChargeOpen(): boolean {
    return isOpen(daysTrack());
  }
  static isTotalChargeViewRedPoint(): boolean {
    return isDue(amountTrack());
  }
  static isTotalDayViewRedPoint(): boolean {
    return isDue(daysTrack());
  }

  /**
   * What the rows of list_item show, index for index. It stays empty until onViewUpdate first
   * runs.
   */
  #entries: readonly Entry[] = [];
  #amount = amountTrack();
  #days = daysTrack();

  onViewCreate({ isNewEnter = false }: { readonly isNewEnter?: boolean } = {}): void {
    const { group_main } = this.parts;
    const { page, btn_page0, btn_page1, btn_page2, list_item, list_all, list_all2 } = group_main.parts;
    const dots = PointRedData.getInstance();
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    bringUp(this, group_main);
    [btn_page0.title, btn_page1.title, btn_page2.title] = [texts.STR9, texts.STR10, texts.STR11];
    dots.registerPoint(btn_page1, PointRedType.totalCharge);
    dots.registerPoint(btn_page2, PointRedType.totalDay);
    list_item.itemRenderer = (index, row) => {
      const entry = this.#entries[index];
      if (entry) showEntry(entry, row);
    };
    list_all.virtual = list_all2.virtual = true;
    this.refreshPage();
    btn_page1.visible = LyPayAllEntry.isTotalChargeOpen();
    btn_page2.visible = LyPayAllEntry.isTotalDayChargeOpen();
    // A change of this activity renews the tracks and tabs but leaves the list of offers as it is.
    this.watchActivity(ACTIVITY_ID.PAYACC, () => this.refreshPage());
    this.setInterval(() => this.#showTimes(), 1000);
    // Whoever comes for the prizes finds only them.
    const wanted = btn_page2.visible ? pages.days : btn_page1.visible ? pages.amount : pages.offers;
    // The days track wins when both are open. The tabs for offers and amounts go away, and
    // onViewUpdate is passed over, so the hidden list of offers is not filled for nothing.
    if (isNewEnter && wanted !== pages.offers) {
      btn_page0.visible = btn_page1.visible = false;
      page.selectedIndex = wanted;
    } else this.onViewUpdate();
  }
  override onViewUpdate({ scrollToIndex = false }: { readonly scrollToIndex?: boolean } = {}): void {
    const { list_item } = this.parts.group_main.parts;
    if (!scrollToIndex) {
      // A finished fund loses its row. With one of the four finished, the four fixed entries and
      // three funds make seven rows.
      this.#entries = [...entries, ...funds.filter(({ fund = '' }) => stateOfFund(fund) < fundState.finished)];
      // From nothing, so that every row lets go of the red dot that it had.
      list_item.numItems = 0;
      list_item.numItems = this.#entries.length;
    }
    this.scrollToRedPointItem();
  }
  override redraw(): void {
    this.refreshPage();
    this.onViewUpdate();
  }

  /**
   * Of the entries, only those at 1 to 3 have an isRed, and the first that answers true wins.
   * Failing that, a claimable fund moves the list to its last row, because the funds stand at the
   * end.
   */
  scrollToRedPointItem(): void {
    const { list_item } = this.parts.group_main.parts;
    const red = this.#entries.findIndex(({ isRed }) => isRed?.());
    if (red >= 0) list_item.scrollToItem(red, true, red > 0);
    else if (funds.some(({ fund = '' }) => stateOfFund(fund) === fundState.claimable))
      list_item.scrollToItem(this.#entries.length - 1, true);
  }

  /**
   * The data must come first, since the drawing reads #amount and #days and would otherwise show
   * the earlier state.
   */
  refreshPage(): void {
    this.refeshActData();
    this.refreshActivitPage();
  }
  refeshActData(): void {
    this.#amount = amountTrack();
    this.#days = daysTrack();
  }
  refreshActivitPage(): void {
    const { parts } = this.parts.group_main;
    parts.label_leijicz.text = stringFormat(texts.STR1, [this.#amount.done]);
    parts.label_leijicz2.text = stringFormat(texts.STR6, [this.#days.done]);
    parts.btn_page1.visible = this.#amount.tiers.length > 1;
    parts.btn_page2.visible = this.#days.tiers.length > 1;
    this.#showTrack(0, this.#amount, parts.group_oneGet1, parts.list_all, texts.STR3);
    this.#showTrack(1, this.#days, parts.group_oneGet2, parts.list_all2, texts.STR6);
    this.#showTimes();
  }

  /**
   * The first tier stands on the stage and the rest fill the list. For a closed track `first` is
   * undefined: a tap does nothing, the claimed mark stays hidden and the list gets no rows.
   */
  #showTrack(
    id: 0 | 1,
    track: Track,
    { parts }: GComponent<Parts['group_oneGet1']['parts']>,
    list: { itemRenderer(index: number, row: TierRow): void; numItems: number },
    words: string,
  ): void {
    const [first] = track.tiers;
    setUIGroupItem(getBonuseItemsByBonusesId(first?.bonuseID ?? '')[0], parts.group_item, () => {
      if (first?.start === tierState.claimable) this.#claim(id, 0);
    });
    parts.group_isget.visible = first?.start === tierState.claimed;
    const others = otherTiers(track);
    // Set anew on each refresh, because the renderer holds on to `others` and `track`. The index
    // counts in the order of otherTiers, not in that of track.tiers, so the two must not be mixed.
    list.itemRenderer = (index, row) => {
      const tier = others[index];
      if (tier) this.#showTier(id, tier, track.done, stringFormat(words, [tier.goal]), row);
    };
    list.numItems = others.length;
  }

  #showTier(id: 0 | 1, { goal, bonuseID, start }: Tier, done: number, words: string, { parts }: TierRow): void {
    const { label_des, pro, list_item, btn_go, group_yilingqu } = parts;
    const items = getBonuseItemsByBonusesId(bonuseID);
    const isClaimable = start === tierState.claimable;
    label_des.text = words;
    pro.max = goal;
    pro.value = done;
    listItems(list_item, items);
    // Button and claimed mark exclude each other. A claimable tier claims on a tap, and one still
    // ahead leads to paying.
    btn_go.visible = start !== tierState.claimed;
    group_yilingqu.visible = !btn_go.visible;
    btn_go.title = isClaimable ? texts.STR5 : texts.STR4;
    PointRedData.getInstance().updateManualPoint(btn_go, isClaimable);
    btn_go.setClick(() => (isClaimable ? this.#claim(id, 1) : this.#goPaying()));
  }

  #goPaying(): void {
    update('LyPayExquisite', { switchToPage: PayExquisitePage.RECHARGE });
    this.close();
  }

  /**
   * The request names the track by `id` and says whether the first tier (0) or one of the others
   * (1) was tapped, but not which of the others. The page is then drawn from the stored record
   * rather than from the answer, which only supplies the rewards to show; an empty list of them
   * opens nothing.
   */
  #claim(id: 0 | 1, type: 0 | 1): void {
    this.ask('totalCharge', { id, type }, ({ bonusesResultArr }) => {
      this.refreshPage();
      if (bonusesResultArr.length) showItemReward({ bonuseString: GameServerData.getInstance().bonusesResultsToString(bonusesResultArr) });
    });
  }

  #showTimes(): void {
    const { label_time, label_time2, list_item } = this.parts.group_main.parts;
    const now = GameServerData.getInstance().getServerTime();
    // A closed track has an endTime of 0 and shows no time. Past the end the rest is held at zero:
    // with an endTime of 1000 and a clock at 1005, -5 becomes 0.
    const left = ({ endTime }: Track) => (endTime ? parseTimeToString(Math.max(0, endTime - now)) : '');
    label_time.text = left(this.#amount);
    label_time2.text = left(this.#days);
    for (const [index, row] of list_item.rows.entries()) if (this.#entries[index]?.isDaily) showReset(row);
  }
}

const showReset = ({ parts }: EntryRow): void => {
  parts.label_des.text = stringFormat(texts.STR8, [untilMidnight()]);
};

/**
 * The time is written into every row but can be seen only in daily ones. Visibility is set both
 * ways, so a row that showed a daily offer before does not keep its label.
 */
const showEntry = (entry: Entry, row: EntryRow): void => {
  const { loader_icon, img_diban, label_des } = row.parts;
  loader_icon.url = `ui://LyPayRecharge/${entry.bg}`;
  img_diban.visible = label_des.visible = Boolean(entry.isDaily);
  showReset(row);
  if (entry.dot) PointRedData.getInstance().registerPoint(row, entry.dot, entry.fund);
  row.setClick(entry.open);
};

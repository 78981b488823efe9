/*
 * Lists the daily gifts on the shop's page, with a countdown to midnight and a way to the ranking.
 * The gifts are fetched and ordered once, when the page is built; a redraw hands the list its
 * count again, and every row then works out afresh how many are left. So a purchase changes a row
 * without moving it.
 */
import type { PayGift } from '#generated/tables';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { listItems } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems, soldOutLast } from '../../shared/ui/lists';
import { setPayItemButtonName } from '../../shared/ui/prices';
import { payRechargeItem } from '../../shared/ui/purchases';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { payGiftType, payType } from '../../vocabulary/constants/payments';
import { ACTIVITY_ID, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { dailyGifts, isWaiting, leftOf, untilMidnight } from '../daily/gifts';
import type { giftDaily } from './giftDaily.ui';
import type { LyPayExquisite } from './LyPayExquisite';
import { initHead, placePanel, type ShopPage } from './pages';
import { showNextReward } from './spending';

/**
 * Taken from the layout of the list's cell, so a part renamed there shows up here as a type error.
 */
type Row = GComponent<PartsOf<typeof giftDaily>['list_daily']['cell']['parts']>;

const texts = StrVal.LYPAYALLENTRY;
/** The ranking of a new server ends with its first week. */
const rankDays = 7;
/**
 * The pages of the row's controller, in the order of the layout.
 */
const offer = { onSale: 0, soldOut: 1 } as const;

const model = () => GameServerData.getInstance();

/** What is sold once a day, or a few times. */
export class GiftDaily implements ShopPage {
  readonly panel;
  readonly #gifts: readonly PayGift[];

  constructor(shop: LyPayExquisite) {
    this.panel = placePanel<typeof giftDaily>(shop, 'group_page_giftdaily');
    const { btn_rank, btn_leichong, group_leichong, list_daily } = this.panel.parts;
    initHead(this.panel, shop);
    btn_rank.visible = isRanking();
    btn_rank.onClick(() => open('LyActivityOpenRank'));
    PointRedData.getInstance().registerPoint(btn_rank, PointRedType.LyActivityOpenRank);
    btn_leichong.visible = false;
    showNextReward(group_leichong);
    this.panel.setInterval(() => this.#showTime(), 1000);
    // The interval first fires after a second; this call fills the label until then.
    this.#showTime();
    // What is sold out now waits at the end; later ones keep their places.
    this.#gifts = soldOutLast(dailyGifts(), ({ money }) => Number(money), leftOf);
    // A virtual list reuses its rows for other gifts while scrolling, so show has to set every
    // part that depends on the gift and may leave none as it was.
    list_daily.virtual = true;
    list_daily.itemRenderer = (index, row) => {
      const gift = this.#gifts[index];
      if (gift) show(row, gift);
    };
    this.redraw();
  }

  redraw(): void {
    setFguiGlistDelayNumItems(this.panel.parts.list_daily, this.#gifts.length);
  }

  #showTime(): void {
    this.panel.parts.label_time.text = stringFormat(texts.STR105, [untilMidnight()]);
  }
}

/**
 * All three must hold: data for the ranking, a server in its first seven days, with day 7 still
 * counted and day 8 not, and the pet system unlocked. Standing below the class is no trouble, as
 * it runs when a page is built, after the module has loaded.
 */
const isRanking = (): boolean =>
  model().getActivityState(ACTIVITY_ID.OPEN_RANK)?.data !== undefined &&
  model().getServerCreateDay() <= rankDays &&
  model().isActivationSys(SYSYTEM_ID.pet);

const show = ({ parts }: Row, gift: PayGift): void => {
  const { c1, label_name, list_item, label_count, loader_tai, loader_icon, group_rebeatfan, btn_buy } = parts;
  const left = leftOf(gift);
  const contents = LocaleData.getPayChooseBonuseItemsByGroup(gift.fixItems);
  // The background names two pictures: "a,b" takes a from the shop's package for the stand and b
  // from the common one for the icon.
  const [stage = '', icon = ''] = gift.background.split(',');
  label_name.text = gift.name;
  listItems(list_item, contents);
  label_count.text = stringFormat(texts.STR116, [left]);
  loader_tai.url = `ui://LyPayExquisite/${stage}`;
  loader_icon.url = `ui://CCommon/${icon}`;
  group_rebeatfan.visible = false;
  setPayItemButtonName(btn_buy, gift);
  PointRedData.getInstance().updateManualPoint(btn_buy, isWaiting(gift, left));
  // The handler holds the gift of this drawing, so it has to be set again whenever the row is
  // given another.
  btn_buy.setClick(() => payRechargeItem(showMsgTip, gift, payType.gift, payGiftType.daily));
  // One left shows the row on sale, none left shows it sold out.
  c1.selectedIndex = left > 0 ? offer.onSale : offer.soldOut;
};

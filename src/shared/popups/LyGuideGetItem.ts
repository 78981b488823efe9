/*
 * Tells where an item comes from and takes the player there. The ways are read from the item's own
 * row, and each becomes a list row whose button leads to the market, to a page of the pay shop or
 * into a guide. Buying in the market happens on top of this view, which closes once the purchase
 * is reported. If there are no ways, a warning takes the place of the list.
 */
import { guard } from '../../engine/report';
import { showMsgTip } from '../../foundation/flow';
import { guide } from '../../foundation/guide';
import { stringFormat } from '../../foundation/helpers/text';
import { open, statics } from '../../foundation/views';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { BonuseItem } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { GUIDE_TYPE, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { MonthCardType, PayExquisitePage } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';
import { playCommonGroupAni } from '../ui/animations';
import { setUIGroupItem } from '../ui/cells';
import { getEnoughColor } from '../ui/colours';
import { stack } from '../ui/places';
import { ViewLayer } from '../ViewLayer';
import type ui from './LyGuideGetItem.ui';
import { ownedCount, showName } from './tip';

interface Params {
  readonly bonuseItem: BonuseItem;
  /** Hears of a purchase that was made from here. */
  readonly buyCall?: () => void;
}

/** Pages of the pay shop that give something. */
const payPages: Readonly<Record<string, { readonly page: number; readonly type?: string }>> = {
  [GUIDE_TYPE.MONTH_CARD]: { page: PayExquisitePage.MONTHCARD, type: MonthCardType.Life },
  [GUIDE_TYPE.DAILY_GIFT]: { page: PayExquisitePage.GIFT_DAILY },
  [GUIDE_TYPE.LEI_TOTAL]: { page: PayExquisitePage.LEITOTAL },
};

/** More ways than this can be scrolled. */
const mostShown = 5;

/** Where something comes from, and the way there. */
export class LyGuideGetItem extends ViewLayer<typeof ui> {
  /**
   * Kept for redraw, which gets no parameters.
   */
  #item: BonuseItem | undefined;

  onViewCreate({ bonuseItem, buyCall }: Params): void {
    this.#item = bonuseItem;
    const { btn_back, group_main } = this.parts;
    const { group_item, label_desc, label_warn, img_well, list_item } = group_main.parts;
    const ways = waysTo(bonuseItem);
    // The count is blanked because the item stands for its kind; how many the player owns is said
    // beside it.
    setUIGroupItem({ ...bonuseItem, count: '' }, group_item);
    group_item.touchable = false;
    showName(group_main, bonuseItem);
    this.#showOwned();
    label_desc.text = bonuseItem.desc;
    label_warn.color = getEnoughColor(false);
    label_warn.visible = ways.length === 0;
    list_item.itemRenderer = (index, row) => {
      const way = ways[index] ?? '';
      const { label_name, label_how, btn_goto } = row.parts;
      label_name.text = StrVal.GETITEM_NAMES[way] ?? '';
      label_how.text = StrVal.GETITEM_HOWS[way] ?? '';
      btn_goto.setClick(() => this.#go(way, bonuseItem, buyCall));
    };
    list_item.numItems = ways.length;
    list_item.resizeToFit(mostShown);
    // The well holds the longer of list and warning, with 60 to spare around the warning: one 34
    // high needs at least 94.
    img_well.height = Math.max(list_item.height, label_warn.height + 60);
    stack(group_main, label_desc.y, [[label_desc], [img_well, list_item, label_warn]], { gap: 24, bottom: 36 });
    btn_back.onClick(() => this.close());
    playCommonGroupAni(group_main);
  }

  /**
   * Only the owned number can change while this is open, so the ways are left as they are.
   */
  override redraw(): void {
    this.#showOwned();
  }

  #showOwned(): void {
    const { label_have } = this.parts.group_main.parts;
    if (this.#item) label_have.text = stringFormat(StrVal.ACTIVITY_SHOPBUY.STR2, [ownedCount(this.#item)]);
  }

  /**
   * Ways into the pay shop close this view at once, while the market keeps it open until something
   * is bought. What is neither goes to the guide under its own name.
   */
  #go(way: string, item: BonuseItem, buyCall: (() => void) | undefined): void {
    const page = payPages[way];
    if (way === GUIDE_TYPE.ACTIVITY_SHOP) this.#buy(item, buyCall);
    else if (page) {
      open('LyPayExquisite', page);
      this.close();
    } else guide.startGuide({ guideType: way });
  }

  /** Buys it in the market, if it is to be had there. */
  #buy({ type, proto }: BonuseItem, buyCall: (() => void) | undefined): void {
    const { STR3: soldOut, STR6: notSold, STR9: closed } = StrVal.ACTIVITY_SHOPBUY;
    const market = statics('LyActivityShop');
    // The market may be absent or not yet unlocked for this player; both give the same message.
    if (!market || !GameServerData.getInstance().isActivationSys(SYSYTEM_ID.SHOP)) {
      showMsgTip(closed);
      return;
    }
    // Items are sold under their own id. Other types, such as currencies, are looked up under the
    // id that the tables give for the type.
    const wanted = type === bonusType.item ? proto.id : LocaleData.getShopItemBonusShopType(type);
    const row = market.getShopShows().find(({ itemId }) => itemId === wanted);
    if (!row) {
      showMsgTip(notSold);
      return;
    }
    const { buy_max, buy_remain } = market.getShopBuyData(row);
    // A buy_max of 0 means no limit, so buy_remain counts only above it: 5 and 0 is sold out, 0
    // and 0 can be bought.
    if (buy_max > 0 && buy_remain <= 0) {
      showMsgTip(soldOut);
      return;
    }
    market.showLyActivityShopBuy(row, buy_remain, () => {
      // Guarded, so that a caller that fails doesn't keep this view from closing.
      if (buyCall) guard(buyCall);
      this.close();
    });
  }
}

/** The ways that the tables name and the client knows. */
const waysTo = ({ proto }: BonuseItem): string[] => (proto.getParam ?? '').split(',').filter(way => StrVal.GETITEM_NAMES[way]);

/*
 * Sells goods from a table, chosen by the player's level, the age of the server and the systems
 * already open. The chosen rows are kept in #goods, which the list reads by index, so that field
 * must be renewed before the number of items is set. Prices and remaining amounts are worked out
 * for each row as it is drawn, by joining the table with what the server reports. The purchase
 * itself happens in another view, which calls back here; the page then redraws and tells whoever
 * asked for that item.
 */
import type { Activities102Shop } from '#generated/tables';
import { AudioManager } from '../../foundation/AudioManager';
import { stringFormat, untilHalfDay } from '../../foundation/helpers';
import { isBinaryExamine, isMiniGameOniOS } from '../../foundation/platform';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { setUIGroupItem } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { goodOf } from '../../state/rewards';
import { type BuyData, buyDataOf } from '../../tables/market';
import { bonusType } from '../../vocabulary/constants/items';
import { Discount_Type } from '../../vocabulary/constants/payments';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { PayExquisitePage } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyActivityShop.ui';

type Row = GComponent<PartsOf<typeof ui>['list_item']['cell']['parts']>;

interface Params {
  /** Somebody needs this, and hears when it was bought. */
  readonly shopItem?: Activities102Shop;
  /**
   * Called when the item bought has the id of shopItem; without a shopItem it is not called at
   * all.
   */
  readonly doneCall?: () => void;
}

/** Pages of the controllers: what the price is like, and how it is written. */
const offers = { plain: 0, free: 1, today: 2, cheaper: 3 } as const;
/**
 * The numbers are page positions in the layout's controller c2, so the two orders must be changed
 * together.
 */
const prices = { full: 0, reduced: 1, soldOut: 2 } as const;

const model = () => GameServerData.getInstance();

/** The market: prices change at noon and at midnight. */
export class LyActivityShop extends ViewLayer<typeof ui> {
  /** What the player is offered at his level, on this day. */
  static getShopShows(): readonly Activities102Shop[] {
    // Both ends of the level range count: goods for 10 to 30 are offered at 30 and gone at 31. The
    // opening day counts too.
    const { level } = model().getPlayerFullInfo().base;
    const day = model().getServerCreateDay();
    // Filtering makes a new array, so the sort that follows doesn't reorder the shared table.
    return LocaleData.getRows('Activities.102.shop')
      .filter(({ levelMin, levelMax }) => Number(levelMin) <= level && level <= Number(levelMax))
      .filter(({ openServerDay, openID }) => day >= Number(openServerDay) && model().isActivationSys(openID))
      .sort((one, other) => Number(one.id) - Number(other.id));
  }
  /**
   * Joins a table row with the server's entry of the same id. Before the activity's state has come
   * the list is empty, and buyDataOf gets undefined for that entry.
   */
  static getShopBuyData(row: Activities102Shop): BuyData {
    const { shopList = [] } = model().getActivityState(ACTIVITY_ID.SHOP)?.data?.activityShop ?? {};
    return buyDataOf(
      row,
      shopList.find(({ id }) => id === Number(row.id)),
    );
  }
  /**
   * The given maximum is not used; the buying view gets the remaining amount of the row that is
   * touched.
   */
  static showLyActivityShopBuy(shopItem: Activities102Shop, _maxCount: number, doneCall: () => void): void {
    open('LyActivityShop', { shopItem, doneCall });
  }

  #wanted: Params = {};
  #goods: readonly Activities102Shop[] = [];

  onViewCreate(wanted: Params = {}): void {
    const { btn_back, btn_close, btn_add, btn_addchance, list_item } = this.parts;
    this.#wanted = wanted;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    const { RECHARGE: page } = PayExquisitePage;
    btn_add.onClick(() => open('LyPayExquisite', { page, type: bonusType.stone }));
    btn_addchance.onClick(() => open('LyPayExquisite', { page, type: bonusType.chance }));
    btn_add.visible = btn_addchance.visible = !(isBinaryExamine() && isMiniGameOniOS());
    list_item.virtual = true;
    // The index is looked up in the current #goods and not in a copy, so one renderer serves every
    // redraw. An index past the end of a shortened list draws nothing.
    list_item.itemRenderer = (index, row) => {
      const goods = this.#goods[index];
      if (goods) this.#show(row, goods);
    };
    // News about this activity may bring new prices and amounts, so the whole list is drawn again.
    this.watchActivity(ACTIVITY_ID.SHOP, () => this.redraw());
    this.#showMoney();
    this.#goods = LyActivityShop.getShopShows();
    setFguiGlistDelayNumItems(list_item, this.#goods.length);
    this.setInterval(() => this.#showTime(), 1000);
    // The timer waits a second before its first call, so the time is written once at the start.
    this.#showTime();
  }

  /**
   * The goods are chosen anew each time, since level, day or opened systems may have changed while
   * the page was up.
   */
  override redraw(): void {
    this.#showMoney();
    this.#goods = LyActivityShop.getShopShows();
    this.parts.list_item.numItems = this.#goods.length;
  }

  #showMoney(): void {
    const { stone, chance } = model().getPlayerFullInfo().base;
    this.parts.label_stone.text = `${stone}`;
    this.parts.label_chance.text = `${chance}`;
  }

  #showTime(): void {
    this.parts.label_time.text = stringFormat(StrVal.ACTIVITY_SHOP.STR1, [untilHalfDay()]);
  }

  #show(row: Row, goods: Activities102Shop): void {
    const { c1, c2, group_item, label_name, label_off1, label_need, label_need1, label_need2, label_limit, btn_buy } = row.parts;
    const { show_type, off_per, src_price, dst_price, buy_max, buy_remain, tier } = LyActivityShop.getShopBuyData(goods);
    const item = goodOf(goods.itemId, goods.count);
    const isFull = dst_price === src_price;
    // An unknown price is not the same as sold out, so tier has to be present before the remaining
    // amount counts.
    const isSoldOut = tier !== undefined && buy_remain <= 0;
    setUIGroupItem(item, group_item);
    group_item.touchable = false;
    label_name.text = item.name;
    // Free and daily offers are recognised by their type, whatever the numbers say. The rest count
    // as cheaper only when the server has given a tier and the two prices differ.
    if (show_type === Discount_Type.free) c1.selectedIndex = offers.free;
    else if (show_type === Discount_Type.discount) c1.selectedIndex = offers.today;
    else c1.selectedIndex = isFull || !tier ? offers.plain : offers.cheaper;
    c2.selectedIndex = isSoldOut ? prices.soldOut : isFull || !tier ? prices.full : prices.reduced;
    // Tenths of the full price, to one decimal: 0.75 becomes 75 and then 7.5, and 0.333 becomes 33
    // and then 3.3.
    label_off1.text = `${Math.round(100 * off_per) / 10}`;
    label_need.text = label_need1.text = `${src_price}`;
    label_need2.text = `${dst_price}`;
    // An untouched limit shows one number, "5"; after two purchases it reads "3/5". Goods without
    // a limit, or sold out, show none.
    const limit = buy_remain === buy_max ? buy_remain : `${buy_remain}/${buy_max}`;
    label_limit.text = buy_max <= 0 || isSoldOut ? '' : stringFormat(StrVal.ACTIVITY_SHOP.STR2, [limit]);
    // Nothing can be bought before the server has told the price.
    btn_buy.visible = tier !== undefined && !isSoldOut;
    btn_buy.setClick(() => open('LyActivityShopBuy', { shopItem: goods, maxCount: buy_remain, doneCall: () => this.#bought(goods) }));
  }

  /**
   * The list is redrawn before the caller is told. Buying something other than the wanted item
   * only redraws, and the page stays open in both cases.
   */
  #bought({ id }: Activities102Shop): void {
    this.redraw();
    const { shopItem, doneCall } = this.#wanted;
    if (shopItem?.id === id) doneCall?.();
  }
}

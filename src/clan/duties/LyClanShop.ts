/*
 * Sells clan goods on three tabs, each paid in its own currency. The chosen tab is the one piece
 * of state kept here: the goods, the currency icon, the balance and the prices are all derived
 * from it when drawn. Choosing an item either buys it at once, if it is free, or opens a dialog
 * that reports the amount back. Both ways meet in the same request, after which the view shows the
 * gains and redraws.
 */
import type { ClanGoods } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { close, open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { getItemIconUrl } from '../../shared/ui/cells';
import { setButtonIcon } from '../../shared/ui/prices';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { type BonuseItem, getBonuseItem, goodOf, showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import { ownClan, texts } from '../clans';
import { showGoods } from '../goods';
import type ui from './LyClanShop.ui';

type Row = GComponent<PartsOf<typeof ui>['group_clanShop']['parts']['list_shop']['cell']['parts']>;

/** What each tab is paid with. */
const currencies = { 1: bonusType.clanPoint, 2: bonusType.clanGlory, 3: bonusType.clanRare } as const;
/**
 * Tabs are the keys of currencies, so a new tab needs a currency before the compiler accepts its
 * number.
 */
type Tab = keyof typeof currencies;

const isFree = ({ amount }: ClanGoods): boolean => Number(amount) === 0;
/** How many can still be bought today. */
const leftOf = ({ id, limit }: ClanGoods): number =>
  Number(limit) - (ownClan().clanBuy?.find(({ goodsId }) => goodsId === Number(id))?.count ?? 0);

/**
 * One purchase may hold several units: an itemCount of 5 bought 3 times gives 15.
 */
const unitsOf = ({ itemId, itemCount }: ClanGoods, count = 1): BonuseItem => goodOf(itemId, count * Number(itemCount));

/** Goods for what members have earned, with a limit for each day. */
export class LyClanShop extends ViewLayer<typeof ui> {
  /** Something free waits. */
  static isViewRedPoint(): boolean {
    const model = GameServerData.getInstance();
    const goods = LocaleData.getClanShop();
    return model.isActivationSys(SYSYTEM_ID.clan) && model.isClanHas() && goods.some(row => isFree(row) && leftOf(row) > 0);
  }

  #tab: Tab = 1;

  onViewCreate(): void {
    const { group_clanShop } = this.parts;
    const { btn_shop1, btn_shop2, btn_shop3, list_shop, group_gold } = group_clanShop.parts;
    bringUp(this, group_clanShop);
    // Returns a handler bound to its tab, so the three buttons share the same code.
    const turnTo = (tab: Tab) => () => {
      this.#tab = tab;
      this.redraw();
    };
    btn_shop1.onClick(turnTo(1));
    btn_shop2.onClick(turnTo(2));
    btn_shop3.onClick(turnTo(3));
    // The currency is built when the button is clicked, so it belongs to the tab open at that time
    // and not to the first one.
    group_gold.parts.btn_add.onClick(() => open('LyGuideGetItem', { bonuseItem: this.#currency(1), buyCall: () => {} }));
    // Must be set before the redraw below, which sets the length and so calls for rows. The goods
    // are looked up again for each row and follow the current tab.
    list_shop.itemRenderer = (index, row) => {
      const goods = this.#goods[index];
      if (goods) this.#show(row, goods);
    };
    this.redraw();
  }

  get #goods(): readonly ClanGoods[] {
    // The phase decides first and the level breaks ties: phase 1 with level 9 comes before phase 2
    // with level 1. The sort works on a copy, so the table's order is kept.
    return LocaleData.getClanShopByType(this.#tab).toSorted(
      (one, other) => Number(one.requirePhase) - Number(other.requirePhase) || Number(one.requireLevel) - Number(other.requireLevel),
    );
  }
  #currency(count: number | string): BonuseItem {
    return getBonuseItem(currencies[this.#tab], undefined, undefined, count);
  }

  override redraw(): void {
    const { list_shop, group_gold, img_empty } = this.parts.group_clanShop.parts;
    const currency = currencies[this.#tab];
    group_gold.parts.loader_icon.url = getItemIconUrl(currency);
    group_gold.parts.label_number.text = `${GameServerData.getInstance().getValueTypeCount(currency)}`;
    list_shop.numItems = this.#goods.length;
    img_empty.visible = !list_shop.numItems;
  }

  #show(row: Row, goods: ClanGoods): void {
    const { btn_buy, group_lock, label_lock } = row.parts;
    const { clanInfo } = ownClan();
    // A limit of 10 with 3 bought today leaves 7; goods with no purchase on record still have
    // their full limit.
    const left = leftOf(goods);
    showGoods(row, unitsOf(goods), left);
    const needsLevel = (clanInfo?.level ?? 0) < Number(goods.requireLevel);
    const needsPhase = (clanInfo?.phase ?? 0) < Number(goods.requirePhase);
    group_lock.visible = needsLevel || needsPhase;
    const title = LocaleData.getRows('Clan.phase').find(({ id }) => id === goods.requirePhase)?.name;
    // When both level and phase fall short, the level is named; the phase appears once the level
    // is reached.
    label_lock.text = needsLevel ? stringFormat(texts.STR17, [goods.requireLevel]) : stringFormat(texts.STR16, [title ?? '']);
    if (isFree(goods)) setButtonIcon(btn_buy, null, StrVal.LYQUNYIN.STR39);
    else setButtonIcon(btn_buy, currencies[this.#tab], goods.amount);
    // The click keeps the remaining number from this drawing, so the redraw after a purchase is
    // what brings it up to date.
    btn_buy.setClick(() => this.#choose(goods, left));
  }

  #choose(goods: ClanGoods, left: number): void {
    if (left <= 0) return;
    if (isFree(goods)) {
      // Free goods skip the dialog and take all that is left in one request, so 3 left are claimed
      // together.
      this.#buy(goods, left);
      return;
    }
    // The cost and set_need are for a single purchase; the dialog gets the remaining number as its
    // upper bound.
    const shopBuy = { costBonuseItem: this.#currency(goods.amount), bonuseItem: unitsOf(goods), set_need: goods.amount };
    open('LyActivityShopBuy', { shopBuy, maxCount: left, doneCall: count => this.#buy(goods, count) });
  }

  #buy(goods: ClanGoods, count: number): void {
    this.ask('clanBuyGoods', { goodsId: Number(goods.id), count }, () => {
      // The free path comes through here as well, although it has opened no dialog. Closing waits
      // for the reply, so the dialog stays open while the request is under way.
      close('LyActivityShopBuy');
      showItemReward({ bonuseItems: [unitsOf(goods, count)] });
      this.redraw();
    });
  }
}

/*
 * Offers the isle's gifts in a list and lets the player take or buy them. `gifts` picks the rows
 * from the table, while `bought` reads from the isle's state how often each was had; together they
 * decide what is shown, in what order and with which button. Free gifts, those for jade and those
 * for an advert end in `#take`, and those for money go through `#pay`. The list is built again
 * when the activity changes or the view is redrawn, and closing tells the isle to refresh.
 */
import type { Sections } from '#generated/tables';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { statics, update } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { watchAdvert } from '../../shared/ui/adverts';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { setButtonIcon } from '../../shared/ui/prices';
import { payRechargeItem } from '../../shared/ui/purchases';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { type BonuseItem, getBonuseItemsByBonusesId, showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import { isleNow, showDeliveries, valueItem } from './isle';
import type ui from './LyBrumeIsleGift.ui';

type Gift = Sections['ActivityDomainMonster.payGift'];
/**
 * The type of a list cell, derived from the layout, so that a part renamed there shows up as a
 * type error in `#show`.
 */
type Row = GComponent<PartsOf<typeof ui>['main']['parts']['list_all']['cell']['parts']>;

/** How a gift is paid for. */
const kinds = { free: '0', money: '2', jade: '3', advert: '4' } as const;
const daily = '2';
const texts = StrVal.LYELITEATTACK;

const gifts = () => LocaleData.getRows('ActivityDomainMonster.payGift').filter(({ refreshType }) => refreshType === daily);
/**
 * The table's ids are strings, so the record's id is turned into one before comparing. A gift
 * without a record has been bought 0 times.
 */
const bought = (id: string): number => isleNow()?.giftsRecords.find(gift => String(gift.id) === id)?.buycnt ?? 0;
const isSoldOut = ({ id, maxBuyCount }: Gift): boolean => bought(id) === Number(maxBuyCount);

/** What can be had for the isle once a day, or a few times. */
export class LyBrumeIsleGift extends ViewLayer<typeof ui> {
  /** The free one still waits. */
  static inViewRedPointGift(): boolean {
    // Only the first free gift in the table is looked at. Without an isle, or with the activity
    // not open, there is no dot.
    const free = gifts().find(({ type }) => type === kinds.free);
    return (statics('LyBrumeIsle')?.isActOpen() ?? false) && isleNow() !== undefined && free !== undefined && !isSoldOut(free);
  }

  onViewCreate(): void {
    const { main } = this.parts;
    bringUp(this, main);
    main.parts.list_all.virtual = true;
    this.#list();
    showDeliveries(this);
    // Purchases change the counts from outside this view, so the list is drawn anew with each
    // notice of the activity.
    this.watchActivity(ACTIVITY_ID.BRUMEISLE, () => this.#list());
  }
  override redraw(): void {
    this.#list();
  }
  override onViewDestroy(): void {
    update('LyBrumeIsleLand', { isUpdate: true });
  }

  /** Some gifts only show once another one was bought. What is sold out sinks to the end. */
  #list(): void {
    // `lock` names the gift that has to be bought first: with '5' a gift stays out until gift 5
    // was had once, and '0' means no condition. Filtering makes a new array, so sorting leaves the
    // table's order alone. Sold out counts as 1 and the rest as 0; where the two are equal, the id
    // decides as a number, so that 9 comes before 10.
    const shown = gifts()
      .filter(({ lock }) => lock === '0' || bought(lock) > 0)
      .sort((one, other) => Number(isSoldOut(one)) - Number(isSoldOut(other)) || Number(one.id) - Number(other.id));
    const { list_all } = this.parts.main.parts;
    list_all.itemRenderer = (index, row) => {
      const gift = shown[index];
      if (gift) this.#show(row, gift);
    };
    setFguiGlistDelayNumItems(list_all, shown.length);
  }

  /**
   * The list is virtual, so a cell serves other gifts as it scrolls. Every flag and handler is
   * therefore set each time, also for hidden buttons; one left out would keep the state of the
   * gift shown before.
   */
  #show({ parts }: Row, gift: Gift): void {
    const { list_item, label_des, label_day, btn_go, btn_ad, btn_stone, get, group_rebeatfan } = parts;
    const { type, name, maxBuyCount, energy, bonusesId, num, id } = gift;
    // Energy has its own column and is not among the bonuses, so it is added as an item. The same
    // array is shown once the gift is taken.
    const items = [...getBonuseItemsByBonusesId(bonusesId), ...(energy === '0' ? [] : [valueItem(bonusType.brumeIslePower, energy)])];
    const isOver = isSoldOut(gift);
    listItems(list_item, items);
    label_des.text = name;
    // Shows how many are left: a limit of 3 with 1 bought gives 2.
    label_day.text = stringFormat(texts.STR26, [Number(maxBuyCount) - bought(id)]);
    group_rebeatfan.visible = false;
    get.visible = isOver;
    // Free gifts and those for money share this button, so its title and its click both depend on
    // the type below.
    btn_go.visible = !isOver && (type === kinds.free || type === kinds.money);
    btn_stone.visible = !isOver && type === kinds.jade;
    btn_ad.visible = !isOver && type === kinds.advert;
    PointRedData.getInstance().updateManualPoint(btn_go, type === kinds.free && !isOver);
    btn_go.title = type === kinds.money ? stringFormat(texts.STR29, [priceOf(gift)]) : texts.STR27;
    btn_go.setClick(() => (type === kinds.money ? this.#pay(gift) : this.#take(gift, items)));
    setButtonIcon(btn_stone, bonusType.stone, num);
    btn_stone.setClick(() => this.#take(gift, items));
    // The gift is asked for only in the callback of the advert, not at the click.
    btn_ad.setClick(() => watchAdvert(this, () => this.#take(gift, items)));
  }

  #take({ id }: Gift, bonuseItems: readonly BonuseItem[]): void {
    this.ask('buyFreeGift', { id: ACTIVITY_ID.BRUMEISLE, giftId: Number(id) }, () => showItemReward({ bonuseItems }));
  }

  /**
   * A gift whose pay item is not in the table does nothing here. No reward is shown from this
   * path; the window learns of a purchase through the watched activity.
   */
  #pay({ param }: Gift): void {
    const item = LocaleData.getPayItem(param);
    if (item) payRechargeItem(showMsgTip, item, ACTIVITY_ID.BRUMEISLE);
  }
}

/**
 * The table holds the price in hundredths, so 600 is shown as 6. Being a constant below the class,
 * it can be used there only because `#show` runs after the module has loaded.
 */
const priceOf = ({ param }: Gift): number => Number(LocaleData.getPayItem(param)?.money ?? 0) / 100;

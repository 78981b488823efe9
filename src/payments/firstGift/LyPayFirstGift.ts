/*
 * Shows the gifts for first purchases as tabs of price tiers, with a row for each day of the
 * chosen tier, and answers the red point checks for them. The items are read from GameServerData
 * and grouped again on each call of allTiers, so a redraw sees the current claims. Redrawing has a
 * fixed order: fillFirstPaySets settles the open tiers, the index and a fallback price, and
 * refreshShowView then draws from them. The shown tier is remembered by its price rather than its
 * tab, because tabs vanish once a tier is claimed.
 */
import type { FirstPayItem } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat, TimeToDateStr } from '../../foundation/helpers';
import { LocaleUser } from '../../foundation/LocaleUser';
import { statics } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { listItems, setUIGroupEquip } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { setPayItemButtonName } from '../../shared/ui/prices';
import { payRechargeItem } from '../../shared/ui/purchases';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { bonusType } from '../../vocabulary/constants/items';
import { payGiftType, payType } from '../../vocabulary/constants/payments';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPayFirstGift.ui';

type Tier = readonly FirstPayItem[];
type Row = GComponent<PartsOf<typeof ui>['group_main']['parts']['list_item']['cell']['parts']>;

const texts = StrVal.LYPAY_RECHARGE;
/** How a reward stands, and how its row looks then. */
const state = { waiting: 0, due: 1, claimed: 2 } as const;

const model = () => GameServerData.getInstance();
const today = (): string => TimeToDateStr(model().getServerTime());

/** All tiers, the cheapest first, each with its days in order. */
const allTiers = (): Tier[] => {
  const items = model().getFirstPayItems(3) ?? [];
  // The set leaves one entry for each price, so items costing 600, 9800 and 600 make two tiers,
  // 600 before 9800.
  return [...new Set(items.map(({ money }) => money))]
    .sort((one, other) => one - other)
    .map(price => items.filter(({ money }) => money === price).toSorted((one, other) => one.needDay - other.needDay));
};
/**
 * A missing or empty tier gives NaN, which equals no price, so a search by it finds nothing.
 */
const priceOf = (tier: Tier | undefined): number => Number(tier?.[0]?.money);
/**
 * The first item speaks for its whole tier; a missing tier counts as not bought.
 */
const isBought = (tier: Tier | undefined): boolean => Boolean(tier?.[0]?.hasPay);
const contentsOf = ({ id }: FirstPayItem) => LocaleData.getPayChooseBonuseItemsByGroup(LocaleData.getPayGiftItem(id)?.fixItems ?? '');

/** The gift of the first purchases: each tier brings something at once and something the next day. */
export class LyPayFirstGift extends ViewLayer<typeof ui> {
  static isViewRedPointDay(): boolean {
    return model().getFirstPayItems(1) !== undefined && LocaleUser.getUser(FIELD_SV.PAY_FIRSTGIFTDAY) !== today();
  }
  static isViewRedPointGroup(): boolean {
    return (
      model()
        .getFirstPayItems(1)
        ?.some(item => item.state === state.due) ?? false
    );
  }
  /** Whoever has looked once is not called again that day. */
  static trySaveViewRedPointDay(): void {
    // Stops a second save and a second point update on the same day.
    if (LocaleUser.getUser(FIELD_SV.PAY_FIRSTGIFTDAY) === today()) return;
    // The date is stored before the point is updated, so isViewRedPointDay already answers false
    // by then.
    LocaleUser.saveUser(FIELD_SV.PAY_FIRSTGIFTDAY, today());
    PointRedData.getInstance().updatePointChild(PointRedType.LyPayFirstGiftDay);
  }

  #tiers: readonly Tier[] = [];
  /** A tier keeps its look when cheaper ones are gone. */
  #prices: readonly number[] = [];
  /**
   * Counts within #tiers, the open ones, and not within all tiers, so the same number can mean
   * another tier after a claim.
   */
  #index = 0;
  /** Of the tier that is shown. The last one stays to be seen when everything was claimed. */
  #price = 0;

  onViewCreate(): void {
    const { group_main } = this.parts;
    const { btn_play, btn_pay, list_item, list_group } = group_main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    bringUp(this, group_main);
    btn_play.onClick(playPreview);
    btn_pay.onClick(() => this.#buy());
    // The tier is looked up when a row is drawn, not when the view is created, so the rows follow
    // the selected tab.
    list_item.itemRenderer = (index, row) => {
      const item = this.#shown()[index];
      if (item) this.#showDay(item, row);
    };
    list_group.itemRenderer = (index, tab) => {
      const tier = this.#tiers[index];
      // Prices are held in hundredths: 600 is shown as 6.
      tab.parts.title.text = stringFormat(texts.STR104, [priceOf(tier) / 100]);
      tab.parts.img_paydone.visible = isBought(tier);
      PointRedData.getInstance().updateManualPoint(tab, tier?.some(item => item.state === state.due) ?? false);
    };
    list_group.onClickItem(index => {
      this.#index = index;
      this.refreshShowView();
    });
    this.redraw();
  }
  override redraw(): void {
    this.fillFirstPaySets();
    this.refreshShowView();
  }

  #shown(): Tier {
    // Searches all tiers and not #tiers, since a tier that was fully claimed is no longer among
    // the open ones but may still be on show.
    return allTiers().find(tier => priceOf(tier) === this.#price) ?? [];
  }

  /** A tier is on offer once the one below it was bought, until all of it was claimed. */
  fillFirstPaySets(): void {
    const tiers = allTiers();
    // Filled once and then kept, because the position of a price in it selects the page of c1.
    if (!this.#prices.length) this.#prices = tiers.map(priceOf);
    // With tiers of 600, 3000 and 9800 and only the first one bought, 600 and 3000 are open and
    // 9800 is not. When all of 600 is claimed, 3000 stands alone.
    this.#tiers = tiers.filter(
      (tier, index) => tier.some(item => item.state !== state.claimed) && (index === 0 || isBought(tiers[index - 1])),
    );
    // Keeps the index in range after tiers drop out: index 1 with one tier left becomes 0, and so
    // does any index when none is left.
    this.#index = Math.max(0, Math.min(this.#index, this.#tiers.length - 1));
    // Takes effect only while no price is set, so a view opened after everything was claimed shows
    // the dearest tier.
    this.#price ||= priceOf(tiers.at(-1));
  }

  refreshShowView(): void {
    const { c1, group_speed, group_draw, btn_pay, img_discount, img_paydone, list_item, list_group } = this.parts.group_main.parts;
    const { group_equip, label_drop } = group_draw.parts;
    const tier = this.#tiers[this.#index];
    // Without an open tier the former price stays, and with it the content on show.
    if (tier) this.#price = priceOf(tier);
    const shown = this.#shown();
    const offer = LocaleData.getPayGiftItem(shown[0]?.id ?? 0);
    c1.selectedIndex = this.#prices.indexOf(this.#price);
    group_speed.visible = this.#price === this.#prices[0];
    setFguiGlistDelayNumItems(list_item, shown.length);
    list_group.numItems = this.#tiers.length;
    list_group.visible = this.#tiers.length > 1;
    list_group.selectedIndex = this.#index;
    btn_pay.visible = img_discount.visible = !isBought(shown);
    img_paydone.visible = isBought(shown);
    if (offer) setPayItemButtonName(btn_pay, offer, true);
    label_drop.text = offer?.desc ?? '';
    // The last piece of equipment in the order of days is the one pictured.
    const equip = shown.flatMap(contentsOf).findLast(({ type }) => type === bonusType.equip);
    group_equip.visible = equip !== undefined;
    if (equip) setUIGroupEquip(equip.proto.id, group_equip);
  }

  #showDay(item: FirstPayItem, { parts }: Row): void {
    const { c1, label_day, label_level, label_lock, list_item, btn_take } = parts;
    const items = contentsOf(item);
    const level = LocaleData.getPayGiftItem(item.id)?.takeLevel;
    // An unpaid item counts as waiting whatever its own state says, which keeps the button and its
    // red point away until the purchase.
    const now = item.hasPay ? item.state : state.waiting;
    label_day.text = stringFormat(texts.STR101, [item.needDay]);
    label_level.text = level ? stringFormat(texts.STR103, [level]) : '';
    listItems(list_item, items);
    // The state doubles as the page number: 0 waiting, 1 ready, 2 taken, so both orders must stay
    // alike.
    c1.selectedIndex = now;
    label_lock.text = item.hasPay ? texts.STR112 : texts.STR111;
    PointRedData.getInstance().updateManualPoint(btn_take, now === state.due);
    btn_take.setClick(() => this.ask('takeFirstPayBonuses', { id: item.id }));
  }

  #buy(): void {
    // Resolved at the tap, so the purchase is for the tier on show at that moment.
    const offer = LocaleData.getPayGiftItem(this.#shown()[0]?.id ?? 0);
    if (offer) payRechargeItem(showMsgTip, offer, payType.gift, payGiftType.first);
  }
}

/** A pet shows what it can do. */
const playPreview = (): void => {
  const battles = statics('LyBattleMain');
  battles?.showVirtualBattle(battles.createrBattleResultOneRound('1010', '1400101', '14001'), BATTLE_TYPE.PLAYVIRTUAL, undefined, true);
};

/*
 * Offers the siege packs, which are free or cost money, jade or the watching of an advert. What is
 * left of a pack is its limit less the count in the player's gift log, and this decides its place
 * in the list, its button and the red point. Free, jade and advert packs are taken by a request
 * whose reply shows the reward; money packs go through the payment, and their reward is shown when
 * the log is seen to have grown.
 */
import type { GiftLog } from '#generated/messages';
import type { Sections } from '#generated/tables';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { watchAdvert } from '../../shared/ui/adverts';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { setButtonIcon } from '../../shared/ui/prices';
import { payRechargeItem } from '../../shared/ui/purchases';
import { ViewLayer } from '../../shared/ViewLayer';
import { showBought } from '../../state/bought';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { isGoingOn, rewardsOf, siege, texts } from './event';
import type ui from './LyGrabCityGift.ui';

type Pack = Sections['Activities.707.gift'];
type Row = GComponent<PartsOf<typeof ui>['main']['parts']['list_all']['cell']['parts']>;

/** What a pack asks for. */
const kind = { free: '1', money: '2', jade: '3', advert: '4' } as const;

const packs = (): readonly Pack[] => LocaleData.getRows('Activities.707.gift');
const log = (): readonly GiftLog[] => siege()?.playerInfo.giftLog ?? [];
/**
 * Table ids are strings and log ids are numbers, hence the conversion. A pack without an entry
 * counts as 0; passing an older log as `taken` gives the count of that time.
 */
const takenOf = (id: string, taken = log()): number => taken.find(entry => entry.id === Number(id))?.num ?? 0;
const leftOf = ({ id, maxBuyCount }: Pack): number => Number(maxBuyCount) - takenOf(id);

/** Packs for the siege. Some are offered only to who has had another one today. */
export class LyGrabCityGift extends ViewLayer<typeof ui> {
  /** What had been taken when the list was last drawn. */
  #taken: readonly GiftLog[] = [];

  static inViewRedPointGift(): boolean {
    if (!isGoingOn()) return false;
    const free = packs().find(({ type }) => type === kind.free);
    return free !== undefined && leftOf(free) > 0;
  }

  onViewCreate(): void {
    bringUp(this, this.parts.main);
    // A pack counts as bought when its number has risen since the last drawing, for example from 1
    // to 2. A number that stays or falls back to 0 announces nothing.
    this.registerRequest(() => {
      // Tokens won elsewhere and the packs of a new day are told in the same way.
      const bought = packs().filter(({ id }) => takenOf(id) > takenOf(id, this.#taken));
      // Has to follow the comparison: `redraw` puts the current log into `#taken`, after which no
      // pack would look new.
      this.redraw();
      if (bought.length) showBought(bought.flatMap(rewardsOf));
    }, 'siegeOnPayMoney');
    this.redraw();
  }

  override redraw(): void {
    this.#taken = log();
    const { list_all } = this.parts.main.parts;
    // A `lock` of '0' means no condition; otherwise it is the id of the pack that must have been
    // taken first. Packs with nothing left go to the end, and within both groups the ids count as
    // numbers: with 1 used up, 1, 2, 10 become 2, 10, 1.
    const offered = packs()
      .filter(({ lock }) => lock === '0' || takenOf(lock) > 0)
      .sort((one, other) => Number(leftOf(one) <= 0) - Number(leftOf(other) <= 0) || Number(one.id) - Number(other.id));
    list_all.itemRenderer = (index, row) => {
      const pack = offered[index];
      if (pack) this.#show(row, pack);
    };
    setFguiGlistDelayNumItems(list_all, offered.length);
  }

  #show({ parts }: Row, pack: Pack): void {
    const { btn_go, btn_stone, btn_ad, get } = parts;
    const left = leftOf(pack);
    parts.label_des.text = pack.name;
    parts.label_day.text = stringFormat(texts.STR71, [left]);
    listItems(parts.list_item, rewardsOf(pack));
    // Four kinds share three buttons, as `btn_go` serves both free and money packs. With nothing
    // left all three are hidden and only the `get` seal remains.
    btn_go.visible = left > 0 && (pack.type === kind.free || pack.type === kind.money);
    btn_stone.visible = left > 0 && pack.type === kind.jade;
    btn_ad.visible = left > 0 && pack.type === kind.advert;
    get.visible = left <= 0;
    setButtonIcon(btn_stone, bonusType.stone, pack.param);
    btn_stone.setClick(() => this.#take(pack));
    // The pack is requested from the callback of the advert, not by the click itself.
    btn_ad.setClick(() => watchAdvert(this, () => this.#take(pack)));
    this.#offer(btn_go, pack);
  }

  /** For nothing, or for money. */
  #offer(button: Row['parts']['btn_go'], pack: Pack): void {
    const isFree = pack.type === kind.free;
    const item = isFree ? undefined : LocaleData.getPayItem(pack.param);
    // The money of a pay item is divided by 100 for display, so 600 reads as 6.
    button.title = isFree ? texts.STR72 : stringFormat(texts.STR73, [Number(item?.money) / 100]);
    // A money pack sends no `siegeGift` request from here. A click does nothing if its pay item
    // was not found.
    button.setClick(() => {
      if (isFree) this.#take(pack);
      else if (item) payRechargeItem(showMsgTip, item, item.type, item.value);
    });
    PointRedData.getInstance().updateManualPoint(button, isFree && leftOf(pack) > 0);
  }

  #take(pack: Pack): void {
    this.ask('siegeGift', { id: pack.id }, () => {
      this.redraw();
      showItemReward({ bonuseItems: rewardsOf(pack) });
    });
  }
}

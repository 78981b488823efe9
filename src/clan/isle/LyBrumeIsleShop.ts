/*
 * Lets the player leaf through the merchants met in the mist, pick one of the gifts each offers,
 * and pay for it. A push of the activity leads to redraw, which reads the visits anew, and from
 * there control runs down through #show for the merchant and #choose for the gift. The two chosen
 * places live in fields, so a redraw can return to them. A timer renews the countdown every
 * second, and the screen closes itself once no visit is left.
 */
import type { IsleGift, MerchantVisit } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import { showMsgTip } from '../../foundation/flow';
import { splitTimeString, stringFormat } from '../../foundation/helpers';
import { update } from '../../foundation/views';
import { SpineRoldMountPlayer } from '../../shared/SpineRoldMountPlayer';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { setPayItemButtonName } from '../../shared/ui/prices';
import { payRechargeItem } from '../../shared/ui/purchases';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import { isleNow, showDeliveries } from './isle';
import type ui from './LyBrumeIsleShop.ui';

const texts = StrVal.LYPAY_ACTIVITYS;

const offerOf = ({ id, buycnt }: IsleGift) => {
  const row = LocaleData.getBrumeIslePayGift(id);
  // With a maxBuyCount of 3, a buycnt of 2 still leaves one to buy, and 3 makes the offer over.
  return { row, price: LocaleData.getPayItem(row?.param), isOver: buycnt >= Number(row?.maxBuyCount) };
};

/** Merchants whom the player has met in the mist. Each stays for a while. */
export class LyBrumeIsleShop extends ViewLayer<typeof ui> {
  #visits: readonly MerchantVisit[] = [];
  /**
   * Places in #visits and in that visit's giftArr, not ids; after a push the same place may hold
   * another merchant.
   */
  #visit = 0;
  #offer = 0;
  #merchant!: SpineRoldMountPlayer;

  onViewCreate(): void {
    const { group_main } = this.parts;
    const { btn_arrowbigL, btn_arrowbigR, btn_pay, group_spine_ram } = group_main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    bringUp(this, group_main);
    // Must exist before the first redraw, because #choose loads the merchant's figure through it.
    this.#merchant = new SpineRoldMountPlayer(group_spine_ram);
    btn_arrowbigL.onClick(() => this.#turn(-1));
    btn_arrowbigR.onClick(() => this.#turn(1));
    btn_pay.onClick(() => this.#pay());
    showDeliveries(this);
    this.watchActivity(ACTIVITY_ID.BRUMEISLE, () => this.redraw());
    this.setInterval(() => this.#tick(), 1000);
    this.redraw();
  }
  override onViewDestroy(): void {
    update('LyBrumeIsleLand', { isUpdate: true });
  }

  override redraw(): void {
    const { group_point, btn_arrowbigL, btn_arrowbigR } = this.parts.group_main.parts;
    const { list_point } = group_point.parts;
    this.#visits = isleNow()?.specialBusines ?? [];
    if (!this.#visits.length) {
      // Also reached on opening, when no merchant is there at all.
      this.close();
      return;
    }
    const hasMore = this.#visits.length > 1;
    for (const part of [group_point, btn_arrowbigL, btn_arrowbigR]) part.visible = hasMore;
    list_point.itemRenderer = (index, dot) => dot.setClick(() => this.#show(index));
    list_point.numItems = this.#visits.length;
    // If the last of three visits has gone, place 2 becomes 1.
    this.#show(Math.min(this.#visit, this.#visits.length - 1));
  }

  #turn(by: number): void {
    // Adding the length keeps the remainder from going negative: of three visits, -1 from place 0
    // gives 2, and +1 from place 2 gives 0.
    this.#show((this.#visit + by + this.#visits.length) % this.#visits.length);
  }

  #show(place: number): void {
    this.#visit = place;
    const { group_point, list_group } = this.parts.group_main.parts;
    const gifts = this.#visits[place]?.giftArr ?? [];
    group_point.parts.list_point.selectedIndex = place;
    list_group.itemRenderer = (index, tab) => {
      const gift = gifts[index];
      const offer = gift && offerOf(gift);
      // The table's money is in hundredths: 6800 is shown as 68.
      const price = stringFormat(StrVal.LYPAY_RECHARGE.STR3, [Number(offer?.price?.money ?? 0) / 100]);
      tab.parts.title.text = offer?.isOver ? texts.STR102 : price;
      tab.setClick(() => this.#choose(index));
    };
    list_group.numItems = gifts.length;
    this.#choose(Math.min(this.#offer, gifts.length - 1));
    // Sets the countdown for this merchant at once instead of at the next tick.
    this.#tick();
  }

  #choose(place: number): void {
    this.#offer = place;
    const { list_group, list_item, btn_pay, group_spine_ram } = this.parts.group_main.parts;
    const gift = this.#visits[this.#visit]?.giftArr[place];
    if (!gift) return;
    const { row, price, isOver } = offerOf(gift);
    list_group.selectedIndex = place;
    const rewards = getBonuseItemsByBonusesId(row?.bonusesId ?? '');
    listItems(list_item, rewards);
    // Four values parted by commas: 'm1,0.8,140,200' loads m1 at a scale of 0.8 and places it at
    // 140, 200.
    const [model, scale, x, y] = (gift.background ?? '').split(',');
    this.#merchant.loadSpineRole(model || null);
    if (scale) group_spine_ram.setScale(Number(scale));
    if (x) group_spine_ram.x = Number(x);
    if (y) group_spine_ram.y = Number(y);
    if (price) setPayItemButtonName(btn_pay, price);
    // A gift that is bought up can still be looked at, but not paid for.
    btn_pay.enabled = !isOver;
  }

  #tick(): void {
    const left = (this.#visits[this.#visit]?.time ?? 0) - GameServerData.getInstance().getServerTime();
    this.parts.group_main.parts.label_time.text = stringFormat(texts.STR101, [splitTimeString(left)]);
  }

  #pay(): void {
    const gift = this.#visits[this.#visit]?.giftArr[this.#offer];
    const price = gift && offerOf(gift).price;
    // The payment carries the place of the visit along with the price.
    if (price) payRechargeItem(showMsgTip, price, ACTIVITY_ID.BRUMEISLE, undefined, undefined, this.#visit);
  }
}

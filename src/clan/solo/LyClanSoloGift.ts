/*
 * Shows the packs on offer and sells each in the way its type asks for. Every redraw works out
 * anew, from the gift table and the purchases counted in contest(), which packs are offered and
 * how many are left. Free, jade and advert packs share one request, whose answer redraws the list
 * and shows the reward. Packs for money go through payRechargeItem instead, and their result
 * arrives as the separate message onClanSoloPayGift.
 */
import type { ClanSoloGift } from '#generated/tables';
import { confirm, showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { watchAdvert } from '../../shared/ui/adverts';
import { bringUp } from '../../shared/ui/animations';
import { getItemIconUrl, listItems } from '../../shared/ui/cells';
import { setButtonIcon, setPayItemRebateComp } from '../../shared/ui/prices';
import { payRechargeItem } from '../../shared/ui/purchases';
import { ViewLayer } from '../../shared/ViewLayer';
import { getRebateBonuseItems } from '../../state/bought';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId, showBonusesResult, showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import type ui from './LyClanSoloGift.ui';
import { contest, texts } from './solo';

type Row = GComponent<PartsOf<typeof ui>['main']['parts']['list_gift']['cell']['parts']>;

/** Free or for jade, or for an advert; the others cost money. */
const forJade = '1';
const forAdvert = '3';

/**
 * A free pack has the same type as a jade pack and is told apart by its missing param, which
 * otherwise holds the price.
 */
const isFree = ({ type, param }: ClanSoloGift): boolean => type === forJade && !param;
/**
 * Table ids are text while cfgId is a number, hence the conversion. No contest, or no entry for
 * the pack, counts as nothing bought.
 */
const boughtOf = (id: string): number => contest()?.clanSoloBuyGift.find(({ cfgId }) => cfgId === Number(id))?.count ?? 0;
/**
 * A limit of 4 with 1 bought leaves 3. Zero and anything below it both count as sold out in #show.
 */
const leftOf = ({ id, dailyLimit }: ClanSoloGift): number => Number(dailyLimit) - boughtOf(id);

/** Packs for those who fight. Some are offered only to who has bought another one today. */
export class LyClanSoloGift extends ViewLayer<typeof ui> {
  static isViewRedPointGift(): boolean {
    // The contest has to be asked for first: without one boughtOf gives 0, and a free pack would
    // look as if it were still to be had.
    return contest() !== undefined && LocaleData.getRows('ClanSolo.gift').some(gift => isFree(gift) && leftOf(gift) > 0);
  }

  onViewCreate(): void {
    const { main } = this.parts;
    bringUp(this, main);
    main.parts.list_gift.virtual = true;
    // A purchase for money ends here and not in the click handler, so the redraw and the reward
    // have to be done here as well.
    this.registerRequest(({ bonusesResult }) => {
      this.redraw();
      const bonuseString = GameServerData.getInstance().bonusesResultsToString([bonusesResult]);
      showItemReward({ bonuseString, rebateBonuseItems: getRebateBonuseItems() });
    }, 'onClanSoloPayGift');
    this.redraw();
  }
  override onViewReconnect(): boolean {
    this.ask('clanSoloGetInfo', {}, () => this.redraw());
    return true;
  }

  override redraw(): void {
    const { list_gift } = this.parts.main.parts;
    // Lock is '0' for a pack open to all, otherwise the id of another pack. With lock '3' the pack
    // stays out of the list until boughtOf('3') is at least 1, and the next redraw brings it in.
    const offered = LocaleData.getRows('ClanSolo.gift').filter(({ lock }) => lock === '0' || boughtOf(lock) > 0);
    // Set before numItems, because the rows drawn for the new count must come from this offered
    // array and not from the one of the redraw before.
    list_gift.itemRenderer = (index, row) => {
      const gift = offered[index];
      if (gift) this.#show(row, gift);
    };
    list_gift.numItems = offered.length;
  }

  #show({ parts }: Row, gift: ClanSoloGift): void {
    const { label_des, label_day, group_rebeatfan, list_item, btn_go, get } = parts;
    const left = leftOf(gift);
    const items = getBonuseItemsByBonusesId(gift.bonusesId);
    label_des.text = gift.name;
    label_day.text = stringFormat(texts.STR14, [left]);
    listItems(list_item, items);
    PointRedData.getInstance().updateManualPoint(btn_go, isFree(gift));
    btn_go.visible = left > 0;
    get.visible = left <= 0;
    // A virtual list uses its rows again, so a badge left over from a money pack has to be hidden
    // first. #offerForMoney brings it back where it belongs.
    group_rebeatfan.visible = false;
    if (gift.type === forJade || gift.type === forAdvert) this.#offerForLess(btn_go, gift);
    else this.#offerForMoney(parts, gift);
  }

  #offerForLess(button: Row['parts']['btn_go'], gift: ClanSoloGift): void {
    // Shared by all three ways below: run at once for a free pack, after the question for a jade
    // pack, and handed to watchAdvert for an advert pack.
    const buy = () =>
      this.ask('clanSoloGiftBuy', { giftId: Number(gift.id) }, ({ bonusesResult }) => {
        this.redraw();
        showBonusesResult(bonusesResult);
      });
    if (gift.type === forAdvert) {
      setButtonIcon(button, null, texts.STR59).setClick(() => watchAdvert(this, buy));
      button.parts.loader_icon.url = 'ui://CCommon/icon_watch video';
    } else if (isFree(gift)) setButtonIcon(button, null, texts.STR99).setClick(buy);
    else {
      const question = stringFormat(texts.STR103, [gift.param, getItemIconUrl(bonusType.stone)]);
      setButtonIcon(button, bonusType.stone, gift.param).setClick(() => confirm(question, buy));
    }
  }

  #offerForMoney({ btn_go, group_rebeatfan }: Row['parts'], gift: ClanSoloGift): void {
    const item = LocaleData.getPayItem(gift.param);
    if (!item) return;
    // Money is counted in hundredths: 600 is shown as 6.
    setButtonIcon(btn_go, null, stringFormat(texts.STR35, [Number(item.money) / 100]));
    // Relies on #show having set btn_go.visible already, so a pack that is sold out gets no badge.
    if (btn_go.visible) setPayItemRebateComp(group_rebeatfan, item);
    btn_go.setClick(() => payRechargeItem(showMsgTip, item, item.type, item.value));
  }
}

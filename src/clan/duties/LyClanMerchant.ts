/*
 * Shows the merchant's bundle, the price the clan has bargained so far and the members who took
 * part. The player's own merchantStatus drives the view: it picks the spoken line and the button
 * title, and decides whether a click bargains or buys. Both requests end in redraw, which reads
 * the clan's state afresh and passes it on to the speech and the list.
 */
import type { ClanMember } from '#generated/messages';
import { confirm } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import { setUIGroupItem } from '../../shared/ui/cells';
import { showSpine } from '../../shared/ui/effects';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { type BonuseItem, goodOf, showItemReward } from '../../state/rewards';
import { bundleOf } from '../../tables/clanMerchant';
import { single } from '../../tables/find';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { ownClan, texts } from '../clans';
import type ui from './LyClanMerchant.ui';

/** What a member has done with the merchant so far. */
const status = { none: 0, bargained: 1, bought: 2 } as const;

/** The bundle that she offers. */
const goodsNow = (): BonuseItem[] => {
  // Without a matching merchant row the bundle is empty, so callers get a list in either case.
  const row = single(LocaleData.getClanMerchantById(ownClan().clanInfo?.merchantId));
  return row ? bundleOf(row).map(({ id, count }) => goodOf(id, count)) : [];
};

/** A travelling merchant, with whom the whole clan bargains for one price. */
export class LyClanMerchant extends ViewLayer<typeof ui> {
  static isViewRedPoint(): boolean {
    const model = GameServerData.getInstance();
    const { clanInfo, myselfInfo } = ownClan();
    const isHere = (clanInfo?.merchantTime ?? 0) > model.getServerTime();
    return model.isActivationSys(SYSYTEM_ID.clan) && model.isClanHas() && isHere && myselfInfo?.merchantStatus === status.none;
  }

  /**
   * The animation last asked for, kept so that a redraw with the same mood does not start it
   * again. It is empty at first, so the first named animation is played.
   */
  #animation = '';

  onViewCreate(): void {
    const { btn_close, btn_close1, btn_calnPopup2, label_merchantStone, btn_clanMerchantBargain } = this.parts;
    btn_close.onClick(() => this.close());
    btn_close1.onClick(() => this.close());
    btn_calnPopup2.onClick(() => open('LyClanPopup', { tispType: 2 }));
    btn_clanMerchantBargain.onClick(() => this.#trade());
    label_merchantStone.text = LocaleData.getClanRoot().merchantStone;
    this.redraw();
  }

  override redraw(): void {
    const { clanInfo, myselfInfo, clanMember = [] } = ownClan();
    // Without clan or player data the view stays as it was, since price and status are both needed
    // below.
    if (!clanInfo || !myselfInfo) return;
    const { group_goods1, group_goods2, group_goods3, group_goods4, label_merchantPrice, label_bargainNumber, label_coinBargain } =
      this.parts;
    const { merchantPrice, number } = clanInfo;
    const goods = goodsNow();
    // The loop goes over the four cells, not the goods: a bundle of three hands undefined to the
    // last cell, and a fifth item would have no place.
    for (const [index, cell] of [group_goods1, group_goods2, group_goods3, group_goods4].entries()) setUIGroupItem(goods[index], cell);
    // Anyone past the first step counts, so members who have already bought stay in the list. The
    // largest bargain comes first.
    const bargainers = clanMember
      .filter(({ merchantStatus }) => merchantStatus !== status.none)
      .sort((one, other) => other.bargainPrice - one.bargainPrice);
    label_merchantPrice.text = `${merchantPrice}`;
    label_bargainNumber.text = stringFormat(texts.STR12, [bargainers.length, number, '']);
    // The total saved is the difference from the starting price: 3000 less a current price of 2400
    // gives 600.
    label_coinBargain.text = `${Number(LocaleData.getClanRoot().merchantStone) - merchantPrice}`;
    this.#speak(merchantPrice, myselfInfo.merchantStatus);
    this.#list(bargainers);
  }

  /** What she says, and how she bears it, depends on the price. */
  #speak(price: number, own: number): void {
    const { loader_spine, label_dec, btn_clanMerchantBargain } = this.parts;
    // A price that no dialogue covers falls back to the first row of the table.
    const line = LocaleData.getClanDialogueByPrice(price) ?? LocaleData.getRows('Clan.dialogue')[0];
    if (line && line.spine !== this.#animation) showSpine(loader_spine, 'cj_kanjiashangren', { animation: line.spine });
    this.#animation = line?.spine ?? '';
    // The status value is used as an index here and for the title: 0 takes the first line, 1 the
    // second and 2 the third. The order of these arrays must therefore follow the numbers in
    // status.
    label_dec.text = [line?.dialogue1, line?.dialogue2, line?.dialogue3][own] ?? '';
    btn_clanMerchantBargain.title = [texts.STR64, texts.STR65, texts.STR66][own] ?? texts.STR104;
    btn_clanMerchantBargain.enabled = own !== status.bought;
  }

  #list(bargainers: readonly ClanMember[]): void {
    const { list_merchantStatus } = this.parts;
    list_merchantStatus.itemRenderer = (index, { parts }) => {
      const member = bargainers[index];
      parts.label_name.text = `${index + 1}.${member?.playerInfo.name ?? ''}`;
      parts.label_bargainPrice.text = `${member?.bargainPrice}`;
      parts.group_status.visible = member?.merchantStatus === status.bought;
    };
    list_merchantStatus.numItems = bargainers.length;
  }

  #trade(): void {
    const { clanInfo, myselfInfo } = ownClan();
    // One button serves both steps. The first click sends the bargain at once, while a later one
    // asks for confirmation before buying; after the purchase #speak disables the button.
    if (myselfInfo?.merchantStatus === status.none) {
      this.ask('clanMerchantBargain', {}, () => this.redraw());
      return;
    }
    const buy = () =>
      this.ask('clanMerchantBuy', {}, () => {
        // The reply is not read; the goods shown come from the table row of the merchant the clan
        // has at that moment.
        showItemReward({ bonuseItems: goodsNow() });
        this.redraw();
      });
    confirm(stringFormat(texts.STR28, [clanInfo?.merchantPrice, 'ui://CCommon/Props-yubi']), buy);
  }
}

import type { Item } from '#generated/messages';
import type { EliteMonsterItems, GoldFingerAbility } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { playCommonGroupAni } from '../../foundation/ui/animations';
import { setUIGroupItem } from '../../foundation/ui/cells';
import { showMsgTip } from '../../foundation/ui/flow';
import { setFguiGlistDelayNumItems } from '../../foundation/ui/lists';
import { getBonuseItem, showBonusesResult } from '../../foundation/ui/rewards';
import { ViewLayer } from '../../foundation/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { bonusType } from '../../vocabulary/constants/items';
import { StrVal } from '../../vocabulary/StrVal';
import { Amount, Exchange, turnTo } from './exchange';
import type ui from './LyGoldFingerEliteSel.ui';
import { usesLeft } from './marvels';

const texts = StrVal.LYGOLDFINGER;
const fragment = (protoId: number | string, count: number) => getBonuseItem(bonusType.item, undefined, protoId, count);
const nothing = (): void => {};

/** Fragments of one retainer become those of another. */
export class LyGoldFingerEliteSel extends ViewLayer<typeof ui> {
  #ability!: GoldFingerAbility;
  #exchange!: Exchange<Item, EliteMonsterItems>;
  #amount!: Amount;
  #owned: readonly Item[] = [];

  onViewCreate({ levelItem }: { readonly levelItem: GoldFingerAbility }): void {
    this.#ability = levelItem;
    this.#exchange = new Exchange(levelItem);
    this.#owned = GameServerData.getInstance().getEliteItemInstsByQuality(this.#exchange.quality);
    const { btn_back, group_main, group_main2, group_main3 } = this.parts;
    playCommonGroupAni(group_main);
    btn_back.onClick(() => this.close());
    for (const page of [group_main, group_main2, group_main3]) page.parts.btn_close.onClick(() => this.close());
    this.#amount = new Amount(group_main.parts);
    this.#buildOwned();
    group_main2.parts.btn_comfirm.title = StrVal.COMMON.STR33;
    group_main2.parts.btn_comfirm.onClick(() => this.#trade());
  }

  // ---- what is given

  #buildOwned(): void {
    const { list_item, group_empty, btn_comfirm } = this.parts.group_main.parts;
    const [first] = this.#owned;
    group_empty.visible = !first;
    group_empty.parts.label_empty.text = texts.STR305;
    btn_comfirm.title = StrVal.COMMON.STR33;
    btn_comfirm.enabled = first !== undefined;
    btn_comfirm.onClick(() => this.#showExchange());
    list_item.itemRenderer = (index, { parts }) => {
      const own = this.#owned[index];
      if (!own) return;
      const item = fragment(own.protoId, own.count);
      parts.label_name.text = item.name;
      setUIGroupItem(item, parts.group_item, nothing, true);
      parts.btn_frame.selected = own === this.#exchange.own;
      parts.btn_frame.setClick(() => {
        this.#take(own);
        list_item.numItems = this.#owned.length;
      });
    };
    if (first) this.#take(first);
    setFguiGlistDelayNumItems(list_item, this.#owned.length);
  }

  #take(own: Item): void {
    this.#exchange.own = own;
    this.#amount.limit(Math.min(own.count, Math.max(1, usesLeft(this.#ability))));
  }

  // ---- what becomes of it

  #showExchange(): void {
    const { label_count, label_name, group_item, label_name2, group_item2 } = this.parts.group_main2.parts;
    const { own, wish, isRandom } = this.#exchange;
    if (!own) return;
    turnTo(this.parts, 'group_main2');
    label_count.text = stringFormat(texts.STR301, [usesLeft(this.#ability)]);
    const given = fragment(own.protoId, this.#amount.count);
    label_name.text = given.name;
    setUIGroupItem(given, group_item, () => turnTo(this.parts, 'group_main'), true);
    const wished = wish && fragment(wish.id, this.#amount.count);
    label_name2.text = isRandom ? texts.STR302 : (wished?.name ?? texts.STR303);
    setUIGroupItem(wished ?? given, group_item2, isRandom ? nothing : () => this.#showWishes(), true);
    if (!wished) group_item2.parts.loader_icon.url = `ui://LyGoldFinger/${isRandom ? 'frame_suipianwenhao' : 'frame_jiahao'}`;
  }

  #showWishes(): void {
    const { list_item } = this.parts.group_main3.parts;
    const kinds = LocaleData.getEliteMonsterDebProtosByQuality(this.#exchange.quality, this.#exchange.own?.protoId);
    turnTo(this.parts, 'group_main3');
    list_item.itemRenderer = (index, { parts }) => {
      const kind = kinds[index];
      if (!kind) return;
      parts.label_name.text = kind.name;
      setUIGroupItem(
        fragment(kind.id, 0),
        parts.group_item,
        () => {
          this.#exchange.wish = kind;
          this.#showExchange();
        },
        true,
      );
    };
    list_item.numItems = kinds.length;
  }

  #trade(): void {
    const { own, wish, isReady } = this.#exchange;
    if (!own || !isReady) {
      showMsgTip(texts.STR304);
      return;
    }
    this.ask('exchangeDebris', { id: own.id, protoId: wish?.id, count: this.#amount.count }, ({ itemInserts }) => {
      showBonusesResult({ inserts: itemInserts });
      this.close();
    });
  }
}

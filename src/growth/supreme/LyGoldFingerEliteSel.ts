/*
 * Leads the player through an exchange of fragments on three pages held in one view. The first
 * offers the owned fragments of the quality in question, the second sets what is given beside what
 * is wished for, and the third lists the kinds to wish for. The choices live in the shared
 * FragmentExchange, so turning between pages keeps them. Confirming on the second page sends the
 * request, and its answer shows the gains and closes the view.
 */
import type { EliteMonsterItems, GoldFingerAbility } from '#generated/tables';
import { showMsgTip } from '../../foundation/flow';
import { setUIGroupItem } from '../../shared/ui/cells';
import { fitSheet } from '../../shared/ui/lists';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItem, showBonusesResult } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { StrVal } from '../../vocabulary/StrVal';
import { FragmentExchange, openPages, turnTo, UseView } from './exchange';
import type ui from './LyGoldFingerEliteSel.ui';

const texts = StrVal.LYGOLDFINGER;
const fragment = (protoId: number | string, count: number) => getBonuseItem(bonusType.item, undefined, protoId, count);
/**
 * Given as the click handler to cells that should not react.
 */
const nothing = (): void => {};

/** Fragments of one retainer become those of another. */
export class LyGoldFingerEliteSel extends UseView<typeof ui> {
  #exchange!: FragmentExchange<EliteMonsterItems>;

  onViewCreate({ levelItem }: { readonly levelItem: GoldFingerAbility }): void {
    openPages(this);
    const { group_main, group_main2 } = this.parts;
    group_main.parts.btn_comfirm.onClick(() => this.#showExchange());
    group_main2.parts.btn_comfirm.onClick(() => this.#trade());
    this.#exchange = new FragmentExchange(levelItem, group_main.parts);
    const owned = GameServerData.getInstance().getEliteItemInstsByQuality(this.#exchange.quality);
    this.#exchange.offer(group_main.parts, owned, ({ parts }, own) => {
      const item = fragment(own.protoId, own.count);
      parts.label_name.text = item.name;
      setUIGroupItem(item, parts.group_item, nothing, true);
      return parts.btn_frame;
    });
  }

  #showExchange(): void {
    const { label_count, label_name, group_item, label_name2, group_item2 } = this.parts.group_main2.parts;
    const { own, wish, isRandom, count, usesText } = this.#exchange;
    // Without a chosen fragment the first page simply stays.
    if (!own) return;
    turnTo(this.parts, 'group_main2');
    label_count.text = usesText;
    const given = fragment(own.protoId, count);
    label_name.text = given.name;
    setUIGroupItem(given, group_item, () => turnTo(this.parts, 'group_main'), true);
    const wished = wish && fragment(wish.id, count);
    label_name2.text = isRandom ? texts.STR302 : (wished?.name ?? texts.STR303);
    // While there is no wish, the given fragment fills the cell and its icon is replaced just
    // below; that has to come second, or the cell's own icon could cover it. A random exchange
    // leaves nothing to choose, so a click does nothing.
    setUIGroupItem(wished ?? given, group_item2, isRandom ? nothing : () => this.#showWishes(), true);
    if (!wished) group_item2.parts.loader_icon.url = `ui://LyGoldFinger/${isRandom ? 'frame_suipianwenhao' : 'frame_jiahao'}`;
  }

  #showWishes(): void {
    const { list_item } = this.parts.group_main3.parts;
    const kinds = LocaleData.getEliteMonsterDebProtosByQuality(this.#exchange.quality, this.#exchange.own?.protoId);
    turnTo(this.parts, 'group_main3');
    // Set anew on each visit, so that the renderer works with the kinds fetched just now.
    list_item.itemRenderer = (index, { parts }) => {
      const kind = kinds[index];
      if (!kind) return;
      parts.label_name.text = kind.name;
      setUIGroupItem(
        fragment(kind.id, 0),
        parts.group_item,
        () => {
          // The wish is stored before the second page is drawn again, because #showExchange reads
          // it from there.
          this.#exchange.wish = kind;
          this.#showExchange();
        },
        true,
      );
    };
    list_item.numItems = kinds.length;
    fitSheet(list_item);
  }

  #trade(): void {
    const { own, wish, isReady, count } = this.#exchange;
    if (!own || !isReady) {
      showMsgTip(texts.STR304);
      return;
    }
    // When no wish is set, protoId goes out as undefined.
    this.ask('exchangeDebris', { id: own.id, protoId: wish?.id, count }, ({ itemInserts }) => {
      showBonusesResult({ inserts: itemInserts });
      this.close();
    });
  }
}

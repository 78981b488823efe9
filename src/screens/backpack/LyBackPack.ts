/*
 * Shows what the player carries on one page and the recipes on another, both in the same list.
 * `redraw` fetches and sorts the items, then `#show` picks the page from `c1` and gives the list
 * its renderer and count; switching tabs runs `#show` alone and keeps the sorted items. Tapping a
 * usable item remembers its place before a dialogue opens, so that the redraw on coming back to
 * the front can scroll there.
 */
import type { ItemMergeItem } from '#generated/tables';
import { AudioManager } from '../../foundation/AudioManager';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { ownedCount } from '../../shared/popups/tip';
import { setUIGroupItem } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { Item } from '../../state/model/records';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItem } from '../../state/rewards';
import { bonusType, itemtype } from '../../vocabulary/constants/items';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { PointRedType } from '../../vocabulary/PointRedType';
import { type ChestParams, MAX_OPEN_CHEST } from './chests';
import type ui from './LyBackPack.ui';

type Cell = GComponent<PartsOf<typeof ui>['list_item']['cell']['parts']>;

const itemsPage = 0;
/** What the dialogue of the settings asks for. */
const rename = 1;

/** What a tap on a usable thing does, by its kind. Other kinds are used elsewhere. */
const uses = new Map<string | undefined, (chest: ChestParams) => void>([
  [itemtype.randomChest, chest => open('LyBagRandom', chest)],
  [itemtype.chooseChest, chest => open('LyBagChoose', chest)],
  [itemtype.rename, () => open('LySettingMsgBox', { type: rename })],
]);

/**
 * Having exactly the needed count is enough, and an item without a count is taken as 0. The need
 * is turned into a number first, so the two are not compared as text.
 */
const canMerge = ({ itemId, count }: ItemMergeItem): boolean => (GameServerData.getInstance().getItemCount(itemId) ?? 0) >= Number(count);

const canUse = ({ proto }: Item): boolean => proto?.canUse === '1';

/** Everything that the player carries, and what can be made of it. */
export class LyBackPack extends ViewLayer<typeof ui> {
  static readonly MAX_OPEN_CHEST = MAX_OPEN_CHEST;

  /**
   * Static, so it can be asked without an open screen. One recipe that can be made is enough, by
   * the same test that marks the single recipe cells.
   */
  static isViewPointMerge(): boolean {
    return LocaleData.getAllItemMerge().some(canMerge);
  }

  #items: readonly Item[] = [];
  /** Where the player used something last: there he finds the list again. */
  #place = 0;

  onViewCreate(): void {
    const { btn_mask, btn_close, btn_property, btn_craft, list_item } = this.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    btn_close.onClick(() => this.close());
    btn_mask.onClick(() => this.close());
    PointRedData.getInstance().registerPoint(btn_craft, PointRedType.LyBackPackMerge);
    // Both tabs share one handler, which reads the page from `c1`; `c1` must therefore have
    // switched by the time the handler runs.
    for (const tab of [btn_property, btn_craft]) tab.onClick(() => this.#show());
    list_item.virtual = true;
    this.redraw();
  }
  override onViewShowFront(): void {
    this.redraw();
  }

  /** The best first, and of equals what can be used. */
  override redraw(): void {
    // Quality counts double, so being usable decides only between equals: a usable item of quality
    // 4 gets 9, an unusable one of quality 5 gets 10. An item without a proto gets 0.
    const rank = ({ proto }: Item) => 2 * Number(proto?.quality ?? 0) + Number(proto?.canUse ?? 0);
    // `toSorted` returns a new array and leaves the state's own order alone. Equal ranks fall back
    // to the lower `protoId`, which keeps the order the same from one redraw to the next.
    this.#items = GameServerData.getInstance()
      .getItems()
      .toSorted((one, other) => rank(other) - rank(one) || one.protoId - other.protoId);
    this.#show();
  }

  #show(): void {
    const { c1, list_item, group_places } = this.parts;
    const recipes = LocaleData.getAllItemMerge();
    const isItems = c1.selectedIndex === itemsPage;
    list_item.itemRenderer = (index, cell) => {
      const item = this.#items[index];
      const recipe = recipes[index];
      if (isItems && item) this.#showItem(cell, item, index);
      else if (!isItems && recipe) showRecipe(cell, recipe);
    };
    // Going through 0 makes the count change even when the new one equals the old, as when only
    // the amount of an item differs.
    list_item.numItems = 0;
    list_item.numItems = isItems ? this.#items.length : recipes.length;
    // They do not scroll along.
    group_places.visible = list_item.fittingLength() <= list_item.height;
    if (isItems && this.#place && this.#place <= this.#items.length) list_item.scrollToItem(this.#place, false, true);
  }

  #showItem(cell: Cell, itemInst: Item, index: number): void {
    const bonuseItem = getBonuseItem(bonusType.item, undefined, itemInst.protoId, itemInst.count);
    const isUsable = canUse(itemInst);
    // A kind that is not in `uses` still has its place remembered, but opens nothing.
    const use = () => {
      this.#place = index;
      uses.get(itemInst.proto?.subType)?.({ itemInst, bonuseItem });
    };
    setUIGroupItem(bonuseItem, cell, isUsable ? use : null);
    // Set for true and false alike, so a cell that is filled again does not keep the mark of the
    // item it showed before.
    PointRedData.getInstance().updateManualPoint(cell, isUsable);
  }
}

/** What comes out, and how much of it the player has already. */
const showRecipe = (cell: Cell, recipe: ItemMergeItem): void => {
  const product = getBonuseItem(bonusType.item, undefined, recipe.mergeItemId, '');
  // The count is put on a copy; `product` itself stays without one, since `ownedCount` needs it
  // before the count is known.
  setUIGroupItem({ ...product, count: String(ownedCount(product)) }, cell, () => open('LyItemCraft', { mergesData: recipe }));
  PointRedData.getInstance().updateManualPoint(cell, canMerge(recipe));
};

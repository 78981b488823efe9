/*
 * Shows what one treasure does now and what its next star brings, and asks the server for that
 * star. Nothing about the stars is kept here: each redraw reads them from the player's record, so
 * opening, a successful request and the change event can share `redraw`. That method picks one of
 * two looks, depending on whether the next level brings another kind of ability or a better one of
 * the same kind. The static methods answer whether there is something to do, for one treasure or
 * for some treasure among those recorded.
 */
import type { GoldFingerList } from '#generated/tables';
import { showMsgTip } from '../../foundation/flow';
import { series } from '../../kit/series';
import { offerItem, owned, showCost } from '../../shared/ui/bag';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { starCost } from '../../tables/marvels';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyGoldFingerUpgrade.ui';
import { blackOrRed, canBeUsed, canRise, lightStars, nameUrl, showMarvel, showSplendour, starsOf } from './marvels';

const texts = StrVal.LYGOLDFINGER;
/**
 * Stops at the first id that holds; with no ids the answer is false.
 */
const isAny = (holds: (id: number) => boolean): boolean =>
  GameServerData.getInstance()
    .getGoldFingerInfo()
    .ids.some(({ id }) => holds(id));

/** Gives a supreme treasure its next star. */
export class LyGoldFingerUpgrade extends ViewLayer<typeof ui> {
  static isViewRedPointUpgradeChild(id: number | string): boolean {
    return canRise(id);
  }
  static isViewRedPointUpgrade(): boolean {
    return isAny(canRise);
  }
  static isViewRedPointCanUseChild(id: number | string): boolean {
    return canBeUsed(id);
  }
  static isViewRedPointCanUse(): boolean {
    return isAny(canBeUsed);
  }

  /**
   * Must be set before the first `redraw`, since the stars, the texts and the request all go by
   * its id.
   */
  #marvel!: GoldFingerList;

  onViewCreate({ goldItem }: { readonly goldItem: GoldFingerList }): void {
    this.#marvel = goldItem;
    const { btn_close, group_main } = this.parts;
    const { loader_name, label_right, loader_spine_main, btn_pump } = group_main.parts;
    btn_close.onClick(() => this.close());
    loader_name.url = nameUrl(goldItem, true);
    label_right.text = goldItem.tip;
    showSplendour(group_main.parts);
    showMarvel(loader_spine_main, goldItem);
    btn_pump.onClick(() => this.#raise());
    // Draws the present state at once; the event registered next only brings later changes.
    this.redraw();
    this.registerRequest<'goldFingerChanged'>(() => this.redraw(), 'goldFingerChanged');
  }

  get #stars(): number {
    // A treasure without a record counts as having no stars, so the screen can still be drawn.
    return starsOf(this.#marvel.id) ?? 0;
  }

  override redraw(): void {
    const { id } = this.#marvel;
    const stars = this.#stars;
    const { c1, label_need, loader_icon, btn_pump } = this.parts.group_main.parts;
    const root = LocaleData.getGoldFingerRoot();
    // The price is that of the step from the present stars, the same that `#raise` compares with
    // the stock.
    showCost(loader_icon, label_need, root.upgradeItem, starCost(root, stars), blackOrRed);
    PointRedData.getInstance().updateManualPoint(btn_pump, canRise(id));
    const now = LocaleData.getGoldFingerLevelItem(id, stars);
    // Past the last level there is no row, and the present one stands in. The kinds are then
    // equal, so the growth look appears and its second panel repeats the present level.
    const next = LocaleData.getGoldFingerLevelItem(id, stars + 1) ?? now;
    // Compares kinds and not levels. If only the present row is missing, undefined differs from
    // the next kind and the ability counts as new.
    const isNew = now?.functionType !== next?.functionType;
    // 1 is the page `new` and 0 the page `same` in the layout's controller.
    c1.selectedIndex = isNew ? 1 : 0;
    if (isNew) this.#showNewAbility(stars + 1);
    else this.#showGrowth(stars, Number(next?.level ?? stars));
  }

  /** It learns something else. */
  #showNewAbility(next: number): void {
    const { group_upgradeitem2 } = this.parts.group_main.parts;
    const { label_desc } = group_upgradeitem2.parts;
    label_desc.text = LocaleData.getGoldFingerLevelItemDesc(this.#marvel.id, next);
    // Two rows of stars, before and after: with `next` = 3 the upper lights 2 and the lower 3.
    lightStars(series(group_upgradeitem2, 'img_star'), next - 1);
    lightStars(series(group_upgradeitem2, 'img_starn'), next);
  }

  /** It does the same better. */
  #showGrowth(now: number, next: number): void {
    const { group_upgradeitem, group_upgradenext } = this.parts.group_main.parts;
    [group_upgradeitem, group_upgradenext].forEach((panel, place) => {
      const stars = place === 0 ? now : next;
      // Each panel has a `c1` of its own, apart from the one of the group around it; place 0 is
      // `now` and place 1 is `next`.
      panel.parts.c1.selectedIndex = place;
      panel.parts.label_desc.text = LocaleData.getGoldFingerLevelItemDesc(this.#marvel.id, stars);
      lightStars(series(panel, 'img_star'), stars);
    });
  }

  #raise(): void {
    const root = LocaleData.getGoldFingerRoot();
    // Read before the request, so that a refusal is measured against the price the player was
    // shown.
    const needed = starCost(root, this.#stars);
    this.ask(
      'levelUpGoldFinger',
      { id: this.#marvel.id },
      () => {
        this.redraw();
        showMsgTip(texts.STR104);
      },
      () => {
        // Only a shortage leads to the offer of more; after a refusal for another reason this
        // callback does nothing. Once the player has got the item, the price is drawn again with
        // the new stock.
        if (owned(root.upgradeItem) < needed) offerItem(root.upgradeItem, () => this.redraw());
      },
    );
  }
}

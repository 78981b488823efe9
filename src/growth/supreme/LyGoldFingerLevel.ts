/*
 * Shows a single treasure with its name, owner, description, stars and growth steps, and leads on
 * to raising or using it. onViewCreate stores the treasure, draws the screen and draws it again
 * whenever 'goldFingerChanged' arrives. The star count is not kept in the view: redraw and both
 * click handlers ask starsOf anew. There undefined means that the player does not own the
 * treasure, which differs from owning it with 0 stars.
 */
import type { GoldFingerAbility, GoldFingerList } from '#generated/tables';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import { series } from '../../kit/series';
import { bringUp } from '../../shared/ui/animations';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { mostStars } from '../../tables/marvels';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyGoldFingerLevel.ui';
import { abilitiesAt, activeKinds, canBeUsed, canRise, lightStars, showMarvel, starsOf } from './marvels';

const texts = StrVal.LYGOLDFINGER;

/** One supreme treasure: what it can do with each star. */
export class LyGoldFingerLevel extends ViewLayer<typeof ui> {
  static readonly MAX_GOLDLEVEL = mostStars;

  /**
   * Accepts the level as text too, so '3' and 3 lead to the same abilities.
   */
  static getLevelItemAbility(id: number | string, level: number | string): ReadonlyMap<string, GoldFingerAbility> {
    return abilitiesAt(id, Number(level));
  }

  /**
   * Has to be assigned before redraw runs, because redraw and both click handlers read the id from
   * it.
   */
  #marvel!: GoldFingerList;

  onViewCreate({ goldItem }: { readonly goldItem: GoldFingerList }): void {
    this.#marvel = goldItem;
    const { group_main } = this.parts;
    const { label_name, label_desc, loader_spine_main, btn_upgrade, btn_use } = group_main.parts;
    bringUp(this, group_main);
    label_name.text = goldItem.name;
    label_desc.text = goldItem.desc;
    showMarvel(loader_spine_main, goldItem);
    btn_upgrade.onClick(() => this.#raise());
    btn_use.onClick(() => this.#use());
    this.redraw();
    this.registerRequest<'goldFingerChanged'>(() => this.redraw(), 'goldFingerChanged');
  }

  override redraw(): void {
    const { group_main } = this.parts;
    const { label_owner, btn_upgrade, btn_use } = group_main.parts;
    const { id } = this.#marvel;
    const stars = starsOf(id);
    const { name } = GameServerData.getInstance().getPlayerFullInfo().base;
    label_owner.text = stringFormat(texts.STR201, [stars === undefined ? texts.STR204 : name]);
    lightStars(series(group_main, 'img_star'), stars ?? 0);
    // The -1 puts a treasure that is not owned below level 0, so every step stays grey, whereas an
    // owned one with 0 stars already lights step 0. With 2 stars, steps 0 to 2 are lit and 3 to 5
    // are grey.
    const reached = stars ?? -1;
    series(group_main, 'label_tips').forEach((label, level) => {
      label.text = LocaleData.getGoldFingerLevelItemDesc(id, level);
    });
    series(group_main, 'img_stepgray').forEach((step, level) => {
      step.visible = level > reached;
    });
    series(group_main, 'img_step').forEach((step, level) => {
      step.visible = level <= reached;
    });
    // #raise tests the same two conditions and answers each with its own tip.
    btn_upgrade.grayed = stars === undefined || stars >= mostStars;
    btn_use.grayed = !this.#ability;
    const dots = PointRedData.getInstance();
    dots.updateManualPoint(btn_upgrade, canRise(id));
    dots.updateManualPoint(btn_use, canBeUsed(id));
  }

  /** What the player can do with it himself, and the screen for that. */
  get #ability() {
    const stars = starsOf(this.#marvel.id);
    if (stars === undefined) return undefined;
    const abilities = abilitiesAt(this.#marvel.id, stars);
    // The order of activeKinds decides: the first kind that the current abilities contain wins,
    // and without a match the result is undefined.
    const [found] = activeKinds.flatMap(([kind, screen]) => {
      const levelItem = abilities.get(kind);
      return levelItem ? [{ screen, levelItem }] : [];
    });
    return found;
  }

  #raise(): void {
    const stars = starsOf(this.#marvel.id);
    if (stars === undefined) showMsgTip(texts.STR206);
    else if (stars >= mostStars) showMsgTip(texts.STR207);
    else open('LyGoldFingerUpgrade', { goldItem: this.#marvel });
  }

  #use(): void {
    const ability = this.#ability;
    // Ownership is tested first, because #ability is undefined both for a treasure that is not
    // owned and for one without a usable ability.
    if (starsOf(this.#marvel.id) === undefined) showMsgTip(texts.STR206);
    else if (!ability) showMsgTip(texts.STR205);
    else open(ability.screen, { levelItem: ability.levelItem });
  }
}

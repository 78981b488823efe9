/*
 * Fills a popup with a gem's icon, grade, attributes and set, then shows it at the given anchor.
 * One popup is made per GemTip and refilled by each call of show, so every label has to be set for
 * the empty case too, or the previous gem would remain visible. Whoever holds a GemTip ends it
 * with dispose.
 */
import type { Gem } from '#generated/messages';
import { stringFormat } from '../../foundation/helpers';
import type { gemTip } from '../../kit/common/gem.ui';
import type { GObject } from '../../kit/GObject';
import { series } from '../../kit/series';
import { UIPackage } from '../../kit/UIPackage';
import { attrName } from '../../shared/ui/equipment';
import { showPopup } from '../../shared/ui/places';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import { attrsOf, effectOf, gemIcon, levelText, showName, textOf, wornOfSet } from './gems';

const works = 0x2b841c;
const waits = 0x16191a;

/** Explains a worn gem beside the place where it sits. */
export class GemTip {
  readonly #tip = UIPackage.createObject<typeof gemTip>('CCommon', 'Group_Vein');

  show(gem: Gem, anchor: GObject): void {
    const { Loader_icon, label_grade, loader_qua, label_name } = this.#tip.parts;
    Loader_icon.url = gemIcon(gem);
    label_grade.text = levelText(gem);
    showName(label_name, loader_qua, gem);
    this.#showAttributes(gem);
    this.#showSet(gem);
    showPopup(this.#tip, anchor);
  }

  /** Higher levels bring more of them. */
  #showAttributes(gem: Gem): void {
    // Unset attributes go before rows are paired by index, so the filled rows stay together at the
    // top.
    const attrs = attrsOf(gem).filter(({ attr }) => Number(attr) > 0);
    const values = series(this.#tip, 'label_num');
    series(this.#tip, 'label_name').forEach((label, index) => {
      const attr = attrs[index];
      const value = values[index];
      label.text = attr ? attrName(attr) : '?';
      if (!value) return;
      const { level } = LocaleData.getVeinAttrNumber(index + 1) ?? {};
      // A row without an attribute names a level instead: the third row, index 2, takes it from
      // entry 3.
      value.text = attr ? `+${textOf(attr)}` : stringFormat(StrVal.LYVEIN.STR33, [level]);
    });
  }

  #showSet({ setId }: Gem): void {
    const set = LocaleData.getVeinAttrSetById(setId);
    this.#tip.parts.c1.selectedIndex = set ? 1 : 0;
    // This stands before the early return so that a gem without a set also gets its height from
    // the paper.
    this.#tip.height = this.#tip.parts.img_paper.height;
    if (!set) return;
    const count = wornOfSet(setId);
    const effects = series(this.#tip, 'label_buffDes');
    series(this.#tip, 'label_buffName').forEach((label, index) => {
      const effect = effects[index];
      label.text = set.name;
      if (effect) effect.text = effectOf(setId, index + 1);
      // Only the line equal to the worn count lights up: with 2 worn, the second does and the
      // first does not.
      for (const text of [label, effect]) if (text) text.color = index + 1 === count ? works : waits;
    });
  }

  dispose(): void {
    this.#tip.dispose();
  }
}

/*
 * Fills the tip for one piece of equipment and sets it beside the tapped cell. Opening runs in a
 * fixed order: heading and attributes, then refining, then the button, and at the end the placing,
 * which depends on the heights that came out. Refining is the part that can change while the tip
 * is open, so it is looked up again when the tip returns to the front.
 */
import type { EquipRefine } from '#generated/messages';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { open, opened } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { type EquipShown, setUIGroupEquip } from '../../shared/ui/cells';
import { attrDesc, attrName, attrText, gradeName, showQuality, specialsOf } from '../../shared/ui/equipment';
import { onShowActivationTisp } from '../../shared/ui/notices';
import { type Anchor, placeBeside, stack } from '../../shared/ui/places';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyEquipTips.ui';
import { isRefiningOpen } from './refining';

interface Params extends Anchor {
  readonly equipInst: EquipShown;
  /** How another player's slots are refined; the player's own when absent. */
  readonly equipRefines?: readonly EquipRefine[] | undefined;
}

type Tip = GComponent<PartsOf<typeof ui>['group_main']['parts']>;

/** Explains a piece of equipment beside the cell that was tapped. */
export class LyEquipTips extends ViewLayer<typeof ui> {
  /**
   * Set when the view is created and called again later, so the player's own data is read fresh. A
   * list passed in for another player stays the one that was given.
   */
  #refineNow!: () => EquipRefine | undefined;

  onViewCreate({ equipInst, equipRefines, ...anchor }: Params): void {
    const { btn_back, group_main } = this.parts;
    const { list_special, group_refine, btn_go } = group_main.parts;
    // With a cid the name and slot come from the table; without one the instance itself has to
    // carry them.
    const row = equipInst.cid ? LocaleData.getEquipProto(equipInst.cid) : equipInst;
    // One text with commas between the values, where the position tells the attribute.
    const values = (equipInst.attrs ?? '').split(',');
    this.#showHead(group_main, equipInst, row?.name);
    this.#showAttrs(group_main, values);
    this.#refineNow = () =>
      (equipRefines ?? GameServerData.getInstance().getPlayerFullInfo().equipRefines).find(({ slot }) => slot === Number(row?.slot));
    this.#showRefine();
    // Another player's slots can't be refined from here, so the button goes.
    btn_go.visible = !equipRefines;
    btn_go.onClick(() => {
      // A locked system explains itself with a notice. Otherwise the refining screen is opened, or
      // merely uncovered by closing the tip if it is open already.
      if (!isRefiningOpen()) onShowActivationTisp(SYSYTEM_ID.EquipRefine);
      // It may lie right below.
      else if (opened('LyEquipRefine')) this.close();
      else open('LyEquipRefine');
    });
    btn_back.onClick(() => this.close());
    // Must follow #showAttrs, which fits the list to its rows, and the choice for btn_go.
    // placeBeside comes last because it needs the finished height.
    stack(group_main, list_special.y, [[list_special], [group_refine], [btn_go]], { gap: 14, bottom: 30 });
    placeBeside(group_main, anchor);
  }

  /** Back from the smith, the slot may be refined further. */
  override onViewShowFront(): void {
    this.#showRefine();
  }

  #showHead({ parts: { group_eq, label_name, loader_qua } }: Tip, equip: EquipShown, name: string | undefined): void {
    setUIGroupEquip(equip, group_eq, () => {});
    label_name.text = stringFormat(StrVal.LYATTACHEQUIP.STR1, [gradeName(equip.quality), name]);
    showQuality(label_name, loader_qua, equip.quality);
  }

  #showAttrs(tip: Tip, values: readonly string[]): void {
    series(tip, 'label_name').forEach((label, id) => {
      label.text = StrVal.EQUIPATTR_NAMES[id] ?? '';
    });
    series(tip, 'label_num').forEach((label, id) => {
      // The labels show the leading values, one per label; a value that is missing counts as 0.
      // specialsOf gets the whole list and picks the special ones itself.
      label.text = nToFStr(values[id] ?? 0);
    });
    const { list_special } = tip.parts;
    const specials = specialsOf(values);
    list_special.itemRenderer = (index, { parts: { label_name, label_num, label_dec } }) => {
      const special = specials[index];
      if (!special) return;
      label_name.text = attrName(special);
      label_num.text = attrText(special);
      label_dec.text = attrDesc(special);
    };
    list_special.numItems = specials.length;
    list_special.visible = specials.length > 0;
    list_special.resizeToFit();
  }

  /** What refining adds to the slot; attributes come as health, attack, defense. */
  #showRefine(): void {
    const refine = this.#refineNow();
    const tip = this.parts.group_main;
    const { c1, label_phase, label_dec } = tip.parts;
    // Index 1 shows the refining block, index 0 hides it for a slot without an entry.
    c1.selectedIndex = refine ? 1 : 0;
    if (!refine) return;
    const { phase, levelAttr, phaseAttr } = refine;
    label_phase.text = stringFormat(StrVal.LYEQUIPREFINE.STR2, [phase]);
    label_dec.text = stringFormat(StrVal.LYEQUIPREFINE.STR8, [LocaleData.getEquipRefinePhase(phase)?.percent]);
    for (const [name, [health, attack, defense]] of [
      ['label_jcnum', levelAttr],
      ['label_tpnum', phaseAttr],
    ] as const)
      series(tip, name).forEach((label, index) => {
        // Swaps the first two values to match the column heads: 10, 20, 30 for health, attack,
        // defense appear as 20, 10, 30.
        label.text = nToFStr([attack, health, defense][index] ?? 0);
      });
  }
}

/*
 * Lets the player pick an equipment slot and asks the server for a piece for it. The list is drawn
 * from the slot table, a click records the index of the slot, and confirming sends that choice and
 * closes the view once the answer is there.
 */
import type { GoldFingerAbility } from '#generated/tables';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { setUIGroupEquip } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import { UseView } from './exchange';
import type ui from './LyGoldFingerEquipSel.ui';
import { usesLeft } from './marvels';

const texts = StrVal.LYGOLDFINGER;

/** A piece of equipment for a slot of the player's choice, better than any that could be caught. */
export class LyGoldFingerEquipSel extends UseView<typeof ui> {
  /** The place of the slot that was chosen. */
  #chosen = -1;

  onViewCreate({ levelItem }: { readonly levelItem: GoldFingerAbility }): void {
    const { group_main } = this.parts;
    const { label_name, label_count, list_equip, btn_comfirm } = group_main.parts;
    bringUp(this, group_main);
    label_name.text = texts.STR501;
    label_count.text = stringFormat(texts.STR301, [usesLeft(levelItem)]);
    const slots = LocaleData.getRows('Equip.slot');
    list_equip.itemRenderer = (index, { parts }) => {
      const slot = slots[index];
      if (!slot) return;
      // The quality of 1 is only a default: a quality in the instance overrides it, as it is
      // spread later.
      setUIGroupEquip({ quality: 1, ...GameServerData.getInstance().newEquipShowInst(slot.id) }, parts.group_item);
      parts.label_slot.text = slot.name;
      parts.btn_frame.selected = index === this.#chosen;
      parts.btn_frame.setClick(() => {
        this.#chosen = index;
        label_name.text = slot.name;
        // Setting the count again redraws the cells, which moves the frame from the old choice to
        // the new one.
        list_equip.numItems = slots.length;
      });
    };
    setFguiGlistDelayNumItems(list_equip, slots.length);
    btn_comfirm.onClick(() => this.#receive());
  }

  #receive(): void {
    // Still -1 as long as no slot was clicked.
    if (this.#chosen < 0) {
      showMsgTip(texts.STR502);
      return;
    }
    // The request counts slots from 1, so the third cell, index 2, is sent as 3.
    this.ask('onReplaceEquip', { slot: this.#chosen + 1 }, () => {
      showMsgTip(texts.STR503);
      this.close();
    });
  }
}

/*
 * Lets the player fill the slots of one gift, working on a copy of the choices. A pick goes into
 * the current slot and moves on to the next, and each step redraws both lists, the description and
 * the confirm button through `setCurrShowGroup`. Only confirming hands the copy to the callback;
 * cancelling closes the view and leaves the caller's choices as they were.
 */
import { stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import { showOption } from './gifts';
import type ui from './LyPayGiftDailyChooseSel.ui';

/**
 * `optionIds` and `selectIds` run in parallel: the same index means the same slot, so both need
 * the same length.
 */
interface Params {
  /** What each slot can hold, by its group. */
  readonly optionIds: readonly string[];
  /** What it holds; '' is nothing. */
  readonly selectIds: readonly string[];
  readonly startIndex: number;
  readonly callback: (selectIds: readonly string[]) => void;
}

const texts = StrVal.LYPAY_RECHARGE;
const largest = 1.1;

/** The player fills the slots of a gift, one after the other. */
export class LyPayGiftDailyChooseSel extends ViewLayer<typeof ui> {
  #groups: readonly string[] = [];
  #chosen: string[] = [];
  #slot = 0;

  onViewCreate({ optionIds, selectIds, startIndex, callback }: Params): void {
    const { group_main } = this.parts;
    const { btn_cancel, btn_confirm, list_item, list_choose } = group_main.parts;
    bringUp(this, group_main);
    btn_cancel.onClick(() => this.close());
    btn_confirm.onClick(() => {
      callback(this.#chosen);
      this.close();
    });
    list_item.onClickItem(slot => this.setCurrShowGroup(slot));
    list_choose.onClickItem(index => this.#put(this.#options()[index]?.id ?? ''));
    this.#groups = optionIds;
    // Copied because `#put` writes into it, and the caller's array must not change before
    // confirmation.
    this.#chosen = [...selectIds];
    this.setCurrShowGroup(startIndex);
  }

  /** Shows what can be put into a slot. */
  setCurrShowGroup(slot: number): void {
    // Set first, since `#options` reads it further down.
    this.#slot = slot;
    const { list_item, list_choose, label_name, label_desc, label_hint, img_arrow, btn_confirm } = this.parts.group_main.parts;
    list_item.itemRenderer = (index, cell) => {
      showOption(cell.parts.group_item, this.#chosen[index]);
      cell.setScale(index === slot ? largest : 1);
    };
    list_item.numItems = this.#groups.length;
    // Selection and position come after the number of items, when the cells exist.
    list_item.selectedIndex = slot;
    const cell = list_item.getRow(slot);
    // Points the arrow at the middle of the cell: with the list at 20 and a cell of width 104 at
    // 100, it goes to 172. If there is no cell, it stays where it was.
    if (cell) img_arrow.x = list_item.x + cell.x + cell.width / 2;

    const options = this.#options();
    list_choose.itemRenderer = (index, choice) => showOption(choice.parts.group_item, options[index]?.id);
    list_choose.numItems = options.length;
    // An empty slot matches no option, and the resulting -1 leaves nothing selected.
    list_choose.selectedIndex = options.findIndex(({ id }) => id === this.#chosen[slot]);

    const [item] = LocaleData.getPayChooseBonuseItems(this.#chosen[slot] ?? '');
    label_name.text = item ? stringFormat(texts.STR305, [item.name, item.count]) : '';
    label_desc.text = item?.desc ?? '';
    label_hint.visible = item === undefined;
    // One empty slot is enough to keep the button off.
    btn_confirm.enabled = !this.#chosen.includes('');
  }

  #options() {
    return LocaleData.getPayChooseItemsByGroup(this.#groups[this.#slot] ?? '');
  }

  /** And goes on to the next slot. */
  #put(id: string): void {
    this.#chosen[this.#slot] = id;
    // After the last slot it starts again at the first: with three slots, 2 leads to 0. A single
    // slot stays current.
    this.setCurrShowGroup((this.#slot + 1) % this.#groups.length);
  }
}

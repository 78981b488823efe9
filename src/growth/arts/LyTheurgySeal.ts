/*
 * Manages one seal place of an art: it shows the worn seal beside the chosen one, lists the free
 * seals that fit, and sets, takes off or merges them. #reload is the hub: it fetches the art and
 * the free seals anew, then refills both sides and the list. #choose holds the choice that #set
 * sends. The layer with the merged seals uses the same list and choice.
 */
import { showMsgTip } from '../../foundation/flow';
import type { GComponent } from '../../kit/GComponent';
import type { GList } from '../../kit/GList';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { layOver } from '../../shared/ui/places';
import { ViewLayer } from '../../shared/ViewLayer';
import type { Seal, Theurgy } from '../../state/model/records';
import { StrVal } from '../../vocabulary/StrVal';
import { current, freeSeals, theurgyInfo } from './arts';
import type { sealCell } from './cells.ui';
import type ui from './LyTheurgySeal.ui';
import type { merged } from './LyTheurgySeal.ui';
import { showSealFace } from './seals';

type Cell = PartsOf<typeof sealCell>;

const texts = StrVal.LYTHEURGY;

/** One place for a seal: what it holds, and which free seals could take it. */
export class LyTheurgySeal extends ViewLayer<typeof ui> {
  #art!: Theurgy;
  /**
   * Counts from 0, as the index into the art's seals. The server's slots count from 1, so place 0
   * is sent as slot 1.
   */
  #pos = 0;
  #free: readonly Seal[] = [];
  #chosen: Seal | undefined;

  onViewCreate({ theurgyInst, pos }: { readonly theurgyInst: Theurgy; readonly pos: number }): void {
    this.#art = theurgyInst;
    this.#pos = pos;
    bringUp(this, this.parts.main);
    const { btn_xiexia, btn_zhuangbei, btn_merge } = this.parts.main.parts;
    btn_xiexia.onClick(() => this.#takeOff());
    btn_zhuangbei.onClick(() => this.#set());
    btn_merge.onClick(() => this.#merge());
    this.#reload();
  }
  override redraw(): void {
    // The choice survives a redraw from outside, as long as that seal is still free.
    this.#reload(this.#chosen?.protoId);
  }

  /** The highest first. One of them may stay chosen. */
  #reload(chosenId?: number): void {
    this.#art = current(this.#art);
    const levelOf = ({ proto }: Seal) => Number(proto?.level);
    // Higher levels come first and equal levels go by id, so levels 2, 5, 2 with ids 7, 9, 3 give
    // the ids 9, 3, 7. A seal without a known level makes the difference NaN, which also falls
    // through to the id.
    this.#free = freeSeals(this.#art.type).toSorted((one, other) => levelOf(other) - levelOf(one) || one.protoId - other.protoId);
    const { seal1, btn_xiexia, list_all, img_noHave } = this.parts.main.parts;
    const id = this.#art.seal[this.#pos];
    showSeal(
      seal1,
      theurgyInfo().theurgySeal.find(({ protoId }) => protoId === id),
    );
    // An empty place has no id, and then there is nothing to take off.
    btn_xiexia.visible = Boolean(id);
    this.#list(list_all);
    img_noHave.visible = this.#free.length === 0;
    // Without an id, or when that seal is no longer free, nothing is found and the choice is
    // cleared.
    this.#choose(this.#free.find(({ protoId }) => protoId === chosenId));
  }

  #list(list: GList<Cell>): void {
    list.itemRenderer = (index, cell) => {
      const seal = this.#free[index];
      // Must come before the lines below, since it writes the description that the list blanks
      // again.
      showSeal(cell, seal);
      cell.parts.label_name.text = seal?.proto?.name ?? '';
      cell.parts.label_buff.text = '';
      cell.setClick(() => this.#choose(seal));
    };
    list.numItems = this.#free.length;
  }

  #choose(seal: Seal | undefined): void {
    const { seal2, btn_zhuangbei } = this.parts.main.parts;
    this.#chosen = seal;
    showSeal(seal2, seal);
    seal2.parts.group_lock.visible = seal === undefined;
    btn_zhuangbei.visible = seal !== undefined;
  }

  #set(): void {
    if (!this.#chosen) return;
    const { btn_zhuangbei } = this.parts.main.parts;
    this.ask(
      'theurgyAttachSeal',
      { theurgyId: this.#art.cfgId, sealId: this.#chosen.protoId, slot: this.#pos + 1 },
      () => {
        // Called without an id, so the seal just set does not stay chosen.
        this.#reload();
        showMsgTip(texts.STR48);
      },
      () => {
        btn_zhuangbei.visible = false;
      },
    );
  }

  #takeOff(): void {
    this.ask('theurgyDetachSeal', { theurgyId: this.#art.cfgId, slot: this.#pos + 1 }, () => {
      this.#reload(this.#chosen?.protoId);
      showMsgTip(texts.STR51);
    });
  }

  #merge(): void {
    // With no free seal that fits, the player gets a message and no request is sent.
    if (!this.#free.length) {
      showMsgTip(texts.STR47);
      return;
    }
    this.ask('mergeSealByType', { theurgyType: this.#art.type }, ({ itemInserts }) => {
      if (itemInserts.length) this.#showMerged();
      else showMsgTip(texts.STR52);
    });
  }

  /** What there is now. One of them can be chosen here too. */
  #showMerged(): void {
    // Refreshes the free seals first, because the list in the new layer is filled from them.
    this.#reload();
    const result = layOver<typeof merged>(this.getUiPanel(), 'LyTheurgy', 'group_getSeal');
    const { btn_back, n44, list_all } = result.parts;
    this.#list(list_all);
    // The distance from the list's height to the caption, taken before the list is resized. If the
    // list grows from 170 to 340, the caption moves down by the same 170.
    const below = n44.y - list_all.height;
    list_all.resizeToFit(12);
    n44.y = below + list_all.height;
    btn_back.onClick(() => result.dispose());
  }
}

/** A seal with what it does and how many are free. */
const showSeal = (cell: GComponent<Omit<Cell, 'label_name'>>, seal: Seal | undefined): void => {
  // A count of 0 or none leaves the label blank instead of showing a zero.
  const { label_count, label_buff } = cell.parts;
  showSealFace(cell, seal?.proto);
  label_count.text = seal?.placeCount || '';
  label_buff.text = seal?.proto?.desc ?? '';
};

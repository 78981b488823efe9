/*
 * Offers the buffs in the tower state's buffList and sends the player's answer as a towerBuff
 * request. Selecting an offer only changes the highlight and the description; nothing is sent
 * until the player confirms or refuses, and both ways end in the same request. If no slot can be
 * found for the wanted buff, a second view asks which slot to use and calls back into this one.
 * After the reply the view either draws the next offer or closes. The tower state is read afresh
 * in each step instead of being kept in the view.
 */
import { showMsgBox } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { slotFor } from '../../tables/rapids';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyActivityMonsterTowerAddVal.ui';
import { choose, chosenOf, effectOf, fillAttr8Comp, showFrame } from './slots';
import { texts, towerNow } from './tower';

/** A new floor teaches something: the player takes one of several buffs, or none. */
export class LyActivityMonsterTowerAddVal extends ViewLayer<typeof ui> {
  /** Until the game is loaded again, nobody asks whether the player really wants to do without. */
  static isCheckSel = false;

  onViewCreate(): void {
    const { group_main } = this.parts;
    const { btn_cancel, btn_comfirm, list_attr } = group_main.parts;
    bringUp(this, group_main);
    btn_cancel.onClick(() => this.#refuse());
    btn_comfirm.onClick(() => this.#take());
    // The renderer must be in place before redraw sets numItems, because that is what has the
    // cells filled.
    list_attr.itemRenderer = (index, cell) => {
      const { buff, buffList } = towerNow();
      const row = LocaleData.getTowerBuffItem(buffList[index]);
      const { label_attr, label_lock, label_level, loader_level, img_arrow, btn_frame } = cell.parts;
      label_attr.text = row?.name ?? '';
      // The same kind of cell also shows held and locked places. An offer has neither lock nor
      // level, so those parts are blanked.
      label_lock.text = label_level.text = loader_level.url = '';
      // The arrow marks an offer whose id is already among the held buffs.
      img_arrow.visible = buff.some(({ buffId }) => buffId === buffList[index]);
      showFrame(cell, row?.trait);
      btn_frame.setClick(() => this.#choose(index));
    };
    this.redraw();
  }

  /** After the last choice there is nothing left to do here; midnight takes away what still waits. */
  override redraw(): void {
    const { buff, buffList, buffNum } = towerNow();
    // An empty offer closes the view before any part is drawn.
    if (!buffList.length) {
      this.close();
      return;
    }
    const { group_attr8, list_attr, label_desc } = this.parts.group_main.parts;
    fillAttr8Comp(group_attr8, buff, true);
    // The selection is read before the list is resized, so it can carry over to the new offer. If
    // the third cell was chosen, index 2, and only two offers follow, 2 < 2 fails and the first is
    // chosen instead.
    const chosen = chosenOf(list_attr.rows);
    list_attr.numItems = buffList.length;
    this.#choose(chosen < buffList.length ? chosen : 0);
    // buffNum leaves out the offer on screen, hence the 1 added: with buffNum at 2 the text is
    // given 3.
    label_desc.text = stringFormat(texts.STR303, [buffNum + 1]);
  }

  #choose(index: number): void {
    const { list_attr, label_attrdesc } = this.parts.group_main.parts;
    choose(list_attr.rows, index);
    const row = LocaleData.getTowerBuffItem(towerNow().buffList[index]);
    label_attrdesc.text = row ? effectOf(row) : '';
  }

  #take(): void {
    const { buff, buffList } = towerNow();
    const chosen = chosenOf(this.parts.group_main.parts.list_attr.rows);
    const wanted = buffList[chosen];
    // No id at the chosen index means the selection no longer fits the offer, so the view is drawn
    // again and nothing is sent.
    if (!wanted) {
      this.redraw();
      return;
    }
    // The request counts both offers and slots from 1, since 0 and 0 stand for a refusal. The
    // first offer put into slot index 1 is sent as buff 1, trench 2.
    const put = (trench: number) => this.#answer(chosen + 1, trench);
    const slot = slotFor(buff, wanted);
    // The second view already hands back a slot counted from 1, so only the direct path adds 1 to
    // the index.
    if (slot < 0) open('LyActivityMonsterTowerAddValMin', { callback: put });
    else put(slot + 1);
  }

  #refuse(): void {
    const refuse = () => this.#answer(0, 0);
    if (LyActivityMonsterTowerAddVal.isCheckSel) {
      refuse();
      return;
    }
    showMsgBox({
      style: LyMsgBox.STYLE_TWO,
      title: '',
      contentText: texts.STR305,
      oth: { checkBoxText: StrVal.COMMON.STR35 },
      // The tick is stored only on confirming. It lives on the class, not the instance, so it
      // still holds when the view is opened again.
      callConfirm: isChecked => {
        LyActivityMonsterTowerAddVal.isCheckSel = isChecked;
        refuse();
      },
    });
  }

  #answer(buff: number, trench: number): void {
    // Taken before the request, so the reply's effect on the state can't alter the decision. With
    // buffNum at 1 another offer is drawn afterwards; with 0 the view closes.
    const hasMore = towerNow().buffNum > 0;
    this.ask('towerBuff', { buff, trench }, () => {
      update('LyActivityMonsterTower');
      if (hasMore) this.redraw();
      else this.close();
    });
  }
}

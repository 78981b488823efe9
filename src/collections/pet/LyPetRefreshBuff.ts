/*
 * Rolls new passives for one pet, with locks on the slots that should stay and a cost that follows
 * the number of locks. Only the pet's id is kept; #pet and #passives look the record up at each
 * read, so redraw shows the new state after each answer. Old cells, locks and new cells belong
 * together by slot. A pending roll sits in refreshBuffSkill of the record until #decide sends the
 * player's answer.
 */
import type { Pet } from '#generated/messages';
import { showMsgBox, showMsgTip } from '../../foundation/flow';
import { update } from '../../foundation/views';
import { series } from '../../kit/series';
import { bringUp } from '../../shared/ui/animations';
import { owned } from '../../shared/ui/bag';
import { getItemIconUrl, setNeedItemGroup } from '../../shared/ui/cells';
import { onPetQualityItem, showNoPassive, showPetStars } from '../../shared/ui/pets';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { single } from '../../tables/find';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPetRefreshBuff.ui';
import { petOf, showFigure } from './pets';

interface Params {
  /**
   * Only the id is taken from it, so a record that has aged does no harm.
   */
  readonly petProto: Pick<Pet, 'id'>;
  /** Its place in the list of pets. */
  readonly petPosition: number;
}

const texts = StrVal.LYPET;
/** In a roll, the passive of that place stays. */
const kept = 1;
const mostLocks = 3;

/** New passives for a pet. What a roll brings waits until the player keeps it or lets it go. */
export class LyPetRefreshBuff extends ViewLayer<typeof ui> {
  /** The player does not want to be asked again before the next start. */
  static isCancel = false;

  #petId = 0;
  #petPosition = 0;
  /**
   * One entry per slot, 1 for locked and 0 for free, in the form in which the request sends it.
   */
  readonly #locks = [0, 0, 0, 0];

  onViewCreate({ petProto, petPosition }: Params): void {
    this.#petId = petProto.id;
    this.#petPosition = petPosition;
    const { main } = this.parts;
    const { btn_refreshBuffSkill, btn_cancel, btn_saveRefreshBuffSkill, loader_spine, group_star } = main.parts;
    bringUp(this, main);
    btn_refreshBuffSkill.onClick(() => this.#roll());
    btn_cancel.onClick(() => this.#decide(false));
    btn_saveRefreshBuffSkill.onClick(() => this.#askToSave());
    series(main, 'btn_suo').forEach((button, slot) => {
      button.onClick(() => this.#turnLock(slot));
    });
    const pet = this.#pet;
    // Drawn once, outside redraw, which only deals with passives, locks, cost and the roll.
    if (pet) {
      showFigure(loader_spine, pet);
      showPetStars(group_star, pet.devourLevel);
    }
    this.redraw();
  }

  get #pet() {
    return petOf(this.#petId);
  }
  get #passives() {
    return this.#pet?.buffSkill ?? [];
  }

  override redraw(): void {
    const { main } = this.parts;
    series(main, 'group_oldBuff').forEach((cell, slot) => {
      const passive = this.#passives[slot];
      if (passive) onPetQualityItem(cell, passive);
      else showNoPassive(cell);
    });
    this.#showLocks();
    this.#showRoll();
  }

  #showLocks(): void {
    const { main } = this.parts;
    const cells = series(main, 'group_oldBuff');
    series(main, 'btn_suo').forEach((button, slot) => {
      const isLocked = this.#locks[slot] === 1;
      // A slot without a passive has nothing to lock, so its button is hidden.
      button.visible = slot < this.#passives.length;
      button.selected = isLocked;
      const cell = cells[slot];
      if (cell) cell.parts.group_suo.visible = isLocked;
    });
    this.#showCost();
  }

  #showCost(): void {
    const { c2, group_coin1, group_coin2 } = this.parts.main.parts;
    const locks = this.#locks.filter(Boolean).length;
    // The row for this number of locks lists its costs with ';' between them. From
    // '1,101,5;1,102,2' the first coin shows 5 of item 101 and the second 2 of item 102; the first
    // field of each is skipped.
    const costs = single(LocaleData.getPetrefreshBuffGroupByLockCnt(locks))?.costID.split(';') ?? [];
    c2.selectedIndex = locks ? 1 : 0;
    [group_coin1, group_coin2].forEach((coin, place) => {
      const [, itemId, count] = costs[place]?.split(',') ?? [];
      if (itemId && count) setNeedItemGroup(coin, getItemIconUrl(itemId), owned(itemId), count);
    });
  }

  /** What waits for the player's word, at the levels of before. */
  #showRoll(): void {
    const { main } = this.parts;
    const roll = this.#pet?.refreshBuffSkill ?? [];
    main.parts.c1.selectedIndex = roll.length ? 1 : 0;
    series(main, 'group_newBuff').forEach((cell, slot) => {
      const before = this.#passives[slot];
      const buffId = roll[slot];
      // A new cell needs both an old passive in its slot and an entry in the roll.
      cell.visible = before !== undefined && buffId !== undefined;
      // A roll of [1, 12] shows the first passive unchanged and the second as passive 12 at its
      // former level.
      if (before && buffId) onPetQualityItem(cell, buffId === kept ? before : { ...before, buffId });
    });
  }

  /** At least one passive is left to change. */
  #turnLock(slot: number): void {
    const isLocked = this.#locks[slot] === 1;
    // Two passives allow min(3, 1) = 1 lock, four allow 3, and a single one allows none.
    const most = Math.min(mostLocks, this.#passives.length - 1);
    // The limit applies to locking only; a lock can be opened at any time.
    if (!isLocked && this.#locks.filter(Boolean).length >= most) showMsgTip(texts.STR17);
    else this.#locks[slot] = isLocked ? 0 : 1;
    // Also brings the cost up to date, since #showLocks ends with #showCost.
    this.#showLocks();
  }

  #roll(): void {
    // Sends a copy, so a lock turned while the answer is awaited does not change the request.
    this.ask('refreshBuffSkill', { instID: this.#petId, lockArr: [...this.#locks] }, () => this.redraw());
  }

  #askToSave(): void {
    if (LyPetRefreshBuff.isCancel) {
      this.#decide(true);
      return;
    }
    showMsgBox({
      style: LyMsgBox.STYLE_TWO,
      contentText: texts.STR121,
      // The tick is remembered only together with a confirmed save.
      callConfirm: isChecked => {
        LyPetRefreshBuff.isCancel = isChecked;
        this.#decide(true);
      },
      oth: { checkBoxText: StrVal.COMMON.STR35 },
    });
  }

  /**
   * Keeping and dropping a roll are the same request, told apart by isSave, and LyPet is updated
   * after either.
   */
  #decide(isSave: boolean): void {
    this.ask('saveRefreshBuffSkill', { instID: this.#petId, isSave }, () => {
      this.redraw();
      update('LyPet', { petPosition: this.#petPosition });
    });
  }
}

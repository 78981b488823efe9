/*
 * Lets the player choose how many chests of luck to open and previews what may come out. Slider
 * and buttons all go through `#choose`, which keeps the number within its limits and writes it to
 * slider and label; the slider's value is the only place where the number is kept, and `#open`
 * reads it from there. `Chests` must be made before the first `#choose`, which needs its count.
 */
import { showMsgBox } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { atOnce, open } from '../../foundation/views';
import { Events } from '../../kit/events';
import { showArt } from '../../shared/ui/arts';
import { setUIGroupItem } from '../../shared/ui/cells';
import { fitSheet } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import { PErrCode } from '../../vocabulary/PErrCode';
import { StrVal } from '../../vocabulary/StrVal';
import { type ChestParams, Chests, MAX_OPEN_CHEST } from './chests';
import type ui from './LyBagRandom.ui';

const texts = StrVal.LYBACKPACK;

/** Opens chests whose content is a matter of luck. */
export class LyBagRandom extends ViewLayer<typeof ui> {
  #chests!: Chests;

  onViewCreate(chest: ChestParams): void {
    const { btn_back, group_main } = this.parts;
    const { slider_count, btn_add, btn_jianshao, btn_use } = group_main.parts;
    this.#chests = new Chests(this, group_main, chest);
    btn_back.onClick(() => this.close());
    slider_count.on(Events.STATUS_CHANGED, () => this.#choose(slider_count.value));
    // May ask for one more than there is, or for 0 on the other button; `#choose` brings the
    // number back into range.
    btn_add.onClick(() => this.#choose(slider_count.value + 1));
    btn_jianshao.onClick(() => this.#choose(slider_count.value - 1));
    btn_use.onClick(() => this.#open());
    this.#preview(chest);
    this.#choose(1);
  }
  override redraw(): void {
    // The number chosen stays as it is unless `recount` answers true.
    if (this.#chests.recount()) this.#choose(1);
  }

  /** The best comes first. */
  #preview({ bonuseItem }: ChestParams): void {
    const { list_item, list_the } = this.parts.group_main.parts;
    // Rewards whose quality is missing or not a number count as 0 and go to the end.
    const rewards = getBonuseItemsByBonusesId(bonuseItem.proto.data ?? '').sort(
      (one, other) => (Number(other.proto.quality) || 0) - (Number(one.proto.quality) || 0),
    );
    // The first reward after sorting decides for all whether the list of arts or that of goods is
    // used; without rewards the id is 0.
    const isArts = LocaleData.isTheurgy(rewards[0]?.proto.id ?? 0);
    const shown = isArts ? list_the : list_item;
    list_item.itemRenderer = (index, cell) => setUIGroupItem(rewards[index], cell);
    list_the.itemRenderer = (index, cell) => {
      const art = rewards[index];
      if (art) showArt(cell, art.proto);
    };
    list_item.visible = !isArts;
    list_the.visible = isArts;
    shown.numItems = rewards.length;
    // Comes after the count is set, so that the sheet is fitted to the rewards of this chest.
    fitSheet(shown);
  }

  #choose(count: number): void {
    const { slider_count, label_haveNumber } = this.parts.group_main.parts;
    // The upper limit must be renewed first, as the next line reads it. With 7 chests and a higher
    // general limit, asking for 8 gives 7 and asking for 0 gives 1. The lower bound is applied
    // last, so the result is never below 1.
    slider_count.max = Math.min(this.#chests.count, MAX_OPEN_CHEST);
    slider_count.value = Math.max(1, Math.min(count, slider_count.max));
    label_haveNumber.text = stringFormat(texts.STR6, [slider_count.value]);
  }

  #open(): void {
    const { value } = this.parts.group_main.parts.slider_count;
    this.#chests.open(
      { count: value },
      () => this.#choose(1),
      errorcode => {
        // Only this code gets an answer here; any other passes without one from this screen.
        if (errorcode === PErrCode.bag_pet_not_enough) offerGarden();
      },
    );
  }
}

/** There is no room for another pet: a question in place of the tip. */
const offerGarden = (): void => {
  atOnce.close('FmMsgTip');
  showMsgBox({ style: LyMsgBox.STYLE_ONE, contentText: texts.STR10, okText: StrVal.COMMON.STR33, callOk: () => open('LyPet') });
};

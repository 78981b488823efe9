/*
 * Fills the first place in a pet's soulSkill whose buffId is 0 with a passive out of the rows of
 * Pet.soulBuff. A click on a choice sets #chosen, writes its name and effect and draws it into
 * that place as a preview; the pet is not touched until #save sends the request. Once that is
 * answered the view closes and LyPet is told which pet to show again.
 */
import { stringFormat } from '../../foundation/helpers';
import { update } from '../../foundation/views';
import { series } from '../../kit/series';
import { bringUp } from '../../shared/ui/animations';
import { fitSheet } from '../../shared/ui/lists';
import { onPetQualityItem, showNoPassive } from '../../shared/ui/pets';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { single } from '../../tables/find';
import { topPassiveLevel } from '../../tables/pets';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPetSoulBuff.ui';
import { petOf } from './pets';

interface Params {
  readonly pet: { readonly id: number };
  /** Its place in the list of pets. */
  readonly petPosition: number;
}

const texts = StrVal.LYPET;
/**
 * No choice made yet. It can't be 0, because a buffId of 0 already means a place that is open and
 * empty.
 */
const none = -1;

/** The player chooses a passive for a place that the soul has opened. */
export class LyPetSoulBuff extends ViewLayer<typeof ui> {
  #petId = 0;
  #petPosition = 0;
  #chosen = none;

  onViewCreate({ pet, petPosition }: Params): void {
    this.#petId = pet.id;
    this.#petPosition = petPosition;
    const { group_main } = this.parts;
    const { btn_close2, btn_save, label_buffName, label_buffDec } = group_main.parts;
    bringUp(this, group_main);
    btn_close2.onClick(() => this.close());
    btn_save.onClick(() => this.#save());
    label_buffName.text = '';
    label_buffDec.text = '';
    this.redraw();
  }

  get #places() {
    return petOf(this.#petId)?.soulSkill ?? [];
  }
  /** The first place that is open and empty. */
  get #place(): number {
    return this.#places.findIndex(({ buffId }) => buffId === 0);
  }

  override redraw(): void {
    this.#showPlaces();
    this.#showChoices();
  }

  #showPlaces(): void {
    series(this.parts.group_main, 'group_buff').forEach((cell, place) => {
      // The choice is laid over the first empty place alone. With the buffIds 7 and 0 in soulSkill
      // and 12 chosen, the first cell shows 7, the second shows 12 at topPassiveLevel, and the
      // other two have no entry and take the empty look below.
      const passive =
        place === this.#place && this.#chosen !== none ? { buffId: this.#chosen, buffLevel: topPassiveLevel } : this.#places[place];
      if (passive?.buffId) {
        onPetQualityItem(cell, passive);
        return;
      }
      showNoPassive(cell);
      cell.parts.img_quality.url = 'ui://CCommon/item_back0';
      cell.parts.img_wenhao.visible = false;
      cell.parts.img_add.visible = true;
    });
  }

  /** What the pet can do already is not offered again, nor what it may yet get by a roll that waits to be saved. */
  #showChoices(): void {
    const { list_buff } = this.parts.group_main.parts;
    const choices = LocaleData.getRows('Pet.soulBuff').map(({ buffId }) => Number(buffId));
    const { buffSkill = [], refreshBuffSkill = [] } = petOf(this.#petId) ?? {};
    // buffSkill and the places hold objects, so their ids are drawn out first; refreshBuffSkill is
    // a plain list of ids and joins as it is. Choices found here stay in the list but can't be
    // pressed.
    const known = [...[...buffSkill, ...this.#places].map(({ buffId }) => buffId), ...refreshBuffSkill];
    list_buff.itemRenderer = (index, cell) => {
      const buffId = choices[index] ?? none;
      onPetQualityItem(cell, { buffId, buffLevel: topPassiveLevel });
      cell.enabled = !known.includes(buffId);
      cell.setClick(() => this.#choose(buffId));
    };
    list_buff.numItems = choices.length;
    fitSheet(list_buff);
  }

  #choose(buffId: number): void {
    const { label_hint, label_buffName, label_buffDec } = this.parts.group_main.parts;
    const buff = single(LocaleData.getPetBuffById(buffId));
    this.#chosen = buffId;
    label_hint.visible = false;
    label_buffName.text = buff?.buffName ?? '';
    // The amount is the last field of buffParam, so '3,1,5' would give '5'.
    label_buffDec.text = stringFormat(texts.STR8, [buff?.buffName, buff?.buffParam.split(',').at(-1)]);
    this.#showPlaces();
  }

  #save(): void {
    if (this.#place < 0) return;
    // Slots are counted from 1 and places from 0: the first place is sent as slot 1.
    this.ask('setSoulSkiiBuff', { id: this.#petId, slot: this.#place + 1, buffId: this.#chosen }, () => {
      this.close();
      update('LyPet', { petPosition: this.#petPosition });
    });
  }
}

/*
 * Lets the player pick a helper from the pets other than the main one. A click passes through
 * #choose, which remembers the pet and fills the panel above the list; #confirm then sends its id
 * to LyPetAssign and closes, without asking the server for anything.
 */
import { update } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { fitSheet, setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { showPetFace, showPetPassives } from '../../shared/ui/pets';
import { ViewLayer } from '../../shared/ViewLayer';
import type { Pet } from '../../state/model/records';
import type ui from './LyPetAssignAll.ui';
import { player, showShares, skillAt, skillLine } from './pets';

/** Every pet that could help another one. */
export class LyPetAssignAll extends ViewLayer<typeof ui> {
  #chosen: Pet | undefined;

  onViewCreate({ mainPetId }: { readonly mainPetId: number }): void {
    const { group_main } = this.parts;
    const { group_petData, group_petNull, list_pet, btn_assignPetToBattle } = group_main.parts;
    // Filtered once, when the view is created. The renderer and the click handler both use their
    // index on this same array, so its order must not change afterwards.
    const pets = player().petModuleInfo.pet.filter(({ id }) => id !== mainPetId);
    bringUp(this, group_main);
    btn_assignPetToBattle.onClick(() => this.#confirm());
    group_petData.visible = pets.length > 0;
    group_petNull.visible = pets.length === 0;
    list_pet.virtual = true;
    list_pet.itemRenderer = (index, cell) => {
      const pet = pets[index];
      if (pet) showPetFace(cell, pet);
    };
    list_pet.onClickItem(index => this.#choose(pets[index]));
    setFguiGlistDelayNumItems(list_pet, pets.length);
    fitSheet(list_pet);
    list_pet.selectedIndex = 0;
    // Fills the panel for the first pet without waiting for a click. With an empty list this
    // passes undefined, so #choose stops early and #confirm does nothing.
    this.#choose(pets[0]);
  }

  #choose(pet: Pet | undefined): void {
    this.#chosen = pet;
    if (!pet) return;
    const { group_main } = this.parts;
    const { group_pet, label_name, label_skill } = group_main.parts;
    showPetFace(group_pet, pet);
    label_name.text = pet.proto?.name ?? '';
    label_skill.text = skillLine(pet, skillAt(pet.protoId, pet.level));
    showShares(group_main, pet);
    showPetPassives(group_main, pet);
  }

  /** Whoever asked decides about it. */
  #confirm(): void {
    if (!this.#chosen) return;
    update('LyPetAssign', { petId: this.#chosen.id });
    this.close();
  }
}

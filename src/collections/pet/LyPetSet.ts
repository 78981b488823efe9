/*
 * Lists the pets named in the comma-separated guarantees_choice, shows the details of the one
 * clicked and sends its id when the button is pressed. #show both fills the details and sets
 * #chosen, so the id sent is that of the pet on display.
 */
import { update } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { petPortrait } from '../../shared/ui/pets';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import type ui from './LyPetSet.ui';
import { protoOf, skillAt } from './pets';

/** Which mythic pet the player wishes for. */
export class LyPetSet extends ViewLayer<typeof ui> {
  #chosen = '';

  onViewCreate(): void {
    const { group_petSet } = this.parts;
    const { list_pet, btn_setpetpitysystem } = group_petSet.parts;
    const wishes = LocaleData.getPetRoot().guarantees_choice.split(',');
    bringUp(this, group_petSet);
    btn_setpetpitysystem.onClick(() => this.#wish());
    list_pet.itemRenderer = (index, cell) => {
      const id = wishes[index] ?? '';
      cell.parts.title.text = protoOf(id)?.name ?? '';
      cell.parts.img_icon.url = petPortrait(id);
    };
    list_pet.numItems = wishes.length;
    list_pet.selectedIndex = 0;
    list_pet.onClickItem(index => this.#show(wishes[index] ?? ''));
    // Brings the details and #chosen in line with the first cell, marked above, so that the button
    // has an id to send before any cell is clicked.
    this.#show(wishes[0] ?? '');
  }

  #show(id: string): void {
    const { label_name, label_skillDec, group_icon } = this.parts.group_petSet.parts;
    this.#chosen = id;
    label_name.text = protoOf(id)?.name ?? '';
    label_skillDec.text = skillAt(id, 1);
    group_icon.parts.img_icon.url = petPortrait(id);
  }

  #wish(): void {
    this.ask('setpetpitysystem', { petProtoId: this.#chosen }, () => {
      update('LyPet', { isPetSet: true });
      this.close();
    });
  }
}

/*
 * Shows which pet helps the main pet in battle and sends the choice once the player confirms. The
 * ids arrive when the view is created; LyPetAssignAll later hands over another one through
 * onViewUpdate, which merely redraws. Nothing is asked for until #assign runs, so closing the view
 * before that drops the new choice.
 */
import { stringFormat } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { showPetPassives, showPetStars } from '../../shared/ui/pets';
import { stack } from '../../shared/ui/places';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import type { Pet } from '../../state/model/records';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPetAssign.ui';
import { petOf, qualityOf, showFigure, showShares, skillLine } from './pets';

interface Params {
  readonly mainPetId: number;
  /** Who helps it now; 0 for nobody. */
  readonly petAssignId: number;
  /** Its place in the list of pets. */
  readonly petPosition: number;
}

const texts = StrVal.LYPET;

/** Who helps a pet in battle. Another one helps only when the player has confirmed it. */
export class LyPetAssign extends ViewLayer<typeof ui> {
  #mainPetId = 0;
  #petPosition = 0;
  /**
   * Kept as an id and looked up again on every redraw, so 0 or a pet that is gone leads to the
   * empty view.
   */
  #helperId = 0;

  onViewCreate({ mainPetId, petAssignId, petPosition }: Params): void {
    this.#mainPetId = mainPetId;
    this.#petPosition = petPosition;
    this.#helperId = petAssignId;
    const { group_main } = this.parts;
    const { btn_select, btn_change, btn_assignPetToBattle } = group_main.parts;
    bringUp(this, group_main);
    // Both buttons open the same list, which needs mainPetId to leave that pet out.
    for (const button of [btn_select, btn_change]) button.onClick(() => open('LyPetAssignAll', { mainPetId }));
    btn_assignPetToBattle.onClick(() => this.#assign());
    this.redraw();
  }

  override onViewUpdate({ petId }: { readonly petId: number }): void {
    this.#helperId = petId;
    this.redraw();
  }

  /** One that has left since is nobody. */
  override redraw(): void {
    const { group_main } = this.parts;
    const { group_assignPet, group_assignPetNo, label_str46 } = group_main.parts;
    const helper = petOf(this.#helperId);
    group_assignPet.visible = helper !== undefined;
    group_assignPetNo.visible = !helper;
    if (helper) this.#showHelper(helper);
    stack(group_main, 60, [[group_assignPet], [group_assignPetNo], [label_str46]], { gap: 20, bottom: 36 });
  }

  #showHelper(pet: Pet): void {
    const { group_main } = this.parts;
    const { group_star, loader_pet, label_str43, label_skill } = group_main.parts;
    // The name comes from the first pool entry of the same quality; without a match it stays
    // undefined.
    const qualityName = LocaleData.getPetPool().find(({ quality }) => quality === pet.proto?.quality)?.qualityname;
    showPetStars(group_star, pet.devourLevel);
    showFigure(loader_pet, pet);
    showShares(group_main, pet);
    showPetPassives(group_main, pet);
    label_str43.text = stringFormat(texts.STR72, [qualityName, qualityOf(pet.protoId)?.syncroBuffApply]);
    label_skill.text = skillLine(pet);
  }

  /**
   * The button stands inside group_assignPet, so it is hidden while there is no helper. The view
   * closes in the callback, after LyPet has been told which place to show.
   */
  #assign(): void {
    this.ask('assignPetToBattle', { mainPetId: this.#mainPetId, assignPetId: this.#helperId }, () => {
      update('LyPet', { petPosition: this.#petPosition });
      this.close();
    });
  }
}

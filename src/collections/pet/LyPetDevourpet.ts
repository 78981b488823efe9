/*
 * Lets one pet take over what another of the same protoId has to give, at the price of that other
 * pet. The screen starts on a panel with the learner; a tap on the right half hides the panel and
 * so uncovers the list of candidates beneath it. Choosing one stores it in #prey and brings the
 * panel back with the gains filled in. The button then sends both ids, and the server's answer
 * closes the screen, updates LyPet and shows what was gained.
 */
import { confirm, showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { fitSheet } from '../../shared/ui/lists';
import { showPetPassives, showPetStars } from '../../shared/ui/pets';
import { ViewLayer } from '../../shared/ViewLayer';
import type { Pet } from '../../state/model/records';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPetDevourpet.ui';
import { isSummoned, petOf, player, qualityOf, showFigure, showGains } from './pets';

/**
 * Derived from the learner's half of the layout. The prey's half and the cells of the list are
 * passed as the same type, so all three must keep the parts that showCard reads.
 */
type Card = GComponent<PartsOf<typeof ui>['group_petDevourpet']['parts']['group_select1']['parts']['group_devourerPet']['parts']>;

const texts = StrVal.LYPET;
/** Pages of the panel: whether somebody is there to learn from. */
const pages = { none: 0, chosen: 1 } as const;

/** A pet learns from another of its kind, which leaves for good. */
export class LyPetDevourpet extends ViewLayer<typeof ui> {
  /** How other screens show a pet's stars, and what it can do. */
  static onStar(strip: Parameters<typeof showPetStars>[0], { devourLevel }: Pick<Pet, 'devourLevel'>): void {
    showPetStars(strip, devourLevel);
  }
  static readonly onPetGroup = showPetPassives;

  /** As it was before, which the result is compared with. */
  #devourer: Pet | undefined;
  /**
   * Undefined until a candidate is chosen, which is what keeps #askFirst from sending anything.
   */
  #prey: Pet | undefined;
  /**
   * Read by index in the renderer, so it has to be replaced before numItems is set.
   */
  #candidates: readonly Pet[] = [];

  onViewCreate(pet: Pet): void {
    this.#devourer = pet;
    const { btn_close, group_petDevourpet } = this.parts;
    const { btn_close1, group_select1 } = group_petDevourpet.parts;
    const { btn_devourpet } = group_select1.parts;
    playCommonGroupAni(group_petDevourpet);
    btn_close.onClick(() => this.#goBack());
    btn_close1.onClick(() => this.#goBack());
    btn_devourpet.onClick(() => this.#askFirst());
    this.#wireChoice();
    showCard(group_select1.parts.group_devourerPet, pet);
    this.#showCandidates();
  }

  /** Who has left has taught already: only the answer was lost. */
  override onViewReconnect(): boolean {
    if (this.#prey && !petOf(this.#prey.id)) this.close();
    else this.#showCandidates();
    return true;
  }

  get #panel() {
    return this.parts.group_petDevourpet.parts.group_select1;
  }

  /** The list of candidates lies below the panel, and is left first. */
  #goBack(): void {
    // With the list in front, going back only returns to the panel and leaves an earlier choice as
    // it was.
    if (this.#panel.visible) this.close();
    else this.#panel.visible = true;
  }

  /**
   * Both right halves lead to the list: group_select while nobody is chosen, group_preyPet to
   * change the choice later.
   */
  #wireChoice(): void {
    const { group_select, group_preyPet } = this.#panel.parts;
    const { list_preyPet } = this.parts.group_petDevourpet.parts.group_selectPet.parts;
    const choose = () => {
      this.#panel.visible = false;
    };
    group_select.onClick(choose);
    // A tap on one of its passives explains that.
    group_preyPet.onClick(({ target }) => target === group_preyPet && choose());
    // A virtual list reuses its cells, so the renderer has to set whatever differs between pets,
    // the lock mark included.
    list_preyPet.virtual = true;
    list_preyPet.itemRenderer = (index, cell) => {
      const pet = this.#candidates[index];
      if (!pet) return;
      showCard(cell, pet);
      // Locked pets are listed with their mark; the refusal comes in #choose.
      cell.parts.img_lock.visible = pet.isLock === 1;
      cell.parts.img_bg.setClick(() => this.#choose(pet));
    };
  }

  #showCandidates(): void {
    const { group_selectPet } = this.parts.group_petDevourpet.parts;
    const { list_preyPet, group_isPet } = group_selectPet.parts;
    // The protoId test comes first: without a learner it fails, and the id of #devourer is not
    // read.
    this.#candidates = player().petModuleInfo.pet.filter(
      pet => pet.protoId === this.#devourer?.protoId && pet.id !== this.#devourer.id && !isSummoned(pet),
    );
    list_preyPet.numItems = this.#candidates.length;
    group_isPet.visible = this.#candidates.length === 0;
    fitSheet(list_preyPet);
    // The button that closes it stays where it is for both pages.
    group_selectPet.y = 0;
  }

  #choose(pet: Pet): void {
    // Refused before anything changes, so the list stays open and a former choice holds.
    if (pet.isLock) {
      showMsgTip(texts.STR135);
      return;
    }
    this.#prey = pet;
    const { c1, group_preyPet, label_addLevel, label_petAttr1, label_petAttr2, label_petAttr3 } = this.#panel.parts;
    // The prey counts once for itself and once for each of its own levels: devourLevel 2 gives 3,
    // and a health gain of 2 then shows as 6.
    const times = pet.devourLevel + 1;
    // The column is ordered attack, defense, health, while the labels run health, attack, defense.
    // Without a row for the pet all three are 0.
    const [attack = 0, defense = 0, health = 0] = qualityOf(pet.protoId)?.dimensional_gain_per_devour.split(',').map(Number) ?? [];
    this.#panel.visible = true;
    c1.selectedIndex = pages.chosen;
    showCard(group_preyPet, pet);
    label_addLevel.text = stringFormat(texts.STR107, [times]);
    label_petAttr1.text = stringFormat(texts.STR1, [times * health]);
    label_petAttr2.text = stringFormat(texts.STR2, [times * attack]);
    label_petAttr3.text = stringFormat(texts.STR3, [times * defense]);
  }

  /** Nobody gives away by mistake one who has learnt from others. */
  #askFirst(): void {
    if (!this.#devourer || !this.#prey) return;
    // The ids are taken before the question is asked, so the confirmed request names the two pets
    // it was asked about.
    const { id: devourerPetId } = this.#devourer;
    const { id: preyPetId, devourLevel } = this.#prey;
    const devour = () => this.#devour(devourerPetId, preyPetId);
    if (devourLevel > 0) confirm(texts.STR120, devour);
    else devour();
  }

  /**
   * Nothing changes on screen until the server has answered.
   */
  #devour(devourerPetId: number, preyPetId: number): void {
    this.ask('devourpet', { devourerPetId, preyPetId }, ({ devourerPet, bonusesResult, boostItemInserts }) => {
      if (this.#devourer) open('LyPetTisp', { type: 2, pet: devourerPet, oldPet: this.#devourer });
      this.close();
      update('LyPet');
      showGains(bonusesResult, boostItemInserts);
    });
  }
}

/**
 * Declared below the class that calls it, which works because a view is created only after the
 * module has run.
 */
const showCard = (card: Card, pet: Pet): void => {
  const { img_quality, loader_spine, label_level, label_name, group_star } = card.parts;
  img_quality.url = `ui://LyPet/frame${pet.proto?.quality}`;
  label_name.text = pet.proto?.name ?? '';
  label_level.text = stringFormat(texts.STR9, [pet.level]);
  showFigure(loader_spine, pet);
  LyPetDevourpet.onStar(group_star, pet);
  LyPetDevourpet.onPetGroup(card, pet);
};

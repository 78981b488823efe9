/*
 * Exchanges one of the player's pets for another on three pages: the owned pets, the exchange
 * itself, and the pets that may be wished for. The Exchange object carries the own pet and the
 * wish from page to page and tells whether the result is random and whether the trade is ready.
 * Taking a pet or confirming a wish writes to it and draws the second page again. Confirming there
 * sends the request, and its answer opens the new pet's screen and closes this view.
 */
import type { GoldFingerAbility, PetItems } from '#generated/tables';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GLoader3D } from '../../kit/GLoader3D';
import { series } from '../../kit/series';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { setUIGroupItem } from '../../shared/ui/cells';
import { fitSheet, setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { showPetPassives } from '../../shared/ui/pets';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { Pet } from '../../state/model/records';
import { getBonuseItem } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { StrVal } from '../../vocabulary/StrVal';
import { Exchange, openPages, turnTo, UseView } from './exchange';
import type ui from './LyGoldFingerPetSel.ui';
import { usesLeft } from './marvels';

const texts = StrVal.LYGOLDFINGER;
const petTexts = StrVal.LYPET;
/**
 * The order has to match the percentages handed to #describe: health, attack, defense.
 */
const powers = [petTexts.STR1, petTexts.STR2, petTexts.STR3];
/** A pet's first skill is the last of so many steps from above. */
const skillSteps = 6;
/** What the other side shows: a pet, whichever the server chooses, or none yet. */
const looks = { pet: 0, random: 1, empty: 2 } as const;
const welcome = 1;

/**
 * Reads the skill from the pet's level 1 row, whatever level the pet has now, and gives an empty
 * text when no skill is found.
 */
const firstSkill = (petId: string): string => LocaleData.getSkillProto(LocaleData.getPetLevelByIdLevel(petId, 1)?.skill_id)?.desc ?? '';
const showFigure = (loader: GLoader3D, { modelId }: PetItems): void => {
  new SpinePlayer().loadSpineByModelId(null, loader, modelId);
};

/** A pet that nobody has raised yet makes room for another one. */
export class LyGoldFingerPetSel extends UseView<typeof ui> {
  #ability!: GoldFingerAbility;
  /**
   * Has to exist before #showOwned runs, which takes the quality of the listed pets from it.
   */
  #exchange!: Exchange<Pet, PetItems>;
  /** Who is looked at among those that may come. */
  #wished: PetItems | undefined;

  onViewCreate({ levelItem }: { readonly levelItem: GoldFingerAbility }): void {
    this.#ability = levelItem;
    this.#exchange = new Exchange(levelItem);
    openPages(this);
    const { group_main2, group_main3 } = this.parts;
    group_main2.parts.btn_comfirm.onClick(() => this.#trade());
    group_main3.parts.btn_comfirm.onClick(() => this.#wish());
    this.#showOwned();
  }

  // ---- who goes

  #showOwned(): void {
    const { list_item, group_empty } = this.parts.group_main.parts;
    const pets = GameServerData.getInstance().getPetInstsByQuality(this.#exchange.quality);
    group_empty.visible = pets.length === 0;
    list_item.itemRenderer = (index, cell) => {
      const pet = pets[index];
      // A pet without a prototype has no name, quality or figure to show, so its cell is left as
      // it is.
      if (!pet?.proto) return;
      const { label_name, label_level, group_model, graph_frame } = cell.parts;
      label_name.text = pet.proto.name;
      label_level.text = stringFormat(petTexts.STR9, [pet.level]);
      group_model.parts.img_quality.url = `ui://LyPet/frame${pet.proto.quality}`;
      showFigure(group_model.parts.loader_spine, pet.proto);
      showPetPassives(cell, pet);
      graph_frame.setClick(() => this.#take(pet));
    };
    setFguiGlistDelayNumItems(list_item, pets.length);
    fitSheet(list_item);
  }

  #take(pet: Pet): void {
    // Uses are counted at the first choice already, so with none left a tap gives a tip and the
    // list stays open.
    if (usesLeft(this.#ability) <= 0) {
      showMsgTip(texts.STR405);
      return;
    }
    // Has to be set before #showExchange, which returns without turning the page when there is no
    // own pet.
    this.#exchange.own = pet;
    this.#describe(pet.protoId, [pet.healthPercentage, pet.attackPercentage, pet.defensePercentage]);
    this.#showExchange();
  }

  // ---- who comes

  #showExchange(): void {
    const { group_model, group_model2 } = this.parts.group_main2.parts;
    const { own, wish, isRandom } = this.#exchange;
    if (!own?.proto) return;
    turnTo(this.parts, 'group_main2');
    // Both frames can take the own pet's quality, because the wishes are looked up with the same
    // quality as the owned pets.
    for (const { parts } of [group_model, group_model2]) {
      parts.img_quality.url = `ui://LyPet/frame${own.proto.quality}`;
      parts.img_quality2.url = `ui://LyPet/qualityItem${own.proto.quality}`;
    }
    group_model.parts.label_name.text = own.proto.name;
    showFigure(group_model.parts.loader_spine, own.proto);
    group_model.setClick(() => turnTo(this.parts, 'group_main'));
    // Random comes before a wish: a random exchange gives 1, otherwise a wish gives 0 and no wish
    // gives 2. The numbers follow the order of the pages of c1 in the layout.
    group_model2.parts.c1.selectedIndex = looks[isRandom ? 'random' : wish ? 'pet' : 'empty'];
    group_model2.parts.label_name.text = wish?.name ?? '';
    if (wish) showFigure(group_model2.parts.loader_spine, wish);
    else group_model2.parts.loader_spine.freeSpine();
    // The third page opens from here, so a random exchange, which has nothing to choose, gets no
    // handler.
    group_model2.setClick(isRandom ? undefined : () => this.#showWishes());
  }

  /** The one that was chosen last. */
  #describe(protoId: number | string, percents: readonly number[]): void {
    const { group_main2 } = this.parts;
    series(group_main2, 'label_recruitingAttr').forEach((label, place) => {
      label.text = stringFormat(powers[place] ?? '', [percents[place]]);
    });
    // Counts the other way round from the table: a value of 2 gives 6 - 2 = 4. A missing value
    // falls back to 6 and gives 0.
    const step = skillSteps - (LocaleData.getPetLevelByIdLevel1(protoId, 1) ?? skillSteps);
    group_main2.parts.label_level.text = stringFormat(petTexts.STR134, [step, '']);
    group_main2.parts.label_desc.text = firstSkill(String(protoId));
  }

  #showWishes(): void {
    const { list_item } = this.parts.group_main3.parts;
    const kinds = LocaleData.getPetProtosByQuality(this.#exchange.quality, this.#exchange.own?.protoId);
    turnTo(this.parts, 'group_main3');
    // The choice is stored before numItems is set, so that cells drawn by it compare themselves
    // with the new #wished. The renderer below has to be in place before the first call.
    const look = (kind: PetItems | undefined): void => {
      if (kind) this.#lookAt(kind);
      list_item.numItems = kinds.length;
    };
    list_item.itemRenderer = (index, { parts }) => {
      const kind = kinds[index];
      if (!kind) return;
      setUIGroupItem(getBonuseItem(bonusType.item, undefined, kind.id, 0), parts.group_item, null, true);
      parts.btn_frame.selected = kind === this.#wished;
      parts.btn_frame.setClick(() => look(kind));
    };
    // Keeps the earlier choice if the list still holds that same object, and otherwise takes the
    // first kind. With no kinds at all the list gets 0 cells.
    look(kinds.find(kind => kind === this.#wished) ?? kinds[0]);
  }

  #lookAt(kind: PetItems): void {
    this.#wished = kind;
    const { label_name, label_level, label_desc, group_item } = this.parts.group_main3.parts;
    label_name.text = kind.name;
    label_level.text = stringFormat(petTexts.STR9, [1]);
    label_desc.text = firstSkill(kind.id);
    setUIGroupItem(getBonuseItem(bonusType.item, undefined, kind.id, 0), group_item, () => {}, true);
  }

  #wish(): void {
    const kind = this.#wished;
    if (!kind) return;
    // Only now does the pet that is looked at become the wish. Browsing on the third page leaves
    // the exchange untouched.
    this.#exchange.wish = kind;
    // It comes on its first level, which has not added anything yet.
    this.#describe(kind.id, LocaleData.getPetMaxAttr(kind.id, 0, 0));
    this.#showExchange();
  }

  #trade(): void {
    const { own, wish, isReady } = this.#exchange;
    if (!own || !isReady) {
      showMsgTip(texts.STR404);
      return;
    }
    // A random exchange can go without a wish, and protoId is then undefined. The view stays open
    // until the answer arrives, because only the answer holds the new pet.
    this.ask('replacePetInst', { petId: own.id, protoId: wish?.id }, ({ pet }) => {
      open('LyPetTisp', { type: welcome, pet });
      this.close();
    });
  }
}

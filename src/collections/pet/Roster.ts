/*
 * Keeps the list of the player's pets and the place of the chosen one, and draws both. `rebuild`
 * is the centre: it reads the pets anew, finds the chosen one again, draws it and the bag, and
 * reports the change. A tap on another pet merely moves the place and redraws the chosen one. The
 * actions on a pet live in `PetCare`, which is given this object and comes back through `turnTo`
 * and `rebuild`; nothing of a pet is drawn before the first `rebuild`.
 */
import { confirm, showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { owned } from '../../shared/ui/bag';
import { getItemIconUrl } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { showPetFace, showPetFigure, showPetPassives, showPetStars } from '../../shared/ui/pets';
import { LocaleData } from '../../state/LocaleData';
import type { Pet } from '../../state/model/records';
import { PointRedData } from '../../state/PointRedData';
import { single } from '../../tables/find';
import { devoursToReroll } from '../../tables/pets';
import { bonusType } from '../../vocabulary/constants/items';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPet.ui';
import { PetCare } from './PetCare';
import { canRise, colouredName, isAtTop, isSummoned, model, nextLevel, type PetScreen, player, rosterOf, skillLine } from './pets';

type Place = GComponent<PartsOf<typeof ui>['group_pet']['parts']['list_pet']['cell']['parts']>;

const texts = StrVal.LYPET;
/** Pages of a place in the pet bag. */
const places = { pet: 0, free: 1, next: 2, closed: 3 } as const;
/**
 * Decides both whether the soul level is shown and whether the soul screen opens.
 */
const leastSoulQuality = 4;
/** What shines behind a pet, by its quality. */
const auras: Readonly<Record<string, string>> = { 3: 'zi', 4: 'hong+cheng', 5: 'hong+cheng' };

/** The player's pets: all of them in a list, and everything about the chosen one. */
export class Roster {
  readonly #screen: PetScreen;
  readonly #figure = new SpinePlayer();
  readonly #aura = new SpinePlayer();
  /** Told of everything that changes what the player has. */
  readonly #changed: () => void;
  #pets: readonly Pet[] = [];
  /**
   * Index into `#pets`; -1 when there are none, which makes `chosen` undefined.
   */
  #position = 0;
  /**
   * The skin last loaded into `#figure`, so that redrawing the same pet does not load it again.
   */
  #skin = '';

  constructor(screen: PetScreen, changed: () => void) {
    this.#screen = screen;
    this.#changed = changed;
    const { list_pet, loader_quality, loader_bowen } = this.#parts;
    // The effect may finish loading after a pet is already shown, so the aura is chosen again at
    // that moment.
    this.#aura.loadSpine(() => this.#showAura(), loader_quality, 'jm_xialv_mingpai');
    new SpinePlayer().loadSpine(null, loader_bowen, 'jm_shuibowen');
    // A virtual list reuses its cells while scrolling, so `#showPlace` must set whatever an
    // earlier place could have left behind.
    list_pet.virtual = true;
    list_pet.itemRenderer = (index, cell) => this.#showPlace(index, cell);
    list_pet.onClickItem(index => this.#tapPlace(index));
    this.#wireDoors();
    // The object need not be kept: its constructor ties it to the buttons, and these hold it.
    new PetCare(screen, this);
  }

  get #parts() {
    return this.#screen.parts.group_pet.parts;
  }

  get chosen(): Pet | undefined {
    return this.#pets[this.#position];
  }

  /** Chooses a pet by its place; the next `rebuild` stays with it. */
  turnTo(position: number): void {
    // Draws nothing itself, so a `rebuild` has to follow for the player to see it.
    this.#position = position;
  }

  /** Reads the pets anew. The chosen one stays chosen wherever it stands now. */
  rebuild(): void {
    const { petModuleInfo, base } = player();
    // Must be read before `#pets` is replaced, since `chosen` looks into the old list.
    const chosenId = this.chosen?.id;
    this.#pets = rosterOf(petModuleInfo.pet, base.summonPet);
    const place = this.#pets.findIndex(({ id }) => id === chosenId);
    // For a chosen pet that is gone: place 4 in a list now 4 long becomes 3, and an empty list
    // gives -1. If the pet merely moved from place 2 to 3, `place` wins and the choice follows it.
    const nearest = Math.min(Math.max(0, this.#position), this.#pets.length - 1);
    this.#position = place >= 0 ? place : nearest;
    this.#showPet();
    this.#showPlaces();
    this.#changed();
  }

  /** What leads from a pet to its other screens. */
  #wireDoors(): void {
    const { btn_devourpet, btn_refreshBuff, btn_petAssign, btn_soul, btn_qualityDec, btn_skillDec, btn_buffDec } = this.#parts;
    // Like the buttons in `PetCare`, these read the choice at the click and do nothing without a
    // pet.
    const on = (button: { onClick(call: () => void): void }, enter: (pet: Pet, petPosition: number) => void) =>
      button.onClick(() => this.chosen && enter(this.chosen, this.#position));
    on(btn_devourpet, pet => {
      if (pet.devourLevel < Number(LocaleData.getPetRoot().rank_limit)) open('LyPetDevourpet', pet);
      else showMsgTip(texts.STR136);
    });
    on(btn_refreshBuff, (pet, petPosition) => {
      // If 5 devours were needed, a pet at 3 would be told that 2 are missing.
      const missing = devoursToReroll - pet.devourLevel;
      if (missing > 0) showMsgTip(stringFormat(texts.STR16, [missing]));
      else open('LyPetRefreshBuff', { petProto: pet, petPosition });
    });
    on(btn_petAssign, ({ id, assignPet }, petPosition) => open('LyPetAssign', { mainPetId: id, petAssignId: assignPet, petPosition }));
    on(btn_soul, ({ id, proto }, petPosition) => {
      if (Number(proto?.quality) >= leastSoulQuality) open('LyPetSoul', { petId: id, petPosition });
      else showMsgTip(texts.STR71);
    });
    on(btn_skillDec, petData => open('LyPetPopup', { type: 2, petData }));
    // These two pass no pet, so they are wired directly and open even when the bag is empty.
    btn_qualityDec.onClick(() => open('LyPetPopup', { type: 1 }));
    btn_buffDec.onClick(() => open('LyPetPopup', { type: 3 }));
  }

  #showPet(): void {
    const pet = this.chosen;
    const { group_noPet, group_petAssign, group_starAll, btn_togglepetlock } = this.#parts;
    const { btn_devourpet, btn_refreshBuff, btn_petAssign, btn_soul } = this.#parts;
    group_noPet.visible = !pet;
    btn_togglepetlock.visible = pet !== undefined;
    for (const door of [btn_devourpet, btn_refreshBuff, btn_petAssign, btn_soul]) door.enabled = pet !== undefined;
    if (pet) {
      this.#showWho(pet);
      this.#showStrength(pet);
      this.#showActions(pet);
      return;
    }
    group_petAssign.visible = false;
    group_starAll.visible = false;
    // With nobody chosen this finds no aura and hides the loader.
    this.#showAura();
    this.#figure.clearPlayer();
    // The figure was just cleared. If the old skin were remembered, the next pet with that same
    // skin would not be loaded and the place would stay empty.
    this.#skin = '';
  }

  #showWho(pet: Pet): void {
    const { img_quality, label_petName, label_petLevel, group_star, group_starAll, btn_togglepetlock, loader_spine } = this.#parts;
    const quality = pet.proto?.quality;
    img_quality.url = `ui://CCommon/frame_name${quality}`;
    label_petName.text = colouredName(pet.protoId);
    label_petLevel.text =
      Number(quality) >= leastSoulQuality ? stringFormat(texts.STR5, [pet.level, pet.soulLevel]) : stringFormat(texts.STR9, [pet.level]);
    group_starAll.visible = pet.devourLevel > 0;
    showPetStars(group_star, pet.devourLevel);
    // Selected means unlocked, the same reading as in `PetCare`.
    btn_togglepetlock.selected = !pet.isLock;
    this.#showAura();
    this.#showPartner(pet);
    const skin = model().getPetSkinByPet(pet) ?? '';
    if (skin !== this.#skin) showPetFigure(loader_spine, skin, this.#figure);
    this.#skin = skin;
  }

  #showAura(): void {
    // Qualities outside the table, and a missing pet, give `undefined` and hide the aura.
    const aura = auras[this.chosen?.proto?.quality ?? ''];
    this.#parts.loader_quality.visible = aura !== undefined;
    if (aura) this.#aura.playAnimation(aura, true);
  }

  /** Who helps it. One that has left since is nobody. */
  #showPartner({ assignPet }: Pet): void {
    const { group_petAssign } = this.#parts;
    // `assignPet` is just an id, so the helper is sought among the pets the player has now.
    const partner = this.#pets.find(({ id }) => id === assignPet);
    group_petAssign.visible = partner !== undefined;
    if (partner) showPetFace(group_petAssign, partner);
  }

  #showStrength(pet: Pet): void {
    const { label_petAttr1, label_petAttr2, label_petAttr3, label_petSkill } = this.#parts;
    label_petAttr1.text = stringFormat(texts.STR1, [pet.healthPercentage]);
    label_petAttr2.text = stringFormat(texts.STR2, [pet.attackPercentage]);
    label_petAttr3.text = stringFormat(texts.STR3, [pet.defensePercentage]);
    label_petSkill.parts.label_petSkill.text = skillLine(pet);
    showPetPassives(this.#screen.parts.group_pet, pet);
  }

  #showActions(pet: Pet): void {
    const { btn_summonpet, btn_petrelease, btn_leveluppet, btn_bl, label_leveluppet, group_leveluppet } = this.#parts;
    const { itemId, count } = nextLevel(pet);
    const isTop = isAtTop(pet);
    btn_summonpet.enabled = !isSummoned(pet);
    // Three things keep a pet from being released: it is summoned, it is locked, or it is the last
    // one.
    btn_petrelease.enabled = !isSummoned(pet) && !pet.isLock && this.#pets.length > 1;
    btn_leveluppet.enabled = !isTop;
    btn_leveluppet.title = isTop ? texts.STR67 : texts.STR56;
    group_leveluppet.visible = !isTop;
    label_leveluppet.text = count;
    label_leveluppet.color = getEnoughColor(owned(itemId) >= count);
    // The red point is for the summoned pet alone; others can rise too, but do not call for
    // attention.
    for (const button of [btn_leveluppet, btn_bl]) PointRedData.getInstance().updateManualPoint(button, isSummoned(pet) && canRise(pet));
  }

  #showPlaces(): void {
    const { label_petCount, list_pet } = this.#parts;
    label_petCount.text = stringFormat(texts.STR4, [this.#pets.length, player().base.petBackpackCapacity]);
    // The length is that of the backpack table, not the number of pets, so that free and closed
    // places are drawn as well.
    setFguiGlistDelayNumItems(list_pet, LocaleData.getRows('Pet.backpack').length);
    // Set again because the chosen pet may have moved to another place in the list.
    list_pet.selectedIndex = this.#position;
  }

  #showPlace(index: number, cell: Place): void {
    const { c1, label_cellGold } = cell.parts;
    const { stone, petBackpackCapacity } = player().base;
    // Pets come first, then the capacity decides. With 12 pets and a capacity of 20, places 0 to
    // 11 show pets, 12 to 19 are free, 20 is for sale and those from 21 on are closed.
    const pet = this.#pets[index];
    // Also set for places without a pet, so that a reused cell loses the point of the pet it
    // showed before.
    PointRedData.getInstance().updateManualPoint(cell, pet !== undefined && isSummoned(pet) && canRise(pet));
    if (pet) {
      c1.selectedIndex = places.pet;
      showPetFace(cell, pet, { isSummoned: isSummoned(pet), isLocked: pet.isLock === 1 });
    } else if (index < petBackpackCapacity) c1.selectedIndex = places.free;
    else if (index > petBackpackCapacity) c1.selectedIndex = places.closed;
    else {
      const price = nextPlacePrice();
      c1.selectedIndex = places.next;
      label_cellGold.text = price;
      label_cellGold.color = getEnoughColor(stone >= price);
    }
  }

  #tapPlace(index: number): void {
    if (index === this.#position) return;
    if (this.#pets[index]) {
      this.#position = index;
      this.#showPet();
      return;
    }
    // The tapped place holds no pet, so the mark goes back to the chosen one.
    this.#parts.list_pet.selectedIndex = this.#position;
    // Places are sold one at a time: just the first beyond the capacity reacts, as its index
    // equals the capacity.
    if (index !== player().base.petBackpackCapacity) return;
    confirm(stringFormat(texts.STR115, [getItemIconUrl(bonusType.stone), nextPlacePrice()]), () =>
      this.#screen.ask('expandpetinventory', {}, () => {
        // The pets themselves have not changed, so redrawing the places and their count is enough.
        this.#showPlaces();
        this.#changed();
      }),
    );
  }
}

const nextPlacePrice = (): number => {
  // The price depends on how many places were bought so far: an initial 20 and a capacity of 22
  // make 2, so row 3 holds the next price.
  const bought = player().base.petBackpackCapacity - Number(LocaleData.getPetRoot().backpack_initial);
  return Number(single(LocaleData.getPetBackpackByIndex(bought + 1))?.currency_cost_number);
};

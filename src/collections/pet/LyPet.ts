/*
 * Holds together the garden of pets: it wires the tabs, the rules and the wallets itself and
 * leaves the pets to Roster and the pool to Recruiting. These two report back through callbacks,
 * so a payment redraws the wallets and a new pet redraws the roster and the bonds. The pool and
 * the bonds are filled at the first visit only, and two flags remember which of them need drawing
 * again later. News from other screens arrives in onViewUpdate, while a return to the front or a
 * full redraw starts from the record anew.
 */
import { AudioManager } from '../../foundation/AudioManager';
import type { GuideLines } from '../../foundation/guide';
import { isBinaryExamine, isMiniGameOniOS, isSaleOffBranch01 } from '../../foundation/platform';
import { open } from '../../foundation/views';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { offerItem, owned } from '../../shared/ui/bag';
import { getItemIconUrl } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { bonusType } from '../../vocabulary/constants/items';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { GUIDE_TYPE, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { PayExquisitePage } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';
import { showBonds } from './bonds';
import { showCards } from './cards';
import type ui from './LyPet.ui';
import { canRise, model, player } from './pets';
import { Recruiting } from './Recruiting';
import { Roster } from './Roster';

/**
 * What another screen may tell this one through onViewUpdate.
 */
interface News {
  /** The pet at that place of the list has changed. */
  readonly petPosition?: number | undefined;
  /** Another pet is wished for. */
  readonly isPetSet?: boolean;
}

const texts = StrVal.LYPET;
const rosterPage = 0;

/** The garden: the player's pets, those who would join them, and who belongs together. */
export class LyPet extends ViewLayer<typeof ui> {
  /**
   * The parts that a guide points at, by the kind of guide. The one for calling a pet has two
   * steps in this order, since the pool has to be opened before its button can be pressed.
   */
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.PET_CALL]: [
      { find: ({ group_pet }) => group_pet.parts.btn_zh },
      { find: ({ group_pet }) => group_pet.parts.btn_recruitpet },
    ],
    [GUIDE_TYPE.PET_LEVELUP]: { find: ({ group_pet }) => group_pet.parts.btn_leveluppet },
    [GUIDE_TYPE.PET]: { find: ({ group_pet }) => group_pet.parts.btn_summonpet },
  };

  /** A guide that leads in here does not wait for the screen to open. */
  static isSkipPlayAni = false;

  /**
   * Three things must hold together: the branch is not the one without offers, the system is open
   * to the player, and the record still counts at least one offer.
   */
  static isViewRedPointAd(): boolean {
    return !isSaleOffBranch01() && model().isActivationSys(SYSYTEM_ID.pet) && player().petModuleInfo.petADSCount > 0;
  }
  static isViewRedPointLevel(): boolean {
    // There may be no such pet, so this is checked before canRise is asked.
    const pet = model().getProtoIdByItemInstId();
    return model().isActivationSys(SYSYTEM_ID.pet) && pet !== undefined && canRise(pet);
  }

  #roster!: Roster;
  #recruiting!: Recruiting;
  /**
   * Turns true at the first visit to the pool and never back, so redraw leaves a page alone that
   * nobody has opened. The flag for the bonds works the same way.
   */
  #isPoolShown = false;
  #areBondsShown = false;

  onViewCreate(): void {
    const { group_pet } = this.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    // The flag holds for one opening only. It is put back here, so the next opening plays its
    // animation again.
    if (LyPet.isSkipPlayAni) LyPet.isSkipPlayAni = false;
    else playCommonGroupAni(group_pet);
    this.#wireTabs();
    this.#wireRules();
    this.#wireWallets();
    // Made before the roster, though joined uses it. That works because the field is read when the
    // callback runs, so joined must not be called while Recruiting is still being constructed.
    this.#recruiting = new Recruiting(this, {
      paid: () => this.#showWallets(),
      joined: () => {
        this.#roster.rebuild();
        showBonds(this);
      },
    });
    this.#roster = new Roster(this, () => this.#showWallets());
    this.#roster.rebuild();
    // The player's attributes can change without this screen taking part, and the wallets then
    // have to follow.
    this.registerRequest(() => this.#showWallets(), 'playerAttrChanged');
  }

  override onViewUpdate({ petPosition, isPetSet }: News = {}): void {
    // A new wish concerns the pool alone, so the roster is neither turned nor rebuilt.
    if (isPetSet) {
      this.#recruiting.showWish();
      return;
    }
    // Turned first, so that the rebuild already draws the pet that was asked for.
    if (petPosition) this.#roster.turnTo(petPosition);
    this.#roster.rebuild();
  }
  override onViewShowFront(): void {
    showCards(this);
    this.#roster.rebuild();
  }
  override redraw(): void {
    showCards(this);
    this.#roster.rebuild();
    // Pages not yet visited need nothing; their tabs fill them when they are first opened.
    if (this.#isPoolShown) this.#recruiting.show();
    if (this.#areBondsShown) showBonds(this);
  }

  /** Outside the roster, the way back leads there first. */
  #wireTabs(): void {
    const { btn_close, btn_zhclose, group_pet } = this.parts;
    const { btn_close1, btn_close2, btn_bl, btn_zh, btn_jb, con_pet } = group_pet.parts;
    // Three buttons share this way back. It hides btn_zhclose as well, which is seen only while
    // the pool is open.
    const goBack = () => {
      btn_zhclose.visible = false;
      con_pet.selectedIndex = rosterPage;
    };
    btn_close.onClick(() => this.close());
    btn_close1.onClick(() => this.close());
    btn_zhclose.onClick(goBack);
    btn_close2.onClick(goBack);
    btn_bl.onClick(goBack);
    btn_zh.onClick(() => {
      btn_zhclose.visible = true;
      // Checked before the flag is set, so the first click draws the pool and later ones leave it
      // as it was.
      if (!this.#isPoolShown) this.#recruiting.show();
      this.#isPoolShown = true;
    });
    btn_jb.onClick(() => {
      btn_zhclose.visible = false;
      if (!this.#areBondsShown) showBonds(this);
      this.#areBondsShown = true;
    });
  }

  #wireRules(): void {
    const { btn_petDesc, btn_petSummonDesc, btn_encyclopediaDec } = this.parts.group_pet.parts;
    const { petDesc, petSummonDesc, petEncyDesc } = LocaleData.getPetRoot();
    btn_petDesc.onClick(() => open('LyGuideDetail', { title: texts.STR24, detail: petDesc }));
    btn_petSummonDesc.onClick(() => open('LyGuideDetail', { title: texts.STR22, detail: petSummonDesc }));
    btn_encyclopediaDec.onClick(() => open('LyGuideDetail', { title: texts.STR23, detail: petEncyDesc }));
  }

  /** The jade of the pool, the dew of the roster, and the player's own jade on both pages. */
  #wireWallets(): void {
    const { group_icon1, group_icon2, group_icon3, group_icon4, img_leveluppet } = this.parts.group_pet.parts;
    // Each wallet with the item it counts. Picture and offer take the same id, so they cannot
    // drift apart.
    const things = [
      [group_icon1, LocaleData.getPetRoot().summon_currency_item],
      [group_icon3, levelMaterial()],
    ] as const;
    for (const [wallet, itemId] of things) {
      wallet.parts.loader_item.url = getItemIconUrl(itemId);
      // What the player gains from the offer may change what the pets can do, hence the rebuild.
      wallet.parts.btn_add.onClick(() => offerItem(itemId, () => this.#roster.rebuild()));
    }
    for (const wallet of [group_icon2, group_icon4]) {
      wallet.parts.loader_item.url = getItemIconUrl(bonusType.stone);
      wallet.parts.btn_add.onClick(() => open('LyPayExquisite', { page: PayExquisitePage.RECHARGE }));
      // Hidden only when both conditions hold; either one alone leaves the way to the payment
      // open.
      wallet.parts.btn_add.visible = !(isBinaryExamine() && isMiniGameOniOS());
    }
    img_leveluppet.url = getItemIconUrl(levelMaterial());
  }

  #showWallets(): void {
    const { group_icon1, group_icon2, group_icon3, group_icon4, label_refresh1 } = this.parts.group_pet.parts;
    const { summon_currency_item, refresh_cost_number } = LocaleData.getPetRoot();
    // Kept for the colour below, so the number in the wallet and the check of the price rest on
    // the same count.
    const jade = owned(summon_currency_item);
    group_icon1.parts.label_number.text = jade;
    group_icon3.parts.label_number.text = owned(levelMaterial());
    for (const wallet of [group_icon2, group_icon4]) wallet.parts.label_number.text = player().base.stone;
    label_refresh1.text = refresh_cost_number;
    // Owning exactly the price is enough: at a cost of 20, 19 is too little and 20 will do. The
    // table's value is made a number first.
    label_refresh1.color = getEnoughColor(Number(refresh_cost_number) <= jade);
  }
}

/**
 * Read from the row of quality 1 and used for the whole roster. It stands below the class that
 * uses it, which works because it is called only when a method runs, after the module has loaded.
 */
const levelMaterial = (): string => LocaleData.getPetQualityById(1)?.required_material_id ?? '';

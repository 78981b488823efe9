/*
 * Runs the panel on which pets offer to join: it draws the offers, lets the player choose, refresh
 * and recruit, and shows the counters around them. Of its own it remembers just the chosen slot;
 * offers, prices and counters are read from the player's data and the tables at each drawing. So a
 * server answer needs no copying: its callback informs the owner where due and draws again through
 * `show` or `choose`. The constructor wires the buttons and the renderer, and the list stays
 * unfilled until `show` is called.
 */
import { confirm } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { isBinaryExamine, isSaleOffBranch01 } from '../../foundation/platform';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { watchAdvert } from '../../shared/ui/adverts';
import { offerItem, owned } from '../../shared/ui/bag';
import { getItemIconUrl } from '../../shared/ui/cells';
import { playOnce } from '../../shared/ui/effects';
import { petPortrait } from '../../shared/ui/pets';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { refreshesByAdvert } from '../../tables/pets';
import { UI_EFF_NAME } from '../../vocabulary/constants/resources';
import { StrVal } from '../../vocabulary/StrVal';
import { showCards } from './cards';
import type ui from './LyPet.ui';
import { model, type PetScreen, player, protoOf, qualityOf, skillAt } from './pets';

/**
 * Derived from the layout, so that a part renamed there fails to compile here.
 */
type Offer = GComponent<PartsOf<typeof ui>['group_pet']['parts']['list_recruitingPet']['cell']['parts']>;

const texts = StrVal.LYPET;
/** From this quality on a pet steps out of its own light. */
const leastShining = 3;
/** Nobody lets one of these go by without being asked. */
const leastRare = 4;
/**
 * In seconds: three offers start at 0, 0.25 and 0.5.
 */
const secondsBetween = 0.25;

/**
 * A function, so that the table is read at the call and not while the module loads.
 */
const jade = (): string => LocaleData.getPetRoot().summon_currency_item;
const hasFreeRefresh = (): boolean => player().petModuleInfo.petADSCount > 0 && !isSaleOffBranch01();

/** Three pets who would come along, one of whom is chosen. */
export class Recruiting {
  readonly #screen: PetScreen;
  /** Told when a pet has joined the player. */
  readonly #joined: () => void;
  /** Told when the player has spent or bought something. */
  readonly #paid: () => void;
  /**
   * Counts from 0, while the server counts positions from 1.
   */
  #slot = 0;

  constructor(screen: PetScreen, calls: { readonly joined: () => void; readonly paid: () => void }) {
    this.#screen = screen;
    this.#joined = calls.joined;
    this.#paid = calls.paid;
    const parts = this.#parts;
    parts.btn_recruitpet.parts.group_gold.parts.loader_icon.url = getItemIconUrl(jade());
    parts.btn_petSet.onClick(() => open('LyPetSet'));
    // Both ways to refresh pass through `#askFirst`, because either replaces the offers, rare ones
    // included.
    parts.btn_refresh1.onClick(() => this.#askFirst(() => this.#refresh()));
    parts.btn_refresh2.onClick(() => this.#askFirst(() => this.#watch()));
    parts.btn_recruitpet.onClick(() => this.#recruit());
    parts.loader_bx3.onClick(() => open('LyPetRecruitpet'));
    parts.btn_zs.onClick(() => open('LyPayUniteWeekCard', { type: 3 }));
    parts.btn_card.onClick(() => open('LyPayUniteWeekCard', { type: 1 }));
    parts.btn_card.visible = !isBinaryExamine();
    parts.label_str50.visible = !isBinaryExamine();
    parts.list_recruitingPet.itemRenderer = (index, cell) => this.#showOffer(index, cell);
    parts.list_recruitingPet.onClickItem(index => this.choose(index));
    new SpinePlayer().loadSpine(chest => chest.playAnimation('stand_on2', true), parts.loader_bx, UI_EFF_NAME.spine_jiuchong_baoxiang);
    PointRedData.getInstance().updateManualPoint(parts.btn_zh, hasFreeRefresh());
  }

  get #parts() {
    return this.#screen.parts.group_pet.parts;
  }

  /** Shows who is there now, beginning with the first who is still free. */
  show(isNew = false): void {
    // State 1 is an offer still free. States 0, 1, 1 give slot 1; when none is free `findIndex`
    // gives -1, which is raised to slot 0.
    const free = player().base.recruitingPets.findIndex(({ state }) => state === 1);
    // The list comes first, because `choose` lights up the rows that it has made.
    this.#list(isNew);
    this.choose(Math.max(0, free));
  }

  #list(isNew: boolean): void {
    const { list_recruitingPet } = this.#parts;
    list_recruitingPet.numItems = player().base.recruitingPets.length;
    if (isNew) this.#turnOver();
  }

  #showOffer(index: number, cell: Offer): void {
    // A slot without an offer falls back to id 0, and the texts below to empty ones.
    const { petProtoId = 0, state } = player().base.recruitingPets[index] ?? {};
    const { label_name, group_gold, group_state2, loader_spine, img_quality, img_quality2 } = cell.parts.group_petItem.parts;
    const proto = protoOf(petProtoId);
    label_name.text = proto?.name ?? '';
    group_gold.parts.img_gold.url = getItemIconUrl(jade());
    group_gold.parts.label_gold.text = qualityOf(petProtoId)?.currency_required_for_summon ?? '';
    group_state2.visible = state === 0;
    img_quality.url = `ui://LyPet/frame${proto?.quality}`;
    img_quality2.url = `ui://LyPet/qualityItem${proto?.quality}`;
    new SpinePlayer().loadSpineByModelId(null, loader_spine, proto?.modelId ?? '');
  }

  /** They step out one after the other. Meanwhile nothing else can be opened. */
  #turnOver(): void {
    const { btn_jb, btn_bl, btn_zh, btn_refresh1, list_recruitingPet } = this.#parts;
    const buttons = [btn_jb, btn_bl, btn_zh, btn_refresh1];
    const { rows } = list_recruitingPet;
    for (const button of buttons) button.touchable = false;
    rows.forEach((cell, index) => {
      const quality = protoOf(player().base.recruitingPets[index]?.petProtoId ?? 0)?.quality ?? '';
      // Hidden until its own animation runs, or the later ones would be seen while they wait for
      // their turn.
      cell.parts.group_petItem.alpha = 0;
      const shown = () => {
        // An unknown quality is the empty string, which counts as 0 and gets no light.
        if (Number(quality) >= leastShining) playOnce(cell.parts.loader_upLevel, 'jm_xialv_fanpai', quality);
        // The last cell starts last, so its end stands for the end of the whole row and gives the
        // buttons back.
        if (index === rows.length - 1) for (const button of buttons) button.touchable = true;
      };
      cell.parts.ani.play(shown, { delay: index * secondsBetween });
    });
  }

  choose(slot: number): void {
    // Set before the drawing below, since `#showChosen` takes the offer from this field.
    this.#slot = slot;
    this.#parts.list_recruitingPet.rows.forEach((cell, index) => {
      light(cell, index === slot);
    });
    this.#showChosen();
    this.#showFreeRefresh();
    this.#showMilestone();
    this.showWish();
    showCards(this.#screen);
  }

  #showChosen(): void {
    const { label_recruitingAttr1, label_recruitingAttr2, label_recruitingAttr3, label_recruitingDec, btn_recruitpet } = this.#parts;
    const { petProtoId = 0, state } = player().base.recruitingPets[this.#slot] ?? {};
    const { initial_dimensional_value = '', currency_required_for_summon = '' } = qualityOf(petProtoId) ?? {};
    // The table lists attack, defence, health, but the labels begin with health: `12,8,15` shows
    // 15, 12, 8.
    const [attack, defense, health] = initial_dimensional_value.split(',');
    label_recruitingAttr1.text = stringFormat(texts.STR1, [health]);
    label_recruitingAttr2.text = stringFormat(texts.STR2, [attack]);
    label_recruitingAttr3.text = stringFormat(texts.STR3, [defense]);
    // An offer has not risen yet, so its skill is described at level 1.
    label_recruitingDec.text = skillAt(petProtoId, 1);
    btn_recruitpet.enabled = state === 1;
    btn_recruitpet.parts.label_q.text = currency_required_for_summon;
  }

  #showFreeRefresh(): void {
    const { group_01, btn_refresh2, label_refresh2, btn_zh } = this.#parts;
    group_01.visible = !isSaleOffBranch01();
    btn_refresh2.enabled = hasFreeRefresh();
    label_refresh2.text = stringFormat(texts.STR14, [player().petModuleInfo.petADSCount, refreshesByAdvert]);
    // `btn_zh` carries the same red point as the refresh button, so the two must be updated
    // together.
    for (const button of [btn_refresh2, btn_zh]) PointRedData.getInstance().updateManualPoint(button, hasFreeRefresh());
  }

  /** The track begins anew after its last milestone. */
  #showMilestone(): void {
    const milestones = LocaleData.getPetSpecialGuarantees().map(({ consumption }) => Number(consumption));
    // The remainder starts the track over. With milestones at 100, 300 and 600, a consumption of
    // 750 leaves 150, the next milestone is 300 and the label says 150. Exactly 600 leaves 0 and
    // aims at 100 again. This needs the rows in ascending order; an empty table divides by 1
    // instead of `undefined`.
    const spent = player().base.petConsumption % (milestones.at(-1) ?? 1);
    const next = milestones.find(consumption => consumption > spent) ?? 0;
    this.#parts.label_hxDesc.text = stringFormat(texts.STR26, [next - spent]);
  }

  /** What is sure to come: the pet that was wished for, and any mythic one. */
  showWish(): void {
    const { con_wish, img_petSet, label_petSetDec, label_petSetCount, label_str50 } = this.#parts;
    const { petPitySystemId, petPitySystemCount } = player().base;
    const most = Number(LocaleData.getPetRoot().gurantees_trigger);
    // Id 0 means that nothing was wished for. The labels are still written below, but stay hidden.
    for (const part of [img_petSet, label_petSetDec, label_petSetCount]) part.visible = petPitySystemId !== 0;
    con_wish.selectedIndex = petPitySystemId ? 1 : 0;
    img_petSet.url = petPitySystemId ? petPortrait(petPitySystemId) : '';
    label_petSetDec.text = stringFormat(texts.STR7, [protoOf(petPitySystemId)?.name]);
    // Shows what remains, not what was counted: a trigger of 50 with 12 counted gives 38 of 50.
    label_petSetCount.text = stringFormat(texts.STR6, [most - petPitySystemCount, most]);
    label_str50.text = model().isHaveLifeCard() ? stringFormat(texts.STR49, [player().petModuleInfo.petDrawCount]) : texts.STR50;
  }

  #askFirst(refresh: () => void): void {
    // Offers already taken do not matter. An id without a table row yields `NaN`, which is never
    // at least 4, so it raises no question.
    const isRare = player().base.recruitingPets.some(
      ({ petProtoId, state }) => state === 1 && Number(protoOf(petProtoId)?.quality) >= leastRare,
    );
    if (isRare) confirm(texts.STR138, refresh);
    else refresh();
  }

  #refresh(): void {
    this.#screen.ask(
      'refreshrecruitingpets',
      { isADS: 0 },
      () => {
        // The owner hears of the spending before the new offers are drawn and turned over.
        this.#paid();
        this.show(true);
      },
      () => this.#offerJade(Number(LocaleData.getPetRoot().refresh_cost_number)),
    );
  }

  #watch(): void {
    // A refresh by advert costs no jade, so it neither calls `#paid` nor offers jade when it
    // fails.
    watchAdvert(this.#screen, () => this.#screen.ask('refreshrecruitingpets', { isADS: 1 }, () => this.show(true)));
  }

  #recruit(): void {
    const { petProtoId = 0 } = player().base.recruitingPets[this.#slot] ?? {};
    // Offer and price are read before the request, so the fallback speaks of the offer that was
    // clicked even if another has been chosen meanwhile.
    const price = Number(qualityOf(petProtoId)?.currency_required_for_summon);
    this.#screen.ask(
      'recruitpet',
      { petProtoId, petPosition: this.#slot + 1 },
      ({ pet }) => {
        open('LyPetTisp', { type: 1, pet });
        this.#joined();
        // The offers are the same but for the one taken, so they are redrawn without being turned
        // over. The choice then goes to slot 0 whether or not that is still free, unlike in
        // `show`.
        this.#list(false);
        this.choose(0);
      },
      () => this.#offerJade(price),
    );
  }

  /** Says where the price comes from, when it was that which was missing. */
  #offerJade(price: number): void {
    if (owned(jade()) <= price) offerItem(jade(), this.#paid);
  }
}

/** The chosen one stands in two layers of light. */
const light = ({ parts: { loader_select1, loader_select2 } }: Offer, isChosen: boolean): void => {
  loader_select1.visible = loader_select2.visible = isChosen;
  // The two effects are loaded when a cell is first chosen; after that `content` is set and
  // switching visibility is enough.
  if (!isChosen || loader_select1.content) return;
  new SpinePlayer().loadSpine(null, loader_select1, 'jm_xialvchouka_1');
  new SpinePlayer().loadSpine(null, loader_select2, 'jm_xialvchouka_2');
};

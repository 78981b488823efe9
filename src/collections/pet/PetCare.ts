/*
 * Turns five buttons of the pet screen into server requests for the chosen pet: summon, raise,
 * lock, reset and release. A click is checked locally, sent with `ask`, and once answered the
 * roster is rebuilt from the player's data, so no copy of a pet is kept here. Reset and release
 * first ask the player, with texts that the two functions at the end reckon from the tables.
 */
import { confirm, showMsgBox, showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import { offerItem, owned } from '../../shared/ui/bag';
import { getItemIconUrl } from '../../shared/ui/cells';
import { playOnce } from '../../shared/ui/effects';
import { LocaleData } from '../../state/LocaleData';
import type { Pet } from '../../state/model/records';
import { valueAt } from '../../tables/companions';
import { dewIn, dewOfRelease } from '../../tables/pets';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import { StrVal } from '../../vocabulary/StrVal';
import { isAtTop, model, nextLevel, type PetScreen, player, qualityOf, showGains } from './pets';

const texts = StrVal.LYPET;
/** The companion whose liking brings more back from a pet that leaves. */
const generousCompanion = 6;

/**
 * The part of the roster that is needed here. The roster itself creates a `PetCare`, so naming
 * this shape instead of importing the class keeps the two modules from importing each other.
 */
interface Owner {
  readonly chosen: Pet | undefined;
  turnTo(position: number): void;
  rebuild(): void;
}

/** What a player does for the chosen pet, and how he parts with it. */
export class PetCare {
  readonly #screen: PetScreen;
  readonly #roster: Owner;

  constructor(screen: PetScreen, roster: Owner) {
    this.#screen = screen;
    this.#roster = roster;
    const { btn_summonpet, btn_leveluppet, btn_togglepetlock, btn_petreset, btn_petrelease } = screen.parts.group_pet.parts;
    // The pet is looked up at the click, not at the wiring, so the buttons follow the choice; with
    // no pet chosen a click does nothing.
    const on = (button: { onClick(call: () => void): void }, act: (pet: Pet) => void) =>
      button.onClick(() => roster.chosen && act(roster.chosen));
    on(btn_summonpet, ({ id }) => this.#summon(id));
    on(btn_leveluppet, pet => this.#raise(pet));
    on(btn_togglepetlock, pet => this.#turnLock(pet));
    on(btn_petreset, pet => this.#offerReset(pet));
    on(btn_petrelease, pet => this.#offerRelease(pet));
  }

  #summon(petId: number): void {
    this.#screen.ask('summonpet', { petId }, () => {
      update('LyMainPage', { upShowUi: true });
      this.#roster.rebuild();
    });
  }

  #raise(pet: Pet): void {
    if (isAtTop(pet)) {
      showMsgTip(texts.STR137);
      return;
    }
    // Taken before the request, so that the fallback below compares with the price of the very
    // level that was tried.
    const { itemId, count } = nextLevel(pet);
    this.#screen.ask(
      'leveluppet',
      { petId: pet.id },
      ({ pet: raised }) => {
        update('LyMainPage', { upShowUi: true });
        playOnce(this.#screen.parts.group_pet.parts.loader_levelUp, 'jm_tongyonshengji');
        this.#roster.rebuild();
        // The popup is for levels that have a row of their own in the table; other levels get just
        // the animation.
        if (LocaleData.getPetLevelByIdLevel2(raised.protoId, raised.level)) open('LyPetTisp', { type: 3, pet: raised });
      },
      () => {
        // Missing material is the one cause answered here; with enough of it in hand nothing more
        // is offered.
        if (owned(itemId) < count) offerItem(itemId, () => this.#roster.rebuild());
      },
    );
  }

  /** The lock turns when the server says so. */
  #turnLock({ id, isLock }: Pet): void {
    // `selected` means unlocked. It is set to the state the pet still has, so the click alone
    // changes nothing: a locked pet keeps `false` and asks for `isLocked: 0`, and the rebuild then
    // shows the new state.
    this.#screen.parts.group_pet.parts.btn_togglepetlock.selected = !isLock;
    this.#screen.ask('togglepetlock', { petId: id, isLocked: isLock ? 0 : 1 }, () => this.#roster.rebuild());
  }

  #offerReset(pet: Pet): void {
    // A pet at level 1 can still be reset when its soul has risen. The negated comparison also
    // counts a missing soul level as none.
    if (pet.level <= 1 && !(pet.soulLevel > 0)) {
      showMsgTip(texts.STR123);
      return;
    }
    const { currency_type_on_reset = '', currency_cost_on_reset = '' } = qualityOf(pet.protoId) ?? {};
    const { stone } = player().base;
    const colour = stone > Number(currency_cost_on_reset) ? '#2B841C' : '#D53026';
    showMsgBox({
      style: LyMsgBox.STYLE_TWO,
      contentText: stringFormat(texts.STR140, [costsOf(pet)]),
      callConfirm: () =>
        this.#screen.ask('petreset', { petId: pet.id }, ({ bonusesResult }) => {
          update('LyMainPage', { upShowUi: true });
          this.#roster.rebuild();
          showGains(bonusesResult);
        }),
      oth: { needCountText: stringFormat(texts.STR117, [getItemIconUrl(currency_type_on_reset), colour, stone, currency_cost_on_reset]) },
    });
  }

  /** One that has taken in others is asked about twice. */
  #offerRelease(pet: Pet): void {
    const ask = () => confirm(refundOf(pet), () => this.#release(pet.id));
    if (pet.devourLevel > 0) confirm(texts.STR119, ask);
    else ask();
  }

  #release(petId: number): void {
    this.#screen.ask('petrelease', { petId }, ({ bonusesResult, boostItemInserts }) => {
      // Has to come before `rebuild`, which holds on to whichever pet is chosen when it starts;
      // afterwards the position would change without being drawn.
      this.#roster.turnTo(0);
      this.#roster.rebuild();
      showGains(bonusesResult, boostItemInserts);
    });
  }
}

/** Everything that the levels of a pet and of its soul have cost. */
const costsOf = (pet: Pet): string => {
  const line = (itemId: string, count: number) => stringFormat(texts.STR141, [getItemIconUrl(itemId), count]);
  const steps = LocaleData.getPetSoulSculpting(pet.protoId).filter(({ level }) => Number(level) <= pet.soulLevel);
  // Of each step the first entry before `;` counts, split into three fields: `a,b,20;…` gives item
  // `b` and count 20.
  const soul = steps.map(({ costID }) => costID.split(';')[0]?.split(',') ?? []);
  // Steps of 20 and 30 add up to 50.
  const soulCost = soul.reduce((sum, [, , count]) => sum + Number(count), 0);
  const quality = qualityOf(pet.protoId);
  const dew = quality && pet.level > 1 ? line(quality.required_material_id, dewIn(quality, pet.level)) : '';
  // The whole sum stands under the item of the last step reached, which takes it that the steps
  // share one item. A sum of 0 leaves the line out, so `at(-1)` is not needed for an empty list.
  return soulCost ? dew + line(soul.at(-1)?.[1] ?? '', soulCost) : dew;
};

/** What comes back from a pet that leaves. */
const refundOf = (pet: Pet): string => {
  const quality = qualityOf(pet.protoId);
  if (!quality) return '';
  const gains = [getItemIconUrl(quality.required_material_id), dewOfRelease(quality, pet.level), quality.material_return_on_release];
  const phase = model().getCompanionData(generousCompanion)?.phase ?? 0;
  const more = valueAt(LocaleData.getCompanionById(generousCompanion)?.boostValue ?? '', phase);
  if (!more) return stringFormat(texts.STR118, gains);
  // `more` is a percentage of the summoning price: a price of 500 with 15 gives 75, rounded to a
  // whole number. With 0 the shorter text above is used.
  const jade = Math.round((Number(quality.currency_required_for_summon) * more) / 100);
  return stringFormat(texts.STR122, [...gains, getItemIconUrl(LocaleData.getPetRoot().summon_currency_item), jade, more]);
};

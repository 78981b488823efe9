/*
 * Sells a card and hands out its daily gifts, in one view with four pages. The `type` given on
 * opening chooses the page and splits the work: 1 is the week card with its four gifts, the others
 * are cards for good that share one path through `lifeCards` and `#placesOf`. The init methods set
 * prices and taps once; the show methods read the player's state anew and may run at any time,
 * after a change or on `redraw`. The static methods answer for the badges outside and need no open
 * view.
 */
import type { PayWeekCard } from '#generated/tables';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { isBinaryExamine } from '../../foundation/platform';
import type { GButton } from '../../kit/GButton';
import type { GObject } from '../../kit/GObject';
import { series } from '../../kit/series';
import type { Transition } from '../../kit/Transition';
import { bringUp } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { showSpine } from '../../shared/ui/effects';
import { payRechargeItem } from '../../shared/ui/purchases';
import { ViewLayer } from '../../shared/ViewLayer';
import { showBought } from '../../state/bought';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { type BonuseItem, getBonuseItemsByBonusesId, showBonusesResult, showItemReward } from '../../state/rewards';
import { single } from '../../tables/find';
import { payOtherType, payType } from '../../vocabulary/constants/payments';
import { SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPayUniteWeekCard.ui';

const texts = StrVal.LYELITEMONSTER;
const words = StrVal.LYPAY_RECHARGE;
/**
 * Asked again at each use, so that a redraw sees the present state and not that of the opening.
 */
const model = () => GameServerData.getInstance();
const player = () => model().getPlayerFullInfo();

/**
 * States of a week card's gift. `#showWeek` takes 0 for a gift that has no entry, and it compares
 * with `<`, so the order of the numbers matters.
 */
const claimable = 1;
const taken = 2;

/** The cards for good, by the `type` that opens them: their right, their place in the table, today's mark, and how the gift is taken. */
const lifeCards = {
  0: { right: payOtherType.eliteLifeCard, place: 0, mark: 'eliteMonsterCardTake', request: 'takeEliteMonsterCardCard' },
  2: { right: payOtherType.theLifeCard, place: 2, mark: 'theurgyCardTake', request: 'takeTheurgyCard' },
  3: { right: payOtherType.petLifeCard, place: 1, mark: 'petCardTake', request: 'takePetCard' },
} as const;
/**
 * The numbers are also the pages of `c1` in the layout. They are not places in the table: type 3
 * has place 1 there.
 */
type LifeCard = keyof typeof lifeCards;
const weekCard = 1;
/** Who stands for the retainers' card. */
const host = 20015;

/** Something of today is still waiting. */
const isWaiting = (card: LifeCard): boolean => {
  // Here a mark of 1 means that today's gift is taken, unlike the 1 of a week card's state. A mark
  // that is missing counts as waiting, provided the card is held.
  const { right, mark } = lifeCards[card];
  return model().isHaveModule(right) && player()[mark] !== 1;
};

/**
 * A glow that already plays is left alone, so that a redraw doesn't start it over in the middle.
 */
const shine = (glow: Transition, isOn: boolean): void => {
  if (!isOn) glow.stop(true);
  else if (!glow.playing) glow.play(undefined, { times: -1 });
};

/** Where a card for good has its things on the screen. */
interface Places {
  readonly label: { text: string };
  readonly btn_take: GButton;
  readonly btn_pay: GButton;
  /** The button with its badge. */
  readonly group_pay: GObject;
  /**
   * Draws the gifts of a day; they glow together or not at all.
   */
  show(gifts: readonly BonuseItem[], isWaiting: boolean): void;
}

/** The card for a week, or the one that a feature has for good: what they give each day is sold and fetched here. */
export class LyPayUniteWeekCard extends ViewLayer<typeof ui> {
  static isViewRedPointLife(): boolean {
    return isWaiting(0);
  }
  /** What waits behind the retainers' door: of their own card, or of the week card. */
  static isViewRedPointElite(): boolean {
    // Without the feature nothing counts, not even a waiting gift of the week card.
    return model().isActivationSys(SYSYTEM_ID.elite) && (isWaiting(0) || LyPayUniteWeekCard.unitxWeekTakeData() !== undefined);
  }
  static isViewRedPointTheLife(): boolean {
    return isWaiting(2);
  }
  /** What waits of the week card: anything, or what belongs to a screen; what is free belongs to all of them. */
  static unitxWeekTakeData(cardId?: number): { readonly id: number; readonly state: number } | undefined {
    if (isBinaryExamine()) return undefined;
    // The first match wins, in the order of the player's list. Asked for card 3 while a free gift
    // stands claimable before it, this gives the free one; the returned id need not be the one
    // asked for.
    const isFor = (id: number) => cardId === undefined || id === cardId || LyPayUniteWeekCard.getUniteXml(id)?.isFree === '1';
    return player().weekCard?.ids.find(({ id, state }) => state === claimable && isFor(id));
  }
  static getUniteXml(id: number): PayWeekCard | undefined {
    return LocaleData.getPayWeekCard(id);
  }

  /** What the card that is being bought brings at once. */
  #firstGifts: readonly BonuseItem[] = [];

  /**
   * The page has to be chosen first: `redraw` later learns the type from `c1`, as it is not kept
   * elsewhere.
   */
  onViewCreate({ type }: { readonly type: LifeCard | typeof weekCard }): void {
    const { main } = this.parts;
    bringUp(this, main);
    main.parts.c1.selectedIndex = type;
    main.parts.group_rebeatfan.visible = false;
    this.registerRequest(() => {
      // Emptied before they are shown, so that a second such message doesn't show the same gifts
      // again.
      const bonuseItems = this.#firstGifts;
      this.#firstGifts = [];
      showBought(bonuseItems);
    }, 'compositeLifeCardFirstBonuse');
    // Registered for whichever card is open, but the week's parts are redrawn on their own page
    // alone.
    this.registerRequest(() => {
      if (type === weekCard) this.#showWeek();
      showBought();
    }, 'weekCardChanged');
    if (type === weekCard) {
      this.#initWeek();
      return;
    }
    this.#initLife(type);
    this.registerRequest(() => this.#showLife(type), 'payCardChanged');
  }
  override redraw(): void {
    const type = this.parts.main.parts.c1.selectedIndex;
    if (type === weekCard) this.#showWeek();
    else if (type === 0 || type === 2 || type === 3) this.#showLife(type);
  }

  /**
   * Does nothing if the table has no item for this right.
   */
  #buy(right: string): void {
    const item = LocaleData.getPayItemByOtherType(right);
    if (item) payRechargeItem(showMsgTip, item, payType.others, right);
  }
  /**
   * The table has the price in hundredths: 6800 is shown as 68.
   */
  #priceOf(right: string): string {
    return stringFormat(words.STR3, [Number(LocaleData.getPayItemByOtherType(right)?.money) / 100]);
  }

  // The card for a week

  #initWeek(): void {
    const { label_title, btn_pay2, btn_take2 } = this.parts.main.parts;
    label_title.text = texts.STR61;
    btn_pay2.title = this.#priceOf(payOtherType.uniteWeek);
    btn_pay2.onClick(() => this.#buy(payOtherType.uniteWeek));
    btn_take2.onClick(() => this.#takeWeek(0));
    PointRedData.getInstance().updateManualPoint(btn_take2, true);
    // Cells and rows belong together by their position. A cell without a row gets neither a
    // picture nor a tap.
    for (const [index, cell] of series(this.parts.main, 'group_c').entries()) {
      const row = LocaleData.getRows('Pay.weekCard')[index];
      if (!row) continue;
      setUIGroupItem(getBonuseItemsByBonusesId(row.bonuses)[0], cell.parts.GroupItem);
      // The item inside must not catch the finger, since the whole card is what takes the gift.
      cell.parts.GroupItem.touchable = false;
      cell.onClick(() => this.#takeWeek(Number(row.id)));
    }
    this.#showWeek();
  }

  /**
   * The common button sends 0, a single card the id of its row.
   */
  #takeWeek(id: number): void {
    this.ask('takeWeekCard', { id }, ({ bonusesArr }) => showItemReward({ bonuseString: model().bonusesResultsToString(bonusesArr) }));
  }

  #showWeek(): void {
    const { btn_pay2, btn_take2, label_time } = this.parts.main.parts;
    const { day = 0, ids = [] } = player().weekCard ?? {};
    // Both are needed: the right to the card and at least one day left.
    const isRunning = model().isHaveModule(payOtherType.uniteWeek) && day > 0;
    for (const [index, cell] of series(this.parts.main, 'group_c').entries()) {
      const row = LocaleData.getRows('Pay.weekCard')[index];
      // A missing row gives NaN, which equals no id, so the state falls back to 0.
      const state = ids.find(({ id }) => id === Number(row?.id))?.state ?? 0;
      // The free gift glows until it is taken, thus in state 0 as well; a paid one glows in state
      // 1 only. In state 2 the glow stops and the seal appears.
      shine(cell.parts.t0, row?.isFree === '1' ? state < taken : state === claimable);
      cell.parts.group_isget.visible = state === taken;
    }
    btn_pay2.visible = !isRunning && !isBinaryExamine();
    btn_take2.visible = isRunning;
    // The button stays in sight while the card runs, but turns grey and changes its words once
    // nothing is claimable.
    const hasGift = LyPayUniteWeekCard.unitxWeekTakeData() !== undefined;
    btn_take2.grayed = !hasGift;
    btn_take2.title = hasGift ? texts.STR62 : words.STR114;
    label_time.text = isRunning ? stringFormat(texts.STR59, [day]) : '';
  }

  // The cards for good

  #placesOf(card: LifeCard): Places {
    const { parts } = this.parts.main;
    // Hides the imported `single` inside this method; `#initLife` still means the import. It shows
    // the first gift and ignores further ones.
    const single = (cell: typeof parts.group_get) => (gifts: readonly BonuseItem[], isOn: boolean) => {
      setUIGroupItem(gifts[0], cell.parts.GroupItem);
      shine(cell.parts.t0, isOn);
    };
    if (card === 0) {
      const { label_getDesc: label, btn_take, btn_pay1: btn_pay, group_pay1: group_pay } = parts;
      return { label, btn_take, btn_pay, group_pay, show: single(parts.group_get) };
    }
    if (card === 2) {
      const { label_getDescMiji: label, btn_takemiji: btn_take, btn_paymik1: btn_pay, group_pay2: group_pay } = parts;
      return { label, btn_take, btn_pay, group_pay, show: single(parts.group_getMiji) };
    }
    const { label_getDescPet: label, btn_takePet: btn_take, btn_pay3: btn_pay, group_pay3: group_pay, list_petBonuses } = parts;
    const show = (gifts: readonly BonuseItem[], isOn: boolean) => {
      // Set anew at each call, because it holds the gifts and the glow of that call; the count
      // comes after it.
      list_petBonuses.itemRenderer = (index, cell) => {
        setUIGroupItem(gifts[index], cell.parts.GroupItem);
        shine(cell.parts.t0, isOn);
      };
      list_petBonuses.numItems = gifts.length;
    };
    return { label, btn_take, btn_pay, group_pay, show };
  }

  #initLife(card: LifeCard): void {
    const { label_title, loader_spine } = this.parts.main.parts;
    const { right, place, request } = lifeCards[card];
    const { btn_take, btn_pay } = this.#placesOf(card);
    label_title.text = texts.STR60;
    if (card === 0) {
      const { spine, skin } = LocaleData.getModelShowInfo(single(LocaleData.getEliteMonsterProto(host))?.modelId ?? '');
      showSpine(loader_spine, spine, { skin, animation: SPINE_ANI_NAME.stand });
    }
    btn_pay.title = this.#priceOf(right);
    btn_pay.onClick(() => {
      // Remembered at the tap, as the message about the purchase brings no gifts to its handler.
      // These come from `first`, what is given at once; `#showLife` reads `bonuses`, the gifts of
      // a day.
      this.#firstGifts = getBonuseItemsByBonusesId(LocaleData.getRows('Pay.compositeLifeCard')[place]?.first ?? '');
      this.#buy(right);
    });
    PointRedData.getInstance().updateManualPoint(btn_take, true);
    btn_take.onClick(() => this.ask(request, {}, ({ bonusesResult }) => showBonusesResult(bonusesResult)));
    this.#showLife(card);
  }

  #showLife(card: LifeCard): void {
    const { right, place } = lifeCards[card];
    const { label, btn_take, group_pay, show } = this.#placesOf(card);
    const gifts = getBonuseItemsByBonusesId(LocaleData.getRows('Pay.compositeLifeCard')[place]?.bonuses ?? '');
    const isHeld = model().isHaveModule(right);
    // Names the first gift alone, even where the list shows several.
    label.text = stringFormat(texts.STR63, [gifts[0]?.count, gifts[0]?.name]);
    show(gifts, isWaiting(card));
    btn_take.visible = isHeld;
    btn_take.grayed = !isWaiting(card);
    btn_take.title = isWaiting(card) ? words.STR201 : words.STR114;
    // Buying and taking share one spot in the layout. A held card shows the button to take, one
    // not held the button to buy, and during `isBinaryExamine()` the latter stays away too.
    group_pay.visible = !isHeld && !isBinaryExamine();
  }
}

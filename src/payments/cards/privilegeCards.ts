/*
 * Gives the month and life cards their behaviour: buying, renewing, taking the daily gift, and
 * changing places in a hand. The init functions write titles and connect clicks when a view is
 * made; the show functions only set visibility and text from the player's state, so they can be
 * repeated after each change. Purchases start from the product that LocaleData holds for the card,
 * and gifts go through a request. Hand knows nothing of ownership and only decides which card lies
 * in front.
 */
import { FguiGTween } from '../../foundation/FguiGTween';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { request } from '../../foundation/request';
import { close } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { GObject } from '../../kit/GObject';
import type { Parts } from '../../kit/parts';
import { getMonthCardDesc0New, getMonthCardDescNew } from '../../shared/ui/cards';
import { payRechargeItem } from '../../shared/ui/purchases';
import { getMonthCardGiveBonuseItems } from '../../state/cards';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { showItemReward } from '../../state/rewards';
import { payOtherType, payType } from '../../vocabulary/constants/payments';
import { MonthCardItemType, MonthCardType } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';

export const texts = StrVal.LYPAY_RECHARGE;
type Button = { readonly kind: 'button'; readonly parts: Parts };
type Text = { readonly kind: 'text' };

/** What the shop's cards and those of the older screen have alike. */
type Card = GComponent<{
  readonly btn_frame: Button;
  readonly btn_pay: Button;
  readonly btn_take: Button;
  readonly label_take: Text;
  /**
   * Lies over the whole card and is visible only while the card is behind.
   */
  readonly graph_front: Button;
}>;
type MonthCard = Card & GComponent<{ readonly btn_renew: Button; readonly label_time: Text }>;

/**
 * Can be empty, so callers must allow for a card without a product.
 */
const productOf = (card: MonthCardType) =>
  LocaleData.getPayItemByOtherType(card === MonthCardType.Month ? payOtherType.monthcard : payOtherType.lifecard);

const buy = (card: MonthCardType): void => {
  const item = productOf(card);
  // Without a product the click does nothing.
  if (item) payRechargeItem(showMsgTip, item, payType.others, item.value);
};

/** Today's gift. What it holds is known here; that it was taken comes by a push. */
const take = (card: MonthCardType): void =>
  request('takePayCard', { type: Number(card) }, () =>
    showItemReward({ bonuseItems: getMonthCardGiveBonuseItems(card, MonthCardItemType.give_daily) }),
  );

/**
 * The table's money is divided by 100 before it goes into the words: 3000 is written as 30.
 */
const price = (card: MonthCardType, words: string): string => stringFormat(words, [Number(productOf(card)?.money) / 100]);

/** `cover` hears a touch while another card lies before it. */
const init = ({ parts }: Card, card: MonthCardType, cover?: () => void): void => {
  // A life card may be set up without `cover`; a touch here then has no effect.
  parts.graph_front.onClick(() => cover?.());
  parts.btn_pay.title = price(card, texts.STR3);
  parts.btn_pay.onClick(() => {
    // It may have been offered by itself.
    close('LyPayExquisiteLifeCard');
    buy(card);
  });
  parts.btn_take.title = texts.STR201;
  parts.btn_take.onClick(() => take(card));
  // The red point is switched on once and left on, since the show functions hide the button itself
  // whenever there is nothing to take.
  PointRedData.getInstance().updateManualPoint(parts.btn_take, true);
  parts.label_take.text = texts.STR200;
};

export const initMonthCard = (card: MonthCard, cover: () => void): void => {
  init(card, MonthCardType.Month, cover);
  // Renewal sells the same product at the same price as the first purchase; only the words differ.
  card.parts.btn_renew.title = price(MonthCardType.Month, texts.STR203);
  card.parts.btn_renew.onClick(() => buy(MonthCardType.Month));
};

export const initLifeCard = (card: Card, cover?: () => void): void => init(card, MonthCardType.Life, cover);

/**
 * Three states come out of two flags. Not held: only the pay button. Held and not taken: renewal
 * and take. Held and taken: renewal and the taken label. The days are written only while the card
 * is held, so an old count does not stay on a card that has run out.
 */
export const showMonthCard = ({ parts }: MonthCard): void => {
  const { monthCard, monthCardDays = 0, monthCardTake } = GameServerData.getInstance().getPlayerFullInfo();
  const isHeld = monthCard === 1;
  const isTaken = monthCardTake === 1;
  parts.btn_pay.visible = !isHeld;
  parts.btn_renew.visible = isHeld;
  parts.btn_take.visible = isHeld && !isTaken;
  parts.label_take.visible = isHeld && isTaken;
  parts.label_time.text = isHeld ? stringFormat(texts.STR204, [monthCardDays]) : '';
};

/**
 * The life card has neither renewal nor days, so just one of pay, take and the taken label is
 * visible.
 */
export const showLifeCard = ({ parts }: Card): void => {
  const isHeld = GameServerData.getInstance().isHaveLifeCard();
  const isTaken = GameServerData.getInstance().getPlayerFullInfo().lifeCardTake === 1;
  parts.btn_pay.visible = !isHeld;
  parts.btn_take.visible = isHeld && !isTaken;
  parts.label_take.visible = isHeld && isTaken;
};

/** A card of the shop, which says more of itself. */
export type ShopCard = Card &
  GComponent<{
    readonly label_tip0: { readonly kind: 'rich' };
    readonly label_tip1: Text;
    readonly label_tip2: Text;
    readonly label_desc: { readonly kind: 'rich' };
  }>;

export const describe = ({ parts }: ShopCard, card: MonthCardType): void => {
  parts.label_tip0.text = getMonthCardDesc0New(card);
  parts.label_tip1.text = card === MonthCardType.Month ? texts.STR230 : texts.STR231;
  parts.label_tip2.text = texts.STR211;
  parts.label_desc.text = getMonthCardDescNew(card);
};

/**
 * The size of the card that lies behind, as a part of its full size.
 */
const behind = 0.9;
const moveTime = 0.2;

/** Two cards in a hand, one before the other. */
export class Hand {
  readonly #cards: Readonly<Record<MonthCardType, Card>>;
  readonly #mask: GObject;
  /**
   * Empty until the first `bring`, so that either card can be the first.
   */
  #front: MonthCardType | undefined;
  #isMoving = false;

  constructor(month: Card, life: Card, mask: GObject) {
    this.#cards = { [MonthCardType.Month]: month, [MonthCardType.Life]: life };
    this.#mask = mask;
  }

  bring(card: MonthCardType): void {
    // A touch during the movement is dropped, not kept for later. Without the lock two pairs of
    // tweens could scale the same cards against each other.
    if (this.#isMoving || card === this.#front) return;
    this.#isMoving = true;
    this.#front = card;
    const front = this.#cards[card];
    const back = this.#cards[card === MonthCardType.Month ? MonthCardType.Life : MonthCardType.Month];
    const hand = front.parent;
    // Adding them again in this order leaves the mask above the back card and below the front one.
    for (const object of [back, this.#mask, front]) hand?.addChild(object);
    front.parts.graph_front.visible = false;
    back.parts.graph_front.visible = true;
    // The new front card starts at the back size and grows to 1, while the other shrinks from its
    // present size to 0.9.
    front.setScale(behind);
    FguiGTween.new(back).to(moveTime, { scaleX: behind, scaleY: behind }).start();
    FguiGTween.new(front)
      .to(moveTime, { scaleX: 1, scaleY: 1 })
      .call(() => {
        // Only the end of the front card's growth opens the hand for the next touch; the light
        // changes sides at the same moment.
        this.#isMoving = false;
        front.parts.btn_frame.selected = true;
        back.parts.btn_frame.selected = false;
      })
      .start();
  }
}

/*
 * Sells the paid cards and hands out what they bring. A seller finds the product row for a wish
 * and returns how many are left to buy, with a give step that carries out the purchase. The
 * message handlers work on what give has left in the player's info: they check the right to a card
 * first, then whether today's share was taken, and refuse before they change anything.
 */
import type { Sections } from '#generated/tables';
import { payOtherType } from '../../../src/vocabulary/constants/payments';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { MonthCardItemType, MonthCardType } from '../../../src/vocabulary/enums';
import { type Context, handlers, refuse } from '../../core/handlers';
import { handOver, productOf, seller } from '../../player/offers';
import { drawGains, giveRewards } from '../../player/rewards';
import { isUnlocked } from '../../player/systems';
import { cardGains, claim, extendCard, type FeatureCard, featureCards, hasRight, tellCards, tellWeekCard } from './cards';

const monthDays = 30;
const weekDays = 7;

/**
 * A missing row or column reads as an empty text, so callers can pass the result on without a
 * check of their own.
 */
const gain = (row: Sections['Pay.compositeLifeCard'] | undefined, column: 'bonuses' | 'first'): string => row?.[column] ?? '';

/** The card for a month can be had again and again, the one for good once. */
export const privilegeCards = seller((server, player, wish) => {
  const row = productOf(server, wish, payOtherType.monthcard, payOtherType.lifecard);
  if (!row) return undefined;
  // The row was looked up under these two types alone, so whatever is not the month card is the
  // one for good.
  const card = row.value === payOtherType.monthcard ? MonthCardType.Month : MonthCardType.Life;
  const isMonth = card === MonthCardType.Month;
  // For the card for good, left is 1 while the lifeCard flag is 0, and 0 once give has set it to
  // 1.
  return {
    row,
    left: isMonth ? Number.POSITIVE_INFINITY : 1 - player.info.lifeCard,
    give() {
      // The gains are worked out before the card is extended or flagged, so cardGains gets the
      // player as he was before this purchase.
      handOver(server, player, cardGains(server, player, card, MonthCardItemType.give_now));
      if (isMonth) extendCard(server, player, 'monthEnds', monthDays);
      else player.info.lifeCard = 1;
      tellCards(server, player);
    },
  };
});

export const weekCard = seller((server, player, wish) => {
  const row = productOf(server, wish, payOtherType.uniteWeek);
  // Without a product row the seller yields undefined. While day is not 0 the card still runs and
  // nothing is left to buy.
  return (
    row && {
      row,
      left: player.info.weekCard?.day ? 0 : 1,
      give() {
        extendCard(server, player, 'weekEnds', weekDays);
        tellWeekCard(server, player);
      },
    }
  );
});

/** Their right has been noted by the purchase itself. */
export const lifeCards = seller((server, player, wish) => {
  // The rights of the feature cards are looked up together; the value of the row found then tells
  // which card was meant.
  const row = productOf(server, wish, ...featureCards.map(({ right }) => right));
  const card = featureCards.find(({ right }) => right === row?.value);
  if (!row || !card) return undefined;
  return {
    row,
    left: hasRight(player, card.right) ? 0 : 1,
    give() {
      // The card's place is its row in the table. Here the column for the first bonus counts,
      // while takeDaily reads the daily one from the same row.
      handOver(server, player, drawGains(server, gain(server.tables.rows('Pay.compositeLifeCard')[card.place], 'first')));
      tellCards(server, player);
      server.tell(player.info.base.guid, 'compositeLifeCardFirstBonuse', {});
    },
  };
});

/** What a feature's card gives each day. */
const takeDaily = ({ server, player, tables }: Context, { right, place, taken, refusals }: FeatureCard) => {
  const { info } = player;
  if (!hasRight(player, right)) refuse(refusals[0]);
  if (info[taken]) refuse(refusals[1]);
  // The flag is set before the rewards are given, so a second ask meets the second refusal.
  info[taken] = 1;
  tellCards(server, player);
  return { bonusesResult: giveRewards(server, player, gain(tables.rows('Pay.compositeLifeCard')[place], 'bonuses')) };
};

export const cards = handlers({
  takePayCard({ server, player }, { type }) {
    const { info } = player;
    // Any type other than the month's is handled as the card for good, with its own flags and
    // refusals.
    const isMonth = type === Number(MonthCardType.Month);
    if (!info[isMonth ? 'monthCard' : 'lifeCard']) refuse(isMonth ? 'pay_has_no_monthcard' : 'pay_has_no_lifecard');
    const taken = isMonth ? 'monthCardTake' : 'lifeCardTake';
    if (info[taken]) refuse(isMonth ? 'pay_month_card_taked' : 'pay_life_card_taked');
    info[taken] = 1;
    handOver(server, player, cardGains(server, player, isMonth ? MonthCardType.Month : MonthCardType.Life, MonthCardItemType.give_daily));
    tellCards(server, player);
    return undefined;
  },

  /** One of its gifts, or with 0 all that wait. */
  takeWeekCard({ server, player, tables }, { id }) {
    // It belongs to three systems: without any of them nobody has it.
    if (![SYSYTEM_ID.elite, SYSYTEM_ID.pet, SYSYTEM_ID.theurgy].some(system => isUnlocked(player, system)))
      refuse('activation_sys_insufficient');
    // With id 0 the test on id lets every open gift through; with id 3 only gift 3 remains, and
    // only if it is open. Without a week card the list is empty.
    const open = player.info.weekCard?.ids.filter(entry => entry.state === claim.open && (!id || entry.id === id)) ?? [];
    if (!open.length) refuse(player.info.weekCard?.day ? 'weekcard_has_take_all' : 'weekcard_has_not_pay');
    // The filter keeps the same objects, so these marks land in the player's own week card and the
    // notice below already shows them.
    for (const entry of open) entry.state = claim.taken;
    tellWeekCard(server, player);
    return { bonusesArr: open.map(entry => giveRewards(server, player, tables.find('Pay.weekCard', 'id', entry.id)?.bonuses ?? '')) };
  },
  // The position in featureCards decides which card is claimed, so the order there must stay in
  // step with these three handlers.
  takeEliteMonsterCardCard: context => takeDaily(context, featureCards[0]),
  takePetCard: context => takeDaily(context, featureCards[1]),
  takeTheurgyCard: context => takeDaily(context, featureCards[2]),
});

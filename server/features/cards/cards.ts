import { giftsOfCard } from '../../../src/tables/cards';
import { payOtherType } from '../../../src/vocabulary/constants/payments';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { MonthCardItemType, MonthCardType } from '../../../src/vocabulary/enums';
import { day, midnightOf } from '../../core/clock';
import type { Server } from '../../core/server';
import { type Player, shelf } from '../../core/world';
import { newDay } from '../../player/hooks';
import { sendLeftovers } from '../../player/leftovers';
import { sendMail } from '../../player/mails';
import { drawTimes, type Gain, merge, writeGains } from '../../player/rewards';
import { isUnlocked, todayOf } from '../../player/systems';

/** Cards hold up to a midnight, in seconds: whoever is away for a week finds them a week older. */
const notes = shelf('cards', () => ({ monthEnds: 0, weekEnds: 0, renewedAt: 0 }));

/** What a card gives to a player now. */
export const cardGains = ({ tables }: Server, player: Player, card: MonthCardType, benefit: MonthCardItemType): Gain[] => {
  const row = tables.findAll('Pay.payCard', 'type', card).find(({ ptype }) => ptype === benefit);
  const owned = isUnlocked(player, SYSYTEM_ID.magicWeapon) ? player.info.magicWeaponModuleInfo.magicWeapon : [];
  const gifts = row ? giftsOfCard(row, id => owned.some(({ protoId }) => protoId === id)) : [];
  return gifts.map(gift => ({ ...gift, count: Math.round(gift.count) }));
};

// ---- how they stand

/** The three cards for good that belong to features: which right each of them is, its place in the table, the mark of today's gift, and why it is refused. */
export const featureCards = [
  {
    right: payOtherType.eliteLifeCard,
    place: 0,
    taken: 'eliteMonsterCardTake',
    refusals: ['pay_has_no_elitemonstercard', 'pay_elitemonster_card_taked'],
  },
  { right: payOtherType.petLifeCard, place: 1, taken: 'petCardTake', refusals: ['pay_has_no_petcard', 'pay_pet_card_taked'] },
  { right: payOtherType.theLifeCard, place: 2, taken: 'theurgyCardTake', refusals: ['pay_has_no_theurgycard', 'pay_theurgy_card_taked'] },
] as const;
export type FeatureCard = (typeof featureCards)[number];

export const hasRight = ({ info }: Player, right: string): boolean => info.module[Number(right) - 1] === 1;

export const tellCards = (server: Server, player: Player): void => {
  const { info } = player;
  info.petCard = hasRight(player, payOtherType.petLifeCard) ? 1 : 0;
  const { monthCard, monthCardDays, monthCardTake, lifeCard, lifeCardTake, eliteMonsterCardTake, theurgyCardTake, petCard, petCardTake } =
    info;
  server.tell(info.base.guid, 'payCardChanged', {
    monthCard,
    monthCardDays,
    monthCardTake,
    lifeCard,
    lifeCardTake,
    eliteMonsterCardTake,
    theurgyCardTake,
    petCard,
    petCardTake,
  });
};

export const claim = { no: 0, open: 1, taken: 2 } as const;

export const tellWeekCard = (server: Server, { info }: Player): void => {
  if (info.weekCard) server.tell(info.base.guid, 'weekCardChanged', { weekCard: info.weekCard });
};

const daysUntil = (midnight: number, today: number): number => Math.max(0, Math.round((midnight - today) / day));

/** Works out what the cards are today. What was taken of them stays taken. */
const age = (server: Server, player: Player): void => {
  const { info } = player;
  const own = notes(player);
  info.monthCardDays = daysUntil(own.monthEnds, todayOf(server));
  info.monthCard = info.monthCardDays ? 1 : 0;
  const left = daysUntil(own.weekEnds, todayOf(server));
  const stateOf = (id: number, isOpen: boolean) => {
    const known = info.weekCard?.ids.find(entry => entry.id === id)?.state;
    if (known === claim.taken) return known;
    return isOpen ? claim.open : claim.no;
  };
  const ids = server.tables
    .rows('Pay.weekCard')
    .map(({ id, isFree }) => ({ id: Number(id), state: stateOf(Number(id), isFree === '1' || left > 0) }));
  info.weekCard = { day: left, ids };
};

/** So many days more, from today or from the end of what is there. */
export const extendCard = (server: Server, player: Player, card: 'monthEnds' | 'weekEnds', days: number): void => {
  const own = notes(player);
  own[card] = midnightOf(Math.max(own[card], todayOf(server)), days);
  age(server, player);
};

// ---- a new day

/** After a long absence the oldest gifts come together. */
const mostLetters = 7;

/** Gifts that nobody has fetched come by mail. */
const sendMissed = (server: Server, player: Player, card: MonthCardType, days: number): void => {
  const { monthCardMailTitle, monthCardMailContent, lifeCardMailTitle, lifeCardMailContent } = server.tables.settings('Pay');
  const isMonth = card === MonthCardType.Month;
  const letter = {
    title: isMonth ? monthCardMailTitle : lifeCardMailTitle,
    content: isMonth ? monthCardMailContent : lifeCardMailContent,
    senderName: '柜台掌柜',
  };
  const gifts = cardGains(server, player, card, MonthCardItemType.give_daily);
  for (let left = days, letters = Math.min(days, mostLetters); letters > 0; letters--) {
    const together = left - letters + 1;
    const attaches = writeGains(merge(gifts.map(gift => ({ ...gift, count: gift.count * together }))));
    sendMail(server, player, { ...letter, attaches });
    left -= together;
  }
};

/** The same for the cards that belong to features, all in one letter. What the week gives to everybody is no part of its card. */
const sendMissedRewards = (server: Server, player: Player, weekDays: number, lifeDays: (card: FeatureCard) => number): void => {
  const { tables } = server;
  const week = tables.rows('Pay.weekCard').flatMap(({ id, isFree, bonuses }) => {
    const isTaken = player.info.weekCard?.ids.some(entry => entry.id === Number(id) && entry.state === claim.taken);
    return isFree === '1' ? [] : drawTimes(server, bonuses, Math.max(0, weekDays - Number(isTaken ?? false)));
  });
  const life = featureCards.flatMap(card =>
    hasRight(player, card.right) ? drawTimes(server, tables.rows('Pay.compositeLifeCard')[card.place]?.bonuses ?? '', lifeDays(card)) : [],
  );
  sendLeftovers(server, player, [week.length && '联合周卡', life.length && '终身特权'].filter(Boolean).join('、'), [...week, ...life]);
};

/** The cards grow older by every day that has begun since the last time. */
export const renewCards = newDay((server, player) => {
  const { info } = player;
  const own = notes(player);
  const today = todayOf(server);
  const since = own.renewedAt || today;
  const missed = (ends: number, taken: number) => Math.max(0, Math.round((Math.min(ends, today) - since) / day) - taken);
  sendMissed(server, player, MonthCardType.Month, missed(own.monthEnds, info.monthCardTake));
  if (info.lifeCard) sendMissed(server, player, MonthCardType.Life, missed(today, info.lifeCardTake));
  sendMissedRewards(server, player, missed(own.weekEnds, 0), ({ taken }) => missed(today, info[taken]));
  Object.assign(info, { monthCardTake: 0, lifeCardTake: 0, eliteMonsterCardTake: 0, theurgyCardTake: 0, petCardTake: 0 });
  delete info.weekCard;
  own.renewedAt = today;
  age(server, player);
  tellCards(server, player);
  tellWeekCard(server, player);
});

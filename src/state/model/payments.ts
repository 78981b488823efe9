/*
 * Keeps the record of what the player has paid for or may still buy: cards, funds and several
 * lists of gifts, all in `fullInfo`. Pushes (`env_`) first compare the old record with the new
 * where a purchase must be recognised, then write it, and after that show what was bought and
 * refresh screens and dots, which so find the new state. Of the replies (`on_`), only the claim
 * from a fund changes a record. Getters take ids as numbers or text and convert them, since the
 * lists hold numbers.
 */
import type { Fund, GiftRecord } from '#generated/messages';
import { isBinaryExamine } from '../../foundation/platform/updateDocument';
import { open, opened, statics, update } from '../../foundation/views';
import { GIFT_GROU, payOtherType, RECHARGE_RATE } from '../../vocabulary/constants/payments';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { MonthCardItemType, MonthCardType, PayExquisitePage } from '../../vocabulary/enums';
import { showBought } from '../bought';
import { getMonthCardGiveBonuseItems } from '../cards';
import { packs } from '../data/packs';
import { type BonuseItem, showItemReward } from '../rewards';
import { tables } from '../tables';
import { refreshDots, refreshFund } from './effects';
import type { Group } from './group';
import type { PlayerInfo } from './records';

/** How all cards stand. What the push of them lacks has run out. */
const cards = [
  ...(['monthCard', 'monthCardDays', 'monthCardTake', 'lifeCard', 'lifeCardTake'] as const),
  ...(['eliteMonsterCardTake', 'theurgyCardTake', 'petCard', 'petCardTake'] as const),
];

/** Which claim record belongs to each fund. */
const funds: ReadonlyMap<string, keyof PlayerInfo['funds']> = new Map([
  [payOtherType.fundxiuwei, 'level'],
  [payOtherType.fundstage, 'stage'],
  [payOtherType.fundxianshu, 'evolution'],
  [payOtherType.fundtower, 'tower'],
  [payOtherType.fundfabao, 'dhama'],
] as const);

const giftItems = (giftId: number): BonuseItem[] => {
  // A gift that the tables do not know gives an empty list, so callers can spread it or check its
  // length.
  const gift = tables.getPayGiftItem(giftId);
  return gift ? packs.getPayChooseBonuseItemsByGroup(gift.fixItems) : [];
};

/** One more of a gift was bought; false when the player has no such offer. */
const buyOne = (gifts: readonly GiftRecord[], id: number): boolean => {
  const gift = gifts.find(record => record.id === id);
  if (!gift) return false;
  // The pushes that lead here carry no count, so it is raised by one. Handling the same push twice
  // would count two purchases.
  gift.count += 1;
  showBought(giftItems(id));
  return true;
};

/**
 * Shared by the purchase and the reset of daily gifts; call it after the list has changed.
 */
const showDailyGifts = (): void => {
  update('LyPayExquisite', { page: PayExquisitePage.GIFT_DAILY });
  update('LyPayGiftDaily');
  update('LyPayAllEntry', { scrollToIndex: true });
  refreshDots('LyPayExquisiteDailyMain', 'LyPayGiftDaily');
};

/** Offers what has just become available, without breaking into a draw that is under way. */
const offer = (giftId: number): void => {
  // Such a gift is not opened here. Its id waits in the statics of the gift pop-up, and
  // `env_expiredGiftExipred` sets it back to 0 if the offer ends first. Without those statics
  // nothing is stored.
  if (tables.getPayGiftItem(giftId)?.giftGroupId === GIFT_GROU.GIFT_GROU_BATTLERPOWER_ID) {
    const offers = statics('LyPayGiftGroup');
    if (offers) offers.waitBattleGiftId = giftId;
    return;
  }
  // The first open screen in this order is told of the gift, and the others are not.
  const draw = (['LyTheurgyDraw', 'LyEliteDraw', 'LyEliteDrawReward'] as const).find(opened);
  // When `isBinaryExamine` holds, no pop-up is opened, but an open draw is still told.
  if (draw) update(draw, { giftId });
  else if (!isBinaryExamine()) open('LyPayGiftGroup', { giftId });
};

export const payments = {
  isHaveModule(type: number | string): boolean {
    // Types count from 1 and the list from 0: type "2" reads index 1. A place that the list lacks
    // counts as 0, so the answer is false.
    return (this.fullInfo.module[Number(type) - 1] ?? 0) > 0;
  },
  isHaveMonthCard(): boolean {
    return this.fullInfo.monthCard === 1;
  },
  isHaveLifeCard(): boolean {
    return this.fullInfo.lifeCard === 1;
  },
  isHavePayRecharge(payId: number | string): boolean {
    // `includes` compares strictly, so a text id would never be found without the conversion.
    return this.fullInfo.payIds.includes(Number(payId));
  },
  isHavePay(): boolean {
    return this.fullInfo.payIds.length > 0;
  },
  /** All that was ever paid, in the unit of the chat's limit. */
  getPayChargeMoney(): number {
    return this.fullInfo.base.totalCharge / (100 * RECHARGE_RATE);
  },
  getPayDailyGiftRecord(id: number | string): GiftRecord | undefined {
    return this.fullInfo.dailyGift.find(gift => gift.id === Number(id));
  },
  getPayDailyGiftChooseRecord(id: number | string): GiftRecord | undefined {
    return this.fullInfo.opGift.find(gift => gift.id === Number(id));
  },
  getPayRebateGiftRecord(id: number | string): GiftRecord | undefined {
    // This is the held record and not a copy; `env_rebateGiftChanged` sets the count through it.
    return this.fullInfo.rebateGift.find(gift => gift.id === Number(id));
  },
  getPayGiftGroupRecord(id: number | string): GiftRecord | undefined {
    return this.fullInfo.xianyouGroup.find(gift => gift.id === Number(id));
  },
  getPaySevenGiftGroupRecord(id: number | string): GiftRecord | undefined {
    return this.fullInfo.openGift.find(gift => gift.id === Number(id));
  },
  isHasFirstPay(): boolean {
    return this.fullInfo.firstPay?.items.some(item => item.hasPay === 1) ?? false;
  },
  /** Kind 1: until the last stage; 2: until all is paid; any other: always. */
  getFirstPayItems(kind: number): NonNullable<PlayerInfo['firstPay']>['items'] | undefined {
    const { firstPay } = this.fullInfo;
    if (kind === 1 && firstPay?.isLast === 1) return undefined;
    // An empty list also counts as all paid. Without `firstPay` the comparison is undefined, and
    // the last line returns undefined as well.
    if (kind === 2 && firstPay?.items.every(item => item.hasPay !== 0)) return undefined;
    return firstPay?.items;
  },
  /** What was claimed of a fund so far. */
  getFundState(type: number | string): Fund {
    const name = funds.get(String(type));
    // The zeros fill in for a fund with no claim yet, and what is held overrides them.
    const claimed = { awardId: 0, awardExtraId: 0, ...(name && this.fullInfo.funds[name]) };
    // Stored back, so that `on_takeFundsBonuses` can write into the result and have it kept. Each
    // call stores a new object, so one from an earlier call is no longer the record. A type
    // without a fund gets a loose object that nothing keeps.
    if (name) this.fullInfo.funds[name] = claimed;
    return claimed;
  },
  /** How far the player is in what the fund rewards. */
  getFundLevel(type: number | string): number | undefined {
    const { base } = this.fullInfo;
    switch (String(type)) {
      case payOtherType.fundxiuwei:
        return base.level;
      case payOtherType.fundstage:
        return base.curStageLevel;
      case payOtherType.fundxianshu:
        return base.evolutionLevel;
      case payOtherType.fundtower:
        // Without a state for the tower the level is 0, while a type that is no fund gives
        // undefined.
        return this.getActivityState(ACTIVITY_ID.MONSTOR_TOWER)?.data?.activityTower?.highTier ?? 0;
      case payOtherType.fundfabao:
        return 0;
      default:
        return undefined;
    }
  },

  env_firstPayChanged(push) {
    const { firstGift, item } = push;
    const held = this.fullInfo.firstPay;
    if (firstGift) {
      // The marks are set on the push itself and compare old with new, so this must happen before
      // the held record is replaced.
      if (!held) push.isCreate = true;
      else if (held.isLast === 0 && firstGift.isLast === 1) push.isRemove = true;
      this.fullInfo.firstPay = firstGift;
    }
    // Read again from `fullInfo`, because the lines above may have put another record there.
    const items = this.fullInfo.firstPay?.items;
    const index = item && items ? items.findIndex(({ id }) => id === item.id) : -1;
    if (item && items && index >= 0) {
      // Must be read before the item is replaced. Only the step from state 1 to 2 shows the
      // reward, so a repeated push with state 2 shows nothing.
      const claimed = items[index]?.state === 1 && item.state === 2;
      items[index] = item;
      const bonuseItems = claimed ? giftItems(item.id) : [];
      if (bonuseItems.length) showItemReward({ bonuseItems });
    }
    showBought();
    update('LyPayFirstGift');
    refreshDots('LyPayFirstGift');
  },

  env_dailyGiftChanged(push) {
    const held = this.fullInfo.dailyGift.findLast(({ id }) => id === push.id);
    // The count is set and not added, so the same push twice does no harm to it. For a gift seen
    // for the first time the push itself becomes the record.
    if (held) held.count = push.count;
    else this.fullInfo.dailyGift.push(push);
    showBought(giftItems(push.id));
    showDailyGifts();
  },
  env_dailyGiftReset() {
    this.fullInfo.dailyGift = [];
    showDailyGifts();
  },
  env_opGiftChanged(push) {
    const { id, count, opItems } = push;
    const held = this.fullInfo.opGift.find(gift => gift.id === id);
    // Compared before the new count is written. A push that changes only the options keeps the
    // count and shows no purchase, nor does the first push of a gift.
    const isBought = held !== undefined && count !== held.count;
    if (held) Object.assign(held, { count, opItems });
    else this.fullInfo.opGift.push(push);
    // Takes the first item of each chosen option; an option without items adds nothing.
    const chosen = (opItems ?? []).flatMap(option => packs.getPayChooseBonuseItems(option).slice(0, 1));
    if (isBought) showBought([...giftItems(id), ...chosen]);
    update('LyPayGiftDailyChoose', push);
    update('LyPayAllEntry', { scrollToIndex: true });
    refreshDots('LyPayGiftDailyChoose');
  },
  env_opGiftReset() {
    this.fullInfo.opGift = [];
    update('LyPayGiftDailyChoose');
    update('LyPayAllEntry', { scrollToIndex: true });
    refreshDots('LyPayGiftDailyChoose');
  },

  env_expiredGiftsAdd({ gifts = [] }) {
    this.fullInfo.xianyouGroup.push(...gifts);
    update('LyPayGiftGroup');
    // All gifts are kept, but only the first is offered.
    if (gifts[0]) offer(gifts[0].id);
  },
  env_expiredGiftChanged({ id }) {
    if (buyOne(this.fullInfo.xianyouGroup, id)) update('LyPayGiftGroup');
  },
  env_expiredGiftExipred({ id }) {
    const offers = this.fullInfo.xianyouGroup;
    // Needs the check for -1 below: `splice(-1, 1)` would take away the last offer, which has not
    // expired.
    const index = offers.findLastIndex(gift => gift.id === id);
    if (index >= 0) offers.splice(index, 1);
    const waiting = statics('LyPayGiftGroup');
    if (waiting?.waitBattleGiftId === id) waiting.waitBattleGiftId = 0;
    update('LyPayGiftGroup');
  },

  env_openGiftAdd({ gifts }) {
    // Replaces the whole list, where `env_expiredGiftsAdd` appends to its own.
    this.fullInfo.openGift = gifts ?? [];
    update('LyPaySevenGiftGroup', { isNewDay: true });
    refreshDots('LyPaySevenGiftGroup');
  },
  env_openGiftChanged({ id }) {
    if (buyOne(this.fullInfo.openGift, id)) update('LyPaySevenGiftGroup', { giftId: id });
  },
  env_openGiftDisappeared({ id }) {
    // A push that names a gift changes nothing; one without an id, or with 0, ends the day. Then a
    // gift bought once of 3 is set to 3, and a count already above the limit stays.
    if (id) return;
    // The day is over: whatever could still be bought counts as sold out.
    for (const gift of this.fullInfo.openGift) gift.count = Math.max(gift.count, Number(tables.getPayGiftItem(gift.id)?.buyCount ?? 0));
    update('LyPaySevenGiftGroup', { isDone: true });
  },

  env_rebateGiftChanged({ id, count }) {
    const held = this.getPayRebateGiftRecord(id);
    if (held) held.count = count;
    else this.fullInfo.rebateGift.push({ id, count });
    showBought(giftItems(id));
    refreshDots('LyTreeRebateGift');
  },
  env_xyGiftChanged(push) {
    // Sets the count of gifts already in the list; an unknown id adds none.
    for (const gift of this.fullInfo.xyGift) if (gift.id === push.id) gift.count = push.count;
    showBought(giftItems(push.id));
    update('LyFairyGift', push);
  },
  env_xyGiftReset(push) {
    // The records stay and only their counts go to 0, because `env_xyGiftChanged` needs to find
    // them again.
    for (const gift of this.fullInfo.xyGift) gift.count = 0;
    update('LyFairyGift', push);
  },

  /** Vouchers or jade come next. */
  env_payCountChanged({ module }) {
    this.fullInfo.module = module ?? [];
    this.fullInfo.IS_REFRESH_RECHARGE = true;
  },
  env_payXyEventChanged({ payIds, xyTime, xyBuyCount, hasTakeFreeXy, score, xyTakeMax, xyflTakes, module }) {
    Object.assign(this.fullInfo, { xyTime, xyBuyCount, hasTakeFreeXy, score, xyTakeMax });
    // Lists are set apart from the plain values, so that one missing from the push becomes empty.
    // `isHavePayRecharge` and `isHaveModule` read them without a check.
    this.fullInfo.payIds = payIds ?? [];
    this.fullInfo.xyflTakes = xyflTakes ?? [];
    this.fullInfo.module = module ?? [];
    refreshDots('LyFairyGift');
    // Whoever buys a fund late has prizes waiting in it.
    for (const fund of funds.keys()) refreshFund(fund);
  },
  env_payCardChanged(push) {
    // The days and the life card are read before the loop overwrites them. Going from 0 to 30 days
    // shows the immediate gift of the month card; going from 30 to 29 does not. Days missing from
    // the push compare as false.
    const days = this.fullInfo.monthCardDays ?? 0;
    const hadLifeCard = this.isHaveLifeCard();
    for (const card of cards) this.fullInfo[card] = push[card];
    update('LyPayExquisite', { page: PayExquisitePage.MONTHCARD });
    update('LyPayExquisite', { page: PayExquisitePage.FUNDS });
    update('LyPayMonthCard');
    refreshDots('LyPayExquisiteCardsMonth', 'LyPayMonthCard', 'LyEliteCard');
    if (push.monthCardDays > days) showBought(getMonthCardGiveBonuseItems(MonthCardType.Month, MonthCardItemType.give_now));
    if (!hadLifeCard && this.isHaveLifeCard()) showBought(getMonthCardGiveBonuseItems(MonthCardType.Life, MonthCardItemType.give_now));
  },
  env_weekCardChanged({ weekCard }) {
    this.fullInfo.weekCard = weekCard;
    refreshDots('LyEliteCard');
  },

  on_takeWeekCard() {
    refreshDots('LyEliteCard');
  },
  on_takeEliteMonsterCardCard() {
    refreshDots('LyEliteCard');
  },
  on_takeFundsBonuses({ awardId, awardExtraId }, { payOtherType: type }) {
    // The fund is named by the request, since only the two ids are taken from the reply.
    Object.assign(this.getFundState(type), { awardId, awardExtraId });
    refreshFund(type);
  },
} satisfies Group;

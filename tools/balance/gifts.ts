/*
 * Collects what a simulated player can have for the asking, then opens, merges and buys. Habits
 * that belong to an activity look up its record or its run first and leave when there is none.
 * Within a visit, finished tasks are claimed before points and draws are used, so that what they
 * bring already counts. The order of the list at the end matters in the same way: the bag comes
 * after the habits that fill it, crafts after the bag, and the market last.
 */
import type { TaskState } from '#generated/messages';
import { activityOf } from '../../server/player/activities';
import { runOf } from '../../server/player/dynamicActivities';
import { holders } from '../../server/player/palaces';
import { buyDataOf } from '../../src/tables/market';
import { itemtype } from '../../src/vocabulary/constants/items';
import { ACTIVITY_CLASZ, ACTIVITY_ID, SYSYTEM_ID } from '../../src/vocabulary/constants/systems';
import { festiveTaskState } from '../../src/vocabulary/constants/tasks';
import { type Habit, repeat } from './habits';

const mails: Habit = {
  name: 'mails',
  visit(visitor) {
    // The attachments are taken out before the mails are deleted.
    if (visitor.info.mails.some(({ attaches }) => attaches)) visitor.did('quickTakeMailBonuses', {}, 4);
    visitor.did('quickDeleteMails', {}, 1);
  },
};

const signIn: Habit = {
  name: 'sign-in',
  system: SYSYTEM_ID.SEVENDAYS,
  visit: visitor => visitor.did('sevenDays', { tid: 1 }, 4),
};

const welfare: Habit = {
  name: 'welfare',
  system: SYSYTEM_ID.DAILY_WELFARE,
  visit: visitor => visitor.did('takeWelfare', {}, 4),
};

/** What the score pass gives everybody. */
const pass: Habit = {
  name: 'score pass',
  system: SYSYTEM_ID.xianyuan,
  visit(visitor) {
    visitor.did('takeXyfl', { count: 0 }, 3);
    // Asks for every row that his score reaches: with 300 points those at 100, 200 and 300, but
    // not the one at 400. Whether a row was taken on an earlier visit isn't looked at here.
    for (const { id, score } of visitor.tables.rows('Pay.xianyuan'))
      if (Number(score) <= visitor.info.score) visitor.did('takeXianYuanScoreBonuses', { id }, 2);
  },
};

/** The free halves of the growth funds. */
const funds: Habit = {
  name: 'funds',
  visit(visitor) {
    for (const kind of ['fundxiuwei', 'fundstage', 'fundxianshu', 'fundtower']) {
      // A kind of fund without a root in the tables is passed over.
      const root = visitor.tables.finders.getFundRootByType(kind);
      if (root) visitor.did('takeFundsBonuses', { id: root.id, payOtherType: kind }, 3);
    }
  },
};

const palaces: Habit = {
  name: 'palaces',
  system: SYSYTEM_ID.palace,
  visit(visitor) {
    visitor.did('palaceLike', { likeType: 1 }, 4);
    // After the general like, each palace that has a holder gets one of its own, named by its
    // number as text.
    for (const { palaceId } of holders(visitor.server)) visitor.did('palaceLike', { likeType: 2, param: String(palaceId) }, 2);
  },
};

const turntable: Habit = {
  name: 'turntable',
  visit(visitor) {
    const record = activityOf(visitor.player, ACTIVITY_ID.TURNTABLE)?.activityTurntable;
    if (!record) return;
    for (const { id, type } of visitor.tables.rows('Activities.114.gift')) if (type === '1') visitor.did('turntableGift', { id }, 3);
    // A draw with `count` 0 is tried first, and one with `count` 1 only when that gives nothing.
    repeat(() => visitor.did('turntableDraw', { count: 0 }, 5) ?? visitor.did('turntableDraw', { count: 1 }, 5));
    // Comes after the draws, so that a score they have just added to the record counts too.
    if (record.score) visitor.did('turntableTotal', {}, 1);
  },
};

/**
 * Filters and picks in one go: a claimable task 7 beside an unfinished task 8 gives [7]. Missing
 * states give an empty list, so callers need no check of their own.
 */
const done = (states: readonly TaskState[] = []): number[] =>
  states.flatMap(({ id, state }) => (state === festiveTaskState.claimable ? id : []));

const celebration: Habit = {
  name: 'celebration',
  visit(visitor) {
    // The run tells which activity is on now. Its number goes into the requests, while the
    // player's record is found by the same number as text.
    const activityId = runOf(visitor.player, ACTIVITY_CLASZ.OPENCELEBRATION)?.id;
    if (!activityId) return;
    const { tables } = visitor;
    const own = activityOf(visitor.player, String(activityId))?.activityOpenCelebration;
    // The list is made before the first request, so claiming can't disturb the loop. Tasks go
    // before the scores and the exchange below, which may live on what they bring.
    for (const taskId of done(own?.tasksStates)) visitor.did('takeOpenCelebrationTaskBonuses', { activityId, taskId });
    visitor.did('takeOpenCelebrationDaysGiftsBonuses', { activityId, payId: 0 });
    for (const { score } of tables.rows('Server.1000001.scoreBonusesGroup'))
      visitor.did('takeOpenCelebrationScoreBonuses', { activityId, score });
    for (const { id } of tables.rows('Server.1000001.exchangeGoodsGroup'))
      repeat(() => visitor.did('openCelebrationExchangeGoods', { activityId, goodsId: id, count: 1 }));
  },
};

const hall: Habit = {
  name: 'reincarnation hall',
  visit(visitor) {
    const activityId = runOf(visitor.player, ACTIVITY_CLASZ.REINCARNATIONHALL)?.id;
    if (!activityId) return;
    const own = activityOf(visitor.player, String(activityId))?.activityReincarnationHall;
    // Claiming can make further tasks claimable, so the states are looked through again after each
    // round. A round that finds nothing returns 0 and is the last.
    repeat(() => {
      const taskIds = done(own?.tasksStates);
      for (const taskId of taskIds) visitor.did('takeReincarnationHallTaskBonuses', { activityId, taskId });
      return taskIds.length;
    }, 10);
    visitor.did('takeReincarnationHallGiftsBonuses', { activityId, id: 1 });
  },
};

const fortune: Habit = {
  name: 'fortune',
  visit(visitor) {
    const activityId = runOf(visitor.player, ACTIVITY_CLASZ.FORTUNE)?.id;
    if (!activityId) return;
    const own = activityOf(visitor.player, String(activityId))?.activityFortune;
    for (const taskId of done(own?.tasksStates)) visitor.did('takeFortuneTaskBonuses', { activityId, taskId });
    visitor.did('takeFortuneDaysGiftsBonuses', { activityId, id: 1 });
    // Draws come after the tasks and the gift, to use what those bring, and before the rewards for
    // the total, to be counted there.
    repeat(() => visitor.did('fortuneDraw', { activityId, count: 1 }, 5));
    for (const { count } of visitor.tables.rows('Server.1000002.drawCountBonusesGroup'))
      visitor.did('takeFortuneTotalDrawBonuses', { activityId, count });
  },
};

/** Opens whatever holds something; of what can be chosen, the last. */
const bag: Habit = {
  name: 'bag',
  visit(visitor) {
    // Goes through a copy, since opening things changes what he carries. `id` is the one stack in
    // his bag, `protoId` the kind of item that the table knows.
    for (const { id: instId, protoId, count } of [...visitor.info.items]) {
      const { subType, data = '' } = visitor.tables.find('Items.item', 'id', protoId) ?? {};
      // Whole stacks are used at once, so each costs the time of a single request.
      if (subType === itemtype.playerAttr || subType === itemtype.fixedChest) visitor.did('useitem', { instId, count }, 2);
      if (subType === itemtype.randomChest) visitor.did('openChest', { instId, count }, 4);
      // The choices are separated by commas and counted from 1: with three of them, `index` is 3.
      // The whole stack goes to that one choice.
      if (subType === itemtype.chooseChest)
        visitor.did('openChest', { instId, count, chestSelectArr: [{ index: data.split(',').length, count }] }, 6);
    }
  },
};

/** Things that are good for nothing else. */
const raw: readonly string[] = ['120023', '120024', '120026', '120027', '120029', '120028', '120010', '120011', '120057', '120058'];

const crafts: Habit = {
  name: 'crafts',
  visit(visitor) {
    for (const { id, itemId, count } of visitor.tables.rows('ItemMerge.item')) {
      // Only whole merges count: 17 pieces at 5 each make 3 merges and leave 2. Anything outside
      // `raw` gives 0 and is kept.
      const times = raw.includes(itemId) ? Math.floor(visitor.has(itemId) / Number(count)) : 0;
      if (times) visitor.did('mergeItem', { mergeId: id, count: times }, 4);
    }
  },
};

/** Jade that is kept for the next bargain, and how much of anything is enough. */
const reserve = 100;
const plenty = 1000;

/** Buys what is cheaper than usual, as far as the jade reaches. */
const market: Habit = {
  name: 'market',
  system: SYSYTEM_ID.SHOP,
  visit(visitor) {
    const { player, tables, info } = visitor;
    // Looked up again before each purchase, because buying can change the offer and with it the
    // price. Before there is a shop record the list is empty, and `buyDataOf` gets the row alone.
    const offers = () => activityOf(player, ACTIVITY_ID.SHOP)?.activityShop?.shopList ?? [];
    for (const row of tables.rows('Activities.102.shop')) {
      repeat(() => {
        const { dst_price, tier } = buyDataOf(
          row,
          offers().find(({ id }) => id === Number(row.id)),
        );
        // At least 30 percent off: what usually costs 200 is a bargain up to 140.
        const isBargain = dst_price <= Number(row.stone) * 0.7;
        const isNeeded = visitor.has(row.itemId) < plenty;
        // With 250 jade and a price of 140, 110 would remain, so he buys. With 110 left, another
        // one would break into the reserve of 100, and the loop goes no further. It also ends when
        // there is no `tier`, the price is too high or he has plenty.
        return (
          isBargain && isNeeded && tier && info.base.stone - dst_price >= reserve && visitor.did('shopBuy', { id: row.id, num: 1 }, 0.5)
        );
      });
    }
  },
};

/** What lies ready to be taken, and what jade buys. */
export const gifts: readonly Habit[] = [
  mails,
  signIn,
  welfare,
  pass,
  funds,
  palaces,
  turntable,
  celebration,
  hall,
  fortune,
  bag,
  crafts,
  market,
];

/*
 * Describes the fortune festival to the shared festival code: its offer, the record a player
 * begins with, and the tasks, gifts and milestones that can be taken. The offer read from the
 * tables feeds both begin and lists, so the milestone records are made from the same rows that are
 * claimed later. Progress lives in activityFortune, where earn adds to the score.
 */
import { bonusesEventSourceType, bonusType } from '../../../src/vocabulary/constants/items';
import { ACTIVITY_CLASZ } from '../../../src/vocabulary/constants/systems';
import { FortuneTaskType } from '../../../src/vocabulary/constants/tasks';
import type { FortuneData } from '../../../src/vocabulary/dynamicActivities';
import { fromTables } from '../../core/tables';
import { asksOf, counted, usualLists } from '../../player/festivals/festival';
import { festival } from '../../player/hooks';

const asks = asksOf(FortuneTaskType);

export const fortuneOffer = fromTables(
  (tables): FortuneData => ({
    background: tables.settingsOf('Server.1000002').background,
    fortuneGoodsGroup: counted(tables.rows('Server.1000002.fortuneGoodsGroup'), 'id', 'count', 'rate', 'maxCount', 'guarantee'),
    drawCountBonusesGroup: counted(tables.rows('Server.1000002.drawCountBonusesGroup'), 'count'),
    taskGroup: counted(tables.rows('Server.1000002.taskGroup'), 'id', 'type', 'score'),
    daysGiftsGroup: counted(tables.rows('Server.1000002.daysGiftsGroup'), 'id', 'type', 'score', 'maxBuyCount'),
  }),
);

export const fortuneFestival = festival({
  activity: ACTIVITY_CLASZ.FORTUNE,
  about: tables => tables.settingsOf('Server.1000002'),
  offer: fortuneOffer,
  // The score is a balance that draws use up, while drawCount only counts the lots drawn; hence
  // two numbers.
  begin: ({ tables }) => ({
    activityFortune: {
      score: 0,
      drawCount: 0,
      guarantee: 0,
      drawRecords: [],
      tasksStates: [],
      daysGiftsRecords: [],
      // The client looks here for what is due, so all of them stand there from the start.
      totalDrawBonusesRecords: fortuneOffer(tables).drawCountBonusesGroup.map(({ count }) => ({ count, isTook: false })),
    },
  }),
  lists(tables, _run, { activityFortune: own }) {
    if (!own) return undefined;
    const { taskGroup, daysGiftsGroup: giftsGroup, drawCountBonusesGroup } = fortuneOffer(tables);
    const records = { tasksStates: own.tasksStates, giftsRecords: own.daysGiftsRecords };
    const kind = { asks, source: bonusesEventSourceType.fortuneRecharge, currency: bonusType.fortunescore };
    // Milestones are measured by drawCount and not by the score, and count ties a row to its
    // record. Ten lots drawn move them on by 10, however much score is left.
    return {
      ...usualLists('fortune', { taskGroup, giftsGroup }, records, kind),
      milestones: {
        rows: drawCountBonusesGroup.map(({ count, bonuses }) => ({ at: count, bonuses })),
        records: own.totalDrawBonusesRecords,
        key: 'count',
        reached: own.drawCount,
        refusals: {
          unknown: 'fortune_count_bonuses_not_exist',
          early: 'fortune_total_score_not_enough',
          gone: 'fortune_count_bonuses_took',
        },
      },
    };
  },
  // Answers whether the amount was booked here. Another currency, or a player without a record,
  // changes nothing and gives false.
  earn({ activityFortune: own }, currency, amount) {
    if (!own || currency !== bonusType.fortunescore) return false;
    own.score += amount;
    return true;
  },
});

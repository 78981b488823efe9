/*
 * Describes one festival to the shared festival code: its activity, its offer, the record a player
 * begins with, the lists he can claim from and the deed that counts. The same `insightOffer`
 * serves the `offer` field and `lists`, so both work from the same rows. Draws raise `pumpCount`
 * in `note`, and `lists` passes that count on as the progress for the milestones.
 */
import { bonusesEventSourceType } from '../../../src/vocabulary/constants/items';
import { ACTIVITY_CLASZ } from '../../../src/vocabulary/constants/systems';
import { THEURGYGDTASK } from '../../../src/vocabulary/constants/tasks';
import type { PsychicInsightData } from '../../../src/vocabulary/dynamicActivities';
import { fromTables } from '../../core/tables';
import { asksOf, counted, usualLists } from '../../player/festivals/festival';
import { festival } from '../../player/hooks';

const asks = asksOf(THEURGYGDTASK);

const insightOffer = fromTables(
  (tables): PsychicInsightData => ({
    taskGroup: counted(tables.rows('Server.1000006.taskGroup'), 'id', 'type'),
    theurgPumpBonuses: counted(tables.rows('Server.1000006.theurgPumpBonuses'), 'count', 'pos'),
    giftsGroup: counted(tables.rows('Server.1000006.giftsGroup'), 'id', 'type', 'maxBuyCount'),
  }),
);

export const insightFestival = festival({
  activity: ACTIVITY_CLASZ.PSYCHICINSIGHT,
  about: tables => tables.settingsOf('Server.1000006'),
  offer: insightOffer,
  begin: () => ({ activityTheurgyAbhiseca: { pumpCount: 0, tasksStates: [], tookBonusesRecords: [], giftsRecords: [] } }),
  lists(tables, _run, { activityTheurgyAbhiseca: own }) {
    const offer = insightOffer(tables);
    // Without a record of its own there is nothing to list, and the missing value itself is
    // returned.
    return (
      own && {
        ...usualLists('theurgyAbhiseca', offer, own, { asks, source: bonusesEventSourceType.theurgyAbhisecaRecharge }),
        milestones: {
          rows: offer.theurgPumpBonuses.map(({ count, bonuses }) => ({ at: count, bonuses })),
          records: own.tookBonusesRecords,
          key: 'count',
          reached: own.pumpCount,
          refusals: {
            unknown: 'theurgyAbhiseca_pump_count_bonuses_not_exist',
            early: 'theurgyAbhiseca_pump_bonuses_not_done',
            gone: 'theurgyAbhiseca_pump_bonuses_already_took',
          },
        },
      }
    );
  },
  // True means that the record has changed. `times` is added whole, so a draw of ten moves a count
  // of 3 to 13.
  note({ activityTheurgyAbhiseca: own }, deed, times) {
    if (!own || deed !== 'artDraw') return false;
    own.pumpCount += times;
    return true;
  },
});

/*
 * Runs a festival in rounds: the player does one kind of deed, claims the tasks for it and starts
 * again at zero until the last round. The offer depends on the run, since its round number picks
 * which kind is counted; lists and settle both build it through hallOffer so that they judge the
 * same tasks. The player's own state lives in activityReincarnationHall, which begin creates and
 * settle moves on.
 */
import { bonusesEventSourceType } from '../../../src/vocabulary/constants/items';
import { ACTIVITY_CLASZ } from '../../../src/vocabulary/constants/systems';
import { festiveTaskState as progress, ReincarnationHallTaskType as type } from '../../../src/vocabulary/constants/tasks';
import type { ReincarnationHallData } from '../../../src/vocabulary/dynamicActivities';
import { fromTables, type Tables } from '../../core/tables';
import type { Run } from '../../player/dynamicActivities';
import { asksOf, counted, usualLists } from '../../player/festivals/festival';
import { festival } from '../../player/hooks';

const asks = asksOf(type);
const offerAbout = (theme: number) =>
  fromTables((tables): ReincarnationHallData => {
    const { background, maxReincarnationCount } = tables.settingsOf('Server.1000003');
    return {
      background,
      maxReincarnationCount: Number(maxReincarnationCount),
      taskGroup: counted(tables.findAll('Server.1000003.taskGroup', 'type', theme), 'id', 'type'),
      giftsGroup: counted(tables.rows('Server.1000003.giftsGroup'), 'id', 'type', 'maxBuyCount', 'refreshType'),
    };
  });
/**
 * One offer for each kind of deed, in the order of the constants. The order matters: with n kinds,
 * round n comes back to the first.
 */
const themes = Object.values(type).map(offerAbout);

/** Each time the hall counts one thing only, in turn. */
const hallOffer = (tables: Tables, { round }: Run): ReincarnationHallData =>
  (themes[round % themes.length] ?? offerAbout(type.costAnimalStone))(tables);

export const hallFestival = festival({
  activity: ACTIVITY_CLASZ.REINCARNATIONHALL,
  about: tables => tables.settingsOf('Server.1000003'),
  offer: hallOffer,
  begin: () => ({ activityReincarnationHall: { currentReincarnation: 1, tasksStates: [], giftsRecords: [] } }),
  lists(tables, run, { activityReincarnationHall: own }) {
    const source = bonusesEventSourceType.reincarnationHallRecharge;
    return own && usualLists('reincarnationHall', hallOffer(tables, run), own, { asks, source });
  },
  /** Once everything is claimed the next round begins at nothing. After the last one it stays done. */
  settle(tables, run, { activityReincarnationHall: own }) {
    const { taskGroup, maxReincarnationCount } = hallOffer(tables, run);
    const claimed = own?.tasksStates.filter(({ state }) => state === progress.claimed).length ?? 0;
    // With eight tasks, as in the test, seven claimed ones leave the round as it is, the eighth
    // takes it from 1 to 2, and at 3 nothing moves any more.
    if (!own || claimed < taskGroup.length || own.currentReincarnation >= maxReincarnationCount) return;
    own.currentReincarnation++;
    // Gift records are left alone, so purchases count on across the rounds.
    own.tasksStates = [];
  },
});

/*
 * Lays out the phases of a two-day event by the hour.
 */
import { ConquestState } from '../../../src/vocabulary/enums';
import { type Event, hoursOf } from '../../player/calendar';

const day = 24;

export const wildsDays: Event = {
  name: 'conquest',
  begins: [1, 3],
  states(tables) {
    const { lockTime, playTime } = tables.settings('Conquest');
    const [start, end] = playTime.split('-');
    // Hours count from the first midnight: a lock at 19:50 on the second day stands at 24 + 19.83.
    return [
      [ConquestState.READY, 0],
      [ConquestState.LOCK, day + hoursOf(lockTime)],
      [ConquestState.BATTLE, day + hoursOf(start)],
      [ConquestState.OVER, day + hoursOf(end)],
      [ConquestState.CLOSE, 2 * day],
    ];
  },
};

/*
 * Sets when each state of the siege begins, in hours from its start: the first battle at 44, its
 * end at 44.5.
 */
import { GrabCityState } from '../../../src/vocabulary/enums';
import type { Event } from '../../player/calendar';

const day = 24;

export const siegeDays: Event = {
  name: 'siege',
  begins: [4],
  states: () => [
    [GrabCityState.signUp, 0],
    [GrabCityState.ready1, day + 12],
    [GrabCityState.battle1, day + 20],
    [GrabCityState.ready2, day + 20.5],
    [GrabCityState.battle2, 2 * day + 20],
    [GrabCityState.over, 2 * day + 20.5],
    [GrabCityState.close, 4 * day],
  ],
};

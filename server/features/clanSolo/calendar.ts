import type { Event } from '../../player/calendar';

/** States are numbered as the client knows them. */
export const soloState = { signUp: 2, locked: 3, fight: 4, results: 5 } as const;

const day = 24;

export const soloDays: Event = {
  name: 'clanSolo',
  begins: [0, 3],
  states: () => [
    [soloState.signUp, 0],
    [soloState.locked, day + 9],
    [soloState.fight, day + 10],
    [soloState.results, 2 * day + 21],
  ],
};

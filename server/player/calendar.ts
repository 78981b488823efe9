/** Everything that opens and ends by the weekday, for the whole world at once. */

interface Event {
  /** Weekdays on which a round of it begins, from Sunday as 0. */
  readonly begins: readonly number[];
  /** The states that a round goes through, each with the hours after that day's midnight at which it comes. */
  readonly states: readonly (readonly [state: number, hours: number])[];
}

const day = 24;

/** States are numbered as the client knows them. */
export const soloState = { signUp: 2, locked: 3, fight: 4, results: 5 } as const;

const calendar = {
  clanSolo: {
    begins: [0, 3],
    states: [
      [soloState.signUp, 0],
      [soloState.locked, day + 9],
      [soloState.fight, day + 10],
      [soloState.results, 2 * day + 21],
    ],
  },
  // At noon somebody of the palaces greets everybody.
  palaces: {
    begins: [0, 1, 2, 3, 4, 5, 6],
    states: [
      [0, 0],
      [1, 12],
    ],
  },
} as const satisfies Readonly<Record<string, Event>>;

export type EventName = keyof typeof calendar;

export interface Phase {
  readonly state: number;
  /** When it has come and when the next one does, in seconds. */
  readonly since: number;
  readonly until: number;
  /** The midnight that began the round: no other one has the same. */
  readonly round: number;
}

/** So many hours after the midnight of a day, by the calendar: a day with summer time changes is a day all the same. */
const hoursAfter = (midnight: number, hours: number): number => new Date(midnight * 1000).setHours(hours, 0, 0, 0) / 1000;

/** The phases around a moment, in their order. */
const phasesAround = ({ begins, states }: Event, now: number): readonly Phase[] => {
  const sunday = hoursAfter(now, -day * new Date(now * 1000).getDay());
  const starts = [-1, 0, 1]
    .flatMap(week => begins.map(weekday => hoursAfter(sunday, day * (7 * week + weekday))))
    .flatMap(round => states.map(([state, hours]) => ({ state, since: hoursAfter(round, hours), round })));
  return starts.flatMap((start, place) => {
    const next = starts[place + 1];
    return next ? [{ ...start, until: next.since }] : [];
  });
};

const phaseIn = (event: Event, now: number): Phase => {
  const phase = phasesAround(event, now).findLast(({ since }) => since <= now);
  if (!phase) throw new Error('an event of the calendar never begins');
  return phase;
};

/** What an event is at now, and when that ends. */
export const phaseOf = (name: EventName, now: number): Phase => phaseIn(calendar[name], now);

/** When a round of an event comes to a state. */
export const timeOf = (name: EventName, round: number, state: number): number => {
  const { states }: Event = calendar[name];
  return hoursAfter(round, states.find(([own]) => own === state)?.[1] ?? 0);
};

/** When something changes next, whatever it is. */
export const nextChange = (now: number): number => Math.min(...Object.values(calendar).map(event => phaseIn(event, now).until));

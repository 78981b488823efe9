import { ConquestState, GrabCityState } from '../../src/vocabulary/enums';
import type { Server } from '../core/server';
import type { Tables } from '../core/tables';
import { shelf } from '../core/world';

/** Everything that opens and ends by the weekday, for the whole world at once. */

interface Event {
  /** Weekdays on which a round of it begins, from Sunday as 0. */
  readonly begins: readonly number[];
  /** The states that a round goes through, each with the hours after that day's midnight at which it comes. */
  readonly states: readonly (readonly [state: number, hours: number])[];
}

const day = 24;

/** "19:50:00" in hours. */
const hoursOf = (time = ''): number => time.split(':').reduce((sum, part, place) => sum + Number(part) / 60 ** place, 0);

/** States are numbered as the client knows them. */
export const soloState = { signUp: 2, locked: 3, fight: 4, results: 5 } as const;

const calendar = {
  clanSolo: () => ({
    begins: [0, 3],
    states: [
      [soloState.signUp, 0],
      [soloState.locked, day + 9],
      [soloState.fight, day + 10],
      [soloState.results, 2 * day + 21],
    ],
  }),
  conquest(tables) {
    const { lockTime, playTime } = tables.settings('Conquest');
    const [start, end] = playTime.split('-');
    return {
      begins: [1, 3],
      states: [
        [ConquestState.READY, 0],
        [ConquestState.LOCK, day + hoursOf(lockTime)],
        [ConquestState.BATTLE, day + hoursOf(start)],
        [ConquestState.OVER, day + hoursOf(end)],
        [ConquestState.CLOSE, 2 * day],
      ],
    };
  },
  siege: () => ({
    begins: [4],
    states: [
      [GrabCityState.signUp, 0],
      [GrabCityState.ready1, day + 12],
      [GrabCityState.battle1, day + 20],
      [GrabCityState.ready2, day + 20.5],
      [GrabCityState.battle2, 2 * day + 20],
      [GrabCityState.over, 2 * day + 20.5],
      [GrabCityState.close, 4 * day],
    ],
  }),
  // At noon somebody of the palaces greets everybody.
  palaces: () => ({
    begins: [0, 1, 2, 3, 4, 5, 6],
    states: [
      [0, 0],
      [1, 12],
    ],
  }),
} as const satisfies Readonly<Record<string, (tables: Tables) => Event>>;

type EventName = keyof typeof calendar;

export interface Phase {
  readonly state: number;
  /** When it has come and when the next one does, in seconds. */
  readonly since: number;
  readonly until: number;
  /** The midnight that began the round: no other one has the same. */
  readonly round: number;
}

/** Seconds that the debug tools have turned single events on by. */
const book = shelf('calendar', (): { readonly ahead: Partial<Record<EventName, number>> } => ({ ahead: {} }));
const aheadBy = ({ world }: Server, name: EventName): number => book(world).ahead[name] ?? 0;

/** So many hours after the midnight of a day, by the calendar: a day with summer time changes is a day all the same. */
const hoursAfter = (midnight: number, hours: number): number =>
  new Date(midnight * 1000).setHours(0, 0, Math.round(hours * 3600), 0) / 1000;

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

/** What an event is at now, and when that ends. */
export const phaseOf = (server: Server, name: EventName): Phase => {
  const ahead = aheadBy(server, name);
  const now = server.now() + ahead;
  const phase = phasesAround(calendar[name](server.tables), now).findLast(({ since }) => since <= now);
  if (!phase) throw new Error('an event of the calendar never begins');
  return { ...phase, since: phase.since - ahead, until: phase.until - ahead };
};

/** When a round of an event comes to a state. */
export const timeOf = (server: Server, name: EventName, round: number, state: number): number => {
  const { states }: Event = calendar[name](server.tables);
  return hoursAfter(round, states.find(([own]) => own === state)?.[1] ?? 0) - aheadBy(server, name);
};

const names = Object.keys(calendar).filter((name): name is EventName => Object.hasOwn(calendar, name));

/** When something changes next, whatever it is. */
export const nextChange = (server: Server): number => Math.min(...names.map(name => phaseOf(server, name).until));

/** The next phase of an event comes now, and all that follow so much earlier. */
export const hurry = (server: Server, name: EventName): void => {
  book(server.world).ahead[name] = aheadBy(server, name) + phaseOf(server, name).until - server.now();
};

import { atHour, day, midnightOf } from '../core/clock';
import type { Server } from '../core/server';
import { fromTables, type Tables } from '../core/tables';
import { isNeighbour, type Player, shelf } from '../core/world';

/** What opens and ends by the weekday, for the whole world at once. */
export interface Event {
  readonly name: string;
  /** Weekdays on which a round of it begins, from Sunday as 0. */
  readonly begins: readonly number[];
  /** The states that a round goes through, each with the hours after that day's midnight at which it comes. */
  states(tables: Tables): readonly (readonly [state: number, hours: number])[];
}

/** For what is done once a night, for everybody. */
export const midnights: Event = { name: 'midnight', begins: [0, 1, 2, 3, 4, 5, 6], states: () => [[0, 0]] };

/** "19:50:00" in hours. */
export const hoursOf = (time = ''): number => time.split(':').reduce((sum, part, place) => sum + Number(part) / 60 ** place, 0);

export interface Phase {
  readonly state: number;
  /** When it has come and when the next one does, in seconds. */
  readonly since: number;
  readonly until: number;
  /** The midnight that began the round: no other one has the same. */
  readonly round: number;
}

/** Seconds that the debug tools have turned single events on by. */
const book = shelf('calendar', (): { readonly ahead: Record<string, number> } => ({ ahead: {} }));
const aheadBy = ({ world }: Server, { name }: Event): number => book(world).ahead[name] ?? 0;

interface Week {
  readonly sunday: number;
  readonly phases: readonly Phase[];
}
/** Of each event the last week that somebody asked for: nearly always the present one. */
const weeks = fromTables(() => new Map<Event, Week>());

/** The phases around a moment, in their order. */
const phasesAround = (tables: Tables, event: Event, now: number): readonly Phase[] => {
  const sunday = midnightOf(now, -new Date(now * 1000).getDay());
  const known = weeks(tables).get(event);
  if (known?.sunday === sunday) return known.phases;
  const phases = phasesFrom(tables, event, sunday);
  weeks(tables).set(event, { sunday, phases });
  return phases;
};

const phasesFrom = (tables: Tables, { begins, states }: Event, sunday: number): readonly Phase[] => {
  const starts = [-1, 0, 1]
    .flatMap(week => begins.map(weekday => midnightOf(sunday, 7 * week + weekday)))
    .flatMap(round => states(tables).map(([state, hours]) => ({ state, since: atHour(round, hours), round })));
  return starts.flatMap((start, place) => {
    const next = starts[place + 1];
    return next ? [{ ...start, until: next.since }] : [];
  });
};

/** What an event is at now, and when that ends. */
export const phaseOf = (server: Server, event: Event): Phase => {
  const ahead = aheadBy(server, event);
  const now = server.now() + ahead;
  const phase = phasesAround(server.tables, event, now).findLast(({ since }) => since <= now);
  if (!phase) throw new Error(`${event.name} never begins`);
  return { ...phase, since: phase.since - ahead, until: phase.until - ahead };
};

/** When a round of an event comes to a state. */
export const timeOf = (server: Server, event: Event, round: number, state: number): number =>
  atHour(round, event.states(server.tables).find(([own]) => own === state)?.[1] ?? 0) - aheadBy(server, event);

/** The midnight that begins the round after one. */
export const roundAfter = (event: Event, round: number): number => {
  const next = midnightOf(round, 1);
  return event.begins.includes(new Date(next * 1000).getDay()) ? next : roundAfter(event, next);
};

/** Whether an event has come further than the clock says, which was put right by a little since: nothing that is over comes back. */
export const isAhead = (server: Server, event: Event, { round, state }: Pick<Phase, 'round' | 'state'>): boolean => {
  const early = timeOf(server, event, round, state) - server.now();
  return early > 0 && early < day;
};

/** As long as no player may come to an event, there is nobody to hold it for. */
export const isAwaited = ({ world }: Server, mayCome: (player: Player) => boolean | undefined): boolean => {
  for (const player of world.players.values()) if (!isNeighbour(player) && mayCome(player)) return true;
  return false;
};

/** When something changes next, whatever it is. */
export const nextChange = (server: Server): number =>
  Math.min(...server.features.newPhases.map(({ event }) => phaseOf(server, event).until));

/** The next phase of an event comes now, and all that follow so much earlier. */
export const hurry = (server: Server, event: Event): void => {
  book(server.world).ahead[event.name] = aheadBy(server, event) + phaseOf(server, event).until - server.now();
};

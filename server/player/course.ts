import { day } from '../core/clock';
import type { Server } from '../core/server';
import type { Player } from '../core/world';
import { type Event, isAhead, isAwaited, phaseOf, roundAfter, timeOf } from './calendar';
import { type ForWorld, newPhase, type Turn } from './hooks';

interface Course<N> {
  /** What the feature keeps of a round, and how that begins. */
  notesOf(server: Server): N;
  fresh(server: Server): N;
  /** Without anybody who may come there is no round. Nobody else is told of it. */
  mayCome(player: Player): boolean | undefined;
  /** What is done when a state comes. */
  readonly begin: Readonly<Record<number, ForWorld>>;
  /** Whether it brings something also to those who stay away: then it is held while the server sleeps, too. */
  readonly paysAbsent?: boolean;
  /** What is done when a round makes room for the next one. */
  readonly end?: ForWorld;
  /** Brings what goes on by itself in the present state up to a moment. */
  liveOn(server: Server, until: number): void;
  /** Says where it is now; also that the last round is over, to those who have missed it. */
  tell(server: Server, players: readonly Player[], hasMissedEnd: boolean): void;
}

/**
 * An event that goes through its states by the calendar. Each comes once and in its turn, however late: the server may have slept over
 * several, or its clock was turned. Players only hear of the last one.
 */
export const course = <N extends { round: number; state: number }>(event: Event, own: Course<N>): Turn =>
  newPhase(event, server => {
    const notes = own.notesOf(server);
    if (!isAwaited(server, own.mayCome) || isAhead(server, event, notes)) return;
    const { round, state } = notes;
    const now = phaseOf(server, event);
    const states = event.states(server.tables).map(([one]) => one);
    const goTo = (place: number): void => {
      for (const next of states.slice(states.indexOf(notes.state) + 1, place + 1)) {
        own.liveOn(server, timeOf(server, event, notes.round, next));
        // It has come also when something fails in it: nobody is paid twice.
        notes.state = next;
        own.begin[next]?.(server);
      }
    };
    /** Ends the round, if there is one, and begins another. */
    const replaceBy = (next: number): void => {
      if (notes.round) goTo(states.length);
      try {
        if (notes.round) own.end?.(server);
      } finally {
        Object.assign(notes, own.fresh(server), { round: next });
      }
    };
    const isNew = round !== now.round;
    if (isNew) {
      // Prizes from before that would have been thrown away by now, as old letters are.
      const oldest = server.now() - day * Number(server.tables.settings('Character').mailExpiredTime);
      let missed = round && own.paysAbsent ? roundAfter(event, Math.max(round, oldest)) : now.round;
      for (; missed < now.round; missed = roundAfter(event, missed)) replaceBy(missed);
      replaceBy(now.round);
      // Nobody has come to one that was over before the first player was ready for it.
      if (!round && own.paysAbsent && now.state === states.at(-1)) notes.state = now.state;
    }
    goTo(states.indexOf(now.state));
    own.liveOn(server, server.now());
    if (!round || (!isNew && state === notes.state)) return;
    own.tell(server, server.present.filter(own.mayCome), isNew && state !== states.at(-1));
  });

import { refuse } from '../core/handlers';
import type { Tables } from '../core/tables';
import { type Player, shelf } from '../core/world';

export interface Days {
  /** The class, or the id of a fixed activity. */
  readonly activity: number;
  /** Its first and its last day, counted from the server's. */
  readonly from: number;
  readonly until: number;
  /** How often it has been there before. */
  readonly round: number;
}

/** What runs on a day of the server. Nothing else decides it: who wants something to begin or to end turns the day. */
export const activitiesOf = (tables: Tables, day: number): readonly Days[] =>
  tables.rows('Server.calendar').flatMap(({ activity, day: first, days, every }) => {
    const round = Number(every) ? Math.floor((day - Number(first)) / Number(every)) : 0;
    const from = Number(first) + round * Number(every);
    const until = from + Number(days) - 1;
    return round >= 0 && day >= from && day <= until ? [{ activity: Number(activity), from, until, round }] : [];
  });

/** An activity as a player has it from its first day to its last. It begins with a fresh record, and ends with its prizes. */
export interface Run extends Days {
  /** What the client knows it by. */
  readonly id: number;
  /** In seconds. */
  readonly startTime: number;
  readonly endTime: number;
}

const notes = shelf('dynamicActivities', () => ({ runs: [] as readonly Run[] }));
export const runsOf = (player: Player): readonly Run[] => notes(player).runs;
export const keepRuns = (player: Player, runs: readonly Run[]): void => {
  notes(player).runs = runs;
};

/** Whether a player has this very run: whoever is away keeps an old one until he comes back. */
export const hasRun = (player: Player, { id, from }: Run): boolean => runsOf(player).some(run => run.id === id && run.from === from);

/** The run of a class or of a fixed activity. */
export const runOf = (player: Player, activity: number): Run | undefined => runsOf(player).find(run => run.activity === activity);

/** The run that a request names. Who asks for the wrong one, or too late, is told so. */
export const needRun = (player: Player, activity: number, id: number): Run => {
  const run = runOf(player, activity);
  return run?.id === id ? run : refuse('activity_not_exist');
};

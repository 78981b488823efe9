import type { DynamicActivityParam } from '#generated/messages';
import { midnightOf } from '../core/clock';
import { refuse } from '../core/handlers';
import type { Server } from '../core/server';
import type { Tables } from '../core/tables';
import { isNeighbour, type Player, shelf } from '../core/world';
import { tellActivity } from './activities';
import { festivalOf, seasonOf } from './festivals/festival';
import { sendLeftovers } from './festivals/leftovers';
import { serverDay } from './systems';

interface Days {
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

/** Activities of the calendar that no feature holds. They are left out. */
export const strangeActivities = (server: Server): readonly string[] =>
  [...new Set(server.tables.rows('Server.calendar').map(({ activity }) => activity))].filter(id => !seasonOf(server, Number(id)));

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
/** The run of a class or of a fixed activity. */
export const runOf = (player: Player, activity: number): Run | undefined => runsOf(player).find(run => run.activity === activity);

/** The run that a request names. Who asks for the wrong one, or too late, is told so. */
export const needRun = (player: Player, activity: number, id: number): Run => {
  const run = runOf(player, activity);
  return run?.id === id ? run : refuse('activity_not_exist');
};

/** Each run of a class has an id of its own, so that nobody mistakes its record for that of the last one. */
const idOf = (server: Server, { activity, from }: Days): number =>
  festivalOf(server, activity) ? (activity % 1000) * 10000 + from : activity;

const runsDue = (server: Server, player: Player): Run[] => {
  const today = serverDay(player, server);
  return activitiesOf(server.tables, today)
    .filter(({ activity }) => seasonOf(server, activity))
    .map(days => ({
      ...days,
      id: idOf(server, days),
      startTime: midnightOf(server.now(), days.from - today),
      endTime: midnightOf(server.now(), days.until + 1 - today),
    }));
};

const definitionOf = (server: Server, run: Run): DynamicActivityParam | undefined => {
  const festival = festivalOf(server, run.activity);
  if (!festival) return undefined;
  const { id, activity: clasz, startTime, endTime } = run;
  const { name, icon, desc, detail } = festival.about(server.tables);
  const data = JSON.stringify(festival.offer(server.tables, run));
  return { id, clasz, startTime, endTime, state: 1, sortIndex: id, name, desc, detail, icon, data };
};

/** For who enters the game; later ones are told as they begin. They are made anew each time, and not saved. */
export const definitionsFor = (server: Server, player: Player): DynamicActivityParam[] =>
  runsOf(player).flatMap(run => definitionOf(server, run) ?? []);

const begin = (server: Server, player: Player, run: Run): void => {
  const season = seasonOf(server, run.activity);
  if (!season) return;
  const dynamicActivityParam = definitionOf(server, run);
  if (dynamicActivityParam) server.tell(player.info.base.guid, 'dynamicActivityInsert', { dynamicActivityParam });
  const clasz = dynamicActivityParam?.clasz;
  player.info.activityStates.push({ activityId: run.id, clasz, data: season.begin(server, run, player) });
  tellActivity(server, player, String(run.id));
};

const end = (server: Server, player: Player, run: Run): void => {
  const { info } = player;
  seasonOf(server, run.activity)?.end?.(server, run, player);
  sendLeftovers(server, player, run);
  const isOther = ({ activityId }: { readonly activityId: number }) => activityId !== run.id;
  info.activityStates = info.activityStates.filter(isOther);
  if (festivalOf(server, run.activity)) {
    info.activityGlobalStates = info.activityGlobalStates.filter(isOther);
    server.tell(info.base.guid, 'dynamicActivityRemove', { id: run.id });
  }
  server.tell(info.base.guid, 'activityStateRemoveChanged', { activityId: run.id });
};

const includes = (runs: readonly Run[], { id, from }: Run): boolean => runs.some(run => run.id === id && run.from === from);

/** Ends what is over and begins what is due. Neighbours take part without records. */
export const openActivities = (server: Server, player: Player): void => {
  if (isNeighbour(player)) return;
  const own = notes(player);
  const before = own.runs;
  const due = runsDue(server, player);
  for (const run of before) if (!includes(due, run)) end(server, player, run);
  // What goes on keeps the times that it was begun with.
  own.runs = due.map(run => before.find(known => includes([known], run)) ?? run);
  for (const run of due) if (!includes(before, run)) begin(server, player, run);
  for (const run of due) seasonOf(server, run.activity)?.watch?.(server, player);
};

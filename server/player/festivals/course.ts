import type { DynamicActivityParam } from '#generated/messages';
import { midnightOf } from '../../core/clock';
import type { Server } from '../../core/server';
import { isNeighbour, type Player } from '../../core/world';
import { tellActivity } from '../activities';
import { activitiesOf, type Days, keepRuns, type Run, runsOf } from '../dynamicActivities';
import { serverDay, todayOf } from '../systems';
import { festivalOf, seasonOf } from './festival';
import { endVisit } from './leftovers';

/** Activities of the calendar that no feature holds. They are left out. */
export const strangeActivities = (server: Server): readonly string[] =>
  [...new Set(server.tables.rows('Server.calendar').map(({ activity }) => activity))].filter(id => !seasonOf(server, Number(id)));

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
      startTime: midnightOf(todayOf(server), days.from - today),
      endTime: midnightOf(todayOf(server), days.until + 1 - today),
    }));
};

const definitionOf = (server: Server, run: Run): DynamicActivityParam | undefined => {
  const festival = festivalOf(server, run.activity);
  if (!festival) return undefined;
  const { id, activity: clasz, startTime, endTime } = run;
  const { name, icon, desc, detail } = festival.about(server.tables);
  const data = JSON.stringify(festival.offer(server.tables, run));
  // Its last second, so that the client names its last day, and not the one after it.
  return { id, clasz, startTime, endTime: endTime - 1, state: 1, sortIndex: id, name, desc, detail, icon, data };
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
  endVisit(server, player, run);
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
  const before = runsOf(player);
  const due = runsDue(server, player);
  for (const run of before) if (!includes(due, run)) end(server, player, run);
  // What goes on keeps the times that it was begun with.
  keepRuns(
    player,
    due.map(run => before.find(known => includes([known], run)) ?? run),
  );
  for (const run of due) if (!includes(before, run)) begin(server, player, run);
  for (const run of due) seasonOf(server, run.activity)?.watch?.(server, player);
};

import type { ActivityData, TaskState } from '#generated/messages';
import { ACTIVITY_CLASZ, SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { festiveTaskState as progress } from '../../../src/vocabulary/constants/tasks';
import { refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { activityOf, tellActivity } from '../activities';
import { needRun, type Run, runsOf } from '../dynamicActivities';
import { isUnlocked } from '../systems';
import type { Deed } from '../tasks';
import { type Festival, festivalOf, type Lists, type TaskList } from './festival';

/** A festival that the player takes part in. */
export interface Visit {
  readonly run: Run;
  readonly festival: Festival;
  readonly data: ActivityData;
  readonly lists: Lists;
}

export const visitOf = (server: Server, player: Player, run: Run): Visit[] => {
  const festival = festivalOf(server, run.activity);
  const data = activityOf(player, String(run.id));
  const lists = festival && data && festival.lists(server.tables, run, data);
  return lists ? [{ run, festival, data, lists }] : [];
};
export const visits = (server: Server, player: Player): Visit[] => runsOf(player).flatMap(run => visitOf(server, player, run));

/** The systems that open the classes have their names. */
const systemsByName: Readonly<Record<string, number>> = SYSYTEM_ID;
const systems = new Map<number, number | undefined>(Object.entries(ACTIVITY_CLASZ).map(([name, clasz]) => [clasz, systemsByName[name]]));

/** Whoever has not come far enough for a festival knows nothing of it. */
export const knowsFestival = (player: Player, clasz: number): boolean => isUnlocked(player, systems.get(clasz) ?? 0);

export const needVisit = (server: Server, player: Player, clasz: number, activityId: number): Visit => {
  if (!knowsFestival(player, clasz)) refuse('activation_sys_insufficient');
  return visitOf(server, player, needRun(player, clasz, activityId))[0] ?? refuse('activity_not_exist');
};

export const tellVisit = (server: Server, player: Player, { run }: Visit): void => tellActivity(server, player, String(run.id));

const numbersOf = ({ params }: TaskList['rows'][number]): number[] => params.split(',').map(Number);

/** Brings tasks further; `next` answers how far one of them has come now. True when one has moved. */
const advance = (list: TaskList, next: (row: TaskList['rows'][number], value: number) => number | undefined): boolean => {
  let hasMoved = false;
  for (const row of list.rows) {
    const known = list.states.find(({ id }) => id === row.id);
    const state: TaskState = known ?? { id: row.id, state: progress.running, value: 0 };
    const [target = 0] = numbersOf(row);
    const value = Math.min(target, next(row, state.value) ?? state.value);
    if (state.state !== progress.running || value === state.value) continue;
    Object.assign(state, { value, state: value >= target ? progress.claimable : progress.running });
    if (!known) list.states.push(state);
    hasMoved = true;
  }
  return hasMoved;
};

/** Reads what tasks ask of the player himself. */
export const measure = (player: Player, list: TaskList): boolean =>
  advance(list, row => list.asks[row.type]?.reads?.(player, numbersOf(row)));

/** Something was done so many times: the festivals count it. */
export const noteForFestivals = (server: Server, player: Player, deed: Deed, times: number): void => {
  for (const visit of visits(server, player)) {
    const { festival, data, lists } = visit;
    const moved = lists.tasks.map(list =>
      advance(list, (row, value) => {
        const ask = list.asks[row.type];
        if (ask?.deed !== deed) return undefined;
        return ask.reads ? ask.reads(player, numbersOf(row)) : value + times;
      }),
    );
    const isCounted = festival.note?.(data, deed, times) ?? false;
    if (isCounted || moved.includes(true)) tellVisit(server, player, visit);
  }
};

/** Adds to a score or to tickets, in the festival that keeps them while it runs. False when none does. */
export const earn = (server: Server, player: Player, currency: string, amount: number): boolean => {
  const keepers = visits(server, player).filter(({ festival, data }) => festival.earn?.(data, currency, amount));
  for (const visit of keepers) tellVisit(server, player, visit);
  return keepers.length > 0;
};

/** A festival has just begun: who has come far already is done with some tasks. */
export const measureFestivals = (server: Server, player: Player): void => {
  for (const visit of visits(server, player))
    if (visit.lists.tasks.map(list => measure(player, list)).includes(true)) tellVisit(server, player, visit);
};

import { festiveTaskState as progress } from '../../../src/vocabulary/constants/tasks';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import type { Run } from '../dynamicActivities';
import { sendLeftovers } from '../leftovers';
import { type Gain, parseGains } from '../rewards';
import { isTaken, type TaskList } from './festival';
import { knowsFestival, type Visit, visitOf } from './progress';

/** Claims the tasks that are done. What they pay in the festival's own coin counts at once, the rest is answered. */
const claimTasks = ({ festival, data }: Visit, { rows, states, currency = '' }: TaskList): Gain[] =>
  rows.flatMap(({ id, score = 0, bonuses = '' }) => {
    const done = states.find(task => task.id === id && task.state === progress.claimable);
    if (!done) return [];
    done.state = progress.claimed;
    if (score) festival.earn?.(data, currency, score);
    return parseGains(bonuses);
  });

/** Tasks of a day are over. */
export const endTasks = (server: Server, player: Player, visit: Visit, lists: readonly TaskList[]): void => {
  if (!knowsFestival(player, visit.run.activity)) return;
  const gains = lists.flatMap(list => claimTasks(visit, list));
  sendLeftovers(server, player, visit.festival.about(server.tables).name, gains);
};

/** A festival is over: whatever was earned there and not claimed comes by mail. */
export const endVisit = (server: Server, player: Player, run: Run): void => {
  if (!knowsFestival(player, run.activity)) return;
  // Tasks first: what they pay may lead to another milestone.
  const gains = visitOf(server, player, run).flatMap(visit => visit.lists.tasks.flatMap(list => claimTasks(visit, list)));
  for (const { festival, lists } of visitOf(server, player, run)) {
    const { milestones } = lists;
    const reached = milestones?.rows.filter(({ at }) => at <= milestones.reached && !isTaken(milestones, at)) ?? [];
    gains.push(...reached.flatMap(({ bonuses }) => parseGains(bonuses)));
    sendLeftovers(server, player, festival.about(server.tables).name, gains, 'festival');
  }
};

import { festiveTaskState as progress } from '../../../src/vocabulary/constants/tasks';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { activityOf } from '../activities';
import type { Run } from '../dynamicActivities';
import { sendLetter } from '../mails';
import { type Gain, merge, parseGains, writeGains } from '../rewards';
import { festivalOf, isTaken, type Lists } from './festival';

/** Tasks that are done and milestones that are reached. What they pay in the festival's own coin is worth nothing any more. */
const unclaimed = ({ tasks, milestones }: Lists): Gain[] => {
  const isDone = (states: Lists['tasks'][number]['states'], id: number) =>
    states.some(task => task.id === id && task.state === progress.claimable);
  const done = tasks.flatMap(({ rows, states }) => rows.filter(({ id }) => isDone(states, id)));
  const reached = milestones?.rows.filter(({ at }) => at <= milestones.reached && !isTaken(milestones, at)) ?? [];
  return merge([...done, ...reached].flatMap(({ bonuses = '' }) => parseGains(bonuses)));
};

/** A festival is over: whatever was earned there and not claimed comes by mail. */
export const sendLeftovers = (server: Server, player: Player, run: Run): void => {
  const festival = festivalOf(server, run.activity);
  const data = activityOf(player, String(run.id));
  const lists = festival && data && festival.lists(server.tables, run, data);
  const gains = lists ? unclaimed(lists) : [];
  if (!festival || !gains.length) return;
  sendLetter(server, player, 'festival', { word: festival.about(server.tables).name, attaches: writeGains(gains) });
};

/*
 * Gives tickets back as time passes. Each call cancels the player's pending appointment, credits
 * the tickets that are due, stores the new starting time in the global state and makes an
 * appointment to call itself again. It ends without one when the player has no run or no record of
 * the trial.
 */
import { ACTIVITY_CLASZ } from '../../../src/vocabulary/constants/systems';
import { Appointments, grownSince } from '../../core/clock';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { activityOf, putGlobalState, tellActivity } from '../../player/activities';
import { runOf } from '../../player/dynamicActivities';

const tickets = new Appointments();

/** Brings the tickets of the retainers' trial that time has given back, and the next ones by themselves from then on. */
export const watchTrial = (server: Server, player: Player): void => {
  tickets.cancel(player);
  const run = runOf(player, ACTIVITY_CLASZ.ELITEMONSTOR_LL);
  const own = run && activityOf(player, String(run.id))?.activityGremlinExperience;
  if (!run || !own) return;
  const now = server.now();
  const pause = Number(server.tables.settingsOf('Server.1000004').attackCountRecoverTime);
  const state = player.info.activityGlobalStates.find(({ activityId }) => activityId === run.id);
  const last = state?.data?.activityGlobalGremlinExperience?.lastRecoverTime ?? now;
  const { count: come, since: lastRecoverTime } = grownSince(last, now, pause);
  if (come) {
    own.attackCount += come;
    putGlobalState(server, player, { activityId: run.id, data: { activityGlobalGremlinExperience: { lastRecoverTime } } });
    tellActivity(server, player, String(run.id));
  }
  // Seconds become milliseconds here: counted since 2200 with a pause of 600, at 2300 the next
  // ticket is (2200 + 600 - 2300) * 1000 = 500,000 away.
  tickets.make(server.clockOf(player), player, () => watchTrial(server, player), (lastRecoverTime + pause - now) * 1000);
};

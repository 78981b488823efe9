import type { ActivityData, ActivityGlobalState } from '#generated/messages';
import type { Server } from '../core/server';
import type { Player } from '../core/world';

/** What a player has of an activity, by its `ACTIVITY_ID`. */
export const activityOf = ({ info }: Player, id: string): ActivityData | undefined =>
  info.activityStates.find(({ activityId }) => activityId === Number(id))?.data;

export const tellActivity = (server: Server, { info }: Player, id: string): void => {
  const activityState = info.activityStates.find(({ activityId }) => activityId === Number(id));
  if (activityState) server.tell(info.base.guid, 'activityStateChanged', { activityState });
};

/** Writes the whole record of an activity. */
export const keepActivity = ({ info }: Player, id: string, data: ActivityData): void => {
  const others = info.activityStates.filter(({ activityId }) => activityId !== Number(id));
  info.activityStates = [...others, { activityId: Number(id), data }];
};

/** The same, and tells it. */
export const putActivity = (server: Server, player: Player, id: string, data: ActivityData): void => {
  keepActivity(player, id, data);
  tellActivity(server, player, id);
};

/** What is the same for all is put into their records whenever they come, and not saved with each. */
const shared = new WeakSet<ActivityGlobalState>();
export const ownGlobalStates = ({ info }: Player): ActivityGlobalState[] => info.activityGlobalStates.filter(state => !shared.has(state));
export const putSharedState = (server: Server, player: Player, state: ActivityGlobalState): void => {
  shared.add(state);
  putGlobalState(server, player, state);
};

/** What the client takes for the state of an activity on the whole server, and tells it. */
export const putGlobalState = (server: Server, { info }: Player, activityGlobalState: ActivityGlobalState): void => {
  const others = info.activityGlobalStates.filter(({ activityId }) => activityId !== activityGlobalState.activityId);
  info.activityGlobalStates = [...others, activityGlobalState];
  server.tell(info.base.guid, 'activityGlobalStateChanged', { activityGlobalState });
};

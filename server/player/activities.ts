import type { ActivityData } from '#generated/messages';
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

import type { ActivityRemains, PlayerCard, TowerClearance } from '#generated/messages';
import { ACTIVITY_ID, SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, shelf } from '../../core/world';
import { activityOf, keepActivity, putGlobalState } from '../../player/activities';
import { cardOf, summonedPet } from '../../player/card';
import { newDay, opener, watcher } from '../../player/hooks';
import { catchUp, climbedBy, isStranger, ranking } from '../../player/neighbours';
import { isUnlocked } from '../../player/systems';

/** How far a player has come in the ruins, and what he has taken there. */
export const remainsOf = (player: Player): ActivityRemains => {
  const known = activityOf(player, ACTIVITY_ID.REMAINS)?.activityRemains;
  const remains = known ?? { curTier: 0, award: 0, serverAwardLog: [] };
  if (!known) keepActivity(player, ACTIVITY_ID.REMAINS, { activityRemains: remains });
  return remains;
};

const clearedBy = (player: Player): number =>
  isNeighbour(player) ? climbedBy(player, 60, 3) : (activityOf(player, ACTIVITY_ID.REMAINS)?.activityRemains?.curTier ?? 0);

/** Everybody who has cleared a stage, the furthest first. */
export const remainsBoard = (server: Server) => ranking(server, player => clearedBy(player) || undefined);

/** Somebody as the boards of the ruins show him. */
export const explorerCard = (player: Player): PlayerCard => ({
  ...cardOf(player),
  model: player.info.base.avatar,
  summonPetProtoId: summonedPet(player)?.protoId ?? 0,
});

// ---- what counts for the whole server

/** For each stage that does, who has cleared it, in the order in which they came. */
const notes = shelf('remains', () => ({ towerLog: [] as TowerClearance[] }));

/** Writes down who has come to one of the stages since the last look. */
const noteArrivals = (server: Server, arrived: readonly Player[]): TowerClearance[] => {
  const { towerLog } = notes(server.world);
  for (const { towerId } of server.tables.rows('Activities.204.serverAward')) {
    const sId = Number(towerId);
    const known = towerLog.find(entry => entry.sId === sId);
    const milestone: TowerClearance = known ?? { sId, playerList: [] };
    const isNew = ({ info }: Player) => !milestone.playerList.some(({ guid }) => guid === info.base.guid);
    milestone.playerList.push(...arrived.filter(player => clearedBy(player) >= sId && isNew(player)).map(explorerCard));
    if (!known && milestone.playerList.length) towerLog.push(milestone);
  }
  return towerLog;
};

/** Neighbours who stand further up came earlier. As long as nobody has asked for neighbours, there are none. */
const catchUpLog = (server: Server): TowerClearance[] =>
  noteArrivals(
    server,
    [...server.world.players.values()]
      .filter(player => isNeighbour(player) && !isStranger(player))
      .map(neighbour => catchUp(server, neighbour))
      .sort((one, other) => clearedBy(other) - clearedBy(one)),
  );

/** How many have cleared one of those stages. */
export const reachedTogether = (server: Server, stage: number): number =>
  catchUpLog(server).find(({ sId }) => sId === stage)?.playerList.length ?? 0;

/** Shows a player how far the server has come. */
const shareRemains = (server: Server, player: Player): void => {
  remainsOf(player);
  const data = { activityGlobalRemains: { towerLog: catchUpLog(server) } };
  putGlobalState(server, player, { activityId: Number(ACTIVITY_ID.REMAINS), data });
};

/** Neighbours climb the ruins without looking. */
export const openRemains = opener((server, player) => {
  const isNew = !activityOf(player, ACTIVITY_ID.REMAINS);
  if (isNew && !isNeighbour(player) && isUnlocked(player, SYSYTEM_ID.secret_area)) shareRemains(server, player);
});

/** Shows it again to whoever may go there: when he comes, and every day. */
export const watchRemains = watcher((server, player) => {
  if (isUnlocked(player, SYSYTEM_ID.secret_area)) shareRemains(server, player);
});
export const renewRemains = newDay(watchRemains);

/** The player has cleared a stage. Neighbours who were there before him stand before him. */
export const noteClearance = (server: Server, player: Player, stage: number): void => {
  if (!server.tables.find('Activities.204.serverAward', 'towerId', stage)) return;
  catchUpLog(server);
  noteArrivals(server, [player]);
  for (const other of server.world.players.values()) if (server.isOnline(other.info.base.guid)) watchRemains(server, other);
};

import type { ActivityGlobalState, ActivityRemains, PlayerCard, TowerClearance } from '#generated/messages';
import { ACTIVITY_ID, SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, shelf, type World } from '../../core/world';
import { activityOf, keepActivity, putSharedState } from '../../player/activities';
import { cardOf, summonedPet } from '../../player/card';
import { newDay, opener, watcher } from '../../player/hooks';
import { board, climbedBy, knownNeighbours } from '../../player/neighbours';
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
export const remainsBoard = board(() => player => clearedBy(player) || undefined);

/** Somebody as the boards of the ruins show him. */
export const explorerCard = (player: Player): PlayerCard => ({
  model: player.info.base.avatar,
  summonPetProtoId: summonedPet(player)?.protoId ?? 0,
  ...cardOf(player),
});

// ---- what counts for the whole server

/** So many are listed for a stage: more than any milestone asks for. */
const listed = 20;

/** For each stage that does, who has cleared it first, in the order in which they came. */
const notes = shelf('remains', () => ({ towerLog: [] as TowerClearance[] }), [
  ({ towerLog }) => {
    for (const { playerList } of towerLog) playerList.splice(listed);
  },
]);

/** Writes down who has come to one of the stages since the last look. Answers whether there is anybody. */
const noteArrivals = (server: Server, arrived: readonly Player[]): boolean => {
  const { towerLog } = notes(server.world);
  let isNews = false;
  for (const { towerId } of server.tables.rows('Activities.204.serverAward')) {
    const sId = Number(towerId);
    const known = towerLog.find(entry => entry.sId === sId);
    const milestone: TowerClearance = known ?? { sId, playerList: [] };
    const isNew = ({ info }: Player) => !milestone.playerList.some(({ guid }) => guid === info.base.guid);
    const come = arrived.filter(player => clearedBy(player) >= sId && isNew(player)).slice(0, listed - milestone.playerList.length);
    if (!come.length) continue;
    milestone.playerList.push(...come.map(explorerCard));
    if (!known) towerLog.push(milestone);
    isNews = true;
  }
  return isNews;
};

const stateOf = ({ world }: Server): ActivityGlobalState => ({
  activityId: Number(ACTIVITY_ID.REMAINS),
  data: { activityGlobalRemains: { towerLog: notes(world).towerLog } },
});

const mayGo = (player: Player): boolean => isUnlocked(player, SYSYTEM_ID.secret_area);

/** Whoever may go there hears who has come to one of the stages. */
const receive = (server: Server, arrived: readonly Player[]): void => {
  if (!noteArrivals(server, arrived)) return;
  server.tellEach(server.present.filter(mayGo), 'activityGlobalStateChanged', { activityGlobalState: stateOf(server) });
};

/** The neighbours whose climb is written down already. */
const seen = new WeakMap<World, readonly Player[]>();

/** Neighbours climb by the day. Who stands further up came earlier. As long as nobody has asked for neighbours, there are none. */
const receiveNeighbours = (server: Server): void => {
  const climbers = knownNeighbours(server);
  if (seen.get(server.world) === climbers) return;
  seen.set(server.world, climbers);
  receive(
    server,
    [...climbers].sort((one, other) => clearedBy(other) - clearedBy(one)),
  );
};

/** How many have cleared one of those stages. */
export const reachedTogether = (server: Server, stage: number): number => {
  receiveNeighbours(server);
  return notes(server.world).towerLog.find(({ sId }) => sId === stage)?.playerList.length ?? 0;
};

/** Shows a player how far the server has come. */
const shareRemains = (server: Server, player: Player): void => {
  receiveNeighbours(server);
  remainsOf(player);
  putSharedState(server, player, stateOf(server));
};

/** Neighbours climb the ruins without looking. */
export const openRemains = opener((server, player) => {
  const isNew = !activityOf(player, ACTIVITY_ID.REMAINS);
  if (isNew && !isNeighbour(player) && mayGo(player)) shareRemains(server, player);
});

/** Shows it again to whoever may go there when he comes. */
export const watchRemains = watcher((server, player) => {
  if (mayGo(player)) shareRemains(server, player);
});
export const renewRemains = newDay(receiveNeighbours);

/** The player has cleared a stage. Neighbours who were there before him stand before him. */
export const noteClearance = (server: Server, player: Player, stage: number): void => {
  if (!server.tables.find('Activities.204.serverAward', 'towerId', stage)) return;
  receiveNeighbours(server);
  receive(server, [player]);
};

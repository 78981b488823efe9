import type { ActivityAnimalFairyland } from '#generated/messages';
import { teamsRate } from '../../../src/tables/outings';
import { ACTIVITY_CLASZ } from '../../../src/vocabulary/constants/systems';
import { Appointments, minute } from '../../core/clock';
import type { Server } from '../../core/server';
import { type Player, shelf } from '../../core/world';
import { activityOf, tellActivity } from '../../player/activities';
import { type Run, runOf } from '../../player/dynamicActivities';
import { watcher } from '../../player/hooks';
import { buddiesOffer } from './offer';

// Pets that gather points in teams, while the buddies' festival lasts.

/** When somebody looked last, in seconds, and the part of a point that was on its way then. */
const notes = shelf('outings', () => ({ seenAt: 0, rest: 0 }));

const qualityOf =
  ({ tables }: Server) =>
  (protoId: number): string | undefined =>
    tables.find('Pet.items', 'id', protoId)?.quality;

/** What all teams gather in a minute. */
export const paceOf = (server: Server, { teamsInfo }: ActivityAnimalFairyland): number =>
  teamsRate(buddiesOffer(server.tables).qualityAddData, teamsInfo, qualityOf(server));

export const nobody = { petId: 0, petProtoId: 0, petDevourLevel: 0 } as const;

/** Pets that were let go come home from their team, and those that took others in are quicker from now on. */
const muster = ({ info }: Player, { teamsInfo }: ActivityAnimalFairyland): void => {
  for (const slot of teamsInfo.flatMap(({ slotsInfo }) => slotsInfo)) {
    const pet = info.petModuleInfo.pet.find(({ id }) => id === slot.petId);
    Object.assign(slot, pet ? { petDevourLevel: pet.devourLevel } : nobody);
  }
};

/** Brings into the pool what was gathered since the last look. */
export const gather = (server: Server, player: Player, own: ActivityAnimalFairyland, now = server.now()): void => {
  const known = notes(player);
  const { poolMaxScore } = buddiesOffer(server.tables);
  muster(player, own);
  const gathered = known.rest + (paceOf(server, own) * Math.max(0, now - known.seenAt)) / minute;
  own.poolScore = Math.min(poolMaxScore, own.poolScore + Math.floor(gathered));
  known.rest = gathered % 1;
  known.seenAt = now;
};

/** What points are worth that are taken now: the present blessing adds to them, by its percentage for this way of taking them. */
export const blessed = ({ tables }: Server, { buffState }: ActivityAnimalFairyland, points: number, way: 'take' | 'quick'): number => {
  const percent = Number(tables.find('Server.1000005.blessingBuffs', 'id', buffState?.id)?.[way] ?? 0);
  return Math.floor((points * (100 + percent)) / 100);
};

/** The festival is over: before places are settled, everybody's teams come home with what they have gathered. */
export const comeHome = (server: Server, { id, endTime }: Run): void => {
  for (const player of server.world.players.values()) {
    const own = activityOf(player, String(id))?.activityAnimalFairyland;
    if (!own) continue;
    gather(server, player, own, endTime);
    own.score += blessed(server, own, own.poolScore, 'take');
    own.poolScore = 0;
  }
};

const looks = new Appointments();

/** Fills the pool before the player's eyes, until it is full. To be called whenever a team or the clock has changed. */
export const watchOutings = watcher((server, player) => {
  looks.cancel(player);
  const id = String(runOf(player, ACTIVITY_CLASZ.BUDDYMASS)?.id);
  const own = activityOf(player, id)?.activityAnimalFairyland;
  if (!own) return;
  const before = own.poolScore;
  gather(server, player, own);
  if (own.poolScore !== before) tellActivity(server, player, id);
  const isGathering = paceOf(server, own) > 0 && own.poolScore < buddiesOffer(server.tables).poolMaxScore;
  if (isGathering) looks.make(server.clockOf(player), player, () => watchOutings(server, player), minute * 1000);
});

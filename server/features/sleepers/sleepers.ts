import { looksOf } from '../../../src/tables/writing';
import { day, midnightOf } from '../../core/clock';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, type Sleeper, shelf } from '../../core/world';
import { midnights } from '../../player/calendar';
import { knownClans } from '../../player/clans';
import { newPhase } from '../../player/hooks';
import { strongest } from '../../player/neighbours';

/** Whoever has not come for so long may sleep, in seconds; */
const patience = 30 * day;
/** but nobody who still gets letters, since he holds a place that wins something, */
const lately = 7 * day;
/** and none of so many who stand highest. */
const known = 1000;

const notes = shelf('sleepers', () => ({ lookedAt: 0 }));

/** The players whom somebody would miss. */
const findMissed = (server: Server): ReadonlySet<Player> => {
  const { world } = server;
  const now = server.now();
  const isPresent = (player: Player) =>
    player.lastLogin > now - patience ||
    server.isOnline(player.info.base.guid) ||
    player.info.mails.some(({ createTime }) => createTime > now - lately) ||
    server.features.pledges.some(holds => holds(server, player));
  const high = strongest.list(server).slice(0, known);
  const missed = new Set([...[...world.players.values()].filter(isPresent), ...high.map(({ player }) => player)]);
  // The members of a clan only sleep together, and never those whom neighbours have taken in.
  for (const { founded, members } of knownClans(server)) {
    const awake = members.flatMap(id => (world.players.has(id) ? (world.players.get(id) ?? []) : []));
    if (!founded || awake.some(member => missed.has(member) && !isNeighbour(member))) for (const member of awake) missed.add(member);
  }
  return missed;
};

/** Once a day it is settled who sleeps from the server's next start on. */
export const findSleepers = newPhase(midnights, server => {
  const own = notes(server.world);
  const today = midnightOf(server.now());
  if (own.lookedAt >= today) return;
  // When the server itself has slept, letters that are due are still to come.
  const hasSlept = own.lookedAt < midnightOf(server.now(), -1);
  own.lookedAt = today;
  if (hasSlept) return;
  const { players, sleepers } = server.world;
  const missed = findMissed(server);
  const accounts = new Set([...missed].map(({ account }) => account));
  for (const account of accounts) server.world.awaken(account);
  const absent = new Map<string, Sleeper[]>();
  for (const [guid, { account, info }] of players) {
    if (!account || accounts.has(account) || sleepers.has(account)) continue;
    absent.set(account, [...(absent.get(account) ?? []), { guid, name: looksOf(info.base.name) }]);
  }
  for (const [account, roles] of absent) sleepers.set(account, roles);
});

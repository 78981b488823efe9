/*
 * Keeps the hall of palaces going: who lives there, which greetings are open and what a guest has
 * done today. hallFor first brings the hall up to date through turnPalaces, which moves neighbours
 * in and lets one of them greet, and then reads it. Greetings of players and neighbours share
 * grantToAll. The hall's turn and grantedAt record what was already done, so repeated calls do not
 * move anybody in or greet twice.
 */
import type { PalaceHallData } from '#generated/messages';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { Chance } from '../../core/chance';
import { midnightOf } from '../../core/clock';
import type { Server } from '../../core/server';
import { isNeighbour, type Player } from '../../core/world';
import { give } from '../../player/bag';
import { type Event, isAwaited, phaseOf } from '../../player/calendar';
import { newDay, newPhase } from '../../player/hooks';
import { neighbours } from '../../player/neighbours';
import {
  describeStay,
  type Grant,
  guestOf,
  guestRecordOf,
  hallOf,
  holders,
  listInPalace,
  newness,
  palacesOf,
  rollFor,
  tellGuest,
} from '../../player/palaces';
import { isUnlocked } from '../../player/systems';

export const rollOf = (server: Server, palaceId: number) =>
  rollFor(server, palaceId)
    .flatMap(stay => describeStay(server, stay))
    .map(({ playerId, startTime, playerInfo }) => ({ startTime, playerInfo: { ...playerInfo, playerId } }));

// ---- grants

/** What somebody has granted last. */
export const grantOf = ({ world }: Server, playerId: string): Grant | undefined =>
  hallOf(world).grants.find(grant => grant.playerId === playerId);

/** It can still be answered. */
export const isGrantOpen = (server: Server, grant: Grant | undefined): boolean =>
  grant !== undefined && grant.at + Number(server.tables.settings('Palace').grantTime) > server.now();

/** Greets everybody, and answers what the holder's titles bring him. */
export const grantToAll = (server: Server, player: Player, grantCfgId: number) => {
  const { tables, world } = server;
  const playerId = player.info.base.guid;
  const palaces = palacesOf(server, player);
  const hall = hallOf(world);
  const grant = { playerId, palaces: palaces.map(({ id }) => Number(id)), grantCfgId };
  // Replaces the sender's earlier grant and drops those that have run out. With one grant per
  // player, grantOf may take the first it finds.
  hall.grants = [...hall.grants.filter(one => one.playerId !== playerId && isGrantOpen(server, one)), { ...grant, at: server.now() }];
  guestOf(player).grantedAt = server.now();
  for (const other of world.players.values()) {
    if (other === player || isNeighbour(other)) continue;
    const guest = guestOf(other);
    // Whoever answered the sender's previous grant has the id on the list, and could not answer
    // the new one unless it were removed.
    if (guest.answered.includes(playerId)) {
      guest.answered = guest.answered.filter(id => id !== playerId);
      tellGuest(server, other);
    }
  }
  server.tellEach(
    server.present.filter(other => other !== player),
    'onPalaceReceiveGrant',
    grant,
  );
  // A neighbour's greeting reaches the others in the same way but brings the neighbour no items.
  if (isNeighbour(player)) return [];
  // Adds up over the titles: palaces whose qualities are worth 10 and 25 bring 35 items.
  const count = palaces.reduce((sum, { quality }) => sum + Number(tables.find('Palace.quality', 'id', quality)?.grantItemCount), 0);
  return give(server, player, Number(tables.settings('Palace').grantItemId), count);
};

/** A new day: everything can be liked again. A grant that still lasts stays answered. */
export const renewGuest = newDay((server, player) => {
  const guest = guestOf(player);
  // Ids whose grant has run out are dropped; the others must stay, or the same grant could be
  // answered again after midnight.
  const answered = guest.answered.filter(id => isGrantOpen(server, grantOf(server, id)));
  Object.assign(guest, { hasLiked: false, palaces: [], answered, buffId: 0, buffCount: 0 });
  tellGuest(server, player);
});

// ---- the neighbours

/** So many of them live there at a time; the palaces, and who gets them, go round. */
const residents = 5;
const candidates = 10;
const longestAbsence = 5;

/** The strongest neighbours move in from the first day on. */
const settleNeighbours = (server: Server): void => {
  const hall = hallOf(server.world);
  const opened = midnightOf(server.world.openedAt);
  // Whole periods of newness since the midnight of the opening day, so turn 0 covers the first of
  // them.
  const turn = Math.floor((server.now() - opened) / newness);
  if (turn <= hall.turn) return;
  const strongest = [...neighbours(server)]
    .sort((one, other) => Number(other.info.base.combatPower) - Number(one.info.base.combatPower))
    .slice(0, candidates);
  const palaces = server.tables.rows('Palace.palace');
  // Catches up on missed turns, but not on too many: from turn 3 to turn 20 it starts at 15 and
  // settles six turns.
  for (let past = Math.max(hall.turn + 1, turn - longestAbsence); past <= turn; past++)
    for (let place = 0; place < residents; place++) {
      // Steps of two keep the residents of a turn distinct among ten candidates: turn 3 picks
      // places 3, 5, 7, 9 and 1, turn 4 picks 4, 6, 8, 0 and 2.
      const neighbour = strongest[(past + 2 * place) % strongest.length];
      const palace = palaces[(past * residents + place) % palaces.length];
      if (!neighbour || !palace) continue;
      // Dated to the start of its own turn, so that stays made up for later still lie in the right
      // order.
      listInPalace(server, neighbour, Number(palace.id), opened + past * newness);
    }
  hall.turn = turn;
};

const grantedState = 1;
const palaceDays: Event = {
  name: 'palaces',
  begins: [0, 1, 2, 3, 4, 5, 6],
  states: () => [
    [0, 0],
    [grantedState, 12],
  ],
};

/** At noon one of them greets everybody. */
const letNeighbourGrant = (server: Server): void => {
  const hall = hallOf(server.world);
  const { state, since } = phaseOf(server, palaceDays);
  if (state !== grantedState || hall.grantedAt >= since) return;
  // Noted before the choice, so a phase in which no neighbour lives there is not tried again.
  hall.grantedAt = since;
  const chance = new Chance(since);
  const living = holders(server).flatMap(({ playerId }) => server.world.players.get(playerId) ?? []);
  const neighbour = chance.pick(living.filter(isNeighbour));
  const greeting = chance.pick(server.tables.rows('Palace.grant'));
  if (neighbour && greeting) grantToAll(server, neighbour, Number(greeting.id));
};

/** Brings the hall into the present, once somebody may see it. */
export const turnPalaces = newPhase(palaceDays, server => {
  // Skipping this loses no turn that matters, since settleNeighbours makes up for the latest ones
  // at the next call.
  if (!isAwaited(server, player => isUnlocked(player, SYSYTEM_ID.palace))) return;
  settleNeighbours(server);
  letNeighbourGrant(server);
});

/** All that a player sees there. */
export const hallFor = (server: Server, player: Player): PalaceHallData => {
  turnPalaces(server);
  // Read after turnPalaces, because a greeting puts a new array in place of hall.grants and an
  // earlier reference would miss it.
  const { grants } = hallOf(server.world);
  return {
    palaceInfo: holders(server).flatMap(stay => describeStay(server, stay)),
    grantInfo: grants.filter(grant => grant.playerId !== player.info.base.guid && isGrantOpen(server, grant)),
    ...guestRecordOf(server, player),
  };
};

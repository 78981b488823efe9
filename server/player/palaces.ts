import type { PalaceGrant, PalaceHallData, PalaceInfo, PlayerCard, Pushes } from '#generated/messages';
import { Personalization } from '../../src/vocabulary/constants/items';
import { SYSYTEM_ID } from '../../src/vocabulary/constants/systems';
import { Chance } from '../core/chance';
import { day, midnightOf } from '../core/clock';
import type { Server } from '../core/server';
import type { Tables } from '../core/tables';
import { isNeighbour, type Player, shelf } from '../core/world';
import { refreshPower } from './attributes';
import { give } from './bag';
import { phaseOf } from './calendar';
import { cardOf, summonedPet } from './card';
import { dropOldLooks, keepLook, lookOf, tellLook } from './looks';
import { sendMail } from './mails';
import { neighbours } from './neighbours';
import { isUnlocked } from './systems';

/** Whoever has won the title of a palace moves in. */
interface Stay {
  readonly palaceId: number;
  readonly playerId: string;
  readonly startTime: number;
}
interface Grant extends PalaceGrant {
  readonly at: number;
}

export const hallOf = shelf('palaces', () => ({
  /** Who lives there or is on the roll of a palace, the newest last. */
  stays: [] as Stay[],
  /** What holders have granted to everybody; only the last one of each. */
  grants: [] as Grant[],
  /** Up to which turn the neighbours have moved in, and when the last of them has granted. */
  turn: -1,
  grantedAt: 0,
}));

/** What a player has done there today. */
export const guestOf = shelf('palaceGuest', () => ({
  hasLiked: false,
  palaces: [] as number[],
  /** Whose grants he has answered. */
  answered: [] as string[],
  grantedAt: 0,
  buffId: 0,
  buffCount: 0,
}));

/** A new holder's figure stands in his palace for so long. */
const newness = 3 * day;
const rollLength = 30;

// ---- who lives there

/** Who stands in the palaces now, the newest first; the older the server, the more of them. */
export const holders = (server: Server): readonly Stay[] => {
  const now = server.now();
  const age = (now - midnightOf(server.world.openedAt)) / day;
  const most = server.tables.rows('Palace.server').findLast(({ days }) => Number(days) <= age)?.visualNumber;
  return hallOf(server.world)
    .stays.filter(({ startTime }) => startTime + newness > now)
    .sort((one, other) => other.startTime - one.startTime)
    .slice(0, Number(most));
};

const retainersOf = ({ info }: Player): PlayerCard['elitemonster'] => {
  const { eliteMonsterTeam, eliteMonsterBattleTeamId } = info.base;
  const ids = eliteMonsterTeam[eliteMonsterBattleTeamId - 1]?.eliteMonsterId.split(';') ?? [];
  return ids.flatMap(id => info.elitemonsterInfo.elitemonster.find(owned => String(owned.id) === id) ?? []);
};

const describe = (server: Server, { playerId, startTime, palaceId }: Stay): PalaceInfo[] => {
  const player = server.world.players.get(playerId);
  if (!player) return [];
  const company = { summonPetProtoId: summonedPet(player)?.protoId ?? 0, elitemonster: retainersOf(player) };
  return [{ palaceId, playerId, startTime, playerInfo: { ...cardOf(player), ...company } }];
};

/** Who has held a palace last. */
const rollFor = ({ world }: Server, palaceId: number): readonly Stay[] =>
  hallOf(world)
    .stays.filter(stay => stay.palaceId === palaceId)
    .slice(-rollLength);
export const rollOf = (server: Server, palaceId: number) =>
  rollFor(server, palaceId)
    .flatMap(stay => describe(server, stay))
    .map(({ playerId, startTime, playerInfo }) => ({ startTime, playerInfo: { ...playerInfo, playerId } }));

const titleOf = (tables: Tables, palaceId: number) =>
  tables.find('Character.title', 'id', tables.find('Palace.palace', 'id', palaceId)?.titleId);

/** Who has moved out, and stands too far back for the roll of his palace, is forgotten. */
const dropOldStays = (server: Server): void => {
  const hall = hallOf(server.world);
  const listed = new Set(server.tables.rows('Palace.palace').flatMap(({ id }) => rollFor(server, Number(id))));
  hall.stays = hall.stays.filter(stay => stay.startTime + newness > server.now() || listed.has(stay));
};

/** Whoever wins a title moves into its palace: the title is his for its days, and everybody hears of it. */
export const listInPalace = (server: Server, player: Player, palaceId: number, startTime = server.now()): void => {
  const title = titleOf(server.tables, palaceId);
  if (!title) throw new Error(`There is no palace ${palaceId}.`);
  const stay = { palaceId, playerId: player.info.base.guid, startTime };
  hallOf(server.world).stays.push(stay);
  dropOldStays(server);
  const look = keepLook(server, player, { type: Personalization.TITLE_ACTIVITY, cfgId: Number(title.id) }, Number(title.expire));
  tellLook(server, player, look);
  if (isNeighbour(player)) player.info.base.title = look.cfgId;
  refreshPower(server, player);
  const { mailTitle, mailContent } = server.tables.settings('Palace');
  const content = mailContent.replace('{0}', title.name).replace('{1}', title.expire);
  sendMail(server, player, { title: mailTitle, content, senderName: '翠微榜', attaches: '' });
  for (const palaceInfo of describe(server, stay)) server.tellAll('onPalaceListed', { palaceInfo });
  tellGuest(server, player);
};

// ---- likes and blessings

/** The palaces whose titles somebody still has. */
const palacesOf = (server: Server, player: Player) =>
  server.tables
    .rows('Palace.palace')
    .filter(({ titleId }) => lookOf(server, player, { type: Personalization.TITLE_ACTIVITY, cfgId: Number(titleId) }));

export const grantState = { noTitle: 0, open: 1, granted: 2 } as const;

export const grantStateOf = (server: Server, player: Player): number => {
  if (!palacesOf(server, player).length) return grantState.noTitle;
  return guestOf(player).grantedAt < midnightOf(server.now()) ? grantState.open : grantState.granted;
};

const recordOf = (server: Server, player: Player): Pushes['onPalaceMyInfoChange'] => {
  const { hasLiked, palaces, answered, buffId, buffCount } = guestOf(player);
  return {
    grantState: grantStateOf(server, player),
    likeInfo: { daily: hasLiked ? 1 : 0, palace: palaces, grant: answered },
    buffId,
    buffCount,
  };
};

export const tellGuest = (server: Server, player: Player): void =>
  server.tell(player.info.base.guid, 'onPalaceMyInfoChange', recordOf(server, player));

/** A new day: everything can be liked again. A grant that still lasts stays answered. */
export const renewGuest = (server: Server, player: Player): void => {
  const guest = guestOf(player);
  const answered = guest.answered.filter(id => isGrantOpen(server, grantOf(server, id)));
  Object.assign(guest, { hasLiked: false, palaces: [], answered, buffId: 0, buffCount: 0 });
  tellGuest(server, player);
};

/** What blessings help with. */
export const blessings = { breakdownExp: 7, trialBait: 8 } as const;

/** Uses up today's blessing once for one kind of deed, and says what it adds there; 0 without it. */
export const useBlessing = (server: Server, player: Player, boost: number): number => {
  const guest = guestOf(player);
  const blessing = server.tables.find('Palace.buff', 'id', guest.buffId);
  if (Number(blessing?.boostId) !== boost || guest.buffCount >= Number(blessing?.limit)) return 0;
  guest.buffCount++;
  const { buffId, buffCount } = guest;
  server.tell(player.info.base.guid, 'onPalaceBuffEffect', { buffId, buffCount });
  return Number(blessing?.boostValue);
};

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
  hall.grants = [...hall.grants.filter(one => one.playerId !== playerId && isGrantOpen(server, one)), { ...grant, at: server.now() }];
  guestOf(player).grantedAt = server.now();
  for (const other of world.players.values()) {
    if (other === player || isNeighbour(other)) continue;
    const guest = guestOf(other);
    if (guest.answered.includes(playerId)) {
      guest.answered = guest.answered.filter(id => id !== playerId);
      tellGuest(server, other);
    }
    server.tell(other.info.base.guid, 'onPalaceReceiveGrant', grant);
  }
  if (isNeighbour(player)) return [];
  const count = palaces.reduce((sum, { quality }) => sum + Number(tables.find('Palace.quality', 'id', quality)?.grantItemCount), 0);
  return give(server, player, Number(tables.settings('Palace').grantItemId), count);
};

// ---- the neighbours

/** So many of them live there at a time; the palaces, and who gets them, go round. */
const residents = 5;
const candidates = 10;
const longestAbsence = 5;

/** The strongest neighbours move in from the first day on. */
const settleNeighbours = (server: Server): void => {
  const hall = hallOf(server.world);
  const opened = midnightOf(server.world.openedAt);
  const turn = Math.floor((server.now() - opened) / newness);
  if (turn <= hall.turn) return;
  const all = neighbours(server);
  for (const neighbour of all) dropOldLooks(server, neighbour);
  const strongest = [...all]
    .sort((one, other) => Number(other.info.base.combatPower) - Number(one.info.base.combatPower))
    .slice(0, candidates);
  const palaces = server.tables.rows('Palace.palace');
  for (let past = Math.max(hall.turn + 1, turn - longestAbsence); past <= turn; past++)
    for (let place = 0; place < residents; place++) {
      const neighbour = strongest[(past + 2 * place) % strongest.length];
      const palace = palaces[(past * residents + place) % palaces.length];
      if (!neighbour || !palace) continue;
      listInPalace(server, neighbour, Number(palace.id), opened + past * newness);
    }
  hall.turn = turn;
};

const grantedState = 1;

/** At noon one of them greets everybody. */
const letNeighbourGrant = (server: Server): void => {
  const hall = hallOf(server.world);
  const { state, since } = phaseOf(server, 'palaces');
  if (state !== grantedState || hall.grantedAt >= since) return;
  hall.grantedAt = since;
  const chance = new Chance(since);
  const living = holders(server).flatMap(({ playerId }) => server.world.players.get(playerId) ?? []);
  const neighbour = chance.pick(living.filter(isNeighbour));
  const greeting = chance.pick(server.tables.rows('Palace.grant'));
  if (neighbour && greeting) grantToAll(server, neighbour, Number(greeting.id));
};

const isAwaited = ({ world }: Server): boolean =>
  [...world.players.values()].some(player => !isNeighbour(player) && isUnlocked(player, SYSYTEM_ID.palace));

/** Brings the hall into the present, once somebody may see it. */
export const turnPalaces = (server: Server): void => {
  if (!isAwaited(server)) return;
  settleNeighbours(server);
  letNeighbourGrant(server);
};

/** All that a player sees there. */
export const hallFor = (server: Server, player: Player): PalaceHallData => {
  turnPalaces(server);
  const { grants } = hallOf(server.world);
  return {
    palaceInfo: holders(server).flatMap(stay => describe(server, stay)),
    grantInfo: grants.filter(grant => grant.playerId !== player.info.base.guid && isGrantOpen(server, grant)),
    ...recordOf(server, player),
  };
};

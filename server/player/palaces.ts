import type { PalaceGrant, PalaceInfo, Pushes } from '#generated/messages';
import { Personalization } from '../../src/vocabulary/constants/items';
import { day, midnightOf } from '../core/clock';
import type { Server } from '../core/server';
import type { Tables } from '../core/tables';
import { isNeighbour, type Player, shelf } from '../core/world';
import { refreshPower } from './attributes';
import { cardOf, summonedPet } from './card';
import { teamOf } from './company';
import { keepLook, lookOf, tellLook } from './looks';
import { sendMail } from './mails';

/** Whoever has won the title of a palace moves in. */
export interface Stay {
  readonly palaceId: number;
  readonly playerId: string;
  readonly startTime: number;
}
export interface Grant extends PalaceGrant {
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
export const newness = 3 * day;
const rollLength = 30;

// ---- who lives there

/** Who stands in the palaces now, the newest first; the older the server, the more of them. Whoever has won a title again stands there once. */
export const holders = (server: Server): readonly Stay[] => {
  const now = server.now();
  const age = (now - midnightOf(server.world.openedAt)) / day;
  const most = server.tables.rows('Palace.server').findLast(({ days }) => Number(days) <= age)?.visualNumber;
  const standing = hallOf(server.world)
    .stays.filter(({ startTime }) => startTime + newness > now)
    .sort((one, other) => other.startTime - one.startTime);
  const newestOf = (stay: Stay) => standing.find(({ palaceId, playerId }) => palaceId === stay.palaceId && playerId === stay.playerId);
  return standing.filter(stay => newestOf(stay) === stay).slice(0, Number(most));
};

export const describeStay = (server: Server, { playerId, startTime, palaceId }: Stay): PalaceInfo[] => {
  const player = server.world.players.get(playerId);
  if (!player) return [];
  const company = {
    summonPetProtoId: summonedPet(player)?.protoId ?? 0,
    elitemonster: teamOf(player.info).map(({ retainer }) => retainer),
  };
  return [{ palaceId, playerId, startTime, playerInfo: { ...cardOf(player), ...company } }];
};

/** Who has held a palace last. */
export const rollFor = ({ world }: Server, palaceId: number): readonly Stay[] =>
  hallOf(world)
    .stays.filter(stay => stay.palaceId === palaceId)
    .slice(-rollLength);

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
  for (const palaceInfo of describeStay(server, stay)) server.tellAll('onPalaceListed', { palaceInfo });
  tellGuest(server, player);
};

// ---- likes and blessings

/** The palaces whose titles somebody still has. */
export const palacesOf = (server: Server, player: Player) =>
  server.tables
    .rows('Palace.palace')
    .filter(({ titleId }) => lookOf(server, player, { type: Personalization.TITLE_ACTIVITY, cfgId: Number(titleId) }));

export const grantState = { noTitle: 0, open: 1, granted: 2 } as const;

export const grantStateOf = (server: Server, player: Player): number => {
  if (!palacesOf(server, player).length) return grantState.noTitle;
  return guestOf(player).grantedAt < midnightOf(server.now()) ? grantState.open : grantState.granted;
};

export const guestRecordOf = (server: Server, player: Player): Pushes['onPalaceMyInfoChange'] => {
  const { hasLiked, palaces, answered, buffId, buffCount } = guestOf(player);
  return {
    grantState: grantStateOf(server, player),
    likeInfo: { daily: hasLiked ? 1 : 0, palace: palaces, grant: answered },
    buffId,
    buffCount,
  };
};

export const tellGuest = (server: Server, player: Player): void =>
  server.tell(player.info.base.guid, 'onPalaceMyInfoChange', guestRecordOf(server, player));

/** What blessings help with. */
export const blessings = { breakdownExp: 7, demonBait: 8 } as const;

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

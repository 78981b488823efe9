import type { ChatInfo, ClanInfo } from '#generated/messages';
import type { Server } from '../core/server';
import { type Player, shelf } from '../core/world';
import { cardOf } from './card';

/** What was said lately, by the room it was said in. */
const rooms = shelf('chatRooms', (): { readonly rooms: Record<string, ChatInfo[]> } => ({ rooms: {} }));

/** Everybody of a server shares a room, and everybody of a clan. */
export const worldRoom = ({ serverId }: Player): string => `server ${serverId}`;
const roomOf = ({ guid }: Pick<ClanInfo, 'guid'>): string => `clan ${guid}`;
export const clanRoom = ({ info }: Player): string | undefined => info.clan.clanInfo && roomOf(info.clan.clanInfo);
/** A clan has ended, and nobody will read again what it said. */
export const closeClanRoom = (server: Server, clan: Pick<ClanInfo, 'guid'>): void => {
  Reflect.deleteProperty(rooms(server.world).rooms, roomOf(clan));
};

const historyOf = (server: Server, room: string): ChatInfo[] => rooms(server.world).rooms[room] ?? [];

/** Says something in a room; whoever is in it hears it, the speaker too. */
export const say = (server: Server, room: string, chatInfo: ChatInfo, roomOf: (player: Player) => string | undefined): void => {
  const limit = Number(server.tables.settings('Chat').historyCount);
  rooms(server.world).rooms[room] = [...historyOf(server, room), chatInfo].slice(-limit);
  server.tellEachSoon(
    server.present.filter(player => roomOf(player) === room),
    'chatInfoChanged',
    { chatInfo },
  );
};

/** Shows whom a player has blocked as they look now. */
export const readBlacklist = ({ world }: Server, { info }: Player): void => {
  const blocked = info.blacklist.flatMap(({ guid = '' }) => world.players.get(guid) ?? []);
  info.blacklist = blocked.map(cardOf);
};

/** What a player finds said when he comes in. */
export const readChat = (server: Server, player: Player): void => {
  const clan = clanRoom(player);
  player.info.chatHistory = {
    world: [...historyOf(server, worldRoom(player))],
    ...(clan ? { laborUnion: [...historyOf(server, clan)] } : {}),
  };
};

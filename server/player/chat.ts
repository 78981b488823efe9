import type { ChatInfo } from '#generated/messages';
import type { Server } from '../core/server';
import { type Player, shelf } from '../core/world';

/** What was said lately, by the room it was said in. */
const rooms = shelf('chatRooms', (): { readonly rooms: Record<string, ChatInfo[]> } => ({ rooms: {} }));

/** Everybody of a server shares a room, and everybody of a clan. */
export const worldRoom = ({ serverId }: Player): string => `server ${serverId}`;
export const clanRoom = ({ info }: Player): string | undefined => info.clan.clanInfo && `clan ${info.clan.clanInfo.guid}`;

const historyOf = (server: Server, room: string): ChatInfo[] => rooms(server.world).rooms[room] ?? [];

/** Says something in a room; whoever is in it hears it, the speaker too. */
export const say = (server: Server, room: string, chatInfo: ChatInfo, roomOf: (player: Player) => string | undefined): void => {
  const limit = Number(server.tables.settings('Chat').historyCount);
  rooms(server.world).rooms[room] = [...historyOf(server, room), chatInfo].slice(-limit);
  for (const player of server.world.players.values()) {
    if (roomOf(player) === room) server.tell(player.info.base.guid, 'chatInfoChanged', { chatInfo });
  }
};

/** What a player finds said when he comes in. */
export const readChat = (server: Server, player: Player): void => {
  const clan = clanRoom(player);
  player.info.chatHistory = {
    world: [...historyOf(server, worldRoom(player))],
    ...(clan ? { laborUnion: [...historyOf(server, clan)] } : {}),
  };
};

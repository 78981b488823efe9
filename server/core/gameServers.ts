import { ServerStatus } from '../../src/vocabulary/enums';

interface GameServerEntry {
  readonly serverId: number;
  readonly name: string;
  readonly status: ServerStatus;
  readonly desc: string;
  readonly openTime: string;
  /** The server that took this one in; 0 for none. */
  readonly mergeId: number;
}

/**
 * One process plays them all; a role belongs to the server that it was made on. A merged server looks like the one that took it
 * in, and newcomers are sent to the highest number: so it stands below.
 */
export const gameServers: readonly GameServerEntry[] = [
  { serverId: 1, name: '听雨轩', status: ServerStatus.NORMAL, desc: '', openTime: '', mergeId: 2 },
  { serverId: 2, name: '烟波渡', status: ServerStatus.RECOMMEND, desc: '', openTime: '', mergeId: 0 },
  { serverId: 3, name: '芦花荡', status: ServerStatus.CLOSE, desc: '', openTime: '', mergeId: 0 },
  { serverId: 4, name: '明月湾', status: ServerStatus.WAIT, desc: '', openTime: '2030年1月1日', mergeId: 0 },
];

export const isOpenServer = (serverId: number): boolean => {
  const entry = gameServers.find(server => server.serverId === serverId);
  return entry !== undefined && entry.status > ServerStatus.WAIT;
};

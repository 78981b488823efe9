import { ServerStatus } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';
import type { WxLoginData } from './machine';

export interface ServerItem {
  readonly serverId: number;
  readonly name: string;
  /** Address of its WebSocket. */
  url: string;
  status: ServerStatus;
  /** Shown when it can't be entered. */
  desc: string;
  openTime: string;
  /** The server that it went up in; 0 when it stands alone. */
  readonly mergeId?: number;
}

export interface ServerRole {
  readonly serverId: number;
  readonly lastTime: number;
  readonly name: string;
}

export interface ServerInfo {
  readonly servers: readonly ServerItem[];
  readonly total: number;
  /** Where the user has a role. */
  readonly players: readonly ServerRole[];
  readonly token: string;
  /** 0 for none. */
  readonly recommendId: number;
}

export interface UserInfo {
  readonly userId: string;
  readonly userPass: string;
  readonly nickname?: string;
  readonly wxLoginData?: WxLoginData;
}

/** Who has entered which server. */
export interface LoginParams {
  readonly userInfo: UserInfo;
  readonly serverItem: ServerItem;
}

export let userInfo: UserInfo | null = null;
export let serverInfo: ServerInfo | null = null;
/** Absent until somebody has chosen a server to play on. */
export let loginParams: LoginParams | null = null;

export const setUserInfo = (user: UserInfo | null): void => {
  userInfo = user;
};
export const setServerInfo = (info: ServerInfo | null): void => {
  serverInfo = info;
};
export const setLoginParams = (params: LoginParams | null): void => {
  loginParams = params;
};
export const getServerInfo = (): ServerInfo | null => serverInfo;

export const getGameServerItem = (serverId: number | string | undefined): ServerItem | undefined =>
  serverInfo?.servers.find(item => item.serverId === Number(serverId));

/** A server that is not on the list has no name. */
export const serverName = (serverId: number | string | undefined): string => getGameServerItem(serverId)?.name ?? '';
/** Where somebody comes from, also when that server is not in the list. */
export const homeName = (serverId: number | string | undefined): string => serverName(serverId) || StrVal.LYQUNYIN.STR30;

/** The server that this one has gone up in, or itself. */
export const getGameServerRootItem = (serverId: number | string): ServerItem | undefined => {
  const visited = new Set<ServerItem>();
  let item = getGameServerItem(serverId);
  while (item && (item.mergeId ?? 0) > 0 && !visited.has(item)) {
    visited.add(item);
    item = getGameServerItem(item.mergeId);
  }
  return item;
};

/** A merged server answers where its root does. */
export const fillGameServerMergeStates = (): void => {
  for (const item of serverInfo?.servers ?? []) {
    const root = (item.mergeId ?? 0) > 0 ? getGameServerRootItem(item.serverId) : undefined;
    if (!root) continue;
    item.url = root.url;
    item.status = root.status;
    item.desc = root.desc;
    item.openTime = root.openTime;
  }
};

const greatest = <T>(list: readonly T[], value: (entry: T) => number): T | undefined =>
  list.reduce<T | undefined>((best, entry) => (best === undefined || value(entry) > value(best) ? entry : best), undefined);

export const getLastPlayerGameServerItem = (): ServerItem | undefined =>
  getGameServerItem(greatest(serverInfo?.players ?? [], role => role.lastTime)?.serverId);

/** The newest server of that status, or of all. */
export const getMaxIdGameServerItem = (status: ServerStatus = ServerStatus.HIDE): ServerItem | undefined =>
  greatest(
    (serverInfo?.servers ?? []).filter(item => status === ServerStatus.HIDE || item.status === status),
    item => item.serverId,
  );

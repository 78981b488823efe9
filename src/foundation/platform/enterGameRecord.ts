import type { Arguments } from '#generated/messages';
import { doSdkGetWXQuery } from './extras';
import type { Query } from './machine';
import { getSdkPlatInfo } from './params';
import type { ServerItem, UserInfo } from './serverList';
import { getProtocolVersion, getSdkId } from './updateDocument';

/** With what a player enters a server. Whoever came by a shared link brings along who shared it. */
export const enterGameRecord = (user: UserInfo, server: ServerItem, token: string): Arguments<'entergame'> => {
  let query: Query | undefined;
  let cfg: Query | undefined;
  // Only hosts that know it answer at once; nobody waits for the others.
  doSdkGetWXQuery((_errmsg, launch, publisher) => {
    query = launch;
    cfg = publisher;
  });
  const wxuuid = user.wxLoginData?.account?.extdata1;
  // Only hosts of mini games tell players apart by an open id; elsewhere the role alone says who has shared the link.
  const isShared = query?.openid ? query.openid !== wxuuid : query?.guid;
  const sharer = isShared ? query : undefined;
  return {
    userid: user.userId,
    serverid: server.serverId,
    token,
    version: getProtocolVersion(),
    serverName: server.name,
    wxuuid,
    fromwxuuid: sharer?.openid || undefined,
    fromguid: sharer?.guid,
    wxtype: sharer?.type,
    gid: cfg?.t_gameid,
    nickname: user.nickname ?? '',
    platform: Number(getSdkId()),
    clientInformation: getSdkPlatInfo(),
  };
};

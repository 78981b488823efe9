import { GameServerData } from '../state/GameServerData';
import type { Sent } from '../state/model/group';
import { GAME_POINT } from '../vocabulary/enums';
import { tumoMd } from './platform/extras';
import { type Failed, request } from './request';

/** Makes a role on the server that `entergame` found none on. The server names it. */
export const createRole = (entry: Sent<'entergame'>, character: number, done: () => void, failed: Failed): void => {
  const { platform, userid, serverid, token, serverName, version, clientInformation, wxuuid, fromwxuuid, fromguid, wxtype, gid } = entry;
  const own = { platform, userid, serverid, token, serverName, version, clientInformation, wxuuid, fromwxuuid, fromguid, wxtype, gid };
  request(
    'createcharcter',
    { sex: 1, character, ...own },
    () => {
      GameServerData.getInstance().submitSdkInfo('CREATE_ROLE');
      tumoMd(GAME_POINT.CREATE_SUCC);
      done();
    },
    failed,
  );
};

import { GameServerData } from '../state/GameServerData';
import type { Sent } from '../state/model/group';
import { GAME_POINT } from '../vocabulary/enums';
import { GameServer } from './GameServer';
import { tumoMd } from './platform/extras';
import type { Failed } from './request';
import { lockWait, unlockWait } from './ui/flow';

/** Makes a role on the server that `entergame` found none on. The server names it. Whoever asks shows a refusal. */
export const createRole = (entry: Sent<'entergame'>, character: number, done: () => void, failed: Failed): void => {
  const { nickname, ...own } = entry;
  lockWait();
  GameServer.getInstance().send(
    'createcharcter',
    { sex: 1, character, ...own },
    () => {
      unlockWait();
      GameServerData.getInstance().submitSdkInfo('CREATE_ROLE');
      tumoMd(GAME_POINT.CREATE_SUCC);
      done();
    },
    errorcode => {
      unlockWait();
      failed(errorcode);
    },
  );
};

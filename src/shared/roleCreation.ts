import { tumoMd } from '../foundation/platform/extras';
import { type Failed, requestQuietly } from '../foundation/request';
import { GameServerData } from '../state/GameServerData';
import type { Sent } from '../state/model/group';
import { GAME_POINT } from '../vocabulary/enums';

/** Makes a role on the server that `entergame` found none on. The server names it. Whoever asks shows a refusal. */
export const createRole = (entry: Sent<'entergame'>, character: number, done: () => void, failed: Failed): void => {
  const { nickname, ...own } = entry;
  requestQuietly(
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

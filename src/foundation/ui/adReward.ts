import { GameServerData } from '../../state/GameServerData';
import { GameServer } from '../GameServer';
import { fetch } from '../request';
import { showJumpItems } from './rewards';

/** Tells the server that an ad was watched, and shows what it gave. */
export const sendwatchad = (): void => {
  if (!GameServer.isGameEnter()) return;
  fetch('watchad', { type: 1 }, ({ itemInserts }) => {
    if (itemInserts) showJumpItems({ bonuseString: GameServerData.getInstance().bonusesResultsToString([{ inserts: itemInserts }]) });
  });
};

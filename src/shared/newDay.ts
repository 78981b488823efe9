import { getStartDateTime } from '../foundation/helpers/time';
import { ScriptTimer } from '../foundation/ScriptTimer';
import { ViewDispatcher } from '../foundation/ViewDispatcher';
import { GameServerData } from '../state/GameServerData';
import { PointRedData } from '../state/PointRedData';
import { showEnterGameSend } from '../state/sharedEvents';
import { CROSS_SYS_TYPE } from '../vocabulary/constants/systems';

/** In seconds: at midnight the server first tells what the new day has brought. */
const newsTime = 2;

const today = (): number => getStartDateTime(1000 * (GameServerData.getInstance().getServerTime() - newsTime));

/** Has every open screen draw itself anew soon after midnight, and every red dot asked again, until the game restarts. */
export const watchDays = (): void => {
  let shown = today();
  ScriptTimer.setInterval(() => {
    if (shown === today()) return;
    shown = today();
    ViewDispatcher.doViewRedraw();
    PointRedData.getInstance().updatePointChild();
    // Nobody tells who has moved out of the palaces at night.
    showEnterGameSend(CROSS_SYS_TYPE.PALACE);
  }, 1000);
};

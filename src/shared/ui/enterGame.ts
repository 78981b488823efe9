import { clock } from '../../engine/clock';
import { lockWait, unlockWait } from '../../foundation/flow';
import { ScriptTimer } from '../../foundation/ScriptTimer';
import { close, open, statics } from '../../foundation/views';
import { GameServerData } from '../../state/GameServerData';
import { PointRedData } from '../../state/PointRedData';

/** Nobody waits longer at the login for what the hub shows. */
const longestWait = 5000;

/** The hub takes the place of the login screens, once all of it can be seen. */
export const showEnterGameView = (): void => {
  let isWaiting = true;
  const enter = (): void => {
    if (!isWaiting) return;
    isWaiting = false;
    ScriptTimer.clearTimeout(limit);
    unlockWait();
    close('LyLogin');
    close('LyLoginCreateRole');
    close('LyLoginNotice');
    open('LyMainPage');
  };
  const limit = ScriptTimer.setTimeout(enter, longestWait);
  lockWait();
  // In a frame of its own, while the pictures are on their way. Without red dots one can play; without the hub one can't.
  clock.callLater(() => PointRedData.getInstance().initPointTree(GameServerData.getInstance().getDynamicActivityParams()));
  const hub = statics('LyMainPage');
  if (hub?.prepare) hub.prepare(enter);
  else enter();
};

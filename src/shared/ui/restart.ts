/*
 * Ends the running game and starts it again, either directly or from the button of a message box.
 * Where `machine.tumo` exists, the platform does the restart and nothing is torn down here.
 * Elsewhere data, timers, sound, views and tweens are cleared at once, and the display root and
 * the host follow after a short wait.
 */
import { clock } from '../../engine/clock';
import { host } from '../../engine/stage';
import { GTween } from '../../engine/tween';
import { AudioManager } from '../../foundation/AudioManager';
import { above } from '../../foundation/above';
import { showSysBox } from '../../foundation/flow';
import { guide } from '../../foundation/guide';
import { machine } from '../../foundation/platform/machine';
import { clear } from '../../foundation/platform/start';
import { ScriptTimer } from '../../foundation/ScriptTimer';
import { ViewDispatcher } from '../../foundation/ViewDispatcher';
import { GRoot } from '../../kit/GRoot';
import { GameServerData } from '../../state/GameServerData';
import { PointRedData } from '../../state/PointRedData';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import { StrVal } from '../../vocabulary/StrVal';
import { GameServer } from '../GameServer';
import { forgetPurchases } from './purchases';

let isRestarting = false;

/** The server has moved on, and this program can't follow it: a restart fetches the new one. */
export const offerUpdate = (): void => {
  const { STR106: contentText, STR107: okText } = StrVal.GAMESERVER;
  showSysBox({ style: LyMsgBox.STYLE_ONE, contentText, okText, callOk: restartGame });
};

/** Ends everything and starts the program afresh. */
export const restartGame = (): void => {
  if (machine.tumo) {
    machine.tumo.tumoRestartMiniProgram({ success: () => console.log('restart succ'), fail: () => console.log('restart fail') });
    return;
  }
  // A second call during the 100 ms wait ends here, so the teardown doesn't run twice.
  if (isRestarting) return;
  isRestarting = true;
  PointRedData.destroyInstance();
  GameServer.clear();
  ScriptTimer.clear();
  AudioManager.clear();
  guide.clear();
  ViewDispatcher.clear();
  GTween.clear();
  GameServerData.destroyInstance();
  GameServer.destroyInstance();
  forgetPurchases();
  clear();
  clock.setTimeout(() => {
    // Lowered before the last two calls, so that a throw in either doesn't block a later restart.
    isRestarting = false;
    GRoot.inst.dispose();
    host.restart();
  }, 100);
};

// Set when this module loads; from then on code that holds `above` can restart without importing
// it.
above.restartGame = restartGame;

/*
 * Restarts the program, either at once or after the player agrees in a box. Where `machine.tumo`
 * exists, the platform does it alone. Elsewhere the shared state, timers, sounds, views and tweens
 * are cleared first, and a moment later the root is disposed and the host restarted.
 */
import { clock } from '../../engine/clock';
import { host } from '../../engine/stage';
import { GTween } from '../../engine/tween';
import { GRoot } from '../../kit/GRoot';
import { GameServerData } from '../../state/GameServerData';
import { PointRedData } from '../../state/PointRedData';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import { StrVal } from '../../vocabulary/StrVal';
import { AudioManager } from '../AudioManager';
import { GameServer } from '../GameServer';
import { guide } from '../guide';
import { machine } from '../platform/machine';
import { clear } from '../platform/start';
import { ScriptTimer } from '../ScriptTimer';
import { ViewDispatcher } from '../ViewDispatcher';
import { showSysBox } from './flow';
import { forgetPurchases } from './purchases';

/**
 * True from the start of the teardown until its timer fires, so a second call meanwhile does
 * nothing.
 */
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
  // Runs on the engine's clock, because the timers of `ScriptTimer` were cleared above.
  clock.setTimeout(() => {
    // Reset before the host restarts, so that a later restart is possible if this module stays
    // loaded.
    isRestarting = false;
    GRoot.inst.dispose();
    host.restart();
  }, 100);
};

import { frame } from '../engine/frame';
import { canvas, host } from '../engine/stage';
import { showMsgTip } from '../foundation/flow';
import { init } from '../foundation/platform/start';
import { ResourceManager } from '../foundation/ResourceManager';
import { ViewDispatcher } from '../foundation/ViewDispatcher';
import { open, useViews, type ViewClasses } from '../foundation/views';
import { GameServer } from '../shared/GameServer';
import { offerUpdate } from '../shared/ui/restart';
import { FONT_NAME } from '../vocabulary/constants/resources';
import { StrVal } from '../vocabulary/StrVal';
import { LyLogo } from './LyLogo';
import { rest } from './rest';

/**
 * Starts the game on a stage that stands. Ends when the first screen is open;
 * throws what the player must be told when it can't come to that. What is not needed before the hub may come `later`.
 */
export const startGame = async (views: ViewClasses, later?: () => Promise<ViewClasses>): Promise<void> => {
  useViews(views);
  if (later) rest.readScreens = later;
  const errmsg = await init();
  if (errmsg !== undefined) throw new Error(errmsg);
  ResourceManager.loadAllFontTTF();
  await Promise.all([loadLogo(), ...[FONT_NAME.COMMON, `${FONT_NAME.COMMON}_Bold`].map(loadLetters)]);
  ViewDispatcher.init();
  listenToMachine();
  open('LyLogo');
  canvas.getChild('SplashSprite')?.destroy();
};

const listenToMachine = (): void => {
  frame.onWake(() => GameServer.checkLine());
  host.onBack = () => showMsgTip(StrVal.COMMON.STR601);
  host.onOutdated = () => {
    host.onOutdated = () => {};
    offerUpdate();
  };
};

const loadLogo = (): Promise<void> =>
  new Promise((resolve, reject) =>
    ResourceManager.loadUiPackage(
      failure => (failure === null ? resolve() : reject(new Error(`${LyLogo.resName}: ${failure}`))),
      LyLogo.resName,
      false,
    ),
  );

/** Texts can be written without it, only not as they are meant. */
const loadLetters = (name: string): Promise<void> => new Promise(resolve => ResourceManager.loadFontTTF(name, resolve, 'first'));

/*
 * Opens the stage, starts the frames and then the game, whose remaining views are loaded on
 * demand.
 */
import { firstViews } from '#generated/firstViews';
import { createBrowserHost } from './engine/browser';
import { runFrames } from './engine/browser/frames';
import { PixiScreen } from './engine/PixiScreen';
import { openStage } from './engine/stage';
import { startGame } from './start/startGame';

/** The whole game, in a browser's page. */
export const play = async (): Promise<void> => {
  openStage(createBrowserHost(), await PixiScreen.open());
  // Comes before the start, because the probe records requests and errors from its creation on and
  // would miss the first ones.
  if (new URLSearchParams(location.search).has('probe')) {
    const { Probe } = await import('./probe');
    Object.assign(globalThis, { player: new Probe() });
  }
  runFrames();
  await startGame(firstViews, async () => (await import('./views')).views);
};

import { createBrowserHost } from './engine/browser';
import { files } from './engine/browser/files';
import { runFrames } from './engine/browser/frames';
import { PixiScreen } from './engine/PixiScreen';
import { openStage } from './engine/stage';
import { startGame } from './foundation/startGame';
import { views } from './views';

/** Before the first screen there is nothing to show a message with but the page itself. */
const tellFailure = (error: unknown): void => {
  console.error(error);
  const retry = document.createElement('button');
  retry.textContent = '重试';
  retry.onclick = () => location.reload();
  const notice = document.createElement('div');
  notice.className = 'failure';
  notice.append(`游戏启动失败：${error instanceof Error ? error.message : error}`, retry);
  document.body.replaceChildren(notice);
};

// Under way while the screen is set up. What fails is fetched again by whoever needs it.
files.fetchAhead().catch(() => undefined);

try {
  openStage(createBrowserHost(), await PixiScreen.open());
  if (new URLSearchParams(location.search).has('probe')) {
    const { Probe } = await import('./probe');
    Object.assign(globalThis, { player: new Probe() });
  }
  runFrames();
  await startGame(views);
} catch (error) {
  tellFailure(error);
}

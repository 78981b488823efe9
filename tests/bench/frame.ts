/** A busy frame through the game's nodes against bare PixiJS, and a still one. Script time only. */
import { openBrowser, openPage } from '../browser/page';
import { tell } from './tell';

const browser = await openBrowser();
try {
  const page = await openPage(browser, 'tests/bench/frame/page.ts', {}, { width: 75, height: 133, density: 1 });
  // The page sets measure itself, maybe after its load has ended, so calling it at once could
  // fail.
  await page.waitForFunction('globalThis.measure');
  // A round to warm up, whose times are dropped.
  await page.evaluate('measure(100)');
  const { bare, nodes, still } = await page.evaluate<Record<string, number>>('measure(400)');
  // bare and nodes are divided by, so 0 is refused as well; still is only a numerator and may be
  // 0.
  if (!bare || !nodes || still === undefined) throw new Error('The page measured nothing.');
  const tellRatio = (what: string, ratio: number, most: number, times: string): void =>
    tell(what, ratio, most, `${ratio.toFixed(2)} ×`, times);
  // At most a quarter more time than bare PixiJS is allowed.
  tellRatio('a busy frame against bare PixiJS', nodes / bare, 1.25, `${nodes.toFixed(2)} ms against ${bare.toFixed(2)} ms`);
  tellRatio('the same scene standing still, against moving', still / nodes, 0.1, `${still.toFixed(2)} ms`);
} finally {
  await browser.close();
}

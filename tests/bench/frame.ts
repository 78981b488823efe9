/** A busy frame through the game's nodes against bare PixiJS, and a still one. Script time only. */
import { openBrowser, openPage } from '../browser/page';

const browser = await openBrowser();
try {
  const page = await openPage(browser, 'tests/bench/frame/page.ts', {}, { width: 75, height: 133, density: 1 });
  await page.waitForFunction('globalThis.measure');
  await page.evaluate('measure(100)');
  const { bare, nodes, still } = await page.evaluate<Record<string, number>>('measure(400)');
  if (!bare || !nodes || still === undefined) throw new Error('The page measured nothing.');
  console.log(`frame, moving: ${(nodes / bare).toFixed(2)} × bare PixiJS (${nodes.toFixed(2)} ms against ${bare.toFixed(2)} ms)`);
  console.log(`frame, still: ${(still / nodes).toFixed(3)} × the moving one (${still.toFixed(3)} ms)`);
} finally {
  await browser.close();
}

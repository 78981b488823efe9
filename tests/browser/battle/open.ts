import type { Browser, Page } from 'playwright-core';
import { openPage } from '../page';

/** The page of `scene.ts` with everything that the build made. */
export const openBattlePage = async (browser: Browser, size: { readonly width: number; readonly height: number }): Promise<Page> => {
  const page = await openPage(browser, 'tests/browser/battle/scene.ts', {}, { ...size, density: 1 });
  await page.waitForFunction('globalThis.battle');
  return page;
};

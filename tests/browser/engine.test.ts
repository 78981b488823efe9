import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openBrowser, openPage } from './page';

const fonts = 'node_modules/@expo-google-fonts';
let browser: Browser;
let page: Page;

beforeAll(async () => {
  browser = await openBrowser();
  page = await openPage(browser, 'tests/browser/engine/scene.ts', {
    '/Sans.ttf': `${fonts}/noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf`,
    '/Sans_Bold.ttf': `${fonts}/noto-sans-sc/700Bold/NotoSansSC_700Bold.ttf`,
    '/Brush.ttf': `${fonts}/ma-shan-zheng/400Regular/MaShanZheng_400Regular.ttf`,
  });
  await page.waitForFunction('globalThis.scene?.ready');
});
afterAll(() => browser?.close());

test('shot', async () => {
  await page.screenshot({ path: '/tmp/engine/shot.png' });
  expect(1).toBe(1);
});

import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startServer, timeToLogin, until } from './game';
import { openBrowser } from './page';

let browser: Browser;
let server: Awaited<ReturnType<typeof startServer>>;

beforeAll(async () => {
  server = await startServer();
  browser = await openBrowser();
});
afterAll(async () => {
  await browser?.close();
  server?.stop();
});

/** A phone of 2021 that lies on its side, with a notch, in a browser that forbids every kind of storage. */
const openOldPhone = async (): Promise<Page> => {
  const context = await browser.newContext({ viewport: { width: 640, height: 360 }, deviceScaleFactor: 2, hasTouch: true, isMobile: true });
  context.setDefaultTimeout(0);
  await context.addInitScript(() => {
    for (const name of ['toSorted', 'toReversed', 'with', 'findLast', 'findLastIndex']) Reflect.deleteProperty(Array.prototype, name);
    Reflect.deleteProperty(CanvasRenderingContext2D.prototype, 'roundRect');
    const refuse = (): never => {
      throw new DOMException('denied', 'SecurityError');
    };
    for (const name of ['localStorage', 'sessionStorage']) Object.defineProperty(globalThis, name, { get: refuse });
    IDBFactory.prototype.open = refuse;
  });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 0, bottom: 20, left: 48, right: 48 } });
  await page.goto(`${server.address}?probe`);
  return page;
};

test('an old phone starts the game, keeps it when the back key is hit, and gets its picture back', async () => {
  const page = await openOldPhone();
  await timeToLogin(page);
  // It warns that a guest's role will be forgotten.
  await until(page, 'LyMsgBox');
  await page.setViewportSize({ width: 360, height: 640 });
  // 48 pixels are 100 units of the design; a layer may reach into a third of them.
  expect(await page.evaluate(() => player.box('LyLogin.btn_sign').y)).toBeGreaterThan(70);

  await page.touchscreen.tap(180, 20);
  await page.evaluate(() => history.back());
  await until(page, 'FmMsgTip');

  const isNew = page.waitForEvent('domcontentloaded');
  await page.evaluate(() => void document.querySelector('canvas')?.getContext('webgl2')?.getExtension('WEBGL_lose_context')?.loseContext());
  await isNew;
  await timeToLogin(page);
});

import { spawn } from 'node:child_process';
import type { Browser, Page } from 'playwright-core';
import type { Probe } from '../../src/probe';

declare global {
  /** In a page that was opened with `?probe`. */
  var player: Probe;
}

/** Runs the server as `npm start` does, on a free port, with the client that was built last. */
export const startServer = async (): Promise<{ readonly address: string; stop(): void }> => {
  const server = spawn(process.execPath, ['tools/run.mjs', 'server/main.ts', '--debug', '--seed', '1'], {
    env: { ...process.env, PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  let said = '';
  for await (const words of server.stdout) {
    said += words;
    const [address] = /http:\/\/\S+/.exec(said) ?? [];
    if (address) return { address, stop: () => void server.kill() };
  }
  throw new Error(`the server ended at once: ${said}`);
};

/** A phone's empty browser. Errors of the page are told here. It waits for as long as the test may take. */
export const openPhone = async (browser: Browser, height = 667): Promise<Page> => {
  const context = await browser.newContext({ viewport: { width: 375, height }, deviceScaleFactor: 2, hasTouch: true });
  context.setDefaultTimeout(0);
  const page = await context.newPage();
  page.on('pageerror', error => console.error('page:', error));
  return page;
};

/** Opens the game on a phone. */
export const openGame = async (browser: Browser, address: string, height?: number): Promise<Page> => {
  const page = await openPhone(browser, height);
  await page.goto(`${address}?probe`);
  return page;
};

/** What the logo takes for itself, in milliseconds, and what may come on top until the login can be used. */
export const logoTime = 1300;
export const mostBeside = 1500;

/** Milliseconds from the opening of the page until the player is logged in and nothing is locked. */
export const timeToLogin = async (page: Page): Promise<number> => {
  const time = await page.waitForFunction(() => {
    const { player } = globalThis;
    const isReady = player?.views().includes('LyLogin') && player.text('btn_sign') === '切换账号' && !player.views().includes('FmWait');
    return isReady && performance.now();
  });
  return Number(await time.jsonValue());
};

/** Taps once the part can be reached. */
export const tap = (page: Page, path: string) =>
  page.waitForFunction(part => {
    try {
      player.tap(part);
      return true;
    } catch {
      return false;
    }
  }, path);
export const until = (page: Page, view: Parameters<typeof player.until>[0]) =>
  page.waitForFunction(name => player.views().includes(name), view);

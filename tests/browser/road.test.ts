/*
 * Walks the road from the first start to the hub, scrolls the server list by finger, and measures
 * how soon the login can be used. All tests share one server process and one browser, both started
 * beforehand. Each test opens the game in a context of its own and closes that at its end, so no
 * stored data passes from one test to the next.
 */
import { mkdirSync } from 'node:fs';
import { availableParallelism, loadavg } from 'node:os';
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { logoTime, mostBeside, openGame, startServer, tap, timeToLogin, until } from './game';
import { openBrowser } from './page';

let browser: Browser;
let server: Awaited<ReturnType<typeof startServer>>;

beforeAll(async () => {
  mkdirSync('build/pictures', { recursive: true });
  server = await startServer();
  browser = await openBrowser();
});
afterAll(async () => {
  // Either may be undefined here if the start before the tests failed.
  await browser?.close();
  server?.stop();
});

test('from the first start to the hub', async () => {
  const page = await openGame(browser, server.address);
  /** After the opening movements, as a player comes to see it. */
  const keep = async (name: string) => {
    await page.waitForTimeout(700);
    await page.screenshot({ path: `build/pictures/road-${name}.png` });
  };
  // The probe may not be there yet while the page loads, hence the question mark.
  await page.waitForFunction(() => globalThis.player?.views().includes('LyLogo'));
  await keep('1-logo');
  await timeToLogin(page);
  await until(page, 'LyLoginNotice');
  await keep('2-news');
  await tap(page, 'btn_ok');
  await tap(page, 'btn_server');
  await until(page, 'LyLoginServerList');
  await keep('3-servers');
  await tap(page, 'LyLoginServerList.btn_close');
  await tap(page, 'btn_login');
  await until(page, 'LyMsgBox');
  await keep('4-agreement');
  await tap(page, 'btn_confirm');
  await keep('5-login');
  await tap(page, 'btn_login');
  await until(page, 'LyMainPage');
  await keep('6-hub');
  expect(await page.evaluate(() => player.sent().slice(0, 2))).toEqual(['entergame', 'createcharcter']);
  expect(await page.evaluate(() => player.errors())).toEqual([]);

  // The same account, in another window.
  const other = await page.context().newPage();
  // Both windows belong to one context and share its storage. openGame would have made a new
  // context with empty storage.
  await other.goto(`${server.address}?probe`);
  await timeToLogin(other);
  await tap(other, 'btn_ok');
  await tap(other, 'btn_login');
  // The message is awaited in the first window, which the login in the second one has pushed out.
  await until(page, 'FmMsgBox');
  await page.bringToFront();
  await keep('7-elsewhere');
  await tap(page, 'btn_ok');
  await page.waitForFunction(() => globalThis.player?.views().includes('LyLogo'));
  await page.context().close();
});

test('a finger scrolls a long list, and chooses what it taps', async () => {
  const page = await openGame(browser, server.address);
  await timeToLogin(page);
  await tap(page, 'btn_ok');
  const servers = Array.from({ length: 300 }, (_, index) => ({
    serverId: index + 1,
    name: `第${index + 1}渡`,
    url: '',
    status: 2 + (index % 3),
  }));
  // The list is a JSON string inside the JSON answer, so it is encoded twice. The route has to
  // stand before btn_server is tapped.
  const data = JSON.stringify({ servers, total: 300, players: [], token: '', recommendId: 0 });
  await page.route('**/getLoginGameServer', route => route.fulfill({ json: { errorcode: 0, data } }));
  await tap(page, 'btn_server');
  await until(page, 'LyLoginServerList');
  await page.waitForTimeout(700);
  const { x, y } = await page.evaluate(() => player.place('list_server'));
  // The page shows two units of the design in each of its own.
  await page.mouse.move(x / 2, y / 2);
  await page.mouse.down();
  // Moves in ten small steps, as a finger would, 150 pixels up, which are 300 units of the design.
  await page.mouse.move(x / 2, y / 2 - 150, { steps: 10 });
  await page.mouse.up();
  await page.waitForTimeout(1500);
  await page.screenshot({ path: 'build/pictures/road-8-list.png' });
  // The drag must not count as a choice, since choosing a server closes this view, as the click
  // below does.
  expect(await page.evaluate(() => player.views())).toContain('LyLoginServerList');
  expect(await page.evaluate(() => player.sees('list_server[0]'))).toBe(false);
  await page.mouse.click(x / 2, y / 2);
  await page.waitForFunction(() => !player.views().includes('LyLoginServerList'));
  // Any server from 200 to 299 will do, so the exact row where the list comes to rest does not
  // matter.
  expect(await page.evaluate(() => player.text('btn_server'))).toMatch(/^第2\d\d渡$/);
  await page.context().close();
});

/** How long something takes says nothing while others keep the machine busy. */
const isOverloaded = () => (loadavg()[0] ?? 0) > 2 * availableParallelism();

// Decided once, when the tests are collected. With 8 processors, a load above 16 leaves this test
// out.
test.skipIf(isOverloaded())('the login can soon be used', async () => {
  const page = await openGame(browser, server.address);
  await timeToLogin(page);
  // The first opening is not counted, only three reloads. The fastest has to stay below 1300 + 2 *
  // 1500 = 4300 ms, so one slow round does no harm.
  const times: number[] = [];
  for (let round = 0; round < 3; round++) {
    await page.reload();
    times.push(await timeToLogin(page));
  }
  // The exact figure is kept by the bench; here other tests may be at work.
  expect(Math.min(...times) - logoTime).toBeLessThan(2 * mostBeside);
  await page.context().close();
});

import { mkdirSync } from 'node:fs';
import { expect, test } from 'vitest';
import { openGame, startServer, timeToLogin } from './game';
import { openBrowser } from './page';

test('a newcomer fishes, compares the catch and wears it', async () => {
  mkdirSync('build/pictures', { recursive: true });
  const server = await startServer();
  const browser = await openBrowser();
  try {
    const page = await openGame(browser, server.address);
    const keep = (name: string) => page.screenshot({ path: `build/pictures/fishing-${name}.png` });
    await timeToLogin(page);
    for (const part of ['btn_ok', 'btn_login', 'btn_confirm', 'btn_login']) await page.evaluate(name => player.tap(name), part);
    await page.evaluate(() => player.until('LyMainPage'));
    await page.waitForTimeout(1500);
    await keep('1-hub');
    const power = Number(await page.evaluate(() => player.text('LyMainPage.label_combatPower')));
    await page.evaluate(() => player.tap('btn_operate'));
    await page.waitForFunction(() => player.sees('img_equip0'));
    await keep('2-catch');
    await page.evaluate(() => player.until('LyAttachEquip'));
    await page.waitForTimeout(1000);
    await keep('3-compare');
    await page.evaluate(() => player.tap('btn_attach1'));
    await page.waitForFunction(before => Number(player.text('LyMainPage.label_combatPower')) > before, power);
    await keep('4-worn');
    expect(await page.evaluate(() => player.errors())).toEqual([]);
  } finally {
    await browser.close();
    server.stop();
  }
});

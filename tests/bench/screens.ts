/** How long the page stands still when a screen opens for the first time, on a phone four times as slow as this machine. */
import type { Page } from 'playwright-core';
import { openPhone, tap, timeToLogin, until } from '../browser/game';
import { openBrowser } from '../browser/page';
import { openServer } from '../browser/server';
import { makeKnown } from '../play/known';
import * as backend from '../play/server';
import { tell } from './tell';

declare global {
  /** Milliseconds of every task that held the page up. */
  var tasks: number[];
}

const most = 150;
const rounds = 3;
const doors = {
  btn_pet: 'LyPet',
  btn_theurgy: 'LyTheurgy',
  btn_mount: 'LyMount',
  btn_treasure: 'LyMagicWeapon',
  btn_clan: 'LyClanJoin',
  btn_adventure: 'LyStage',
} as const;

/** The longest task while a screen opens, and its pictures come. */
const open = async (page: Page, button: string, view: (typeof doors)[keyof typeof doors]): Promise<number> => {
  await page.evaluate(() => void tasks.splice(0));
  await tap(page, button);
  await until(page, view);
  await page.waitForTimeout(1500);
  const longest = await page.evaluate(() => Math.max(0, ...tasks));
  await page.waitForFunction(name => {
    for (const part of ['btn_close', 'btn_close1', 'btn_back'])
      try {
        player.tap(`${name}.${part}`);
      } catch {}
    return !player.views().includes(name);
  }, view);
  return longest;
};

const browser = await openBrowser();
const times = new Map<string, number[]>(Object.values(doors).map(view => [view, []]));
try {
  for (let round = 0; round < rounds; round++) {
    const { server, address, stop } = await openServer();
    const page = await openPhone(browser);
    await page.addInitScript(() => {
      globalThis.tasks = [];
      new PerformanceObserver(list => tasks.push(...list.getEntries().map(({ duration }) => duration))).observe({ type: 'longtask' });
    });
    await page.goto(`${address}?probe`);
    await timeToLogin(page);
    makeKnown(backend, server, { level: 60, allSystems: true, dressed: true });
    for (const part of ['btn_ok', 'btn_login', 'btn_confirm', 'btn_login']) await tap(page, part);
    await until(page, 'LyMainPage');
    await page.waitForTimeout(4000);
    const session = await page.context().newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    for (const [button, view] of Object.entries(doors)) times.get(view)?.push(await open(page, button, view));
    await page.context().close();
    await stop();
  }
  // The best of several: a busy machine is not a slow game.
  const best = [...times].map(([view, all]) => [view, Math.min(...all)] as const).sort((a, b) => b[1] - a[1]);
  const longest = best[0]?.[1] ?? 0;
  tell('the longest task when a screen opens first', longest, most, `${longest} ms`, best.map(one => one.join(' ')).join(', '));
} finally {
  await browser.close();
}

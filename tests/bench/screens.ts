/**
 * How long the page stands still when a screen opens for the first time, on a phone four times as slow as this machine. Counted is the
 * processor's own time, which others who work on this machine don't lengthen.
 */
import type { Browser, Page } from 'playwright-core';
import { openPhone, tap, timeToLogin, until } from '../browser/game';
import { openBrowser } from '../browser/page';
import { openServer } from '../browser/server';
import { makeKnown } from '../play/known';
import * as backend from '../play/server';
import { tell } from './tell';

interface TraceEvent {
  readonly name: string;
  readonly pid: number;
  readonly tid: number;
  /** What the task has taken of the processor, in microseconds. */
  readonly tdur?: number;
  readonly args: { readonly name?: string };
}

const slowness = 4;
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

/** The longest task of the page's main thread while something happens there. */
const longestTask = async (browser: Browser, page: Page, act: () => Promise<unknown>): Promise<number> => {
  await browser.startTracing(page, { categories: ['toplevel'] });
  await act();
  const { traceEvents }: { readonly traceEvents: readonly TraceEvent[] } = JSON.parse((await browser.stopTracing()).toString());
  const threadOf = ({ pid, tid }: TraceEvent) => `${pid} ${tid}`;
  const main = new Set(traceEvents.filter(({ args }) => args.name === 'CrRendererMain').map(threadOf));
  return Math.max(...traceEvents.map(event => (main.has(threadOf(event)) ? ((event.tdur ?? 0) / 1000) * slowness : 0)));
};

/** The longest task while a screen opens, and its pictures come. */
const open = async (browser: Browser, page: Page, button: string, view: (typeof doors)[keyof typeof doors]): Promise<number> => {
  const longest = await longestTask(browser, page, async () => {
    await tap(page, button);
    await until(page, view);
    await page.waitForTimeout(1500);
  });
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
    await page.goto(`${address}?probe`);
    await timeToLogin(page);
    makeKnown(backend, server, { level: 60, allSystems: true, dressed: true });
    for (const part of ['btn_ok', 'btn_login', 'btn_confirm', 'btn_login']) await tap(page, part);
    await until(page, 'LyMainPage');
    await page.waitForTimeout(4000);
    for (const [button, view] of Object.entries(doors)) times.get(view)?.push(await open(browser, page, button, view));
    await page.context().close();
    await stop();
  }
  // The best of several: a busy machine is not a slow game.
  const best = [...times].map(([view, all]) => [view, Math.min(...all)] as const).sort((a, b) => b[1] - a[1]);
  const longest = best[0]?.[1] ?? 0;
  tell(
    'the longest task when a screen opens first',
    longest,
    most,
    `${longest.toFixed(0)} ms`,
    best.map(([view, time]) => `${view} ${time.toFixed(0)}`).join(', '),
  );
} finally {
  await browser.close();
}

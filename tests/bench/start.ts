/** From the opened page to a login that can be used: everything fetched before, over a phone's line, and on a weak phone, there on to the hub. */
import type { Page } from 'playwright-core';
import { logoTime, mostBeside, openGame, openPhone, startServer, tap, timeToLogin } from '../browser/game';
import { openBrowser } from '../browser/page';
import { tell } from './tell';

const rounds = 5;
const visits = 3;
/** Megabits a second, milliseconds there and back, and how many times slower than this machine. */
const usual = { speed: 10, latency: 60, rate: 1 };
const weak = { speed: 4, latency: 100, rate: 4 };
const mostFirst = 4000;
const mostMegabytes = 4;
/** The next visit may take 3000, and 300 more that the test library takes for itself: it loads its own program and writes down all that comes. */
const mostWeak = { first: 7000, hub: 4000, next: 3300 };
/** What a newcomer needs for the news. */
const reading = 3000;

/** The best of several: a busy machine is not a slow game. */
const best = (values: readonly number[]): number => Math.min(...values);
const inMs = (values: readonly number[]): string => values.map(Math.round).join(', ');

/** Slows the page and its line down. Answers how many megabytes have come over it since it was last asked. */
const slowDown = async (page: Page, { speed, latency, rate }: typeof usual): Promise<() => number> => {
  const session = await page.context().newCDPSession(page);
  let bytes = 0;
  session.on('Network.loadingFinished', ({ encodedDataLength }) => {
    bytes += encodedDataLength;
  });
  // Whatever comes would be written down here too: a weak phone takes a quarter of a second for the game's largest file alone.
  await session.send('Network.enable', { maxTotalBufferSize: 0, maxResourceBufferSize: 0 });
  const throughput = (speed * 1_000_000) / 8;
  const line = { offline: false, latency, downloadThroughput: throughput, uploadThroughput: throughput };
  await session.send('Network.emulateNetworkConditions', line);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
  return () => {
    const megabytes = bytes / 1_000_000;
    bytes = 0;
    return megabytes;
  };
};

/** Milliseconds from a newcomer's "enter" until the hub stands there alone. */
const timeToHub = async (page: Page): Promise<number> => {
  await page.waitForTimeout(reading);
  for (const part of ['btn_ok', 'btn_login', 'btn_confirm']) await tap(page, part);
  const begun = performance.now();
  await tap(page, 'btn_login');
  await page.waitForFunction(() => player.views().includes('LyMainPage') && !player.views().includes('LyLogin'));
  return performance.now() - begun;
};

const server = await startServer();
const browser = await openBrowser();
try {
  const page = await openGame(browser, server.address);
  await timeToLogin(page);
  const times: number[] = [];
  for (let round = 0; round < rounds; round++) {
    await page.reload();
    times.push((await timeToLogin(page)) - logoTime);
  }
  tell('from the page to the login', best(times), mostBeside, `${best(times).toFixed(0)} ms beside the logo`, inMs(times));
  await page.context().close();

  const first: number[] = [];
  const loaded: number[] = [];
  const next: number[] = [];
  for (let visit = 0; visit < visits; visit++) {
    const phone = await openPhone(browser);
    const megabytes = await slowDown(phone, usual);
    await phone.goto(`${server.address}?probe`);
    first.push(await timeToLogin(phone));
    loaded.push(megabytes());
    await phone.reload();
    next.push((await timeToLogin(phone)) - logoTime);
    await phone.context().close();
  }
  tell("first visit over a phone's line", best(first), mostFirst, `${best(first).toFixed(0)} ms, logo and all`, inMs(first));
  tell('  loaded by then', best(loaded), mostMegabytes, `${best(loaded).toFixed(1)} MB`);
  tell('  next visit', best(next), mostBeside, `${best(next).toFixed(0)} ms beside the logo`, inMs(next));

  const slow: Record<keyof typeof mostWeak, number[]> = { first: [], hub: [], next: [] };
  for (let visit = 0; visit < visits; visit++) {
    const phone = await openPhone(browser);
    await slowDown(phone, weak);
    await phone.goto(`${server.address}?probe`);
    slow.first.push(await timeToLogin(phone));
    slow.hub.push(await timeToHub(phone));
    // A page of its own: a reload would also count how long the one before takes to go.
    const again = await phone.context().newPage();
    await phone.close();
    await slowDown(again, weak);
    await again.goto(`${server.address}?probe`);
    slow.next.push(await timeToLogin(again));
    await again.context().close();
  }
  const tellWeak = (what: string, of: keyof typeof mostWeak) =>
    tell(what, best(slow[of]), mostWeak[of], `${best(slow[of]).toFixed(0)} ms`, inMs(slow[of]));
  tellWeak('first visit on a weak phone', 'first');
  tellWeak('  from "enter" to the hub', 'hub');
  tellWeak('  next visit', 'next');
} finally {
  await browser.close();
  server.stop();
}

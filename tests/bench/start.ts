/** From the opened page to a login that can be used: everything fetched before, and over a phone's line. */
import type { Page } from 'playwright-core';
import { logoTime, mostBeside, openGame, openPhone, startServer, timeToLogin } from '../browser/game';
import { openBrowser } from '../browser/page';
import { tell } from './tell';

const rounds = 5;
const visits = 3;
/** 10 Mbit/s, and 60 ms there and back. */
const line = { offline: false, latency: 60, downloadThroughput: 10_000_000 / 8, uploadThroughput: 10_000_000 / 8 };
const mostFirst = 4000;
const mostMegabytes = 4;

const middle = (values: readonly number[]): number => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;
const inMs = (values: readonly number[]): string => values.map(Math.round).join(', ');

/** Slows the page's line down. Answers how many megabytes have come over it since it was last asked. */
const slowDown = async (page: Page): Promise<() => number> => {
  const session = await page.context().newCDPSession(page);
  let bytes = 0;
  session.on('Network.loadingFinished', ({ encodedDataLength }) => {
    bytes += encodedDataLength;
  });
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', line);
  return () => {
    const megabytes = bytes / 1_000_000;
    bytes = 0;
    return megabytes;
  };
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
  tell('from the page to the login', middle(times), mostBeside, `${middle(times).toFixed(0)} ms beside the logo`, inMs(times));
  await page.context().close();

  const first: number[] = [];
  const loaded: number[] = [];
  const next: number[] = [];
  for (let visit = 0; visit < visits; visit++) {
    const phone = await openPhone(browser);
    const megabytes = await slowDown(phone);
    await phone.goto(`${server.address}?probe`);
    first.push(await timeToLogin(phone));
    loaded.push(megabytes());
    await phone.reload();
    next.push((await timeToLogin(phone)) - logoTime);
    await phone.context().close();
  }
  tell("first visit over a phone's line", middle(first), mostFirst, `${middle(first).toFixed(0)} ms, logo and all`, inMs(first));
  tell('  loaded by then', middle(loaded), mostMegabytes, `${middle(loaded).toFixed(1)} MB`);
  tell('  next visit', middle(next), mostBeside, `${middle(next).toFixed(0)} ms beside the logo`, inMs(next));
} finally {
  await browser.close();
  server.stop();
}

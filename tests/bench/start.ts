/** From the opened page to a login that can be used, everything fetched before. */
import { logoTime, mostBeside, openGame, startServer, timeToLogin } from '../browser/game';
import { openBrowser } from '../browser/page';
import { tell } from './tell';

const rounds = 5;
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
  const middle = times.sort((a, b) => a - b)[Math.floor(rounds / 2)] ?? 0;
  tell('from the page to the login', middle, mostBeside, `${middle.toFixed(0)} ms beside the logo`, times.map(Math.round).join(', '));
} finally {
  await browser.close();
  server.stop();
}

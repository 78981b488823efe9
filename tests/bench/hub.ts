/** The hub at rest, frame by frame, the clock turned by hand. Script time only. */
import { startServer, timeToLogin } from '../browser/game';
import { openBrowser } from '../browser/page';
import { tell } from './tell';

declare global {
  /** Runs so many frames; answers how long each took, the shortest first. */
  var measure: (frames: number) => Promise<number[]>;
}

const most = 1;
const server = await startServer();
const browser = await openBrowser();
try {
  // Hardly any pixels: what the software renderer does is not the script's.
  const page = await (await browser.newContext({ viewport: { width: 75, height: 133 } })).newPage();
  await page.addInitScript(() => {
    const now = performance.now.bind(performance);
    const schedule = requestAnimationFrame.bind(window);
    let next: FrameRequestCallback | undefined;
    let isHeld = false;
    globalThis.requestAnimationFrame = call => {
      next = call;
      return isHeld ? 0 : schedule(call);
    };
    globalThis.measure = async frames => {
      isHeld = true;
      await new Promise(schedule);
      let time = now();
      performance.now = () => time;
      const gl = document.querySelector('canvas')?.getContext('webgl2');
      const times = Array.from({ length: frames }, () => {
        // The graphics side catches up first, or it would stop the script in the middle of a frame.
        gl?.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
        time += 1000 / 60;
        const start = now();
        next?.(time);
        return now() - start;
      });
      return times.sort((a, b) => a - b);
    };
  });
  await page.goto(`${server.address}?probe`);
  await timeToLogin(page);
  for (const part of ['btn_ok', 'btn_login', 'btn_confirm', 'btn_login']) await page.evaluate(name => player.tap(name), part);
  await page.evaluate(() => player.until('LyMainPage'));
  await page.waitForTimeout(2000);
  await page.evaluate(() => measure(120));
  const times = await page.evaluate(() => measure(900));
  const at = (share: number): number => times[Math.floor(times.length * share)] ?? 0;
  const mean = times.reduce((sum, time) => sum + time, 0) / times.length;
  const others = `usually ${at(0.5).toFixed(2)}, 19 of 20 below ${at(0.95).toFixed(2)}`;
  tell('the hub at rest', mean, most, `${mean.toFixed(2)} ms a frame`, others);
} finally {
  await browser.close();
  server.stop();
}

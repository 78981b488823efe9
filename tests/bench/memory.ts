/** What the page holds after an hour through all views, and after another one. */
import { existsSync, readFileSync } from 'node:fs';
import { tablesWith } from '../../server/testing';
import { openTarget, type Target } from '../browser/memory/target';
import { bundle, openBrowser } from '../browser/page';
import { openServer } from '../browser/server';
import { makeKnown } from '../play/known';
import { allFestivals, rich } from '../play/rich';
import * as backend from '../play/server';
import { tell } from './tell';

const most = 300;
const mostGrowth = 10;
/** In less time more would be counted: each package lets go of one sheet of pictures in five seconds. */
const hour = 3_600_000;
const megabyte = 1_000_000;

const server = await openServer({ tables: tablesWith(allFestivals()) });
const browser = await openBrowser();
const system = await browser.newBrowserCDPSession();

/** What the largest renderer process has for itself, where the machine tells it. */
const processBytes = async (): Promise<number> => {
  const { processInfo } = await system.send('SystemInfo.getProcessInfo');
  const own = (id: number) => 1024 * Number(/Private_Dirty: +(\d+)/.exec(readFileSync(`/proc/${id}/smaps_rollup`, 'utf8'))?.[1]);
  return existsSync('/proc/self/smaps_rollup')
    ? Math.max(...processInfo.flatMap(({ type, id }) => (type === 'renderer' ? own(id) : [])))
    : 0;
};

/** In megabytes: what the page takes, and what of it is known by name. */
const measure = async ({ send, evaluate }: Target) => {
  for (let time = 0; time < 3; time++) await send('HeapProfiler.collectGarbage');
  const { usedSize, embedderHeapUsedSize, backingStorageSize } = await send('Runtime.getHeapUsage');
  const parts = {
    script: Number(usedSize) + Number(embedderHeapUsedSize) + Number(backingStorageSize),
    sound: await evaluate<number>('game.soundBytes()'),
    pictures: await evaluate<number>('game.pictureBytes()'),
  };
  const known = parts.script + parts.sound;
  const all = (Math.max(known, await processBytes()) + parts.pictures) / megabyte;
  return { all, parts: Object.entries(parts).map(([what, bytes]) => `${what} ${(bytes / megabyte).toFixed(0)}`) };
};

try {
  // Nothing but the few words that the server has for a wrong address.
  const page = await openTarget(browser, `${server.address}nothing`);
  const { send, evaluate } = page;
  await send('Emulation.setDeviceMetricsOverride', { width: 375, height: 667, deviceScaleFactor: 2, mobile: false });
  await evaluate('document.body.replaceChildren(); document.body.style.margin = 0');
  const program = await bundle('tests/browser/memory/scene.ts', { minify: true });
  await evaluate(`import(URL.createObjectURL(new Blob([${JSON.stringify(program)}], { type: 'text/javascript' }))).then(() => 0)`);
  await evaluate("game.until('LyLoginNotice').then(() => game.run(3000))");
  makeKnown(backend, server.server, rich);
  for (const part of ['btn_ok', 'btn_login', 'btn_confirm', 'btn_login']) await evaluate(`player.tap('${part}'); game.run(500)`);
  await evaluate("game.until('LyMainPage').then(() => game.run(60000))");
  const begun = await measure(page);
  await evaluate(`game.visitAll(${hour})`);
  const first = await measure(page);
  await evaluate(`game.visitAll(${hour})`);
  const second = await measure(page);
  const inMb = (value: number) => `${value.toFixed(0)} MB`;
  tell(
    'the page after an hour through all views',
    first.all,
    most,
    inMb(first.all),
    `${first.parts.join(', ')}; before ${inMb(begun.all)}`,
  );
  tell('  grown by another hour', second.all - first.all, mostGrowth, inMb(second.all - first.all), second.parts.join(', '));
} finally {
  await browser.close();
  await server.stop();
}

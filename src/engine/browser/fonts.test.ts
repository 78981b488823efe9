/*
 * Follows a font through both ways of loading: first by its address, then as bytes that the game
 * fetches itself. The stubbed `FontFace` notes what each face is made of, an address or a length
 * in bytes, and those notes show which way was taken and how often.
 */
import { readFileSync } from 'node:fs';
import { afterEach, expect, test, vi } from 'vitest';
import { registerFont } from './fonts';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** A browser that can not fetch its first font, and what fonts are made of there. */
const openBrowser = () => {
  const sources: unknown[] = [];
  const fonts = Object.assign(new EventTarget(), { add() {}, delete() {} });
  vi.stubGlobal('document', { fonts });
  vi.stubGlobal(
    'FontFace',
    class {
      constructor(_family: string, source: string | ArrayBuffer) {
        sources.push(typeof source === 'string' ? source.replace(/-\w+(?=\.)/, '') : source.byteLength);
      }
      load = async () => {
        // The face is noted before it loads, so only the first one made fails.
        if (sources.length === 1) throw new DOMException('A network error occurred.', 'NetworkError');
      };
    },
  );
  vi.stubGlobal('fetch', async (address: string) => new Response(readFileSync(address.replace('assets', 'build/served'))));
  return sources;
};
const file = 'font/HarmonyOS_Sans_Condensed_Regular.woff2';

test('a font that the browser could not fetch is fetched by the game', async () => {
  const sources = openBrowser();
  await registerFont('Sans', file);
  expect(sources).toEqual([`url(assets/${file})`, readFileSync(`build/assets/${file}`).length]);
});

test('letters that the line has kept back come once it is there again', async () => {
  const sources = openBrowser();
  const { fetch } = globalThis;
  vi.stubGlobal('fetch', (address: string) =>
    address.includes('font') ? Promise.reject(new TypeError('Failed to fetch')) : fetch(address),
  );
  vi.useFakeTimers();
  // The expectation is attached before the clock moves, or the rejection would come unhandled.
  const first = expect(registerFont('Sans', file)).rejects.toThrow('Failed to fetch');
  // The retries pause 300 + 1000 + 3000 = 4300 ms before giving up. The next attempt is due 5000
  // ms later, at 9300, and the second advance reaches 9500.
  await vi.advanceTimersByTimeAsync(4500);
  await first;
  vi.stubGlobal('fetch', fetch);
  expect(sources).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(5000);
  expect(sources).toHaveLength(2);
});

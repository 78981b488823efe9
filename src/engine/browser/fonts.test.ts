import { readFileSync } from 'node:fs';
import { expect, test, vi } from 'vitest';
import { registerFont } from './fonts';

test('a font that the browser could not fetch is fetched by the game', async () => {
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
        if (sources.length === 1) throw new DOMException('A network error occurred.', 'NetworkError');
      };
    },
  );
  vi.stubGlobal('fetch', async (address: string) => new Response(readFileSync(address.replace('assets', 'build/served'))));
  const file = 'font/HarmonyOS_Sans_Condensed_Regular.woff2';
  await registerFont('Sans', file);
  expect(sources).toEqual([`url(assets/${file})`, readFileSync(`build/assets/${file}`).length]);
  vi.unstubAllGlobals();
});

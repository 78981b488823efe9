import { type BuildOptions, build } from 'esbuild';
import { type Browser, chromium, type Page } from 'playwright-core';

/** Starts the browser that `npm test` found. WebGL runs in software, so no graphics card is needed. */
export const openBrowser = (): Promise<Browser> =>
  chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: ['--no-sandbox', '--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist'],
  });

const origin = 'https://page.test';
/** Only a page that shares nothing gets a clock finer than a tenth of a millisecond. */
const isolated = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };

const emptyPage = '<!doctype html><meta charset="utf-8"><body style="margin:0;background:#000">';

/** One module of ours, bundled on the fly. */
export const bundle = async (entry: string, options: BuildOptions = { sourcemap: 'inline' }): Promise<string> => {
  const result = await build({ entryPoints: [entry], bundle: true, format: 'esm', target: 'es2022', ...options, write: false });
  return result.outputFiles[0]?.text ?? '';
};

/** An empty page that runs one module of ours, bundled on the fly. It may fetch `files`, by path, and the built assets. */
export const openPage = async (
  browser: Browser,
  entry: string,
  files: Readonly<Record<string, string>> = {},
  options: { readonly width?: number; readonly height?: number; readonly density?: number } = {},
): Promise<Page> => {
  const { width = 375, height = 667, density = 2 } = options;
  const program = await bundle(entry);
  const context = await browser.newContext({ viewport: { width, height }, deviceScaleFactor: density, hasTouch: true });
  context.setDefaultTimeout(0);
  const page = await context.newPage();
  page.on('pageerror', error => console.error('page:', error));
  page.on('console', message => {
    if (message.type() === 'error' || message.type() === 'warning') console.error('page:', message.text());
  });
  await page.route(`${origin}/**`, route => {
    const path = new URL(route.request().url()).pathname;
    const file = path.startsWith('/assets/') ? path.replace('/assets', 'build/served') : files[path];
    if (path === '/') return route.fulfill({ headers: isolated, contentType: 'text/html', body: emptyPage });
    if (path === '/main.js') return route.fulfill({ contentType: 'text/javascript; charset=utf-8', body: program });
    return file === undefined ? route.fulfill({ status: 404 }) : route.fulfill({ path: file });
  });
  await page.goto(`${origin}/`);
  await page.addScriptTag({ type: 'module', url: '/main.js' });
  return page;
};

/** The colours that a viewer sees at these places of the page, in its own pixels, as `#rrggbb`. */
export const colorsAt = async (page: Page, places: readonly (readonly [number, number])[]): Promise<string[]> => {
  const picture = (await page.screenshot()).toString('base64');
  return page.evaluate(
    async ([data, points]) => {
      const bitmap = await createImageBitmap(await (await fetch(`data:image/png;base64,${data}`)).blob());
      const context = new OffscreenCanvas(bitmap.width, bitmap.height).getContext('2d', { willReadFrequently: true });
      context?.drawImage(bitmap, 0, 0);
      return points.map(([x, y]) => {
        const bytes = context?.getImageData(x * devicePixelRatio, y * devicePixelRatio, 1, 1).data ?? [];
        return `#${[...bytes.slice(0, 3)].map(part => part.toString(16).padStart(2, '0')).join('')}`;
      });
    },
    [picture, places] as const,
  );
};

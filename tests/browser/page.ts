import { build } from 'esbuild';
import { type Browser, chromium, type Page } from 'playwright-core';

/** Starts the browser that `npm test` found. WebGL runs in software, so no graphics card is needed. */
export const openBrowser = (): Promise<Browser> =>
  chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: ['--no-sandbox', '--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist'],
  });

const origin = 'https://page.test';

/** An empty page that runs one module of ours, bundled on the fly. `files` are what it may fetch, by path. */
export const openPage = async (
  browser: Browser,
  entry: string,
  files: Readonly<Record<string, string>> = {},
  options: { readonly width?: number; readonly height?: number; readonly density?: number } = {},
): Promise<Page> => {
  const { width = 375, height = 667, density = 2 } = options;
  const bundle = await build({ entryPoints: [entry], bundle: true, write: false, format: 'esm', target: 'es2022', sourcemap: 'inline' });
  const context = await browser.newContext({ viewport: { width, height }, deviceScaleFactor: density, hasTouch: true });
  const page = await context.newPage();
  page.on('pageerror', error => console.error('page:', error));
  page.on('console', message => {
    if (message.type() === 'error' || message.type() === 'warning') console.error('page:', message.text());
  });
  await page.route(`${origin}/**`, route => {
    const path = new URL(route.request().url()).pathname;
    const file = files[path];
    if (path === '/')
      return route.fulfill({
        contentType: 'text/html',
        body: '<!doctype html><meta charset="utf-8"><body style="margin:0;background:#000">',
      });
    if (path === '/main.js')
      return route.fulfill({ contentType: 'text/javascript; charset=utf-8', body: bundle.outputFiles[0]?.text ?? '' });
    return file === undefined ? route.fulfill({ status: 404 }) : route.fulfill({ path: file });
  });
  await page.goto(`${origin}/`);
  await page.addScriptTag({ type: 'module', url: '/main.js' });
  return page;
};

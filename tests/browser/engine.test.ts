/*
 * Draws the engine's test scene in a real browser and compares its pixels, touches, typed text and
 * clock with fixed values. One page is opened before the first test and shared by all, so they
 * depend on their order: whoever changes the window's size puts it back, and the touches that the
 * scene notes add up from test to test. Colours are looked up at places of the design and compared
 * by the name of each place, so a failure says what is missing. The last test leaves the page
 * hidden and without animation frames, so a test that needs either must come before it.
 */
import { mkdirSync } from 'node:fs';
import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { colorsAt, openBrowser, openPage } from './page';

const fonts = 'node_modules/@expo-google-fonts';
const pictures = 'build/pictures';
let browser: Browser;
let page: Page;

beforeAll(async () => {
  mkdirSync(pictures, { recursive: true });
  browser = await openBrowser();
  // A screen half as wide as the design, with twice the pixels.
  page = await openPage(browser, 'tests/browser/engine/scene.ts', {
    '/Sans.ttf': `${fonts}/noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf`,
    '/Sans_Bold.ttf': `${fonts}/noto-sans-sc/700Bold/NotoSansSC_700Bold.ttf`,
    '/Cut.woff2': 'build/assets/font/HarmonyOS_Sans_Condensed_Regular.woff2',
    '/Brush.ttf': `${fonts}/ma-shan-zheng/400Regular/MaShanZheng_400Regular.ttf`,
  });
  await page.waitForFunction('globalThis.scene?.ready');
});
afterAll(() => browser?.close());

const paper = '#d8e4dc';
const cream = '#f6ead0';
const [red, green, blue, yellow] = ['#e03030', '#30c040', '#3050e0', '#f0d030'];

/** Places of the design and what must be seen there. */
const seen: readonly (readonly [string, number, number, string | undefined])[] = [
  ['the middle of a picture with borders', 670, 560, cream],
  ['its border, as wide as in the file', 34, 300, '#8a5a2b'],
  ['outside its round corner', 33, 33, paper],
  ['a picture', 80, 360, red],
  ['the same, tinted red', 230 - 70, 400, '#302870'],
  ['the same, grey', 240, 360, '#656057'],
  ['the same, mirrored', 400, 360, green],
  ['a tile', 640, 360, red],
  ['the last tile, cut', 675, 440, green],
  ['a picture below a grey, half clear node', 160, 530, '#eee2cc'],
  ['a round shape', 400, 490, '#2a7a5a'],
  ['outside its corner', 303, 443, cream],
  ['a list row', 300, 700, '#f0e0c0'],
  ['above the cut of the list', 200, 635, paper],
  ['below the cut of the list', 200, 865, paper],
  ['through the hole in the shade', 460, 710, red],
  ['the shade beside it', 400, 650, '#414542'],
  ['outside the shade', 380, 650, paper],
  ['the border that was cut off a picture', 70, 910, '#ffffff'],
  ['what is left of it', 180, 1020, yellow],
  ['a picture within a text', 160, 310, blue],
  ['a picture from a file', 260, 910, red],
];
/**
 * Design units become page pixels at half the size: 670, 560 is looked at in 335, 280.
 */
const places = seen.map(([, x, y]) => [x / 2, y / 2] as const);
/**
 * The keys keep the order of `seen`, so `Object.values` lines up with `places` when the turned
 * phone is tested.
 */
const expected = Object.fromEntries(seen.map(([what, , , color]) => [what, color]));
const look = async () => {
  const colors = await colorsAt(page, places);
  return Object.fromEntries(seen.map(([what], index) => [what, colors[index]]));
};

/** The page hears of it with its next frame. */
const resize = async (width: number, height: number): Promise<void> => {
  // The listener is there before the size changes, or the event could be missed. The closing 0
  // keeps `evaluate` from waiting for the promise, which cannot be fulfilled until the next line
  // has run.
  await page.evaluate(`scene.resized = new Promise(done => addEventListener('resize', done, { once: true })); 0`);
  await page.setViewportSize({ width, height });
  await page.evaluate('scene.resized.then(() => 0)');
};

test('everything that a node can show is seen in its place', async () => {
  await page.screenshot({ path: `${pictures}/engine.png` });
  expect(await look()).toEqual(expected);
});

test('a sign that no font has is seen as a box: nobody has an empty name', async () => {
  await page.evaluate(`scene.addFont('Cut', 'url(/Cut.woff2)')`);
  const isSeen = await page.evaluate(() => {
    const context = new OffscreenCanvas(60, 60).getContext('2d');
    if (!context) return false;
    context.font = '40px "Cut", sans-serif';
    // The newest of the rare Chinese characters.
    context.fillText('\u{323AF}', 10, 45);
    return context.getImageData(0, 0, 60, 60).data.some(part => part > 0);
  });
  expect(isSeen).toBe(true);
});

test('the picture comes back after the graphics card was lost', async () => {
  await page.evaluate(async () => {
    // The extension is fetched while the context lives, for a lost one hands out none.
    const context = document.querySelector('canvas')?.getContext('webgl2')?.getExtension('WEBGL_lose_context');
    context?.loseContext();
    await new Promise(resolve => setTimeout(resolve, 100));
    context?.restoreContext();
    await new Promise(resolve => setTimeout(resolve, 100));
  });
  await page.evaluate('scene.frame.step()');
  expect(await look()).toEqual(expected);
});

test('a turned phone shows the game in the middle, whole and sharp, and finds the fingers', async () => {
  await resize(1000, 667);
  await page.evaluate('scene.frame.step()');
  // The height stays 667, so the scale stays one half and the game is 375 wide. 312.5 pixels are
  // left over on either side, and each place only moves by that.
  const left = (1000 - 375) / 2;
  expect(await colorsAt(page, [...places.map(([x, y]) => [x + left, y] as const), [left - 2, 300]])).toEqual([
    ...Object.values(expected),
    '#000000',
  ]);
  // 100 pixels into the game are 200 in the design. The finger then leaves the game to the left
  // and is still followed, to -50 * 2 = -100.
  await page.mouse.move(left + 100, 200);
  await page.mouse.down();
  await page.mouse.move(left - 50, 200);
  await page.mouse.up();
  expect(await page.evaluate('scene.touches')).toEqual(['begin 200 400', 'move -100 400', 'end -100 400']);
  await resize(375, 667);
  await page.evaluate('scene.frame.step()');
  expect(await look()).toEqual(expected);
});

test('a field is typed into in its place, and a touch beside it ends it', async () => {
  await page.evaluate(`
    scene.heard = [];
    scene.screen.edit({
      place: { x: 100, y: 1100, width: 300, height: 60 }, text: '剑', font: 'Sans', size: 28, color: 0x3a2a1a,
      maxLength: 4, password: false, multiline: false, align: 'left',
      onChange: text => scene.heard.push(text), onEnd: text => scene.heard.push('end ' + text),
    });
  `);
  expect(await page.locator('input').boundingBox()).toEqual({ x: 50, y: 550, width: 150, height: 30 });
  // One sign is there and four are allowed, so a, b and c fit; d, e and f change nothing and are
  // not reported.
  await page.keyboard.type('abcdef');
  await page.mouse.click(300, 100);
  expect(await page.locator('input').count()).toBe(0);
  expect(await page.evaluate('scene.heard')).toEqual(['剑a', '剑ab', '剑abc', 'end 剑abc']);
});

test('a keyboard that takes half of the window ends no typing, and the field stays above it', async () => {
  const whole = await page.locator('canvas').boundingBox();
  await page.evaluate(`scene.screen.edit({
    place: { x: 100, y: 1100, width: 300, height: 60 }, text: '', font: 'Sans', size: 28, color: 0, maxLength: 0,
    password: false, multiline: false, align: 'left', onChange() {}, onEnd: text => { scene.heard = [text]; },
  })`);
  await resize(375, 360);
  await page.keyboard.type('ab');
  // At full height the field would end at 580, below the window's 360. It moves up by 220, until
  // its lower edge meets the window's.
  expect(await page.locator('input').boundingBox()).toEqual({ x: 50, y: 330, width: 150, height: 30 });
  // The tap that ends the typing puts the keyboard away, and means what lay below it.
  await page.mouse.move(100, 200);
  // The game is still moved up by 220 when the finger comes down, so 200 means (200 + 220) * 2 =
  // 840. The window grows before the finger lifts, yet the end has to carry the same place.
  await page.mouse.down();
  await resize(375, 667);
  await page.mouse.up();
  expect(await page.evaluate('[...scene.heard, ...scene.touches.slice(-2)]')).toEqual(['ab', 'begin 200 840', 'end 200 840']);
  expect(await page.locator('canvas').boundingBox()).toEqual(whole);
});

test('the game goes on while nobody looks at the page: a worker turns its clock', async () => {
  const hidden = (is: boolean) => `
    Object.defineProperty(document, 'hidden', { value: ${is}, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));`;
  // With `requestAnimationFrame` made idle, no frame of the page can turn the clock.
  await page.evaluate(`scene.runFrames(); ${hidden(true)} requestAnimationFrame = () => 0;`);
  const before = await page.evaluate<number>('scene.clock.now');
  await page.waitForTimeout(1000);
  const after = await page.evaluate<number>('scene.clock.now');
  // About a second must pass: less than 800 would be a clock that lags, and one turned twice would
  // come near 2000.
  expect(after - before).toBeGreaterThan(800);
  expect(after - before).toBeLessThan(1300);
});

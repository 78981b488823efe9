/*
 * Tests the loading of assets against real files in a temporary folder, with a headless host and a
 * screen that notes what is released. The tests share one cache, one list of errors and the memory
 * of paths already warned about, so what one of them loads is still there for the next.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { type Asset, type AssetKind, assets } from './assets';
import { frame } from './frame';
import { HeadlessScreen } from './HeadlessScreen';
import { createHeadlessHost } from './headless';
import { openStage } from './stage';

const folder = mkdtempSync(join(tmpdir(), 'assets-'));
const screen = new HeadlessScreen();
const errors: unknown[] = [];
const pixel = Buffer.from('iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAAC0lEQVR4nGNgAAIAAAUAAXpeqz8AAAAASUVORK5CYII=', 'base64');

beforeAll(async () => {
  // Broken and Cut hold the same text, but one is read as json and fails in parsing, the other as
  // a table and fails for its missing brace. Torn ends with a brace, so it loads as a table and
  // fails only when read.
  const files: Record<string, string | Uint8Array> = {
    'data/Items.json': '{"item":[1]}',
    'data/Broken.json': '{"item":',
    'data/Cut.json': '{"item":',
    'data/Torn.json': '{"item":[1}',
    'ui/Pack.json': '{}',
    'ui/Pack_0.png': pixel,
    'spine/fox/fox.json': '{"name":"fox"}',
    'spine/fox/fox.png': pixel,
  };
  for (const [name, content] of Object.entries({ ...files, 'index.json': JSON.stringify(Object.keys(files)) })) {
    mkdirSync(dirname(join(folder, name)), { recursive: true });
    writeFileSync(join(folder, name), content);
  }
  // The stage comes first, since opening the assets reads index.json through its host.
  openStage(createHeadlessHost({ assets: folder, onError: error => errors.push(error) }), screen);
  await assets.open();
});
afterAll(() => rmSync(folder, { recursive: true }));
afterEach(() => vi.restoreAllMocks());

/** Turns frames until the answer is there. */
const load = async <K extends AssetKind>(path: string, kind: K): Promise<Asset<K> | undefined> => {
  // A list tells an answer of undefined from no answer yet.
  const answers: (Asset<K> | undefined)[] = [];
  assets.load(path, kind, asset => answers.push(asset));
  await vi.waitFor(() => {
    // Answers are handed out at the start of a frame, and no frame turns here by itself.
    frame.step();
    expect(answers).toHaveLength(1);
  });
  return answers[0];
};

test('a path leads to what is in its file, or files', async () => {
  expect((await load('data/Items', 'json'))?.json).toEqual({ item: [1] });
  expect((await load('ui/Pack_0', 'texture'))?.texture).toMatchObject({ file: 'ui/Pack_0.png', width: 1, height: 1 });
  expect(await load('spine/fox/fox', 'skeleton')).toMatchObject({ skeleton: { name: 'fox' }, texture: { file: 'spine/fox/fox.png' } });
  expect((await load('data/Items', 'table'))?.read()).toEqual({ item: [1] });
  expect(assets.list('data')).toEqual(['data/Items', 'data/Broken', 'data/Cut', 'data/Torn']);
});

test('what is missing or broken is named once and answered with nothing', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect(await load('data/Nowhere', 'json')).toBeUndefined();
  expect(await load('data/Nowhere', 'json')).toBeUndefined();
  expect(await load('data/Broken', 'json')).toBeUndefined();
  expect(await load('data/Cut', 'table')).toBeUndefined();
  // Twenty characters reach just into the reason, so the test does not hang on the whole wording
  // of the parser's message.
  const named = ['Asset data/Nowhere: ', 'Asset data/Broken: U', 'Asset data/Cut: its '];
  expect(warn.mock.calls.map(([text]) => String(text).slice(0, 20))).toEqual(named);
  const torn = await load('data/Torn', 'table');
  // The bytes are dropped only after a successful parse, so a second read throws again.
  for (let time = 0; time < 2; time++) expect(() => torn?.read()).toThrow('Asset data/Torn: ');
});

test('an asset is shared until its last holder lets go, then read anew', async () => {
  const [first, second] = await Promise.all([load('ui/Pack_0', 'texture'), load('ui/Pack_0', 'texture')]);
  expect(first).toBeDefined();
  expect(second).toBe(first);
  // Loading takes no hold. The count goes to 2 and back to 1, so the next load finds the same
  // asset; then it drops to 0 and frees the texture. The last decRef finds 0 and does nothing,
  // hence a single release.
  first?.addRef();
  first?.addRef();
  first?.decRef();
  expect(await load('ui/Pack_0', 'texture')).toBe(first);
  first?.decRef();
  first?.decRef();
  expect(screen.released).toEqual(['ui/Pack_0.png']);
  expect(await load('ui/Pack_0', 'texture')).not.toBe(first);
});

test('a waiting callback that throws does not keep the answer from the next', async () => {
  errors.length = 0;
  // Both loads wait for the same reading, and the callback that throws is the first in line.
  assets.load('ui/Pack', 'json', () => {
    throw new Error('broken screen');
  });
  expect(await load('ui/Pack', 'json')).toBeDefined();
  expect(errors).toEqual([new Error('broken screen')]);
});

/*
 * Checks how resources are loaded, answered and let go again, on a stage that is started anew
 * before the tests. Answers land in a `heard` array, and because they may come only at the start
 * of a later frame, the tests run frames by hand until the expected number is there. The last two
 * tests move the clock on before they ask for a release, since age decides what may go.
 */
import { beforeEach, expect, test } from 'vitest';
import { assets } from '../engine/assets';
import { frame } from '../engine/frame';
import { GLoader } from '../kit/GLoader';
import { UIPackage } from '../kit/UIPackage';
import { loadAll, ResourceManager } from './ResourceManager';
import { startStage } from './testing';

beforeEach(async () => {
  startStage();
  await assets.open();
});

/**
 * Each poll runs 20 ms of frames and counts again, because files are read asynchronously while the
 * answers come inside frames. `count` is the total since the array was made, so the second wait of
 * a test asks for 2.
 */
const answers = (heard: readonly unknown[], count: number) =>
  expect
    .poll(() => {
      frame.run(20);
      return heard.length;
    })
    .toBe(count);

test('a figure that nobody has drawn is answered with one that can do everything', async () => {
  const heard: string[] = [];
  ResourceManager.loadSpine(({ skeleton }) => heard.push(skeleton.name), 'yg_nobody');
  await answers(heard, 1);
  expect(heard).toEqual(['yg_nobody']);
});

test.each([
  { when: 'at once', name: 'LyMail', lazy: false, answer: 'load res fail' },
  { when: 'when it is first needed', name: 'LyPet', lazy: true, answer: null },
])('a package that is none is told of $when, and read anew', async ({ name, lazy, answer }) => {
  const errors: unknown[] = [];
  const { host } = startStage({ onError: error => errors.push(error) });
  const { readAsset } = host;
  await assets.open();
  // `{}` parses as JSON but is no package, so the file arrives and only adding the package fails.
  host.readAsset = async file => (file.endsWith('.json') ? new TextEncoder().encode('{}') : readAsset(file));
  const heard: (string | null)[] = [];
  ResourceManager.loadUiPackage(failure => heard.push(failure), name, lazy);
  await answers(heard, 1);
  // For the lazy package this call reads the document and so reports the error; the other was
  // reported while loading. Both end at one error.
  UIPackage.getByName(name);
  expect(errors).toHaveLength(1);
  host.readAsset = readAsset;
  ResourceManager.loadUiPackage(failure => heard.push(failure), name, lazy);
  await answers(heard, 2);
  expect([heard, UIPackage.getByName(name)?.name, errors.length]).toEqual([[answer, null], name, 1]);
});

test('who stumbles over a file keeps it from nobody else', async () => {
  const heard: string[] = [];
  const load = (who: string) =>
    ResourceManager.getResourceAsync(
      () => {
        heard.push(who);
        throw new Error('of the caller');
      },
      'data/Items',
      'json',
    );
  load('first');
  load('second');
  await answers(heard, 2);
  // A throwing callback must not spoil later requests for the same path either.
  load('third');
  await answers(heard, 3);
});

test('a sheet of pictures that was fetched ahead is let go when nobody shows it', async () => {
  const heard: unknown[] = [];
  ResourceManager.loadUiPackage(failure => heard.push(failure), 'CCommon', true);
  await answers(heard, 1);
  const [sheet = ''] = UIPackage.atlasesOf(['CCommon']);
  loadAll([{ path: sheet, kind: 'texture' }], isWhole => heard.push(isWhole));
  await answers(heard, 2);
  expect(ResourceManager.getCacheResource(sheet)).toBeDefined();
  frame.run(5000);
  ResourceManager.releaseFguiAssetTex2D(5000);
  expect(ResourceManager.getCacheResource(sheet)).toBeUndefined();
});

test('a picture that was shown a moment ago is still there', async () => {
  const heard: unknown[] = [];
  const url = 'ui://LyMount/art/scene_stableYard';
  ResourceManager.loadUiPackage(failure => heard.push(failure), 'LyMount', true);
  await answers(heard, 1);
  ResourceManager.loadPicture(() => heard.push(url), url);
  await answers(heard, 2);
  const loader = new GLoader();
  loader.url = url;
  const sheet = loader._contentItem?.file ?? '';
  frame.run(10_000);
  loader.url = '';
  const isThereAfter = (ms: number) => {
    frame.run(ms);
    ResourceManager.releaseFguiAssetTex2D(5000);
    return ResourceManager.getCacheResource(sheet) !== undefined;
  };
  // The two entries run in order, so their times add up: 4000 ms after hiding is below the limit
  // of 5000, 6000 ms is above it. The 10000 ms on show don't count.
  expect([isThereAfter(4000), isThereAfter(2000)]).toEqual([true, false]);
});

/*
 * Checks how pictures follow their atlas from placeholder to loaded to released, what a large
 * loader draws while nothing is loaded, and how a missing component fails. The tests drive
 * `UIPackage` through its static `findAsset` and a package's `onLoadFromPackage`, then read the
 * result from the loader's node. Those static fields are shared by all packages, so a test that
 * depends on what is loaded sets `findAsset` itself before it shows a picture.
 */
import { expect, test } from 'vitest';
import { frame } from '../engine/frame';
import { GLoader } from './GLoader';
import type { PackageItem } from './PackageItem';
import { at, pack, part, stage } from './testing';
import { type LoadedFile, UIPackage } from './UIPackage';

/**
 * The `source` key has to be there even though it is null: `UIPackage` asks `'source' in
 * atlas.asset` before it takes the texture an atlas already holds, and looks for `file` and
 * `width` in the same way.
 */
const texture = (path: string): LoadedFile => ({
  kind: 'texture',
  texture: { file: `${path}.png`, width: 64, height: 64, source: null },
});

test('pictures wait for a delayed atlas, appear when it comes, and ask again when it was released', () => {
  const { root } = stage();
  const loaded = new Map<string, LoadedFile>();
  UIPackage.findAsset = path => loaded.get(path);
  UIPackage.tempTexFile = 'proto/empty';
  loaded.set('proto/empty', texture('proto/empty'));
  const own = pack({}, { atlases: ['ui/Test_0'], images: { sword: { atlas: 0, area: [0, 0, 40, 20], size: [40, 20] } } });
  const waiting: (() => void)[] = [];
  // Plays the part of a slow asset cache: nothing is loaded until the stored function runs. Inside
  // it the order counts. The file must be findable before `reloadItemAsset` attaches it, and the
  // item must have left the placeholder before `done`, which draws only when `isUseTemp` is false.
  own.onLoadFromPackage = (done, item) => {
    waiting.push(() => {
      loaded.set('ui/Test_0', texture('ui/Test_0'));
      own.reloadItemAsset(item);
      done(item);
    });
  };
  const loader = new GLoader();
  loader.setSize(100, 100);
  root.addChild(loader);
  // Gives y and width of whatever has content, on the loader's own node or directly below it, so
  // an empty list means that nothing is drawn.
  const drawn = (): unknown => [loader.node, ...loader.node.children].flatMap(node => (node.content ? [[node.y, node.content.width]] : []));
  loader.url = 'ui://Test/sword';
  const item: PackageItem | null = loader._contentItem;
  // The placeholder is found, so the item has an asset, yet the loader draws none of it; `file`
  // already names the real atlas.
  expect([item?.isUseTemp, item?.file, drawn()]).toEqual([true, 'ui/Test_0', []]);
  // `splice(0)` empties the list while it hands out the calls, so a later `waiting.length` counts
  // new requests only.
  for (const come of waiting.splice(0)) come();
  // The 40 by 20 picture grows by 2.5 to 100 by 50 in the 100 by 100 loader, which leaves (100 -
  // 50) / 2 = 25 above it.
  expect([item?.isUseTemp, drawn()]).toEqual([false, [[25, 100]]]);

  // A pop-up that was kept aside while its atlas went.
  root.removeChild(loader);
  loaded.delete('ui/Test_0');
  // The atlas is among these items and has to be cleared as well: with its texture still attached,
  // the sword would be cut from it again and no request would be made.
  for (const each of own.items) own.removeItemAsset(each);
  frame.step();
  // `removeItemAsset` puts the new request off with `callLater` and then until the loader is on
  // the stage. Hence the step before counting: off the stage the loader must still ask for
  // nothing, and hanging it back in is what fills `waiting` again.
  expect([drawn(), waiting.length]).toEqual([[], 0]);
  root.addChild(loader);
  for (const come of waiting.splice(0)) come();
  expect(drawn()).toEqual([[25, 100]]);

  loader.url = 'ui://Test/no such';
  // An unknown address leaves no item behind, and the loader must also have left the `showers` of
  // the sword, or that item would go on redrawing it.
  expect([loader._contentItem, drawn(), item?.showers.size]).toEqual([null, [], 0]);
});

test('until the ground of a screen has come, nothing below it shows through', () => {
  stage();
  // With no atlas and no placeholder to be found, the item keeps a null asset and stays marked as
  // temporary.
  UIPackage.findAsset = () => undefined;
  pack({}, { atlases: ['ui/Test_0'], images: { lake: { atlas: 0, area: [0, 0, 40, 20], size: [40, 20] } } });
  const ground = new GLoader();
  ground.fit = 'cover';
  ground.setSize(750, 1514);
  ground.url = 'ui://Test/lake';
  expect(ground.node.content).toMatchObject({ kind: 'shape', width: 750, height: 1514, alpha: 1 });
  // A view on the sheet of a pop-up.
  ground.setSize(646, 300);
  // The address and `fit` are unchanged; the smaller size alone has to take the shape away again.
  expect(ground.node.content).toBeNull();
});

test('only the creation of an unknown component throws; one missing inside another costs only itself', () => {
  const { errors } = stage();
  pack({
    'word_rising star': part(),
    view: part([
      { ...at('lost', 0, 0, 10, 10), kind: 'component', url: 'ui://Test/none' },
      { ...at('there', 0, 0, 10, 10), kind: 'shape', color: 0 },
    ]),
  });
  expect(() => UIPackage.createObject('Test', 'none')).toThrow('none');
  // The name holds an underscore and a space, and both must survive the splitting of the address.
  expect(UIPackage.createFromUrl('ui://Test/word_rising star').width).toBe(200);
  expect(UIPackage.createObject('Test', 'view').getChild('there')?.width).toBe(10);
  // The one error belongs to `lost`. The creation that threw above adds none, and `there` is built
  // although its neighbour failed.
  expect(errors).toHaveLength(1);
});

/*
 * Measures how long the model takes with a bag of 5,000 stacks and holds both times under a limit
 * in milliseconds. The stage and the table rows are set up once, at load. The test then enters the
 * game, and the push works on the bag that the last entry left, so the two steps cannot change
 * places.
 */
import { expect, test } from 'vitest';
import { HeadlessScreen } from '../../engine/HeadlessScreen';
import { createHeadlessHost } from '../../engine/headless';
import { openStage } from '../../engine/stage';
import { GameServerData } from '../GameServerData';
import { LocaleData } from '../LocaleData';
import { PointRedData } from '../PointRedData';
import { newPlayer } from './newPlayer.testing';

openStage(createHeadlessHost(), new HeadlessScreen());
const rows = Array.from({ length: 2000 }, (_, index) => ({ id: String(100_001 + index), subType: '1' }));
LocaleData.attach(() => ({ _root: [{ _item: rows }] }));

/** Milliseconds of the best of some tries: a busy machine is not a slow game. */
const best = (work: () => void): number =>
  Math.min(
    ...Array.from({ length: 20 }, () => {
      const begun = performance.now();
      work();
      return performance.now() - begun;
    }),
  );

test('a bag of 5,000 stacks slows down neither the entry nor a push', () => {
  const model = GameServerData.getInstance();
  // protoId wraps after 2,000 so that every stack has a row: index 1999 gives 102000, index 2000
  // is back at 100001.
  const items = Array.from({ length: 5000 }, (_, index) => ({ id: index + 1, protoId: 100_001 + (index % 2000), count: 3 }));
  const entry = best(() => {
    model.on_entergame({ errorcode: 0, info: { ...newPlayer(), items }, time: 1 });
    PointRedData.getInstance().initPointTree(model.getDynamicActivityParams());
  });
  const push = best(() => model.env_itemInserts({ itemInserts: [{ itemid: 4999, addCount: 1 }], source: 0 }));
  expect(entry).toBeLessThan(50);
  expect(push).toBeLessThan(1);
});

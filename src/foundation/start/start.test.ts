import { beforeEach, expect, test } from 'vitest';
import { startServer } from '../../../server/testing';
import { frame } from '../../engine/frame';
import { HeadlessScreen } from '../../engine/HeadlessScreen';
import { createHeadlessHost } from '../../engine/headless';
import { openStage } from '../../engine/stage';
import { views } from '../../views';
import { startGame } from '../startGame';
import { ViewDispatcher } from '../ViewDispatcher';

test('first start', async () => {
  const { clock, network } = startServer();
  const errors: unknown[] = [];
  const host = createHeadlessHost({ ...network, now: () => clock.now(), onError: error => errors.push(error) });
  openStage(host, new HeadlessScreen());
  let failed: unknown;
  startGame(views).catch(error => {
    failed = error;
  });
  for (let ms = 0; ms < 6000; ms += 20) {
    clock.turn(20);
    frame.step(20);
    await new Promise(resolve => setImmediate(resolve));
    if (ms % 1000 === 0) console.log(ms, ViewDispatcher.getViews().map(view => view.getViewCtor()).join(' '));
  }
  console.log(failed, errors);
});

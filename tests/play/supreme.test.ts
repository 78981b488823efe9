import { expect, test } from 'vitest';
import { enterHub } from './game';

test('the twentieth catch brings the first supreme treasure; laid into its case, it is found there again', async () => {
  const player = await enterHub({
    prepare({ info }) {
      info.goldFinger.forge = 19;
    },
  });
  player.tap('btn_operate');
  await player.until('LyAttachEquip');
  player.tap('btn_attach1');
  await player.until('LyGoldFingerSucc');
  await player.run(400);
  await player.picture('supreme-won');
  await player.run(2200);
  expect([player.text('LyGoldFingerSucc.label_desc'), player.sees('img_hand')]).toEqual(['拖动至宝到剑匣中', true]);
  await player.picture('supreme-hint');
  await player.drag('LyGoldFingerSucc.loader_spine_main', 0, 450);
  await player.run(100);
  await player.picture('supreme-short');
  expect([player.views().at(-1), player.sees('img_hand')]).toEqual(['LyGoldFingerSucc', false]);
  await player.drag('LyGoldFingerSucc.loader_spine_main', 0, 500);
  await player.picture('supreme-close-0');
  for (let i = 1; i < 8; i++) {
    await player.run(150);
    await player.picture(`supreme-close-${i}`);
  }
  await player.run(1500);
  await player.picture('supreme-guide');
  player.tap('btn_finger');
  await player.run(1500);
  await player.picture('supreme-draw');
  player.tap('btn_zhibao');
  await player.run(1500);
  await player.picture('supreme-case');
}, 60_000);

/*
 * Opens the tip of the first elite opponent from the stage view, reads the level in it and closes
 * it again.
 */
import { expect, test } from 'vitest';
import { enterHub } from './game';

test('the retainers of an opponent tell what they can do before the battle', async () => {
  const player = await enterHub({
    ...{ level: 60, allSystems: true },
    prepare({ info }) {
      // Far enough along for the elite list to have an opponent to tap.
      info.base.curStageLevel = 99;
    },
  });
  player.tap('btn_adventure');
  await player.until('LyStage');
  await player.run(1500);
  player.tap('list_elite[0].group_head.btn_frame');
  await player.until('LyEliteTips');
  await player.run(300);
  await player.picture('retainer-tip');
  expect(player.text('LyEliteTips.label_level')).toBe('1级');
  player.tap('LyEliteTips.btn_back');
  await player.run(300);
  expect(player.views().at(-1)).toBe('LyStage');
});

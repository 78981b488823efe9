/*
 * Plays the catching of supreme treasures from the hub: winning one, dragging it into its case,
 * drawing for the next and raising its level. The role is prepared just short of the event under
 * test, so that one or a few taps bring it about. Many pictures are taken on the way, some in
 * quick succession to follow a movement.
 */
import { expect, test } from 'vitest';
import { enterHub } from './game';

test('the twentieth catch brings the first supreme treasure; laid into its case, it is found there again', async () => {
  const player = await enterHub({
    prepare({ info }) {
      // With 19 catches behind it, the role's next one is the twentieth.
      info.goldFinger.forge = 19;
    },
  });
  player.tap('btn_operate');
  await player.until('LyAttachEquip');
  player.tap('btn_attach1');
  await player.until('LyGoldFingerSucc');
  for (let i = 0; i < 6; i++) {
    await player.run(100);
    await player.picture(`supreme-won-${i}`);
  }
  await player.run(2000);
  expect([player.text('LyGoldFingerSucc.label_desc'), player.sees('img_hand')]).toEqual(['拖动至宝到剑匣中', true]);
  await player.picture('supreme-hint');
  // A drag of 450 falls short: the window stays in front and only the pointing hand goes. The drag
  // of 500 further down is enough to lay the treasure into the case.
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

const compass = 120039;
const dust = 120040;
/**
 * Writes treasures as pairs: owning([1, 0], [2, 1]) gives id 1 at level 0 and id 2 at level 1.
 */
const owning = (...ids: readonly (readonly [id: number, level: number])[]) => ids.map(([id, level]) => ({ id, level }));

test('a full meter brings the next treasure; a star makes it better, and its place in the case invites to the next one', async () => {
  const player = await enterHub({
    items: { [compass]: 6, [dust]: 11 },
    prepare({ info }) {
      // The meter begins 50 below full, at 13,273. A draw adds 10, so five draws fill it exactly.
      // Six compasses last for these five and the single draw after them, and the next five lead
      // to LyGuideGetItem.
      Object.assign(info.goldFinger, { forge: 20, score: 13_323 - 50, ids: owning([1, 0]) });
    },
  });
  // Held from here to the end, so the later checks rely on the server changing this object in
  // place.
  const { goldFinger } = player.role.info;
  player.tap('btn_finger');
  await player.until('LyGoldFinger');
  await player.run(500);
  player.tap('btn_reward');
  await player.until('LyGoldFingerRate');
  await player.run(1000);
  await player.picture('supreme-rate');
  expect([player.text('LyGoldFingerRate.label_rate'), player.text('list_item[7].label_rate')]).toEqual([
    '获得概率 [color=#28B711]0.25%[/color]',
    '14.75%',
  ]);
  player.tap('LyGoldFingerRate.btn_close');
  await player.run(200);
  player.tap('btn_pump5');
  await player.until('LyItemReward');
  await player.run(1500);
  await player.picture('supreme-prizes');
  // A full meter alone brings nothing yet: there is still one treasure, and the next draw brings
  // the second.
  expect([goldFinger.score, goldFinger.ids.length]).toEqual([13_323, 1]);
  player.tap('LyItemReward.btn_back');
  await player.run(500);
  player.tap('btn_pump1');
  await player.until('LyGoldFingerSucc');
  await player.run(1000);
  expect(player.views()).not.toContain('LyItemReward');
  await player.drag('LyGoldFingerSucc.loader_spine_main', 0, 900);
  await player.until(() => !player.views().includes('LyGoldFingerSucc'));
  await player.run(500);
  await player.picture('supreme-next');
  // The meter keeps counting from where it was, 13,323 + 10 = 13,333, and only its goal moves on,
  // to 33,333.
  expect([player.text('label_right'), player.text('bar_progress.label_title')]).toEqual(['门客纷至沓来', '保底值：13333/33333']);
  player.tap('btn_pump5');
  await player.until('LyGuideGetItem');
  await player.run(500);
  await player.picture('supreme-missing');
  player.tap('LyGuideGetItem.btn_back');
  await player.run(500);
  player.tap('btn_zhibao');
  await player.run(500);
  player.tap('list_golds[0].group_item2');
  await player.until('LyGoldFingerLevel');
  await player.run(800);
  await player.picture('supreme-level');
  player.tap('LyGoldFingerLevel.btn_upgrade');
  await player.until('LyGoldFingerUpgrade');
  await player.run(800);
  await player.picture('supreme-upgrade');
  player.tap('btn_pump');
  await player.run(300);
  await player.picture('supreme-upgraded');
  // The star went to the new treasure alone; the first one stays at level 0.
  expect(goldFinger.ids).toEqual(owning([1, 0], [2, 1]));
}, 60_000);

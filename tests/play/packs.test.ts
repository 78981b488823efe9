/*
 * Follows the packs that are offered after a setback through a stretch of several hours. The
 * player loses a stage, buys the pack that appears, loses again without a new offer, and later
 * gets a different pack from a failed need in the draw view. Time passes by moving the server's
 * clock, so the steps depend on their order: each check builds on the packs and purchases before
 * it.
 */
import { expect, test } from 'vitest';
import { refreshRole } from '../../server/player/refresh';
import { enterHub, type Player } from './game';
import { closeReward } from './taps';

const hour = 3600;

/**
 * Pays in the open pack view and returns once the reward is closed, so the pack is on the screen
 * again afterwards.
 */
const buy = async (player: Player): Promise<void> => {
  player.tap('btn_pay');
  await player.until('LyMsgBox');
  player.tap('btn_confirm');
  await closeReward(player);
};

const loseStage = async (player: Player): Promise<void> => {
  player.tap('btn_adventure');
  await player.until('LyStage');
  await player.run(1000);
  player.tap('group_main.btn_battle');
  // A whole battle has to play out before its result, hence the long wait.
  await player.until('LyBattleResult', 120_000);
  await player.run(1500);
  player.tap('LyBattleResult.btn_back');
  await player.run(1500);
};

test('a lost stage brings a pack that makes stronger, once a day; later others come for what is missing', async () => {
  const player = await enterHub({
    ...{ allSystems: true, values: { chance: 100 } },
    prepare({ info }) {
      info.base.curStageLevel = 60;
    },
  });
  // The order matters: the clock moves first, the role is refreshed against the new time, and the
  // line drops last, so the client reconnects to a state that is already up to date.
  const jumpBy = (seconds: number) => {
    player.server.world.clockOffset += seconds;
    refreshRole(player.role, player.server);
    player.dropLine();
  };
  await loseStage(player);
  // The last view in the list is checked, so the pack must have come up over the stage view by
  // itself.
  expect([player.views().at(-1), player.text('label_title')]).toEqual(['LyPayGiftGroup', '破阵礼包30']);
  await player.picture('pack');
  await buy(player);
  expect(player.text('list_group[0]')).toBe('已购买');
  await player.picture('pack-bought');
  player.tap('btn_close');
  await player.run(500);
  player.tap('LyStage.btn_back');
  await player.run(500);
  await loseStage(player);
  // The second defeat falls on the same day and must bring no further offer.
  expect(player.views()).not.toContain('LyPayGiftGroup');
  player.tap('LyStage.btn_back');

  jumpBy(2 * hour);
  await player.run(3000);
  player.client.open('LyTheurgyDraw');
  await player.until('LyTheurgyDraw');
  await player.run(1000);
  player.tap('btn_one');
  await player.until('LyPayGiftGroup');
  await player.run(1000);
  await player.picture('packs');
  expect(player.text('label_title')).toBe('藏经礼包30');
  player.tap('btn_arrowbigL');
  await player.run(100);
  // Two hours on, the first pack is still found one step to the left of the new one, though it was
  // bought.
  expect(player.text('label_title')).toBe('破阵礼包30');

  // Now 5.5 hours lie behind the first pack and 3.5 behind the second, and neither may bring the
  // view up again.
  jumpBy(3.5 * hour);
  await player.run(3000);
  expect(player.views()).not.toContain('LyPayGiftGroup');
}, 120_000);

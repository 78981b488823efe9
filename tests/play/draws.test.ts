/*
 * Walks through the drawing of secret arts and takes pictures of its animations at set moments.
 * There is no `expect` here: a test fails when an awaited screen does not come or a button cannot
 * be tapped, and the rest is left to the pictures. `openLibrary` gives the player the items a draw
 * needs and waits until the screen has settled.
 */
import { expect, test } from 'vitest';
import { enterHub, type Player, type RoleOptions } from './game';

const scroll = 120020;
const ticket = 120041;

const openLibrary = async (options: RoleOptions): Promise<Player> => {
  const player = await enterHub({ allSystems: true, ...options });
  player.client.open('LyTheurgyDraw');
  await player.until('LyTheurgyDraw');
  await player.run(1500);
  return player;
};

test('ten arts are drawn: the first tap shows them all, the second goes back to the library', async () => {
  const player = await openLibrary({ items: { [scroll]: 410 } });
  await player.picture('draw');
  player.tap('btn_gl');
  await player.run(300);
  await player.picture('draw-odds');
  player.tap('group_mainGL.btn_back');
  await player.run(100);
  player.tap('btn_ten');
  // Pictures at about 250, 500, 750 and 1000 ms after the tap, to catch the book in motion before
  // the result opens.
  for (const moment of [1, 2, 3, 4]) {
    await player.run(250);
    await player.picture(`draw-book${moment}`);
  }
  await player.until('LyTheurgyRewardTen');
  for (const moment of [1, 2, 3, 4]) {
    await player.run(300);
    await player.picture(`draw-ten${moment}`);
  }
  await player.run(1500);
  await player.picture('draw-ten');
});

test('one', async () => {
  const player = await openLibrary({ items: { [scroll]: 10 } });
  player.tap('btn_one');
  await player.until('LyTheurgyReward');
  await player.run(200);
  await player.picture('draw-one1');
  await player.run(1000);
  await player.picture('draw-one');
});

test('wheel', async () => {
  const player = await openLibrary({
    items: { [scroll]: 20, [ticket]: 12 },
    // Written on the role before the client enters, so the chest is ready when the screen opens.
    prepare: ({ info }) => Object.assign(info.base, { theurgyDeriveSpecialCount: 460, theurgyDeriveSpecialBonusesList: '391002-391003' }),
  });
  await player.picture('draw-chest');
  player.tap('loader_bx3');
  await player.until('LyTheurgyDrawGift');
  await player.run(800);
  await player.picture('draw-wheel');
  player.tap('btn_dw');
  await player.run(250);
  // A second tap 250 ms after the first must not keep the wheel from reaching its prize.
  player.tap('btn_dw');
  await player.run(250);
  await player.picture('draw-wheel-turn');
  await player.until('LyItemReward');
  await player.run(800);
  await player.picture('draw-wheel-won');
});

/*
 * Opens the home list from the hub and checks that an open row leads to its screen while a closed
 * one only gives a tip. What is open is set in `prepare`, before the list is built.
 */
import { expect, test } from 'vitest';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { enterHub, type Player } from '../game';

const openHome = async (player: Player): Promise<void> => {
  player.tap('btn_home');
  await player.until('LyHomeList');
  await player.run(300);
};
const door = (player: Player, index: number): void => player.tap(`list_item[${index}].btn_challenge`);

test('home leads to what is open, and says what the rest still wants', async () => {
  const player = await enterHub({
    prepare({ info }) {
      // Phase 3 is what the second row shows as 3段.
      info.equipRefineInfo.phase = 3;
      info.activation.sys.push({ id: SYSYTEM_ID.EquipRefine, take: 1, finish: 1 });
    },
  });
  await openHome(player);
  await player.picture('home');
  // An empty line does not mean an open row: row 0 has none, yet its tap names a main task as the
  // condition.
  const lines = [0, 1, 2].map(index => player.text(`list_item[${index}].label_desc`));
  expect(lines).toEqual(['', '锤炼阶级 3段', '']);
  door(player, 0);
  await player.run(100);
  expect(player.tip()).toMatch(/主线任务解锁$/);
  await player.run(3000);
  door(player, 1);
  await player.until('LyEquipRefine');
  expect(player.views()).not.toContain('LyHomeList');
});

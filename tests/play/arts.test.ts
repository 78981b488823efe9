/*
 * Opens the study with a bag full of fragments and checks which arts come of it, then draws the
 * two detail views with arts put together by hand.
 */
import { expect, test } from 'vitest';
import { enterHub } from './game';

const ink = 120006;

test('fragments become arts when the study is opened, and one of each type is worn', async () => {
  const player = await enterHub({
    ...{
      allSystems: true,
      items: { [ink]: 500, 30003: 50, 30001: 60, 30002: 49, 30021: 120, 30022: 50, 30040: 50, 30060: 50 },
      values: { money: 90_000 },
    },
  });
  player.tap('btn_theurgy');
  await player.until('LyTheurgy');
  await player.run(1500);
  await player.picture('arts');
  // Seven kinds of fragments lie in the bag but six requests go out: the 49 of 30002 are left
  // lying, and the 120 of 30021 still make a single request.
  expect(player.sent('theurgyBreakthrough')).toHaveLength(6);
  const { theurgies } = player.role.info.theurgyInfo;
  expect(theurgies.map(({ cfgId }) => cfgId).sort()).toEqual([30001, 30003, 30021, 30022, 30040, 30060]);
  // The spread copies the art, so level and phase change for the picture and not in the role.
  player.client.open('LyTheurgyInfoPlayer', { theurgyInst: { ...theurgies[0], level: 60, phase: 3, seal: [40103] } });
  await player.run(700);
  await player.picture('arts-player');
  player.client.close('LyTheurgyInfoPlayer');
  player.client.open('LyTheurgyInfoStronger', { theurgyInst: { cfgId: '30003', level: 200, phase: 25, type: 1 } });
  await player.run(700);
  await player.picture('arts-stronger');
});

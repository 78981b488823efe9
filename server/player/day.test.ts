import { expect, test } from 'vitest';
import { SYSYTEM_ID } from '../../src/vocabulary/constants/systems';
import { enter } from '../player/testing';

const day = 24 * 3600 * 1000;

test('midnight gives back what is counted by the day, and opens what waited for it', () => {
  const { player, info, clock } = enter();
  const { goldFinger, base } = info;
  const first = structuredClone(info);
  player.ask('directLevel', { targetLevel: 60 });
  player.ask('finishMainTask', { taskId: 1030 });
  base.renameNum = 0;
  info.petModuleInfo.petADSCount = 0;
  info.ad = [{ adId: 3, count: 2 }];
  goldFinger.param = [7, 0, 0, 0, 1];
  clock.turn(day);
  expect(info).toMatchObject({ petModuleInfo: first.petModuleInfo, ad: [] });
  expect([base.renameNum, goldFinger.param]).toStrictEqual([2, [7, 0, 0, 0, 0]]);
  expect(player.told('petADSCountChange')).toStrictEqual([{ petADSCount: 3 }]);
  const opened = () => player.told('activationNotify').map(({ sys }) => sys.id);
  expect(opened()).not.toContain(SYSYTEM_ID.qunyin);
  player.ask('settime', { day: 6, hour: 0, min: 0, sec: 0 });
  expect(opened()).toContain(SYSYTEM_ID.qunyin);
  expect(player.told('petADSCountChange')).toHaveLength(2);
  for (const step of [-1, 1]) player.ask('settime', { day: step, hour: 0, min: 0, sec: 0 });
  expect(player.told('petADSCountChange')).toHaveLength(2);
  player.ask('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  expect(player.told('petADSCountChange')).toHaveLength(3);
});

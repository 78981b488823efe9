/*
 * Sends a described defender to the testbattle tool and checks that the report is free of faults
 * and shows him as described.
 */
import { expect, test } from 'vitest';
import { faultsIn } from '../../battle/testing';
import { enter } from '../../player/testing';

test('the editor of battles has described fighters meet', () => {
  const { player } = enter();
  // Places 49 to 52 hold 500 and the other 61 hold 0; the report then gives the defender 500
  // battleHP.
  const attr = Array.from({ length: 65 }, (_, place) => (place >= 49 && place < 53 ? '500' : '0'));
  const defenceEntity = { attr, elites: '20012,10;0,0;0,0', pets: '', divines: '0,0,0,0' };
  const report = player.ask('testbattle', { defenceEntity, battleType: 1 })?.battleResult ?? expect.fail();
  expect(faultsIn(report)).toStrictEqual([]);
  expect(report).toMatchObject({ isWin: false, entityDefence: { battleHP: '500', eliteInfoArr: [{ protoID: 20012, eliteLevel: 10 }] } });
});

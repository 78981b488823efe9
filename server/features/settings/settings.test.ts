import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { enter } from '../../player/testing';
import { startServer, tablesWith } from '../../testing';

const day = 24 * 3600 * 1000;

test('a gift code works until the end of its last day', () => {
  const codes = ['SPRING', 'SUMMER'].map(code => ({ code, reward: '2,300', lastDay: '2024-06-02' }));
  const shipped = tablesWith({});
  const tables = tablesWith({ Server: { _root: [{ ...shipped('Server')?._root[0], _giftCode: [{ _item: codes }] }] } });
  const { player, clock } = enter(startServer({ tables }));
  clock.turn(day);
  expect(player.ask('cdkey', { cdkey: 'SPRING' })?.bonusesResult).toMatchObject({ money: 300 });
  clock.turn(day);
  expect(player.ask('cdkey', { cdkey: 'SUMMER' })?.errorcode).toBe(PErrCode.activationCode_expired);
});

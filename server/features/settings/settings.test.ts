/*
 * Checks through player.ask that lookalike names are refused and that gift codes end on time. The
 * first test needs two players in one world, the second its own tables and a clock turned by hand.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { enter } from '../../player/testing';
import { startServer, tablesWith } from '../../testing';

test('nobody takes a name that looks like another', () => {
  const { player, info, ...joined } = enter();
  const { player: other, info: rival } = enter(joined, 'rival');
  rival.base.name = '踏雪行者';
  const rename = (name: string) => player.ask('rename', { name })?.errorcode;
  // The second spelling has a compatibility character that normalises to the plain one, the third
  // an added space.
  expect(['踏雪行者', '踏雪\uFA08者', '踏雪 行者'].map(rename)).toEqual(Array(3).fill(PErrCode.name_has_exist));
  expect(['踏雪\u200B行者', '踏雪行者\u3164', '江\u2060客', '官\u2F45'].map(rename)).toEqual(
    Array(4).fill(PErrCode.name_has_sensitive_word),
  );
  // A filler alone is reported as blank, not as a forbidden word.
  expect(rename('\u3164')).toBe(PErrCode.name_cannot_blank);
  // A name that somebody has given up is free again, and the one that he took is not.
  const before = info.base.name;
  for (const one of [player, other]) one.ask('addItems', { param: '160002,1;' });
  expect(rename('江客')).toBe(0);
  expect(['江客', before].map(name => other.ask('rename', { name })?.errorcode)).toEqual([PErrCode.name_has_exist, 0]);
});

const day = 24 * 3600 * 1000;

test('a gift code works until the end of its last day', () => {
  const codes = ['SPRING', 'SUMMER'].map(code => ({ code, reward: '2,300', lastDay: '2024-06-02' }));
  const shipped = tablesWith({});
  const tables = tablesWith({ Server: { _root: [{ ...shipped('Server')?._root[0], _giftCode: [{ _item: codes }] }] } });
  const { player, clock } = enter(startServer({ tables }));
  clock.turn(day);
  expect(player.ask('cdkey', { cdkey: 'SPRING' })?.bonusesResult).toMatchObject({ money: 300 });
  clock.turn(day);
  // A second code is needed, since SPRING would be refused as used before its last day is looked
  // at.
  expect(player.ask('cdkey', { cdkey: 'SUMMER' })?.errorcode).toBe(PErrCode.activationCode_expired);
});
